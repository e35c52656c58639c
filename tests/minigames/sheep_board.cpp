// Board, tray, deck and editor in their scenes, above all when things happen at once.
#include "engine/format.h"
#include "engine/game.h"
#include "engine/hand.h"
#include "engine/internal/events.h"
#include "foundation/assets/BombEffects.h"
#include "minigames/sheep/GameController.h"
#include "minigames/sheep/MapController.h"
#include "minigames/sheep/SheepResController.h"
#include "minigames/sheep/SlotContainerController.h"
#include "minigames/sheep/deck/DeckController.h"
#include "minigames/sheep/editor/BlockCardButton.h"
#include "minigames/sheep/editor/BlockCardEditor.h"
#include "minigames/sheep/editor/BlockCardView.h"
#include "minigames/sheep/editor/CameraEventController.h"
#include "minigames/sheep/editor/EditorMapController.h"
#include "minigames/sheep/editor/EditorUIColumnController.h"
#include "minigames/sheep/editor/EditorUIController.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;
using namespace DidodIv;

namespace {

// A face for a letter, and back.
BlockCardType Face(char letter) { return BlockCardType(int(BlockCardType::Card1) + letter - 'A'); }
char Letter(BlockCardType face) { return char('A' + int(face) - int(BlockCardType::Card1)); }

// Each test starts in a freshly entered SheepMain scene. Build or Lay then makes the board, and
// Tap and Tray work on it by card number.
class SheepBoard : public SceneTest {
protected:
    void SetUp() override { Enter("SheepMain"); }

    // Builds a board and waits until it has popped in.
    void Build(const std::string &layout) {
        MapController::OnCreate(layout);
        // Places whose code ends in 0 hold no card and are left out, so the numbers in cards count
        // real cards alone, in the order of the layout, lower layers first.
        cards = WithoutEmpty(MapController::Get()->blockCards);
        // Tests tap at the cards' positions, so the cards must have come to rest first.
        RunSeconds(0.5);
    }
    // A row of free cards with these faces.
    void Lay(std::string_view faces) {
        // "ABC" becomes "10101,10101,10101", one row in one layer, so no card covers another and
        // each can be tapped at once.
        Build(Join(std::vector<std::string>(faces.size(), "10101"), ","));
        // The faces are set after the build, because the board gives its cards faces of its own
        // and the tests need known triples.
        for (size_t i = 0; i < faces.size(); ++i) cards[i]->SetCardType(Face(faces[i]));
    }
    // Taps the cards from one number up to another, quickly.
    void Tap(size_t first, size_t last) {
        // Nothing here waits for a landing, so later cards are tapped while earlier ones still
        // fly. That overlap is what the tests want.
        for (size_t i = first; i <= last; ++i) RunToEnd(Hand::TapWorld(cards[i]->Position()));
        RunFrames(1);
    }
    // The faces in the tray from left to right, once all has settled.
    static std::string Tray() {
        // Calling this also moves the game on by two seconds. A status that holds only during a
        // flight must therefore be checked before the call.
        RunSeconds(2);
        std::string faces;
        for (const auto &card : SlotContainerController::Get()->object->GetAllBelow<BlockCard>()) {
            // The letter is added after this check, so the length of faces is still the card's
            // index. The first card belongs at x = -3 and the seventh at 3. An ASSERT cannot stand
            // here, since it needs a function that returns void.
            EXPECT_NEAR(card->object->LocalPosition().x, float(faces.size()) - 3, 0.02f);
            faces += Letter(card->cardType);
        }
        return faces;
    }

    // Filled by Build. The references stay usable after a card has left the board, so a test can
    // still ask for its status.
    BlockCards cards;
};

}  // namespace

TEST_F(SheepBoard, ACoveredCardWaitsForTheOneOnIt) {
    // The part after # is the upper layer. Its code 35101 shifts the card by 0.5 to the right,
    // from x = -1 to -0.5, so it half covers cards[0] at x = -1. cards[1] lies free at x = 1 and
    // cards[2] is the upper card.
    Build("10101,10100,10101\n#\n35101,10100,10100");
    ASSERT_TRUE(cards[0]->IsMasked());
    // The point x = -1.3 is on the part of cards[0] that sticks out to the left of the upper card.
    // The tap does reach the lower card, which must refuse it because it is masked.
    RunToEnd(Hand::TapWorld({-1.3f, 0}));
    EXPECT_EQ(Tray(), "");
    Tap(2, 2);
    EXPECT_EQ(cards[2]->status, BlockCardStatus::Moving);
    // The cover lifts when the upper card is taken, not when it lands: that card is still Moving
    // here.
    EXPECT_FALSE(cards[0]->IsMasked());
    // Calling OnClick directly repeats the click on a card in flight. The tray's list already
    // holds the card, so a second entry would make the size 2.
    cards[2]->OnClick();
    EXPECT_EQ(SlotContainerController::Get()->blockCards.size(), 1u) << "a flying card is taken once";
}

TEST_F(SheepBoard, PairsStayTogetherWhileATripleVanishes) {
    // E and F are never tapped. They keep the board from running empty, which would end the game
    // before the last check.
    Lay("BBACBDDCEF");
    Tap(0, 3);
    EXPECT_EQ(Tray(), "BBAC");
    // The third B joins the pair at the left end and BBB vanishes, while D goes to the right end.
    // BBAC thus becomes ACD.
    Tap(4, 5);
    EXPECT_EQ(Tray(), "ACD");
    // D is tapped before C, yet each lands beside its like: ACD becomes ACDD and then ACCDD.
    Tap(6, 7);
    EXPECT_EQ(Tray(), "ACCDD");
}

TEST_F(SheepBoard, TheSeventhCardLosesUnlessItMakesATriple) {
    Lay("AABCDEAFGHI");
    // The seventh tap is the third A. It would fill the tray, but AAA vanishes and leaves BCDE, so
    // the game goes on.
    Tap(0, 6);
    EXPECT_EQ(Tray(), "BCDE");
    // F, G and H bring the four cards to seven without a triple. The loss is declared once the
    // last of them has landed, hence the check of the status both before and after Tray.
    Tap(7, 9);
    EXPECT_EQ(GameController::Status(), GameStatus::Playing) << "it has not landed yet";
    EXPECT_EQ(Tray(), "BCDEFGH");
    EXPECT_EQ(GameController::Status(), GameStatus::GameoverFailed);
    Tap(10, 10);
    RunToEnd(ScriptLine("expect text gameOver！"));
    EXPECT_EQ(cards[10]->status, BlockCardStatus::Idle);
}

TEST_F(SheepBoard, TheLastLandingWinsWithTwoLeftOver) {
    Lay("AAABC");
    // AAA vanishes and B stays in the tray. C follows on its own, so that its landing is the last
    // thing to happen.
    Tap(0, 3);
    RunSeconds(0.4);
    Tap(4, 4);
    RunSeconds(0.4);
    // The board has been empty since C was tapped, but the win must wait for its landing. B and C,
    // left over in the tray, do not prevent it.
    EXPECT_EQ(GameController::Status(), GameStatus::Playing);
    EXPECT_EQ(Tray(), "BC");
    EXPECT_EQ(GameController::Status(), GameStatus::GameoverSuccessed);
}

TEST_F(SheepBoard, AnEmptyBoardWithAFullTrayIsLost) {
    Lay("ABCDEFG");
    // Seven different faces empty the board and fill the tray with the same card, so the
    // conditions for winning and losing meet. The loss has to come first.
    Tap(0, 6);
    RunSeconds(1);
    EXPECT_EQ(GameController::Status(), GameStatus::GameoverFailed);
}

TEST_F(SheepBoard, RebuiltCardsExplodeWhereTheyLayButNotWithTheScene) {
    // The shift of 0.5 puts this card at (0.5, 0), while the card of the next board lies at (0,
    // 0). The place of a burst therefore tells whose it is.
    Build("35101");
    RunSeconds(4);
    Build("10101#");
    RunToEnd(ScriptLine("expect text 数据错误！"));
    const auto playing = BombEffects::Get()->object->GetAllBelow<Particles>(false);
    // Without this check the loop below would pass on an empty list and prove nothing.
    ASSERT_FALSE(playing.empty());
    for (const auto &burst : playing) EXPECT_EQ(burst->Position().xy(), (Vec2{0.5f, 0}));
    // Leaving the scene removes the cards as well, but that must not set off bursts that show up
    // in the new scene.
    Enter("SheepMain");
    EXPECT_FALSE(FindFirst<Particles>());
}

class SheepDeck : public SceneTest {
protected:
    void SetUp() override { Enter("SheepDeck"); }

    // Presses the topmost cards as these faces, so many frames apart, and gives the row once all has settled.
    std::string Press(std::string_view faces, int frames) {
        const auto deck = DeckController::Instance();
        for (const char letter : faces) {
            // The count goes up before it is used, so the first press takes the last card in the
            // list, which is the topmost. This relies on taken cards staying in the list: if it
            // shrank, each press would skip a card.
            const Ref<Card> card = deck->cards.at(deck->cards.size() - ++pressed);
            // The face is set before the click, so that the click counts the card under its new
            // id. A is 1, B is 2 and so on.
            card->id = letter - 'A' + 1;
            card->CardClickEvent();
            RunFrames(frames);
        }
        RunSeconds(1);
        std::string row;
        // Free places show as dots, so "BBC...." is a row of seven with three taken.
        for (const int id : deck->pickDeckCardIDs) row += id == DeckController::None ? '.' : char('A' + id - 1);
        return row;
    }

    // Counts over all calls of Press in a test, so that a later call goes on below the cards
    // already pressed. Refused presses count too.
    size_t pressed = 0;
};

TEST_F(SheepDeck, HasAllItsCardsAndOnlyTheUppermostAreFree) {
    const auto &cards = DeckController::Instance()->cards;
    EXPECT_EQ(cards.size(), 168u);
    EXPECT_TRUE(cards.back()->btnCard->interactable);
    EXPECT_FALSE(cards[166]->btnCard->interactable);
    EXPECT_FALSE(Find("I:1 J:0 K:7"));
    Press("A", 1);
    // The press has taken cards[167], which lay on this one.
    EXPECT_TRUE(cards[166]->btnCard->interactable);
}

TEST_F(SheepDeck, QuickPressesStillMakeTriplesAndAFullRowRefuses) {
    // With three frames between presses, AAA is completed while earlier cards may still be under
    // way. B and C remain, and the last B goes beside the first.
    EXPECT_EQ(Press("ABACAB", 3), "BBC....");
    // C, D, E and F fill the seven places, and G and H are refused.
    EXPECT_EQ(Press("CDEFGH", 3), "BBCCDEF");
    // Even a B that would complete a triple is refused once the row is full.
    EXPECT_EQ(Press("B", 3), "BBCCDEF");
}

class SheepEditor : public SceneTest {
protected:
    void SetUp() override { Enter("SheepEditor"); }
};

TEST_F(SheepEditor, NudgesReachWhatTheTogglesSay) {
    using Map = EditorMapController;
    // The toggles stand for column, row and layers. With none set, the picked card moves alone.
    // With all set, its row and column move in both layers and the card diagonal to it stays. With
    // layers alone nothing moves, not even the picked card.
    const std::tuple<bool, bool, bool, const char *> cases[]{
        {false, false, false, "21101,10101\n10101,10101\n#\n10101,10101\n10101,10101"},
        {true, false, false, "21101,10101\n21101,10101\n#\n10101,10101\n10101,10101"},
        {true, true, true, "21101,21101\n21101,10101\n#\n21101,21101\n21101,10101"},
        {false, false, true, "10101,10101\n10101,10101\n#\n10101,10101\n10101,10101"}};
    for (const auto &[column, row, layers, text] : cases) {
        // A new map for each case, so that nudges do not add up.
        Map::OnCreate(2, 2, 2);
        const Ref<BlockCard> first = Map::Get()->blockCards.front();
        EXPECT_EQ(first->localPos, Vec3(-0.5f, 0.5f, 995));
        // The click picks the card that the nudge and the deletion then work on.
        first->OnClick();
        Map::OnResetPlaceType(BlockCardDirection::Left, column, row, layers);
        EXPECT_EQ(Map::MapText(), text);
        EXPECT_TRUE(first->IsMasked());
        Map::OnDeleteCard();
        // Deleting also clears the shift: the code goes from 21101 to 10100, not to 21100.
        EXPECT_TRUE(Map::MapText().starts_with("10100,"));
    }
}

TEST_F(SheepEditor, LargeLayersLeaveTheirTabsTheirNeighboursAndTheTrayFree) {
    EditorMapController::OnCreate(2, 12, 10);
    RunSeconds(1);
    for (const Ref<EditorBlockCardContainer> &layer : EditorMapController::Get()->cardContainers) {
        RunToEnd(Hand::TapWorld(layer->tf_nav->Position()));
        RunFrames(1);
        EXPECT_EQ(EditorMapController::Get()->selectedContainer, layer);
    }
    const float trayHeight = SlotContainerController::Get()->Position().y;
    for (const Ref<BlockCard> &card : EditorMapController::Get()->blockCards) {
        // The first thing hit at a card's middle must be that card, so no neighbouring layer may
        // reach over it.
        EXPECT_EQ(Physics::Pick(card->Position()).front()->object, card->object);
        EXPECT_GT(card->Position().y, trayHeight + 1);
    }
}

TEST_F(SheepEditor, WheelAndPinchZoom) {
    EditorMapController::OnCreate(2, 3, 3);
    RunSeconds(1);
    const Vec2 middle{540, 1200}, apart{100, 0};
    const float first = Camera::Main()->size;
    Events::Wheel(middle, {0, 1});
    RunSeconds(1);
    const float wheeled = Camera::Main()->size;
    // A smaller camera size shows less of the board, so a lower value means zoomed in.
    EXPECT_LT(wheeled, first);

    Events::Press(0, middle - apart);
    Events::Press(1, middle + apart);
    for (float spread = 1; spread < 2; spread += 0.1f) {
        // Each step gets a frame of its own, so the pinch is seen as a gradual spread. The fingers
        // start 200 pixels apart and end at 400.
        RunFrames(1);
        Events::Move(0, middle - apart * spread);
        Events::Move(1, middle + apart * spread);
    }
    RunFrames(1);
    Events::Release(0, middle - apart * 2);
    Events::Release(1, middle + apart * 2);
    RunSeconds(1);
    EXPECT_LT(Camera::Main()->size, wheeled);
}

TEST_F(SheepEditor, ACameraModeSetsTheViewAndSnappingKeepsALayerOnItsGrid) {
    EditorMapController::OnCreate(1, 2, 2);
    const Ref<CameraEventController> picking = CameraEventController::Get();
    picking->SetCameraModePerspective();
    EXPECT_NEAR(Camera::Main()->size, 5.77f, 0.01f);
    picking->SetCameraModeOrtho();
    EXPECT_EQ(Camera::Main()->size, 7);
    EXPECT_EQ(Camera::Main()->Position(), Vec3(0, 0, -20));

    const Ref<EditorBlockCardContainer> layer = EditorMapController::Get()->cardContainers.front();
    // Reads the tab's place anew at each call, because the tab moves along with its layer, and
    // gives the layer's place once it has snapped.
    const auto dragTabBy = [&](Vec2 way) {
        RunToEnd(Hand::DragWorld(layer->tf_nav->Position(), layer->tf_nav->Position().xy() + way));
        RunSeconds(0.3);
        return layer->object->Position().xy();
    };
    // Tapping the tab selects the layer before it is dragged.
    RunToEnd(Hand::TapWorld(layer->tf_nav->Position()));
    RunSeconds(0.3);
    picking->SetSnappingEnabled(true);
    // From (0, 0) the drag ends at (1.8, -1.2), and the nearest point of the whole-numbered grid
    // is (2, -1).
    EXPECT_EQ(dragTabBy({1.8f, -1.2f}), Vec2(2, -1));
    picking->SetSnapAngleDiagonal();
    // From (2, -1) the drag ends at (0.8, -0.8), which is 1.13 along the diagonal. The nearest
    // grid point is one step along it, at (0.707, -0.707).
    EXPECT_LT(Distance(dragTabBy({-1.2f, 0.2f}), {0.707f, -0.707f}), 0.01f);
}

TEST_F(SheepEditor, ATryOutCoversAndIsNeverWon) {
    EditorMapController::OnCreate(2, 1, 1);
    // A copy of the list, so the numbers still hold whatever the taps do to the map's own list.
    const BlockCards cards = EditorMapController::Get()->blockCards;
    RunToEnd(ScriptLine("tap try"));
    RunSeconds(0.5);
    EXPECT_TRUE(cards[0]->IsMasked());
    // Both cards lie in the middle, one on the other. The first tap takes the upper card and frees
    // the lower one for the second.
    for (int tap = 0; tap < 2; ++tap) RunToEnd(Hand::TapWorld({}));
    RunSeconds(1);
    EXPECT_EQ(cards[0]->status, BlockCardStatus::Inslot);
    // The board is empty now, which would win a normal game, but a try-out keeps its status.
    EXPECT_EQ(GameController::Status(), GameStatus::EditPlaying);
}

TEST_F(SheepEditor, ARowButtonShowsItsPanelAndATapOnItHidesTheOthers) {
    const Ref<BlockCardButton> button = SheepResController::GetCardBorderHor();
    button->object->SetParent(Find("table"));
    const Ref<EditorUIColumnController> panels = NewObject("panels")->Add<EditorUIColumnController>();
    // Only the row panel is given. The column panel stays unset, so asking for it must leave no
    // button selected.
    panels->editRowButtons = NewObject("rows");
    EditorUIColumnController::SetEditColumnButtons(button);
    EXPECT_FALSE(EditorMapController::Get()->selectedLayerButton) << "there is no column panel";
    EditorUIColumnController::SetEditRowButtons(button);
    EXPECT_EQ(EditorMapController::Get()->selectedLayerButton, button);
    // An empty button closes the panel.
    EditorUIColumnController::SetEditRowButtons({});
    EXPECT_FALSE(panels->editRowButtons->IsActive());

    EditorUIController::SetEditPlaceButtons(true);
    RunToEnd(Hand::TapWorld(button->Position()));
    RunFrames(1);
    EXPECT_FALSE(EditorUIController::EditPlaceButtons());
}

TEST_F(SheepEditor, TheStampAndACardViewShowWhatTheyAreGiven) {
    const Ref<BlockCardEditor> stamp = FindFirst<BlockCardEditor>();
    // In 23541 the digits 23 mean 0.3 to the left and 54 mean 0.4 down, which gives the place
    // (-0.3, -0.4).
    stamp->Display(BlockCardType::Card3, "23541", 0, "Layer2", 5);
    RunSeconds(0.5);
    EXPECT_EQ(stamp->object->LocalPosition().xy(), Vec2(-0.3f, -0.4f));
    EXPECT_EQ(stamp->object->LocalScale().x, 1);
    EXPECT_EQ(stamp->sr_icon->picture, "sp_card3");

    const Ref<BlockCardView> view = NewObject("view")->Add<BlockCardView>();
    // A bare view has no picture of its own, so it borrows one from the editor's panel.
    view->im_icon = EditorUIController::Get()->im_icon;
    for (const auto &[kind, picture] : {std::pair{BlockCardType::Card16, "sp_card16"},
                                        {BlockCardType::Editor, "sp_cardEditor"},
                                        {BlockCardType::Empty, "sp_card1"}}) {
        view->Display(kind, 1);
        view->OnStart();
        EXPECT_EQ(view->im_icon->picture, picture);
        // Empty falls back to the picture of the first face, but the view is hidden.
        EXPECT_EQ(view->object->IsActive(), kind != BlockCardType::Empty);
    }
}

TEST_F(SheepEditor, TheDialogGoesOnToPlayTheNextLevel) {
    for (const char *line : {"tap parameters", "tap next", "wait for again 1", "wait 0.1", "expect text 第2关"})
        RunToEnd(ScriptLine(line));
    EXPECT_EQ(GameController::Status(), GameStatus::Playing);
}
