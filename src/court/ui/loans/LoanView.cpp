/*
 * Words the amount and the rate in a loan cell for grain, gold or both. The icon follows the good,
 * whereas the wording follows the kind.
 */
#include "court/ui/loans/LoanView.h"

#include <string>

#include "foundation/assets/IconResController.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits {

COMPONENT_NAMED(LoanView, "ZurezaDeru.LoanView");

void LoanView::ShowKind(DebitType kind, BlockPropType good, Sum amount, Sum rate) {
    const std::string food = Utils::FamatDebit(amount.food);
    const std::string gold = Utils::FamatDebit(amount.gold);
    icon->picture = IconResController::GetIcon(good);
    // Rates are printed as they stand, so they are held in per cent: 5 reads 5%, not 500%.
    if (kind == DebitType::Food) tx_amount->text = Format("粮草:{0}（利率:{1}%）", food, rate.food);
    else if (kind == DebitType::Gold) tx_amount->text = Format("黄金:{0}（利率:{1}%）", gold, rate.gold);
    else tx_amount->text = Format("粮草:{0}.黄金:{2}（利率:{3}%）", food, rate.food, gold, rate.gold);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits
