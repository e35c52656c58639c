/*
 * Gives everything on the battlefield its shared behaviour: health, death with drops, clips,
 * freezing, slowing and coming back from ahead. FirstFrame finds the parts that the other methods
 * work with; Damage then lowers the health, and Clean ends the block and decides what it leaves. A
 * freeze stops clips and, for a monster frozen by BeFrozen, the body too, until the outline
 * effect's timer calls Thaw. Slowness is a countdown that Speed reads and CountSpeedDown runs
 * down.
 */
#include "hero/battle/BaseHeroBlock.h"

#include "data/player/EmpUser.h"
#include "engine/rect.h"
#include "engine/time.h"
#include "foundation/assets/DeathEffectController.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/ui/SpriteOutliner.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Utils.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/BlockDroppedBoxItem.h"
#include "hero/battle/DroppedController.h"
#include "hero/battle/HeroResController.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/BattleLog.h"
#include "hero/data/HeroDevelopmentMaster.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"
#include "hero/data/HeroUserHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BaseHeroBlock, "Hero.BaseHeroBlock");

namespace {

constexpr float ScreenMargin = 128;
constexpr float PlainFreezeSeconds = 3, SlowSeconds = 2, RepositionSeconds = 2;
constexpr float SlowFactor = 0.666f, StrongSlowFactor = 0.333f;
constexpr int StrongSlowFlag = 2, WidestAhead = 45;
// A monster that comes from ahead again nearer than this is noted for developers.
constexpr float CloseReturn = 10;
constexpr Vec3 BarPlace{0, 1}, SlowSignPlace{0, -0.6f, -0.5f}, BossSlowSignPlace{0, -1.6f, -0.5f};

// A state's trigger, and where it makes the block look: -1 left, 1 right, 0 as before.
struct Pose {
    PeopleStatus status;
    std::string_view trigger;
    int side = 0;
};
constexpr Pose Poses[] = {
    {PeopleStatus::WalkLeft, "walk_side", -1},
    {PeopleStatus::WalkRight, "walk_side", 1},
    {PeopleStatus::BowLeft, "bow_side", -1},
    {PeopleStatus::BowRight, "bow_side", 1},
    {PeopleStatus::SwordLeft, "sword_side", -1},
    {PeopleStatus::SwordRight, "sword_side", 1},
    {PeopleStatus::Play, "play"},
    {PeopleStatus::Shoot, "shoot"},
    {PeopleStatus::Clean, "clean"},
};

// The pose of a state; one without a trigger for all that have none.
Pose PoseOf(PeopleStatus status) {
    for (const Pose &pose : Poses)
        if (pose.status == status) return pose;
    // The state is still set and the animator's speed with it, but no clip is fired.
    return {status, ""};
}

// Whether a place of the world shows on the screen, grown by so many pixels at its lower left and its upper right.
bool IsOnScreen(Vec3 place, Vec2 before, float beyond) {
    const Area screen{-before.x, -before.y, Canvas::Screen.x + beyond, Canvas::Screen.y + beyond};
    return screen.Contains(Camera::WorldToScreen(place));
}

// A random point outside the view, where the hero is heading.
Vec3 PointAhead() {
    using enum DirectionType;
    const DirectionType facing = PlayerController::DirectionType();
    // On a map with one axis each direction but the first counts as the second: a hero who faces
    // Left on an up-and-down map gets monsters from the bottom.
    if (HeroLevel::MapType() == MapType::UpDown) return MonsterHooks::entryPoint(facing == Top ? Top : Bottom);
    if (HeroLevel::MapType() == MapType::LeftRight) return MonsterHooks::entryPoint(facing == Left ? Left : Right);
    // Up to 45 to either side of the hero's heading, so a heading of 90 gives angles around 45 to
    // 135.
    const float angle = PlayerController::Angle() + float(Random::Range(-WidestAhead, WidestAhead));
    const float distance = facing == Top || facing == Bottom ? AppConfig::screenY + Random::Range(3.f, 6.f)
                                                             : AppConfig::screenX + Random::Range(4.f, 6.f);
    return Utils::GetEndPointByTrigonometric(angle, PlayerController::Position(), distance);
}

}  // namespace

void BaseHeroBlock::FirstFrame() {
    // Parts that are already set are kept; only missing ones are looked up.
    if (!cd2d) cd2d = Get<Collider>();
    if (!rb2d) rb2d = Get<Body>();
    if (!animator) animator = Get<Animator>();
    // Health below 1 is raised to 1, which also keeps the full health above zero for the division
    // in ShowHealth.
    InitHp(std::max(hp, 1.f));
    // Needs the body, collider and animator found above.
    if (const std::optional<float> seconds = WeaponHooks::newcomerFreeze()) BeFrozen(*seconds);
    if (IsMonster(type)) MonstersHelper::Add(this);
}

void BaseHeroBlock::Destroyed() { MonstersHelper::Clean(*this); }

void BaseHeroBlock::Display(const HeroLevelEnemy &enemy) {
    expRate = enemy.monster_er;
    // A row without health gives a block whose full health is known that health back; otherwise
    // the present value stays. An attack of 0 likewise changes nothing, while the chance of an orb
    // is always taken.
    if (enemy.monster_hp > 0) hp = enemy.monster_hp;
    else if (hpOriginal > 0) hp = hpOriginal;
    if (enemy.monster_atk > 0) atk = enemy.monster_atk;
}

void BaseHeroBlock::Clean(bool isExp, HurtType hurtType) {
    // A second call only destroys the object, so that one death is not counted twice and leaves no
    // second drop.
    if (std::exchange(isClean, true)) return Destroy(object);
    bool hasDropped = false;
    if (type != HeroBlockType::DropExp) {
        HeroUser::AddKilled(1);
        if (hurtType == HurtType::MonsterDamageKo) DeathEffectController::DisplayKO(object);
        else if (hurtType != HurtType::Clear) DeathEffectController::Display(object);
        // Clear shows no effect and leaves no talent drop, yet the kill is counted.
        hasDropped = hurtType != HurtType::Clear && DropByTalent();
    }
    // A talent's drop takes the orb's place. With a rate of 0.8 an orb falls when the random value
    // is below 0.8.
    if (isExp && !hasDropped && Random::Value() < expRate) DroppedController::GetBlockExp(Position().x, Position().y);
    Destroy(object);
}

bool BaseHeroBlock::DropByTalent() {
    std::vector<HeroBlockSubType> kinds = HeroDevelopmentMaster::DroppedLists();
    // The first kind that yields an item ends the search, so without the shuffle the kinds at the
    // front of the list would win more often.
    Random::Shuffle(kinds);
    for (const HeroBlockSubType kind : kinds) {
        const Ref<BlockDroppedBoxItem> item = HeroResController::CleanCheckDropped(kind);
        if (!item) continue;
        item->SetPosition(Position().xy());
        item->MonsterDroppedDisplay(kind);
        return true;
    }
    return false;
}

float BaseHeroBlock::Damage(float value) {
    // A block that is gone answers 0, which reads as dead.
    if (IsDestroyed()) return 0;
    // Without InitHp the health before the first hit becomes the full health.
    if (hpOriginal == -1) hpOriginal = hp;
    hp -= value;
    const bool hasBar =
        type != HeroBlockType::Empty && type != HeroBlockType::Monster && type != HeroBlockType::MonsterBird;
    if (hp > 0 && hasBar) ShowHealth();
    // May be below zero: 5 health and a hit of 8 leave -3, so test for 0 or less.
    return hp;
}

void BaseHeroBlock::ShowHealth() {
    // 30 left of 120 shows as 25.
    const float percent = hp / hpOriginal * 100;
    if (!progressBar) {
        progressBar = ResourcesController::GetProgressBar();
        // No bar is remembered in this case, so the next hit tries again.
        if (!progressBar) return;
        progressBar->object->SetParent(object);
        progressBar->object->SetLocalPosition(BarPlace);
        progressBar->Show(ProgressBarType::RED, percent);
    }
    if (type == HeroBlockType::MonsterBoss) progressBar->DisplayBoss(percent);
    else progressBar->Display(percent);
}

void BaseHeroBlock::InitData(float health, float attack) {
    InitHp(health);
    atk = attack;
}

void BaseHeroBlock::BeAttack() {
    if (HasBody()) GetBodyEffect()->BeAttack(0);
}

void BaseHeroBlock::SetWeapon(const WeaponRow &row) {
    weapon = row;
    SetAr();
}

void BaseHeroBlock::SetAr() {
    // One is added to the weapon's value before the hero's bonuses, so 0.5 goes in as 1.5. A
    // result of 1 or less leaves the size alone.
    const float reach = HeroUserHelper::GetRealAr(weapon->ar + 1);
    if (reach > 1) object->SetLocalScale({reach, reach, 0});
}

float BaseHeroBlock::Speed() const {
    if (!IsMonster(type)) return weapon ? HeroUserHelper::GetRealSpd(weapon->spd) : speed;
    // The time left decides, not isSpeedDown. A speed of 3 becomes about 2 with a flag below 2,
    // and about 1 from 2 on.
    if (speedDownLeftTime <= 0) return speed;
    return speed * (flag < StrongSlowFlag ? SlowFactor : StrongSlowFactor);
}

void BaseHeroBlock::SetParent(const Ref<Object> &parent) {
    tf_parent = parent;
    object->SetParent(parent);
    if (!cd2d) cd2d = Get<Collider>();
    // As a trigger it does not push the others in its formation; without a parent it becomes solid
    // again.
    if (cd2d) cd2d->SetTrigger(bool(parent));
}

void BaseHeroBlock::ResetPosition(float distance) {
    deltaTime += Time::Delta();
    if (deltaTime < RepositionSeconds) return;
    deltaTime = 0;
    // Refreshed only here, so the field may be up to 2 seconds old.
    isInScreen = IsInScreen();
    const Vec2 away = Position().xy() - PlayerController::Position().xy();
    const Vec2 heading = PlayerController::PlayerDirection();
    // A hero without a heading has no front or back, so nothing is moved.
    if (isInScreen || away.Length() < distance || heading == Vec2{}) return;
    // The sign of the dot product tells front from back: a block at (-5, 0) from a hero heading
    // (1, 0) gives -5 and is behind. Exactly sideways gives 0 and counts as behind too.
    const bool isAhead = away.x * heading.x + away.y * heading.y > 0;
    if (isAhead) return;
    SetPosition(PointAhead());
    const float gap = Distance(Position(), PlayerController::Position());
    if (gap < CloseReturn)
        BattleLog::Info("width={0} height ={1} ,distince={2} ", AppConfig::screenX, AppConfig::screenY, gap);
}

bool BaseHeroBlock::IsInScreen() const {
    return IsOnScreen(Position(), Canvas::Screen + Vec2{ScreenMargin, ScreenMargin}, ScreenMargin);
}

bool BaseHeroBlock::IsRealInScreen() const { return IsOnScreen(Position(), {}, 0); }
bool BaseHeroBlock::IsInScreen(Vec3 place) { return IsOnScreen(place, {ScreenMargin, ScreenMargin}, ScreenMargin); }
float BaseHeroBlock::GetZ() { return float(Random::Range(10, 800)); }

void BaseHeroBlock::PlayAnimator(PeopleStatus peopleStatus, float animSpeed) {
    const bool isLunge = peopleStatus == PeopleStatus::SwordLeft || peopleStatus == PeopleStatus::SwordRight;
    // A lunge that is already running is not begun again, as each start also shifts the block.
    if (isFrozen || (isLunge && peopleStatus == Status())) return;
    const Pose pose = PoseOf(peopleStatus);
    if (pose.side != 0) Face(pose.side > 0);
    if (isLunge) object->Translate({float(pose.side) * Random::Range(0.1f, 0.4f), Random::Range(-0.2f, 0.2f)});
    SetStatus(peopleStatus);
    PlayAnimatorTrigger(pose.trigger, animSpeed);
}

void BaseHeroBlock::Face(bool right) {
    // A negative width mirrors the picture; without a tf_root nothing turns.
    if (tf_root) tf_root->SetLocalScale({right ? scale : -scale, scale, scale});
}

void BaseHeroBlock::PlayAnimatorTrigger(std::string_view trigger, float animSpeed) {
    if (isFrozen || !animator) return;
    // Set even when there is no trigger, so the running clip takes the new pace.
    animator->speed = EmpUser::speed_scale_enemy * animSpeed;
    if (!trigger.empty()) animator->Fire(trigger);
}

void BaseHeroBlock::BeFrozen(float duration) {
    const Ref<Component> magic = WeaponHooks::iceController();
    // The same ice magic freezes a block only once. When there is no magic the check is passed
    // over, and each call freezes.
    if (!HasBody() || (magic && magic == frozenController)) return;
    frozenController = magic;
    PlayFrozen(duration);
    if (!rb2d || !IsMonster(type)) return;
    rb2d->MoveTo(Position());
    rb2d->SetVelocity({});
    // A kinematic body is not pushed about by collisions while it is frozen; Thaw makes it dynamic
    // again.
    rb2d->SetKind(Body::Kind::Kinematic);
}

void BaseHeroBlock::PlayFrozen(float duration) {
    if (!HasBody()) return;
    tf_parent = {};
    isFrozen = true;
    if (cd2d) cd2d->SetTrigger(true);
    // Holds the current frame. PlayAnimatorTrigger does nothing while isFrozen is set, so it
    // cannot start the clip again.
    if (animator) animator->speed = 0;
    if (!frozenEffect) frozenEffect = HeroResController::GetSoldierFrozen(object);
    // The block may be gone when the time is up, so the reference is tested first.
    GetBodyEffect()->OnFrozen(duration > 0 ? duration : PlainFreezeSeconds, [self = Ref(this)](bool) {
        if (self) self->Thaw();
    });
}

void BaseHeroBlock::Thaw() {
    isFrozen = false;
    Destroy(frozenEffect);
    // Normal speed only until the next clip, which sets the enemies' pace again.
    if (animator) animator->speed = 1;
    // A thawed spear must not become an obstacle.
    if (!IsMonster(type)) return;
    if (rb2d) rb2d->SetKind(Body::Kind::Dynamic);
    if (cd2d) cd2d->SetTrigger(false);
}

// Answers nothing for a block without a body, so callers check HasBody before they use it.
Ref<SpriteOutliner> BaseHeroBlock::GetBodyEffect() {
    // Not on a figure itself: the boss's is inactive while he drops, and would not count a freeze down.
    if (!bodyEffect && HasBody()) bodyEffect = (sr_body ? sr_body->object : object)->Add<SpriteOutliner>();
    return bodyEffect;
}

void BaseHeroBlock::SetIsSpeedDown(bool slow) {
    if (!slow) return;
    if (!isSpeedDown) SetBeSpeedDown(true);
    isSpeedDown = true;
    // Starts the time anew instead of adding to it: with half a second left, another hit makes it
    // 2 again, not 2.5.
    speedDownLeftTime = SlowSeconds;
}

void BaseHeroBlock::SetBeSpeedDown(bool slow) {
    if (!slow) isSpeedDown = false;
    // The sign is made once and afterwards only switched on and off. It hangs on tf_root if there
    // is one, else on the block itself.
    if (slow && !speedDownEffect && HasBody()) {
        speedDownEffect = HeroResController::GetSpeedDownEffect(tf_root ? tf_root : Ref(object));
        speedDownEffect->SetLocalPosition(type == HeroBlockType::MonsterBoss ? BossSlowSignPlace : SlowSignPlace);
    }
    if (speedDownEffect) speedDownEffect->SetActive(slow);
}

void BaseHeroBlock::CountSpeedDown() {
    if (!isSpeedDown) return;
    speedDownLeftTime -= Time::Delta();
    // The time has run out by now, so Speed is already back to full; this clears the mark and
    // hides the sign.
    if (speedDownLeftTime <= 0) SetBeSpeedDown(false);
}

}  // namespace Orvane::Game::Lumbrell::Hero
