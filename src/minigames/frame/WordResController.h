// The registry of a word puzzle's scene: it makes pieces from the templates that the scene names.
#pragma once

#include <string>

#include "foundation/assets/BlockFormationFrame.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Puzzles {

template <class Registry, class Block> class WordResController : public SceneSingleton<Registry> {
public:
    // A new text block.
    static Ref<Block> GetBlockPhrase() { return Make<Block>(Registry::Get()->blockPhraseObj); }

    // ---- A new treasure box, through one of its components
    static Ref<BlockFrame> GetFrameStone() { return Make<BlockFrame>(Registry::Get()->treasureBoxObj); }
    static Ref<BlockFormationFrame> GetFrame() { return Make<BlockFormationFrame>(Registry::Get()->treasureBoxObj); }
    static Ref<Object> GetSpeedDownEffect() { return Instantiate(Registry::Get()->treasureBoxObj); }
    // Nothing drops in these puzzles.
    static std::string GetDroppedSprite() { return {}; }

    // Template paths, and a picture.
    std::string blockPhraseObj, treasureBoxObj, mysteryBoxObj, sp_gold;

    FIELDS(blockPhraseObj, treasureBoxObj, mysteryBoxObj, sp_gold)
};

}  // namespace Orvane::Game::Lumbrell::Puzzles
