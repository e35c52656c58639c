// The stamp that shows the empire's rank.
#pragma once

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell {

class StampController : public Component {
public:
    // The one that was created last; nothing in scenes without one.
    static Ref<StampController> Get() { return instance; }
    static void SetStampValue(int level);
    // The picture of the level's band; empty without a stamp.
    static std::string GetIcon(int level);
    void Created() override { instance = this; }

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

private:
    static inline Ref<StampController> instance;
};

}  // namespace Orvane::Game::Lumbrell
