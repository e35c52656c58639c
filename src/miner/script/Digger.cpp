#include "miner/script/Digger.h"

#include <algorithm>
#include <array>
#include <limits>
#include <stdexcept>

#include "engine/game.h"
#include "engine/hand.h"
#include "engine/time.h"
#include "miner/core/MapsController.h"
#include "miner/player/Player.h"
#include "miner/ui/BagController.h"
#include "miner/ui/MinerGameOverController.h"

namespace Orvane::Game::Lumbrell::Miner {

using Maps = MapsController;

namespace {

// Below this an energy crystal is used.
constexpr float LowHealth = 45;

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

// ---- Which way: a side, or 0 for down

// Judged by the cells next to the miner.
int Glance(Index from) {
    for (const int side : {-1, 1})
        if (Worth(Maps::KindAt(from.x + side, from.y)) > 0) return side;
    int best = 0;
    float least = Blows(from.x, from.y + 1);
    for (const int side : {-1, 1}) {
        const int x = from.x + side;
        const float blows = Blows(x, from.y) + Blows(x, from.y + 1) + 0.5f;
        if (x < 0 || x >= Maps::W || blows >= least) continue;
        least = blows;
        best = side;
    }
    return best;
}

constexpr int Rows = 9;

struct Way {
    float cost = 1e9f;
    // The first step on it.
    int side = 0;
};

// The cheapest ways to the cells that can be seen, by rows below the miner.
struct Ways {
    Index from;
    std::array<std::array<Way, Maps::W>, Rows> cells{};

    Way &At(Index cell) { return cells[size_t(cell.y)][size_t(cell.x)]; }

    // Makes the way to a cell cheaper if it is so by way of another.
    void Enter(Index by, Index to) {
        if (to.x < 0 || to.x >= Maps::W || to.y >= Rows) return;
        const int row = from.y + to.y, side = to.x - by.x;
        const bool opened = Blows(to.x, row) == 1 && Maps::KindAt(to.x, row) == Maps::KindAt(by.x, from.y + by.y);
        // What hangs above may come down.
        const float danger = side && Maps::KindAt(to.x, row - 1) != BlockType::empty ? 1.5f : 0;
        const float cost = At(by).cost + (opened ? 0 : Blows(to.x, row)) + (side ? 0.3f : 0) + danger;
        if (cost < At(to).cost) At(to) = {cost, by == Index{from.x, 0} ? side : At(by).side};
    }
};

// Judged by the way to the best place among the rows that can be seen.
int Plan(Index from) {
    Ways ways{from};
    ways.At({from.x, 0}) = {0, 0};
    Way best;
    for (int row = 0; row < Rows; ++row) {
        for (int x = 0; x < Maps::W; ++x) ways.Enter({x, row}, {x + 1, row});
        for (int x = Maps::W - 1; x >= 0; --x) ways.Enter({x, row}, {x - 1, row});
        for (int x = 0; x < Maps::W; ++x) {
            const Way way = ways.At({x, row});
            const bool here = row == 0 && x == from.x;
            const float rest = 0.8f * float(Rows - row) - (here ? 0 : Worth(Maps::KindAt(x, from.y + row)));
            if (way.cost + rest < best.cost) best = {way.cost + rest, way.side};
            ways.Enter({x, row}, {x, row + 1});
        }
    }
    return best.side;
}

// ---- Which crystal: its button, or nothing

// The button of a kind, while it is on the bar and not used up.
Ref<UIPropsItem> ButtonOf(BlockType kind) {
    for (const Ref<UIPropsItem> &button : BagController::ListPropsItems)
        if (button && button->type == kind && button->isUsable() && button->object->IsActive()) return button;
    return {};
}

// A crystal where it saves many blows.
Ref<UIPropsItem> CrystalFor(Index from) {
    float below = 0;
    int stones = 0;
    for (int row = from.y + 1; row <= from.y + 7; ++row) below += Blows(from.x, row);
    for (int x = from.x - 2; x <= from.x + 2; ++x)
        for (int row = from.y + 1; row <= from.y + 6; ++row) stones += Maps::KindAt(x, row) == BlockType::block_Bronze;
    Ref<UIPropsItem> button;
    if (below >= 12) button = ButtonOf(BlockType::diamond_Gray);
    if (!button && stones >= 8) button = ButtonOf(BlockType::diamond_Bronze);
    if (!button && stones >= 6) button = ButtonOf(BlockType::diamond_Purple);
    return button;
}

// ---- Hands

// Taps an element of the interface where it is now; whatever covers it gets the tap.
Routine Press(const Ref<Object> &element) {
    return Hand::Tap(Camera::WorldToScreen(Camera::CanvasToWorld(element->Position())));
}

// Strikes down or to a side, or walks there with a short swipe when nothing is in the way.
Routine Step(Index from, int side) {
    const Vec2 miner = Player::Instance()->Position();
    const Vec2 next = miner + (side ? Vec2{float(side), 0} : Vec2{0, -1}) * Maps::Cell;
    constexpr float SwipeSeconds = 0.05f;
    if (side && Blows(from.x + side, from.y) == 0) return Hand::DragWorld(miner, next, SwipeSeconds);
    return Hand::TapWorld(next);
}

// The button that takes a level's reward, while that is on show.
Ref<Object> CollectButton() {
    const Ref<MinerGameOverController> result = MinerGameOverController::Current();
    return result && result->contentSuccessObj->IsActive() ? result->contentSuccessObj->Child("collect")
                                                           : Ref<Object>();
}

// "dig until level 3" or "dig until dead": plays on, and takes each level's reward.
Routine Dig(std::vector<std::string> words) {
    const bool toDeath = words.size() == 2 && words[1] == "dead";
    const bool toLevel = words.size() == 3 && words[1] == "level";
    if (!toDeath && !toLevel) throw std::runtime_error("dig until level N, or until dead");
    const int level = toDeath ? std::numeric_limits<int>::max() : std::stoi(words[2]);
    constexpr double LongestDive = 1800;
    const double end = Time::Now() + LongestDive;
    const Digger beginner(0);
    while (Maps::CurrentLvId() < level) {
        const Ref<Player> player = Player::Instance();
        if (!player || Time::Now() > end) throw std::runtime_error("nobody digs here");
        if (player->PlayerState == PlayerAnimationState::Died) {
            if (toDeath) co_return;
            throw std::runtime_error("the miner died on level " + std::to_string(Maps::CurrentLvId()));
        }
        co_await beginner.Act();
        co_await 0.5f;
    }
}

const ScriptRoutineEntry dig("dig", Dig);

}  // namespace

Routine Digger::Act() const {
    if (const Ref<Object> collect = CollectButton()) {
        co_await Press(collect);
        co_return;
    }
    const Ref<Player> player = Player::Instance();
    if (!player->IsPlayable() || player->isMoveing || player->Y < 0) co_return;
    const Index from = player->getPlayerPosition();
    const bool thinks = Random::Value() < skill;
    Ref<UIPropsItem> crystal;
    if (player->health < LowHealth) crystal = ButtonOf(BlockType::crystal_Energy_Blue);
    if (!crystal && thinks) crystal = CrystalFor(from);
    if (crystal) co_await Press(crystal->object);
    else co_await Step(from, thinks ? Plan(from) : Glance(from));
}

}  // namespace Orvane::Game::Lumbrell::Miner
