// What is drawn in the world, and the camera that looks at it. 100 pixels of a picture are one unit.
#pragma once

#include <string>
#include <vector>

#include "engine/object.h"

namespace Pictures {
// Whether somebody has drawn a picture of this name.
bool Exists(std::string_view name);
// In pixels, as drawn; 100 x 100 for a picture that nobody has drawn yet.
Vec2 Size(std::string_view name);
// The picture's colours, drawn that large, row by row from its upper left corner; nothing when nobody has drawn it.
std::vector<Colour> Pixels(std::string_view name, int width, int height);
}  // namespace Pictures

// Anything with a place in the drawing order: sorting layer, then order, then depth (smaller is nearer), then age.
class Drawable : public Component {
public:
    // "Background", "Default", "Effects", "Top" or one that the game adds.
    std::string sorting = "Default";
    int order = 0;
    Colour colour;

    FIELDS(sorting, order, colour)
};
// Adds a sorting layer above those that exist.
void AddSortingLayer(std::string_view name);

// Where a sorting layer lies among the others, the lowest first; unknown ones count as "Default".
int SortingIndex(std::string_view name);

// All drawables below count as one in the drawing order.
class SortingGroup : public Component {
public:
    std::string sorting = "Default";
    int order = 0;
    FIELDS(sorting, order)
};

class Sprite : public Drawable {
public:
    std::string picture;
    bool flipX = false, flipY = false;
    // In units; 0 is the picture's own size. Tiled pictures repeat in it.
    Vec2 size;
    bool tiled = false;
    // The point of the picture that lies on the object.
    Vec2 pivot{0.5f, 0.5f};
    // From the picture's colours (0) to a plain silhouette in `flashColour` (1): hit flashes.
    float flash = 0;
    Colour flashColour;
    // A coloured edge of this many pixels.
    float outline = 0;
    Colour outlineColour;
    // Its size in units, before any scale.
    Vec2 DrawnSize() const;

    MORE_FIELDS(Drawable, picture, flipX, flipY, size, tiled, pivot, flash, flashColour, outline, outlineColour)
};

// Text in the world; the font is its height in units.
class Label : public Drawable {
public:
    std::string text;
    float font = 0.4f;
    std::string align = "centre middle";
    // Lines break at this width; 0 never.
    float width = 0;
    float outline = 0;
    Colour outlineColour = Palette::Ink;
    // The room that the text needs, in units.
    Vec2 PreferredSize() const;

    MORE_FIELDS(Drawable, text, font, align, width, outline, outlineColour)
};

// Small pictures that fly and fade. The numbers are ranges "low high". In the world they stay behind when the object
// moves on; in the interface they go with their element, draw above it, and all sizes count in pixels.
class Particles : public Drawable {
public:
    std::string picture = "spark";
    // A burst at the start, then so many a second for `seconds` (below 0: without end).
    int burst = 12;
    float rate = 0, seconds = 0;
    Vec2 life{0.4f, 0.8f}, speed{1, 2}, size{0.1f, 0.2f}, spin{0, 0};
    // Directions in degrees, and the disc in which they are born.
    Vec2 angle{0, 360};
    float radius = 0;
    float gravity = 0, drag = 0;
    // Size, opacity and colour at the end of a life, as factors of those at its start.
    float endSize = 0, endAlpha = 0;
    Colour endColour;
    // They begin by themselves whenever the object is switched on.
    bool playAtOnce = true;
    // Plays this and all others below its object: one effect may have several layers.
    void Play();
    // Makes no more; those in flight go on.
    void Stop();
    // Also takes away those in flight.
    void Clear();
    // Whether it still makes particles or has any in flight.
    bool IsPlaying() const;
    // Begins anew, and plays if `playAtOnce` is set.
    void Enabled() override;
    // Moves the particles and makes those that are due.
    void LateFrame() override;

    MORE_FIELDS(Drawable, picture, burst, rate, seconds, life, speed, size, spin, angle, radius, gravity, drag, endSize,
                endAlpha, endColour, playAtOnce)

    struct Bit {
        Vec2 place, velocity;
        float age, life, size, angle, spin;
    };
    std::vector<Bit> bits;
    float debt = 0, age = 0;
    bool playing = false;

private:
    // Makes so many particles.
    void Bear(int count);
};

// A band behind a moving object. Switching the object on clears it.
class Trail : public Drawable {
public:
    float seconds = 0.3f, width = 0.1f, endWidth = 0;
    Colour endColour{1, 1, 1, 0};
    // Takes the band away.
    void Clear() { points.clear(); }
    // Begins without a band.
    void Enabled() override { Clear(); }
    // Adds the object's place and drops the points that are too old.
    void LateFrame() override;

    MORE_FIELDS(Drawable, seconds, width, endWidth, endColour)

    struct Point {
        Vec2 place;
        double time;
    };
    std::vector<Point> points;
};

class Line : public Drawable {
public:
    float width = 0.05f, endWidth = -1;
    bool loop = false;
    // Relative to the object, or in the world.
    bool inWorld = true;
    std::vector<Vec2> points;

    MORE_FIELDS(Drawable, width, endWidth, loop, inWorld)
};

// Coloured triangles, in the world or, on an interface element, in its units: charts, ground, light.
class Mesh : public Drawable {
public:
    struct Corner {
        Vec2 place;
        Colour colour;
    };
    std::vector<Corner> corners;
    std::vector<int> triangles;
    // Takes all triangles away.
    void Clear() {
        corners.clear();
        triangles.clear();
    }
    // Three corners in one colour.
    void AddTriangle(Vec2 a, Vec2 b, Vec2 c, Colour colour);

    FIELDS(sorting, order, colour)
};

// Looks at the world, turned by the angle of its object. The first active camera tagged "MainCamera" draws it.
class Camera : public Component {
public:
    // Half the height of what it sees, in units; a screen is 9 to 16.
    float size = 9.6f;
    // Degrees by which it leans back from looking straight down; the flat world then looks lower by their cosine.
    float tilt = 0;
    Colour background = Palette::Paper;
    // Moves towards this object each frame, by the share `pull` in a second's sixtieth; keeps `offset` to it.
    Ref<Object> follow;
    Vec2 offset;
    float pull = 1;
    // Shakes the picture without moving the camera.
    void Shake(float seconds, float strength);
    // The smallest upright area around all that it sees.
    Area View() const;
    // The share of its height that the tilt leaves to the world.
    float Foreshortening() const;

    // The camera that draws the world, or nothing.
    static Ref<Camera> Main();
    // What the main camera shows at a point of the screen: pixels of the canvas, (0, 0) in its lower left corner.
    static Vec2 ScreenToWorld(Vec2 screen);
    // Where the main camera shows a point of the world.
    static Vec2 WorldToScreen(Vec2 world);
    // The point of the canvas over one of the world. Canvas points are world positions of interface elements.
    static Vec2 WorldToCanvas(Vec2 world);
    // The point of the world that lies under one of the canvas.
    static Vec2 CanvasToWorld(Vec2 canvas);
    // The point of the canvas at one of the screen.
    static Vec2 ScreenToCanvas(Vec2 screen);

    // Follows and shakes.
    void LateFrame() override;
    FIELDS(size, tilt, background, follow, offset, pull)

    // What the renderer adds to the camera's place in this frame.
    Vec2 shakeOffset;

private:
    float shakeLeft = 0, shakeSeconds = 0, shakeStrength = 0;
};

// Lets the player drag, pinch, turn and tilt the camera on its object, within bounds.
class TouchCamera : public Component {
public:
    // While it is set no touch camera reacts to anything.
    static bool frozen;
    bool drags = true, pinches = true;
    // Two fingers turn it by circling each other, and tilt it by going up or down side by side.
    bool turns = false, tilts = false;
    float nearest = 3, farthest = 12;
    // Where the camera's middle may go; no bounds when both are equal.
    Vec2 low, high;
    // Keeps the world under the finger that holds it, and under the middle of two.
    void Frame() override;

    FIELDS(drags, pinches, turns, tilts, nearest, farthest, low, high)

private:
    // How many fingers hold the camera, the point between them, and the way from the first to the second.
    struct Hold {
        size_t fingers = 0;
        Vec2 middle, apart;
    };

    // The hold of the fingers that no interface element has taken.
    static Hold HoldNow();
    // Zooms, turns and tilts by what two fingers have done since the last frame.
    void FollowTwoFingers(const Ref<Camera> &camera, const Hold &now);

    Hold last;
    // The point of the world that stays under the hold.
    Vec2 grip;
};
