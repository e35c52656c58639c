// Grants what a solved idiom brings: kung fu, a tower, people, a power of nature or any other ability.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "defence/board/BaseBlock.h"
#include "empire/army/DefencePropAbility.h"

namespace Orvane::Game::Lumbrell {

// A kind without an ability row grants nothing.
class SkillsController : public Component {
public:
    // Grants an idiom's ability, or the weather that its word names. The place is that of its link character.
    static void Show(BlockPropType propType, int idiomId, const std::string &word, Vec3 position);
    // Shows what a block stands for as a gain.
    static void Show(const Ref<BaseBlock> &block);

    // Unlocks a weapon, once, and introduces it.
    static void WeaponAbility(BlockPropType type);
    // Unlocks a kind of people, once, and brings or introduces them.
    static void PeopleAbility(BlockPropType type, int idiomId, Vec3 position);
    // Unlocks any other ability, and adds a use each time.
    static void GeneralAbility(BlockPropType type);
    // Plays a weather. In the defence the first three of a level also store a use.
    static void NatureAbility(BlockPropType type, Vec3 position);
    // The power of nature of an idiom: its own kind, else that of the first character that names one, else Empty.
    static BlockPropType CheckNatureAbility(const std::string &word, BlockPropType type);

    // Reads the active abilities, and weighs what new land may bear.
    static void CheckSkills();
    // Draws what new land bears by those weights.
    static BlockPropType GetBlockType();
    // The soldiers' row, if it was active then.
    static DefencePropAbility::Row GetSoldier();

private:
    static inline std::map<BlockPropType, DefencePropAbility> siklls;
    static inline std::vector<BlockPropType> lists;
};

}  // namespace Orvane::Game::Lumbrell
