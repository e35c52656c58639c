/*
 * Shows a drop, waits until it is picked up, and then applies what its kind gives. Both display
 * methods settle the kind and open the picture; touch, hit, Clean and magnet all end in Collected,
 * which lets only the first through. From there the item either acts on the spot or flies to the
 * hero first, and TakeEffect destroys it in the end.
 */
#include "hero/battle/BlockDroppedBoxItem.h"

#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/util/AppConstant.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/DroppedController.h"
#include "hero/battle/HeroResController.h"
#include "hero/battle/PlayerController.h"
#include "hero/battle/SoundController.h"
#include "hero/data/BattleLog.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockDroppedBoxItem, "Hero.BlockDroppedBoxItem");

namespace {

using enum HeroBlockSubType;

constexpr float GrowSeconds = 0.256f, FlightSeconds = 1;
constexpr float LowestArc = 1.28f, HighestArc = 2.56f;
constexpr Vec3 AboveHero{0, 1};
constexpr int Bombs = 6;

// Papers and equipment are for attack or for health, by a random draw; every other kind stays what it is.
HeroBlockSubType Settled(HeroBlockSubType kind) {
    if (kind == DroppedDrawingPaper) return Random::Range(0, 2) == 0 ? DroppedDrawingPaperAtk : DroppedDrawingPaperHp;
    if (kind == DroppedEquipment) return Random::Range(0, 2) == 0 ? DroppedEquipmentAtk : DroppedEquipmentHp;
    return kind;
}

// Books one of a thing.
void Book(BlockPropType type) { DroppedController::AddDroppedValue({type, 1}); }

}  // namespace

void BlockDroppedBoxItem::FirstFrame() {
    BaseHeroBlock::FirstFrame();
    tf_target = PlayerController::Transform();
    // A monster's drop may have begun its flight before its first frame and then hangs on the hero
    // already; moving it to the other drops would break the flight.
    if (!object->Parent()) DroppedController::SetDroppedBoxParent(object);
}

void BlockDroppedBoxItem::DroppedBoxDisplay(const DroppedBox &row) {
    droppedBox = row;
    Open(Settled(row.mb_type));
}

void BlockDroppedBoxItem::MonsterDroppedDisplay(HeroBlockSubType kind) {
    Open(Settled(kind));
    // The kinds differ only when the draw has replaced a paper or equipment, so just these are
    // collected at once. A chicken leg, for example, stays as it is and waits for the hero.
    if (subType != kind) Collected();
}

void BlockDroppedBoxItem::Open(HeroBlockSubType kind) {
    subType = kind;
    sr_icon->picture = HeroResController::GetDroppedSprite(kind);
    SetActive(true);
    SoundController::PlayGold();
    Tweens::Scale(tf_root, 1, GrowSeconds).StartAt({});
}

bool BlockDroppedBoxItem::GetHurt(float, float, HurtType) {
    if (IsDestroyed() || isDeath) return true;
    Collected();
    return false;
}

void BlockDroppedBoxItem::Collected() {
    if (std::exchange(isCollected, true)) return;
    // Without its collider, the controller's passes no longer pick it up during the flight.
    cd2d->SetEnabled(false);
    // Gold and bombs use the item's own position for their effect, so they act where they lie.
    if (subType == DroppedGold || subType == DroppedBomb) TakeEffect();
    else FlyToHero();
}

void BlockDroppedBoxItem::FlyToHero() {
    // From here on the place is local to the hero, so the arc follows him as he walks. The start
    // has to be read after this.
    object->SetParent(PlayerController::Transform());
    const Vec3 start = object->LocalPosition();
    const float arc = Random::Range(LowestArc, HighestArc);
    // The top lies on the side that the item comes from. With an arc of 2, a start at (4, 2) gives
    // (3, 3), and one at (-4, 2) gives (-3, 3); both then end at (0, 1).
    const Vec3 top{((start.x < 0 ? -arc : arc) + start.x) / 2, arc + start.y / 2};
    Tweens::LocalPath(object, {top, AboveHero}, FlightSeconds).Done([self = Ref(this)] { self->TakeEffect(); });
}

void BlockDroppedBoxItem::TakeEffect() {
    switch (subType) {
    case DroppedGold: PayGold(); break;
    case DroppedEquipmentAtk: Book(DroppedValue::GetEquipmentAtk()); break;
    case DroppedEquipmentHp: Book(DroppedValue::GetEquipmentHp()); break;
    case DroppedDrawingPaperAtk: Book(DroppedValue::GetDrawingPaperAtk()); break;
    case DroppedDrawingPaperHp: Book(DroppedValue::GetDrawingPaperHp()); break;
    case DroppedChicken: PlayerController::AddCurHP(AddHpType::Chicken, 0); break;
    // The routine runs on the controller, since this item is destroyed below.
    case DroppedMagnet: DroppedController::Get()->Run(DroppedController::Get()->GetAllExpsing()); break;
    case DroppedBomb: WeaponHooks::magicBomb(droppedBox, Position(), Bombs); break;
    case DroppedIceFrozenCircle:
    case DroppedIceFrozen: WeaponHooks::magicIce(subType, droppedBox.mbv); break;
    default: break;
    }
    Destroy(object);
}

void BlockDroppedBoxItem::PayGold() {
    // A row without a positive amount pays the default. This is the base amount; AddDroppedValue
    // applies the hero's gold factor.
    const int gold = droppedBox.mbv > 0 ? ToInt(droppedBox.mbv) : AppConstant::DroppedGold;
    BattleLog::Info("掉落钱袋增加:{0}", gold);
    DroppedController::AddDroppedValue({BlockPropType::MainGold, gold});
    ScreenHooks::displayGold(Position());
}

}  // namespace Orvane::Game::Lumbrell::Hero
