// The loading dialog before both themes' scenes.
#pragma once

#include "app/start/PreLoadDialog.h"

namespace Orvane::Game::Lumbrell::Lucky {

class LuckyPreLoadController : public PreLoadDialog<LuckyPreLoadController> {
public:
    static constexpr std::string_view Template = "LuckyPreLoadController";
    // A silent server is given about ten seconds in all.
    static constexpr float BusyInterval = 0.2f;
    static constexpr int Patience = 50;

    // The steps of every mode, then the player's row, the levels and the assets.
    static std::vector<StartStep> Steps();
    // Drops what the last visit has kept in memory.
    void FirstFrame() override;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
