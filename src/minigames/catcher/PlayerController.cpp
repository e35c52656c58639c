/*
 * Turns the hero's angle and hit points into what the scene shows. The share of hit points is kept
 * in a static value, which outlives any one controller. The display functions do nothing without a
 * controller or the part they drive.
 */
#include "minigames/catcher/PlayerController.h"

#include "data/ModeServices.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::Catcher {

COMPONENT_NAMED(PlayerController, "Catcher.PlayerController");

DirectionType PlayerController::GetDirectionType() {
    const float degrees = Angle();
    // Angles are compared as they are, without wrapping: 270 gives Bottom, but -90 falls through
    // to Right.
    if (degrees > 45 && degrees < 135) return DirectionType::Top;
    if (degrees > 135 && degrees < 225) return DirectionType::Left;
    if (degrees > 225 && degrees < 315) return DirectionType::Bottom;
    return DirectionType::Right;
}

float PlayerController::GetHpProgressValue() {
    hpValue = std::min(ModeServices::heroHpShare(), 1.f);
    return hpValue;
}

float PlayerController::HpValue() {
    // A positive value is returned as it was last read; GetHpProgressValue is what refreshes it.
    if (hpValue <= 0) hpValue = std::max(ModeServices::heroHpShare(), 0.f);
    return hpValue;
}

void PlayerController::DisplayProgressBar(float value) {
    if (!instance || !instance->progressBar) return;
    instance->progressBar->DisplayHero(value);
    // A share of 0.5 reads 50%.
    instance->tx_info->text = Format("{0:N0}%", value * 100);
}

void PlayerController::PlayHpParticle() {
    if (!instance || !instance->particleHP) return;
    instance->particleHP->SetActive(true);
    instance->particleHP->Play();
}

void PlayerController::DisplayBlood() {
    if (instance && instance->particleBlood) instance->particleBlood->Play();
}

}  // namespace Orvane::Game::Lumbrell::Catcher
