/*
 * Copies six figures of the nation into the first series of a radar chart, once after each
 * enabling. Enabling raises a flag; the next frame takes it down, reads the figures and redraws.
 */
#include "court/ui/empire/PowerChart.h"

#include <algorithm>
#include <utility>

#include "data/player/EmpUser.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(PowerChart, "ZurezaDeru.PowerChart");

void PowerChart::FirstFrame() { _chartController->Init(labls); }

void PowerChart::Frame() {
    if (!std::exchange(isStale, false)) return;
    const EmpUser &nation = EmpUser::Data();
    // The order follows that of labls, as both go by position: nation.civil stands for 文化,
    // nation.ap for 农业.
    values = {nation.civil, nation.hon, nation.biz, nation.pow, nation.st, nation.ap};
    OnAxisValueUpdate();
}

void PowerChart::OnAxisValueUpdate() {
    const Ref<RadarChartValueController> series = _chartController->_valueList.at(0)->Get<RadarChartValueController>();
    for (size_t axis = 0; axis < values.size(); ++axis) {
        series->_valueInfo->UpdateValue(int(axis), values[axis]);
        // The label keeps the figure, while the shape stays on the web.
        series->_valueInfo->_data[axis] = std::clamp(values[axis], 0.f, _chartController->_maxDisplayValue);
    }
    series->_value->SetParameters();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
