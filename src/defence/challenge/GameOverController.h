// The result of an attempt: it books it, and pays its reward into the treasury.
#pragma once

#include "defence/board/ResultDialog.h"

namespace Orvane::Game::Lumbrell::Challenge {

class GameOverController : public Dialog<GameOverController, ResultDialog> {
public:
    static constexpr std::string_view Template = "ChallengeGameOverController";

    // Takes the reward two to nine times, for a video.
    void OnAd();
    // Takes the multiplied reward once the video has ended.
    void OnAdFinished();
    // Starts the empire anew if it has no land left.
    void OnFailed();
    // Plays the record's level: the next one after a success.
    void OnReplay();

    Ref<Text> tx_idiomInfoSuccessed, tx_idiomInfoFailed, tx_lv, tx_rewardGold, tx_rewardAreas;
    Ref<Text> tx_takeLandValue, tx_takeFoodValue, tx_takeGoldValue, tx_mainTip;
    // The reward, without the gold for passing the level.
    int gold = 0, area = 0, food = 0;

    MORE_FIELDS(ResultDialog, tx_idiomInfoSuccessed, tx_idiomInfoFailed, tx_lv, tx_rewardGold, tx_rewardAreas,
                tx_takeLandValue, tx_takeFoodValue, tx_takeGoldValue, tx_mainTip)
    MORE_METHODS(ResultDialog, OnAd, OnAdFinished, OnFailed, OnReplay)

protected:
    // ---- What a result asks
    void Display() override;
    Defence::Spoils Reward() const override;
    void DisplayMain(bool isAd) override;

private:
    // Works out the reward of a success and closes the court's task.
    void DisplaySuccess();
    // Shows a failure.
    void DisplayFailed();
};

}  // namespace Orvane::Game::Lumbrell::Challenge
