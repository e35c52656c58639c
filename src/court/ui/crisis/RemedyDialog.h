// What the dialogs of deficit and of security share: proposed options above, and the same eight measures below.
#pragma once

#include <vector>

#include "court/ui/kit/ListView.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class RemedyDialog : public BaseDialogController {
public:
    // Opens the dialog, and keeps its figures up to date.
    void Show() override;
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
    // The price of each measure, in the order of the buttons.
    std::vector<Ref<Text>> tx_prices;
    // What any loan for one of the options or measures may come to.
    Ref<Text> tx_loan;

    MORE_FIELDS(BaseDialogController, list, tx_prices, tx_loan)
    METHODS(OnClose, OnPower, OnPower2, OnAgro, OnGuard, OnWaterSystem, OnExpand, OnPolicyImprovedFarmTools,
            OnPolicyResearchSeed)

protected:
    // Lists the options that fit the empire.
    virtual void ListOptions() {}
    // Says on each measure what it would take.
    virtual void Display();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
