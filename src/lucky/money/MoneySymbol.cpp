/*
 * Builds the full description of a symbol type from two catalogue tables: one row for the basic
 * values, and any number of texts sorted by quality and, where given, by stage. Each call makes a
 * new entry, so a caller may change its own.
 */
#include "lucky/money/MoneySymbol.h"

#include "engine/format.h"
#include "foundation/util/Logs.h"
#include "lucky/rules/Catalogue.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

constexpr int NoPrice = -1;

// Files a text under its stage and quality.
void AddText(PropInfo &entry, const LuckyMoneyText &text) {
    if (text.stage == LuckyMoneyText::NoStage) {
        entry.qualityInfos[text.quality_type] = text.info;
        return;
    }
    const size_t stage = size_t(text.stage);
    // Stages may come in any order. A first text of stage 2 makes the list three long, with 0 and
    // 1 empty until their own texts arrive.
    if (stage >= entry.upgradeInfos.size()) entry.upgradeInfos.resize(stage + 1);
    entry.upgradeInfos[stage][text.quality_type] = text.info;
}

}  // namespace

std::shared_ptr<PropInfo> MoneySymbol::GetSymbolPropInfo(PropType propType) {
    const auto &rows = Catalogue().moneySymbols;
    const auto row = std::ranges::find(rows, propType, &LuckyMoneySymbol::type);
    // Without a row there is no entry, even if texts exist for the type.
    if (row == rows.end()) {
        Logs::Error(Format("propType={0}没找到信息", EnumName(propType)));
        return nullptr;
    }
    const auto entry = std::make_shared<PropInfo>(propType, row->name, row->quality_type, row->each_spin_gold,
                                                  row->info, row->tip, NoPrice);
    entry->max = row->single;
    if (!row->parent_info.empty()) entry->roleInfos[RoleType::Parent] = row->parent_info;
    for (const LuckyMoneyText &text : Catalogue().moneyTexts)
        if (text.type == propType) AddText(*entry, text);
    return entry;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
