/*
 * Turns a task's gains into lines of text, where figures of zero or below get no line, and sets
 * the level and gold of an idiom challenge.
 */
#include "empire/records/BaseTask.h"

#include <cmath>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

float Shown(double value) {
    constexpr int Digits = 7;
    // Zero has no finite logarithm, so it must not reach the scaling below.
    if (value == 0) return 0;
    // The scale moves seven digits before the point: for 7.00000003 the logarithm floors to 0, the
    // scale is 10^6 and rounding leaves 7.
    const double scale = std::pow(10, Digits - 1 - std::floor(std::log10(std::abs(value))));
    return float(std::round(value * scale) / scale);
}

std::string BaseTask::GetRewardInfo(const BaseTask &task) {
    const std::pair<std::string_view, double> gains[] = {
        {"黄金+{0}", task.gold},         {"粮食+{0}", task.food},         {"文明+{0}%", task.civil * 100.0},
        {"武力+{0}%", task.pow * 100.0}, {"商业+{0}%", task.biz * 100.0}, {"廉洁+{0}%", task.hon * 100.0},
        {"科技+{0}%", task.st * 100.0},
    };
    std::vector<std::string> lines;
    for (const auto &[pattern, value] : gains)
        if (value > 0) lines.push_back(Format(pattern, Shown(value)));
    return Join(lines, "\n");
}

void BaseTask::SetChallengeLevel(int level) {
    constexpr float GoldPerLevel = 2000;
    lv = level;
    gold = float(level) * GoldPerLevel;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
