// Clips as they stand in a file, shared by all animators that play them. For the engine itself.
#pragma once

#include <array>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/fields.h"
#include "engine/tween.h"

namespace Animation {

// What a track moves. The first three add to the place and angle that the object has otherwise.
enum class Property {
    X,
    Y,
    Turn,
    AtX,
    AtY,
    Angle,
    Scale,
    ScaleX,
    ScaleY,
    Alpha,
    Colour,
    Filled,
    Active,
    Picture,
    Field
};

// A value of any property: numbers use the first part, stepped ones the text, which lies with the clips.
struct Sample {
    std::array<float, 4> number{};
    std::string_view text;
};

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
    // Whether both move the same thing.
    bool operator==(const Slot &o) const { return of == o.of && property == o.property && field == o.field; }
};

// The flags and numbers that an animator was given.
using Values = std::map<std::string, float, std::less<>>;

struct Condition {
    struct Part {
        std::string name;
        std::string sign;
        float value;
    };
    std::vector<Part> parts;

    // Whether all its parts are true of these values.
    bool Holds(const Values &values) const;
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

// The clips of a name, read when they are first asked for; an unknown name gives none.
std::shared_ptr<const Clips> Find(const std::string &name);
// Frees the clips that no animator plays.
void ForgetUnused();
// Where a track is at a moment.
Sample At(const Track &track, float time, bool stepped);

}  // namespace Animation
