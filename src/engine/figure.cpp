/*
 * Builds a jointed figure out of sprites from two kinds of table: bones, which give each view its
 * joints and picture patterns, and outfits, which say what fills the patterns. Dress is the
 * centre: it merges the clothes, places the joints, picks the pictures and records in shown what
 * it used. Setters call it at once, while LateFrame compares the fields with shown and dresses
 * again after a direct change. Parts are kept across views and reused by name.
 */
#include "engine/figure.h"

#include <algorithm>
#include <cmath>
#include <sstream>

#include "engine/animator.h"
#include "engine/log.h"
#include "engine/resources.h"
#include "engine/time.h"
#include "engine/tween.h"

OBJECT_KIND(Figure);

namespace {

// One row of figure.tsv, in units and counter-clockwise.
struct Bone {
    std::string view, part, picture, parent;
    // The pivot stays as the table has it, counted from the picture's top left; Dress divides it
    // by the picture's size.
    Vec2 pivot, offset;
    float angle = 0, order = 0;
};

using Resources::Row;

// The rows of figure.tsv, read once.
const std::vector<Bone> &Bones() {
    static const auto *bones = [] {
        auto *made = new std::vector<Bone>;
        for (Row &row : Resources::Table("assets/pictures/figure.tsv")) {
            const auto number = [&](const char *name) { return std::strtof(row[name].c_str(), nullptr); };
            made->push_back({row["view"],
                             row["part"],
                             row["picture"],
                             row["parent"],
                             {number("pivot_x"), number("pivot_y")},
                             Vec2{number("offset_x"), -number("offset_y")} / 100,
                             -number("angle"),
                             number("order")});
        }
        return made;
    }();
    return *bones;
}

// The rows of all tables of outfits by name, read once.
const std::map<std::string, Row, std::less<>> &Outfits() {
    static const auto *outfits = [] {
        auto *made = new std::map<std::string, Row, std::less<>>;
        for (const std::string &path : Resources::FilesNamed("assets/pictures", "outfits.tsv"))
            for (Row &row : Resources::Table(path))
                if (!made->emplace(row["outfit"], row).second)
                    Log::Error(path + ": two outfits are called " + row["outfit"]);
        return made;
    }();
    return *outfits;
}

}  // namespace

bool Figure::HasOutfit(std::string_view name) { return Outfits().contains(name); }

void Figure::Created() {
    Dress();
    Tell();
}

void Figure::SetOutfit(std::string_view name) {
    outfit = name;
    Dress();
}

void Figure::SetView(std::string_view name) {
    if (view == name) return;
    view = name;
    Dress();
    // Dress has already stored the new view in shown, so LateFrame will not see this turn and the
    // animators must be told here.
    Tell();
}

void Figure::Hold(std::string_view part, std::string_view picture) {
    // An empty picture hides the part, since Dress skips empty clothes.
    held[std::string(part)] = picture;
    Dress();
}

void Figure::Hold(std::string_view part) {
    if (const auto found = held.find(part); found != held.end()) held.erase(found);
    Dress();
}

// Gives an empty handle for a part that no view dressed so far has had.
Ref<Object> Figure::Joint(std::string_view part) const {
    for (const Part &known : parts)
        if (known.name == part) return known.joint;
    return {};
}

// Clips that differ between the views ask for them by these flags.
void Figure::Tell() const {
    for (const Object *above = object; above; above = above->Parent().target)
        for (const Ref<Animator> &animator : above->GetAll<Animator>())
            for (const char *name : {"front", "back", "side"}) animator->SetFlag(name, view == name);
}

Figure::Part &Figure::PartOf(std::string_view name, Part *parent) {
    for (Part &part : parts)
        if (part.name == name) return part;
    const Ref<Object> above = parent ? parent->joint : body;
    Ref<Object> joint = above->Child(name);
    if (!joint) joint = NewObject(name, above);
    // A joint found in the template is reset too, because the new part starts with place and angle
    // zero and Dress adds only differences to them.
    joint->SetLocalPosition({});
    joint->SetLocalAngle(0);
    Ref<Sprite> sprite = joint->Get<Sprite>();
    if (!sprite) sprite = joint->Add<Sprite>();
    sprite->colour = colour;
    return parts.emplace_back(Part{std::string(name), joint, sprite, {}, 0});
}

Figure::Clothes Figure::WhatItWears() const {
    // Later sources override earlier ones: the outfit's row, then wear, then mood, then what is
    // held.
    auto found = Outfits().find(outfit);
    if (found == Outfits().end()) {
        Log::WarnOnce("no outfit " + outfit);
        found = Outfits().find("villager");
        if (found == Outfits().end()) return {};
    }
    Clothes clothes = found->second;
    std::istringstream changes(wear);
    for (std::string change; changes >> change;) {
        // "hat=cap" sets hat to cap. Without an equals sign the last character is the sign, so
        // "hat-" empties hat.
        const size_t sign = std::min(change.find('='), change.size() - 1);
        clothes[change.substr(0, sign)] = change.substr(sign + 1);
    }
    if (!mood.empty()) clothes["face"] = "face_" + mood;
    for (const auto &[part, picture] : held) clothes[part] = picture;
    return clothes;
}

void Figure::Dress() {
    // Must come before shown is overwritten, or Tint would find no change of colour and the
    // existing parts would keep the old one.
    Tint();
    shown = {outfit, view, wear, mood, colour};
    face.clear();
    if (!body) body = object->Child("body");
    if (!body) body = NewObject("body", object);
    parts.reserve(Bones().size());
    Clothes clothes = WhatItWears();

    // Parts without a bone in this view stay in the list with their joints but show nothing.
    for (Part &part : parts) part.sprite->picture.clear();
    for (const Bone &bone : Bones()) {
        if (bone.view != view) continue;
        // A parent must stand above its children in the table; otherwise a new joint hangs from
        // the body.
        const auto above =
            std::find_if(parts.begin(), parts.end(), [&](const Part &part) { return part.name == bone.parent; });
        Part &part = PartOf(bone.part, above == parts.end() ? nullptr : &*above);
        // Only the change, since a clip may hold the joint right now.
        const Vec2 moved = bone.offset - part.place;
        // If the place was 0.5 and the new offset is 0.7, the joint moves by 0.2 and keeps
        // whatever a clip added.
        part.joint->SetLocalPosition(part.joint->LocalPosition() + Vec3(moved));
        part.joint->SetLocalAngle(part.joint->LocalAngle() + bone.angle - part.angle);
        part.place = bone.offset;
        part.angle = bone.angle;

        const size_t open = bone.picture.find('{'), close = bone.picture.find('}');
        if (open == std::string::npos) continue;
        // With hat set to cap, "{hat}_side" gives cap_side; if there is no such picture, plain cap
        // is shown, turning about its centre.
        const std::string &worn = clothes[bone.picture.substr(open + 1, close - open - 1)];
        if (worn.empty()) continue;
        const std::string own = worn + bone.picture.substr(close + 1);
        const bool drawn = Pictures::Exists(own);
        Sprite &sprite = *part.sprite;
        sprite.picture = drawn ? own : worn;
        const Vec2 size = Pictures::Size(sprite.picture);
        sprite.pivot = drawn && size.x > 0 && size.y > 0 ? Vec2{bone.pivot.x / size.x, 1 - bone.pivot.y / size.y}
                                                         : Vec2{0.5f, 0.5f};
        // Tenfold, so that one decimal of the table's order survives: 1.5 becomes 15.
        sprite.order = int(bone.order * 10);
    }
    CastShadow();
}

void Figure::CastShadow() {
    Ref<Object> ground = object->Child("shadow");
    // The shadow object is made when first wanted and afterwards only switched on or off.
    if (!ground && shadow) {
        ground = NewObject("shadow", object);
        const Ref<Sprite> sprite = ground->Add<Sprite>();
        sprite->picture = "shadow";
        sprite->order = -1;
        sprite->size = {0.9f, 0.24f};
    }
    if (ground) ground->SetActive(shadow);
}

// Templates, clips and games set the fields directly.
void Figure::LateFrame() {
    if (shown.view != view || shown.outfit != outfit || shown.wear != wear || shown.mood != mood) {
        // Asked before Dress, which makes shown.view equal to view.
        const bool turned = shown.view != view;
        Dress();
        if (turned) Tell();
    }
    Tint();
    Blink();
}

void Figure::Tint() {
    if (shown.colour == colour) return;
    for (const Part &part : parts) part.sprite->colour = colour;
    shown.colour = colour;
}

void Figure::Blink() {
    constexpr double Every = 3.7, Shut = 0.12;
    // The slot shifts the phase so that figures do not blink together: slot 0 shuts at 0 seconds,
    // slot 1 at 2.87.
    const bool closed = std::fmod(Time::Now() + double(life.slot) * 0.83, Every) < Shut;
    // A filled face means the eyes are shut now and holds the open picture, so work is needed only
    // when closed and face.empty() agree.
    if (closed != face.empty()) return;
    for (const Part &part : parts) {
        if (part.name != "face" || part.sprite->picture.empty()) continue;
        if (closed) face = std::exchange(part.sprite->picture, "face_closed_" + view);
        else part.sprite->picture = std::exchange(face, {});
    }
}

void Figure::Flash(Colour silhouette, float seconds) {
    for (const Part &part : parts) part.sprite->flashColour = silhouette;
    const Ref<Figure> self = this;
    const auto show = [self](float share) {
        for (const Part &part : self->parts)
            if (part.sprite) part.sprite->flash = share;
    };
    // Shows the full silhouette at once; the tween then fades it from 1 to 0.
    show(1);
    Tweens::Value(
        Ref<Component>(this), [] { return 1.f; }, show, 0, seconds)
        .Ease(Ease::InQuad);
}
