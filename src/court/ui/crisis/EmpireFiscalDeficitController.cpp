/*
 * Fills the deficit dialog with its remedies and with the month's balance of grain and gold. The
 * figures come from LogicFinanceController, while RemedyDialog supplies the rest of the display.
 * FiscalDeficitButton draws the options and shows this dialog again after one is carried out.
 */
#include "court/ui/crisis/EmpireFiscalDeficitController.h"

#include <string>
#include <string_view>

#include "court/ui/crisis/FiscalDeficitButton.h"
#include "court/ui/kit/Stats.h"
#include "data/modes/CourtOptions.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(EmpireFiscalDeficitController, "ZurezaDeru.EmpireFiscalDeficitController");

namespace {

// Income against spending, in red where the month ends with a loss.
std::string Account(std::string_view name, float income, float pay, float result) {
    const std::string line = Format("{0}收入{1}，支出{2}", name, Utils::FamatNumber1(income), Utils::FamatNumber1(pay));
    // The colour follows the result that is passed in, not a subtraction made here: a result of
    // -20 turns the line red, while 0 leaves it plain.
    return result < 0 ? Stats::Coloured(line, "red") : line;
}

}  // namespace

void EmpireFiscalDeficitController::ListOptions() {
    list->Show<FiscalDeficitButton>(FiscalDeficitData::GetDefaultData());
}

void EmpireFiscalDeficitController::Display() {
    RemedyDialog::Display();
    // One balance feeds all three texts, so the summary and the two account lines agree.
    const FinanceBalancePayment month = LogicFinanceController::FinanceBalance();
    tx_info->text = Format("粮食收支：收入{0}，支出{1}\n<size=24></size>黄金收支：收入{2}，支出{3}",
                           Utils::FamatNumber(month.food_income), Utils::FamatNumber(month.food_pay),
                           Utils::FamatNumber(month.gold_income), Utils::FamatNumber(month.gold_pay));
    tx_foodValue->text = Account("粮食", month.food_income, month.food_pay, month.food_result);
    tx_goldValue->text = Account("黄金", month.gold_income, month.gold_pay, month.gold_result);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
