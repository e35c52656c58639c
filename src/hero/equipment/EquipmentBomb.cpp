/*
 * Sets off explosions from a pool. Both public calls go through GetBomb(), which prepares and
 * starts a bomb, and then give it its weapon type. When the clip finishes, the bomb is switched
 * off and parked for the next call.
 */
#include "hero/equipment/EquipmentBomb.h"

#include "data/modes/HeroTypes.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EquipmentBomb, "Hero.EquipmentBomb");

// A pooled bomb still has its last values, so place, scale, attack and clip are all set anew. The
// weapon type is not, so each caller must set it on the result.
Ref<EquipmentBomb> EquipmentBomb::GetBomb(Vec3 place, float atk, float scale, std::string_view trigger) {
    Ref<EquipmentBomb> bomb = queueEquipmentBombs.Take();
    if (!bomb) bomb = Make<EquipmentBomb>("EquipmentBomb");
    bomb->SetPosition(place.xy());
    bomb->object->SetLocalScale({scale, scale, 1});
    bomb->weapon.atk = atk;
    bomb->SetActive(true);
    bomb->PlayAnimator(trigger);
    return bomb;
}

void EquipmentBomb::Play(Vec3 place, float atk) { GetBomb(place, atk, 1, "play")->weapon.type = HeroWeaponType::Bomb; }

void EquipmentBomb::Create(Vec3 place, float atk, HeroWeaponLevelType levelType, float scale) {
    // Level5 itself still plays the normal clip.
    const bool isBig = levelType > HeroWeaponLevelType::Level5;
    GetBomb(place, atk, scale, isBig ? "playBig" : "play")->weapon.type = HeroWeaponType::Empty;
}

void EquipmentBomb::OnBombFinished() {
    SetActive(false);
    queueEquipmentBombs.Put(this);
}

}  // namespace Orvane::Game::Lumbrell::Hero
