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
    std::map<BlockType, int> used;
};

// What it costs to clear a cell.
float Blows(int x, int y) {
    const Ref<Block> block = Maps::At(x, y);
    return Maps::IsBlock(block) ? std::max(block->Health, 1.f) : 0;
}

class Digger {
public:
    explicit Digger(float skill) : skill(skill) {}

    // One decision.
    void Act() {
        const Ref<Player> player = Player::Instance();
        if (!player->IsPlayable() || player->isMoveing) return;
        if (player->health < 45 && Use(BlockType::crystal_Energy_Blue)) return;
        const int x = player->X, y = player->Y;
        if (const int side = Find(x, y)) return Go(x, y, side);
        const int side = Best(x, y);
        if (side) return Go(x, y, side);
        if (Blows(x, y + 1) > 1 && Use(BlockType::diamond_Gray)) return;
        Tap({0, -1});
    }

private:
    // A side on which a crystal or treasure lies close by.
    int Find(int x, int y) const {
        const int reach = skill < 0.5f ? 1 : 3;
        for (int distance = 1; distance <= reach; ++distance)
            for (const int side : {-1, 1})
                if (const BlockType kind = Maps::KindAt(x + side * distance, y); kind >= BlockType::diamond_Blue) return side;
        return 0;
    }

    // The column next to the miner, or his own (0), that leads down for the fewest blows.
    int Best(int x, int y) const {
        const int depth = skill < 0.5f ? 1 : 4;
        const auto cost = [&](int column) {
            float blows = 0;
            for (int row = y + 1; row <= y + depth; ++row) {
                // A group goes with one blow.
                if (row > y + 1 && Maps::KindAt(column, row) == Maps::KindAt(column, row - 1) && Blows(column, row) == 1) continue;
                blows += Blows(column, row);
            }
            return blows;
        };
        int best = 0;
        float least = cost(x);
        for (const int side : {-1, 1}) {
            const int column = x + side;
            if (column < 0 || column >= Maps::W) continue;
            const float blows = cost(column) + Blows(column, y) + 0.5f;
            if (blows < least) least = blows, best = side;
        }
        return best;
    }

    void Go(int x, int y, int side) {
        if (Blows(x + side, y) > 0) return Tap({float(side), 0});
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
            if (button && button->type == kind && button->isUsable()) return button->OnClick(), ++used[kind], true;
        return false;
    }

    float skill;

public:
    std::map<BlockType, int> used;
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
    dive.used = digger.used;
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
