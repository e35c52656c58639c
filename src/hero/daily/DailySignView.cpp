/*
 * Draws one day of the sign-in and answers a tap on it. Display keeps the rows it was given, and
 * OnClickReward decides by those same rows, so a tap acts on the state that was last drawn.
 */
#include "hero/daily/DailySignView.h"

#include "data/player/EmpUser.h"
#include "engine/format.h"
#include "foundation/assets/IconResController.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/TimeHelper.h"
#include "foundation/util/Utils.h"
#include "hero/daily/GetRewardPanelController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(DailySignView, "Hero.DailySignView");

void DailySignView::Display(int day, const std::vector<HeroDaySign> &rows) {
    dailySignsReward = rows;
    tx_day->text = Format("第{0}天", day);
    Utils::DestoryChilds(tf_rewards);
    for (const HeroDaySign &row : rows) {
        const Ref<Object> item = Instantiate("HeroSignReward", tf_rewards);
        item->Child("icon")->Get<Image>()->picture = IconResController::GetIcon(row.reward_type);
        item->Child("amount")->Get<Text>()->text = std::to_string(row.num);
    }
    // The first row's status stands for the whole day. A day without rows counts as Disable, so
    // neither mark shows.
    const DailyStatue status = rows.empty() ? DailyStatue::Disable : rows.front().status;
    im_select->SetActive(status == DailyStatue::NoEnabled);
    im_signed->SetActive(status == DailyStatue::Enabled);
}

void DailySignView::OnClickReward() {
    if (dailySignsReward.empty()) return Toast::Show("数据有误！", 2);
    if (dailySignsReward.front().status == DailyStatue::NoEnabled)
        return GetRewardPanelController::Get()->Show(dailySignsReward);
    // A stored time of zero is ruled out first, so that the play day is worked out only for a
    // sign-in that has a time.
    const bool isSigned = EmpUser::HeroSignAt() > 0 && TimeHelper::PlayDayForDay(EmpUser::HeroSignAt()) == 0;
    Toast::Show(isSigned ? "今日已签到,明日再来" : "暂时不能领取", 2);
}

}  // namespace Orvane::Game::Lumbrell::Hero
