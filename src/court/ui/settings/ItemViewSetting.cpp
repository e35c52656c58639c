/*
 * Fills a settings row once, on its first frame, according to `type`, and serves the row's
 * buttons, which open the legal pages or start the version check.
 */
#include "court/ui/settings/ItemViewSetting.h"

#include "app/platform/AppVersion.h"
#include "app/platform/AppVersionManager.h"
#include "data/player/EmpUser.h"
#include "engine/format.h"
#include "engine/input.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewSetting, "ZurezaDeru.ItemViewSetting");

void ItemViewSetting::FirstFrame() {
    // `type` must be set before the first frame; any value but 2 or 3 leaves the texts as they
    // were.
    if (type == Version) {
        tx_info->text = Format("当前版本：{0}", AppConstant::AppVersion());
        tx_time->text = Format("Code：{0}", AppConstant::appVersionCode);
    }
    // The sign-in id is a secret, so it stays off the screen.
    if (type == Account) tx_time->text = Format("Id：{0}", EmpUser::Uid());
}

void ItemViewSetting::OnUserAgreement() { Input::OpenPage(AppConstant::UserAgreement()); }

void ItemViewSetting::OnPrivacyPolicy() { Input::OpenPage(AppConstant::PrivacyPolicy()); }

void ItemViewSetting::OnCheckVersion() { AppVersionManager::CheckAppVersion(); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
