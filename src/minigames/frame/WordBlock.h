// A text on a plate in the world, which a tap turns to dust.
#pragma once

#include <string>

#include "data/modes/BoardTypes.h"
#include "engine/draw.h"
#include "engine/physics.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Puzzles {

class WordBlock : public BaseItemView {
public:
    void Created() override { box2d = Get<Box>(); }
    void Tapped(Vec2) override;

    // Shows a text as the block with this number, and answers how wide that makes it.
    float Display(const std::string &text, int number);
    // Pops in after the blocks with smaller numbers.
    void Display();
    // The text on the plate.
    std::string TextValue() const { return tx_phrase ? tx_phrase->text : std::string(); }
    // Writes the text and sizes the plate, but leaves `width` as it is.
    void SetTextValue(const std::string &text);
    float Width() const { return width; }
    // Plays the block's own clip.
    void PlayAnim() { animator->Fire("play"); }
    // Lets the block take taps again.
    void Reset();

    static constexpr Colour df_color = Colour::Hex(0x602810);
    static constexpr Colour ststus_color{90.f / 255, 30.f / 255, 30.f / 255, 200.f / 255};

    Ref<Object> root;
    BlockType type{};
    Ref<Sprite> sr_background;
    DirectionType direction{};
    Ref<Box> box2d;
    Ref<Label> tx_phrase;
    std::string textValue;
    float width = 1;

    MORE_FIELDS(BaseItemView, root, type, sr_background, direction, box2d, tx_phrase, textValue, width)
};

// A block that joins the main panel of its puzzle's `Screen`.
template <class Screen> class WordBlockOf : public WordBlock {
public:
    void FirstFrame() override { Screen::SetPanent(object); }
};

}  // namespace Orvane::Game::Lumbrell::Puzzles
