// Puts the members of formations in their places.
#pragma once

#include "hero/monsters/FormationMonster.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockFormationMonster;

struct BlockFormationMonsterHelper {
    // Sends one shooter without a group.
    static void DisplayOneShooter(FormationMonster &formation);
    // Fills a group with rows of throwers or archers.
    static void DisplayShooter(BlockFormationMonster &group, FormationMonster &formation);
    // Fills a group with a cloud of birds.
    static void DisplayBird(BlockFormationMonster &group, const FormationMonster &formation);
    // Moves a group to the hero, and stands sixty soldiers around him.
    static void DisplayCircularInfantry(BlockFormationMonster &group, const FormationMonster &formation);
};

}  // namespace Orvane::Game::Lumbrell::Hero
