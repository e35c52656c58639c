// The rules of the battle, played against a plain monster that stands still.
#include "BattleTest.h"

#include "data/purse/EmpResource.h"
#include "engine/resources.h"
#include "engine/time.h"
#include "foundation/util/CourtStatus.h"
#include "hero/battle/BaseHeroDialogController.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/BlockCharacterPiece.h"
#include "hero/battle/BlockDroppedBox.h"
#include "hero/battle/DroppedController.h"
#include "hero/battle/HeroResController.h"
#include "hero/battle/Layers.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerAttackHelper.h"
#include "hero/battle/PlayerBeAttackedHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/DataHooks.h"
#include "hero/data/HeroDevelopmentMaster.h"
#include "hero/data/HeroLevelIdiom.h"
#include "hero/data/HeroUserHelper.h"

namespace {

class PlainMonster : public BaseHeroBlock {
public:
    // True means that this hit killed the monster. OnWeaponAttack passes the same answer on, which
    // the tests below rely on.
    bool GetHurt(float value, float, HurtType hurtType) override {
        if (Damage(value) > 0) return false;
        Clean(true, hurtType);
        return true;
    }
    using BaseHeroBlock::Display;
    // Counts the calls instead of showing anything, so that plain monsters can stand in for
    // treasure boxes.
    void Display() override { ++displays; }

    int displays = 0;
};
COMPONENT_NAMED(PlainMonster, "Hero.PlainMonster");

// The battle alone: no spawner, no weapons, no screens.
class BattleRules : public BattleTest {
protected:
    // The hooks are changed before the base SetUp, so the battle it starts already runs with them.
    // Bosses, offers and endings are only recorded here.
    void SetUp() override {
        MonsterHooks::init.Clear();
        MonsterHooks::createBoss.Replace([this] { ++bosses; });
        WeaponHooks::showOwn.Clear();
        ScreenHooks::showNewWeapons.Clear();
        ScreenHooks::showOffer.Replace([this] { ++offers; });
        ScreenHooks::showGameOver.Replace([this](GameStatus outcome) { ends.push_back(outcome); });
        BattleTest::SetUp();
        // Below zero, so that no random roll makes a hit critical and the damage figures stay
        // exact.
        HeroUser::Data().crit = -1;
    }

    // A monster that has had its first frame.
    static Ref<PlainMonster> Monster(Vec2 place, float hp = 100, HeroBlockType type = HeroBlockType::Monster) {
        const Ref<Object> object = NewObject("monster");
        object->layer = Layer::Enemy;
        object->tag = type == HeroBlockType::MonsterBoss ? "Boss" : "HeroEnemy";
        object->SetPosition(place);
        // Body and circle go on before the monster, which finds rb2d and cd2d by itself. Only
        // sr_body has to be handed over.
        object->Add<Body>();
        object->Add<Circle>();
        const Ref<PlainMonster> monster = object->Add<PlainMonster>();
        monster->sr_body = object->Add<Sprite>();
        monster->type = type;
        monster->hp = hp;
        monster->atk = 30;
        // A boss stays outside the common parent of the ordinary monsters.
        if (type != HeroBlockType::MonsterBoss) MonstersHelper::SetMainParent(object);
        // The values above are set before the first frame runs. A monster placed on the player can
        // already hurt him during these two frames.
        RunFrames(2);
        return monster;
    }

    // An open dialog.
    static Ref<BaseHeroDialogController> Open() {
        const auto dialog = NewObject("dialog")->Add<BaseHeroDialogController>();
        dialog->Show();
        return dialog;
    }

    // With an atk of 1, damage comes out as a simple multiple of GetRealAtk().
    const HeroWeapon blade{.type = HeroWeaponType::YYD, .atk = 1};
    int bosses = 0, offers = 0;
    std::vector<GameStatus> ends;
};

TEST_F(BattleRules, OnlyTheLastDialogToCloseResumes) {
    // Dialogs of the battle must leave this outer status as it was.
    const GameStatus court = CourtStatus::Get();
    const auto first = Open(), second = Open();
    EXPECT_EQ(CourtStatus::Get(), court);
    second->OnClose();
    // One dialog is still open, so the battle clock must stand still for the whole second.
    const float time = HeroUser::Time();
    RunSeconds(1);
    EXPECT_EQ(HeroUser::Time(), time);
    first->OnClose();
    EXPECT_EQ(GameController::Status(), GameStatus::Playing);
}

TEST_F(BattleRules, ARunEndsOnceWhateverFollowsTheVictory) {
    GameController::SetStatus(GameStatus::GameoverSuccessed);
    Open()->OnClose();
    // A closing dialog, a hit and three later statuses all try to change a result that is already
    // settled.
    PlayerBeAttackedHelper::BeAttacked(*Monster({5, 0}));
    for (const GameStatus late : {GameStatus::GameoverFailed, GameStatus::GameoverExit, GameStatus::BossAppear})
        GameController::SetStatus(late);
    // The ending is shown after a delay of about a second, so nothing is recorded yet. Afterwards
    // there must be exactly one entry, the victory.
    EXPECT_TRUE(ends.empty());
    RunSeconds(1.1);
    EXPECT_EQ(ends, std::vector{GameStatus::GameoverSuccessed});
    EXPECT_EQ(bosses, 0);
}

TEST_F(BattleRules, TheBossIsCalledOnceAndALevelWithoutRowCostsNothing) {
    // Jumps to the end of the level's time, when the boss is due. Setting Playing again must not
    // call a second one.
    HeroUser::AddTime(HeroLevel::Time());
    RunSeconds(0.1);
    GameController::SetStatus(GameStatus::Playing);
    RunSeconds(0.1);
    EXPECT_EQ(bosses, 1);

    const float energy = EmpResource::EnergyRealValue();
    HeroLevel::Reset();
    // No level has this number, so entering the battlefield must lead back to HeroMain with the
    // energy unspent.
    HeroLevel::currentLv = 999;
    Enter("HeroBattlefield");
    EXPECT_EQ(Scenes::Current(), "HeroMain");
    EXPECT_EQ(EmpResource::EnergyRealValue(), energy);
    EXPECT_EQ(GameController::Status(), GameStatus::Idle);
}

TEST_F(BattleRules, DeathGoesThroughTalentArmourAndEnd) {
    HeroDevelopmentMaster::Activated(DevelopmentMasterType::MadWarrior);
    // Without the shield after a blow, the next blow can land at once.
    AbilityHooks::raiseInvincibleShield.Clear();
    // Gives a full share the first time and 0 from then on, so there is a single revival.
    AbilityHooks::useRevive.Replace([share = 1.f]() mutable { return std::exchange(share, 0); });
    const auto boss = Monster({5, 0}, 100, HeroBlockType::MonsterBoss), other = Monster({-5, 0});
    boss->atk = 9999;
    // The three blows go through the stages in order: the talent leaves 3 health, the revival
    // restores all of it, and the last blow ends the run. By the second stage the ordinary monster
    // is gone, the boss still stands and one offer has been shown.
    PlayerBeAttackedHelper::BeAttacked(*boss);
    EXPECT_EQ(HeroUser::CurrentHp(), 3);
    PlayerBeAttackedHelper::BeAttacked(*boss);
    EXPECT_EQ(HeroUser::CurrentHp(), HeroUserHelper::GetHp());
    EXPECT_TRUE(boss && !other && offers == 1);
    PlayerBeAttackedHelper::BeAttacked(*boss);
    EXPECT_EQ(ends, std::vector{GameStatus::GameoverFailed});
}

TEST_F(BattleRules, TheSafetyOfARevivePassesBehindTheOffer) {
    GameController::SetStatus(GameStatus::GameoverFailed);
    PlayerBeAttackedHelper::isReceiveHurt = false;
    GameController::SetStatus(GameStatus::Revive);
    const float half = HeroUserHelper::GetHp() / 2;
    auto offer = Open();
    // The safety runs on while the dialog is open. After 1.5 seconds it still holds, and the 0.5
    // seconds behind the second offer use it up.
    RunSeconds(1.5);
    offer->OnClose();
    // The monster touches the player for its two frames without effect. It is destroyed so that it
    // cannot strike once the safety ends.
    Destroy(Monster({0.3f, 0})->object);
    EXPECT_EQ(HeroUser::CurrentHp(), half);
    offer = Open();
    RunSeconds(0.5);
    offer->OnClose();
    // Placed relative to the player, so that it surely touches him. It takes its atk of 30.
    Monster(PlayerController::Position().xy() + Vec2{0.3f, 0});
    EXPECT_EQ(HeroUser::CurrentHp(), half - 30);
}

TEST_F(BattleRules, StrongCriticalsFollowUpAndKnockOutsKill) {
    const float plain = HeroUserHelper::GetRealAtk();
    const auto monster = Monster({5, 0}, 1000), boss = Monster({-5, 0}, 1000, HeroBlockType::MonsterBoss);
    StatHooks::cloakCriticalType.Replace([] { return HurtType::MonsterDamageCritUp; });
    EXPECT_FALSE(PlayerAttackHelper::OnWeaponAttack(*monster->cd2d, blade));
    // The hit itself does three times the plain damage and the follow-ups add six more. With a
    // plain attack of 10, health goes from 1000 to 970 and then to 910.
    EXPECT_FLOAT_EQ(monster->hp, 1000 - 3 * plain);
    RunSeconds(2);
    EXPECT_FLOAT_EQ(monster->hp, 1000 - 9 * plain);
    EXPECT_FALSE(monster->progressBar);

    // A knock-out kills an ordinary monster whatever health it has left, but a boss survives it.
    // Only the boss gets a health bar.
    AbilityHooks::isKO.Replace([] { return true; });
    EXPECT_FALSE(PlayerAttackHelper::OnWeaponAttack(*boss->cd2d, blade));
    EXPECT_TRUE(boss->progressBar);
    monster->expRate = 1.1f;
    EXPECT_TRUE(PlayerAttackHelper::OnWeaponAttack(*monster->cd2d, blade));
    EXPECT_EQ(HeroUser::Killed(), 1);
    EXPECT_EQ(DroppedController::Get()->tf_contentExp->ChildCount(), 1);
}

TEST_F(BattleRules, WeaponsAimAtAttackersThenTheNearestAndFindALoneBoss) {
    const auto far = Monster({9, 0}), near = Monster({3, 0}), middle = Monster({-6, 0});
    using Targets = std::vector<Ref<Object>>;
    // The distances are 9, 3 and 6, so the two nearest are near and middle.
    EXPECT_EQ(MonstersHelper::GetNearestMonsters(2, {}), (Targets{near->object, middle->object}));
    // Having hit the player, far moves to the front although it is the most distant. The remaining
    // place goes to the nearest.
    PlayerBeAttackedHelper::BeAttacked(*far);
    EXPECT_EQ(MonstersHelper::GetNearestMonsters(2, {}), (Targets{far->object, near->object}));
    const auto boss = Monster({0, 9}, 100, HeroBlockType::MonsterBoss);
    // Clears the ordinary monsters but spares the boss, which is then the only target even though
    // two are asked for.
    MonstersHelper::DestoryAllEnemy();
    EXPECT_EQ(MonstersHelper::MonsterBlocks().size(), 1u);
    EXPECT_EQ(MonstersHelper::GetNearestMonsters(2, {}), Targets{boss->object});
}

TEST_F(BattleRules, IceAndSlownessWearOff) {
    const auto inside = Monster({3, 0}), outside = Monster({9, 0});
    // Radius 6 for 2 seconds: the monster at 3 freezes, the one at 9 does not. While frozen, its
    // collider is a trigger, and both collider and body must return to normal.
    MonstersHelper::FrozenCircle(6, 2);
    EXPECT_TRUE(inside->isFrozen && inside->cd2d->trigger && !outside->isFrozen);
    RunSeconds(2.2);
    EXPECT_FALSE(inside->isFrozen || inside->cd2d->trigger);
    EXPECT_EQ(inside->rb2d->kind, Body::Kind::Dynamic);

    outside->flag = 2;
    outside->SetIsSpeedDown(true);
    EXPECT_FLOAT_EQ(outside->Speed(), 0.333f);
    // The slowness wears off by the number of calls, so no battle time has to pass here.
    for (int step = 0; step < 125; ++step) outside->CountSpeedDown();
    EXPECT_FLOAT_EQ(outside->Speed(), 1);
}

TEST_F(BattleRules, OrbsCountOnceAndLevelUpsComeOneAtATime) {
    // The first two orbs lie by the player and are picked up without help; those at 20 stay where
    // they are.
    DroppedController::GetBlockExp(0, 0);
    DroppedController::GetBlockExp(1.5f, 0);
    for (int orb = 0; orb < 1100; ++orb) DroppedController::GetBlockExp(20, 0);
    // Read before any orb is collected. 1102 were asked for, but only 1025 lie on the ground.
    const int lying = DroppedController::Get()->tf_contentExp->ChildCount();
    EXPECT_EQ(lying, 1025);
    RunSeconds(0.6);
    EXPECT_EQ(HeroLevel::ExpCur(), 10 * float(HeroLevel::Run().expNum));
    // Draws in every orb at once. Each must count a single time, so expNum ends equal to the
    // number that lay there.
    DroppedController::Get()->Run(DroppedController::Get()->GetAllExpsing());
    RunSeconds(1.5);
    EXPECT_EQ(HeroLevel::Run().expNum, lying);
    // Many level-ups are due together, but only two offers have been shown by now. The other
    // twelve wait their turn.
    EXPECT_EQ(offers, 2);
    EXPECT_EQ(HeroLevel::UpgradeNum(), 12);
}

TEST_F(BattleRules, ABoxPaysOnceAndTheNextRunStartsEmpty) {
    HeroUserHelper::modifiers.gdc = 0.5f;
    const Ref<BlockDroppedBox> box = HeroResController::GetBlockMagicBox();
    box->Display(DroppedBox{.mb_type = HeroBlockSubType::DroppedGold, .mb_x = 1});
    EXPECT_FALSE(PlayerAttackHelper::OnWeaponAttack(*box, blade));
    // A second hit on the opened box must not pay again. The 300 is 200 raised by the bonus of
    // 0.5, and a box does not count as a kill.
    box->GetHurt(1, 0, HurtType::Empty);
    RunSeconds(2);
    EXPECT_EQ(DroppedController::DroppedGoldNum(), 300);
    EXPECT_EQ(HeroUser::Killed(), 0);
    Begin(2);
    EXPECT_TRUE(DroppedController::Droppeds().empty());
    // The bonus set above is gone with the old run, so the rate is 1 again.
    EXPECT_EQ(HeroUserHelper::GetRealGold(), 1);
}

TEST_F(BattleRules, TreasureBoxesOpenInTurnAndNotAfterTheEnd) {
    const std::vector boxes{Monster({5, 0}), Monster({7, 0}), Monster({9, 0})};
    // All three are touched at the same moment, so they have to queue.
    for (const auto &box : boxes) PlayerBeAttackedHelper::OnColliderTreasureBox(*box->cd2d);
    RunSeconds(2.5);
    EXPECT_EQ(GameController::Status(), GameStatus::Pause);
    EXPECT_TRUE(boxes[0]->displays == 1 && boxes[1]->displays == 0);
    // The next box opens only after the current one is removed, and again after a short wait.
    PlayerBeAttackedHelper::RemoveTreasureBox(boxes[0]);
    RunSeconds(1.1);
    EXPECT_EQ(boxes[1]->displays, 1);
    PlayerBeAttackedHelper::RemoveTreasureBox(boxes[1]);
    // The run ends before the third box has its turn, so it must stay closed.
    GameController::SetStatus(GameStatus::GameoverExit);
    RunSeconds(2);
    EXPECT_EQ(boxes[2]->displays, 0);
}

TEST_F(BattleRules, HealsFollowTheirKinds) {
    // Doubles the heals that follow recovery. From the 0.2 passed below, HealingGrape gives 0.4 of
    // full health, while WeaponBuffXD gives 0.4 points. MadWarrior gives a flat 3, and Weapon
    // nothing.
    HeroUserHelper::modifiers.rcvr = 1;
    const float full = HeroUserHelper::GetHp();
    using enum AddHpType;
    const std::pair<AddHpType, float> heals[] = {{Chicken, 0.6f * full},    {HealingGrape, 0.4f * full},
                                                 {WeaponYYD, 0.06f * full}, {WeaponBuffXD, 0.4f},
                                                 {MadWarrior, 3},           {Weapon, 0}};
    for (const auto &[kind, amount] : heals) {
        // Starting from 1 leaves room for the largest heal, so the maximum cannot cut it short.
        HeroUser::UpdateCurrentHp(1);
        PlayerController::AddCurHP(kind, 0.2f);
        EXPECT_FLOAT_EQ(HeroUser::CurrentHp(), 1 + amount) << EnumName(kind);
    }
}

TEST_F(BattleRules, WhoFetchesEveryCharacterCompletesTwoIdioms) {
    const auto near = Monster({3, 0}), far = Monster({90, 0});
    Ref<PlainMonster> boss = Monster({-2, 0}, 100, HeroBlockType::MonsterBoss);
    // Two looks per second cover the whole time of the level.
    for (int look = 0; look < 2 * HeroLevel::Time(); ++look) {
        // The player may move, so near and boss are brought back beside him at each look. The
        // reference turns empty once the monster is gone, hence the test.
        if (near) near->SetPosition(PlayerController::Position() + Vec3{3, 0});
        boss->SetPosition(PlayerController::Position() + Vec3{-3, 0});
        RunSeconds(0.5);
        const auto piece = FindFirst<BlockCharacterPiece>();
        // Puts a loose piece on the player so that he picks it up. One already collected must not
        // be moved again.
        if (piece && !piece->IsCollected()) piece->SetPosition(PlayerController::Position());
    }
    EXPECT_EQ(EmpResource::GetResourceNum(BlockPropType::MainIdiom, 0), 2);
    // The ordinary monster close by is gone by the end, while the distant one and the boss remain.
    EXPECT_TRUE(!near && far && boss);
    Begin(1);
    EXPECT_TRUE(HeroLevelIdiom::Idioms().empty());
}

}  // namespace
