/*
 * Pays lenders from the stocks and words sums of grain and gold for the loan dialogs and their
 * cells.
 */
#include "court/ui/loans/Loans.h"

#include <vector>

#include "court/events/DebitPayBackEmpEventHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "empire/records/HallDebitHistory.h"
#include "engine/format.h"
#include "foundation/ui/EmpResourceInfoController.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits {

void EndDebts(int debit_id) {
    for (const HallDebitHistory &debt : HallDebitHistory::GetDebitHistorys(debit_id))
        DebitPayBackEmpEventHelper::CompleteDebit(debt);
}

bool PayFromStocks(int debit_id, Sum due) {
    // Both goods are checked before either is used, so that a lack of gold cannot cost the grain.
    if (!CanPay(due)) return false;
    EmpResourceUseHelper::UseFood(due.food);
    EmpResourceUseHelper::UseGold(due.gold);
    EndDebts(debit_id);
    return true;
}

std::string Worded(Sum sum, std::string_view foodPattern, std::string_view separator, std::string_view goldPattern) {
    // Collecting the parts first puts the separator only between two of them. Grain alone gives
    // one part without it, and a sum of nothing gives an empty text.
    std::vector<std::string> parts;
    if (sum.food > 0) parts.push_back(Format(foodPattern, Utils::FamatDebit(sum.food)));
    if (sum.gold > 0) parts.push_back(Format(goldPattern, Utils::FamatDebit(sum.gold)));
    return Join(parts, separator);
}

std::string DebtLine() {
    const Sum owed = Owed(-1);
    if (owed.food > 0) return Worded(owed, "当前已欠粮{0}", ",", "欠黄金{0}");
    // Gold alone needs its own wording, because the opening "当前" belongs to the grain pattern
    // above.
    return owed.gold > 0 ? Format("当前欠黄金{0}", Utils::FamatDebit(owed.gold)) : "国库空虚，先借点粮草吧";
}

void RefreshReserves() {
    // The check comes first because Show would otherwise open the dialog.
    if (EmpResourceInfoController::IsShowed()) EmpResourceInfoController::Get()->Show();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits
