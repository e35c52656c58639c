// Bodies that move and push, and colliders that touch.
#pragma once

#include <memory>
#include <span>
#include <vector>

#include "engine/object.h"

// Gives an object, with all colliders on it and below it, a place in the physics.
class Body : public Component {
public:
    // Dynamic bodies are pushed; kinematic ones only move as they are told. Both touch triggers of every kind.
    enum class Kind { Dynamic, Kinematic, Static };
    Kind kind = Kind::Dynamic;
    float gravity = 0, mass = 1, drag = 0;
    // Colliding turns it unless this is set.
    bool upright = true;

    Vec2 Velocity() const;
    void SetVelocity(Vec2 velocity);
    void SetKind(Kind kind);
    // Over time, or as one blow.
    void AddForce(Vec2 force);
    void AddImpulse(Vec2 impulse);
    // Gets there in the next physics step, touching what is on the way.
    void MoveTo(Vec2 place);
    void Created() override;
    void Enabled() override;
    void Disabled() override;

    FIELDS(kind, gravity, mass, drag, upright)

    struct State;
    std::shared_ptr<State> state;
};
constexpr std::string_view EnumSource(Body::Kind) { return "Dynamic, Kinematic, Static"; }

class Collider : public Component {
public:
    // A trigger reports and does not push. Switching ends its contacts and begins new ones.
    bool trigger = false;
    Vec2 offset;
    // Any of these may be changed at run time.
    void SetTrigger(bool value);
    void SetOffset(Vec2 value);
    const std::string &Tag() const { return object->tag; }
    // In the world.
    virtual Area Bounds() const = 0;
    bool Contains(Vec2 point) const;
    void Enabled() override;
    void Disabled() override;

    FIELDS(trigger, offset)

    struct State;
    std::shared_ptr<State> state;
};

class Box : public Collider {
public:
    Vec2 size{1, 1};
    void SetSize(Vec2 value);
    Area Bounds() const override;
    MORE_FIELDS(Collider, size)
};

class Circle : public Collider {
public:
    float radius = 0.5f;
    void SetRadius(float value);
    Area Bounds() const override;
    MORE_FIELDS(Collider, radius)
};

struct Hit {
    Ref<Collider> collider;
    Vec2 point, normal;
    float distance = 0;
    explicit operator bool() const { return bool(collider); }
};

namespace Physics {
// Layers are 0 to 31; a mask has one bit for each.
constexpr uint32_t AllLayers = ~0u;
constexpr uint32_t Mask(std::initializer_list<int> layers) {
    uint32_t mask = 0;
    for (int layer : layers) mask |= 1u << layer;
    return mask;
}
void SetCollides(int layerA, int layerB, bool collides);

// The first collider that a ray meets, triggers included. It passes the caster's own colliders; any other that
// contains its origin counts, at distance 0. What was placed in this frame is seen.
Hit Ray(Vec2 origin, Vec2 direction, float distance, uint32_t mask = AllLayers, const Ref<Object> &caster = {});
// All of them, nearest first.
std::vector<Hit> RayAll(Vec2 origin, Vec2 direction, float distance, uint32_t mask = AllLayers, const Ref<Object> &caster = {});
// Colliders at a point, the topmost in drawing order first.
std::vector<Ref<Collider>> Pick(Vec2 point, uint32_t mask = AllLayers);
// Fills the result in a stable order and says how many there are, at most its size.
int OverlapCircle(Vec2 centre, float radius, std::span<Ref<Collider>> result, uint32_t mask = AllLayers);
int OverlapBox(Vec2 centre, Vec2 size, std::span<Ref<Collider>> result, uint32_t mask = AllLayers);
}  // namespace Physics
