/*
 * Fills a dialog with land, population, the six powers, and the grain and tax figures. Show opens
 * it first and then writes the texts in groups; nothing here refreshes them, so a later change
 * appears at the next Show. ShowDoger opens the same dialog without writing anything.
 */
#include "court/ui/empire/NationalPowerInfoController.h"

#include "court/ui/kit/Stats.h"
#include "data/player/EmpUser.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/PlainNumber.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "engine/format.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(NationalPowerInfoController, "ZurezaDeru.NationalPowerInfoController");

void NationalPowerInfoController::Show() {
    BaseDialogController::Show();
    tx_area->text = Format("国土面积：{0}KM²", PlainNumber(EmpResourceHelper::LandValue()));
    tx_popul->text = Format("国家人口：{0}", Utils::FamatPopul(EmpResourceHelper::PopulValue()));
    tx_populgr->text = Stats::Of(Stats::Line::PopulationGrowth);
    ShowPowers();
    ShowGrain();
}

void NationalPowerInfoController::ShowPowers() {
    const EmpUser &nation = EmpUser::Data();
    tx_civil->text = Format("文化：{0}", PlainNumber(nation.civil));
    tx_hon->text = Format("廉洁：{0}", PlainNumber(nation.hon));
    // Go by the label and the value here, not by the field's name: tx_def holds trade, and tx_exp
    // below it holds science and technology.
    tx_def->text = Format("商业：{0}", PlainNumber(nation.biz));
    tx_exp->text = Format("科技：{0}", PlainNumber(nation.st));
    tx_atk->text = Format("军事：{0}", PlainNumber(nation.pow));
    tx_prod->text = Format("农业：{0}", PlainNumber(nation.ap));
}

void NationalPowerInfoController::ShowGrain() {
    tx_foodStore->text =
        Format("粮食：<size=26>（储备{0}）</size>", Utils::FamatNumber2(EmpResourceHelper::PeopleStoreFood()));
    tx_foodProdValue->text = Format("粮食生产：{0:N0}/秒 ", LogicAgroProductivityController::GetFoodProduction());
    tx_foodTaxValue->text = Format("粮食税收：{0:N0}/秒 ", EmpResourceHelper::FoodTaxing());
    // Written whether or not the note below has text, unlike in NationalInfoView, where a note
    // holds back the rising gain.
    tx_goldTaxValue->text = Format("黄金税收：{0:N0}/秒 ", EmpResourceHelper::GoldTaxing());
    tx_goldTaxNote->text = Stats::Of(Stats::Line::GoldTaxNote);
    // Takes the line of the taxed harvest, although PeoplesInfoView fills its own field of this
    // name with the line of hunger.
    tx_hunger->text = Stats::Of(Stats::Line::TaxedHarvest);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
