/*
 * Checks how tweens, animators, templates and figures behave over time by building small scenes in
 * code and stepping the world by hand, sixty frames to the second. A test makes objects, starts a
 * motion, advances some frames and compares positions, states or recorded calls with values worked
 * out beforehand. Boxer, Board and Guard are components that record what clips call, and Ring sets
 * up an animator with a Boxer above it. Templates added by one test can still be loaded in later
 * ones, so the checks on clips and templates count with that in mind.
 */
#include <gtest/gtest.h>

#include "engine/animator.h"
#include "engine/draw.h"
#include "engine/figure.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/resources.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "engine/ui.h"
#include "support/errors.h"

namespace {

// Time moves on only through this call, so whatever a test checks without calling it first must
// have taken effect at once.
void Frames(int count) {
    for (int i = 0; i < count; ++i) World::Get().Frame();
}
// Rounds instead of cutting off, so a product that lands a hair below a whole number does not lose
// a frame. A quarter of a second is 15 frames.
void Seconds(double seconds) { Frames(int(std::lround(seconds * 60))); }

float X(const Ref<Object> &object) { return object->Position().x; }

// ---- Tweens

TEST(Tweens, StartFromWhatTheyFindInTheFrameAfterTheyWereMade) {
    const Ref<Object> coin = NewObject("coin");
    int done = 0;
    Tweens::MoveX(coin, 10, 0.5f).Ease(Ease::Linear).Done([&] { ++done; });
    // Moved after the tween was made but before its first frame, so the tween runs from 4 to 10
    // and stands at 7 after half its time. Had it noted its start when it was made, it would run
    // from 0 and stand at 5.
    coin->SetPosition({4, 1});
    Frames(15);
    EXPECT_NEAR(X(coin), 7, 0.01);
    // Writes x back unchanged and moves y to 3 in the middle of the tween, which must touch
    // nothing but its own axis.
    coin->SetPosition({X(coin), 3});
    Frames(15);
    EXPECT_NEAR(X(coin), 10, 1e-4);
    EXPECT_NEAR(coin->Position().y, 3, 1e-4) << "the other axis is free";
    EXPECT_EQ(done, 1);
    // Frames beyond the end show that Done is not called a second time.
    Frames(30);
    EXPECT_EQ(done, 1);
    EXPECT_FALSE(Tweens::IsTweening(coin));
}

TEST(Tweens, LoopsEndWhereTheyShould) {
    // Each case gives the number of loops, whether every second one runs backwards, whether 6 is a
    // distance instead of a place, whether 2 and 6 change roles, how long to wait and the x
    // expected then. Endless turning loops are at 4 after 7.5 seconds, since the eighth leg is
    // halfway back from 6 to 2. A relative move ends at 2 + 6 = 8.
    struct Case {
        int loops;
        bool turns, relative, from;
        float seconds, after;
    };
    // From 2 towards 6, a second each, looked at after some seconds.
    for (const Case &c : {Case{1, false, false, false, 5, 6},
                          {2, true, false, false, 5, 2},
                          {3, true, false, false, 5, 6},
                          {3, false, false, false, 1.5f, 4},
                          {-1, true, false, false, 7.5f, 4},
                          {1, false, true, false, 5, 8},
                          {1, false, false, true, 5, 2},
                          {1, false, false, true, 0, 6}}) {
        const Ref<Object> object = NewObject("o");
        object->SetPosition({2, 0});
        const Tween tween = Tweens::MoveX(object, 6, 1).Ease(Ease::Linear).Loops(c.loops, c.turns);
        if (c.relative) tween.Relative();
        // From puts the object on the far value at once, which the last case shows by expecting 6
        // after no frame at all.
        if (c.from) tween.From();
        Seconds(double(c.seconds));
        EXPECT_NEAR(X(object), c.after, 0.01) << c.loops << c.turns << c.relative << c.from;
    }
}

TEST(Tweens, NeverCallBackOnceKilledOrWithoutTheirTarget) {
    const Ref<Object> a = NewObject("a"), b = NewObject("b"), c = NewObject("c");
    std::string calls;
    // This object is destroyed before any frame runs, so neither its steps nor its end may be
    // reported.
    Tweens::MoveX(a, 1, 0.2f).Done([&] { calls += "a"; }).EachStep([&] { calls += "-"; });
    Tweens::MoveX(b, 1, 0.2f).Done([&] { calls += "b"; });
    Tweens::MoveX({}, 1, 0.2f).Done([&] { calls += "nothing"; });
    // The step that ends a tween may still take its last call away.
    Tweens::MoveX(c, 1, 0.2f).Done([&] { calls += "c"; }).EachStep([&] {
        // At this point the tween has written its last value but not yet called Done. Killing it
        // here drops the call and leaves x at 1.
        if (X(c) >= 1) Tweens::Kill(c);
    });
    // The sequence holds a tween on the destroyed object, so the call that follows that tween must
    // not come either.
    TweenSequence().Append(Tweens::MoveY(a, 1, 0.1f)).Call([&] { calls += "s"; });
    Destroy(a);
    EXPECT_EQ(Tweens::Kill(b), 1);
    Seconds(1);
    EXPECT_EQ(calls, "");
    EXPECT_NEAR(X(c), 1, 1e-5);

    Tweens::MoveX(c, 5, 3).Done([&] { calls += "complete"; });
    // With true the tween first jumps to its end and calls Done, all inside Kill, as no frame
    // passes before the checks.
    Tweens::Kill(c, true);
    EXPECT_EQ(calls, "complete");
    EXPECT_NEAR(X(c), 5, 1e-5);
}

TEST(Tweens, EndWithAnErrorInsteadOfRepeatingIt) {
    const Ref<Object> coin = NewObject("coin");
    // The setter throws on each step. Two seconds would bring many errors if the tween went on, so
    // a count of one shows that it ended with the first. The log puts the name of the target
    // before the message.
    Tweens::Value(
        coin, [] { return 0.f; }, [](float) { throw std::runtime_error("no hand"); }, 1, 1);
    Seconds(2);
    EXPECT_EQ(Log::Errors(), 1);
    EXPECT_FALSE(Tweens::IsTweening(coin));
    EXPECT_TRUE(Logged("coin: no hand"));
}

TEST(Tweens, RewindingPutsTheFirstValueBackAndStops) {
    const Ref<Object> tile = NewObject("tile");
    const Tween pulse = Tweens::Scale(tile, Vec3{1.1f, 1.1f, 0}, 0.5f).Loops(-1, true);
    Frames(10);
    // Starts from a scale the pulse has already changed. Rewinding both has to end at exactly 1,
    // so the start value of the older tween must be the one that remains.
    Tweens::Scale(tile, 3, 1);
    Frames(10);
    EXPECT_EQ(Tweens::Rewind(tile), 2);
    EXPECT_EQ(tile->LocalScale(), (Vec3{1, 1, 1}));
    // Neither of these wakes a rewound tween. Only Restart on its own handle does, and 30 frames
    // later the pulse is at the end of its first leg, at 1.1.
    Tweens::ResumeAll();
    Tweens::RestartAll();
    Frames(10);
    EXPECT_EQ(tile->LocalScale(), (Vec3{1, 1, 1}));
    pulse.Restart();
    Frames(30);
    EXPECT_NEAR(tile->LocalScale().x, 1.1f, 1e-3);
}

TEST(Tweens, PauseResumeAndRestartAll) {
    const Ref<Object> a = NewObject("a"), b = NewObject("b"), later = NewObject("later");
    // 60 units in one second make one unit a frame, so the expected positions below can be read as
    // frames of actual movement.
    const auto run = [](const Ref<Object> &object) { return Tweens::MoveX(object, 60, 1).Ease(Ease::Linear); };
    run(a).Delay(0.5f);
    run(b).Pause();
    // 45 frames less the 30 of the delay leave 15 of movement.
    Frames(45);
    EXPECT_NEAR(X(a), 15, 0.01);
    // Stops the tweens that exist now and sets no lasting state, so the one made on the next line
    // runs.
    Tweens::PauseAll();
    run(later);
    Frames(10);
    EXPECT_NEAR(X(a), 15, 0.01);
    EXPECT_NEAR(X(later), 10, 0.01) << "those made later run";
    // Also starts the tween that was paused on its own before PauseAll, which is why b has moved
    // 10 by the next check.
    Tweens::ResumeAll();
    Frames(10);
    EXPECT_NEAR(X(a), 25, 0.01);
    EXPECT_NEAR(X(b), 10, 0.01) << "whoever paused it";
    // Puts the objects back at once, before another frame. After 30 more frames the delay of a is
    // just over while b has gone 30.
    Tweens::RestartAll();
    EXPECT_NEAR(X(a), 0, 0.01);
    Frames(30);
    EXPECT_NEAR(X(a), 0, 0.01) << "the delay counts again";
    EXPECT_NEAR(X(b), 30, 0.01);
}

TEST(Tweens, SequencesKeepTheirOrderAndFindFreshStartValues) {
    const Ref<Object> a = NewObject("a"), b = NewObject("b");
    std::string calls;
    TweenSequence sequence;
    // The joined move starts together with the append before it, and the next call waits for the
    // longer of the two. So the first move ends at 0.5 seconds, the pause at 1, and the relative
    // move at 2. That last one must find its start when its turn comes: from 6 it ends at 7, while
    // a start noted here would have been 0.
    sequence.Append(Tweens::MoveX(a, 6, 0.5f).Ease(Ease::Linear).Done([&] { calls += "1"; }))
        .Join(Tweens::MoveX(b, 3, 0.25f))
        .Call([&] { calls += "2"; })
        .Pause(0.5f)
        .Append(Tweens::MoveX(a, 1, 1).Ease(Ease::Linear).Relative())
        .Call([&] { calls += "3"; });
    sequence->Done([&] { calls += "4"; });
    Seconds(0.25);
    EXPECT_NEAR(X(a), 3, 0.01);
    EXPECT_NEAR(X(b), 3, 0.01);
    Seconds(0.5);
    // At 0.75 seconds the sequence is in its pause. The Done of the inner tween came before the
    // call that follows it.
    EXPECT_EQ(calls, "12");
    EXPECT_NEAR(X(a), 6, 0.01);
    Seconds(0.75);
    EXPECT_NEAR(X(a), 6.5, 0.01);
    Seconds(1);
    EXPECT_EQ(calls, "1234");
    EXPECT_NEAR(X(a), 7, 0.01);
}

TEST(Tweens, SequencesRunAgainOrTurnBack) {
    // A round lasts one second: x in the first half, y in the second. After 1.75 seconds a fresh
    // second round has finished x and half of y, while a round that turns back stands where the
    // first was at 0.25 seconds, with x at 0.5 and y at 0.
    for (const bool turns : {false, true}) {
        const Ref<Object> a = NewObject("a");
        int calls = 0;
        TweenSequence sequence;
        sequence.Append(Tweens::MoveX(a, 1, 0.5f).Ease(Ease::Linear))
            .Append(Tweens::MoveY(a, 1, 0.5f).Ease(Ease::Linear))
            .Call([&] { ++calls; });
        sequence->Loops(3, turns);
        Seconds(1.75);
        EXPECT_NEAR(X(a), turns ? 0.5 : 1, 0.01);
        EXPECT_NEAR(a->Position().y, turns ? 0 : 0.5, 0.01);
        Seconds(2);
        EXPECT_NEAR(X(a), 1, 1e-4);
        EXPECT_NEAR(a->Position().y, 1, 1e-4);
        // A round played backwards skips its calls, so of three turning rounds only the first and
        // the third count.
        EXPECT_EQ(calls, turns ? 2 : 3);
        EXPECT_FALSE(sequence->IsRunning());
    }
}

TEST(Tweens, PathsPassTheirPointsAtAnEvenPace) {
    for (const bool smooth : {true, false}) {
        const Ref<Object> parent = NewObject("parent"), arrow = NewObject("arrow", parent);
        // Moves the parent away from the origin so that a path followed in world places instead of
        // local ones would miss the points.
        parent->SetPosition({100, 0});
        Tweens::LocalPath(arrow, {{2, 2}, {4, 0}}, 1, smooth).Ease(Ease::Linear);
        float shortest = 1e9f, longest = 0;
        Vec3 last = arrow->LocalPosition();
        // The first frame is left out of the measured steps. With the 59 in the loop it makes 60,
        // the whole second.
        Frames(1);
        for (int i = 1; i < 60; ++i) {
            last = arrow->LocalPosition();
            Frames(1);
            const float step = (arrow->LocalPosition() - last).Length();
            shortest = std::min(shortest, step);
            longest = std::max(longest, step);
            // Now 30 frames are over. The given point divides the path into two equal halves, so
            // an even pace reaches it at half the time.
            if (i == 29) { EXPECT_LT((arrow->LocalPosition() - Vec3(2, 2)).Length(), 0.02f); }
        }
        EXPECT_LT(longest, shortest * 1.2f);
        EXPECT_LT((arrow->LocalPosition() - Vec3(4, 0)).Length(), 1e-4f);
    }
}

TEST(Tweens, ShakesAndPunchesComeBack) {
    const Ref<Object> box = NewObject("box");
    // Uses a different number on each axis, so coming back to the origin or mixing up axes would
    // show.
    box->SetPosition({1, 2, 3});
    Tweens::ShakePosition(box, 0.5f, {0.5f, 0.5f, 0});
    Tweens::ShakeAngle(box, 0.5f, 30);
    Tweens::PunchScale(box, {0.3f, -0.3f, 0}, 0.5f, 4, 0.1f);
    float farthest = 0, widest = 0;
    // Looks at 29 of the 30 frames. The lower bounds below prove that there was a shake at all,
    // the upper ones that it stays within the strength asked for, with a little slack.
    for (int i = 0; i < 29; ++i) {
        Frames(1);
        farthest = std::max(farthest, (box->Position() - Vec3(1, 2, 3)).Length());
        widest = std::max(widest, std::abs(box->LocalAngle()));
    }
    EXPECT_GT(farthest, 0.2f);
    EXPECT_LE(farthest, 0.51f);
    EXPECT_GT(widest, 10);
    EXPECT_LE(widest, 30.1f);
    Frames(3);
    EXPECT_LT((box->Position() - Vec3(1, 2, 3)).Length(), 1e-4f);
    EXPECT_NEAR(box->LocalAngle(), 0, 1e-4);
    EXPECT_LT((box->LocalScale() - Vec3(1, 1, 1)).Length(), 1e-4f);

    // Who is hit again and again does not wander off.
    for (int i = 0; i < 20; ++i) {
        // A new shake comes every 7 frames though each lasts 30, so several overlap. If each took
        // the shaken place for home, the errors would add up, but in the end the box must be back
        // within a ten-thousandth.
        Tweens::ShakePosition(box, 0.5f, {0.5f, 0.5f, 0});
        Tweens::PunchScale(box, {0.3f, 0.3f, 0}, 0.5f);
        Frames(7);
    }
    Seconds(1);
    EXPECT_LT((box->Position() - Vec3(1, 2, 3)).Length(), 1e-4f);
    EXPECT_LT((box->LocalScale() - Vec3(1, 1, 1)).Length(), 1e-4f);
}

TEST(Tweens, TurnTheShortWayUnlessTheyAreRelative) {
    const Ref<Object> a = NewObject("a");
    // From 350 the short way to 10 is 20 degrees forward, past 360. Angles are not wrapped, so the
    // tween ends at 370 and is at 360 halfway.
    a->SetLocalAngle(350);
    Tweens::LocalRotate(a, 10, 1).Ease(Ease::Linear);
    Seconds(0.5);
    EXPECT_NEAR(a->LocalAngle(), 360, 0.1);
    Seconds(1);
    // A relative turn keeps its full size, here two whole turns, so halfway it has added 360 to
    // the 370 reached before.
    Tweens::LocalRotate(a, 720, 1).Ease(Ease::Linear).Relative();
    Seconds(0.5);
    EXPECT_NEAR(a->LocalAngle(), 370 + 360, 0.1);
}

TEST(Tweens, FadeWhateverAnObjectDraws) {
    const Ref<Object> unit = NewObject("unit");
    const Ref<Sprite> body = NewObject("body", unit)->Add<Sprite>();
    const Ref<Label> name = NewObject("name", unit)->Add<Label>();
    const Ref<Object> canvas = NewObject("Canvas");
    canvas->Add<Canvas>();
    const Ref<Image> image = NewObject("image", canvas)->Add<Image>();
    const Ref<Text> text = NewObject("text", canvas)->Add<Text>();
    const Ref<Rect> plain = NewObject("plain", canvas)->Add<Rect>();
    // Starts half transparent, to show that fading begins at the alpha an object has: 0.5 falls to
    // 0.25 while the others fall from 1 to 0.5.
    body->colour.a = 0.5f;
    Tweens::AlphaAll(unit, 0, 1).Ease(Ease::Linear);
    // The same call must find the right field on each kind: the colour of an image or a text, and
    // the alpha of a rect that has no colour to fade.
    for (const Ref<Object> object : {image->object, text->object, plain->object})
        Tweens::Alpha(object, 0, 1).Ease(Ease::Linear);
    Seconds(0.5);
    EXPECT_NEAR(body->colour.a, 0.25f, 0.01);
    for (const float alpha : {name->colour.a, image->colour.a, text->colour.a, plain->alpha})
        EXPECT_NEAR(alpha, 0.5f, 0.01);
    Seconds(1);
    Tweens::ColourTo(name->object, Palette::Jade, 0.1f);
    Tweens::Fill(image->object, 0.25f, 0.1f);
    Seconds(0.2);
    EXPECT_NEAR(name->colour.g, Palette::Jade.g, 1e-3);
    EXPECT_NEAR(image->filled, 0.25f, 1e-3);
}

TEST(Tweens, EveryEaseBeginsAndEndsInPlace) {
    // Goes through the members of the enum, so an ease added later is checked without a change
    // here.
    for (const EnumMember &member : EnumMembers<Ease>()) {
        EXPECT_NEAR(Eased(Ease(member.value), 0), 0, 1e-5) << member.name;
        EXPECT_NEAR(Eased(Ease(member.value), 1), 1, 1e-5) << member.name;
        const float half = Eased(Ease(member.value), 0.5f);
        // Compares two truths, so it fails in both directions: an InOut ease that misses the
        // middle, and a one-sided ease that happens to pass through it.
        EXPECT_EQ(member.name.starts_with("InOut") || member.name == "Linear", std::abs(half - 0.5f) < 1e-5f)
            << member.name;
    }
    // The Back eases leave the range from 0 to 1 on purpose, so callers must not expect a result
    // within it.
    EXPECT_LT(Eased(Ease::InBack, 0.3f), 0);
    EXPECT_GT(Eased(Ease::OutBack, 0.7f), 1);
}

// ---- Animators

constexpr std::string_view Clips = R"(<Animators>
    <Animator name="fighter">
        <State name="idle" trigger="idle"/>
        <State name="march" trigger="march" seconds="0.5" loop="true">
            <Event at="0.1" call="Note step"/>
        </State>
        <State name="blow" trigger="blow" seconds="0.5">
            <Track value="x" keys="0:0 0.25:1 0.5:0"/>
            <Event at="0" call="Note raise"/>
            <Event at="0.5" call="Note hit"/>
        </State>
        <State name="once" trigger="once" seconds="0.2"><Event at="0.1" call="Note once"/><Next to="march"/></State>
        <State name="walk" loop="true" seconds="1" when="speed > 0.5 and !tied"/>
    </Animator>
    <Animator name="layers">
        <State name="base" seconds="1" loop="true">
            <Track of="hand" value="angle" keys="0:10"/>
            <Track of="hand" value="scale" keys="0:2"/>
            <Track of="inner/tip" value="active" keys="0:false 0.5:true"/>
        </State>
        <State name="free" trigger="free"/>
        <State name="grown"><Set of="hand" value="scale" to="5"/></State>
        <Layer name="over" weight="0">
            <State name="point"><Track of="hand" value="angle" keys="0:90"/></State>
        </Layer>
    </Animator>
    <Animator name="young" base="fighter">
        <State name="blow" trigger="blow" seconds="0.1"><Event at="0.1" call="Note slap"/></State>
        <State name="double" like="blow" trigger="double"><Event at="0" call="Note first"/></State>
    </Animator>
</Animators>)";

// Writes down the calls that clips make, in order, each followed by a space. METHODS makes the two
// functions reachable by name, so that an event such as "Note step" arrives here with its
// argument.
class Boxer : public Component {
public:
    void Note(const std::string &what) {
        notes += what + " ";
        // Runs inside the event, after the note is written, so a test can fire triggers or destroy
        // objects while the animator is still at work. It may be unset.
        if (onNote) onNote(what);
    }
    // The brackets tell in the notes which of the two functions was called.
    void Other(const std::string &what) { notes += "(" + what + ") "; }
    std::string notes;
    std::function<void(const std::string &)> onNote;
    METHODS(Note, Other)
};
COMPONENT(Boxer);

// The Boxer sits on the unit and the Animator on a child, so the events of a clip have to find
// their method further up. Tests that look at movement look at the child, which is what the clips
// move.
struct Ring {
    explicit Ring(std::string_view clips = "fighter") {
        // A static local is initialised once per run, so the clips are added with the first Ring
        // and shared by later ones.
        static const bool known = [] {
            Resources::AddTemplates("ring.xml", Clips);
            return true;
        }();
        (void)known;
        unit = NewObject("unit");
        fighter = unit->Add<Boxer>();
        const Ref<Object> body = NewObject("body", unit);
        // The body sleeps while the animator is added, so the animator has its clips before it
        // first wakes.
        body->SetActive(false);
        animator = body->Add<Animator>();
        animator->clips = clips;
        body->SetActive(true);
    }
    Ref<Object> unit;
    Ref<Boxer> fighter;
    Ref<Animator> animator;
};

TEST(Animators, ALoopGoesOnUncutAndTellsItsEventsEveryTime) {
    const Ring ring;
    // Firing the trigger of a loop that is already playing must not restart it. It is fired again
    // every 0.1 seconds for 2 seconds, yet the loop of 0.5 seconds completes four rounds, and
    // Progress counts them as 4.
    ring.animator->Fire("march");
    for (int i = 0; i < 20; ++i) {
        Frames(6);
        ring.animator->Fire("march");
    }
    EXPECT_EQ(ring.fighter->notes, "step step step step ");
    EXPECT_NEAR(ring.animator->Progress(), 4, 0.05);
    ring.animator->speed = 0;
    Seconds(3);
    EXPECT_EQ(ring.fighter->notes, "step step step step ");
}

TEST(Animators, WhatPlaysOnceStartsAgain) {
    const Ring ring;
    // Unlike a loop, this state starts over when fired again. At 15 frames x is at its peak. The
    // second blow raises again, and the hit of the first never comes, because it was cut off
    // before 0.5 seconds.
    ring.animator->Fire("blow");
    Frames(15);
    EXPECT_NEAR(ring.animator->object->LocalPosition().x, 1, 0.05);
    ring.animator->Fire("blow");
    Frames(20);
    EXPECT_EQ(ring.fighter->notes, "raise raise ");
    Frames(15);
    EXPECT_EQ(ring.fighter->notes, "raise raise hit ");
    EXPECT_EQ(ring.animator->State(), "blow") << "it holds its end";

    // Also when its own last event asks for it.
    ring.fighter->notes.clear();
    // Counts the blows that are played: the hits take it to 2 and 1, which fire again, and then to
    // 0, which does not. The trigger comes from the last event of the state it restarts, so the
    // animator must not lose it when it finishes that state.
    int lines = 3;
    ring.fighter->onNote = [&](const std::string &what) {
        if (what == "hit" && --lines > 0) ring.animator->Fire("blow");
    };
    ring.animator->Fire("blow");
    Seconds(3);
    EXPECT_EQ(ring.fighter->notes, "raise hit raise hit raise hit ");
}

TEST(Animators, ATriggerWaitsForASleepingObject) {
    const Ring ring;
    ring.unit->SetActive(false);
    // Triggers fired at a sleeping object are kept until it wakes. The later blow would compete
    // with the march, so it is taken back by name.
    ring.animator->Fire("march");
    ring.animator->Fire("blow");
    ring.animator->ResetTrigger("blow");
    Seconds(1);
    EXPECT_EQ(ring.fighter->notes, "");
    ring.unit->SetActive(true);
    // Holds right after waking, with no frame between.
    EXPECT_EQ(ring.animator->State(), "march");
    Seconds(0.2);
    EXPECT_EQ(ring.fighter->notes, "step ");
}

TEST(Animators, AnEventMayEndItsObject) {
    for (const bool destroy : {true, false}) {
        const Ring ring;
        int calls = 0;
        // Either ending happens in the middle of the animator's own step, so the animator must
        // notice it before it tells further events.
        ring.fighter->onNote = [&](const std::string &) {
            ++calls;
            if (destroy) Destroy(ring.unit);
            else ring.unit->SetActive(false);
        };
        // At this speed a frame covers a sixth of a second of clip and a loop takes three frames.
        // Many more steps would be noted in a second if the animator went on.
        ring.animator->speed = 10;
        ring.animator->Fire("march");
        Seconds(1);
        EXPECT_EQ(calls, 1);
    }
}

TEST(Animators, AddToWhatElseMovesTheObject) {
    const Ring ring;
    const Ref<Object> body = ring.animator->object;
    // The tween and the clip both move x of the same object. The clip adds its value to what the
    // tween leaves, so once its track is back at 0 the body stands at exactly 4.
    Tweens::LocalMove(body, {4, 0}, 0.5f).Ease(Ease::Linear);
    ring.animator->Fire("blow");
    Seconds(1);
    EXPECT_NEAR(body->LocalPosition().x, 4, 1e-3);
    // At the peak of the track the body is at 4 + 1 = 5. Putting it to sleep takes the share of
    // the clip away at once.
    ring.animator->Fire("blow");
    Frames(15);
    EXPECT_NEAR(body->LocalPosition().x, 5, 0.05);
    ring.unit->SetActive(false);
    EXPECT_NEAR(body->LocalPosition().x, 4, 1e-3) << "asleep it lies where it belongs";
}

TEST(Animators, ConditionsWaitForWhatPlaysOnce) {
    const Ring ring;
    // Meets the condition of walk, which needs no trigger.
    ring.animator->SetFloat("speed", 1);
    Frames(1);
    EXPECT_EQ(ring.animator->State(), "walk");
    ring.animator->Fire("blow");
    // The condition still holds at a third of a second, but the blow is played to its end at half
    // a second before walk may return.
    Frames(20);
    EXPECT_EQ(ring.animator->State(), "blow");
    Frames(20);
    EXPECT_EQ(ring.animator->State(), "walk");
    // Breaks the condition, and with no other one met the animator falls back to idle.
    ring.animator->SetFlag("tied", true);
    Frames(2);
    EXPECT_EQ(ring.animator->State(), "idle");
    // Here a Next decides what follows, and the march it leads to starts without its own trigger.
    ring.animator->Fire("once");
    Seconds(0.4);
    EXPECT_EQ(ring.animator->State(), "march");
}

TEST(Animators, LayersLieOverEachOtherByWeight) {
    const Ring ring("layers");
    // The hand lies one level deeper than the body's children, so a track that gives a bare name
    // must search below. The tip is given by its path.
    const Ref<Object> body = ring.animator->object, inner = NewObject("inner", body), hand = NewObject("hand", inner);
    const Ref<Object> tip = NewObject("tip", inner);
    // Values that no track uses, so that it can be told later whether the animator gives them
    // back.
    hand->SetLocalAngle(-7);
    hand->SetLocalScale({3, 4, 1});
    Frames(1);
    EXPECT_NEAR(hand->LocalAngle(), 10, 1e-4);
    EXPECT_NEAR(hand->LocalScale().y, 2, 1e-4);
    EXPECT_FALSE(tip->IsActive());
    // Half the weight leads halfway from the base to the layer: from 10 towards 90 gives 50. By
    // now the base has also passed 0.5 seconds, where its track switches the tip on.
    ring.animator->SetLayerWeight("over", 0.5f);
    Seconds(0.6);
    EXPECT_NEAR(hand->LocalAngle(), 50, 1e-4);
    EXPECT_TRUE(tip->IsActive());
    // Layers can also be given by number. The base is 0, so the first one above it is 1.
    ring.animator->SetLayerWeight(1, 0);
    ring.animator->Fire("free");
    Frames(1);
    EXPECT_NEAR(hand->LocalAngle(), -7, 1e-4) << "what no state moves goes back";
    EXPECT_EQ(hand->LocalScale(), (Vec3{3, 4, 1}));
    // Play takes effect without a frame. A Set differs from a track in that its value outlives the
    // state, and the scale of 5 leaves z as it was.
    ring.animator->Play("base");
    ring.animator->Play("grown");
    ring.animator->Play("free");
    EXPECT_EQ(hand->LocalScale(), (Vec3{5, 5, 1})) << "what a state sets stays";
}

TEST(Animators, BuildOnOtherClipsAndCallByOtherNames) {
    const Ring ring("young");
    // The entry for a single state goes before the general one. So the blow calls Note, and the
    // other states call Other, including the one made like the blow, since it goes by its own
    // name, and the march taken over from the fighter.
    ring.animator->calls = "Note=Other blow.Note=Note";
    ring.animator->Fire("blow");
    Seconds(0.2);
    // This state has the event of the blow it resembles as well as its own, told in order of time.
    ring.animator->Fire("double");
    Seconds(0.2);
    ring.animator->Fire("march");
    Seconds(0.2);
    EXPECT_EQ(ring.fighter->notes, "slap (first) (slap) (step) ");
}

TEST(Animators, MistakesInClipsAreNamed) {
    EXPECT_EQ(CheckClips(), std::vector<std::string>{}) << "what ships is sound";
    // Pairs of the inside of an animator and the end of the message expected for it. Each entry
    // has to cause exactly one problem, because the loop below counts them.
    const std::pair<const char *, const char *> mistakes[] = {
        {R"(<State name="a"><Track value="size" keys="0:1"/></State>)", "nothing has a value size"},
        {R"(<State name="a"><Track value="Figure.hat" keys="0:1"/></State>)", "nothing has a value Figure.hat"},
        {R"(<State name="a"><Track value="x" keys="0:1 one:2"/></State>)", "not a key: one:2"},
        {R"(<State name="a"><Track value="x" keys="0:1 1:"/></State>)", "not a key: 1:"},
        {R"(<State name="a"><Track value="x" keys="1:1 0:2"/></State>)", "keys out of order at 0:2"},
        {R"(<State name="a"><Track value="x" keys="0:1:Bouncy"/></State>)", "no ease Bouncy"},
        {R"(<State name="a"><Track value="colour" keys="0:reddish"/></State>)", "not a key: 0:reddish"},
        {R"(<State name="a"><Set value="alpha" to="0.5"/></State>)", "only a track moves this value"},
        {R"(<State name="a" seconds="1"><Event at="2" call="Go"/></State>)", "a has a key or event after its end"},
        {R"(<State name="a" loop="true"/>)", "a loops in no time"},
        {R"(<State name="a"><Next to="b"/></State>)", "a leads to no state: b"},
        {R"(<State name="a" like="b"/>)", "no state above is called b"},
        {R"(<State name="a"/><State name="a"/>)", "a second state a"},
        {R"(<State name="a" when="speed >"/>)", "not a condition: speed >"},
        {R"(<State name="a" triger="go"/>)", "State takes no triger"},
        {R"(<Clip name="a"/><State name="b"/>)", "no such part of an animator: Clip"},
    };
    int number = 0;
    for (const auto &[state, message] : mistakes) {
        const std::string name = "wrong" + std::to_string(++number);
        // Templates stay loaded, so the list of problems grows by one each round: after the third
        // entry there must be three. A wrong count would spoil the later rounds, hence the ASSERT.
        Resources::AddTemplates(name + ".xml", "<Animator>\n" + std::string(state) + "</Animator>");
        const std::vector<std::string> problems = CheckClips();
        ASSERT_EQ(int(problems.size()), number) << message;
        EXPECT_TRUE(std::any_of(problems.begin(), problems.end(), [&](const std::string &problem) {
            // The file and the message are compared, while the place in the file between them is
            // left open.
            return problem.starts_with(name + ".xml:") && problem.ends_with(message);
        })) << message;
    }
}

TEST(Templates, EachUseLinksToItsOwnElements) {
    Resources::AddTemplates("bars.xml", R"(<Templates>
        <Slider template="bar" filling="#filling"><Image name="filling"/></Slider>
        <Rect template="two bars"><Image name="filling"/><Use template="bar"/><Use template="bar"/></Rect></Templates>)");
    // Two uses of the same bar give several elements called filling, next to one more in the
    // surrounding rect. Each slider must be linked to the one inside itself, not to the first of
    // that name.
    const std::vector<Ref<Slider>> bars = Instantiate("two bars")->GetAllBelow<Slider>();
    ASSERT_EQ(bars.size(), 2u);
    for (const Ref<Slider> &bar : bars) EXPECT_TRUE(bar->filling->object->Parent() == bar->object);
}

TEST(Animators, TemplatesNameOnlyWhatThereIs) {
    // Broken clips from other tests may still be loaded, so only the increase counts.
    const size_t before = Resources::CheckAll().size();
    Resources::AddTemplates("people.xml", R"(<Templates>
        <Figure template="good" outfit="miner"><Animator clips="figure"/></Figure>
        <Figure template="bad" outfit="astronaut"><Animator clips="figur"/></Figure>
        <Node template="endless"><Use template="endless"/></Node></Templates>)");
    const std::vector<std::string> problems = Resources::CheckAll();
    // The figure called bad brings two, its outfit and its clips, and the template that uses
    // itself the third. The good one adds none.
    EXPECT_EQ(problems.size(), before + 3);
    for (const char *message : {"people.xml:3: no outfit astronaut", "people.xml:3: no clips figur",
                                "people.xml: the template endless contains itself"})
        EXPECT_NE(std::find(problems.begin(), problems.end(), message), problems.end()) << message;
}

// ---- The animators that templates name

class Board : public Component {
public:
    void OnClose() { Tell("close"); }
    void OnDisplayStart() { Tell("start"); }
    void OnDisplayFinished() { Tell("end"); }
    void OnDisplay() { Tell("line"); }
    void DisplayReward() { Tell("second"); }
    void OnPlayFinished() { Tell("over"); }
    void Tell(const std::string &what) {
        // Unscaled time, because the test stops the scaled clock. The small addition keeps a time
        // just below a tenth from being cut to the one before: 19.995 becomes 20.
        diary += what + "@" + std::to_string(int((Time::UnscaledNow() - begin) * 10 + 0.01)) + " ";
    }
    std::string diary;
    double begin = Time::UnscaledNow();
    METHODS(OnClose, OnDisplayStart, OnDisplayFinished, OnDisplay, DisplayReward, OnPlayFinished)
};
COMPONENT(Board);

TEST(Animators, StockClipsCallInTime) {
    // Times in tenths of a second; nothing follows within five seconds.
    const std::tuple<const char *, const char *, const char *> cases[] = {
        {"toast", "open2", "close@20 "},
        {"toast", "open3", "close@30 "},
        {"bubble", "open", "start@0 end@25 "},
        {"number", "", "over@8 "},
        {"tip", "open", ""},
        {"dialog", "show", ""},
        {"explanation", "show", "second@2 second@12 second@22 second@32 second@42 "},
        {"narration", "play", "line@2 line@8 line@14 line@20 line@26 line@32 line@38 line@44 "},
    };
    // With the scaled clock at rest, clips that do not run on unscaled time would call nothing.
    Time::SetScale(0);
    for (const auto &[clips, trigger, diary] : cases) {
        const Ref<Object> object = NewObject(clips);
        const Ref<Board> board = object->Add<Board>();
        const Ref<Animator> animator = object->Add<Animator>();
        animator->clips = clips;
        animator->unscaled = true;
        animator->Fire(trigger);
        // Long enough to show repeats as well as silence: narration calls every 0.6 seconds from
        // 0.2 on, which makes eight calls by 4.4 seconds.
        Seconds(5);
        EXPECT_EQ(board->diary, diary) << clips;
        if (animator->HasState("stop")) {
            animator->Fire("stop");
            // Cleared after the trigger, so only calls that come in the two seconds after the stop
            // count as failures.
            board->diary.clear();
            Seconds(2);
            EXPECT_EQ(board->diary, "");
        }
        Destroy(object);
    }
}

TEST(Animators, AQueuedToastComesAndGoesWithItsFlag) {
    const Ref<Object> object = NewObject("toast");
    const Ref<Rect> rect = object->Add<Rect>();
    const Ref<Animator> animator = object->Add<Animator>();
    animator->clips = "queued_toast";
    Frames(2);
    // It has to be hidden before its flag is first set. The comparisons are exact, as a toast left
    // almost clear or almost solid would be wrong.
    EXPECT_EQ(rect->alpha, 0);
    animator->SetFlag("show", true);
    Seconds(1);
    EXPECT_EQ(rect->alpha, 1);
    animator->SetFlag("show", false);
    Seconds(0.75);
    EXPECT_EQ(rect->alpha, 0);
    // Shown a second time to prove that the clips come back to where they began.
    animator->SetFlag("show", true);
    Seconds(0.3);
    EXPECT_EQ(rect->alpha, 1);
}

// ---- People

class Guard : public Component {
public:
    void SwordPlay() { ++strikes; }
    void Shooting() { ++shots; }
    int strikes = 0, shots = 0;
    METHODS(SwordPlay, Shooting)
};
COMPONENT(Guard);

TEST(Figures, WearWhatTheyAreToldInEveryView) {
    const Ref<Figure> figure = NewObject("figure")->Add<Figure>();
    figure->SetOutfit("miner");
    const Ref<Object> hand = figure->Joint("hand_r"), tool = figure->Joint("tool");
    // The picture is put together from the thing held and the view, and SetOutfit has done it
    // already, without a frame.
    EXPECT_EQ(tool->Get<Sprite>()->picture, "tool_pickaxe_front");
    EXPECT_EQ(tool->Parent(), hand);
    figure->Hold("tool", "tool_sword");
    // View, wear and colour are plain fields, and the tests give them a frame to show. SetOutfit
    // and Hold act at once.
    figure->view = "side";
    figure->wear = "hat=";
    Frames(1);
    EXPECT_EQ(tool->Get<Sprite>()->picture, "tool_sword_side");
    EXPECT_EQ(figure->Joint("hat")->Get<Sprite>()->picture, "");
    EXPECT_EQ(figure->Joint("tool"), tool) << "joints stay, with what hangs on them";
    // Without a picture the hand goes back to what the outfit holds, now in the side view.
    figure->Hold("tool");
    EXPECT_EQ(tool->Get<Sprite>()->picture, "tool_pickaxe_side");
    figure->colour = Palette::Jade;
    // Changes the clothes before the new colour has had a frame, which must not lose the colour.
    figure->SetOutfit("soldier");
    Frames(1);
    EXPECT_EQ(tool->Get<Sprite>()->colour, Palette::Jade) << "also when it changes its clothes at once";
    figure->SetOutfit("miner");

    figure->Flash();
    EXPECT_EQ(tool->Get<Sprite>()->flash, 1);
    Seconds(0.2);
    EXPECT_EQ(tool->Get<Sprite>()->flash, 0);

    const Ref<Figure> copy = Instantiate(figure);
    Frames(1);
    // The copy already brings its parts along, so building them anew when it wakes would give it
    // more sprites than the original has.
    EXPECT_EQ(copy->object->GetAllBelow<Sprite>().size(), figure->object->GetAllBelow<Sprite>().size());
    EXPECT_EQ(copy->Joint("tool")->Get<Sprite>()->picture, "tool_pickaxe_side");
    // Its joints must be its own and not still lead to those of the figure it was copied from.
    EXPECT_TRUE(copy->Joint("tool")->IsUnder(copy->object));
}

TEST(Figures, StrikeAtTheirMomentAndStandStraightAfterwards) {
    const Ref<Object> unit = NewObject("unit");
    const Ref<Guard> guard = unit->Add<Guard>();
    const Ref<Figure> figure = NewObject("figure", unit)->Add<Figure>();
    const Ref<Animator> animator = unit->Add<Animator>();
    // Connects the names that the clips call, on the left, with the methods of the Guard.
    animator->calls = "OnStrike=SwordPlay OnShoot=Shooting";
    animator->clips = "figure";
    Frames(2);
    const Ref<Object> arm = figure->Joint("arm_upper_r");
    // Gives the angle of the arm in a view as it is without a clip, read from a fresh figure that
    // has no animator.
    const auto atRest = [&](const char *view) {
        const Ref<Figure> other = NewObject("other")->Add<Figure>();
        other->SetView(view);
        return other->Joint("arm_upper_r")->LocalAngle();
    };
    animator->Fire("strike");
    // The two checks enclose the moment of the blow: not yet at 0.25 seconds, but over by 0.35.
    Seconds(0.25);
    EXPECT_EQ(guard->strikes, 0);
    Seconds(0.1);
    EXPECT_EQ(guard->strikes, 1);
    Seconds(1);
    EXPECT_EQ(animator->State(), "idle");
    // The figure is awake and idle, so the tolerance leaves room for what that clip adds. Asleep,
    // at the end of the test, only 0.01 is allowed.
    EXPECT_NEAR(arm->LocalAngle(), atRest("front"), 3.1f);

    // A guard that goes on fighting strikes again and again without being told.
    animator->Fire("sword_side");
    // One trigger brings three more blows in two seconds, from 1 to 4. The clip also turns the
    // figure to the side.
    Seconds(2);
    EXPECT_EQ(figure->view, "side");
    EXPECT_EQ(guard->strikes, 4);
    animator->Fire("bow_up");
    Seconds(2.5);
    EXPECT_EQ(guard->shots, 2);
    unit->SetActive(false);
    EXPECT_NEAR(arm->LocalAngle(), atRest("back"), 0.01);
}

TEST(Figures, EveryClipKeepsEveryJointInReach) {
    // The figure stays at the origin, so the places of its joints can be compared with fixed
    // bounds.
    const Ref<Figure> figure = NewObject("figure")->Add<Figure>();
    const Ref<Animator> animator = figure->object->Add<Animator>();
    animator->clips = "figure";
    for (const char *view : {"front", "back", "side"})
        for (const char *state : {"idle", "walk", "run", "strike", "strike_up", "strike_down", "thrust", "shoot",
                                  "hurt", "fall", "cheer", "sit", "kneel", "drink", "catch", "drag", "carry"}) {
            figure->SetView(view);
            ASSERT_TRUE(animator->HasState(state)) << state;
            animator->Fire(state);
            // Checks each pose in the first half second of a clip, not just its end: 3 views, 17
            // states and 30 frames make 1530 poses.
            for (int i = 0; i < 30; ++i) {
                Frames(1);
                for (const char *part : {"head", "hand_l", "hand_r", "foot_l", "foot_r"}) {
                    const Vec3 place = figure->Joint(part)->Position();
                    // The bounds are wide and only catch limbs that fly off. ASSERT ends the test
                    // at the first one, and the message names the view, state and joint to look
                    // at.
                    ASSERT_TRUE(std::abs(place.x) < 1.5f && place.y > -0.25f && place.y < 1.8f)
                        << view << " " << state << " " << part << " " << place.x << " " << place.y;
                }
            }
        }
}

}  // namespace
