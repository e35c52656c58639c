// A character that the player drags onto the board.
#pragma once

#include <optional>
#include <string>

#include "data/idioms/Idiom.h"
#include "defence/board/Draggable.h"

namespace Orvane::Game::Lumbrell {

// It knows nothing of idioms: the mode decides where it lands.
class DragingButton : public Draggable {
public:
    // Shows a character of a candidate idiom.
    void BindIdiom(const IdiomData &data);
    // Shows a character, unmarked.
    void BindWord(const std::string &word);
    // Shows a character; an empty one hides the button.
    void SetNewWord(const std::string &word);
    // The character that it shows.
    const std::string &NewWord() const { return character->text; }
    // Its place among its siblings.
    int Id() const { return object->SiblingIndex(); }
    // Marks it as a character that the board shows already.
    void OnShowHintView();
    // Shows that mark without counting as marked.
    void ShowTipView() { hintViewObj->SetActive(true); }
    // Shows the small label, empty.
    void ShowTipMaskView();
    // Shows a pulsing ring of this colour until it is dealt anew.
    void Beckon(Colour colour);

    // Clicks and takes hold.
    void PointerPressed(const Pointer &pointer) override;
    // Follows the finger.
    void Dragged(const Pointer &pointer) override;
    // Offers itself to the cell that it was dropped on.
    void DragEnded(const Pointer &pointer) override;
    // Calls OnButtonClick.
    void PointerClicked(const Pointer &) override { OnButtonClick(); }
    // Offers itself to the cell that waits, unless it is being dragged.
    void OnButtonClick();

    // Whether it was dealt a character in this step, and whether it is marked.
    bool activated = false, isShowHintView = false;
    std::optional<IdiomData> idiomData;
    int idiom_id = 0, idiom_index = 0;
    // Its slot.
    int index = 0;
    std::string characterText;
    Ref<Text> character, tipValue;
    Ref<Object> hintViewObj, tipObj;
    Ref<Image> ring;

    MORE_FIELDS(Draggable, character, tipValue, hintViewObj, tipObj, ring)
};

}  // namespace Orvane::Game::Lumbrell
