// A card of the deck variant: a button that flies into the row of slots.
#pragma once

#include <string>
#include <vector>

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class Card : public Component {
public:
    // Finds the parts of its own object.
    void Created() override;
    // Binds the press.
    void FirstFrame() override;

    // Draws a random face.
    void SetCardSprite();
    // Lies down on an earlier card, if the two overlap.
    void SetCoverCardState(const Ref<Card> &targetCard);
    // Notes a card that lies on this one, or has left it.
    void AddAboveCard(const Ref<Card> &targetCard);
    void RemoveAboveCard(const Ref<Card> &aboveCard);
    // Lets the button take no press.
    void ClosebuttonClickState() { SetPressable(false); }
    // Lets it take presses exactly when nothing lies on it.
    void JudgeCanClickState() { SetPressable(aboveCardList.empty()); }
    // The press: frees the cards below and flies to its slot, if the row has room.
    void CardClickEvent();

    Ref<Button> btnCard;
    Ref<Image> imgCard;
    Ref<Rect> rtf;
    // The pictures of the faces, while they can be pressed and while they cannot.
    std::vector<std::string> clickSprites, coveredSprites;
    // The face, from 1.
    int id = 0;
    // The cards under it, and those on it.
    std::vector<Ref<Card>> coverCardList, aboveCardList;

    FIELDS(btnCard, clickSprites, coveredSprites, id)

private:
    // Switches the button, and shows the picture that goes with that.
    void SetPressable(bool pressable);
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
