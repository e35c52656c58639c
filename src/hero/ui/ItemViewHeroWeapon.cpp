/*
 * Fills the card of a weapon or buff and handles the tap that takes it. All three fillings go
 * through UnlockedDisplay, which stores the row and sets the common parts; Display and
 * DisplayOther then overwrite or add to them. The stored row is what DisplayPartners reads and
 * what OnClick hands to Offers::Take.
 */
#include "hero/ui/ItemViewHeroWeapon.h"

#include <algorithm>

#include "data/modes/HeroTypes.h"
#include "engine/format.h"
#include "hero/battle/SoundController.h"
#include "hero/ui/GuideHandle.h"
#include "hero/ui/HeroGuiderWeaponUpgradeController.h"
#include "hero/ui/HeroWeaponUpgradeController.h"
#include "hero/ui/Offers.h"
#include "hero/weapons/HeroWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(ItemViewHeroWeapon, "Hero.ItemViewHeroWeapon");
// Has a name of its own so that a template can hold it, though it adds nothing to its base.
COMPONENT_NAMED(ItemViewNewWeapon, "Hero.ItemViewNewWeapon");

namespace {

// Whether a card is marked as new.
bool IsNew(const HeroWeapon &row) { return row.level_type == HeroWeaponLevelType::Level1 || row.status < 0; }

// The head band of a card.
HeroWeaponType BandOf(const HeroWeapon &row) {
    // The kind is asked first, so a buff has the same band at every level; only attacks are split
    // into normal and super.
    if (!IsAttack(row.type)) return HeroWeaponType::LableBuff;
    return row.IsSuper() ? HeroWeaponType::LableSuper : HeroWeaponType::LableNormal;
}

}  // namespace

void ItemViewHeroWeapon::Display(const HeroWeapon &row, bool isSelect) {
    // Must come first: it stores the row for DisplayPartners, and sets a level text that the next
    // line replaces.
    UnlockedDisplay(row);
    tx_lv->text = IsNew(row) ? "新" : "";
    im_status->SetActive(IsNew(row));
    im_top->picture = HeroWeaponResController::GetWeaponLableSprite(BandOf(row));
    // Only the hue depends on the kind; the outline keeps the alpha that it had.
    outline->colour = (IsAttack(row.type) ? c_normal : c_buff).WithAlpha(outline->colour.a);
    btn_selectedObj->SetActive(isSelect);
    itemViewStar->Display(row);
    DisplayPartners();
}

void ItemViewHeroWeapon::DisplayPartners() {
    // Attacks and snacks get an empty list, which hides the whole partner area.
    const bool hasPartners = !IsAttack(weapon.type) && !Offers::IsSnack(weapon.type);
    const auto partners = hasPartners ? HeroWeapon::GetHeroWeaponsByBufftype(weapon.type) : std::vector<HeroWeapon>();
    superWeaponObjs->SetActive(!partners.empty());
    // The smaller count is the limit: five partners with three pictures fill three.
    for (size_t place = 0; place < std::min(partners.size(), im_buffWeapons.size()); ++place) {
        im_buffWeapons[place]->SetActive(true);
        im_buffWeapons[place]->picture =
            HeroWeaponResController::GetWeaponSprite(partners[place].type, HeroWeaponLevelType::Level1);
    }
}

void ItemViewHeroWeapon::UnlockedDisplay(const HeroWeapon &row) {
    SetActive(true);
    // A copy, because the list from which the row came may be redrawn before the tap.
    weapon = row;
    im_icon->picture = HeroWeaponResController::GetWeaponSprite(row.type, row.level_type);
    tx_name->text = row.name;
    tx_info->text = row.note;
    tx_lv->text = row.level_type == HeroWeaponLevelType::Level1 ? "新" : Format("级别：{0}", row.level_type);
}

void ItemViewHeroWeapon::DisplayOther(const HeroWeapon &row) {
    UnlockedDisplay(row);
    // A negative status marks a card as new at any level, so this is asked before the super level.
    if (IsNew(row)) tx_lv->text = "新";
    else if (row.level_type == HeroWeaponLevelType::LevelSuper) tx_lv->text = "级别：超";
}

void ItemViewHeroWeapon::DisplayGuider() {
    if (!GuideHandle::IsDone(GuideHandle::isGuide5)) HeroGuiderWeaponUpgradeController::Get()->Show(btn_selectedObj);
}

// The offer closes before the card takes effect, as a purse opens a display of its own.
void ItemViewHeroWeapon::OnClick() {
    HeroWeaponUpgradeController::Close();
    SoundController::PlayButton();
    Offers::Take(weapon);
}

}  // namespace Orvane::Game::Lumbrell::Hero
