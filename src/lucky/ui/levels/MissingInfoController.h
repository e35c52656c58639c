// For developers: what the level's texts name and its data lack.
#pragma once

#include "lucky/ui/BaseLuckyDialogController.h"

namespace Orvane::Game::Lumbrell::Lucky {

class MissingInfoController : public LuckyDialog<MissingInfoController> {
public:
    static constexpr std::string_view Template = "MissingInfoController";

    // Shows the reports of the last level check.
    void Show() override;

    Ref<Object> tf_Content;

    MORE_FIELDS(BaseLuckyDialogController, tf_Content)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
