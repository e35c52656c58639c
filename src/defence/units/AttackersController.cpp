/*
 * Runs a battle of two armies on one shared record, war. MarchArmyForBattle starts that record
 * afresh and sends both armies; MarchMySolider adds the player's soldiers to either side and must
 * therefore come later. Both run CreateAttacker, which makes fighters one by one and lists them.
 * GetAttacker finds opponents in that list, and RemoveAttacker strikes the dead off it and reports
 * what share of each army lives.
 */
#include "defence/units/AttackersController.h"

#include <algorithm>
#include <map>

#include "data/purse/EmpResourceHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "defence/CourtLink.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(AttackersController, "Defence.AttackersController");

namespace {

using enum BlockPropType;

constexpr int SoldiersPerFigure = 100;
constexpr float FighterHealth = 10, FighterAttack = 2, FighterSize = 0.8f;

const std::map<BlockPropType, std::string_view> Templates = {
    {PeopleSoldier, "block_people_soldier"},
    {AttackerVillager, "block_villager"},
    {AttackerHercules, "block_hercules"},
    {AttackerRobber, "block_robber"},
    {AttackerWild, "block_wild"},
    {AttackerWildBoss, "block_wild_boss"},
    {AttackerShield, "block_shield"},
    {AttackerOrc, "block_orc"},
    {AttackerOrcBoss, "block_orc_boss"},
    {AttackerWarrior, "block_warrior"},
    {AttackerCavalryLight, "block_cavalry_light"},
    {AttackerCavalryHeavy, "block_cavalry_heavy"},
    {AttackerHerculesLadder, "block_ladder"},
    {AttackerChariot1, "block_chariot_1"},
    {AttackerChariot2, "block_chariot_2"},
    {AttackerChariot3, "block_chariot_3"},
};

// The running battle of two countries.
struct War {
    // The fighters that each side has sent, and those that have died.
    float country_num1 = 0, country_num2 = 0, country_death_num1 = 0, country_death_num2 = 0;
    // The own soldiers that were paid for.
    int soldier_num = 0;
    std::vector<Ref<BaseBlock>> blocks{};
} war;

// The share of an army that still lives.
float Survivors(float sent, float dead) { return sent > 0 ? (sent - dead) / sent : 0; }

}  // namespace

// Gives null for a type without a template. CreateAttacker uses the result unchecked, so its type
// must be in the table.
Ref<BaseBlock> AttackersController::CreateEnemy(BlockPropType type) {
    const auto found = Templates.find(type);
    return found == Templates.end() ? nullptr : MakeUnit(found->second);
}

void AttackersController::MarchArmyForBattle(int country1, int country2, Vec3 /*pos1*/, Vec3 /*pos2*/,
                                             const std::string &name1, const std::string &name2) {
    constexpr float Flank = 5;
    // Also clears the fighters, deaths and paid soldiers of the last battle, as members not named
    // here fall back to their defaults.
    war = {float(country1), float(country2)};
    const float y = Random::Range(-5.f, -4.8f);
    instance->Run(CreateAttacker(AttackerRobber, country1, 1, {-Flank, y}, name1, 0));
    instance->Run(CreateAttacker(AttackerVillager, country2, 2, {Flank, y}, name2, 0));
}

void AttackersController::MarchMySolider(int group, int num, Vec3 pos, float delay) {
    // Never pays for more than there are: 3 figures with 1,000 soldiers at hand cost 300 and count
    // as 3.
    const int amount = std::min(ToInt(EmpResourceHelper::SoldierRealValue()), num * SoldiersPerFigure);
    war.soldier_num += amount / SoldiersPerFigure;
    EmpResourceUseHelper::SendingSoldier(float(amount));
    instance->Run(CreateAttacker(PeopleSoldier, num, group != 0 ? 2 : 1, pos, "我的兵", delay));
    (group != 0 ? war.country_num2 : war.country_num1) += float(num);
}

// The name is taken by value, because the coroutine still needs it when the caller's string may be
// gone.
Routine AttackersController::CreateAttacker(BlockPropType type, int num, int gp, Vec3 pos, std::string name,
                                            float delay) {
    co_await delay;
    for (; num > 0; --num) {
        const Ref<BaseBlock> fighter = CreateEnemy(type);
        fighter->SetPosition(pos);
        fighter->gp = gp;
        fighter->title = name;
        fighter->InitData(FighterHealth, FighterAttack);
        war.blocks.push_back(fighter);
        fighter->SearchingEnemy(FighterSize);
        co_await Random::Range(0.1f, 0.2f);
    }
}

Ref<BaseBlock> AttackersController::GetAttacker(const Ref<BaseBlock> &block) {
    const auto way = [&](const Ref<BaseBlock> &other) { return Distance(block->Position(), other->Position()); };
    Ref<BaseBlock> nearest;
    // Skips empty entries and the own side; of two equally near the earlier stays. Without an
    // opponent the result is null.
    for (const Ref<BaseBlock> &other : war.blocks)
        if (other && other->gp != block->gp && (!nearest || way(other) < way(nearest))) nearest = other;
    return nearest;
}

void AttackersController::RemoveAttacker(const Ref<BaseBlock> &block) {
    // A fighter counts as dead only while still listed, so a second removal does not count him
    // twice.
    if (block && std::erase(war.blocks, block) > 0)
        ++(block->gp == 1 ? war.country_death_num1 : war.country_death_num2);
    StatisticsNums();
}

void AttackersController::StatisticsNums() {
    // With 10 sent and 3 dead a side reports 0.7; one that sent nobody reports 0.
    Defence::courtLink.onUpdateCntry(Survivors(war.country_num1, war.country_death_num1),
                                     Survivors(war.country_num2, war.country_death_num2));
}

int AttackersController::GetSoldierDamageNum() {
    const auto isSoldier = [](const Ref<BaseBlock> &block) { return block && block->type == BlockType::Soldier; };
    // Counts figures, not single soldiers: 5 paid for and 3 still listed give 2.
    return war.soldier_num - int(std::ranges::count_if(war.blocks, isSoldier));
}

void AttackersController::CleanAttacker() {
    // Routines that still send fighters stop first, or more would appear after the clearing.
    if (instance) instance->StopAll();
    for (const Ref<BaseBlock> &block : war.blocks)
        if (block) block->OnDeath();
}

}  // namespace Orvane::Game::Lumbrell
