#include "engine/draw.h"
bool Pictures::Exists(std::string_view) { return true; }
