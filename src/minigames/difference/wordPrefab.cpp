/*
 * Shows one text of the grid and judges the tap on it. ShowWord settles whether the cell is the
 * answer, Disguise then turns only its text, and a tap passes the verdict to GameController as the
 * new status. The right cell is revealed first.
 */
#include "minigames/difference/wordPrefab.h"

#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/ui/AudioController.h"
#include "minigames/difference/GameController.h"

namespace Orvane::Game::Lumbrell::Difference {

COMPONENT_NAMED(wordPrefab, "Difference.wordPrefab");

void wordPrefab::ShowWord(const std::string &word, bool isOdd) {
    wordText->text = word;
    isAnswer = isOdd;
}

void wordPrefab::Disguise(DifferenceActionType action) {
    constexpr float MostTilt = 25, FullTurn = 360, TurnSeconds = 12;
    if (action == DifferenceActionType::RotationOffset)
        wordText->object->SetLocalAngle(Random::Range(-MostTilt, MostTilt));
    if (action != DifferenceActionType::Rotate) return;
    wordText->object->SetLocalAngle(Random::Range(0.f, FullTurn));
    // A relative full turn ends at the angle it began with, so the endless loop shows no jump; the
    // speed is 30 degrees a second.
    Tweens::LocalRotate(wordText->object, -FullTurn, TurnSeconds).Relative().Ease(Ease::Linear).Loops(-1);
}

void wordPrefab::OnClick() {
    // Once the round is decided, further taps must not change its result.
    if (Puzzles::IsOver(GameController::Status())) return;
    AudioController::PlayButton();
    if (isAnswer) Reveal();
    GameController::SetStatus(isAnswer ? GameStatus::GameoverSuccessed : GameStatus::GameoverFailed);
}

void wordPrefab::Reveal() {
    constexpr float RevealedScale = 1.3f, Seconds = 0.3f;
    // The endless turn has to stop first, or it would go on changing the angle set below.
    Tweens::Kill(wordText->object);
    wordText->object->SetLocalAngle(0);
    wordText->colour = Palette::LightPaper;
    Get<Image>()->picture = "tile_red";
    // At 1.3 a cell 100 wide reaches 65 from its middle, past its neighbour's edge at 60, so its
    // order among the siblings matters.
    object->SetLastSibling();
    Tweens::Scale(object, RevealedScale, Seconds).Ease(Ease::OutBack);
}

}  // namespace Orvane::Game::Lumbrell::Difference
