#include "engine/tween.h"

#include <algorithm>
#include <array>

#include "engine/internal/looks.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/rect.h"
#include "engine/time.h"
#include "engine/ui.h"

float Eased(Ease ease, float t) {
    constexpr float Over = 1.70158f;
    const auto back = [](float x) { return x * x * ((Over + 1) * x - Over); };
    const auto expo = [](float x) { return x <= 0 ? 0.f : std::pow(2.f, 10 * (x - 1)); };
    const auto quint = [](float x) { return x * x * x * x * x; };
    const auto quad = [](float x) { return x * x; };
    const auto sine = [](float x) { return 1 - std::cos(x * Pi / 2); };
    // The way out mirrors the way in; in and out is one half of each.
    const auto out = [t](auto in) { return 1 - in(1 - t); };
    const auto both = [t](auto in) { return t < 0.5f ? in(2 * t) / 2 : 1 - in(2 - 2 * t) / 2; };
    switch (ease) {
    case Ease::Linear: return t;
    case Ease::InSine: return sine(t);
    case Ease::OutSine: return out(sine);
    case Ease::InOutSine: return (1 - std::cos(t * Pi)) / 2;
    case Ease::InQuad: return quad(t);
    case Ease::OutQuad: return out(quad);
    case Ease::InOutQuad: return both(quad);
    case Ease::InBack: return back(t);
    case Ease::OutBack: return out(back);
    case Ease::InOutBack: return both(back);
    case Ease::InQuint: return quint(t);
    case Ease::OutQuint: return out(quint);
    case Ease::InOutQuint: return both(quint);
    case Ease::InExpo: return expo(t);
    case Ease::OutExpo: return out(expo);
    case Ease::InOutExpo: return both(expo);
    }
    return t;
}

// ---- One tween, or a sequence of them

namespace {

// Up to four numbers: a place, a scale, a colour.
using Numbers = std::array<float, 4>;

// The numbers at a share of the way from a to b.
Numbers Between(const Numbers &a, const Numbers &b, float t) {
    return {Lerp(a[0], b[0], t), Lerp(a[1], b[1], t), Lerp(a[2], b[2], t), Lerp(a[3], b[3], t)};
}
// The sum, part by part.
Numbers Sum(const Numbers &a, const Numbers &b) { return {a[0] + b[0], a[1] + b[1], a[2] + b[2], a[3] + b[3]}; }
// From a place or scale to numbers, and back.
Numbers From3(Vec3 v) { return {v.x, v.y, v.z, 0}; }
Vec3 To3(const Numbers &v) { return {v[0], v[1], v[2]}; }

// Frame times do not add up exactly.
constexpr double Hair = 1e-5;

}  // namespace

struct TweenState {
    struct Step {
        double at;
        std::shared_ptr<TweenState> tween;
        std::function<void()> call;
        // The call was made, or the tween has begun.
        bool reached = false;
    };

    Ref<Entity> target;
    Ref<Object> object;
    bool owned = false;
    std::string name;

    std::function<Numbers()> get;
    std::function<void(const Numbers &)> set;
    // Where it is at a share of the way; on the straight line when there is none.
    std::function<Numbers(const Numbers &start, const Numbers &end, float share)> way;
    std::vector<std::function<void()>> done, eachStep;

    Numbers to{}, found{}, start{}, end{};
    bool hasFound = false, hasStart = false, relative = false, from = false, isAngle = false, unscaled = false;
    Ease ease = Ease::OutQuad;
    double seconds = 0, delay = 0, time = 0;
    int loops = 1;
    bool turns = false;

    bool started = false, paused = false, ended = false, listed = false;
    // It is being brought to its end, so its own calls cannot complete it a second time.
    bool finishing = false;
    int64_t born = 0;
    // Goes up with every restart, so that a step that was interrupted by one notices it.
    int life = 0;

    // What it swings around its start value, if it does.
    enum class Swinging { Nothing, Place, Size, Angle } swinging = Swinging::Nothing;

    bool isSequence = false;
    // The loop that a sequence is in.
    int loop = 0;
    std::vector<Step> steps;

    // Whether its target is there, or it never had one.
    bool HasTarget() const { return target || !owned; }
    // Whether it may still run.
    bool Alive() const { return !ended && HasTarget(); }
    // The seconds of its delay and all its loops.
    double Length() const { return delay + seconds * std::max(loops, 1); }
    // The value that it goes to.
    Numbers Target() const { return relative ? Sum(hasFound ? found : get(), to) : to; }

    void Preview();
    Numbers Find() const;
    // Fixes the values at both ends.
    void Begin();
    bool Place(double moment);
    // Writes the value at a share of its time.
    void Show(float share);
    void StepTo(double moment);
    void StepBack(double moment);
    void Reset();
    // Puts the start value back, and stands before its delay again.
    void Restore();
    void Finish();
};

namespace {

// The tweens that the frame loop moves.
std::vector<std::shared_ptr<TweenState>> &All() {
    static auto *running = new std::vector<std::shared_ptr<TweenState>>;
    return *running;
}

// Lets the frame loop move a tween from the next frame on.
void List(const std::shared_ptr<TweenState> &state) {
    state->born = Time::FrameCount();
    if (std::exchange(state->listed, true)) return;
    All().push_back(state);
}

// What the log calls a tween.
std::string_view NameOf(const TweenState &state) {
    return state.object ? std::string_view(state.object->name) : "a tween";
}

// Makes the calls of a step, from a copy: a call may add others or end the tween.
void CallEachStep(const TweenState &state) {
    for (const std::function<void()> &call : std::vector(state.eachStep))
        if (state.Alive()) Log::Guard(NameOf(state), call);
}

}  // namespace

// Shows the start value that was asked for before the first step, so that no picture shows the end first.
void TweenState::Preview() {
    if (!target || !get) return;
    if (hasStart) return set(start);
    if (!from) return;
    if (!std::exchange(hasFound, true)) found = get();
    set(Target());
}

// The value that it starts from. Of several shakes at once each comes back to where the first began.
Numbers TweenState::Find() const {
    if (swinging != Swinging::Nothing)
        for (const std::shared_ptr<TweenState> &other : All())
            if (other->swinging == swinging && other->object == object && other->started && other->listed &&
                other->Alive())
                return other->start;
    return get();
}

void TweenState::Begin() {
    if (!isSequence && !hasFound) found = Find();
    started = true;
    if (isSequence) return;
    hasFound = true;
    end = Target();
    if (from) {
        start = end;
        end = found;
    } else if (!hasStart) {
        start = found;
    } else if (relative) {
        end = Sum(start, to);
    }
    if (isAngle && !relative) end[0] = start[0] + std::remainder(end[0] - start[0], 360.f);
}

// Moves to a moment that counts from the beginning of the delay. True when the end is reached.
bool TweenState::Place(double moment) {
    time = moment;
    const double within = moment - delay;
    if (within < -Hair) return false;
    if (!started) Begin();
    const bool over = loops >= 0 && within >= seconds * loops - Hair;
    if (isSequence) {
        const int id = life;
        StepTo(over ? seconds * loops : std::max(within, 0.0));
        return over && id == life;
    }
    double round = 0;
    float share = 1;
    if (over) round = std::max(loops - 1, 0);
    else if (seconds > 0) {
        round = std::floor(within / seconds);
        share = Clamp01(float(within / seconds - round));
    }
    if (turns && std::fmod(round, 2) == 1) share = 1 - share;
    Show(share);
    return over;
}

void TweenState::Show(float share) {
    const float eased = Eased(ease, share);
    set(way ? way(start, end, eased) : Between(start, end, eased));
}

// Runs the steps of a sequence up to a moment, loop by loop.
void TweenState::StepTo(double moment) {
    const int id = life;
    const auto goesOn = [&] { return id == life && Alive(); };
    for (;; ++loop) {
        const double local = std::min(moment - loop * seconds, seconds);
        const bool back = turns && loop % 2 == 1;
        if (back) StepBack(seconds - local);
        for (size_t i = 0; !back && i < steps.size() && steps[i].at <= local + Hair; ++i) {
            const bool reached = std::exchange(steps[i].reached, true);
            if (!steps[i].tween) {
                const std::function<void()> call = steps[i].call;
                if (!reached) Log::Guard(NameOf(*this), call);
            } else if (const auto inner = steps[i].tween; inner->Alive()) {
                if (inner->Place(std::min(local - steps[i].at, inner->Length()))) inner->Finish();
                else CallEachStep(*inner);
            }
            if (!goesOn()) return;
        }
        const bool last = loops >= 0 && loop >= loops - 1;
        if (last || seconds <= 0 || moment < (loop + 1) * seconds + Hair) return;
        if (!turns) Reset();
    }
}

// The way back of a sequence that turns: tweens run backwards, calls are not made.
void TweenState::StepBack(double moment) {
    for (size_t i = steps.size(); i > 0; --i) {
        Step &step = steps[i - 1];
        if (!step.reached) continue;
        if (step.tween && step.tween->target) {
            step.tween->ended = false;
            step.tween->Place(Clamp(float(moment - step.at), float(step.tween->delay), float(step.tween->Length())));
        }
        if (step.at >= moment - Hair) step.reached = false;
    }
}

// A sequence before its first step again, with everything where it was.
void TweenState::Reset() {
    for (size_t i = steps.size(); i > 0; --i) {
        Step &step = steps[i - 1];
        step.reached = false;
        if (step.tween) step.tween->Restore();
    }
}

void TweenState::Restore() {
    if (target && started) isSequence ? Reset() : Show(0);
    time = 0;
    loop = 0;
    ended = false;
    ++life;
}

// Ends it where it is, with its calls. The last step's own call may still forbid the others.
void TweenState::Finish() {
    finishing = true;
    CallEachStep(*this);
    finishing = false;
    if (!Alive()) return;
    ended = true;
    for (const std::function<void()> &call : std::vector(done))
        if (HasTarget()) Log::Guard(NameOf(*this), call);
}

void Stages::Tweens() {
    auto &running = All();
    const size_t count = running.size();
    for (size_t i = 0; i < count; ++i) {
        const std::shared_ptr<TweenState> tween = running[i];
        if (!tween->listed || tween->paused || !tween->Alive() || tween->born == Time::FrameCount()) continue;
        const float delta = tween->unscaled ? Time::UnscaledDelta() : Time::Delta();
        if (delta <= 0) continue;
        const bool well = Log::Guard(NameOf(*tween), [&] {
            const int life = tween->life;
            if (tween->Place(tween->time + double(delta))) tween->Finish();
            else if (life == tween->life && tween->started) CallEachStep(*tween);
        });
        // What fails once would fail in every frame.
        if (!well) tween->ended = true;
    }
    std::erase_if(running, [](const std::shared_ptr<TweenState> &tween) {
        tween->listed = tween->listed && tween->Alive();
        return !tween->listed;
    });
}

// ---- Handles

Tween Tween::Ease(::Ease ease) const {
    state->ease = ease;
    return *this;
}
Tween Tween::Delay(float seconds) const {
    state->delay = double(std::max(seconds, 0.f));
    return *this;
}
Tween Tween::Loops(int count, bool turns) const {
    state->loops = count;
    state->turns = turns;
    return *this;
}
Tween Tween::From() const {
    state->from = true;
    state->Preview();
    return *this;
}
Tween Tween::StartAt(Vec3 value) const {
    state->start = From3(value);
    state->hasStart = true;
    state->Preview();
    return *this;
}
Tween Tween::Relative() const {
    state->relative = true;
    state->Preview();
    return *this;
}
Tween Tween::Unscaled() const {
    state->unscaled = true;
    return *this;
}
Tween Tween::Done(std::function<void()> call) const {
    state->done.push_back(std::move(call));
    return *this;
}
Tween Tween::EachStep(std::function<void()> call) const {
    state->eachStep.push_back(std::move(call));
    return *this;
}
Tween Tween::Name(std::string_view name) const {
    state->name = name;
    return *this;
}

void Tween::Pause() const {
    if (state) state->paused = true;
}
void Tween::Resume() const {
    if (state) state->paused = false;
}
void Tween::Restart() const {
    if (!state || (state->owned && !state->target)) return;
    state->Restore();
    state->paused = false;
    List(state);
}
void Tween::Rewind() const {
    if (!state || !state->Alive()) return;
    state->Restore();
    state->ended = true;
}
void Tween::Kill(bool complete) const {
    if (!state || !state->Alive() || (complete && state->finishing)) return;
    // A call may overwrite this handle.
    const std::shared_ptr<TweenState> kept = state;
    kept->finishing = complete;
    const bool atEnd = complete && kept->loops >= 0 && kept->Place(kept->Length());
    kept->finishing = false;
    if (atEnd) kept->Finish();
    else kept->ended = true;
}
bool Tween::IsRunning() const { return state && state->listed && state->Alive() && !state->paused; }
float Tween::Seconds() const { return state ? float(state->seconds) : 0; }

// ---- Sequences

TweenSequence::TweenSequence(const Ref<Entity> &owner) : tween(std::make_shared<TweenState>()) {
    TweenState &state = *tween.state;
    state.isSequence = true;
    state.target = owner;
    // An owner that is destroyed already is still its owner, so it never runs.
    state.owned = owner.target != nullptr;
    if (auto *component = dynamic_cast<Component *>(owner.Live())) state.object = component->object;
    else if (auto *object = dynamic_cast<Object *>(owner.Live())) state.object = object;
    List(tween.state);
}

TweenSequence &TweenSequence::Insert(float at, const Tween &inner) {
    TweenState &whole = *tween.state, &part = *inner.state;
    if (!whole.owned && part.owned) {
        whole.target = part.target;
        whole.object = part.object;
        whole.owned = true;
    }
    // From now on only the sequence moves it.
    part.listed = false;
    const auto after = std::upper_bound(whole.steps.begin(), whole.steps.end(), double(at),
                                        [](double moment, const TweenState::Step &step) { return moment < step.at; });
    whole.steps.insert(after, {double(at), inner.state, {}});
    whole.seconds = std::max(whole.seconds, double(at) + part.Length());
    return *this;
}

TweenSequence &TweenSequence::Append(const Tween &inner) {
    joinAt = tween.Seconds();
    return Insert(joinAt, inner);
}
TweenSequence &TweenSequence::Join(const Tween &inner) { return Insert(joinAt, inner); }

TweenSequence &TweenSequence::Pause(float seconds) {
    tween.state->seconds += double(seconds);
    return *this;
}

TweenSequence &TweenSequence::Call(std::function<void()> call) {
    tween.state->steps.push_back({tween.state->seconds, {}, std::move(call)});
    return *this;
}

// ---- What can be tweened

namespace {

// A new tween of any value that can be read and written.
Tween Start(const Ref<Entity> &target, Object *object, float seconds, const Numbers &to, std::function<Numbers()> get,
            std::function<void(const Numbers &)> set) {
    auto state = std::make_shared<TweenState>();
    state->target = target;
    state->owned = true;
    state->object = object;
    state->seconds = double(std::max(seconds, 0.f));
    state->to = to;
    state->get = std::move(get);
    state->set = std::move(set);
    List(state);
    return Tween(state);
}

// A place, scale or angle of an object, read and written by two functions on it.
template <class Get, class Set>
Tween OfObject(const Ref<Object> &object, float seconds, const Numbers &to, Get get, Set set) {
    Object *at = object.Live();
    return Start(
        object, at, seconds, to, [at, get] { return Numbers(get(*at)); },
        [at, set](const Numbers &value) { set(*at, value); });
}

// One number of an object, which may be missing there.
Tween OfNumber(const Ref<Component> &holder, float *number, float to, float seconds) {
    return Start(
        holder, holder ? holder->object : nullptr, seconds, {to}, [number] { return Numbers{*number}; },
        [number](const Numbers &value) { *number = value[0]; });
}

// These read and write an object's place and scale as numbers.
Numbers WorldPlace(Object &o) { return From3(o.Position()); }
Numbers LocalPlace(Object &o) { return From3(o.LocalPosition()); }
void SetWorldPlace(Object &o, const Numbers &v) { o.SetPosition(To3(v)); }
void SetLocalPlace(Object &o, const Numbers &v) { o.SetLocalPosition(To3(v)); }
Numbers LocalSize(Object &o) { return From3(o.LocalScale()); }
void SetLocalSize(Object &o, const Numbers &v) { o.SetLocalScale(To3(v)); }

// A line through points that is travelled at an even pace.
class Course {
public:
    // Takes the points after the start.
    Course(std::vector<Vec3> points, bool smooth) : through(std::move(points)), smooth(smooth) {}

    // The point at a share of the way from a start.
    Vec3 At(Vec3 start, float share) {
        if (line.empty() || !(line.front() == start)) Lay(start);
        const float way = share * lengths.back();
        const auto next = std::upper_bound(lengths.begin() + 1, lengths.end() - 1, way);
        const auto i = size_t(next - lengths.begin());
        const float span = lengths[i] - lengths[i - 1];
        return span > 0 ? Lerp(line[i - 1], line[i], (way - lengths[i - 1]) / span) : line[i];
    }

private:
    // Cuts the line into straight pieces.
    void Lay(Vec3 start) {
        std::vector<Vec3> p{start};
        p.insert(p.end(), through.begin(), through.end());
        line = {start};
        lengths = {0};
        for (size_t i = 0; i + 1 < p.size(); ++i) {
            // Beyond its ends the line goes on straight.
            const Vec3 before = i > 0 ? p[i - 1] : p[0] * 2 - p[1];
            const Vec3 after = i + 2 < p.size() ? p[i + 2] : p[i + 1] * 2 - p[i];
            const int pieces = smooth ? 16 : 1;
            for (int k = 1; k <= pieces; ++k)
                Add(smooth ? Curve(before, p[i], p[i + 1], after, float(k) / 16) : p[i + 1]);
        }
        if (line.size() < 2) Add(start);
    }
    // Adds a point, and the length up to it.
    void Add(Vec3 point) {
        lengths.push_back(lengths.back() + (point - line.back()).Length());
        line.push_back(point);
    }
    // The point at t of the Catmull-Rom spline between b and c.
    static Vec3 Curve(Vec3 a, Vec3 b, Vec3 c, Vec3 d, float t) {
        return (b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (b * 3 - a - c * 3 + d) * (t * t * t)) /
               2;
    }

    std::vector<Vec3> through, line;
    std::vector<float> lengths;
    bool smooth;
};

// Lets a move go through points.
Tween Follow(Tween tween, std::vector<Vec3> points, bool smooth) {
    const auto course = std::make_shared<Course>(std::move(points), smooth);
    tween.state->way = [course](const Numbers &start, const Numbers &, float share) {
        return From3(course->At(To3(start), share));
    };
    return tween;
}

// Swings around a value: its turning points, and the start between the last of them and the end.
using Swings = std::vector<Vec3>;

// Lets a tween go through swings, which are made at its first step.
Tween Swing(Tween tween, TweenState::Swinging what, const std::function<Swings()> &make) {
    const auto swings = std::make_shared<Swings>();
    tween.state->swinging = what;
    tween.state->ease = Ease::Linear;
    tween.state->way = [swings, make](const Numbers &start, const Numbers &, float share) {
        if (swings->empty()) *swings = make();
        const float place = Clamp01(share) * float(swings->size());
        const auto next = std::min(size_t(place), swings->size() - 1);
        const Vec3 before = next > 0 ? (*swings)[next - 1] : Vec3{};
        return Sum(start, From3(Lerp(before, (*swings)[next], Eased(Ease::InOutSine, place - float(next)))));
    };
    return tween;
}

// How many swings fit into so many seconds; at least two.
int SwingCount(float seconds, int vibrato) { return std::max(2, int(std::lround(float(vibrato) * seconds))); }

// Each swing goes to the other side, off the straight line by up to the randomness.
Swings Shaken(float seconds, Vec3 strength, int vibrato, float randomness, bool fadeOut) {
    Swings swings(size_t(SwingCount(seconds, vibrato)));
    float angle = Random::Range(0.f, 360.f);
    for (size_t i = 0; i + 1 < swings.size(); ++i) {
        const Vec2 side = Turn({1, 0}, angle) * (fadeOut ? 1 - float(i) / float(swings.size()) : 1);
        swings[i] = Vec3(side * strength.xy());
        angle += 180 + Random::Range(-randomness, randomness) / 2;
    }
    return swings;
}

// Swings to and fro along one line that die away.
Swings Punched(float seconds, Vec3 by, int vibrato, float elasticity) {
    Swings swings(size_t(SwingCount(seconds, vibrato)));
    for (size_t i = 0; i + 1 < swings.size(); ++i)
        swings[i] = by * ((i % 2 ? -elasticity : 1) * (1 - float(i) / float(swings.size())));
    return swings;
}

}  // namespace

namespace Tweens {

Tween Move(const Ref<Object> &object, Vec3 to, float seconds) {
    return OfObject(object, seconds, From3(to), WorldPlace, SetWorldPlace);
}
Tween MoveX(const Ref<Object> &object, float to, float seconds) {
    return OfObject(
        object, seconds, {to}, [](Object &o) { return Numbers{o.Position().x}; },
        [](Object &o, const Numbers &v) {
            o.SetPosition({v[0], o.Position().y, o.Position().z});
        });
}
Tween MoveY(const Ref<Object> &object, float to, float seconds) {
    return OfObject(
        object, seconds, {to}, [](Object &o) { return Numbers{o.Position().y}; },
        [](Object &o, const Numbers &v) {
            o.SetPosition({o.Position().x, v[0], o.Position().z});
        });
}
Tween LocalMove(const Ref<Object> &object, Vec3 to, float seconds) {
    return OfObject(object, seconds, From3(to), LocalPlace, SetLocalPlace);
}
Tween LocalMoveX(const Ref<Object> &object, float to, float seconds) {
    return OfObject(
        object, seconds, {to}, [](Object &o) { return Numbers{o.LocalPosition().x}; },
        [](Object &o, const Numbers &v) {
            const Vec3 place = o.LocalPosition();
            o.SetLocalPosition({v[0], place.y, place.z});
        });
}
Tween LocalMoveY(const Ref<Object> &object, float to, float seconds) {
    return OfObject(
        object, seconds, {to}, [](Object &o) { return Numbers{o.LocalPosition().y}; },
        [](Object &o, const Numbers &v) {
            const Vec3 place = o.LocalPosition();
            o.SetLocalPosition({place.x, v[0], place.z});
        });
}
Tween MoveAt(const Ref<Rect> &element, Vec2 to, float seconds) {
    Rect *at = element.Live();
    return Start(
        element, at ? at->object : nullptr, seconds, {to.x, to.y},
        [at] {
            return Numbers{at->at.x, at->at.y};
        },
        [at](const Numbers &v) {
            at->at = {v[0], v[1]};
        });
}

Tween Scale(const Ref<Object> &object, Vec3 to, float seconds) {
    return OfObject(object, seconds, From3(to), LocalSize, SetLocalSize);
}
Tween Rotate(const Ref<Object> &object, float degrees, float seconds) {
    const Tween tween = OfObject(
        object, seconds, {degrees}, [](Object &o) { return Numbers{o.Angle()}; },
        [](Object &o, const Numbers &v) { o.SetAngle(v[0]); });
    tween.state->isAngle = true;
    return tween;
}
Tween LocalRotate(const Ref<Object> &object, float degrees, float seconds) {
    const Tween tween = OfObject(
        object, seconds, {degrees}, [](Object &o) { return Numbers{o.LocalAngle()}; },
        [](Object &o, const Numbers &v) { o.SetLocalAngle(v[0]); });
    tween.state->isAngle = true;
    return tween;
}

Tween ColourTo(const Ref<Object> &object, Colour to, float seconds) {
    return OfObject(
        object, seconds, {to.r, to.g, to.b, to.a},
        [](Object &o) {
            const Colour *colour = ColourOf(o);
            return colour ? Numbers{colour->r, colour->g, colour->b, colour->a} : Numbers{};
        },
        [](Object &o, const Numbers &v) {
            if (Colour *colour = ColourOf(o)) *colour = {v[0], v[1], v[2], v[3]};
        });
}

Tween Alpha(const Ref<Object> &object, float to, float seconds) {
    const auto alpha = [](Object &o) {
        if (Colour *colour = ColourOf(o)) return &colour->a;
        const Ref<Rect> rect = o.GetRect();
        return rect ? &rect->alpha : nullptr;
    };
    return OfObject(
        object, seconds, {to}, [alpha](Object &o) { return alpha(o) ? Numbers{*alpha(o)} : Numbers{}; },
        [alpha](Object &o, const Numbers &v) {
            if (float *value = alpha(o)) *value = v[0];
        });
}

Tween AlphaAll(const Ref<Object> &object, float to, float seconds) {
    // Each part has an opacity of its own, so the tween goes along the way from all of these to the common one.
    const auto opacity = std::make_shared<Opacity>();
    return OfObject(
        object, seconds, {1},
        [opacity](Object &o) {
            opacity->Take(o);
            return Numbers{0};
        },
        [opacity, to](Object &, const Numbers &v) { opacity->Towards(to, v[0]); });
}

Tween Size(const Ref<Rect> &element, Vec2 to, float seconds) {
    Rect *at = element.Live();
    return Start(
        element, at ? at->object : nullptr, seconds, {to.x, to.y},
        [at] {
            return Numbers{at->Width(), at->Height()};
        },
        [at](const Numbers &v) {
            at->SetSize({v[0], v[1]});
        });
}

Tween Fill(const Ref<Object> &image, float to, float seconds) {
    const Ref<Image> at = image ? image->Get<Image>() : Ref<Image>();
    return OfNumber(at, at ? &at->filled : nullptr, to, seconds);
}

Tween Value(const Ref<Entity> &owner, std::function<float()> get, std::function<void(float)> set, float to,
            float seconds) {
    auto *component = dynamic_cast<Component *>(owner.Live());
    Object *object = component ? component->object : dynamic_cast<Object *>(owner.Live());
    return Start(
        owner, object, seconds, {to}, [get = std::move(get)] { return Numbers{get()}; },
        [set = std::move(set)](const Numbers &value) { set(value[0]); });
}

Tween Path(const Ref<Object> &object, std::vector<Vec3> points, float seconds, bool smooth) {
    const Vec3 end = points.empty() ? Vec3{} : points.back();
    return Follow(Move(object, end, seconds), std::move(points), smooth);
}
Tween LocalPath(const Ref<Object> &object, std::vector<Vec3> points, float seconds, bool smooth) {
    const Vec3 end = points.empty() ? Vec3{} : points.back();
    return Follow(LocalMove(object, end, seconds), std::move(points), smooth);
}

Tween ShakePosition(const Ref<Object> &object, float seconds, Vec3 strength, int vibrato, float randomness,
                    bool fadeOut) {
    return Swing(LocalMove(object, {}, seconds), TweenState::Swinging::Place,
                 [=] { return Shaken(seconds, strength, vibrato, randomness, fadeOut); });
}
Tween ShakeScale(const Ref<Object> &object, float seconds, Vec3 strength, int vibrato, float randomness, bool fadeOut) {
    return Swing(Scale(object, Vec3{}, seconds), TweenState::Swinging::Size,
                 [=] { return Shaken(seconds, strength, vibrato, randomness, fadeOut); });
}
Tween ShakeAngle(const Ref<Object> &object, float seconds, float strength, int vibrato, float randomness,
                 bool fadeOut) {
    const Tween tween = OfObject(
        object, seconds, {}, [](Object &o) { return Numbers{o.LocalAngle()}; },
        [](Object &o, const Numbers &v) { o.SetLocalAngle(v[0]); });
    return Swing(tween, TweenState::Swinging::Angle, [=] {
        Swings swings = Punched(seconds, {strength, 0}, vibrato, 1);
        for (Vec3 &swing : swings) {
            if (!fadeOut && swing.x != 0) swing.x = std::copysign(strength, swing.x);
            swing.x *= Random::Range(1 - Clamp(randomness, 0, 180) / 180, 1.f);
        }
        return swings;
    });
}
Tween PunchPosition(const Ref<Object> &object, Vec3 by, float seconds, int vibrato, float elasticity) {
    return Swing(LocalMove(object, {}, seconds), TweenState::Swinging::Place,
                 [=] { return Punched(seconds, by, vibrato, elasticity); });
}
Tween PunchScale(const Ref<Object> &object, Vec3 by, float seconds, int vibrato, float elasticity) {
    return Swing(Scale(object, Vec3{}, seconds), TweenState::Swinging::Size,
                 [=] { return Punched(seconds, by, vibrato, elasticity); });
}

// ---- Many at once

namespace {
// The running ones that a test accepts, the newest first, so that what they undo ends with the oldest value.
template <class Test> std::vector<Tween> Chosen(const Test &accepts) {
    std::vector<Tween> chosen;
    for (const std::shared_ptr<TweenState> &state : All())
        if (state->listed && state->Alive() && accepts(*state)) chosen.emplace_back(state);
    std::reverse(chosen.begin(), chosen.end());
    return chosen;
}

// The running tweens of an object.
std::vector<Tween> Of(const Ref<Object> &object) {
    if (!object) return {};
    return Chosen([&](const TweenState &state) { return state.object == object; });
}

// Kills some tweens, and says how many they were.
int KillThese(const std::vector<Tween> &tweens, bool complete) {
    for (const Tween &tween : tweens) tween.Kill(complete);
    return int(tweens.size());
}
}  // namespace

int Kill(const Ref<Object> &object, bool complete) { return KillThese(Of(object), complete); }
int Kill(std::string_view name, bool complete) {
    return KillThese(Chosen([&](const TweenState &state) { return !name.empty() && state.name == name; }), complete);
}
int Rewind(const Ref<Object> &object) {
    const std::vector<Tween> tweens = Of(object);
    for (const Tween &tween : tweens) tween.Rewind();
    return int(tweens.size());
}
bool IsTweening(const Ref<Object> &object) { return !Of(object).empty(); }

void PauseAll() {
    for (const auto &state : All()) state->paused = true;
}
void ResumeAll() {
    for (const auto &state : All()) state->paused = false;
}
void RestartAll() {
    for (const Tween &tween : Chosen([](const TweenState &) { return true; })) tween.Restart();
}

}  // namespace Tweens
