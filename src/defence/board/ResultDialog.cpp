/*
 * Takes a result's reward from opening to payment. `Show` sets up a fresh counter, lets `Display`
 * book the outcome and only then asks for `Reward`. The plain way and the video both end in
 * `PayOnce`, where the counter lets one payment through.
 */
#include "defence/board/ResultDialog.h"

#include "app/ads/AdHelper.h"
#include "defence/CourtLink.h"

namespace Orvane::Game::Lumbrell {

namespace {

// Pays a reward unless that was done.
void PayOnce(int &paid, int times, const Defence::Spoils &spoils) {
    if (paid > 0) return;
    paid = times;
    spoils.Pay(times);
}

}  // namespace

void ResultDialog::Show(bool success) {
    BaseDialogController::Show();
    isSuccess = success;
    paid = std::make_shared<int>(0);
    Display();
    spoils = Reward();
    if (contentSuccessObj->IsActiveSelf()) spoils.Keep();
}

void ResultDialog::OnHome() { Defence::GoHome(); }

void ResultDialog::Receive(int times) {
    PayOnce(*paid, times, spoils);
    ShowReceived();
}

void ResultDialog::ReceiveAfterVideo(AdUserActionType video, int times) {
    if (*paid > 0) return;
    // The paying callback holds the counter and a copy of the spoils instead of the dialog's
    // fields, so a later `Show` cannot change what it pays.
    AdHelper::OnAdReward(
        video, this, [paid = paid, times, spoils = spoils] { PayOnce(*paid, times, spoils); },
        [this] { ShowReceived(); });
}

void ResultDialog::ShowReceived() {
    if (contentMainObj->IsActiveSelf()) return;
    expand = *paid;
    DisplayMain(expand > 1);
}

void ResultDialog::ShowPanel(const Ref<Object> &panel) {
    for (Object *other : panel->Parent()->Children()) other->SetActive(panel == other);
    PlayAnimator("show", 1);
}

}  // namespace Orvane::Game::Lumbrell
