// Starts the game with its first picture. The modes have hung themselves into menus and hooks by then.
#include "app/platform/LocalServer.h"
#include "data/DBController.h"
#include "engine/game.h"

namespace {

// What has to stand before the first scene: play scripts can ask the database, and the server answers.
void Begin() {
    SetScriptDatabase([](const std::string &sql) { return Orvane::Game::Lumbrell::DBController::DB().Text(sql); });
    Orvane::Game::Lumbrell::LocalServer::Start();
}

}  // namespace

int main(int count, char **arguments) {
    gameTitle = "一马当先";
    return RunGame(count, arguments, "Splash", Begin);
}
