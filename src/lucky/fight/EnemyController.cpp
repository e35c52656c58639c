#include "lucky/fight/EnemyController.h"

#include "engine/time.h"
#include "foundation/shots/Volleys.h"
#include "foundation/util/AppConstant.h"
#include "lucky/fight/LuckyPlayerController.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyLevelHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(EnemyController, "Lucky.EnemyController");

void EnemyController::OnSpin() {
    const std::optional<EnemyData> entry = LuckyLevelHelper::CurrentSpinEnemy();
    if (!entry) return;
    for (int left = std::min(entry->num, MostAtOnce); left > 0; --left)
        if (const Ref<BlockEnemy> enemy = GetBlockEnemy(entry->propType)) enemy->SetPosition(GetAroundRandomPosition());
    LuckyPlayerController::SetEnableEnemys(false);
}

Vec2 EnemyController::GetAroundRandomPosition() {
    constexpr float RingWidth = 2;
    const float heading = float(Random::Range(0, 360));
    const float radius = AppConfig::screenX + Random::Range(0.f, RingWidth);
    return Volleys::Towards(LuckyPlayerController::Position(), heading, radius);
}

Ref<BlockEnemy> EnemyController::GetBlockEnemy(PropType kind) {
    switch (kind) {
    case PropType::EnemyA: return Make<BlockEnemy>(Get()->enemyVillagerObj);
    case PropType::EnemyB: return Make<BlockEnemy>(Get()->enemyRobberObj);
    case PropType::EnemyC: return Make<BlockEnemy>(Get()->enemyOrcObj);
    default: return {};
    }
}

void EnemyController::AddSelectedProp(const Ref<BlockEnemy> &enemy) {
    if (enemy) blockEnemyCache.push_back(enemy);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
