// The stamp that shows the empire's rank.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

class StampController : public SceneSingleton<StampController> {
public:
    // Shows the rank of a level, if the scene has a stamp.
    static void SetStampValue(int level);
    // The picture of the level's band; empty without a stamp.
    static std::string GetIcon(int level);

    Ref<Text> tx_stampValue;
    std::string sp_level10 = "sp_level10", sp_level20 = "sp_level20", sp_level30 = "sp_level30",
                sp_level40 = "sp_level40", sp_level50 = "sp_level50", sp_level60 = "sp_level60",
                sp_level70 = "sp_level70", sp_level80 = "sp_level80", sp_level90 = "sp_level90",
                sp_level100 = "sp_level100", sp_level200 = "sp_level200", sp_level300 = "sp_level300",
                sp_level400 = "sp_level400", sp_level500 = "sp_level500", sp_level1000 = "sp_level1000",
                sp_level2000 = "sp_level2000", sp_level3000 = "sp_level3000", sp_level4000 = "sp_level4000",
                sp_level5000 = "sp_level5000";

    FIELDS(tx_stampValue, sp_level10, sp_level20, sp_level30, sp_level40, sp_level50, sp_level60, sp_level70,
           sp_level80, sp_level90, sp_level100, sp_level200, sp_level300, sp_level400, sp_level500, sp_level1000,
           sp_level2000, sp_level3000, sp_level4000, sp_level5000)
};

}  // namespace Orvane::Game::Lumbrell
