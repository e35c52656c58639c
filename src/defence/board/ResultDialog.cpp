#include "defence/board/ResultDialog.h"

#include "app/ads/AdHelper.h"
#include "defence/CourtLink.h"

namespace Orvane::Game::Lumbrell {

namespace {

// Makes a payment unless one was made.
void PayOnce(int &paid, int times, const std::function<void(int)> &pay) {
    if (paid > 0) return;
    paid = times;
    pay(times);
}

}  // namespace

void ResultDialog::Show(bool success) {
    BaseDialogController::Show();
    isSuccess = success;
    paid = std::make_shared<int>(0);
    Display();
}

void ResultDialog::OnHome() { Defence::GoHome(); }

void ResultDialog::Receive(int times) {
    PayOnce(*paid, times, Reward());
    ShowReceived();
}

void ResultDialog::ReceiveAfterVideo(AdUserActionType video, int times) {
    if (*paid > 0) return;
    AdHelper::OnAdReward(
        video, this, [paid = paid, times, pay = Reward()] { PayOnce(*paid, times, pay); }, [this] { ShowReceived(); });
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
