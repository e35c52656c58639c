/*
 * Keeps the score, depth and level texts current and turns a finished level's score into health.
 * Score changes are counted up from previousScore, which holds what the count last showed. The end
 * of a level runs as a chain in which each step starts the next: the label moves, counts down,
 * flies to the health and heals there.
 */
#include "miner/player/ScoreController.h"

#include <algorithm>

#include "engine/draw.h"
#include "engine/format.h"
#include "engine/tween.h"
#include "miner/core/MapsController.h"
#include "miner/player/MinerUser.h"
#include "miner/player/Player.h"
#include "miner/ui/AudioManager.h"
#include "miner/ui/UIController.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(ScoreController, "Miner.ScoreController");

namespace {

// Shows a number in a text that the scene may lack.
void Write(const Ref<Text> &text, int number) {
    if (text) text->text = Format("{0}", number);
}

}  // namespace

void ScoreController::FirstFrame() {
    if (!scoreText) return;
    previousScore = ToInt(MinerUser::getScore());
    Write(scoreText, previousScore);
}

void ScoreController::PhysicsStep() {
    const Ref<Player> player = Player::Instance();
    // Rows above the ground have a negative Y and show as 0/100.
    if (progressText && player) progressText->text = Format("{0}/100", std::max(player->Y, 0));
}

void ScoreController::SetLevel() {
    const Ref<Object> caption = FindTagged("levelText");
    if (!caption) return;
    if (const Ref<Text> text = caption->Get<Text>()) text->text = Format("{0}", MapsController::CurrentLvId());
    if (const Ref<Label> label = caption->Get<Label>()) label->text = Format("{0}", MapsController::CurrentLvId());
}

void ScoreController::showScore() {
    counting.Stop();
    // The old count is stopped first, or two routines would write the same text in turn.
    counting = Run(CountUp());
}

Routine ScoreController::CountUp() {
    const int target = ToInt(MinerUser::getScore());
    const int step = target < 101 ? 10 : 50;
    for (int shown = previousScore; shown < target; shown += step) {
        // Stored in each frame, so that a count cut short by a new one goes on from the number on
        // show. A target below it skips the loop and is written at once.
        previousScore = shown;
        Write(scoreText, shown);
        co_await NextFrame();
    }
    previousScore = target;
    Write(scoreText, target);
}

void ScoreController::DisplayScoreEffectText(int level) {
    if (!tf_ScoreEffect || !MinerUser::HasData()) return;
    const float score = MinerUser::getScore();
    // A score of 4000 gives 2 health on level 1 and 4 on the others. It is worked out before the
    // reset below.
    const float gain = score / (level == 1 ? 2000 : 1000);
    MinerUser::resetScore();
    Write(scoreText, 0);
    Write(tx_scoreEffectText, ToInt(score));
    Tweens::LocalMove(tf_ScoreEffect, {0, -300, -1}, 0.5f).Done([this, score, gain] { Run(CountDown(score, gain)); });
}

Routine ScoreController::CountDown(float score, float gain) {
    AudioManager::Instance()->PlayAudioScoreCount();
    const bool large = score > 1000 && score != 10000;
    // From 5000 it takes five frames in steps of 1000, from 600 thirty frames in steps of 20. A
    // score of 0 never enters the loop, so its step of 0 does no harm.
    const float step = large ? 1000 : score / 30;
    for (float shown = score; shown > gain; shown -= step) {
        Write(tx_scoreEffectText, ToInt(shown));
        co_await NextFrame();
    }
    Write(scoreText, 0);
    Write(tx_scoreEffectText, ToInt(gain));
    FlyToHealth(ToInt(gain));
}

void ScoreController::FlyToHealth(int gain) {
    const Vec2 health = UIController::GetHpPos();
    Tweens::Move(tf_ScoreEffect, {health, tf_ScoreEffect->Position().z}, 1).Done([this, gain] {
        // The label is emptied and put back for the next level, and the health is given only on
        // arrival.
        if (tx_scoreEffectText) tx_scoreEffectText->text.clear();
        tf_ScoreEffect->SetLocalPosition({0, -18, -1});
        if (const Ref<Player> player = Player::Instance()) player->takeEnergy(gain);
    });
}

}  // namespace Orvane::Game::Lumbrell::Miner
