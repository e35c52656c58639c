// The hero is dead. Once in a run a video brings him back; it starts by itself when the countdown ends.
#pragma once

#include "engine/ui.h"
#include "hero/ui/BaseGameOver.h"

namespace Orvane::Game::Lumbrell::Hero {

class GameOverFailedView : public BaseGameOver {
public:
    // Offers the revive after the run's first death, and shows the result after the second.
    void Show() override;
    // Asks for the video, once.
    void DisplayRevive();
    // Gives up.
    void OnReviveSkip();

    Ref<Image> im_revive;
    Ref<Text> tx_revive;
    Ref<Object> contentFiledReviveObj;

    MORE_FIELDS(BaseGameOver, im_revive, tx_revive, contentFiledReviveObj)
    METHODS(OnAdGet, OnOk, DisplayRevive, OnReviveSkip)

private:
    // Shows the offer, and counts down until the player chooses.
    Routine DisplayFailed();
    // The video has ended.
    void OnVideoEnded(bool earned);
    // Closes the dialog, and brings the hero back.
    void OnReviveAdFinished();
    // Ends the run, and shows its result.
    void DisplayGameover();

    // The video was asked for; the revive is settled, one way or the other.
    bool isOnRevive = false, isOnReviveAdFinished = false;
};

}  // namespace Orvane::Game::Lumbrell::Hero
