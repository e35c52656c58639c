/*
 * Shows a short line in a bubble: the message is cut first, and the background is then sized by
 * estimated character widths of that same cut text.
 */
#include "foundation/ui/TipBox.h"

#include "engine/format.h"
#include "engine/ui.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(TipBox);

float BubbleWidth(const std::string &message, float digit, float other) {
    float width = 0;
    for (const std::string &character : Utf8::Characters(message)) width += Utils::IsNumeric(character) ? digit : other;
    return width;
}

void TipBox::Show(const std::string &message) {
    SetActive(true);
    // Comes after the activation, so an empty message still switches the object on.
    if (message.empty()) return;
    animator->speed = 1;
    animator->Fire("open");
    const std::string line = Utf8::Cut(message, 0, 20);
    // The 0.32 is room around the text: "Lv12" takes 2 * 0.25 + 2 * 0.15 = 0.8, which makes 1.12.
    sr_background->size = {GetFontWidth2(tx_messages, line) + 0.32f, 0.5f};
    tx_messages->text = line;
}

float TipBox::GetFontWidth2(const Ref<Label> &, const std::string &message) {
    return BubbleWidth(message, 0.15f, 0.25f);
}

float TipBox::GetFontWidth(const Ref<Label> &text, const std::string &message) {
    float width = 0;
    for (const char32_t character : Utf8::ToPoints(message)) width += GlyphAdvance(character, text->font * 100);
    return width * 0.005f;
}

}  // namespace Orvane::Game::Lumbrell
