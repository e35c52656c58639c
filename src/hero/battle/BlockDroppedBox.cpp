/*
 * Lays a box, points to it while it is out of view, and swaps it for its item when it is opened.
 * Display keeps the row that Clean later hands to the item, so it has to come first.
 */
#include "hero/battle/BlockDroppedBox.h"

#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/assets/DeathEffectController.h"
#include "foundation/util/Utils.h"
#include "hero/battle/BlockDroppedBoxItem.h"
#include "hero/battle/DroppedController.h"
#include "hero/battle/HeroResController.h"
#include "hero/battle/PlayerController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockDroppedBox, "Hero.BlockDroppedBox");

namespace {

constexpr float Scatter = 12, GrowSeconds = 1, IndicatorDistance = 3;

}  // namespace

void BlockDroppedBox::FirstFrame() {
    BaseHeroBlock::FirstFrame();
    tf_target = PlayerController::Transform();
    DroppedController::SetDroppedBoxParent(object);
}

void BlockDroppedBox::LateFrame() {
    isInScreen = IsRealInScreen();
    tf_indicator->SetActive(!isInScreen);
    if (isInScreen) return;
    const Vec2 hero = PlayerController::Position();
    // With the box 10 units to the hero's right, the arrow stands 3 units to his right.
    tf_indicator->SetPosition(hero + (Position().xy() - hero).Normalised() * IndicatorDistance);
    tf_indicator->SetAngle(Utils::GetAngle(hero, Position().xy()) - 90);
}

void BlockDroppedBox::Display(const DroppedBox &row) {
    droppedBox = row;
    subType = row.mb_type;
    // Only a row with both at 0 has no place of its own: (0, 5) is used as it is, while (0, 0)
    // gives a point up to 12 units from the hero on each axis.
    if (row.mb_x != 0 || row.mb_y != 0) SetPosition({float(row.mb_x), float(row.mb_y)});
    else
        SetPosition(PlayerController::Position() +
                    Vec3{Random::Range(-Scatter, Scatter), Random::Range(-Scatter, Scatter)});
    SetActive(true);
    Tweens::Scale(tf_root, 1, GrowSeconds).StartAt({}).Ease(Ease::OutBack);
}

bool BlockDroppedBox::GetHurt(float, float, HurtType) {
    if (IsDestroyed() || isDeath) return true;
    Clean(true, HurtType::Empty);
    return false;
}

void BlockDroppedBox::Clean(bool, HurtType) {
    // Marked before anything else, so that a second hit can't leave a second item.
    if (std::exchange(isDeath, true)) return;
    const Ref<BlockDroppedBoxItem> item = HeroResController::GetBlockDroppedBoxItem();
    item->SetPosition(Position());
    item->DroppedBoxDisplay(droppedBox);
    DeathEffectController::Display(object);
    Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell::Hero
