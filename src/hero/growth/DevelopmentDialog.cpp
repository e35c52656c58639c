/*
 * Holds the path that both kinds of purchase share. Show copies the step and lets the subclass
 * draw it; HasGold and Watch are the two ways to pay, and Buy reports the purchase and refreshes
 * the screen when the report calls back.
 */
#include "hero/growth/DevelopmentDialog.h"

#include "data/purse/EmpResource.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/CallIfThere.h"
#include "hero/campaign/AskServer.h"
#include "hero/campaign/BottomBarController.h"
#include "hero/growth/DevelopmentContentView.h"

namespace Orvane::Game::Lumbrell::Hero {

void DevelopmentDialog::Show(const HeroDevelopment &step) {
    development = step;
    Display();
}

bool DevelopmentDialog::HasGold(int price) {
    const bool isEnough = EmpResource::GoldRealValue() >= float(price);
    if (!isEnough) Toast::Show("金币不足！", 2);
    return isEnough;
}

void DevelopmentDialog::Watch(AdUserActionType action, int price, std::function<void()> watched) {
    // Only a price above zero leads to a video; otherwise the callback runs before Watch returns.
    if (price > 0) return WatchThenClaim(action, std::move(watched));
    Toast::Show("跳过广告！", 2);
    watched();
}

void DevelopmentDialog::Buy(HeroDevelopmentType type, const HeroDevelopment &step,
                            const Ref<DevelopmentDialog> &dialog) {
    HeroDevelopment::EvolutionReport(type, step, [type, dialog] {
        AudioController::PlayGold();
        // Main lets the main bar grow; the other kind sets the talent bar at once.
        CallIfThere(DevelopmentContentView::Get(), type == HeroDevelopmentType::Main
                                                       ? &DevelopmentContentView::ResetMainForegroundHeight
                                                       : &DevelopmentContentView::ResetMasterForegroundHeight);
        CallIfThere(BottomBarController::Get(), &BottomBarController::DisplayStatus);
        // The player may have closed the dialog before the report came back.
        if (dialog) dialog->OnClose();
    });
}

}  // namespace Orvane::Game::Lumbrell::Hero
