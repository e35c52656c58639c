// The nation's six powers on a radar chart.
#pragma once

#include <string>
#include <vector>

#include "foundation/ui/RadarChart.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class PowerChart : public Component {
public:
    // Reads the powers and draws the chart.
    void FirstFrame() override;
    // Writes the values into the chart.
    void OnAxisValueUpdate();

    std::vector<std::string> labls{"文化", "廉洁", "商业", "军事", "科技", "农业"};
    std::vector<float> values;
    Ref<RadarChartController> _chartController;

    FIELDS(_chartController)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
