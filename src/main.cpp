// The one file that names every mode.
#include "app/LocalServer.h"
#include "data/DBController.h"
#include "engine/game.h"

namespace {

// What the modes hang into menus and hooks is hung in before the first scene.
void Begin() {
    SetScriptDatabase([](const std::string &sql) { return Orvane::Game::Lumbrell::DBController::DB().Text(sql); });
    Orvane::Game::Lumbrell::LocalServer::Start();
}

}  // namespace

int main(int count, char **arguments) { return RunGame(count, arguments, "Splash", Begin); }
