/*
 * Collects offices without duplicates, up to a limit, and enrols them before the hall is entered.
 * The list is static, so the cards can change it without a dialog at hand, and Show empties it for
 * each opening.
 */
#include "court/ui/founding/ChooseOfficerController.h"

#include <algorithm>

#include "app/GameMaster.h"
#include "court/events/Answering.h"
#include "court/ui/founding/ChooseThingController.h"
#include "court/ui/founding/ItemViewThing.h"
#include "data/modes/HallThingAble.h"
#include "empire/records/LoginHelper.h"
#include "foundation/util/CourtStatus.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Choose {

COMPONENT_NAMED(ChooseOfficerController, "Choose.ChooseOfficerController");

namespace {

// How many have to be picked; a chancellor who came as a resource is one more.
int Limit() {
    // The limit is 3, or 4 when isOfficer is set, which leaves three free picks beside the
    // chancellor.
    constexpr int Founders = 3;
    return Founders + (ChooseThingController::isOfficer ? 1 : 0);
}

}  // namespace

void ChooseOfficerController::Show() {
    BaseDialogController::Show();
    officerTypes.clear();
}

bool ChooseOfficerController::IsPicked(BlockOfficerType type) { return std::ranges::count(officerTypes, type) > 0; }

void ChooseOfficerController::AddThing(BlockOfficerType type) {
    if (!IsPicked(type) && ThinsNum() < Limit()) officerTypes.push_back(type);
}

void ChooseOfficerController::OnStartGame() {
    // AddThing refuses picks beyond the same limit, so a full list passes here, and a shorter one
    // is turned away with nobody enrolled.
    if (ThinsNum() < Limit()) return Announce("请任选三个官员！");
    LoginHelper::OfficerEnroll(officerTypes);
    CourtStatus::Set(GameStatus::Playing);
    GameMaster::ToGoldHall();
}

void ChooseOfficerController::OnSelectCategory(int) {
    offices->SetActive(false);
    list->SetActive(true);
    list->Show<ItemViewThing>(HallThingAble::GetThings());
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Choose
