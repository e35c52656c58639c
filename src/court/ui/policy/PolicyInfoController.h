// The policies that were never carried out. Those in force lie on the desk.
#pragma once

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/kit/ListView.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class PolicyInfoController : public CourtDialog<PolicyInfoController> {
public:
    static constexpr std::string_view Template = "PolicyInfoController";

    // Opens the list.
    void Show() override;

    Ref<ListView> content_main;

    MORE_FIELDS(BaseDialogController, content_main)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
