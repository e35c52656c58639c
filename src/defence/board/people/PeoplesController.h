// Makes the player's people, and knows who of them is at work on the board.
#pragma once

#include <string>
#include <vector>

#include "defence/board/BaseBlock.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

// The caller places what it gets. A scene without this controller gets nothing.
class PeoplesController : public SceneSingleton<PeoplesController> {
public:
    // A guard of the king.
    static Ref<BaseBlock> GetGuarder();
    // A farmer.
    static Ref<BaseBlock> GetFarmer();
    // A soldier.
    static Ref<BaseBlock> GetSoldier();
    // An artisan.
    static Ref<BaseBlock> GetArtisan();
    // A builder.
    static Ref<BaseBlock> GetBuilder();
    // The figure of a smith for a menu.
    static Ref<Object> GetArtisanWorker();
    // The figure of a carpenter for a menu.
    static Ref<Object> GetCarpenterWorker();

    // Notes somebody who has begun to work.
    static void WorkerEntering(const Ref<BaseBlock> &block);
    // Forgets somebody who has died, and destroys him.
    static void PeoplesDeath(const Ref<BaseBlock> &block);
    // The first worker within a distance whom no attacker has picked yet.
    static Ref<BaseBlock> GetWorker(Vec2 pos, float distince);

    // The paths of templates.
    std::string guarderObj = "block_people_guarder", farmerObj = "block_people_farmer",
                soldierObj = "block_people_soldier", artisanObj = "block_people_artisan",
                builderObj = "block_people_builder", uiArtisanObj = "UIArtisan", uiCarpenterObj = "UICarpenter";
    std::vector<Ref<BaseBlock>> listWorkings;

    FIELDS(guarderObj, farmerObj, soldierObj, artisanObj, builderObj, uiArtisanObj, uiCarpenterObj)
};

}  // namespace Orvane::Game::Lumbrell
