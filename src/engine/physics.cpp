// Box2D does the pushing; this file keeps physics bodies and objects in agreement and tells components of contacts.
//
// Box2D reports a contact only where one of the two physics bodies is dynamic. So every trigger is part of a dynamic
// physics body: that of its body, or, where that is never pushed, a weightless one of its own that follows the object.
#include "engine/physics.h"

#include <box2d/box2d.h>

#include <algorithm>
#include <tuple>

#include "engine/crowd.h"
#include "engine/draw.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/rect.h"

COMPONENT(Body);
COMPONENT(Box);
COMPONENT(Circle);

Object &Contact::Other() const { return otherBody ? *otherBody : *other.object; }

namespace {

// A mask has one bit for each layer.
constexpr int LayerCount = 32, LastLayer = LayerCount - 1;

constexpr float Gravity = -9.81f, Friction = 0.2f;
// Box2D takes no shapes without an extent.
constexpr float Smallest = 0.001f;
// Where colliders wait whose place cannot be told.
constexpr float Nowhere = 1e6f;
// No ray goes farther: beyond that its numbers would be too coarse to tell neighbours apart.
constexpr float LongestRay = 1000;

// A vector as Box2D takes it, and back.
b2Vec2 ToBox2D(Vec2 v) { return {v.x, v.y}; }
Vec2 FromBox2D(b2Vec2 v) { return {v.x, v.y}; }
// Whether both parts are proper numbers.
bool Finite(Vec2 v) { return std::isfinite(v.x) && std::isfinite(v.y); }
// The collider that a fixture stands for.
Collider &Owner(const b2Fixture &fixture) {
    return *reinterpret_cast<Collider *>(const_cast<b2Fixture &>(fixture).GetUserData().pointer);
}
// The bit of an object's layer in a mask.
uint32_t LayerBit(const Object &object) { return 1u << (object.layer & LastLayer); }

// Box2D's type for a kind of body.
b2BodyType Box2DType(Body::Kind kind) {
    if (kind == Body::Kind::Static) return b2_staticBody;
    return kind == Body::Kind::Kinematic ? b2_kinematicBody : b2_dynamicBody;
}

// What a handle pointed to as long as the memory stands, also if it was destroyed in this frame.
Object *Reach(const Ref<Object> &ref) {
    return ref.target && Life::slots[ref.slot].generation == ref.generation ? ref.target : nullptr;
}

// Calls back with every fixture whose surroundings meet an area.
template <class Visit> void Query(const b2World &world, const b2AABB &area, const Visit &visit) {
    struct Callback : b2QueryCallback {
        const Visit &visit;
        explicit Callback(const Visit &visit) : visit(visit) {}
        bool ReportFixture(b2Fixture *fixture) override {
            visit(*fixture);
            return true;
        }
    } callback(visit);
    world.QueryAABB(&callback, area);
}

// Calls back with every fixture that a line enters. The answer is the part of the line that counts from now on, or -1.
template <class Visit> void Cast(const b2World &world, b2Vec2 start, b2Vec2 end, const Visit &visit) {
    struct Callback : b2RayCastCallback {
        const Visit &visit;
        explicit Callback(const Visit &visit) : visit(visit) {}
        float ReportFixture(b2Fixture *fixture, const b2Vec2 &point, const b2Vec2 &normal, float fraction) override {
            return visit(*fixture, FromBox2D(point), FromBox2D(normal), fraction);
        }
    } callback(visit);
    world.RayCast(&callback, start, end);
}

}  // namespace

class PhysicsWorld : b2ContactListener, b2ContactFilter {
public:
    // The one physics world.
    static PhysicsWorld &Get() {
        static auto *world = new PhysicsWorld;
        return *world;
    }

    void Step(float seconds);
    // Takes over what was made and moved since the last time.
    void Sync();

    void Add(Body &body);
    void Remove(Body &body);
    void Follow(Body &body);
    void Apply(Body &body);
    void Add(Collider &collider);
    void Remove(Collider &collider);
    void Follow(Collider &collider);
    void Renew(Collider &collider);
    static Collider::Outline Lay(const Collider &collider, const Object *above);
    static Body *BodyAbove(const Object &object);

    // Sets whether two layers touch.
    void SetCollides(int layerA, int layerB, bool collides);
    // Lets the triggers of a layer pass each other unreported.
    void SetCrowd(int layer);
    // Lets all layers touch.
    void CollideAll();
    template <class Meet>
    void CastRay(Vec2 origin, Vec2 direction, float distance, uint32_t mask, const Ref<Object> &caster,
                 const Meet &meet);
    const std::vector<Collider *> &Overlapping(const b2Shape &shape, Vec2 centre, uint32_t mask);
    // Whether the first was switched on before the second.
    static bool Older(const Collider *a, const Collider *b) { return a->age < b->age; }

private:
    struct Event {
        Collider *a, *b;
        // The objects with the bodies that the two belong to.
        Ref<Object> bodyA, bodyB;
        const b2Contact *contact;
        bool trigger, enter, done = false;
    };
    // A beginning contact that is being told right now.
    struct Telling {
        const Event &event;
        Telling *outer;
        bool ended = false;
    };

    // A world in which all layers touch.
    PhysicsWorld();
    // Notes a beginning, to be told after the step.
    void BeginContact(b2Contact *contact) override { events.push_back(Describe(*contact, true)); }
    void EndContact(b2Contact *contact) override;
    bool ShouldCollide(b2Fixture *fixtureA, b2Fixture *fixtureB) override;
    static Event Describe(b2Contact &contact, bool enter);

    void Attach(Collider &collider);
    void MakeOwnPhysicsBody(Collider &collider);
    void Release(Collider &collider);
    void SetMass(Body &body);
    void ChangeKind(Body &body);
    void Wake(b2Body &physicsBody);
    void WatchCanvas(Component &component);
    void CheckFields();
    void Refilter();
    void Begin(Body &body, float seconds);
    void Finish(Body &body);

    void GatherStays();
    void TellContacts();
    void Tell(const Event &event);
    static void Tell(const Event &event, bool toA, ComponentClass::Hook hook);
    static void Call(Object &object, ComponentClass::Hook hook, const Contact &contact);
    static bool Hears(const Collider &collider, unsigned hooks);

    b2World world{{0, Gravity}};
    std::vector<Body *> bodies;
    std::vector<Collider *> colliders;
    std::vector<Ref<Collider>> newcomers;
    // On interface elements, which move with their parents' sizes: polled every time.
    std::vector<Ref<Component>> onCanvas;
    uint32_t collides[LayerCount], crowds = 0;
    unsigned age = 0;

    std::vector<Event> events, stays;
    size_t nextEvent = 0;
    Telling *telling = nullptr;
    std::vector<const b2Contact *> begun;
    std::vector<Collider *> found;
};

PhysicsWorld::PhysicsWorld() {
    CollideAll();
    world.SetContactListener(this);
    world.SetContactFilter(this);
}

// ---- Where things lie

// A collider's outline in the space of the body above it, or in the world.
Collider::Outline PhysicsWorld::Lay(const Collider &collider, const Object *above) {
    Vec2 centre = collider.offset, right{1, 0}, up{0, 1};
    for (const Object *object = collider.object; object != above; object = object->Parent().target) {
        const Vec2 scale = object->LocalScale();
        const float angle = object->LocalAngle();
        centre = Turn(centre * scale, angle) + object->LocalPosition();
        right = Turn(right * scale, angle);
        up = Turn(up * scale, angle);
    }
    if (above) {
        const Vec2 scale = above->Scale();
        centre = centre * scale;
        right = right * scale;
        up = up * scale;
    }
    const Vec2 half = collider.Half(), stretch{right.Length(), up.Length()};
    if (half.y == 0) return {centre, {std::max(std::abs(half.x) * std::max(stretch.x, stretch.y), Smallest), 0}, 0};
    return {centre,
            {std::max(std::abs(half.x) * stretch.x, Smallest), std::max(std::abs(half.y) * stretch.y, Smallest)},
            right.y == 0 ? 0 : std::atan2(right.y, right.x)};
}

// The nearest body at or above an object that is switched on.
Body *PhysicsWorld::BodyAbove(const Object &object) {
    for (const Object *at = &object; at; at = at->Parent().target)
        for (Component *component : at->Components())
            if (Body *body = dynamic_cast<Body *>(component); body && body->physicsBody) return body;
    return nullptr;
}

namespace {

// Gives a box its outline.
void SetShape(b2PolygonShape &box, Vec2 centre, Vec2 half, float angle) {
    box.SetAsBox(half.x, half.y, ToBox2D(centre), angle);
    // Without the usual skin, so that neighbours in a grid do not touch.
    box.m_radius = 0;
}

// Gives a circle its outline.
void SetShape(b2CircleShape &circle, Vec2 centre, float radius) {
    circle.m_p = ToBox2D(centre);
    circle.m_radius = radius;
}

}  // namespace

// Static physics bodies wake nobody by themselves, and Box2D never compares two that rest.
void PhysicsWorld::Wake(b2Body &physicsBody) {
    if (physicsBody.GetType() != b2_staticBody) return physicsBody.SetAwake(true);
    for (const b2Fixture *fixture = physicsBody.GetFixtureList(); fixture; fixture = fixture->GetNext())
        Query(world, fixture->GetAABB(0), [](b2Fixture &near) {
            if (near.GetBody()->GetType() != b2_staticBody) near.GetBody()->SetAwake(true);
        });
    // And those that it has just left.
    for (const b2ContactEdge *edge = physicsBody.GetContactList(); edge; edge = edge->next) edge->other->SetAwake(true);
}

// ---- Bodies

// Gives a body that was switched on its physics body.
void PhysicsWorld::Add(Body &body) {
    const Object &object = *body.object;
    body.place = object.Position();
    body.angle = object.Angle();
    if (!Finite(body.place) || !std::isfinite(body.angle)) {
        body.place = {};
        body.angle = 0;
    }
    body.madeKind = body.kind;
    body.madeUpright = body.upright;
    b2BodyDef definition;
    definition.type = Box2DType(body.kind);
    definition.position = ToBox2D(body.place);
    definition.angle = Radians(body.angle);
    definition.linearVelocity = ToBox2D(body.velocity);
    definition.fixedRotation = body.upright;
    body.physicsBody = world.CreateBody(&definition);
    body.physicsPlace = body.place;
    body.physicsAngle = definition.angle;
    body.moves = false;
    SetMass(body);
    body.slot = int(bodies.size());
    bodies.push_back(&body);
    WatchCanvas(body);
    // Colliders that stood here before it now belong to it.
    if (body.object->WatchPlace())
        for (const Ref<Collider> &collider : object.GetAllBelow<Collider>())
            if (collider->fixture && BodyAbove(*collider->object) != collider->body) Renew(*collider);
}

// Takes the physics body of a body that was switched off.
void PhysicsWorld::Remove(Body &body) {
    if (!body.physicsBody) return;
    while (!body.colliders.empty()) {
        Collider &collider = *body.colliders.back();
        Release(collider);
        // It stays as a wall unless it is switched off too.
        newcomers.push_back(&collider);
    }
    world.DestroyBody(std::exchange(body.physicsBody, nullptr));
    body.velocity = {};
    bodies[size_t(body.slot)] = bodies.back();
    bodies.back()->slot = body.slot;
    bodies.pop_back();
}

// Puts the physics body where the object was moved. A new place outranks a MoveTo that was given before it.
void PhysicsWorld::Follow(Body &body) {
    if (!body.physicsBody) return;
    const Vec2 place = body.object->Position();
    const float angle = body.object->Angle();
    if ((place == body.place && angle == body.angle) || !Finite(place) || !std::isfinite(angle)) return;
    if (place != body.place) body.moves = false;
    body.place = body.physicsPlace = place;
    body.angle = angle;
    body.physicsAngle = Radians(angle);
    body.physicsBody->SetTransform(ToBox2D(place), body.physicsAngle);
    Wake(*body.physicsBody);
}

// Spreads the mass evenly over the colliders.
void PhysicsWorld::SetMass(Body &body) {
    body.madeMass = body.mass;
    b2MassData data{std::isfinite(body.mass) && body.mass > 0 ? body.mass : 1, {0, 0}, 0};
    if (!body.upright) {
        float whole = 0, inertia = 0;
        b2Vec2 centre{0, 0};
        for (const Collider *collider : body.colliders) {
            if (collider->physicsBody) continue;
            const auto &[middle, half, angle] = collider->outline;
            const bool round = half.y == 0;
            const float area = round ? Pi * half.x * half.x : 4 * half.x * half.y;
            const float own = round ? half.x * half.x / 2 : (half.x * half.x + half.y * half.y) / 3;
            whole += area;
            centre += area * ToBox2D(middle);
            inertia += area * (own + middle.x * middle.x + middle.y * middle.y);
        }
        if (whole > 0) {
            data.center = 1 / whole * centre;
            data.I = data.mass * inertia / whole;
        }
    }
    body.physicsBody->SetMassData(&data);
}

// Makes a body dynamic, kinematic or static; triggers of a dynamic one need no physics body of their own.
void PhysicsWorld::ChangeKind(Body &body) {
    const bool wasPushed = body.madeKind == Body::Kind::Dynamic, isPushed = body.kind == Body::Kind::Dynamic;
    body.madeKind = body.kind;
    body.physicsBody->SetType(Box2DType(body.kind));
    SetMass(body);
    if (wasPushed == isPushed) return;
    for (Collider *collider : std::vector(body.colliders))
        if (collider->madeTrigger) Renew(*collider);
}

// Takes over the fields that have changed.
void PhysicsWorld::Apply(Body &body) {
    b2Body &physicsBody = *body.physicsBody;
    if (body.kind != body.madeKind) ChangeKind(body);
    if (body.upright != body.madeUpright) {
        body.madeUpright = body.upright;
        physicsBody.SetFixedRotation(body.upright);
        SetMass(body);
    }
    if (body.mass != body.madeMass) SetMass(body);
    if (const float gravity = std::isfinite(body.gravity) ? body.gravity : 0;
        physicsBody.GetGravityScale() != gravity) {
        physicsBody.SetGravityScale(gravity);
        physicsBody.SetAwake(true);
    }
    physicsBody.SetLinearDamping(body.drag > 0 && std::isfinite(body.drag) ? body.drag : 0);
}

// Gives a body that is on its way to a place the speed that takes it there in one step.
void PhysicsWorld::Begin(Body &body, float seconds) {
    if (!body.moves) return;
    b2Body &physicsBody = *body.physicsBody;
    const Vec2 way = body.goal - FromBox2D(physicsBody.GetPosition());
    body.velocity = FromBox2D(physicsBody.GetLinearVelocity());
    physicsBody.SetGravityScale(0);
    physicsBody.SetLinearDamping(0);
    // Box2D lets nothing go farther in a step.
    const bool leaps = way.Length() > 0.99f * b2_maxTranslation;
    if (leaps || body.madeKind == Body::Kind::Static) {
        physicsBody.SetLinearVelocity({0, 0});
        physicsBody.SetTransform(ToBox2D(body.goal), physicsBody.GetAngle());
        Wake(physicsBody);
    } else {
        physicsBody.SetLinearVelocity(ToBox2D(way / seconds));
    }
}

// Gives the body's place back to its object, which keeps its depth.
void PhysicsWorld::Finish(Body &body) {
    b2Body &physicsBody = *body.physicsBody;
    if (std::exchange(body.moves, false)) physicsBody.SetLinearVelocity(ToBox2D(std::exchange(body.velocity, {})));
    const Vec2 place = FromBox2D(physicsBody.GetPosition());
    if (place == body.physicsPlace && physicsBody.GetAngle() == body.physicsAngle) return;
    Object &object = *body.object;
    body.physicsPlace = place;
    object.SetPosition({place, object.Position().z});
    // Under a parent the two may differ by a hair; that is no move.
    body.place = object.Position();
    if (physicsBody.GetAngle() == body.physicsAngle) return;
    body.physicsAngle = physicsBody.GetAngle();
    object.SetAngle(Degrees(body.physicsAngle));
    body.angle = object.Angle();
}

// ---- Colliders

// Notes a collider that was switched on. It gets its physics body at the next step or query, since its maker still
// places it.
void PhysicsWorld::Add(Collider &collider) {
    collider.age = ++age;
    newcomers.push_back(&collider);
}

// Puts a collider into the physics, on the physics body of its body or on one of its own.
void PhysicsWorld::Attach(Collider &collider) {
    Object &object = *collider.object;
    collider.regrafts = World::Get().regrafts;
    collider.madeTrigger = collider.trigger;
    collider.madeLayer = object.layer;
    collider.madeOffset = collider.offset;
    collider.madeHalf = collider.Half();
    collider.body = BodyAbove(object);
    Body *body = collider.body;
    const bool rides = body && (!collider.trigger || body->madeKind == Body::Kind::Dynamic);
    collider.outline = Lay(collider, rides ? body->object : nullptr);
    if (!Finite(collider.outline.centre) || !Finite(collider.outline.half)) {
        Log::WarnOnce(object.name + ": a collider has no proper place or size");
        const bool round = collider.outline.half.y == 0;
        collider.outline = {{Nowhere, Nowhere}, {Smallest, round ? 0 : Smallest}, 0};
    }
    if (!rides) MakeOwnPhysicsBody(collider);

    b2PolygonShape box;
    b2CircleShape circle;
    const auto &[centre, half, angle] = collider.outline;
    b2FixtureDef fixture;
    if (half.y == 0) {
        SetShape(circle, centre, half.x);
        fixture.shape = &circle;
    } else {
        SetShape(box, centre, half, angle);
        fixture.shape = &box;
    }
    fixture.isSensor = collider.trigger;
    fixture.friction = Friction;
    fixture.userData.pointer = reinterpret_cast<uintptr_t>(&collider);
    b2Body &physicsBody = rides ? *body->physicsBody : *collider.physicsBody;
    collider.fixture = physicsBody.CreateFixture(&fixture);
    Wake(physicsBody);

    if (body) body->colliders.push_back(&collider);
    if (rides && !body->upright) SetMass(*body);
    collider.slot = int(colliders.size());
    colliders.push_back(&collider);
    object.WatchPlace();
    WatchCanvas(collider);
}

// A wall, or a trigger that follows what is never pushed, has a physics body to itself.
void PhysicsWorld::MakeOwnPhysicsBody(Collider &collider) {
    collider.seen = collider.outline;
    b2BodyDef definition;
    definition.type = collider.trigger ? b2_dynamicBody : b2_staticBody;
    definition.position = ToBox2D(collider.seen.centre);
    definition.angle = collider.seen.angle;
    definition.gravityScale = 0;
    definition.fixedRotation = true;
    collider.physicsBody = world.CreateBody(&definition);
    collider.outline = {{}, collider.seen.half, 0};
}

// Takes a collider out of the physics, which ends its contacts.
void PhysicsWorld::Release(Collider &collider) {
    if (!collider.fixture) return;
    if (collider.physicsBody) {
        world.DestroyBody(collider.physicsBody);
    } else {
        collider.body->physicsBody->DestroyFixture(collider.fixture);
        SetMass(*collider.body);
    }
    if (collider.body) std::erase(collider.body->colliders, &collider);
    collider.fixture = nullptr;
    collider.physicsBody = nullptr;
    collider.body = nullptr;
    colliders[size_t(collider.slot)] = colliders.back();
    colliders.back()->slot = collider.slot;
    colliders.pop_back();
}

// Ends all contacts; what still touches begins anew in the next step.
void PhysicsWorld::Renew(Collider &collider) {
    Release(collider);
    Attach(collider);
}

// Brings place and size in line with the object; contacts that last go on.
void PhysicsWorld::Follow(Collider &collider) {
    if (!collider.fixture) return;
    if (collider.regrafts != World::Get().regrafts) {
        collider.regrafts = World::Get().regrafts;
        const bool sure = collider.body && collider.body->object == collider.object;
        if (!sure && BodyAbove(*collider.object) != collider.body) return Renew(collider);
    }
    collider.madeOffset = collider.offset;
    collider.madeHalf = collider.Half();
    const Collider::Outline now = Lay(collider, collider.physicsBody ? nullptr : collider.body->object);
    if (now == (collider.physicsBody ? collider.seen : collider.outline)) return;
    if (!Finite(now.centre) || !Finite(now.half)) return;

    Collider::Outline outline = now;
    if (collider.physicsBody) {
        collider.seen = now;
        outline = {{}, now.half, 0};
    }
    if (outline != collider.outline) {
        collider.outline = outline;
        b2Shape &shape = *collider.fixture->GetShape();
        if (outline.half.y == 0) SetShape(static_cast<b2CircleShape &>(shape), outline.centre, outline.half.x);
        else SetShape(static_cast<b2PolygonShape &>(shape), outline.centre, outline.half, outline.angle);
    }
    // Also tells Box2D of the new shape.
    b2Body &physicsBody = *collider.fixture->GetBody();
    if (collider.physicsBody) physicsBody.SetTransform(ToBox2D(now.centre), now.angle);
    else physicsBody.SetTransform(physicsBody.GetPosition(), physicsBody.GetAngle());
    Wake(physicsBody);
}

// Lists a component to be polled at every step if it stands on an interface element.
void PhysicsWorld::WatchCanvas(Component &component) {
    if (OnCanvas(*component.object) && std::find(onCanvas.begin(), onCanvas.end(), &component) == onCanvas.end())
        onCanvas.push_back(&component);
}

void PhysicsWorld::Sync() {
    World::Get().TellMoved();
    for (size_t i = 0; i < onCanvas.size();) {
        Component *component = onCanvas[i].Live();
        if (component && component->IsRunning()) {
            component->PlaceChanged();
            ++i;
        } else {
            onCanvas[i] = onCanvas.back();
            onCanvas.pop_back();
        }
    }
    for (size_t i = 0; i < newcomers.size(); ++i)
        if (Collider *collider = newcomers[i].Live(); collider && collider->IsRunning() && !collider->fixture)
            Attach(*collider);
    newcomers.clear();
}

// Finds what games have changed in plain fields.
void PhysicsWorld::CheckFields() {
    for (Body *body : bodies) Apply(*body);
    for (size_t i = 0; i < colliders.size();) {
        Collider &collider = *colliders[i];
        if (collider.trigger != collider.madeTrigger) {
            // Another one takes its number.
            Renew(collider);
            continue;
        }
        ++i;
        if (collider.offset != collider.madeOffset || collider.Half() != collider.madeHalf) Follow(collider);
        if (collider.object->layer != collider.madeLayer) {
            collider.madeLayer = collider.object->layer;
            collider.fixture->Refilter();
            Wake(*collider.fixture->GetBody());
        }
    }
}

// ---- Contacts

// Whether two colliders may touch at all.
bool PhysicsWorld::ShouldCollide(b2Fixture *fixtureA, b2Fixture *fixtureB) {
    const Collider &a = Owner(*fixtureA), &b = Owner(*fixtureB);
    if (!(collides[a.object->layer & LastLayer] & LayerBit(*b.object))) return false;
    const bool isCrowd = crowds & LayerBit(*a.object) & LayerBit(*b.object);
    if (isCrowd && (fixtureA->IsSensor() || fixtureB->IsSensor())) return false;
    // The parts of one thing do not touch each other.
    if (a.body || b.body) return a.body != b.body;
    return !a.object->IsUnder(b.object) && !b.object->IsUnder(a.object);
}

void PhysicsWorld::SetCollides(int layerA, int layerB, bool value) {
    const auto set = [value](uint32_t &mask, int layer) {
        const uint32_t bit = 1u << (layer & LastLayer);
        mask = value ? mask | bit : mask & ~bit;
    };
    set(collides[layerA & LastLayer], layerB);
    set(collides[layerB & LastLayer], layerA);
    Refilter();
}

void PhysicsWorld::SetCrowd(int layer) {
    crowds |= 1u << (layer & LastLayer);
    Refilter();
}

void PhysicsWorld::CollideAll() {
    crowds = 0;
    std::fill(std::begin(collides), std::end(collides), ~0u);
    Refilter();
}

// Holds all contacts against the collision table again.
void PhysicsWorld::Refilter() {
    for (Collider *collider : colliders) {
        collider->fixture->Refilter();
        collider->fixture->GetBody()->SetAwake(true);
    }
}

// A contact with all that its telling needs, also when a side is gone by then.
PhysicsWorld::Event PhysicsWorld::Describe(b2Contact &contact, bool enter) {
    Collider &a = Owner(*contact.GetFixtureA()), &b = Owner(*contact.GetFixtureB());
    const auto body = [](const Collider &collider) {
        return collider.body ? Ref<Object>(collider.body->object) : Ref<Object>();
    };
    const bool trigger = contact.GetFixtureA()->IsSensor() || contact.GetFixtureB()->IsSensor();
    return {&a, &b, body(a), body(b), &contact, trigger, enter};
}

// Notes an end, in the right order with a beginning that is still being told.
void PhysicsWorld::EndContact(b2Contact *contact) {
    if (!world.IsLocked()) {
        const auto same = [contact, a = &Owner(*contact->GetFixtureA())](const Event &event) {
            return event.enter && event.contact == contact && event.a == a;
        };
        // Both sides hear of the beginning first.
        for (Telling *told = telling; told; told = told->outer)
            if (same(told->event)) return void(told->ended = true);
        // What nobody has heard of yet needs no end.
        for (size_t i = nextEvent; i < events.size(); ++i)
            if (!events[i].done && same(events[i])) return void(events[i].done = true);
    }
    events.push_back(Describe(*contact, false));
}

// Switched off or destroyed: who touched it hears of the end now, while it can still be reached.
void PhysicsWorld::Remove(Collider &collider) {
    Release(collider);
    for (size_t i = nextEvent; i < events.size(); ++i) {
        if (events[i].done || events[i].enter || (events[i].a != &collider && events[i].b != &collider)) continue;
        events[i].done = true;
        Tell(Event(events[i]));
    }
}

// Whether any component that a collider reports to has one of these hooks.
bool PhysicsWorld::Hears(const Collider &collider, unsigned hooks) {
    for (const Component *component : collider.object->Components())
        if (component->type->hooks & hooks) return true;
    if (collider.body && collider.body->object != collider.object)
        for (const Component *component : collider.body->object->Components())
            if (component->type->hooks & hooks) return true;
    return false;
}

// Those that touched before this step and still do, where anyone wants to know.
void PhysicsWorld::GatherStays() {
    begun.clear();
    for (const Event &event : events)
        if (event.enter) begun.push_back(event.contact);
    std::sort(begun.begin(), begun.end());
    for (b2Contact *contact = world.GetContactList(); contact; contact = contact->GetNext()) {
        if (!contact->IsTouching()) continue;
        Collider &a = Owner(*contact->GetFixtureA()), &b = Owner(*contact->GetFixtureB());
        if (!Hears(a, ComponentClass::ContactStay) && !Hears(b, ComponentClass::ContactStay)) continue;
        if (!std::binary_search(begun.begin(), begun.end(), contact)) stays.push_back(Describe(*contact, false));
    }
}

// Calls the hooks of everything that was gathered. They may make and destroy what they like.
void PhysicsWorld::TellContacts() {
    for (nextEvent = 0; nextEvent < events.size();) {
        const Event event = events[nextEvent++];
        if (!event.done) Tell(event);
    }
    events.clear();
    nextEvent = 0;
    for (size_t i = 0; i < stays.size(); ++i)
        for (const bool toA : {true, false})
            // One of them may have been switched off meanwhile.
            if (stays[i].a->fixture && stays[i].b->fixture) Tell(Event(stays[i]), toA, ComponentClass::ContactStay);
    stays.clear();
}

// Tells both sides of a beginning or an end.
void PhysicsWorld::Tell(const Event &event) {
    const auto hook = event.enter ? ComponentClass::ContactEnter : ComponentClass::ContactExit;
    Telling now{event, telling};
    if (event.enter) telling = &now;
    Tell(event, true, hook);
    Tell(event, false, hook);
    if (event.enter) telling = now.outer;
    if (!now.ended) return;
    Event end = event;
    end.enter = false;
    Tell(end);
}

// Tells one side: its own object, then that of its body.
void PhysicsWorld::Tell(const Event &event, bool toA, ComponentClass::Hook hook) {
    Collider &own = toA ? *event.a : *event.b, &other = toA ? *event.b : *event.a;
    const Contact contact{own, other, event.trigger, Reach(toA ? event.bodyB : event.bodyA)};
    Object *body = (toA ? event.bodyA : event.bodyB).Live();
    Call(*own.object, hook, contact);
    if (body && body != own.object) Call(*body, hook, contact);
}

// Runs one hook on the components of an object and logs what they throw.
void PhysicsWorld::Call(Object &object, ComponentClass::Hook hook, const Contact &contact) {
    const std::vector<Component *> &components = object.Components();
    for (size_t i = 0; i < components.size();) {
        Component &component = *components[i];
        // Who was just switched off still hears of the end.
        const bool hears = component.IsRunning() || hook == ComponentClass::ContactExit;
        if (!(component.type->hooks & hook) || !hears || component.IsDestroyed()) {
            ++i;
            continue;
        }
        Log::Guard(object.name, [&] {
            if (hook == ComponentClass::ContactEnter) component.ContactEnter(contact);
            else if (hook == ComponentClass::ContactStay) component.ContactStay(contact);
            else component.ContactExit(contact);
        });
        // A hook may add components, or take this one away.
        if (i < components.size() && components[i] == &component) ++i;
    }
}

// One step: what games changed, the pushing, places back to the objects, and then the hooks.
void PhysicsWorld::Step(float seconds) {
    CheckFields();
    Sync();
    for (Body *body : bodies) Begin(*body, seconds);
    world.Step(seconds, 8, 3);
    for (Body *body : bodies) Finish(*body);
    GatherStays();
    TellContacts();
}

void Physics::SetCrowd(int layer) { PhysicsWorld::Get().SetCrowd(layer); }

void ResetCollisionTable() { PhysicsWorld::Get().CollideAll(); }

void Stages::Physics(float seconds) { PhysicsWorld::Get().Step(seconds); }

// ---- Queries

// Calls back with every collider on the way, and the part of the way up to which the ray goes on.
template <class Meet>
void PhysicsWorld::CastRay(Vec2 origin, Vec2 direction, float distance, uint32_t mask, const Ref<Object> &caster,
                           const Meet &meet) {
    if (!Finite(origin) || !Finite(direction) || !(distance >= 0)) return;
    distance = std::min(distance, LongestRay);
    Sync();
    const Body *body = caster ? BodyAbove(*caster) : nullptr;
    const auto counts = [&](const Collider &collider) {
        if (!(mask & LayerBit(*collider.object))) return false;
        return !caster || ((!body || collider.body != body) && !collider.object->IsUnder(caster));
    };
    const b2Vec2 start = ToBox2D(origin);
    Query(world, {start, start}, [&](b2Fixture &fixture) {
        if (counts(Owner(fixture)) && fixture.TestPoint(start)) meet(Owner(fixture), origin, -direction, 0.f);
    });

    const auto pass = [&](b2Fixture &fixture, Vec2 point, Vec2 normal, float fraction) {
        if (!counts(Owner(fixture)) || fixture.TestPoint(start)) return -1.f;
        return std::min(1.f, meet(Owner(fixture), point, normal, fraction * distance) / distance);
    };
    const b2Vec2 end = start + distance * ToBox2D(direction);
    if ((end - start).LengthSquared() > 0) Cast(world, start, end, pass);
}

// Every collider that a shape meets, in the order in which they were switched on. Valid until the next call.
const std::vector<Collider *> &PhysicsWorld::Overlapping(const b2Shape &shape, Vec2 centre, uint32_t mask) {
    found.clear();
    if (!Finite(centre)) return found;
    Sync();
    const b2Transform place(ToBox2D(centre), b2Rot(0));
    b2AABB area;
    shape.ComputeAABB(&area, place, 0);
    Query(world, area, [&](b2Fixture &fixture) {
        Collider &collider = Owner(fixture);
        if (mask & LayerBit(*collider.object) &&
            b2TestOverlap(&shape, 0, fixture.GetShape(), 0, place, fixture.GetBody()->GetTransform()))
            found.push_back(&collider);
    });
    std::sort(found.begin(), found.end(), Older);
    return found;
}

namespace {

// Where a collider's picture stands in the drawing order: greater is nearer to the eye.
std::tuple<int, int, float> DrawingPlace(const Collider &collider) {
    Ref<Drawable> drawn = collider.object->GetBelow<Drawable>(false);
    if (!drawn) drawn = collider.object->GetAbove<Drawable>();
    const Object *object = drawn ? drawn->object : collider.object;
    std::tuple<int, int, float> place{drawn ? SortingIndex(drawn->sorting) : 0, drawn ? drawn->order : 0,
                                      -object->Position().z};
    for (; object; object = object->Parent().target)
        if (const Ref<SortingGroup> group = object->Get<SortingGroup>())
            place = {SortingIndex(group->sorting), group->order, -object->Position().z};
    return place;
}

}  // namespace

namespace Physics {

void SetCollides(int layerA, int layerB, bool collides) { PhysicsWorld::Get().SetCollides(layerA, layerB, collides); }

Hit Ray(Vec2 origin, Vec2 direction, float distance, uint32_t mask, const Ref<Object> &caster) {
    Hit nearest;
    const auto meet = [&](Collider &collider, Vec2 point, Vec2 normal, float at) {
        const Collider *best = nearest.collider.target;
        if (!best || at < nearest.distance || (at == nearest.distance && PhysicsWorld::Older(&collider, best)))
            nearest = {&collider, point, normal, at};
        return nearest.distance;
    };
    PhysicsWorld::Get().CastRay(origin, direction.Normalised(), distance, mask, caster, meet);
    return nearest;
}

std::vector<Hit> RayAll(Vec2 origin, Vec2 direction, float distance, uint32_t mask, const Ref<Object> &caster) {
    std::vector<Hit> hits;
    const auto meet = [&](Collider &collider, Vec2 point, Vec2 normal, float at) {
        hits.push_back({&collider, point, normal, at});
        return distance;
    };
    PhysicsWorld::Get().CastRay(origin, direction.Normalised(), distance, mask, caster, meet);
    std::sort(hits.begin(), hits.end(), [](const Hit &a, const Hit &b) {
        return a.distance != b.distance ? a.distance < b.distance
                                        : PhysicsWorld::Older(a.collider.target, b.collider.target);
    });
    return hits;
}

std::vector<Ref<Collider>> Pick(Vec2 point, uint32_t mask) {
    b2CircleShape dot;
    dot.m_radius = 0;
    struct Picked {
        std::tuple<int, int, float> place;
        Collider *collider;
    };
    std::vector<Picked> picked;
    for (Collider *collider : PhysicsWorld::Get().Overlapping(dot, point, mask))
        picked.push_back({DrawingPlace(*collider), collider});
    // Of two in the same place the younger is drawn above.
    std::reverse(picked.begin(), picked.end());
    std::stable_sort(picked.begin(), picked.end(), [](const Picked &a, const Picked &b) { return a.place > b.place; });
    std::vector<Ref<Collider>> result;
    for (const Picked &each : picked) result.push_back(each.collider);
    return result;
}

int OverlapCircle(Vec2 centre, float radius, std::span<Ref<Collider>> result, uint32_t mask) {
    b2CircleShape circle;
    circle.m_radius = std::max(radius, 0.f);
    const std::vector<Collider *> &found = PhysicsWorld::Get().Overlapping(circle, centre, mask);
    const size_t count = std::min(found.size(), result.size());
    std::copy_n(found.begin(), count, result.begin());
    return int(count);
}

}  // namespace Physics

// ---- The components

void Body::Enabled() { PhysicsWorld::Get().Add(*this); }
void Body::Disabled() { PhysicsWorld::Get().Remove(*this); }
void Body::PlaceChanged() { PhysicsWorld::Get().Follow(*this); }

Vec2 Body::Velocity() const { return physicsBody ? FromBox2D(physicsBody->GetLinearVelocity()) : velocity; }

void Body::SetVelocity(Vec2 value) {
    if (!Finite(value)) return;
    velocity = value;
    if (physicsBody) physicsBody->SetLinearVelocity(ToBox2D(value));
}

void Body::SetKind(Kind value) {
    kind = value;
    if (physicsBody) PhysicsWorld::Get().Apply(*this);
}

void Body::AddForce(Vec2 force) {
    if (physicsBody && Finite(force)) physicsBody->ApplyForceToCenter(ToBox2D(force), true);
}

void Body::AddImpulse(Vec2 impulse) {
    if (physicsBody && Finite(impulse)) physicsBody->ApplyLinearImpulseToCenter(ToBox2D(impulse), true);
}

void Body::MoveTo(Vec2 place) {
    if (!physicsBody || !Finite(place)) return;
    // A place that was set earlier is taken over now, so that only a later one cancels this move.
    PhysicsWorld::Get().Follow(*this);
    goal = place;
    moves = true;
}

void Collider::Enabled() { PhysicsWorld::Get().Add(*this); }
void Collider::Disabled() { PhysicsWorld::Get().Remove(*this); }
void Collider::PlaceChanged() { PhysicsWorld::Get().Follow(*this); }
void Collider::Reshape() { PhysicsWorld::Get().Follow(*this); }

void Collider::SetTrigger(bool value) {
    if (trigger == value) return;
    trigger = value;
    if (fixture) PhysicsWorld::Get().Renew(*this);
}

void Collider::SetOffset(Vec2 value) {
    offset = value;
    Reshape();
}

bool Collider::Contains(Vec2 point) const {
    const Outline at = PhysicsWorld::Lay(*this, nullptr);
    const Vec2 away = point - at.centre;
    if (at.half.y == 0) return away.Length() <= at.half.x;
    const Vec2 turned = Turn(away, -Degrees(at.angle));
    return std::abs(turned.x) <= at.half.x && std::abs(turned.y) <= at.half.y;
}

Area Collider::Bounds() const {
    const Outline at = PhysicsWorld::Lay(*this, nullptr);
    const float c = std::abs(std::cos(at.angle)), s = std::abs(std::sin(at.angle));
    const Vec2 reach = at.half.y == 0 ? Vec2{at.half.x, at.half.x}
                                      : Vec2{at.half.x * c + at.half.y * s, at.half.x * s + at.half.y * c};
    return {at.centre.x - reach.x, at.centre.y - reach.y, at.centre.x + reach.x, at.centre.y + reach.y};
}
