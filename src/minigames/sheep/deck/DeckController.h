// The deck variant: 168 buttons in a random heap and four stacks, and a row of seven slots. It has no end.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "minigames/sheep/deck/Card.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class DeckController : public SceneSingleton<DeckController> {
public:
    static constexpr float cardWidth = 204.6f, cardHeight = 220.8f;
    static constexpr int totalCardNum = 168;
    // The id of an empty slot, and the position of a card without a partner.
    static constexpr int None = -1;

    // Builds the board.
    void FirstFrame() override;

    // Downloads the level list, whose first layout goes to the log.
    void GetDeckData();
    // Reads a layout into `array3D` and logs it row by row.
    void DeckDataTranslation(const std::string &place_datas);

    // A card of the heap, shifted by half cards in the directions in which columns and rows grow.
    Ref<Card> CreatCardGo(int column, int row, int dirX, int dirY);
    // A card of the stack at this anchor.
    Ref<Card> CreatCard(const Ref<Rect> &zeroTrans, int indexX, int indexY);
    // Lays a new card on every earlier one that it overlaps.
    void SetCoverState(const Ref<Card> &card);

    // Whether a slot is neither taken nor flown to.
    bool HasRoom() const;
    // Lets a pressed card fly into the row.
    void FlyIn(const Ref<Card> &card);
    // The slot behind the first card of this face, with its position; else the first empty one, with None.
    Ref<Object> GetPickDeckTargetTrans(int currentID, int &posID);
    // The first empty slot, which is moved to this position unless that is None.
    Ref<Object> GetEmptyPickDeckTargetTrans(int posID);

    // Clears a run of three, and closes the gap a little later.
    void JudgeClearCard();
    // Brings the list of slots into their order on the screen.
    void SortCard();
    // Notes the face in each slot.
    void SortID();
    // Both.
    void SortCardAndCardID();
    // Destroys the first three equal cards that stand side by side.
    void ClearCards();
    // Moves the empty slots to the end of the row.
    void SortGridPos();

    // The template of a card.
    std::string cardGo;
    Ref<Object> deckTrans;
    Ref<Rect> centerDeckTrans, leftColumnDeckTrans, rightColumnDeckTrans, leftDownDeckTrans, rightDownDeckTrans;
    std::vector<Ref<Object>> pickDeckPosTrans;
    std::vector<int> pickDeckCardIDs;
    std::vector<Ref<Card>> cards;
    // How many cards the heap has.
    int createCardNum = 0;
    // The downloaded codes by layer, row and column.
    std::vector<std::vector<std::vector<int>>> array3D;

    FIELDS(cardGo, deckTrans, centerDeckTrans, leftColumnDeckTrans, rightColumnDeckTrans, leftDownDeckTrans,
           rightDownDeckTrans, pickDeckPosTrans, createCardNum)

private:
    // Builds one row of one layer of the heap.
    void BuildRow(int layer, int row);
    // Shares the remaining cards out among the four stacks.
    void BuildStacks();
    // A new card at a place of the deck, on top of the others.
    Ref<Card> Lay(Vec2 at);
    // Puts a card into its slot at the end of its flight.
    void Land(const Ref<Card> &card);

    int flying = 0;
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
