// Plays dives into the mine and prints how deep they went: miner_dives [dives] [first seed] [skill 0 to 1].
// The player sees what a person sees, and acts through the same gestures.
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <map>

#include "engine/log.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "engine/world.h"
#include "miner/core/GameController.h"
#include "miner/player/MinerUser.h"
#include "miner/player/Player.h"
#include "miner/player/PlayerController.h"
#include "miner/player/PropsManager.h"
#include "miner/ui/BagController.h"
#include "miner/ui/MinerGameOverController.h"

using namespace Orvane::Game::Lumbrell::Miner;
using Maps = MapsController;

namespace {

struct Dive {
    int level = 1, row = 0, blows = 0, hits = 0;
    double seconds = 0;
    // Health at the end of each level, and the moment.
    std::vector<std::pair<float, double>> levels;
};

// What it costs to clear a cell.
float Blows(int x, int y) {
    const Ref<Block> block = Maps::At(x, y);
    return Maps::IsBlock(block) ? std::max(block->Health, 1.f) : 0;
}

// What a find is worth in blows.
float Worth(BlockType kind) {
    if (kind == BlockType::crystal_Energy_Blue || kind == BlockType::crystal_Energy_Red) return 20;
    if (kind == BlockType::diamond_Gray || kind == BlockType::diamond_Bronze) return 6;
    return kind >= BlockType::diamond_Blue ? 3 : 0;
}

// A beginner looks at what is next to the miner. A practised player reads the rock as far as the screen shows it, and
// keeps crystals for hard places.
class Digger {
public:
    explicit Digger(float skill) : skill(skill) {}

    // One decision.
    void Act() {
        const Ref<Player> player = Player::Instance();
        if (!player->IsPlayable() || player->isMoveing || player->Y < 0) return;
        if (player->health < 45 && Use(BlockType::crystal_Energy_Blue)) return;
        const Index from{player->X, player->Y};
        if (Random::Value() >= skill) return Step(from, Glance(from));
        if (!UseWell(from)) Step(from, Plan(from));
    }

private:
    struct Way {
        float cost = 1e9f;
        int side = 0;
    };

    // The side to go to, or 0 for down, judged by the cells next to the miner.
    int Glance(Index from) const {
        for (const int side : {-1, 1})
            if (Worth(Maps::KindAt(from.x + side, from.y)) > 0) return side;
        int best = 0;
        float least = Blows(from.x, from.y + 1);
        for (const int side : {-1, 1}) {
            const int x = from.x + side;
            const float blows = Blows(x, from.y) + Blows(x, from.y + 1) + 0.5f;
            if (x >= 0 && x < Maps::W && blows < least) least = blows, best = side;
        }
        return best;
    }

    // The same by the cheapest way to a good place among the rows that can be seen.
    int Plan(Index from) const {
        constexpr int Rows = 9;
        std::array<std::array<Way, Maps::W>, Rows> ways;
        ways[0][size_t(from.x)] = {0, 0};
        Way best;
        for (int row = 0; row < Rows; ++row) {
            // Twice there and back spreads the costs along the row.
            for (int pass = 0; pass < 2; ++pass)
                for (int i = 0; i < Maps::W; ++i) {
                    const int x = pass ? Maps::W - 1 - i : i, side = pass ? -1 : 1;
                    Enter(ways, from, {x, row}, {x + side, row}, side);
                }
            for (int x = 0; x < Maps::W; ++x) {
                const Way &way = ways[size_t(row)][size_t(x)];
                const float rest = 0.8f * float(Rows - row) - (row || x != from.x ? Worth(Maps::KindAt(x, from.y + row)) : 0);
                if (way.cost + rest < best.cost) best = {way.cost + rest, way.side};
                if (row + 1 < Rows) Enter(ways, from, {x, row}, {x, row + 1}, 0);
            }
        }
        return best.side;
    }

    // Makes the way to a cell cheaper if it is so by way of another.
    template <class Ways> static void Enter(Ways &ways, Index from, Index by, Index to, int side) {
        if (to.x < 0 || to.x >= Maps::W) return;
        const Way &before = ways[size_t(by.y)][size_t(by.x)];
        const int row = from.y + to.y;
        const bool opened = Blows(to.x, row) == 1 && Maps::KindAt(to.x, row) == Maps::KindAt(by.x, from.y + by.y);
        // What hangs above may come down.
        const float danger = side && Maps::KindAt(to.x, row - 1) != BlockType::empty ? 1.5f : 0;
        const float cost = before.cost + (opened ? 0 : Blows(to.x, row)) + (side ? 0.3f : 0) + danger;
        Way &way = ways[size_t(to.y)][size_t(to.x)];
        const bool first = by == Index{from.x, 0};
        if (cost < way.cost) way = {cost, first ? side : before.side};
    }

    bool UseWell(Index from) {
        float below = 0, stones = 0;
        for (int row = 1; row <= 7; ++row) below += Blows(from.x, from.y + row);
        for (int x = from.x - 2; x <= from.x + 2; ++x)
            for (int row = 1; row <= 6; ++row) stones += Maps::KindAt(x, from.y + row) == BlockType::block_Bronze;
        return (below >= 12 && Use(BlockType::diamond_Gray)) || (stones >= 8 && Use(BlockType::diamond_Bronze)) ||
               (stones >= 6 && Use(BlockType::diamond_Purple));
    }

    void Step(Index from, int side) {
        if (!side) return Tap({0, -1});
        if (Blows(from.x + side, from.y) > 0) return Tap({float(side), 0});
        const Ref<PlayerController> controls = PlayerController::Instance();
        const Swipe swipe = side < 0 ? Swipe::Left : Swipe::Right;
        Pointer finger;
        finger.world = Player::Instance()->Position();
        controls->On_SwipeStart(swipe, finger);
        finger.world.x += float(side);
        controls->On_Swipe(swipe, finger);
    }

    void Tap(Vec2 direction) {
        Pointer finger;
        finger.world = Player::Instance()->Position().xy() + direction;
        PlayerController::Instance()->On_SimpleTap(finger);
    }

    bool Use(BlockType kind) {
        for (const Ref<UIPropsItem> &button : BagController::ListPropsItems)
            if (button && button->type == kind && button->isUsable()) return button->OnClick(), true;
        return false;
    }

    float skill;
};

Dive Play(uint64_t seed, float skill) {
    Random::Seed(seed);
    World::Get().Enter("MinerMain");
    World::Get().Frame();
    const Ref<Player> player = Player::Instance();
    Digger digger(skill);
    Dive dive;
    const double start = Time::Now();
    double next = start + 2;
    float health = player->health;
    while (player->PlayerState != PlayerAnimationState::Died && Time::Now() < start + 1800) {
        const int level = Maps::CurrentLvId();
        if (level > dive.level) dive.levels.emplace_back(player->health, Time::Now() - start), dive.level = level, dive.row = 0;
        dive.row = std::max(dive.row, std::min(player->Y, 99));
        if (Time::Now() >= next) {
            digger.Act();
            next = Time::Now() + Random::Range(0.35f, 0.85f) - 0.2f * skill;
        }
        if (const auto result = MinerGameOverController::Current(); result && result->object->IsActive()) {
            result->OnGetClose();
            next = Time::Now() + 1.5;
        }
        World::Get().Frame();
        if (player->health <= health - 10) ++dive.hits;
        else if (player->health < health) ++dive.blows;
        health = player->health;
    }
    dive.seconds = Time::Now() - start;
    return dive;
}

template <class T> T Share(std::vector<T> values, double share) {
    std::sort(values.begin(), values.end());
    return values[size_t(share * double(values.size() - 1))];
}

}  // namespace

int main(int count, char **arguments) {
    const int dives = count > 1 ? std::atoi(arguments[1]) : 100;
    const uint64_t first = count > 2 ? uint64_t(std::atoll(arguments[2])) : 1;
    const float skill = count > 3 ? float(std::atof(arguments[3])) : 0;
    std::string folder = (std::filesystem::temp_directory_path() / "dives-XXXXXX").string();
    DataFolder::SetPath(mkdtemp(folder.data()));

    std::vector<double> seconds, depth;
    std::map<int, int> reached;
    for (int i = 0; i < dives; ++i) {
        const Dive dive = Play(first + uint64_t(i), skill);
        seconds.push_back(dive.seconds);
        depth.push_back(dive.level + dive.row / 100.0);
        for (int level = 1; level <= dive.level; ++level) ++reached[level];
        std::printf("%4d  level %d row %2d  %4.0f s  %3d blows  %2d hits ", i + int(first), dive.level, dive.row, dive.seconds,
                    dive.blows, dive.hits);
        for (const auto &[health, at] : dive.levels) std::printf("  %.0f/%.0fs", double(health), at);
        std::printf("\n");
        std::fflush(stdout);
    }
    std::printf("seconds: %.0f %.0f %.0f (a tenth, half and nine tenths are shorter)\n", Share(seconds, 0.1), Share(seconds, 0.5),
                Share(seconds, 0.9));
    std::printf("depth:   %.2f %.2f %.2f\n", Share(depth, 0.1), Share(depth, 0.5), Share(depth, 0.9));
    for (const auto &[level, times] : reached) std::printf("level %2d reached by %d of %d\n", level, times, dives);
    std::filesystem::remove_all(DataFolder::Path());
    return Log::Errors() ? 1 : 0;
}
