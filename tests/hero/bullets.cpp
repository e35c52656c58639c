// What the monsters' shots do to the hero, and what his weapons and abilities do to them.
#include "BattleTest.h"

#include "engine/format.h"
#include "foundation/util/AppConstant.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/equipment/EquipmentRadiationPulse.h"
#include "hero/monsters/BlockFlyWeapon.h"
#include "hero/monsters/BlockFlyWeaponArrow.h"
#include "hero/weapons/BlockWepon.h"

namespace {

using enum HeroWeaponType;

// Prefab names that Throw hands to Make. The first test throws each of them twice, once unopposed
// and once against a pulse, so a name added here gets both runs.
constexpr const char *Kinds[] = {"HeroFlySpear",    "HeroFlyArrow",    "HeroFlyShortSword", "HeroFlyDagger",
                                 "HeroFlyIronBall", "HeroFlyShield",   "HeroFlyDart",       "HeroFlySuriken",
                                 "HeroFlyMachete",  "HeroFlyFireball", "HeroLobbedArrow",   "HeroBossAxe"};

// A battle without waves, in which the hero has no weapon.
class Bullets : public BattleTest {
protected:
    // The two hooks are cleared before the base class sets up, so that whatever it starts finds
    // them empty already.
    void SetUp() override {
        MonsterHooks::init.Clear();
        WeaponHooks::showOwn.Clear();
        BattleTest::SetUp();
        RunFrames(2);
    }

    // Carries out a line of a script.
    static void Do(const std::string &line) { RunToEnd(ScriptLine(line)); }

    // A monster's shot that flies from a place at the hero, or stands still without a speed.
    static Ref<BlockFlyWeapon> Throw(std::string_view kind, Vec2 place, float speed = 0) {
        // The angle is taken once, from the place to where the hero stands at launch. A hit of 7
        // leaves 193 of 200 health, which is enough for the tests that look for any loss.
        const Ref<BlockFlyWeapon> shot = Make<BlockFlyWeapon>(kind);
        shot->Launch(place, BlockFlyWeapon::AngleToHero(place));
        shot->leastSpeed = shot->speed = speed;
        shot->atk = 7;
        shot->td = 60;
        // Kinds with an arrow part have to be set off by Shooting as well. Without a speed this is
        // left out, so that the shot stays where it was put.
        if (const auto arrow = shot->Get<BlockFlyWeaponArrow>(); arrow && speed > 0) arrow->Shooting({});
        return shot;
    }

    // A sturdy monster that stands at a place.
    static Ref<BaseHeroBlock> Stand(Vec2 place) {
        // The last two numbers are health and speed. With 100000 health the cow outlasts every
        // blow here, and hp below that shows that something has hit it. Taking back() relies on
        // the newest monster being last in the list.
        Do(Format("monster add AnimalCow {0} {1} 100000 0", place.x, place.y));
        RunFrames(2);
        return MonstersHelper::MonsterBlocks().back();
    }
};

// At a steady 4 units a second a shot has flown 3.2 of its 5 units after 0.8 s, so an unopposed
// one must still be there. The further 1.6 s are enough for it to arrive.
TEST_F(Bullets, EveryKindHurtsTheHeroUnlessAPulseMeetsIt) {
    for (const char *kind : Kinds) {
        for (const bool pulses : {false, true}) {
            // Health is filled up in each round, or the loss from the round before would count as
            // a hit in this one.
            Do("hero health 200");
            const Ref<BlockFlyWeapon> shot = Throw(kind, {5, 0}, 4);
            RunSeconds(0.2);
            if (pulses) EquipmentRadiationPulse::Show(1);
            RunSeconds(0.6);
            EXPECT_EQ(bool(shot), !pulses) << kind;
            RunSeconds(1.6);
            EXPECT_EQ(HeroUser::CurrentHp() < 200, !pulses) << kind;
            Do("monster stop");
            RunSeconds(0.2);
        }
    }
}

TEST_F(Bullets, EachShotOfTheHeroHasItsRule) {
    // What a shot of the hero shows after meeting a spear: spentHits is the expected bp, ends says
    // that the shot itself is over, and destroys that the spear is gone. QLD at level 1 counts one
    // hit, lives on and destroys the spear.
    const struct {
        const char *prefab;
        HeroWeaponType type;
        int level, spentHits = 0;
        bool ends = false, destroys = false;
    } cases[] = {
        {"BlockWeponYTJ", YTJ, 1},
        {"BlockWeponYTJSuper", YTJ, 6},
        {"BlockWeponHDD", HDD, 1},
        {"BlockWeponFXQ", FXQ, 1},
        {"BlockWeponKLJ", KLJ, 1},
        {"BlockWeponPLH", PLH, 1},
        {"BlockWeponKTY", KTY, 1},
        {"BlockWeponKTYSuper", KTY, 6},
        {"BlockWeponDHB", DHB, 1},
        {"BlockWeponRYH", RYH, 1},
        {"BlockWeponYLZ3", YLZ, 3},
        {"BlockWeponDLH", DLH, 1},
        {"BlockWeponKMD", KMD, 1},
        {"BlockWeponZGN", ZGN, 1},
        {"BlockWeponXYJSuper", XYJ, 6},
        {"BlockWeponPGF", PGF, 5},
        {"BlockWeponPGFSuper", PGF, 6, 0, false, true},
        {"BlockWeponQLD", QLD, 1, 1, false, true},
        {"BlockWeponCYJ", CYJ, 1, 1},
        {"BlockWeponBPD", BPD, 1, 1},
        {"BlockWeponBPD", BPD, 6, 0, true},
        {"BlockWeponDLHPetal", DLH, 1, 0, true},
    };
    for (const auto &one : cases) {
        SCOPED_TRACE(Format("{0} {1}", one.prefab, one.level));
        // The spear stands on the very spot where the hero's shot is created, so they touch at
        // once and four frames suffice.
        const Ref<BlockFlyWeapon> spear = Throw("HeroFlySpear", {4, 0});
        RunSeconds(0.2);
        const Ref<BlockWepon> shot = BlockWepon::Create(
            one.prefab, HeroWeapon::GetHeroWeapon(one.type, HeroWeaponLevelType(one.level)), {{4, 0}, 90});
        RunFrames(4);
        EXPECT_EQ(!spear, one.destroys);
        // A shot that has ended may be gone or only marked with isDeath. A shot that is gone reads
        // as 0 hits below, which is why the rows with ends expect 0.
        EXPECT_EQ(!shot || shot->isDeath, one.ends);
        EXPECT_EQ(shot ? shot->bp : 0, one.spentHits);
        if (spear) Destroy(spear->object);
        for (const Ref<Object> &left : FindAllTagged(AppConstant::TagHeroWeapon)) Destroy(left);
    }
}

// The spear stands on the straight line to the cow at 6, so the cow can lose health only if the
// seals pass the spear, which must also survive.
TEST_F(Bullets, SealsFlyThroughASpearToTheirMonster) {
    const Ref<BaseHeroBlock> monster = Stand({0, 6});
    const Ref<BlockFlyWeapon> spear = Throw("HeroFlySpear", {0, 2.5f});
    Do("arms only KTY 3");
    RunSeconds(2.5);
    EXPECT_TRUE(spear);
    EXPECT_LT(monster->hp, 100000);
}

TEST_F(Bullets, ShieldsAndBladeKnockThemDownButTheHalberdDoesNot) {
    for (const HeroWeaponType type : {FTJ, YYD, QLD}) {
        const Ref<BlockFlyWeapon> spear = Throw("HeroFlySpear", {2.56f, 0});
        Do(Format("arms only {0} 1", EnumName(type)));
        RunSeconds(4);
        EXPECT_EQ(bool(spear), type == FTJ) << EnumName(type);
        if (spear) Destroy(spear->object);
    }
}

// A try every 0.2 s puts the seventh about 1.9 s after the first pulse, still too early. The last
// call comes after about 2.7 s and works, so refused tries do not begin the two seconds anew.
TEST_F(Bullets, APulseHitsOnlyWithItsWaveAndRefusesAnotherForTwoSeconds) {
    EquipmentRadiationPulse::Show(1);
    RunSeconds(0.7);
    // The monster and the spear are placed only when the first wave has stopped. From then on,
    // damage could come only from a pulse that should have been refused.
    EXPECT_FALSE(EquipmentRadiationPulse::Get()->area->IsRunning());
    const Ref<BaseHeroBlock> monster = Stand({2.5f, 0});
    const Ref<BlockFlyWeapon> spear = Throw("HeroFlySpear", {-2.5f, 0});
    for (int tries = 0; tries < 7; ++tries) {
        EquipmentRadiationPulse::Show(1);
        RunSeconds(0.2);
    }
    RunSeconds(0.6);
    EXPECT_EQ(monster->hp, 100000);
    EXPECT_TRUE(spear);

    EquipmentRadiationPulse::Show(1);
    RunSeconds(0.6);
    EXPECT_LT(monster->hp, 100000);
    EXPECT_FALSE(spear);
}

}  // namespace
