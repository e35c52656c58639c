// One day of the sign-in.
#pragma once

#include <vector>

#include "engine/ui.h"
#include "hero/daily/HeroDaySign.h"

namespace Orvane::Game::Lumbrell::Hero {

class DailySignView : public Component {
public:
    // Shows a day with its rewards.
    void Display(int day, const std::vector<HeroDaySign> &rows);
    // Offers the rewards of the day that can be signed, and says why another cannot.
    void OnClickReward();

    std::vector<HeroDaySign> dailySignsReward;
    Ref<Text> tx_day;
    Ref<Object> tf_rewards, im_select, im_signed;

    FIELDS(tx_day, tf_rewards, im_select, im_signed)
    METHODS(OnClickReward)
};

}  // namespace Orvane::Game::Lumbrell::Hero
