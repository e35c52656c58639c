// The recipes of all super weapons, for the hero's screens and the court.
#pragma once

#include <string>

#include "engine/ui.h"
#include "hero/campaign/Sheet.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class SuperWeaponController : public Hero::Sheet<SuperWeaponController, BaseDialogController> {
public:
    static constexpr std::string_view Template = "SuperWeaponController";

    // Opens with the list.
    void Show() override;
    // Builds the list anew.
    void OnSelectCategory();
    // Only announces the market.
    void OnWeaponMarket();
    // Whether it is open; closing destroys it.
    static bool IsShowed() { return instance && instance->object->IsActive(); }
    // The picture of gold.
    static std::string GetGold() { return Get()->gold; }
    // Whether nothing stands in it.
    bool IsEmpty() const { return object->ChildCount() == 0; }
    // Its place among its siblings, less one.
    int GetPlaceIndex() const { return object->SiblingIndex() - 1; }

    std::string gold;
    Ref<Text> tx_title;
    Ref<Object> rt_contentMain;

    MORE_FIELDS(BaseDialogController, gold, tx_title, rt_contentMain)
    METHODS(OnClose, OnSelectCategory, OnWeaponMarket)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
