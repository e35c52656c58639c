// A failed run: the offer of a revive while the level has one, else the reason and the ways out.
#pragma once

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Lucky {

class GameoverFailedView : public Component {
public:
    // Shows the failure with its reason, or first the offer.
    void Show(const std::string &info);
    // Plays the video of the revive; the end of the countdown does that too.
    void OnAdRevive();
    // Declines the revive.
    void OnReviveSkip();
    // Takes the revive's gold and plays on.
    void OnAdReviveGet();
    // Begins again in a new scene.
    void OnFailed();
    // Leaves for the menu.
    void OnExit();

    Ref<Object> contentFailedObj, contentFiledReviveObj, contentFiledReviveRewardObj;
    Ref<Object> tf_contentPayInfo, tf_reviveRewardInfo, tf_rewardContent;
    Ref<Text> tx_failedTitle, tx_lv, tx_revive, tx_reviveValue;
    Ref<Image> im_failed, im_revive;

    FIELDS(contentFailedObj, contentFiledReviveObj, contentFiledReviveRewardObj, tf_contentPayInfo, tf_reviveRewardInfo,
           tf_rewardContent, tx_lv, tx_revive, tx_reviveValue, im_revive, tx_failedTitle, im_failed)
    METHODS(OnAdRevive, OnReviveSkip, OnAdReviveGet, OnFailed, OnExit)

private:
    // In the money theme: sums the life up.
    void ShowLifeEnd();
    // Shows one of the three panels.
    void ShowPanel(const Ref<Object> &panel);
    // Counts down to the video.
    Routine CountDown();
    // The video was watched.
    void OnAdReviveFinished();

    int reviveGold = 0;
    Running countdown;
    // The video was asked for; the offer is settled, one way or the other.
    bool isOnRevive = false, isOnReviveAdFinished = false;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
