/*
 * Plays a mystery box's opening on its chest, then opens the dialog for that box.
 */
#include "hero/bag/BlockMysteryBox.h"

#include "hero/bag/HeroEquipmentMysteryBoxController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockMysteryBox, "Hero.BlockMysteryBox");

void BlockMysteryBox::Open(const HeroMysteryBox &mysteryBox) {
    constexpr float OpenScale = 3;
    constexpr Vec3 OpenPlace{0, -200};
    // The box is captured by copy, as the reference may not outlast the animation.
    chestMain->Present(tf_root, OpenScale, OpenPlace,
                       [mysteryBox] { HeroEquipmentMysteryBoxController::Get()->ShowOpen(mysteryBox); });
}

}  // namespace Orvane::Game::Lumbrell::Hero
