/*
 * Remembers each struck collider until it has moved away or stopped running, so that a lasting
 * contact counts as one weapon hit.
 */
#include "hero/equipment/BaseHeroEquipmentController.h"

#include <algorithm>

#include "hero/battle/PlayerAttackHelper.h"
#include "hero/battle/PlayerController.h"

namespace Orvane::Game::Lumbrell::Hero {

void BaseHeroEquipmentController::LateFrame() {
    if (isFollowed) SetPosition(PlayerController::Position());
}

void BaseHeroEquipmentController::PhysicsStep() {
    std::erase_if(struck, [this](const Ref<Collider> &other) {
        if (!other || !other->IsRunning()) return true;
        const Area own = area->Bounds(), its = other->Bounds();
        // The limit is half of its own width plus the other's diagonal: a width of 4 and a box of
        // 3 by 4 give (4 + 5) / 2 = 4.5.
        return Distance(own.Centre(), its.Centre()) > (own.Width() + Vec2{its.Width(), its.Height()}.Length()) / 2;
    });
}

void BaseHeroEquipmentController::Hit(Collider &other) {
    const Ref<Collider> entered = &other;
    if (std::ranges::find(struck, entered) != struck.end()) return;
    struck.push_back(entered);
    PlayerAttackHelper::OnWeaponAttack(other, weapon);
}

}  // namespace Orvane::Game::Lumbrell::Hero
