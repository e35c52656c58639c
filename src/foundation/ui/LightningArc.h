// A jagged line that flickers between two objects and crumbles away.
#pragma once

#include <vector>

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell {

class LightningArc : public Component {
public:
    // Follows both ends. The same one twice, or none at all, ends it at once.
    void Play(const Ref<Object> &start, const Ref<Object> &end);
    void SetStartPos(const Ref<Object> &start) { m_StartPoint = start; }
    void SetEndPos(const Ref<Object> &end) { m_EndPoint = end; }
    // Begins to crumble, from the start to the end.
    void Died();
    // Another half second.
    void Replay();

    // Lays the arc.
    void FirstFrame() override;
    // Follows the ends while it lives, then crumbles.
    void Frame() override;

    Ref<Object> m_StartPoint, m_EndPoint;
    Ref<Line> m_LineRenderer;
    // Length of a segment, and what crumbles away in a second.
    float m_DistancePerSegment = 1, m_DecaySpeed = 1;

    FIELDS(m_StartPoint, m_EndPoint, m_LineRenderer, m_DistancePerSegment, m_DecaySpeed)

private:
    // Lays points evenly from one end to the other.
    void Build();
    // Moves the inner points at random.
    void Jitter();
    // Takes points away, and destroys the arc with the last.
    void Decay();
    // Gives the line the points that are left.
    void Draw();

    std::vector<Vec2> m_LinePositions, m_NoiseLinePositions;
    float m_LastDistanceValue = 0, m_NoiseDistance = 0, m_DecayDistance = 0, lifeTime = 0.5f, sinceJitter = 0;
    int shown = 0;
    bool m_IsDecaying = false, isDeath = false;
};

}  // namespace Orvane::Game::Lumbrell
