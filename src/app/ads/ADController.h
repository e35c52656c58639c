// The place of ads that an ad network draws itself. The networks in use draw none.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

class ADController : public Component {
public:
    static Ref<ADController> Get();
    void Created() override { instance = this; }

private:
    static inline Ref<ADController> instance;
};

}  // namespace Orvane::Game::Lumbrell
