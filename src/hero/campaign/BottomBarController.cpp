/*
 * Runs the bar that leads between the hero's screens. A tapped button hands its type to the
 * controller, which looks it up in two tables, one for dialogs and one for scenes. On the first
 * frame the controller sets the status marks, then tells each button whether it is the current
 * one, and the buttons scale themselves to match.
 */
#include "hero/campaign/BottomBarController.h"

#include <map>

#include "app/GameMaster.h"
#include "app/menus/Menus.h"
#include "engine/tween.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/Loading.h"
#include "hero/battle/HeroResController.h"
#include "hero/campaign/BagHooks.h"
#include "hero/data/HeroEquipment.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BottomBarItemView, "Hero.BottomBarItemView");
COMPONENT_NAMED(BottomBarController, "Hero.BottomBarController");

namespace {

constexpr int MiddleButton = 2;
constexpr float OtherScale = 0.8f, ScaleSeconds = 0.5f;

const std::map<HeroButtonType, GameSceneType> Scenes{
    {HeroButtonType::OnHeroMain, GameSceneType::HeroMain},
    {HeroButtonType::OnHeroHero, GameSceneType::HeroHero},
    {HeroButtonType::OnHeroUpgrade, GameSceneType::HeroUpgrade},
    {HeroButtonType::OnHeroEquipment, GameSceneType::HeroEquipment},
};
const std::map<HeroButtonType, std::string_view> Dialogs{
    {HeroButtonType::OnHeroRes, "EmpResourceInfoController.ShowInfo"},
    {HeroButtonType::OnMoreGame, "MoreGamesController"},
    {HeroButtonType::OnHeroWeaponList, "WeaponListController"},
    {HeroButtonType::OnHeroSuperWeapon, "SuperWeaponController"},
};

// Shows the sign of a status, or none for Empty.
void ShowMark(const Ref<Image> &mark, HeroUpgradeType status) {
    mark->SetActive(status != HeroUpgradeType::Empty);
    mark->picture = HeroResController::GetDevelopmentSprite(status, 1);
}

}  // namespace

void BottomBarItemView::OnClick() { BottomBarController::Get()->OnClick(type); }

void BottomBarItemView::Display(bool isCurrent) {
    // Only a change starts tweens. With isShow at its default of false, a button that is not
    // current returns here and keeps the scale it already has.
    if (isCurrent == isShow) return;
    isShow = isCurrent;
    Tweens::Scale(object, isShow ? 1 : OtherScale, ScaleSeconds);
    Tweens::Scale(im_icon->object, isShow ? 1 : OtherScale, ScaleSeconds);
    currentObj->SetActive(isShow);
    if (isShow && upgradeAbleObj) upgradeAbleObj->SetActive(false);
}

void BottomBarController::FirstFrame() {
    // An index set beforehand is kept; the default of -1 becomes 2.
    if (currentIndex < 0) currentIndex = MiddleButton;
    DisplayStatus();
    Display();
}

void BottomBarController::DisplayStatus() {
    ShowMark(im_equipmentStatus, HeroEquipment::CheckEquipmentsStatus());
    ShowMark(im_developmentStatus, BagHooks::developmentStatus());
}

void BottomBarController::Display() {
    // An index beyond the list makes at() throw here, before any button is changed.
    itemView = bottomBarItems.at(size_t(currentIndex));
    for (const Ref<BottomBarItemView> &item : bottomBarItems) item->Display(item == itemView);
}

void BottomBarController::OnClick(HeroButtonType type) {
    // Once a change of scene has been accepted, further taps do nothing, so neither a second
    // change nor a dialog can start from the bar.
    if (isOnClick) return;
    AudioController::PlayButton();
    // No type stands in both tables, so a tap opens a dialog or changes the scene, not both. A
    // type in neither only plays the button sound.
    if (Dialogs.contains(type)) Menus::Do(Dialogs.at(type));
    if (!Scenes.contains(type)) return;
    // Takes the result of the request: on false the bar stays usable and no overlay is put up.
    isOnClick = GameMaster::ToHero(Scenes.at(type));
    if (isOnClick) Loading::Show();
}

}  // namespace Orvane::Game::Lumbrell::Hero
