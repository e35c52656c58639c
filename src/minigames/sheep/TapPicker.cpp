/*
 * Turns a tap in the world into a click on the first collider found there, and drops taps that hit
 * nothing or something without a card.
 */
#include "minigames/sheep/TapPicker.h"

#include "minigames/sheep/BlockCard.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(TapPicker, "DidodIv.TapPicker");

void TapPicker::Tapped(Vec2 world) {
    const std::vector<Ref<Collider>> hits = Physics::Pick(world);
    if (!hits.empty()) OnPickItem2D(hits.front());
}

void TapPicker::OnPickItem2D(const Ref<Collider> &hit) {
    if (const Ref<BlockCard> card = hit->Get<BlockCard>()) card->OnClick();
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
