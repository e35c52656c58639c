/*
 * Deals the cards of a level-up and runs the buttons for redrawing, skipping and taking them all.
 * Display fills `ignores`, which serves both as the offers on show and as the ones that the next
 * draw avoids. A button goes through Earn, perhaps by way of a video, to its Finished method,
 * which counts the use. The counts belong to the run and not to the dialog, because each dialog is
 * destroyed when it closes.
 */
#include "hero/ui/HeroWeaponUpgradeController.h"

#include "app/ads/AdHelper.h"
#include "engine/tween.h"
#include "foundation/util/CallIfThere.h"
#include "foundation/util/Utils.h"
#include "hero/battle/BattleHooks.h"
#include "hero/data/HeroDevelopmentMaster.h"
#include "hero/data/HeroLevel.h"
#include "hero/ui/ItemViewHeroWeapon.h"
#include "hero/ui/Offers.h"
#include "hero/weapons/HeroWeaponResController.h"
#include "hero/weapons/HeroWeaponUsed.h"
#include "hero/weapons/WeaponPicks.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroWeaponUpgradeController, "Hero.HeroWeaponUpgradeController");

namespace {

constexpr int Cards = 3;
constexpr float DealSeconds = 0.25f, DealGap = 0.07f;

// Whether the run has room for another weapon and for another buff.
bool HasRoom() {
    return std::ssize(HeroWeaponUsed::GetHeroWeapons(0)) < WeaponPicks::MostHeld &&
           std::ssize(HeroWeaponUsed::GetHeroWeapons(1)) < WeaponPicks::MostHeld;
}

}  // namespace

void HeroWeaponUpgradeController::Show() {
    BaseHeroDialogController::Show();
    Display();
    MonsterHooks::resetMap();
}

// The texts are set on this dialog only; one opened through Show keeps those of its template.
void HeroWeaponUpgradeController::StartShow() {
    Show();
    tx_title->text = "开局送技能";
    tx_info->text = "战斗开始时获得1个技能";
}

void HeroWeaponUpgradeController::Display() {
    Utils::DestoryChilds(tf_contentWeapons);
    DisplayButtons();
    // The old offers go in as those to avoid, and the new rows then replace them. The first draw
    // avoids nothing, as the list is still empty.
    ignores = Offers::Rows(WeaponPicks::GetRandomWeapons(Cards, ignores));
    // When the draw yields no row, this query fills the dialog instead, so that the player still
    // has something to take.
    if (ignores.empty()) ignores = HeroWeapon::GetHeroWeaponsByQDAndNLS();
    for (const HeroWeapon &offer : ignores) {
        const Ref<ItemViewHeroWeapon> card = HeroWeaponResController::GetWeapon()->Get<ItemViewHeroWeapon>();
        card->object->SetParent(tf_contentWeapons, false);
        card->Display(offer, true);
        // The addresses can be compared because the loop walks `ignores` by reference. Only the
        // last card gets the guide, when the others are already in place.
        if (&offer == &ignores.back()) card->DisplayGuider();
        // A card starts at scale zero and waits by its Id: Id 2 begins after 0.14 seconds and is
        // full size at 0.39.
        Tweens::Scale(card->object, 1, DealSeconds).StartAt({}).Delay(DealGap * float(card->Id())).Ease(Ease::OutBack);
    }
    heldSlots->Display();
}

// Needs a current level, since its row is dereferenced at once.
void HeroWeaponUpgradeController::DisplayButtons() {
    const HeroLevel &level = *HeroLevel::CurrentLevelData();
    const LevelRun &run = HeroLevel::Run();
    // An allowance of 1 becomes 2 with the reselect talent: the button is there at 0 and 1 uses,
    // and gone at 2. An allowance of 0 hides it from the start.
    btnChangeObj->SetActive(run.upgChange < level.upg_change + (HeroDevelopmentMaster::IsReselect() ? 1 : 0));
    btnSkipObj->SetActive(run.upgSkip < level.upg_skip);
    btnAllObj->SetActive(run.upgAll < level.upg_all);
}

void HeroWeaponUpgradeController::Close() { CallIfThere(Current(), &HeroWeaponUpgradeController::OnClose); }

// The count is raised in the action and not at the tap, so a video that never calls back uses
// nothing up.
void HeroWeaponUpgradeController::Earn(const Ref<Object> &marker, AdUserActionType video,
                                       void (HeroWeaponUpgradeController::*action)()) {
    if (marker->IsActiveSelf()) AdHelper::OnAdReward(video, this, {}, [this, action] { (this->*action)(); });
    else (this->*action)();
}

void HeroWeaponUpgradeController::OnChange() {
    Earn(im_change, AdUserActionType::HeroUpgradeChange, &HeroWeaponUpgradeController::OnChangeFinished);
}

void HeroWeaponUpgradeController::OnSkip() {
    Earn(im_skip, AdUserActionType::HeroUpgradeSkip, &HeroWeaponUpgradeController::OnSkipFinished);
}

void HeroWeaponUpgradeController::OnGetAll() {
    Earn(im_all, AdUserActionType::HeroUpgradeGetAll, &HeroWeaponUpgradeController::OnGetAllFinished);
}

void HeroWeaponUpgradeController::OnChangeFinished() {
    // Counted before Display, which decides by this number whether the button stays.
    ++HeroLevel::Run().upgChange;
    Display();
}

void HeroWeaponUpgradeController::OnSkipFinished() {
    ++HeroLevel::Run().upgSkip;
    OnClose();
}

void HeroWeaponUpgradeController::OnGetAllFinished() {
    ++HeroLevel::Run().upgAll;
    OnClose();
    for (const HeroWeapon &offer : ignores)
        if (HasRoom()) Offers::Take(offer);
}

}  // namespace Orvane::Game::Lumbrell::Hero
