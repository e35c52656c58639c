/*
 * Builds the members of a formation: each comes from MonsterResController, becomes a child of the
 * group, gets its local place and the group's numbers through Enlist, and is then displayed with
 * the formation's record. The number of members in a grid or flock is read from the type's value,
 * while a ring has a fixed step in degrees. The group must already hold its speed, orb chance and
 * attack, since they are copied once and not followed later.
 */
#include "hero/monsters/BlockFormationMonsterHelper.h"

#include "engine/time.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/monsters/BlockFormationMonster.h"
#include "hero/monsters/BlockMonsterBird.h"
#include "hero/monsters/BlockMonsterObstacle.h"
#include "hero/monsters/BlockMonsterShooter.h"
#include "hero/monsters/MonsterResController.h"
#include "hero/monsters/SpawnPoints.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

using enum BlockFormationType;

constexpr float GridGap = 0.81f;
// Must divide 360 for even gaps. At radius 10 the 60 soldiers stand about 1.05 units apart.
constexpr int RingStepDegrees = 6;
constexpr float RingRadius = 10, RingOuterRadius = 20, RingDegreesPerSecond = 8;

// How many members a grid or a flock has: the last two digits of its type.
int MemberCount(BlockFormationType type) { return int(type) % 100; }

struct GridSize {
    int columns, rows;
};

// The two smallest grids are three wide; all others are square.
GridSize SizeOfGrid(int members) {
    // 3 gives one row of three and 6 gives two. Other counts take the whole part of their root: 16
    // gives 4 by 4, and 10 would give 3 by 3, so nine members.
    if (members == 3 || members == 6) return {3, members / 3};
    const int side = int(std::sqrt(float(members)));
    return {side, side};
}

// How far from the middle of a flock its birds fly.
float SpreadOfFlock(int birds) {
    constexpr std::pair<int, float> Spreads[] = {{8, 0.6f}, {16, 1}, {24, 1.2f}, {32, 1.6f}, {48, 2}, {64, 2.5f}};
    constexpr float Usual = 1.28f;
    // Only an exact count finds its own spread: 24 gives 1.2, while 20 is not listed and gives
    // 1.28.
    for (const auto &[count, spread] : Spreads)
        if (count == birds) return spread;
    // The last entry must stay the largest count, because anything above it takes its spread; 80
    // birds get 2.5.
    const auto &[most, widest] = Spreads[std::size(Spreads) - 1];
    return birds > most ? widest : Usual;
}

// Gives a member the group's speed and chance of an orb, and its place in the group.
void Enlist(BaseHeroBlock &member, const BlockFormationMonster &group, Vec2 place) {
    member.expRate = group.expRate;
    member.speed = group.speed;
    // The place is measured from the parent, so the member must have been put into the group
    // before.
    member.object->SetLocalPosition(place);
}

}  // namespace

void BlockFormationMonsterHelper::DisplayOneShooter(FormationMonster &formation) {
    const Ref<BlockMonsterShooter> shooter = MonsterResController::GetFormationMonsterShooter(formation.formation_type);
    // Without a group there is no local place; the shooter starts at a spawn point for the
    // formation's direction.
    shooter->SetPosition(SpawnPoints::GetFormationDirection(Empty, formation.formation_dir));
    MonstersHelper::SetMainParent(shooter->object);
    shooter->Display(formation);
}

void BlockFormationMonsterHelper::DisplayShooter(BlockFormationMonster &group, FormationMonster &formation) {
    const auto [columns, rows] = SizeOfGrid(MemberCount(formation.formation_type));
    // The box covers one gap for each member: a grid of 3 by 1 is 2.43 wide and 0.81 high. The
    // group must have a box here.
    group.boxCollider2D->SetSize(Vec2{float(columns), float(rows)} * GridGap);
    for (int index = 0; index < columns * rows; ++index) {
        const Ref<BlockMonsterShooter> shooter =
            MonsterResController::GetFormationMonsterShooter(formation.formation_type);
        shooter->SetParent(group.object);
        // Fills row by row from the top left. In a grid of 3 by 3, index 5 is column 2 of row 1,
        // which gives (1, 0) and a place of (0.81, 0). The halves are whole numbers, so a side of
        // 4 has columns from -2 to 1.
        Enlist(*shooter, group,
               Vec2{float(index % columns - columns / 2), float(rows / 2 - index / columns)} * GridGap);
        shooter->object->name += ":" + std::to_string(index);
        shooter->atk = group.atk;
        shooter->Display(formation);
    }
}

void BlockFormationMonsterHelper::DisplayBird(BlockFormationMonster &group, const FormationMonster &formation) {
    const int count = MemberCount(formation.formation_type);
    const float spread = SpreadOfFlock(count);
    for (int index = 0; index < count; ++index) {
        const Ref<BlockMonsterBird> bird = MonsterResController::GetMonsterBirdFormation();
        bird->SetParent(group.object);
        // Both axes are drawn separately, so the cloud is a square, and birds may overlap.
        Enlist(*bird, group, {Random::Range(-spread, spread), Random::Range(-spread, spread)});
        bird->Display(formation);
    }
}

void BlockFormationMonsterHelper::DisplayCircularInfantry(BlockFormationMonster &group,
                                                          const FormationMonster &formation) {
    // The centre is where the hero stands now. Later steps may turn the ring but do not move it,
    // so he can walk towards its edge.
    group.SetPosition(PlayerController::Position());
    const BlockFormationType type = formation.formation_type;
    // Other rings keep the template's sub-type and rotation speed.
    if (type == CircularCirclingMoveing || type == CircularCirclingMoveingRrandomThrower) {
        group.subType = HeroBlockSubType::FormationCircularRotate;
        group.v3rotationSpeed = RingDegreesPerSecond;
    }
    for (int degrees = 0; degrees < 360; degrees += RingStepDegrees) {
        const Vec2 outwards = Turn({1, 0}, float(degrees));
        const Ref<BlockMonsterObstacle> soldier = MonsterResController::GetSoldierObstacle();
        soldier->object->SetParent(group.object);
        Enlist(*soldier, group, outwards * RingRadius);
        formation.Strengthen(*soldier);
        // Both places lie on the same ray from the centre: the soldier at 0 degrees gets (10, 0)
        // and (20, 0).
        soldier->Display(formation, outwards * RingRadius, outwards * RingOuterRadius);
    }
}

}  // namespace Orvane::Game::Lumbrell::Hero
