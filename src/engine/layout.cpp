// Layouts: who stands where, and how large an element must be.
#include <algorithm>

#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/ui.h"

COMPONENT(Column);
COMPONENT(Row);
COMPONENT(Grid);
COMPONENT(Flow);
COMPONENT(FitContent);

namespace {

std::vector<Layout *> layouts;
std::vector<ScrollView *> scrollViews;
// Counts what really moved or grew, so that a frame in which nothing did costs one walk.
int changes = 0;

// One coordinate by number: 0 across, 1 up.
float On(const Vec2 &v, int axis) { return axis ? v.y : v.x; }
float &On(Vec2 &v, int axis) { return axis ? v.y : v.x; }
// A vector from its parts along an axis and across it.
Vec2 Along(int axis, float main, float cross) { return axis ? Vec2{cross, main} : Vec2{main, cross}; }

// Whether an element grows with its parent along an axis.
bool Stretches(const Rect &rect, int axis) { return On(rect.anchor.min, axis) != On(rect.anchor.max, axis); }
// Whether two lengths differ by more than a rounding error.
bool Differs(float a, float b) { return std::abs(a - b) > 1e-4f * std::max(1.f, std::abs(b)); }

struct Item {
    Rect *rect;
    Vec2 size;
};

// The children that a layout places: active, and not stretched with the element along any of the given axes.
std::vector<Item> ItemsOf(const Object &object, bool across, bool up) {
    std::vector<Item> items;
    for (Object *child : object.Children()) {
        Rect *rect = child->IsActive() ? child->GetRect().Live() : nullptr;
        if (rect && !(across && Stretches(*rect, 0)) && !(up && Stretches(*rect, 1)))
            items.push_back({rect, rect->Size()});
    }
    return items;
}

// Gives an element a length along an axis, and counts the change.
void Resize(Rect &rect, int axis, float size) {
    Vec2 whole = rect.Size();
    if (!Differs(On(whole, axis), size)) return;
    On(whole, axis) = size;
    rect.SetSize(whole);
    ++changes;
}

// Puts the lower left corner of a child to a point of its parent's own space; a stretched axis stays as it is.
void Put(const Item &item, Vec2 corner) {
    const Vec2 now = item.rect->LocalPlace();
    Vec2 place = corner + item.rect->pivot * item.size;
    if (Stretches(*item.rect, 0)) place.x = now.x;
    if (Stretches(*item.rect, 1)) place.y = now.y;
    if (!Differs(now.x, place.x) && !Differs(now.y, place.y)) return;
    item.rect->SetLocalPlace(place);
    ++changes;
}

// How much of the space that is left over lies before the content: to its left, and below it. Without a word for the
// height the content stands at the top, or where it is told.
Vec2 ShareBefore(const std::string &align, float upright = 1) {
    const auto has = [&](std::string_view word) { return align.find(word) != align.npos; };
    return {has("left")    ? 0
            : has("right") ? 1
                           : 0.5f,
            has("middle")   ? 0.5f
            : has("bottom") ? 0
            : has("top")    ? 1
                            : upright};
}

// An element's area without the layout's padding.
Area Inner(const Layout &layout, const Rect &own) {
    const Area area = own.LocalArea();
    return {area.left + layout.left, area.bottom + layout.bottom, area.right - layout.right, area.top - layout.top};
}

// The padding of both sides together.
Vec2 Padding(const Layout &layout) { return {layout.left + layout.right, layout.bottom + layout.top}; }

// Gives an element the size of its content along the axes that the layout fits.
void Fit(const Layout &layout, Rect &own, Vec2 content) {
    const Vec2 whole = content + Padding(layout);
    if (layout.fitWidth) Resize(own, 0, whole.x);
    if (layout.fitHeight) Resize(own, 1, whole.y);
}

// One line of children along an axis, from the left or from the top.
void ArrangeLine(Layout &layout, int axis, bool spread) {
    Rect *own = layout.GetRect().Live();
    if (!own) return;
    std::vector<Item> items = ItemsOf(*layout.object, axis == 0, axis == 1);
    const float gap = On(layout.gap, axis);
    float total = items.empty() ? 0 : -gap, widest = 0;
    for (const Item &item : items) {
        total += On(item.size, axis) + gap;
        if (!Stretches(*item.rect, !axis)) widest = std::max(widest, On(item.size, !axis));
    }
    Fit(layout, *own, Along(axis, total, widest));

    const Area area = Inner(layout, *own);
    const Vec2 low{area.left, area.bottom}, room{area.Width(), area.Height()};
    const Vec2 before = ShareBefore(layout.align, axis ? 1 : 0.5f);
    float at = On(low, axis) + (On(room, axis) - total) * On(before, axis) + (axis ? total : 0);
    for (Item &item : items) {
        if (spread && !Stretches(*item.rect, !axis)) {
            On(item.size, !axis) = On(room, !axis);
            Resize(*item.rect, !axis, On(room, !axis));
        }
        const float length = On(item.size, axis);
        const float across = On(low, !axis) + (On(room, !axis) - On(item.size, !axis)) * On(before, !axis);
        Put(item, Along(axis, axis ? at - length : at, across));
        at += axis ? -length - gap : length + gap;
    }
}

// How deep an object lies in the tree.
int DepthOf(const Object *object) {
    int depth = 0;
    for (; object; object = object->Parent().target) ++depth;
    return depth;
}

// An element may only learn its width from those above it, and those their height from it: a few rounds settle that.
void ArrangeAll(const std::vector<Layout *> &chosen) {
    std::vector<std::pair<int, Ref<Layout>>> order;
    for (Layout *layout : chosen) order.emplace_back(-DepthOf(layout->object), layout);
    std::ranges::stable_sort(order, {}, [](const auto &entry) { return entry.first; });
    for (int round = 0; round < 4; ++round) {
        const int before = changes;
        for (const auto &[depth, layout] : order)
            if (layout) Log::Guard(layout->Name(), [&] { layout->Arrange(); });
        if (changes == before) return;
    }
}

}  // namespace

void Layout::Enabled() { layouts.push_back(this); }
void Layout::Disabled() { std::erase(layouts, this); }

void ScrollView::Enabled() {
    scrollViews.push_back(this);
    dragging = false;
    told = {-1, -1};
    Remember();
}
void ScrollView::Disabled() { std::erase(scrollViews, this); }

void Column::Arrange() { ArrangeLine(*this, 1, spread); }
void Row::Arrange() { ArrangeLine(*this, 0, spread); }

void Grid::Arrange() {
    Rect *own = GetRect().Live();
    if (!own) return;
    std::vector<Item> items = ItemsOf(*object, true, true);
    const int count = int(items.size());
    const float room = own->Width() - left - right;
    const int fitting = fitWidth ? count : int((room + gap.x) / std::max(1e-3f, cell.x + gap.x) + 1e-3f);
    const int across = std::max(1, columns > 0 ? columns : fitting), lines = (count + across - 1) / across;
    const int widest = std::min(across, count);
    const Vec2 total = count ? Vec2{float(widest), float(lines)} * (cell + gap) - gap : Vec2{};
    Fit(*this, *own, total);

    const Area area = Inner(*this, *own);
    const Vec2 before = ShareBefore(align);
    const float start = area.left + (area.Width() - total.x) * before.x;
    const float upper = area.bottom + (area.Height() - total.y) * before.y + total.y;
    for (int i = 0; i < count; ++i) {
        Item &item = items[size_t(i)];
        Resize(*item.rect, 0, cell.x);
        Resize(*item.rect, 1, cell.y);
        item.size = cell;
        Put(item,
            {start + float(i % across) * (cell.x + gap.x), upper - cell.y - float(i / across) * (cell.y + gap.y)});
    }
}

void Flow::Arrange() {
    Rect *own = GetRect().Live();
    if (!own) return;
    std::vector<Item> items = ItemsOf(*object, true, true);
    for (Item &item : items)
        if (const auto *text = dynamic_cast<Text *>(item.rect)) {
            item.size = text->PreferredSize();
            Resize(*item.rect, 0, item.size.x);
            Resize(*item.rect, 1, item.size.y);
        }

    struct Line {
        size_t first, end;
        Vec2 size;
    };
    std::vector<Line> lines;
    const float room = fitWidth ? 1e9f : own->Width() - left - right;
    Vec2 total{0, -gap.y};
    for (size_t i = 0; i < items.size(); ++i) {
        const Vec2 size = items[i].size;
        if (lines.empty() || lines.back().size.x + gap.x + size.x > room + 0.01f) lines.push_back({i, i, {-gap.x, 0}});
        Line &line = lines.back();
        line.end = i + 1;
        line.size = {line.size.x + gap.x + size.x, std::max(line.size.y, size.y)};
    }
    for (const Line &line : lines) total = {std::max(total.x, line.size.x), total.y + line.size.y + gap.y};
    if (lines.empty()) total = {};
    Fit(*this, *own, total);

    const Area area = Inner(*this, *own);
    const Vec2 before = ShareBefore(align);
    float y = area.bottom + (area.Height() - total.y) * before.y + total.y;
    for (const Line &line : lines) {
        float x = area.left + (area.Width() - line.size.x) * before.x;
        for (size_t i = line.first; i < line.end; ++i) {
            Put(items[i], {x, y - (line.size.y + items[i].size.y) / 2});
            x += items[i].size.x + gap.x;
        }
        y -= line.size.y + gap.y;
    }
}

void FitContent::Arrange() {
    Rect *own = GetRect().Live();
    if (!own) return;
    const bool both = !fitWidth && !fitHeight;
    const bool wide = fitWidth || both, high = fitHeight || both;
    // Text that keeps its width wraps in it.
    const auto needed = [&](const Text &text) { return text.PreferredSize(wide || !text.wrap ? 0 : text.Width()); };
    Vec2 size;
    if (const auto *text = dynamic_cast<Text *>(own)) {
        size = needed(*text);
    } else {
        Area area{1e9f, 1e9f, -1e9f, -1e9f};
        for (Object *child : object->Children()) {
            Rect *rect = child->IsActive() ? child->GetRect().Live() : nullptr;
            if (!rect) continue;
            const auto *text = dynamic_cast<Text *>(rect);
            const Vec2 low = rect->LocalPlace() - rect->pivot * rect->Size(), top = low + rect->Size();
            for (int axis = 0; axis < 2; ++axis) {
                // What stretches with the element says how much larger than its text the element must be.
                if (Stretches(*rect, axis)) {
                    if (text) On(size, axis) = std::max(On(size, axis), On(needed(*text), axis) - On(rect->size, axis));
                    continue;
                }
                (axis ? area.bottom : area.left) = std::min(axis ? area.bottom : area.left, On(low, axis));
                (axis ? area.top : area.right) = std::max(axis ? area.top : area.right, On(top, axis));
            }
        }
        size = {std::max(size.x, area.Width()), std::max(size.y, area.Height())};
    }
    size += Padding(*this);
    if (wide) Resize(*own, 0, size.x);
    if (high) Resize(*own, 1, size.y);
}

void ArrangeNow(const Ref<Rect> &element) {
    if (!element) return;
    std::vector<Layout *> below;
    for (Layout *layout : layouts)
        if (layout->object->IsUnder(Ref<Object>(element->object))) below.push_back(layout);
    ArrangeAll(below);
}

void Stages::Layout() {
    ArrangeAll(layouts);
    // A listener may open or close other views.
    for (const Ref<ScrollView> &view : std::vector<Ref<ScrollView>>(scrollViews.begin(), scrollViews.end()))
        if (view) Log::Guard(view->Name(), [&] { view->Settle(); });
}
