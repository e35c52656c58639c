/*
 * Holds what the places of the hall share: depth by height, the wobble, the animator and the
 * question whether an office is held. IsHeld reads the office's row into place_data, and
 * FirstFrame turns its answer into the vacancy mark.
 */
#include "court/hall/BasePlaceBlock.h"

#include "court/hall/actors/BaseOfficerBlock.h"
#include "engine/tween.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(BasePlaceBlock, "ZurezaDeru.BasePlaceBlock");

float BasePlaceBlock::TakeDepthOfHeight(const Ref<Object> &object) {
    // A higher object gets a smaller depth: height 2 gives 300, height -1 gives 600. The height is
    // the world's, but the depth is written to the local position.
    const float depth = 500 - 100 * object->Position().y;
    object->SetLocalPosition({object->LocalPosition().xy(), depth});
    return depth;
}

void BasePlaceBlock::Wobble(const Ref<Object> &object, bool play) {
    constexpr float Seconds = 6, Strength = 0.15f, Randomness = 20;
    if (play) {
        Tweens::ShakeScale(object, Seconds, {Strength, Strength, Strength}, 2, Randomness);
        return;
    }
    // The shake must end before the scale is reset, or it would go on changing it.
    Tweens::Kill(object);
    object->SetLocalScale({1, 1, 1});
}

void BasePlaceBlock::FirstFrame() {
    // These have no vacancy mark to set here, and their animator stays as it was assigned.
    if (type == BlockType::Officer || sub_type == BlockOfficerType::HuangDi ||
        sub_type == BlockOfficerType::BingShouWei)
        return;
    empty->SetActive(!IsHeld());
    if (!animator) animator = Get<Animator>();
}

Ref<BaseOfficerBlock> BasePlaceBlock::InitOfficer() { return {}; }

void BasePlaceBlock::PlayAnimatorTrigger(std::string_view trigger, float speed) {
    if (!animator) return;
    animator->speed = speed;
    animator->Fire(trigger);
}

bool BasePlaceBlock::IsHeld() {
    // Stored and not just tested, so that callers can use the fresh row right after asking. An
    // office without a row counts as vacant.
    place_data = HallPlace::GetPlace(sub_type);
    return place_data && place_data->source_type != PlaceOfficerSourceType::Empty;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
