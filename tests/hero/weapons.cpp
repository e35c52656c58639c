// The hero's weapons and pickups, against targets that stand still and count their hits.
#include "BattleTest.h"
#include "data/DBController.h"
#include "foundation/shots/Flight.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/Layers.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroUserHelper.h"
#include "hero/weapons/BlockWepon.h"
#include "hero/weapons/HeroWeaponsController.h"
#include "hero/weapons/MagicBombController.h"
#include "hero/weapons/MagicIceFrozenController.h"
#include "hero/weapons/WeaponYLZController.h"

namespace {

using enum HeroWeaponType;

// A monster that never moves or dies.
class Target : public BaseHeroBlock {
public:
    // The base class is not called, so a hit only adds to the counts and the target stands for as
    // many hits as a test wants.
    bool GetHurt(float value, float, HurtType) override {
        ++hits;
        damage += value;
        return false;
    }
    int hits = 0;
    float damage = 0;
};
COMPONENT_NAMED(Target, "WeaponTarget");

class Weapons : public BattleTest {
protected:
    void SetUp() override {
        MonsterHooks::init.Clear();
        MonsterHooks::createBoss.Clear();
        BattleTest::SetUp();
        RunSeconds(0.1);
        // The battle has run for a moment by now, so this also clears what the hero began with,
        // and a test sees the shots of the weapons it hands out.
        BaseHeroWeaponController::Clean();
    }

    // Puts a target at a place.
    static Ref<Target> Stand(Vec2 place) {
        const Ref<Object> object = NewObject("target");
        object->layer = Layer::Enemy;
        object->tag = AppConstant::TagEnemy;
        object->SetPosition(place);
        MonstersHelper::SetMainParent(object);
        object->Add<Body>()->SetKind(Body::Kind::Kinematic);
        object->Add<Circle>();
        const Ref<Target> target = object->Add<Target>();
        target->type = HeroBlockType::Monster;
        target->sr_body = object->Add<Sprite>();
        return target;
    }

    // Gives the hero this weapon alone.
    static void Only(HeroWeaponType type, int level) {
        RunToEnd(ScriptLine("arms only " + std::string(EnumName(type)) + " " + std::to_string(level)));
    }

    // The shots in flight.
    static std::vector<Ref<Object>> Shots() { return FindAllTagged(AppConstant::TagHeroWeapon); }

    // Their headings in whole degrees from 0 to 359, sorted.
    static std::vector<int> Headings() {
        std::vector<int> headings;
        // The % of C++ keeps the sign, so 720 is added first: -15 becomes 705 and then 345. A
        // heading of 360 counts as 0.
        for (const Ref<Object> &shot : Shots())
            headings.push_back((int(std::lround(shot->Get<Flight>()->Heading())) + 720) % 360);
        std::ranges::sort(headings);
        return headings;
    }

    // Changes the catalogue's rows of a weapon.
    static void Set(HeroWeaponType type, const std::string &columns) {
        // Matches by type alone, so the change reaches the rows of every level. The tests call it
        // before Only, so that the weapon starts with the new values.
        DBController::DB().Execute("UPDATE HeroWeapon SET " + columns + " WHERE type = ?", type);
    }

    // Lets the hero face a direction.
    static void Face(float angle) {
        PlayerController::Get()->angle = angle;
        // Has to be kept in step with the angle: 90 and 270 still count as right, 135 and 250 as
        // left.
        PlayerController::Get()->isToRight = angle <= 90 || angle >= 270;
    }
};

TEST_F(Weapons, EveryWeaponHitsAtEveryLevelAndLeavesNothingBehind) {
    std::vector<Ref<Target>> targets;
    // Rings from close to far, so that weapons of short and of long reach find a target. The
    // number passed to Ring grows with the radius, 7 for 1.5 and 22 for 4.5, as int drops the
    // half.
    for (const float radius : {1.5f, 2.8f, 4.5f})
        for (const Launch &post : Volleys::Ring({}, int(radius * 5), 0, radius)) targets.push_back(Stand(post.place));
    for (int type = int(YTJ); type <= int(FTJ); ++type) {
        for (int level = 1; level <= 6; ++level) {
            // Without this, the hits of level 1 would already satisfy the levels after it.
            for (const Ref<Target> &target : targets) target->hits = 0;
            Only(HeroWeaponType(type), level);
            const auto hasHit = [&] {
                return std::ranges::any_of(targets, [](const auto &one) { return one->hits > 0; });
            };
            // At most 100 waits of 0.1 seconds, so a weapon has ten seconds for its first hit.
            for (int wait = 0; wait < 100 && !hasHit(); ++wait) RunSeconds(0.1);
            EXPECT_TRUE(hasHit()) << EnumName(HeroWeaponType(type)) << " " << level;
        }
        RunSeconds(1);
        BaseHeroWeaponController::Clean();
        // Shots may outlive their controller, so they get 5.5 seconds to run out before none may
        // be left.
        RunSeconds(5.5);
        EXPECT_EQ(Shots().size(), 0u) << EnumName(HeroWeaponType(type));
    }
}

TEST_F(Weapons, VolleysHaveTheirPatterns) {
    struct Case {
        HeroWeaponType type;
        int level, count;
        float aim, seconds;
        // Written in the order Headings gives: a fan of -15, -5 and 5 degrees reads 5, 345, 355.
        std::vector<int> headings;
    };
    // The count goes into bn and is not always the number of shots: KLJ with 1 sends four, XYJ
    // with 2 sends eight. The seven of PLH stand 51 degrees apart, 360 / 7 cut to a whole number,
    // which leaves 54 between 345 and 39.
    const Case cases[] = {
        {YTJ, 1, 3, 0, 1.1f, {0, 30, 60}},
        {YTJ, 6, 3, 90, 1.2f, {90, 106, 122}},
        {HDD, 1, 2, 0, 1.1f, {10, 180}},
        {FXQ, 1, 3, 0, 1.1f, {5, 345, 355}},
        {BPD, 1, 4, 90, 0.45f, {0, 90, 180, 270}},
        {BPD, 6, 4, 90, 0.45f, {90, 110, 130, 150}},
        {PGF, 6, 4, 0, 1.1f, {0, 90, 180, 270}},
        {KLJ, 1, 1, 10, 1.2f, {45, 135, 225, 315}},
        {PLH, 6, 7, 0, 1.1f, {39, 90, 141, 192, 243, 294, 345}},
        {XYJ, 6, 2, 0, 1.2f, {45, 50, 135, 140, 225, 230, 315, 320}},
    };
    for (const Case &one : cases) {
        Set(one.type, "bn = " + std::to_string(one.count));
        Face(one.aim);
        Only(one.type, one.level);
        // The headings are read at this one moment: sooner, the volley may not be out yet; later,
        // shots may be gone or a new volley begun.
        RunSeconds(one.seconds);
        EXPECT_EQ(Headings(), one.headings) << EnumName(one.type) << " " << one.level;
    }
}

TEST_F(Weapons, AShotHitsAsOftenAsItsBudgetSaysAlsoWhenItIsUsedAgain) {
    const Ref<Target> first = Stand({2, 0}), second = Stand({3.5f, 0}), third = Stand({5, 0});
    // One shot a second that may hit twice: in 3.9 seconds three shots each spend their two hits
    // on the first two targets, and the third gets none.
    Set(YTJ, "bn = 1, bp = 2, cd = 1");
    Only(YTJ, 1);
    RunSeconds(3.9);
    EXPECT_EQ(first->hits, 3);
    EXPECT_EQ(second->hits, 3);
    EXPECT_EQ(third->hits, 0);
    // A single child means that the three shots were the same object, so its budget has to be
    // filled again for each use.
    EXPECT_EQ(Find("YTJPool/BlockWeponYTJPool")->ChildCount(), 1);
}

TEST_F(Weapons, ARecoilUnderAnAreaIsNoNewArrival) {
    const Ref<Target> target = Stand({1.4f, 0});
    Only(JGZ, 1);
    RunSeconds(0.2);
    // Switching the collider between trigger and solid inside the area must not count as leaving
    // and coming back. Only the real trip to 6 and back further down brings the second hit.
    for (const bool isTrigger : {true, false, true, false}) {
        target->cd2d->SetTrigger(isTrigger);
        RunSeconds(0.2);
    }
    EXPECT_EQ(target->hits, 1);
    for (const float x : {6.f, 1.4f}) {
        target->SetPosition({x, 0});
        RunSeconds(0.2);
    }
    EXPECT_EQ(target->hits, 2);
}

TEST_F(Weapons, APauseHoldsShotsAndVolleysButNotForGood) {
    Only(YTJ, 1);
    RunSeconds(1.2);
    GameController::SetStatus(GameStatus::Pause);
    const Vec3 place = Shots().at(0)->Position();
    RunSeconds(5);
    // Still one shot after five seconds, so no new volley came in the pause. It is an ASSERT
    // because the next line reads the first element.
    ASSERT_EQ(Shots().size(), 1u);
    EXPECT_EQ(Shots()[0]->Position(), place);
    GameController::SetStatus(GameStatus::Playing);
    const Ref<Target> target = Stand({1.2f, 0});
    RunSeconds(1.3);
    EXPECT_GT(target->hits, 0);
}

TEST_F(Weapons, AThrownAxeStandsStillInAPauseAndThenGoesOn) {
    Set(PGF, "cd = 20, bn = 1");
    // Also when the pause begins before the push has moved it.
    for (const int frames : {0, 1, 2, 20}) {
        SCOPED_TRACE(frames);
        Only(PGF, 1);
        while (Shots().empty()) RunFrames(1);
        RunFrames(frames);
        const Ref<Object> axe = Shots()[0];
        const Vec3 place = axe->Position();
        GameController::SetStatus(GameStatus::Pause);
        RunSeconds(5);
        EXPECT_EQ(axe->Position(), place);
        GameController::SetStatus(GameStatus::Playing);
        RunSeconds(0.1);
        // More than 0.5 in 0.1 seconds is over 5 units a second, so the axe has kept its push
        // through the pause.
        EXPECT_GT(axe->Position().y, place.y + 0.5f);
    }
}

TEST_F(Weapons, BladesSlashWhereTheHeroFaces) {
    for (const HeroWeaponType type : {FTJ, YYD}) {
        for (const float aim : {0.f, 90.f, 135.f, 180.f, 250.f}) {
            const Ref<Target> before = Stand(Turn({2.6f, 0}, aim)), beside = Stand(Turn({2.6f, 0}, aim + 90));
            Face(aim);
            Only(type, 1);
            RunSeconds(1.5);
            EXPECT_EQ(before->hits, 1) << EnumName(type) << " " << aim;
            EXPECT_EQ(beside->hits, 0) << EnumName(type) << " " << aim;
            // The target beside aim 0 stands where the one before aim 90 will be put, so both have
            // to go before the next round.
            Destroy(before->object);
            Destroy(beside->object);
        }
    }
}

TEST_F(Weapons, TheBladeMayHealOnceInASwing) {
    int heals = 0;
    // The hook holds a local variable by reference, so it has to be cleared before the test
    // returns.
    AbilityHooks::bladeTouched.Replace([&heals] { ++heals; });
    const Ref<Target> one = Stand({2, 0}), other = Stand({1.5f, -1.2f});
    Only(YYD, 2);
    RunSeconds(1.8);
    // Four hits on two targets, yet the hook is called once: the heal belongs to the swing and not
    // to the hit.
    EXPECT_EQ(one->hits + other->hits, 4);
    EXPECT_EQ(heals, 1);
    AbilityHooks::bladeTouched.Clear();
}

TEST_F(Weapons, RingsAimAndComeBackAndArrowsTurnAtTheEdge) {
    const Ref<Target> target = Stand({0, -2});
    // With 20 seconds between throws, both hits must come from one throw, on its way out and on
    // its way back.
    Set(RYH, "cd = 20");
    Only(RYH, 1);
    RunSeconds(3.5);
    EXPECT_EQ(target->hits, 2);

    Set(CYJ, "cd = 20, bn = 1");
    Only(CYJ, 1);
    RunSeconds(1.2);
    EXPECT_NEAR(Headings().at(0), 180, 50);
}

TEST_F(Weapons, ABoltThatExpiresOnItsArcStaysInThePool) {
    Set(ZGN, "bn = 1, td = 0.1, cd = 20");
    RunToEnd(ScriptLine("arms make WeaponZGNPlusController 1"));
    RunSeconds(1.15);
    const Ref<Object> bolt = Shots().at(0);
    // Longer than the td of 0.1, so the bolt has expired by now. It must then lie inactive but not
    // destroyed, and nothing may move it further along its arc.
    RunSeconds(0.15);
    const Vec3 place = bolt->Position();
    RunSeconds(2);
    ASSERT_TRUE(bolt);
    EXPECT_FALSE(bolt->IsActive());
    EXPECT_EQ(bolt->Position(), place);
}

TEST_F(Weapons, OnlyASuperBoltDrawsItsPicture) {
    EXPECT_EQ(WeaponYLZController::GetNormalLightning(), "");
    for (const int level : {5, 6}) {
        Only(YLZ, level);
        FindFirst<WeaponYLZController>()->GetSuperLightningTail();
        const Ref<BlockWeponYLZ> bolt = FindFirst<BlockWeponYLZ>();
        EXPECT_TRUE(bolt->isTail);
        EXPECT_EQ(bolt->flight->tf_weapon->Get<Sprite>()->picture.starts_with("shot_lightning_super"), level == 6);
    }
    std::set<std::string> drawn;
    // If both pictures are equally likely, 30 draws miss one of them about once in 500 million
    // runs.
    for (int draw = 0; draw < 30; ++draw) drawn.insert(WeaponYLZController::GetNormalLightning());
    EXPECT_EQ(drawn, (std::set<std::string>{"shot_lightning", "shot_lightning2"}));
}

TEST_F(Weapons, ASuperPetalHealsBehindAPauseToo) {
    const Ref<Target> target = Stand({0, 2});
    HeroUser::UpdateCurrentHp(50);
    GameController::SetStatus(GameStatus::Pause);
    BlockWepon::Create("BlockWeponDLHPetal", HeroWeapon::GetHeroWeapon(DLH, HeroWeaponLevelType::LevelSuper), {{}, 90});
    RunSeconds(1);
    EXPECT_EQ(target->hits, 0);
    // The heal of one percent of the base comes in spite of the pause: a base of 200 would give
    // 52. The target is not touched meanwhile.
    EXPECT_FLOAT_EQ(HeroUser::CurrentHp(), 50 + 0.01f * HeroUser::BaseHpValue());
}

TEST_F(Weapons, EachBombHasItsOwnBlast) {
    const Ref<Target> target = Stand({30, 0});
    MagicBombController::Get()->Show({.mbv = 100}, {}, 6);
    RunSeconds(1.5);
    MagicBombController::Get()->Show({.mbv = 7}, {}, 6);
    RunSeconds(3);
    // This is 100 + 7; two bombs that shared one value would give 200 or 14.
    EXPECT_EQ(target->damage, 107);
    EXPECT_FALSE(BaseHeroWeaponController::Current("MagicBombController"));
}

TEST_F(Weapons, TwoFreezesLastTheirSum) {
    const Ref<Target> target = Stand({9, 0});
    RunSeconds(0.1);
    WeaponHooks::magicIce(HeroBlockSubType::DroppedIceFrozen, 5);
    RunSeconds(2);
    WeaponHooks::magicIce(HeroBlockSubType::DroppedIceFrozen, 5);
    // A second freeze that merely began afresh would end at 2 + 5 = 7 seconds. The sum lasts until
    // 10, so at 9.6 even the newcomer is frozen, and at 11.2 all is over.
    RunSeconds(7.5);
    const Ref<Target> newcomer = Stand({-9, 0});
    RunSeconds(0.1);
    EXPECT_TRUE(target->isFrozen);
    EXPECT_TRUE(newcomer->isFrozen);
    RunSeconds(1.6);
    EXPECT_FALSE(target->isFrozen);
    EXPECT_EQ(MagicIceFrozenController::FrozenDuration(), -1);
}

TEST_F(Weapons, TheCircleFreezesOnlyWhatIsNear) {
    const Ref<Target> near = Stand({5, 0}), far = Stand({9, 0});
    RunSeconds(0.1);
    WeaponHooks::magicIce(HeroBlockSubType::DroppedIceFrozenCircle, 5);
    // Just as near as the first target, but it arrives after the call: the circle leaves it alone,
    // while the full freeze takes newcomers too.
    const Ref<Target> newcomer = Stand({-5, 0});
    RunSeconds(0.1);
    EXPECT_TRUE(near->isFrozen);
    EXPECT_FALSE(far->isFrozen || newcomer->isFrozen);
}

TEST_F(Weapons, ASecondBattleBeginsWithTheHerosOwnWeaponAlone) {
    Only(KTY, 6);
    // Picked in the first battle, so that anything carried over would show below as a KTY still in
    // use, an attack rate other than 0 or a second entry in the list.
    RunToEnd(ScriptLine("arms pick BUFF_HW 1"));
    RunSeconds(2);
    HeroUser::SelectedHero(HeroPlayerType::CaoCao);
    Begin(1);
    RunSeconds(1.3);
    EXPECT_FALSE(HeroWeaponsController::IsShow(KTY));
    EXPECT_EQ(HeroUserHelper::AtkRate(), 0);
    EXPECT_EQ(HeroWeaponUsed::GetAll().size(), 1u);
    EXPECT_EQ(Headings(), std::vector{0});
}

}  // namespace
