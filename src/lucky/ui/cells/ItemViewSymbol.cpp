#include "lucky/ui/cells/ItemViewSymbol.h"

#include "engine/format.h"
#include "lucky/board/GameController.h"
#include "lucky/board/LuckyConstant.h"
#include "lucky/board/ThemeHooks.h"
#include "lucky/ui/ScreenHooks.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ItemViewSymbol, "Lucky.ItemViewSymbol");

namespace {

constexpr int TokensInRow = 7, HighestPlainLevel = 5;
constexpr float HeadHeight = 360;

// What a symbol gives or costs. Assets are only kept.
std::string GoldText(const PropInfo &prop) {
    if (prop.propType > PropType::AsssetStart) return "仅供珍藏";
    const bool isCost = IsMoneyTheme() && prop.earn < 0;
    return Format("{0}{1}<{2}>", isCost ? "消费" : "给予", prop.earn, LuckyConstant::Money);
}

}  // namespace

void ItemViewSymbol::Display(const PropInfo &prop, ItemViewTextStyle style) {
    DrawHead(prop, style);
    if (tx_goldInfo) tx_goldInfo->text = Format("给予{0}枚", prop.earn);
    const bool hasGold = prop.propType > PropType::SymbolEmpty && (prop.earn != 0 || !IsMoneyTheme());
    if (tf_gold && hasGold) ParseHelper::Display(GoldText(prop), tf_gold, style);
    DrawRules(prop.tip.empty() ? prop.info : prop.tip, style, TokensInRow, HeadHeight);
}

void ItemViewSymbol::WeaponDisplay(const PropInfo &prop, ItemViewTextStyle style) {
    DrawHead(prop, style);
    const int level = FightHooks::nextWeaponLevel(prop.propType);
    if (tx_goldInfo) tx_goldInfo->text = level > HighestPlainLevel ? "级别:超级" : Format("级别:{0}", level);
    const std::string note = ScreenHooks::weaponNote(prop.propType, level);
    DrawRules(note.empty() ? prop.info : note, style, TokensInRow, HeadHeight);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
