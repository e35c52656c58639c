// A picture in a rule text. A tap shows what it stands for, or cashes an item in when the rent is due.
#pragma once

#include "lucky/ui/cells/PropCell.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ItemViewImage : public PropCell {
public:
    // Shows a type; an item that can be cashed in is twice as large.
    void Display(PropType type, bool isStoreItem);
    // Puts a symbol or an item on a ground against which dark and pale ones show on a dark card.
    void AddGround();
    // Takes a text token in at its right, so that no line break parts them.
    void Append(const Ref<Rect> &token);
    // A tap.
    void OnClick();

    bool removeStroe = false;
    Ref<Object> groundObj;

    MORE_FIELDS(PropCell, groundObj)
    METHODS(OnClick)

private:
    // Opens the details of its type.
    void ShowDetails() const;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
