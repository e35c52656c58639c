/*
 * Draws one city of the list and passes its taps on to the city's page, the defence dialog or the
 * level. LoadData keeps a copy of the row, from which DisplayStatus sets the marks. For a city
 * under attack it also starts the clip that drives OnProgress, which saves the siege time.
 */
#include "court/ui/records/ItemViewCity.h"

#include "court/ui/records/CitysController.h"
#include "court/ui/war/DefenseInfoController.h"
#include "defence/CourtLink.h"
#include "empire/records/Labels.h"
#include "engine/format.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewCity, "ZurezaDeru.ItemViewCity");

namespace {

constexpr Label<int> states[] = {
    {EmpCity::Attacked, "攻打中"},
    {EmpCity::Held, "已收复"},
    {EmpCity::Lost, "已丢失"},
    {EmpCity::Waiting, "围困中"},
};

}  // namespace

void ItemViewCity::LoadData(const EmpCity &row) {
    constexpr int ShownCharacters = 24;
    city = row;
    tx_cityname->text = city.name;
    tx_info->text = Format("{0}...", Utf8::Cut(city.info, 0, ShownCharacters));
    tx_area->text = Format("面积:{0},人口:{1}", Utils::FamatArea(float(city.land)), city.popul_num);
    tx_cityId->text = std::to_string(city.lv);
    DisplayStatus();
}

void ItemViewCity::DisplayStatus() {
    const bool isLocked = city.locked == 1;
    // A lock overrides the status: every test below is then false, so a locked city under attack
    // shows no fight mark and starts no clip. Only the status text still follows the stored
    // status.
    const auto is = [&](int status) { return !isLocked && city.status == status; };
    lockObj->SetActive(isLocked || is(EmpCity::Lost) || is(EmpCity::Waiting));
    lockingObj->SetActive(!is(EmpCity::Lost));
    lockFailedObj->SetActive(is(EmpCity::Lost));
    fightObj->SetActive(is(EmpCity::Attacked));
    successedObj->SetActive(is(EmpCity::Held));
    statusObj->SetActive(is(EmpCity::Held) || is(EmpCity::Waiting));
    tx_status->text = LabelOf(states, city.status);
    if (is(EmpCity::Attacked)) Play();
}

void ItemViewCity::OnClick() {
    throughCity = city;
    CitysController::Get()->ShowDetail(city);
}

void ItemViewCity::OnFight() { DefenseInfoController::Get()->Show(city, DefenseType::Start); }

void ItemViewCity::OnDefenceGame() { Defence::EnterLevel(city.lv); }

void ItemViewCity::OnProgress() {
    // The row is read again before counting, so that saving it does not write this cell's older
    // copy over newer values. A missing row makes value() throw.
    city = EmpCity::GetCity(city.city_id).value();
    city.prog_time += 1;
    tx_progress->text = Format("倒计时:({0}/{1})", city.prog_time, city.def_time);
    EmpCity::Update(city);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
