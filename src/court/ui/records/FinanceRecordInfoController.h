// The ledger of the treasury's payments.
#pragma once

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/kit/ListView.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class FinanceRecordInfoController : public CourtDialog<FinanceRecordInfoController> {
public:
    static constexpr std::string_view Template = "FinanceRecordInfoController";

    // Opens it at the first payment.
    void Show() override;
    // Lists every payment.
    void GetData();

    Ref<ListView> list;

    MORE_FIELDS(BaseDialogController, list)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
