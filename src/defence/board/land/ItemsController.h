// The items that a level hides in its land, handed out one by one as treasure land appears.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "defence/board/land/BlockLand.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

class ItemsController : public SceneSingleton<ItemsController> {
public:
    // Forgets the hidden items.
    static void Reset() { listSubTypes.clear(); }
    // Hides what an idiom brings, as far as the level still holds it. Powers of nature are granted at once.
    static void Add(const std::map<BlockPropType, int> &items);
    // Land with a random hidden item; nothing when none is left.
    static Ref<BlockLand> GetBlockItem();

    // The templates of land with an item, and of land for kinds that cannot lie on it.
    std::string blockItemObj, blockLandObj;
    static inline std::vector<BlockPropType> listSubTypes;

    FIELDS(blockItemObj, blockLandObj)
};

}  // namespace Orvane::Game::Lumbrell
