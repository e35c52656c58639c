// One point of a chart.
#pragma once

#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class PointChart : public Dialog<PointChart> {
public:
    static constexpr std::string_view Template = "Point";

    // Shows it so far to the right, and so deep.
    void Show(float x, float y);

private:
    using BaseDialogController::Show;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
