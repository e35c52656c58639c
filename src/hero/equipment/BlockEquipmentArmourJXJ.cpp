/*
 * Keeps a glow on the hero through one life. The armour piece sets its final size and particles,
 * frames then grow it, and contacts are hurt until the swirl dies. After that it fades, still
 * following the hero, and is destroyed.
 */
#include "hero/equipment/BlockEquipmentArmourJXJ.h"

#include "engine/tween.h"
#include "foundation/assets/HurtType.h"
#include "hero/battle/PlayerController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockEquipmentArmourJXJ, "Hero.BlockEquipmentArmourJXJ");

namespace {

constexpr float PerfectScale = 0.5f, EpicScale = 0.8f, FadeSeconds = 1, LingerSeconds = 2;
constexpr float Harm = 32, EpicRecoil = 0.1f;

}  // namespace

void BlockEquipmentArmourJXJ::Play(BlockPropType piece) {
    if (propType != BlockPropType::Empty) return;
    // Must come before the lines below, because IsEpic() reads it.
    propType = piece;
    swirl.scaleMax = IsEpic() ? EpicScale : PerfectScale;
    radiationPerfectParticle->SetActive(!IsEpic());
    radiationEpicParticle->SetActive(IsEpic());
}

void BlockEquipmentArmourJXJ::Frame() {
    SetPosition(PlayerController::Position());
    // Lets the fade and the destruction below start a single time.
    if (isDeath) return;
    const Vec3 size = swirl.Step();
    isDeath = swirl.isDeath;
    if (!isDeath) return tf_weapon->SetLocalScale(size);
    Tweens::AlphaAll(tf_weapon, 0, FadeSeconds);
    Destroy(object, LingerSeconds);
}

void BlockEquipmentArmourJXJ::ContactEnter(const Contact &contact) {
    const Ref<BaseHeroBlock> block = Of(contact.other);
    if (isDeath || !block) return;
    ++bp;
    // A block with less than 32 health takes one more than it has: 10 is hurt by 11, but 100 by
    // 32.
    block->GetHurt(block->hp < Harm ? block->hp + 1 : Harm, IsEpic() ? EpicRecoil : 0, HurtType::Empty);
}

}  // namespace Orvane::Game::Lumbrell::Hero
