// The board: its layers and the cards that still lie on it.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "minigames/sheep/BlockCardContainer.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class MapController : public SceneSingleton<MapController> {
public:
    // Builds and deals the board of a layout text. An empty text, or a scene without a board, changes nothing.
    static void OnCreate(const std::string &place_datas);
    // Works out anew which cards cover which.
    static void CheckCardMasked() { MaskCovered(instance->blockCards); }
    // Puts a cell into the list, or takes it out.
    static void Add(const Ref<BlockCard> &card);
    static void Remove(const Ref<BlockCard> &card);
    // Whether the scene has a board, and no card is left on it.
    static bool IsCleared() { return instance && WithoutEmpty(instance->blockCards).empty(); }

    // The sorting order of the next cell; the steps leave room for a card's sprites.
    static int NextSortingOrder() { return sortingOrder += SortingStep; }
    // Lets the orders begin again.
    static void ResetSortingOrder() { sortingOrder = 0; }

    static constexpr int SortingStep = 5;
    std::vector<Ref<BlockCardContainer>> cardContainers;
    // In the order in which they were made, empty cells too.
    BlockCards blockCards;

private:
    // Gives the cards faces that come in threes.
    void Deal();

    static inline int sortingOrder = 0;
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
