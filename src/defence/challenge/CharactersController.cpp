/*
 * Ties the shared idiom board to the challenge. It answers the board's questions from
 * ChallengeLevel and hands the outcome of each idiom to GameController. A solved idiom is counted
 * first, then rewarded, and only then judged for the end of the level.
 */
#include "defence/challenge/CharactersController.h"

#include "defence/board/AreasController.h"
#include "defence/board/BoardHud.h"
#include "defence/board/chain/IdiomsController.h"
#include "defence/challenge/ChallengeLevel.h"
#include "defence/challenge/GameController.h"
#include "engine/time.h"
#include "foundation/ui/CameraController.h"

namespace Orvane::Game::Lumbrell::Challenge {

COMPONENT_NAMED(CharactersController, "Challenge.CharactersController");

namespace {
constexpr int FirstColumn = 2;
constexpr float TerritoryDelay = 2;
}  // namespace

void CharactersController::IdiomsStart(const DefenceLevelIdiom &idiom) {
    Start(idiom, int(idiom.id), FirstColumn, false);
}

void CharactersController::CropGathered(float food) { ChallengeLevel::AddFood(food); }

bool CharactersController::IsFinishedIdiom() const { return ChallengeLevel::IsFinishedIdiom(); }

bool CharactersController::IsFirstLevel() const { return ChallengeLevel::CurrentLevelId() == 1; }

std::vector<Idiom> CharactersController::Candidates(int, const std::string &link, const std::vector<int> &used) {
    // The group is not used; the link and the idioms already used decide.
    return Defence::IdiomsController::SelectIdiomDatas(link, used);
}

void CharactersController::OnSuccess(const Idiom &idiom, const Tiles &tiles) {
    // Must come before GameController::OnSuccess, which compares this count with the number wanted
    // and sets the hints by it. Only the copy in memory changes here; the AddGold calls in
    // PlayRewardAnim save it along with the gold.
    ++ChallengeLevel::CurrentLevel()->finished_num;
    boardHooks.grantAbility(idiom.prop_type, idiom.id, idiom.word_available, GetDragonPosition());
    PlayRewardAnim(tiles);
    Continue();
    BoardHud::Progress();
    GameController::OnSuccess();
    After(TerritoryDelay, [] { AreasController::CalculateTerritory(true); });
}

void CharactersController::PlayRewardAnim(const Tiles &tiles) {
    CameraController::MoveCamera(GetDragonPosition().x, GetDragonPosition().y, 0.5f);
    for (const Ref<Character> &tile : tiles) {
        // Drawn for each tile, so an idiom of four tiles pays between 40 and 400. The same amount
        // is shown and booked.
        const float gold = Random::Range(10.f, 100.f);
        boardHooks.showGold(tile->Position(), gold, 1);
        // Saves the row for each tile, so the gold is kept even if the scene closes during the
        // animation.
        ChallengeLevel::AddGold(gold);
    }
    RunMissile(tiles);
}

void CharactersController::OnError() { GameController::OnError(); }

void CharactersController::OnDeadEnd() {
    BoardHud::Info("此路已尽，再没有成语可接了");
    // Ends the attempt at once, whereas a mistake goes through GameController::OnError and its
    // delay.
    GameController::SetStatus(GameStatus::GameoverFailed);
}

}  // namespace Orvane::Game::Lumbrell::Challenge
