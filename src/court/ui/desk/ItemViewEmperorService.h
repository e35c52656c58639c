// A message of the court in a list.
#pragma once

#include "court/ui/desk/SlipView.h"
#include "empire/records/HallMessage.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewEmperorService : public SlipView {
public:
    // Shows a message.
    void LoadData(const HallMessage &message);
    // Opens it.
    void OnClick();

    METHODS(OnClick)

private:
    HallMessage note;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
