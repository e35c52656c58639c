// The panel of the grain tax in a dialog of its own.
#pragma once

#include "court/ui/desk/ItemViewTax.h"
#include "court/ui/kit/CourtDialog.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// Its two tabs.
enum class TaxType { Rate = 0, Once = 1 };

class TaxController : public CourtDialog<TaxController> {
public:
    static constexpr std::string_view Template = "TaxController";

    // Opens the rate.
    void Show() override { Show(TaxType::Rate); }
    // Opens a tab.
    void Show(TaxType taxType);
    // Closes it. What was just ordered is told first.
    void OnClose() override;

    Ref<ItemViewTax> itemViewTax;

    MORE_FIELDS(BaseDialogController, itemViewTax)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
