/*
 * Draws a power's button from its number of uses left, which Display reads afresh on each call, so
 * calling it again is enough to update it.
 */
#include "defence/ui/hud/PowerView.h"

#include "empire/army/DefencePropAbility.h"
#include "engine/format.h"
#include "foundation/assets/IconResController.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(PowerView, "Defence.PowerView");

void PowerView::Display() {
    const int uses = DefencePropAbility::UsesLeft(power);
    count->text = Format("{0}", uses);
    count->colour = uses > 0 ? Palette::Ink : Palette::Paper;
    icon->picture = IconResController::GetIcon(power);
    icon->colour.a = uses > 0 ? 1 : 0.5f;
    background->SetActive(uses > 0);
}

}  // namespace Orvane::Game::Lumbrell::Defence
