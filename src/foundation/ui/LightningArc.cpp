/*
 * Draws an arc between two objects, lets it flicker for half a second and then shortens it until
 * it is gone. While it lives, Frame lays the points anew so that the arc follows its ends; Build
 * leads on to Jitter, and Jitter to Draw. Once it crumbles, it no longer follows them.
 */
#include "foundation/ui/LightningArc.h"

#include <algorithm>

#include "engine/input.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(LightningArc);

void LightningArc::Play(const Ref<Object> &start, const Ref<Object> &end) {
    if (start == end) return Destroy(object);
    m_StartPoint = start;
    m_EndPoint = end;
}

void LightningArc::Died() { isDeath = true; }

void LightningArc::Replay() {
    isDeath = false;
    lifeTime = 0.5f;
}

void LightningArc::FirstFrame() { Build(); }

void LightningArc::Build() {
    SetPosition({});
    // Who was struck may be gone already; the arc then stays where it was.
    if (!m_StartPoint || !m_EndPoint) return;
    const Vec2 start = m_StartPoint->Position(), end = m_EndPoint->Position();
    // Keeps a length of zero or less out of the division and the step below.
    m_DistancePerSegment = std::max(m_DistancePerSegment, 0.01f);
    const float distance = Distance(start, end);
    if (distance <= 0.5f) return;

    const Vec2 step = (start - end).Normalised() * m_DistancePerSegment;
    // A short arc still needs both its ends.
    const int count = std::max(2, int(distance / m_DistancePerSegment));
    m_LinePositions.clear();
    // Points run from the end to the start, and the last gap takes up the remainder: over 4.7 with
    // segments of 1, count is 4, with points at 0, 1 and 2 from the end and then the start itself.
    for (int i = 0; i < count - 1; ++i) m_LinePositions.push_back(end + step * float(i));
    m_LinePositions.push_back(start);
    shown = count;
    // Must be set before Jitter, which calls Build again as long as the two lengths differ.
    m_LastDistanceValue = m_DistancePerSegment;
    m_NoiseDistance = m_DistancePerSegment / 2;
    Jitter();
}

void LightningArc::Jitter() {
    sinceJitter = 0;
    if (m_DistancePerSegment != m_LastDistanceValue) return Build();
    // Noise is added to the straight points each time, so it does not pile up. The first and last
    // point stay on the ends.
    m_NoiseLinePositions = m_LinePositions;
    for (size_t i = 1; i + 1 < m_NoiseLinePositions.size(); ++i) {
        // A point on a ball, seen from the front.
        const float depth = Random::Range(-1.f, 1.f), away = std::sqrt(1 - depth * depth) * m_NoiseDistance;
        // With segments of 1 the noise distance is 0.5, so a depth of 0.6 moves the point by 0.8 *
        // 0.5 = 0.4.
        m_NoiseLinePositions[i] += Turn({away, 0}, Random::Range(0.f, 360.f));
    }
    Draw();
}

void LightningArc::Draw() {
    const auto first = m_NoiseLinePositions.begin();
    m_LineRenderer->points.assign(first, first + std::min<ptrdiff_t>(shown, ptrdiff_t(m_NoiseLinePositions.size())));
}

void LightningArc::Frame() {
    if (!isDeath) {
        if (Input::KeyPressed("space")) {
            m_DecayDistance = 0;
            m_IsDecaying = true;
        } else if (Input::KeyPressed("r")) {
            m_IsDecaying = false;
            Build();
        } else if (!m_IsDecaying) {
            Build();
        }
        lifeTime -= Time::Delta();
        if (lifeTime <= 0) Died();
    }
    // An arc whose time has just run out goes straight on to crumble.
    if (!isDeath && !m_IsDecaying) return;
    sinceJitter += Time::Delta();
    if (sinceJitter >= 0.03f) Jitter();
    Decay();
}

void LightningArc::Decay() {
    m_DecayDistance += Time::Delta() * m_DecaySpeed;
    const int count = int(m_LinePositions.size());
    // Points go from the back of the list, where the start lies: of 4 points, 2.5 decayed with
    // segments of 1 leaves 2. An arc that was never laid has none and is destroyed at once.
    shown = count - std::clamp(int(m_DecayDistance / m_DistancePerSegment), 0, count);
    if (shown == 0) Destroy(object);
    else Draw();
}

}  // namespace Orvane::Game::Lumbrell
