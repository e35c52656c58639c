#include "hero/daily/GoldInfoController.h"

#include "data/purse/EmpResourceAddHelper.h"
#include "engine/format.h"
#include "hero/campaign/AskServer.h"
#include "hero/daily/Coins.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(GoldInfoController, "Hero.GoldInfoController");

void GoldInfoController::Show() {
    Sheet::Show();
    tx_time->dayTurned = [this] { Display(); };
    Display();
}

void GoldInfoController::Display() {
    AskServer<GoldInfoResp>({.api = "activity/get_extra_gold_by_ad",
                             .fields = Form(),
                             .mode = Asking::Read,
                             .view = this,
                             .show = [this](GoldInfoResp &reply) { Refresh(reply.resp); }});
}

void GoldInfoController::Refresh(const GoldInfo &offer) {
    info = offer;
    const bool isOpen = info.ad_num > 0;
    obj_amount->SetActive(isOpen);
    tx_amount->text = Format("+{0}", info.gold_num);
    tx_ad_num->text = Format("今日剩余次数:{0}次", info.ad_num);
    tx_button->text = isOpen ? "免费领取" : "明日再来";
    btn_ad->picture = isOpen ? sp_light : sp_gary;
    btn_ad->interactable = isOpen;
}

void GoldInfoController::OnAdGet() {
    const auto claim = [self = Ref(this), gold = info.gold_num] { OnAdGetFinished(self, gold); };
    WatchThenClaim(AdUserActionType::HeroDayGold, claim, "广告播放失败！！");
}

void GoldInfoController::OnAdGetFinished(const Ref<GoldInfoController> &dialog, int gold) {
    const auto book = [gold](GoldInfo &) { EmpResourceAddHelper::AddItem(BlockPropType::MainGold, float(gold)); };
    const auto show = [dialog](GoldInfo &next) {
        dialog->ActiveAnimation(dialog->btn_ad->Position());
        dialog->Refresh(next);
    };
    AskServer<GoldInfo>(
        {.api = "activity/reward_extra_gold_by_ad", .fields = Form(), .book = book, .view = dialog, .show = show});
}

void GoldInfoController::ActiveAnimation(Vec3 pos) { Run(PlayGold(pos, tf_point->Position(), object)); }

}  // namespace Orvane::Game::Lumbrell::Hero
