/*
 * Runs the ice pickup. All pickups taken while the effect lasts share one controller: begunAt
 * marks the first, and frozenDuration is the total counted from there. Show freezes the monsters
 * for what is left of it, ContactEnter freezes those that come close, and OnPlayFinished ends the
 * effect by counting clips.
 */
#include "hero/weapons/MagicIceFrozenController.h"

#include "engine/time.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/weapons/BlockWepon.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

constexpr std::string_view Template = "MagicIceFrozenController";
constexpr float CircleRadius = 6;

// The ice shard, which nothing throws: it counts its contacts and hurts nobody.
class BlockWeponFrozen : public BlockWepon {
    bool Strike(BaseHeroBlock &) override { return false; }
};

}  // namespace

COMPONENT_NAMED(MagicIceFrozenController, "Hero.MagicIceFrozenController");
COMPONENT_NAMED(BlockWeponFrozen, "Hero.BlockWeponFrozen");

Ref<MagicIceFrozenController> MagicIceFrozenController::Instance() {
    const Ref<BaseHeroWeaponController> current = Current(Template);
    return current ? current->Get<MagicIceFrozenController>() : nullptr;
}

Ref<MagicIceFrozenController> MagicIceFrozenController::Get() {
    return InitBase(Template)->Get<MagicIceFrozenController>();
}

bool MagicIceFrozenController::IsFrozen() {
    const Ref<MagicIceFrozenController> ice = Instance();
    // The age is checked too, because the controller can outlast the freeze until its clip ends.
    return ice && !ice->IsCircle() && ice->Age() < ice->frozenDuration;
}

float MagicIceFrozenController::Age() const { return begunAt ? float(Time::Now() - *begunAt) : 0; }

void MagicIceFrozenController::Show(HeroBlockSubType kind, float seconds) {
    if (!begunAt) begunAt = Time::Now();
    magicBoxType = kind;
    // Five seconds taken at 0 and four more at age 3 give 5 + 4 = 9, of which 6 are left. If the
    // age has already passed the old total, the new seconds count from now.
    frozenDuration = std::max(frozenDuration, Age()) + seconds;
    particle->SetActive(!IsCircle());
    particleCircle->SetActive(IsCircle());
    PlaySound();

    // Whom the first pickup has frozen the second freezes anew, for the time that both have left.
    for (const Ref<BaseHeroBlock> &monster : MonstersHelper::MonsterBlocks()) monster->frozenController = {};
    if (IsCircle()) MonstersHelper::FrozenCircle(CircleRadius, frozenDuration - Age());
    else MonstersHelper::Frozen(frozenDuration - Age());
}

void MagicIceFrozenController::ContactEnter(const Contact &contact) {
    if (const Ref<BaseHeroBlock> block = BaseHeroBlock::Of(contact.other)) block->BeFrozen(frozenDuration);
}

void MagicIceFrozenController::OnPlayFinished() {
    // A total of 2.5 seconds plays the clip three times. A later pickup raises the total and so
    // prolongs the count.
    if (float(++playNum) < frozenDuration) animator->Fire("play");
    else Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell::Hero
