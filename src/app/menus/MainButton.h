// The buttons of the menus. Each has a number that says what it opens; the tables are in the .cpp.
#pragma once

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell {

ENUM(MainButtonType, OnSimulate = -1, OnLogin = 0, OnGameZurezaDeru = 1, OnGameDefense = 2, OnGameBattlefield = 3,
     OnGameIdiomChallenge = 4, OnGameFishing = 5, OnGameMine = 6, OnGameTrain = 9, OnGameSentence = 10, OnGameHero = 21,
     OnGameCatcher = 22, OnGameLucky = 23, OnGameSheep = 32, OnGameSheepEditor = 33, OnLoginPlay = 100,
     OnPolicyInfo = 101, OnChooseThing = 102, OnSetting = 103, OnMoreGames = 123)

ENUM(HallButtonType, OnZurezaDeru = 1, OnDefenseMap = 2, OnBattlefieldMain = 3, OnIdiomChallengeMain = 4,
     OnFishingMain = 5, OnMineMain = 6, OnZurezaDeruNew = 7, OnTrainMain = 9, OnSentence = 10, OnIdiom = 11,
     OnDefenseInfo = 12, OnHeroMain = 21, OnHeroHero = 22, OnHeroBattlefield = 23, OnHeroUpgrade = 24, OnHeroRes = 25,
     OnHeroEquipment = 26, OnHeroPause = 27, OnHints = 100, OnHintsPop = 101, OnSkillsList = 102, OnCampInfoList = 103,
     OnBagsInfoList = 104, OnWeaponInfoList = 105, OnGateInfoList = 106, OnShop = 107, OnEffectFire = 108,
     OnEffectWind = 109, OnEffectRain = 110, OnEffectLightning = 111, OnEffectKingKong = 112, OnHistoryInfo = 113,
     OnTask = 114, OnNationalPowerInfo = 115, OnChooseThing = 116, OnLoginPlay = 117, OnPolicyInfo = 118,
     OnPlague = 119, OnOfficerBagsInfo = 120, OnDebit = 121, OnMessageInfo = 122, OnNoteInfo = 123, OnTaxInfo = 124,
     OnTaxOnceInfo = 125, OnEmperorService = 126, OnWeaponsFactoryProduction = 127, OnGatesFactoryProduction = 128,
     OnMarket = 129, OnCitysList = 130, OnGameOverHistory = 131, OnPayRecord = 132, OnEmpireInfo = 133,
     OnEmpireSecurity = 134, OnRecaptureCity = 135, OnSetting = 136, OnRecaptureCityFromLogin = 137,
     OnShowResource = 138, OnHeroWeaponList = 8008, OnHeroSuperWeapon = 8009)

ENUM(HeroButtonType, OnHeroMain = 21, OnHeroHero = 22, OnHeroBattlefield = 23, OnHeroUpgrade = 24, OnHeroRes = 25,
     OnHeroEquipment = 26, OnHeroPause = 27, OnSetting = 28, OnShowResource = 29, OnMoreGame = 32,
     OnHeroWeaponList = 8008, OnHeroSuperWeapon = 8009)

// What the buttons do; other screens call these too.
class MenuActions {
public:
    // Goes to a scene by its name.
    static bool LoadScene(std::string_view senceName);

    // ---- Scenes
    static void OnLogin();
    static void OnGameHeroMain();
    static void OnHeroHero();
    static void OnHeroUpgrade();
    static void OnHeroBattlefield();
    static void OnBattlefield();
    static void OnGameLucky();
    static void OnGameLuckyMoney();
    static void OnGameSheep();
    static void OnGameXiehouyu();
    static void OnGameCatcher();
    // Opens only in development mode.
    static void OnGameSheepEditor();
    static void OnGameSentence();
    static void OnGameZurezaDeru();
    static void OnGameZurezaDeruNew();
    static void OnGameFishing();
    // The simulated court, for whoever has not simulated much yet.
    static void OnLoginPlay();

    // ---- Dialogs
    static void OnGameTrain();
    static void OnMine();
    static void OnMoreGames();
    static void OnChooseThing();
    static void OnPolicyInfo();
    static void OnSetting();
    static void OnGameChallenge();
    static void OnHeroPause();
    static void OnEmpireInfo();
    static void OnDebit();
    static void OnCitysList();
    static void OnNationalPowerInfo();
    static void OnTaskInfo();
    static void OnSkillsList();
    static void OnHistoryDynamic();
    static void OnHistoryInfo();
    static void OnPlunderDefence();
    static void OnEmpireSecurity();
    static void OnBagsInfoList();
    static void OnWeaponInfoList();
    static void OnGateInfoList();
    static void OnPayRecordInfo();
    static void OnHeroWeaponList();
    static void OnShowResourceInfo();
    static void OnGameDefenseRecaptureCity();
    static void OnGameDefenseRecaptureCityFromLogin();
    static void __OnChallenge();

    // ---- Help on the idiom board, and props
    static void OnHints();
    static void OnRefresh();
    static void OnHintsPop();
    static void OnRefreshPop();
    static void OnLuckyHand();
    static void OnEffectFire();
    static void OnEffectWind();
    static void OnEffectRain();
    static void OnEffectLightning();
    static void OnEffectKingKong();

    static void OnDefenseMap() {}
    static void OnPlague() {}
};

// One row of a table: what a button of this number does.
struct MenuRow {
    int type;
    // "" for none, else one of: "scene NAME", "open NAME" (what Menus has), "prop NAME", "play", "editor".
    std::string_view action;
    // Only with the consent box ticked.
    bool needsConsent = false;
};

class MenuButton : public Component, public MenuActions {
public:
    // Listens to its button.
    void FirstFrame() override;
    // Clicks, and does what its row says.
    virtual void OnButtonClick();
    // Shows the button.
    void PlayAnim();
    // The row for this button's number, or nothing.
    virtual const MenuRow *Row() const = 0;

    Ref<Button> button;
    Ref<Text> flagValue;
    Ref<Object> flagObj;

    FIELDS(button, flagValue, flagObj)
    METHODS(OnButtonClick)
};

class MainButton : public MenuButton {
public:
    // Its row of the start screen's table.
    const MenuRow *Row() const override;
    // That table.
    static const std::vector<MenuRow> &Rows();
    MainButtonType type{};
    MORE_FIELDS(MenuButton, type)
};

class HallButton : public MenuButton {
public:
    // Its row of the table of hall and defence.
    const MenuRow *Row() const override;
    // That table.
    static const std::vector<MenuRow> &Rows();
    HallButtonType type{};
    MORE_FIELDS(MenuButton, type)
};

class HeroButton : public MenuButton {
public:
    // Its row of the hero's table.
    const MenuRow *Row() const override;
    // That table.
    static const std::vector<MenuRow> &Rows();
    HeroButtonType type{};
    MORE_FIELDS(MenuButton, type)
};

}  // namespace Orvane::Game::Lumbrell
