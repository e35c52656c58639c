/*
 * Lets a soldier watch, fight and patrol. OnEnter brings him down and starts Search, which at
 * every look either turns on an enemy through Engage or sends him a cell further through
 * HomePatrolling. Engage only chooses the arm and plays its clip; the clip's calls to Shooting,
 * ShootingUp or SwordPlay do the harm. shootingObj links these steps, and isMoveing keeps a second
 * walk from starting before the first has ended.
 */
#include "defence/units/BlockSoldier.h"

#include <algorithm>

#include "data/purse/EmpResourceHelper.h"
#include "defence/battle/ScreenHooks.h"
#include "defence/board/AreasController.h"
#include "defence/units/Arena.h"
#include "defence/units/Projectile.h"
#include "defence/units/WeaponsController.h"
#include "engine/figure.h"
#include "engine/format.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/assets/DeathEffectController.h"
#include "foundation/ui/ToastEx.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(BlockSoldier, "Defence.BlockSoldier");

namespace {
constexpr float ExtraHealth = 5, ArrowSpeed = 5, SecondsPerCell = 2, BareReach = 1.5f;
// How often he looks for an enemy: below the highest level, and at it.
constexpr float SecondsPerLook = 1, SecondsPerQuickLook = 0.33f;
}  // namespace

// ---- Life

void BlockSoldier::FirstFrame() {
    direction = DirectionType::Idle;
    offset = Random::Range(-0.1f, 0.1f);
    BaseSoldier::FirstFrame();
    ScaleRoot();
    // In the court he returns here, so neither his arms nor the stock of soldiers are touched.
    if (!Arena::Current().isDefence) return ShowName(title);
    if (idiom_id == 0) idiom_id = AreasController::GetIdiomId(x, y);
    bow = DefenceBow::Get();
    sword = DefenceSword::Get(0);
    InitHp(DefenceSoldier::Def() + ExtraHealth);
    DefenceSoldier::Deploy();
}

void BlockSoldier::OnEnter(Vec3 end) {
    constexpr Vec3 Sky{0, 10, _z};
    if (DefenceSoldier::Status() < 0) return ToastEx::Show("暂未激活士兵！", 2);
    soldier = *DefenceSoldier::Data();
    clouds->SetActive(true);
    SetPosition(Sky);
    // The time counts the sideways distance and a fixed 5 for the height: an end.x of 12 gives 13
    // / 2 = 6.5 seconds, and an end.x of 0 gives 2.5. He looks for enemies only after landing.
    Tweens::Move(object, {end.x, end.y, _z}, std::hypot(end.x, 5.f) / 2).Ease(Ease::OutSine).Done([this] {
        object->SetLocalScale({1, 1, 1});
        Tweens::Alpha(clouds->object, 0, 0.5f);
        Run(Search());
    });
}

void BlockSoldier::OnPicked() { screenHooks.showSoldier(this, Position()); }

bool BlockSoldier::GetHurt(float value, BlockPropType) {
    if (!DiesOf(value)) return false;
    // Clean takes one soldier off the stock, so it must not run for one who is already destroyed.
    if (!IsDestroyed()) Clean();
    return true;
}

void BlockSoldier::Clean() {
    DeathEffectController::Display(object);
    if (Arena::Current().isDefence) DefenceSoldier::Delete(1);
    Arena::Current().remove(this);
}

void BlockSoldier::ZurezaDeruBattlefield(float size) {
    BaseSoldier::ZurezaDeruBattlefield(size);
    root->Get<SortingGroup>()->sorting = Arena::Current().soldierSorting;
}

// ---- Numbers

int BlockSoldier::OnUpgrade() {
    level = std::min(level + 1, HighestLevel);
    return level;
}

void BlockSoldier::SetLevel(int value) {
    if (value <= HighestLevel) level = value;
}

// With a bow, each level adds one unit; without one, it adds half his own reach. With a reach of
// 4, a bow of 2 and level 1 that is 7, and without the bow 4 * 1.5 = 6.
float BlockSoldier::BowDistince() const {
    return bow ? soldier.atk_dist + bow->atk_dist + float(level) : soldier.atk_dist * Rank();
}

// A sword gains a tenth of his reach per level, so a reach of 4 is 4.8 at level 2. Bare reach
// ignores the level.
float BlockSoldier::SwordDistince() const { return sword ? soldier.atk_dist * (1 + float(level) / 10) : BareReach; }

// ---- Fighting

Routine BlockSoldier::Search() {
    while (true) {
        // The target is chosen afresh at each look, and an empty result sends him back to
        // patrolling.
        shootingObj = Arena::Current().findTarget(Position(), BowDistince());
        if (shootingObj) Engage();
        else HomePatrolling();
        co_await (level == HighestLevel ? SecondsPerQuickLook : SecondsPerLook);
    }
}

// The sword goes before the bow wherever both would reach. A walk under way is not broken off, so
// he may glide on to his cell while he fights.
void BlockSoldier::Engage() {
    distance = Distance(Position(), shootingObj->Position());
    shootingObj->distance = distance;
    const bool isNear = distance <= SwordDistince();
    object->GetBelow<Figure>()->Hold("tool", isNear ? WeaponsController::GetSwordLight(sword ? sword->level : 0)
                                                    : Format("_bow/LV{0}/{1}", BowLv(), 0));
    // The end of a walk sets the speed to 0, which would freeze the fighting clip.
    animator->speed = 1;
    PlayAnimator(Facing::StatusOf(isNear ? Facing::Action::Sword : Facing::Action::Bow, DirectionTo(shootingObj)), 1);
}

void BlockSoldier::Shooting() {
    if (EmpResourceHelper::UseingArrow(false)) return Fire("Arrow");
    ToastEx::Show("主人，弓箭已经不够用了！", 2);
    PlayIdle();
}

void BlockSoldier::ShootingUp() {
    const bool hasArrow = EmpResourceHelper::UseingArrow(false);
    // With an arrow but no target he turns idle, and Fire still looks for an enemy in reach.
    if (!hasArrow || !shootingObj) PlayIdle();
    if (hasArrow) Fire("Weapon");
}

void BlockSoldier::Fire(const std::string &sorting) {
    if (!shootingObj) shootingObj = Arena::Current().findTarget(Position(), BowDistince());
    if (!shootingObj) return;
    const Ref<Object> arrow = WeaponsController::GetArrow(BowLv());
    arrow->SetPosition(Position());
    arrow->Get<Sprite>()->sorting = sorting;
    const Vec3 end = shootingObj->Position();
    // The arrow flies to where the enemy stood at the shot, 10 units in 2 seconds, and hurts that
    // same enemy on landing. The callback holds copies and not the soldier, who may fall or rise a
    // level meanwhile; the arrow is recycled even if the victim is gone.
    arrow->Get<Projectile>()->FlyStraight(end, Distance(Position(), end) / ArrowSpeed,
                                          [arrow, victim = shootingObj, damage = BowAtk()] {
                                              WeaponsController::RecycleArrow(arrow);
                                              if (victim) victim->GetHurt(damage, BlockPropType::WeaponArrow);
                                          });
}

void BlockSoldier::SwordPlay() {
    // In the court he fights target through Clash; shootingObj belongs to the defence.
    if (!Arena::Current().isDefence) {
        Clash(5);
        if (!target) PlayIdle();
        return;
    }
    if (!shootingObj) shootingObj = Arena::Current().findTarget(Position(), SwordDistince());
    if (!shootingObj) return PlayIdle();
    ScaleRoot(shootingObj->Position().x <= Position().x);
    shootingObj->GetHurt(SwordAtk(), BlockPropType::SwordNormal);
}

// ---- Patrolling

void BlockSoldier::HomePatrolling() {
    // Search calls this every second or faster, but a walk takes two seconds.
    if (isMoveing) return;
    if (direction == DirectionType::Idle) FindDirection(DirectionType::Idle);
    else if (AreasController::IsCharacters(Cell().Towards(direction), idiom_id)) Walk(direction);
    else direction = DirectionType::Idle;
}

void BlockSoldier::Patrolling() {
    if (isMoveing) return;
    if (direction != DirectionType::Idle && AreasController::IsCharacters(Cell().Towards(direction))) Walk(direction);
    else FindDirection(Facing::Opposite(direction));
}

void BlockSoldier::FindDirection(DirectionType last) {
    // The new order stays for later calls: with Right as last, Top, Right, Bottom, Left becomes
    // Top, Bottom, Left, Right. Idle is not in the list and so changes nothing. If no neighbour
    // fits, he stays where he is.
    if (std::erase(directions, last) > 0) directions.push_back(last);
    for (const DirectionType towards : directions)
        if (AreasController::IsCharacters(Cell().Towards(towards), idiom_id)) return Walk(towards);
}

void BlockSoldier::Walk(DirectionType towards) {
    isMoveing = true;
    animator->speed = 1;
    PlayAnimator(Facing::StatusOf(Facing::Action::Walk, towards), 1);
    const BoardCell next = Cell().Towards(towards);
    // His sideways offset, at most 0.1, is dropped on a walk to the left.
    const Vec3 aside{towards == DirectionType::Left ? 0 : offset, 0};
    Tweens::LocalMove(object, next.Place(_z) + aside, SecondsPerCell).Done([this, next] {
        // He belongs to the old cell until he arrives; only then may a patrol start the next walk.
        x = next.x;
        y = next.y;
        isMoveing = false;
        // A fight that began on the way needs its clip to go on.
        if (!shootingObj) animator->speed = 0;
    });
}

}  // namespace Orvane::Game::Lumbrell::Defence
