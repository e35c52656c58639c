// A memorial on the desk.
#pragma once

#include "court/ui/desk/SlipView.h"
#include "empire/records/HallNote.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewNote : public SlipView {
public:
    // Shows a memorial, faded once it is answered.
    void LoadData(const HallNote &row);
    // Opens it, unless it is answered.
    void OnClick();

    METHODS(OnClick)

protected:
    HallNote note;
};

// A memorial's cell with a shorter line and no number.
class ItemViewWork : public ItemViewNote {
public:
    // Shows a memorial.
    void LoadData(const HallNote &row);
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
