/*
 * Offers the rewards of a sign-in day or of a box and claims them. Each Show notes in actionType
 * which of the two it is and keeps the rows; Claim reads that note to choose the call, and returns
 * a function that is told whether a video was watched. Both ways end in Finish.
 */
#include "hero/daily/GetRewardPanelController.h"

#include "foundation/ui/Toast.h"
#include "foundation/util/AppConstant.h"
#include "hero/daily/DailyAttendanceController.h"
#include "hero/daily/Prizes.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(GetRewardPanelController, "Hero.GetRewardPanelController");

namespace {

// A cell for each reward of a day.
std::vector<DroppedValue> PrizesOfDay(const std::vector<HeroDaySign> &rows) {
    std::vector<DroppedValue> prizes;
    for (const HeroDaySign &row : rows) prizes.push_back({row.reward_type, row.num});
    return prizes;
}

}  // namespace

void GetRewardPanelController::Show(const std::vector<HeroDaySign> &rows) {
    if (rows.empty()) return;
    Show();
    actionType = AdUserActionType::HeroSign;
    dailySignRewards = rows;
    ShowOffer(PrizesOfDay(rows));
}

void GetRewardPanelController::Show(const std::vector<HeroReward> &rewards) {
    Show();
    actionType = AdUserActionType::HeroSignBox;
    dailySignBoxRewards = rewards;
    onAdGetObj->SetActive(!HoldsPiece(rewards));
    ShowOffer(PrizesOf(rewards));
}

// The returned function holds its own copy of the rows, so a later Show with other rewards does
// not change a claim under way.
std::function<void(bool)> GetRewardPanelController::Claim() {
    if (actionType == AdUserActionType::HeroSign)
        return [self = Ref(this), rows = dailySignRewards](bool isAd) {
            if (AppConfig::IsLocal && !isAd) return;
            // The prizes shown are built from the paid rows, since a video may have multiplied the
            // amounts on offer.
            HeroDaySignHelper::SubmitSignData(
                rows, isAd, [=](const std::vector<HeroDaySign> &paid) { Finish(self, isAd, PrizesOfDay(paid)); });
        };
    return [self = Ref(this), rewards = dailySignBoxRewards](bool isAd) {
        if (AppConfig::IsLocal) return;
        RewardHelper::ReceiveHeroReward(isAd, rewards,
                                        [=](const RewardHelper &reply) { Finish(self, isAd, PrizesOf(reply.resp)); });
    };
}

void GetRewardPanelController::Finish(const Ref<GetRewardPanelController> &panel, bool isAd, const Prizes &prizes) {
    // The sign-in is fetched anew even if the panel has gone, because the claim has been accepted
    // either way.
    DailyAttendanceController::OnUpdateSigndata();
    if (panel && isAd) return panel->ShowResult(prizes);
    Toast::Show("领取成功", 2);
    if (panel) panel->OnClose();
}

}  // namespace Orvane::Game::Lumbrell::Hero
