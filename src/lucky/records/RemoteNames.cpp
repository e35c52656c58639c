// A developer's help: tells the server the names of the money theme.
#include "engine/routine.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/RuleTables.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// The names of all types from the money theme on that have an entry.
std::vector<std::string> MoneyNames() {
    std::vector<std::string> names;
    for (const EnumMember &member : EnumMembers<PropType>()) {
        if (PropType(member.value) < PropType::MoneyThemeStart) continue;
        if (const auto entry = BlockTypeHelper::GetPropInfo(PropType(member.value))) names.push_back(entry->name);
    }
    return names;
}

}  // namespace

void BlockTypeHelper::AddRemote() {
    if (ruleHooks.GetDatabase().Int("SELECT count(*) FROM LuckyPropSymbol") > 0) return;
    PropInfo::isReplace = false;
    _AddRemote();
}

void BlockTypeHelper::_AddRemote() {
    for (const std::string &name : MoneyNames()) LuckyLevelDataHelper::AddData(name, nullptr);
}

Routine BlockTypeHelper::DelayAddRemote() {
    constexpr float FirstWait = 1, Interval = 0.1f;
    co_await FirstWait;
    const std::vector<std::string> names = MoneyNames();
    for (const std::string &name : names) {
        LuckyLevelDataHelper::AddData(name, nullptr);
        co_await Interval;
    }
}

}  // namespace Orvane::Game::Lumbrell::Lucky
