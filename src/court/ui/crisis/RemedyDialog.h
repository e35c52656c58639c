// What the dialogs of deficit and of security share: proposed options above, and the same eight measures below.
#pragma once

#include "court/ui/kit/ListView.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class RemedyDialog : public BaseDialogController {
public:
    // Founds or enlarges the army.
    void OnPower();
    // Founds or enlarges the army, and closes.
    void OnPower2();
    // Extends the farmland and looks at the security task again.
    void OnAgro();
    // Founds the palace guard.
    void OnGuard();
    // Builds water works.
    void OnWaterSystem();
    // Extends the farmland.
    void OnExpand();
    // Improves the farm tools.
    void OnPolicyImprovedFarmTools();
    // Breeds better seed.
    void OnPolicyResearchSeed();

    // The proposed options.
    Ref<ListView> list;

    MORE_FIELDS(BaseDialogController, list)
    METHODS(OnClose, OnPower, OnPower2, OnAgro, OnGuard, OnWaterSystem, OnExpand, OnPolicyImprovedFarmTools,
            OnPolicyResearchSeed)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
