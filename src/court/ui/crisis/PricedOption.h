// An option of the crisis dialogs, whose price follows the treasury.
#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "court/ui/kit/ListView.h"
#include "empire/sim/Price.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class PricedOption : public Component {
public:
    // What follows for the people from a grain tax.
    static constexpr std::string_view TaxWarning = "征税之后，百姓只能靠存粮度日";

    // What any loan for the options of a list may come to.
    static LoanTerms LoansOf(const Ref<ListView> &list);

    // What the option takes, as it is shown.
    Price price;
    Ref<Text> tx_name, tx_info, tx_price;

    FIELDS(tx_name, tx_info, tx_price)

protected:
    // Shows the option, and keeps the price that a function works out up to date.
    void Offer(const std::string &name, const std::string &words, std::function<Price()> workOut);
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
