/*
 * Gives fighters their shared gestures: finding the way to an opponent, turning, striking a pose,
 * dust and noise. A pose turns the body first, then stores the status from which its clip's
 * trigger is read.
 */
#include "defence/units/Fighter.h"

#include "engine/time.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/ui/AudioController.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::Defence {

DirectionType Fighter::DirectionTo(const Ref<BaseBlock> &other) const {
    return Facing::DirectionOf(Utils::GetAngle(Position().xy(), other->Position().xy()));
}

void Fighter::Face(DirectionType towards) {
    if (towards == DirectionType::Left || towards == DirectionType::Right) ScaleRoot(towards == DirectionType::Left);
}

std::string_view Fighter::TakePose(Facing::Action action, DirectionType towards) {
    Face(towards);
    SetStatus(Facing::StatusOf(action, towards));
    // The status must have a pose, as the result is used unchecked.
    return Facing::PoseOf(status)->trigger;
}

void Fighter::KickUpDust() const {
    const Ref<Particles> dust = ResourcesController::GetDustDirtyEffect();
    dust->SetPosition(Position() + Vec3{0, -0.5f});
    dust->Play();
}

void Fighter::Clash(int oneIn) const {
    // With oneIn at 3 the draw is 0, 1 or 2, and only 0 goes on.
    if (Random::Range(0, oneIn) != 0) return;
    KickUpDust();
    AudioController::PlaySwords(Random::Range(0.2f, 0.6f));
}

void Fighter::ShowName(const std::string &name) {
    info->text = name;
    // The height falls between 0.8 and 1.2.
    info->object->SetLocalPosition({0, 1 + Random::Range(-0.2f, 0.2f)});
}

}  // namespace Orvane::Game::Lumbrell::Defence
