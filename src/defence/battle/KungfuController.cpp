/*
 * Decides what becomes of arrows that arrive and throws stored characters at the enemy. Activation
 * runs Working, which keeps a skill in inForce for its time and then starts a barrage; meanwhile
 * KungfuPerform looks at inForce to break, return or keep each arrow. Kept arrows wait in
 * arrowBombs until PlayArrowBomb, and characters wait in a queue until a wave comes near or the
 * battle ends. Both halves share one animator and its last trigger.
 */
#include "defence/battle/KungfuController.h"

#include <algorithm>

#include "data/modes/EmpKungfu.h"
#include "data/player/EmpUser.h"
#include "defence/battle/CampMapsController.h"
#include "defence/battle/EnemysController.h"
#include "defence/battle/KingController.h"
#include "defence/board/chain/IdiomBoard.h"
#include "defence/units/ArrowBomb.h"
#include "defence/units/EnemyKind.h"
#include "defence/units/WeaponsController.h"
#include "empire/army/DefencePropAbility.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/assets/CharacterBombController.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/CameraController.h"
#include "foundation/ui/FlashTipsController.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(KungfuController, "Defence.KungfuController");

namespace {

using Kind = BlockPropType;

constexpr float BarrageAttack = 100, SecondsBetweenArrows = 0.1f, SecondsOfLastBombs = 5;
constexpr int CharactersPerWave = 4;

// Writes down and announces a skill that is new, or new at this level.
void Learn(DefencePropAbility ability, const EmpKungfu &skill) {
    // A skill known at level 2 is left alone by level 1 or 2 and rewritten by level 3. A negative
    // status gets through at whatever level.
    if (ability.status >= 0 && ability.level >= skill.level) return;
    ability.level = skill.level;
    ability.status = 1;
    ++ability.total;
    ability.note = Format("{0}【{1}】", skill.sub_name, skill.info);
    ability.valid_time = skill.valid_time;
    DefencePropAbility::OnUpdate(ability);
    FlashTipsController::ShowAbility(TipsType::Activate, ability.name);
}

// What an arrow takes from its target. Shield archers hit harder, and harder still once their camp has fallen.
float ArrowDamage(bool isShieldShooter) {
    if (!isShieldShooter) return 0.1f * float(Random::Range(0, 5));
    // A draw of 3 takes 0.6, or 0.8 once the camp has fallen.
    return 0.2f * float(Random::Range(2, 5) + (CampMapsController::IsBeDefeated() ? 1 : 0));
}

}  // namespace

// Scaled by the frame's time, so the turn does not depend on the frame rate: at 45 degrees a
// second the ring goes round in 8 seconds.
void KungfuController::Frame() { cicle->SetLocalAngle(cicle->LocalAngle() + m_RotationSpeed * Time::Delta()); }

void KungfuController::Init() {
    if (IsKungfu()) instance->PlayAnimator("kingkong_open");
}

void KungfuController::Reset() {
    // Only the wave ids go; a running skill, kept arrows and stored characters stay as they are.
    if (instance) instance->notifys.clear();
}

void KungfuController::PlayAnimator(std::string_view trigger) {
    // The last trigger is shared by the ward and the stored characters. Two energy_open in a row
    // fire once, but with a kingkong_open between them both fire.
    if (std::exchange(_pre_trigger, trigger) == trigger) return;
    animator->speed = EmpUser::speed_scale_enemy;
    animator->Fire(trigger);
}

// ---- Skills

void KungfuController::Activation(BlockPropType propType, int level) {
    if (!instance) return;
    // Ending the old skill fires kingkong_close, without which PlayAnimator would swallow the new
    // kingkong_open as a repeat. The stopped routine never reaches its barrage.
    if (instance->countdown) instance->EndSkill();
    instance->countdown.Stop();
    const DefencePropAbility::Row ability = DefencePropAbility::GetPropAbility(propType);
    const std::optional<EmpKungfu> skill = EmpKungfu::GetKungfu(propType, level);
    if (!ability || !skill) return;
    Learn(*ability, *skill);
    instance->countdown = instance->Run(instance->Working(propType, skill->valid_time));
}

Routine KungfuController::Working(BlockPropType propType, int time) {
    timerObj->SetActive(true);
    PlayAnimator("kingkong_open");
    inForce = propType;
    // Zero is shown too, but not waited for: a time of 3 shows 3, 2, 1, 0 and lasts three seconds.
    for (; time >= 0; --time) {
        tm_time_countdown->text = Format("{0:N0}", time);
        if (time > 0) co_await 1;
    }
    EndSkill();
    Run(KingKongArrowBomb());
}

void KungfuController::EndSkill() {
    inForce.reset();
    PlayAnimator("kingkong_close");
    timerObj->SetActive(false);
}

bool KungfuController::IsKungfu() {
    // An empty optional compares as less than any value, so the first comparison is false when no
    // skill is in force. The range needs the three skills to stand side by side in the enum.
    return instance && instance->inForce >= Kind::KungfuKingkong && instance->inForce <= Kind::KungfuPowerAbsorbing;
}

Routine KungfuController::KingKongArrowBomb() {
    while (true) {
        co_await SecondsBetweenArrows;
        // Arrows would rain on the arrow-proof for ever.
        const auto canBeShot = [](const Ref<BaseBlock> &enemy) { return !EnemyKind::Of(enemy->sub_type).isArrowProof; };
        // This also holds for an empty list, so the barrage ends when the last enemy is gone. It
        // is asked anew before each arrow, because earlier ones may have felled somebody.
        if (std::ranges::none_of(EnemysController::GetAllEnemys(), canBeShot)) co_return;
        const Ref<Object> arrow = WeaponsController::GetShooterArrow();
        arrow->SetPosition(Position());
        arrow->Get<ArrowBomb>()->Shooting(EnemysController::GetEnemy(), BarrageAttack);
        AudioController::PlayShootting(1);
    }
}

// ---- Arrows

void KungfuController::KungfuPerform(const Ref<ArrowBomb> &arrowBomb, const Ref<BaseBlock> &shootingObj,
                                     bool isShieldShooter) {
    if (!IsKungfu()) return OnHurt(arrowBomb, shootingObj, isShieldShooter);
    if (instance->inForce == Kind::KungfuPowerAbsorbing) {
        // The king pays for each arrow in place of its target. At 0.01 an arrow, his full health
        // of 10 lasts for about a thousand.
        KingController::Get()->GetHurt(0.01f, Kind::WeaponArrow);
        CaptureArrowBomb(arrowBomb);
    } else if (instance->inForce == Kind::KungfuStarTurning) {
        // The archer is held in a reference of its own, as the next call works on the very arrow
        // that the field belongs to.
        const Ref<BaseBlock> archer = arrowBomb->fromerObj;
        arrowBomb->Shooting(archer, KingController::Get(), false, false, 1);
    } else {
        ArrowBomb::Burst(shootingObj ? shootingObj->Position() + ArrowBomb::Deflection : arrowBomb->Position());
        WeaponsController::RecycleShooterArrow(arrowBomb->object);
        KingController::Get()->GetHurt(Random::Range(0.002f, 0.01f), Kind::Empty);
    }
}

void KungfuController::CaptureArrowBomb(const Ref<ArrowBomb> &arrowBomb) {
    // A kept arrow is not recycled here; it stays under this object until ReturnArrows shoots it.
    arrowBomb->object->SetParent(instance->object);
    instance->arrowBombs.Put(arrowBomb);
}

void KungfuController::OnHurt(const Ref<ArrowBomb> &arrowBomb, const Ref<BaseBlock> &shootingObj,
                              bool isShieldShooter) {
    // The target's place is read before GetHurt, which may fell it. Without a target the arrow
    // bursts where it is and hurts nobody.
    ArrowBomb::Burst(shootingObj ? shootingObj->Position() + ArrowBomb::Scatter() : arrowBomb->Position());
    WeaponsController::RecycleShooterArrow(arrowBomb->object);
    if (shootingObj) shootingObj->GetHurt(ArrowDamage(isShieldShooter), Kind::WeaponArrow);
}

void KungfuController::PlayArrowBomb() {
    if (instance) instance->Run(instance->ReturnArrows());
}

Routine KungfuController::ReturnArrows() {
    while (true) {
        co_await SecondsBetweenArrows;
        // Taken one at a time, so arrows caught while this runs still go out. Twenty arrows need
        // about two seconds.
        const Ref<ArrowBomb> arrow = arrowBombs.Take();
        if (!arrow) co_return;
        arrow->Shooting(CampMapsController::Get(), KingController::Get(), false, false, 1);
    }
}

// ---- Stored characters

void KungfuController::PutCharacter(const Ref<Character> &character) {
    instance->characters.push_back(character);
    instance->PlayAnimator("energy_open");
}

Ref<Character> KungfuController::GetCharacter() {
    std::deque<Ref<Character>> &stored = instance->characters;
    // Empty references go first, so that the front is a real character and the tests for emptiness
    // count no others.
    std::erase(stored, Ref<Character>());
    if (stored.empty()) return {};
    const Ref<Character> oldest = stored.front();
    stored.pop_front();
    if (stored.empty()) instance->PlayAnimator("energy_close");
    return oldest;
}

Ref<BaseBlock> KungfuController::Throw(int index, float atk) {
    const Ref<Character> tile = GetCharacter();
    if (!tile) return {};
    const Ref<BaseBlock> aim = EnemysController::GetEnemy(index, false);
    CharacterBombController::PlayBombAnim(index, tile->textValue, tile->Position(), aim, atk);
    return aim;
}

void KungfuController::PlayCharacterBomb(int group_id, int /*path_id*/) {
    // The wave is noted even if nothing is stored, so characters that come later are not thrown at
    // it.
    if (!instance || !instance->notifys.insert(group_id).second) return;
    const Ref<Particles> aura = instance->magicAuraYellow;
    aura->Play();
    // With two characters stored, the third and fourth calls find none and do nothing.
    for (int index = 0; index < CharactersPerWave; ++index) Throw(index, 1);
    instance->After(0.5f, [aura] { aura->Stop(); });
}

void KungfuController::PlayCharacterBombGameOver(std::function<void(bool)> callback) {
    PlayArrowBomb();
    if (!instance || instance->characters.empty()) return callback(true);
    // Counted before the throws, which empty the queue; the test above keeps the division below
    // from a zero. A camp with 12 health and 4 characters gives 3.5 for each, 14 together.
    const int count = int(instance->characters.size());
    // A fallen camp's health is below 0, which must not heal what is hit.
    const float atk = std::max(CampMapsController::Get()->hp, 0.f) / float(count) + 0.5f;
    // The camera goes to the last target that a throw found, and to the dragon if there was none.
    Vec3 look = IdiomBoard::Get()->GetDragonPosition();
    for (int index = 0; index < count; ++index)
        if (const Ref<BaseBlock> aim = Throw(index, atk)) look = aim->Position();
    CameraController::MoveCamera(0.8f * look.x, look.y, 0.5f);
    instance->After(SecondsOfLastBombs, [callback = std::move(callback)] { callback(true); });
}

}  // namespace Orvane::Game::Lumbrell::Defence
