/*
 * Resets the swap before the dialog closes, so that no chosen cell outlasts the notice.
 */
#include "lucky/ui/offers/ExchangeSymbolController.h"

#include "lucky/board/Exchange.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ExchangeSymbolController, "Lucky.ExchangeSymbolController");

void ExchangeSymbolController::OnClose() {
    Exchange::Reset();
    LuckyDialog::OnClose();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
