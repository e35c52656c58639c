/*
 * Makes the objects of the mine from prefab paths: blocks, ground, tips, effects on the player and
 * the camera, and the burst of a breaking block. Kinds are looked up in small tables and switches,
 * which have a fallback for kinds not listed. Five kinds of block have a queue, and Take reuses a
 * waiting one before it lets getBlock make another. Bursts are kept in rings, one for each effect,
 * that grow to a limit and are then replayed in turn.
 */
#include "miner/ui/LoadResource.h"

#include <map>

#include "engine/draw.h"
#include "engine/physics.h"
#include "engine/time.h"
#include "miner/player/Player.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(LoadResource, "Miner.LoadResource");

namespace {

using enum BlockType;

struct Template {
    BlockType kind;
    std::string_view path;
};

constexpr Template Blocks[] = {
    {block_Blue, "Prefab/_block/blockBlue"},
    {block_Green, "Prefab/_block/blockGreen"},
    {block_Purple, "Prefab/_block/blockBronze"},
    {block_Red, "Prefab/_block/blockRed"},
    {block_Yellow, "Prefab/_block/blockYellow"},
    {block_Bronze, "Prefab/_block/blockBronze"},
    {diamond_Blue, "Prefab/_block/diamond_blue"},
    {diamond_Green, "Prefab/_block/diamond_green"},
    {diamond_Purple, "Prefab/_block/diamond_purple"},
    {diamond_Red, "Prefab/_block/diamond_red"},
    {diamond_Yellow, "Prefab/_block/diamond_yellow"},
    {diamond_Black, "Prefab/_block/diamond_black"},
    {diamond_Bronze, "Prefab/_block/diamond_bronze"},
    {diamond_Gray, "Prefab/_block/diamond_gray"},
    {crystal_Energy_Blue, "Prefab/_block/crystal_energy_blue"},
    {crystal_Energy_Red, "Prefab/_block/crystal_energy_red"},
};

// diamond_Black has no row, so getPopTip returns nothing for it.
constexpr Template PopTips[] = {
    {diamond_Blue, "Prefab/_POP/ui_pop_diamond_blue"},
    {diamond_Green, "Prefab/_POP/ui_pop_diamond_green"},
    {diamond_Purple, "Prefab/_POP/ui_pop_diamond_purple"},
    {diamond_Red, "Prefab/_POP/ui_pop_diamond_red"},
    {diamond_Yellow, "Prefab/_POP/ui_pop_diamond_yellow"},
    {diamond_Bronze, "Prefab/_POP/ui_pop_diamond_brown"},
    {diamond_Gray, "Prefab/_POP/ui_pop_diamond_gray"},
    {crystal_Energy_Blue, "Prefab/_POP/ui_pop_crystal_energy_blue"},
    {crystal_Energy_Red, "Prefab/_POP/ui_pop_crystal_energy_red"},
};

// Blue is left out because loadWaveEffect falls back to WaveBlue.
constexpr Template Waves[] = {
    {block_Green, "Prefab/_PLAYER/WaveGreen"},
    {block_Red, "Prefab/_PLAYER/WaveRed"},
    {block_Yellow, "Prefab/_PLAYER/WaveYellow"},
    {block_Bronze, "Prefab/_PLAYER/WaveBronze"},
};

// The path that belongs to a kind, or another one for all that have none.
template <size_t N> std::string_view PathOf(const Template (&table)[N], BlockType kind, std::string_view otherwise) {
    for (const Template &row : table)
        if (row.kind == kind) return row.path;
    return otherwise;
}

constexpr std::string_view Effects[] = {"Prefab/32_blue", "Prefab/32_green", "Prefab/32_red", "Prefab/32_yellow",
                                        "Prefab/32_purple"};
// The values index both Effects and rings, so their order must match the paths: Red is 2, which is
// Prefab/32_red. NoEffect must not be used as an index.
enum Effect { NoEffect = -1, Blue, Green, Red, Yellow, Purple };
// Purple serves five kinds, more than another effect does, and its ring has this limit instead of
// particCount.
constexpr int PurpleCount = 20;

// Which of the effects a kind breaks with.
Effect EffectOf(BlockType kind) {
    switch (kind) {
    case block_Blue:
    case diamond_Blue:
    case crystal_Energy_Blue: return Blue;
    case block_Green:
    case diamond_Green: return Green;
    case block_Red:
    case diamond_Red:
    case crystal_Energy_Red: return Red;
    case block_Yellow:
    case diamond_Yellow: return Yellow;
    case block_Purple:
    case block_Bronze:
    case block_Ground:
    case diamond_Bronze:
    case diamond_Gray: return Purple;
    default: return NoEffect;
    }
}

// Before all blocks.
constexpr float EffectDepth = -5;

}  // namespace

LoadResource::Queue *LoadResource::QueueOf(BlockType kind) {
    switch (kind) {
    case block_Blue: return &QueenBlockBlue;
    case block_Green: return &QueenBlockGreen;
    case block_Red: return &QueenBlockRed;
    case block_Yellow: return &QueenBlockYellow;
    case block_Bronze: return &QueenBlockBronze;
    default: return nullptr;
    }
}

Ref<Object> LoadResource::Take(BlockType kind) {
    // The kind must be one of the five that have a queue: QueueOf gives null for others.
    Queue &queue = *QueueOf(kind);
    while (!queue.empty()) {
        const Ref<Block> block = queue.front();
        queue.pop_front();
        // A block may have been destroyed while it waited; its entry is dropped and the next one
        // tried.
        if (!block) continue;
        block->SetActive(true);
        if (const Ref<Box> box = block->Get<Box>()) box->SetEnabled(true);
        if (kind == block_Bronze) block->init();
        return block->object;
    }
    // Reached when the queue is empty or held only blocks that are gone.
    return getBlock(kind);
}

Ref<Object> LoadResource::getBlockBronze() {
    // Waiting blocks go first. Only when there are none is a new one drawn, where 0 gives a lock,
    // 1 a key and the rest a plain block.
    if (!QueenBlockBronze.empty()) return Take(block_Bronze);
    switch (Random::Range(0, 30)) {
    case 0: return getPrefab("Prefab/_block/blockBrownLock");
    case 1: return getPrefab("Prefab/_block/blockBrownKey");
    default: return getPrefab("Prefab/_block/blockBronze");
    }
}

Ref<Object> LoadResource::GetRandomBlock() {
    switch (Random::Range(0, 5)) {
    case 0: return getBlockBlue();
    case 1: return getBlockGreen();
    // Through here a random block can also turn out to be a lock or a key.
    case 2: return getBlockBronze();
    case 3: return getBlockRed();
    default: return getBlockYellow();
    }
}

Ref<Object> LoadResource::getBlock(BlockType kind) {
    return getPrefab(PathOf(Blocks, kind, "Prefab/_block/blockBlue"));
}

Ref<Object> LoadResource::getBlockGround(groundlLocation location) {
    switch (location) {
    case groundlLocation::top: return getPrefab("Prefab/_block/blockGroundTop");
    case groundlLocation::bottom: return getPrefab("Prefab/_block/blockGroundBottom");
    default: return getPrefab("Prefab/_block/blockGround");
    }
}

Ref<Object> LoadResource::getPopTip(BlockType kind) {
    const std::string_view path = PathOf(PopTips, kind, "");
    // Callers must expect an empty Ref for a kind without a tip.
    return path.empty() ? Ref<Object>() : getPrefab(path);
}

Ref<Object> LoadResource::getSoul() {
    const Ref<Object> soul = getPrefab("Prefab/_PLAYER/Soul");
    // It goes by itself after 10 seconds, so a caller must not count on it for longer.
    Destroy(soul, 10);
    return soul;
}

Ref<Object> LoadResource::getEnchant(bool immediately) {
    const Ref<Object> enchant = getPrefab(immediately ? "Prefab/_PLAYER/EnchantRed" : "Prefab/_PLAYER/EnchantBlue");
    const Ref<Player> player = Player::Instance();
    // Without a player it is returned as it was made, with no parent set here.
    if (!enchant || !player) return enchant;
    enchant->SetParent(player->object, false);
    enchant->SetLocalPosition({0, 0, 5});
    return enchant;
}

Ref<Object> LoadResource::loadWaveEffect(BlockType kind) {
    const Ref<Object> wave = getPrefab(PathOf(Waves, kind, "Prefab/_PLAYER/WaveBlue"));
    const Ref<Camera> camera = Camera::Main();
    if (!wave || !camera) return wave;
    // As a child of the camera the wave keeps its place in the view while the camera moves.
    wave->SetParent(camera->object, false);
    wave->SetLocalPosition({0, 0, 5});
    return wave;
}

void LoadResource::loadEffect(const Ref<Block> &block) {
    const Effect effect = block ? EffectOf(block->blockType) : NoEffect;
    if (effect == NoEffect) return;
    Ring &ring = rings[effect];
    const Vec3 place(block->Position().xy(), EffectDepth);
    // Until the ring is full each break makes an object. For Purple that is 20 of them; the 21st
    // break plays an old one again.
    if (ring.members.size() < size_t(effect == Purple ? PurpleCount : particCount)) {
        const Ref<Object> made = getPrefab(Effects[effect]);
        if (!made) return;
        made->SetPosition(place);
        ring.members.push_back(made);
        return;
    }
    const Ref<Object> member = ring.members[ring.next];
    // Moved on before the test below, so a member that is gone costs one turn and does not block
    // the ring.
    ring.next = (ring.next + 1) % ring.members.size();
    if (!member) return;
    member->SetPosition(place);
    // ReplayEffect would take away the dust that still hangs where it was played before.
    for (const Ref<::Particles> &particles : member->GetAllBelow<::Particles>()) particles->Play();
}

}  // namespace Orvane::Game::Lumbrell::Miner
