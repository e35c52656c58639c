/*
 * Builds a heap and four stacks of cards, then moves pressed cards into a row of slots and clears
 * runs of three. The heap comes from the built-in plan; the downloaded layout is merely logged and
 * kept in `array3D`. In the row, the sibling order of the slot objects is the truth, and
 * `pickDeckPosTrans` and `pickDeckCardIDs` are brought in line with it after changes. A landing
 * closes gaps, finds a slot, reads the row anew, clears a run, and closes the new gap after a
 * pause.
 */
#include "minigames/sheep/deck/DeckController.h"

#include <algorithm>

#include "engine/format.h"
#include "engine/log.h"
#include "engine/parse.h"
#include "engine/tween.h"
#include "foundation/ui/AudioController.h"
#include "minigames/sheep/Faces.h"
#include "minigames/sheep/LayoutText.h"
#include "minigames/sheep/SheepLevelHelper.h"
#include "minigames/sheep/deck/DeckPlan.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(DeckController, "DidodIv.DeckController");

namespace {

constexpr float FlightSeconds = 0.5f, GapSeconds = 0.25f;

// Logs the rows of a layer as numbers, and gives them.
std::vector<std::vector<int>> LogAsNumbers(const LayerCodes &layer, int rows, int columns) {
    std::vector<std::vector<int>> numbers(size_t(rows), std::vector<int>(size_t(columns), 0));
    for (int y = 0; y < rows; ++y) {
        std::string line;
        for (int x = 0; x < columns; ++x) {
            int &number = numbers[size_t(y)][size_t(x)];
            // Cells outside this layer, and codes that are no numbers, become 0, so every row has
            // the same length.
            if (y < layer.rows && x < layer.cols) number = ParseNumber<int>(layer.At(x, y)).value_or(0);
            line += Format("{0} ", number);
        }
        Log::Info(line);
    }
    return numbers;
}

}  // namespace

void DeckController::FirstFrame() {
    GetDeckData();
    pickDeckCardIDs.assign(TraySize, None);
    // From the lowest layer up, since a new card is laid on those that exist already. The stacks
    // come last because their size depends on the heap's count.
    for (int layer = 0; layer < DeckLayers; ++layer)
        for (int row = 0; row < DeckRows; ++row) BuildRow(layer, row);
    BuildStacks();
}

void DeckController::GetDeckData() {
    DeckData::GetSheepLevelData(Puzzles::FirstPage, Puzzles::LevelsPerPage, [self = Ref(this)](const DeckModel &reply) {
        // The reply may arrive when the deck is gone, hence the test of `self`.
        if (self && !reply.levels.empty()) self->DeckDataTranslation(reply.levels.front().place_datas);
    });
}

void DeckController::DeckDataTranslation(const std::string &place_datas) {
    std::vector<LayerCodes> layers;
    for (const std::string &piece : SplitLayers(place_datas))
        if (!piece.empty()) layers.push_back(LayerCodes::Read(piece));
    // Without a layer, the former codes stay, and back() and front() below would have nothing to
    // give.
    if (layers.empty()) return;
    array3D.clear();
    for (const LayerCodes &layer : layers)
        array3D.push_back(LogAsNumbers(layer, layers.back().rows, layers.front().cols));
}

void DeckController::BuildRow(int layer, int row) {
    // Drawn once for the row, so its loose cards move together and do not overlap each other.
    const HalfShift rowShift = DrawRowShift();
    for (int column = 0; column < DeckColumns; ++column)
        if (const std::optional<HalfShift> shift = DrawCard(DeckCode(layer, row, column), rowShift))
            CreatCardGo(column, row, shift->dirX, shift->dirY)->object->name =
                Format("I:{0} J:{1} K:{2}", column, row, layer);
}

void DeckController::BuildStacks() {
    constexpr int Stacks = 4;
    const int rest = totalCardNum - createCardNum, share = rest / Stacks;
    // The first stack also takes the remainder. With 61 cards in the heap, 107 remain: three
    // stacks get 26 each, and this one gets 107 - 78 = 29.
    for (int y = -(rest - (Stacks - 1) * share); y < 0; ++y) CreatCard(leftColumnDeckTrans, 0, y);
    for (int y = -share; y < 0; ++y) CreatCard(rightColumnDeckTrans, 0, y);
    for (int x = 0; x < share; ++x) CreatCard(leftDownDeckTrans, x, 0);
    for (int x = share; x > 0; --x) CreatCard(rightDownDeckTrans, x, 0);
}

Ref<Card> DeckController::CreatCardGo(int column, int row, int dirX, int dirY) {
    ++createCardNum;
    const Vec2 cell{float(column) + float(dirX) / 2, float(row) + float(dirY) / 2};
    // Rows grow downwards while y grows upwards, hence the minus. Column 1 with dirX 1 lies 1.5
    // widths, or 306.9, to the right of the anchor.
    return Lay(centerDeckTrans->at + cell * Vec2{cardWidth, -cardHeight});
}

Ref<Card> DeckController::CreatCard(const Ref<Rect> &zeroTrans, int indexX, int indexY) {
    // Each card is moved by 15% of its size, so it overlaps up to six earlier ones of its stack: 6
    // * 0.15 is below a full card, 7 * 0.15 is not.
    constexpr float Fan = 0.15f;
    return Lay(zeroTrans->at + Vec2{cardWidth * float(indexX), cardHeight * float(indexY)} * Fan);
}

Ref<Card> DeckController::Lay(Vec2 at) {
    const Ref<Card> card = Make<Card>(cardGo, deckTrans);
    card->rtf->at = at;
    card->SetCardSprite();
    // Must come before the card joins `cards`, or it would cover itself, and after its place and
    // face are set.
    SetCoverState(card);
    cards.push_back(card);
    return card;
}

void DeckController::SetCoverState(const Ref<Card> &card) {
    for (const Ref<Card> &earlier : cards) card->SetCoverCardState(earlier);
}

// Every flight holds one empty slot: with three empty slots and three cards in the air, a fourth
// has no room.
bool DeckController::HasRoom() const { return std::ranges::count(pickDeckCardIDs, None) > flying; }

void DeckController::FlyIn(const Ref<Card> &card) {
    ++flying;
    int posID = None;
    // Needs HasRoom() to have been true, since the search may find no slot in a full row.
    const Vec3 target = GetPickDeckTargetTrans(card->id, posID)->Position();
    Tweens::Move(card->object, target, FlightSeconds).Done([self = Ref(this), card] { self->Land(card); });
}

void DeckController::Land(const Ref<Card> &card) {
    --flying;
    // Others may have landed or vanished during the flight, so the slot is looked for again, in a row without gaps.
    SortGridPos();
    int posID = None;
    Ref<Object> slot = GetPickDeckTargetTrans(card->id, posID);
    // The slot behind the partner is taken, so an empty one is moved there. With faces 5 8 in the
    // row, a landing 5 pulls the third slot to position 1, which gives 5 5 8.
    if (slot->ChildCount() > 0) slot = GetEmptyPickDeckTargetTrans(posID);
    card->object->SetParent(slot);
    card->object->SetLocalPosition({});
    JudgeClearCard();
}

Ref<Object> DeckController::GetPickDeckTargetTrans(int currentID, int &posID) {
    posID = int(std::ranges::find(pickDeckCardIDs, currentID) - pickDeckCardIDs.begin()) + 1;
    // Without a partner the search ends at 7, which gives 8; a partner in the last slot gives 7.
    // Neither has a slot behind it.
    if (posID < TraySize) return pickDeckPosTrans[size_t(posID)];
    posID = None;
    return GetEmptyPickDeckTargetTrans(None);
}

Ref<Object> DeckController::GetEmptyPickDeckTargetTrans(int posID) {
    const auto empty = std::ranges::find(pickDeckCardIDs, None);
    if (empty == pickDeckCardIDs.end()) return {};
    const Ref<Object> slot = pickDeckPosTrans[size_t(empty - pickDeckCardIDs.begin())];
    if (posID != None) slot->SetSiblingIndex(posID);
    return slot;
}

void DeckController::JudgeClearCard() {
    // The new card's face must be in the list before runs are looked for.
    SortCardAndCardID();
    ClearCards();
    After(GapSeconds, [this] { SortGridPos(); });
}

void DeckController::SortCard() {
    std::ranges::sort(pickDeckPosTrans, {}, [](const Ref<Object> &slot) { return slot->SiblingIndex(); });
}

void DeckController::SortID() {
    for (size_t i = 0; i < pickDeckPosTrans.size(); ++i) {
        const Ref<Card> card = pickDeckPosTrans[i]->GetBelow<Card>();
        // The two lists share their index, so the scene must not have more slots than TraySize.
        pickDeckCardIDs[i] = card ? card->id : None;
    }
}

void DeckController::SortCardAndCardID() {
    SortCard();
    SortID();
}

void DeckController::ClearCards() {
    std::vector<int> &ids = pickDeckCardIDs;
    // Taken slots stand in front after Land's sorting, so the first empty one ends the search.
    for (size_t first = 0; first + MatchSize <= ids.size() && ids[first] != None; ++first) {
        if (ids[first + 1] != ids[first] || ids[first + 2] != ids[first]) continue;
        for (size_t slot = first; slot < first + MatchSize; ++slot) {
            ids[slot] = None;
            Destroy(pickDeckPosTrans[slot]->Child(0));
        }
        return AudioController::PlaySuccessIdiom();
    }
}

void DeckController::SortGridPos() {
    // Taken slots keep their order among themselves. The loop follows the list, which the moves do
    // not change.
    for (const Ref<Object> &slot : pickDeckPosTrans)
        if (slot->ChildCount() == 0) slot->SetLastSibling();
    SortCardAndCardID();
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
