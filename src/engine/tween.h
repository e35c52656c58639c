// Values that change over time by themselves.
//
//     Tweens::Move(coin, target, 0.5f).Ease(Ease::OutBack).Delay(0.1f).Done([…] { … });
//
// A tween starts in the frame after it was made, with the value that it finds then, runs on game time, and never
// calls back once it is killed or its target is gone. It goes on while its target is switched off.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/object.h"

ENUM(Ease, Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InBack, OutBack, InOutBack, InQuint,
     OutQuint, InOutQuint, InExpo, OutExpo, InOutExpo)
// Where an easing is at the share t of its time.
float Eased(Ease ease, float t);

struct TweenState;

class Tween {
public:
    Tween() = default;
    // The handle of a running tween.
    explicit Tween(std::shared_ptr<TweenState> state) : state(std::move(state)) {}

    // ---- Settings, in any order, before it starts
    // How it speeds up and slows down; OutQuad unless this is said.
    Tween Ease(::Ease ease) const;
    // Waits so long before it begins.
    Tween Delay(float seconds) const;
    // How often it runs in all, below 0 without end; back and forth when `turns` is set.
    Tween Loops(int count, bool turns = false) const;
    // Runs from the target value, where the object is put at once, to the one that it finds.
    Tween From() const;
    // Starts from this value instead of the one that it finds, and puts the object there at once; for positions, scales
    // and sizes all parts count.
    Tween StartAt(Vec3 value) const;
    // The target is added to the start value.
    Tween Relative() const;
    // Runs whatever the time scale.
    Tween Unscaled() const;
    // Calls at its end.
    Tween Done(std::function<void()> call) const;
    // Calls after each of its steps.
    Tween EachStep(std::function<void()> call) const;
    // A name for Tweens::Kill.
    Tween Name(std::string_view name) const;

    // ---- While it runs
    // Holds it where it is.
    void Pause() const;
    // Lets it go on.
    void Resume() const;
    // From its first start value, with the delay again.
    void Restart() const;
    // Stops and puts the start value back; only Restart runs it again.
    void Rewind() const;
    // Ends it where it is, or at its end value with its call.
    void Kill(bool complete = false) const;
    // Whether it has neither ended nor been paused.
    bool IsRunning() const;
    // Seconds of one run without the delay.
    float Seconds() const;

    std::shared_ptr<TweenState> state;
};

// Tweens and calls one after the other, or beside the one before. It ends with its owner: the target of its first tween
// when none is given.
class TweenSequence {
public:
    // An empty sequence, which starts in the next frame.
    explicit TweenSequence(const Ref<Entity> &owner = {});
    // Adds a tween at the end.
    TweenSequence &Append(const Tween &tween);
    // Adds one that begins with the one appended last.
    TweenSequence &Join(const Tween &tween);
    // Adds a wait at the end.
    TweenSequence &Pause(float seconds);
    // Adds a call at the end.
    TweenSequence &Call(std::function<void()> call);
    // Adds a tween that begins at a moment.
    TweenSequence &Insert(float at, const Tween &tween);
    // The whole as one tween, for its settings.
    operator Tween() const { return tween; }
    const Tween *operator->() const { return &tween; }

private:
    Tween tween;
    // Where the tween that was appended last begins.
    float joinAt = 0;
};

namespace Tweens {
// World and local places; single axes keep the others free.
Tween Move(const Ref<Object> &object, Vec3 to, float seconds);
Tween MoveX(const Ref<Object> &object, float to, float seconds);
Tween MoveY(const Ref<Object> &object, float to, float seconds);
Tween LocalMove(const Ref<Object> &object, Vec3 to, float seconds);
Tween LocalMoveX(const Ref<Object> &object, float to, float seconds);
Tween LocalMoveY(const Ref<Object> &object, float to, float seconds);
// The anchored place of an interface element.
Tween MoveAt(const Ref<Rect> &element, Vec2 to, float seconds);
// To a local scale.
Tween Scale(const Ref<Object> &object, Vec3 to, float seconds);
// To one local scale along all axes.
inline Tween Scale(const Ref<Object> &object, float to, float seconds) {
    return Scale(object, Vec3{to, to, to}, seconds);
}
// To an angle, the short way; a relative turn may be longer than a full one.
Tween Rotate(const Ref<Object> &object, float degrees, float seconds);
// To an angle against the parent.
Tween LocalRotate(const Ref<Object> &object, float degrees, float seconds);
// The colour of whatever the object draws: image, text, sprite, label.
Tween ColourTo(const Ref<Object> &object, Colour to, float seconds);
// The opacity of what the object draws; that of an element that draws nothing itself is that of all below it.
Tween Alpha(const Ref<Object> &object, float to, float seconds);
// Everything at and below the object.
Tween AlphaAll(const Ref<Object> &object, float to, float seconds);
// The real size of an interface element.
Tween Size(const Ref<Rect> &element, Vec2 to, float seconds);
// The share of an image that is shown.
Tween Fill(const Ref<Object> &image, float to, float seconds);
// A value of the game's own; it ends with the owner.
Tween Value(const Ref<Entity> &owner, std::function<float()> get, std::function<void(float)> set, float to,
            float seconds);
// Through all points, smoothly or straight.
Tween Path(const Ref<Object> &object, std::vector<Vec3> points, float seconds, bool smooth = true);
// Through all points, which are in the parent's space.
Tween LocalPath(const Ref<Object> &object, std::vector<Vec3> points, float seconds, bool smooth = true);
// Around the start value and back to it. Vibrato counts the swings of a second, randomness is in degrees.
Tween ShakePosition(const Ref<Object> &object, float seconds, Vec3 strength, int vibrato = 10, float randomness = 90,
                    bool fadeOut = true);
// Shakes the angle, as ShakePosition does the position.
Tween ShakeAngle(const Ref<Object> &object, float seconds, float strength, int vibrato = 10, float randomness = 90,
                 bool fadeOut = true);
// Shakes the scale.
Tween ShakeScale(const Ref<Object> &object, float seconds, Vec3 strength, int vibrato = 10, float randomness = 90,
                 bool fadeOut = true);
// Out by a way and back, swinging less each time; elasticity is how far it swings to the other side.
Tween PunchPosition(const Ref<Object> &object, Vec3 by, float seconds, int vibrato = 10, float elasticity = 1);
// Punches the scale, as PunchPosition does the position.
Tween PunchScale(const Ref<Object> &object, Vec3 by, float seconds, int vibrato = 10, float elasticity = 1);

// Ends all tweens of an object (not of those below it), and says how many.
int Kill(const Ref<Object> &object, bool complete = false);
// Ends all tweens of a name, and says how many.
int Kill(std::string_view name, bool complete = false);
// Stops all tweens of an object and puts their start values back.
int Rewind(const Ref<Object> &object);
// Whether an object has a tween that has not ended.
bool IsTweening(const Ref<Object> &object);
// Pauses those that run now, not later ones.
void PauseAll();
// Resumes all, whoever paused them.
void ResumeAll();
// Restarts all, with their delays.
void RestartAll();
}  // namespace Tweens
