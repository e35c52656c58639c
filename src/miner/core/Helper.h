// The guide that follows a new miner and teaches the gestures, one after the other.
#pragma once

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell::Miner {

class Helper : public Component {
public:
    int helperControlStep = 0;
    // From the miner to the guide.
    Vec3 v3{0, 0.32f, 0};
    Ref<Object> handObject, arrow, spriteArrow;
    Ref<Sprite> sr;
    Ref<Label> textObject;
    Ref<Object> cicleObject, radar60, radar120, helpClick;

    // Prepares the first row and begins the first lesson.
    void FirstFrame() override;
    // Follows the miner and watches for the gesture that is being taught.
    void Frame() override;

    FIELDS(v3, handObject, arrow, spriteArrow, sr, textObject, cicleObject, radar60, radar120, helpClick)

private:
    // The first blows shall hit plain blocks.
    void ClearDiamonds();
    // Fades the arrow and the hand in.
    void Appear();
    // Turns arrow and hand round for the second swipe.
    void TeachRight();
    // The hand shows a swipe over and over. It may still have to appear.
    void MoveHand(float x);
    // Shows where to tap, and which way that is.
    void PointAt(Vec3 place, const Ref<Object> &radar, float angle);
    // The lesson was learnt: praise, and the next one.
    void Advance(int praise);

    // A frame of each lesson: when its gesture was made, the next one is set up.
    void AwaitSwipeLeft();
    void PraiseSwipeLeft();
    void AwaitSwipeRight();
    void AwaitTapUp();
    void AwaitTapLeft();
    void AwaitTapDown();
};

}  // namespace Orvane::Game::Lumbrell::Miner
