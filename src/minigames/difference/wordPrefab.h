// A cell of the grid.
#pragma once

#include <string>

#include "engine/ui.h"
#include "minigames/difference/DifferenceLevel.h"

namespace Orvane::Game::Lumbrell::Difference {

class wordPrefab : public Component {
public:
    // Shows a text, as the odd cell or as one of the many.
    void ShowWord(const std::string &word, bool isOdd);
    // Tilts the text or sets it turning, each cell in its own way.
    void Disguise(DifferenceActionType action);
    // Wins the level on the odd cell, and loses it on any other.
    void OnClick();

    Ref<Text> wordText;
    bool isAnswer = false;

    FIELDS(wordText, isAnswer)
    METHODS(OnClick)

private:
    // Makes the cell stand out, upright.
    void Reveal();
};

}  // namespace Orvane::Game::Lumbrell::Difference
