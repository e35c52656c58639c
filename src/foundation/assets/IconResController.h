// Which picture stands for what the player owns.
#pragma once

#include <string>

#include "data/purse/BlockPropType.h"
#include "foundation/assets/GoodType.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

// A scene brings it along; without it nothing has an icon. The results are picture names, empty for none.
class IconResController : public SceneSingleton<IconResController> {
public:
    // Gold stands for what has no icon of its own.
    static std::string GetIcon(BlockPropType type);
    // Hero equipment, plain up to the rare grade and splendid from the perfect one on.
    static std::string GetWeaponIcon(BlockPropType type);
    // The picture of a good on the board.
    static std::string Goods(GoodType type);
    static std::string GoodsCrop() { return "goodsCrop"; }
};

}  // namespace Orvane::Game::Lumbrell
