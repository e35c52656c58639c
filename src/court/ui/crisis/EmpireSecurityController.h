// What to do for an empire without army or guard.
#pragma once

#include "court/ui/crisis/RemedyDialog.h"
#include "court/ui/kit/CourtDialog.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class EmpireSecurityController : public CourtDialog<EmpireSecurityController, RemedyDialog> {
public:
    static constexpr std::string_view Template = "EmpireSecurityController";

protected:
    void ListOptions() override;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
