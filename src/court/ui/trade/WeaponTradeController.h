// The market for towers or for gates, by the category that was chosen last. The court goes on behind it.
#pragma once

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/kit/ListView.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class WeaponTradeController : public CourtDialog<WeaponTradeController> {
public:
    static constexpr std::string_view Template = "WeaponTradeController";

    // Opens the market; under any other category it is empty.
    void Show() override;
    // Lists its goods with one of them unfolded, or with -1 none.
    void GetData(int id);

    Ref<Text> tx_title, tx_subtitle;
    Ref<ListView> list;

    MORE_FIELDS(BaseDialogController, tx_title, tx_subtitle, list)

private:
    // The categories that have a market.
    enum Category { Weapons = 2, Gates = 3 };

    int category = 0;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
