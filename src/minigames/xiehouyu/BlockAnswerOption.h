// One of the characters that are offered for the answer.
#pragma once

#include "minigames/xiehouyu/AnswerTile.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

class BlockAnswerOption : public AnswerTile {
public:
    // Offers a character; without one the whole option is hidden.
    void Display(const std::string &text);
    // Shows or hides the character as the status asks.
    void SetStatus(BlockStatus value);
    void Show() { SetActive(true); }
    // Sends the character to the first free blank.
    void OnClick();

    METHODS(OnClick)
};

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
