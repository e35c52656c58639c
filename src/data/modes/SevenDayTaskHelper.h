// How far the player is in the hero mode's seven-day challenge. Kept among the small stored values.
#pragma once

#include "foundation/util/PlayerPrefsUtils.h"

namespace Orvane::Game::Lumbrell::SevenDayTaskHelper {

// Whether the challenge has begun.
inline bool start_countdown() { return PlayerPrefsUtils::GetBool("start_countdown", false); }
// There is no way back.
inline void Setstart_countdown() { PlayerPrefsUtils::SetBool("start_countdown", true); }
// Days that are left.
inline int total_day() { return PlayerPrefsUtils::GetInt("seven_total_day", 1); }
inline void Settotal_day(int days) { PlayerPrefsUtils::SetInt("seven_total_day", days); }
// The play day on which the challenge last went on.
inline int day() { return PlayerPrefsUtils::GetInt("seven_day_task_day", 0); }
inline void Setday(int day) { PlayerPrefsUtils::SetInt("seven_day_task_day", day); }
// The challenge's own day, from 1.
inline int now_day() { return PlayerPrefsUtils::GetInt("seven_day_task_now_day", 1); }
inline void Setnow_day(int day) { PlayerPrefsUtils::SetInt("seven_day_task_now_day", day); }
// The tab that the player has chosen, -1 before that.
inline int select_day = -1;

}  // namespace Orvane::Game::Lumbrell::SevenDayTaskHelper
