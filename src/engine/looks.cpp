/*
 * Finds the colour, picture and alpha fields inside an object's components and works on them
 * through plain pointers; Opacity notes the alphas in Take, and Show sets them from those notes.
 */
#include "engine/internal/looks.h"

#include "engine/draw.h"
#include "engine/figure.h"
#include "engine/ui.h"

Colour *ColourOf(Object &object) {
    if (const Ref<Image> image = object.Get<Image>()) return &image->colour;
    if (const Ref<Text> text = object.Get<Text>()) return &text->colour;
    if (const Ref<Drawable> drawable = object.Get<Drawable>()) return &drawable->colour;
    if (const Ref<Figure> figure = object.Get<Figure>()) return &figure->colour;
    return nullptr;
}

std::string *PictureOf(Object &object) {
    if (const Ref<Image> image = object.Get<Image>()) return &image->picture;
    if (const Ref<Sprite> sprite = object.Get<Sprite>()) return &sprite->picture;
    return nullptr;
}

void Opacity::Take(Object &object) {
    parts.clear();
    // An element fades everything below it by itself.
    if (const Ref<Rect> rect = object.GetRect()) {
        parts.push_back({rect, &rect->alpha, rect->alpha});
        return;
    }
    for (const Ref<Drawable> &part : object.GetAllBelow<Drawable>())
        parts.push_back({part, &part->colour.a, part->colour.a});
}

void Opacity::Show(float added, float share) const {
    // Starts from the noted alpha, so repeated calls don't add up: 0.8 with 0.1 added and a share
    // of 0.5 gives 0.5 each time. The alpha pointer leads into the component, hence the check that
    // it still exists.
    for (const Part &part : parts)
        if (part.component) *part.alpha = added + part.own * share;
}
