/*
 * Fills the first offices of a new empire from a list of picks. OfficerEnroll hands each pick to
 * Seat, which takes the place, adds the officer, closes the office's order in the task list,
 * raises the nation's figures and records the new job. The titles of those who were seated then go
 * into a single line of history.
 */
#include "empire/records/LoginHelper.h"

#include <string>

#include "data/player/EmpUser.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallOfficerHistory.h"
#include "empire/records/HallPlace.h"
#include "empire/records/HallTaskOfficerAppoint.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/OfficerTypes.h"
#include "engine/format.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::LoginHelper {

namespace {

// What a founding minister adds to one of the nation's figures.
struct Bonus {
    BlockOfficerType office;
    // A pointer to a member, so that one loop in Seat can raise different figures.
    float EmpUser::*figure;
    float amount;
};

// An office without a row is still filled but adds nothing.
constexpr Bonus bonuses[] = {
    {BlockOfficerType::GongChengXiang, &EmpUser::civil, 0.1f},
    {BlockOfficerType::GongTaiWei, &EmpUser::pow, 0.1f},
    {BlockOfficerType::GongYuShiDafu, &EmpUser::hon, 0.1f},
    {BlockOfficerType::QingLangZhongLing, &EmpUser::pow, 0.05f},
    {BlockOfficerType::QingWeiWei, &EmpUser::pow, 0.05f},
    {BlockOfficerType::QingZhiSuNeishi, &EmpUser::ap, 0.1f},
};

// Seats one founding minister; false when his seat is not free.
bool Seat(BlockOfficerType office) {
    const auto seat = HallPlace::GetPlace(office);
    // Returns before anything is changed, so a skipped pick brings no bonus and no history.
    if (!seat || seat->status > 0) return false;
    // The result is used without a check, which relies on the test above having found the place.
    // The ability is drawn between 60 and 90.
    HallOfficer::Add(*HallPlace::PlaceChoseUpdate(office), BlockOfficerType::HuangDi, float(Random::Range(60, 90)), 0);
    HallTaskOfficerAppoint::UpdateOfficerEnrollFinished(office);
    for (const Bonus &bonus : bonuses)
        if (bonus.office == office) EmpUser::Data().*bonus.figure += bonus.amount;
    // Saves the figures raised in the loop.
    EmpUser::Update();
    HallOfficerHistory::Add(true, office, OfficerActionType::NewJob);
    return true;
}

}  // namespace

void OfficerEnroll(const std::vector<BlockOfficerType> &officerTypes) {
    std::vector<std::string> titles;
    for (const BlockOfficerType office : officerTypes)
        if (Seat(office)) titles.push_back(OfficerHelper::GetOfficerFullName(office));
    // Without this, a call that seated nobody would record an appointment with no names.
    if (titles.empty()) return;
    HallHistory::Add(HistoryType::Appoint, BlockOfficerType::HuangDi,
                     Format("挑选了{0}为开国大臣", Join(titles, "，")));
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::LoginHelper
