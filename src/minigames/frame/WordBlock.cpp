/*
 * Keeps a block's label, stored text, plate and collider in step.
 */
#include "minigames/frame/WordBlock.h"

#include "engine/format.h"
#include "minigames/frame/PieceLook.h"

namespace Orvane::Game::Lumbrell::Puzzles {

void WordBlock::Tapped(Vec2) {
    PlayDust(Position());
    Destroy(object);
}

float WordBlock::Display(const std::string &text, int number) {
    // Stored before the label check, because the other `Display` needs it for its delay even when
    // there is no label.
    index = number;
    if (!tx_phrase) return width;
    SetTextValue(text);
    width = PlateWidth(text);
    return width;
}

void WordBlock::Display() { PopIn(object, index); }

void WordBlock::SetTextValue(const std::string &text) {
    tx_phrase->text = text;
    textValue = text;
    // A text of fewer than two characters leaves plate and collider at their present size.
    if (Utf8::Length(text) < 2) return;
    sr_background->size = {PlateWidth(text), PlateHeight};
    if (box2d) box2d->SetSize(sr_background->size);
}

void WordBlock::Reset() {
    if (box2d) box2d->SetEnabled(true);
}

}  // namespace Orvane::Game::Lumbrell::Puzzles
