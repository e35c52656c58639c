// The engine's contracts where two things meet: a start inside a frame, an end inside a call, a change of scene.
#include "engine/game.h"
#include "engine/hand.h"
#include "engine/physics.h"
#include "engine/resources.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "support/SceneTest.h"

namespace {

// Does in its hooks what a test tells it to.
class Puppet : public Component {
public:
    void FirstFrame() override { Do("first frame"); }
    void Frame() override { Do("frame"); }
    void LateFrame() override { Do("late frame"); }
    void Tapped(Vec2) override { Do("tap"); }
    void ContactEnter(const Contact &) override { Do("enter"); }
    void ContactExit(const Contact &) override { Do("exit"); }
    void Destroyed() override { Do("destroyed"); }

    // Each task is done once.
    std::map<std::string, std::function<void()>> tasks;

private:
    void Do(const std::string &hook) {
        // extract takes the task out of the map before it runs. A hook that comes again finds
        // nothing, and the task may set new ones, even for the same hook.
        if (const auto task = tasks.extract(hook)) task.mapped()();
    }
};
COMPONENT(Puppet);

// A puppet at the origin with a trigger, which touches every other one.
Ref<Puppet> NewPuppet(int layer = 0) {
    const Ref<Object> object = NewObject("puppet");
    object->layer = layer;
    object->Add<Body>()->gravity = 0;
    object->Add<Box>()->trigger = true;
    return object->Add<Puppet>();
}

class Rules : public SceneTest {
    void SetUp() override { Resources::AddTemplates("Bare.xml", "<Scene/>"); }
};

TEST_F(Rules, AWaitOfNothingCostsOneFrameWhereverTheRoutineStarted) {
    // Overlaps the second puppet, which gives the "enter" hook, but does not cover the origin,
    // where the tap goes.
    NewPuppet()->SetPosition({0.8f, 0});
    const Ref<Puppet> puppet = NewPuppet();
    std::map<std::string, int64_t> frames;
    for (const std::string hook : {"first frame", "frame", "late frame", "tap", "enter"})
        puppet->tasks[hook] = [&, hook] {
            // start is taken when the wait begins, so the difference is the number of frames that
            // it cost. hook is copied because the loop variable is gone by then.
            puppet->After(0, [&, hook, start = Time::FrameCount()] { frames[hook] = Time::FrameCount() - start; });
        };
    RunToEnd(Hand::TapWorld({}));
    RunFrames(3);
    // Makes sure that all five hooks really ran, as the loop below would pass with an empty map.
    EXPECT_EQ(frames.size(), 5u);
    for (const auto &[hook, count] : frames) EXPECT_EQ(count, 1) << hook;
}

int begunWith = 0;

// A routine whose only parameter would fit the field that says until when a routine waits.
Routine BeginWith(int number) {
    begunWith = number;
    co_return;
}

TEST_F(Rules, ARoutineWithANumberForItsParameterBeginsAtOnce) {
    // No frame runs before the check, so the body must have run inside Run.
    NewPuppet()->Run(BeginWith(1000));
    EXPECT_EQ(begunWith, 1000);
}

// Destroys an object when the routine that holds it ends.
struct Leash {
    Ref<Object> held;
    ~Leash() { Destroy(held); }
};

Routine Hold(Ref<Object> object) {
    const Leash leash{object};
    // Far longer than the test, so the leash is let go only when the owner ends and the routine's
    // locals are destroyed with it.
    co_await 100;
}

TEST_F(Rules, ALocalOfARoutineMayDestroyAnObjectThatHasRoutines) {
    const Ref<Puppet> owner = NewPuppet(), bystander = NewPuppet();
    int calls = 0;
    std::vector<Ref<Puppet>> pets;
    for (int i = 0; i < 3; ++i) {
        const Ref<Puppet> pet = pets.emplace_back(NewPuppet());
        owner->Run(Hold(pet->object));
        pet->After(1, [] { ADD_FAILURE() << "a routine outlived its owner"; });
        // Destroying the owner ends its three routines, each leash destroys its pet, and the pet's
        // last hook starts a routine elsewhere. So routines are removed and added while others are
        // being ended.
        pet->tasks["destroyed"] = [&] { bystander->After(0.5f, [&] { ++calls; }); };
    }
    Destroy(Ref<Object>(owner->object));
    RunSeconds(2);
    for (const Ref<Puppet> &pet : pets) EXPECT_FALSE(pet);
    EXPECT_EQ(calls, 3);
}

TEST_F(Rules, ATweenCompletedFromItsOwnStepEndsOnce) {
    const Ref<Object> thing = NewObject("thing");
    int done = 0;
    const Tween move = Tweens::MoveX(thing, 10, 1).Done([&] { ++done; });
    // Kill(true) completes the tween from inside its own step: x goes to 10 at once and Done is
    // called a single time, not again when the step returns.
    move.EachStep([&] { move.Kill(true); });
    // Declared ahead of its setter, which refers to it in order to complete it.
    Tween value;
    const auto set = [&](float) { value.Kill(true); };
    value = Tweens::Value(thing, Random::Value, set, 1, 1).Done([&] { ++done; });
    RunFrames(3);
    EXPECT_EQ(thing->Position().x, 10);
    EXPECT_EQ(done, 2);
}

TEST_F(Rules, ATweenWhoseSetterDestroysItsTargetCallsNothing) {
    int calls = 0;
    const auto doomed = [&](float seconds) {
        const Ref<Object> thing = NewObject("thing");
        const auto set = [thing](float) { Destroy(thing); };
        return Tweens::Value(thing, Random::Value, set, 1, seconds).EachStep([&] { ++calls; }).Done([&] { ++calls; });
    };
    doomed(0);
    doomed(1);
    // The sequence's owner lives on, so only the death of the tween's target can hold back the
    // calls.
    TweenSequence(NewObject("owner")).Append(doomed(1));
    RunSeconds(2);
    EXPECT_EQ(calls, 0);
}

TEST_F(Rules, ASequenceWhoseOwnerHasJustDiedNeverCalls) {
    const Ref<Object> owner = NewObject("owner");
    Destroy(owner);
    std::string called;
    TweenSequence(owner).Pause(0.1f).Call([&] { called += "owned"; });
    // No owner at all is different from one that has died: this sequence runs.
    TweenSequence().Pause(0.1f).Call([&] { called += "ownerless"; });
    RunSeconds(1);
    EXPECT_EQ(called, "ownerless");
}

TEST_F(Rules, WhatTheLastHooksMakeEndsWithTheirScene) {
    int made = 0;
    const auto leaveDrop = [&] {
        ++made;
        NewObject("drop");
    };
    // Two levels deep: the last hook makes a puppet whose own last hook makes a drop, so the end
    // of the scene must go on until nothing new appears.
    NewPuppet()->tasks["destroyed"] = [&] { NewPuppet()->tasks["destroyed"] = leaveDrop; };
    NewPuppet()->tasks["exit"] = leaveDrop;
    // Lets the two puppets at the origin touch, as without a contact there would be no exit when
    // the scene ends.
    RunFrames(3);
    Enter("Bare");
    EXPECT_EQ(made, 2);
    EXPECT_FALSE(Find("drop"));
    EXPECT_FALSE(Find("puppet"));
}

TEST_F(Rules, EverySceneBeginsWithAllLayersColliding) {
    const auto touch = [] {
        bool touched = false;
        NewPuppet(3);
        const Ref<Puppet> other = NewPuppet(4);
        other->tasks["enter"] = [&] { touched = true; };
        RunFrames(3);
        // The task refers to the local touched, so it must be gone before this function returns.
        other->tasks.clear();
        return touched;
    };
    Physics::SetCollides(3, 4, false);
    EXPECT_FALSE(touch());
    // The pair switched off above must not carry over, so the same touch now has to be reported.
    Enter("Bare");
    EXPECT_TRUE(touch());
}

TEST_F(Rules, ASceneThatBuildsOnItselfIsAnError) {
    Resources::AddTemplates("Snake.xml", R"(<Scene base="Snake"/>)");
    Resources::AddTemplates("Hen.xml", R"(<Scene base="Egg"/>)");
    Resources::AddTemplates("Egg.xml", R"(<Scene base="Hen"/>)");
    Enter("Snake");
    EXPECT_TRUE(Logged("Snake.xml:1: the scene builds on itself"));
    // The circle goes through Egg, and the error names the scene that was entered.
    Enter("Hen");
    EXPECT_TRUE(Logged("Hen.xml:1: the scene builds on itself"));
}

}  // namespace
