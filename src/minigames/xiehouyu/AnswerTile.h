// What the blanks of a saying and its offered characters have in common.
#pragma once

#include <string>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

// PlaceHolder marks a blank that a character flies to or has landed on, Selected a character that was taken.
ENUM(BlockStatus, OutofUse = -2, PlaceHolder = -1, Empty = 0, Normal = 1, Selected = 2, Successed = 3, Failed = 4)

class AnswerTile : public BaseItemView {
public:
    BlockStatus Status() const { return status; }
    // The character on the tile.
    std::string TextValue() const { return tx_answer->text; }
    void SetTextValue(const std::string &text);
    // Fires a trigger of the tile's clips.
    void PlayAnim(std::string_view trigger, float speed);
    // Pops in after the tiles with smaller numbers.
    void PopIn();

    BlockStatus status = BlockStatus::OutofUse;
    // What shows while the tile holds or awaits a character.
    Ref<Object> tf_root;
    Ref<Text> tx_answer;
    // The character that the tile shows, or that flies to it.
    std::string textValue;

    MORE_FIELDS(BaseItemView, status, tf_root, tx_answer, textValue)

protected:
    // The quick jump with which a tile answers.
    void Jump() { PlayAnim("scale", 2); }
};

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
