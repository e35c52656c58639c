// The ten families of shooters: who throws what, and how many at once.
#pragma once

#include "hero/monsters/FormationMonster.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockMonsterShooter;

struct BlockMonsterShooterHelper {
    // Sends a shooter's volley from the muzzle at the hero.
    static void OnShooting(BlockMonsterShooter &shooter, const FormationMonster &formation, Vec2 muzzle);
    // The volley of a shooter who comes from an enemy row; Empty for a kind that is none.
    static BlockFormationType GetFormationType(HeroBlockSubType subType);
    // The kind of a lone shooter, or `otherwise` for every other formation.
    static HeroBlockSubType GetSubType(BlockFormationType type, HeroBlockSubType otherwise);
    // The picture of what a lone shooter holds; empty for every other formation.
    static std::string HeldPicture(BlockFormationType type);
};

}  // namespace Orvane::Game::Lumbrell::Hero
