// What both kinds of sheets of details have in common: the fight stands still while one is open.
#pragma once

#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Lucky {

class DetailSheet : public DestroyOnClose<BaseDialogController> {
public:
    // Opens it and pauses the run.
    void Show() override;
    // Closes and destroys it. The run goes on once no other sheet or dialog is open.
    void OnClose() override;
    // Whether any sheet is open.
    static bool IsShowed();
};

}  // namespace Orvane::Game::Lumbrell::Lucky
