// How the elements of the interface behave.
#include "engine/ui.h"

#include <algorithm>

#include "engine/draw.h"
#include "engine/format.h"
#include "engine/internal/events.h"
#include "engine/log.h"
#include "engine/time.h"

// Gives the widgets of the interface their reactions: input changes a value, the value is drawn
// into child elements such as marks, handles and labels, and an Event tells the game. Toggle,
// Slider and DropDown split this in two: SetSilently stores and shows a value, while Set also
// fires, but only on a real change. DropDown builds its list out of Buttons inside a ScrollView.
// Input fields share one focus, and their edits run through Change. ScrollView moves its content
// directly on input; Settle then adds the glide, the spring back and the bar, working from the
// area remembered last.
OBJECT_KIND(Image);
OBJECT_KIND(Text);
OBJECT_KIND(Button);
OBJECT_KIND(Toggle);
OBJECT_KIND(Slider);
OBJECT_KIND(DropDown);
OBJECT_KIND(InputField);
OBJECT_KIND(ScrollView);

// ---- Calls that templates name

bool ReadValue(std::string_view text, Event &event) {
    // Splits at the first blank only, so the constant may hold blanks itself: "Play 2 loud" gives
    // the method "Play" and the constant "2 loud". Without a blank the whole text is the method.
    const size_t blank = text.find(' ');
    event.method = text.substr(0, blank);
    event.constant = blank == std::string_view::npos ? "" : text.substr(blank + 1);
    return true;
}

// The reverse of ReadValue. An empty constant leaves no trailing blank.
std::string WriteValue(const Event &event) {
    return event.constant.empty() ? event.method : event.method + " " + event.constant;
}

// Points the event at the twin of its target. Where remap knows no twin, the old target stays.
void Event::Remap(const FieldType::Remap &remap) {
    if (!target.target) return;
    if (Entity *twin = remap(target.target)) target = static_cast<Component *>(twin);
}

void Event::Fire(const Argument &value) const {
    // The handler may destroy the element and with it this event.
    const auto added = calls;
    // The named call goes first, before the added ones. A constant takes the place of the fired
    // value here, but the added calls still get the value itself.
    if (target && !method.empty())
        Log::Guard(target->Name(), [&] { target->Call(method, constant.empty() ? value : Argument(constant)); });
    // Runs over the copy, so a call that is added by a handler waits for the next firing.
    for (const auto &call : added) Log::Guard(method.empty() ? "a call" : method, [&] { call(value); });
}

void Image::SetNativeSize() { SetSize(Pictures::Size(picture)); }

// ---- Button and toggle

void Button::PointerClicked(const Pointer &) {
    if (interactable) click.Fire();
}

void Toggle::SetSilently(bool value) {
    on = value;
    if (mark) mark->SetActive(on);
}

void Toggle::Set(bool value) {
    // Setting the same value again tells nobody, so two toggles that set each other from their
    // handlers come to rest.
    if (on == value) return;
    SetSilently(value);
    changed.Fire(double(value));
}

void Toggle::PointerClicked(const Pointer &) {
    if (interactable) Set(!on);
}

// ---- Slider

void Slider::SetSilently(float wanted) {
    // A share of nothing is not a number; it counts as none.
    value = wanted != wanted ? low : Clamp(wanted, low, std::max(low, high));
    if (whole) value = std::round(value);
    // With low 10, high 20 and value 15 the share is 0.5. An empty range gives 0 instead of a
    // division by zero.
    const float share = high > low ? (value - low) / (high - low) : 0;
    if (filling && filling->fill != Image::Fill::None) {
        filling->filled = share;
    } else if (filling) {
        // The anchors span the share of the parent and the size adds nothing to it, so the bar is
        // exactly that wide.
        filling->anchor.min.x = 0;
        filling->anchor.max.x = share;
        filling->size.x = filling->at.x = 0;
    }
    if (handle) {
        // Both anchors meet in one point, so the handle moves along but keeps its own width.
        handle->anchor.min.x = handle->anchor.max.x = share;
        handle->at.x = 0;
    }
}

void Slider::Set(float wanted) {
    const float before = value;
    SetSilently(wanted);
    // Compares what was stored, after limits and rounding, so a drag within one whole step fires
    // nothing. A handler that sets the slider again still moves it, but `telling` keeps that from
    // firing a second time.
    if (value == before || telling) return;
    telling = true;
    changed.Fire(double(value));
    telling = false;
}

void Slider::Follow(const Pointer &pointer) {
    const Area area = LocalArea();
    if (!interactable || area.Width() <= 0) return;
    // With the left edge at -100 and a width of 200, a pointer at 50 gives 0.75, which is 7.5
    // between 0 and 10. A pointer beyond an end counts as that end.
    const float share = (object->ToLocal(pointer.canvas).x - area.left) / area.Width();
    Set(Lerp(low, high, Clamp01(share)));
}

// ---- Drop-down

void DropDown::SetSilently(int wanted) {
    // The inner max keeps the upper bound from falling to -1 without options, since std::clamp
    // needs bounds in order; the value is then 0.
    value = std::clamp(wanted, 0, std::max(0, int(options.size()) - 1));
    if (label) label->text = options.empty() ? "" : options[size_t(value)];
}

void DropDown::Set(int wanted) {
    const int before = value;
    SetSilently(wanted);
    if (value != before) changed.Fire(double(value));
}

namespace {

// An element that fills its parent but for a margin on each side.
template <class T> Ref<T> Spread(std::string_view name, const Ref<Object> &parent, float margin = 0) {
    // With stretched anchors the size is what is added to the parent's: a margin of 10 gives -20,
    // so 180 in a parent of 200.
    const Ref<T> element = NewObject(name, parent)->Add<T>();
    element->anchor = {{0, 0}, {1, 1}};
    element->size = {-2 * margin, -2 * margin};
    return element;
}

}  // namespace

// The list lies above everything else of the canvas; a tap beside it closes it.
void DropDown::Open() {
    const Ref<Canvas> canvas = object->GetAbove<Canvas>();
    // A list that is already open stays as it is; a second one would overwrite the only reference
    // to the first.
    if (list || options.empty() || !canvas) return;
    const Ref<Button> backdrop = Spread<Button>(Name() + " options", canvas->object);
    list = backdrop->object;
    backdrop->colour = Palette::Clear;
    backdrop->springs = false;
    // The backdrop hangs below the canvas, not below the drop-down, so the drop-down may be gone
    // when the tap comes.
    backdrop->click.Add([self = Ref(this)] {
        if (self) self->Close();
    });

    constexpr float Most = 8;
    // Both corners are brought into the space of the canvas, because the panel is placed there and
    // measured against its edges.
    const Area outer = CanvasArea(), screen = canvas->LocalArea();
    const Vec2 low = canvas->object->ToLocal(Vec2{outer.left, outer.bottom}),
               top = canvas->object->ToLocal(Vec2{outer.right, outer.top});
    const Area own{low.x, low.y, top.x, top.y};
    // Twelve options with rows of 40 give a margin of 12 and a height of 8 * 40 + 24 = 344; the
    // other rows are reached by scrolling.
    const float row = own.Height(), margin = row * 0.3f,
                height = row * std::min(Most, float(options.size())) + 2 * margin;
    const bool below = own.bottom - height >= screen.bottom;
    const Ref<Image> panel = NewObject("panel", list)->Add<Image>();
    panel->picture = "panel_paper";
    panel->blocks = true;
    // Pinned at the edge that touches the drop-down: the panel hangs down from its top, or stands
    // on its bottom when there is too little room below.
    panel->pivot = {0.5f, below ? 1.f : 0.f};
    panel->size = {own.Width(), height};
    panel->at = {own.Centre().x, below ? own.bottom : own.top};

    const Ref<ScrollView> view = Spread<ScrollView>("view", panel->object, margin);
    view->colour = Palette::Clear;
    view->content = NewObject("content", view->object)->Add<Rect>();
    view->content->anchor = {{0, 1}, {1, 1}};
    view->content->pivot = {0.5f, 1};
    // The full height of all rows, not just of those that fit; the difference to the view is what
    // can be scrolled.
    view->content->size = {0, row * float(options.size())};
    for (int i = 0; i < int(options.size()); ++i) AddOption(i, view->content->object, row);
    // Relies on AddOption having made one child for each option, in order, so that the value is
    // also the index of its row. It must therefore come after the loop.
    view->ScrollTo(view->content->object->Child(value)->GetRect());
}

void DropDown::AddOption(int index, const Ref<Object> &content, float height) {
    const std::string &name = options[size_t(index)];
    const Ref<Button> option = NewObject(name, content)->Add<Button>();
    option->picture = index == value ? "row_selected" : "";
    if (index != value) option->colour = Palette::Clear;
    option->anchor = {{0, 1}, {1, 1}};
    option->pivot = {0.5f, 1};
    option->size = {0, height};
    // Rows hang from the top of the content: with a height of 40, option 3 begins 120 below it.
    option->at = {0, -height * float(index)};
    option->click.Add([self = Ref(this), index] {
        if (!self) return;
        // Closes first, so a handler of `changed` finds no open list and may open it anew.
        // Event::Fire works on a copy of its calls, which keeps this closure alive while its own
        // button is destroyed.
        self->Close();
        self->Set(index);
    });
    const Ref<Text> text = Spread<Text>("text", option->object);
    text->text = name;
    text->font = label ? label->font : height * 0.45f;
}

void DropDown::Close() {
    Destroy(list);
    // Open refuses to work while `list` is set, so it is emptied here.
    list = {};
}

// ---- Input field

namespace {
// The one field that takes the keys; a single reference for all canvases.
Ref<InputField> focused;

// One line without control characters.
std::u32string Clean(std::string_view text) {
    std::u32string points = Utf8::ToPoints(text);
    // Line breaks and tabs vanish without a blank in their place: a pasted "a", line break, "b"
    // becomes "ab".
    std::erase_if(points, [](char32_t c) { return c < ' ' || c == 0x7f; });
    return points;
}
}  // namespace

Ref<InputField> InputField::Focused() { return focused; }
bool InputField::IsFocused() const { return focused == this; }

void InputField::Focus() {
    if (!interactable || IsFocused()) return;
    // The old field lets go before this one takes over; the other way round its StopTyping would
    // end the typing that is started below.
    if (focused) focused->Unfocus();
    focused = this;
    // The caret counts code points, not bytes, as do all places in the text here.
    caret = Utf8::Length(text);
    const Ref<Canvas> canvas = object->GetAbove<Canvas>();
    const Area area = CanvasArea();
    Window::StartTyping(Vec2{area.left, area.bottom} * (canvas ? canvas->unit : 1) + Canvas::Screen / 2);
    Show();
}

void InputField::Unfocus() {
    if (!IsFocused()) return;
    // Cleared before Show, which asks IsFocused to decide on the hint and the caret. A composition
    // that was not finished is dropped.
    focused = {};
    composed.clear();
    Window::StopTyping();
    Show();
}

void InputField::Set(std::string value) {
    Change(std::move(value));
    // Measures `text`, not `value`, which has been moved away and may have been cut to the limit.
    caret = Utf8::Length(text);
    Show();
}

void InputField::Change(std::string value) {
    if (limit > 0) value = Utf8::Cut(value, 0, limit);
    // Shows even an unchanged text, since the caret or the composition may have changed.
    if (value == text) return Show();
    text = std::move(value);
    // Keeps the caret inside a shorter text before anything is shown or told; Type inserts at this
    // place without checking it.
    caret = std::min(caret, Utf8::Length(text));
    Show();
    changed.Fire(std::string_view(text));
}

void InputField::Type(std::string_view characters) {
    composed.clear();
    std::u32string points = Utf8::ToPoints(text), added = Clean(characters);
    // With a limit of 10 and 8 characters present, "abcd" is cut to "ab". The max covers a text
    // that is already longer than the limit.
    if (limit > 0) added.resize(std::min(added.size(), size_t(std::max(0, limit - int(points.size())))));
    points.insert(size_t(caret), added);
    // Moved on before Change, which draws the caret and calls the handlers.
    caret += int(added.size());
    Change(Utf8::FromPoints(points));
}

void InputField::Compose(std::string_view characters) {
    // Composed characters are only shown at the caret; they enter `text` when Type delivers them.
    composed = characters;
    Show();
}

void InputField::PressKey(std::string_view key, bool control) {
    // While the input method composes, the keys are its own.
    if (!composed.empty()) return;
    std::u32string points = Utf8::ToPoints(text);
    const int length = int(points.size());
    if (key == "return" || key == "keypad enter") {
        // Lets go before telling, so a handler that focuses the field again is not undone.
        Unfocus();
        submitted.Fire(std::string_view(text));
    } else if (key == "escape") {
        Unfocus();
    } else if (control && key == "v") {
        Type(Window::Clipboard());
    } else if (control && key == "c") {
        if (!secret) Window::SetClipboard(text);
    } else if ((key == "backspace" && caret > 0) || (key == "delete" && caret < length)) {
        // Backspace steps back first, after which both keys remove the character at the caret:
        // "abc" with the caret at 2 becomes "ac" with the caret at 1.
        if (key == "backspace") --caret;
        points.erase(size_t(caret), 1);
        Change(Utf8::FromPoints(points));
    } else {
        if (key == "left") caret = std::max(0, caret - 1);
        if (key == "right") caret = std::min(length, caret + 1);
        if (key == "home") caret = 0;
        if (key == "end") caret = length;
        Show();
    }
}

void InputField::Show() {
    if (!label) return;
    std::u32string shown = Utf8::ToPoints(text);
    if (secret) std::ranges::fill(shown, U'•');
    const std::u32string held = Utf8::ToPoints(composed);
    shown.insert(std::min(size_t(caret), shown.size()), held);
    const bool empty = shown.empty();
    // The caret is drawn behind the composed characters, though `caret` itself still counts
    // without them.
    size_t at = std::min(size_t(caret) + held.size(), shown.size());

    const auto width = [&](size_t from, size_t to) {
        float sum = 0;
        for (size_t i = from; i < to; ++i) sum += GlyphAdvance(shown[i], label->font);
        return sum;
    };
    // Of a text that is too long the part around the caret is seen.
    if (const float room = label->Width(); IsFocused() && room > 0) {
        // Cuts on the left until the caret fits, then on the right. With room for 5 equal glyphs
        // out of 12 and the caret at 8, glyphs 3 to 7 remain and the caret is at 5 among them.
        size_t first = 0, last = shown.size();
        while (first < at && width(first, at) > room) ++first;
        while (last > at && width(first, last) > room) --last;
        shown = shown.substr(first, last - first);
        at -= first;
    }
    label->wrap = false;
    label->text = empty && !IsFocused() ? hint : Utf8::FromPoints(shown);
    label->alpha = empty && !IsFocused() ? 0.5f : 1;

    // `width` reads `shown` by reference, so it now measures the cut text, to which `at` was
    // adapted.
    if (IsFocused()) ShowCaret(width(0, at), width(0, shown.size()));
    else if (caretMark) caretMark->SetActive(false);
}

void InputField::ShowCaret(float before, float whole) {
    if (!caretMark) {
        const Ref<Image> mark = NewObject("caret", label->object)->Add<Image>();
        mark->picture = "square";
        mark->colour = Palette::Vermilion;
        caretMark = mark;
    }
    const float side = label->align.find("left") != label->align.npos    ? 0
                       : label->align.find("right") != label->align.npos ? 1
                                                                         : 0.5f;
    caretMark->SetActive(true);
    caretMark->size = {label->font * 0.06f, label->font * 1.1f};
    caretMark->anchor = {{side, 0.5f}, {side, 0.5f}};
    // Measured from the anchor on the aligned side. In centred text 80 wide with 60 before the
    // caret, it stands 60 - 40 = 20 right of the middle.
    caretMark->at = {before - side * whole, 0};
}

// ---- Scroll view

namespace {
// Shares of the view: how far one notch of the wheel goes, and what counts as no way at all.
constexpr float Notch = 0.08f, Still = 0.0003f;
}  // namespace

// The content's area in the view's own space, by way of the world, so that it can be compared with
// LocalArea even when the content is scaled.
Area ScrollView::Shown() const {
    const Area area = content->LocalArea();
    const Vec2 low = object->ToLocal(content->object->ToWorld(Vec2{area.left, area.bottom}));
    const Vec2 high = object->ToLocal(content->object->ToWorld(Vec2{area.right, area.top}));
    return {low.x, low.y, high.x, high.y};
}

// Takes a way in the view's space and drops the axes that do not scroll. Depth is kept.
void ScrollView::Move(Vec2 by) {
    if (!horizontal) by.x = 0;
    if (!vertical) by.y = 0;
    if (by == Vec2{}) return;
    const Vec3 place = content->Position();
    content->SetPosition({object->ToWorld(object->ToLocal(place) + Vec3(by)).xy(), place.z});
}

// The way that brings the content back within its bounds, zero when it is there. Content from -120
// to 80 in a view from 0 to 100 gives 20. Content smaller than the view is held at the left and
// the top.
Vec2 ScrollView::Overshoot() const {
    const Area view = LocalArea(), area = Shown();
    Vec2 back;
    if (horizontal)
        back.x = area.left > view.left || area.Width() <= view.Width() ? view.left - area.left
                 : area.right < view.right                             ? view.right - area.right
                                                                       : 0;
    if (vertical)
        back.y = area.top < view.top || area.Height() <= view.Height() ? view.top - area.top
                 : area.bottom > view.bottom                           ? view.bottom - area.bottom
                                                                       : 0;
    return back;
}

bool ScrollView::CanScroll() const {
    if (!content) return false;
    const Area view = LocalArea(), area = Shown();
    return (horizontal && area.Width() > view.Width() * 1.001f) || (vertical && area.Height() > view.Height() * 1.001f);
}

// From 0 at the left to 1 at the right, and from 0 at the bottom to 1 at the top. Content 300 high
// that starts 50 below a view of 100 hides 200, so y is 50 / 200 = 0.25.
Vec2 ScrollView::Place() const {
    if (!content) return {0, 1};
    const Area view = LocalArea(), area = Shown();
    const Vec2 hidden{area.Width() - view.Width(), area.Height() - view.Height()};
    return {hidden.x > 0 ? Clamp01((view.left - area.left) / hidden.x) : 0,
            hidden.y > 0 ? Clamp01((view.bottom - area.bottom) / hidden.y) : 1};
}

void ScrollView::SetPlace(Vec2 place) {
    if (!content) return;
    // A list that was filled in this frame gets its height now.
    ArrangeNow(content);
    StopMoving();
    const Area view = LocalArea(), area = Shown();
    const Vec2 hidden{std::max(0.f, area.Width() - view.Width()), std::max(0.f, area.Height() - view.Height())};
    // Place solved for the way to go. Content that fits in height is put at the top, whatever was
    // asked.
    Move({view.left - area.left - Clamp01(place.x) * hidden.x,
          hidden.y > 0 ? view.bottom - area.bottom - Clamp01(place.y) * hidden.y : view.top - area.top});
    // Without this KeepCorner would take the size that was just arranged for new growth and move
    // the content again.
    Remember();
}

void ScrollView::ScrollTo(const Ref<Rect> &element) {
    if (!content || !element) return;
    ArrangeNow(content);
    StopMoving();
    const Vec2 middle = object->ToLocal(element->object->ToWorld(element->LocalArea().Centre()));
    Move(LocalArea().Centre() - middle);
    // Centring the first or last row would leave a gap at the end; this takes it back.
    Move(Overshoot());
    Remember();
}

void ScrollView::DragBegan(const Pointer &pointer) {
    const Vec2 way = pointer.screen - pointer.start;
    // The stronger direction of the drag decides; one across the view's scrolling axis is left to
    // the base class.
    const bool along = std::abs(way.x) > std::abs(way.y) ? horizontal : vertical;
    if (!along || !CanScroll()) return PointerListener::DragBegan(pointer);
    dragging = true;
    moved = {};
    grip = object->ToLocal(pointer.canvas);
}

void ScrollView::Dragged(const Pointer &pointer) {
    if (!dragging || !content) return PointerListener::Dragged(pointer);
    const Vec2 finger = object->ToLocal(pointer.canvas), by = finger - std::exchange(grip, finger),
               before = Overshoot();
    Move(by);
    // Adds up the finger's full way, without the resistance; Settle turns it into speed.
    moved += by;
    // Beyond its end the content follows like a rubber band.
    constexpr float Resistance = 0.6f;
    const Vec2 beyond = Overshoot();
    const auto yielded = [](float now, float then) {
        return std::abs(now) > std::abs(then) ? (now - then) * Resistance : 0;
    };
    // Only movement further out is slowed: 10 past the end first moves the content by 10, then
    // takes 6 back. On the way in it follows the finger fully.
    Move({yielded(beyond.x, before.x), yielded(beyond.y, before.y)});
}

void ScrollView::Turn(Vec2 notches) {
    if (!content) return;
    StopMoving();
    const Area view = LocalArea();
    // A view that only goes sideways obeys the one wheel that most mice have.
    if (!vertical) notches.x -= notches.y;
    Move({-notches.x * Notch * view.Width(), -notches.y * Notch * view.Height()});
    Move(Overshoot());
}

void ScrollView::Remember() { remembered = content ? Shown() : Area{}; }

void ScrollView::KeepCorner() {
    const Area area = Shown(), before = remembered;
    // An empty area means that nothing was remembered yet; the content then starts at the top
    // left.
    if (before == Area{}) return SetPlace({0, 1});
    const Vec2 grown{area.Width() - before.Width(), area.Height() - before.Height()};
    if (grown == Vec2{}) return;
    const Vec2 pivot = content->pivot;
    const auto same = [](float a, float b, float size) { return std::abs(a - b) <= 0.001f * std::max(1.f, size); };
    // Content that grows about its pivot leaves the pivot in place. Only then is the corner
    // restored; if the pivot moved too, the content was also shifted, and that is respected.
    const bool left =
        same(Lerp(area.left, area.right, pivot.x), Lerp(before.left, before.right, pivot.x), area.Width());
    const bool stood =
        same(Lerp(area.bottom, area.top, pivot.y), Lerp(before.bottom, before.top, pivot.y), area.Height());
    // With the pivot in the middle, growing from 100 to 300 lifts the top by 100; this takes it
    // down again, so the reader's place stays.
    Move({left ? before.left - area.left : 0, stood ? before.top - area.top : 0});
    if (!dragging) Move(Overshoot());
}

void ScrollView::ShowBar() {
    if (!bar) return;
    const Area view = LocalArea(), area = Shown();
    const float whole = vertical ? area.Height() : area.Width(), seen = vertical ? view.Height() : view.Width();
    // A view of 100 on content of 400 gives a bar of 0.25, which at the top lies from 0.75 to 1.
    // Very long content still leaves a bar of 0.05.
    const float share = whole > seen ? std::max(0.05f, seen / whole) : 1;
    const float low = (vertical ? Place().y : Place().x) * (1 - share);
    bar->alpha = share < 1 ? 1 : 0;
    (vertical ? bar->anchor.min.y : bar->anchor.min.x) = low;
    (vertical ? bar->anchor.max.y : bar->anchor.max.x) = low + share;
    (vertical ? bar->size.y : bar->size.x) = 0;
    (vertical ? bar->at.y : bar->at.x) = 0;
}

void ScrollView::Settle() {
    if (!content) return;
    // Must come before any movement here, as it compares with the area remembered at the end of
    // the last call.
    KeepCorner();
    const float step = Time::UnscaledDelta(), size = std::max(Width(), Height());
    if (dragging) {
        // Averages with the speed so far, so one uneven frame does not decide the throw. `moved`
        // starts again from zero.
        speed = Lerp(speed, std::exchange(moved, {}) / step, 0.5f);
    } else {
        if (speed.Length() > size * 0.02f) Move(speed * step);
        else speed = {};
        // A tenth of the speed is left after one second, however many frames that second had.
        speed *= std::pow(0.1f, step);
        if (const Vec2 back = Overshoot(); back.Length() > 0) {
            // Springs back, and comes to rest on the very edge.
            const float share = back.Length() < size * Still ? 1 : 1 - std::exp(-12 * step);
            // At 60 frames a second the share is 1 - exp(-0.2), about 0.18 of what is left in each
            // frame.
            Move(back * share);
            if (back.x != 0) speed.x *= 0.7f;
            if (back.y != 0) speed.y *= 0.7f;
        }
    }
    Remember();
    ShowBar();
    const Vec2 place = Place(), before = std::exchange(told, place);
    // Place gives only 0 to 1, so a negative x in `told` marks that no place was told before, and
    // the first one stays silent.
    if (before.x >= 0 && !(before == place)) changed.Fire(double(vertical ? place.y : place.x));
}
