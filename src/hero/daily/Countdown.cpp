/*
 * Once a second, writes the time left until local midnight and notices when the local day has
 * changed.
 */
#include "hero/daily/Countdown.h"

#include "engine/format.h"
#include "foundation/util/CallIfThere.h"
#include "foundation/util/DayNumbers.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(Countdown, "Hero.Countdown");

namespace {
constexpr int Minute = 60, Hour = 3600, Day = 86400;
}

void Countdown::Frame() {
    deltaTime += Time::Delta();
    if (deltaTime < 1) return;
    deltaTime = 0;
    const WallClock::Date now = WallClock::Local(WallClock::Now());
    // At 22:58:30 this leaves 3690 seconds, shown as 1 hour, 1 minute and 30 seconds.
    const int left = Day - now.hour * Hour - now.minute * Minute - now.second;
    const int hours = left / Hour, minutes = left % Hour / Minute;
    Get<Text>()->text = daysLeft ? Format("刷新倒计时: {0}天{1:D2}时{2:D2}分", *daysLeft, hours, minutes)
                                 : Format("刷新倒计时：{0:D2}时{1:D2}分{2:D2}秒", hours, minutes, left % Minute);
    const int today = TimeHelper::LocalDayAt(WallClock::Now());
    // The first look compares today with itself, so it reports nothing; storing the new day at
    // once makes each change count once.
    if (std::exchange(day, today).value_or(today) != today) CallIfThere(dayTurned);
}

}  // namespace Orvane::Game::Lumbrell::Hero
