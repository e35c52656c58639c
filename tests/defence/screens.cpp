// The pop-ups, results and menus of the defence, and its level map.
#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "defence/CourtLink.h"
#include "defence/battle/GameController.h"
#include "defence/battle/KungfuController.h"
#include "defence/board/AreasController.h"
#include "defence/board/BoardMode.h"
#include "defence/board/land/ItemsController.h"
#include "defence/script/Defender.h"
#include "defence/script/Stage.h"
#include "defence/ui/dialogs/KungfuInfoController.h"
#include "defence/ui/dialogs/SoldierUpgradeController.h"
#include "defence/ui/dialogs/SoldierinfoController.h"
#include "defence/ui/dialogs/WeaponSelectUIController.h"
#include "defence/ui/map/LevelMapController.h"
#include "defence/ui/menus/ArmyInfoController.h"
#include "defence/ui/menus/SkillsListController.h"
#include "defence/ui/menus/WeaponInfoController.h"
#include "defence/ui/results/CityGameOverController.h"
#include "defence/ui/results/GameOverController.h"
#include "defence/ui/results/UpgradeController.h"
#include "defence/units/BlockScouter.h"
#include "defence/units/BlockSoldier.h"
#include "empire/Db.h"
#include "empire/army/DefencePeople.h"
#include "empire/army/DefenseLevel.h"
#include "empire/army/EmpGuarder.h"
#include "engine/format.h"
#include "engine/game.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;
using namespace Defence;
using ZurezaDeru::EmpCity;

namespace {

// Drives the dialogs, result screens and level map of the defence as a player would, and compares
// what they say with what the database and the purse hold afterwards. Most tests enter a level
// through Begin, set up amounts with Hold, SetPurse or SQL, and then tap by script lines or set
// the game's status to end the battle at once. The map tests write the won levels and held cities
// first and enter the map afterwards. Rows changed in one round of a test can matter to its next
// round, so the order of the rounds is often part of the check.
constexpr BoardCell Spot{-2, 4};

// Does a line of a script.
void Do(const std::string &line) { RunToEnd(ScriptLine(line)); }

// Sets what the treasury holds of a kind.
void Hold(BlockPropType kind, float amount) {
    // Changes the amount alone and writes the rest of the row back as it was read. The kind must
    // already have a row.
    EmpResource row = EmpResource::Get(kind).value();
    row.num = amount;
    EmpResource::Update(row);
}

// Sets the battle's purse.
void SetPurse(float gold) { DefenseLevel::AddGold(gold - DefenseLevel::Gold()); }

class Screens : public SceneTest {
protected:
    // Enters a level without its waves, with what the levels before it grant.
    static void Begin(int level) {
        // Equipping comes first, so that the level is entered with its grants in place.
        Defender::Equip(level);
        RunToEnd(Stage::Enter(level));
    }
};

TEST_F(Screens, ATowerCostsItsPriceAndIsRecycledForWhatItsCardShows) {
    Begin(2);
    // Type 30501 is the normal crossbow. A round price makes the sums below easy to follow.
    Db().Execute("UPDATE DefenceWeapon SET price = 100 WHERE type = 30501");
    const Ref<WeaponSelectUIController> popup = WeaponSelectUIController::Get();
    // Half a coin short is refused, and the popup stays open for the second tap. Exactly 100 is
    // enough and leaves nothing.
    SetPurse(99.5f);
    popup->Show(Spot.Place(), BlockPropType::Empty);
    Do("tap weapon1");
    Do("wait for text:金额不足! 1");
    SetPurse(100);
    Do("tap weapon1");
    EXPECT_EQ(DefenseLevel::Gold(), 0);

    SetPurse(200);
    popup->OnUpgradeContent(AreasController::At(Spot)->Get<BlockWeapon>(), Spot.Place());
    // The first upgrade takes 80 and leaves 120, the second takes those 120. The third finds the
    // tower at its highest level and takes nothing.
    for (const float left : {120.f, 0.f, 0.f}) {
        Do("tap upgrade");
        EXPECT_EQ(DefenseLevel::Gold(), left);
    }
    Do("wait for text:已经是最高级！ 1");
    EXPECT_EQ(popup->returnPriceValue->text, "100");
    Do("tap recycle");
    // The purse was empty, so the 100 in it now is what the card promised, and not the 300 that
    // tower and upgrades cost together.
    EXPECT_EQ(DefenseLevel::Gold(), 100);
    EXPECT_EQ(AreasController::At(Spot)->sub_type, BlockPropType::MainLand);
}

TEST_F(Screens, APopupSurvivesWhatTheBattleDoesBehindIt) {
    Begin(2);
    const Ref<WeaponSelectUIController> popup = WeaponSelectUIController::Get();
    const Ref<BlockWeapon> tower = Stage::BuildTower(BlockPropType::CrossbowNormal, Spot);
    popup->OnUpgradeContent(tower, Spot.Place());
    // Removes the tower while its popup is open. The popup must notice within a frame, or its
    // buttons would act on a tower that is gone.
    tower->Clean();
    RunFrames(1);
    EXPECT_FALSE(WeaponSelectUIController::Showed());

    popup->Show(Spot.Place(), BlockPropType::Empty);
    // Empties the stock behind the open popup, which still offers the weapon. The tap must then
    // neither build nor charge, and leads to the weapon dialog instead.
    Db().Execute("UPDATE DefenceWeapon SET num = 0");
    Do("tap weapon1");
    EXPECT_EQ(DefenseLevel::Gold(), DefenseLevel::StartGold) << "the last one was robbed meanwhile";
    EXPECT_TRUE(WeaponsInfo::WeaponInfoController::IsShowed());

    // The end of the battle closes both the popup and the dialog over it.
    GameController::SetStatus(GameStatus::GameoverFailed);
    EXPECT_FALSE(WeaponSelectUIController::Showed() || WeaponsInfo::WeaponInfoController::IsShowed());
}

TEST_F(Screens, ASoldierIsDraggedOntoATileAndUpgraded) {
    Begin(4);
    RunSeconds(2);
    Do("drag soldier to world -1 2");
    RunSeconds(3);
    const Ref<BlockSoldier> soldier = FindFirst<BlockSoldier>();
    ASSERT_TRUE(soldier);
    // Sets a known level, so that the single upgrade below must lead to 1.
    soldier->SetLevel(0);
    soldier->OnPicked();
    Do("tap upgrade");
    EXPECT_EQ(soldier->level, 1);
    // An upgrade from level 0 costs 0.8 of the soldier's price. The sum starts at the full purse,
    // so dragging the soldier onto the tile has cost nothing.
    EXPECT_EQ(DefenseLevel::Gold(), DefenseLevel::StartGold - 0.8f * soldier->soldier.price);
    SoldierUpgradeController::Get()->OnMore();

    SoldierinfoController::Get()->Show(soldier);
    Do("tap text:升级Max版");
    Do("expect text 已是最高级");
}

TEST_F(Screens, ACityIsWonOnceAndItsRewardIsPaidOnce) {
    Begin(1);
    Db().Execute("UPDATE EmpCity SET gold_reward = 5000 WHERE lv = 1");
    // The broken amount shows the rounding: the expected 5,120 is the reward of 5,000 and 120
    // more, which fits twelve whole coins at ten each.
    SetPurse(12.7f);
    const float land = EmpResourceHelper::LandValue();
    GameController::SetStatus(GameStatus::GameoverSuccessed);
    const Ref<CityGameOverController> result = CityGameOverController::Current();
    ASSERT_TRUE(result);
    // Has to come before the reward is taken, as it doubles what OnRewardGet pays: 2 * 5,120.
    result->OnAdFinished();
    result->OnRewardGet();
    EXPECT_EQ(DefenseLevel::GetLevel(1)->earn_gold, 2 * 5120);
    EXPECT_EQ(EmpCity::GetCity(1)->gold_paid, 2 * 5120);
    EXPECT_EQ(EmpCity::GetCity(1)->gold_reward, 5000) << "the next empire is offered what this one was";
    EXPECT_EQ(EmpResourceHelper::LandValue(), land + float(EmpCity::GetCity(1)->land));

    // Wins the same level again. The count of cities must stay at one, and the ordinary result
    // appears in place of the city's.
    Begin(1);
    GameController::SetStatus(GameStatus::GameoverSuccessed);
    EXPECT_EQ(EmpCity::GetControlCity().count, 1) << "the first level must not win the second city";
    EXPECT_TRUE(GameOverController::Current()->contentMainObj->IsActive()) << "the level has paid already";
}

TEST_F(Screens, ADefeatTakesWhatItSaysAndAtMostWhatIsThere) {
    EmpUser::Data().hon = 0.5f;
    struct Case {
        int level;
        float gold;
    };
    // A city is at stake in the first level only.
    for (const auto &[level, gold] : {Case{1, 1'000'000}, {1, 30'000}, {5, 1'000'000}, {6, 500}}) {
        Begin(level);
        Hold(BlockPropType::MainGold, gold);
        Hold(BlockPropType::MainFood, gold);
        // Read before the defeat, because the last check takes the land that was lost as the
        // difference.
        const float land = EmpResourceHelper::LandValue();
        GameController::SetStatus(GameStatus::GameoverFailed);
        // What was lost is worked out from what is left, without asking the result screen, so that
        // its labels can be checked against it.
        const float lostGold = gold - EmpResource::GoldRealValue(), lostFood = gold - EmpResource::FoodRealValue();
        // Two truths are compared here: all the gold is gone exactly when there was less than
        // 50,000 of it.
        EXPECT_EQ(lostGold == gold, gold < 50'000) << "a poor treasury is emptied, and borrows nothing";
        if (level == 1) {
            const Ref<CityGameOverController> result = CityGameOverController::Current();
            EXPECT_EQ(result->tx_loseGoldValue->text, Format("被抢军饷：{0:N0}<size=24>（黄金）</size>", lostGold));
            EXPECT_EQ(result->tx_loseFoodValue->text, Format("被抢军粮：{0:N0}<size=24>（粮食）</size>", lostFood));
            // The city's result names gold and food. The checks below are for the ordinary result,
            // where food is not touched and the payment stands in the ledger.
            continue;
        }
        const Ref<GameOverController> result = GameOverController::Current();
        EXPECT_EQ(lostFood, 0);
        const std::string payment = Format("FROM HallFinance WHERE gold = {0}", lostGold);
        EXPECT_EQ(Db().Int("SELECT count(*) " + payment), 1) << "the ledger knows what went";
        // The division drops the rest, so 2 means that corr_gold is at least two thirds of the
        // gold but less than all of it: 40,000 of 60,000 gives 120,000 / 60,000 = 2.
        if (gold > 50'000) { EXPECT_EQ(Db().Int("SELECT corr_gold * 3 / gold " + payment), 2); }
        EXPECT_EQ(result->tx_pay_gold->text, Format("{0:N0}<size=24>（两黄金）</size>", lostGold));
        EXPECT_EQ(result->tx_pay_eara->text,
                  Format("{0:N0}<size=24>（平方公里土地）</size>", land - EmpResourceHelper::LandValue()));
    }
}

TEST_F(Screens, AnEmptyTreasuryIsNotChargedTwiceForALevel) {
    // Loses the same level twice with no gold. The first defeat is paid in land, the second must
    // leave the land alone.
    for (const bool isFirst : {true, false}) {
        Begin(5);
        Hold(BlockPropType::MainGold, 0);
        const float land = EmpResourceHelper::LandValue();
        GameController::SetStatus(GameStatus::GameoverFailed);
        EXPECT_EQ(EmpResourceHelper::LandValue() < land, isFirst);
    }
}

TEST_F(Screens, OnlyAnEmpireIsPromisedTaxes) {
    // The order matters, since SetIsStart is not undone between the rounds. The second round takes
    // level 2 because the city of level 1 is already won and would not bring up the city's result
    // again.
    for (const bool isEmpire : {false, true}) {
        if (isEmpire) EmpUser::SetIsStart();
        Begin(isEmpire ? 2 : 1);
        GameController::SetStatus(GameStatus::GameoverSuccessed);
        const Ref<CityGameOverController> result = CityGameOverController::Current();
        EXPECT_TRUE(result->tx_landValue->object->IsActive());
        EXPECT_EQ(result->tx_goldTaxValue->object->IsActive(), isEmpire);
        EXPECT_EQ(result->tx_foodTaxValue->object->IsActive(), isEmpire);
    }
}

TEST_F(Screens, TheLastCityHasNoNext) {
    // Gives the player all cities but the last, so that winning level 64 completes the map.
    Db().Execute("UPDATE EmpCity SET status = 1 WHERE lv < 64");
    Begin(64);
    GameController::SetStatus(GameStatus::GameoverSuccessed);
    Do("tap collect");
    Do("wait for text:第64城 1");
    Do("expect no object next");
}

TEST_F(Screens, TheGuardIsUpgradedOncePerLevelFreeInEvenOnes) {
    // Level 12 is even and free, level 13 must cost gold.
    for (const int level : {12, 13}) {
        Begin(level);
        GameController::SetStatus(GameStatus::GameoverSuccessed);
        Do("tap collect");
        // Read after the reward has been collected, so that only the price of the sword can lower
        // it.
        const float gold = EmpResource::GoldValue();
        Do("tap sword/buy");
        // Asks a second time by a direct call, whatever the button allows. The sword must still
        // stand at level 1.
        GameOverController::Current()->OnUpgradeSword();
        EXPECT_EQ(EmpGuarder::GetSwordLv(), 1);
        EXPECT_EQ(EmpResource::GoldValue() < gold, level == 13);
    }
    Begin(14);
    UpgradeController::Get()->Show();
    // Three taps end at level 2, so at least one of them adds nothing.
    for (int i = 0; i < 3; ++i) Do("tap text:升级盔甲");
    EXPECT_EQ(EmpGuarder::GetArmourLv(), 2);
}

TEST_F(Screens, TheCampKungFuAndArmyDialogsOpenAndClose) {
    Begin(2);
    RunSeconds(1);
    Do("tap world -5 2");
    Do("wait for text:敌营 1");
    Do("tap close");
    ArmyInfo::ArmyInfoController::Get()->Show();
    Do("tap close");
    EXPECT_FALSE(ArmyInfo::ArmyInfoController::IsShowed());
    // Opens the dialog directly, without an item on the board; its button alone must start the
    // kung fu.
    KungfuInfoController::Get()->Show(BlockPropType::KungfuKingkong, 1);
    Do("tap use");
    EXPECT_TRUE(KungfuController::IsKungfu());
}

TEST_F(Screens, EverySkillInTheListHasAPicture) {
    Begin(2);
    Do("tap skills");
    const auto cells = Menu::SkillsListController::Current()->object->GetAllBelow<Menu::ItemView>();
    // An empty list would let the loop below pass without looking at a picture.
    ASSERT_FALSE(cells.empty());
    for (const Ref<Menu::ItemView> &cell : cells) EXPECT_NE(cell->icon->picture, "") << cell->title->text;
}

TEST_F(Screens, KingKongThatIsPickedUpForTheFirstTimeStartsAtOnce) {
    Begin(19);
    // Clears the waiting items, so that the one added next is what GetBlockItem hands out for the
    // tile.
    ItemsController::Reset();
    ItemsController::Add({{BlockPropType::KungfuKingkong, 1}});
    AreasController::Settle(ItemsController::GetBlockItem(), Spot);
    RunSeconds(1.5);
    BaseDialogController::OnExitDialog();
    AreasController::At(Spot)->OnPicked();
    EXPECT_TRUE(KungfuController::IsKungfu());
}

TEST_F(Screens, ATowerMadeBeforeItsLevelStillGetsItsWorkshopAndItsGuide) {
    // Begin is not used here, because the crossbow has to be made between equipping and entering,
    // before the level's chain grants it.
    Defender::Equip(1);
    DefenceWeapon::OnProduction(BlockPropType::CrossbowNormal, {});
    RunToEnd(Stage::Enter(1));
    Do("wait 2");
    Do("spell 2 1");
    Do("expect text 恭喜解锁初级弓弩");
    Do("tap understood");
    Do("wait for text:架起弓弩 4");
    const DefenceWeapon granted = DefenceWeapon::GetRow(BlockPropType::CrossbowNormal);
    // The three come with the grant. Granting once more below must not add to them, and the count
    // stays at 3.
    EXPECT_EQ(std::pair(granted.locked, granted.num), std::pair(-1, 3));
    boardHooks.grantAbility(BlockPropType::CrossbowNormal, 0, "", {});
    EXPECT_EQ(DefenceWeapon::GetCrossBowNum(BlockPropType::CrossbowNormal), 3);
}

TEST_F(Screens, AnOlderSaveGetsItsBuilderBackOnceAndItsTreasureLand) {
    Defender::Equip(14);
    // Puts the save into its older state after Equip, which gives the grants, and before Enter,
    // which is expected to repair them.
    Db().Execute("UPDATE DefencePropAbility SET num = 0 WHERE type = ?", BlockPropType::PeopleBuilder);
    Db().Execute("UPDATE DefencePropAbility SET num = 0, status = -1 WHERE type = ?", BlockPropType::Treasure);
    RunToEnd(Stage::Enter(14));
    EXPECT_EQ(DefenceBuilder::Num(), 1);
    EXPECT_TRUE(DefencePropAbility::GetProp(BlockPropType::Treasure));

    // Takes the builder away after the repair. Entering the same level again must not give
    // another, or a lost builder would return each time.
    DefenceBuilder::Delete();
    RunToEnd(Stage::Enter(14));
    EXPECT_EQ(DefenceBuilder::Num(), 0);
}

TEST_F(Screens, ANewPlayerGetsNothingThatIsMeantForOlderSaves) {
    Begin(1);
    // Grants and removes the builder by hand, which leaves a save much like the older one above.
    // Level 1 must not take it for one.
    Do("stage grant PeopleBuilder");
    DefenceBuilder::Delete();
    RunToEnd(Stage::Enter(1));
    EXPECT_EQ(DefenceBuilder::Num(), 0);
    EXPECT_FALSE(DefencePropAbility::GetProp(BlockPropType::Treasure));
}

TEST_F(Screens, AWorkshopsCellDoesNotWriteOverWhatOthersChange) {
    Begin(2);
    Do("tap weapons");
    Do("tap workshops");
    Do("tap hire");
    // Changes the row behind the open cell while its workers go on. The cell has to save its
    // progress without the number it read earlier, or the 7 would be overwritten.
    Db().Execute("UPDATE DefenceWeapon SET num = 7 WHERE type = 30501");
    RunSeconds(2);
    const DefenceWeapon crossbow = DefenceWeapon::GetWeapon(BlockPropType::CrossbowNormal).value();
    EXPECT_EQ(crossbow.num, 7);
    EXPECT_GT(crossbow.progress, 0);
}

TEST_F(Screens, HiringNamesWhatTheTreasuryLoses) {
    EmpUser::Data().hon = 0.5f;
    Begin(2);
    Do("tap weapons");
    Do("tap workshops");
    // The price is not written down here: it is the difference in the treasury, and the message is
    // expected to name that same sum.
    const float before = EmpResource::GoldRealValue();
    Do("tap hire");
    Do(Format("wait for text:已花费{0:F0}金币/雇佣20名工匠！ 1", before - EmpResource::GoldRealValue()));
}

TEST_F(Screens, WhatAWorkshopHasFinishedCanBePlaced) {
    Begin(2);
    // Twenty craftsmen make a crossbow in half a minute.
    const auto workFor = [](int seconds) {
        Db().Execute("UPDATE DefenceWeapon SET num = 0, worker_num = 20, work_at = ? WHERE type = 30501",
                     ToInt(WallClock::Now()) - seconds);
    };
    // 100 seconds hold three full half minutes, so three crossbows are ready and ten seconds
    // remain.
    workFor(100);
    RunToEnd(Stage::Enter(2));
    EXPECT_EQ(DefenceWeapon::GetCrossBowNum(BlockPropType::CrossbowNormal), 3);

    // One second over a half minute makes one crossbow. The level is not entered again this time,
    // so opening the picker must be enough to count it.
    workFor(31);
    const Ref<WeaponSelectUIController> picker = WeaponSelectUIController::Get();
    picker->Show(Spot.Place(), BlockPropType::Empty);
    EXPECT_TRUE(picker->slots[0]->IsAvailable());
}

TEST_F(Screens, TheMapShowsTheNextLevelHoweverFarThePlayerIs) {
    // Takes players from the first city to the last but one, where the next level is 64.
    for (const int best : {1, 8, 21, 40, 63}) {
        // The comparison gives 1 or 0, so one statement marks the levels up to this one as won and
        // all later ones as not won.
        Db().Execute("UPDATE DefenseLevel SET successed = level_id <= ?", best);
        Db().Execute("UPDATE EmpCity SET status = 1 WHERE lv <= ?", best);
        Enter("DefenceMap");
        RunSeconds(1);
        const Vec2 city = LevelMapController::Get()->PlaceOf(best + 1);
        Do(Format("tap world {0} {1}", city.x, city.y));
        RunFrames(2);
        EXPECT_EQ(DefenseLevel::DefCurrentLevelId, best + 1);
    }
}

TEST_F(Screens, AfterAFoundingTheMapFollowsTheCitiesAndWonLevelsStayOpen) {
    // Levels and cities disagree on purpose: 32 levels are won, but only the first city is held.
    // The marks must follow the cities, with 1 as won and 2 as next.
    Db().Execute("UPDATE DefenseLevel SET successed = level_id <= 32");
    Db().Execute("UPDATE EmpCity SET status = 1 WHERE lv = 1");
    Enter("DefenceMap");
    RunSeconds(1);
    const Ref<LevelMapController> map = LevelMapController::Get();
    for (const Ref<LevelItemView> &city : map->group0->views) {
        EXPECT_EQ(city->wonObj->IsActiveSelf(), city->lid == 1) << city->lid;
        EXPECT_EQ(city->nextObj->IsActiveSelf(), city->lid == 2) << city->lid;
    }
    EXPECT_LT(Distance(BlockScouter::Get()->Position().xy(), map->PlaceOf(2)), 2);
    // City 4 is neither held nor next, yet it can be entered, because its level is among the 32
    // won ones.
    Do(Format("tap world {0} {1}", map->PlaceOf(4).x, map->PlaceOf(4).y));
    RunFrames(2);
    EXPECT_EQ(DefenseLevel::DefCurrentLevelId, 4);
}

TEST_F(Screens, TheMapHasEveryCityAgainAfterALongFlingBack) {
    Db().Execute("UPDATE DefenseLevel SET successed = level_id < 64");
    Enter("DefenceMap");
    RunSeconds(1);
    const Ref<LevelMapController> map = LevelMapController::Get();
    // Makes the map follow its target quickly, so that the long way back is over within the two
    // seconds.
    map->smoothTime = 0.05f;
    map->targetPosition = -3;
    RunSeconds(2);
    EXPECT_EQ(map->group0->Index(), 0);
    // A group holds twenty cities, so indices 0 and 20 put the first forty in place.
    EXPECT_EQ(map->group1->Index(), 20);
}

TEST_F(Screens, TheRoadGoesOnBeyondTheLastCity) {
    Db().Execute("UPDATE DefenseLevel SET successed = 1");
    Enter("DefenceMap");
    RunSeconds(1);
    const Ref<LevelMapController> map = LevelMapController::Get();
    map->smoothTime = 0.05f;
    map->targetPosition = -140;
    RunSeconds(2);
    // Only the sum is checked, because either group may be the one in front.
    EXPECT_EQ(map->group0->Index() + map->group1->Index(), 40 + 60);
    int cities = 0;
    for (const Ref<LevelItemViewGroup> &group : {map->group0, map->group1})
        for (const Ref<LevelItemView> &city : group->views) cities += city->object->IsActive();
    // The group from 40 on shows all its twenty cities. The one from 60 on has only 61 to 64, and
    // its other sixteen places stay hidden, which makes 24.
    EXPECT_EQ(cities, 64 - 40);
}

}  // namespace
