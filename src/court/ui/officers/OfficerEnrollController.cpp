/*
 * Hires an officer for gold or for a video, and checks on both ways that the grain covers
 * YearsGrain. A shortage is announced, and if the treasurer's seat is vacant his dialog opens in
 * place of the hire.
 */
#include "court/ui/officers/OfficerEnrollController.h"

#include "app/ads/AdHelper.h"
#include "app/ads/AdTypes.h"
#include "court/events/Answering.h"
#include "court/ui/officers/OfficerFinanceController.h"
#include "data/purse/EmpResource.h"
#include "empire/records/HallOfficer.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(OfficerEnrollController, "ZurezaDeru.OfficerEnrollController");

namespace {

constexpr BlockOfficerType Treasurer = BlockOfficerType::QingZhiSuNeishi;

// Offers the minister of grain when there is none, and says whether it did.
bool OfferTreasurer() {
    if (HallOfficer::GetOfficer(Treasurer)) return false;
    OfficerFinanceController::Get()->Show();
    return true;
}

}  // namespace

void OfficerEnrollController::Show(BlockOfficerType office, std::function<void(bool)> closed) {
    callback = std::move(closed);
    Offer(office);
}

void OfficerEnrollController::OnGold() {
    // With a treasurer in office a shortage only brings the message, and the hire goes on below.
    if (Fee() > EmpResource::GoldRealValue() || EmpResource::FoodRealValue() < YearsGrain()) {
        Announce("当前黄金不足！");
        if (OfferTreasurer()) return;
    }
    Appointment::OnGold();
}

// The office is compared first, so hiring the treasurer himself never opens his own offer again.
bool OfficerEnrollController::RefusesSalary() {
    if (EmpResource::FoodRealValue() >= YearsGrain()) return false;
    Announce("当前俸禄不足！");
    return sub_type != Treasurer && OfferTreasurer();
}

void OfficerEnrollController::OnAd() {
    if (RefusesSalary()) return;
    // The office is copied, because the dialog may be gone when the video ends.
    AdHelper::OnAd(AdUserActionType::OfficerEnroll, [self = Ref(this), office = sub_type](bool earned) {
        if (!earned) return;
        if (self) self->OnAdFinished();
        else Seat(PlaceOfficerSourceType::Ad, office);
    });
}

void OfficerEnrollController::OnAdFinished() {
    // Checked again, as the grain may have changed meanwhile.
    if (!RefusesSalary()) BeginForVideo();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
