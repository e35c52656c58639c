// A list cell with one word of an answer.
#pragma once

#include <string>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Defence {

ENUM(BlockStatus, OutofUse = -2, PlaceHolder = -1, Empty = 0, Normal = 1, Selected = 2, Successed = 3, Failed = 4)

class BlockWordView : public BaseItemView {
public:
    // Shows a word.
    void Display(const std::string &value);
    // Pops in, the later the further down its list it stands.
    void PopIn();
    // The word that it shows.
    const std::string &TextValue() const { return tx_answer->text; }
    // Takes a status and its look. A cell that is out of use cannot fail.
    void SetStatus(BlockStatus value);
    // Raises dust where it stands.
    void OnStart();
    // Hops and names its word.
    void OnClick();

    BlockStatus status = BlockStatus::Empty;
    Ref<Object> tf_root;
    Ref<Image> im_icon;
    Ref<Text> tx_answer;
    Colour defaultColor;

    MORE_FIELDS(BaseItemView, status, tf_root, im_icon, tx_answer, defaultColor)
    METHODS(OnStart, OnClick)
};

}  // namespace Orvane::Game::Lumbrell::Defence
