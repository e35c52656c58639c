// A message in a list.
#pragma once

#include "court/ui/kit/ListView.h"
#include "empire/records/HallMessage.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewMessage : public BaseItemView {
public:
    // Fills a list with the unread messages, oldest first, and gives their number.
    static int ListUnread(const Ref<ListView> &list);

    // Shows badge, beginning, time and number.
    void LoadData(const HallMessage &message);
    // Opens the message.
    void OnClick();

    Ref<Text> tx_name, tx_info, tx_time, tx_num;
    HallMessage note;

    MORE_FIELDS(BaseItemView, tx_name, tx_info, tx_time, tx_num)
    METHODS(OnClick)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
