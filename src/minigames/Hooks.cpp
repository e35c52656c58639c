// What the folders below want of the puzzles.
#include "app/GameMaster.h"
#include "app/menus/Menus.h"
#include "data/ModeServices.h"
#include "minigames/sentence/SentencePreLoadController.h"
#include "minigames/sheep/SheepPreLoadController.h"
#include "minigames/xiehouyu/XiehouyuLevel.h"
#include "minigames/xiehouyu/XiehouyuPreLoadController.h"

namespace Orvane::Game::Lumbrell {

MENU_PRELOADER("SheepPreLoadController", [](auto done) { DidodIv::SheepPreLoadController::Get()->Show(done); });
MENU_PRELOADER("SentencePreLoadController", [](auto done) { Sentence::SentencePreLoadController::Get()->Show(done); });
MENU_PRELOADER("XiehouyuPreLoadController", [](auto done) { Sentence::XiehouyuPreLoadController::Get()->Show(done); });

MENU_ACTION("OnGameDifference", [] { GameMaster::LoadScene("DifferenceMain"); });

// Enters a developers' scene of the tiles through the loading dialog, since the server serves nobody without a session.
static void EnterSignedIn(const char *scene) {
    DidodIv::SheepPreLoadController::Get()->Show([scene](PreLoadStatusType) { GameMaster::LoadScene(scene); });
}
MENU_ACTION("OnGameSheepEditor", [] { EnterSignedIn("SheepEditor"); });
MENU_ACTION("OnGameSheepDeck", [] { EnterSignedIn("SheepDeck"); });

FILL(ModeServices::saveSayingLevel, [] { Xiehouyu::XiehouyuLevel::Update(); });

}  // namespace Orvane::Game::Lumbrell
