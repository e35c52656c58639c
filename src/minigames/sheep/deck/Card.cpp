/*
 * Keeps track of which cards lie on which, so that a card can be pressed once nothing covers it.
 * Each overlap is noted on both sides: the upper card knows whom to free, the lower one what it
 * waits for. A press removes the upper card from those lists and hands it to the deck for its
 * flight.
 */
#include "minigames/sheep/deck/Card.h"

#include "engine/time.h"
#include "foundation/ui/AudioController.h"
#include "minigames/sheep/Faces.h"
#include "minigames/sheep/deck/DeckController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(Card, "DidodIv.Card");

void Card::Created() {
    imgCard = Get<Image>();
    rtf = GetRect();
}

void Card::FirstFrame() {
    btnCard->click.Add([this] { CardClickEvent(); });
}

void Card::SetCardSprite() {
    id = Random::Range(1, FaceCount + 1);
    SetPressable(btnCard->interactable);
}

void Card::SetCoverCardState(const Ref<Card> &targetCard) {
    // Neighbours exactly one card width apart must not count as overlapping because of rounding.
    constexpr float Slack = 0.01f;
    const Vec2 apart = rtf->at - targetCard->rtf->at;
    if (std::abs(apart.x) >= DeckController::cardWidth - Slack) return;
    if (std::abs(apart.y) >= DeckController::cardHeight - Slack) return;
    targetCard->AddAboveCard(this);
    coverCardList.push_back(targetCard);
}

void Card::AddAboveCard(const Ref<Card> &targetCard) {
    aboveCardList.push_back(targetCard);
    ClosebuttonClickState();
}

void Card::RemoveAboveCard(const Ref<Card> &aboveCard) {
    std::erase(aboveCardList, aboveCard);
    JudgeCanClickState();
}

void Card::CardClickEvent() {
    const Ref<DeckController> deck = DeckController::Instance();
    // A card that was pressed ignores taps from then on, so it cannot fly twice.
    if (rtf->ignoreTaps || !deck->HasRoom()) return;
    AudioController::PlayButton();
    rtf->ignoreTaps = true;
    object->SetLastSibling();
    for (const Ref<Card> &covered : coverCardList) covered->RemoveAboveCard(this);
    deck->FlyIn(this);
}

void Card::SetPressable(bool pressable) {
    btnCard->interactable = pressable;
    // Faces count from 1 and pictures from 0, so `id` must be drawn before this runs.
    imgCard->picture = (pressable ? clickSprites : coveredSprites).at(size_t(id - 1));
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
