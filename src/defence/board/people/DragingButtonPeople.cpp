/*
 * Lets the player drag a person from his button onto a board cell. The pointer callbacks only
 * record the state of the drag, while LateFrame turns the position into a cell again on each
 * frame, so the figure, border and bubble keep up with a moving board. On release everything goes
 * home first, and then a chain of checks decides whether Deploy runs. The count on the button
 * comes from Available, which CheckCanDraging asks again at the start of a drag and after each
 * placement.
 */
#include "defence/board/people/DragingButtonPeople.h"

#include "data/player/EmpUser.h"
#include "defence/board/AreasController.h"
#include "defence/board/BoardMode.h"
#include "defence/board/Layers.h"
#include "defence/board/chain/Character.h"
#include "defence/board/people/PeoplesController.h"
#include "defence/board/people/WorkerController.h"
#include "empire/army/DefencePeople.h"
#include "empire/army/DefenceSoldier.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/ui/ToastEx.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(DragingButtonPeople, "Defence.DragingButtonPeople");

namespace {

// Whether the finger is where a person is taken back: in the lower left corner, or as low as the row of buttons.
bool IsTakenBack(const Pointer &pointer) {
    // The strip is higher on the left. A finger at (100, 750) is below 800 and takes the person
    // back, but at (300, 750) it is not below 690 and does not.
    constexpr Vec2 Corner{256, 800};
    constexpr float TopOfButtons = 690;
    return pointer.screen.y < (pointer.screen.x < Corner.x ? Corner.y : TopOfButtons);
}

}  // namespace

void DragingButtonPeople::FirstFrame() {
    // Kept as a local position, because DragEnded restores it relative to the same holder.
    originalPos = object->LocalPosition();
    CheckCanDraging(false);
}

int DragingButtonPeople::Available() const {
    switch (type) {
    case PeopleType::SOLDIER: return DefenceSoldier::Num();
    case PeopleType::FARMER: return DefenceFarmer::Num();
    case PeopleType::ARTISAN: return DefenceArtisan::Num();
    case PeopleType::BUILDER: return DefenceBuilder::Num();
    default: return 0;
    }
}

bool DragingButtonPeople::Fits(BoardCell cell) const {
    switch (type) {
    case PeopleType::SOLDIER: return AreasController::IsCharacters(cell);
    case PeopleType::FARMER: return !AreasController::IsCharactersOrEplorer(cell.x, cell.y);
    case PeopleType::ARTISAN: return AreasController::IsNotCharacters(cell.x, cell.y);
    case PeopleType::BUILDER: return AreasController::IsBuildable(cell.x, cell.y);
    // EMPTY fits nowhere, and Deploy relies on that.
    default: return false;
    }
}

// Expects a cell that Fits has accepted. The last branch takes whatever type is left, which is the
// builder only because EMPTY was refused before.
void DragingButtonPeople::Deploy(BoardCell cell) {
    if (type == PeopleType::SOLDIER) {
        boardHooks.createSoldier(AreasController::GetCharacter(cell.x, cell.y));
    } else if (type == PeopleType::ARTISAN) {
        // ArtisanWorking also counts him as deployed, so nothing is counted here.
        WorkerController::ArtisanWorking(cell.x, cell.y);
    } else if (type == PeopleType::FARMER) {
        PeoplesController::GetFarmer()->PutAt(cell, BlockDepth);
        DefenceFarmer::Deploy();
    } else {
        PeoplesController::GetBuilder()->PutAt(cell, BlockDepth);
        DefenceBuilder::Deploy();
    }
    // Comes last, so that Available is asked after the placement.
    CheckCanDraging(true);
}

void DragingButtonPeople::CheckCanDraging(bool useing) {
    // The type is passed as a plain number, so renumbering PeopleType would change what EmpUser
    // receives.
    if (useing) EmpUser::Deploy(int(type));
    isCanDraging = Available() > 0;
    SetNum(Available());
}

void DragingButtonPeople::SetNum(int value) {
    numValue = value;
    nums->text = std::to_string(value);
    // The tip depends on isDraging as well as the number, so SetNum must run again whenever a drag
    // begins or ends.
    tipObj->SetActive(value > 0 && !isDraging);
    lockedObj->SetActive(value <= 0);
}

void DragingButtonPeople::Deployable(bool isAble) {
    // With nobody left the cell does not matter, and the bubble keeps the background it had.
    if (!isCanDraging) {
        messages->text = "无可部署";
        return;
    }
    messages->text = isAble ? "可放置" : "不可放置";
    messageView->picture = isAble ? sp_background_green : sp_background_red;
}

void DragingButtonPeople::DragBegan(const Pointer &) {
    isDraging = true;
    CheckCanDraging(false);
    backgroundObj->SetActive(false);
    messageView->SetActive(true);
}

void DragingButtonPeople::Dragged(const Pointer &pointer) {
    Draggable::Dragged(pointer);
    // Stored because LateFrame gets no pointer.
    isTakenBack = IsTakenBack(pointer);
}

void DragingButtonPeople::LateFrame() {
    // From a cell at the edge of the screen, the bubble moves to where it can be read.
    constexpr float BubbleReach = 140, BubbleRise = 156;
    if (!isDraging) return;
    const BoardCell cell = BoardCell::Truncated(WorldPoint());
    ResourcesController::GetPeopleBorder(true)->SetPosition(cell.Place());
    const Vec2 place = isTakenBack ? Position().xy() : Camera::WorldToCanvas(cell.Place());
    // Keeps the bubble 140 inside either side, with x counted from the middle. On a canvas 1080
    // wide room is 400, so a cell at x = 500 gets its bubble at 400 while the figure stays at 500.
    const float room = Canvas::Screen.x / 2 - BubbleReach;
    bodyObj->SetPosition(place);
    messageView->SetPosition(Vec2{Clamp(place.x, -room, room), place.y + BubbleRise});
    if (isTakenBack) messages->text = "回收";
    else Deployable(Fits(cell));
}

void DragingButtonPeople::DragEnded(const Pointer &pointer) {
    // Read before the drag ends and the object moves home, so that it is the cell of the release.
    const BoardCell cell = BoardCell::Truncated(WorldPoint());
    Draggable::DragEnded(pointer);
    object->SetLocalPosition(originalPos);
    bodyObj->SetLocalPosition({});
    backgroundObj->SetActive(true);
    messageView->SetActive(false);
    ResourcesController::GetPeopleBorder(false);
    // The number is the same; the call brings back the tip that DragBegan had hidden.
    SetNum(numValue);
    // Checked before the place of release, so the player is told that nobody is left even if he
    // lets go over the buttons.
    if (!isCanDraging) return ToastEx::Show("没有可部署人员！", 2);
    if (isTakenBack || !BoardMode::Current().TapsAllowed()) return;
    if (type == PeopleType::SOLDIER && DefenceSoldier::Status() < 0) return ToastEx::Show("暂未激活士兵！", 2);
    if (Fits(cell)) Deploy(cell);
}

}  // namespace Orvane::Game::Lumbrell
