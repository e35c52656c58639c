/*
 * Keeps track of the monsters on the battlefield, picks targets among them, and hurts or freezes
 * many at once. Two containers of the scene hold the objects, while two lists hold the registered
 * blocks and the attackers; a flag on the block tells for each list whether it is in it. Targets
 * come from the attackers first and are then filled up from the registered blocks or from a
 * container. Effects on the whole field work on a copied list of blocks and treat the boss apart,
 * since he stands in neither container.
 */
#include "hero/battle/MonstersHelper.h"

#include <algorithm>
#include <array>

#include "hero/battle/BaseHeroBlock.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/Layers.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/BattleLog.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(MonstersHelper, "Hero.MonstersHelper");

namespace {

using Blocks = std::vector<Ref<BaseHeroBlock>>;

constexpr size_t MostAroundHero = 128;

// The main container, if the scene still has it.
Ref<Object> Main() { return MonstersHelper::Get() ? MonstersHelper::Get()->tf_contentEnemy : Ref<Object>(); }

// The other container, likewise.
Ref<Object> Ignored() { return MonstersHelper::Get() ? MonstersHelper::Get()->tf_contentEnemyIgnore : Ref<Object>(); }

// The blocks that two containers hold now; hurting them changes the containers, but not this list.
Blocks BlocksIn(const Ref<Object> &first, const Ref<Object> &second) {
    // Takes direct children only, and passes over those without a block. Callers must test each
    // entry again before use, as hurting one block may destroy another.
    Blocks blocks;
    for (const Ref<Object> &container : {first, second}) {
        if (!container) continue;
        for (const Object *child : container->Children())
            if (const Ref<BaseHeroBlock> block = child->Get<BaseHeroBlock>()) blocks.push_back(block);
    }
    return blocks;
}

// Freezes blocks, and formations with their members.
void Freeze(const Blocks &blocks, float duration) {
    for (const Ref<BaseHeroBlock> &block : blocks) {
        if (!block) continue;
        if (block->type == HeroBlockType::MonsterFormationGroup) block->FrozenFormation(duration);
        else block->BeFrozen(duration);
    }
}

// Adds the monsters nearest to a point, the older first where two are as near.
void AddNearest(std::vector<Ref<Object>> &targets, size_t count, Vec2 start) {
    const Blocks &monsters = MonstersHelper::MonsterBlocks();
    // Kept between calls to reuse its memory, hence the clearing. Each entry pairs a distance with
    // a place in the list of monsters.
    static std::vector<std::pair<float, size_t>> byDistance;
    byDistance.clear();
    for (size_t place = 0; place < monsters.size(); ++place)
        if (monsters[place] && monsters[place]->IsRunning())
            byDistance.emplace_back(Distance(monsters[place]->Position(), start), place);
    // Keeps the end of the sorted part within the list when fewer monsters are running than were
    // asked for.
    count = std::min(count, byDistance.size());
    // Puts only the first `count` entries in order. Pairs compare by distance and then by place,
    // which is what favours the older monster.
    std::partial_sort(byDistance.begin(), byDistance.begin() + ptrdiff_t(count), byDistance.end());
    for (size_t i = 0; i < count; ++i) targets.push_back(monsters[byDistance[i].second]->object);
}

}  // namespace

void MonstersHelper::Created() {
    SceneSingleton::Created();
    monsterBlocks.clear();
    attackerMonsterBlocks.clear();
}

void MonstersHelper::SetMainParent(const Ref<Object> &child) {
    // Without the scene's container the child stays where it is.
    if (child && Main()) child->SetParent(Main());
}

void MonstersHelper::SetIgnoreParent(const Ref<Object> &child) {
    if (child && Ignored()) child->SetParent(Ignored());
}

int MonstersHelper::EnemyCount() { return Main() ? Main()->ChildCount() : 0; }
int MonstersHelper::EnemyIgnoreCount() { return Ignored() ? Ignored()->ChildCount() : 0; }

void MonstersHelper::Add(const Ref<BaseHeroBlock> &block) {
    // The exchange sets the flag and returns its old value, so adding a block twice lists it once.
    if (block && !std::exchange(block->isRegistered, true)) monsterBlocks.push_back(block);
}

void MonstersHelper::AddAttacker(const Ref<BaseHeroBlock> &block) {
    // The type is tested before the exchange, so a block that is no monster never gets the flag.
    if (block && IsMonster(block->type) && !std::exchange(block->isAttacker, true))
        attackerMonsterBlocks.push_back(block);
}

void MonstersHelper::Clean(BaseHeroBlock &block) {
    // By address, since the handles of a block that is being destroyed hold nothing any more.
    const auto isIt = [&block](const Ref<BaseHeroBlock> &listed) { return listed.target == &block; };
    // The flags spare a search through the lists for a block that was never entered, and make a
    // second call harmless.
    if (std::exchange(block.isRegistered, false)) std::erase_if(monsterBlocks, isIt);
    if (std::exchange(block.isAttacker, false)) std::erase_if(attackerMonsterBlocks, isIt);
}

std::vector<Ref<Object>> MonstersHelper::GetNearestMonsters(int num, Vec2 start) {
    std::vector<Ref<Object>> targets;
    // Attackers are taken in the order of their list, whatever their distance from the point.
    for (const Ref<BaseHeroBlock> &attacker : attackerMonsterBlocks) {
        if (std::ssize(targets) >= num) break;
        if (attacker) targets.push_back(attacker->object);
    }
    // With `num` at 5 and two attackers, 3 are missing: a container of ten leads to the nearest
    // three, while a main container of three is taken whole, without sorting. A `num` of 0 or less
    // gives an empty list.
    const int missing = num - int(targets.size());
    const Ref<Object> container = EnemyCount() > 0 ? Main() : Ignored();
    if (missing < 1) return targets;
    if (container && missing < container->ChildCount()) AddNearest(targets, size_t(missing), start);
    else if (EnemyCount() > 0)
        targets.insert(targets.end(), container->Children().begin(), container->Children().end());
    // The boss stands in neither container, and must be aimed at when he is alone with his axes.
    else if (!monsterBlocks.empty()) AddNearest(targets, size_t(missing), start);
    else if (container) targets.insert(targets.end(), container->Children().begin(), container->Children().end());
    return targets;
}

Blocks MonstersHelper::BlocksAroundHero(float radius) {
    std::array<Ref<Collider>, MostAroundHero> touched;
    // The mask keeps the query to one layer: 20 gives 1 << 20, or 1,048,576. The array limits it
    // to 128 colliders, which bounds the work in a dense crowd.
    const int count = Physics::OverlapCircle(PlayerController::Position(), radius, touched, Layer::Mask(Layer::Enemy));
    Blocks blocks;
    for (const Ref<Collider> &collider : std::span(touched).first(size_t(count)))
        if (const Ref<BaseHeroBlock> block = collider->Get<BaseHeroBlock>()) blocks.push_back(block);
    return blocks;
}

void MonstersHelper::Bomb(float mbv) {
    if (!instance) return;
    if (const Ref<BaseHeroBlock> boss = MonsterHooks::boss()) boss->GetHurt(mbv, 0, HurtType::Empty);
    for (const Ref<BaseHeroBlock> &block : BlocksIn(Ignored(), Main()))
        if (block) block->GetHurt(mbv, 0, HurtType::Empty);
}

void MonstersHelper::Frozen(float duration) {
    if (const Ref<BaseHeroBlock> boss = MonsterHooks::boss()) boss->FrozenFormation(duration);
    Freeze(BlocksIn(Main(), Ignored()), duration);
}

void MonstersHelper::FrozenCircle(float radius, float duration) { Freeze(BlocksAroundHero(radius), duration); }

void MonstersHelper::DestoryAllEnemy() {
    // The damage is one more than the health left, so a block with 50 takes 51.
    for (const Ref<BaseHeroBlock> &block : BlocksIn(Main(), Ignored()))
        if (block && block->type != HeroBlockType::MonsterBoss) block->GetHurt(block->hp + 1, 0, HurtType::Clear);
}

void MonstersHelper::CleanAllMonsters() {
    BattleLog::Info("清理所有资源！！");
    // A standard exception ends in the log here and does not reach the caller.
    try {
        Destroy(Main());
        Destroy(Ignored());
    } catch (const std::exception &error) { BattleLog::Info("清理所有资源出错:{0}", error.what()); }
}

}  // namespace Orvane::Game::Lumbrell::Hero
