/*
 * Answers the buttons of the consent panel. Accepting hides it, stores the consent and then
 * reports it through a static flag and the callback; the other buttons change neither.
 */
#include "app/start/PrivacyPolicyController.h"

#include "data/player/EmpUser.h"
#include "engine/game.h"
#include "engine/input.h"
#include "foundation/net/HttpHelper.h"
#include "foundation/ui/AudioController.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(PrivacyPolicyController);

void PrivacyPolicyController::OnClose() {
    AudioController::PlayButton();
    SetActive(false);
    EmpUser::SetIsAgreePolicyInfo();
    isPrivacyPolicyAgree = true;
    // The callback may be unset, and it hears only of acceptance: refusing opens the tip and
    // leaves the panel waiting.
    if (callback) callback(true);
}

void PrivacyPolicyController::OnShowTips() { TipsObj->SetActive(true); }
void PrivacyPolicyController::OnExitAPP() { QuitGame(); }
void PrivacyPolicyController::OnUserAgreement() { Input::OpenPage(AppConstant::UserAgreement()); }
void PrivacyPolicyController::OnPrivacyPolicy() { Input::OpenPage(AppConstant::PrivacyPolicy()); }
void PrivacyPolicyController::Active() {
    HttpHelper::DeviceActive([](bool, const std::string &) {});
}

}  // namespace Orvane::Game::Lumbrell
