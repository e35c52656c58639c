// The place of ads that an ad network draws itself. The networks in use draw none.
#pragma once

#include "engine/object.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

class ADController : public LazySingleton<ADController> {
public:
    static constexpr std::string_view Template = "ADController";
};

}  // namespace Orvane::Game::Lumbrell
