// Fills a vacant office for gold, for a video, or for nothing with a dog keeper.
#pragma once

#include <functional>

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/officers/Appointment.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/OfficerTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class OfficerEnrollController : public CourtDialog<OfficerEnrollController, Appointment> {
public:
    static constexpr std::string_view Template = "OfficerEnrollController";

    // Offers an office. The callback hears true when the dialog closes, whether or not somebody was hired.
    void Show(BlockOfficerType office, std::function<void(bool)> closed = {});
    // Only opens the dialog.
    void ShowDoger() { Show(); }
    // Hires for the fee.
    void OnGold() override;
    // Hires for a video.
    void OnAd();
    // Goes on after the video.
    void OnAdFinished();
    // Gives the office to a dog keeper.
    void OnDog() { Begin(PlaceOfficerSourceType::Dog); }

    MORE_METHODS(Appointment, OnAd, OnDog)

private:
    using BaseDialogController::Show;
    // Says so when the salary is short; true when a minister of grain has to be hired first, to borrow it.
    bool RefusesSalary();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
