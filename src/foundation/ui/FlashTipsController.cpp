/*
 * Fills one shared banner and plays its opening, whichever of the static calls asked for it. They
 * set what Display does not take as an argument, such as the title, and leave the rest to it.
 * Title and place outlast a call, so a later one may meet what an earlier one left.
 */
#include "foundation/ui/FlashTipsController.h"

#include "foundation/ui/Timer.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(FlashTipsController);

namespace {

// What a type says of itself; nothing leaves the title as it is.
std::string TitleOf(TipsType type) {
    switch (type) {
    case TipsType::Activate: return "激活";
    case TipsType::Gained: return "获得";
    case TipsType::Successed: return "胜利";
    case TipsType::Failed: return "失败";
    case TipsType::Upgrade: return "升级";
    // Empty and Unlocked have no words of their own.
    default: return "";
    }
}

}  // namespace

// The empty title also clears one that an earlier call set, so the words of the type show again.
void FlashTipsController::Show(TipsType type, const std::string &message) { Show(type, std::string(), message); }

void FlashTipsController::Show(TipsType type, const std::string &title, const std::string &message) {
    const Ref<FlashTipsController> banner = Get();
    if (!banner) return;
    banner->title = title;
    banner->Display(type, message);
}

void FlashTipsController::Show(TipsType type, const std::string &message, Vec2 offset) {
    Show(type, message);
    // This must follow the filling, since Display puts the root back to the origin for Upgrade.
    if (const Ref<FlashTipsController> banner = Current()) banner->root->SetLocalPosition(offset);
}

void FlashTipsController::ShowAbility(TipsType type, const std::string &name) {
    const Ref<FlashTipsController> banner = Get();
    if (!banner) return;
    // A scene whose game goes on where the banner usually lies names another place and height for it.
    if (const Ref<Object> place = Find("AbilityBannerPlace")) {
        banner->root->GetRect()->SetHeight(place->GetRect()->CanvasArea().Height());
        banner->root->SetPosition(place->Position());
    }
    banner->Display(type, name);
}

void FlashTipsController::Display(TipsType type, const std::string &message) {
    if (type == TipsType::Activate) im_titleType->picture = sp_activate;
    if (type == TipsType::Gained) im_titleType->picture = sp_gained;
    if (const std::string own = TitleOf(type); !own.empty()) tx_title->text = own;
    // The caller's title is written last and wins over the words of the type.
    if (!title.empty()) tx_title->text = title;
    tx_message->text = message;
    SetActive(true);
    object->SetLastSibling();
    if (type == TipsType::Upgrade) root->SetPosition({});
    animator->Play("_flash_open");
    Run(Timer::DelayTask(3, [self = Ref(this)] { self->SetActive(false); }));
}

}  // namespace Orvane::Game::Lumbrell
