// The names over fighters.
#include <vector>

#include "defence/script/Stage.h"
#include "defence/units/AttackersController.h"
#include "engine/game.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;
using namespace Defence;

namespace {

// Puts four enemies in one row and reads the alpha of their names, first with all alive and then
// after the first has died.
class Names : public SceneTest {};

TEST_F(Names, OfTwoThatTouchOrRepeatEachOtherTheLaterWaits) {
    RunToEnd(Stage::Enter(2));
    const auto put = [](const Ref<BaseBlock> &enemy, float x) {
        enemy->SetPosition({x, 6});
        return enemy;
    };
    // The robber stands 0.2 from the first villager and touches its name; the second villager
    // repeats it from 3 away. Both wait for the same one, so its death shows both.
    const std::vector<Ref<BaseBlock>> crowd{
        put(AttackersController::GetVillager(), 0), put(AttackersController::GetRobber(), 0.2f),
        put(AttackersController::GetVillager(), 3), put(AttackersController::GetHercules(), -3)};
    const auto shown = [&](size_t index) { return crowd[index]->info->colour.a > 0; };
    RunSeconds(0.5);
    EXPECT_TRUE(shown(0) && shown(3));
    EXPECT_FALSE(shown(1) || shown(2));
    crowd[0]->OnDeath();
    RunSeconds(0.5);
    EXPECT_TRUE(shown(1) && shown(2));
}

}  // namespace
