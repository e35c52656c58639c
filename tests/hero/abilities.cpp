// What the worn pieces do in a battle without waves or weapons.
#include "BattleTest.h"

#include "engine/format.h"
#include "hero/battle/BaseHeroBlock.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/BattleLog.h"
#include "hero/data/DataHooks.h"
#include "hero/data/HeroDevelopmentMaster.h"
#include "hero/data/HeroUserHelper.h"

namespace {

// Plays battles in chosen pieces and checks what these change, mostly by asking AbilityHooks and
// StatHooks instead of looking at the scene. SetUp takes the place of the one in BattleTest and
// begins no battle; Wear does that, so a test calls it first, and again for a new battle. Events
// such as kills, a carrier's death or a touching cow are then brought about by hand. Time is run
// between them because many of the effects last some seconds.
class Worn : public BattleTest {
protected:
    void SetUp() override {
        // Emptied before a battle can begin, so that waves and weapons add no kills or damage to
        // the sums compared below.
        MonsterHooks::init.Clear();
        WeaponHooks::showOwn.Clear();
        ScreenHooks::showOffer.Clear();
        Enter("HeroMain");
    }

    // Begins a battle with these pieces on.
    static void Wear(const std::string &codes) {
        Do("ability wear " + codes);
        Begin(1);
        RunFrames(2);
        // Set again for each battle: with a chance below zero, the hero's own criticals stay out
        // of exact sums such as two base attacks.
        HeroUser::Data().crit = -1;
    }

    // Carries out a line of a script.
    static void Do(const std::string &line) { RunToEnd(ScriptLine(line)); }

    // What is left of a hit of 100.
    static float Taken(HeroBlockType attacker = HeroBlockType::Monster) {
        // Asking is itself a hit for the pieces, so the number and order of calls matter: the same
        // question can give 100 and then 80.
        return AbilityHooks::damageTaken(100, attacker, HeroBlockSubType::Empty);
    }

    // The walking speed of a hero whose own is 10.
    static float Speed() { return AbilityHooks::walkingSpeed(10); }

    // A sturdy monster that stands at a distance from the hero.
    static Ref<BaseHeroBlock> Target(float distance) {
        Do(Format("monster add AnimalCow {0} 0 100000 0", distance));
        RunFrames(2);
        // The newest monster is taken to be the last in the list, once two frames have let it
        // appear.
        return MonstersHelper::MonsterBlocks().back();
    }
};

TEST_F(Worn, KillsGatherUpToTheCapOfTheQualityAndOnlyForOneBattle) {
    const struct {
        const char *pieces;
        float cooldown, attack;
    } cases[] = {
        {"80224 80334", 0, 0}, {"80225 80335", 0.1f, 0}, {"80226 80336", 0.3f, 0.3f}, {"80227 80337", 0.3f, 0.3f}};
    for (const auto &[pieces, cooldown, attack] : cases) {
        Wear(pieces);
        // From the second row on, this also shows that nothing is left of the battle before.
        EXPECT_EQ(StatHooks::cdrRate(), 0) << pieces;
        // Twenty rounds make 4000 kills, enough to reach the caps, so the exact number of kills
        // does not matter.
        for (int step = 0; step < 20; ++step) HeroUser::AddKilled(200);
        EXPECT_FLOAT_EQ(StatHooks::cdrRate(), cooldown) << pieces;
        EXPECT_FLOAT_EQ(StatHooks::cloakAtkUpRate(), attack) << pieces;
    }
    Enter("HeroMain");
    EXPECT_EQ(StatHooks::cdrRate(), 0);
}

TEST_F(Worn, TheExtraRewardLastsFromACarriersDeathToTheNextHit) {
    Wear("80255 80556 80195");
    // Low health leaves room for the 3% that is healed in the next three seconds.
    HeroUser::UpdateCurrentHp(10);
    AbilityHooks::carrierKilled();
    EXPECT_FLOAT_EQ(StatHooks::helmetAtkUp(10), 12);
    EXPECT_FLOAT_EQ(Speed(), 13);
    EXPECT_FLOAT_EQ(StatHooks::cdrRate(), 0.3f);
    RunSeconds(3.1);
    EXPECT_NEAR(HeroUser::CurrentHp(), 10 + HeroUserHelper::GetHp() * 0.03f, 0.01);
    // This one hit ends the reward: attack falls from 12 back to 10, speed from 13 to 10, and the
    // cooldown rate to 0.
    Taken();
    EXPECT_FLOAT_EQ(StatHooks::helmetAtkUp(10), 10);
    EXPECT_FLOAT_EQ(Speed(), 10);
    EXPECT_EQ(StatHooks::cdrRate(), 0);
}

TEST_F(Worn, HitsAreWeakenedByArmourBracerAndBoots) {
    Wear("80156");
    EXPECT_EQ(Taken(), 100);
    // Nothing is left of the first bullet, and ten more of each later one: 30 of shot 3, and the
    // whole 100 from shot 10 on.
    for (int shot = 0; shot < 12; ++shot)
        EXPECT_NEAR(Taken(HeroBlockType::MonsterBullet), std::min(shot * 10, 100), 0.01);

    Wear("80446 80545");
    EXPECT_FLOAT_EQ(Speed(), 12);
    EXPECT_FLOAT_EQ(Taken(), 100);
    // The second hit is a fifth weaker than the first. At a health of 1 another fifth goes, 100 *
    // 0.8 * 0.8 = 64, and the extra speed is gone.
    EXPECT_FLOAT_EQ(Taken(), 80);
    HeroUser::UpdateCurrentHp(1);
    EXPECT_FLOAT_EQ(Taken(), 64);
    EXPECT_FLOAT_EQ(Speed(), 10);

    Wear("80162 80412 80526");
    HeroUser::AddKilled(200);
    // The pause is longer than the effect, which is over after 5.1 seconds of play. That it still
    // works afterwards shows that its clock stands still meanwhile.
    Do("tap pause");
    RunSeconds(6);
    Do("tap continue");
    EXPECT_EQ(Taken(HeroBlockType::MonsterBullet), 0);
    EXPECT_FLOAT_EQ(Speed(), 13);
    RunSeconds(5.1);
    EXPECT_EQ(Taken(HeroBlockType::MonsterBullet), 100);
}

TEST_F(Worn, TheMadWarriorThenTheArmourSaveHimOnceEach) {
    Wear("80186");
    HeroDevelopmentMaster::Data().mad_warrior = 1;
    const float speed = PlayerController::PlayerSpeed();
    Do("battle blow 99999");
    // The first rescue still protects him at 3.8 seconds. The further 0.3 let that run out, so
    // that the second blow really calls for the armour.
    RunSeconds(3.8);
    EXPECT_TRUE(AbilityHooks::isInvincible());
    RunSeconds(0.3);
    Do("battle blow 99999");
    EXPECT_EQ(HeroUser::CurrentHp(), HeroUserHelper::GetHp());
    EXPECT_FLOAT_EQ(PlayerController::PlayerSpeed(), speed * 1.1f);
    // Both rescues are used up by now, so the same blow ends the battle.
    Do("battle blow 99999");
    EXPECT_EQ(GameController::Status(), GameStatus::GameoverFailed);
}

TEST_F(Worn, ShieldsWaitForAContact) {
    Wear("80425");
    HeroUser::AddKilled(200);
    RunSeconds(4);
    EXPECT_TRUE(Find("EquipmentShieldFistJE(Clone)"));
    // A cow at 1.4 is near enough to touch the hero, which uses up the shield that four seconds
    // alone did not.
    Target(1.4f);
    EXPECT_FALSE(Find("EquipmentShieldFistJE(Clone)"));

    Wear("80426");
    HeroUser::AddKilled(200);
    RunSeconds(4);
    EXPECT_FALSE(AbilityHooks::isLongDefenseShield());
    Target(1.4f);
    // The defence counts from the contact and not from the kills: it still holds after 2.8 seconds
    // and is over after 3.1.
    RunSeconds(2.8);
    EXPECT_TRUE(AbilityHooks::isLongDefenseShield());
    RunSeconds(0.3);
    EXPECT_FALSE(AbilityHooks::isLongDefenseShield());
}

TEST_F(Worn, ACarrierDuringTheSuperManQueuesOneShield) {
    Wear("80456");
    AbilityHooks::carrierKilled();
    // The cow goes right after its touch, or it would set off the queued shield as soon as that
    // appears.
    Destroy(Target(1.4f)->object);
    EXPECT_FLOAT_EQ(Speed(), 20);
    AbilityHooks::carrierKilled();
    RunSeconds(5.1);
    EXPECT_FALSE(StatHooks::isSuperMan());
    Destroy(Target(1.4f)->object);
    EXPECT_TRUE(StatHooks::isSuperMan());
    RunSeconds(5.1);
    // Two carriers gave two shields, and both are spent, so no third may be waiting.
    EXPECT_FALSE(Find("EquipmentShieldFistYH(Clone)"));
}

TEST_F(Worn, TheLogTellsOfTheHelmetAndOfTheShields) {
    Wear("80255 80456");
    std::string log;
    BattleLog::isShown = true;
    BattleLog::write.Replace([&log](const std::string &line) { log += line + "\n"; });
    AbilityHooks::carrierKilled();
    StatHooks::helmetAtkUp(10);
    for (int contacts = 0; contacts < 2; ++contacts) Destroy(Target(1.4f)->object);
    RunSeconds(5.1);
    // Parts of the whole log are looked for, so other lines between them do no harm.
    for (const char *line :
         {"HelmetSJPerfect-圣洁头盔+20%", "永恒冲击波护盾开启", "冲击波护盾被击中time=4.9", "永恒护盾冲击波结束"})
        EXPECT_NE(log.find(line), std::string::npos) << line << " is not in\n" << log;

    Wear("80162 80425");
    // Without this, the shock waves of the first battle would be found by the search that must
    // find none.
    log.clear();
    HeroUser::AddKilled(200);
    Target(1.4f);
    EXPECT_EQ(log.find("冲击波"), std::string::npos) << "a plain shield has no shock wave: " << log;
}

TEST_F(Worn, ACircleHitsOnceForEachEntry) {
    Wear("80236 80326");
    const Ref<BaseHeroBlock> cow = Target(2.2f);
    const float blow = HeroUser::BaseAtkValue() * 2;
    // The collider changes its kind while the cow stays inside, which must not count as a new
    // entry.
    for (const bool isTrigger : {true, false}) {
        cow->cd2d->SetTrigger(isTrigger);
        RunFrames(4);
    }
    EXPECT_NEAR(cow->hpOriginal - cow->hp, blow, 0.1);
    // Out to 6 and back to 2.2 is a real second entry, which brings the loss to four base attacks.
    for (const float distance : {6.f, 2.2f}) {
        cow->SetPosition({distance, 0});
        RunFrames(4);
    }
    EXPECT_NEAR(cow->hpOriginal - cow->hp, blow * 2, 0.1);
}

TEST_F(Worn, OnlyAWeaponsKillRaisesABombAndAReusedOneHitsAgain) {
    Wear("80355");
    const Ref<BaseHeroBlock> cow = Target(4);
    // The kill by a Bomb must raise nothing. The two by YYD cost the cow 1.3 base attacks each,
    // 2.6 together, and the second shows that a used bomb hits again.
    for (const auto killer : {HeroWeaponType::Bomb, HeroWeaponType::YYD, HeroWeaponType::YYD}) {
        AbilityHooks::targetKilled(killer, HeroBlockType::Monster, cow->Position());
        RunSeconds(0.7);
    }
    EXPECT_NEAR(cow->hpOriginal - cow->hp, HeroUser::BaseAtkValue() * 1.3f * 2, 0.1);
}

TEST_F(Worn, TheAuraSlowsWhoIsInsideAndFreesWhoLeaves) {
    Wear("80216");
    const Ref<BaseHeroBlock> cow = Target(2.6f);
    RunFrames(4);
    EXPECT_TRUE(cow->isSpeedDown && cow->cd2d->trigger && cow->flag == 2);
    cow->SetPosition({6, 0});
    RunSeconds(2.2);
    EXPECT_FALSE(cow->isSpeedDown || cow->cd2d->trigger);
}

TEST_F(Worn, AMonsterInTheAuraStillHitsButNotInEveryStep) {
    Wear("80215");
    Do("monster add AnimalCow 2 0 100000 2");
    int hits = 0;
    // Answering 0 leaves nothing of a hit, so the hero outlives the count.
    AbilityHooks::damageTaken.Replace([&hits](float, HeroBlockType, HeroBlockSubType) {
        ++hits;
        return 0.f;
    });
    RunSeconds(4);
    EXPECT_GT(hits, 4);
    EXPECT_LT(hits, 40);
}

TEST_F(Worn, EachHealingPieceHealsAtItsMoment) {
    struct Case {
        const char *code, *moment;
        void (*happen)();
        float share;
    };
    // Factors are written out where a second bonus applies: the leg heals 0.3 * 1.05, or 31.5% of
    // full health.
    const Case cases[] = {
        {"80037", "the blade touches", [] { AbilityHooks::bladeTouched(); }, 0.03f},
        {"80166", "the 200th kill", [] { Do("ability kills 200"); }, 0.05f * 1.2f},
        {"80516", "three seconds walked", [] { Do("key right 3.2"); }, 0.01f},
        {"80416", "a chicken leg", [] { PlayerController::AddCurHP(AddHpType::Chicken, 0); }, 0.3f * 1.05f},
    };
    for (const Case &one : cases) {
        // An armour from an earlier row must not add to the healing of the next piece.
        HeroUser::Data().eqid_armour = 0;
        Wear(one.code);
        Do("hero health 1");
        one.happen();
        EXPECT_NEAR((HeroUser::CurrentHp() - 1) / HeroUserHelper::GetHp(), one.share, 0.002) << one.moment;
    }
}

TEST_F(Worn, CloaksStrikeAsOftenAsTheirNotesSay) {
    const auto inTenThousand = [](auto happens) {
        int count = 0;
        for (int hit = 0; hit < 10000; ++hit) count += happens();
        return count;
    };
    Wear("80316");
    // A chance of 6% gives about 600 in 10000 draws with a spread near 24, so 80 is more than
    // three spreads and chance rarely fails the test. The 50 around 200 below is chosen as widely.
    EXPECT_NEAR(inTenThousand([] { return HeroUserHelper::GetCriticalType(0) == HurtType::MonsterDamageCritUp; }), 600,
                80);
    Wear("80336");
    EXPECT_NEAR(inTenThousand([] { return AbilityHooks::isKO(); }), 200, 50);
    Wear("80346");
    EXPECT_EQ(inTenThousand([] { return AbilityHooks::isKO(); }), 0);
    EXPECT_EQ(AbilityHooks::bossUpDamage(), 1.5f);
}

}  // namespace
