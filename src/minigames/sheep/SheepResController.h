// The registry of a tile scene: the cards' faces, and new pieces from the templates that the scene names.
#pragma once

#include <string>
#include <string_view>

#include "foundation/ui/SceneSingleton.h"
#include "minigames/sheep/BlockCardType.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class BlockCard;
class BlockCardButton;
class BlockCardContainer;
class EditorBlockCardContainer;

class SheepResController : public SceneSingleton<SheepResController> {
public:
    // The picture of a face, "sp_card1" to "sp_card16" or "sp_cardEditor". Kinds without a face get the first; without
    // a registry there is none.
    static std::string GetCardSprite(BlockCardType cardType);
    // The kind that a number stands for; -1 and what is no number mean an empty cell.
    static BlockCardType GetBlockCardType(std::string_view text);

    // ---- New pieces. A card gets its kind from the caller.
    static Ref<BlockCard> GetBlockCard(BlockCardType);
    static Ref<BlockCardContainer> GetBlockContainer();
    static Ref<EditorBlockCardContainer> GetEditBlockContainer();
    static Ref<BlockCardButton> GetCardBorderHor();
    static Ref<BlockCardButton> GetCardBorderVer();
    static Ref<Object> GetSoldier() { return Instantiate(Get()->blockCardNormalObj); }
    // Nothing drops in this puzzle.
    static std::string GetDroppedSprite() { return {}; }

    // Template paths.
    std::string blockEditContainerObj, blockContainerObj, blockCardNormalObj, blockCardBorderHorObj,
        blockCardButtonVerObj;

    FIELDS(blockEditContainerObj, blockContainerObj, blockCardNormalObj, blockCardBorderHorObj, blockCardButtonVerObj)
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
