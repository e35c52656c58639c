/*
 * Reads an invitation code from the clipboard whenever the HTTP user helper asks for one.
 */
#include "app/LoginHelper.h"

#include "engine/input.h"
#include "engine/json.h"
#include "foundation/net/HttpHelper.h"
#include "foundation/util/PlayerPrefsUtils.h"

namespace Orvane::Game::Lumbrell {

namespace {

const bool joined = [] {
    HttpUserHelper::invitationCode = [] {
        LoginHelper::GetInvCode();
        return LoginHelper::inv_code;
    };
    return true;
}();

}  // namespace

void LoginHelper::GetInvCode() {
    const std::string text = Input::Clipboard();
    if (text.empty() || !Base64Helper::IsBase64(text)) return;
    CopyInvCodes codes;
    // Only readable JSON with a non-empty code replaces inv_code; any other clipboard text leaves
    // the earlier value standing.
    if (Json::Read(Base64Helper::Base64Decode(text), codes) && !codes.c.empty()) inv_code = codes.c;
}

}  // namespace Orvane::Game::Lumbrell
