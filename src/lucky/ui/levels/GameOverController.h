// The dialog at the end of a run, good or bad. Opening it books a failure; a success is booked before.
#pragma once

#include "lucky/ui/BaseLuckyDialogController.h"
#include "lucky/ui/levels/GameoverFailedView.h"
#include "lucky/ui/levels/GameoverSuccessedView.h"

namespace Orvane::Game::Lumbrell::Lucky {

class GameOverController : public LuckyDialog<GameOverController> {
public:
    static constexpr std::string_view Template = "LuckyGameOverController";

    // Books and shows a failure, with its reason as a rule text.
    void Failed(const std::string &info);
    // Writes only the chapter's line of a failure.
    void FailedDisplay() const;
    // Shows a success.
    void Successed();

    Ref<GameoverFailedView> failedView;
    Ref<GameoverSuccessedView> successedView;

    MORE_FIELDS(BaseLuckyDialogController, failedView, successedView)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
