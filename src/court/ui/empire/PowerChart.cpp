#include "court/ui/empire/PowerChart.h"

#include "data/player/EmpUser.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(PowerChart, "ZurezaDeru.PowerChart");

void PowerChart::FirstFrame() {
    const EmpUser &nation = EmpUser::Data();
    values = {nation.civil, nation.hon, nation.biz, nation.pow, nation.st, nation.ap};
    _chartController->Init(labls);
    OnAxisValueUpdate();
}

void PowerChart::OnAxisValueUpdate() {
    const Ref<RadarChartValueController> series = _chartController->_valueList.at(0)->Get<RadarChartValueController>();
    for (size_t axis = 0; axis < values.size(); ++axis) series->_valueInfo->UpdateValue(int(axis), values[axis]);
    series->_value->SetParameters();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
