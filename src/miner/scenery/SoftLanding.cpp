/*
 * Sums how far the miner sinks from frame to frame while he isn't moving by himself. When the
 * sinking ends, the sum decides between a squash with dust and a plain return to his shape.
 */
#include "miner/scenery/SoftLanding.h"

#include <algorithm>

#include "engine/tween.h"
#include "miner/core/MapsController.h"
#include "miner/player/Player.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(SoftLanding, "Miner.SoftLanding");

void SoftLanding::FirstFrame() {
    whole = object->LocalScale();
    height = Position().y;
}

void SoftLanding::Stretch(float by) { object->SetLocalScale({whole.x * (1 - by), whole.y * (1 + by), whole.z}); }

void SoftLanding::LateFrame() {
    const Ref<Player> player = Player::Instance();
    if (!player) return;
    const float sunk = height - Position().y;
    height = Position().y;
    if (sunk > 0.01f && !player->isMoveing) {
        // A landing tween still running would fight the new stretch over the scale. The stretch
        // reaches its limit of 0.12 after 0.4 units.
        if (fallen == 0) Tweens::Kill(object);
        fallen += sunk;
        return Stretch(std::min(fallen * 0.3f, 0.12f));
    }
    // Half a cell is no fall.
    if (fallen > MapsController::Cell / 2) {
        Stretch(-0.24f);
        Tweens::Scale(object, whole, 0.28f).Ease(Ease::OutBack);
        if (dust) dust->Play();
    } else if (fallen > 0) Stretch(0);
    fallen = 0;
}

}  // namespace Orvane::Game::Lumbrell::Miner
