// A person made of jointed parts: clothes, hat and tool can be changed, clips pose it (assets/animators/figure.xml).
//
//     <Figure outfit="soldier" view="side"><Animator clips="figure"/></Figure>
//
// It stands on its own place, is about 2.2 units high, and looks to the right in the side view. Its parts are objects
// below it, called as in assets/pictures/figure.tsv: "hand_r", "head", "tool". On an interface a unit is 100 pixels.
#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw.h"

class Figure : public SortingGroup {
public:
    // A row of assets/pictures/outfits.tsv; "front", "back" or "side".
    std::string outfit = "villager", view = "front";
    // What differs from the outfit: "hat=hat_straw tool=". An empty part is not there.
    std::string wear;
    // The face while it is not the outfit's own: "happy", "hurt", "angry", "closed", "calm".
    std::string mood;
    // Tints all parts.
    Colour colour;
    bool shadow = true;

    // Changes the outfit at once.
    void SetOutfit(std::string_view name);
    // Turns it to "front", "back" or "side" at once.
    void SetView(std::string_view name);
    // Puts a picture in the place of a part: Hold("tool", "tool_sword"), or any other picture, which is held by its
    // middle. An empty name puts the part away.
    void Hold(std::string_view part, std::string_view picture);
    // Gives a part back what the outfit has there.
    void Hold(std::string_view part);
    // A white silhouette that fades: hits.
    void Flash(Colour silhouette = Palette::White, float seconds = 0.15f);
    // The joint of a part, to hang things on.
    Ref<Object> Joint(std::string_view part) const;

    // Whether a table of outfits has this name.
    static bool HasOutfit(std::string_view name);

    // Makes its parts.
    void Created() override;
    // Shows what was changed in its fields, and blinks.
    void LateFrame() override;
    MORE_FIELDS(SortingGroup, outfit, view, wear, mood, colour, shadow)

private:
    struct Part {
        std::string name;
        Ref<Object> joint;
        Ref<Sprite> sprite;
        // Where it hangs at rest. Clips add to this.
        Vec2 place;
        float angle = 0;
    };
    using Clothes = std::map<std::string, std::string, std::less<>>;
    // The part with its joint; a copied figure has its joints already.
    Part &PartOf(std::string_view name, Part *parent);
    // Brings joints and pictures in line with what the fields say.
    void Dress();
    // Gives a new colour to all parts; else each keeps what a fading clip has made of its own.
    void Tint();
    // The outfit with everything that differs from it.
    Clothes WhatItWears() const;
    // Shows or hides the shadow on the ground.
    void CastShadow();
    // Shuts the eyes for a moment every few seconds, each figure in its own time and without drawing random numbers.
    void Blink();
    // Tells the animators above which view it has.
    void Tell() const;

    std::vector<Part> parts;
    Clothes held;
    // What is on show now, to notice when a field was changed.
    struct Shown {
        std::string outfit, view, wear, mood;
        Colour colour;
        bool operator==(const Shown &) const = default;
    } shown;
    Ref<Object> body;
    // The face with open eyes, while they are shut.
    std::string face;
};
