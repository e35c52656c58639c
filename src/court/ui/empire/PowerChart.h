// The nation's six powers on a radar chart.
#pragma once

#include <string>
#include <vector>

#include "foundation/ui/RadarChart.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class PowerChart : public Component {
public:
    // Sets the chart up.
    void FirstFrame() override;
    // Has the powers read anew, since a chart that is shown again writes its labels from the shape.
    void Enabled() override { isStale = true; }
    // Reads the powers and draws the chart, once for each showing.
    void Frame() override;
    // Writes the values into the chart.
    void OnAxisValueUpdate();

    std::vector<std::string> labls{"文化", "廉洁", "商业", "军事", "科技", "农业"};
    std::vector<float> values;
    Ref<RadarChartController> _chartController;

    FIELDS(_chartController)

private:
    bool isStale = false;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
