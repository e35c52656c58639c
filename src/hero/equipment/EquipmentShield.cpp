/*
 * Drives the shields through their states. NormalShield and ShockShield wait for a contact, the
 * others run on a clock. A contact or the end of an InvincibleShield's time leads to Shock(),
 * which starts either the super-man state or a LongDefenseShield; when that runs out the shield
 * closes, or returns if one was queued.
 */
#include "hero/equipment/EquipmentShield.h"

#include <utility>

#include "engine/time.h"
#include "foundation/assets/BombEffects.h"
#include "foundation/util/TimeHelper.h"
#include "hero/battle/BaseHeroBlock.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/BattleLog.h"
#include "hero/data/BlockTypes.h"
#include "hero/equipment/Abilities.h"
#include "hero/equipment/EquipmentExtraReward.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EquipmentShield, "Hero.EquipmentShield");
COMPONENT_NAMED(EquipmentShieldFistJE, "Hero.EquipmentShieldFistJE");
COMPONENT_NAMED(EquipmentShieldFistYH, "Hero.EquipmentShieldFistYH");

using enum ShieldType;

void BaseEquipmentShield::ShowNormalShield(ShieldType type, float seconds) {
    // Relies on the order of the enum: ShockShield and the types after it are logged.
    if (type >= ShockShield) BattleLog::Info(raisedNote, lifeTime);
    // Keeps the super-man state going. The new type isn't stored, since OnClose() brings a queued
    // shield back as a ShockShield.
    if (shieldType == ShockShielding && !isQueued) isQueued = true;
    else shieldType = type;
    lifeTime = seconds;
    SetPosition(PlayerController::Position());
    PlayAnimator("show");
}

void BaseEquipmentShield::Frame() {
    if (!BattleStatus::IsRunning() || shieldType == NormalShield || shieldType == ShockShield) return;
    // A reference, so that the subtraction reaches the field. The super-man state has its own
    // clock, which a new shield's seconds don't disturb.
    float &left = shieldType == ShockShielding ? superManLifeTime : lifeTime;
    left -= Time::Delta();
    if (left > 0) return;
    // An InvincibleShield of 10 seconds holds for about 11 with the default holdSeconds of 1,
    // because its wave begins another hold.
    if (shieldType == InvincibleShield) Shock();
    else End(closedNote);
}

void BaseEquipmentShield::ContactEnter(const Contact &contact) {
    const Ref<BaseHeroBlock> block = BaseHeroBlock::Of(contact.other);
    if (!block || !BattleStatus::IsRunning()) return;
    // Bullets are blown up in every state, even when the shield itself doesn't react, and then
    // count as a blow like a monster's touch.
    if (block->type == HeroBlockType::MonsterBullet) {
        BombEffects::PlayBomb(block->Position());
        Destroy(block->object);
    } else if (!IsMonster(block->type)) {
        return;
    }
    if (shieldType == NormalShield) OnClose();
    else if (shieldType == ShockShield) Shock();
    else if (shieldType == ShockShielding) BattleLog::Info("冲击波护盾被击中time={0}", superManLifeTime);
    else if (!brokenNote.empty() && lifeTime <= 0) End(brokenNote);
}

void BaseEquipmentShield::Shock() {
    constexpr float SuperManSeconds = 5;
    PlayAnimator("play");
    if (isEternal && Abilities::Has(Ability::SuperMan)) {
        BattleLog::Info("永恒护盾冲击波，5秒超人状态！！");
        shieldType = ShockShielding;
        superManLifeTime = SuperManSeconds;
        return;
    }
    if (BattleLog::isShown) BattleLog::Info(waveNote, TimeHelper::GetFormatTime(), holdSeconds);
    shieldType = LongDefenseShield;
    lifeTime = holdSeconds;
}

void BaseEquipmentShield::End(const std::string &note) {
    if (BattleLog::isShown) BattleLog::Info(note, TimeHelper::GetFormatTime());
    OnClose();
}

void BaseEquipmentShield::OnClose() {
    // Reads and clears the flag in one step, so one queued shield saves the object once and the
    // next close destroys it.
    if (std::exchange(isQueued, false)) shieldType = ShockShield;
    else Destroy(object);
    EquipmentExtraReward::Close();
}

}  // namespace Orvane::Game::Lumbrell::Hero
