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
    // Adds a call that gets the event's value.
    void Add(std::function<void(const Argument &)> call) { calls.push_back(std::move(call)); }
    // Adds a call that needs none.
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

    // Points a copy's event at the copy of its target.
    void Remap(const FieldType::Remap &remap);

private:
    std::vector<std::function<void(const Argument &)>> calls;
};

// "OnPick 3" is a method and its constant; the target is found when the template is built.
bool ReadValue(std::string_view text, Event &event);
// An event as a template writes it.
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
// The names of the fills, for templates.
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
    // The width that it needs without wrapping.
    float PreferredWidth() const { return PreferredSize().x; }
    // The height that it needs at its present width.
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
    // Fires `click` if it is interactable.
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
    // Changes the state and tells nobody.
    void SetSilently(bool value);
    // Shows its state.
    void Enabled() override { SetSilently(on); }
    // Switches over if it is interactable.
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
    // Sets the value and tells nobody.
    void SetSilently(float value);
    // Shows its value.
    void Enabled() override { SetSilently(value); }
    // Goes to the finger.
    void PointerPressed(const Pointer &pointer) override { Follow(pointer); }
    // Follows it.
    void Dragged(const Pointer &pointer) override { Follow(pointer); }

    MORE_FIELDS(Image, value, low, high, whole, interactable, filling, handle, changed)

private:
    // Takes the value under a finger.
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
    // Chooses an option and tells `changed` when it is new.
    void Set(int value);
    // Chooses an option and tells nobody.
    void SetSilently(int value);
    // Shows the list.
    void Open();
    // Takes the list away.
    void Close();
    // Opens the list.
    void PointerClicked(const Pointer &) override { Open(); }
    // Shows the chosen option.
    void Enabled() override { SetSilently(value); }
    // Closes the list.
    void Disabled() override { Close(); }

    MORE_FIELDS(Image, options, value, label, changed)

private:
    // Adds the row of one option to the list.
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
    // Replaces the text, and tells `changed` when it is new.
    void Set(std::string value);
    // Takes the keyboard.
    void Focus();
    // Gives it up.
    void Unfocus();
    // Whether it has the keyboard.
    bool IsFocused() const;
    // The field that has it, or nothing.
    static Ref<InputField> Focused();
    // Shows its text.
    void Enabled() override { Set(text); }
    // Gives up the keyboard.
    void Disabled() override { Unfocus(); }
    // Takes the keyboard.
    void PointerClicked(const Pointer &) override { Focus(); }

    // Inserts characters at the caret, as the keyboard and the input method do.
    void Type(std::string_view characters);
    // Shows what the input method still holds back.
    void Compose(std::string_view characters);
    // Submits, pastes, copies, deletes or moves the caret.
    void PressKey(std::string_view key, bool control);

    MORE_FIELDS(Image, text, hint, limit, secret, interactable, label, changed, submitted)

private:
    // Takes a new text, cut to the limit, and tells of it when it differs.
    void Change(std::string value);
    // Writes the text, its dots or the hint into the label and puts the caret where the next character goes.
    void Show();
    // Puts the caret behind so much of a text's whole width.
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
    // It always clips.
    ScrollView() { clip = true; }

    Ref<Rect> content;
    bool horizontal = false, vertical = true;
    // Shows the part that is seen by its place and length in its parent. Optional.
    Ref<Rect> bar;
    // Told with the place along the main axis whenever it is new.
    Event changed;
    // 0 is the left or lower end, 1 the right or upper one.
    Vec2 Place() const;
    // Scrolls to such a place.
    void SetPlace(Vec2 place);
    // Brings an element as near to the middle as it can come.
    void ScrollTo(const Ref<Rect> &element);
    // Ends the run after a drag.
    void StopMoving() { speed = {}; }
    // Whether there is more content than the view shows, along an axis that it scrolls.
    bool CanScroll() const;

    // Joins the views that settle in each frame.
    void Enabled() override;
    // Leaves them.
    void Disabled() override;
    // Stops under a finger.
    void PointerPressed(const Pointer &) override { StopMoving(); }
    // Takes a drag along an axis that it scrolls, and passes others on.
    void DragBegan(const Pointer &pointer) override;
    // Moves the content with the finger.
    void Dragged(const Pointer &pointer) override;
    // Lets the content run on.
    void DragEnded(const Pointer &) override { dragging = false; }
    // Scrolls by notches of the wheel.
    void Turn(Vec2 notches);
    // Runs once a frame after the layouts.
    void Settle();

    MORE_FIELDS(Image, content, horizontal, vertical, bar, changed)

    Vec2 speed;

private:
    // Where the content lies in the view's own space.
    Area Shown() const;
    // How far the content must go to fill the view again.
    Vec2 Overshoot() const;
    // Moves the content along the axes that it scrolls.
    void Move(Vec2 by);
    // Content that has grown or shrunk around its pivot goes back to where its upper left corner was, unless the game
    // has placed it itself.
    void KeepCorner();
    // Notes where the content lies.
    void Remember();
    // Gives the bar its place and length.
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
    // Joins the layouts that run in each frame.
    void Enabled() override;
    // Leaves them.
    void Disabled() override;

    FIELDS(left, bottom, right, top, gap, align, fitWidth, fitHeight)
};
// One below the other, or side by side; `spread` stretches the children across.
class Column : public Layout {
public:
    bool spread = false;
    // Puts the children one below the other.
    void Arrange() override;
    MORE_FIELDS(Layout, spread)
};
class Row : public Layout {
public:
    // A row stands in the middle unless it is told otherwise.
    Row() { align = "centre middle"; }
    bool spread = false;
    // Puts the children side by side.
    void Arrange() override;
    MORE_FIELDS(Layout, spread)
};
// Cells of one size, row by row; `columns` 0 takes as many as fit.
class Grid : public Layout {
public:
    Vec2 cell{100, 100};
    int columns = 0;
    // Puts the children into their cells.
    void Arrange() override;
    MORE_FIELDS(Layout, cell, columns)
};
// Elements of different widths, text and pictures mixed, wrapped like words in a line. Texts take the size they need.
class Flow : public Layout {
public:
    // Breaks the children into lines.
    void Arrange() override;
    FIELDS(left, bottom, right, top, gap, align, fitWidth, fitHeight)
};
// The element takes the size of its own text or of its children: a bubble fits the text that stretches in it. With
// neither `fitWidth` nor `fitHeight` it does both.
class FitContent : public Layout {
public:
    // Gives the element its size.
    void Arrange() override;
    FIELDS(left, bottom, right, top, fitWidth, fitHeight)
};
// Arranges everything at and below an element at once.
void ArrangeNow(const Ref<Rect> &element);
