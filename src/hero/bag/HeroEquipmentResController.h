// The pictures and templates of equipment cards. Pictures are names; empty for a kind that has none.
#pragma once

#include <string>

#include "data/purse/BaseBlockPropTypeHelper.h"
#include "engine/object.h"

namespace Orvane::Game::Lumbrell {
class ItemViewReward;
}

namespace Orvane::Game::Lumbrell::Hero {

class EquipmentItemView;

struct HeroEquipmentResController {
    // ---- A level's key: ready, out of reach, taken
    static std::string GetKeySprite();
    static std::string GetKeyDisableSprite();
    static std::string GetKeyTakenSprite();

    // A card's background.
    static std::string GetEquipmentBackgroundSprite(EquipmentQualityType quality);
    // A step of the quality ladder that is reached.
    static std::string GetEquipmentBackgroundDotSprite(EquipmentQualityType quality);
    // The plate under the name of a code's quality.
    static std::string GetQualityNameSprite(BlockPropType type);
    // The flag of a code's family.
    static std::string GetEquipmentFlagSprite(BlockPropType type, EquipmentQualityType quality);
    // The silhouette in an empty slot, which is named by the first code of its family.
    static std::string GetDefaultEquipmentSprite(BlockPropType slot);
    // The colour of a quality, under a card's level.
    static Colour GetQualityColour(EquipmentQualityType quality);

    // A new card.
    static Ref<EquipmentItemView> GetEquipmentItemView(const Ref<Object> &parent = {});
    // A new reward cell.
    static Ref<ItemViewReward> GetItemViewReward();
    // Shows a reward under a parent: a card for a piece, else a cell that pops in after a delay.
    static void DisplayReward(BlockPropType type, int num, const Ref<Object> &parent, float delay);
    // Shows a reward under a parent, always as a cell.
    static void DisplayRewardEx(BlockPropType type, int num, const Ref<Object> &parent, float delay);
};

}  // namespace Orvane::Game::Lumbrell::Hero
