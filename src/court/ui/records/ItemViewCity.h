// A city in the list, with how it stands.
#pragma once

#include <optional>

#include "empire/records/EmpCity.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewCity : public BaseItemView {
public:
    // Shows a city.
    void LoadData(const EmpCity &row);
    // Starts the clip that counts the siege.
    void Play() { PlayAnimator("play", 1); }
    // Turns to the city's page.
    void OnClick();
    // Offers its rescue.
    void OnFight();
    // Goes straight into its battle.
    void OnDefenceGame();
    // Counts a second of the siege; the clip calls it in each loop.
    void OnProgress();

    // The city that was tapped last.
    static inline std::optional<EmpCity> throughCity;

    Ref<Text> tx_cityname, tx_info, tx_area, tx_cityId, tx_status, tx_progress;
    Ref<Object> statusObj, lockObj, lockingObj, lockFailedObj, successedObj, fightObj;

    MORE_FIELDS(BaseItemView, tx_cityname, tx_info, tx_area, tx_cityId, tx_status, tx_progress, statusObj, lockObj,
                lockingObj, lockFailedObj, successedObj, fightObj)
    METHODS(OnClick, OnFight, OnDefenceGame, OnProgress)

private:
    // Shows the marks of its status.
    void DisplayStatus();

    EmpCity city;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
