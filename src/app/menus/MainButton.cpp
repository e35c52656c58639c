/*
 * Turns the press of a menu button into a new scene, an opened panel or a used prop. Each kind of
 * button has a table that pairs its enum numbers with a short text, a verb and mostly a name;
 * OnButtonClick finds the row, checks the consent and gives the text to Act, which splits it and
 * calls GameMaster, Menus or MenuActions. The MenuActions methods lead to many of the same places
 * directly, without a table and without the consent check. So a changed destination may have to be
 * changed in a table and in a method.
 */
#include "app/menus/MainButton.h"

#include <algorithm>

#include "app/GameMaster.h"
#include "app/menus/Menus.h"
#include "data/player/EmpUser.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/EmpResourceInfoController.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(MainButton);
COMPONENT(HallButton);
COMPONENT(HeroButton);

namespace {

// A row of a table, for a button's number of any menu.
template <class Type> MenuRow Line(Type type, std::string_view action, bool needsConsent = false) {
    // The enum becomes a plain int so that the three tables can share one row type and one search.
    // A number has a meaning only within its own table.
    return {int(type), action, needsConsent};
}

// The row of a number, or nothing.
const MenuRow *FindRow(const std::vector<MenuRow> &rows, int type) {
    // Searches from the top, so if a number stood in a table twice, the first row would win.
    const auto found = std::find_if(rows.begin(), rows.end(), [&](const MenuRow &row) { return row.type == type; });
    // The pointer leads into a table that is built once and never changed, so it stays valid after
    // the call.
    return found == rows.end() ? nullptr : &*found;
}

// Does what a row of the tables says.
void Act(std::string_view action) {
    const size_t blank = action.find(' ');
    // "scene Login" has its blank at 5, so the verb is "scene" and the name starts at 6. "editor"
    // has no blank: the verb is the whole text, and the minimum picks its last index, 5, so the
    // name starts at 6, the text's end, and is empty. Without the minimum, one added to npos would
    // wrap to 0 and the name would repeat the verb.
    const std::string_view verb = action.substr(0, blank), name = action.substr(std::min(blank, action.size() - 1) + 1);
    // A verb that isn't in this chain does nothing and gives no message, so a new verb needs a
    // branch here as well as its row.
    if (verb == "scene") GameMaster::LoadScene(name);
    else if (verb == "open") Menus::Do(name);
    else if (verb == "prop") Menus::UseProp(name);
    else if (verb == "play") MenuActions::OnLoginPlay();
    else if (verb == "editor") MenuActions::OnGameSheepEditor();
}

}  // namespace

const std::vector<MenuRow> &MainButton::Rows() {
    using Type = MainButtonType;
    // Built at the first call and shared by all buttons of this kind. An empty text marks a number
    // that is known but leads nowhere. A true at the end of a row, as for OnLoginPlay and
    // OnChooseThing, makes the press depend on the ticked consent.
    static const std::vector<MenuRow> rows{
        Line(Type::OnSimulate, "open ChooseEmpireController"),
        Line(Type::OnLogin, "scene Login"),
        Line(Type::OnGameZurezaDeru, "scene ZurezaDeruNew"),
        Line(Type::OnGameDefense, "open DefenseInfoController"),
        Line(Type::OnGameBattlefield, ""),
        Line(Type::OnGameIdiomChallenge, ""),
        Line(Type::OnGameFishing, ""),
        Line(Type::OnGameMine, "open MinerInfoController"),
        Line(Type::OnGameTrain, "open TrainInfoController"),
        Line(Type::OnGameSentence, "scene SentenceMain"),
        Line(Type::OnGameHero, "scene HeroMain"),
        Line(Type::OnGameCatcher, "scene CatcherMain"),
        Line(Type::OnGameLucky, "scene LuckyMain"),
        Line(Type::OnGameSheep, "scene SheepMain"),
        Line(Type::OnGameSheepEditor, "editor"),
        Line(Type::OnLoginPlay, "play", true),
        Line(Type::OnPolicyInfo, "open PolicyInfoController"),
        Line(Type::OnChooseThing, "open ChooseThingController", true),
        Line(Type::OnSetting, "open SettingController"),
        Line(Type::OnMoreGames, "open MoreGamesController"),
    };
    return rows;
}

const std::vector<MenuRow> &HallButton::Rows() {
    using Type = HallButtonType;
    // Several numbers may share a destination: OnHistoryInfo and OnPlague open the same panel,
    // OnZurezaDeru and OnZurezaDeruNew load the same scene. A name with a dot, such as
    // "TaxController.Once", reaches Menus::Do in one piece, since Act splits at the blank only.
    static const std::vector<MenuRow> rows{
        Line(Type::OnZurezaDeru, "scene ZurezaDeruNew"),
        Line(Type::OnDefenseMap, ""),
        Line(Type::OnBattlefieldMain, ""),
        Line(Type::OnIdiomChallengeMain, "open ChallengeInfoController"),
        Line(Type::OnFishingMain, "scene Fishing"),
        Line(Type::OnMineMain, "open MinerInfoController"),
        Line(Type::OnZurezaDeruNew, "scene ZurezaDeruNew"),
        Line(Type::OnTrainMain, "open TrainInfoController"),
        Line(Type::OnSentence, "scene SentenceMain"),
        Line(Type::OnIdiom, "open ChallengeInfoController"),
        Line(Type::OnDefenseInfo, "open DefenseInfoController"),
        Line(Type::OnHeroMain, "scene HeroMain"),
        Line(Type::OnHeroHero, "scene HeroHero"),
        Line(Type::OnHeroBattlefield, ""),
        Line(Type::OnHeroUpgrade, "scene HeroDevelopment"),
        Line(Type::OnHeroRes, ""),
        Line(Type::OnHeroEquipment, ""),
        Line(Type::OnHeroPause, "open HeroPauseController"),
        Line(Type::OnHints, "open IdiomsController.SetHintsIndexWord"),
        Line(Type::OnHintsPop, "open PropController.Hint"),
        Line(Type::OnSkillsList, "open SkillsListController"),
        Line(Type::OnCampInfoList, ""),
        Line(Type::OnBagsInfoList, "open EmpResourceInfoController"),
        Line(Type::OnWeaponInfoList, "open WeaponInfoController"),
        Line(Type::OnGateInfoList, "open GateInfoController"),
        Line(Type::OnShop, ""),
        Line(Type::OnEffectFire, "prop Fire"),
        Line(Type::OnEffectWind, "prop Wind"),
        Line(Type::OnEffectRain, "prop Rain"),
        Line(Type::OnEffectLightning, "prop Lightning"),
        Line(Type::OnEffectKingKong, "prop KingKong"),
        Line(Type::OnHistoryInfo, "open HistoryInfoController"),
        Line(Type::OnTask, "open TaskInfoController"),
        Line(Type::OnNationalPowerInfo, "open NationalPowerInfoController"),
        Line(Type::OnChooseThing, "open ChooseThingController", true),
        Line(Type::OnLoginPlay, "play", true),
        Line(Type::OnPolicyInfo, "open PolicyInfoController"),
        Line(Type::OnPlague, "open HistoryInfoController"),
        Line(Type::OnOfficerBagsInfo, ""),
        Line(Type::OnDebit, "open DebitInfosController"),
        Line(Type::OnMessageInfo, "open MessagesController"),
        Line(Type::OnNoteInfo, ""),
        Line(Type::OnTaxInfo, "open TaxController"),
        Line(Type::OnTaxOnceInfo, "open TaxController.Once"),
        Line(Type::OnEmperorService, "open EmperorServiceController.ShowNotes"),
        Line(Type::OnWeaponsFactoryProduction, ""),
        Line(Type::OnGatesFactoryProduction, ""),
        Line(Type::OnMarket, "open WeaponTradeController"),
        Line(Type::OnCitysList, "open CitysController"),
        Line(Type::OnGameOverHistory, "open HistoryInfoDynamicController"),
        Line(Type::OnPayRecord, "open FinanceRecordInfoController"),
        Line(Type::OnEmpireInfo, "open EmpireInfoController"),
        Line(Type::OnEmpireSecurity, ""),
        Line(Type::OnRecaptureCity, "open RecaptureCity"),
        Line(Type::OnSetting, "open SettingController"),
        Line(Type::OnRecaptureCityFromLogin, "open RecaptureCity.Login"),
        Line(Type::OnShowResource, "open EmpResourceInfoController.ShowInfo"),
        Line(Type::OnHeroWeaponList, "open WeaponListController"),
        Line(Type::OnHeroSuperWeapon, "open SuperWeaponController"),
    };
    return rows;
}

const std::vector<MenuRow> &HeroButton::Rows() {
    using Type = HeroButtonType;
    // Apart from OnMoreGame, these rows repeat entries of the hall's table under the same names,
    // so a new destination for one of them belongs in both. None of them asks for consent.
    static const std::vector<MenuRow> rows{
        Line(Type::OnHeroMain, "scene HeroMain"),
        Line(Type::OnHeroHero, "scene HeroHero"),
        Line(Type::OnHeroBattlefield, ""),
        Line(Type::OnHeroUpgrade, "scene HeroDevelopment"),
        Line(Type::OnHeroRes, ""),
        Line(Type::OnHeroEquipment, ""),
        Line(Type::OnHeroPause, "open HeroPauseController"),
        Line(Type::OnSetting, "open SettingController"),
        Line(Type::OnShowResource, "open EmpResourceInfoController.ShowInfo"),
        Line(Type::OnMoreGame, "open MoreGamesController"),
        Line(Type::OnHeroWeaponList, "open WeaponListController"),
        Line(Type::OnHeroSuperWeapon, "open SuperWeaponController"),
    };
    return rows;
}

// Each class searches its own table. A type without a row gives null, which OnButtonClick takes as
// nothing to do.
const MenuRow *MainButton::Row() const { return FindRow(Rows(), int(type)); }
const MenuRow *HallButton::Row() const { return FindRow(Rows(), int(type)); }
const MenuRow *HeroButton::Row() const { return FindRow(Rows(), int(type)); }

void MenuButton::FirstFrame() {
    // A button that is already set is kept; otherwise one is looked up. If there is none either,
    // no handler is added.
    if (!button) button = Get<Button>();
    if (button) button->click.Add([self = Ref(this)] { self->OnButtonClick(); });
}

void MenuButton::OnButtonClick() {
    // The sound comes before the checks, so it is also heard when the press leads nowhere or the
    // consent is missing.
    AudioController::PlayButton();
    const MenuRow *row = Row();
    // The order matters: the row is tested before it is read, and the consent is asked about only
    // for rows that need it. OnLogin thus works without a tick, while OnLoginPlay waits for one.
    if (!row || row->action.empty() || (row->needsConsent && !Menus::ConsentTicked())) return;
    Act(row->action);
}

void MenuButton::PlayAnim() {
    // Starts no motion; it only makes the button active, if there is one.
    if (button) button->SetActive(true);
}

// The scene methods below all pass through here. They drop the result, so a caller who must know
// it has to use this method itself.
bool MenuActions::LoadScene(std::string_view senceName) { return GameMaster::LoadScene(senceName); }

void MenuActions::OnLogin() { LoadScene("Login"); }
void MenuActions::OnGameHeroMain() { LoadScene("HeroMain"); }
void MenuActions::OnHeroHero() { LoadScene("HeroHero"); }
void MenuActions::OnHeroUpgrade() { LoadScene("HeroDevelopment"); }
// No table leads to this scene; the rows named OnHeroBattlefield have an empty text. The scenes of
// OnBattlefield, OnGameLuckyMoney and OnGameXiehouyu have no row either.
void MenuActions::OnHeroBattlefield() { LoadScene("HeroBattlefield"); }
void MenuActions::OnBattlefield() { LoadScene("BattlefieldMain"); }
void MenuActions::OnGameLucky() { LoadScene("LuckyMain"); }
void MenuActions::OnGameLuckyMoney() { LoadScene("LuckyMoneyMain"); }
void MenuActions::OnGameSheep() { LoadScene("SheepMain"); }
void MenuActions::OnGameXiehouyu() { LoadScene("XiehouyuMain"); }
void MenuActions::OnGameCatcher() { LoadScene("CatcherMain"); }
void MenuActions::OnGameSheepEditor() {
    // The table's "editor" verb comes here instead of naming the scene, so that this check holds
    // for the button too: outside development mode nothing happens.
    if (AppConfig::IsDebug()) LoadScene("SheepEditor");
}
void MenuActions::OnGameSentence() { LoadScene("SentenceMain"); }
void MenuActions::OnGameZurezaDeru() { LoadScene("ZurezaDeruNew"); }
// Loads the same scene as OnGameZurezaDeru.
void MenuActions::OnGameZurezaDeruNew() { LoadScene("ZurezaDeruNew"); }
void MenuActions::OnGameFishing() { LoadScene("Fishing"); }
void MenuActions::OnLoginPlay() {
    // A sim of 2 still opens the hall; from 3 on the player stays and reads the advice to try a
    // simulation first. The "play" rows come here too, after their consent check.
    if (EmpUser::Data().sim < 3) GameMaster::ToGoldHall();
    else Toast::Show("您还没有经验，很难管理一个帝国，建议先模拟一下吧！", 2);
}

// From here on the methods pass on a name just as Act does with the text after "open", so a name
// has to be spelled the same in both places.
void MenuActions::OnGameTrain() { Menus::Do("TrainInfoController"); }
void MenuActions::OnMine() { Menus::Do("MinerInfoController"); }
void MenuActions::OnMoreGames() { Menus::Do("MoreGamesController"); }
void MenuActions::OnChooseThing() { Menus::Do("ChooseThingController"); }
void MenuActions::OnPolicyInfo() { Menus::Do("PolicyInfoController"); }
void MenuActions::OnSetting() { Menus::Do("SettingController"); }
void MenuActions::OnGameChallenge() { Menus::Do("ChallengeInfoController"); }
void MenuActions::OnHeroPause() { Menus::Do("HeroPauseController"); }
void MenuActions::OnEmpireInfo() { Menus::Do("EmpireInfoController"); }
void MenuActions::OnDebit() { Menus::Do("DebitInfosController"); }
void MenuActions::OnCitysList() { Menus::Do("CitysController"); }
void MenuActions::OnNationalPowerInfo() { Menus::Do("NationalPowerInfoController"); }
void MenuActions::OnTaskInfo() { Menus::Do("TaskInfoController"); }
void MenuActions::OnSkillsList() { Menus::Do("SkillsListController"); }
void MenuActions::OnHistoryDynamic() { Menus::Do("HistoryInfoDynamicController"); }
void MenuActions::OnHistoryInfo() { Menus::Do("HistoryInfoController"); }
// Opens the same panel as OnEmpireSecurity. In the hall's table the row of that name is empty, so
// these methods are the way to it here.
void MenuActions::OnPlunderDefence() { Menus::Do("EmpireSecurityController"); }
void MenuActions::OnEmpireSecurity() { Menus::Do("EmpireSecurityController"); }
void MenuActions::OnBagsInfoList() { Menus::Do("EmpResourceInfoController"); }
void MenuActions::OnWeaponInfoList() { Menus::Do("WeaponInfoController"); }
void MenuActions::OnGateInfoList() { Menus::Do("GateInfoController"); }
void MenuActions::OnPayRecordInfo() { Menus::Do("FinanceRecordInfoController"); }
void MenuActions::OnHeroWeaponList() { Menus::Do("WeaponListController"); }
// The part after the dot sets this request apart from OnBagsInfoList, which names the same
// controller alone.
void MenuActions::OnShowResourceInfo() { Menus::Do("EmpResourceInfoController.ShowInfo"); }
void MenuActions::OnGameDefenseRecaptureCity() { Menus::Do("RecaptureCity"); }
void MenuActions::OnGameDefenseRecaptureCityFromLogin() { Menus::Do("RecaptureCity.Login"); }
// Does the same as OnGameDefenseRecaptureCity; the variant for the login has a name of its own.
void MenuActions::__OnChallenge() { Menus::Do("RecaptureCity"); }

void MenuActions::OnHints() { Menus::Do("IdiomsController.SetHintsIndexWord"); }
// Shares its action with OnHints, whereas the two Pop methods below ask PropController for
// different things.
void MenuActions::OnRefresh() { Menus::Do("IdiomsController.SetHintsIndexWord"); }
void MenuActions::OnHintsPop() { Menus::Do("PropController.Hint"); }
void MenuActions::OnRefreshPop() { Menus::Do("PropController.Refresh"); }
void MenuActions::OnLuckyHand() { Menus::Do("PropController.LuckyHand"); }
// The five effects pass the bare name of the prop, as Act does for "prop Fire", so button and
// method end in the same call.
void MenuActions::OnEffectFire() { Menus::UseProp("Fire"); }
void MenuActions::OnEffectWind() { Menus::UseProp("Wind"); }
void MenuActions::OnEffectRain() { Menus::UseProp("Rain"); }
void MenuActions::OnEffectLightning() { Menus::UseProp("Lightning"); }
void MenuActions::OnEffectKingKong() { Menus::UseProp("KingKong"); }

}  // namespace Orvane::Game::Lumbrell
