/*
 * Drives everything that enters the field during a run, on two tracks. Frame reads the present
 * wave every few seconds and lets each of its rows count frames until a plain monster is due.
 * Beside it, the routine CreateSpecials releases formations, carriers and boxes at random
 * intervals. LoadData plans formations and boxes for the whole level beforehand, whereas carriers
 * are queued by Tick once their wave is present. Init must run before the routine has anything to
 * release, and Stop ends it and empties the plans.
 */
#include "hero/monsters/MonstersController.h"

#include "engine/time.h"
#include "foundation/assets/ObjectPool.h"
#include "hero/battle/BlockDroppedBox.h"
#include "hero/battle/GameController.h"
#include "hero/battle/HeroResController.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"
#include "hero/monsters/BlockMonsterBoss.h"
#include "hero/monsters/FormationMonster.h"
#include "hero/monsters/MonsterResController.h"
#include "hero/monsters/SpawnPoints.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(MonstersController, "Hero.MonstersController");

namespace {

constexpr float WaveReadSeconds = 5, ShortestPass = 1, LongestPass = 2;
constexpr int HighestCap = 360;

// The way from one box of a row to the next: the tens of a direction are its side, the ones its gap.
Vec2 StepOf(DroppedBoxDirectionType direction) {
    constexpr Vec2 Sides[] = {{-1, 0}, {1, 0}, {0, 1}, {0, -1}};
    constexpr int WidestGap = 6;
    const int side = int(direction) / 10;
    const int gap = int(direction) % 10;
    // Direction 23 means side 2 with gap 3, a step of {3, 0}. A side or gap out of range, as in
    // 47, falls back to one unit to the right, so boxes of a row do not pile up on one spot.
    if (side < 1 || side > std::ssize(Sides) || gap < 1 || gap > WidestGap) return {1, 0};
    return Sides[side - 1] * float(gap);
}

// Lays the boxes of one random row, and takes them out of the list.
void LayOneRow(std::vector<DroppedBox> &boxes) {
    // The key is copied because the erasure below removes the box it came from. The draw is among
    // boxes, not rows, so a row with many boxes tends to come sooner.
    const std::string key = Random::Pick(boxes).key;
    for (const DroppedBox &box : boxes)
        if (box.key == key) HeroResController::GetBlockMagicBox()->Display(box);
    std::erase_if(boxes, [&key](const DroppedBox &box) { return box.key == key; });
}

}  // namespace

void MonstersController::Init() {
    FormationMonster::Reset();
    instance->LoadData();
}

void MonstersController::Stop() {
    if (!instance) return;
    instance->StopAll();
    instance->Clean();
}

void MonstersController::LoadData() {
    dicTreasureBox.clear();
    dicDroppedBox.clear();
    // Ends a release loop that is still running; otherwise a second start would leave two of them
    // working on the same plans.
    StopAll();
    for (const auto &row : HeroLevelEnemy::GetLevelEnemys(HeroLevel::currentLv)) {
        FormationMonster::CheckFormation(*row);
        CheckDroppedBox(*row);
    }
    Run(CreateSpecials());
    levelEnemies = HeroLevelEnemy::Monsters();
}

void MonstersController::Clean() {
    dicTreasureBox.clear();
    queueTreasureBox.clear();
    dicDroppedBox.clear();
}

void MonstersController::Frame() {
    if (!BattleStatus::IsRunning() || HeroUser::IsFinished) return;
    deltaTime += Time::Delta();
    if (levelEnemies.empty()) levelEnemies = HeroLevelEnemy::Monsters();
    if (levelEnemies.empty()) return;
    // The first row's cap holds for the whole wave, within 0 and 360.
    const int max = std::clamp(levelEnemies.front()->max, 0, HighestCap);
    if (deltaTime >= WaveReadSeconds) {
        levelEnemies = HeroLevelEnemy::Monsters();
        deltaTime = 0;
    }
    // Spawning pauses once the count exceeds the cap, not when it reaches it. The check comes
    // before the loop, so several rows may still send a monster in the same frame.
    if (MonstersHelper::EnemyCount() > max) return;
    for (const auto &row : levelEnemies) Tick(*row, max);
}

void MonstersController::Tick(HeroLevelEnemy &row, int max) {
    CheckTreasureBox(row);
    // Rows with monster_ic set have a second count to respect. Leaving before the tick is raised
    // freezes the row's progress until there is room again.
    if (row.monster_ic > 0 && MonstersHelper::EnemyIgnoreCount() > max) return;
    // The frequency is monsters per frame: 0.25 sends one at every fourth tick, 0 sends none, and
    // values above 1 still give one per frame.
    if (row.monster_frq * float(++row.tick) < 1) return;
    row.tick = 0;
    ++createNum;
    CreateMonster(row);
}

Ref<BaseHeroBlock> MonstersController::CreateMonster(const HeroLevelEnemy &row) {
    // With the cache on, the inactive original is fetched as the pattern for the pool; otherwise a
    // finished copy comes back.
    Ref<Object> body = MonsterResController::GetMonster(row.monster_type, !isCache);
    if (body && isCache) body = ObjectPool::GetObject(body);
    const Ref<BaseHeroBlock> monster = body ? body->Get<BaseHeroBlock>() : Ref<BaseHeroBlock>();
    if (!monster) return {};
    body->SetPosition(SpawnPoints::GetFormationDirection(BlockFormationType::Empty, row.monster_dir));
    monster->Display(row);
    body->name += "-->" + std::to_string(createNum);
    if (row.monster_ic < 1) MonstersHelper::SetMainParent(body);
    else MonstersHelper::SetIgnoreParent(body);
    return monster;
}

Routine MonstersController::CreateSpecials() {
    for (;;) {
        co_await Random::Range(ShortestPass, LongestPass);
        FormationMonster::CreateFormationMonster();
        CreateTreasureBox();
        CreateDroppedBox();
    }
}

void MonstersController::CheckTreasureBox(const HeroLevelEnemy &row) {
    // Tick calls this again and again for the same row, so the start time is entered once and
    // later calls stop here. Rows that share a start time therefore share one batch, that of the
    // first to arrive.
    if (row.tb < 1 || !dicTreasureBox.try_emplace(row.time_st, row.tb).second) return;
    queueTreasureBox.insert(queueTreasureBox.end(), size_t(row.tb), {row.tb_type, row.tb_hp, row.tb_atk});
}

void MonstersController::CreateTreasureBox() {
    if (queueTreasureBox.empty()) return;
    const TreasureBoxData data = queueTreasureBox.front();
    queueTreasureBox.pop_front();
    const Ref<BlockMonsterTreasure> carrier = MonsterResController::GetTreasusreBoxMonster(data.tb_type);
    carrier->SetPosition(SpawnPoints::GetFormationDirection(BlockFormationType::Empty, DirectionType::Idle));
    carrier->Display(data);
}

void MonstersController::CheckDroppedBox(const HeroLevelEnemy &row) {
    if (row.mb < 1 || row.mb_type == HeroBlockSubType::Empty || (row.mb_x == 0 && row.mb_y == 0)) return;
    const std::string key = std::to_string(++boxRows);
    for (int index = 0; index < row.mb; ++index) {
        // The first box lies on the row's own place and the others follow in equal steps: with
        // direction 23, index 2 is shifted by 6 to the right.
        const Vec2 shift = StepOf(row.mb_dt) * float(index);
        dicDroppedBox[row.time_st].push_back(
            {row.mb_type, row.mb, row.mbv, row.mb_x + int(shift.x), row.mb_y + int(shift.y), key});
    }
}

void MonstersController::CreateDroppedBox() {
    for (auto &[start, boxes] : dicDroppedBox) {
        if (HeroUser::Time() <= float(start)) continue;
        LayOneRow(boxes);
        if (!boxes.empty()) continue;
        dicDroppedBox.erase(int(start));
        // Erasing the entry invalidates the loop's iterator, so the loop must not go on. Waves
        // after it wait for the next pass.
        return;
    }
}

void MonstersController::CreateStone() {
    const HeroLevel &level = *HeroLevel::CurrentLevelData();
    // The fence is built from the level's own columns, not from an enemy row, and comes without
    // waiting for the release loop.
    FormationMonster::CreateFormationMonster({.formation_type = level.formation_type,
                                              .formation_atk = level.formation_atk,
                                              .formation_mat = level.formation_mat});
}

void MonstersController::CreateBoss() {
    CreateStone();
    GameController::isBoss = true;
    const Ref<Object> body = MonsterResController::GetBossMonster(HeroLevel::Boss(), true);
    if (const Ref<BlockMonsterBoss> boss = body ? body->Get<BlockMonsterBoss>() : Ref<BlockMonsterBoss>())
        boss->OnEnter(*HeroLevel::CurrentLevelData());
}

}  // namespace Orvane::Game::Lumbrell::Hero
