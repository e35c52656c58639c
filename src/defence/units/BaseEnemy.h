// An attacker. It walks the road to the king cell by cell, and deals with what stands in its way as its kind does.
#pragma once

#include <deque>
#include <functional>
#include <optional>
#include <vector>

#include "defence/units/BaseSoldier.h"
#include "defence/units/EnemyKind.h"

namespace Orvane::Game::Lumbrell::Defence {

class BaseEnemy : public BaseSoldier {
public:
    // A rider is fighting the guards, so the light foot hurries up.
    static inline bool isFighting = false;

    // Takes the size and name of its kind, and joins the list of enemies a second later.
    void FirstFrame() override;
    // Its kind's row.
    const EnemyKind &Kind() const { return EnemyKind::Of(sub_type); }

    // ---- Walking (EnemyRoad.cpp)
    // Decides about the next cell: a fight, a theft or a step.
    void DisplayGoal(const std::vector<Path> &paths, std::optional<Path> step) override;
    // Walks one step.
    void PlayMoving(const Path &step);
    // Robs a block and turns back. From then on it is no target.
    void TakeGoods(const Ref<BaseBlock> &block);
    // Walks back the way it came, and leaves at its end.
    void DisplayHome();
    // Carries its loot against the direction of a step.
    void PlayRobAnim(DirectionType towards);

    // ---- Fighting
    // Remembers the guard that it will have to fight.
    void SetGuarder(const Ref<BaseBlock> &guarder) override;
    // True when it is dead or out of reach. Death pays the player.
    bool GetHurt(float value, BlockPropType subType) override;
    // Leaves the battle.
    void Clean() override;
    // Its weapon comes down.
    virtual void OnSword();
    // Trades blows with its guard until he is gone, and walks on.
    virtual Routine WaittinForFightingGuarder(DirectionType towards);
    // Batters a gate, which strikes back.
    Routine WaittingForFightingGate(Ref<BaseBlock> gate, Path step);
    // Strikes a worker down.
    Routine WaittingForFightingWorker(Path step, Ref<BaseBlock> worker);
    // Smashes a block with goods.
    Routine WaittingForFightingDestory(Path step, Ref<BaseBlock> block);
    // Runs against a tile, which kills it a second later.
    void KillSelf(const Path &step, const Ref<BaseBlock> &character);
    // If the block is a barrier, each wounds the other in a moment.
    void OnBarrier(const Ref<BaseBlock> &block);
    // The pose of a blow in a direction; Empty for any but the four straight ones.
    static PeopleStatus GetPeopleStatusFromDirection(DirectionType towards);

    // Shows what it carries.
    Ref<Sprite> good;
    // The weapon of a chief, which is a random one.
    Ref<Sprite> weapon;
    // What it may say once, when a guard turns on it.
    std::vector<std::string> attackdialog;

    MORE_FIELDS(BaseSoldier, good, weapon, attackdialog)
    METHODS(OnSword)

protected:
    // What every enemy does in its first frame: health, depth, pace, size and name.
    void Appear();
    // Takes a new road.
    virtual void TakeRoad(const std::vector<Path> &paths);
    // Close to the king it warns him, and after that looks for a guard. True when it has one to fight.
    virtual bool MeetsGuard();
    // The next cell holds a tile. True when that stops it.
    virtual bool MeetsTile(const Path &step, const Ref<BaseBlock> &tile);
    // The next cell is part of a gate. True when that stops it.
    virtual bool MeetsGate(const Path &step, const Ref<BaseBlock> &land);
    // How far beside the middle of its cell a step ends.
    virtual float Sway(DirectionType towards) const;
    // Plays the clip of moving in a direction.
    virtual void PlayWalk(DirectionType towards);
    // Plays the clip of a gallop.
    void PlayRunAnim(DirectionType towards);
    // Strikes its guard, if it has one.
    void StrikeGuard();
    // It was killed: pays the player and leaves.
    virtual void Die();

    // The steps still to walk, and those behind it.
    std::deque<Path> paths_goal, paths_home;
    Path pre_path;
    // The seconds of a step, and the distance at which it turns on a guard.
    float _move_speed = 0.5f, guardReach = 1;
    // The king knows that it is coming.
    bool isNotify = false;
    Ref<BaseBlock> _guarder;

private:
    // Deals with what is on or near the cell of a step. True when that stops it.
    bool IsHeldUp(const Path &step);
    // Takes the gold off a block and turns back. It stays a target.
    void GrabGold(const Ref<BaseBlock> &block);
    // A step has ended.
    void Arrive(const Path &step);
    // Lies nearer to the eye the later it came.
    void SortAmongCrowd(DirectionType towards);
    // Strikes at a victim every so many seconds until that is gone, and then takes the step again.
    Routine Batter(Ref<BaseBlock> victim, Path step, float seconds, std::function<void()> blow);
    // Strikes in a direction.
    void PlayAttack(DirectionType towards);
    // Dies of touching a tile.
    void Burst(DirectionType towards, Vec2 place);
    // Gives the player its kind's reward.
    void Pay();
};

// The kinds that differ only in their row of EnemyKind and in their template.
using BlockVillager = BaseEnemy;
using BlockDog = BaseEnemy;
using BlockRobber = BaseEnemy;
using BlockWild = BaseEnemy;
using BlockOrcish = BaseEnemy;
using BlockWarrior = BaseEnemy;
using BlockShield = BaseEnemy;
using BlockHercules = BaseEnemy;
using BlcokChariot = BaseEnemy;

}  // namespace Orvane::Game::Lumbrell::Defence
