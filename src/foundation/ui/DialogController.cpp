#include "foundation/ui/DialogController.h"

#include "engine/format.h"
#include "engine/tween.h"
#include "foundation/ui/MessageBox.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(DialogController);
COMPONENT(MessageBoxController);

namespace {

// Fits a bubble whose further lines are so high each.
void Fit(const Ref<Label> &text, const Ref<Sprite> &bubble, float lineHeight) {
    // Counts characters, not bytes, and the full tens among them: 25 characters give 2, so the
    // bubble is 3 lines high, 1.8 at a line height of 0.6, and the text moves up by 0.4.
    const int length = Utf8::Length(text->text), full = length / 10;
    // Longer texts leave the bubble's size and the text's place as they were.
    if (length > 50) return;
    if (length <= 10) {
        text->object->SetLocalPosition({});
        bubble->size = {float(length) * 0.36f, 1};
        return;
    }
    bubble->size = {3.6f, float(full + 1) * lineHeight};
    text->object->SetLocalPosition({0, float(full) * 0.2f});
    text->text = BrokenLine(text->text);
}

// Lets a bubble grow beside its speaker. On his left it is mirrored, but its text is not.
void Grow(const Ref<Sprite> &bubble, const Ref<Label> &text, Vec3 speaker, bool left) {
    const float side = left ? -1 : 1;
    bubble->SetPosition(speaker + Vec3(side, 1));
    bubble->object->SetLocalScale({0.1f * side, 0.1f, 0.1f});
    // The text inherits the bubble's scale, so mirroring it a second time makes it readable again.
    text->object->SetLocalScale({side, 1, 1});
    Tweens::Scale(bubble->object, Vec3{side, 1, 1}, 1);
}

}  // namespace

void DialogController::FirstFrame() {
    num = 0;
    ShowDialog();
}

void DialogController::ShowDialog() {
    if (num >= int(dialog.size())) {
        diabg1->SetActive(false);
        if (person2) diabg2->SetActive(false);
        return;
    }
    // Has to be read before `num` goes up below, or the speakers would be swapped.
    const bool second = person2 && num % 2 == 1;
    const Ref<Sprite> bubble = second ? diabg2 : diabg1;
    const Ref<Label> text = second ? dialogtxt2 : dialogtxt1;
    bubble->SetActive(true);
    text->text = dialog[size_t(num++)];
    // Comes after the text is set, since the size is measured from it.
    ShowDialogSize(text, bubble);

    if (!person2) {
        bubble->object->SetLocalScale({0.1f, 0.1f, 0.1f});
        bubble->SetPosition(person1->Position() + Vec3(2, 2));
        Tweens::Scale(bubble->object, 1, 1);
        return;
    }
    (second ? diabg1 : diabg2)->SetActive(false);
    const Vec3 first = person1->Position(), other = person2->Position();
    // At the same x the first person counts as the right one, so the bubbles still open to
    // opposite sides.
    const bool firstIsRight = first.x >= other.x;
    Grow(diabg1, dialogtxt1, first, !firstIsRight);
    Grow(diabg2, dialogtxt2, other, firstIsRight);
}

void DialogController::ShowDialogSize(const Ref<Label> &text, const Ref<Sprite> &bubble) { Fit(text, bubble, 0.6f); }

void MessageBoxController::ShowDialogSize(const Ref<Label> &text, const Ref<Sprite> &bubble) {
    Fit(text, bubble, 0.75f);
}

}  // namespace Orvane::Game::Lumbrell
