/*
 * Loads the sign-in days and the box rewards in two chained requests and shows them in day cells
 * and a chest strip. OnGetSign opens the dialog only after both answers, while OnUpdateSigndata
 * refreshes one that is already open.
 */
#include "hero/daily/DailyAttendanceController.h"

#include <algorithm>

#include "hero/daily/GetRewardPanelController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(DailyAttendanceController, "Hero.DailyAttendanceController");

void DailyAttendanceController::GetSignData(std::function<void()> done) {
    HeroDaySignHelper::GetDailySign([done, canvas = Canvas::Main()](const HeroDaySigns &days) {
        // The second request would put its overlay over another scene.
        if (!canvas) return;
        HeroReward::GetSignReward(HeroEquipmentSourceType::DailySign, [done, days](const HeroRewards &reply) {
            // Stored together after the second answer, so that days and rewards come from the same
            // round.
            datas = days;
            datas_reward = reply.rewards;
            todayNum = reply.value;
            done();
        });
    });
}

void DailyAttendanceController::OnGetSign(std::function<void(bool)> callback) {
    GetSignData([canvas = Canvas::Main(), callback = std::move(callback)] {
        if (!canvas) return;
        callback(true);
        Get()->Show();
    });
}

void DailyAttendanceController::OnUpdateSigndata() {
    if (!Current()) return;
    // The dialog may close during the requests, so it is tested again before it is redrawn.
    GetSignData([self = Current()] {
        if (!self) return;
        self->DisplaySeven();
        self->DisplayBox();
    });
}

void DailyAttendanceController::Show() {
    Sheet::Show();
    boxes->tapped = [this](const ChestCell &box) { OnGetBox(box); };
    tx_time->dayTurned = OnUpdateSigndata;
    DisplaySeven();
    DisplayBox();
}

void DailyAttendanceController::DisplaySeven() {
    // Day 1 belongs to items[0], and items needs a cell for each day up to LastDay. A day may have
    // several rows, and its cell gets them all.
    for (int day = 1; day <= HeroDaySign::LastDay; ++day) {
        std::vector<HeroDaySign> rows = datas.daily_signs;
        std::erase_if(rows, [day](const HeroDaySign &row) { return row.day != day; });
        items.at(size_t(day - 1))->Display(day, rows);
    }
}

void DailyAttendanceController::OnGetBox(const ChestCell &box) {
    // A box that is not reached, or no longer open, only shows what it holds.
    if (box.isReached && box.Model().status == HeroReward::Open) GetRewardPanelController::Get()->Show(box.rds);
    else boxes->Preview(box);
}

}  // namespace Orvane::Game::Lumbrell::Hero
