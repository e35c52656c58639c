// The hero's records and formulas, without a battle.
#include "data/DBController.h"
#include "data/player/Player.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "engine/time.h"
#include "hero/data/DataHooks.h"
#include "hero/data/HeroDevelopmentMaster.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroLevelData.h"
#include "hero/data/HeroLevelIdiom.h"
#include "hero/data/HeroRegion.h"
#include "hero/data/HeroUser.h"
#include "hero/data/HeroUserEquipmentHelper.h"
#include "hero/data/HeroUserHelper.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;
using namespace Orvane::Game::Lumbrell::Hero;

namespace {

// Works on the hero's tables and formulas in a scene without a battle. The tests put pieces,
// levels or server replies in through the same calls as the game, then read them back through the
// static helpers. Replaced hooks stand in for the abilities that a battle would supply.
class HeroRecords : public SceneTest {
protected:
    // Stores a piece at a level under a server id.
    static HeroEquipment Own(int id, int code, int lv = 1) {
        HeroEquipment piece;
        piece.id = id;
        piece.type = BlockPropType(code);
        piece.quality_type = BaseBlockPropTypeHelper::GetQualityType(piece.type);
        HeroEquipment::Add(piece, lv);
        // The piece is read back by its id, because the record built here has only an id, a type
        // and a quality. Values such as atk and hp, which the tests calculate with, come from the
        // stored one.
        return *HeroEquipment::GetHeroEquipmentById(id);
    }
};

TEST_F(HeroRecords, WornPiecesAddTheirValuesWithQualityAndTalent) {
    EXPECT_FLOAT_EQ(HeroUser::BaseAtkValue(), HeroUser::Atk() + 10);
    HeroEquipment blade = Own(1, 80036), helmet = Own(2, 80217), armour = Own(3, 80154), laterBlade = Own(4, 80042);
    for (HeroEquipment *piece : {&blade, &helmet, &armour})
        EXPECT_TRUE(HeroUserEquipmentHelper::OnEquipmentUse(*piece));
    // The laterBlade is refused while the other three are worn, so its attack must be missing from
    // the sum below.
    EXPECT_FALSE(HeroUserEquipmentHelper::OnEquipmentUse(laterBlade));
    EXPECT_FLOAT_EQ(HeroUserEquipmentHelper::EquipmentAtk(), (blade.atk + helmet.atk) * 1.5f);
    HeroDevelopmentMaster::Activated(DevelopmentMasterType::EquipmentUp);
    // Both factors are multiplied onto the armour alone and not onto the hero's own health. An
    // armour with 100 would add 100 * 1.05 * 1.15 = 120.75.
    EXPECT_FLOAT_EQ(HeroUserHelper::GetHp(), HeroUser::Hp() + armour.hp * 1.05f * 1.15f);
    HeroUser::SelectedHero(HeroPlayerType::LvBu);
    // What is worn belongs to the hero who wears it, so another hero begins with nothing.
    EXPECT_FLOAT_EQ(HeroUserEquipmentHelper::EquipmentHp(), 0);
}

TEST_F(HeroRecords, TheRedPointPrefersABetterPieceToAnUpgrade) {
    HeroEquipment worn = Own(1, 80035, 4);
    // Nothing is worn yet, so the piece in the bag is worth putting on.
    EXPECT_EQ(HeroEquipment::CheckEquipmentsStatus(), HeroUpgradeType::Equippable);
    HeroUserEquipmentHelper::OnEquipmentUse(worn);
    // A later family or a lower quality is not better, but what lies in the bag can be raised.
    Own(2, 80034, 30);
    Own(4, 80042);
    Own(5, 80034);
    EXPECT_EQ(HeroEquipment::CheckEquipmentsStatus(), HeroUpgradeType::Empty);
    HeroEquipment::Add(BlockPropType::DPWeapon, 1);
    // With one DPWeapon in the bag the worn piece can be raised, and nothing better lies there to
    // come before that.
    EXPECT_EQ(HeroEquipment::CheckEquipmentsStatus(), HeroUpgradeType::Upable);
    // The same piece one level above the worn one is better. It wins over the upgrade, which is
    // still possible.
    Own(3, 80035, 5);
    EXPECT_EQ(HeroEquipment::CheckEquipmentsStatus(), HeroUpgradeType::Equippable);
}

TEST_F(HeroRecords, TheServersPiecesReplaceOursWhollyOrNotAtAll) {
    HeroEquipments reply;
    // Own also stores the pieces it returns. With the third one below, three rows exist before the
    // reply of two replaces them.
    reply.lists = {Own(1, 80032), Own(2, 80315)};
    Own(3, 80152);
    // The trigger lets the first piece of the reply in and fails on the second. The update is then
    // half done, and only a full rollback brings the count back to three.
    DBController::DB().Execute("CREATE TEMP TRIGGER full BEFORE INSERT ON HeroEquipment WHEN new.id = 2 BEGIN SELECT "
                               "RAISE(ABORT, 'disk full'); END");
    HeroEquipments::Update(reply);
    EXPECT_TRUE(Logged("disk full"));
    EXPECT_EQ(HeroEquipment::GetAllHeroEquipments().size(), 3u);
    DBController::DB().Execute("DROP TRIGGER full");
    HeroEquipments::Update(reply);
    EXPECT_EQ(HeroEquipment::GetAllHeroEquipments().size(), 2u);
    EXPECT_EQ(HeroEquipment::GetHeroEquipmentById(2)->gps, 3);
}

TEST_F(HeroRecords, FormulasKeepTheirFloorsAndFactors) {
    using Stats = HeroUserHelper;
    Stats::modifiers.cdr = 0.9f;
    Stats::modifiers.bp = 2;
    Stats::modifiers.atk = 0.5f;
    // Cut by nine tenths, a cooldown of 2 would come to 0.2, but the floor holds it at 0.66.
    EXPECT_FLOAT_EQ(Stats::GetRealCd(2), 0.66f);
    // A bp of 0 becomes -1 and the modifier is not added, while 1 becomes 1 + 2 = 3.
    EXPECT_EQ(Stats::GetRealBp(0), -1);
    EXPECT_EQ(Stats::GetRealBp(1), 3);
    HeroUser::SetRepelEffectSpeed(1.5f);
    EXPECT_FLOAT_EQ(Stats::GetRealRe(), 1.5f * 2.5f);
    StatHooks::isSuperMan.Replace([] { return true; });
    StatHooks::cloakAtkUpRate.Replace([] { return 0.3f; });
    EXPECT_FLOAT_EQ(Stats::GetRealCd(9), 0.666f);
    // The argument 3, 1.5 from the attack modifier, 1.3 from the cloak and 2 from the super man
    // state are multiplied, which makes 11.7 times the base value.
    EXPECT_FLOAT_EQ(Stats::GetRealAtk(HeroWeaponType::YYD, 3), HeroUser::BaseAtkValue() * 3 * 1.5f * 1.3f * 2);
}

TEST_F(HeroRecords, KillsCountByThePlayDayOfTheMoment) {
    int abilities = 0;
    StatHooks::killed.Replace([&] { ++abilities; });
    // The hook is called once within 399 kills and again at the 400th. The count behind it goes on
    // over the change of day and the revive, while kill_d begins anew and stands at 1.
    for (int kill = 0; kill < 399; ++kill) HeroUser::AddKilled(1);
    EXPECT_EQ(abilities, 1);
    WallClock::Set(WallClock::Now() + 24 * 3600);
    HeroUser::Revive(0.5f);
    HeroUser::AddKilled(1);
    EXPECT_EQ(abilities, 2);
    EXPECT_EQ(HeroUser::Data().kill_d, 1);
}

TEST_F(HeroRecords, OtherModesDoNotSaveOldValuesOverTheHero) {
    // Player is loaded before the health changes and so holds an old value. Its Update must not
    // write that over the 777.
    Player::Init();
    HeroUser::Set(&HeroUser::hp, 777);
    Player::Update();
    EXPECT_EQ(HeroUser::GetData().hp, 777);
}

TEST_F(HeroRecords, TalentsComeFromTheServerAndDropsHaveLimits) {
    HeroDevelopmentMaster server;
    server.drop_gold = server.weapon_up = server.player_spdup = server.player_spdmax = 1;
    HeroDevelopmentMaster::SyncData(server);
    // Reads the talents afresh after the reply was taken over, so the checks below see what was
    // stored.
    HeroDevelopmentMaster::Reset();
    EXPECT_TRUE(HeroDevelopmentMaster::IsWeaponUp());
    EXPECT_EQ(HeroUser::PlayerSpdup(), 3);
    int drops = 0;
    // So many tries leave nothing to chance: the drops come to their limit of 11, and after that
    // the call returns false.
    for (int kill = 0; kill < 5000; ++kill) drops += HeroDevelopmentMaster::IsDropGold();
    EXPECT_EQ(drops, 11);
}

TEST_F(HeroRecords, TheServersCopyShapesTheRunButIsNeverSaved) {
    // The run's copy begins with upg_change at 0, whatever the table holds, and the last check
    // makes sure that this 0 is not saved over the stored value.
    HeroLevel::Init(1);
    EXPECT_EQ(HeroLevel::CurrentLevelData()->upg_change, 0);
    const HeroLevel shipped = *HeroLevel::GetLevel(1);
    HeroLevel copy = shipped;
    copy.exp = copy.exp_base = 10;
    copy.exp_incr = 5;
    copy.exp_uprate = 0.1f;
    copy.duration = 0.5f;
    HeroLevel::SetCache(copy);
    // The length of the level is not taken from the server's copy, which says 0.5 here.
    EXPECT_EQ(HeroLevel::Time(), shipped.duration);
    // After n level-ups the bar needs 10 + 5n * 1.1^(n - 1): 10 + 5 = 15, then 10 + 10 * 1.1 = 21,
    // then 10 + 15 * 1.21 = 28.15. Each round adds exactly what the bar asks for, and so gives one
    // level-up.
    for (const float need : {15.f, 21.f, 28.15f}) {
        HeroLevel::AddExpCur(HeroLevel::Exp());
        EXPECT_FLOAT_EQ(HeroLevel::Exp(), need);
    }
    HeroLevel::AddExpCur(1e6);
    // By the same formula the 14th bar needs only about 252, so 1e6 would pay for far more. The
    // number of level-ups is therefore limited, not the experience.
    EXPECT_EQ(HeroLevel::UpgradeNum(), 14);
    HeroLevel::CurrentLevelData()->kill_total = 9;
    // Update saves what the run has achieved, such as the kills, but not the curve that came with
    // the server's copy.
    HeroLevel::Update();
    EXPECT_EQ(HeroLevel::GetLevel(1)->kill_total, 9);
    EXPECT_EQ(HeroLevel::GetLevel(1)->exp_base, shipped.exp_base);
    EXPECT_EQ(HeroLevel::GetLevel(1)->upg_change, shipped.upg_change);
}

TEST_F(HeroRecords, AWaveIsTheLatestRowsAndKeepsItsTicks) {
    HeroLevel::Init(1);
    // Monsters returns pointers to the cached rows, so a tick written here has to be there at the
    // next call. The spawning relies on that.
    HeroLevelEnemy::Monsters().at(0)->tick = 7;
    EXPECT_EQ(HeroLevelEnemy::Monsters().at(0)->tick, 7);
    // Nothing starts at time 0, so the wave is empty at first. At 30 both rows with the latest
    // start count, in the order given, and the row from 20 is over.
    HeroLevelEnemy::SetCache({{.lv = 1, .time_st = 30, .max = 1}, {.lv = 1, .time_st = 20}, {.lv = 1, .time_st = 30}});
    EXPECT_TRUE(HeroLevelEnemy::Monsters().empty());
    HeroUser::AddTime(30);
    ASSERT_EQ(HeroLevelEnemy::Monsters().size(), 2u);
    EXPECT_EQ(HeroLevelEnemy::Monsters()[0]->max, 1);
    HeroLevel::Init(1);
    EXPECT_EQ(HeroLevelEnemy::GetLevelEnemys(1).at(0)->tick, 0);
}

TEST_F(HeroRecords, WinsAndTheServersListOpenLevelsAndRegions) {
    HeroLevel::Init(3);
    HeroLevel::OnGameSuccess();
    EXPECT_FALSE(HeroLevel::IsPassed()) << "the result still has to pay the first pass";
    EXPECT_EQ(HeroLevel::BestLevelId(), 3);
    // Winning level 3 unlocks the next level and the region that follows, but not the one after
    // that.
    EXPECT_EQ(HeroLevel::GetLevel(4)->locked, 0);
    EXPECT_EQ(HeroRegion::GetRegion(RegionType::JiZhou)->status, 1);
    EXPECT_LT(HeroRegion::GetRegion(RegionType::YanZhou)->status, 0);

    HeroLevelDatas server;
    // These rows hold only a status and a number. They have to be merged into the shipped levels,
    // so level 1 keeps its duration, and the unknown level 999 must not be added.
    server.lists = {{.status = 1, .lv = 1}, {.status = 1, .lv = 12}, {.status = 1, .lv = 999}};
    HeroLevelDatas::Update(server);
    EXPECT_GT(HeroLevel::GetLevel(1)->duration, 0);
    EXPECT_EQ(HeroLevel::GetLevel(2)->locked, 0);
    EXPECT_EQ(HeroRegion::GetRegion(RegionType::YanZhou)->status, 1);
    EXPECT_FALSE(HeroLevel::Init(999));
}

}  // namespace
