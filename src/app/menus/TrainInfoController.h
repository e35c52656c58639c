// The door of the soldiers' training, which begins with founding an army.
#pragma once

#include "engine/hook.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell {

// What the court does for the army. It fills these.
struct ArmyTasks {
    // Puts the grand commandant to work.
    Hook<void()> useOfficer;
    // Whether an army was founded before.
    Hook<bool()> isFounded;
    Hook<void()> farmersToSoldiers;
    Hook<void()> foundArmy;
};

class TrainInfoController : public DestroyOnClose<Dialog<TrainInfoController>> {
public:
    static constexpr std::string_view Template = "TrainInfoController";

    // Opens with the number of soldiers.
    void Show() override;
    // Back to the court, unless the game is there already.
    void OnZurezaderu();
    // Alias of OnTrainMain.
    void OnTrainGameStart() { OnTrainMain(); }
    // Tells how the army prepares; without soldiers it is founded or filled up first.
    void OnTrainMain();
    // Has the grand commandant recruit, or found the army.
    void OnTrainGameProgress();
    void OnPlay() {}

    static inline ArmyTasks army;

    Ref<Text> tx_title, tx_note, tx_info, tx_armyNumValue, tx_armyFoodValue, tx_armyGoldValue, tx_dialogs, tx_playValue;

    MORE_FIELDS(BaseDialogController, tx_title, tx_note, tx_info, tx_armyNumValue, tx_armyFoodValue, tx_armyGoldValue,
                tx_dialogs, tx_playValue)
    MORE_METHODS(BaseDialogController, OnZurezaderu, OnTrainGameStart, OnTrainMain, OnTrainGameProgress, OnPlay)
};

}  // namespace Orvane::Game::Lumbrell
