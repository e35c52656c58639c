// Makes what lies on the land, and decides what a new piece of it bears.
#pragma once

#include <string>
#include <vector>

#include "defence/board/land/BlockCrop.h"
#include "defence/board/land/BlockLand.h"
#include "defence/board/land/BlockNail.h"
#include "defence/board/land/BlockPlace.h"
#include "foundation/assets/ResourcesController.h"

namespace Orvane::Game::Lumbrell {

// The caller places what it gets. A scene without this controller gets nothing.
class LandsResourcesController : public SceneSingleton<LandsResourcesController> {
public:
    // The block for a new cell beside a solved tile, by the player's land abilities.
    static Ref<BaseBlock> GetBlock();
    // Plain land of a random look.
    static Ref<BlockLand> GetBlockLand();
    // A crop of a random look.
    static Ref<BlockCrop> GetBlockCrop();
    // A flower of a random look.
    static Ref<BlockFlower> GetBlockFlower();
    // Bare, enclosed land.
    static Ref<BlockLand> GetLandEmpty();
    // A barrier.
    static Ref<BlockNail> GetBlockNail();
    // A spot for a weapon.
    static Ref<BlockPlace> GetPlaceObj();

    // An object with a BlockSign, used before or new.
    static Ref<Object> GetPathSign();
    // Keeps a sign for later.
    static void RecyclePath(const Ref<Object> &dot);
    // The scene's one trail of footprints.
    static Ref<Object> GetPathEffect();
    // An icon of a harvest, used before or new.
    static Ref<Object> GetBlockCropAnim();
    // Keeps such an icon for later.
    static void RecycleCropObj(const Ref<Object> &obj);
    // Puts an object where others of its kind are.
    static void SetParent(ContainerType type, const Ref<Object> &obj) { ResourcesController::SetParent(type, obj); }

    // The paths of templates.
    std::vector<std::string> blocks_land, blocks_crop, blocks_flower;
    std::string landEmptyObj, nailObj, placeObj, dotObj, pathfootObj, cropAnimObj;

    FIELDS(blocks_land, blocks_crop, blocks_flower, landEmptyObj, nailObj, placeObj, dotObj, pathfootObj, cropAnimObj)

private:
    Parked<Object> _paths, _cropObjList;
    Ref<Object> pathfootEffectObj;
};

}  // namespace Orvane::Game::Lumbrell
