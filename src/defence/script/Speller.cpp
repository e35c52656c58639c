#include "defence/script/Speller.h"

#include <stdexcept>

#include "defence/board/BoardHud.h"
#include "defence/board/chain/IdiomBoard.h"
#include "defence/board/chain/NextMove.h"
#include "defence/board/guides/Guide.h"
#include "engine/game.h"
#include "engine/hand.h"
#include "engine/parse.h"
#include "engine/time.h"
#include "engine/tween.h"

namespace Orvane::Game::Lumbrell::Defence::Speller {

namespace {

constexpr Vec2 Middle = Canvas::Screen / 2;
// How long a script waits for the board to offer a move.
constexpr float Patience = 2;

// Whether the camera is on its way somewhere, so that a cell would not stay under the finger.
bool IsCameraMoving() { return Tweens::IsTweening(Camera::Main()->object); }

// Drags a button onto a cell, and follows the cell if the camera starts to move meanwhile.
Routine Drop(Ref<DragingButton> button, Vec2 cell) {
    constexpr int Frames = 12;
    co_await BringIntoReach(cell.x, cell.y);
    if (!button) co_return;
    const Vec2 start = Middle + button->Position().xy();
    Hand::Press(start);
    for (int frame = 1; frame <= Frames; ++frame) {
        co_await NextFrame{};
        Hand::Move(Lerp(start, Camera::WorldToScreen(cell), float(frame) / Frames));
    }
    Hand::Release(Camera::WorldToScreen(cell));
    co_await NextFrame{};
    co_await NextFrame{};
}

// Waits a little for a move to become possible.
Routine AwaitMove() {
    co_await Until([end = Time::Now() + Patience] { return CanMove() || Time::Now() > end; });
}

// The command "spell".
Routine Spell(std::vector<std::string> words) {
    const bool toTheEnd = words.at(0) == "all";
    const float pause = words.size() > 1 ? ParseNumber<float>(words[1]).value() : 0;
    for (int moves = 0; toTheEnd || moves < ParseNumber<int>(words[0]).value(); ++moves) {
        co_await AwaitMove();
        if (!CanMove() && toTheEnd) co_return;
        if (!CanMove()) throw std::runtime_error("the board offers no move");
        // What an idiom grants may introduce itself, and would be in the way for ever.
        if (!Guide::IsAnyShown()) BaseDialogController::OnExitDialog();
        co_await Move();
        co_await pause;
    }
}

// The command "misspell".
Routine Misspell(std::vector<std::string>) {
    co_await AwaitMove();
    const NextMove move = NextMove::Find().value();
    for (const Ref<DragingButton> &button : BoardHud::Get()->dragings) {
        if (!button->IsRunning() || button->characterText == move.button->characterText) continue;
        co_await Drop(button, move.cell->Position());
        co_return;
    }
    throw std::runtime_error("there is no wrong character");
}

// The command "tap_link".
Routine TapLink(std::vector<std::string>) {
    const Vec2 link = IdiomBoard::Get()->GetDragonPosition();
    co_await BringIntoReach(link.x, link.y);
    co_await Hand::TapWorld(link);
}

const ScriptRoutineEntry spell("spell", Spell), misspell("misspell", Misspell), tapLink("tap_link", TapLink);

}  // namespace

bool CanMove() { return NextMove::Find().has_value(); }

Routine Move(Course course) {
    const std::vector<NextMove> moves = NextMove::All();
    if (moves.empty()) co_return;
    NextMove move = course == Course::Coiled ? moves.back() : moves.front();
    if (course == Course::Winding) move = Random::Pick(moves);
    co_await Drop(move.button, move.cell->Position());
}

Routine BringIntoReach(float x, float y) {
    constexpr int Tries = 12;
    constexpr float LongestDrag = 400;
    const Vec2 point{x, y};
    co_await Until([] { return !IsCameraMoving(); });
    for (int tries = 0; tries < Tries && !Hand::Reaches(point); ++tries) {
        const Vec2 way = Middle - Camera::WorldToScreen(point);
        co_await Hand::Drag(Middle, Middle + way.Normalised() * std::min(way.Length(), LongestDrag));
        co_await Until([] { return !IsCameraMoving(); });
    }
}

}  // namespace Orvane::Game::Lumbrell::Defence::Speller
