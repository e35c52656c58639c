/*
 * Checks contacts, bodies, rays, overlaps and picks by placing small scenes, running frames and
 * reading what the components recorded. Disc builds most of the actors, and the Skin on each
 * counts its contact hooks, so enters, exits and touching tell what the physics reported. Changes
 * are made through setters as well as by writing fields plainly, and both must reach the
 * simulation. Queries and the end of a contact are expected to answer at once, whereas new
 * contacts and motion need frames first.
 */
#include <gtest/gtest.h>

#include <array>

#include "engine/crowd.h"
#include "engine/draw.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/physics.h"
#include "engine/rect.h"
#include "engine/time.h"
#include "support/SceneTest.h"

namespace {

void Frames(int count) {
    for (int i = 0; i < count; ++i) World::Get().Frame();
}

// Counts what touches its object or what lies below.
class Skin : public Component {
public:
    void FirstFrame() override { ready = true; }
    void ContactEnter(const Contact &contact) override {
        EXPECT_TRUE(ready) << "the first frame comes before every contact";
        ++enters;
        ++touching;
        last = contact.Other().name;
        // Called last, so the counters are already right when a test's callback destroys something
        // or throws.
        if (onEnter) onEnter(contact);
    }
    void ContactStay(const Contact &) override { ++stays; }
    void ContactExit(const Contact &contact) override {
        ++exits;
        --touching;
        last = contact.Other().name;
    }

    // touching is enters minus exits, so it falls below zero or stays too high when a contact is
    // ended twice or not at all.
    int enters = 0, stays = 0, exits = 0, touching = 0;
    bool ready = false;
    std::string last;
    std::function<void(const Contact &)> onEnter;
};
COMPONENT(Skin);

// Moves its body in every physics step, as most units do.
class Walker : public Component {
public:
    void PhysicsStep() override {
        // The target is worked out anew from the current place in each step, so the walker goes on
        // from wherever it was pushed or put.
        if (!still) Get<Body>()->MoveTo(Position().xy() + speed * Time::Delta());
    }
    Vec2 speed;
    bool still = false;
};
COMPONENT(Walker);

// The order must follow Body::Kind with NoBody in front, since Disc casts the value minus one.
enum class With { NoBody, Dynamic, Kinematic, Static };

// A disc with a radius of half a unit.
Ref<Skin> Disc(std::string_view name, Vec2 place, With with = With::NoBody, bool trigger = false) {
    const Ref<Object> object = NewObject(name);
    object->SetPosition(place);
    object->Add<Circle>()->trigger = trigger;
    if (with != With::NoBody) object->Add<Body>()->SetKind(Body::Kind(int(with) - 1));
    return object->Add<Skin>();
}

TEST(Contacts, EveryPairWithATriggerReportsHoweverItMoves) {
    // Tries all 16 pairs of bodies with three choices of trigger, 48 cases in all. Bit 1 of
    // triggers makes a the trigger, bit 2 makes it b, and 3 makes it both.
    const With all[] = {With::NoBody, With::Dynamic, With::Kinematic, With::Static};
    for (const With moving : all)
        for (const With resting : all)
            for (const int triggers : {1, 2, 3}) {
                // Names the failing case by three digits: 021 is no body moving to a kinematic
                // one, with a as the only trigger.
                SCOPED_TRACE(std::to_string(int(moving)) + std::to_string(int(resting)) + std::to_string(triggers));
                const Ref<Skin> a = Disc("a", {-3, 0}, moving, triggers & 1),
                                b = Disc("b", {3, 0}, resting, triggers & 2);
                // Long enough for everything to rest.
                Frames(90);
                EXPECT_EQ(a->enters + b->enters, 0);
                // The centres are now 0.5 apart and the radii add up to 1, so they overlap. The
                // depth of 7 must survive the move, as physics works on x and y only.
                a->SetPosition({2.5f, 0, 7});
                Frames(3);
                EXPECT_EQ(a->enters, 1);
                EXPECT_EQ(b->enters, 1);
                EXPECT_EQ(a->last, "b");
                Frames(60);
                // Stays must keep coming even when nothing moves any more; 60 frames leave enough
                // margin for a count above 40.
                EXPECT_GT(b->stays, 40);
                EXPECT_EQ(a->enters, 1);
                EXPECT_FLOAT_EQ(a->Position().z, 7);
                a->SetPosition({-3, 0});
                Frames(3);
                EXPECT_EQ(a->exits, 1);
                EXPECT_EQ(b->exits, 1);
                // Both leave before the next case, which would otherwise begin with extra
                // contacts.
                Destroy(a->object);
                Destroy(b->object);
            }
}

TEST(Contacts, AColliderOnAChildReportsToTheBodyAbove) {
    const Ref<Skin> unit = Disc("unit", {0, 0}, With::Kinematic);
    const Ref<Object> arm = NewObject("arm", unit->object), hand = NewObject("hand", arm);
    hand->SetLocalPosition({2, 0});
    const Ref<Box> box = hand->Add<Box>();
    box->SetTrigger(true);
    const Ref<Skin> palm = hand->Add<Skin>();
    const Ref<Skin> other = Disc("other", {2, 0});
    Frames(2);
    // The collider of hand belongs to the body of unit, so both Skins hear of the contact, and the
    // other side sees the object with the body.
    EXPECT_EQ(unit->enters, 1) << "and its own parts do not touch each other";
    EXPECT_EQ(palm->enters, 1);
    EXPECT_EQ(other->last, "unit");
    // Moved by a joint in between, by the body, and taken off.
    arm->SetLocalAngle(90);
    // The turn brings the hand from (2, 0) to (0, 2), away from the other disc.
    Frames(2);
    EXPECT_EQ(unit->touching, 0);
    // With the arm turned up by 2, a unit at (2, -2) puts the hand at (2, 0) again.
    unit->Get<Body>()->MoveTo({2, -2});
    Frames(3);
    EXPECT_EQ(unit->touching, 1);
    // Taken off, the arm keeps its world place, so the hand still lies on the other disc but no
    // longer has a body above it. The contact changes owner: unit hears an exit and palm stays in
    // touch.
    arm->SetParent({});
    Frames(2);
    EXPECT_EQ(unit->touching, 0);
    EXPECT_EQ(palm->touching, 1);
    // Skin sets last on exits too, so the exit from unit must come before the enter of hand.
    EXPECT_EQ(other->last, "hand");
}

TEST(Contacts, SwitchingATriggerEndsThemAndBeginsNewOnes) {
    const Ref<Skin> hero = Disc("hero", {0, 0}, With::Kinematic), monster = Disc("monster", {0.9f, 0}, With::Dynamic);
    Frames(3);
    EXPECT_EQ(hero->enters, 1);
    monster->Get<Collider>()->SetTrigger(true);
    Frames(3);
    // A solid contact and a trigger contact are different ones: the switch ends the first and
    // begins the second.
    EXPECT_EQ(hero->enters, 2);
    EXPECT_EQ(hero->exits, 1);
    monster->Get<Collider>()->SetTrigger(false);
    // Setting the same value again must change nothing, otherwise the exits below would be more
    // than 2.
    monster->Get<Collider>()->SetTrigger(false);
    Frames(3);
    EXPECT_EQ(hero->enters, 3);
    EXPECT_EQ(monster->exits, 2);
    // A field that is set plainly does the same.
    monster->Get<Collider>()->trigger = true;
    monster->Get<Body>()->kind = Body::Kind::Kinematic;
    Frames(3);
    EXPECT_EQ(hero->touching, 1);
    // Only a lower bound, as the change of kind may start the contact anew as well.
    EXPECT_GE(hero->enters, 4);
}

TEST(Contacts, EndAtOnceWhenOneSideGoes) {
    const Ref<Skin> hero = Disc("hero", {0, 0}, With::Kinematic);
    // The four ways for a side to go: its object is destroyed or switched off, its collider is
    // disabled or removed.
    const std::array<std::function<void(Object &)>, 4> ways{
        [](Object &object) { Destroy(&object); }, [](Object &object) { object.SetActive(false); },
        [](Object &object) { object.Get<Collider>()->SetEnabled(false); },
        [](Object &object) { Destroy(object.Get<Collider>()); }};
    for (const With with : {With::NoBody, With::Dynamic})
        for (const auto &way : ways) {
            const Ref<Skin> drop = Disc("drop", {0.5f, 0}, with, true);
            Frames(2);
            EXPECT_EQ(hero->touching, 1);
            way(*drop->object);
            // No frame has run since, so the exit must have come from inside the call.
            EXPECT_EQ(hero->touching, 0);
            EXPECT_EQ(drop->exits, 1);
            // These frames must not report the same end a second time, which would bring touching
            // to -1.
            Frames(2);
            EXPECT_EQ(hero->touching, 0);
        }
}

TEST(Contacts, HooksMayDestroySwitchOffAndMake) {
    // The hero takes drops with two colliders, and each drop only once.
    const Ref<Skin> hero = Disc("hero", {0, 0}, With::Kinematic);
    // Both colliders of the hero lie over each drop, so a drop could be reported twice.
    hero->object->Add<Box>();
    int taken = 0;
    hero->onEnter = [&](const Contact &contact) {
        ++taken;
        // Switching off the collider and destroying its object ends the contact twice over from
        // within its own enter hook, and still only one drop is counted.
        contact.other.SetEnabled(false);
        Destroy(&contact.Other());
        // taken stays far below 100, so the effect is made and switched off again within the hook.
        // Left active, it would lie on the hero and call this hook again.
        Disc("effect", {0, 0}, With::NoBody, true)->object->SetActive(taken > 100);
    };
    std::vector<Ref<Skin>> drops;
    for (int i = 0; i < 5; ++i) drops.push_back(Disc("drop", {0.1f * float(i), 0}, With::NoBody, true));
    // Keeps the drops from touching each other, since they lie only 0.1 apart.
    Physics::SetCollides(3, 3, false);
    for (const Ref<Skin> &drop : drops) drop->object->layer = 3;
    Frames(3);
    EXPECT_EQ(taken, 5);
    EXPECT_EQ(hero->touching, 0);

    // An arrow that ends itself still strikes.
    const Ref<Skin> monster = Disc("monster", {10, 0}, With::Dynamic),
                    arrow = Disc("arrow", {10.5f, 0}, With::Dynamic, true);
    std::string struck;
    // The arrow destroys itself in its own hook, and the monster must still get its enter with a
    // usable arrow, whichever side is called first.
    arrow->onEnter = [&](const Contact &) { Destroy(arrow->object); };
    monster->onEnter = [&](const Contact &contact) {
        struck = contact.Other().name;
        // The error is logged under the monster's name and must not stop the exit that brings
        // touching back to 0.
        throw std::runtime_error("ouch");
    };
    Frames(2);
    EXPECT_EQ(struck, "arrow");
    EXPECT_EQ(monster->touching, 0);
    EXPECT_TRUE(Logged("monster: ouch"));
}

TEST(Contacts, FollowLayersSizesAndScales) {
    Physics::SetCollides(8, 9, false);
    const Ref<Skin> a = Disc("a", {0, 0}, With::Dynamic, true), b = Disc("b", {2, 0});
    a->object->layer = 8;
    b->object->layer = 9;
    const Ref<Circle> circle = a->Get<Circle>();
    // The discs are 2 apart and b has a radius of 0.5, so a touches once its reach passes 1.5.
    // With 1.6 it would, but layers 8 and 9 do not collide. Being a trigger, a is not pushed away
    // by any of this.
    circle->SetRadius(1.6f);
    Frames(3);
    EXPECT_EQ(a->touching, 0);
    b->object->layer = 10;
    Frames(2);
    EXPECT_EQ(a->touching, 1);
    // Gives each change two frames to arrive and names it when the check fails.
    const auto expect = [&](int touching, const char *why) {
        Frames(2);
        EXPECT_EQ(a->touching, touching) << why;
    };
    circle->SetRadius(1.4f);
    expect(0, "radius");
    // The offset brings the centre to 1.8 from b, and 1.4 + 0.5 is 1.9.
    circle->SetOffset({0.2f, 0});
    expect(1, "offset");
    circle->offset = {};
    expect(0, "a field set plainly");
    // The scale makes the radius 1.68, which reaches past 1.5.
    a->object->SetLocalScale({1.2f, 1.2f, 1});
    expect(1, "scale");
    // Back to a radius of 1.4: only the size of the scale counts for it, not the sign, and a z of
    // 0 does no harm.
    a->object->SetLocalScale({-1, 1, 0});
    expect(0, "scale");
    // Mirrored by the scale of -1, this offset points towards b.
    circle->SetOffset({-0.2f, 0});
    expect(1, "a negative scale mirrors");
    a->object->SetLocalScale({0, 0, 0});
    expect(0, "no size at all");
    a->object->SetLocalScale({1, 1, 1});
    Physics::SetCollides(8, 10, false);
    // Large enough to cover b, so only the layers keep them apart.
    circle->SetRadius(5);
    expect(0, "layers");
    EXPECT_EQ(a->enters, a->exits);
}

TEST(Contacts, InACrowdAreOnlyBetweenSolidsOrWithOtherLayers) {
    // In this layer a pair with a trigger is not reported. ghost and neighbour overlap without a
    // contact, while the stranger, which is not in layer 8, does count.
    Physics::SetCrowd(8);
    const Ref<Skin> ghost = Disc("ghost", {0, 0}, With::Dynamic, true);
    const Ref<Skin> neighbour = Disc("neighbour", {0.5f, 0}, With::Dynamic);
    Disc("stranger", {-0.8f, 0}, With::Dynamic, true);
    ghost->object->layer = neighbour->object->layer = 8;
    Frames(3);
    EXPECT_EQ(ghost->enters, 1);
    EXPECT_EQ(ghost->last, "stranger");
    EXPECT_EQ(neighbour->enters, 0);
    // Now both are solid, so they touch and are pushed apart from their distance of 0.5.
    ghost->Get<Circle>()->SetTrigger(false);
    Frames(30);
    EXPECT_EQ(neighbour->enters, 1);
    EXPECT_GT(neighbour->Position().x, 0.7f);
}

TEST(Contacts, ReachInterfaceElementsThatMoveWithTheirParents) {
    const Ref<Object> panel = NewObject("panel"), icon = NewObject("icon", panel);
    const Ref<Rect> whole = panel->Add<Rect>(), corner = icon->Add<Rect>();
    // Ties the icon to the middle of the panel's right edge. A width of 200 puts that edge at x =
    // 100, where the other disc lies, without anyone moving the icon itself.
    corner->anchor = {{1, 0.5f}, {1, 0.5f}};
    icon->Add<Circle>()->trigger = true;
    const Ref<Skin> skin = icon->Add<Skin>();
    Disc("other", {100, 0});
    Frames(2);
    EXPECT_EQ(skin->touching, 0);
    whole->size = {200, 100};
    Frames(2);
    EXPECT_EQ(skin->touching, 1);
}

TEST(Bodies, MoveAsTold) {
    const Ref<Object> cart = NewObject("cart");
    cart->SetPosition({5, 0});
    cart->SetLocalScale({2, 2, 1});
    const Ref<Skin> rider = Disc("rider", {6, 0}, With::Dynamic);
    rider->SetPosition({6, 0, 3});
    rider->object->SetParent(cart);
    const Ref<Body> body = rider->Get<Body>();
    body->SetVelocity({0, 1});
    // A velocity is in world units, so after a second the rider is up by about 1 in spite of the
    // cart's scale of 2.
    Frames(60);
    EXPECT_NEAR(rider->Position().x, 6, 1e-4);
    EXPECT_NEAR(rider->Position().y, 1, 0.03);
    EXPECT_FLOAT_EQ(rider->Position().z, 3);
    // A parent takes it along.
    const float height = rider->Position().y;
    // The cart moves by -5, which takes the rider from 6 to 1 at once and leaves its height
    // exactly as it was.
    cart->SetPosition({0, 0});
    EXPECT_NEAR(rider->Position().x, 1, 1e-4);
    EXPECT_EQ(rider->Position().y, height);
    body->MoveTo({1, 3});
    Frames(2);
    // The velocity of 1 carries on after the move, so up to one physics step of 0.02 seconds may
    // be added.
    EXPECT_NEAR(rider->Position().y, 3, 0.021);
    EXPECT_FLOAT_EQ(body->Velocity().y, 1) << "what it had before goes on";
    body->SetVelocity({});
    body->MoveTo({1, 50});
    Frames(2);
    EXPECT_NEAR(rider->Position().y, 50, 1e-3) << "however far";
    // The speed needed to cover the distance must not remain once the body has arrived.
    Frames(30);
    EXPECT_NEAR(rider->Position().y, 50, 1e-3);
}

TEST(Bodies, TheLaterOfAPlaceAndAMoveCounts) {
    const Ref<Body> body = Disc("unit", {0, 0}, With::Dynamic)->Get<Body>();
    body->MoveTo({0.5f, 0});
    // A place set later drops the move that still waits; below, the move comes later and wins.
    body->SetPosition({30, 0});
    Frames(2);
    EXPECT_NEAR(body->Position().x, 30, 1e-3);
    body->SetPosition({10, 0});
    body->MoveTo({10.5f, 0});
    Frames(2);
    EXPECT_NEAR(body->Position().x, 10.5f, 1e-3);
    body->MoveTo({11, 0});
    body->object->SetAngle(90);
    Frames(2);
    EXPECT_NEAR(body->Position().x, 11, 1e-3) << "a turn is no new place";
}

TEST(Bodies, FallAndAreThrown) {
    const Ref<Body> axe = Disc("axe", {0, 0}, With::Dynamic, true)->Get<Body>();
    Frames(60);
    EXPECT_EQ(axe->Position().y, 0);
    // Set plainly while it rests.
    axe->gravity = 2;
    // Twice 9.81 for one second gives a speed of 19.62 and a fall of half of that, 9.81. The body
    // had come to rest, so the plain write has to wake it.
    Frames(60);
    EXPECT_NEAR(axe->Velocity().y, -19.62f, 0.4f);
    EXPECT_NEAR(axe->Position().y, -9.81f, 0.5f);
    axe->gravity = 0;
    axe->SetVelocity({});
    axe->mass = 2;
    // Lets the new mass arrive before the impulse: 4 divided by 2 gives the speed of 2.
    Frames(2);
    axe->AddImpulse({4, 0});
    EXPECT_FLOAT_EQ(axe->Velocity().x, 2);
    axe->AddForce({0, 100});
    // 100 divided by the mass of 2, over one step of 0.02 seconds, adds a speed of 1. Five frames
    // hold several steps, so a force that stayed on would give much more.
    Frames(5);
    EXPECT_NEAR(axe->Velocity().y, 1, 1e-4) << "a force counts for one step";
}

TEST(Bodies, PushEachOtherAndStopAtWalls) {
    const Ref<Object> ground = NewObject("ground");
    ground->Add<Box>()->SetSize({20, 1});
    std::vector<Ref<Object>> boxes;
    for (int i = 0; i < 3; ++i) {
        boxes.push_back(NewObject("box"));
        // The centres start at 1.1, 2.3 and 3.5 and settle at 1, 2 and 3, as the top of the ground
        // is at 0.5 and each box is 1 high.
        boxes.back()->SetPosition({0, 1.1f + float(i) * 1.2f});
        boxes.back()->Add<Box>();
        const Ref<Body> body = boxes.back()->Add<Body>();
        body->gravity = 1;
        // Lets the boxes turn, without which the check of their angle would prove nothing.
        body->upright = false;
    }
    Frames(240);
    for (int i = 0; i < 3; ++i) {
        EXPECT_NEAR(boxes[size_t(i)]->Position().y, 1 + float(i), 0.03);
        EXPECT_NEAR(boxes[size_t(i)]->Angle(), 0, 0.5);
    }
    // A walker pushes the lowest one away, and the others tumble after it.
    const Ref<Skin> bull = Disc("bull", {-3, 1.05f}, With::Kinematic);
    bull->object->Add<Walker>()->speed = {2, 0};
    Frames(90);
    EXPECT_GT(boxes[0]->Position().x, 0.7f);
    EXPECT_NEAR(bull->Position().x, 0, 0.1);
    // The ground goes, and what rested on it falls.
    bull->Get<Walker>()->still = true;
    // Time for everything to come to rest, so that removing the ground has to wake what lay on it.
    Frames(240);
    Destroy(ground);
    Frames(60);
    for (const Ref<Object> &box : boxes) EXPECT_LT(box->Position().y, -1);
}

class Rays : public SceneTest {
protected:
    // A cell of a grid with little space between its blocks.
    Ref<Object> Block(int column, int row) {
        const Ref<Object> block = NewObject("block " + std::to_string(row));
        block->layer = 8;
        // Blocks of 0.63 in a grid of 0.64 leave a gap of only 0.01 between neighbours.
        block->Add<Box>()->SetSize({0.63f, 0.63f});
        block->SetPosition({0.64f * float(column), -0.64f * float(row)});
        return block;
    }
};

TEST_F(Rays, FindTheNeighbourFromABlocksOwnEdge) {
    // Deep down, where floats are coarse.
    for (const int row : {1, 9000}) {
        const Ref<Object> above = Block(2, row), below = Block(2, row + 1), beside = Block(3, row);
        const auto support = [&] {
            // Starts 0.32 below the centre, in the middle of the gap: 0.005 outside the block's
            // own edge and 0.005 before the next. No caster is given, so the start itself must be
            // outside.
            return Physics::Ray(above->Position().xy() - Vec2{0, 0.32f}, {0, -1}, 0.032f, Physics::Mask({8, 10}));
        };
        EXPECT_EQ(support().collider->object, below.target);
        EXPECT_LT(support().distance, 0.01f);
        // Placed in this frame, and on a layer that does not count.
        below->Translate({0, -0.04f});
        // The gap is now 0.045 and the ray only 0.032 long. No frame has run, so the query must
        // see the new place by itself.
        EXPECT_FALSE(support());
        below->Translate({0, 0.04f});
        EXPECT_TRUE(support());
        below->layer = 9;
        EXPECT_FALSE(support());
        below->layer = 10;
        EXPECT_TRUE(support());
        below->SetActive(false);
        EXPECT_FALSE(support());
        Destroy(above);
        Destroy(below);
        Destroy(beside);
    }
}

TEST_F(Rays, PassTheCasterAndCountWhatContainsTheirOrigin) {
    const Ref<Skin> hero = Disc("hero", {0, 0}, With::Kinematic);
    const Ref<Object> head = NewObject("head", hero->object);
    head->Add<Box>()->trigger = true;
    const Ref<Skin> near = Disc("near", {0.4f, 0}, With::NoBody, true);
    Disc("far", {5, 0});
    const auto names = [](const std::vector<Hit> &hits) {
        std::string text;
        for (const Hit &hit : hits) text += hit.collider->Name() + " ";
        return text;
    };
    // Given a child as the caster, the ray passes the whole body it belongs to. The direction has
    // a length of 3, but the reach is still counted in world units: 4.6 just gets to the edge at
    // 4.5.
    EXPECT_EQ(names(Physics::RayAll({}, {3, 0}, 4.6f, Physics::AllLayers, head)), "near far ");
    const Hit first = Physics::Ray({}, {3, 0}, 10, Physics::AllLayers, hero->object);
    EXPECT_EQ(first.collider->object, near->object);
    // The near disc contains the origin, so it is hit without any way travelled.
    EXPECT_EQ(first.distance, 0);
    Destroy(near->object);
    const Hit second = Physics::Ray({}, {3, 0}, 10, Physics::AllLayers, hero->object);
    EXPECT_NEAR(second.distance, 4.5f, 1e-4);
    EXPECT_NEAR(second.point.x, 4.5f, 1e-4);
    EXPECT_NEAR(second.normal.x, -1, 1e-4);
    EXPECT_FALSE(Physics::Ray({}, {1, 0}, 4.4f, Physics::AllLayers, hero->object));
    // Without a direction only what contains the origin can be hit, and nothing lies at (2, 0).
    EXPECT_FALSE(Physics::Ray({2, 0}, {}, 4));
    constexpr float Endless = std::numeric_limits<float>::infinity();
    EXPECT_NEAR(Physics::Ray({}, {1, 0}, Endless, Physics::AllLayers, hero->object).distance, 4.5f, 1e-3);
    EXPECT_EQ(names(Physics::RayAll({-3, 0}, {1, 0}, Endless)), "hero head far ");
    EXPECT_FALSE(Physics::Ray({}, {0, 1}, Endless, Physics::AllLayers, hero->object));
    EXPECT_TRUE(Physics::Ray({}, {}, 0)) << "without a caster the hero counts";
}

TEST(Overlaps, ComeInAStableOrderUpToTheRoomThereIs) {
    std::vector<Ref<Skin>> ring;
    // The factor 5 scatters the discs around the ring, at 0, 225, 90 degrees and so on, so that
    // the order in which they were made differs from the order of their angles.
    for (int i = 0; i < 8; ++i) ring.push_back(Disc(std::to_string(i), Turn({3, 0}, 45 * float(i * 5 % 8))));
    ring[1]->object->layer = 20;
    std::array<Ref<Collider>, 5> result;
    EXPECT_EQ(Physics::OverlapCircle({}, 2.4f, result), 0);
    // The nearest edges are at 2.5, so 2.6 meets all eight. The array has room for five, and these
    // are the first five made.
    ASSERT_EQ(Physics::OverlapCircle({}, 2.6f, result), 5);
    for (size_t i = 0; i < 5; ++i) EXPECT_EQ(result[i]->Name(), std::to_string(i));
    EXPECT_EQ(Physics::OverlapCircle({}, 2.6f, result, Physics::Mask({20})), 1);
}

TEST(Picks, GiveTheTopmostFirst) {
    struct Row {
        const char *name, *sorting;
        int order;
        float z;
    };
    // From the top to the bottom.
    const Row rows[] = {{"hat", "Top", -5, 9},
                        {"hand", "Default", 2, 9},
                        {"near", "Default", 1, -1},
                        {"far", "Default", 1, 4},
                        {"sky", "Background", 9, 0}};
    // Made in a mixed order, so that the order of making cannot give the expected result by
    // chance. The sorting name decides first, then the order, then the smaller z.
    for (const int i : {3, 0, 4, 2, 1}) {
        const Ref<Object> object = NewObject(rows[i].name);
        object->SetPosition({0, 0, rows[i].z});
        object->Add<Box>();
        // The sprite is on a child, so a pick has to look below the collider's object to learn
        // what is on top.
        const Ref<Sprite> sprite = NewObject("picture", object)->Add<Sprite>();
        sprite->sorting = rows[i].sorting;
        sprite->order = rows[i].order;
    }
    Disc("elsewhere", {3, 0});
    const std::vector<Ref<Collider>> picked = Physics::Pick({0.4f, 0.4f});
    ASSERT_EQ(picked.size(), 5u);
    for (size_t i = 0; i < 5; ++i) EXPECT_EQ(picked[i]->Name(), rows[i].name);
}

TEST(Colliders, KnowTheirPlaceInTheWorld) {
    const Ref<Object> parent = NewObject("parent"), object = NewObject("object", parent);
    parent->SetPosition({10, 0});
    parent->SetLocalScale({-2, 2, 1});
    object->SetLocalAngle(90);
    const Ref<Box> box = object->Add<Box>();
    box->SetSize({4, 1});
    box->SetOffset({1, 0});
    // Size and offset give x from -1 to 3 and y from -0.5 to 0.5. The turn makes that x from -0.5
    // to 0.5 and y from -1 to 3, the parent's scale doubles and mirrors it, and its place adds 10
    // to x.
    const Area area = box->Bounds();
    EXPECT_NEAR(area.left, 9, 1e-4);
    EXPECT_NEAR(area.right, 11, 1e-4);
    EXPECT_NEAR(area.bottom, -2, 1e-4);
    EXPECT_NEAR(area.top, 6, 1e-4);
    EXPECT_TRUE(box->Contains({9.1f, 5.9f}));
    EXPECT_FALSE(box->Contains({8.9f, 0}));
}

// What a game computes wrongly must not end the program.
TEST(Bodies, SurviveNumbersThatAreNone) {
    const float none = std::numeric_limits<float>::quiet_NaN();
    const Ref<Skin> unit = Disc("unit", {0, 0}, With::Dynamic), other = Disc("other", {0.5f, 0}, With::Kinematic, true);
    const Ref<Body> body = unit->Get<Body>();
    body->SetVelocity({none, 0});
    body->AddForce({none, 0});
    body->AddImpulse({0, none});
    body->MoveTo({none, none});
    unit->Get<Circle>()->SetRadius(none);
    other->SetPosition({none, 0});
    body->mass = none;
    body->gravity = none;
    body->drag = none;
    // Runs real steps with the bad values in place, so that they reach the simulation.
    Frames(3);
    other->SetPosition({0.2f, 0});
    unit->Get<Circle>()->SetRadius(0.5f);
    body->mass = 1;
    body->gravity = 0;
    body->drag = 0;
    // With proper numbers back, the same body must work again without being made anew.
    Frames(3);
    EXPECT_EQ(unit->touching, 1);
    // Exactly 0, so none of the bad calls moved the unit or left a trace in its place.
    EXPECT_EQ(unit->Position().x, 0);
    EXPECT_FALSE(Physics::Ray({none, 0}, {1, 0}, 3));
}

}  // namespace
