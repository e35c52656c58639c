/*
 * Writes the nation's land, people, cities, taxes, balances and army each time it is shown. Taxes
 * and balances come as finished texts from Stats, while the others are formatted here. Open does
 * the same and then measures the panel for its caller.
 */
#include "court/ui/empire/NationalInfoView.h"

#include "court/hall/hud/AddValueController.h"
#include "court/ui/kit/Stats.h"
#include "data/player/EmpUser.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/PlainNumber.h"
#include "empire/sim/LogicSalaryController.h"
#include "engine/format.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(NationalInfoView, "ZurezaDeru.NationalInfoView");

void NationalInfoView::Show() {
    SetActive(true);
    tx_land->text = Format("{0}km²", PlainNumber(EmpResourceHelper::LandValue()));
    tx_popul->text = Format("{0}人", Utils::FamatPopul(EmpResourceHelper::PopulValue()));
    tx_citys->text = Format("{0:N0}座(待收复{1})", EmpResourceHelper::CityValue(),
                            ToInt(EmpResource::GetResourceNum(BlockPropType::ExtraCityLose, 0)));
    tx_foodTaxValue->text = Stats::Of(Stats::Line::GrainTax);
    tx_goldTaxValue->text = Stats::Of(Stats::Line::GoldTax);
    tx_goldTaxNote->text = Stats::Of(Stats::Line::GoldTaxNote);
    tx_IncomeAndExpenses_gold->text = Stats::Of(Stats::Line::GoldBalance);
    tx_IncomeAndExpenses_food->text = Stats::Of(Stats::Line::GrainBalance);
    ShowArmy();
    AddValueAnime(tx_foodTaxValueObj, EmpResourceHelper::FoodTaxing());
    // Relies on the note written above: if it has any text, the gold tax passes 0, which clears
    // the old gain and lets no new one rise. The note must therefore be filled before this line.
    AddValueAnime(tx_goldTaxValueObj, tx_goldTaxNote->text.empty() ? EmpResourceHelper::GoldTaxing() : 0);
}

float NationalInfoView::Open() {
    // Shown before it is measured, so that the height is read from an active panel with its texts
    // filled in.
    Show();
    return GetRect()->Height();
}

void NationalInfoView::ShowArmy() {
    // Before the reign has started ArmyBill isn't asked, and the costs are those of a default
    // Bill.
    const Bill bill = EmpUser::IsStart() ? LogicSalaryController::ArmyBill() : Bill();
    tx_ArmyNumValue->text = Format("数量：{0:N0} (派:{1:N0})", ToInt(EmpResourceHelper::ArmyTotalValue()),
                                   EmpResource::GetResourceNum(BlockPropType::ExtraSoldierWork, 0));
    tx_ArmyGoldValue->text = Format("军饷消耗：{0}/月", Utils::FamatNumber(bill.gold));
    tx_ArmyFoodValue->text = Format("军粮消耗：{0}/月", Utils::FamatNumber(bill.food));
}

void NationalInfoView::AddValueAnime(const Ref<Object> &parent, float value) {
    // Clears what an earlier showing left, so that gains don't pile up under the same parent. A
    // value of 0 ends here; a negative one is still passed on.
    Utils::DestoryChilds(parent);
    if (value != 0) AddValueController::Get()->showValueAnime(parent, value);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
