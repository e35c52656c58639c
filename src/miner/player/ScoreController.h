// Score, depth and level on the screen; at the end of a level the score becomes health.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Miner {

class ScoreController : public SceneSingleton<ScoreController> {
public:
    Ref<Text> scoreText, progressText;
    // The label that counts down and flies to the health.
    Ref<Object> tf_ScoreEffect;
    Ref<Text> tx_scoreEffectText;
    int previousScore = 0;

    // Shows the stored score.
    void FirstFrame() override;
    // Shows the miner's depth.
    void PhysicsStep() override;

    // Counts up, or down at once, to the present score.
    void showScore();
    // Turns the score of a passed level into health, before the player's eyes.
    void DisplayScoreEffectText(int level);
    // Static, as it also works in a scene without a score.
    static void SetLevel();

    FIELDS(scoreText, progressText, tf_ScoreEffect, tx_scoreEffectText)

private:
    // Raises the shown score by a step in each frame.
    Routine CountUp();
    // Lets the score shrink to the health that it gives.
    Routine CountDown(float score, float gain);
    // Sends the number to the heart, where it heals.
    void FlyToHealth(int gain);

    Running counting;
};

}  // namespace Orvane::Game::Lumbrell::Miner
