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

    void FirstFrame() override;
    void Frame() override;

    FIELDS(v3, handObject, arrow, spriteArrow, sr, textObject, cicleObject, radar60, radar120, helpClick)

private:
    void ClearDiamonds();
    void Appear();
    void TeachRight();
    void MoveHand(float x);
    void PointAt(Vec3 place, const Ref<Object> &radar, float angle);
    void Advance(int praise);
};

}  // namespace Orvane::Game::Lumbrell::Miner
