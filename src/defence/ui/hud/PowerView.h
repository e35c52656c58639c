// The button of a stored power, with its number of uses.
#pragma once

#include "data/purse/BlockPropType.h"
#include "engine/object.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Defence {

class PowerView : public Component {
public:
    // Shows the uses; without any it is dimmed and has no background.
    void Display();

    BlockPropType power{};
    Ref<Image> background, icon;
    Ref<Text> count;

    FIELDS(power, background, icon, count)
};

}  // namespace Orvane::Game::Lumbrell::Defence
