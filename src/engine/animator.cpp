#include "engine/animator.h"

#include <algorithm>
#include <array>
#include <map>
#include <set>
#include <sstream>

#include "engine/draw.h"
#include "engine/log.h"
#include "engine/looks.h"
#include "engine/markup.h"
#include "engine/rect.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "engine/ui.h"
#include "engine/world.h"

COMPONENT(Animator);

// ---- Clips as they stand in a file, shared by all animators that play them

namespace {

ENUM(Property, X, Y, Turn, AtX, AtY, Angle, Scale, ScaleX, ScaleY, Alpha, Colour, Filled, Active, Picture, Field)

constexpr std::pair<std::string_view, Property> Properties[] = {
    {"x", Property::X},           {"y", Property::Y},           {"turn", Property::Turn},
    {"at.x", Property::AtX},      {"at.y", Property::AtY},      {"angle", Property::Angle},
    {"scale", Property::Scale},   {"scale.x", Property::ScaleX}, {"scale.y", Property::ScaleY},
    {"alpha", Property::Alpha},   {"colour", Property::Colour}, {"filled", Property::Filled},
    {"active", Property::Active}, {"picture", Property::Picture},
};

bool IsStepped(Property property) { return property == Property::Active || property == Property::Picture; }

// A value of any property: numbers use the first part, stepped ones the text, which lies with the clips.
struct Sample {
    std::array<float, 4> number{};
    std::string_view text;
};

// Texts of clips are few and stay.
std::string_view Kept(const std::string &text) {
    static auto *texts = new std::set<std::string>;
    return *texts->insert(text).first;
}

struct Key {
    float at;
    Sample value;
    Ease ease;
};

// One thing that some state of the file moves.
struct Slot {
    std::string of, field;
    Property property;
    const ComponentClass *owner = nullptr;
    bool stepped = false;
    bool operator==(const Slot &o) const { return of == o.of && property == o.property && field == o.field; }
};

struct Condition {
    struct Part {
        std::string name;
        std::string sign;
        float value;
    };
    std::vector<Part> parts;

    bool Holds(const std::map<std::string, float, std::less<>> &values) const {
        return std::all_of(parts.begin(), parts.end(), [&](const Part &part) {
            const auto found = values.find(part.name);
            const float value = found == values.end() ? 0 : found->second;
            if (part.sign == ">") return value > part.value;
            if (part.sign == "<") return value < part.value;
            if (part.sign == ">=") return value >= part.value;
            if (part.sign == "<=") return value <= part.value;
            return (value != 0) == (part.sign != "!");
        });
    }
};

struct Track {
    size_t slot;
    Condition only;
    std::string onlyText;
    std::vector<Key> keys;
};

// What a state changes for good when it begins.
struct Setting {
    size_t slot;
    Sample value;
};

struct ClipEvent {
    float at;
    std::string call, constant;
    bool optional;
    Condition only;
};

struct Next {
    std::string to;
    Condition condition;
    bool atOnce;
};

struct Clip {
    std::string name;
    std::vector<std::string> triggers;
    float seconds = 0, blend = 0;
    bool loop = false, inherited = false;
    Condition when;
    std::vector<Track> tracks;
    std::vector<Setting> settings;
    std::vector<ClipEvent> events;
    std::vector<Next> nexts;
};

struct ClipLayer {
    std::string name;
    float weight = 1;
    std::vector<Clip> clips;
};

struct Clips {
    std::string name;
    std::vector<Slot> slots;
    std::vector<ClipLayer> layers;
    // The slots that add to the place of the animated object itself.
    std::vector<size_t> ownPlace;
};

// Reads one file's clips and notes what is wrong with them.
class Reader {
public:
    Reader(const MarkupNode &root, std::vector<std::string> &problems) : file(root.file), problems(problems) {}

    Clips Read(const pugi::xml_node root, std::string_view name) {
        clips.name = name;
        clips.layers.push_back({});
        Add(root);
        for (const ClipLayer &layer : clips.layers) CheckLayer(root, layer);
        for (size_t i = 0; i < clips.slots.size(); ++i)
            if (clips.slots[i].of.empty() && clips.slots[i].property <= Property::Turn) clips.ownPlace.push_back(i);
        return std::move(clips);
    }

private:
    struct Defaults {
        float blend = 0;
        Ease ease = Ease::Linear;
    };

    // What another file has comes first, and gives way to states of the same name.
    void AddBase(const pugi::xml_node root) {
        const std::string base = root.attribute("base").value();
        const MarkupNode found = FindClipsMarkup(base);
        if (!found.element || ++depth > 8) return Problem(root, "no clips " + base);
        MarkupFile *own = std::exchange(file, found.file);
        Add(found.element);
        file = own;
        for (ClipLayer &layer : clips.layers)
            for (Clip &clip : layer.clips) clip.inherited = true;
    }

    void Add(const pugi::xml_node root) {
        if (root.attribute("base")) AddBase(root);
        Attributes(root, {"name", "base", "blend", "ease"});
        Defaults defaults;
        Inherit(root, defaults);
        for (const pugi::xml_node child : root.children("State")) AddClip(child, 0, defaults);
        for (const pugi::xml_node child : root.children()) {
            const std::string_view kind = child.name();
            if (child.type() != pugi::node_element || kind == "State") continue;
            if (kind != "Layer") {
                Problem(child, "no such part of an animator: " + std::string(kind));
                continue;
            }
            Attributes(child, {"name", "weight", "blend", "ease"});
            const std::string layer = child.attribute("name").value();
            size_t index = 0;
            while (index < clips.layers.size() && clips.layers[index].name != layer) ++index;
            if (index == clips.layers.size()) clips.layers.push_back({layer, 1, {}});
            clips.layers[index].weight = Number(child, "weight", clips.layers[index].weight);
            Defaults inner = defaults;
            Inherit(child, inner);
            for (const pugi::xml_node state : child.children("State")) AddClip(state, index, inner);
        }
    }

    void Problem(const pugi::xml_node node, const std::string &what) { problems.push_back(Where({node, file}) + ": " + what); }

    void Attributes(const pugi::xml_node node, std::initializer_list<std::string_view> known) {
        for (const pugi::xml_attribute attribute : node.attributes())
            if (std::find(known.begin(), known.end(), attribute.name()) == known.end())
                Problem(node, std::string(node.name()) + " takes no " + attribute.name());
    }

    float Number(const pugi::xml_node node, const char *key, float otherwise) {
        const pugi::xml_attribute attribute = node.attribute(key);
        float value = otherwise;
        if (attribute && !fields_detail::ReadValue(std::string_view(attribute.value()), value))
            Problem(node, std::string(key) + " is no number: " + attribute.value());
        return value;
    }

    Ease ReadEase(const pugi::xml_node node, std::string_view name, Ease otherwise) {
        if (name.empty()) return otherwise;
        for (const EnumMember &member : EnumMembers<Ease>())
            if (member.name == name) return Ease(member.value);
        Problem(node, "no ease " + std::string(name));
        return otherwise;
    }

    void Inherit(const pugi::xml_node node, Defaults &defaults) {
        defaults.blend = Number(node, "blend", defaults.blend);
        defaults.ease = ReadEase(node, node.attribute("ease").value(), defaults.ease);
    }

    Condition ReadCondition(const pugi::xml_node node, const std::string &text) {
        Condition condition;
        std::istringstream words(text);
        for (std::string word; words >> word;) {
            if (word == "and") continue;
            if (word == ">" || word == "<" || word == ">=" || word == "<=") {
                float value = 0;
                if (condition.parts.empty() || !(words >> value)) Problem(node, "not a condition: " + text);
                else condition.parts.back().sign = word, condition.parts.back().value = value;
                continue;
            }
            const bool negated = word[0] == '!';
            condition.parts.push_back({word.substr(negated), negated ? "!" : "", 0});
        }
        return condition;
    }

    void AddClip(const pugi::xml_node node, size_t layerIndex, Defaults defaults) {
        ClipLayer &layer = clips.layers[layerIndex];
        Attributes(node, {"name", "trigger", "seconds", "loop", "when", "like", "blend", "ease"});
        Clip clip;
        const std::string name = node.attribute("name").value(), model = node.attribute("like").value();
        if (name.empty()) Problem(node, "a state without a name");
        const auto same = std::find_if(layer.clips.begin(), layer.clips.end(), [&](const Clip &c) { return c.name == name; });
        if (same != layer.clips.end() && !same->inherited) Problem(node, "a second state " + name);
        if (!model.empty()) {
            const auto found = std::find_if(layer.clips.begin(), layer.clips.end(), [&](const Clip &c) { return c.name == model; });
            if (found != layer.clips.end()) clip = *found;
            else Problem(node, "no state above is called " + model);
            defaults.blend = clip.blend;
        }
        Inherit(node, defaults);
        clip.name = name;
        clip.inherited = false;
        clip.blend = defaults.blend;
        clip.triggers.clear();
        std::istringstream triggers(node.attribute("trigger").value());
        for (std::string trigger; triggers >> trigger;) clip.triggers.push_back(trigger);
        clip.when = ReadCondition(node, node.attribute("when").value());

        const std::vector<Track> inherited = std::exchange(clip.tracks, {});
        const bool goesOn = clip.loop;
        clip.loop = node.attribute("loop").as_bool(clip.loop);
        // A loop made of what plays once stays in itself.
        if (node.child("Next") || clip.loop != goesOn) clip.nexts.clear();
        AddParts(node, clip, defaults, "");
        // A track of its own stands for the inherited one of the same value.
        for (const Track &track : inherited)
            if (std::none_of(clip.tracks.begin(), clip.tracks.end(), [&](const Track &own) {
                    return own.slot == track.slot && own.onlyText == track.onlyText;
                }))
                clip.tracks.push_back(track);
        float last = 0;
        for (const Track &track : clip.tracks)
            if (!track.keys.empty()) last = std::max(last, track.keys.back().at);
        for (const ClipEvent &event : clip.events) last = std::max(last, event.at);
        clip.seconds = Number(node, "seconds", clip.seconds > 0 ? clip.seconds : last);
        if (last > clip.seconds + 1e-4f) Problem(node, name + " has a key or event after its end");
        if (clip.loop && clip.seconds <= 0) {
            Problem(node, name + " loops in no time");
            clip.loop = false;
        }
        std::stable_sort(clip.events.begin(), clip.events.end(), [](const ClipEvent &a, const ClipEvent &b) { return a.at < b.at; });
        if (same != layer.clips.end()) *same = std::move(clip);
        else layer.clips.push_back(std::move(clip));
    }

    void AddParts(const pugi::xml_node node, Clip &clip, Defaults defaults, const std::string &only) {
        for (const pugi::xml_node child : node.children()) {
            const std::string_view kind = child.name();
            if (child.type() != pugi::node_element) continue;
            if (kind == "If") AddParts(child, clip, defaults, child.attribute("when").value());
            else if (kind == "Track") AddTrack(child, clip, defaults, only);
            else if (kind == "Event") AddEvent(child, clip, only);
            else if (kind == "Next") AddNext(child, clip);
            else if (kind == "Set") AddSetting(child, clip);
            else Problem(child, "no such part of a state: " + std::string(kind));
        }
    }

    size_t AddSlot(const pugi::xml_node node) {
        Slot slot{node.attribute("of").value(), {}, Property::X};
        const std::string value = node.attribute("value").value();
        const auto known = std::find_if(std::begin(Properties), std::end(Properties), [&](const auto &p) { return p.first == value; });
        if (known != std::end(Properties)) {
            slot.property = known->second;
            slot.stepped = IsStepped(slot.property);
        } else {
            slot.property = Property::Field;
            slot.field = value;
            const size_t dot = value.rfind('.');
            slot.owner = dot == std::string::npos ? nullptr : FindClass(value.substr(0, dot));
            const std::unique_ptr<Component> example = slot.owner ? slot.owner->make() : nullptr;
            const FieldList fields = example ? slot.owner->fields(*example) : FieldList();
            const Field *field = fields.Find(value.substr(dot + 1));
            if (!field || !field->type->read) Problem(node, "nothing has a value " + value);
            else slot.stepped = !field->type->setDouble || field->type->kind == FieldType::Kind::Enum || field->type->kind == FieldType::Kind::Bool;
        }
        const auto found = std::find(clips.slots.begin(), clips.slots.end(), slot);
        if (found != clips.slots.end()) return size_t(found - clips.slots.begin());
        clips.slots.push_back(slot);
        return clips.slots.size() - 1;
    }

    void AddTrack(const pugi::xml_node node, Clip &clip, Defaults defaults, const std::string &only) {
        Attributes(node, {"of", "value", "keys", "ease"});
        Inherit(node, defaults);
        Track track{AddSlot(node), ReadCondition(node, only), only, {}};
        const Slot &slot = clips.slots[track.slot];
        std::istringstream keys(node.attribute("keys").value());
        for (std::string text; keys >> text;) {
            std::istringstream parts(text);
            std::string at, value, ease;
            std::getline(parts, at, ':');
            std::getline(parts, value, ':');
            std::getline(parts, ease);
            Key key{0, {}, ReadEase(node, ease, defaults.ease)};
            if (value.empty() || !fields_detail::ReadValue(std::string_view(at), key.at) || !ReadSample(slot, value, key.value))
                Problem(node, "not a key: " + text);
            else if (!track.keys.empty() && key.at < track.keys.back().at) Problem(node, "keys out of order at " + text);
            else track.keys.push_back(key);
            if (slot.property == Property::Picture && !value.empty() && !Pictures::Exists(value)) Problem(node, "no picture " + value);
        }
        if (std::string_view(node.attribute("keys").value()).empty()) Problem(node, "a track without keys");
        if (!track.keys.empty()) clip.tracks.push_back(std::move(track));
    }

    void AddSetting(const pugi::xml_node node, Clip &clip) {
        Attributes(node, {"of", "value", "to"});
        Setting setting{AddSlot(node), {}};
        const std::string to = node.attribute("to").value();
        if (!ReadSample(clips.slots[setting.slot], to, setting.value)) Problem(node, "not a value: " + to);
        else clip.settings.push_back(setting);
    }

    static bool ReadSample(const Slot &slot, const std::string &text, Sample &sample) {
        if (slot.property == Property::Colour) {
            ::Colour colour;
            const bool read = fields_detail::ReadValue(text, colour);
            sample.number = {colour.r, colour.g, colour.b, colour.a};
            return read;
        }
        sample.text = Kept(text);
        bool flag = false;
        if (slot.property == Property::Active) return fields_detail::ReadValue(text, flag);
        return slot.stepped || fields_detail::ReadValue(text, sample.number[0]);
    }

    void AddEvent(const pugi::xml_node node, Clip &clip, const std::string &only) {
        Attributes(node, {"at", "call", "optional"});
        const std::string call = node.attribute("call").value();
        if (call.empty()) Problem(node, "an event without a call");
        const size_t blank = call.find(' ');
        clip.events.push_back({Number(node, "at", 0), call.substr(0, blank), blank == std::string::npos ? "" : call.substr(blank + 1),
                               node.attribute("optional").as_bool(), ReadCondition(node, only)});
    }

    void AddNext(const pugi::xml_node node, Clip &clip) {
        Attributes(node, {"to", "if", "when"});
        const bool atOnce = bool(node.attribute("when"));
        clip.nexts.push_back({node.attribute("to").value(), ReadCondition(node, node.attribute(atOnce ? "when" : "if").value()), atOnce});
    }

    void CheckLayer(const pugi::xml_node root, const ClipLayer &layer) {
        if (layer.clips.empty()) Problem(root, "a layer without states");
        for (const Clip &clip : layer.clips)
            for (const Next &next : clip.nexts)
                if (std::none_of(layer.clips.begin(), layer.clips.end(), [&](const Clip &c) { return c.name == next.to; }))
                    Problem(root, clip.name + " leads to no state: " + next.to);
    }

    MarkupFile *file;
    std::vector<std::string> &problems;
    Clips clips;
    int depth = 0;
};

// The clips of a name, read when they are first asked for; an unknown name gives none.
std::shared_ptr<const Clips> FindClips(const std::string &name) {
    static auto *known = new std::map<std::string, std::shared_ptr<const Clips>>;
    if (const auto found = known->find(name); found != known->end()) return found->second;
    auto clips = std::make_shared<Clips>();
    const MarkupNode node = FindClipsMarkup(name);
    std::vector<std::string> problems;
    clips->name = name;
    if (node.element) *clips = Reader(node, problems).Read(node.element, name);
    else if (!name.empty()) Log::Warn("no clips " + name);
    for (const std::string &problem : problems) Log::Error(problem);
    std::erase_if(clips->layers, [](const ClipLayer &layer) { return layer.clips.empty(); });
    return known->emplace(name, clips).first->second;
}

// Where a track is at a moment.
Sample At(const Track &track, float time, bool stepped) {
    const auto next = std::upper_bound(track.keys.begin(), track.keys.end(), time, [](float t, const Key &key) { return t < key.at; });
    if (next == track.keys.begin()) return next->value;
    const Key &before = *(next - 1);
    if (stepped || next == track.keys.end()) return before.value;
    const float share = Eased(next->ease, (time - before.at) / (next->at - before.at));
    Sample sample;
    for (size_t i = 0; i < 4; ++i) sample.number[i] = Lerp(before.value.number[i], next->value.number[i], share);
    return sample;
}

Object *Below(Object &object, std::string_view name) {
    for (Object *child : object.Children()) {
        if (child->name == name) return child;
        if (Object *found = Below(*child, name)) return found;
    }
    return nullptr;
}

// A path from the object, or a name anywhere below it.
Object *Lookup(Object &object, const std::string &of) {
    if (of.empty()) return &object;
    if (Object *found = object.Child(of).Live()) return found;
    return of.find('/') == std::string::npos ? Below(object, of) : nullptr;
}

// ---- One moved thing of one animator

class Wire {
public:
    // Writes a value that the clips give, or what was there before they moved it.
    void Write(Object &root, const Slot &slot, const Sample &sample) {
        if (!Find(root, slot)) return;
        if (!std::exchange(touched, true)) rest = Read(slot);
        Set(slot, sample);
    }
    void Release(const Slot &slot) {
        if (std::exchange(touched, false) && target) Set(slot, rest);
    }
    // Changes a value for good.
    void Put(Object &root, const Slot &slot, const Sample &sample) {
        if (Find(root, slot)) Set(slot, sample);
    }
    // Takes back what was added, unless the object was put somewhere else since then.
    bool Unpose(const Slot &slot) {
        if (added == 0 || !target) return false;
        if (Added(slot) == left) Set(slot, {});
        added = 0;
        return true;
    }
    Sample Rest(Object &root, const Slot &slot) { return touched ? rest : Find(root, slot) ? Read(slot) : Sample{}; }
    // What was missing may have been made meanwhile.
    void LookAgain() { missing = false; }

private:
    bool Find(Object &root, const Slot &slot) {
        if (target && (slot.property != Property::Field || owner)) return true;
        if (missing) return false;
        touched = false;
        target = Lookup(root, slot.of);
        if (target && slot.property == Property::Field) {
            owner = nullptr;
            for (const Ref<Component> &component : target->GetAllBelow<Component>())
                if (!owner && component->type == slot.owner) owner = component;
            if (owner) field = *owner->Fields().Find(std::string_view(slot.field).substr(slot.field.rfind('.') + 1));
            else target = nullptr;
        }
        missing = !target;
        return !missing;
    }

    Sample Read(const Slot &slot) {
        const Vec3 place = target->LocalPosition(), scale = target->LocalScale();
        const Ref<Rect> rect = target->GetRect();
        switch (slot.property) {
        case Property::X:
        case Property::Y:
        case Property::Turn: added = 0; return {};
        case Property::AtX: return {{rect ? rect->at.x : place.x}};
        case Property::AtY: return {{rect ? rect->at.y : place.y}};
        case Property::Angle: return {{target->LocalAngle()}};
        case Property::Scale: return {{scale.x, scale.y}};
        case Property::ScaleX: return {{scale.x}};
        case Property::ScaleY: return {{scale.y}};
        case Property::Alpha: opacity.Take(*target); return {{1}};
        case Property::Colour:
            if (const Colour *c = ColourOf(*target)) return {{c->r, c->g, c->b, c->a}};
            return {};
        case Property::Filled: {
            const Ref<Image> image = target->Get<Image>();
            return {{image ? image->filled : 1}};
        }
        case Property::Active: return {{}, target->IsActiveSelf() ? "true" : "false"};
        case Property::Picture: {
            const std::string *picture = PictureOf(*target);
            return Said(picture ? *picture : "");
        }
        case Property::Field:
            if (slot.stepped) return Said(field.type->write ? field.type->write(field.at) : "");
            return {{float(field.type->getDouble(field.at))}};
        }
        return {};
    }

    float Added(const Slot &slot) const {
        if (slot.property == Property::Turn) return target->LocalAngle();
        return slot.property == Property::X ? target->LocalPosition().x : target->LocalPosition().y;
    }

    Sample Said(std::string text) {
        restText = std::move(text);
        return {{}, restText};
    }

    void Set(const Slot &slot, const Sample &sample) {
        const float value = sample.number[0];
        Vec3 place = target->LocalPosition(), scale = target->LocalScale();
        const Ref<Rect> rect = target->GetRect();
        switch (slot.property) {
        // Only the change is added, so that whatever else moves the object goes on doing so.
        case Property::X:
            place.x += value - std::exchange(added, value);
            target->SetLocalPosition(place);
            left = Added(slot);
            return;
        case Property::Y:
            place.y += value - std::exchange(added, value);
            target->SetLocalPosition(place);
            left = Added(slot);
            return;
        case Property::Turn:
            target->SetLocalAngle(target->LocalAngle() + value - std::exchange(added, value));
            left = target->LocalAngle();
            return;
        case Property::AtX:
            if (rect) rect->at.x = value;
            else target->SetLocalPosition({value, place.y, place.z});
            return;
        case Property::AtY:
            if (rect) rect->at.y = value;
            else target->SetLocalPosition({place.x, value, place.z});
            return;
        case Property::Angle: return target->SetLocalAngle(value);
        // What a clip gives is one number; what was there before may be two.
        case Property::Scale: return target->SetLocalScale({value, sample.number[1], scale.z});
        case Property::ScaleX: return target->SetLocalScale({value, scale.y, scale.z});
        case Property::ScaleY: return target->SetLocalScale({scale.x, value, scale.z});
        case Property::Alpha: return opacity.Show(value);
        case Property::Colour:
            if (Colour *c = ColourOf(*target)) *c = {value, sample.number[1], sample.number[2], sample.number[3]};
            return;
        case Property::Filled:
            if (const Ref<Image> image = target->Get<Image>()) image->filled = value;
            return;
        case Property::Active: return target->SetActive(sample.text == "true");
        case Property::Picture:
            if (std::string *picture = PictureOf(*target); picture && *picture != sample.text) *picture = sample.text;
            return;
        case Property::Field:
            if (!owner) return;
            if (slot.stepped) field.type->read(field.at, sample.text);
            else field.type->setDouble(field.at, double(value));
            return;
        }
    }

    Ref<Object> target;
    Ref<Component> owner;
    Field field;
    Opacity opacity;
    Sample rest;
    std::string restText;
    // What a clip has added now, and the value that this gave.
    float added = 0, left = 0;
    bool touched = false, missing = false;
};

// What a layer says about a slot: a value, and how much it counts.
struct Say {
    Sample value;
    float weight = 0;
};

void Mix(Sample &under, const Sample &over, float share, bool stepped) {
    if (share <= 0) return;
    if (stepped || share >= 1) {
        under = over;
        return;
    }
    for (size_t i = 0; i < 4; ++i) under.number[i] = Lerp(under.number[i], over.number[i], share);
}

}  // namespace

// ---- The running states of one animator

struct AnimatorState {
    struct Layer {
        const Clip *clip = nullptr;
        float weight = 1;
        // Seconds in the clip; nothing has happened before the first step.
        double time = 0;
        bool begun = false;
        // Counts the entries, so that whoever calls game code notices a change of state.
        int entry = 0, prepared = 0;
        int64_t frame = 0;
        // The tracks whose conditions hold, and the state of the values for which this is known.
        std::vector<const Track *> playing;
        int known = -1;
        std::vector<Say> before, now;
    };

    explicit AnimatorState(const std::string &name) : clips(FindClips(name)), wires(clips->slots.size()), pose(clips->slots.size()) {
        for (const ClipLayer &layer : clips->layers) {
            layers.emplace_back().weight = layer.weight;
            layers.back().now.resize(clips->slots.size());
        }
    }

    const Clip *FindClip(size_t layer, std::string_view name) const {
        for (const Clip &clip : clips->layers[layer].clips)
            if (clip.name == name) return &clip;
        return nullptr;
    }

    void Enter(size_t index, const Clip &clip, float from = 0);
    bool Fire(std::string_view trigger);
    void Begin();
    bool Transit(size_t index, bool atEnd);
    void Speak(Layer &layer);
    void Pose(Object &root);
    void Unpose();
    void Release();

    std::shared_ptr<const Clips> clips;
    std::vector<Layer> layers;
    std::vector<Wire> wires;
    std::vector<Say> pose;
    std::map<std::string, float, std::less<>> values;
    // Goes up when a value changes.
    int version = 0;
    // What was fired or played while the object slept.
    struct Wish {
        std::string name;
        bool isState = false;
        float from = 0;
    };
    std::vector<Wish> waiting;
    // Nothing moves any more, so nothing is written either: others may move what the clips left behind.
    bool resting = false;
};

void AnimatorState::Enter(size_t index, const Clip &clip, float from) {
    Layer &layer = layers[index];
    if (layer.clip && clip.blend > 0) layer.before = layer.now;
    else layer.before.clear();
    layer.clip = &clip;
    layer.time = double(from * clip.seconds);
    layer.begun = from > 0;
    layer.frame = Time::FrameCount();
    ++layer.entry;
    layer.known = -1;
    resting = false;
    for (Wire &wire : wires) wire.LookAgain();
}

bool AnimatorState::Fire(std::string_view trigger) {
    bool known = false;
    for (size_t i = 0; i < layers.size(); ++i)
        for (const Clip &clip : clips->layers[i].clips) {
            if (std::find(clip.triggers.begin(), clip.triggers.end(), trigger) == clip.triggers.end()) continue;
            known = true;
            if (layers[i].clip != &clip || !clip.loop) Enter(i, clip);
            break;
        }
    return known;
}

void AnimatorState::Begin() {
    for (size_t i = 0; i < layers.size(); ++i) {
        layers[i].clip = nullptr;
        for (Say &say : layers[i].now) say = {};
        Enter(i, clips->layers[i].clips.front());
    }
}

// Changes the state if something asks for it.
bool AnimatorState::Transit(size_t index, bool atEnd) {
    const Layer &layer = layers[index];
    for (const Next &next : layer.clip->nexts)
        if ((next.atOnce || atEnd) && next.condition.Holds(values))
            if (const Clip *to = FindClip(index, next.to)) return Enter(index, *to), true;
    // Conditions of other states wait for the end of what plays once.
    if (!layer.clip->loop && layer.time < double(layer.clip->seconds)) return false;
    const std::vector<Clip> &all = clips->layers[index].clips;
    for (const Clip &clip : all)
        if (!clip.when.parts.empty() && clip.when.Holds(values)) {
            if (&clip == layer.clip) return false;
            return Enter(index, clip), true;
        }
    if (layer.clip->when.parts.empty()) return false;
    return Enter(index, all.front()), true;
}

// What a layer's clip says at its moment, together with what is left of the one before.
void AnimatorState::Speak(Layer &layer) {
    const Clip &clip = *layer.clip;
    for (Say &say : layer.now) say.weight = 0;
    const double seconds = double(clip.seconds);
    const double time = clip.loop ? std::fmod(layer.time, seconds) : std::min(layer.time, seconds);
    if (std::exchange(layer.known, version) != version) {
        layer.playing.clear();
        for (const Track &track : clip.tracks)
            if (track.only.Holds(values)) layer.playing.push_back(&track);
    }
    for (const Track *track : layer.playing)
        layer.now[track->slot] = {At(*track, float(time), clips->slots[track->slot].stepped), 1};
    for (size_t i = 0; i < layer.now.size(); ++i)
        if (clips->slots[i].property == Property::Scale) layer.now[i].value.number[1] = layer.now[i].value.number[0];

    const float share = layer.before.empty() ? 1 : Clamp01(float(layer.time) / clip.blend);
    if (share >= 1) return layer.before.clear();
    for (size_t i = 0; i < layer.now.size(); ++i) {
        const Say &old = layer.before[i];
        Say &say = layer.now[i];
        if (old.weight <= 0) {
            if (!clips->slots[i].stepped) say.weight *= share;
        } else if (say.weight <= 0) {
            if (!clips->slots[i].stepped) say = {old.value, old.weight * (1 - share)};
        } else {
            Sample mixed = old.value;
            Mix(mixed, say.value, share, clips->slots[i].stepped);
            say = {mixed, Lerp(old.weight, 1, share)};
        }
    }
}

// Lays the layers over each other and writes the result.
void AnimatorState::Pose(Object &root) {
    if (resting) return;
    for (Say &say : pose) say.weight = 0;
    resting = true;
    for (size_t l = 0; l < layers.size(); ++l) {
        Layer &layer = layers[l];
        if (std::exchange(layer.prepared, layer.entry) != layer.entry)
            for (const Setting &setting : layer.clip->settings) wires[setting.slot].Put(root, clips->slots[setting.slot], setting.value);
        Speak(layer);
        if (layer.clip->loop || layer.time < double(layer.clip->seconds) || !layer.before.empty()) resting = false;
        for (size_t i = 0; i < pose.size(); ++i) {
            const float weight = layer.now[i].weight * layer.weight;
            if (weight <= 0) continue;
            if (pose[i].weight <= 0 && weight < 1) pose[i].value = wires[i].Rest(root, clips->slots[i]);
            Mix(pose[i].value, layer.now[i].value, weight, clips->slots[i].stepped);
            pose[i].weight = 1;
        }
    }
    for (size_t i = 0; i < pose.size(); ++i)
        if (pose[i].weight > 0) wires[i].Write(root, clips->slots[i], pose[i].value);
        else wires[i].Release(clips->slots[i]);
}

// The object itself is moved by games too. What lies below it keeps its pose, for whoever asks where a hand is.
void AnimatorState::Unpose() {
    for (const size_t i : clips->ownPlace)
        if (wires[i].Unpose(clips->slots[i])) resting = false;
}

void AnimatorState::Release() {
    for (size_t i = wires.size(); i > 0; --i) wires[i - 1].Release(clips->slots[i - 1]);
}

// ---- Animators in a frame

namespace {

std::vector<Ref<Animator>> &Awake() {
    static auto *awake = new std::vector<Ref<Animator>>;
    return *awake;
}

// What an object calls the method that an event of a state names.
std::string Renamed(const std::string &calls, const std::string &state, const std::string &method) {
    std::string renamed = method;
    std::istringstream pairs(calls);
    for (std::string pair; pairs >> pair;) {
        const size_t sign = pair.find('=');
        if (sign == std::string::npos) continue;
        if (pair.substr(0, sign) == state + "." + method) return pair.substr(sign + 1);
        if (pair.substr(0, sign) == method) renamed = pair.substr(sign + 1);
    }
    return renamed;
}

// Calls a method on the nearest component at or above that has it.
void Tell(const Animator &animator, const std::string &state, const ClipEvent &event) {
    const std::string method = animator.calls.empty() ? event.call : Renamed(animator.calls, state, event.call);
    for (Object *object = animator.object; object; object = object->Parent().target)
        for (Component *component : object->Components())
            if (component->HasMethod(method)) {
                Log::Guard(object->name, [&] { component->Call(method, event.constant.empty() ? Argument() : Argument(event.constant)); });
                return;
            }
    if (!event.optional) Log::WarnOnce(animator.Name() + ": nothing takes the event " + method + " of the clips " + animator.clips);
}

// Everything that a clip has to tell between two moments, loop by loop.
std::vector<const ClipEvent *> Due(const Clip &clip, double from, double to) {
    std::vector<const ClipEvent *> due;
    if (clip.events.empty()) return due;
    const double seconds = double(clip.seconds);
    const int first = clip.loop ? std::max(0, int(from / seconds) - 1) : 0, last = clip.loop ? int(to / seconds) : 0;
    for (int loop = first; loop <= last; ++loop)
        for (const ClipEvent &event : clip.events) {
            const double at = double(event.at) + loop * seconds;
            if (at > from && at <= to) due.push_back(&event);
        }
    return due;
}

// The part of a clip that a layer went through in this frame. Frame times do not add up exactly.
struct Stretch {
    const Clip *clip;
    int entry;
    double from, to;
    bool Ends() const {
        const double seconds = double(clip->seconds);
        return clip->loop ? std::floor(to / seconds) > std::floor(std::max(from, 0.0) / seconds) : to >= seconds;
    }
};

}  // namespace

void Animator::Unpose() {
    if (state && IsRunning()) state->Unpose();
}

void Stages::Unpose() {
    for (const Ref<Animator> &animator : Awake())
        if (animator) animator->Unpose();
}

void Animator::Step() {
    // A call may end this animator.
    const std::shared_ptr<AnimatorState> held = (Ready(), state);
    const Ref<Animator> self = this;
    const double delta = double((unscaled ? Time::UnscaledDelta() : Time::Delta()) * std::max(speed, 0.f));
    constexpr double Hair = 1e-5;

    std::vector<Stretch> stretches;
    for (size_t i = 0; i < held->layers.size(); ++i) {
        held->Transit(i, false);
        AnimatorState::Layer &layer = held->layers[i];
        const double from = std::exchange(layer.begun, true) ? layer.time + Hair : -1;
        if (layer.frame != Time::FrameCount()) layer.time += delta;
        stretches.push_back({layer.clip, layer.entry, from, layer.time + Hair});
    }
    held->Pose(*object);
    for (size_t i = 0; i < stretches.size(); ++i) {
        const Stretch &stretch = stretches[i];
        const auto goesOn = [&] { return self && IsRunning() && state == held && held->layers[i].entry == stretch.entry; };
        for (const ClipEvent *event : Due(*stretch.clip, stretch.from, stretch.to))
            if (goesOn() && event->only.Holds(held->values)) Tell(*this, stretch.clip->name, *event);
        if (goesOn() && stretch.Ends()) held->Transit(i, true);
    }
}

void Stages::Animators() {
    auto &awake = Awake();
    const size_t count = awake.size();
    for (size_t i = 0; i < count; ++i)
        if (const Ref<Animator> animator = awake[i]; animator && animator->IsRunning())
            Log::Guard(animator->Name(), [&] { animator->Step(); });
    std::erase_if(awake, [](const Ref<Animator> &animator) {
        if (!animator) return true;
        animator->listed = animator->IsRunning();
        return !animator->listed;
    });
}

// ---- What games call

AnimatorState &Animator::Ready() const {
    if (!state || state->clips->name != clips) {
        // Values that were set before the clips were known stay.
        auto fresh = std::make_shared<AnimatorState>(clips);
        if (state) {
            state->Release();
            fresh->values = state->values;
        }
        state = fresh;
        if (IsRunning()) state->Begin();
    }
    return *state;
}

void Animator::Enabled() {
    if (!std::exchange(listed, true)) Awake().push_back(this);
    AnimatorState &own = Ready();
    own.Begin();
    for (const AnimatorState::Wish &wish : std::exchange(own.waiting, {}))
        if (wish.isState) Play(wish.name, wish.from);
        else Fire(wish.name);
}

void Animator::Disabled() {
    // Switched off by itself it keeps the picture; with its object it leaves everything as it was.
    if (state && !object->IsActive()) state->Release();
}

void Animator::Fire(std::string_view trigger) {
    if (trigger.empty()) return;
    AnimatorState &own = Ready();
    if (!IsRunning()) return own.waiting.push_back({std::string(trigger)});
    if (!own.Fire(trigger)) Log::WarnOnce("the clips " + clips + " know no trigger " + std::string(trigger));
    own.Pose(*object);
}

void Animator::ResetTrigger(std::string_view trigger) {
    std::erase_if(Ready().waiting, [&](const AnimatorState::Wish &wish) { return !wish.isState && wish.name == trigger; });
}

void Animator::Play(std::string_view name, float from) {
    AnimatorState &own = Ready();
    if (!IsRunning()) return own.waiting.push_back({std::string(name), true, from});
    for (size_t i = 0; i < own.layers.size(); ++i)
        if (const Clip *clip = own.FindClip(i, name)) {
            own.Enter(i, *clip, from);
            return own.Pose(*object);
        }
    Log::WarnOnce("the clips " + clips + " have no state " + std::string(name));
}

void Animator::SetFlag(std::string_view name, bool value) { SetFloat(name, value); }

void Animator::SetFloat(std::string_view name, float value) {
    AnimatorState &own = Ready();
    float &held = own.values.emplace(name, 0.f).first->second;
    if (std::exchange(held, value) == value) return;
    ++own.version;
    own.resting = false;
}

float Animator::Float(std::string_view name) const {
    const auto &values = Ready().values;
    const auto found = values.find(name);
    return found == values.end() ? 0 : found->second;
}

void Animator::SetLayerWeight(int layer, float weight) {
    AnimatorState &own = Ready();
    if (layer < 0 || size_t(layer) >= own.layers.size()) return Log::WarnOnce("the clips " + clips + " have no layer " + std::to_string(layer));
    if (std::exchange(own.layers[size_t(layer)].weight, Clamp01(weight)) != Clamp01(weight)) own.resting = false;
}

void Animator::SetLayerWeight(std::string_view name, float weight) {
    const std::vector<ClipLayer> &layers = Ready().clips->layers;
    const auto found = std::find_if(layers.begin(), layers.end(), [&](const ClipLayer &layer) { return layer.name == name; });
    if (found == layers.end()) Log::WarnOnce("the clips " + clips + " have no layer " + std::string(name));
    else SetLayerWeight(int(found - layers.begin()), weight);
}

const std::string &Animator::State() const {
    static const std::string none;
    const AnimatorState &own = Ready();
    return own.layers.empty() || !own.layers[0].clip ? none : own.layers[0].clip->name;
}

float Animator::Progress() const {
    const AnimatorState &own = Ready();
    if (own.layers.empty() || !own.layers[0].clip) return 0;
    const Clip &clip = *own.layers[0].clip;
    const float share = clip.seconds > 0 ? float(own.layers[0].time) / clip.seconds : 1;
    return clip.loop ? share : Clamp01(share);
}

bool Animator::HasState(std::string_view name) const {
    const AnimatorState &own = Ready();
    for (size_t i = 0; i < own.layers.size(); ++i)
        if (own.FindClip(i, name)) return true;
    return false;
}

std::vector<std::string> CheckClips() {
    std::vector<std::string> problems;
    for (const std::string &name : ClipNames()) {
        const MarkupNode node = FindClipsMarkup(name);
        Reader(node, problems).Read(node.element, name);
    }
    return problems;
}
