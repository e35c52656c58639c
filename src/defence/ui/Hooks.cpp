// How the screens answer the battle, the board and the menus.
#include <optional>

#include "app/GameMaster.h"
#include "app/menus/Menus.h"
#include "data/purse/BlockPropType.h"
#include "defence/battle/EffectFireController.h"
#include "defence/battle/EffectRainController.h"
#include "defence/battle/EffectWindController.h"
#include "defence/battle/GameController.h"
#include "defence/battle/KungfuController.h"
#include "defence/battle/ScreenHooks.h"
#include "defence/board/BoardHud.h"
#include "defence/board/BoardMode.h"
#include "defence/ui/dialogs/KinginfoController.h"
#include "defence/ui/dialogs/KungfuInfoController.h"
#include "defence/ui/dialogs/PropController.h"
#include "defence/ui/dialogs/SoldierUpgradeController.h"
#include "defence/ui/dialogs/WeaponSelectUIController.h"
#include "defence/ui/hud/UIController.h"
#include "defence/ui/map/InformationController.h"
#include "defence/ui/map/MapGuiderinfoController.h"
#include "defence/ui/menus/EnemyCampInfoController.h"
#include "defence/ui/menus/GateInfoController.h"
#include "defence/ui/menus/SkillsListController.h"
#include "defence/ui/menus/WeaponInfoController.h"
#include "defence/ui/results/CityGameOverController.h"
#include "defence/ui/results/GameOverController.h"
#include "defence/units/BlockScouter.h"
#include "defence/units/BlockSoldier.h"
#include "defence/units/BlockWeapon.h"
#include "empire/army/DefencePropAbility.h"
#include "empire/army/DefenseLevel.h"
#include "empire/records/EmpCity.h"
#include "foundation/assets/EffectLightningController.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Defence {

namespace {

// Ends a battle: with the city's result when a city was at stake, else with the level's.
void ShowResult(bool isSuccess) {
    // Comes before either Show, so that it cannot touch the result that is about to open.
    BaseDialogController::OnExitDialog();
    const std::optional<ZurezaDeru::EmpCity> city = CityAtStake(DefenseLevel::DefCurrentLevelId);
    // No value means that no city was at stake in this level; the level's own result is shown and
    // the city part below is skipped.
    if (!city) return GameOverController::Get()->Show(isSuccess);
    // The city has to be current before its result opens, since Show is handed nothing but the
    // outcome.
    ZurezaDeru::EmpCity::SetCurrentCity(city);
    CityGameOverController::Get()->Show(isSuccess);
}

// A stored power as a button uses it.
Menus::Prop Power(BlockPropType type, void (*play)()) {
    // Captures the function pointer by value, because the lambda is called after Power has
    // returned. The power starts first and the display of abilities follows, so the display comes
    // after whatever the start has changed.
    const auto effect = [play] {
        play();
        BoardHud::DisplayNatureAbility();
    };
    // Gives the button three callbacks: the uses left, the spending and the effect. The count is
    // asked anew at each call instead of being fixed at registration. Spending and effect do not
    // call each other, so a use that costs something needs both.
    return {[type] { return DefencePropAbility::UsesLeft(type); }, [type] { DefencePropAbility::Spend(type); }, effect};
}

}  // namespace

// ---- The battle
FILL(screenHooks.wavesNum, UIController::WavesNum);
FILL(screenHooks.setEnemysGroupsInfo, UIController::SetEnemysGroupsInfo);
FILL(screenHooks.displayPeopleInfo, UIController::DisplayPeopleInfo);
FILL(screenHooks.showResult, ShowResult);
// Opens the controller on one ability, while the menu action of the same name further down calls
// its Show without any.
FILL(screenHooks.showWeaponInfo,
     [](const DefencePropAbility &ability) { WeaponsInfo::WeaponInfoController::Get()->ShowInfo(ability); });
// Get() stands inside the lambda, so the dialog is looked up when the hook is called and not when
// it is filled.
FILL(screenHooks.showTower, [](const Ref<BlockWeapon> &tower, Vec3 place) {
    WeaponSelectUIController::Get()->OnUpgradeContent(tower, place);
});
// The hook passes the soldier first and the place second, but the dialog takes them the other way
// round.
FILL(screenHooks.showSoldier,
     [](const Ref<BlockSoldier> &soldier, Vec3 place) { SoldierUpgradeController::Get()->Show(place, soldier); });
FILL(screenHooks.showKing, [] { KinginfoController::Get()->Show(); });
FILL(screenHooks.showCamp, [] { EnemyCampInfo::EnemyCampInfoController::Get()->Show(); });
FILL(screenHooks.showScoutNews, [](const Ref<BlockScouter> &scout) { InformationController::Get()->Show(scout); });
FILL(screenHooks.showMapGuide, [] { MapGuiderinfoController::Get()->DisPlay(); });

// ---- The board
FILL(boardHooks.pickWeapon,
     [](Vec3 place, BlockPropType ground) { WeaponSelectUIController::Get()->Show(place, ground); });
// Relies on the order of GameStatus: a status before Gameover lets the dialog open, while Gameover
// and whatever follows it drop the request without a message.
FILL(boardHooks.showKungfuInfo, [](BlockPropType skill, int level) {
    // Land still grows behind the result.
    if (GameController::Status() < GameStatus::Gameover) KungfuInfoController::Get()->Show(skill, level);
});

// ---- The menus
MENU_ACTION("OnGameDefenceMap", [] { GameMaster::LoadScene("DefenceMap"); });
MENU_ACTION("WeaponInfoController", [] { WeaponsInfo::WeaponInfoController::Get()->Show(); });
MENU_ACTION("GateInfoController", [] { GatesInfo::GateInfoController::Get()->Show(); });
MENU_ACTION("SkillsListController", [] { Menu::SkillsListController::Get()->Show(); });
// The three helps share one dialog, and the kind passed here decides its title, its visible object
// and what its button does.
MENU_ACTION("PropController.Hint", [] { PropController::Get()->Show(PROP_TYPE::HINT); });
MENU_ACTION("PropController.Refresh", [] { PropController::Get()->Show(PROP_TYPE::REFRESH); });
MENU_ACTION("PropController.LuckyHand", [] { PropController::Get()->Show(PROP_TYPE::LUCKY_HAND); });
// The lambdas handed to Power must capture nothing, since only then do they convert to its plain
// function pointer.
MENU_PROP("Wind", Power(BlockPropType::NaturePowerWind, [] { EffectWindController::Get()->Show(); }));
MENU_PROP("Rain", Power(BlockPropType::NaturePowerRain, [] { EffectRainController::Get()->Show(); }));
MENU_PROP("Fire", Power(BlockPropType::NaturePowerFire, [] { EffectFireController::Get()->Show(); }));
MENU_PROP("Lightning", Power(BlockPropType::NaturePowerLightning, [] { EffectLightningController::Get()->Show(); }));
// Starts the skill directly and at level 1, whereas the board's hook opens KungfuInfoController
// first, with the level it was given.
MENU_PROP("KingKong",
          Power(BlockPropType::KungfuKingkong, [] { KungfuController::Activation(BlockPropType::KungfuKingkong, 1); }));

}  // namespace Orvane::Game::Lumbrell::Defence
