// The hall's HUD: date, treasury, the nation's figures, badges and prizes.
#pragma once

#include <string>

#include "court/hall/BasePlaceBlock.h"
#include "court/hall/actors/BaseOfficerBlock.h"
#include "court/hall/hud/Countdown.h"
#include "court/hall/hud/TxWarning.h"
#include "engine/draw.h"
#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// Without a HUD the static calls do nothing, and places are (0, 0).
class UIController : public SceneSingleton<UIController> {
public:
    // Shows the stored empire, and builds the pile of unread memorials.
    void FirstFrame() override;

    // ---- What it shows
    // The time that is left of the month, and with `isShowState` the date and the month's bar.
    void DisplayEmpireProgress(bool isShowState);
    // Every figure and badge; the clock calls it each second.
    void Display();
    // The people's grain, or their hunger.
    void DisplayPeopleInfo();
    // The oldest waiting prize of each kind.
    void DisplayReward();
    // A warning about the state of the nation.
    static void DisplayWarning(const std::string &info);
    // A line in place of the nation's figures, until they are shown again.
    static void Info(const std::string &msg);
    // A text on the grain board.
    static void DisplayFoodInfo(const std::string &info);
    // The number of the defence's level; the words are only kept.
    static void ShowTips(const std::string &words);

    // ---- Places
    // The gold counter, on the canvas or in the world.
    static Vec3 GoldPos(bool isWorld);
    // Alias of GoldPos.
    static Vec3 GetGoldPos(bool isWorld) { return GoldPos(isWorld); }
    // The pile of memorials, in the world.
    static Vec3 BambooSlipPos();
    // The button of the reserves.
    static Vec3 BagPos();
    // The point of the screen above the grain board.
    static Vec3 FoodPos();
    // Where the people's figures stand.
    static Vec3 PopulPos();
    // Where officers go home to.
    static Ref<BaseOfficerBlock> HomeObj() { return instance ? instance->homeObj : nullptr; }
    // Where messengers come from.
    static Ref<BasePlaceBlock> GetBaseHomePlace() { return instance ? instance->baseHomePlace : nullptr; }
    // Where officers meet for a brawl.
    static Ref<Object> GetBattlefieldPos() { return instance ? instance->battlefieldObj : nullptr; }
    // The place of a brawl, as a point.
    static Vec3 GetBattlefieldPosition();
    // The point of the world at a point of the screen.
    static Vec3 UIScreenToWorldPoint(Vec3 uiPostion) { return Camera::ScreenToWorld(uiPostion); }

    // ---- Buttons
    // Collects a prize: 0 of the challenge, 1 of the defence, 2 of the mine.
    void OnReward(int type);
    // Opens or shuts the drawer of further buttons.
    void OnMore() { drawer->SetActive(!drawer->IsActiveSelf()); }
    // Shuts the drawer and opens a screen by its name in `Menus`.
    void OnOpen(const std::string &screen);
    // Opens the market for a category of the reserves: 2 weapons, 3 gates.
    void OnMarket(int category);
    // Says that there are no more hints.
    void OnHint();
    // Lets two small armies fight.
    void OnAddSoldier();
    // Drains the gauge of an invasion in a minute.
    void InvasionCountdown();
    // Lets the emperor complain of invaders.
    void testtest();

    Ref<Object> groupsObj, drawer;
    Ref<Image> progress, InvasionCountdownImg;
    Ref<Slider> sd_progressLv;
    Ref<Text> tm_empireTimeYear, tm_empireTimeDay, tm_empireTimeSecond, tx_lv, tx_tip;
    Ref<Text> tx_golds, tx_foods, tx_bows, tx_areas;
    Ref<Label> tm_empireInfos, tm_foodInfo;
    Ref<TxWarning> txWarning;
    // Each badge has its count below it, and each prize a `title` and a `value`.
    Ref<Object> noteFlagObj, defenceFlagObj, minerFlagObj, messageFlagObj, taskFlagObj;
    Ref<Object> idiomRewardObj, defenseRewardObj, minerRewardObj;
    Ref<Object> battlefieldObj, goldPos, foodPos, bagPos, bambooSlipPos, populPos;
    Ref<BaseOfficerBlock> homeObj;
    Ref<BasePlaceBlock> baseHomePlace;
    std::string hintWords;

    FIELDS(groupsObj, drawer, progress, InvasionCountdownImg, sd_progressLv, tm_empireTimeYear, tm_empireTimeDay,
           tm_empireTimeSecond, tx_lv, tx_tip, tx_golds, tx_foods, tx_bows, tx_areas, tm_empireInfos, tm_foodInfo,
           txWarning, noteFlagObj, defenceFlagObj, minerFlagObj, messageFlagObj, taskFlagObj, idiomRewardObj,
           defenseRewardObj, minerRewardObj, battlefieldObj, goldPos, foodPos, bagPos, bambooSlipPos, populPos, homeObj,
           baseHomePlace)
    METHODS(OnReward, OnMore, OnOpen, OnMarket, OnHint, OnAddSoldier, InvasionCountdown, testtest)

private:
    // The counts of all that waits.
    void DisplayBadges();
    // The place of one of its anchors.
    static Vec3 PlaceOf(Ref<Object> UIController::*anchor);

    Countdown countdown;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
