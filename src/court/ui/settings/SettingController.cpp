/*
 * Shows the settings dialog with the device's number, and can swap the settings for the unread
 * messages.
 */
#include "court/ui/settings/SettingController.h"

#include "court/ui/messages/ItemViewMessage.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(SettingController, "ZurezaDeru.SettingController");

void SettingController::Show() {
    BaseDialogController::Show();
    tx_info->text = BaseModel::Getdno();
}

int SettingController::GetMessagesData() {
    // Both areas belong to one dialog, so one is hidden as the other appears.
    settings->SetActive(false);
    list->SetActive(true);
    return ItemViewMessage::ListUnread(list);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
