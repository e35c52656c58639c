// One dot of the path between two cities.
#pragma once

#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroPathPointView : public BaseItemView {
public:
    // Lights up after so many seconds.
    void Play(float delay);
};

}  // namespace Orvane::Game::Lumbrell::Hero
