/*
 * Reads a schedule of enemies from text with entries between commas and parts between hash signs.
 * The first part says when, the second which enemy and how many, and an optional third is carried
 * along as info. GetEnemyData reads both of the first parts, and ReadSchedule merges them into one
 * entry.
 */
#include "lucky/records/EnemyData.h"

#include "engine/log.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/RuleText.h"

namespace Orvane::Game::Lumbrell::Lucky {

std::vector<EnemyData> EnemyData::ReadSchedule(std::string_view text) {
    std::vector<EnemyData> schedule;
    for (const std::string_view piece : RuleText::Split(text, ',')) {
        const auto parts = RuleText::Split(piece, '#');
        // A piece without an enemy part is dropped.
        if (parts.size() < 2) continue;
        EnemyData entry = GetEnemyData(parts[0]);
        const EnemyData enemy = GetEnemyData(parts[1]);
        // An index of zero, as with a range of spins, is marked as having no single spin.
        if (entry.index == 0) entry.index = NoSingleSpin;
        entry.propType = enemy.propType;
        entry.num = enemy.num;
        if (parts.size() > 2) entry.info = parts[2];
        schedule.push_back(entry);
    }
    return schedule;
}

EnemyData EnemyData::GetEnemyData(std::string_view text) {
    EnemyData data;
    try {
        const auto [number, name] = RuleText::SplitToken(text);
        const auto ends = RuleText::Split(number, '-');
        // In "5-8" the ends become 5 and 8. A single number fills both index and num, because the
        // caller takes the index from the first part and the num from the second.
        if (ends.size() > 1) {
            data.minIndex = RuleText::ToWhole(ends[0]);
            data.maxIndex = RuleText::ToWhole(ends[1]);
        } else if (!number.empty()) data.index = data.num = ToInt(RuleText::ToDecimal(number));
        // Set last, so a number that cannot be read leaves the type at its default; the error is
        // logged and the remaining pieces are still read.
        data.propType = BlockTypeHelper::GetEnemyType(name);
    } catch (const std::exception &error) { Log::Error(" GetEnemyData ex=" + std::string(error.what())); }
    return data;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
