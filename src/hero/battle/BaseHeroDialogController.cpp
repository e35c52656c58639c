#include "hero/battle/BaseHeroDialogController.h"

#include <algorithm>

#include "hero/battle/GameController.h"
#include "hero/data/BattleLog.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BaseHeroDialogController, "Hero.BaseHeroDialogController");

namespace {

// Those that were shown and not closed since.
std::vector<Ref<Component>> shown;

// Takes a dialog off the list, and all that are gone with it.
void Forget(const Component *closed) {
    std::erase_if(shown, [closed](const Ref<Component> &dialog) { return !dialog || dialog == closed; });
}

}  // namespace

bool BaseHeroDialogController::IsAnyOpen() {
    return std::ranges::any_of(shown,
                               [](const Ref<Component> &dialog) { return dialog && dialog->object->IsActive(); });
}

void BaseHeroDialogController::PauseGame() {
    Forget(this);
    shown.push_back(this);
    GameController::SetStatus(GameStatus::Pause);
}

void BaseHeroDialogController::ResumeGame() {
    Forget(this);
    // Hidden first, so that the views inside it count as closed too.
    SetActive(false);
    GameController::SetStatus(GameStatus::Playing);
    BattleLog::Info(" 对话框关闭 = GameStatus.Playing{0}", Name());
}

}  // namespace Orvane::Game::Lumbrell::Hero
