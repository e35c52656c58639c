#include "engine/internal/targets.h"

#include <algorithm>

#include "engine/draw.h"
#include "engine/internal/world.h"
#include "engine/physics.h"
#include "engine/ui.h"

namespace Targets {

namespace {

// Whether an object of this name is meant; "(Clone)" may be left out.
bool SameName(std::string_view name, std::string_view wanted) {
    return name == wanted || (name.ends_with("(Clone)") && name.substr(0, name.size() - 7) == wanted);
}

// All objects of a name or path, in the order of the tree.
void Collect(const std::vector<Object *> &objects, std::string_view path, bool anywhere, std::vector<Object *> &found) {
    const size_t slash = path.find('/');
    for (Object *object : objects) {
        if (SameName(object->name, path.substr(0, slash))) {
            if (slash == path.npos) found.push_back(object);
            else Collect(object->Children(), path.substr(slash + 1), false, found);
        }
        if (anywhere) Collect(object->Children(), path, true, found);
    }
}

// A text as the player reads it: without marks and line breaks.
std::string Plain(std::string_view text) {
    std::string plain;
    for (size_t i = 0; i < text.size(); ++i) {
        const size_t end = text[i] == '<' ? text.find('>', i) : text.npos;
        if (end != text.npos) i = end;
        else if (text.substr(i, 2) == "\\n") ++i;
        else if (text[i] != '\n') plain += text[i];
    }
    return plain;
}

// The text that an object shows, if any.
const std::string *TextOf(const Object &object) {
    if (const Ref<Text> text = object.Get<Text>()) return text->colour.a > 0 ? &text->text : nullptr;
    if (const Ref<Label> label = object.Get<Label>()) return label->colour.a > 0 ? &label->text : nullptr;
    return nullptr;
}

// All active objects whose text is the wanted one, or contains it.
void CollectTexts(const std::vector<Object *> &objects, std::string_view wanted, bool whole,
                  std::vector<Object *> &found) {
    for (Object *object : objects) {
        if (!object->IsActive()) continue;
        if (const std::string *text = TextOf(*object)) {
            const std::string plain = Plain(*text);
            if (whole ? plain == wanted : plain.find(wanted) != plain.npos || text->find(wanted) != text->npos)
                found.push_back(object);
        }
        CollectTexts(object->Children(), wanted, whole, found);
    }
}

// Pixels for a unit of the object's canvas.
float UnitOf(const Object &object) {
    const Ref<Canvas> canvas = object.GetAbove<Canvas>();
    return canvas ? canvas->unit : 1;
}

constexpr Area Screen{0, 0, Canvas::Screen.x, Canvas::Screen.y};

// Whether two areas share more than an edge.
bool Overlap(const Area &a, const Area &b) {
    return a.left < b.right && b.left < a.right && a.bottom < b.top && b.bottom < a.top;
}

// Whether one of the two lies at or below the other.
bool Related(const Ref<Object> &a, const Object &b) {
    return a && (a->IsUnder(Ref<Object>(const_cast<Object *>(&b))) || b.IsUnder(a));
}

}  // namespace

Area AreaOf(const Object &object) {
    if (const Ref<Rect> rect = object.GetRect()) {
        const Area area = rect->CanvasArea();
        const Vec2 low = Vec2{area.left, area.bottom} * UnitOf(object) + Canvas::Screen / 2;
        const Vec2 high = Vec2{area.right, area.top} * UnitOf(object) + Canvas::Screen / 2;
        return {low.x, low.y, high.x, high.y};
    }
    const Ref<Collider> collider = object.GetBelow<Collider>(false);
    const Vec2 place = object.Position();
    const Area area = collider ? collider->Bounds() : Area{place.x, place.y, place.x, place.y};
    // A turned camera may show any corner farthest out.
    const Vec2 a = Camera::WorldToScreen({area.left, area.bottom}), b = Camera::WorldToScreen({area.right, area.top});
    const Vec2 c = Camera::WorldToScreen({area.left, area.top}), d = Camera::WorldToScreen({area.right, area.bottom});
    const auto [left, right] = std::minmax({a.x, b.x, c.x, d.x});
    const auto [bottom, top] = std::minmax({a.y, b.y, c.y, d.y});
    constexpr float LeastSize = 0.01f;
    return {left, bottom, right + LeastSize, top + LeastSize};
}

std::string Unseen(const Object &object) {
    if (!object.IsActive()) return "is not active";
    const Area area = AreaOf(object);
    if (!Overlap(area, Screen)) return "is off the screen";
    for (const Object *above = &object; above; above = above->Parent().Live()) {
        const Ref<Rect> rect = above->GetRect();
        const Vec3 scale = above->LocalScale();
        if (scale.x == 0 || scale.y == 0 || (rect && rect->alpha <= 0)) return "is invisible";
        if (above != &object && rect && rect->clip && !Overlap(area, AreaOf(*above)))
            return "is scrolled out of " + above->name;
    }
    return "";
}

std::string PathOf(const Object &object) {
    const Ref<Object> parent = object.Parent();
    return parent ? PathOf(*parent) + "/" + object.name : object.name;
}

std::string FindPoint(const Object &object, Vec2 &point) {
    if (const std::string reason = Unseen(object); !reason.empty()) return reason;
    const Area area = AreaOf(object);
    const bool flat = bool(object.GetRect());
    std::string reason;
    // The middle first, then around it: a corner of it may look out from below another.
    constexpr Vec2 shares[] = {{0.5f, 0.5f}, {0.3f, 0.5f}, {0.7f, 0.5f}, {0.5f, 0.3f}, {0.5f, 0.7f},
                               {0.1f, 0.1f}, {0.9f, 0.1f}, {0.1f, 0.9f}, {0.9f, 0.9f}};
    for (const Vec2 share : shares) {
        point = {Lerp(area.left, area.right, share.x), Lerp(area.bottom, area.top, share.y)};
        if (!Screen.Contains(point)) continue;
        const Ref<Object> element = Input::ElementAt(point);
        const Ref<Object> taker = element || flat ? element : Input::WorldObjectAt(point);
        if (flat ? Related(taker, object) : !taker || Related(taker, object)) return "";
        if (reason.empty()) reason = taker ? "is covered by " + PathOf(*taker) : "takes no taps";
    }
    return reason.empty() ? "is off the screen" : reason;
}

std::vector<Object *> Named(std::string target) {
    size_t index = 0;
    if (const size_t mark = target.rfind('#'); mark != target.npos)
        if (int number = 0;
            fields_detail::ReadValue(std::string_view(target).substr(mark + 1), number) && number >= 1) {
            index = size_t(number);
            target.resize(mark);
        }
    std::vector<Object *> found;
    if (target.starts_with("text:")) {
        const std::string wanted = target.substr(5);
        CollectTexts(World::Get().roots, wanted, true, found);
        if (found.empty()) CollectTexts(World::Get().roots, wanted, false, found);
    } else {
        Collect(World::Get().roots, target, true, found);
        // What is not there for the player counts only when nothing else has the name.
        if (std::ranges::any_of(found, &Object::IsActive))
            std::erase_if(found, [](Object *object) { return !object->IsActive(); });
    }
    if (index == 0) return found;
    if (index > found.size()) return {};
    return {found[index - 1]};
}

}  // namespace Targets
