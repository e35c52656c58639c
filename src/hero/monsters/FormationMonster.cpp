/*
 * Keeps the schedule of planned formations and builds them when their time has come.
 * `CheckFormation` copies a level row into the shared static list, once for each formation wanted.
 * `CreateFormationMonster` without an argument takes one due entry out of the list and hands it to
 * the overload, which picks the builder by the range that the type lies in. Entries stay in the
 * list until they are built or `Reset` clears it, so those of an earlier level would otherwise
 * still come.
 */
#include "hero/monsters/FormationMonster.h"

#include <algorithm>

#include "foundation/assets/BlockFormationFrame.h"
#include "hero/battle/HeroResController.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroUser.h"
#include "hero/monsters/BlockFormationMonster.h"
#include "hero/monsters/BlockFormationMonsterHelper.h"
#include "hero/monsters/GivenOr.h"
#include "hero/monsters/SpawnPoints.h"

namespace Orvane::Game::Lumbrell::Hero {

std::vector<FormationMonster> FormationMonster::listFormationEnemys;

namespace {

// Puts a fence around the hero.
void CreateFence(const FormationMonster &formation) {
    const Ref<BlockFormationFrame> fence = HeroResController::GetFrame();
    fence->Display(formation.formation_type, formation.formation_mat, formation.formation_atk);
    fence->SetPosition(PlayerController::Position());
}

// Sends a grid, a flock or a ring.
void CreateGroup(FormationMonster formation) {
    const DirectionType side = formation.formation_dir;
    // Only a flock gets a heading here; `formation` is a copy, so the caller's record stays as it
    // was.
    if (IsFlock(formation.formation_type)) formation.formation_v3dir = SpawnPoints::GetFormationDirectionVector(side);
    const Ref<BlockFormationMonster> group = BlockFormationMonster::GetFormationGroupPrefab(formation);
    group->SetPosition(SpawnPoints::GetFormationDirection(BlockFormationType::Group, side));
    group->Display(formation);
    MonstersHelper::SetMainParent(group->object);
}

}  // namespace

void FormationMonster::Strengthen(BaseHeroBlock &block) const {
    // A `formation_hp` of 0 leaves the block's health as it is, and 50 sets it to 50.
    block.hp = GivenOr(formation_hp, block.hp);
    block.atk = GivenOr(formation_atk, block.atk);
}

void FormationMonster::CheckFormation(const HeroLevelEnemy &row) {
    // Rows whose type lies at or below the start marker plan no formation.
    if (row.formation_type <= BlockFormationType::OneShooterStart) return;
    const FormationMonster formation{.formation_type = row.formation_type,
                                     .formation_dir = row.formation_dir,
                                     .formation_num = row.formation_num,
                                     .formation_spd = row.formation_spd,
                                     .formation_hp = row.formation_hp,
                                     .formation_atk = row.formation_atk,
                                     .time_st = row.time_st,
                                     .monster_er = row.monster_er,
                                     .monster_type = row.monster_type,
                                     .formation_wpn_cd = row.formation_wpn_cd,
                                     .formation_wpn_td = row.formation_wpn_td,
                                     .formation_wpn_spd = row.formation_wpn_spd,
                                     .formation_wpn_atk = row.formation_wpn_atk,
                                     .formation_wpn_da = row.formation_wpn_da};
    // A row with `formation_num` 3 adds three equal entries, and one with 0 still adds one.
    listFormationEnemys.insert(listFormationEnemys.end(), size_t(std::max(row.formation_num, 1)), formation);
}

void FormationMonster::CreateFormationMonster() {
    // Takes the first due entry in list order, not the earliest, and one per call. With entries
    // for 30 and 10 seconds in that order and the clock at 40, the one for 30 goes first.
    const auto due = std::ranges::find_if(listFormationEnemys, [](const FormationMonster &formation) {
        return float(formation.time_st) <= HeroUser::Time();
    });
    if (due == listFormationEnemys.end()) return;
    // Copied before the erase, which invalidates the iterator.
    const FormationMonster formation = *due;
    listFormationEnemys.erase(due);
    CreateFormationMonster(formation);
}

void FormationMonster::CreateFormationMonster(FormationMonster formation) {
    const BlockFormationType type = formation.formation_type;
    // A type outside all these ranges builds nothing.
    if (IsOneShooter(type)) BlockFormationMonsterHelper::DisplayOneShooter(formation);
    else if (IsFence(type)) CreateFence(formation);
    else if (IsThrowerGrid(type) || IsArcherGrid(type) || IsFlock(type) || IsRing(type)) CreateGroup(formation);
}

}  // namespace Orvane::Game::Lumbrell::Hero
