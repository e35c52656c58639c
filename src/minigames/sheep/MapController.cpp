/*
 * Builds the board of a layout text on the scene's instance and keeps the list of its cells.
 * OnCreate empties the old board, makes one container for each layer, deals the faces, works out
 * the covering and last places the tray below the window that holds all cards.
 */
#include "minigames/sheep/MapController.h"

#include "minigames/sheep/Faces.h"
#include "minigames/sheep/SheepResController.h"
#include "minigames/sheep/SlotContainerController.h"
#include "minigames/sheep/UIController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(MapController, "DidodIv.MapController");

void MapController::OnCreate(const std::string &place_datas) {
    if (!instance || place_datas.empty()) return;
    UIController::CleanPanent();
    // The next call of NextSortingOrder gives 5 again, so a rebuilt board does not go on from the
    // old one's orders.
    ResetSortingOrder();
    instance->blockCards.clear();
    instance->cardContainers.clear();
    for (const std::string &piece : SplitLayers(place_datas)) {
        const Ref<BlockCardContainer> layer = SheepResController::GetBlockContainer();
        instance->cardContainers.push_back(layer);
        // The container is already in the list, so layers are numbered from 1.
        layer->Display(int(instance->cardContainers.size()), piece);
    }
    // Waits for all layers, because the triples are drawn for the whole board and may be spread
    // over several layers.
    instance->Deal();
    CheckCardMasked();
    SlotContainerController::ShowUnder(WindowFor(CardsOf(place_datas)));
}

void MapController::Add(const Ref<BlockCard> &card) {
    if (instance && card) instance->blockCards.push_back(card);
}

void MapController::Remove(const Ref<BlockCard> &card) {
    if (instance) std::erase(instance->blockCards, card);
}

void MapController::Deal() {
    // The list holds empty cells too; counting them would use up faces and break triples.
    const BlockCards cards = WithoutEmpty(blockCards);
    const std::vector<BlockCardType> faces = DealInThrees(cards.size());
    for (size_t i = 0; i < cards.size(); ++i) cards[i]->SetCardType(faces[i]);
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
