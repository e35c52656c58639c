/*
 * Strikes in volleys with a pause after each bolt, taking targets from a queue that the controller
 * keeps from one volley to the next. The level chooses the bolt's template. A super bolt, on
 * receiving its row, asks back through a static getter for a picture from the current controller's
 * list.
 */
#include "hero/weapons/WeaponYLZController.h"

#include "engine/format.h"
#include "engine/log.h"
#include "engine/time.h"
#include "hero/battle/PlayerController.h"
#include "hero/weapons/HeroWeaponsController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockWeponYLZ, "Hero.BlockWeponYLZ");
COMPONENT_NAMED(WeaponYLZController, "Hero.WeaponYLZController");

namespace {

constexpr int Nearest = 8, Spread = 3;

// A random point some whole units from a place.
Vec2 Near(Vec2 place) {
    // The integer range leaves out its upper end, so each offset runs from -3 to 2: around (10, 5)
    // the points lie between (7, 2) and (12, 7).
    return place + Vec2{float(Random::Range(-Spread, Spread)), float(Random::Range(-Spread, Spread))};
}

}  // namespace

void BlockWeponYLZ::FirstFrame() {
    BlockWepon::FirstFrame();
    if (weapon) return;
    Log::Error(Format("name={0}", Name()));
    Destroy(object);
}

void BlockWeponYLZ::SetWeapon(const WeaponRow &row) {
    BlockWepon::SetWeapon(row);
    if (row->IsSuper()) flight->tf_weapon->Get<Sprite>()->picture = WeaponYLZController::GetSuperLightning();
}

std::string WeaponYLZController::Draw(std::vector<std::string> WeaponYLZController::*pictures) {
    // A static call has no controller of its own, so the lists come from the current one.
    const Ref<BaseHeroWeaponController> current = Current(HeroWeaponsController::Template(HeroWeaponType::YLZ));
    if (!current) return "";
    const std::vector<std::string> &list = (*current->Get<WeaponYLZController>()).*pictures;
    return list.empty() ? "" : Random::Pick(list);
}

void WeaponYLZController::GetSuperLightningTail() { Release(lightningTailPrefab, {Near(Position()), Volleys::Up}); }

Routine WeaponYLZController::Shoot(int count) {
    const Vec2 start = PlayerController::Position();
    for (int strike = 0; strike < count; ++strike) {
        // The queue refills when it runs out, so with three monsters alive a volley of five
        // strikes some of them again.
        const Ref<Object> target = tempEnemys.Next(Nearest);
        Release(Bolt(), {target ? target->Position().xy() : Near(start), Volleys::Up});
        co_await ShotGap;
    }
}

const std::string &WeaponYLZController::Bolt() const {
    if (weapon->level_type == HeroWeaponLevelType::Level1) return weaponlv1Prefab;
    return weapon->level_type == HeroWeaponLevelType::Level2 ? weaponlv2Prefab : Prefab();
}

}  // namespace Orvane::Game::Lumbrell::Hero
