/*
 * Keeps a static list of what a new empire starts with and applies it in one go. Cards change the
 * list through static methods, which redraw the dialog if there is one. Both ways out run
 * OnSelected first, which tests the count, wipes the old game and grants the picks, and both stay
 * put when it returns false.
 */
#include "court/ui/founding/ChooseThingController.h"

#include <algorithm>
#include <string>
#include <string_view>

#include "app/ads/AdHelper.h"
#include "app/ads/AdTypes.h"
#include "court/events/Answering.h"
#include "court/ui/founding/ChooseEmpireController.h"
#include "court/ui/founding/ChooseOfficerController.h"
#include "court/ui/founding/ItemViewThing.h"
#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/FoundingPicks.h"
#include "empire/records/LoginHelper.h"
#include "empire/sim/GameController.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Choose {

COMPONENT_NAMED(ChooseThingController, "Choose.ChooseThingController");

namespace {

constexpr int PlainPicks = 3, PicksAfterVideo = 5;

// What a mine of one's own may bring.
const std::vector<BlockPropType> typeList = {
    BlockPropType::PlantLonicera,        BlockPropType::PlantAdonis,
    BlockPropType::PlantGinseng,         BlockPropType::PlantHerb,
    BlockPropType::GeneralWine,          BlockPropType::GeneralMeat,
    BlockPropType::TreasureCrystalWhite, BlockPropType::TreasureCrystalPurple,
    BlockPropType::TreasureCrystalGreen, BlockPropType::TreasureCrystalYellow,
};

// Grants a few random lots of goods.
void GrantFinds(HallThingAble find) {
    constexpr int MostLots = 9, SmallestLot = 10, LargestLot = 99;
    for (int lots = Between(1, MostLots); lots > 0; --lots) {
        // The parameter is a copy, so these fields can be overwritten for each lot while the
        // pick's others carry over. Each draw is from the whole typeList, so a kind can come up
        // twice.
        find.num = float(Between(SmallestLot, LargestLot));
        find.sub_type = Random::Pick(typeList);
        find.display = 1;
        EmpResourceHelper::AddThing(find);
    }
}

// Grants one pick.
void Grant(const HallThingAble &thing) {
    // The chancellor only raises a flag here; OnSelected enrols him once all picks are granted.
    switch (thing.sub_type) {
    case BlockPropType::PeopleOfficer: ChooseThingController::isOfficer = true; break;
    case BlockPropType::ExtraMiner: GrantFinds(thing); break;
    default: FoundingPicks::Grant(thing);
    }
}

// What the new empire will have of a kind. The wipe leaves it no land and no people but those of the picks.
float Picked(BlockPropType kind) {
    float amount = 0;
    for (const HallThingAble &thing : ChooseThingController::things)
        if (thing.sub_type == kind) amount += thing.num;
    return amount;
}

// The names of the picks, each followed by a separator.
std::string Names(std::string_view separator) {
    std::string names;
    // The last name gets a separator too: picks A and B with a comma give "A,B,".
    for (const HallThingAble &thing : ChooseThingController::things) names += thing.name + std::string(separator);
    return names;
}

}  // namespace

void ChooseThingController::Created() {
    CourtDialog::Created();
    AppConfig::progressValue = 0;
}

void ChooseThingController::Show() {
    BaseDialogController::Show();
    // Emptied before the list is filled, because each card asks IsPicked while it loads.
    things.clear();
    list->Show<ItemViewThing>(HallThingAble::GetThings());
    Display();
}

void ChooseThingController::Display() {
    // ThingsNum is static and outlasts the dialog, but isAd does not, so the number is set anew
    // with each redraw.
    ThingsNum = isAd ? PicksAfterVideo : PlainPicks;
    tip->text = isAd ? "任选以下五种资源" : "任选以下三种资源";
    tx_picked->text = Format("已选 {0}/{1}　{2}", ThinsNum(), ThingsNum, Names(" "));
    tx_area->text = Format("面积：{0}平方公里", Utils::FamatNumber0(Picked(BlockPropType::MainLand)));
    tx_popul->text = Format("人口：{0}", Utils::FamatNumber0(Picked(BlockPropType::MainPopul)));
}

bool ChooseThingController::IsPicked(const HallThingAble &thing) {
    return std::ranges::count(things, thing.thing_id, &HallThingAble::thing_id) > 0;
}

void ChooseThingController::AddThing(const HallThingAble &thing) {
    // Tests only the count. That a thing_id is listed once rests on the caller asking IsPicked
    // first, as ItemViewThing does.
    if (ThinsNum() >= ThingsNum) return;
    things.push_back(thing);
    if (instance) instance->Display();
}

void ChooseThingController::RemoveThing(const HallThingAble &thing) {
    std::erase_if(things, [&](const HallThingAble &picked) { return picked.thing_id == thing.thing_id; });
    if (instance) instance->Display();
}

void ChooseThingController::OnAd() {
    AdHelper::OnAdReward(AdUserActionType::ChooseResource, this, {}, [this] {
        // Picks already made stay: a full three of three becomes three of five, and OnSelected
        // then wants two more.
        isAd = true;
        btnAdObj->SetActive(false);
        Display();
    });
}

bool ChooseThingController::OnSelected() {
    if (ThinsNum() < ThingsNum) {
        Announce(tip->text);
        return false;
    }
    // The wipe has to come before the grants, or it would take them along with the old empire.
    GameController::GameReset();
    // The flag is static and may still be set from an earlier founding, so it is lowered before
    // Grant can raise it.
    isOfficer = false;
    for (const HallThingAble &thing : things) Grant(thing);
    if (isOfficer) LoginHelper::OfficerEnroll({BlockOfficerType::GongChengXiang});
    FoundingPicks::RaisePowers(things);
    ChooseEmpireController::info = "您选择了" + Names(",");
    return true;
}

void ChooseThingController::OnStartGame() {
    if (!OnSelected()) return;
    // Opened before this dialog closes, so that CourtDialog::OnClose finds another one showing and
    // puts the court status back.
    ChooseOfficerController::Get()->Show();
    OnClose();
}

void ChooseThingController::OnEmpireInfo() {
    if (!OnSelected()) return;
    // Closes first, unlike OnStartGame. OnClose destroys this dialog, so nothing after it may use
    // a member.
    OnClose();
    ChooseEmpireController::Get()->Show();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Choose
