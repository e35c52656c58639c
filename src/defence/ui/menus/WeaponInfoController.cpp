/*
 * One dialog serves as armoury and as introduction of a new tower, by switching two panels. Show
 * leads through MenuDialog to List, which fills the chosen tab; ShowInfo skips that path and
 * builds no list. It keeps the ability in prop, from which OnIntroduceClose decides whether the
 * placing guide follows.
 */
#include "defence/ui/menus/WeaponInfoController.h"

#include <vector>

#include "data/purse/BlockPropType.h"
#include "defence/battle/CampMapsController.h"
#include "defence/battle/GameController.h"
#include "defence/battle/KingController.h"
#include "defence/board/guides/GuiderCrossbowController.h"
#include "defence/ui/menus/ItemViewCombineWeapon.h"
#include "defence/ui/menus/ItemViewFactoryProduction.h"
#include "defence/ui/menus/ItemViewWeapon.h"
#include "defence/units/BlockWeapon.h"
#include "empire/army/DefenceWeapon.h"
#include "engine/format.h"
#include "foundation/assets/IconResController.h"
#include "foundation/ui/BaseDialogController.h"
#include "foundation/ui/CameraController.h"
#include "foundation/ui/Timer.h"

namespace Orvane::Game::Lumbrell::WeaponsInfo {

COMPONENT_NAMED(WeaponInfoController, "Defence.WeaponInfoController");

namespace {

// The order matters: the values are the tab indices, and MenuDialog opens on 0, which is Held.
enum Tab { Held, Factories, Combining };
constexpr float SecondsUntilGuide = 3;

// Shows how a tower is placed, unless the battle is over or the player has found out.
void ShowGuide() {
    // Checked when the delay is over, since the battle may end or a tower be placed in the
    // meantime.
    if (Defence::GameController::Status() != GameStatus::Playing || FindFirst<Defence::BlockWeapon>()) return;
    // The guide points at a spot where the camera aims, and the chain may have led that far from the road.
    const Vec3 camp = Defence::CampMapsController::Pos(), king = Defence::KingController::Pos();
    // Aims halfway between camp and king: with x at 4 and 10 the camera goes to 7.
    CameraController::MoveCamera((camp.x + king.x) / 2, camp.y - 1, 0.5f);
    GuiderCrossbowController::Get()->Show();
}

}  // namespace

void WeaponInfoController::Show() {
    introduceObj->SetActive(false);
    mainContentObj->SetActive(true);
    MenuDialog::Show();
}

void WeaponInfoController::ShowInfo(const DefencePropAbility &ability) {
    // The base is called directly, because MenuDialog::Show would also select a tab and fill its
    // list.
    BaseDialogController::Show();
    prop = ability;
    introduceObj->SetActive(true);
    mainContentObj->SetActive(false);
    im_introduceIcon->picture = IconResController::GetIcon(ability.type);
    tx_introduceValue->text = Format("恭喜解锁{0}\n", ability.name);
}

void WeaponInfoController::OnIntroduceClose() {
    // The timer is tied to the battle's controller, as closing destroys this dialog before the
    // delay is over.
    if (prop.type == BlockPropType::CrossbowNormal)
        Timer::Schedule(Defence::GameController::Get(), SecondsUntilGuide, ShowGuide);
    OnClose();
}

void WeaponInfoController::List(int tab) {
    // Work is booked before the rows are read, so the cells start from current figures.
    DefenceWeapon::BookFactories();
    const std::vector<DefenceWeapon> weapons = DefenceWeapon::GetWeapons();
    if (tab == Held) {
        AddCells<ItemViewWeapon>("ItemViewWeapon", weapons);
        ShowStockTip();
    } else if (tab == Factories) {
        AddCells<ItemViewFactoryProduction>("ItemViewFactoryProduction", weapons);
        tip->text = "弩炮被抢光了，就招募工匠再造。工钱由国库支付。";
    } else {
        AddCells<ZurezaDeru::ItemViewCombineWeapon>("ItemViewCombineWeapon", weapons);
        tip->text = "备齐原料，还没解锁的弩炮也能先造出来。";
    }
}

}  // namespace Orvane::Game::Lumbrell::WeaponsInfo
