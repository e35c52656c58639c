// The tray of seven slots, where a game is won or lost.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "minigames/sheep/BlockCard.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class SlotContainerController : public SceneSingleton<SlotContainerController> {
public:
    void FirstFrame() override { sortingIndex = 0; }

    // Whether it counts seven cards. If so, it says so and the game is lost.
    static bool IsFull();
    // Lets a card fly in beside those of its face.
    static void Push(const Ref<BlockCard> &card);
    // Stores the win once the last card has left the board, though it still flies.
    static void CheckBoard();
    // Shakes these cards and destroys them.
    static void DestroySameThreeCard(const BlockCards &cards);
    // Destroys all its cards.
    static void Reset();

    // The markers of the slots; none without a tray.
    static std::vector<Ref<Object>> CardSlots() {
        return instance ? instance->tf_cardSlots : std::vector<Ref<Object>>();
    }
    // Makes an object the child with this number among the tray's cards.
    static void SetCardSlotParent(const Ref<Object> &card, int index);
    // Where a slot lies, from the tray's middle.
    static float SlotX(int slot);
    // Moves the tray under this part of the world, and lets the camera show both.
    static void ShowUnder(Area board);

    Ref<Object> tf_cardSlotContent;
    std::vector<Ref<Object>> tf_cardSlots;
    // The cards that count, flying ones too. Those of a face are neighbours, and a triple leaves at once.
    BlockCards blockCards;

    FIELDS(tf_cardSlotContent, tf_cardSlots)

private:
    // Counts a card in, and gives the slot to fly to. A third of its face takes the others out, into `triple`.
    int Count(const Ref<BlockCard> &card, BlockCards &triple);
    // Seats a card at the end of its flight, and decides the game.
    void Land(const Ref<BlockCard> &card, const BlockCards &triple);
    // The child number behind the last seated card of this face, or else behind all seated ones.
    int SeatFor(BlockCardType face) const;
    // Whether the board is empty and no triple can remain.
    bool IsDecided() const;
    // Whether all cards have landed after that.
    bool IsWon() const;

    static inline int sortingIndex = 0;
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
