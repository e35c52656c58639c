#include "engine/animator.h"

#include <algorithm>
#include <sstream>

#include "engine/internal/clips.h"
#include "engine/internal/looks.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/rect.h"
#include "engine/time.h"
#include "engine/ui.h"

COMPONENT(Animator);

using namespace Animation;

namespace {

// The first object of a name anywhere below another, depth first.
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
    // Puts back what was there before the clips moved it.
    void Release(const Slot &slot) {
        if (std::exchange(touched, false) && target) Set(slot, rest);
    }
    // Changes a value for good, also below what a clip shows of it right now.
    void Put(Object &root, const Slot &slot, const Sample &sample) {
        if (!Find(root, slot)) return;
        Set(slot, sample);
        rest = sample;
    }
    // Takes back what was added, unless the object was put somewhere else since then.
    bool Unpose(const Slot &slot) {
        if (added == 0 || !target) return false;
        if (Added(slot) == left) Set(slot, {});
        added = 0;
        return true;
    }
    // The value that it has when no clip moves it.
    Sample Rest(Object &root, const Slot &slot) { return touched ? rest : Find(root, slot) ? Read(slot) : Sample{}; }
    // What was missing may have been made meanwhile.
    void LookAgain() { missing = false; }

private:
    // Looks up the object and the field of a slot; false when they are not there.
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

    // The slot's present value.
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

    // The coordinate or angle to which the slot adds.
    float Added(const Slot &slot) const {
        if (slot.property == Property::Turn) return target->LocalAngle();
        return slot.property == Property::X ? target->LocalPosition().x : target->LocalPosition().y;
    }

    // Keeps a text, so that a sample can point to it.
    Sample Said(std::string text) {
        restText = std::move(text);
        return {{}, restText};
    }

    // Writes a value into the object.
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
        // What a clip gives is the same for both; what was there before may differ.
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
        case Property::Active: return target->SetActive(sample.text == "true" || sample.text == "1");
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

// Moves a value towards another by a share; a stepped one jumps.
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

    // Takes the clips of a name; no state runs yet.
    explicit AnimatorState(const std::string &name)
        : clips(Animation::Find(name)), wires(clips->slots.size()), pose(clips->slots.size()) {
        for (const ClipLayer &layer : clips->layers) {
            layers.emplace_back().weight = layer.weight;
            layers.back().now.resize(clips->slots.size());
        }
    }

    // The state of a name in a layer, or nothing.
    const Clip *FindClip(size_t layer, std::string_view name) const {
        for (const Clip &clip : clips->layers[layer].clips)
            if (clip.name == name) return &clip;
        return nullptr;
    }

    // Begins a state in a layer, at a share of its length.
    void Enter(size_t index, const Clip &clip, float from = 0);
    // Enters the states that a trigger names; false when there is none.
    bool Fire(std::string_view trigger);
    // Enters the first state of every layer.
    void Begin();
    bool Transit(size_t index, bool atEnd);
    void Speak(Layer &layer);
    void Pose(Object &root);
    void Unpose();
    // Puts back everything that the clips have moved.
    void Release();

    std::shared_ptr<const Clips> clips;
    std::vector<Layer> layers;
    std::vector<Wire> wires;
    std::vector<Say> pose;
    Values values;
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
            if (const Clip *to = FindClip(index, next.to)) {
                Enter(index, *to);
                return true;
            }
    // Conditions of other states wait for the end of what plays once.
    if (!layer.clip->loop && layer.time < double(layer.clip->seconds)) return false;
    const std::vector<Clip> &all = clips->layers[index].clips;
    for (const Clip &clip : all)
        if (!clip.when.parts.empty() && clip.when.Holds(values)) {
            if (&clip == layer.clip) return false;
            Enter(index, clip);
            return true;
        }
    if (layer.clip->when.parts.empty()) return false;
    Enter(index, all.front());
    return true;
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
            for (const Setting &setting : layer.clip->settings)
                wires[setting.slot].Put(root, clips->slots[setting.slot], setting.value);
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

// The animators that run.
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
                Log::Guard(object->name, [&] {
                    component->Call(method, event.constant.empty() ? Argument() : Argument(event.constant));
                });
                return;
            }
    if (!event.optional)
        Log::WarnOnce(animator.Name() + ": nothing takes the event " + method + " of the clips " + animator.clips);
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
    // Whether the clip, or one of its loops, ends in it.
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
    Ready();
    // A call may end this animator.
    const std::shared_ptr<AnimatorState> held = state;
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
        const auto goesOn = [&] {
            return self && IsRunning() && state == held && held->layers[i].entry == stretch.entry;
        };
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
    std::erase_if(Ready().waiting,
                  [&](const AnimatorState::Wish &wish) { return !wish.isState && wish.name == trigger; });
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
    if (layer < 0 || size_t(layer) >= own.layers.size())
        return Log::WarnOnce("the clips " + clips + " have no layer " + std::to_string(layer));
    if (std::exchange(own.layers[size_t(layer)].weight, Clamp01(weight)) != Clamp01(weight)) own.resting = false;
}

void Animator::SetLayerWeight(std::string_view name, float weight) {
    const std::vector<ClipLayer> &layers = Ready().clips->layers;
    const auto found =
        std::find_if(layers.begin(), layers.end(), [&](const ClipLayer &layer) { return layer.name == name; });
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
