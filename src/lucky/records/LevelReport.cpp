// The reports on what a level lacks, for whoever writes levels.
#include <set>

#include "engine/format.h"
#include "engine/log.h"
#include "foundation/util/Logs.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyLevel.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/Catalogue.h"
#include "lucky/rules/ParseHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// A line of a report, and the type that it is about.
struct Finding {
    // In PrintMissingStrings this is the missing type. In FindMissingItems it is the row's own
    // type, and the absent item appears only in the text.
    PropType type;
    std::string text;
};

// The text that says which row points at which missing type.
std::string ReportLine(const LuckyLevelData &row, PropType missing) {
    // A type without a catalogue entry is shown by the name of its enumerator.
    const auto entry = BlockTypeHelper::GetPropInfo(missing);
    // A row 猫 that points at a missing 鱼 gives "猫<猫>-鱼<鱼>".
    return Format("{0}<{0}>-{1}<{1}>", row.name, entry ? entry->name : EnumName(missing));
}

// Logs the findings after their count, and gives them as one text.
std::string Report(std::string_view countPattern, const std::vector<Finding> &findings) {
    // The count is logged even when it is 0; the text returned is then empty.
    Logs::Error(Format(countPattern, findings.size()));
    std::string report;
    for (const Finding &finding : findings) {
        report += finding.text + "。";
        Logs::Log("缺失的道具: " + EnumName(finding.type) + "，对应的来源: " + finding.text);
    }
    return report;
}

// The types of all rows.
std::set<PropType> TypesOf(const std::vector<LuckyLevelData> &datas) {
    std::set<PropType> types;
    for (const LuckyLevelData &row : datas) types.insert(row.type);
    return types;
}

}  // namespace

void ParseHelper::PrintMissingStrings(const std::vector<LuckyLevelData> &datas) {
    std::vector<Finding> findings;
    // Starts with the types that have a row and grows with each missing one, so a type is reported
    // once, for the first row that mentions it.
    std::set<PropType> known = TypesOf(datas);
    for (const LuckyLevelData &row : datas)
        for (const PropType type : ParseTextOrderTool(row.info))
            if (known.insert(type).second) findings.push_back({type, ReportLine(row, type)});
    missingInfo = Report("配置错误的道具数量：{0}", findings);
}

void ParseHelper::PrintMissingStringsCopy(const std::vector<LuckyLevelData> &datas) {
    // This variant compares names, not types. It only logs, and leaves missingInfo alone.
    std::set<std::string> known, read;
    for (const LuckyLevelData &row : datas) known.insert(row.name);
    for (const LuckyLevelData &row : datas) {
        // Rows without a name are skipped, as are later rows that repeat a name, even if their
        // info differs.
        if (row.name.empty() || !read.insert(row.name).second) continue;
        for (const PropType type : ParseTextOrderTool(row.info)) {
            const auto entry = BlockTypeSymbol::GetSymbolPropInfo(type);
            if (entry && !entry->name.empty() && known.insert(entry->name).second)
                Log::Info(Format("缺失的字符串: {0}，对应的 name: {1}", entry->name, row.name));
        }
    }
}

// Looks the other way round: it finds catalogue items that the level lacks although their texts
// mention a symbol that it has.
void ParseHelper::FindMissingItems(const std::vector<LuckyLevelData> &datas) {
    const std::set<PropType> known = TypesOf(datas);
    std::map<PropType, PropType> firstItemFor;
    for (const LuckyPropItem &item : Catalogue().items) {
        // Filtered items are logged before the test for known ones, so they appear in the log even
        // if the level has a row for them.
        const bool isFiltered = LuckyLevel::FilterDatas().contains(item.type);
        if (isFiltered) Logs::Error(Format("-》过滤掉的物品：{0}", EnumName(item.type)));
        if (isFiltered || known.contains(item.type)) continue;
        // Formatting puts names in the place of group words, so the members of a group count as
        // mentioned. emplace keeps the first item in catalogue order for each type.
        for (const PropType type : ParseTextOrderTool(BlockTypeHelper::Formatting(item.info)))
            firstItemFor.emplace(type, item.type);
    }
    std::vector<Finding> findings;
    // Only types above SymbolStart are looked up, each under the first item noted for it.
    for (const LuckyLevelData &row : datas)
        if (row.type > PropType::SymbolStart && firstItemFor.contains(row.type))
            findings.push_back({row.type, ReportLine(row, firstItemFor.at(row.type))});
    missingItemInfo = Report("配置缺失的物品数量：{0}", findings);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
