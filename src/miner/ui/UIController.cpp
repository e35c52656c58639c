/*
 * Links the mine to its display: it holds the parent of the blocks, books the level's coins, fits
 * the camera to the screen and opens the help and pause dialogs. The static methods work through
 * the scene's instance or the player and cope when these are absent.
 */
#include "miner/ui/UIController.h"

#include "engine/draw.h"
#include "engine/format.h"
#include "engine/rect.h"
#include "miner/core/MapsController.h"
#include "miner/player/MinerUser.h"
#include "miner/player/Player.h"
#include "miner/ui/HelperController.h"
#include "miner/ui/PauseController.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(UIController, "Miner.UIController");

void UIController::SetParent(const Ref<Object> &tf) {
    if (tf && instance) tf->SetParent(instance->tf_content);
}

// Without a display or a health number the answer is the zero point, which callers cannot tell
// from a real place.
Vec2 UIController::GetHpPos() { return instance && instance->tf_hp ? instance->tf_hp->Position().xy() : Vec2{}; }

void UIController::DisplayReward() {
    const Ref<Player> player = Player::Instance();
    // An AttackCount of 7 on level id 2 gives 7 * 3 = 21 coins. They are booked even when no label
    // is there to tell of them.
    gold = player ? player->AttackCount * (MapsController::CurrentLvId() + 1) : 0;
    MinerUser::AddGold(float(gold));
    const Ref<Object> message = FindTagged("gameLevelMessage");
    if (const Ref<Label> label = message ? message->Get<Label>() : Ref<Label>())
        label->text = Format("恭喜您获得了{0}枚金币", gold);
}

void UIController::FirstFrame() {
    struct Fit {
        float ratio, size;
    };
    // Must stay sorted from long to short, as the first ratio reached wins: 2.16 takes 2.1 and
    // size 5.4. Below 1.7 the camera keeps its size.
    static constexpr Fit fits[] = {{2.29f, 6},   {2.2f, 5.7f}, {2.1f, 5.4f},  {2.0f, 5.1f},
                                   {1.9f, 4.9f}, {1.8f, 4.6f}, {1.77f, 4.6f}, {1.7f, 4}};
    const Ref<Camera> camera = Camera::Main();
    const float ratio = Canvas::Screen.y / Canvas::Screen.x;
    for (const Fit &fit : fits)
        if (camera && ratio >= fit.ratio) {
            camera->size = fit.size;
            return;
        }
}

void UIController::OnHelp() { HelperController::Get()->Show(); }

void UIController::OnPause() { PauseController::Get()->Show(); }

}  // namespace Orvane::Game::Lumbrell::Miner
