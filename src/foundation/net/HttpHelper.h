// The server calls that every mode needs before it can play.
#pragma once

#include "engine/hook.h"
#include "foundation/net/BaseHttpHelper.h"

namespace Orvane::Game::Lumbrell {

class HttpHelper : public BaseHttpHelper {
public:
    // Tells the server of this device.
    static void DeviceActive(HttpResult callback);
    // Fetches the purse. The callback gets a text in every case; error_reason tells whether it failed.
    static void GetResources(std::function<void(const std::string &)> callback = {});
    // Goes to the endpoint "users/repotr_lv", spelled so.
    static void UsersReportLV(int type, int lv, HttpResult callback);
};

class HttpUserHelper : public BaseHttpHelper {
public:
    // Registers the guest of this device, or signs in again.
    static void UserRegisterOrLogin(HttpResult callback);
    // Reports a finished level; nobody waits for the answer.
    static void UsersReportLV(int type, int lv, std::function<void(const std::string &)> callback = {});
    // Reports the player's `sim`; any answer counts as success.
    static void UserReport(HttpResult callback);

    // Reads the invitation code from the clipboard. The application fills it.
    static inline Hook<std::string()> invitationCode;
};

}  // namespace Orvane::Game::Lumbrell
