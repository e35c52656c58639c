// Starts the game with its first picture. The modes register their menus and hooks before main begins.
#include "app/platform/LocalServer.h"
#include "data/DBController.h"
#include "engine/game.h"
#include "engine/saves.h"
#include "engine/storage.h"

namespace {

// Answers a play script's query from the server's own file.
std::string AskServerDatabase(const std::string &sql) { return Database(DataFolder::Path() + "/server.db").Text(sql); }

// What has to stand before the first scene: the save is open, play scripts can ask the databases, and the server
// answers.
void Begin() {
    if (Saves::ClaimFolder()) Orvane::Game::Lumbrell::DBController::InitBase();
    if (Saves::Stopped()) return;
    SetScriptDatabase([](const std::string &sql) { return Orvane::Game::Lumbrell::DBController::DB().Text(sql); });
    SetScriptDatabase(AskServerDatabase, "server");
    Orvane::Game::Lumbrell::LocalServer::Start();
}

}  // namespace

int main(int count, char **arguments) {
    gameTitle = "一马当先";
    Saves::troubleScene = "SaveTrouble";
    gameIcon = {"seal", U'印'};
    return RunGame(count, arguments, "Splash", Begin);
}
