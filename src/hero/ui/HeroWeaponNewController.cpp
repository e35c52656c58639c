/*
 * Unlocks the weapons before a battle, and shows the ones that the level before has brought.
 * OnShow either answers its caller at once or leaves the callback with the dialog, whose OnClose
 * then calls it.
 */
#include "hero/ui/HeroWeaponNewController.h"

#include <utility>

#include "foundation/util/CallIfThere.h"
#include "foundation/util/Utils.h"
#include "hero/data/HeroLevel.h"
#include "hero/ui/ItemViewHeroWeapon.h"
#include "hero/weapons/HeroWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroWeaponNewController, "Hero.HeroWeaponNewController");

void HeroWeaponNewController::OnShow(std::function<void()> callback) {
    UnlockWeapons();
    // Level 5 looks at what level 4 unlocked; level 1 gives 0, for which no list is asked.
    const int lastLv = HeroLevel::currentLv - 1;
    const auto unlocked = lastLv > 0 ? HeroWeapon::GetUnlockedWeapons(lastLv) : std::vector<HeroWeapon>();
    if (unlocked.empty()) return CallIfThere(callback);
    Get()->Display(unlocked);
    Get()->callback = std::move(callback);
}

void HeroWeaponNewController::UnlockWeapons() {
    for (HeroWeapon &row : HeroWeapon::GetHeroWeapons())
        if (row.locked != 0) HeroWeapon::UnlockedWeapon(row);
}

void HeroWeaponNewController::Display(const std::vector<HeroWeapon> &list) {
    Utils::DestoryChilds(tf_content);
    for (const HeroWeapon &row : list) {
        const Ref<Object> card = HeroWeaponResController::GetNewWeapon();
        card->SetParent(tf_content, false);
        card->Get<ItemViewNewWeapon>()->Display(row);
    }
    // The base is named because this class's own Show only hides the dialog.
    BaseHeroDialogController::Show();
}

void HeroWeaponNewController::OnClose() {
    BaseHeroDialogController::OnClose();
    // The member is emptied before the call, so a second close does not start the battle twice.
    CallIfThere(std::exchange(callback, {}));
}

void HeroWeaponNewController::Close() { CallIfThere(Current(), &HeroWeaponNewController::OnClose); }

}  // namespace Orvane::Game::Lumbrell::Hero
