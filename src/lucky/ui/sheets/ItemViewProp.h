// A cell in the lists of what is owned and of what was deleted.
#pragma once

#include <memory>

#include "lucky/rules/BaseProp.h"
#include "lucky/ui/cells/PropCell.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ItemViewProp : public PropCell {
public:
    using Records = std::vector<std::shared_ptr<BaseProp>>;

    // Shows owned records of one kind, with their number, a badge above 0, and a delete button while that can be used.
    void Display(Records records, int flagNum);
    // Shows something that was deleted, and remembers by what.
    void DisplayDeleted(PropType type, PropType killer);
    // Opens its details, and tells what has removed it.
    void OnClick();
    // Spends a remove token on one of its records.
    void OnDelete();

    Ref<Text> tx_num, tx_flagValue;
    Ref<Object> numObj, deleteObj, flagObj;

    MORE_FIELDS(PropCell, tx_num, tx_flagValue, numObj, deleteObj, flagObj)
    METHODS(OnClick, OnDelete)

private:
    Records lists;
    PropType killerType{};
};

}  // namespace Orvane::Game::Lumbrell::Lucky
