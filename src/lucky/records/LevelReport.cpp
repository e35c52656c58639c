// The reports on what a level lacks, for whoever writes levels.
#include <set>

#include "engine/format.h"
#include "engine/log.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyLevel.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/Catalogue.h"
#include "lucky/rules/ParseHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// The line of a report that says which row points at which missing type.
std::string ReportLine(const LuckyLevelData &row, PropType missing) {
    const auto entry = BlockTypeHelper::GetPropInfo(missing);
    return Format("{0}<{0}>-{1}<{1}>。", row.name, entry ? entry->name : EnumName(missing));
}

// The types of all rows.
std::set<PropType> TypesOf(const std::vector<LuckyLevelData> &datas) {
    std::set<PropType> types;
    for (const LuckyLevelData &row : datas) types.insert(row.type);
    return types;
}

}  // namespace

void ParseHelper::PrintMissingStrings(const std::vector<LuckyLevelData> &datas) {
    missingInfo.clear();
    std::set<PropType> known = TypesOf(datas);
    for (const LuckyLevelData &row : datas)
        for (const PropType type : ParseTextOrderTool(row.info))
            if (known.insert(type).second) missingInfo += ReportLine(row, type);
}

void ParseHelper::PrintMissingStringsCopy(const std::vector<LuckyLevelData> &datas) {
    std::set<std::string> known, read;
    for (const LuckyLevelData &row : datas) known.insert(row.name);
    for (const LuckyLevelData &row : datas) {
        if (row.name.empty() || !read.insert(row.name).second) continue;
        for (const PropType type : ParseTextOrderTool(row.info)) {
            const auto entry = BlockTypeSymbol::GetSymbolPropInfo(type);
            if (entry && !entry->name.empty() && known.insert(entry->name).second)
                Log::Info(Format("缺失的字符串: {0}，对应的 name: {1}", entry->name, row.name));
        }
    }
}

void ParseHelper::FindMissingItems(const std::vector<LuckyLevelData> &datas) {
    missingItemInfo.clear();
    const std::set<PropType> known = TypesOf(datas);
    std::map<PropType, PropType> firstItemFor;
    for (const LuckyPropItem &item : Catalogue().items) {
        if (known.contains(item.type) || LuckyLevel::FilterDatas().contains(item.type)) continue;
        for (const PropType type : ParseTextOrderTool(BlockTypeHelper::Formatting(item.info)))
            firstItemFor.emplace(type, item.type);
    }
    for (const LuckyLevelData &row : datas)
        if (row.type > PropType::SymbolStart && firstItemFor.contains(row.type))
            missingItemInfo += ReportLine(row, firstItemFor.at(row.type));
}

}  // namespace Orvane::Game::Lumbrell::Lucky
