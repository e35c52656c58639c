// The base of the hero's dialogs: class Pause : public Dialog<Pause, BaseHeroDialogController>.
#pragma once

#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Hero {

// Showing one pauses the battle, and closing the last one lets it go on. The court's status is left alone.
class BaseHeroDialogController : public BaseDialogController {
public:
    // Whether one is on the screen; one that was hidden or destroyed without closing doesn't count.
    static bool IsAnyOpen();

protected:
    void PauseGame() override;
    void ResumeGame() override;
};

}  // namespace Orvane::Game::Lumbrell::Hero
