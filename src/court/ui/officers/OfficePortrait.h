// A minister on a dialog, dressed as he stands in the hall.
#pragma once

#include "data/modes/CourtTypes.h"
#include "engine/figure.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class OfficePortrait : public Component {
public:
    // Puts on the robes of an office.
    void Show(BlockOfficerType office);

    Ref<Figure> figure;

    FIELDS(figure)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
