// The same seed gives the same battle, whatever the process has played before.
#include <algorithm>
#include <string>
#include <vector>

#include "defence/CourtLink.h"
#include "defence/battle/EnemysController.h"
#include "defence/battle/KingController.h"
#include "defence/script/Defender.h"
#include "empire/Db.h"
#include "empire/army/DefenseLevel.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/time.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;
using namespace Defence;

namespace {

class Repeat : public SceneTest {
protected:
    // How the battle stands. The random number tells whether as many were drawn.
    static std::string Moment() {
        float health = 0;
        for (const Ref<BaseBlock> &enemy : EnemysController::GetAllEnemys()) health += enemy->hp;
        return Format("gold {0}, king {1}, enemies {2}, random {3}", DefenseLevel::Gold(), KingController::Get()->hp,
                      health, Random::Range(0, 1000000));
    }

    // Plays the first frames of a level, and gives a line for each. The level's row is put back afterwards.
    static std::vector<std::string> Fight(int level, size_t frames) {
        // The last battle would go on for a frame, and draw from the new seed.
        Enter("Login");
        const DefenseLevel row = DefenseLevel::GetLevel(level).value();
        Random::Seed(1);
        Defender::Equip(level);
        EnterLevel(level);
        RunFrames(6);
        Defender defender(2, true);
        Routine play = defender.Play();
        std::vector<std::string> moments;
        while (moments.size() < frames && play.Step()) {
            RunFrames(1);
            moments.push_back(Moment());
        }
        DefenseLevel::Reset();
        Db().Update(row);
        return moments;
    }
};

TEST_F(Repeat, ABattleDoesNotDependOnTheOnesBeforeIt) {
    constexpr int Level = 63;
    constexpr size_t Frames = 1800, PhysicsPhases = 6;
    const std::vector<std::string> first = Fight(Level, Frames);
    ASSERT_EQ(first.size(), Frames);
    // Each round begins at another time, and at another place between two physics steps.
    for (size_t round = 1; round < PhysicsPhases; round += 2) {
        Fight(Level - int(round), 1200 + round);
        const std::vector<std::string> again = Fight(Level, Frames);
        ASSERT_EQ(again.size(), Frames);
        const auto [one, other] = std::ranges::mismatch(first, again);
        ASSERT_TRUE(one == first.end()) << "frame " << one - first.begin() << ": " << *one << " / " << *other;
    }
}

}  // namespace
