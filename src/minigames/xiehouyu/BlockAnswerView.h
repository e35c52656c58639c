// A blank for one character of the answer.
#pragma once

#include "data/modes/BoardTypes.h"
#include "minigames/xiehouyu/BlockAnswerOption.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

class BlockAnswerView : public AnswerTile {
public:
    void Display(const std::string &text) { SetTextValue(text); }
    // Takes the character of an option that has landed here.
    void Display(const Ref<BlockAnswerOption> &option);
    // Shows, tints or hides the blank as the status asks. One that is out of use does not fail.
    void SetStatus(BlockStatus value);
    // Whether the next character may fly here.
    bool IsFree() const;
    // Whether a character is on its way here.
    bool IsAwaiting() const { return status == BlockStatus::PlaceHolder && TextValue().empty(); }
    // Gives the character back, and takes the red off all blanks. One that is still on its way here lands all the same,
    // and so does the one that wins the level: nothing is given back before that.
    void OnClick();
    // A puff of dust.
    void OnStart();

    BlockType type{};
    Ref<Image> im_background, im_icon;
    Colour defaultColor, errorColor;
    Ref<BlockAnswerOption> answerOption;

    MORE_FIELDS(AnswerTile, type, im_background, im_icon, defaultColor, errorColor, answerOption)
    METHODS(OnClick)
};

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
