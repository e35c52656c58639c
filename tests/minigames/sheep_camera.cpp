// The editor's camera under two fingers, and what its picking writes into the log.
#include "engine/game.h"
#include "engine/hand.h"
#include "engine/internal/events.h"
#include "minigames/sheep/editor/CameraEventController.h"
#include "minigames/sheep/editor/EditorMapController.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell::DidodIv;

namespace {

// Each test begins with a settled editor map of one layer, three by three, and keeps the object of
// its first card as the thing to pick.
class SheepCamera : public SceneTest {
protected:
    void SetUp() override {
        Enter("SheepEditor");
        EditorMapController::OnCreate(1, 3, 3);
        RunSeconds(1);
        card = EditorMapController::Get()->blockCards.front()->object;
    }

    // Two fingers side by side circle each other by so many degrees, and rise by so many pixels.
    static void TwoFingers(float degrees, float rise) {
        constexpr Vec2 Middle{540, 960}, Half{200, 0};
        constexpr int Steps = 10;
        const auto place = [&](int finger, int step) {
            const float share = float(step) / Steps;
            // Finger 0 starts on the left and finger 1 on the right. They stay 400 pixels apart
            // throughout, so the gesture never doubles as a pinch. A turn of 40 degrees goes in
            // steps of 4.
            return Middle + Vec2{0, rise * share} + Turn(finger ? Half : -Half, degrees * share);
        };
        for (const int finger : {0, 1}) Events::Press(finger, place(finger, 0));
        for (int step = 1; step <= Steps; ++step) {
            RunFrames(1);
            // Both fingers move within the same frame. If one moved a frame ahead, the pair would
            // briefly change its distance and direction.
            for (const int finger : {0, 1}) Events::Move(finger, place(finger, step));
        }
        RunFrames(1);
        for (const int finger : {0, 1}) Events::Release(finger, place(finger, Steps));
        RunFrames(3);
    }

    Ref<Object> card;
};

TEST_F(SheepCamera, TurnsAndTiltsOnlyWhenAllowedAndStillPicks) {
    const Ref<Camera> camera = Camera::Main();
    const Ref<CameraEventController> controller = CameraEventController::Get();
    // Turning and tilting are off until they are switched on, so neither gesture may leave a
    // trace.
    TwoFingers(40, 0);
    TwoFingers(0, 100);
    EXPECT_EQ(camera->object->Angle(), 0);
    EXPECT_EQ(camera->tilt, 0);

    controller->ResetCamPosition(20);
    controller->SetRotationEnabled(true);
    TwoFingers(40, 0);
    // The camera turns against the fingers, and so the board appears to turn with them.
    EXPECT_NEAR(camera->object->Angle(), -40, 0.01f) << "the board follows the fingers";
    controller->SetRotationEnabled(false);
    controller->SetTiltEnabled(true);
    TwoFingers(0, 300);
    EXPECT_NEAR(camera->tilt, 30, 0.01f);
    EXPECT_NEAR(camera->Position().xy().Length(), 0, 0.01f) << "a tilt does not pan";

    // The camera is now both turned and tilted. The tap has to find the card through that view.
    RunToEnd(Hand::TapWorld(card->Position()));
    RunFrames(1);
    EXPECT_EQ(controller->selectedPickableTransform, card);
}

TEST_F(SheepCamera, LogsSelectionsWithTheirLengthAndEveryStepOfAMove) {
    const Vec2 place = card->Position();
    testing::internal::CaptureStderr();
    RunToEnd(Hand::TapWorld(place));
    // A drag that goes nowhere but is held for a second serves as the long tap.
    RunToEnd(Hand::DragWorld(place, place, 0, 1));
    RunToEnd(Hand::DragWorld(place, place + Vec2{0.8f, 0}));
    CameraEventController::OnPickItem(card->Get<Collider>());
    const std::string log = testing::internal::GetCapturedStderr();
    const std::string selected = "SelectedTransform: " + card->name + ", IsLongTap: ";
    // find gives npos, the largest value, when the text is missing. This line would therefore pass
    // without any "True" entry, and the next one makes sure that there is one.
    EXPECT_LT(log.find(selected + "False"), log.find(selected + "True")) << log;
    EXPECT_NE(log.find(selected + "True"), log.npos);
    // The first and the last entry differ only if the move was logged more than once. With no
    // entry both are npos and the check fails.
    EXPECT_LT(log.find("Moved transform: "), log.rfind("Moved transform: "));
    EXPECT_NE(log.find("Picked a collider: Box"), log.npos);
}

}  // namespace
