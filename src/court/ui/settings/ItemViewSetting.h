// A row of the settings. Like any message cell it can be given a message instead.
#pragma once

#include "court/ui/messages/ItemViewMessage.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewSetting : public ItemViewMessage {
public:
    // The values of `type` that have texts of their own.
    static constexpr int Version = 2, Account = 3;

    // Writes the version or the player's id.
    void FirstFrame() override;
    // Opens the user agreement in the browser.
    void OnUserAgreement();
    // Opens the privacy policy in the browser.
    void OnPrivacyPolicy();
    // Asks whether a newer version is out.
    void OnCheckVersion();

    int type = 0;

    MORE_FIELDS(ItemViewMessage, type)
    METHODS(OnClick, OnUserAgreement, OnPrivacyPolicy, OnCheckVersion)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
