/*
 * Lists cities by region and shows one of them on a detail page. OnTab stores the region in
 * state_id, which GetCitysData reads; a tapped cell calls ShowDetail, which fills the page through
 * UpdateDetails. That method also keeps the city in citys, on which OnFight acts, so it has to run
 * before the button is used.
 */
#include "court/ui/records/CitysController.h"

#include <algorithm>
#include <optional>
#include <string>

#include "court/ui/records/ItemViewCity.h"
#include "court/ui/war/DefenseInfoController.h"
#include "empire/records/Labels.h"
#include "engine/format.h"
#include "foundation/ui/Tabs.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(CitysController, "ZurezaDeru.CitysController");

namespace {

constexpr Label<int> states[] = {
    {EmpCity::Attacked, "状态：攻打中"},
    {EmpCity::Held, "状态：已收回"},
    {EmpCity::Lost, "状态:已丢失"},
    {EmpCity::Waiting, "状态：围困中"},
};

// The first city that is not held, if it has to be won before this one.
std::optional<EmpCity> CityBefore(const EmpCity &city) {
    // If city 3 is the first one not held, city 5 yields city 3, while cities 3 and 2 yield
    // nothing.
    const std::optional<EmpCity> first = EmpCity::GetNotActivatedCity();
    return first && first->city_id < city.city_id ? first : std::nullopt;
}

// What a victory has paid, or what the city offers while no payment is stored.
std::string Paid(int paid, int offered) { return Utils::FamatNumber(float(paid > 0 ? paid : offered)); }

}  // namespace

void CitysController::Show() {
    constexpr int LevelsInRegion = 16, Regions = 4;
    BaseDialogController::Show();
    const std::optional<EmpCity> attacked = EmpCity::GetAttackingCity();
    // Levels 1 to 16 give region 1 and level 17 gives region 2. Level 70 would give 5 and is
    // clamped to 4. With no city under attack, region 1 opens.
    OnTab(attacked ? std::clamp((attacked->lv - 1) / LevelsInRegion + 1, 1, Regions) : 1);
}

void CitysController::GetCitysData() {
    std::vector<EmpCity> cities = EmpCity::GetCitys(state_id);
    // The test compares status numbers, so it relies on their order in EmpCity. The stable
    // partition keeps the queried order within both groups.
    std::ranges::stable_partition(cities, [](const EmpCity &city) { return city.status < EmpCity::Held; });
    list->Show<ItemViewCity>(std::move(cities));
}

void CitysController::ShowDetail(const EmpCity &city) {
    UpdateDetails(city);
    PlayAnimator("detail", 1);
    GetCitysData();
}

void CitysController::UpdateDetails(const EmpCity &city) {
    citys = city;
    const bool isHeld = city.status == EmpCity::Held;
    tx_cityName->text = city.name;
    tx_area->text = Format("面积：{0}平方公里", city.land);
    tx_population->text = Format("人口：{0}", city.popul_num);
    tx_describe->text = city.info;
    tx_status->text = LabelOf(states, city.status);
    const std::optional<EmpCity> earlier = CityBefore(city);
    tx_reward->SetActive(isHeld || earlier);
    // A city that must be won earlier takes over both the button and the reward line, so this case
    // returns before the usual texts are set.
    if (earlier) {
        tx_fight->text = Format("查看{0}", earlier->name);
        tx_reward->text = Format("城池须依次收复，请先解救{0}", earlier->name);
        return;
    }
    tx_fight->text = isHeld ? "关闭" : "前去解救";
    tx_reward->text = Format("领土+{0},粮食+{1},黄金+{2}", city.land, Paid(city.food_paid, city.food_reward),
                             Paid(city.gold_paid, city.gold_reward));
}

void CitysController::OnTab(int id) {
    state_id = id;
    GetCitysData();
    list->ToTop();
    DisplayTabs(id);
}

void CitysController::DisplayTabs(int id) { SelectTab(im_tabs, id - 1); }

void CitysController::OnFight() {
    // The order is checked again at the tap. Moving to the earlier city replaces citys, so the
    // next tap is judged for that one.
    if (const std::optional<EmpCity> earlier = CityBefore(citys)) UpdateDetails(*earlier);
    else if (citys.status == EmpCity::Held || citys.status == EmpCity::Lost) ShowMain();
    else DefenseInfoController::Get()->Show(citys, DefenseType::Start);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
