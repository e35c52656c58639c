/*
 * Keeps one list of enemies and answers questions about it. The queries go through GetAllEnemys,
 * which first drops the destroyed ones, so what they look at still exists. Searches for a target
 * narrow a copy by distance, some also by kind, and then take the lowest value of a key. GetEnemy
 * by position also changes sign_num, the count on which it and GetClosestEnemyShield base their
 * choice.
 */
#include "court/hall/EnemysController.h"

#include <algorithm>

#include "defence/board/AreasController.h"
#include "defence/units/AttackersController.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(EnemysController, "ZurezaDeru.EnemysController");

namespace {

using Enemy = EnemysController::Enemy;
using Enemies = EnemysController::Enemies;

// The first of the enemies with the lowest key.
template <class Key> Enemy Lowest(const Enemies &enemies, Key key) {
    // On an empty list min_element gives the end, which must not be read. Of equal keys it gives
    // the first.
    return enemies.empty() ? Enemy() : *std::ranges::min_element(enemies, {}, key);
}

// The enemies of any kind in reach.
Enemies InReach(Vec2 pos, float distance) {
    // A copy, because the next line erases from it and the shared list must stay whole.
    Enemies near = EnemysController::GetAllEnemys();
    std::erase_if(near, [&](const Enemy &enemy) { return Distance(enemy->Position(), pos) >= distance; });
    return near;
}

// True one time in two.
bool Toss() { return Random::Range(0, 10) > 4; }

}  // namespace

void EnemysController::FirstFrame() {
    AddSortingLayer("Battlefield");
    AddSortingLayer("UI");
    x = ToInt(Position().x);
    y = ToInt(Position().y);
}

void EnemysController::AddEnemy(const Enemy &enemy) {
    // Nothing checks for duplicates: an enemy added twice is listed twice, though EnemysRemove
    // takes out both entries.
    if (instance) instance->listEnemys.push_back(enemy);
}

void EnemysController::EnemysRemove(const Enemy &block) {
    if (instance) std::erase(instance->listEnemys, block);
}

void EnemysController::EnemysDeath(const Enemy &block) {
    if (block) block->OnDeath();
    CheckEnemysDeath();
}

void EnemysController::CheckEnemysDeath() {
    // A reference to a destroyed enemy tests as empty, which is how the dead are recognised.
    if (instance) std::erase_if(instance->listEnemys, [](const Enemy &enemy) { return !enemy; });
}

const Enemies &EnemysController::GetAllEnemys() {
    // Gives the reference something to point at when there is no hall.
    static const Enemies none;
    CheckEnemysDeath();
    // This is the live list, not a copy: adding, removing or the next clearing of the dead can
    // invalidate iterators into it.
    return instance ? instance->listEnemys : none;
}

bool EnemysController::GetEffectiveWaveEnemys(int wave_id) {
    return std::ranges::any_of(GetAllEnemys(), [&](const Enemy &enemy) { return enemy->wave_id == wave_id; });
}

bool EnemysController::GetEffectiveEnemysPaths(int path_id) {
    return std::ranges::any_of(GetAllEnemys(), [&](const Enemy &enemy) { return enemy->path_id == path_id; });
}

Enemies EnemysController::GetClosestEnemys(Vec2 pos, float distince) {
    Enemies attackers = InReach(pos, distince);
    // Enemies of other kinds drop out here, whereas GetEnemy by position accepts them.
    std::erase_if(attackers, [](const Enemy &enemy) { return enemy->type != BlockType::Attacker; });
    return attackers;
}

Enemy EnemysController::GetClosestEnemy(Vec2 pos, float distince) {
    return Lowest(GetClosestEnemys(pos, distince),
                  [pos](const Enemy &enemy) { return Distance(enemy->Position(), pos); });
}

Enemy EnemysController::GetClosestEnemyShield(Vec2 pos, float distince) {
    // The minus turns the lowest key into the highest count: counts of 3 and 1 become -3 and -1,
    // and the 3 wins.
    return Lowest(GetClosestEnemys(pos, distince), [](const Enemy &enemy) { return -enemy->sign_num; });
}

Enemy EnemysController::GetEnemy(Vec2 pos, float distince) {
    const Enemy chosen = Lowest(InReach(pos, distince), [](const Enemy &enemy) { return enemy->sign_num; });
    // Counting the choice spreads the targets: of two enemies at 0, the first is taken, then the
    // second, then the first again.
    if (chosen) ++chosen->sign_num;
    return chosen;
}

Enemy EnemysController::GetEnemy(int index, bool isRandom) {
    const Enemies &all = GetAllEnemys();
    if (all.empty()) return {};
    if (isRandom) return Random::Pick(all);
    // The cast makes a negative index huge, so it too falls back to the first enemy.
    return size_t(index) < all.size() ? all[size_t(index)] : all.front();
}

void EnemysController::CreateRobber() {
    using Board = AreasController;
    const int margin = Random::Range(3, 9);
    // One toss picks the axis and another the side; the position along that side is random. With a
    // top row of 10 and a margin of 4, the robber may start in row 14.
    const BoardCell cell =
        Toss() ? BoardCell{Board::GetRandom_X(), Toss() ? Board::TOP() + margin : Board::DOWN() - margin}
               : BoardCell{Toss() ? Board::LEFT() - margin : Board::RIGHT() + margin, Board::GetRandom_Y()};
    const Enemy robber = AttackersController::GetRobber();
    robber->SetPosition({float(cell.x), float(cell.y)});
    // Without this he would stand outside the board, but no search would find him.
    AddEnemy(robber);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
