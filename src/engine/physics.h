// Bodies that move and push, and colliders that touch.
#pragma once

#include <span>
#include <vector>

#include "engine/object.h"

class b2Body;
class b2Fixture;
class PhysicsWorld;

// Gives an object, with all colliders on it and below it, a place in the physics. Whoever moves the object by its place
// moves the body.
class Body : public Component {
public:
    // Dynamic bodies are pushed; kinematic ones only move as they are told. Both touch triggers of every kind.
    enum class Kind { Dynamic, Kinematic, Static };
    Kind kind = Kind::Dynamic;
    float gravity = 0, mass = 1, drag = 0;
    // Colliding turns it unless this is set.
    bool upright = true;

    // Its speed in units a second.
    Vec2 Velocity() const;
    // Sets that; a body that is switched off keeps it for its start.
    void SetVelocity(Vec2 velocity);
    // Changes its kind at once.
    void SetKind(Kind kind);
    // Pushes it over the next physics step.
    void AddForce(Vec2 force);
    // Pushes it with one blow.
    void AddImpulse(Vec2 impulse);
    // Gets there in the next physics step, pushing what is on the way; its velocity stays what it was.
    void MoveTo(Vec2 place);
    // Registers with the physics world.
    void Enabled() override;
    // Leaves it.
    void Disabled() override;
    // Follows its object.
    void PlaceChanged() override;

    FIELDS(kind, gravity, mass, drag, upright)

private:
    friend PhysicsWorld;
    b2Body *physicsBody = nullptr;
    std::vector<Collider *> colliders;
    int slot = -1;
    // Where the object and the physics body were when they last agreed.
    Vec2 place, physicsPlace;
    float angle = 0, physicsAngle = 0;
    // What the physics body was made with.
    Kind madeKind = Kind::Dynamic;
    float madeMass = 0;
    bool madeUpright = true;
    // Given while it was switched off, or to be restored after a MoveTo.
    Vec2 velocity, goal;
    bool moves = false;
};
// The names of the kinds, for templates.
constexpr std::string_view EnumSource(Body::Kind) { return "Dynamic, Kinematic, Static"; }

// Reports to the components of its own object and of the object with the body that it belongs to. A collider without a
// body is a wall, which may still be moved by its place.
class Collider : public Component {
public:
    // A trigger reports and does not push. Like the sizes, these may be changed at run time.
    bool trigger = false;
    Vec2 offset;
    // Makes it a trigger or solid, which ends its contacts and begins new ones.
    void SetTrigger(bool value);
    // Moves it against its object.
    void SetOffset(Vec2 value);
    // The tag of its object.
    const std::string &Tag() const { return object->tag; }
    // The upright box around it in the world.
    Area Bounds() const;
    // Whether a point of the world lies in it.
    bool Contains(Vec2 point) const;
    // Registers with the physics world at the next step or query.
    void Enabled() override;
    // Leaves it, which ends its contacts.
    void Disabled() override;
    // Follows its object.
    void PlaceChanged() override;

    FIELDS(trigger, offset)

protected:
    friend PhysicsWorld;
    // Half its width and height. A circle has its radius and 0.
    virtual Vec2 Half() const = 0;
    // Tells the physics of a new size or offset.
    void Reshape();

private:
    // How it lies in the space of its physics body.
    struct Outline {
        Vec2 centre, half;
        float angle = 0;
        bool operator==(const Outline &) const = default;
    };
    b2Fixture *fixture = nullptr;
    // The body that it belongs to, if any. Its own physics body carries a wall, and a trigger of a body that is never
    // pushed.
    Body *body = nullptr;
    b2Body *physicsBody = nullptr;
    Outline outline, seen;
    int slot = -1;
    // What the fixture was made with.
    int madeLayer = 0;
    bool madeTrigger = false;
    Vec2 madeOffset, madeHalf;
    // When it was switched on, against others; and how often any object had got another parent.
    unsigned age = 0, regrafts = 0;
};

class Box : public Collider {
public:
    Vec2 size{1, 1};
    // Changes its size; contacts that last go on.
    void SetSize(Vec2 value) {
        size = value;
        Reshape();
    }
    MORE_FIELDS(Collider, size)

protected:
    Vec2 Half() const override { return size / 2; }
};

class Circle : public Collider {
public:
    float radius = 0.5f;
    // Changes its radius; contacts that last go on.
    void SetRadius(float value) {
        radius = value;
        Reshape();
    }
    MORE_FIELDS(Collider, radius)

protected:
    Vec2 Half() const override { return {radius, 0}; }
};

struct Hit {
    Ref<Collider> collider;
    Vec2 point, normal;
    float distance = 0;
    // Whether anything was hit.
    explicit operator bool() const { return bool(collider); }
};

namespace Physics {
// Layers are 0 to 31; a mask has one bit for each.
constexpr uint32_t AllLayers = ~0u;
// The mask of some layers.
constexpr uint32_t Mask(std::initializer_list<int> layers) {
    uint32_t mask = 0;
    for (int layer : layers) mask |= 1u << layer;
    return mask;
}
// Whether colliders of two layers touch each other at all. They do unless this was said.
void SetCollides(int layerA, int layerB, bool collides);

// The first collider that a ray meets, triggers included. It passes the caster's own colliders; any other that
// contains its origin counts, at distance 0. What was placed in this frame is seen. The distance may be without end.
Hit Ray(Vec2 origin, Vec2 direction, float distance, uint32_t mask = AllLayers, const Ref<Object> &caster = {});
// All of them, nearest first.
std::vector<Hit> RayAll(Vec2 origin, Vec2 direction, float distance, uint32_t mask = AllLayers,
                        const Ref<Object> &caster = {});
// Colliders at a point, the topmost in drawing order first.
std::vector<Ref<Collider>> Pick(Vec2 point, uint32_t mask = AllLayers);
// Fills the result in a stable order, those first that were switched on first, and says how many there are, at most its
// size.
int OverlapCircle(Vec2 centre, float radius, std::span<Ref<Collider>> result, uint32_t mask = AllLayers);
}  // namespace Physics
