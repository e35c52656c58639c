// Version, ids and the two legal pages.
#pragma once

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/kit/ListView.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class SettingController : public CourtDialog<SettingController> {
public:
    static constexpr std::string_view Template = "SettingController";

    // Opens it with the device's number.
    void Show() override;
    // Lists the unread messages in place of the settings, and gives their number.
    int GetMessagesData();

    Ref<Text> tx_info;
    Ref<Object> settings;
    Ref<ListView> list;

    MORE_FIELDS(BaseDialogController, tx_info, settings, list)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
