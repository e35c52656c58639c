/*
 * Takes an invitation code from the clipboard; text that fails a check leaves inv_code unchanged.
 */
#include "app/start/LoginHelper.h"

#include "engine/input.h"
#include "engine/json.h"
#include "foundation/util/PlayerPrefsUtils.h"

namespace Orvane::Game::Lumbrell {

void LoginHelper::GetInvCode() {
    const std::string text = Input::Clipboard();
    // Text that is not Base64 ends here, before decoding.
    if (text.empty() || !Base64Helper::IsBase64(text)) return;
    CopyInvCodes codes;
    if (Json::Read(Base64Helper::Base64Decode(text), codes) && !codes.c.empty()) inv_code = codes.c;
}

}  // namespace Orvane::Game::Lumbrell
