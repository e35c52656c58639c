// The loading dialog before the two-part sayings.
#pragma once

#include "app/start/PreLoadDialog.h"

namespace Orvane::Game::Lumbrell::Sentence {

class XiehouyuPreLoadController : public PreLoadDialog<XiehouyuPreLoadController> {
public:
    static constexpr std::string_view Template = "XiehouyuPreLoadController";

    // Its levels all ship with the game, so there is none to download.
    static std::vector<StartStep> Steps() { return FirstSteps(); }
};

}  // namespace Orvane::Game::Lumbrell::Sentence
