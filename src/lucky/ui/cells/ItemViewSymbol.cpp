/*
 * Fills a card for a symbol or a weapon: the head first, then the gold or level line, then the
 * rules. The optional elements are tested before use, so layouts may leave them out.
 */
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

}  // namespace

void ItemViewSymbol::Display(const PropInfo &prop, ItemViewTextStyle style, const std::string &goldInfo) {
    DrawHead(prop, style);
    if (tx_goldInfo) tx_goldInfo->text = Format("{0}给予{1}枚", goldInfo, prop.earn);
    const bool isCost = IsMoneyTheme() && prop.earn < 0;
    // Outside the money theme an earn of 0 is still shown; within it, 0 hides the line and a
    // negative earn switches to the wording for a cost.
    const bool hasGold = prop.propType > PropType::SymbolEmpty && (prop.earn != 0 || !IsMoneyTheme());
    if (tf_gold && hasGold)
        ParseHelper::Display(
            Format(isCost ? "{0}消费{1}<{2}>" : "{0}给予{1}<{2}>", goldInfo, prop.earn, LuckyConstant::Money), tf_gold,
            style);
    if (keepsakeObj) keepsakeObj->SetActive(prop.propType > PropType::AsssetStart);
    // A tip, when there is one, takes the place of the general info.
    DrawRules(prop.tip.empty() ? prop.info : prop.tip, style, TokensInRow, HeadHeight);
}

void ItemViewSymbol::WeaponDisplay(const PropInfo &prop, ItemViewTextStyle style) {
    DrawHead(prop, style);
    const int level = FightHooks::nextWeaponLevel(prop.propType);
    // Level 5 is still written as a number; from 6 on the card shows the word for the top grade.
    if (tx_goldInfo) tx_goldInfo->text = level > HighestPlainLevel ? "级别:超级" : Format("级别:{0}", level);
    // An empty note falls back to the weapon's general info.
    const std::string note = ScreenHooks::weaponNote(prop.propType, level);
    DrawRules(note.empty() ? prop.info : note, style, TokensInRow, HeadHeight);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
