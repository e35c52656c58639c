// The banner that flashes across the screen when something great happens.
#pragma once

#include <string>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell {

ENUM(TipsType, Empty = 0, Activate = 1, Gained = 2, Unlocked = 3, Successed = 4, Failed = 5, Upgrade = 6)
using FlashTipsType = TipsType;

// Hides itself 3 seconds after each call. It neither pauses the game nor counts as an open dialog.
class FlashTipsController : public Dialog<FlashTipsController> {
public:
    static constexpr std::string_view Template = "FlashTipsController";

    // Without a title the banner says what its type means.
    static void Show(TipsType type, const std::string &message);
    // With a title of the caller's own.
    static void Show(TipsType type, const std::string &title, const std::string &message);
    // With the banner moved away from its place.
    static void Show(TipsType type, const std::string &message, Vec2 offset);
    // For an ability by its name, under the title of the call before.
    static void ShowAbility(TipsType type, const std::string &name);

    std::string sp_gained, sp_activate;
    Ref<Image> im_tipText, im_titleType;
    Ref<Text> tx_message, tx_title;
    Ref<Object> root;

    MORE_FIELDS(BaseDialogController, sp_gained, sp_activate, im_tipText, im_titleType, tx_message, tx_title, root)

private:
    using BaseDialogController::Show;
    // Fills the banner and flashes it.
    void Display(TipsType type, const std::string &message);
    std::string title;
};

}  // namespace Orvane::Game::Lumbrell
