/*
 * Drives the blocks that are on their way down. A block enters through push, trembles, sinks a
 * step a frame and leaves the list once it is near its target height. Frame first moves the whole
 * list, then settles what has landed, and only then looks for groups to break, so that groups are
 * judged by settled places.
 */
#include "miner/core/Moving.h"

#include <algorithm>
#include <cmath>

#include "engine/physics.h"
#include "miner/core/GameController.h"
#include "miner/core/Layers.h"
#include "miner/ui/AudioManager.h"
#include "miner/ui/UIAction.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(Moving, "Miner.Moving");

namespace {

constexpr float Step = 0.04f, HalfCell = 0.32f;
// Frames in which a block only trembles: the warning for whoever stands below.
constexpr int Trembles = 60;
// So many of a colour break when they come to rest together.
constexpr size_t BreakingGroup = 4;
constexpr uint32_t Ground = Physics::Mask({Layers::Blocks, Layers::Finds});

// Whether something right below keeps a block from sinking.
bool IsHeld(const Block &block) {
    return bool(Physics::Ray(block.Position().xy() - Vec2{0, HalfCell}, {0, -1}, 0.032f, Ground, block.object));
}

// One frame of a fall. Says whether the block has arrived.
bool Sink(Block &block) {
    ++block.updateCount;
    // The window is 0.04 wide, as much as one Step, so a sinking block meets it instead of jumping
    // across.
    if (std::abs(block.Position().y - block.MovingPosition) <= 0.02f) return true;
    if (block.updateCount == Trembles) block.object->SetParent({});
    // Sinking starts above count 60; a held block stays in the list and tries again in the next
    // frame.
    if (block.updateCount > Trembles && !IsHeld(block)) block.object->Translate({0, -Step});
    return false;
}

}  // namespace

void Moving::push(const Ref<Block> &block, int y) {
    if (!block) return;
    block->resetPos(y, true);
    // A second entry would make the block sink twice in a frame.
    if (std::find(dicMovingObject.begin(), dicMovingObject.end(), block) == dicMovingObject.end())
        dicMovingObject.push_back(block);
}

void Moving::Clean(const Ref<Block> &block) {
    if (instance) std::erase(instance->dicMovingObject, block);
}

void Moving::Frame() {
    if (GameController::Status() == GameStatus::Pause) return;
    std::erase_if(dicMovingObject, [](const Ref<Block> &block) { return !block; });
    std::vector<Ref<Block>> landed;
    for (const Ref<Block> &block : dicMovingObject)
        if (Sink(*block)) landed.push_back(block);
    for (const Ref<Block> &block : landed) block->adjustPosition();
    for (const Ref<Block> &block : landed) {
        // A block that Clean has taken out in the meantime gives 0 here and starts no group.
        if (std::erase(dicMovingObject, block)) Moveing(block);
    }
}

void Moving::Moveing(const Ref<Block> &block) {
    if (!MapsController::IsBlock(block)) return;
    const std::vector<Index> group = MapsController::GetAdjacentBlocks(block->X, block->Y);
    if (group.size() < BreakingGroup) return;
    for (const Index cell : group) {
        const Ref<Block> part = MapsController::At(cell.x, cell.y);
        // A single part more than half a cell from its row's height, say 0.4 against 0.32, puts
        // the whole group off until a later landing.
        if (!part || std::abs(part->Position().y - MapsController::GetPosY(cell.y)) > HalfCell) return;
    }
    AudioManager::Instance()->PlayAudio(AudioManager::AudioType::Collision);
    MapsController::DestroyBlock(group, true, true);
    const Ref<UIAction> praise = UIAction::Instance();
    if (praise) praise->SetFallingNumber(praise->FallingNumber() + int(group.size()));
}

}  // namespace Orvane::Game::Lumbrell::Miner
