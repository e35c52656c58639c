// A scripted player of the defence. He knows the idioms, buys and upgrades towers beside the road, and closes what
// pops up, all by real drags and taps. He uses neither stored powers nor people, so a person can do better.
//
//     veteran 20        in a script: owns what the levels before this one grant, and enters it
//     defend 2          plays the battle to its end, with a move every 2 seconds
//     defend 2 idle     the same without building anything
//     build             buys one tower
#pragma once

#include <optional>
#include <set>
#include <vector>

#include "defence/board/BoardCell.h"
#include "defence/script/Speller.h"
#include "engine/routine.h"

namespace Orvane::Game::Lumbrell::Defence {

class BlockWeapon;

class Defender {
public:
    // The game seconds after which a battle counts as one that never ends.
    static constexpr double LongestBattle = 600;

    // He places a character, and makes a purchase, at most once in `pace` seconds.
    Defender(float pace, bool builds, Speller::Course course = Speller::Course::Straight)
        : pace(pace), builds(builds), course(course) {}

    // Takes all abilities away, and grants those of the levels before one.
    static void Equip(int level);
    // Plays the running battle until it is over or has lasted too long.
    Routine Play();
    // Buys the tower that is worth most for its price, if he can pay for one.
    Routine Build();

private:
    // Spends gold on a tower or an upgrade, or frees some when nothing reaches the last enemies.
    Routine Invest();
    // Notes the road of the wave; before he has seen one he expects it straight out of the camp.
    void LookAtRoad();
    // The free cell from which a tower covers most of what has to be covered.
    std::optional<BoardCell> BestCell(float range) const;
    // The enemies that stand out of every tower's reach after the last wave, or else road and archers.
    std::vector<Vec2> Targets() const;

    float pace;
    bool builds;
    Speller::Course course;
    // The last road that he has seen, and the cells on which a tap opened nothing.
    std::vector<Path> road;
    std::set<BoardCell> refused;
};

}  // namespace Orvane::Game::Lumbrell::Defence
