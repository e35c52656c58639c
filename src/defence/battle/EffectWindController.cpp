/*
 * Sends a whirlwind from the king towards the camp, one cell at a time, and strikes enemies on the
 * way. Show lays out the points, and DisplayGoal uses them up by calling itself at the end of a
 * move. The strikes run as a separate routine, so the whirlwind moves on while they are still
 * being dealt.
 */
#include "defence/battle/EffectWindController.h"

#include "defence/battle/CampMapsController.h"
#include "defence/battle/EnemysController.h"
#include "defence/battle/KingController.h"
#include "engine/tween.h"
#include "foundation/ui/AudioController.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(EffectWindController, "Defence.EffectWindController");

using Defence::EnemysController;

namespace {
constexpr float SecondsPerCell = 0.5f, Reach = 2, SecondsBetweenStrikes = 0.2f;
}

Ref<EffectWindController> EffectWindController::Get() {
    _instance = dynamic_cast<EffectWindController *>(InitBase(_instance, "EffectWindController").Live());
    return _instance;
}

void EffectWindController::Show() {
    const Vec3 king = Defence::KingController::Pos();
    const float way = Defence::CampMapsController::Pos().x - king.x;
    std::vector<Vec3> points;
    // The sign of way gives the direction. King at x 2 and camp at -1.5 give 2, 1, 0, -1; with
    // both in one column only the king's point remains.
    for (float gone = 0; gone <= std::abs(way); ++gone) points.push_back({king.x + std::copysign(gone, way), king.y});
    if (const Ref<AudioController> audio = AudioController::Get()) audio->Play("battle_wind");
    DisplayGoal(Instantiate(windObj), points, SecondsPerCell);
}

void EffectWindController::DisplayGoal(const Ref<Object> &wind, std::vector<Vec3> points, float speed) {
    if (points.empty()) return;
    const Vec3 goal = points.front();
    points.erase(points.begin());
    Tweens::Move(wind, goal, speed).Ease(Ease::Linear).Done([self = Ref(this), wind, points, goal] {
        // Here points has already lost goal, so empty means that the last one is reached. self is
        // a handle, as the controller may be gone when the move ends.
        if (points.empty() || !self) return Destroy(wind);
        self->Run(self->SearchEnemy(goal, Reach));
        self->DisplayGoal(wind, points, SecondsPerCell);
    });
}

Routine EffectWindController::SearchEnemy(Vec3 point, float distance) {
    const std::vector<Ref<BaseBlock>> enemies = EnemysController::GetClosestEnemys(point, distance);
    for (const Ref<BaseBlock> &enemy : enemies) {
        // The list was made before the waits, and an enemy may be gone when its turn comes.
        if (!enemy) continue;
        Strike(enemy);
        co_await SecondsBetweenStrikes;
    }
}

void EffectWindController::SearchClosestEnemys(Vec3 point, float distance) {
    for (const Ref<BaseBlock> &enemy : EnemysController::GetClosestEnemys(point, distance)) Strike(enemy);
}

}  // namespace Orvane::Game::Lumbrell
