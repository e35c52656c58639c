// What the two dialogs that fill an office share: the office on offer, and the appointment with its bar.
#pragma once

#include <functional>

#include "court/ui/officers/OfficePortrait.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/OfficerTypes.h"
#include "empire/sim/Price.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "foundation/util/TextHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class Appointment : public BaseDialogController {
public:
    // Hires for the fee, borrowing what is short.
    virtual void OnGold();
    // Starts the bar; the clip "play" calls it.
    void _DisplayProgress() { Run(FillBar()); }
    // Says that it is done and closes.
    void OnProgressFinished();
    // Closes and tells the callback.
    void OnClose() override;

    // What hiring for the fee takes: the first salary, which a treasurer doesn't get, and the fee.
    Price PriceOfHire() const;
    // Seats an able officer, unless the seat is held.
    static void Seat(PlaceOfficerSourceType source, BlockOfficerType office);

    Ref<Text> tx_title, tx_info, tx_foodValue, tx_goldValue, tx_price, tx_progress, tx_progressValue;
    Ref<OfficePortrait> portrait;
    Ref<Slider> progress;
    // Shown while the office is held, while it is vacant, and while it is being filled.
    Ref<Object> workingObj, employObj, btn_onProgressObj;

    MORE_FIELDS(BaseDialogController, tx_title, tx_info, tx_foodValue, tx_goldValue, tx_price, tx_progress,
                tx_progressValue, portrait, progress, workingObj, employObj, btn_onProgressObj)
    METHODS(OnClose, OnGold, _DisplayProgress)

protected:
    // Opens the dialog for an office.
    void Offer(BlockOfficerType office);
    // The price of hiring.
    float Fee() const;
    // The grain of a year's salary.
    float YearsGrain() const;
    // Says what each way of hiring takes, or that the office has been filled meanwhile.
    void DisplayOffers();
    // Hires for a video, and books that.
    void BeginForVideo();
    // Seats an officer, and only then fills the bar: what is paid is booked together with who comes for it.
    void Begin(PlaceOfficerSourceType source);

    BlockOfficerType sub_type{};
    std::function<void(bool)> callback;

private:
    // Fills the bar in ten steps, and ends the appointment.
    Routine FillBar();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
