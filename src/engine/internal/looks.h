// How an object looks, whatever it draws: image, text, sprite or label. For tweens and clips.
#pragma once

#include <string>
#include <vector>

#include "engine/object.h"

class Drawable;

// Nothing when the object draws nothing, or no picture.
Colour *ColourOf(Object &object);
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
    void Show(float added, float share) const;
    struct Part {
        Ref<Component> component;
        float *alpha;
        float own;
    };
    std::vector<Part> parts;
};
