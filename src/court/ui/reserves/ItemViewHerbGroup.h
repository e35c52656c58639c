// The medicines, on a tab of the reserves dialog.
#pragma once

#include "foundation/ui/EmpResourceInfoController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewHerbGroup : public ReserveView {
public:
    // Lists the medicines and gives the height that they need.
    float Open() override;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
