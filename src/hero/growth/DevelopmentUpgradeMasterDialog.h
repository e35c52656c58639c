// Sells a talent, for gold, videos or war books.
#pragma once

#include <map>

#include "hero/growth/DevelopmentDialog.h"

namespace Orvane::Game::Lumbrell::Hero {

class DevelopmentUpgradeMasterDialog : public Dialog<DevelopmentUpgradeMasterDialog, DevelopmentDialog> {
public:
    static constexpr std::string_view Template = "DevelopmentUpgradeMasterDialog";

    // Closes it, if it is open.
    static void Close() { Destroy(Current() ? Current()->object : nullptr); }
    // Shows the talent, with its price when it is the next one.
    void Display() override;
    // Buys the talent with gold.
    void OnGold();
    // Watches one of its videos, and buys it after the last.
    void OnAd();
    // Buys it with books, or says where they come from.
    void OnBook();

    Ref<Text> tx_goldValue, tx_adValue;
    Ref<Object> onBookObj, onTipObj;

    MORE_FIELDS(DevelopmentDialog, tx_goldValue, tx_adValue, onBookObj, onTipObj)
    METHODS(OnGold, OnAd, OnBook)

private:
    // The videos watched since the program started, by master_index.
    static inline std::map<int, int> adNumCache;
};

}  // namespace Orvane::Game::Lumbrell::Hero
