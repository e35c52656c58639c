// The first step of every battle: unlocks the weapons, and shows those that the last level has brought.
#pragma once

#include <functional>
#include <vector>

#include "foundation/ui/BaseDialogController.h"
#include "hero/battle/BaseHeroDialogController.h"
#include "hero/data/HeroWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroWeaponNewController : public Dialog<HeroWeaponNewController, BaseHeroDialogController> {
public:
    static constexpr std::string_view Template = "HeroWeaponNewController";

    // Calls back at once, or when the player has closed the dialog.
    static void OnShow(std::function<void()> callback);
    // Unlocks all but the purse and the chicken leg.
    static void UnlockWeapons();
    // Opens with a card for each row.
    void Display(const std::vector<HeroWeapon> &list);
    // Without rows there is nothing to show.
    void Show() override { SetActive(false); }
    // Lets the battle begin.
    void OnClose() override;
    // Closes the dialog if there is one.
    static void Close();

    Ref<Object> tf_content;
    std::function<void()> callback;

    MORE_FIELDS(BaseDialogController, tf_content)
    METHODS(OnClose)
};

}  // namespace Orvane::Game::Lumbrell::Hero
