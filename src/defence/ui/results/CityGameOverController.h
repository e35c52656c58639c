// The result of the battle for a city. A victory hands the city to the empire; a defeat costs gold, food and soldiers.
#pragma once

#include <string>

#include "defence/CourtLink.h"
#include "defence/board/ResultDialog.h"
#include "defence/ui/results/BattleResult.h"
#include "empire/records/EmpCity.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Defence {

class CityGameOverController : public Dialog<CityGameOverController, BattleResult> {
public:
    static constexpr std::string_view Template = "CityGameOverController";

    // Takes gold and food twice, for a video.
    void OnRewardGetDouble();
    // Takes gold and food twice once the video has ended.
    void OnAdFinished();
    // Goes on from a defeat to the closing panel.
    void OnFailed() { DisplayMain(false); }
    // Goes on to the next city.
    void OnNext();
    // Fights for the city again.
    void OnReplay();

    Ref<Text> tx_city, tx_takeGold, tx_takeFood;
    Ref<Text> tx_landValue, tx_populgrValue, tx_foodTaxValue, tx_goldTaxValue, tx_ArmyNumValue, tx_ppfValue;
    Ref<Text> tx_loseArmyNumValue, tx_loseGoldValue, tx_loseFoodValue;
    Ref<Text> tx_takeGoldSucessed, tx_takeFoodSucessed, tx_mainTip;
    Ref<Object> homeObj;
    // The reward, or what was lost.
    int gold = 0, food = 0;
    // What the people's feeling gains.
    float ppf = 0;

    MORE_FIELDS(BattleResult, tx_city, tx_takeGold, tx_takeFood, tx_landValue, tx_populgrValue, tx_foodTaxValue,
                tx_goldTaxValue, tx_ArmyNumValue, tx_ppfValue, tx_loseArmyNumValue, tx_loseGoldValue, tx_loseFoodValue,
                tx_takeGoldSucessed, tx_takeFoodSucessed, tx_mainTip, homeObj)
    MORE_METHODS(ResultDialog, OnRewardGetDouble, OnAdFinished, OnFailed, OnNext, OnReplay)

protected:
    // ---- What a result asks
    void Display() override;
    Spoils Reward() const override;
    void DisplayMain(bool isMultiple) override;

private:
    // Works out the reward, hands the city over and reports the level.
    void DisplaySuccess();
    // Shows what the city brings.
    void ShowGains(float foodTax);
    // Takes and shows the losses.
    void DisplayFailed();
    // Leads to the battle for a city: through the court's dialog when there is an empire, else at once.
    void March(const ZurezaDeru::EmpCity &target, RecaptureReason reason);

    ZurezaDeru::EmpCity city;
};

}  // namespace Orvane::Game::Lumbrell::Defence
