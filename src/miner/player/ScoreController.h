// Score, depth and level on the screen; at the end of a level the score becomes health.
#pragma once

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Miner {

class ScoreController : public Component {
public:
    static Ref<ScoreController> Instance() { return instance; }

    Ref<Text> scoreText, progressText;
    // The label that counts down and flies to the health.
    Ref<Object> tf_ScoreEffect;
    Ref<Text> tx_scoreEffectText;
    int previousScore = 0;

    void Created() override { instance = this; }
    void FirstFrame() override;
    void PhysicsStep() override;

    // Counts up, or down at once, to the present score.
    void showScore();
    void DisplayScoreEffectText(int level);
    // Static, as it also works in a scene without a score.
    static void SetLevel();

    FIELDS(scoreText, progressText, tf_ScoreEffect, tx_scoreEffectText)

private:
    Routine CountUp();
    Routine CountDown(float score, float gain);
    void FlyToHealth(int gain);

    static inline Ref<ScoreController> instance;
    Running counting;
};

}  // namespace Orvane::Game::Lumbrell::Miner
