// The armoury: the towers that are held, their workshops, and making them from materials. It also introduces a new one.
#pragma once

#include <string>

#include "defence/ui/menus/MenuDialog.h"
#include "empire/army/DefencePropAbility.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::WeaponsInfo {

class WeaponInfoController : public Defence::LazyMenu<WeaponInfoController> {
public:
    static constexpr std::string_view Template = "WeaponInfoController";

    // The picture of a coin.
    static std::string GetGold() { return "sp_gold"; }
    // Opens on the towers that are held.
    void Show() override;
    // Opens on the introduction of a tower that was just unlocked.
    void ShowInfo(const DefencePropAbility &ability);
    // Closes the introduction; that of the crossbow is followed by its guide.
    void OnIntroduceClose();

    Ref<Object> introduceObj, mainContentObj;
    Ref<Image> im_introduceIcon;
    Ref<Text> tx_introduceValue;
    DefencePropAbility prop;

    MORE_FIELDS(MenuDialog, introduceObj, mainContentObj, im_introduceIcon, tx_introduceValue)
    MORE_METHODS(MenuDialog, OnIntroduceClose)

protected:
    // Lists every tower with the cell of a tab.
    void List(int tab) override;
};

}  // namespace Orvane::Game::Lumbrell::WeaponsInfo
