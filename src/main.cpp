#include "engine/game.h"

int main(int count, char **arguments) { return RunGame(count, arguments, "Login", {}); }
