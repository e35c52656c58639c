/*
 * Introduces the first level, with one of two scenes according to the theme and the note of level
 * 1 as its story; if that level is not found, the story is not written.
 */
#include "lucky/ui/levels/LuckyLevelInfoController.h"

#include "lucky/rules/ParseHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(LuckyLevelInfoController, "Lucky.LuckyLevelInfoController");

void LuckyLevelInfoController::Show() {
    LuckyDialog::Show();
    classicalObj->SetActive(!IsMoneyTheme());
    lifeObj->SetActive(IsMoneyTheme());
    if (const auto level = LuckyLevel::GetLevel(1)) ParseHelper::Display(level->note, tf_content);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
