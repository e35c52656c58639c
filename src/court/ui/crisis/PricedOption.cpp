/*
 * Fills in an option and refreshes its price on a timer. Each refresh stores the price in the
 * option, and LoansOf merges the loans stored in a list's cells, so its result is as fresh as
 * their last refresh.
 */
#include "court/ui/crisis/PricedOption.h"

#include "court/ui/kit/Counsel.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(PricedOption, "ZurezaDeru.PricedOption");

LoanTerms PricedOption::LoansOf(const Ref<ListView> &list) {
    LoanTerms loan;
    for (const Ref<Object> &cell : list->Cells()) loan.Include(cell->Get<PricedOption>()->price.loan);
    return loan;
}

void PricedOption::Offer(const std::string &name, const std::string &words, std::function<Price()> workOut) {
    tx_name->text = name;
    tx_info->text = words;
    // Has to follow the text, since the preferred height depends on it.
    tx_info->SetHeight(tx_info->PreferredHeight());
    const auto display = [this, workOut = std::move(workOut)] {
        price = workOut();
        Counsel::ShowPrice(tx_price, price);
        tx_price->SetActive(!price.IsFree());
    };
    display();
    // A cell that is offered anew must not keep the timer that works out its former price.
    StopAll();
    Every(Counsel::RefreshSeconds, Counsel::RefreshSeconds, display);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
