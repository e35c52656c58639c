// The panel that asks for consent before anything is sent.
#pragma once

#include <functional>

#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

class PrivacyPolicyController : public Component {
public:
    // Accepts: the agreement is stored before the callback hears of it.
    void OnClose();
    // Refuses: says why the game cannot begin then.
    void OnShowTips();
    // Ends the game.
    void OnExitAPP();
    // Opens the page of the user agreement.
    void OnUserAgreement();
    // Opens the page of the privacy policy.
    void OnPrivacyPolicy();
    // Tells the server that this device plays; nobody waits for the answer.
    void Active();

    std::function<void(bool)> callback;
    Ref<Object> TipsObj;
    static inline bool isPrivacyPolicyAgree = false;

    FIELDS(TipsObj)
    METHODS(OnClose, OnShowTips, OnExitAPP, OnUserAgreement, OnPrivacyPolicy, Active)
};

}  // namespace Orvane::Game::Lumbrell
