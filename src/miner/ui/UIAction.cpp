/*
 * Shows a praise for blocks broken by a blow or by falling, one at a time. Both ways end in
 * showAction, where isAction bars further praises for a second.
 */
#include "miner/ui/UIAction.h"

#include "engine/tween.h"
#include "miner/core/GameController.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(UIAction, "Miner.UIAction");

void UIAction::SetFallingNumber(int number) {
    fallingNumber = number;
    if (!isAction) showAction(number);
}

void UIAction::onAttack(int number) {
    // Blocks that fell before the blow no longer count. The zero cannot start a praise itself,
    // being below four.
    SetFallingNumber(0);
    showAction(number);
}

// The limits are exclusive: 4 and 5 are good, 6 and 7 great, 8 and 9 excellent, 10 and 11
// impressive.
const std::string &UIAction::Sign(int number) const {
    return number < 6 ? good : number < 8 ? great : number < 10 ? excellent : number < 12 ? impressive : awsome;
}

void UIAction::showAction(int number) {
    if (isAction || !sprite || number < 4 || GameController::Status() == GameStatus::GameOver) return;
    isAction = true;
    Tweens::Kill(object);
    object->SetLocalScale({0, 0, 0});
    sprite->colour = Palette::White;
    sprite->picture = Sign(number);
    Tweens::Scale(object, 1, 0.2f);
    After(0.2f, [this] { Tweens::ShakeScale(object, 0.5f, {0.2f, 0.2f, 0.2f}); });
    // The next praise may begin while this one still fades; killing the tweens and restoring white
    // above make it fully visible again.
    After(1, [this] {
        Tweens::Alpha(object, 0, 0.5f);
        isAction = false;
    });
    // isAction is already set here, so this only clears the number and does not call back into
    // showAction.
    SetFallingNumber(0);
}

}  // namespace Orvane::Game::Lumbrell::Miner
