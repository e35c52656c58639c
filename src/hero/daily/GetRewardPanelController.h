// The dialog that claims a day or a box of the sign-in.
#pragma once

#include "hero/campaign/BasePrizeController.h"
#include "hero/campaign/Sheet.h"
#include "hero/daily/HeroDaySign.h"
#include "hero/daily/HeroReward.h"

namespace Orvane::Game::Lumbrell::Hero {

class GetRewardPanelController : public Sheet<GetRewardPanelController, BasePrizeController> {
public:
    static constexpr std::string_view Template = "GetRewardPanelController";
    using Sheet::Show;

    // Offers a day's rewards.
    void Show(const std::vector<HeroDaySign> &rows);
    // Offers a box's rewards.
    void Show(const std::vector<HeroReward> &rewards);

    std::vector<HeroDaySign> dailySignRewards;
    std::vector<HeroReward> dailySignBoxRewards;

private:
    // Claims the day or the box.
    std::function<void(bool)> Claim() override;
    // Refreshes the sign-in, and shows what a video has brought or else closes.
    static void Finish(const Ref<GetRewardPanelController> &panel, bool isAd, const Prizes &prizes);
};

}  // namespace Orvane::Game::Lumbrell::Hero
