// Reads the clips of animators from their files.
#include "engine/internal/clips.h"

#include <algorithm>
#include <set>
#include <sstream>

#include "engine/animator.h"
#include "engine/draw.h"
#include "engine/internal/markup.h"
#include "engine/log.h"

namespace Animation {

// All parts must hold, so a condition without parts holds at any time. A name that was never set
// counts as 0: "!armed" then holds, "armed" and "speed > 0.1" do not.
bool Condition::Holds(const Values &values) const {
    return std::all_of(parts.begin(), parts.end(), [&](const Part &part) {
        const auto found = values.find(part.name);
        const float value = found == values.end() ? 0 : found->second;
        if (part.sign == ">") return value > part.value;
        if (part.sign == "<") return value < part.value;
        if (part.sign == ">=") return value >= part.value;
        if (part.sign == "<=") return value <= part.value;
        // Only a bare name (empty sign) or a negated one gets here. The first wants a value other
        // than 0, the second wants 0.
        return (value != 0) == (part.sign != "!");
    });
}

namespace {

constexpr std::pair<std::string_view, Property> Properties[] = {
    {"x", Property::X},
    {"y", Property::Y},
    {"turn", Property::Turn},
    {"at.x", Property::AtX},
    {"at.y", Property::AtY},
    {"angle", Property::Angle},
    {"scale", Property::Scale},
    {"scale.x", Property::ScaleX},
    {"scale.y", Property::ScaleY},
    {"alpha", Property::Alpha},
    {"colour", Property::Colour},
    {"filled", Property::Filled},
    {"active", Property::Active},
    {"picture", Property::Picture},
};

// Whether a property jumps from key to key.
bool IsStepped(Property property) { return property == Property::Active || property == Property::Picture; }

// Texts of clips are few and stay.
std::string_view Kept(const std::string &text) {
    // Samples keep only a view of their text. The nodes of a set do not move when others are
    // added, and the set is never destroyed, so those views stay valid even after the clips are
    // forgotten.
    static auto *texts = new std::set<std::string>;
    return *texts->insert(text).first;
}

// Reads one file's clips and notes what is wrong with them.
class Reader {
public:
    // Reads from the file of an element, and adds to a list of problems.
    Reader(const MarkupNode &root, std::vector<std::string> &problems) : file(root.file), problems(problems) {}

    // The clips of one animator element.
    Clips Read(const pugi::xml_node root, std::string_view name) {
        // A reader serves for one call, since the clips are moved out at the end. The first layer
        // has no name and takes the states that stand directly in the animator; it has to exist
        // before Add runs.
        clips.name = name;
        clips.layers.push_back({});
        Add(root);
        // Checked only when everything has been read, because a way on may lead to a state further
        // down or to one that a deriving file adds.
        for (const ClipLayer &layer : clips.layers) CheckLayer(root, layer);
        // Notes the slots that add to the object's own place. The comparison relies on X, Y and
        // Turn coming first in Property.
        for (size_t i = 0; i < clips.slots.size(); ++i)
            if (clips.slots[i].of.empty() && clips.slots[i].property <= Property::Turn) clips.ownPlace.push_back(i);
        return std::move(clips);
    }

private:
    // Handed down by value from animator to layer to state to track, so what one element sets does
    // not reach its neighbours.
    struct Defaults {
        float blend = 0;
        Ease ease = Ease::Linear;
    };

    // What another file has comes first, and gives way to states of the same name.
    void AddBase(const pugi::xml_node root) {
        const std::string base = root.attribute("base").value();
        const MarkupNode found = FindClipsMarkup(base);
        // Each file has at most one base, so depth counts the length of the chain. A file that
        // leads back to itself ends here with a problem at the ninth base instead of recursing
        // forever.
        if (!found.element || ++depth > 8) return Problem(root, "no clips " + base);
        // Problems found in the base must name its file, so the file is swapped while the base is
        // read and put back afterwards.
        MarkupFile *own = std::exchange(file, found.file);
        Add(found.element);
        file = own;
        // At this point the layers hold nothing but what the base brought. The mark lets AddClip
        // tell a state that may be replaced from a second one of the same name in one file.
        for (ClipLayer &layer : clips.layers)
            for (Clip &clip : layer.clips) clip.inherited = true;
    }

    // Adds the states and layers of an element.
    void Add(const pugi::xml_node root) {
        // The base has to come before the file's own states: they replace its states by name and
        // may take over from them with "like". Its states are read with the base's own blend and
        // ease, not with those of this element.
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
            // A layer that the base already has is extended, not doubled. A layer element without
            // a name finds the unnamed first layer.
            size_t index = 0;
            while (index < clips.layers.size() && clips.layers[index].name != layer) ++index;
            if (index == clips.layers.size()) clips.layers.push_back({layer, 1, {}});
            // Without a weight of its own, an extended layer keeps the one it had; a new layer
            // starts at 1.
            clips.layers[index].weight = Number(child, "weight", clips.layers[index].weight);
            Defaults inner = defaults;
            Inherit(child, inner);
            for (const pugi::xml_node state : child.children("State")) AddClip(state, index, inner);
        }
    }

    // Notes a problem with its file and line.
    void Problem(const pugi::xml_node node, const std::string &what) {
        problems.push_back(Where({node, file}) + ": " + what);
    }

    // Notes every attribute that is not one of the known ones.
    void Attributes(const pugi::xml_node node, std::initializer_list<std::string_view> known) {
        for (const pugi::xml_attribute attribute : node.attributes())
            if (std::find(known.begin(), known.end(), attribute.name()) == known.end())
                Problem(node, std::string(node.name()) + " takes no " + attribute.name());
    }

    // The number in an attribute, or another when it is missing.
    float Number(const pugi::xml_node node, const char *key, float otherwise) {
        const pugi::xml_attribute attribute = node.attribute(key);
        float value = otherwise;
        // Only an attribute that is there but cannot be read is a problem; a missing one quietly
        // leaves the other number.
        if (attribute && !fields_detail::ReadValue(std::string_view(attribute.value()), value))
            Problem(node, std::string(key) + " is no number: " + attribute.value());
        return value;
    }

    // The easing of a name, or another when the name is empty.
    Ease ReadEase(const pugi::xml_node node, std::string_view name, Ease otherwise) {
        if (name.empty()) return otherwise;
        for (const EnumMember &member : EnumMembers<Ease>())
            if (member.name == name) return Ease(member.value);
        Problem(node, "no ease " + std::string(name));
        return otherwise;
    }

    // Takes an element's own blend and easing over those from above.
    void Inherit(const pugi::xml_node node, Defaults &defaults) {
        defaults.blend = Number(node, "blend", defaults.blend);
        defaults.ease = ReadEase(node, node.attribute("ease").value(), defaults.ease);
    }

    // Reads a condition like "armed and speed > 0.1".
    Condition ReadCondition(const pugi::xml_node node, const std::string &text) {
        // Words are split at blanks, so a sign must stand apart from its name and number. "!armed
        // and speed > 0.1" becomes the parts armed with "!" and speed with ">" and 0.1.
        Condition condition;
        std::istringstream words(text);
        for (std::string word; words >> word;) {
            if (word == "and") continue;
            if (word == ">" || word == "<" || word == ">=" || word == "<=") {
                float value = 0;
                // A sign belongs to the name before it, so one at the very start is a problem. A
                // number that cannot be read also stops the stream, which ends the loop.
                if (condition.parts.empty() || !(words >> value)) Problem(node, "not a condition: " + text);
                else {
                    // The part was added as a bare name when its word was read; the sign and
                    // number now turn it into a comparison.
                    condition.parts.back().sign = word;
                    condition.parts.back().value = value;
                }
                continue;
            }
            // Used as a number as well: 1 skips the exclamation mark, 0 keeps the whole word.
            const bool negated = word[0] == '!';
            condition.parts.push_back({word.substr(negated), negated ? "!" : "", 0});
        }
        return condition;
    }

    // Adds a state to a layer, or replaces the inherited one of its name.
    void AddClip(const pugi::xml_node node, size_t layerIndex, Defaults defaults) {
        // This reference and the iterator below stay valid while the parts are read, since those
        // add slots but no layers or states.
        ClipLayer &layer = clips.layers[layerIndex];
        Attributes(node, {"name", "trigger", "seconds", "loop", "when", "like", "blend", "ease"});
        Clip clip;
        const std::string name = node.attribute("name").value(), model = node.attribute("like").value();
        if (name.empty()) Problem(node, "a state without a name");
        const auto same =
            std::find_if(layer.clips.begin(), layer.clips.end(), [&](const Clip &c) { return c.name == name; });
        // An inherited state may be replaced without a word; two of one name in the same file are
        // a problem.
        if (same != layer.clips.end() && !same->inherited) Problem(node, "a second state " + name);
        if (!model.empty()) {
            // Only states read so far in this layer are found, the inherited ones among them. A
            // state may thus be "like" the inherited one of its own name and replace it with a
            // changed copy.
            const auto found =
                std::find_if(layer.clips.begin(), layer.clips.end(), [&](const Clip &c) { return c.name == model; });
            if (found != layer.clips.end()) clip = *found;
            else Problem(node, "no state above is called " + model);
            // The model's blend goes before that of the layer or animator, but the state's own
            // attribute, read next, still wins. The ease needs no such step, as each inherited key
            // carries its own.
            defaults.blend = clip.blend;
        }
        Inherit(node, defaults);
        clip.name = name;
        clip.inherited = false;
        clip.blend = defaults.blend;
        // Triggers and the condition for entering are not taken over, or the copy would be entered
        // on the same occasions as its model.
        clip.triggers.clear();
        std::istringstream triggers(node.attribute("trigger").value());
        for (std::string trigger; triggers >> trigger;) clip.triggers.push_back(trigger);
        clip.when = ReadCondition(node, node.attribute("when").value());

        // The model's tracks are set aside so that only the state's own are collected first.
        // Events and settings stay in the clip, and the state's own are added behind them.
        const std::vector<Track> inherited = std::exchange(clip.tracks, {});
        const bool goesOn = clip.loop;
        clip.loop = node.attribute("loop").as_bool(clip.loop);
        // A loop made of what plays once stays in itself.
        if (node.child("Next") || clip.loop != goesOn) clip.nexts.clear();
        // Must come after the ways on have been cleared, as it adds the state's own.
        AddParts(node, clip, defaults, "");
        // A track of its own stands for the inherited one of the same value.
        for (const Track &track : inherited)
            if (std::none_of(clip.tracks.begin(), clip.tracks.end(), [&](const Track &own) {
                    // Slots are shared by the whole animator, so equal numbers mean the same value
                    // of the same object. The condition's text counts too: a track under another
                    // condition does not push out the inherited one.
                    return own.slot == track.slot && own.onlyText == track.onlyText;
                }))
                clip.tracks.push_back(track);
        MeasureClip(node, clip);
        // Replacing in place keeps the order of the states, so a replaced first state is still the
        // one where the layer begins.
        if (same != layer.clips.end()) *same = std::move(clip);
        else layer.clips.push_back(std::move(clip));
    }

    // How long a state takes, which is never shorter than what happens in it.
    void MeasureClip(const pugi::xml_node node, Clip &clip) {
        float last = 0;
        for (const Track &track : clip.tracks)
            if (!track.keys.empty()) last = std::max(last, track.keys.back().at);
        for (const ClipEvent &event : clip.events) last = std::max(last, event.at);
        // The order is the state's own attribute, then the length taken over from a model, then
        // the last key or event. With keys up to 0.3, an event at 2 and nothing else given, the
        // state takes 2 seconds.
        clip.seconds = Number(node, "seconds", clip.seconds > 0 ? clip.seconds : last);
        // The small margin lets a key at the very end pass despite rounding.
        if (last > clip.seconds + 1e-4f) Problem(node, clip.name + " has a key or event after its end");
        // A loop needs a length to repeat, so one without is noted and plays once instead.
        if (clip.loop && clip.seconds <= 0) {
            Problem(node, clip.name + " loops in no time");
            clip.loop = false;
        }
        // Stable, so events at the same moment stay in the order they were added, inherited ones
        // first.
        std::stable_sort(clip.events.begin(), clip.events.end(),
                         [](const ClipEvent &a, const ClipEvent &b) { return a.at < b.at; });
    }

    // Adds the tracks, events, ways on and settings in an element, under a condition.
    void AddParts(const pugi::xml_node node, Clip &clip, Defaults defaults, const std::string &only) {
        // The condition travels down as text. Each track and event parses it for itself, and
        // tracks keep the text as well, to be compared when a state takes over from another.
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

    // The number of the slot that an element moves; it is added when it is new.
    size_t AddSlot(const pugi::xml_node node) {
        // One slot stands for one value of one object, whichever states and layers move it; tracks
        // and settings refer to it by number.
        Slot slot{node.attribute("of").value(), {}, Property::X};
        const std::string value = node.attribute("value").value();
        const auto known =
            std::find_if(std::begin(Properties), std::end(Properties), [&](const auto &p) { return p.first == value; });
        if (known != std::end(Properties)) {
            slot.property = known->second;
            slot.stepped = IsStepped(slot.property);
        } else {
            slot.property = Property::Field;
            slot.field = value;
            // The last dot parts class and field. Without a dot there is no owner, and the value
            // ends up as a problem below.
            const size_t dot = value.rfind('.');
            slot.owner = dot == std::string::npos ? nullptr : FindClass(value.substr(0, dot));
            // The fields can only be listed from a component, so one is made for the moment and
            // dropped again.
            const std::unique_ptr<Component> example = slot.owner ? slot.owner->make() : nullptr;
            const FieldList fields = example ? slot.owner->fields(*example) : FieldList();
            const Field *field = fields.Find(value.substr(dot + 1));
            // The slot is added even when the value is unknown, so that the caller gets a valid
            // number and reading goes on to find further problems.
            if (!field || !field->type->read) Problem(node, "nothing has a value " + value);
            else
                slot.stepped = !field->type->setDouble || field->type->kind == FieldType::Kind::Enum ||
                               field->type->kind == FieldType::Kind::Bool;
        }
        // Looked for only now, as the comparison needs the slot filled in.
        const auto found = std::find(clips.slots.begin(), clips.slots.end(), slot);
        if (found != clips.slots.end()) return size_t(found - clips.slots.begin());
        clips.slots.push_back(slot);
        return clips.slots.size() - 1;
    }

    // Adds a track with its keys.
    void AddTrack(const pugi::xml_node node, Clip &clip, Defaults defaults, const std::string &only) {
        Attributes(node, {"of", "value", "keys", "ease"});
        Inherit(node, defaults);
        Track track{AddSlot(node), ReadCondition(node, only), only, {}};
        // The reference holds through the loop because no slots are added while keys are read.
        const Slot &slot = clips.slots[track.slot];
        std::istringstream keys(node.attribute("keys").value());
        for (std::string text; keys >> text;) {
            std::istringstream parts(text);
            std::string at, value, ease;
            // "0.3:1:OutQuad" gives the time 0.3, the value 1 and the ease OutQuad. "0.3:1" leaves
            // the ease empty, which takes the one handed down.
            std::getline(parts, at, ':');
            std::getline(parts, value, ':');
            std::getline(parts, ease);
            Key key{0, {}, ReadEase(node, ease, defaults.ease)};
            if (value.empty() || !fields_detail::ReadValue(std::string_view(at), key.at) ||
                !ReadSample(slot, value, key.value))
                Problem(node, "not a key: " + text);
            else if (!track.keys.empty() && key.at < track.keys.back().at)
                Problem(node, "keys out of order at " + text);
            else track.keys.push_back(key);
            if (slot.property == Property::Picture && !value.empty() && !Pictures::Exists(value))
                Problem(node, "no picture " + value);
        }
        if (std::string_view(node.attribute("keys").value()).empty()) Problem(node, "a track without keys");
        // A track without a usable key is dropped, because At reads the first key without asking
        // whether there is one.
        if (!track.keys.empty()) clip.tracks.push_back(std::move(track));
    }

    // Adds what a state changes for good.
    void AddSetting(const pugi::xml_node node, Clip &clip) {
        Attributes(node, {"of", "value", "to"});
        Setting setting{AddSlot(node), {}};
        const std::string to = node.attribute("to").value();
        // The place and turn that are added, and the opacity, are shares or offsets from the
        // object's own value, so a lasting change has no meaning for them.
        const Property property = clips.slots[setting.slot].property;
        // These only add to what is there, and nothing of them stays.
        if (property <= Property::Turn || property == Property::Alpha) Problem(node, "only a track moves this value");
        else if (!ReadSample(clips.slots[setting.slot], to, setting.value)) Problem(node, "not a value: " + to);
        else clip.settings.push_back(setting);
    }

    // Reads a value of a slot; false when it does not fit.
    static bool ReadSample(const Slot &slot, const std::string &text, Sample &sample) {
        if (slot.property == Property::Colour) {
            ::Colour colour;
            const bool read = fields_detail::ReadValue(text, colour);
            sample.number = {colour.r, colour.g, colour.b, colour.a};
            return read;
        }
        // The text is kept for numbers too. For stepped values it is what carries the value.
        sample.text = Kept(text);
        bool flag = false;
        // The flag is read only to see whether the text is one; the sample itself keeps the text.
        if (slot.property == Property::Active) return fields_detail::ReadValue(text, flag);
        if (!slot.stepped && !fields_detail::ReadValue(text, sample.number[0])) return false;
        // A scale counts for both axes.
        if (slot.property == Property::Scale) sample.number[1] = sample.number[0];
        return true;
    }

    // Adds a timed call.
    void AddEvent(const pugi::xml_node node, Clip &clip, const std::string &only) {
        Attributes(node, {"at", "call", "optional"});
        const std::string call = node.attribute("call").value();
        if (call.empty()) Problem(node, "an event without a call");
        // The first blank ends the method's name and the rest is passed on whole: "Say good day"
        // calls Say with "good day".
        const size_t blank = call.find(' ');
        clip.events.push_back({Number(node, "at", 0), call.substr(0, blank),
                               blank == std::string::npos ? "" : call.substr(blank + 1),
                               node.attribute("optional").as_bool(), ReadCondition(node, only)});
    }

    // Adds a way to another state.
    void AddNext(const pugi::xml_node node, Clip &clip) {
        Attributes(node, {"to", "if", "when"});
        // With "when" the way is open at any moment, otherwise at the end of the state. If neither
        // attribute is there, the condition is empty and holds.
        const bool atOnce = bool(node.attribute("when"));
        clip.nexts.push_back({node.attribute("to").value(),
                              ReadCondition(node, node.attribute(atOnce ? "when" : "if").value()), atOnce});
    }

    // Notes a layer without states, and ways that lead to no state.
    void CheckLayer(const pugi::xml_node root, const ClipLayer &layer) {
        // Ways on stay within a layer, so the target is sought only among the states of the same
        // one.
        if (layer.clips.empty()) Problem(root, "a layer without states");
        for (const Clip &clip : layer.clips)
            for (const Next &next : clip.nexts)
                if (std::none_of(layer.clips.begin(), layer.clips.end(),
                                 [&](const Clip &c) { return c.name == next.to; }))
                    Problem(root, clip.name + " leads to no state: " + next.to);
    }

    // The file that problems are reported against; AddBase changes it for a while.
    MarkupFile *file;
    // Belongs to the caller and must outlive the reader.
    std::vector<std::string> &problems;
    Clips clips;
    // How many bases have been entered; it does not go down again.
    int depth = 0;
};

// The clips that have been read, by name.
std::map<std::string, std::shared_ptr<const Clips>> &Known() {
    static auto *known = new std::map<std::string, std::shared_ptr<const Clips>>;
    return *known;
}

}  // namespace

void ForgetUnused() {
    // A count of 1 means that only this map still holds the clips. The next Find of that name
    // reads the file anew.
    std::erase_if(Known(), [](const auto &entry) { return entry.second.use_count() == 1; });
}

// Never gives null: a missing file yields clips without layers. These are remembered as well, so
// the warning comes once and not at every call until they are forgotten.
std::shared_ptr<const Clips> Find(const std::string &name) {
    if (const auto found = Known().find(name); found != Known().end()) return found->second;
    auto clips = std::make_shared<Clips>();
    const MarkupNode node = FindClipsMarkup(name);
    std::vector<std::string> problems;
    clips->name = name;
    if (node.element) *clips = Reader(node, problems).Read(node.element, name);
    else if (!name.empty()) Log::Warn("no clips " + name);
    // Problems are logged but do not stop anything; what could be read is used.
    for (const std::string &problem : problems) Log::Error(problem);
    // Done after reading, since the reader's first layer is there even when all states stand in
    // named layers. Layers behind a removed one move up by a number.
    std::erase_if(clips->layers, [](const ClipLayer &layer) { return layer.clips.empty(); });
    return Known().emplace(name, clips).first->second;
}

// Needs at least one key. Before the first key its value holds, after the last one that value
// stays.
Sample At(const Track &track, float time, bool stepped) {
    // Finds the first key later than the time, so of several keys at the same moment the last one
    // counts from then on.
    const auto next = std::upper_bound(track.keys.begin(), track.keys.end(), time,
                                       [](float t, const Key &key) { return t < key.at; });
    if (next == track.keys.begin()) return next->value;
    const Key &before = *(next - 1);
    if (stepped || next == track.keys.end()) return before.value;
    // The ease is that of the key being approached. The divisor is above 0, as the next key lies
    // after the time and the one before does not. With the keys 0:0 and 0.2:1.1, time 0.1 is half
    // the way, which gives 0.55 when linear.
    const float share = Eased(next->ease, (time - before.at) / (next->at - before.at));
    Sample sample;
    // Blends all four numbers, of which a colour uses each and a plain value the first; the text
    // stays empty here.
    for (size_t i = 0; i < 4; ++i) sample.number[i] = Lerp(before.value.number[i], next->value.number[i], share);
    return sample;
}

}  // namespace Animation

std::vector<std::string> CheckClips() {
    std::vector<std::string> problems;
    for (const std::string &name : ClipNames()) {
        const MarkupNode node = FindClipsMarkup(name);
        // Reads past the store of known clips, so each call sees the files afresh and logs nothing
        // here. A base is read again for every file that builds on it, so its problems can appear
        // more than once.
        Animation::Reader(node, problems).Read(node.element, name);
    }
    return problems;
}
