// The fixture of tests that play in the battle scene: level 1 with Guan Yu, begun and running.
#pragma once

#include "engine/game.h"
#include "hero/battle/GameController.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"
#include "hero/monsters/MonstersController.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;
using namespace Orvane::Game::Lumbrell::Hero;

class BattleTest : public SceneTest {
protected:
    void SetUp() override { Begin(1); }

    // Begins a run of a level, as the table has it. No waves come until a test enables MonstersController.
    static void Begin(int lv) {
        ASSERT_TRUE(HeroLevel::Init(lv));
        Enter("HeroBattlefield");
        MonstersController::Get()->SetEnabled(false);
    }
};
