// Makes towers and gates, knows the towers that stand, and pools everything that is shot.
#pragma once

#include <array>
#include <string>
#include <vector>

#include "defence/board/BaseBlock.h"
#include "foundation/assets/BombEffects.h"
#include "foundation/assets/ObjectPool.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

class DefenceWeapon;
namespace Defence {
class BlockGate;
class BlockWeapon;
}  // namespace Defence

// Whatever it hands out is active. Without a controller in the scene it hands out nothing.
class WeaponsController : public SceneSingleton<WeaponsController> {
public:
    // The levels of swords, bows, armour and gates.
    static constexpr int Grades = 6;

    // ---- The towers on the board
    // Registers a tower, so that archers find it.
    static void AddWeapon(const Ref<BaseBlock> &block);
    // Takes it out again.
    static void DestoryWeapon(const Ref<BaseBlock> &block);
    // A tower to aim at, by its place in the list or at random; the king when there is none.
    static Ref<BaseBlock> GetWeapon(int index, bool isRandom);

    // ---- New towers and gates
    // A tower of a kind; nothing for other kinds.
    static Ref<Defence::BlockWeapon> GetWeapon(BlockPropType type);
    // The tower of a record, put on a cell in the place of what is there; nothing for other kinds.
    static Ref<Defence::BlockWeapon> Build(const DefenceWeapon &record, BoardCell cell);
    // A tower of one of the four families, of the grade 1 to 3.
    static Ref<Defence::BlockWeapon> GetWeaponCrossbow(int level);
    static Ref<Defence::BlockWeapon> GetWeaponStone(int level);
    static Ref<Defence::BlockWeapon> GetWeaponCannon(int level);
    static Ref<Defence::BlockWeapon> GetWeaponCannonGold(int level);
    // A gate of a level; nothing for levels that there are not.
    static Ref<Defence::BlockGate> GetGate(int level);

    // ---- Pictures
    // The icon of a sword or of armour; levels that there are not count as the nearest.
    static std::string GetSword(int level);
    static std::string GetArmor(int level);
    // The glowing sword that a figure holds; empty for levels that there are not.
    static std::string GetSwordLight(int level);

    // ---- Projectiles: the one that has waited longest, or a new one. Each carries a Defence::Projectile.
    static Ref<Object> GetBomb();
    static Ref<Object> GetStoneBomb();
    static Ref<Object> GetCrossbow();
    static Ref<Object> GetCrossbow2();
    static Ref<Object> GetArrowCrossbow();
    static Ref<Object> GetShooterArrow();
    static Ref<Object> GetArrow(int level);
    // These are new each time.
    static Ref<Object> GetSwordArrow(int level);
    static Ref<Object> GetTrainBombBomb();
    static Ref<Object> GetTrainStoneBomb();

    // ---- Each switches a projectile off and lets it wait in its pool.
    static void RecycleStone(const Ref<Object> &obj);
    static void RecycleCrossbowList(const Ref<Object> &obj);
    static void RecycleCrossbowList2(const Ref<Object> &obj);
    static void RecycleCrossbowList3(const Ref<Object> &obj);
    static void RecycleShooterArrow(const Ref<Object> &obj);
    static void RecycleArrow(const Ref<Object> &obj);
    // The pool is that of a tower's family; for other kinds the object is only switched off.
    static void RecycleBomb(BlockPropType type, const Ref<Object> &obj);

    // ---- Explosions, as BombEffects has them
    static Ref<Object> GetBombEffect(int number) { return BombEffects::GetBombEffect(number); }
    static Ref<Object> GetBombEffect(int number, Vec3 place) { return BombEffects::GetBombEffect(number, place); }
    static Ref<Object> PlayBomb(Vec3 position) { return BombEffects::PlayBomb(position); }
    static void RecycleBomb(const Ref<Object> &effect) { BombEffects::RecycleBomb(effect); }

private:
    // The copies of one template that wait to be shot again.
    struct Pool {
        std::string path;
        Parked<Object> waiting{};
    };
    // The oldest of a pool, or a new copy that is numbered by a counter.
    Ref<Object> Take(Pool &pool, int &counter);
    // A new copy under the controller, numbered by a counter.
    Ref<Object> Copy(const std::string &path, int &counter);
    // Switches an object off and lets it wait.
    static void Give(Pool &pool, const Ref<Object> &obj);

    std::vector<Ref<BaseBlock>> listWeapons;
    Pool bombList{"ShotBomb"}, stoneList{"ShotStone"};
    Pool crossbowList{"ShotBolt1"}, crossbowList2{"ShotBolt2"}, crossbowList3{"ShotBolt3"};
    Pool shooterArrowsList{"ShotEnemyArrow"};
    std::array<Pool, Grades> arrowsList{
        {{"ShotArrow0"}, {"ShotArrow1"}, {"ShotArrow2"}, {"ShotArrow3"}, {"ShotArrow4"}, {"ShotArrow5"}}};
    static inline int index_stone = 0, index_crossbow = 0, index_arrow = 0;
};

}  // namespace Orvane::Game::Lumbrell
