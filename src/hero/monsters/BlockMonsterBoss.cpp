/*
 * Takes the boss through his statuses: OnEnter loads the level's numbers, Drop lowers him step by
 * step, and OnFightting starts the battle. From then on two things run side by side: Fight moves
 * him on each physics step, and the Attack routine starts the throwing clip, whose OnShooting
 * launches the axes. Touches and hits only set timers that Fight uses up. GetHurt ends it all by
 * cleaning him up and reporting the level as won.
 */
#include "hero/monsters/BlockMonsterBoss.h"

#include "engine/log.h"
#include "engine/time.h"
#include "foundation/assets/BlockFormationFrame.h"
#include "foundation/assets/BombEffects.h"
#include "foundation/assets/DamageFlashController.h"
#include "foundation/assets/DeathEffectController.h"
#include "foundation/ui/ProgressBar.h"
#include "foundation/util/AppConstant.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/FollowCamera.h"
#include "hero/battle/GameController.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/BattleLog.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"
#include "hero/data/HeroUserHelper.h"
#include "hero/monsters/BlockMonsterBossWeapon.h"
#include "hero/monsters/GivenOr.h"
#include "hero/monsters/MonsterSounds.h"
#include "hero/monsters/MonsterWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockMonsterBoss, "Hero.BlockMonsterBoss");

namespace {

// He appears and lands so far above the hero, and falls so far in a physics step.
constexpr float EntryHeight = 15, LandingHeight = 6, DropStep = 0.08f;
// By then he has fallen past any fence, so only a hero who has outrun it downwards is still ahead of him.
constexpr float LongestDropSeconds = 8;
constexpr float UsualCooldown = 5, LeastCooldown = 0.5f, UsualDistance = 0.1f;
constexpr float FirstThrowSeconds = 3, LookAgainSeconds = 1;
constexpr float TouchSeconds = 0.128f, StepBackSpeed = 5, KnockBackShare = 0.256f, BossStrayDistance = 18;
// He backs no nearer than this to the line of his fence.
constexpr float FenceClearance = 1.5f;
constexpr int DeathBlast = 2;

// How many axes a skill throws at once.
int AxesOf(HeroBossSkillType skill) {
    switch (skill) {
    case HeroBossSkillType::ShooterAxe3: return 3;
    case HeroBossSkillType::ShooterAxe6: return 6;
    case HeroBossSkillType::ShooterAxe9: return 9;
    default: return 1;
    }
}

}  // namespace

void BlockMonsterBoss::Become(const MonsterKind &kind, const std::string &picture) {
    BaseMonster::Become(kind, picture);
    tx_name->text = kind.name;
}

void BlockMonsterBoss::FirstFrame() {
    BaseMonster::FirstFrame();
    MonstersHelper::DestoryAllEnemy();
    boss = this;
}

void BlockMonsterBoss::OnEnter(const HeroLevel &level) {
    bossStatus = MonsterBossStatus::OnEnter;
    mainObjs->SetActive(false);
    effectObjs->SetActive(true);
    // There may be no fence; IsFencedIn then answers false, and he moves without that limit.
    fence = FindFirst<BlockFormationFrame>();
    SetPosition(PlayerController::Position().xy() + Vec2{0, EntryHeight});
    hp = GivenOr(level.boss_hp, hp);
    atk = GivenOr(level.boss_atk, atk);
    speed = GivenOr(level.boss_spd, speed);
    // The weapon falls back on the boss's own speed and attack, so those must have their final
    // values first.
    boss_wpn_spd = GivenOr(level.boss_wpn_spd, speed);
    boss_wpn_atk = GivenOr(level.boss_wpn_atk, atk);
    boss_wpn_cd = GivenOr(level.boss_wpn_cd, UsualCooldown);
    boss_wpn_dis = GivenOr(level.boss_wpn_dis, UsualDistance);
    // A level without a skill leaves the one he already has.
    if (level.boss_skill > HeroBossSkillType::Empty) boss_skill = level.boss_skill;
}

void BlockMonsterBoss::PhysicsStep() {
    // The drop is tested before the freeze, so a frozen boss still lands. In the Idle status no
    // movement branch fits, and he waits for OnEnter.
    if (!BattleStatus::IsRunning() || !tf_target) HoldStill();
    else if (bossStatus == MonsterBossStatus::OnEnter) Drop();
    else if (isFrozen) HoldStill();
    else if (bossStatus == MonsterBossStatus::OnFightting) Fight();
}

void BlockMonsterBoss::Drop() {
    // As a trigger he falls through solid things instead of getting stuck on them.
    if (!cd2d->trigger) cd2d->SetTrigger(true);
    rb2d->MoveTo(Position().xy() - Vec2{0, DropStep});
    dropSeconds += Time::Delta();
    // Over a hero who stands still he falls from 15 to 6 units above, which takes about 113 steps
    // of 0.08. A hero running downwards could keep that gap open, so the time limit lands him
    // anyway.
    if (Position().y <= PlayerController::GetY() + LandingHeight || dropSeconds >= LongestDropSeconds) OnFightting();
}

void BlockMonsterBoss::OnFightting() {
    // A second call does nothing, otherwise a second Attack routine would throw alongside the
    // first.
    if (std::exchange(bossStatus, MonsterBossStatus::OnFightting) == MonsterBossStatus::OnFightting) return;
    // Names the base on purpose: his own FirstFrame would also clear the field of enemies.
    BaseMonster::FirstFrame();
    mainObjs->SetActive(true);
    effectObjs->SetActive(false);
    progressBar->DisplayBoss(100);
    ShowHp();
    GameController::SetStatus(GameStatus::Playing);
    Log::Info(" boss OnFightting  GameStatus.Playing" + Name());
    Run(Attack());
    Display();
    particle->Play();
    FollowCamera::Shake();
    MonsterSounds::Play("monster_boss_lands");
}

void BlockMonsterBoss::Fight() {
    CountSpeedDown();
    // The step back from a touch comes first, then the recoil from a hit, and only then the chase.
    // During the first two he neither turns nor is set back to a place near the hero.
    if (attackTime > 0) {
        attackTime -= Time::Delta();
        return Advance(-BackingPace(StepBackSpeed));
    }
    if (Recoil(beAttackTime, BackingPace(KnockBackShare * HeroUserHelper::GetRealRe()))) return;
    Walk(Speed());
    FaceHero();
    // The place ahead of a hero in the fence lies beyond it.
    if (!IsFencedIn()) ResetPosition(BossStrayDistance);
}

bool BlockMonsterBoss::IsFencedIn() const {
    return fence && fence->Encloses(Position()) && fence->Encloses(PlayerController::Position());
}

float BlockMonsterBoss::BackingPace(float pace) const {
    // Looks 1.5 units further along the line away from the hero. With the hero at (0, 0), the boss
    // at (0, 4) and the fence ending at 5, the point (0, 5.5) lies outside and the pace becomes 0.
    // Where the fence does not hold both of them, the pace stays as given.
    const Vec2 backwards = (Position() - PlayerController::Position()).xy().Normalised();
    return IsFencedIn() && !fence->Encloses(Position().xy() + backwards * FenceClearance) ? 0 : pace;
}

void BlockMonsterBoss::ContactEnter(const Contact &contact) {
    // Other triggers, such as flying weapons, must not make him step back.
    if (!contact.trigger || !BattleStatus::IsRunning() || contact.other.Tag() != AppConstant::TagPlayer) return;
    attackTime = TouchSeconds;
    BeAttack();
}

Routine BlockMonsterBoss::Attack() {
    // The wait begins at the landing, since OnFightting starts this routine.
    co_await FirstThrowSeconds;
    for (;;) {
        const bool throws =
            BattleStatus::IsRunning() && Distance(Position(), PlayerController::Position()) >= boss_wpn_dis;
        if (throws) {
            PlayAnimator(PeopleStatus::Shoot, 1);
            // Without the lower bound a cooldown near zero would restart the clip before it could
            // let the axes go.
            boss_wpn_cd = std::max(boss_wpn_cd, LeastCooldown);
        }
        // After a throw he waits out his cooldown, 5 seconds by default. When the hero is too near
        // or the battle rests, he looks again after one second, so the routine goes on after a
        // pause.
        const float seconds = throws ? boss_wpn_cd : LookAgainSeconds;
        co_await seconds;
    }
}

void BlockMonsterBoss::OnShooting() {
    // The clip may have begun before a freeze or before the battle stopped, so both are tested
    // again at the moment of the throw.
    if (isFrozen || !BattleStatus::IsRunning()) return;
    const int count = AxesOf(boss_skill);
    // Measured once for the whole throw, so all axes of a fan share one middle line.
    const float aim = BlockFlyWeapon::AngleToHero(Position());
    for (int index = 0; index < count; ++index) {
        const Ref<BlockMonsterBossWeapon> axe = MonsterWeaponResController::GetbossWeaponAxe();
        axe->atk = boss_wpn_atk;
        axe->speed = boss_wpn_spd;
        axe->Launch(tf_weaponPos->Position(), aim + BlockFlyWeapon::FanAngle(index, count));
    }
    MonsterSounds::Play("monster_axes");
}

bool BlockMonsterBoss::GetHurt(float value, float hitTime, HurtType hurtType) {
    if (IsGone()) return true;
    // Outside the running battle a hit costs no health and reports that he lives.
    if (!BattleStatus::IsRunning()) return false;
    // Clearing the field does not remove him: he loses nothing, though the answer is true.
    if (hurtType == HurtType::Clear) return true;
    DamageFlashController::HeroPush(Position(), std::trunc(value), hurtType);
    const float left = Damage(AbilityHooks::bossUpDamage() * value);
    ShowHp();
    BattleLog::Info("BOSS被攻击,当前血量:{0}", left);
    KnockBack(hitTime);
    if (left > 0) {
        BeAttack();
        DeathEffectController::DisplayMonsterBeAttack(object);
        return false;
    }
    isDeath = true;
    BombEffects::GetBombEffect(DeathBlast, Position());
    MonsterSounds::Play("monster_boss_falls");
    // Called directly, as the hit that kills him leaves no slide to wait for.
    Clean(false, HurtType::Empty);
    GameController::SetStatus(GameStatus::GameoverSuccessed);
    return true;
}

void BlockMonsterBoss::ShowHp() { tx_info->text = Format("{0:N0}", hp); }

void BlockMonsterBoss::Clean(bool, HurtType) {
    // However often he is cleaned, he counts as one kill.
    if (std::exchange(isClean, true)) return;
    DeathEffectController::Display(object);
    HeroUser::AddKilled(1);
    Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell::Hero
