// The dialog before a city's battle: what the city brings, and what its rescue still needs.
// Why it is open.
#pragma once

#include "app/menus/UITeasing.h"
#include "court/ui/kit/CourtDialog.h"
#include "court/ui/war/ItemViewStock.h"
#include "defence/ui/views/UpgradeEquipmentView.h"
#include "empire/records/EmpCity.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

ENUM(DefenseType, Start = 0, Next = 1, Successed = 2, Failed = 3, Login = 4)

class DefenseInfoController : public CourtDialog<DefenseInfoController> {
public:
    static constexpr std::string_view Template = "DefenseInfoController";

    // Opens it for the next city that is not held, or says that all are.
    static void ShowNext(DefenseType type);
    // Opens it for the next city, as a first rescue.
    void Show() override { ShowNext(DefenseType::Start); }
    // Opens it for a city, which becomes the current one.
    void Show(const EmpCity &target, DefenseType type);
    // The start button.
    void OnPlay() { OnStartDefenceGame(); }
    // Sets out. After a battle it first asks for what is missing, which a first rescue borrows and recruits.
    void OnStartDefenceGame();
    // Fits the army out and narrates that; the narration's button leads into the battle.
    void OnDefenceMain();
    // Closes, and leaves any other scene for the court.
    void OnZurezaderu();

    Ref<Text> tx_title, tx_note, tx_info, tx_armyNumValue, tx_armyFoodValue, tx_armyGoldValue, tx_playValue, tx_price;
    Ref<UITeasing> speaker;
    Ref<ItemViewDefense> goldPrize, foodPrize, landPrize;
    Ref<Defence::UpgradeEquipmentView> upgradeEquipmentView;
    Ref<Object> btn_CloseObj, btn_ZurezaderuObj, btn_play;

    MORE_FIELDS(BaseDialogController, tx_title, tx_note, tx_info, tx_armyNumValue, tx_armyFoodValue, tx_armyGoldValue,
                tx_playValue, speaker, goldPrize, foodPrize, landPrize, upgradeEquipmentView, btn_CloseObj,
                btn_ZurezaderuObj, tx_price, btn_play)
    METHODS(OnClose, OnPlay, OnZurezaderu)

private:
    // Shows title, speech and buttons that fit the occasion.
    void DisplayOccasion();
    // Shows what the city brings and needs.
    void DisplayCity();
    // Says what setting out would take in all; the button is red only where that needs no loan.
    void DisplayPrice();

    EmpCity city;
    DefenseType defenseType{};
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
