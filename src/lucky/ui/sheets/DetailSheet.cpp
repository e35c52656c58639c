/*
 * Pauses the run when a sheet opens, and resumes it on closing unless a dialog is still reported
 * as open.
 */
#include "lucky/ui/sheets/DetailSheet.h"

#include "lucky/ui/BaseLuckyDialogController.h"

namespace Orvane::Game::Lumbrell::Lucky {

void DetailSheet::Show() {
    DestroyOnClose::Show();
    BaseLuckyDialogController::PauseRun();
}

void DetailSheet::OnClose() {
    // The sheet goes first, so that the check after it does not count this one.
    DestroyOnClose::OnClose();
    if (!BaseLuckyDialogController::IsDialogShowed()) BaseLuckyDialogController::ResumeRun();
}

bool DetailSheet::IsShowed() { return bool(FindFirst<DetailSheet>()); }

}  // namespace Orvane::Game::Lumbrell::Lucky
