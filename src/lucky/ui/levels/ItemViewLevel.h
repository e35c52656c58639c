// A level in the list of levels.
#pragma once

#include "lucky/records/LuckyLevel.h"
#include "lucky/ui/cells/PropCell.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ItemViewLevel : public PropCell {
public:
    // Shows a level; `best` is the highest that was passed. Of the locked ones only the next shows its name.
    void Display(const LuckyLevel &shown, int best);
    // Chooses its level.
    void OnClick();

    LuckyLevel level;
    Ref<Text> tx_flagValue, tx_name;
    Ref<Object> maskObj, passedObj;

    MORE_FIELDS(PropCell, tx_flagValue, tx_name, maskObj, passedObj)
    METHODS(OnClick)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
