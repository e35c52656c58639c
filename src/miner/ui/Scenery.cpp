/*
 * Moves and shapes the scenery from where the camera, the miner and the blocks are. Most of the
 * work happens in LateFrame, which reads positions and writes pictures, scales and transparency.
 * The strata and the lamp share one measure of depth, counted in rows below the surface. Apart
 * from the beginners' hints, which destroy themselves, the components only change how things look.
 */
#include "miner/ui/Scenery.h"

#include <algorithm>
#include <cmath>

#include "engine/format.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "miner/core/MapsController.h"
#include "miner/player/MinerUser.h"
#include "miner/player/Player.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(Strata, "Miner.Strata");
COMPONENT_NAMED(Lamp, "Miner.Lamp");
COMPONENT_NAMED(Cracks, "Miner.Cracks");
COMPONENT_NAMED(StaysInView, "Miner.StaysInView");
COMPONENT_NAMED(SoftLanding, "Miner.SoftLanding");
COMPONENT_NAMED(ForBeginners, "Miner.ForBeginners");

namespace {

// Rows below the surface, over all levels.
float DepthOf(float height) { return std::max(0.f, -height / MapsController::Cell); }

// Eight pictures take turns: stratum 0 gives strata_1, stratum 7 gives strata_8, and stratum 8
// starts again with strata_1.
std::string Picture(int stratum) {
    constexpr int Count = 8;
    return Format("strata_{0}", stratum % Count + 1);
}

}  // namespace

void Strata::LateFrame() {
    const Ref<Camera> camera = Camera::Main();
    if (!camera || !present || !next) return;
    const float height = camera->Position().y, depth = DepthOf(height) / rows;
    const int stratum = int(depth);
    // The last third of a stratum turns into the next.
    const float turning = Clamp01((depth - float(stratum)) * 3 - 2);
    present->picture = Picture(stratum);
    next->picture = turning > 0 ? Picture(stratum + 1) : "";
    next->colour.a = turning;
    // Pictures repeat after this many units, so the layer never has to go further.
    const float tile = Pictures::Size(present->picture).y / 100 * object->LocalScale().y;
    const Vec3 place = object->LocalPosition();
    // Heights fall below zero on the way down, so the layer climbs against the camera by its share
    // of the way. With a tile of 8 units, a share of 0.5 and the camera at -30, 15 wraps to 7 and
    // the layer sits at 3.
    object->SetLocalPosition({place.x, std::fmod(-height * share, tile) - tile / 2, place.z});
}

// Builds a mesh of five rings with 28 corners each, joined by four bands of triangles. Nothing
// fills the innermost ring, so the light stays clear. The rings must grow outwards: a radius above
// about 3.8 would push the fourth one past the fixed 14.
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
            // The remainder closes the ring: after corner 27 comes corner 0 of the same ring.
            // Adding Sides gives the matching corner one ring further out.
            const int a = ring * Sides + i, b = ring * Sides + (i + 1) % Sides;
            dark->triangles.insert(dark->triangles.end(), {a, b, b + Sides, a, b + Sides, a + Sides});
        }
}

void Lamp::LateFrame() {
    const Ref<Player> player = Player::Instance();
    if (!player) return;
    SetPosition({player->Position().xy() + Vec2{0, 0.2f}, Position().z});
    constexpr float DayRows = 14;
    // Darkness grows evenly over the first 14 rows: with 0.48 it is 0.24 at row 7, and it stays at
    // 0.48 from row 14 on.
    dark->colour.a = darkness * Clamp01(DepthOf(Position().y) / DayRows);
    // The flame is never quite still.
    const float flicker = 1 + 0.012f * std::sin(float(Time::Now()) * 7) + 0.008f * std::sin(float(Time::Now()) * 17);
    object->SetLocalScale({flicker, flicker, 1});
}

void StaysInView::LateFrame() {
    const Ref<Camera> camera = Camera::Main();
    const Ref<Object> above = object->Parent();
    if (!camera || !above) return;
    const Area view = camera->View();
    const Vec3 place = Position();
    // Starts from the parent's x, not its own, so it returns to the parent once there is room. In
    // a view from -3 to 3 with half = 1, a parent at 2.8 leaves it at 2.
    SetPosition({Clamp(above->Position().x, view.left + half, view.right - half), place.y, place.z});
}

void SoftLanding::FirstFrame() {
    // Every stretch is reckoned from this first scale, so stretches never add up.
    whole = object->LocalScale();
    height = Position().y;
}

// Longer and thinner, or with a negative number shorter and wider.
void SoftLanding::Stretch(float by) { object->SetLocalScale({whole.x * (1 - by), whole.y * (1 + by), whole.z}); }

void SoftLanding::LateFrame() {
    const Ref<Player> player = Player::Instance();
    if (!player) return;
    const float sunk = height - Position().y;
    height = Position().y;
    if (sunk > 0.01f && !player->isMoveing) {
        // On the first frame of a fall, a landing that is still springing back is stopped, or it
        // would fight with the stretching.
        if (fallen == 0) Tweens::Kill(object);
        fallen += sunk;
        // The stretch reaches its limit of 0.12 after 0.4 units of falling.
        return Stretch(std::min(fallen * 0.3f, 0.12f));
    }
    // Half a cell is no fall.
    if (fallen > MapsController::Cell / 2) {
        // Squashes him to 1.24 of his width and 0.76 of his height, then springs back to the whole
        // size.
        Stretch(-0.24f);
        Tweens::Scale(object, whole, 0.28f).Ease(Ease::OutBack);
        if (dust) dust->Play();
    } else if (fallen > 0) Stretch(0);
    fallen = 0;
}

void ForBeginners::FirstFrame() {
    if (MinerUser::Data().best_lv > 0) Destroy(object);
}

void ForBeginners::Frame() {
    const Ref<Player> player = Player::Instance();
    // With 12 rows it is still there at row 12 and goes at row 13.
    if (player && player->Y > rows) Destroy(object);
}

void Cracks::Show() {
    const Ref<Block> block = Component::Get<Block>();
    if (!crack || !block) return;
    // Health 5 or more shows no crack, 4 gives crack_1, and 2 or less stays at crack_3.
    const int blows = 5 - ToInt(block->Health);
    crack->picture = blows < 1 ? "" : Format("crack_{0}", std::min(blows, 3));
}

}  // namespace Orvane::Game::Lumbrell::Miner
