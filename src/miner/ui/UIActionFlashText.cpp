/*
 * Keeps a sign above the miner and pops it up when his health changes. Unlike a praise that blocks
 * the next one, a new sign replaces the old one at once.
 */
#include "miner/ui/UIActionFlashText.h"

#include "engine/tween.h"
#include "miner/core/GameController.h"
#include "miner/player/Player.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(UIActionFlashText, "Miner.UIActionFlashText");

void UIActionFlashText::Frame() {
    if (const Ref<Player> player = Player::Instance()) SetPosition(player->Position() + Vec3{0, 0.8f, 0});
}

void UIActionFlashText::ShowEnergy(bool isIncreased) {
    if (!sprite || GameController::Status() == GameStatus::GameOver) return;
    // The old sign's tweens and waiting steps must go first, or its fade could hide the new sign
    // halfway through.
    Tweens::Kill(object);
    StopAll();
    object->SetLocalScale({0, 0, 0});
    // The last fade left the sprite transparent, so its colour is restored before it grows again.
    sprite->colour = Palette::White;
    sprite->picture = isIncreased ? increasedEnergy : reduceEnergy;
    Tweens::Scale(object, 1, 0.2f);
    After(0.2f, [this] { Tweens::ShakeScale(object, 0.5f, {0.2f, 0.2f, 0.2f}); });
    After(2, [this] {
        Tweens::LocalMove(object, Position() + Vec3{0, 0.6f, 0}, 1).Ease(Ease::InOutQuad);
        Tweens::Alpha(object, 0, 1);
    });
}

}  // namespace Orvane::Game::Lumbrell::Miner
