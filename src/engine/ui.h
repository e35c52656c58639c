// What a player sees and taps in the interface.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/rect.h"

// A method of a component above, named in a template: click="OnClose", click="OnPick 3". C++ adds calls of its own.
class Event {
public:
    void Add(std::function<void(const Argument &)> call) { calls.push_back(std::move(call)); }
    void Add(std::function<void()> call) { calls.push_back([call = std::move(call)](const Argument &) { call(); }); }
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

class Button : public Image {
public:
    Event click;
    bool interactable = true;
    // Taps answer with a small press; switch it off for large areas.
    bool springs = true;

    MORE_FIELDS(Image, click, interactable, springs)
};

class Toggle : public Image {
public:
    bool on = false;
    Ref<Rect> mark;
    Event changed;
    bool interactable = true;
    // Changes the state and tells `changed` when it is new.
    void Set(bool value);
    void SetSilently(bool value);
    void Enabled() override { SetSilently(on); }

    MORE_FIELDS(Image, on, mark, changed, interactable)
};

class Slider : public Image {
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

    MORE_FIELDS(Image, value, low, high, whole, interactable, filling, handle, changed)

private:
    bool telling = false;
};

class DropDown : public Image {
public:
    std::vector<std::string> options;
    int value = 0;
    Ref<Text> label;
    Event changed;
    void Set(int value);
    void SetSilently(int value);

    MORE_FIELDS(Image, options, value, label, changed)
};

class InputField : public Image {
public:
    std::string text, hint;
    // At most this many characters; 0 for any number.
    int limit = 0;
    bool secret = false, interactable = true;
    Ref<Text> label;
    Event changed, submitted;
    void Set(std::string value);
    void Focus();
    bool IsFocused() const;
    void Enabled() override { Set(text); }

    MORE_FIELDS(Image, text, hint, limit, secret, interactable, label, changed, submitted)
};

// Shows a part of `content`, which the player drags; the wheel moves it too.
class ScrollView : public Image {
public:
    Ref<Rect> content;
    bool horizontal = false, vertical = true;
    // 0 is the left or lower end, 1 the right or upper one.
    Vec2 Place() const;
    void SetPlace(Vec2 place);
    void ScrollTo(const Ref<Rect> &element);
    void StopMoving() { speed = {}; }

    MORE_FIELDS(Image, content, horizontal, vertical)

    Vec2 speed;
};

// ---- Layouts are parts of the element whose children they arrange. They run each frame before drawing, deepest first.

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
// Elements of different widths, text and pictures mixed, wrapped like words in a line.
class Flow : public Layout {
public:
    void Arrange() override;
    FIELDS(left, bottom, right, top, gap, align, fitWidth, fitHeight)
};
// The element takes the size of its own text or of its children.
class FitContent : public Layout {
public:
    void Arrange() override;
    FIELDS(left, bottom, right, top, fitWidth, fitHeight)
};
// Arranges everything at and below an element at once.
void ArrangeNow(const Ref<Rect> &element);
