/*
 * Connects the chain of idioms with the battle. A solved idiom counts towards the level, grants
 * its ability, clears the enemy's road and sends its characters either into energy or at enemies.
 * Tiles laid or removed are passed on to the camp's grid, which the search for a road uses. Grown
 * territory can start the next wave, and the game's status decides whether the player may still
 * act.
 */
#include "defence/battle/CharactersController.h"

#include "defence/battle/CampMapsController.h"
#include "defence/battle/EnemysController.h"
#include "defence/battle/GameController.h"
#include "defence/battle/GatesController.h"
#include "defence/battle/KingController.h"
#include "defence/battle/KungfuController.h"
#include "defence/board/AreasController.h"
#include "defence/board/BoardHud.h"
#include "defence/board/chain/IdiomsController.h"
#include "defence/board/guides/GuiderCharacterStartController.h"
#include "defence/board/land/ItemsController.h"
#include "defence/units/BlockGate.h"
#include "empire/army/DefencePropAbility.h"
#include "foundation/assets/CharacterBombController.h"
#include "foundation/ui/CameraController.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(CharactersController, "Defence.CharactersController");

namespace {

constexpr float TerritoryDelay = 2.5f, CannonStrength = 99;

// Looks at a place, a little towards the middle of the field.
void LookAt(Vec3 place) { CameraController::MoveCamera(place.x * 0.8f, place.y, 0.5f); }

}  // namespace

void CharactersController::IdiomsStart(const DefenseLevel &level, const DefenceLevelIdiom &idiom) {
    Start(idiom, idiom.idiom_id, DefenseLevel::king_x, level.hor == 1);
}

// ---- What the board asks

bool CharactersController::OnSelected(const Ref<DragingButton> &button, CharacterActionType act) {
    // The statuses are compared by order, so those from Gameover on must stand last in the enum.
    if (GameController::Status() < GameStatus::Gameover) return IdiomBoard::OnSelected(button, act);
    // A drag can outlast the battle, and what its idiom grants would open over the result.
    BoardHud::ResetButtonPos(button);
    return false;
}

void CharactersController::AddMapNode(BoardCell key, const Ref<BaseBlock> &tile) {
    CampMapsController::AddMapNode(key, tile);
}

void CharactersController::RemoveMapNode(BoardCell key, const Ref<Character> &tile) {
    CampMapsController::RemoveMapNode(key);
    EnemysController::RaiseLadder(tile);
}

Ref<Object> CharactersController::GateAt(BoardCell key) {
    const auto gate = GatesController::Get(key);
    return gate ? gate->object : nullptr;
}

void CharactersController::TerritoryGrown(bool onSuccess) {
    if (!onSuccess) return;
    After(1, [] {
        // The state is read when the second is over, not when the territory grew, so a wave that
        // has begun meanwhile is not started again.
        if (GameController::Waves() == WaveStatus::WAITTING) GameController::SetWaves(WaveStatus::CREATE_ENEMY);
    });
}

bool CharactersController::TapsAllowed() {
    const GameStatus status = GameController::Status();
    // Taps need a battle that has left Idle and has not reached Gameover, besides the board's own
    // consent.
    return status != GameStatus::Idle && status < GameStatus::Gameover && IdiomBoard::TapsAllowed();
}

// ---- What the chain asks

std::vector<Idiom> CharactersController::Candidates(int group, const std::string &link, const std::vector<int> &used) {
    return IdiomsController::SelectLevelDatas(DefenseLevel::DefCurrentLevelId, group, link, used);
}

bool CharactersController::Allows(BoardCell cell) const { return CampMapsController::IsBound(cell.x, cell.y); }

void CharactersController::OnDeadEnd() {
    // Otherwise the battle could never be won.
    DefenseLevel::IdiomFinishedNum = DefenseLevel::IdiomNum();
    BoardHud::Progress();
}

void CharactersController::OnSuccess(const Idiom &idiom, const Tiles &tiles) {
    GuiderCharacterStartController::Close();
    // Counted before the bombs, because they and the camera ask whether the chain is complete, and
    // Progress shows the number.
    ++DefenseLevel::IdiomFinishedNum;
    boardHooks.grantAbility(idiom.prop_type, idiom.id, idiom.word_available, GetDragonPosition());
    // From here GetPaths is empty until the next search; the signs stay visible.
    CampMapsController::PathClear();
    PlayBombAnim(tiles);
    Continue();
    ItemsController::Add(idiom.items);
    BoardHud::Progress();
    GatesController::GetGate(Dragon());
    After(TerritoryDelay, [] { AreasController::CalculateTerritory(true); });
}

// ---- Bombs

void CharactersController::PlayBombAnim(const Tiles &tiles) {
    const auto energy = DefencePropAbility::Energy();
    // Storing needs an energy record with status 1 or more and a field without enemies; in other
    // cases the characters are thrown. The missile runs either way.
    if (energy && energy->status >= 1 && EnemysController::GetAllEnemys().empty()) {
        LookAt(GetDragonPosition());
        for (const Ref<Character> &tile : tiles) KungfuController::PutCharacter(tile);
    } else {
        PlayCharacterBomb(tiles);
    }
    RunMissile(tiles);
}

void CharactersController::PlayCharacterBomb(const Tiles &tiles) {
    const Ref<BaseBlock> camp = CampMapsController::Get();
    // For the last idiom the camp's health is shared among the tiles, with 0.5 added to each. With
    // 100 health and 4 tiles each hits for 25.5, together 102, more than the camp has. Health
    // below 0 counts as 0. For other idioms, or without a camp, the strength is 1.
    const float strength = IsFinishedIdiom() && camp ? std::max(camp->hp, 0.f) / float(tiles.size()) + 0.5f : 1;
    Vec3 lastTarget = GetDragonPosition();
    int index = 0;
    for (const Ref<Character> &tile : tiles) {
        const Ref<BaseBlock> target = EnemysController::GetEnemy(index, true);
        // The index grows only with a throw, so the next tile asks for the same enemy number
        // again. Without a target the camera's goal stays at the link.
        if (!target) continue;
        lastTarget = target->Position();
        CharacterBombController::PlayBombAnim(index++, tile->textValue, tile->Position(), target, strength);
    }
    // The last idiom also fires a shot from the king, unless the camp has already fallen.
    if (IsFinishedIdiom() && camp && !CampMapsController::IsBeDefeated())
        CharacterBombController::PlayBombAnim(0, "炮", KingController::Pos(), camp, CannonStrength);
    if (!GameController::IsMoveBattlefield()) return LookAt(GetDragonPosition());
    LookAt(lastTarget);
    // The target is captured by value, since the local variable is gone when the two seconds are
    // over.
    After(2, [this, lastTarget] { MoveCamera(lastTarget, 1); });
}

void CharactersController::MoveCamera(Vec3 target, float time) {
    const Ref<BaseBlock> camp = CampMapsController::Get();
    // Without a camp no branch below applies, and the camera goes to the link.
    const DirectionType side = camp ? camp->direction : DirectionType::Empty;
    const Vec3 link = GetDragonPosition(), king = KingController::Pos();
    Vec2 view = link;
    // With a left camp the finished chain shows the king, shifted towards the link by at most 1.5:
    // a link at y 4 and a king at y 2 give 3.5. With a right camp the height is halfway between
    // target and king. An unfinished chain with a right camp stays at the link.
    if (side == DirectionType::Left && IsFinishedIdiom()) view = {king.x - 1, king.y + Clamp(link.y, -1.5f, 1.5f)};
    else if (side == DirectionType::Left) view.x -= 1.5f;
    else if (side == DirectionType::Right && IsFinishedIdiom()) view = {king.x + 1, (target.y + king.y) / 2};
    CameraController::MoveCamera(view.x, view.y, time);
}

}  // namespace Orvane::Game::Lumbrell::Defence
