// What a player sees and taps in the interface.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/input.h"
#include "engine/rect.h"

// A method of a component above, named in a template: click="OnClose", click="OnPick 3". C++ adds calls of its own.
class Event {
public:
    void Add(std::function<void(const Argument &)> call) { calls.push_back(std::move(call)); }
    void Add(std::function<void()> call) {
        calls.push_back([call = std::move(call)](const Argument &) { call(); });
    }
    // Forgets what C++ added.
    void Clear() { calls.clear(); }
    // Calls the named method, then what C++ added. A constant of the template goes before the given value.
    void Fire(const Argument &value = {}) const;

    Ref<Component> target;
    std::string method;
    std::string constant;

    void Remap(const FieldType::Remap &remap);

private:
    std::vector<std::function<void(const Argument &)>> calls;
};

// "OnPick 3" is a method and its constant; the target is found when the template is built.
bool ReadValue(std::string_view text, Event &event);
std::string WriteValue(const Event &event);

class Image : public Rect {
public:
    enum class Fill { None, Left, Right, Bottom, Top, Radial };
    std::string picture;
    Colour colour;
    // The share that is shown, from the side (or, clockwise from the top, the angle) that `fill` names.
    Fill fill = Fill::None;
    float filled = 1;
    bool keepShape = false, flipX = false, flipY = false;
    // Whether it takes taps that no button below takes: backdrops do.
    bool blocks = false;

    // Gives the element the picture's own size.
    void SetNativeSize();

    MORE_FIELDS(Rect, picture, colour, fill, filled, keepShape, flipX, flipY, blocks)
};
constexpr std::string_view EnumSource(Image::Fill) { return "None, Left, Right, Bottom, Top, Radial"; }

class Text : public Rect {
public:
    // Understands <size=30>, <color=#RRGGBB> or <color=jade>, <b> and line breaks.
    std::string text;
    float font = 32;
    Colour colour = Palette::Ink;
    // "left", "centre" or "right", then "top", "middle" or "bottom".
    std::string align = "centre middle";
    bool wrap = true;
    // Shrinks the font until the text fits the rectangle.
    bool fit = false;
    float lineSpacing = 1;
    float outline = 0;
    Colour outlineColour = Palette::Ink;
    Vec2 shadow;
    Colour shadowColour{0, 0, 0, 0.4f};

    // What the text needs, in this same frame; the width wraps it when it is above 0.
    Vec2 PreferredSize(float width = 0) const;
    float PreferredWidth() const { return PreferredSize().x; }
    float PreferredHeight() const { return PreferredSize(wrap ? Width() : 0).y; }

    MORE_FIELDS(Rect, text, font, colour, align, wrap, fit, lineSpacing, outline, outlineColour, shadow, shadowColour)
};

// How far one character moves the pen at a font size.
float GlyphAdvance(char32_t character, float font);

class Button : public Image, public PointerListener {
public:
    Event click;
    bool interactable = true;
    // Taps answer with a small press; switch it off for large areas.
    bool springs = true;
    void PointerClicked(const Pointer &) override;

    MORE_FIELDS(Image, click, interactable, springs)
};

class Toggle : public Image, public PointerListener {
public:
    bool on = false;
    Ref<Rect> mark;
    Event changed;
    bool interactable = true;
    // Changes the state and tells `changed` when it is new.
    void Set(bool value);
    void SetSilently(bool value);
    void Enabled() override { SetSilently(on); }
    void PointerClicked(const Pointer &) override;

    MORE_FIELDS(Image, on, mark, changed, interactable)
};

// The filling grows from the left, and the handle moves along its parent's width.
class Slider : public Image, public PointerListener {
public:
    float value = 0, low = 0, high = 1;
    bool whole = false, interactable = true;
    Ref<Image> filling;
    Ref<Rect> handle;
    Event changed;
    // Tells `changed` when the value is new. A handler may set it again: it is not called for that.
    void Set(float value);
    void SetSilently(float value);
    void Enabled() override { SetSilently(value); }
    void PointerPressed(const Pointer &pointer) override { Follow(pointer); }
    void Dragged(const Pointer &pointer) override { Follow(pointer); }

    MORE_FIELDS(Image, value, low, high, whole, interactable, filling, handle, changed)

private:
    void Follow(const Pointer &pointer);
    bool telling = false;
};

// Shows one of its options, and all of them in a list when it is tapped.
class DropDown : public Image, public PointerListener {
public:
    std::vector<std::string> options;
    int value = 0;
    Ref<Text> label;
    Event changed;
    void Set(int value);
    void SetSilently(int value);
    void Open();
    void Close();
    void PointerClicked(const Pointer &) override { Open(); }
    void Enabled() override { SetSilently(value); }
    void Disabled() override { Close(); }

    MORE_FIELDS(Image, options, value, label, changed)

private:
    void AddOption(int index, const Ref<Object> &content, float height);

    Ref<Object> list;
};

class InputField : public Image, public PointerListener {
public:
    std::string text, hint;
    // At most this many characters; 0 for any number.
    int limit = 0;
    bool secret = false, interactable = true;
    Ref<Text> label;
    Event changed, submitted;
    void Set(std::string value);
    void Focus();
    void Unfocus();
    bool IsFocused() const;
    static Ref<InputField> Focused();
    void Enabled() override { Set(text); }
    void Disabled() override { Unfocus(); }
    void PointerClicked(const Pointer &) override { Focus(); }

    // What the keyboard and the input method do to the field that has the focus.
    void Type(std::string_view characters);
    void Compose(std::string_view characters);
    void PressKey(std::string_view key, bool control);

    MORE_FIELDS(Image, text, hint, limit, secret, interactable, label, changed, submitted)

private:
    void Change(std::string value);
    void Show();
    void ShowCaret(float before, float whole);

    // Where the next character goes, and what the input method still holds back.
    int caret = 0;
    std::string composed;
    Ref<Rect> caretMark;
};

// Shows a part of `content`, which the player drags; the wheel moves it too. Content that grows keeps its upper left
// corner where it was, and shorter content than the view stays at its top.
class ScrollView : public Image, public PointerListener {
public:
    ScrollView() { clip = true; }

    Ref<Rect> content;
    bool horizontal = false, vertical = true;
    // Shows the part that is seen by its place and length in its parent. Optional.
    Ref<Rect> bar;
    // Told with the place along the main axis whenever it is new.
    Event changed;
    // 0 is the left or lower end, 1 the right or upper one.
    Vec2 Place() const;
    void SetPlace(Vec2 place);
    void ScrollTo(const Ref<Rect> &element);
    void StopMoving() { speed = {}; }
    // Whether there is more content than the view shows, along an axis that it scrolls.
    bool CanScroll() const;

    void Enabled() override;
    void Disabled() override;
    void PointerPressed(const Pointer &) override { StopMoving(); }
    void DragBegan(const Pointer &pointer) override;
    void Dragged(const Pointer &pointer) override;
    void DragEnded(const Pointer &) override { dragging = false; }
    void Turn(Vec2 notches);
    // Runs once a frame after the layouts.
    void Settle();

    MORE_FIELDS(Image, content, horizontal, vertical, bar, changed)

    Vec2 speed;

private:
    Area Shown() const;
    Vec2 Overshoot() const;
    void Move(Vec2 by);
    void KeepCorner();
    void Remember();
    void ShowBar();

    bool dragging = false;
    Vec2 grip, moved;
    Area remembered;
    Vec2 told{-1, -1};
};

// ---- Layouts are parts of the element whose children they arrange. They run each frame before drawing, deepest first.
// Inactive children take no place, and those that stretch with the element along the line, like a backdrop, are left
// alone. Scales don't count, so that a cell may jump without moving the others.

class Layout : public Component {
public:
    // Left, bottom, right, top.
    float left = 0, bottom = 0, right = 0, top = 0;
    Vec2 gap;
    // Where rows or columns stand in what is left over: "left", "centre", "right", "top", "middle", "bottom".
    std::string align = "centre top";
    // The element itself takes the size that its children need along these axes.
    bool fitWidth = false, fitHeight = false;
    // Arranges now, for whoever needs the result in this frame.
    virtual void Arrange() {}
    void Enabled() override;
    void Disabled() override;

    FIELDS(left, bottom, right, top, gap, align, fitWidth, fitHeight)
};
// One below the other, or side by side; `spread` stretches the children across.
class Column : public Layout {
public:
    bool spread = false;
    void Arrange() override;
    MORE_FIELDS(Layout, spread)
};
class Row : public Layout {
public:
    Row() { align = "centre middle"; }
    bool spread = false;
    void Arrange() override;
    MORE_FIELDS(Layout, spread)
};
// Cells of one size, row by row; `columns` 0 takes as many as fit.
class Grid : public Layout {
public:
    Vec2 cell{100, 100};
    int columns = 0;
    void Arrange() override;
    MORE_FIELDS(Layout, cell, columns)
};
// Elements of different widths, text and pictures mixed, wrapped like words in a line. Texts take the size they need.
class Flow : public Layout {
public:
    void Arrange() override;
    FIELDS(left, bottom, right, top, gap, align, fitWidth, fitHeight)
};
// The element takes the size of its own text or of its children: a bubble fits the text that stretches in it. With
// neither `fitWidth` nor `fitHeight` it does both.
class FitContent : public Layout {
public:
    void Arrange() override;
    FIELDS(left, bottom, right, top, fitWidth, fitHeight)
};
// Arranges everything at and below an element at once.
void ArrangeNow(const Ref<Rect> &element);
