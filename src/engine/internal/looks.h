// How an object looks, whatever it draws: image, text, sprite or label. For tweens and clips.
#pragma once

#include <string>
#include <vector>

#include "engine/object.h"

class Drawable;

// The colour of what the object draws; nothing when it draws nothing.
Colour *ColourOf(Object &object);
// The name of the object's picture; nothing when it draws none.
std::string *PictureOf(Object &object);

// The opacity of an object with everything below it, as a share of what each part had.
class Opacity {
public:
    // Remembers what is there now.
    void Take(Object &object);
    // 1 shows everything as it was.
    void Show(float share) const { Show(0, share); }
    // From what each part had (0) to the same opacity for all (1).
    void Towards(float alpha, float share) const { Show(alpha * share, 1 - share); }

private:
    // Gives each part a share of its own opacity, and adds to that.
    void Show(float added, float share) const;
    struct Part {
        Ref<Component> component;
        float *alpha;
        float own;
    };
    std::vector<Part> parts;
};
