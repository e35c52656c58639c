/*
 * Lets a wave out of the camp one enemy at a time, keeps the shared list of living enemies and
 * answers searches in it. CreateEnemy starts Release, which ends by starting CheckEnemysStatus;
 * that one polls until the wave is gone and then sets the wave status back to CREATE_ENEMY, on
 * which GameController sends the next. Ladders are kept apart in characterLadder until then. The
 * searches go through GetAllEnemys, which first drops the handles of destroyed enemies.
 */
#include "defence/battle/EnemysController.h"

#include <algorithm>

#include "defence/battle/CampMapsController.h"
#include "defence/battle/GameController.h"
#include "defence/battle/KingController.h"
#include "defence/battle/ScreenHooks.h"
#include "defence/board/guides/Guide.h"
#include "defence/units/AttackersController.h"
#include "defence/units/BlockLadder.h"
#include "defence/units/SoliderController.h"
#include "empire/army/DefenseLevel.h"
#include "engine/format.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(EnemysController, "Defence.EnemysController");

namespace {

constexpr float SecondsBeforeWave = 3, SecondsBeforeWatch = 3;
constexpr int FarthestDepth = 1000;

// The seconds that pass after an enemy has left the camp.
float PauseAfter(BlockPropType kind) {
    using enum BlockPropType;
    // Relies on the three chariots following each other in the enumeration.
    if (kind >= AttackerChariot1 && kind <= AttackerChariot3) return 2;
    if (kind == AttackerCavalryLight || kind == AttackerCavalryHeavy) return 1;
    return Random::Range(0.1f, 0.3f);
}

}  // namespace

// ---- Waves

void EnemysController::CreateEnemy(const DefenseLevelData &levelData) {
    CampMapsController::Pathfinding();
    instance->Run(instance->Release(SpawnList::Of(levelData), levelData.wave_id, CampMapsController::GetPaths()));
    screenHooks.setEnemysGroupsInfo(DefenseLevelData::EnemysGroupsInfo(levelData));
}

Routine EnemysController::Release(SpawnList list, int wave_id, std::vector<Path> road) {
    BaseEnemy::isFighting = false;
    // Pathfinding may have no road yet, so it is asked for again once a second; SendOff needs at
    // least one point in it.
    while (road.empty()) {
        road = CampMapsController::GetPaths();
        co_await 1;
    }
    co_await SecondsBeforeWave;
    SoliderController::SetSortingZCloseEnemy(FarthestDepth);
    while (!list.lists.empty()) {
        while (Guide::IsAnyShown()) co_await NextFrame{};
        // Drawn without putting back, so the order is random but each entry is used once.
        const int index = Random::Range(0, int(list.lists.size()));
        const BlockPropType kind = list.lists[size_t(index)];
        list.lists.erase(list.lists.begin() + index);
        const Ref<BaseBlock> enemy = AttackersController::CreateEnemy(kind);
        if (!enemy) continue;
        SendOff(enemy, index, wave_id, road);
        co_await PauseAfter(kind);
    }
    // Set only when the list is used up. GameController takes the next wave as WaveId + 1 and
    // compares WaveId with the total, so setting it earlier would count a wave that is still
    // coming out.
    DefenseLevel::WaveId = wave_id;
    Run(CheckEnemysStatus(wave_id));
}

void EnemysController::SendOff(const Ref<BaseBlock> &enemy, int index, int wave_id, const std::vector<Path> &road) {
    enemy->object->SetParent(object);
    enemy->object->name = Format(" - {0}-type-{1}-{2}-{3}", index, EnumName(enemy->sub_type), wave_id, enemy->path_id);
    enemy->SetPosition(road.front().Cell().Place());
    enemy->object->SetLocalScale({});
    enemy->index = index;
    // CheckEnemysStatus finds the wave's survivors by this number.
    enemy->wave_id = wave_id;
    enemy->DisplayGoal(road, {});
}

Routine EnemysController::CheckEnemysStatus(int wave_id) {
    co_await SecondsBeforeWatch;
    while (true) {
        co_await 1;
        if (GetEffectiveWaveEnemys(wave_id)) continue;
        if (characterLadder.empty()) break;
        // The member is emptied first, so each ladder joins once, and the loop then goes on
        // watching.
        for (const Ref<BaseBlock> &ladder : std::exchange(characterLadder, {})) AddEnemy(ladder);
    }
    KingController::OnGuarderTaskCompletedJudge(wave_id);
    // Another status set in the meantime is left alone.
    if (GameController::Waves() == WaveStatus::WAITTING_ENEMY_KILLED)
        GameController::SetWaves(WaveStatus::CREATE_ENEMY);
}

void EnemysController::RaiseLadder(const Ref<BaseBlock> &tile) {
    const Ref<BlockLadderItem> ladder = AttackersController::GetLadderItem()->Get<BlockLadderItem>();
    ladder->SetPosition(tile->Position());
    ladder->character = tile;
    instance->characterLadder.push_back(ladder);
}

// ---- The list

void EnemysController::AddEnemy(const Ref<BaseBlock> &enemy) {
    // Does not look for duplicates: an enemy added twice stands in the list twice, until
    // EnemysRemove drops both entries.
    if (instance && enemy) instance->listEnemys.push_back(enemy);
}

void EnemysController::EnemysDeath(const Ref<BaseBlock> &block) {
    // Off the list first, so that searches made from within OnDeath don't find it.
    EnemysRemove(block);
    if (block) block->OnDeath();
}

void EnemysController::EnemysRemove(const Ref<BaseBlock> &block) {
    if (instance) std::erase(instance->listEnemys, block);
}

const EnemysController::Enemies &EnemysController::GetAllEnemys() {
    static const Enemies none;
    // All handles of the destroyed are equal, so this drops those that went without a word.
    EnemysRemove({});
    // This is the live list and not a copy: adding or removing enemies while looping over it
    // breaks the loop.
    return instance ? instance->listEnemys : none;
}

bool EnemysController::GetEffectiveWaveEnemys(int wave_id) {
    return std::ranges::any_of(GetAllEnemys(), [=](const Ref<BaseBlock> &enemy) { return enemy->wave_id == wave_id; });
}

// ---- Targets

Ref<BaseBlock> EnemysController::GetClosestEnemy(Vec2 pos, float distance) {
    const Enemies near = GetClosestEnemys(pos, distance);
    // min needs at least one element; among equally near enemies it takes the first listed.
    if (near.empty()) return {};
    return std::ranges::min(near, {}, [pos](const Ref<BaseBlock> &enemy) { return Distance(pos, enemy->Position()); });
}

EnemysController::Enemies EnemysController::GetClosestEnemys(Vec2 pos, float distance) {
    Enemies near;
    for (const Ref<BaseBlock> &enemy : GetAllEnemys())
        if (enemy->type == BlockType::Attacker && Distance(pos, enemy->Position()) < distance) near.push_back(enemy);
    return near;
}

Ref<BaseBlock> EnemysController::GetEnemy(Vec2 pos, float distance, int /*fightingNum*/) {
    Ref<BaseBlock> pick;
    // Spreads the choices: counts of 1, 0, 0 give the second enemy, then the third, and then the
    // first, as all stand at 1.
    for (const Ref<BaseBlock> &enemy : GetAllEnemys())
        if (Distance(pos, enemy->Position()) < distance && (!pick || enemy->sign_num < pick->sign_num)) pick = enemy;
    if (pick) ++pick->sign_num;
    return pick;
}

Ref<BaseBlock> EnemysController::GetEnemy(int index, bool isRandom) {
    const Enemies &all = GetAllEnemys();
    if (all.empty()) return CampMapsController::Get();
    // A negative index turns into a huge size_t and so gives the first enemy too.
    return isRandom ? Random::Pick(all) : all[size_t(index) < all.size() ? size_t(index) : 0];
}

Ref<BaseBlock> EnemysController::GetEnemy() { return IsEnemys() ? Random::Pick(GetAllEnemys()) : nullptr; }

}  // namespace Orvane::Game::Lumbrell::Defence
