// The dialog that empties a chest of the seven-day challenge or of the daily tasks.
#pragma once

#include "hero/campaign/BasePrizeController.h"
#include "hero/campaign/Sheet.h"
#include "hero/daily/HeroReward.h"

namespace Orvane::Game::Lumbrell::Hero {

class RewardTipController : public Sheet<RewardTipController, BasePrizeController> {
public:
    static constexpr std::string_view Template = "RewardTipController";

    // Offers a chest's rewards, equipment without a video. `action` runs once they are booked, also when the dialog
    // has gone. A type below 1 does nothing.
    void Display(AdUserActionType type, const std::vector<HeroReward> &rds, std::function<void()> action,
                 bool isEquipment);
    // Claims and closes at once.
    void OnGet() override;
    // Shows what a video has brought.
    void UpdateUI(const std::vector<RewardResp> &list);

    std::vector<HeroReward> rdList;
    std::function<void()> callback;

private:
    // Claims the chest.
    std::function<void(bool)> Claim() override;
};

}  // namespace Orvane::Game::Lumbrell::Hero
