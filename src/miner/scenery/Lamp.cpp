/*
 * Builds a mesh of rings once, clear at the light's edge and opaque far out, then moves it with
 * the miner in each late frame. Depth changes only the mesh's overall alpha, so the corners are
 * never rebuilt.
 */
#include "miner/scenery/Lamp.h"

#include <cmath>

#include "engine/time.h"
#include "miner/core/MapsController.h"
#include "miner/player/Player.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(Lamp, "Miner.Lamp");

void Lamp::FirstFrame() {
    constexpr int Sides = 28;
    struct Ring {
        float reach, alpha;
    };
    // From the edge of the light to beyond the screen.
    const Ring rings[] = {{radius, 0}, {radius * 1.7f, 0.45f}, {radius * 2.6f, 0.85f}, {radius * 3.6f, 1}, {14, 1}};
    dark->Clear();
    for (const Ring &ring : rings)
        for (int i = 0; i < Sides; ++i) {
            const Vec2 direction = Turn({1, 0}, 360.f * float(i) / Sides);
            dark->corners.push_back({direction * ring.reach, Palette::White.WithAlpha(ring.alpha)});
        }
    for (int ring = 0; ring + 1 < int(std::size(rings)); ++ring)
        for (int i = 0; i < Sides; ++i) {
            const int a = ring * Sides + i, b = ring * Sides + (i + 1) % Sides;
            // Two triangles fill the gap between neighbouring rings. The modulo closes the circle:
            // in ring 0 the last side joins corners 27 and 0 to 55 and 28.
            dark->triangles.insert(dark->triangles.end(), {a, b, b + Sides, a, b + Sides, a + Sides});
        }
}

void Lamp::LateFrame() {
    const Ref<Player> player = Player::Instance();
    if (!player) return;
    SetPosition({player->Position().xy() + Vec2{0, 0.2f}, Position().z});
    constexpr float DayRows = 14;
    // Full darkness comes at a depth of 14; at 7 the default 0.48 is halved to 0.24.
    dark->colour.a = darkness * Clamp01(MapsController::DepthOf(Position().y) / DayRows);
    // The flame is never quite still.
    const float flicker = 1 + 0.012f * std::sin(float(Time::Now()) * 7) + 0.008f * std::sin(float(Time::Now()) * 17);
    object->SetLocalScale({flicker, flicker, 1});
}

}  // namespace Orvane::Game::Lumbrell::Miner
