/*
 * Removes people from the hall one at a time through a queue. The static Dragaway takes the actor
 * off the two officer controllers, and Capture stills him and queues him. Fetch walks the guards
 * to his height, the other Dragaway hangs him on them and walks out, and Finish starts on the
 * next. The captive stays at the front of the queue until Finish, which is how Capture knows that
 * the guards are busy.
 */
#include "court/hall/CatcherController.h"

#include "court/hall/OfficersController.h"
#include "court/hall/OfficersReportController.h"
#include "court/hall/actors/BaseOfficerAction.h"
#include "court/hall/actors/BlockOfficerEmperor.h"
#include "engine/tween.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(CatcherController, "ZurezaDeru.CatcherController");

namespace {

constexpr Vec2 Door{0, BaseOfficerAction::DoorY}, Exit{0, BaseOfficerAction::ExitY};
// How far an officer is lifted off his feet.
constexpr float Lift = 0.226f;

}  // namespace

void CatcherController::Dragaway(BlockOfficerType officerType) {
    const bool isEmperor = officerType == BlockOfficerType::HuangDi;
    // The emperor is looked up through his own class, the others through the list of officers.
    const Actor actor = isEmperor ? Actor(BlockOfficerEmperor::Get()) : OfficersController::GetOfficer(officerType);
    if (!instance || !actor) return;
    OfficersReportController::Clean(actor);
    OfficersController::Clean(actor);
    instance->Capture(actor);
}

void CatcherController::Capture(const Actor &officer) {
    // He goes nowhere and finishes nothing any more.
    officer->SetStatus(OfficerStatus::Gameover);
    officer->Halt();
    officer->StopAll();
    officer->ChatClose();
    captives.push_back(officer);
    // With more than one in the queue a walk is already under way, and Finish will come to the new
    // one. Fetching here as well would start a second walk of the same pair.
    if (captives.size() == 1) Fetch();
}

void CatcherController::Fetch() {
    const Actor officer = captives.front();
    // He may have been destroyed while he waited; then he is dropped and the next one's turn
    // comes.
    if (!officer) return Finish();
    main->SetActive(true);
    main->SetPosition(Door);
    Pose(PeopleStatus::WalkDown);
    Tweens::Move(main, {0, officer->Position().y}, officer->DistanceTo(Door) * Stepper::WalkingPace)
        .Ease(Ease::Linear)
        .Done([self = Ref(this), officer] { self->Dragaway(officer); });
}

void CatcherController::Dragaway(const Actor &officer) {
    Pose(PeopleStatus::CatchUp);
    // He may also vanish while the guards walk to him; then they leave without a captive.
    if (officer) {
        officer->Halt();
        officer->StopAll();
        officer->PlayAnimator(PeopleStatus::DragUp);
        officer->object->SetParent(main);
        // Relative to the guards, so it must follow SetParent. The emperor stays level with them,
        // the others hang 0.226 higher.
        officer->object->SetLocalPosition({0, officer->type == BlockType::OfficerHuangDi ? 0 : Lift});
    }
    Pose(PeopleStatus::WalkDown);
    // The time grows with the distance, so the pace is the same from any spot: twice as far takes
    // twice as long.
    Tweens::Move(main, Exit, Distance(main->Position(), Exit) * Stepper::WalkingPace)
        .Ease(Ease::Linear)
        .Done([self = Ref(this), officer] {
            // He goes before Finish hides the object on which he hangs and takes him off the
            // queue.
            if (officer) OfficersController::Kill(officer);
            self->Finish();
        });
}

void CatcherController::Finish() {
    main->SetActive(false);
    // Needs a captive at the front, and must come before the test, or the same one would be
    // fetched again.
    captives.pop_front();
    if (!captives.empty()) Fetch();
}

void CatcherController::Pose(PeopleStatus pose) {
    catcherLeft->PlayAnimator(pose);
    catcherRight->PlayAnimator(pose);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
