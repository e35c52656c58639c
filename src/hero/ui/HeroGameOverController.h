// The end of a run: one view for each outcome, and the loot that a video has multiplied.
#pragma once

#include <vector>

#include "foundation/ui/BaseDialogController.h"
#include "foundation/util/GameEnums.h"
#include "hero/battle/BaseHeroDialogController.h"
#include "hero/battle/DroppedValue.h"
#include "hero/ui/BaseGameOver.h"
#include "hero/ui/RewardView.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroGameOverController : public Dialog<HeroGameOverController, BaseHeroDialogController> {
public:
    static constexpr std::string_view Template = "HeroGameOverController";
    using BaseHeroDialogController::Show;

    // Stops all that moves, and shows an outcome; a win is saved at once.
    void Show(GameStatus status);
    // Shows the multiplied loot.
    void DisplayAdView(const std::vector<DroppedValue> &droppedValues);
    // Claims that loot, for the outcome that is shown.
    void OnAdGet();
    // Plays its opening again.
    void DisplayNext();
    // Takes all monsters away, and lets no more come.
    static void ClearField();

    Ref<Object> adPanel;
    Ref<RewardView> adRewardView;
    Ref<BaseGameOver> exitView, failedView, successedView;
    GameStatus gameOverStatus{};

    MORE_FIELDS(BaseDialogController, adPanel, adRewardView, exitView, failedView, successedView)
    METHODS(OnAdGet)
};

}  // namespace Orvane::Game::Lumbrell::Hero
