/*
 * Offers an office and carries out the hiring. Offer sets sub_type, from which seat, fee and price
 * are looked up, and keeps the offers fresh. Both ways of hiring go through Begin, which seats the
 * officer at once and plays the clip; the clip starts the bar, and the full bar closes the dialog
 * and tells the callback. The bar therefore delays the closing, not the appointment.
 */
#include "court/ui/officers/Appointment.h"

#include <optional>
#include <utility>

#include "court/events/Answering.h"
#include "court/ui/kit/Counsel.h"
#include "court/ui/kit/Stats.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallPlace.h"
#include "empire/records/OfficerHelper.h"
#include "empire/sim/GameController.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"
#include "foundation/util/CallIfThere.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(Appointment, "ZurezaDeru.Appointment");

void Appointment::Offer(BlockOfficerType office) {
    sub_type = office;
    // DisplayOffers takes this object's state as the sign that a hiring is under way, so it is
    // reset before the first drawing.
    btn_onProgressObj->SetActive(false);
    tx_progress->text = "等待分配";
    BaseDialogController::Show();
    DisplayOffers();
    Every(Counsel::RefreshSeconds, Counsel::RefreshSeconds, [this] { DisplayOffers(); });
    const std::optional<HallPlace> seat = HallPlace::GetPlace(office);
    if (!seat) return;
    const OfficerInfo texts = OfficerHelper::GetOfficerInfo(office);
    tx_title->text = texts.full_name;
    tx_info->text = texts.info;
    portrait->Show(office);
    tx_foodValue->text = Stats::Salary(seat->food);
    tx_goldValue->text = Format("<size=32>{0}金/</size>聘请", Utils::FamatNumber0(seat->gold));
}

void Appointment::DisplayOffers() {
    // Begin seats the officer before the bar runs, so the office is held by then; without isHiring
    // the dialog would show it as taken during its own hiring.
    const bool isHiring = btn_onProgressObj->IsActiveSelf(), isHeld = HallOfficer::GetOfficer(sub_type) != nullptr;
    workingObj->SetActive(isHeld && !isHiring);
    employObj->SetActive(!isHeld && !isHiring);
    tx_price->text = isHeld ? "" : Counsel::PriceList({{"聘请", PriceOfHire()}, {"免聘金", Price().Seat(sub_type)}});
}

Price Appointment::PriceOfHire() const { return Price().Seat(sub_type).Pay(Fee(), 0); }

// An office without a place falls back to a default HallPlace, so no empty optional is read.
float Appointment::Fee() const { return HallPlace::GetPlace(sub_type).value_or(HallPlace()).gold; }

float Appointment::YearsGrain() const {
    return HallPlace::GetPlace(sub_type).value_or(HallPlace()).food * HallOfficer::GrainPerShi;
}

// If the seat has been filled, the dialog closes and no fee is paid.
void Appointment::OnGold() {
    // A minister of grain may have been hired meanwhile, by another dialog or to borrow.
    if (HallOfficer::GetOfficer(sub_type)) return OnClose();
    // He comes first: a treasurer borrows his own fee.
    Begin(PlaceOfficerSourceType::Gold);
    LogicFinanceController::PayGold(FinanceType::AppointOfficer, BlockOfficerType::HuangDi, Fee());
}

void Appointment::BeginForVideo() {
    Begin(PlaceOfficerSourceType::Ad);
    GameController::OnOperation(OnOperationType::OnAd, BlockOfficerType::HuangDi);
}

void Appointment::Begin(PlaceOfficerSourceType source) {
    Seat(source, sub_type);
    // Set before DisplayOffers, which hides both other states because of it.
    btn_onProgressObj->SetActive(true);
    DisplayOffers();
    tx_progress->text = "等待任命";
    PlayAnimator("play", 1);
}

Routine Appointment::FillBar() {
    constexpr int Steps = 10;
    constexpr float StepSeconds = 0.1f;
    // Ten waits of 0.1 seconds fill the bar in about a second; step 3 shows a share of 0.3.
    for (int step = 1; step <= Steps; ++step) {
        co_await StepSeconds;
        Stats::ShowBar(progress, tx_progressValue, float(step) / Steps, "{0:N2}%");
    }
    OnProgressFinished();
}

void Appointment::Seat(PlaceOfficerSourceType source, BlockOfficerType office) {
    constexpr int LeastAbility = 80, MostAbility = 99;
    OfficerHelper::OnCreateOfficer(source, office, float(Between(LeastAbility, MostAbility)), 0,
                                   BlockOfficerType::HuangDi);
}

void Appointment::OnProgressFinished() {
    tx_progress->text = "已完成";
    OnClose();
}

void Appointment::OnClose() {
    BaseDialogController::OnClose();
    // The callback is taken out before it is called, so closing again doesn't call it twice, and
    // one that it sets itself is kept.
    CallIfThere(std::exchange(callback, {}), true);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
