// The notice that two symbols may be swapped. The spin waits while it is open, and the board takes the taps.
#pragma once

#include "lucky/ui/BaseLuckyDialogController.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ExchangeSymbolController : public LuckyDialog<ExchangeSymbolController> {
public:
    static constexpr std::string_view Template = "ExchangeSymbolController";

    // Lets go of the chosen cell and closes.
    void OnClose() override;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
