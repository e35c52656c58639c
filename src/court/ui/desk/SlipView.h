// The cell of a memorial or a message: a seal with one character, the beginning of the text, and when it came.
#pragma once

#include <string>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class SlipView : public BaseItemView {
public:
    // The distance that belongs to a level.
    static int GetDistance(int lv) { return lv * 5 + 20; }

    Ref<Image> icon;
    Ref<Text> tx_name, tx_time, tx_info, tx_num;

    MORE_FIELDS(BaseItemView, icon, tx_name, tx_time, tx_info, tx_num)

protected:
    // The characters of a text that fit the cell.
    static constexpr int LineLength = 18;

    // Fills the cell; the seal takes the first character of the sender.
    void ShowSlip(const std::string &sender, const std::string &line, int created_at);
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
