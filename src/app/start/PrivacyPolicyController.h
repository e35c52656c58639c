// The panel that asks for consent before anything is sent.
#pragma once

#include <functional>

#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

class PrivacyPolicyController : public Component {
public:
    // Accepts: the agreement is stored before the callback hears of it.
    void OnClose();
    void OnShowTips();
    void OnExitAPP();
    void OnUserAgreement();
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
