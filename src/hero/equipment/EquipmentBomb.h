// An explosion that hits all in its reach. Finished ones are used again.
#pragma once

#include "foundation/assets/ObjectPool.h"
#include "hero/data/HeroWeapon.h"
#include "hero/equipment/BaseHeroEquipmentController.h"

namespace Orvane::Game::Lumbrell::Hero {

class EquipmentBomb : public BaseHeroEquipmentController {
public:
    // The cloak's bomb, whose kills raise no further ones.
    static void Play(Vec3 place, float atk);
    // A weapon's bomb; a super weapon has a larger clip.
    static void Create(Vec3 place, float atk, HeroWeaponLevelType levelType, float scale);
    // Hits.
    void ContactEnter(const Contact &contact) override { Hit(contact.other); }
    // The end of its clip: it waits for the next time.
    void OnBombFinished();

    METHODS(OnBombFinished)

private:
    // A bomb from the pool, or a new one, that goes off at a place.
    static Ref<EquipmentBomb> GetBomb(Vec3 place, float atk, float scale, std::string_view trigger);

    static inline Parked<EquipmentBomb> queueEquipmentBombs;
};

}  // namespace Orvane::Game::Lumbrell::Hero
