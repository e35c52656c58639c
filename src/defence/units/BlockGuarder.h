// A guard of the king. He marches out against a wave, fights whoever comes near, and goes home after it.
#pragma once

#include <deque>
#include <vector>

#include "defence/units/Fighter.h"

namespace Orvane::Game::Lumbrell::Defence {

class BlockGuarder : public Fighter {
public:
    // How far he looks for enemies.
    static constexpr float WeaponDistince = 1.5f;
    // All damage that guards have taken.
    static inline float total_guarder_hp = 0;

    // Takes his size and his marching pose.
    void FirstFrame() override;
    // Takes attack, full health and sword from the guard's record.
    void InitData();
    // Is healed, and looks out for enemies.
    void StartToFightting();
    // Marches up a road of the enemies from its end, or on to its next cell.
    void DisplayGoal(const std::vector<Path> &paths, std::optional<Path> step) override;
    // Walks back the way he came.
    void ReturnHome();
    // Cheers; his outing is over.
    void PlayCheer();
    // True when he is dead.
    bool GetHurt(float value, BlockPropType subType) override;

    // ---- What his clips call
    // Without an opponent he takes the least beset enemy in reach, or stops looking when the wave is gone.
    void ReSearchingEnemy();
    // Lets his sword ring now and then.
    void SwordPlay();

    METHODS(ReSearchingEnemy, SwordPlay)

private:
    // Walks to the next cell of his outing.
    void PlayMoving(const Path &node);
    // Plays the clip of walking in a direction.
    void PlayWalk(DirectionType towards);
    // Looks for an enemy every second, and fights the one he finds.
    Routine Search();
    // The first attacker in one of the four straight directions that no tile hides.
    Ref<BaseBlock> LookAround() const;
    // Challenges his opponent and steps up to him.
    void Engage();
    // Steps up to his opponent within so many seconds.
    void ToFightWay(float seconds);
    // Swings at his opponent.
    void PlayFighting();
    // Gives a blow and takes one.
    void TradeBlows();

    // The cells still to march to, and those behind him.
    std::deque<Path> paths_goal, paths_home;
    Ref<BaseBlock> fightingObj;
    int fightingNum = 0;
    bool isSearching = false, taskFinished = false;
    Running searching;
};

}  // namespace Orvane::Game::Lumbrell::Defence
