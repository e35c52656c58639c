/*
 * Places the enemy's camp, lines up its archers and handles its fall. TakePlace settles the side
 * of the board, and the distance checks for idioms and workers depend on it. Once GetHurt reports
 * the fall, the camp stays as a ruin, pays its reward and starts a delayed barrage.
 */
#include "defence/battle/CampMapsController.h"

#include "defence/battle/KungfuController.h"
#include "defence/battle/RewardsInfoController.h"
#include "defence/battle/ScreenHooks.h"
#include "defence/board/AreasController.h"
#include "defence/units/AttackersController.h"
#include "defence/units/BlockShooter.h"
#include "empire/army/DefenseLevel.h"
#include "engine/format.h"
#include "foundation/assets/DeathEffectController.h"
#include "foundation/ui/CameraController.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(CampMapsController, "Defence.CampMapsController");

namespace {
// The cells around the camp that are its own.
constexpr int Margin = 2;
constexpr int ArchersPerColumn = 10, Coins = 5;
constexpr float GoldPerAttack = 5, SecondsUntilBarrage = 5, SecondsOfStillCamera = 1;
}  // namespace

void CampMapsController::TakePlace() {
    TakeCellFromPosition();
    // A start equal to the default cell counts as not set: the camp then keeps its own cell and
    // direction. Otherwise x 0 gives the left side and x 1 the right.
    if (const BoardCell start{DefenseLevel::start_x, DefenseLevel::start_y}; start != BoardCell()) {
        PutAt(start);
        direction = start.x < 1 ? DirectionType::Left : DirectionType::Right;
    }
    const bool isRight = direction == DirectionType::Right;
    object->SetLocalScale({isRight ? -1.f : 1.f, 1, 1});
    sr_main_camp->picture = isRight ? sp_camp2 : sp_camp1;
}

void CampMapsController::FirstFrame() {
    TakeCellFromPosition();
    AreasController::Push(this, true);
}

void CampMapsController::Init(float hp, int shooter, int shield_shooter) {
    instance->InitHp(hp);
    int column = 0;
    // For 23 shooters this makes columns 0 to 2 with 10, 10 and 3 archers; the shielded ones then
    // stand together in column 3.
    for (int left = shooter; left > 0; left -= ArchersPerColumn)
        instance->SoldierFormation(column++, std::min(left, ArchersPerColumn), false);
    instance->SoldierFormation(column, shield_shooter, true);
    const std::string hint = Format("敌情提示：{0}弓箭手", shooter);
    screenHooks.setEnemysGroupsInfo(shield_shooter > 0 ? Format("{0},{1}超级弓箭手", hint, shield_shooter) : hint);
}

void CampMapsController::SoldierFormation(int column, int count, bool isShield) {
    for (int i = 0; i < count; ++i) {
        const Ref<BlockShooter> archer = AttackersController::GetShooter()->Get<BlockShooter>();
        // Distance from the middle of the column. With 5 archers it runs from -2 to 2, so the
        // outer ones stand 0.6 further back and 1 up or down. The mirrored camp turns the arrow
        // round on the right.
        const float aside = float(i - count / 2);
        archer->isShield = isShield;
        archer->object->SetParent(object, false);
        archer->object->SetLocalPosition({float(column + 1) - 0.3f * std::abs(aside), aside / 2});
        listEnemys.push_back(archer);
    }
}

void CampMapsController::OnPicked() { screenHooks.showCamp(); }

bool CampMapsController::GetHurt(float value, BlockPropType) {
    // A fallen camp still answers true, but stops here, so the reward and the barrage come only
    // once.
    if (IsDestroyed() || isBeDefeated) return true;
    if (!DiesOf(value)) return false;
    isBeDefeated = true;
    DeathEffectController::Display(object);
    campObj->SetActive(false);
    caveObj->SetActive(true);
    RewardsInfoController::Display(Position(), atk * GoldPerAttack, Random::Range(3.f, 5.f), Coins);
    CameraController::OnDragingStart();
    CameraController::OnDragEnd(SecondsOfStillCamera);
    DestoryEnemys();
    After(SecondsUntilBarrage, [] { KungfuController::PlayCharacterBombGameOver([](bool) {}); });
    return true;
}

void CampMapsController::DestoryEnemys() {
    // The list is emptied before the archers are cleaned. Shielded ones leave the list too, but
    // stay on the board.
    for (const Ref<BaseBlock> &archer : std::exchange(listEnemys, {}))
        if (archer && !archer->Get<BlockShooter>()->isShield) archer->Clean();
}

bool CampMapsController::IsBound(int x, int y) {
    if (!instance) return true;
    // A left camp at x 0 allows cells from x 2 on; a right camp at x 20 allows them up to x 17.
    switch (instance->direction) {
    case DirectionType::Left: return x >= instance->x + Margin;
    case DirectionType::Right: return x < instance->x - Margin;
    case DirectionType::Top: return y < instance->y - Margin;
    case DirectionType::Bottom: return y > instance->y + Margin;
    default: return true;
    }
}

std::optional<int> CampMapsController::LEFT() {
    if (!instance || instance->direction != DirectionType::Left) return {};
    return instance->x + Margin;
}

std::optional<int> CampMapsController::RIGHT() {
    if (!instance || instance->direction != DirectionType::Right) return {};
    return instance->x - Margin;
}

}  // namespace Orvane::Game::Lumbrell::Defence
