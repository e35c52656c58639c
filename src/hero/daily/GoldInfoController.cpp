/*
 * Shows the server's offer of gold for a video and claims it. Display fetches an offer, Refresh
 * keeps it in info and draws it, and OnAdGet takes a copy of it through the video to goldDeal. The
 * reply to a claim is already the next offer, so it goes back into Refresh without another fetch.
 */
#include "hero/daily/GoldInfoController.h"

#include "data/purse/EmpResourceAddHelper.h"
#include "engine/format.h"
#include "hero/campaign/Deal.h"
#include "hero/daily/Coins.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(GoldInfoController, "Hero.GoldInfoController");

namespace {

// Adds the gold that was on offer; the reply is the next offer.
void BookGold(const GoldInfo &offer, const GoldInfo &) {
    EmpResourceAddHelper::AddItem(BlockPropType::MainGold, float(offer.gold_num));
}
const Deal<GoldInfo, GoldInfo> goldDeal("gold", "activity/reward_extra_gold_by_ad", BookGold);

}  // namespace

void GoldInfoController::Show() {
    Sheet::Show();
    tx_time->dayTurned = [this] { Display(); };
    Display();
}

void GoldInfoController::Display() {
    AskServer<GoldInfoResp>({.api = "activity/get_extra_gold_by_ad", .view = this, .show = [this](GoldInfoResp &reply) {
                                 Refresh(reply.resp);
                             }});
}

void GoldInfoController::Refresh(const GoldInfo &offer) {
    info = offer;
    // With no videos left the amount is hidden and the button is grey and cannot be pressed.
    const bool isOpen = info.ad_num > 0;
    obj_amount->SetActive(isOpen);
    tx_amount->text = Format("+{0}", info.gold_num);
    tx_ad_num->text = Format("今日剩余次数:{0}次", info.ad_num);
    tx_button->text = isOpen ? "免费领取" : "明日再来";
    tx_button->colour = isOpen ? Palette::Paper : Palette::Ink;
    obj_done->SetActive(!isOpen);
    btn_ad->picture = isOpen ? sp_light : sp_gary;
    btn_ad->interactable = isOpen;
}

void GoldInfoController::OnAdGet() {
    // The offer is copied at the tap, so a Refresh during the video does not change the amount
    // that is booked afterwards.
    const auto claim = [self = Ref(this), offer = info] { OnAdGetFinished(self, offer); };
    WatchThenClaim(AdUserActionType::HeroDayGold, claim, "广告播放失败！！");
}

void GoldInfoController::OnAdGetFinished(const Ref<GoldInfoController> &dialog, const GoldInfo &offer) {
    // Booking is left to goldDeal, so a closed dialog misses only the coins and the redraw. With 2
    // videos left on show, a reply with 1 is drawn and a late one with 3 is not.
    const auto show = [dialog](const GoldInfo &next) {
        if (!dialog) return;
        dialog->ActiveAnimation(dialog->btn_ad->Position());
        // The answer about an earlier video may come later, and would offer one too many.
        if (next.ad_num < dialog->info.ad_num) dialog->Refresh(next);
    };
    goldDeal.Ask({.terms = offer, .done = show, .isEarned = true});
}

void GoldInfoController::ActiveAnimation(Vec3 pos) { Run(PlayGold(pos, tf_point->Position(), object)); }

}  // namespace Orvane::Game::Lumbrell::Hero
