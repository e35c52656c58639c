#include "hero/equipment/EquipmentSpeedDown.h"

#include <algorithm>

#include "hero/battle/MonstersHelper.h"
#include "hero/data/HeroUserHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EquipmentSpeedDown, "Hero.EquipmentSpeedDown");

void EquipmentSpeedDown::SetAr() {
    const float range = HeroUserHelper::GetRealAr(1);
    if (Current() && range > 1) Current()->object->SetLocalScale({range, range, 0});
}

void EquipmentSpeedDown::PhysicsStep() {
    constexpr float ArmsLength = 1;
    // How strongly a block is slowed, as its `flag` says it.
    constexpr int Free = 0, Slowed = 1, MuchSlowed = 2;
    std::vector<Ref<BaseHeroBlock>> inside = MonstersHelper::BlocksAroundHero(radius * object->LocalScale().x);
    std::erase_if(inside, [](const Ref<BaseHeroBlock> &block) { return !IsMonster(block->type) || !block->cd2d; });
    for (const Ref<BaseHeroBlock> &block : slowed) {
        if (!block || std::ranges::find(inside, block) != inside.end()) continue;
        block->flag = Free;
        block->isPassing = false;
    }
    for (const Ref<BaseHeroBlock> &block : inside) {
        block->flag = isEpic ? MuchSlowed : Slowed;
        block->SetIsSpeedDown(true);
        // At the hero it is solid as ever: a monster hits him again only by changing between solid and trigger.
        block->isPassing = Distance(block->Position(), Position()) > block->cd2d->Bounds().Width() / 2 + ArmsLength;
    }
    slowed = std::move(inside);
}

}  // namespace Orvane::Game::Lumbrell::Hero
