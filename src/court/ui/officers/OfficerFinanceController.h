// Hires the minister of grain, without whom nobody can be hired on credit.
#pragma once

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/officers/Appointment.h"
#include "data/modes/CourtTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class OfficerFinanceController : public CourtDialog<OfficerFinanceController, Appointment> {
public:
    static constexpr std::string_view Template = "OfficerFinanceController";

    // Offers his office.
    void Show() override { Offer(BlockOfficerType::QingZhiSuNeishi); }
    // Hires him for the fee, also when it is short.
    void OnGold() override;
    // Hires him as after a video, without one.
    void OnAd() { BeginForVideo(); }

    MORE_METHODS(Appointment, OnAd)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
