/*
 * Works through static methods on the one controller in the scene, which owns the tower list and
 * the pools. Towers and gates are made from a template name that is put together from family and
 * grade. A pooled projectile is taken from its pool, or copied if none waits there, and the
 * matching Recycle method later switches it off and parks it for the next Take. Copy starts each
 * object's name with its template's path, and RecycleArrow relies on that to find the pool again.
 */
#include "defence/units/WeaponsController.h"

#include <algorithm>

#include "defence/battle/KingController.h"
#include "defence/board/AreasController.h"
#include "defence/units/BlockGate.h"
#include "defence/units/BlockWeapon.h"
#include "empire/army/Families.h"
#include "engine/format.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(WeaponsController, "Defence.WeaponsController");

using Defence::BlockWeapon;
using namespace Families;

namespace {

// A new tower of a family and grade.
Ref<BlockWeapon> MakeTower(std::string_view family, int grade) {
    if (!WeaponsController::Get()) return {};
    return Make<BlockWeapon>(Format("block_weapon_{0}_{1}", family, grade));
}

// Whether equipment of a level exists.
bool IsGrade(int level) { return level >= 0 && level < WeaponsController::Grades; }

// The number in the names of icons, which count from 1.
int IconNumber(int level) { return std::clamp(level + 1, 1, WeaponsController::Grades); }

}  // namespace

void WeaponsController::AddWeapon(const Ref<BaseBlock> &block) {
    // The order of registration is the order in which GetWeapon counts its index. Duplicates are
    // not filtered out.
    if (instance) instance->listWeapons.push_back(block);
}

void WeaponsController::DestoryWeapon(const Ref<BaseBlock> &block) {
    // Removes each entry equal to the block, and does nothing if there is none. Later towers move
    // up, so an index kept from before may then mean another tower.
    if (instance) std::erase(instance->listWeapons, block);
}

Ref<BaseBlock> WeaponsController::GetWeapon(int index, bool isRandom) {
    if (!instance || instance->listWeapons.empty()) return Defence::KingController::Get();
    const std::vector<Ref<BaseBlock>> &towers = instance->listWeapons;
    // A negative index becomes a huge size_t, so it falls back to place 0 just like one past the
    // end. With 3 towers, 2 picks the last, while 3 and -1 both pick the first.
    const Ref<BaseBlock> tower = isRandom ? Random::Pick(towers) : towers[size_t(index) < towers.size() ? index : 0];
    // An empty reference in the list also leads to the king.
    return tower ? tower : Ref<BaseBlock>(Defence::KingController::Get());
}

Ref<BlockWeapon> WeaponsController::GetWeapon(BlockPropType type) {
    // Template names count grades from 1, hence the + 1: a crossbow of level 0 becomes
    // block_weapon_crossbow_1.
    if (Crossbows.Has(type)) return GetWeaponCrossbow(Crossbows.Level(type) + 1);
    if (StoneCannons.Has(type)) return GetWeaponStone(StoneCannons.Level(type) + 1);
    if (Cannons.Has(type)) return GetWeaponCannon(Cannons.Level(type) + 1);
    if (GoldCannons.Has(type)) return GetWeaponCannonGold(GoldCannons.Level(type) + 1);
    return {};
}

Ref<BlockWeapon> WeaponsController::Build(const DefenceWeapon &record, BoardCell cell) {
    const Ref<BlockWeapon> tower = GetWeapon(record.type);
    // The tower is made before the cell is touched, so a kind that is no tower leaves the board as
    // it was.
    if (!tower) return {};
    tower->weapon = record;
    // What stands on the cell has to go before the new tower settles there.
    AreasController::Pull(AreasController::At(cell), true);
    AreasController::Settle(tower, cell);
    return tower;
}

Ref<BlockWeapon> WeaponsController::GetWeaponCrossbow(int level) { return MakeTower("crossbow", level); }
Ref<BlockWeapon> WeaponsController::GetWeaponStone(int level) { return MakeTower("stone", level); }
Ref<BlockWeapon> WeaponsController::GetWeaponCannon(int level) { return MakeTower("cannon", level); }
Ref<BlockWeapon> WeaponsController::GetWeaponCannonGold(int level) { return MakeTower("dragon", level); }

Ref<Defence::BlockGate> WeaponsController::GetGate(int level) {
    // Gate templates count from 0, unlike the icons: level 5 gives block_gate_5, and level 6 gives
    // nothing.
    if (!instance || !IsGrade(level)) return {};
    return Make<Defence::BlockGate>(Format("block_gate_{0}", level));
}

std::string WeaponsController::GetSword(int level) { return Format("sword{0}", IconNumber(level)); }
std::string WeaponsController::GetArmor(int level) { return Format("armor{0}", IconNumber(level)); }
std::string WeaponsController::GetSwordLight(int level) {
    return IsGrade(level) ? Format("tool_blade_{0}", level) : "";
}

Ref<Object> WeaponsController::GetBomb() {
    return instance ? instance->Take(instance->bombList, BombEffects::index_bomb) : nullptr;
}

Ref<Object> WeaponsController::GetStoneBomb() {
    return instance ? instance->Take(instance->stoneList, index_stone) : nullptr;
}

Ref<Object> WeaponsController::GetCrossbow() {
    // The three bolt pools share index_crossbow, so numbers are unique across them but have gaps
    // within one pool.
    return instance ? instance->Take(instance->crossbowList, index_crossbow) : nullptr;
}

Ref<Object> WeaponsController::GetCrossbow2() {
    return instance ? instance->Take(instance->crossbowList2, index_crossbow) : nullptr;
}

Ref<Object> WeaponsController::GetArrowCrossbow() {
    return instance ? instance->Take(instance->crossbowList3, index_crossbow) : nullptr;
}

Ref<Object> WeaponsController::GetShooterArrow() {
    return instance ? instance->Take(instance->shooterArrowsList, index_arrow) : nullptr;
}

Ref<Object> WeaponsController::GetArrow(int level) {
    // The checked at() throws for a level outside 0 to 5, a negative one included. Without a
    // controller the level is not looked at.
    return instance ? instance->Take(instance->arrowsList.at(size_t(level)), index_arrow) : nullptr;
}

Ref<Object> WeaponsController::GetSwordArrow(int level) {
    if (!instance) return {};
    // Goes straight to Copy, since swords have no pool. It still draws its number from
    // index_arrow, which the arrows use too.
    const Ref<Object> sword = instance->Copy("ShotSword", index_arrow);
    // The template needs a Sprite below it. The icon's level is clamped, so here an odd level
    // gives the nearest sword rather than an exception.
    sword->GetBelow<Sprite>()->picture = GetSword(level);
    return sword;
}

// Borrows only the template path of the pool. The copy gets no number and is not put under the
// controller.
Ref<Object> WeaponsController::GetTrainBombBomb() { return instance ? Instantiate(instance->bombList.path) : nullptr; }

Ref<Object> WeaponsController::GetTrainStoneBomb() {
    return instance ? Instantiate(instance->stoneList.path) : nullptr;
}

// The pools are fields of the controller, so these calls need one in the scene.
void WeaponsController::RecycleStone(const Ref<Object> &obj) { Give(instance->stoneList, obj); }
void WeaponsController::RecycleCrossbowList(const Ref<Object> &obj) { Give(instance->crossbowList, obj); }
void WeaponsController::RecycleCrossbowList2(const Ref<Object> &obj) { Give(instance->crossbowList2, obj); }
void WeaponsController::RecycleCrossbowList3(const Ref<Object> &obj) { Give(instance->crossbowList3, obj); }
void WeaponsController::RecycleShooterArrow(const Ref<Object> &obj) { Give(instance->shooterArrowsList, obj); }

void WeaponsController::RecycleArrow(const Ref<Object> &obj) {
    // Finds the level by name: ShotArrow3_17 goes back to the pool of ShotArrow3. This works while
    // no path is the beginning of another; a ShotArrow10 would also match ShotArrow1. An object
    // that matches no pool is left as it is.
    for (Pool &pool : instance->arrowsList)
        if (obj->name.starts_with(pool.path)) Give(pool, obj);
}

void WeaponsController::RecycleBomb(BlockPropType type, const Ref<Object> &obj) {
    if (StoneCannons.Has(type)) RecycleStone(obj);
    else if (Crossbows.Has(type)) RecycleCrossbowList(obj);
    else if (Cannons.Has(type) || GoldCannons.Has(type)) Give(instance->bombList, obj);
    else obj->SetActive(false);
}

Ref<Object> WeaponsController::Take(Pool &pool, int &counter) {
    const Ref<Object> waiting = pool.waiting.Take();
    if (!waiting) return Copy(pool.path, counter);
    // Give switched it off when it was parked, so it has to be woken here.
    waiting->SetActive(true);
    return waiting;
}

Ref<Object> WeaponsController::Copy(const std::string &path, int &counter) {
    const Ref<Object> copy = Instantiate(path, object);
    // The counter rises first, so numbering starts at 1. Counters are static and outlive a
    // controller, while its pools do not.
    copy->name = Format("{0}_{1}", path, ++counter);
    return copy;
}

void WeaponsController::Give(Pool &pool, const Ref<Object> &obj) {
    obj->SetActive(false);
    pool.waiting.Put(obj);
}

}  // namespace Orvane::Game::Lumbrell
