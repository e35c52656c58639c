/*
 * Stores reports and keeps the number of waiting ones in the court state, so that the badge can be
 * drawn without a query. Status -1 makes a report wait: it is then counted and GetDisaster can
 * return it. Filing, deleting and resetting each end with GetUnreadNum, because the cached number
 * does not follow the table by itself.
 */
#include "empire/records/HallDisaster.h"

#include <utility>
#include <vector>

#include "empire/Db.h"
#include "empire/records/CourtState.h"
#include "engine/time.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallDisaster);

namespace {

// Each text asks for grain, which is the one amount that the appeal fills in.
const std::vector<std::string> infos = {
    "农作物生长收获情况不乐观，多地的百姓饥寒交迫。急需拨放粮食前去赈灾！",
    "国内遇到地震灾害，百姓伤亡严重。急需粮食前去赈灾！",
    "国内西北地区遭遇蝗虫灾害，庄稼损失严重！急需粮食前去支援！",
    "国内西部地区发生暴动，普通百姓身处水深火热之中！望陛下提供粮食前去赈灾！",
};

// Dates a report, stores it and counts the badge.
void File(HallDisaster report) {
    report.created_at = TimeHelper::GetTimeStamp10();
    report.play_d = TimeHelper::PlayMonth();
    Db().Insert(report);
    HallDisaster::GetUnreadNum();
}

}  // namespace

void HallDisaster::Add(HallDisaster disaster) {
    disaster.status = -1;
    File(disaster);
}

// The status stays 0 here, so neither the badge nor GetDisaster sees this report.
void HallDisaster::Add(EventType, const std::string &note) { File({.note = note}); }

void HallDisaster::AdvanceDisaster() {
    // The exchange sets the flag and returns its old value in one step: the first call gets false
    // and files the appeal, later ones get true and leave.
    if (std::exchange(Court().IsAdvance, true)) return;
    Add({.event_type = EventType::AdvanceDisaster,
         .food = float(AppConstant::reliefFood),
         .name = "赈灾",
         .note = Random::Pick(infos)});
}

int HallDisaster::GetUnreadNum() {
    return Court().unreadDisasterNum = int(Db().Int("SELECT count(*) FROM HallDisaster WHERE status < 0"));
}

int HallDisaster::UnreadNum() { return Court().unreadDisasterNum; }

std::optional<HallDisaster> HallDisaster::GetDisaster() {
    return Db().First<HallDisaster>("SELECT * FROM HallDisaster WHERE status < 0 ORDER BY disaster_id");
}

void HallDisaster::Delete(const HallDisaster &disaster) {
    Db().Delete(disaster);
    GetUnreadNum();
}

void HallDisaster::Reset() {
    Db().Execute("DELETE FROM HallDisaster");
    GetUnreadNum();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
