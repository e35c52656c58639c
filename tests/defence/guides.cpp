// The first guide, which opens two seconds after a new player has entered, whatever he has done by then.
#include <set>

#include "defence/board/chain/IdiomBoard.h"
#include "defence/board/guides/GuiderCharacterStartController.h"
#include "engine/game.h"
#include "engine/hand.h"
#include "engine/internal/events.h"
#include "engine/rect.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;

namespace {

constexpr Vec2 Middle = Canvas::Screen / 2;

// Drags the board, from one point of the screen to another.
void DragBoard(Vec2 from, Vec2 to) { RunToEnd(Hand::Drag(from, to)); }

// Turns the wheel over the board.
void Zoom(float notches) {
    Events::Wheel(Middle, {0, notches});
    RunSeconds(0.1);
}

// The open cells that the player does not see whole, because they lie off the board's view or under the guide's words.
std::set<BoardCell> HiddenCells() {
    const Area words = GuiderCharacterStartController::Get()->object->Child("panel")->Get<Rect>()->CanvasArea();
    std::set<BoardCell> hidden;
    for (const Ref<Character> &cell : IdiomBoard::Get()->Explorers()) {
        for (const Vec2 corner : {Vec2{-0.5f, -0.5f}, {0.5f, -0.5f}, {-0.5f, 0.5f}, {0.5f, 0.5f}}) {
            const Vec2 point = cell->Position().xy() + corner;
            if (!Hand::Reaches(point) || words.Contains(Camera::WorldToCanvas(point))) hidden.insert(cell->Cell());
        }
    }
    return hidden;
}

class Guides : public SceneTest {};

TEST_F(Guides, TheFirstOneShowsItsBoxesWhateverWasDoneToTheBoard) {
    const std::pair<const char *, void (*)()> Gestures[] = {
        {"nothing", [] {}},
        {"dragged down",
         [] {
             DragBoard({540, 1400}, {540, 700});
         }},
        {"dragged up and far aside",
         [] {
             DragBoard({1000, 700}, {80, 1500});
             DragBoard({1000, 900}, {80, 900});
         }},
        {"still held",
         [] {
             Hand::Press({300, 900});
             RunFrames(2);
             Hand::Move({1000, 1300});
         }},
        {"close up", [] { Zoom(20); }},
        {"far away and aside",
         [] {
             Zoom(-20);
             DragBoard({80, 900}, {1000, 1300});
         }},
    };
    for (const char *scene : {"DefenceMain", "ChallengeMain"}) {
        for (const auto &[what, gesture] : Gestures) {
            Enter(scene);
            RunSeconds(0.7);
            gesture();
            RunToEnd(ScriptLine("wait for GuiderCharacterStartController 2"));
            RunSeconds(1);
            EXPECT_EQ(IdiomBoard::Get()->Explorers().size(), 9u);
            EXPECT_EQ(HiddenCells(), std::set<BoardCell>()) << scene << ", " << what;
            Hand::Release(Middle);
            // Gives the touch camera back.
            GuiderCharacterStartController::Close();
            RunSeconds(0.5);
        }
    }
}

}  // namespace
