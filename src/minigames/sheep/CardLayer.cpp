/*
 * Prepares a layer's number, size and sorting layer, and makes its cells. SetUp must run before
 * MakeCell, which uses col for the running number and layerName for drawing.
 */
#include "minigames/sheep/CardLayer.h"

#include "engine/format.h"
#include "minigames/sheep/MapController.h"
#include "minigames/sheep/SheepResController.h"
#include "minigames/sheep/UIController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

std::string SortingLayerOf(int layerIndex) {
    const auto name = [](int number) { return Format("Layer{0}", number + 1); };
    // Adds the names from the lowest up; for layer 3 these are Layer2, Layer3 and Layer4, the last
    // being the one returned.
    for (int number = 1; number <= layerIndex; ++number) AddSortingLayer(name(number));
    return name(layerIndex);
}

void CardLayer::FirstFrame() { UIController::SetPanent(object); }

void CardLayer::SetUp(int number, int rows, int cols) {
    UIController::SetPanent(object);
    layerIndex = number;
    row = rows;
    col = cols;
    layerName = SortingLayerOf(number);
}

Ref<BlockCard> CardLayer::MakeCell(int x, int y, Vec2 middle, const std::string &code) {
    constexpr float FarthestDepth = 1000;
    const int sorting = MapController::NextSortingOrder();
    const Ref<BlockCard> cell = SheepResController::GetBlockCard(BlockCardType::CardRandom);
    cell->layerIndex = layerIndex;
    cell->x = x;
    cell->y = y;
    // A later cell gets a smaller depth: order 5 gives 995, order 6 gives 994. It must be set
    // before Display, which shifts the card from this place.
    cell->localPos = {middle, FarthestDepth - float(sorting)};
    cell->object->SetParent(tf_root);
    cell->Display(y * col + x, code, layerName, sorting);
    return cell;
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
