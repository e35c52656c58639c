/*
 * Turns a level's event text into RandomData records and collects the rewards named in angle
 * brackets. ReadEvents cuts the text into pieces and passes each setting to Take, which fills one
 * field. For an info setting, Take calls ParseRandomData on a temporary event and copies over its
 * rewards.
 */
#include "lucky/records/RandomData.h"

#include "engine/format.h"
#include "engine/parse.h"
#include "lucky/records/LevelText.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/ParseHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

std::vector<RandomData> RandomData::ReadEvents(int lv, std::string_view text) {
    std::vector<RandomData> events;
    for (const std::string &piece : Split(Replace(text, "\n", "&"), "&")) {
        // A piece without '#', such as a blank line, yields no event.
        if (piece.find('#') == std::string::npos) continue;
        RandomData &event = events.emplace_back();
        event.lv = lv;
        for (const auto &[key, value] : LevelText::Settings(piece)) event.Take(key, value);
    }
    return events;
}

RandomData RandomData::ParseRandomData(std::string_view info) {
    RandomData event;
    event.info = info;
    // Group words carry brackets too. Expanding them first replaces "<wines>" with plain names, so
    // it is not read as a reward.
    const std::string text = BlockTypeHelper::Formatting(info);
    for (size_t open = text.find('<'); open != std::string::npos; open = text.find('<', open)) {
        const size_t close = text.find('>', open);
        if (close == std::string::npos) break;
        event.propDatas.push_back(ParseHelper::GetRewardGold(text.substr(open + 1, close - open - 1)));
        // The next search starts at the '>' just found; an unclosed '<' ends the loop.
        open = close;
    }
    return event;
}

void RandomData::Take(std::string_view key, std::string_view value) {
    // A malformed number leaves the field as it was.
    if (key == "id") index = ParseNumber<int>(value).value_or(index);
    if (key == "gold") gold = ParseNumber<int>(value).value_or(gold);
    if (key == "title") title = value;
    if (key == "type" && value == "奖励") randomType = RandomType::Reward;
    if (key == "type" && value == "消息") randomType = RandomType::Message;
    if (key == "type" && value == "复活") randomType = RandomType::Revive;
    if (key != "info") return;
    info = value;
    for (const auto &reward : ParseRandomData(value).propDatas) propDatas.push_back(reward);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
