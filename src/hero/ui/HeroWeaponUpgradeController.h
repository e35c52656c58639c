// The offer of a level-up: three cards, of which the player takes one. Each opening has a dialog of its own.
#pragma once

#include <vector>

#include "app/ads/AdTypes.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "hero/battle/BaseHeroDialogController.h"
#include "hero/data/HeroWeapon.h"
#include "hero/ui/HeldSlots.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroWeaponUpgradeController
    : public DestroyOnClose<Dialog<HeroWeaponUpgradeController, BaseHeroDialogController>> {
public:
    static constexpr std::string_view Template = "HeroWeaponUpgradeController";

    // Pauses the battle, and draws the cards.
    void Show() override;
    // Shows the cards as the lucky talent's gift at the start.
    void StartShow();
    // Draws cards other than those that are shown, and lays the dialog out.
    void Display();
    // Closes the dialog if there is one.
    static void Close();
    // The three buttons; each needs a video while its marker is shown.
    void OnChange();
    void OnSkip();
    void OnGetAll();

    Ref<Object> tf_contentWeapons, btnChangeObj, btnSkipObj, btnAllObj, im_change, im_skip, im_all;
    Ref<HeldSlots> heldSlots;
    Ref<Text> tx_title, tx_info;
    // The offers that are shown.
    std::vector<HeroWeapon> ignores;

    MORE_FIELDS(BaseDialogController, tf_contentWeapons, btnChangeObj, btnSkipObj, btnAllObj, im_change, im_skip,
                im_all, heldSlots, tx_title, tx_info)
    METHODS(OnChange, OnSkip, OnGetAll)

private:
    // Shows the buttons that the run has not used up.
    void DisplayButtons();
    // Carries a button's action out, after a video if its marker asks for one.
    void Earn(const Ref<Object> &marker, AdUserActionType video, void (HeroWeaponUpgradeController::*action)());
    // What the three buttons do.
    void OnChangeFinished();
    void OnSkipFinished();
    void OnGetAllFinished();
};

}  // namespace Orvane::Game::Lumbrell::Hero
