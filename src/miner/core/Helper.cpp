/*
 * Leads a beginner through a fixed series of gestures: a swipe to each side, then taps above, to
 * the left and below. Each frame runs one lesson, picked by helperControlStep, and the lesson
 * waits until its gesture stands in the log of PlayerController. Then it moves the step on, gives
 * praise and starts the pictures of the next lesson with timers. A quick player can overtake such
 * a timer, so several of them look at the step again before they show anything.
 */
#include "miner/core/Helper.h"

#include "engine/tween.h"
#include "foundation/util/CallIfThere.h"
#include "miner/core/DestoryManager.h"
#include "miner/core/MapsController.h"
#include "miner/player/Player.h"
#include "miner/player/PlayerController.h"
#include "miner/ui/LoadResource.h"
#include "miner/ui/UIAction.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(Helper, "Miner.Helper");

using Control = PlayerController::PlayerControlType;

namespace {

// The steps of the lesson.
enum Step { LearnSwipeLeft, SwipedLeft, LearnSwipeRight, LearnTapUp, LearnTapLeft, LearnTapDown };
// Praise is measured in broken blocks.
constexpr int SmallPraise = 5, GreatPraise = 8;

// Whether the player has made this gesture since the last lesson.
bool Logged(Control control) { return PlayerController::Instance()->HasLogged(control); }

// Switches a part of the guide on or off, if it has that part.
void Show(const Ref<Object> &object, bool shown) {
    if (object) object->SetActive(shown);
}

// Turns a part of the guide over from left to right.
void Mirror(const Ref<Object> &object) {
    if (!object) return;
    const Vec3 scale = object->LocalScale();
    // The sign flips against the present scale, so a second call undoes the first: 1 becomes -1,
    // then 1 again.
    object->SetLocalScale({-scale.x, scale.y, scale.z});
}

}  // namespace

void Helper::FirstFrame() {
    ClearDiamonds();
    After(2, [this] { Appear(); });
}

void Helper::ClearDiamonds() {
    for (int x = 0; x < MapsController::W; ++x) {
        const Ref<Block> diamond = MapsController::At(x, 1);
        if (!MapsController::isDiamond(diamond)) continue;
        // The cell must be emptied as well as the diamond queued: Put changes nothing when it gets
        // no block, and the cell would then still name the old diamond.
        DestoryManager::Instance()->Queue(diamond);
        MapsController::DestroyDiamond({x, 1});
        MapsController::Put({x, 1}, LoadResource::Instance()->GetRandomBlock(), 0);
    }
}

// The hand starts only while the first lesson runs. After a swipe at 0.5 seconds TeachRight comes
// at about 1.5, before this call at 2, and a second endless movement would pull the hand back to
// the left.
void Helper::Appear() {
    Show(arrow, true);
    if (sr) Tweens::ColourTo(sr->object, Palette::White.WithAlpha(0.667f), 2);
    // A quick pupil is already further, here and wherever a lesson is set up later.
    if (helperControlStep == LearnSwipeLeft) MoveHand(-2);
    if (spriteArrow) Tweens::Alpha(spriteArrow, 0.667f, 0.2f).Ease(Ease::InOutExpo).Loops(-1, true);
}

void Helper::TeachRight() {
    // The text hangs on the arrow: turned twice it can be read.
    Mirror(arrow);
    if (textObject) {
        Mirror(textObject->object);
        textObject->text = "向右滑动";
    }
    if (!handObject) return;
    // The endless swipe to the left would overwrite the new place. The fade ends with it, so
    // MoveHand begins both again.
    Tweens::Kill(handObject);
    const Vec3 place = handObject->LocalPosition();
    handObject->SetLocalPosition({1, place.y, place.z});
    Mirror(handObject);
    MoveHand(2);
}

void Helper::MoveHand(float x) {
    if (!handObject) return;
    Tweens::ColourTo(handObject, Palette::White, 2);
    Tweens::LocalMoveX(handObject, x, 1).Loops(-1);
}

void Helper::PointAt(Vec3 place, const Ref<Object> &radar, float angle) {
    Show(helpClick, true);
    if (helpClick) helpClick->SetLocalPosition(place);
    Show(radar60, radar == radar60);
    Show(radar120, radar == radar120);
    if (!radar) return;
    // A turn begun by the lesson before may still be running and would change the angle set here.
    Tweens::Kill(radar);
    radar->SetLocalAngle(angle);
}

// Emptying the log keeps old gestures from passing the next lesson by themselves. A lesson whose
// gesture is asked for again must log it anew after this call.
void Helper::Advance(int praise) {
    ++helperControlStep;
    PlayerController::Instance()->listPlayerControlLog.clear();
    CallIfThere(UIAction::Instance(), &UIAction::onAttack, praise);
}

void Helper::Frame() {
    if (const Ref<Player> player = Player::Instance()) SetPosition(player->Position() + v3);
    switch (helperControlStep) {
    case LearnSwipeLeft: return AwaitSwipeLeft();
    case SwipedLeft: return PraiseSwipeLeft();
    case LearnSwipeRight: return AwaitSwipeRight();
    case LearnTapUp: return AwaitTapUp();
    case LearnTapLeft: return AwaitTapLeft();
    case LearnTapDown: return AwaitTapDown();
    default: return;
    }
}

void Helper::AwaitSwipeLeft() {
    if (!Logged(Control::SwipeLeft)) return;
    PlayerController::Instance()->listPlayerControlLog.clear();
    helperControlStep = SwipedLeft;
}

// The step moves on before the praise, so this runs for one frame. If the right swipe comes within
// the second, its lesson has already destroyed hand and arrow, and there is nothing left to turn.
void Helper::PraiseSwipeLeft() {
    helperControlStep = LearnSwipeRight;
    CallIfThere(UIAction::Instance(), &UIAction::onAttack, SmallPraise);
    After(1, [this] {
        if (helperControlStep == LearnSwipeRight) TeachRight();
    });
}

void Helper::AwaitSwipeRight() {
    if (!Logged(Control::SwipeRight)) return;
    Advance(SmallPraise);
    Destroy(handObject);
    Destroy(arrow);
    if (!cicleObject) return;
    After(1, [this] {
        Show(cicleObject, true);
        Show(radar60, true);
        // Starts after one second and takes one, so it is done when PointAt fixes the same 180
        // degrees.
        if (radar60) Tweens::LocalRotate(radar60, 180, 1);
    });
    After(2, [this] {
        if (helperControlStep == LearnTapUp) PointAt({0, 1, 0}, radar60, 180);
    });
}

void Helper::AwaitTapUp() {
    if (!Logged(Control::SwipeRight) || !Logged(Control::TapUp)) return;
    Advance(SmallPraise);
    // Advance has just emptied the log, and AwaitTapLeft asks for this tap too.
    PlayerController::Instance()->ControlLog(Control::TapUp);
    Show(helpClick, false);
    Show(cicleObject, true);
    if (radar60) Tweens::LocalRotate(radar60, 270, 2);
    After(2, [this] {
        if (helperControlStep == LearnTapLeft) PointAt({-1, 0, 0}, radar120, 270);
    });
}

void Helper::AwaitTapLeft() {
    if (!Logged(Control::TapUp) || !Logged(Control::TapLeft)) return;
    Advance(SmallPraise);
    PlayerController::Instance()->ControlLog(Control::TapLeft);
    Show(helpClick, false);
    Show(cicleObject, true);
    for (const Ref<Object> &radar : {radar60, radar120})
        if (radar) Tweens::LocalRotate(radar, 360, 2);
    After(2, [this] { PointAt({0, -1, 0}, radar60, 0); });
}

void Helper::AwaitTapDown() {
    if (!Logged(Control::TapLeft) || !Logged(Control::TapDown)) return;
    Advance(GreatPraise);
    // The step now stands behind the last lesson, where Frame has nothing more to do.
    Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell::Miner
