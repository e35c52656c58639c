// The loading dialog of a mode that has no steps of its own, and the template that all others build on.
#pragma once

#include "app/start/PreLoadDialog.h"

namespace Orvane::Game::Lumbrell {

class PlainPreLoadDialog : public PreLoadDialog<PlainPreLoadDialog> {
public:
    static constexpr std::string_view Template = "PreLoadDialog";

    // Only what every mode needs.
    static std::vector<StartStep> Steps() { return FirstSteps(); }
};

}  // namespace Orvane::Game::Lumbrell
