// A tile of the board: one character of an idiom, or a cell that waits for one.
#pragma once

#include <string>

#include "defence/board/BaseBlock.h"

namespace Orvane::Game::Lumbrell {

class DragingButton;

ENUM(CharacterStatus, EMPTY = 0, HINT = 1, EXPLORE = 2, EXPLORE_COMPLETED = 3, EXPLORE_ERROR = 4, AVTIVE = 5,
     WAITING_FOR_SELECT = 6, PRE_SELECTED = 7, SELECTED = 8, SUCCESSFUL = 9, FAILURE = 10)

// `index` is its slot in the idiom, 0 to 3, and `direction` the way in which it lies from the link character.
class Character : public BaseBlock {
public:
    // The colour of its text.
    static constexpr Colour df_color = Colour::Hex(0x602810);

    // Remembers where it stands.
    void FirstFrame() override { vector3 = Position(); }
    // Goes back there.
    void Reset() { SetPosition(vector3); }
    // Calls OnUnSelected.
    void OnPicked() override { OnUnSelected(); }
    // A tap: gives a placed character back, or highlights the idioms of a solved tile.
    void OnUnSelected();

    // ---- State
    // What it is at the moment.
    CharacterStatus Status() const { return _status; }
    // Takes a state and its look. A solved tile brings land a little later.
    void SetStatus(CharacterStatus value);
    // Takes a character.
    void Active(const std::string &value);
    // Whether it shows a hint.
    bool HasHint() const { return !textTipValue.empty(); }
    // Shows its hint if it has one, and else a border that asks for a character.
    void ShowHints();
    // Leaves the board to be the crossing of a ladder.
    void DisplayLadder(DirectionType towards);

    // ---- Look
    // The character that it shows, hints apart.
    const std::string &TextValue() const { return text->text; }
    // Shows and holds a character.
    void SetTextValue(const std::string &value);
    // Shows and holds a hint.
    void SetTextTipValue(const std::string &value);
    // Takes its running number.
    void SetNum(int value);
    // Fades to a background colour, with plain text.
    void SetDefaultColor(Colour value);
    // Highlights it in a colour, with a pulse.
    void Display(Colour colour) override;
    // Ends a highlight.
    void ClearHighlight();
    // Flashes as part of a wrong answer.
    void ShowError();
    // Hides its background.
    void BackgroundBlink();
    // Dims its background.
    void BackgroundBlinkStop();
    // Shows a pulsing ring of this colour until it is solved.
    void Beckon(Colour colour);
    // Hops.
    void PlayAnim() { animator->Fire("play"); }

    // Its last idiom, by number and word, and its slot there.
    int idiom_id = 0, idiom_index = 0;
    std::string idiom;
    int block_id = 0, num_index = 0;
    // The character that it holds, which may be its hint.
    std::string textValue, textTipValue;
    // The button whose character it holds.
    Ref<DragingButton> draging;
    // It is or was the link to the next idiom; it belongs to a solved one; it brings no land.
    bool tail = false, finish = false, rebuild = false;
    Ref<Label> text, textTip, nums;
    // The socket shows an open cell before its hint has come.
    Ref<Object> ladder, socket;
    Ref<Sprite> ring;

    MORE_FIELDS(BaseBlock, text, textTip, nums, ladder, socket, ring, rebuild)

private:
    // Looks like a cell that is open for the next idiom.
    void Open();
    // Looks like a part of a solved idiom.
    void Solve();
    // Fills the free cells around it with new land.
    void Production4();
    // Ends every tween, in its own size.
    void Calm();
    // Swells three times.
    void Pulse(float seconds, bool backAndForth);

    CharacterStatus _status{};
    Vec3 vector3;
    Ref<Object> border;
};

}  // namespace Orvane::Game::Lumbrell
