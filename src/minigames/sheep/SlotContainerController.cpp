/*
 * Takes tapped cards into the tray and decides whether the game is won or lost. A card is counted
 * in `blockCards` as soon as Push accepts it, then flies, and Land seats it among the tray's
 * children. The count therefore runs ahead of what is seen, and the two agree again once no card
 * flies. A triple is found at the count, travels with its last card, and is destroyed at the
 * landing.
 */
#include "minigames/sheep/SlotContainerController.h"

#include <algorithm>

#include "engine/tween.h"
#include "foundation/ui/AudioController.h"
#include "minigames/frame/Stage.h"
#include "minigames/sheep/Faces.h"
#include "minigames/sheep/GameController.h"
#include "minigames/sheep/MapController.h"
#include "minigames/sheep/UIController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(SlotContainerController, "DidodIv.SlotContainerController");

namespace {

constexpr float FlightSeconds = 0.6f;
// Cards in the tray draw like a fifteenth layer, in "Layer16".
constexpr int SlotLayer = 15;

}  // namespace

bool SlotContainerController::IsFull() {
    if (!instance || instance->blockCards.size() < TraySize) return false;
    Toast::Show("卡槽已满！", 2);
    // Asked before the status changes, or the sound would never play. Cards that land after the
    // loss come here again but stay silent.
    if (!Puzzles::IsOver(GameController::Status())) AudioController::PlayLose();
    UIController::ShowLost();
    GameController::SetStatus(GameStatus::GameoverFailed);
    return true;
}

void SlotContainerController::Push(const Ref<BlockCard> &card) {
    // Once the game is over, the tray takes no more cards.
    if (!instance || Puzzles::IsOver(GameController::Status())) return;
    BlockCards triple;
    // Counting comes before the flight, so the next tap already reckons with this card. The triple
    // is captured by value and waits for the landing.
    const int slot = instance->Count(card, triple);
    // Grows with every card, so a later one draws over those before it.
    sortingIndex += MapController::SortingStep;
    card->status = BlockCardStatus::Moving;
    card->SetLayer(SortingLayerOf(SlotLayer));
    card->SetSorting(sortingIndex);
    // On its way it must not catch taps that are meant for the board.
    card->box2d->SetEnabled(false);
    card->object->SetParent(instance->tf_cardSlotContent);
    Tweens::LocalMove(card->object, {SlotX(slot), 0, 0}, FlightSeconds).Done([tray = instance, card, triple] {
        tray->Land(card, triple);
    });
}

int SlotContainerController::Count(const Ref<BlockCard> &card, BlockCards &triple) {
    const auto isPartner = [&](const Ref<BlockCard> &other) { return other->cardType == card->cardType; };
    const auto first = std::ranges::find_if(blockCards, isPartner);
    const auto partners = std::ranges::count_if(blockCards, isPartner);
    // The slot behind the last card of this face, or the end of the list without one. With A A B
    // counted, another A gets 0 + 2 = 2; a C gets 3 + 0 = 3.
    const int slot = int(first - blockCards.begin() + partners);
    if (partners + 1 < MatchSize) {
        // Inserting in front of the first partner keeps equal cards together. Without a partner,
        // `first` is the end, and the card is appended.
        blockCards.insert(first, card);
        return slot;
    }
    triple.assign(first, first + partners);
    triple.push_back(card);
    blockCards.erase(first, first + partners);
    return slot;
}

void SlotContainerController::Land(const Ref<BlockCard> &card, const BlockCards &triple) {
    // Not the slot that it flew to: after quick taps, triples may have come or gone in front of that.
    SetCardSlotParent(card->object, SeatFor(card->cardType));
    card->status = BlockCardStatus::Inslot;
    card->box2d->SetEnabled(true);
    if (!triple.empty()) DestroySameThreeCard(triple);
    else if (IsFull()) return;
    if (IsWon()) GameController::SetStatus(GameStatus::GameoverSuccessed);
}

int SlotContainerController::SeatFor(BlockCardType face) const {
    int seated = 0, behindPartner = 0;
    for (const Ref<BlockCard> &card : tf_cardSlotContent->GetAllBelow<BlockCard>()) {
        if (card->status != BlockCardStatus::Inslot) continue;
        ++seated;
        if (card->cardType == face) behindPartner = seated;
    }
    return behindPartner > 0 ? behindPartner : seated;
}

void SlotContainerController::CheckBoard() {
    if (instance && instance->IsDecided()) GameController::Get()->StoreWin();
}

// One or two cards may be left over: with the board empty, no third can come.
bool SlotContainerController::IsDecided() const { return blockCards.size() < MatchSize && MapController::IsCleared(); }

bool SlotContainerController::IsWon() const {
    const auto flies = [](const Ref<BlockCard> &card) { return card->status == BlockCardStatus::Moving; };
    // When two last cards fly, the first landing still finds the other moving, and the second one
    // decides.
    return IsDecided() && std::ranges::none_of(tf_cardSlotContent->GetAllBelow<BlockCard>(), flies);
}

void SlotContainerController::DestroySameThreeCard(const BlockCards &cards) {
    constexpr float Seconds = 0.3f, Strength = 0.2f, Randomness = 32;
    constexpr int Vibrato = 10;
    AudioController::PlaySuccessIdiom();
    for (const Ref<BlockCard> &card : cards) {
        // Land's triples were taken out by Count already, so for them this finds nothing.
        std::erase(instance->blockCards, card);
        Tweens::ShakeScale(card->object, Seconds, {Strength, Strength, Strength}, Vibrato, Randomness).Done([card] {
            card->Clean();
        });
    }
}

void SlotContainerController::Reset() {
    instance->blockCards.clear();
    Utils::DestoryChilds(instance->tf_cardSlotContent);
}

void SlotContainerController::SetCardSlotParent(const Ref<Object> &card, int index) {
    if (!instance || !instance->tf_cardSlotContent) return;
    card->SetParent(instance->tf_cardSlotContent);
    card->SetSiblingIndex(index);
}

// The division drops the half: with seven slots, slot 0 lies at -3, slot 3 at 0 and slot 6 at 3.
float SlotContainerController::SlotX(int slot) { return float(slot - TraySize / 2); }

void SlotContainerController::ShowUnder(Area board) {
    constexpr float TrayHeight = 1.9f;
    // With the board's bottom at -4, the tray's middle lies at -4.95, and the view reaches down to
    // -5.9.
    instance->SetPosition({0, board.bottom - TrayHeight / 2, 0});
    board.bottom -= TrayHeight;
    Puzzles::Stage::Show(board);
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
