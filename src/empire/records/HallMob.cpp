/*
 * Writes and reads the Mob table straight through Db() and keeps nothing in memory. A HallMob that
 * a caller gets is therefore a copy, and changes to it reach the table only through Update.
 */
#include "empire/records/HallMob.h"

#include "data/player/EmpUser.h"
#include "empire/Db.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD_NAMED(HallMob, "Mob");

void HallMob::Add(MobType mobType, int num, const std::string &reason, int delay_sec) {
    const int now = TimeHelper::GetTimeStamp10();
    // With a delay of 60 seconds at time 1000, play_at is 1000, sec is 60 and till_at is 1060.
    Db().Execute("INSERT INTO Mob (type, num, reason, play_at, sec, till_at, day) VALUES (?, ?, ?, ?, ?, ?, ?)",
                 mobType, num, reason, now, delay_sec, now + delay_sec, EmpUser::Day());
}

std::vector<HallMob> HallMob::GetMobs() { return Db().List<HallMob>("SELECT * FROM Mob WHERE status > -1"); }

std::optional<HallMob> HallMob::Get(BlockPropType type) {
    return Db().First<HallMob>("SELECT * FROM Mob WHERE sub_type = ?", type);
}

// Does nothing while the famine lasts, whatever the kind asked for.
void HallMob::DeleteProcressed(MobType type) {
    if (LogicAgroProductivityController::IsFamineOver()) Db().Execute("DELETE FROM Mob WHERE type = ?", type);
}

void HallMob::Update(const HallMob &mob) { Db().Update(mob); }

void HallMob::Delete(const HallMob &mob) { Db().Delete(mob); }

void HallMob::Reset() { Db().Execute("DELETE FROM Mob"); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
