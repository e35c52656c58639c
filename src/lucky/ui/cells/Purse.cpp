/*
 * Rewrites the gold label on each late frame, so changes need no notice.
 */
#include "lucky/ui/cells/Purse.h"

#include "lucky/records/LuckyUser.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(Purse, "Lucky.Purse");

void Purse::LateFrame() { tx_goldValue->text = std::to_string(LuckyUser::Money()); }

}  // namespace Orvane::Game::Lumbrell::Lucky
