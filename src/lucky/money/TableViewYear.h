// One year of the life log: the age on a seal, and its sentence beside it.
#pragma once

#include <string>

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Lucky {

class TableViewYear : public Component {
public:
    // Shows a line of the log, and gives the height that it takes.
    float Display(const std::string &info);
    // Makes room for so many pictures, five to a row, and gives that height.
    float UpdateHeight(int num, bool isTitle);

    Ref<Text> tx_title;
    Ref<Rect> rt_contentMain;

    FIELDS(tx_title, rt_contentMain)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
