// How the battle answers the board and the folders below it.
#include "app/start/LoginController.h"
#include "defence/battle/CampMapsController.h"
#include "defence/battle/EnemysController.h"
#include "defence/battle/GameController.h"
#include "defence/battle/KungfuController.h"
#include "defence/battle/RewardsInfoController.h"
#include "defence/battle/SkillsController.h"
#include "defence/board/BoardMode.h"
#include "defence/units/BaseEnemy.h"
#include "defence/units/SoliderController.h"
#include "foundation/ModeHooks.h"

namespace Orvane::Game::Lumbrell {

using Defence::EnemysController;

// More than a question: asking also sets the current city and level for the battle to come.
FILL(LoginController::hasDefenceLevel, Defence::GameController::ChooseCityLevel);

// ---- The shared effects
FILL(ModeHooks::soundStarted, [] { Defence::BaseEnemy::isFighting = false; });
// Hands out a copy, so the caller can hurt enemies while deaths shorten the live list.
FILL(ModeHooks::allEnemies, [] {
    const EnemysController::Enemies &all = EnemysController::GetAllEnemys();
    return std::vector<Ref<Component>>(all.begin(), all.end());
});
// Takes plain components, such as allEnemies gives out, hence the lookup of BaseBlock.
FILL(ModeHooks::hurtByWeather,
     [](const Ref<Component> &enemy, float damage) { enemy->Get<BaseBlock>()->GetHurt(damage, BlockPropType::Empty); });
// The camp is hit wherever the bomb lands. Near the place each attacker takes the full atk, not a
// share: one at 0.9 is hurt, one at exactly 1 is not.
FILL(ModeHooks::characterBombLanded, [](Vec3 place, float atk) {
    if (const auto camp = Defence::CampMapsController::Get()) camp->GetHurt(atk, BlockPropType::Character);
    for (const Ref<BaseBlock> &enemy : EnemysController::GetClosestEnemys(place, 1))
        enemy->GetHurt(atk, BlockPropType::Character);
});

// ---- The board
FILL(boardHooks.grantAbility, [](BlockPropType ability, int idiomId, const std::string &word, Vec3 place) {
    SkillsController::Show(ability, idiomId, word, place);
});
FILL(boardHooks.showGold,
     [](Vec3 place, float gold, int coins) { RewardsInfoController::Display(place, gold, coins); });
FILL(boardHooks.activateKungfu, Defence::KungfuController::Activation);
FILL(boardHooks.createSoldier, [](const Ref<Character> &tile) { Defence::SoliderController::SoliderCreate(tile, 1); });
// EnemysDeath would also call OnDeath; here the farmer only stops being a target.
FILL(boardHooks.farmerDied, EnemysController::EnemysRemove);

}  // namespace Orvane::Game::Lumbrell
