// What the menus, the rule language and the board want of the money theme.
#include "app/menus/Menus.h"
#include "app/menus/MinerInfoController.h"
#include "foundation/ui/Toast.h"
#include "lucky/board/BlockSymbol.h"
#include "lucky/board/GameController.h"
#include "lucky/board/ThemeHooks.h"
#include "lucky/money/CacheMoneyData.h"
#include "lucky/money/MoneyController.h"
#include "lucky/money/MoneyHelper.h"
#include "lucky/money/MoneySymbol.h"
#include "lucky/money/MoneySymbolEffectController.h"
#include "lucky/rules/Catalogue.h"
#include "lucky/rules/RuleHooks.h"
#include "lucky/ui/UIController.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// Keeps the life for the way back from the mine, or says why it cannot be left.
bool LeaveLife() {
    if (!MoneySymbolEffectController::IsAtRest()) Toast::Show("请稍后", 2);
    else if (!GameController::CacheSave()) Toast::Show("存档失败，暂时不能下矿！", 2);
    else return true;
    return false;
}

// Brings the life back, with its age and attributes on the HUD.
bool ResumeLife() {
    if (!CacheMoneyData::LoadCache()) return false;
    UIController::Get()->spinButton->OnPlayFinished();
    return true;
}

// Notes a new symbol among the events of the year.
void LogBirth(const BlockSymbol &cell, int gold) {
    if (!IsMoneyTheme()) return;
    MoneyHelper::Add(StepData{.propType = cell.propType,
                              .qualityType = cell.qualityType,
                              .value = float(gold),
                              .name = cell.propSymbol->name});
}

}  // namespace

MENU_ACTION("MoneyHelper.ResetInit", MoneyHelper::ResetInit);
FILL(MinerInfoController::saveMoneyTheme, LeaveLife);

FILL(ruleHooks.GetMoneyPropType, MoneySymbolInfos::GetPropType);
FILL(ruleHooks.GetMoneyPropInfo, MoneySymbol::GetSymbolPropInfo);

FILL(MoneyHooks::beginLife, MoneyController::BeginLife);
FILL(MoneyHooks::saveCache, CacheMoneyData::SaveCache);
FILL(MoneyHooks::loadCache, ResumeLife);
FILL(MoneyHooks::addSymbol,
     [](PropType type, int num, const auto &) { return MoneyController::AddMoneyPropSymbol(type, num); });
FILL(MoneyHooks::countReelStop, MoneySymbolEffectController::CountReelStop);
FILL(MoneyHooks::logBirth, LogBirth);

}  // namespace Orvane::Game::Lumbrell::Lucky
