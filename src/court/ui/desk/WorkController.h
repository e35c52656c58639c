// The memorials that wait for an answer, and nothing else.
#pragma once

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/kit/ListView.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class WorkController : public CourtDialog<WorkController> {
public:
    static constexpr std::string_view Template = "WorkController";

    // Opens the list.
    void Show() override;
    // Lists the unread memorials anew.
    void GetData();

    Ref<ListView> content_main;

    MORE_FIELDS(BaseDialogController, content_main)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
