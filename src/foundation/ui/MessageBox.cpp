/*
 * Shows lines of text one after another in a bubble with a left, right or middle variant. Show
 * stores the lines and fires the animator; OnDisplayStart then takes the next line, and
 * OnDisplayFinished opens again while lines remain. Display instead is a routine that waits
 * between lines and uses neither the stored lines nor callBack. Both ways measure and break the
 * text in ShowLine, by the style that was set before.
 */
#include "foundation/ui/MessageBox.h"

#include "engine/format.h"
#include "engine/tween.h"
#include "foundation/ui/TipBox.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(MessageBox);

namespace {

// Where the text of a variant stands, and how much wider than it the bubble is: on one line, and on several.
struct Form {
    float x, margin, width;
};
// The measures of a style.
Form FormOf(ZurezaDeru::MessageBoxStyle style) {
    if (style == ZurezaDeru::MessageBoxStyle::Left) return {0.2f, 0.5f, 3.5f};
    if (style == ZurezaDeru::MessageBoxStyle::Right) return {-0.2f, 0.6f, 3.6f};
    return {0, 0.5f, 3.6f};
}

}  // namespace

std::string BrokenLine(const std::string &line) {
    std::u32string points = Utf8::ToPoints(line);
    // Each break shifts the rest by one, hence steps of 11: 23 characters break at 10 and 21, into
    // 10, 10 and 3. Exactly 10 or 20 get no break at their end. Code points are counted, since an
    // index into bytes could split a character.
    for (size_t at = 10; at < points.size(); at += 11) points.insert(at, 1, U'\n');
    return Utf8::FromPoints(points);
}

void MessageBox::Show(std::vector<std::string> lines, float /*duration*/, const Ref<Component> &main,
                      ZurezaDeru::MessageBoxStyle side, Done done) {
    SetActive(true);
    root->SetLocalScale({0, 0, 0});
    style = side;
    callBack = std::move(done);
    // Lines left from an earlier call are dropped, and its callback is not called.
    messages = std::move(lines);
    if (const auto *figure = dynamic_cast<SortingGroup *>(main.Live())) LieAbove(figure->sorting, figure->order);
    if (const auto *sprite = dynamic_cast<Drawable *>(main.Live())) LieAbove(sprite->sorting, sprite->order);
    animator->speed = 1;
    animator->Fire("open");
}

void MessageBox::LieAbove(const std::string &sorting, int order) {
    // All variants are set, so the order holds for any style: above a figure at 5 the bubble lies
    // at 6 and its text at 7.
    for (const Ref<Label> &text : {tx_left_messages, tx_right_messages, tx_mid_messages}) {
        text->sorting = sorting;
        text->order = order + 2;
    }
    for (const Ref<Sprite> &background : {sr_left_background, sr_right_background, sr_mid_background}) {
        background->sorting = sorting;
        background->order = order + 1;
    }
}

void MessageBox::OnDisplayStart() {
    // Without any lines the callback still comes.
    if (messages.empty()) return Finish();
    const std::string line = messages.front();
    messages.erase(messages.begin());
    ShowLine(line);
}

void MessageBox::OnDisplayFinished() {
    if (messages.empty()) return Finish();
    animator->speed = 1;
    animator->Fire("open");
}

void MessageBox::Finish() {
    // The callback may show the next lines, with a callback of their own.
    const Done done = callBack;
    // The copy is called because Show assigns callBack, which would destroy the function while it
    // runs.
    if (done) done(true);
}

void MessageBox::ShowLine(std::string line) {
    const bool left = style == ZurezaDeru::MessageBoxStyle::Left, right = style == ZurezaDeru::MessageBoxStyle::Right;
    sr_left_background->SetActive(left);
    sr_right_background->SetActive(right);
    sr_mid_background->SetActive(!left && !right);
    if (line.empty()) return;

    const Ref<Sprite> background = left ? sr_left_background : right ? sr_right_background : sr_mid_background;
    const Ref<Label> text = left ? tx_left_messages : right ? tx_right_messages : tx_mid_messages;
    const Form form = FormOf(style);
    // Cutting before measuring keeps the bubble to five rows of ten.
    line = Utf8::Cut(line, 0, 50);
    const int length = Utf8::Length(line), full = length / 10;
    if (length <= 10) {
        background->size = {GetFontWidth2(text, line) + form.margin, 0.9f};
        text->object->SetLocalPosition({form.x, 0.8f, -2});
        text->text = line;
        return;
    }
    // Each full ten adds 0.4: 23 characters give 2 * 0.4 + 0.9 = 1.7, and the text rises by the
    // same 0.8.
    background->size = {form.width, float(full) * 0.4f + 0.9f};
    text->object->SetLocalPosition({form.x, float(full) * 0.4f + 0.8f, -2.2f});
    // Wide blanks let the last line of a text that holds on to the right begin where the others do.
    if (right)
        for (int i = length; i % 10 != 0; ++i) line += "　";
    // The blanks were added after measuring, so they do not change the size: 23 characters on the
    // right are filled up to 30.
    text->text = BrokenLine(line);
}

// The lines come by value because the routine needs them across its waits, when the caller's own
// may be gone.
Routine MessageBox::Display(std::vector<std::string> lines, float duration, ZurezaDeru::MessageBoxStyle side,
                            Done callback) {
    // A duration of 20 becomes 3, one of 0.1 becomes 0.5, and 2 stays 2.
    const float each = duration > 10 ? 3 : duration < 0.3f ? 0.5f : duration;
    style = side;
    root->SetLocalScale({1, 1, 1});
    for (const std::string &line : lines) {
        ShowLine(line);
        co_await each;
    }
    Tweens::Scale(root, 0, 0.25f);
    // Waits as long as the shrinking takes, so the callback comes after it.
    co_await 0.25f;
    if (callback) callback(true);
}

float MessageBox::GetFontWidth2(const Ref<Label> &, const std::string &message) {
    return BubbleWidth(message, 0.18f, 0.3f);
}

float MessageBox::GetFontWidth(const Ref<Label> &text, const std::string &message) {
    return TipBox::GetFontWidth(text, message);
}

}  // namespace Orvane::Game::Lumbrell
