// The defence's levels, workshops, arms and people.
#include <utility>

#include "data/ModeServices.h"
#include "data/modes/EmpHerb.h"
#include "empire/EmpireTest.h"
#include "empire/army/DefenceArmour.h"
#include "empire/army/DefenceBow.h"
#include "empire/army/DefenceGate.h"
#include "empire/army/DefencePeople.h"
#include "empire/army/DefencePropAbility.h"
#include "empire/army/DefenceSoldier.h"
#include "empire/army/DefenceSword.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/army/DefenseLevel.h"
#include "empire/army/DefenseLevelData.h"
#include "empire/army/EmpGuarder.h"
#include "empire/records/HallReward.h"
#include "empire/sim/GameController.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/GameEnums.h"
#include "foundation/util/TimeHelper.h"

namespace {

// Checks the defence's levels, workshops, arms and people against a newly founded empire. Tests
// that need a battle call Choose first, since calls such as Collect act on the current level. Arms
// and abilities are granted through Activation and read back through their getters. Much of this
// state is static or lies in the database, so the order of calls within a test matters.
class Army : public EmpireTest {
protected:
    // Makes a level of its own the current one.
    static void Choose(DefenseLevel level) {
        AppConstant::gameType = GameSceneType::Defence;
        // The row and the current id get the same number, so that looking up the current level
        // finds the row inserted next.
        level.level_id = DefenseLevel::DefCurrentLevelId = 900;
        Db().Insert(level);
        DefenseLevel::CurrentLevelData();
    }
};

TEST_F(Army, ABattleFromItsStartToItsPrize) {
    // Without a current level the five gold have nowhere to go and are dropped, so Gold stays 0.
    DefenseLevel::AddGold(5);
    EXPECT_EQ(DefenseLevel::Gold(), 0) << "no level is chosen";
    Choose({.lv = 7, .gold = 999, .reward_gold = 100, .pos = "5", .king_pos = "3,-4"});
    DefenseLevel::Init();
    // The pos "5" lacks its second number, so the start falls back to -8, 2 as a whole instead of
    // mixing in the 5. The king's "3,-4" is complete and is taken as it stands.
    EXPECT_EQ((std::array{DefenseLevel::start_x, DefenseLevel::start_y, DefenseLevel::king_x, DefenseLevel::king_y}),
              (std::array{-8, 2, 3, -4}));
    ModeServices::addLevelGold(30);
    // The 999 that the row came with does not survive the start. Had it been kept, adding 30 would
    // give at least 1029.
    EXPECT_EQ(DefenseLevel::GetLevel(900)->gold, 230);
    DefenseLevel::UpdateStatus(false);
    // This payment follows the defeat, and the best level is still 0 after it. Only the victory
    // below is expected to make 900 the best.
    DefenseLevel::Pay(40, 100);
    EXPECT_EQ(DefenseLevel::DefBestLevelId(), 0);
    DefenseLevel::UpdateStatus(true);
    DefenseLevel::Take(50, 60);
    // The payment's 40 is booked as gold, while its 100 is land and comes off the 12000, leaving
    // 11900. The spoils are booked in one row as 50 gold and 60 grain.
    EXPECT_EQ(Ledger(), (Texts{"70 1 40 0 0", "12 0 50 60 0"}));
    EXPECT_EQ(Held(Kind::MainLand), 11900);
    EXPECT_EQ(HallReward::GetDefenseReward()->title, "过关奖励-7");
    GameController::GameReset();
    // The best level outlives the empire: a reset clears the books but not how far the player has
    // come.
    EXPECT_EQ(DefenseLevel::DefBestLevelId(), 900);
}

TEST_F(Army, ItemsAreCollectedOnceForAllPlays) {
    // Two of the three entries are malformed on purpose: one has no number and the other a kind
    // that is not numeric. Neither may spoil the valid 304=1, and both are gone when the list is
    // read back.
    Choose({.item_datas = "304=1&junk&prop=5"});
    ModeServices::addLevelItem(Kind::GeneralEgg, 2);
    // The level holds two eggs, so two calls succeed and the third finds nothing left.
    for (const bool counts : {true, true, false}) EXPECT_EQ(DefenseLevel::Collect(Kind::GeneralEgg), counts);
    EXPECT_FALSE(DefenseLevel::Collect(Kind::Empty));
    DefenseLevel::Reset();
    // After the reset the level still lists its two eggs as 101=2, yet GetItemNum gives 0.
    EXPECT_EQ(DefenseLevel::CurrentLevel()->item_datas, "304=1&101=2");
    EXPECT_EQ(DefenseLevel::GetItemNum(Kind::GeneralEgg), 0);
}

TEST_F(Army, ALaterEmpireBeginsLikeTheFirst) {
    Choose({});
    const auto books = [] {
        return std::pair(Db().Rows("SELECT * FROM DefenseLevel WHERE level_id = 900"),
                         Db().Rows("SELECT * FROM DefencePropAbility"));
    };
    // The snapshot is taken after Choose, so the level's own row is part of what the reset has to
    // restore.
    const auto first = books();
    DefenseLevel::UpdateNatureNum(3);
    EXPECT_FALSE(DefenseLevel::HasNatureLeft());
    DefenseLevel::Collect(Kind::GeneralEgg);
    for (const bool isSword : {true, false}) DefenseLevel::UpgradeUpdate(isSword, true);
    DefenseLevel::UpdatePropNum(1);
    DefenseLevel::SetDog(1);
    DefenseLevel::AddGold(1);
    DefencePropAbility kingKong = *DefencePropAbility::KingKong();
    // Changing status, total and note together makes the reset prove itself on several columns,
    // text included.
    kingKong.status = kingKong.total = 1;
    kingKong.note = "金刚不坏";
    DefencePropAbility::OnUpdate(kingKong);
    GameController::GameReset();
    EXPECT_EQ(books(), first);
    // Asked separately, because equal tables do not yet show that the game reads the restored
    // count.
    EXPECT_TRUE(DefenseLevel::HasNatureLeft());
}

TEST_F(Army, AWaveWithoutARowIsTheLevelsOwnForce) {
    Choose({.dog = 1, .villager = 3, .shield = 9, .cavalry = 2});
    Db().Execute("INSERT INTO DefenseLevelData (level_id, wave_id, shield) VALUES (900, 1, 4)");
    // Wave 1 has a row, so its four shields are used and not the level's nine.
    EXPECT_EQ(DefenseLevelData::EnemysGroupsInfo(DefenseLevelData::GetLevelData(1)), "4个盾兵");
    // Wave 2 has no row and takes the level's villagers and cavalry. The level's nine shields are
    // not part of this force.
    EXPECT_EQ(DefenseLevelData::EnemysGroupsInfo(DefenseLevelData::GetLevelData(2)), "3个小兵,2个轻骑兵");
    EXPECT_EQ(DefenseLevelData::GetLevelData(2).dog, 1);
    // The plain query does not fall back on the level, so the dog that GetLevelData found is
    // missing here.
    EXPECT_EQ(DefenseLevelData::LevelDataSql(900, 2).dog, 0);
}

TEST_F(Army, Workers) {
    const int now = TimeHelper::GetTimeStamp10();
    struct Case {
        const char *what;
        int workers, since;
        float workload, amount;
        int made;
        float workloadLeft, progress;
    };
    // Work done is workers times seconds, added to the workload. Two workers in 25 seconds bring
    // 100 to 150, which makes two pieces of 60 and drops the remaining 30. In 20 seconds they
    // bring 50 to 90 of 100, a progress of 0.9. A start time of 0 means no work yet, not work
    // since 1970, and a start in the future must not subtract any.
    const Case cases[] = {
        {"two pieces and a rest that is lost", 2, now - 25, 100, 60, 2, 0, 0},
        {"part of a piece", 2, now - 20, 50, 100, 0, 90, 0.9f},
        {"nobody works", 0, now - 20, 50, 100, 0, 50, 0},
        {"no amount to divide by", 2, now - 20, 0, 0, 0, 0, 0},
        {"they have only just come", 2, 0, 0, 100, 0, 0, 0},
        {"the clock was set back", 2, now + 500, 50, 100, 0, 50, 0.5f},
    };
    const DefenceWeapon idle = DefenceWeapon::GetWeapons().front();
    for (const bool forOrder : {true, false}) {
        for (const Case &one : cases) {
            // Starting from the idle copy keeps one case's pieces out of the next, since the
            // workshop is stored anew for every case.
            DefenceWeapon shop = idle;
            shop.worker_num = one.workers;
            shop.work_at = one.since;
            shop.workload = one.workload;
            shop.work_amount = one.amount;
            shop.task_num = 1;
            DefenceWeapon::OnUpdate(shop);
            if (forOrder) DefenceWeapon::OnUpdateWorking(shop);
            else EmpHerb::OnUpdateWorking(shop);
            const DefenceWeapon stored = DefenceWeapon::GetWeapons().front();
            EXPECT_EQ(std::pair(stored.num, stored.num_tot), std::pair(one.made, one.made)) << one.what;
            EXPECT_EQ(std::pair(stored.workload, stored.progress), std::pair(one.workloadLeft, one.progress))
                << one.what;
            // The order asks for one piece, so the case that makes two fulfils it. The herb update
            // makes the same pieces but leaves the order's status alone.
            EXPECT_EQ(stored.task_status > 0, forOrder && one.made > 1) << one.what;
        }
    }
}

TEST_F(Army, ACrewThatLeavesHandsOverWhatItHasMade) {
    // Twenty workers for 160 seconds give 3200 units of work, enough for five pieces in the first
    // weapon shop and in the first gate shop. The pieces must be credited before the crew is set
    // to 0, or the work would be lost.
    for (const std::string table : {"DefenceWeapon", "DefenceGate"})
        Db().Execute("UPDATE " + table + " SET worker_num = 20, work_at = ? WHERE rowid = 1",
                     TimeHelper::GetTimeStamp10() - 160);
    std::vector<DefenceWeapon> weapons = DefenceWeapon::GetMfgWeapons();
    std::vector<DefenceGate> gates = DefenceGate::GetMfgGates();
    DefenceWeapon::OnWorkerRunAway(weapons);
    DefenceGate::OnWorkerRunAway(gates);
    for (const Workshop &shop : std::vector<Workshop>{DefenceWeapon::GetWeapons()[0], DefenceGate::GetGates()[0]})
        EXPECT_EQ(std::pair(shop.num, shop.worker_num), std::pair(5, 0)) << shop.name;
}

TEST_F(Army, WhatOneActivationGrants) {
    for (const Kind kind : {Kind::CannonGood, Kind::BowGood, Kind::ArmorRare, Kind::SwordEpic, Kind::GateGood})
        DefencePropAbility::Activation(kind);
    EXPECT_EQ(DefenceWeapon::GetWeapon(Kind::CannonGood)->num, 2);
    EXPECT_EQ(DefenceWeapon::GetWeapon3(3).front().type, Kind::CannonGood);
    EXPECT_EQ(DefenceBow::Get()->num, 6);
    EXPECT_EQ(DefenceArmour::GetArmour(2)->num, 6);
    EXPECT_EQ(DefenceGate::GetGate()->num, 3);
    // The check passes although 999 of kind 101, the eggs, are asked for, so that entry does not
    // hold the battle back.
    EXPECT_TRUE(DefenseLevel::StartCheck(DefenseLevel::ParseRequireItems(1000, "30103=3&30702=2&101=999")));
    EXPECT_FALSE(DefenseLevel::StartCheck(DefenseLevel::ParseRequireItems(1000, "30501=1")));
    // Each Get hands out a sword, the best first. The epic grant lasts for three, and the fourth
    // call falls back to level 0, of which 998 then stay idle.
    for (const int level : {4, 4, 4, 0}) EXPECT_EQ(DefenceSword::Get(0)->level, level);
    EXPECT_EQ(DefenceSword::GetSword(0)->idle, 998);
}

TEST_F(Army, StocksStopAtNothing) {
    DefenceSoldier::Init();
    DefenceSoldier::Activation(Kind::PeopleSoldier);
    DefenceSoldier::Deploy();
    EXPECT_EQ(DefenceSoldier::Num(), 0);
    DefenceFarmer::Init();
    // Three deaths are more than either stock can bear; the counts must stop at 0 and not turn
    // negative.
    for (int death = 0; death < 3; ++death) {
        DefenceSoldier::Delete();
        DefenceFarmer::Delete();
    }
    EXPECT_EQ(DefenceSoldier::GetData().num, 0);
    EXPECT_EQ(DefenceFarmer::Data()->num, 0);

    DefencePropAbility::NatureAbility(Kind::NaturePowerWind, 7);
    EXPECT_EQ(DefencePropAbility::WindNum(), 0) << "it is still locked";
    DefencePropAbility::PropAbilityActivation(Kind::NaturePowerWind);
    // The seven winds offered while locked are not kept. Unlocking gives three, so the uses leave
    // 2, 1 and 0, and a fourth use stays at 0.
    for (const int left : {2, 1, 0, 0}) EXPECT_EQ(DefencePropAbility::WindUsed(), left);
}

TEST_F(Army, LandBearsWhatIsHeldMostOften) {
    EXPECT_EQ(DefencePropAbility::GetLandBlockType(), Kind::Empty);
    ModeServices::activateAbility(Kind::Treasure);
    ModeServices::activateAbility(Kind::PlantFlower);
    DefencePropAbility::NatureAbility(Kind::PlantFlower, 3);
    int flowers = 0;
    for (int draw = 0; draw < 1000; ++draw) flowers += DefencePropAbility::GetLandBlockType() == Kind::PlantFlower;
    // Flowers should win three draws in four. For 1000 independent draws the standard deviation is
    // about 14, so a margin of 50 rarely fails by chance.
    EXPECT_NEAR(flowers, 750, 50);
}

TEST_F(Army, TheGuardsSwordRisesStepByStep) {
    // Without a sword there is nothing to upgrade, which the price reports as -1, and the attack
    // uses 10 in place of a sword's.
    EXPECT_EQ(EmpGuarder::GetSwordPrice(), -1);
    EXPECT_EQ(EmpGuarder::Atk(), 10 * EmpGuarder::Data().atk);
    DefencePropAbility::Activation(Kind::SwordNormal);
    for (int step = 0; step < 101; ++step) EmpGuarder::OnUpgradeSword();
    const DefenceSword sword = *DefenceSword::GetSword(1);
    EXPECT_EQ(EmpGuarder::GetSwordLv(), 101);
    EXPECT_EQ(EmpGuarder::Atk(), EmpGuarder::GetData().atk * (sword.atk + 5 * 101));
    // Attack gains 5 per step, 505 after 101 steps, but the price has risen by a single increase.
    EXPECT_EQ(EmpGuarder::GetSwordPrice(), sword.price + sword.increase);
}

TEST_F(Army, EveryStepStrengthensTheGuardAndNoGrantWeakensHim) {
    for (const Kind kind : {Kind::SwordNormal, Kind::ArmorNormal}) DefencePropAbility::Activation(kind);
    constexpr int StepsOfAllLevels = 600;
    // The loop runs 601 times, one step past the 600, so the upgrade beyond the last level is
    // tried too. Grade changes on the way must not lower attack or health, and every grade reached
    // needs its row.
    for (int step = 0; step <= StepsOfAllLevels; ++step) {
        const float attack = EmpGuarder::Atk(), health = EmpGuarder::Def();
        EmpGuarder::OnUpgradeSword();
        EmpGuarder::OnUpgradeArmour();
        ASSERT_GT(EmpGuarder::Atk(), attack) << step;
        ASSERT_GT(EmpGuarder::Def(), health) << step;
        ASSERT_TRUE(DefenceSword::GetSword(EmpGuarder::SwordGrade())) << step;
    }
    const float attack = EmpGuarder::Atk(), health = EmpGuarder::Def();
    // Granting the plain sword and armour again must not replace the better ones he already wears.
    for (const Kind kind : {Kind::SwordNormal, Kind::ArmorNormal}) DefencePropAbility::Activation(kind);
    EXPECT_EQ(std::pair(EmpGuarder::Atk(), EmpGuarder::Def()), std::pair(attack, health));
}

}  // namespace
