// The masks that take part in matching, and the placement that each stands for. Their order decides every tie.
#pragma once

#include <string>
#include <vector>

#include "minigames/sheep/LayoutText.h"
#include "tools/sheep_template/Masks.h"

namespace Orvane::Game::Lumbrell::DidodIv {

// A placement, and 1 when a card lies there.
struct PlaceEx : Placement {
    int card = 0;
};

class BlockPixelConstant {
public:
    // Fills both lists, once.
    static void Init();
    // The placement code of an entry; it throws when there is no such entry.
    static std::string PlaceInfo(size_t index);
    // The placement of an entry, in words.
    static std::string Info(size_t index);

    static inline std::vector<const ColorGrid *> colorModels;
    static inline std::vector<PlaceEx> colorModelsPlace;
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
