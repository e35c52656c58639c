// The player's row and what the player owns.
#include "support/SceneTest.h"

#include <csignal>

#include "data/DBController.h"
#include "data/ModeServices.h"
#include "data/player/EmpUser.h"
#include "data/player/Player.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/BaseBlockPropTypeHelper.h"
#include "data/purse/DataHelper.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "data/purse/EmpResourceHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "engine/game.h"
#include "engine/log.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/TimeHelper.h"

using namespace Orvane::Game::Lumbrell;
using enum BlockPropType;
using ZurezaDeru::FinanceType;

namespace {

// Follows the player's goods through gaining, spending, robbery and a new empire, and then checks
// the rows of the player and the hero. Most cases set a row with SQL, call one of the helpers and
// read the stored row again, so they see what was saved. The main kinds also live in cached rows,
// which SQL does not touch: a case that changes them directly calls LoadData before it relies on
// the cache. Status -1 marks a row that is used up and no longer listed, and steal tells whether
// robbers may take from it.
class Purse : public SceneTest {
protected:
    // A kind's row as it is stored.
    static EmpResource Row(BlockPropType kind) { return EmpResource::Get(kind).value(); }
    // The sums are cleared along with the amount, so a case can compare them with what it added
    // itself. Status is left as it was.
    static void Give(BlockPropType kind, float num, int steal = 1) {
        DBController::DB().Execute(
            "UPDATE EmpResource SET num = ?, steal = ?, total = 0, tax = 0, num_d = 0 WHERE prop_type = ?", num, steal,
            kind);
    }
};

TEST_F(Purse, SpendingTakesWhatThereIs) {
    struct Case {
        BlockPropType kind;
        float held;
        std::function<void()> spend;
        float left;
    };
    // Spending more than there is stops at zero, except for keys, where the whole purchase is
    // refused. Zero, negative amounts and half a soldier change nothing. An arrow is only taken
    // when the argument is false, and an empty quiver returns false.
    const Case cases[] = {
        {MainGold, 200, [] { EmpResourceUseHelper::UseGold(300); }, 0},
        {MainGold, 200, [] { EmpResourceUseHelper::UseGold(0); }, 200},
        {MainGold, 200, [] { EmpResourceUseHelper::UseGold(-5); }, 200},
        {MainGold, 200, [] { EmpResourceUseHelper::UseGoldForce(50); }, 150},
        {MainFood, 200, [] { EmpResourceUseHelper::UseFood(100); }, 100},
        {MainGoldKey, 1, [] { EmpResourceUseHelper::UseKey(2); }, 1},
        {MainGoldKey, 1, [] { EmpResourceUseHelper::UseKey(1); }, 0},
        {NormalWood, 5, [] { EmpResourceUseHelper::Use(NormalWood, 2); }, 3},
        {NormalWood, 5, [] { EmpResourceUseHelper::Use(NormalWood, 9); }, 0},
        {PeopleSoldier, 100, [] { EmpResourceUseHelper::SendingSoldier(0.5f); }, 100},
        {PeopleSoldier, 100, [] { EmpResourceUseHelper::SendingSoldier(40); }, 60},
        {PeopleSoldier, 100, [] { EmpResourceUseHelper::ReduceWorkingSoldier(40); }, 100},
        {WeaponArrow, 1, [] { EXPECT_TRUE(EmpResourceHelper::UseingArrow(true)); }, 1},
        {WeaponArrow, 1, [] { EXPECT_TRUE(EmpResourceHelper::UseingArrow(false)); }, 0},
        {WeaponArrow, 0, [] { EXPECT_FALSE(EmpResourceHelper::UseingArrow(false)); }, 0},
    };
    for (const Case &one : cases) {
        Give(one.kind, one.held);
        one.spend();
        EXPECT_EQ(Row(one.kind).num, one.left) << EnumName(one.kind) << " " << one.held;
        // The mark goes out when spending empties the row. A row that held nothing to begin with
        // keeps the 1 that Give wrote.
        EXPECT_EQ(Row(one.kind).steal, one.left > 0 || one.held == 0 ? 1 : 0)
            << "nothing can be robbed of an empty row";
    }
    // The main kinds are read from their cached rows all the time.
    EmpResourceUseHelper::UseGold(50);
    // The last gold case left 150, and 50 more were spent.
    EXPECT_EQ(EmpResource::GoldValue(), 100);
}

TEST_F(Purse, GoldRemembersTaxesAndItsDay) {
    Give(MainGold, 499, 0);
    // The row must belong to today, or the gain would not be added to the day's sum num_d.
    DBController::DB().Execute("UPDATE EmpResource SET play_d = ? WHERE prop_type = 5", TimeHelper::PlayDay());
    EmpResourceAddHelper::AddItem(MainGold, 500, FinanceType::TaxGold);
    EmpResource gold = Row(MainGold);
    // 499 + 500 = 999 is still too little to attract robbers; the single coin below brings it to
    // 1000 and sets steal. That coin is a reward, so tax stays at 500, and since the row has an
    // old day by then, num_d stays too.
    EXPECT_EQ(std::tuple(gold.num, gold.tax, gold.total, gold.num_d, gold.steal),
              std::tuple(999.f, 500.f, 500.f, 500.f, 0));
    DBController::DB().Execute("UPDATE EmpResource SET play_d = 0 WHERE prop_type = 5");
    EmpResourceAddHelper::AddItem(MainGold, 1, FinanceType::Reward);
    gold = Row(MainGold);
    EXPECT_EQ(std::tuple(gold.num, gold.tax, gold.total, gold.num_d, gold.steal),
              std::tuple(1000.f, 500.f, 501.f, 500.f, 1));

    Give(MainFood, 0);
    EmpResourceAddHelper::AddItem(MainFood, 300, FinanceType::Tax);
    // Each kind has its own tax: for food only Tax counts as collected, for gold it was TaxGold.
    // Both raise the amount.
    EmpResourceAddHelper::AddItem(MainFood, 300, FinanceType::TaxGold);
    EXPECT_EQ(std::pair(Row(MainFood).num, Row(MainFood).tax), std::pair(600.f, 300.f));
}

TEST_F(Purse, WhatWasUsedUpIsSeenAgainWhenItIsGained) {
    Give(NormalWood, 5);
    EmpResourceUseHelper::UseItem(NormalWood, 5);
    EXPECT_EQ(Row(NormalWood).status, -1);
    EmpResourceAddHelper::AddItem(NormalWood, 3);
    EXPECT_EQ(std::pair(Row(NormalWood).status, Row(NormalWood).num), std::pair(1, 3.f));
    // Adding a negative number is also a way of using up a row, and it hides the row in the same
    // manner.
    EmpResourceAddHelper::AddKey(-Row(MainGoldKey).num);
    EXPECT_EQ(Row(MainGoldKey).status, -1);
    EmpResourceAddHelper::AddKey(1);
    EXPECT_EQ(Row(MainGoldKey).status, 1);
}

TEST_F(Purse, EveryWayOfGainingShowsASpentRowAgain) {
    const std::pair<BlockPropType, void (*)()> gains[] = {
        {MainGold, [] { EmpResourceHelper::AddLevelGold(5); }},
        {MainGoldKey, [] { EmpResource::SetGoldKeyValue(5); }},
        {PeopleSoldier, [] { EmpResource::AddSoldier(5); }},
        {PeopleSoldier, [] { EmpResourceHelper::AddSoldierGrow(5); }},
        {PeopleGuarder, [] { EmpResourceHelper::AddGuarderGrow(5); }},
        {MainPopul, [] { EmpResourceHelper::AddPopulGrow(5); }},
        {MainFood, [] { EmpResourceHelper::SetFoodValue(5); }},
    };
    for (const auto &[kind, gain] : gains) {
        // The row is emptied first, so the 5 at the end is the gain alone, and the ASSERT makes
        // sure that there was a hidden row to bring back.
        EmpResourceUseHelper::UseItem(kind, Row(kind).num);
        ASSERT_EQ(Row(kind).status, -1);
        gain();
        EXPECT_EQ(std::pair(Row(kind).status, Row(kind).num), std::pair(1, 5.f)) << EnumName(kind);
    }
}

TEST_F(Purse, EveryKindWithANameShipsItsRowBehindTheMainOnes) {
    // The loop runs over all numbers in the range, also those that are no kind; these have no name
    // and are skipped. Equipment gets its name from another helper, so it is tested separately.
    for (int number = int(ExtraBattlefield); number < int(EquipmentEnd); ++number) {
        const auto kind = BlockPropType(number);
        const bool piece = BaseBlockPropTypeHelper::GetEquipmentTypeByPropType(kind) != EquipmentType::Empty &&
                           !BaseBlockPropTypeHelper::GetEquipmentName(kind).empty() && kind != WeaponQLYYD;
        // The dog is what people are called, not something to own.
        if (kind == PeopleDogger || (!piece && DataHelper::GetPropName(kind).empty())) continue;
        EXPECT_TRUE(EmpResource::Get(kind)) << EnumName(kind);
    }
    // The fish must be owned to be listed, and it has to come last, behind the main kinds.
    EmpResourceAddHelper::AddItem(Fish, 1);
    const std::vector<EmpResource> listed = EmpResource::GetResources(-1);
    EXPECT_EQ(std::pair(listed.front().name, listed.back().name), std::pair(std::string("领土"), std::string("鱼")));
}

TEST_F(Purse, ANewEmpireGetsTheShippedGoodsAndLeavesTheHeroHis) {
    // The amount differs from everything Reset hands out, so a row that was kept cannot be
    // mistaken for one that was set anew.
    constexpr float Held = 77;
    const std::pair<BlockPropType, float> after[] = {
        {MainGold, 0},      {PlantGinseng, 3},   {NormalIronOre, 4},    {WeaponArrow, 30000}, {AnimalHorse, 0},
        {ExtraGoldDebt, 0}, {ExtraPlanting, 0},  {TreasureJadeRuyi, 0}, {MainEnergy, Held},   {MainGoldKey, Held},
        {DPWeapon, Held},   {MainBookWar, Held}, {HelmetJZEpic, Held},
    };
    for (const auto &[kind, amount] : after) EmpResourceAddHelper::UpdateItem(kind, Held, 0);
    // This hides the ginseng before the reset, which must both refill it and list it again.
    EmpResourceUseHelper::UseItem(PlantGinseng, Held);
    EmpResourceHelper::Reset();
    for (const auto &[kind, amount] : after) EXPECT_EQ(Row(kind).num, amount) << EnumName(kind);
    EXPECT_TRUE(EmpResource::GetResource(PlantGinseng, true)) << "listed again";
    EXPECT_FALSE(EmpResource::GetResource(AnimalHorse, true));
}

TEST_F(Purse, PickingAKindTwiceKeepsOneRow) {
    HallThingAble horses;
    horses.sub_type = AnimalHorse;
    horses.num = 300;
    horses.display = 1;
    EmpResourceHelper::AddThing(horses);
    EmpResourceHelper::AddThing(horses);
    EXPECT_EQ(DBController::DB().Int("SELECT count(*) FROM EmpResource WHERE prop_type = ?", AnimalHorse), 1);
    // Picks add up, 300 + 300. The name comes from the row, since the thing was given none.
    EXPECT_EQ(std::pair(Row(AnimalHorse).num, Row(AnimalHorse).name), std::pair(600.f, std::string("马匹")));
}

TEST_F(Purse, TheServersListReplacesAmounts) {
    // The amount is set and not added, and the last argument becomes updated_at.
    EmpResourceAddHelper::UpdateItem(AnimalHorse, 3, 77);
    EXPECT_EQ(std::tuple(Row(AnimalHorse).num, Row(AnimalHorse).gps, Row(AnimalHorse).updated_at),
              std::tuple(3.f, 1, 77));
    // Without a row the update has to create one, which is told apart by gps 2 and status 0.
    DBController::DB().Execute("DELETE FROM EmpResource WHERE prop_type = 80012");
    EmpResourceAddHelper::UpdateItem(DPArmour, 3, 0);
    EXPECT_EQ(std::tuple(Row(DPArmour).gps, Row(DPArmour).status, Row(DPArmour).updated_at), std::tuple(2, 0, 0));
    EmpResourceAddHelper::UpdateItem(MainGold, 0, 5);
    // An amount of zero from the server has the same effect as spending everything, and a negative
    // one is treated as zero.
    EXPECT_EQ(std::tuple(Row(MainGold).num, Row(MainGold).status, Row(MainGold).steal), std::tuple(0.f, -1, 0));
    EmpResourceAddHelper::UpdateItem(MainGold, -1, 5);
    EXPECT_EQ(Row(MainGold).num, 0);
}

TEST_F(Purse, EnergyIsFilledOnceADay) {
    // Sets the energy and the day of its last filling, then loads, as that is the moment when it
    // is filled.
    const auto load = [](float held, int day) {
        DBController::DB().Execute("UPDATE EmpResource SET num = ?, play_d = ? WHERE prop_type = 7", held, day);
        EmpResource::LoadData();
        return Row(MainEnergy).num;
    };
    EXPECT_EQ(load(12, 0), 30);
    // Saving the day is what prevents another filling: the next load, with today's day, leaves the
    // 12 alone.
    EXPECT_EQ(Row(MainEnergy).play_d, TimeHelper::PlayDay());
    EXPECT_EQ(load(12, TimeHelper::PlayDay()), 12);
    // More than 30 is not cut down on a new day.
    EXPECT_EQ(load(45, 0), 45);
}

TEST_F(Purse, TaxRatesRiseWithoutCountingAsCollected) {
    EmpResourceHelper::_GoldGrow(5);
    EmpResourceHelper::_FoodGrow(7);
    EXPECT_EQ(std::pair(Row(MainGold).grow, Row(MainGold).tax), std::pair(5.f, 0.f));
    EXPECT_EQ(std::pair(Row(MainFood).grow, Row(MainFood).tax), std::pair(7.f, 0.f));
    EmpResourceHelper::_FoodGrowReset(3);
    // The reset replaces the rate, so it is 3 and not 7 + 3, and it books those 3 as collected.
    EXPECT_EQ(std::pair(Row(MainFood).grow, Row(MainFood).tax), std::pair(3.f, 3.f));
    EmpResourceHelper::SetPeopleStoreFood(10);
    EmpResourceUseHelper::UseFoodStore(25);
    // The people's store may fall below zero, 10 - 25 = -15, unlike goods in the purse.
    EXPECT_EQ(EmpResourceHelper::PeopleStoreFood(), -15);
}

TEST_F(Purse, WhatIsAddedToACachedRowIsNotSaved) {
    // Both values are remembered because the additions below change only the cache; the table must
    // still show them afterwards.
    const float gold = EmpResource::GoldValue(), land = EmpResourceHelper::LandValue();
    EmpResource::AddGoldValue(5);
    EmpResourceHelper::AddLandValue(5);
    EXPECT_EQ(EmpResourceHelper::GoldNetAssetValue(), gold + 5);
    EXPECT_EQ(EmpResourceHelper::LandValue(), land + 5);
    EXPECT_EQ(EmpResource::GoldRealValue(), gold);
    EXPECT_EQ(Row(MainLand).num, land);
}

TEST_F(Purse, RobbersTakeTheirShare) {
    struct Case {
        BlockPropType kind;
        float held, least, most;
        const char *unit;
    };
    // Robbers take all of a small amount and a random part of a larger one, so only the limits can
    // be checked. Ten pieces of wood go completely, while eleven lose between five and nine.
    const Case cases[] = {
        {MainGold, 5000, 5000, 5000, "两"},
        {MainGold, 20000, 5000, 9999, "两"},
        {MainGold, 1000000, 20000, 50000, "两"},
        {MainFood, 200000, 10000, 40000, "斤"},
        {WeaponArrow, 350, 200, 200, "支"},
        {NormalWood, 600, 100, 499, "件"},
        {NormalWood, 11, 5, 9, "件"},
        {NormalWood, 10, 10, 10, "件"},
    };
    for (const Case &one : cases) {
        // No other row may be open to robbers, or GetRob could choose a different kind than the
        // one tested.
        DBController::DB().Execute("UPDATE EmpResource SET steal = 0");
        Give(one.kind, one.held);
        const auto rob = EmpResourceHelper::GetRob();
        ASSERT_TRUE(rob);
        EXPECT_EQ(std::pair(rob->sub_type, rob->unit), std::pair(one.kind, std::string(one.unit)));
        EXPECT_GE(rob->amount, one.least);
        EXPECT_LE(rob->amount, one.most);
        EXPECT_EQ(Row(one.kind).num, one.held - rob->amount) << "what is gone is gone";
    }
    // One search that finds nothing ends the robberies of this run.
    DBController::DB().Execute("UPDATE EmpResource SET steal = 0");
    EXPECT_FALSE(EmpResourceHelper::IsAsset());
    Give(NormalWood, 600);
    // The wood could be robbed again, but the earlier search that found nothing is remembered.
    EXPECT_FALSE(EmpResourceHelper::IsAsset());
}

TEST_F(Purse, TheLandIsWorkedOutAnewAfterThirtySteps) {
    int times = 0;
    ModeServices::landChanged.Replace([&] { ++times; });
    // Each call counts as one step, whatever the amount. Thirty of them are still silent and the
    // next one triggers the hook.
    for (int i = 0; i < 30; ++i) EmpResourceHelper::AddPopulGrow(1);
    EXPECT_EQ(times, 0);
    EmpResourceHelper::AddPopulGrow(1);
    EXPECT_EQ(times, 1);
}

TEST_F(Purse, ANewEmpireBeginsWithEveryRowThatItNeeds) {
    EmpResourceAddHelper::AddItem(AnimalHorse, 3);
    EmpUser::UpdateScore(12);
    // Goods and player are reset separately, and a new empire needs both.
    EmpResourceHelper::Reset();
    EmpUser::Reset();
    // The row of a picked kind is kept with nothing in it instead of being deleted.
    EXPECT_EQ(std::pair(Row(AnimalHorse).num, Row(AnimalHorse).status), std::pair(0.f, -1));
    // Row throws when a kind has no row, so this checks that the rows exist as well as their
    // amounts.
    for (const BlockPropType kind : {MainFood, MainGold, MainLand, MainPopul, PeopleSoldier, PeopleGuarder, MainCity})
        EXPECT_EQ(Row(kind).num, 0) << EnumName(kind);
    EXPECT_EQ(EmpResourceHelper::PeopleStoreFood(), AppConstant::foodStore);
    EXPECT_EQ(EmpResourceHelper::PeopleStoreGold(), AppConstant::goldStore);
    EXPECT_EQ(std::tuple(EmpUser::Month(), EmpUser::Day(), EmpUser::GetCurrentLv()), std::tuple(1, 1, 3));
}

TEST_F(Purse, ANewEmpireKnowsWhatItPicked) {
    EmpResourceAddHelper::AddItem(AnimalHorse, 3);
    DBController::DB().Execute("UPDATE EmpResource SET grow = 70 WHERE prop_type = 5");
    EmpResource::LoadData();
    // Reading the values before the reset also makes sure that they are remembered, so the checks
    // after it can notice old ones.
    EXPECT_EQ(std::pair(EmpResource::GetRealValue(AnimalHorse), EmpResourceHelper::GoldTaxing()), std::pair(3.f, 70.f));
    EmpResourceHelper::Reset();
    EXPECT_EQ(EmpResource::GetRealValue(AnimalHorse), 0) << "remembered from the old empire";
    EXPECT_FALSE(EmpResource::GetResource(AnimalHorse, true)) << "listed from the old empire";
    EXPECT_EQ(EmpResourceHelper::GoldTaxing(), 0);
    EmpResourceHelper::AddThing(HallThingAble::Get(MainGold).value());
    // Stored and cached gold must agree right after the pick, without a call to LoadData.
    EXPECT_EQ(EmpResource::GetRealValue(MainGold), Row(MainGold).num);
    EXPECT_EQ(EmpResource::GoldValue(), Row(MainGold).num);
    // Rules out that the two values above agree only because both are zero.
    EXPECT_GT(EmpResource::GoldValue(), 0);
}

TEST_F(Purse, AKilledGameKeepsWhatItHad) {
    // Another process plays for a moment and gets no chance to save anything more.
    const auto play = [] {
        EmpResourceAddHelper::AddItem(MainGold, 2500);
        EmpResourceUseHelper::UseItem(NormalWood, 4);
        RunSeconds(0.1);
        // SIGKILL cannot be caught, so no destructor or exit handler runs and only what was
        // already written survives.
        std::raise(SIGKILL);
    };
    EXPECT_EXIT(play(), testing::KilledBySignal(SIGKILL), "");
    // The play happened in a child process, so these rows can only come from the saved data: 10000
    // + 2500 gold and 10 - 4 wood.
    EXPECT_EQ(std::pair(Row(MainGold).num, Row(NormalWood).num), std::pair(12500.f, 6.f));
}

TEST_F(Purse, AnOrderToTheMinersClosesWhenEverythingIsThere) {
    bool done = false;
    ModeServices::minerOrder.Replace([] { return std::map<BlockPropType, int>{{NormalCoal, 10}, {AnimalCamel, 4}}; });
    ModeServices::minerOrderDone.Replace([&] { done = true; });
    DBController::DB().Execute("DELETE FROM EmpResource WHERE prop_type = ?", AnimalCamel);
    Give(NormalCoal, 9);
    EmpResourceAddHelper::CheckTask();
    EXPECT_FALSE(done);
    Give(NormalCoal, 10);
    // The order asks for 10 coal. Nine left it open, and exactly ten is enough.
    EmpResourceAddHelper::CheckTask();
    EXPECT_TRUE(done);
}

TEST_F(Purse, TheNarrationTellsWhatHappened) {
    // Entries from earlier would come out before those of this case.
    ProcessRecorder::Clean();
    EmpResourceUseHelper::SendingSoldier(1500);
    EmpResourceAddHelper::AddFood(20000, FinanceType::Reward, true);
    ProcessRecorder(ZurezaDeru::ProcessType::RecordBook, "账目");
    // Get hands out the oldest entry and removes it. Soldiers are written with a comma, while
    // 20000 is shortened to 2万.
    EXPECT_EQ(ProcessRecorder::Get()->info, "调遣1,500士精兵良将");
    EXPECT_EQ(ProcessRecorder::Get()->info, "国库粮食入库2万");
    // The entry for the record book was made as well but is not part of the narration.
    EXPECT_FALSE(ProcessRecorder::Get());
}

// ---- The player

TEST_F(Purse, AnEmpireHasYetToBeFounded) {
    EXPECT_FALSE(EmpUser::IsStart());
    // A start_at of -1 is what marks an empire that has not been founded.
    EXPECT_EQ(EmpUser::Data().start_at, -1);
    // Not by the slot machine.
    AppConstant::gameType = GameSceneType::Lucky;
    EmpUser::SetIsStart();
    // SetIsStart looks at the global game type and ignores the call while the slot machine is
    // running.
    EXPECT_EQ(EmpUser::GetData().start_at, -1);
    AppConstant::gameType = GameSceneType::Zurezaderu;
    EmpUser::SetIsStart();
    EXPECT_EQ(EmpUser::GetData().start_at, TimeHelper::GetTimeStamp10());

    DBController::DB().Execute("DELETE FROM EmpUser");
    EXPECT_EQ(EmpUser::GetData().start_at, -1) << "a row that the game makes itself";
    EXPECT_EQ(DBController::DB().Int("SELECT count(*) FROM EmpUser"), 1);
}

TEST_F(Purse, LevelsRiseAboveTheirThreshold) {
    struct Case {
        int lv, score, newLv, left;
    };
    // A level is left only when the score goes above its threshold: at level 3, 12 points stay as
    // they are and 13 lead to level 4. The rest is dropped on the way up, so lv_score returns to
    // 0. One large score can pass several levels, as 100 does from 3 to 10.
    for (const Case &one :
         {Case{0, 12, 3, 0}, {0, 1, 1, 0}, {3, 5, 3, 5}, {3, 12, 3, 12}, {3, 13, 4, 0}, {3, 100, 10, 0}}) {
        EmpUser::Data().lv = one.lv;
        EmpUser::Data().lv_score = 0;
        EmpUser::UpdateScore(one.score);
        EXPECT_EQ(std::pair(EmpUser::GetData().lv, EmpUser::Data().lv_score), std::pair(one.newLv, one.left))
            << one.lv << " " << one.score;
    }
}

TEST_F(Purse, ArableLandStaysWithinItsBounds) {
    EmpUser::Data().pcal = 2;
    EmpUser::Update();
    // Anything below 5 is raised to 5, and 8 + 20 = 28 is cut to 16.
    EXPECT_EQ(EmpUser::PerCapitaArableLand(), 5);
    EmpUser::Data().pcal = 8;
    EmpUser::AddPerCapitaArableLand(20);
    EXPECT_EQ(EmpUser::PerCapitaArableLand(), 16);
}

TEST_F(Purse, TheChannelKeyHasADefault) {
    EXPECT_EQ(EmpUser::CKEY().size(), 40u);
    EmpUser::SetCKEY("abc");
    // Reads the row again, so the key must have been stored and not only set in memory.
    EmpUser::GetData();
    EXPECT_EQ(EmpUser::CKEY(), "abc");
}

// ---- The hero's row

TEST_F(Purse, TheHeroBeingPlayedIsTheOneThatCounts) {
    DBController::DB().Execute("DELETE FROM HeroUser");
    // With an empty table there is no hero to save, and the call has to do nothing.
    Player::Update();
    EXPECT_FALSE(Player::Data()) << "there are no heroes yet";
    EXPECT_EQ(Player::BestLevel(), 0);

    Player first, second;
    // The insert fills in hero_user_id, which the comparisons below use to tell the two heroes
    // apart.
    DBController::DB().Insert(first);
    second.hp = 100;
    second.gold = 40;
    second.diamond = 3;
    second.played = 1;
    second.best_lv = 4;
    DBController::DB().Insert(second);
    // The mark played decides and not the order of the rows, as this hero was added second.
    EXPECT_EQ(Player::GetData()->hero_user_id, second.hero_user_id);
    Player::OnUpgrade();
    Player::DiamondUse(5);
    Player::AddKillTotal(5);
    Player::AddKillTotal(3);
    // The upgrade brought 20 gold on top of 40, spending 5 of 3 diamonds stopped at 0, and the
    // kills add up to 8.
    EXPECT_EQ(std::tuple(Player::Data()->lv, Player::Data()->gold, Player::Data()->diamond, Player::KillTotal()),
              std::tuple(1, 60.f, 0.f, 8));
    EXPECT_FLOAT_EQ(Player::Data()->hp, 103);
    Player::UpdateLevel(4);
    // Level 4 only equals the best level so far, so the 8 kills stay unsaved and reading the row
    // again loses them.
    EXPECT_EQ(Player::GetData()->kill_total, 0) << "a level that is no record saves nothing";

    DBController::DB().Execute("UPDATE HeroUser SET played = 0");
    // When no hero is marked as played, the first row is used.
    EXPECT_EQ(Player::GetData()->hero_user_id, first.hero_user_id);
}

}  // namespace
