// What the results of the defence and of the challenge share: one panel at a time, and a reward that is paid once.
#pragma once

#include <memory>
#include <string>

#include "app/ads/AdTypes.h"
#include "defence/board/Spoils.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell {

// Its panels are the children of one element, each a `ResultPanel`.
class ResultDialog : public BaseDialogController {
public:
    // Opens for an outcome, with a reward that is still to be paid.
    void Show(bool success);
    // Takes the plain reward.
    void OnRewardGet() { Receive(1); }
    // Leaves the game.
    void OnHome();

    Ref<Object> contentSuccessObj, contentFailedObj, contentMainObj;
    bool isSuccess = false;
    // How many times the reward was paid.
    int expand = 2;

    MORE_FIELDS(BaseDialogController, contentSuccessObj, contentFailedObj, contentMainObj)
    METHODS(OnClose, OnRewardGet, OnHome)

protected:
    // Books the outcome and shows its panel.
    virtual void Display() = 0;
    // The reward on show.
    virtual Defence::Spoils Reward() const = 0;
    // Shows what was received.
    virtual void DisplayMain(bool isMultiple) = 0;

    // Pays the reward so many times, unless it is paid already.
    void Receive(int times);
    // Pays the reward so many times once a video has been watched to its end.
    void ReceiveAfterVideo(AdUserActionType video, int times);
    // Shows one panel and hides the others.
    void ShowPanel(const Ref<Object> &panel);

private:
    using BaseDialogController::Show;
    // Shows what was received, once.
    void ShowReceived();

    Defence::Spoils spoils;
    // How many times the reward was paid; 0 before that. A video may outlast the dialog.
    std::shared_ptr<int> paid;
};

}  // namespace Orvane::Game::Lumbrell
