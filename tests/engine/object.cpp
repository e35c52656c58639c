/*
 * Checks how objects, components, handles and routines behave by running World frames by hand and
 * then looking at what was left behind. Witness writes its hooks into a shared diary, while
 * Fighter keeps a number that shows how far a routine got. Some effects must come within the call
 * and others only in a later frame, so where a test calls Frames is part of what it tests. The
 * diary outlives a single test and no fixture here empties it, so a test that compares all of it
 * must begin with it empty or clear it.
 */
#include <gtest/gtest.h>

#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/object.h"
#include "engine/resources.h"
#include "engine/time.h"
#include "support/errors.h"

namespace {

std::vector<std::string> diary;

// The expectations fit about sixty frames to a second of game time: a timer of 0.5 seconds still
// waits after 29 frames and has run after 31.
void Frames(int count) {
    for (int i = 0; i < count; ++i) World::Get().Frame();
}

// Writes down every hook that reaches it.
class Witness : public Component {
public:
    void Created() override { Note(object->Parent() ? "created below" : "created"); }
    void Enabled() override { Note("enabled"); }
    void FirstFrame() override { Note("first " + std::to_string(number)); }
    void Frame() override { ++frames; }
    void Disabled() override { Note("disabled"); }
    void Destroyed() override {
        Note("destroyed");
        // Starts a wait when the component is already ending. If it ever ran, "a ghost" would
        // break the comparison of the whole diary in the test that destroys only the component.
        After(0, [this] { Note("a ghost"); });
    }
    void Note(const std::string &what) { diary.push_back(Name() + " " + what); }

    int number = 0, frames = 0;
    Ref<Witness> friendOfMine;
    std::vector<Ref<Object>> others;
    // ACopyPointsIntoItself reads these three from a clone. The frame counter is left out, as it
    // belongs to one run of one component.
    FIELDS(number, friendOfMine, others)
};
COMPONENT(Witness);

class Early : public Witness {
public:
    static constexpr int FirstFrameOrder = -1;
};
COMPONENT(Early);

class Fighter : public Component {
public:
    // Run executes this at once up to the co_await, so the test can read strikes as 2 before any
    // frame has passed.
    Routine Duel() {
        strikes = 1;
        Destroy(object);
        // Struck back and dead, it still finishes its step.
        strikes = 2;
        co_await 0;
        strikes = 3;
    }
    // StopAll also ends the routine that calls it, but only from its next wait on; the timer
    // started after it stays. So strikes is 1 at first and 10 after half a second. Had the routine
    // survived, 99 would stand there after about 6 frames.
    Routine Restart() {
        StopAll();
        After(0.5f, [this] { strikes = 10; });
        strikes = 1;
        co_await 0.1f;
        strikes = 99;
    }
    Routine Fail() {
        // The wait moves the throw out of Run and into a frame.
        co_await 0;
        throw std::runtime_error("broken blade");
    }
    int strikes = 0;
};
COMPONENT(Fighter);

TEST(Objects, HooksComeInOrderAndWhatTheMakerSetsIsThereAtTheFirstFrame) {
    const Ref<Object> parent = NewObject("parent");
    const Ref<Object> child = NewObject("child", parent);
    // Inactive before the component is added, so that no hook may run until the object is switched
    // on.
    child->SetActive(false);
    Ref<Witness> witness = child->Add<Witness>();
    EXPECT_TRUE(diary.empty());
    child->SetActive(true);
    // Created and Enabled have already run inside SetActive, but the first frame has not, so it
    // still sees the 7.
    witness->number = 7;
    Frames(2);
    EXPECT_EQ(diary, (std::vector<std::string>{"child created below", "child enabled", "child first 7"}));
    EXPECT_EQ(witness->frames, 2);

    parent->SetActive(false);
    Frames(3);
    EXPECT_EQ(witness->frames, 2) << "under an inactive parent everything stops at once";
    parent->SetActive(true);
    Destroy(parent);
    EXPECT_EQ(diary.back(), "child destroyed");
    // Switching the parent off and on again must not bring a second first frame.
    EXPECT_EQ(std::count(diary.begin(), diary.end(), "child first 7"), 1);
}

// A second one of a kind takes itself away.
class Single : public Component {
public:
    void Created() override { Destroy(Ref<Component>(this)); }
};
COMPONENT(Single);

TEST(Objects, WakeAllTheirComponentsAlsoWhenOneTakesItselfAway) {
    const Ref<Object> host = NewObject("host");
    host->SetActive(false);
    host->Add<Single>();
    // Added after Single, so it would be skipped if the removal of Single shifted the components
    // while they are being woken.
    const Ref<Witness> witness = host->Add<Witness>();
    host->SetActive(true);
    Frames(2);
    EXPECT_EQ(witness->frames, 2);
    EXPECT_FALSE(host->Get<Single>());
}

TEST(Objects, SomeClassesHaveTheirFirstFrameBeforeOthers) {
    NewObject("late")->Add<Witness>();
    NewObject("early")->Add<Early>();
    Frames(1);
    // Both first frames are the last two entries, and the early one must be the one before the
    // last although its object was made later.
    EXPECT_EQ(diary[diary.size() - 2], "early first 0");
}

TEST(Handles, TestAsNothingAtOnceAndRefuseAfterTheFrame) {
    const Ref<Object> object = NewObject("leaf", NewObject("tree"));
    const Ref<Object> tree = object->Parent();
    const Ref<Witness> witness = object->Add<Witness>();
    Destroy(object);
    // Destroying twice, or destroying an empty handle, has no effect.
    Destroy(object);
    Destroy(Ref<Object>());
    EXPECT_FALSE(witness);
    EXPECT_EQ(tree->ChildCount(), 0);
    // The handle already tests as false, yet its target can be used until the frame ends; after
    // that, access throws.
    witness->number = 3;
    EXPECT_EQ(witness->number, 3);
    Frames(1);
    EXPECT_THROW(witness->number = 4, std::logic_error);
    // A new object in the same memory is not mistaken for the old one.
    for (int i = 0; i < 50; ++i) NewObject("new")->Add<Witness>();
    EXPECT_FALSE(witness);
}

TEST(Objects, ACopyPointsIntoItself) {
    const Ref<Object> original = NewObject("unit");
    const Ref<Object> inner = NewObject("inner", original), outside = NewObject("outside");
    const Ref<Witness> a = original->Add<Witness>(), b = inner->Add<Witness>();
    a->friendOfMine = b;
    a->others = {inner, outside};
    a->number = 5;
    // Instantiate takes a component, copies its whole object and returns the matching component of
    // the copy. References to something inside the original, such as inner, are turned to the
    // counterpart in the copy, while outside stays the same object.
    const Ref<Witness> copy = Instantiate(a);
    EXPECT_EQ(copy->Name(), "unit(Clone)");
    EXPECT_EQ(copy->number, 5);
    EXPECT_EQ(copy->friendOfMine->object->Parent(), Ref<Object>(copy->object));
    EXPECT_NE(copy->others[0], inner);
    EXPECT_EQ(copy->others[1], outside);
}

TEST(Objects, KeepTheirWorldPlaceUnderAnotherParent) {
    const Ref<Object> a = NewObject("a"), b = NewObject("b");
    a->SetPosition({3, 4});
    a->SetLocalScale({2, 2, 1});
    a->SetLocalAngle(90);
    b->SetPosition({1, 1, 5});
    b->SetParent(a);
    EXPECT_NEAR(b->Position().x, 1, 1e-5);
    // From a at (3, 4) to b at (1, 1) is (-2, -3). Turned back by 90 degrees this is (-3, 2), and
    // divided by the scale of 2 it is (-1.5, 1).
    EXPECT_NEAR(b->LocalPosition().x, -1.5, 1e-5);
    EXPECT_NEAR(b->LocalPosition().z, 5, 1e-5);
    EXPECT_NEAR(b->Scale().x, 1, 1e-5);
    // With false the local values are kept instead of the world place, so the local -1.5 becomes
    // the world x.
    b->SetParent({}, false);
    EXPECT_NEAR(b->Position().x, -1.5, 1e-5);
    EXPECT_THROW(a->SetParent(NewObject("below", a)), std::logic_error);
}

TEST(Objects, AreFoundByNameAndPathWhileActive) {
    const Ref<Object> canvas = NewObject("Canvas"), pools = NewObject("Pools", canvas), coin = NewObject("coin", pools);
    EXPECT_EQ(Find("Canvas/Pools/coin"), coin);
    EXPECT_EQ(Find("coin"), coin);
    pools->SetActive(false);
    EXPECT_FALSE(Find("coin"));
    // Child also finds what is inactive, unlike Find.
    EXPECT_EQ(canvas->Child("Pools/coin"), coin);
    NewObject("first", pools)->SetFirstSibling();
    EXPECT_EQ(coin->SiblingIndex(), 1);
}

TEST(Routines, FinishTheirStepInADestroyedObject) {
    const Ref<Fighter> fighter = NewObject("fighter")->Add<Fighter>();
    fighter->Run(fighter->Duel());
    EXPECT_FALSE(fighter);
    EXPECT_EQ(fighter->strikes, 2);
    Frames(3);
}

TEST(Routines, EndWithTheirComponentAlsoWhenItsLastHookStartsThem) {
    const Ref<Object> object = NewObject("host");
    const Ref<Witness> witness = object->Add<Witness>();
    Frames(1);
    diary.clear();
    Destroy(Ref<Component>(witness));
    Frames(3);
    EXPECT_EQ(diary, (std::vector<std::string>{"host disabled", "host destroyed"}));
    EXPECT_TRUE(object);
}

TEST(Routines, MayStopAllOfTheirOwnerAndStartNewOnes) {
    const Ref<Fighter> fighter = NewObject("fighter")->Add<Fighter>();
    fighter->Run(fighter->Restart());
    EXPECT_EQ(fighter->strikes, 1);
    Frames(29);
    EXPECT_EQ(fighter->strikes, 1);
    Frames(2);
    EXPECT_EQ(fighter->strikes, 10);
}

TEST(Routines, EndWithAnInactiveOwnerWhichRefusesNewOnes) {
    const Ref<Fighter> fighter = NewObject("fighter")->Add<Fighter>();
    fighter->After(0.1f, [=] { fighter->strikes = 1; });
    fighter->SetActive(false);
    // Refused with a logged error, while the timer from before the switch is dropped and does not
    // come back on reactivation. The 20 frames below are about 0.33 seconds, well past its 0.1.
    fighter->After(0, [=] { fighter->strikes = 2; });
    EXPECT_TRUE(Logged("fighter is inactive"));
    fighter->SetActive(true);
    Frames(20);
    EXPECT_EQ(fighter->strikes, 0);
}

// Starts a routine in each of its last hooks.
class Lingerer : public Component {
public:
    void Disabled() override {
        // A refused After gives a result that converts to false, so the counter grows only when a
        // routine really started.
        started += bool(After(0, [] {}));
    }
    void Destroyed() override { Disabled(); }
    int started = 0;
};
COMPONENT(Lingerer);

TEST(Routines, AnOwnerThatIsBeingDestroyedRefusesThemSilently) {
    const Ref<Object> parent = NewObject("parent");
    const Ref<Lingerer> own = parent->Add<Lingerer>(), below = NewObject("child", parent)->Add<Lingerer>();
    const int errors = Log::Errors();
    Destroy(parent);
    // Calls the hook by hand on a component that is already destroyed but still usable within this
    // frame.
    below->Disabled();
    EXPECT_EQ(own->started + below->started, 0);
    EXPECT_EQ(Log::Errors(), errors);
}

TEST(Routines, WaitInGameTimeAndAWaitOfZeroCostsAFrame) {
    const Ref<Fighter> fighter = NewObject("fighter")->Add<Fighter>();
    bool soon = false, later = false;
    fighter->After(0, [&] { soon = true; });
    fighter->After(1, [&] { later = true; });
    EXPECT_FALSE(soon);
    Frames(1);
    EXPECT_TRUE(soon);
    Time::SetScale(0.5f);
    // One frame at full speed and 100 at half speed make about 0.85 seconds, so the timer of one
    // second still waits; 20 more bring it to about 1.02.
    Frames(100);
    EXPECT_FALSE(later);
    Frames(20);
    EXPECT_TRUE(later);
}

// Fails after so many frames; with 0 before its first wait.
Routine FailAfter(int frames) {
    for (int i = 0; i < frames; ++i) co_await 0;
    throw std::runtime_error("broken blade");
}

// Passes on whatever the routine that it waits for throws.
Routine PassOn(int frames) { co_await FailAfter(frames); }

// Writes down what it catches, and goes on.
Routine Catch(int frames) {
    try {
        co_await PassOn(frames);
        diary.push_back("nothing was thrown");
    } catch (const std::exception &error) { diary.push_back(error.what()); }
    co_await 0;
    diary.push_back("went on");
}

TEST(Routines, CatchWhatTheRoutineThrowsThatTheyWaitFor) {
    const Ref<Fighter> fighter = NewObject("fighter")->Add<Fighter>();
    for (const int frames : {0, 1, 3}) {
        diary.clear();
        fighter->Run(Catch(frames));
        // The throw comes in frame number frames, or inside Run for 0, and the wait after the
        // catch costs one more, which leaves one to spare.
        Frames(frames + 2);
        EXPECT_EQ(diary, (std::vector<std::string>{"broken blade", "went on"})) << "after " << frames << " frames";
    }
    fighter->Run(PassOn(2));
    Frames(3);
    EXPECT_TRUE(Logged("fighter: broken blade")) << "what nobody catches stops at the border";
}

TEST(Scenes, AWrongNameLeavesTheOneThatRuns) {
    const Ref<Object> object = NewObject("player");
    Scenes::Load("Nowhere");
    Frames(2);
    EXPECT_TRUE(object);
    EXPECT_TRUE(Logged("no scene Nowhere"));
}

TEST(Errors, StopAtTheBorder) {
    const Ref<Fighter> fighter = NewObject("fighter")->Add<Fighter>();
    fighter->Run(fighter->Fail());
    // The throw comes in the first frame. The second shows that the failed routine is not resumed
    // and logged again.
    Frames(2);
    EXPECT_EQ(Log::Errors(), 1);
    EXPECT_TRUE(Logged("fighter: broken blade"));
}

}  // namespace
