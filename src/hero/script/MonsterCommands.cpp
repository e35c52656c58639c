// What play scripts arrange of monsters. Places count from the hero, in units.
//
//     monster stop                          no more waves, and an empty field
//     monster add AnimalCow 2 3 500 0       any kind at a place; health and speed may follow
//     monster crowd 300 Soldier1 500        so many around the hero; health may follow
//     monster parade 101 212                each kind between two numbers, standing in rows
//     monster formation Thrower3X3 Top
//     monster boss BossAnimalTiger          the boss that the level will call
#include <stdexcept>

#include "engine/game.h"
#include "engine/time.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/Named.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroLevel.h"
#include "hero/monsters/BlockMonsterBoss.h"
#include "hero/monsters/FormationMonster.h"
#include "hero/monsters/MonsterResController.h"
#include "hero/monsters/MonstersController.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

using Words = std::vector<std::string>;

// Those who are only there to be looked at outlast the hero's weapon.
constexpr float ShowHealth = 9999;

// Puts a monster, carrier or boss at a place, with the numbers of its kind; nothing for a kind that is none.
Ref<BaseHeroBlock> Add(HeroBlockSubType kind, Vec2 place) {
    Ref<Object> body = MonsterResController::GetMonster(kind, true);
    if (!body) body = MonsterResController::GetBossMonster(kind, true);
    if (kind >= HeroBlockSubType::TreasureBoxBIgTiger && kind <= HeroBlockSubType::TreasureBoxSoldier10)
        body = MonsterResController::GetTreasusreBoxMonster(kind)->object;
    if (!body) return {};
    const Ref<BaseHeroBlock> block = body->Get<BaseHeroBlock>();
    body->SetPosition(PlayerController::Position().xy() + place);
    block->Display({.monster_spd = block->speed, .monster_atk = block->atk, .monster_er = block->expRate});
    MonstersHelper::SetMainParent(body);
    return block;
}

// Like Add, for the kind that a word names, with the health that another one gives, if it is there.
Ref<BaseHeroBlock> AddNamed(const Words &words, size_t kind, Vec2 place, size_t health) {
    const Ref<BaseHeroBlock> block = Add(Named<HeroBlockSubType>(words.at(kind)), place);
    if (!block) throw std::runtime_error(words[kind] + " is no monster");
    if (words.size() > health) block->hp = std::stof(words[health]);
    return block;
}

// Ends the waves and empties the field.
void Stop(const Words &) {
    MonstersController::Stop();
    MonstersController::Get()->SetEnabled(false);
    const Ref<MonstersHelper> field = MonstersHelper::Get();
    for (const Ref<Object> &container : {field->tf_contentEnemy, field->tf_contentEnemyIgnore})
        while (container->ChildCount() > 0) Destroy(container->Child(0));
}

// Adds one.
void AddOne(const Words &words) {
    const Ref<BaseHeroBlock> block = AddNamed(words, 1, {std::stof(words.at(2)), std::stof(words.at(3))}, 4);
    if (words.size() > 5) block->speed = std::stof(words[5]);
}

// Adds many.
void AddCrowd(const Words &words) {
    constexpr float Nearest = 3.5f, Farthest = 13;
    for (int left = std::stoi(words.at(1)); left > 0; --left) {
        const float distance = Random::Range(Nearest, Farthest);
        AddNamed(words, 2, Turn({distance, 0}, Random::Range(0.f, 360.f)), 3);
    }
}

// Lines up a range of kinds, with room for the largest.
void Parade(const Words &words) {
    constexpr float Width = 12.6f, Top = 8, RowShare = 1.3f;
    const int first = std::stoi(words.at(1));
    const int columns = first >= int(HeroBlockSubType::TreasureBoxStart) ? 4 : 6;
    const float gap = Width / float(columns);
    int count = 0;
    for (int kind = first; kind <= std::stoi(words.at(2)); ++kind) {
        const Vec2 place{(float(count % columns) - float(columns - 1) / 2) * gap,
                         Top - float(count / columns) * gap * RowShare};
        const Ref<BaseHeroBlock> block = Add(HeroBlockSubType(kind), place);
        if (!block) continue;
        block->speed = 0;
        block->hp = ShowHealth;
        ++count;
    }
}

// Sends a formation.
void SendFormation(const Words &words) {
    const auto type = Named<BlockFormationType>(words.at(1));
    FormationMonster::CreateFormationMonster({.formation_type = type,
                                              .formation_dir = Named<DirectionType>(words.at(2)),
                                              .formation_spd = IsFlock(type) ? 5.f : 1.5f,
                                              .formation_hp = ShowHealth,
                                              .formation_atk = 1});
}

const ScriptCommandEntry command("monster", [](const Words &words) {
    const std::string &what = words.at(0);
    if (!MonstersController::Get()) throw std::runtime_error("there is no battle here");
    if (what == "stop") Stop(words);
    else if (what == "add") AddOne(words);
    else if (what == "crowd") AddCrowd(words);
    else if (what == "parade") Parade(words);
    else if (what == "formation") SendFormation(words);
    else if (what == "boss") HeroLevel::CurrentLevelData()->boss = Named<HeroBlockSubType>(words.at(1));
    else throw std::runtime_error("monster stop, add, crowd, parade, formation or boss");
});

}  // namespace

}  // namespace Orvane::Game::Lumbrell::Hero
