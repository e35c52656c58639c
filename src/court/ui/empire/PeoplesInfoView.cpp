/*
 * Writes the people's number, farmland, stores, harvest and need, and then how they live. The
 * first group is written even when nobody lives in the empire; ShowLife then hides or blanks its
 * parts and stops before it reads the feeling and the land per head. Open adds the panel's height
 * for its caller.
 */
#include "court/ui/empire/PeoplesInfoView.h"

#include "court/ui/kit/Stats.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicLandController.h"
#include "empire/sim/LogicPopularFeelingController.h"
#include "engine/format.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(PeoplesInfoView, "ZurezaDeru.PeoplesInfoView");

void PeoplesInfoView::Show() {
    SetActive(true);
    // Made whole once, so that the number shown and the test for people agree: a population of 0.3
    // becomes 0 and counts as nobody.
    const int people = ToInt(EmpResourceHelper::PopulValue());
    tx_popul->text = Format("人口数量：{0}", Utils::FamatPopul(float(people)));
    tx_farmlandValue->text = Stats::Of(Stats::Line::Farmland);
    tx_foodStore->text = Stats::Of(Stats::Line::PeoplesGrain);
    tx_goldStore->text = Stats::Of(Stats::Line::PeoplesGold);
    tx_foodProd->text = Stats::Of(Stats::Line::GrainProduction);
    tx_foodNeed->text = Stats::Of(Stats::Line::GrainNeed);
    ShowLife(people >= 1);
}

float PeoplesInfoView::Open() {
    Show();
    return GetRect()->Height();
}

void PeoplesInfoView::ShowLife(bool hasPeople) {
    itemViewppfObj->SetActive(hasPeople);
    itemViewwfObj->SetActive(hasPeople);
    tx_hunger->text = hasPeople ? Stats::Of(Stats::Line::Hunger) : "";
    // The other branch also covers an empire without people, so a warning left from an earlier
    // showing is closed before the return below.
    if (hasPeople && LogicAgroProductivityController::GetHungerRate(true) > 0) warningView->Show();
    else warningView->Close();
    if (!hasPeople) return;
    const float feeling = LogicPopularFeelingController::PPFValue();
    sl_ppf->SetSilently(feeling);
    // The feeling is a share: 0.85 goes to the slider as it is and reads as 85.
    tx_ppfValue->text = Format("{0:N0}", feeling * 100);
    tx_status->text = LogicPopularFeelingController::Status();
    tx_mpProgressStatus->text = Format("人均耕地：{0:N2}/亩", LogicLandController::GetPerWorkMu());
    tx_mpTip->text = Format("人均 > {0:N1}亩时，劳动力不足！", LogicLandController::GetPcal());
    Stats::ShowBar(sl_wp, tx_mpProgressValue, LogicLandController::WorkForce(), "{0:N2}%");
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
