// The daily sign-in: seven days, and the boxes that the days add up to.
#pragma once

#include "hero/campaign/Sheet.h"
#include "hero/daily/ChestStrip.h"
#include "hero/daily/Countdown.h"
#include "hero/daily/DailySignView.h"

namespace Orvane::Game::Lumbrell::Hero {

class DailyAttendanceController : public Sheet<DailyAttendanceController> {
public:
    static constexpr std::string_view Template = "DailyAttendanceController";

    // Fetches days and boxes, then says so and opens, unless the scene has been left meanwhile.
    static void OnGetSign(std::function<void(bool)> callback);
    // Fetches both anew for a dialog that is open.
    static void OnUpdateSigndata();
    // Opens with what was last fetched.
    void Show() override;

    // The seven days in their order.
    std::vector<Ref<DailySignView>> items;
    Ref<ChestStrip> boxes;
    Ref<Countdown> tx_time;

    MORE_FIELDS(BaseHeroDialogController, items, boxes, tx_time)

private:
    // Fetches days and boxes, one after the other, unless the scene is left in between.
    static void GetSignData(std::function<void()> done);
    // Fills the days.
    void DisplaySeven();
    // Fills the strip of boxes.
    void DisplayBox() { boxes->Display(datas_reward, todayNum); }
    // Offers a box that is due, and shows what another holds.
    void OnGetBox(const ChestCell &box);

    static inline HeroDaySigns datas;
    static inline std::vector<HeroReward> datas_reward;
    // The days signed in all.
    static inline int todayNum = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
