/*
 * GetBlock asks what kind the land should bear, tries to make it and falls back on plain land when
 * nothing comes of it. The makers instantiate templates named in the scene's controller. Path
 * signs and crop icons are instead parked when they are done with and taken out again before new
 * ones are made, so whoever borrows one should hand it back.
 */
#include "defence/board/land/LandsResourcesController.h"

#include "defence/board/BoardMode.h"
#include "defence/board/land/AnimalsController.h"
#include "defence/board/land/ItemsController.h"
#include "empire/army/DefencePropAbility.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

using Lands = LandsResourcesController;

COMPONENT_NAMED(Lands, "Defence.LandsResourcesController");

namespace {

constexpr int FlowerPercent = 20;

// A block from the template that a field names.
template <class Block> Ref<Block> From(std::string Lands::*path) {
    // The member pointer lets one function serve every single-template field.
    return Lands::Get() ? Make<Block>(*Lands::Get().*path) : Ref<Block>();
}

// A block from a random one of the templates that a field names.
template <class Block> Ref<Block> FromAny(std::vector<std::string> Lands::*paths) {
    // An empty template list gives nothing, as a missing controller does.
    if (!Lands::Get() || (*Lands::Get().*paths).empty()) return {};
    return Make<Block>(Random::Pick(*Lands::Get().*paths));
}

// What land of a kind bears this time; it may be nothing.
Ref<BaseBlock> Bear(BlockPropType kind) {
    switch (kind) {
    // Draws 0 to 99, so 0 to 19 bring a flower and the other 80 draws leave the cell to plain
    // land.
    case BlockPropType::PlantFlower: return Random::Range(0, 100) < FlowerPercent ? Lands::GetBlockFlower() : nullptr;
    case BlockPropType::Treasure: return ItemsController::GetBlockItem();
    case BlockPropType::ExtraBreeding: return AnimalsController::GetBlockAnimal();
    case BlockPropType::ExtraPlanting: return Lands::GetBlockCrop();
    default: return {};
    }
}

// An active object: one that was parked, or a new one.
Ref<Object> Reuse(Parked<Object> &parked, const std::string &path) {
    // Parked objects were switched off, so a reused one must be activated again.
    const Ref<Object> used = parked.Take();
    if (!used) return Instantiate(path);
    used->SetActive(true);
    return used;
}

// Switches an object off until it is needed again.
void Park(Parked<Object> &parked, const Ref<Object> &object) {
    // Parking an object twice would let two later callers receive the same one.
    if (!object || parked.Has(object)) return;
    object->SetActive(false);
    parked.Put(object);
}

}  // namespace

Ref<BaseBlock> Lands::GetBlock() {
    const bool farmland = BoardMode::Current().IsFarmland();
    // On farmland the player's abilities are not consulted: each cell tries for a crop.
    const Ref<BaseBlock> block = Bear(farmland ? BlockPropType::ExtraPlanting : DefencePropAbility::GetLandBlockType());
    return block ? block : Ref<BaseBlock>(GetBlockLand());
}

Ref<BlockLand> Lands::GetBlockLand() { return FromAny<BlockLand>(&Lands::blocks_land); }
Ref<BlockCrop> Lands::GetBlockCrop() { return FromAny<BlockCrop>(&Lands::blocks_crop); }
Ref<BlockFlower> Lands::GetBlockFlower() { return FromAny<BlockFlower>(&Lands::blocks_flower); }
Ref<BlockLand> Lands::GetLandEmpty() { return From<BlockLand>(&Lands::landEmptyObj); }
Ref<BlockNail> Lands::GetBlockNail() { return From<BlockNail>(&Lands::nailObj); }
Ref<BlockPlace> Lands::GetPlaceObj() { return From<BlockPlace>(&Lands::placeObj); }

Ref<Object> Lands::GetPathSign() {
    const Ref<Object> sign = Reuse(instance->_paths, instance->dotObj);
    // Done for reused signs as well as new ones.
    SetParent(ContainerType::PATHS, sign);
    return sign;
}

void Lands::RecyclePath(const Ref<Object> &dot) { Park(instance->_paths, dot); }

Ref<Object> Lands::GetPathEffect() {
    // Made on first use and then shared, so callers move the same object.
    if (!instance->pathfootEffectObj) instance->pathfootEffectObj = Instantiate(instance->pathfootObj);
    return instance->pathfootEffectObj;
}

Ref<Object> Lands::GetBlockCropAnim() {
    // Works without the controller too, from a fixed template; RecycleCropObj then destroys the
    // icon instead of parking it.
    return instance ? Reuse(instance->_cropObjList, instance->cropAnimObj) : Instantiate("CropAnim");
}

void Lands::RecycleCropObj(const Ref<Object> &obj) {
    if (instance) Park(instance->_cropObjList, obj);
    else Destroy(obj);
}

}  // namespace Orvane::Game::Lumbrell
