#include "lucky/ui/sheets/ItemsInfoController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ItemsInfoController, "Lucky.ItemsInfoController");

void ItemsInfoController::Show() {
    LuckyDialog::Show();
    Display();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
