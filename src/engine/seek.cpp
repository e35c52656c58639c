// The script command "seek games by home back close": finds its way to a button by real taps, from wherever random play
// has led. It prefers the buttons that are named after "by".
#include <stdexcept>

#include "engine/game.h"
#include "engine/hand.h"
#include "engine/internal/targets.h"
#include "engine/resources.h"
#include "engine/time.h"

namespace {

using Words = std::vector<std::string>;

constexpr double PatienceSeconds = 300;
constexpr float StepSeconds = 0.5f;
// The other steps are random moves, which answer the dialogs that have no way out but a choice.
constexpr float AimedShare = 0.7f;

// A point at which a tap reaches something of this name.
std::optional<Vec2> FreePoint(const std::string &name) {
    Vec2 point;
    for (const Object *object : Targets::Named(name))
        if (Targets::FindPoint(*object, point).empty()) return point;
    return {};
}

// One of the ways that are free, chosen at random so that no two of them can undo each other for ever.
std::optional<Vec2> AnyFreePoint(Words ways) {
    Random::Shuffle(ways);
    for (const std::string &way : ways)
        if (const std::optional<Vec2> point = FreePoint(way)) return point;
    return {};
}

// Taps on until the goal has been free for a moment; throws when that takes too long.
Routine Seek(Words words) {
    if (words.size() < 3 || words[1] != "by") throw std::runtime_error("seek NAME by NAME …");
    const std::string goal = words[0];
    const Words ways(words.begin() + 2, words.end());
    const double until = Time::UnscaledNow() + PatienceSeconds;
    while (Time::UnscaledNow() < until) {
        const bool wasFree = FreePoint(goal).has_value();
        co_await Unscaled{StepSeconds};
        if (FreePoint(goal)) {
            if (wasFree) co_return;
            continue;
        }
        const std::optional<Vec2> way = Random::Value() < AimedShare ? AnyFreePoint(ways) : std::nullopt;
        Hand::RandomPlay wish;
        wish.seconds = StepSeconds;
        if (way) co_await Hand::Tap(*way);
        else co_await Hand::PlayAtRandom(wish);
    }
    throw std::runtime_error(goal + " can't be reached from " + Scenes::Current());
}

const ScriptRoutineEntry seek("seek", Seek);

}  // namespace
