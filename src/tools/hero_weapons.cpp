// Lets each of the hero's weapons fight one wave alone for 30 seconds, and prints the damage that it deals.
//
//     hero_weapons [LEVEL [SEEDS]]
//
// The hero walks a square and cannot die. The wave is 40 monsters that are replaced as they fall, with the health of
// the time at which a run has that level. Damage counts as far as there was health to take. The tool fails when a
// weapon deals more than three times the median of its level.
#include <algorithm>
#include <cstdio>

#include "app/GameMaster.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/log.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "foundation/shots/Volleys.h"
#include "hero/battle/BaseHeroBlock.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"
#include "hero/data/HeroUserHelper.h"
#include "hero/monsters/MonsterResController.h"
#include "tools/common/Arguments.h"

using namespace Orvane::Game::Lumbrell;
using namespace Orvane::Game::Lumbrell::Hero;

namespace {

constexpr int Levels = 6, Weapons = 20, Monsters = 40;
constexpr float Seconds = 30, MostOverMedian = 3;
// The monsters' health by the weapon's level.
constexpr float Health[Levels] = {20, 30, 45, 60, 80, 120};
constexpr float MonsterSpeed = 1.3f, EntryDistance = 9;

// The monsters of one fight, and the health that they have lost.
class Wave {
public:
    explicit Wave(float health) : health(health), monsters(Monsters) {}

    // Books the fallen, and sends new ones in their place.
    void Refill() {
        for (Member &member : monsters) {
            if (member.block && !member.block->isDeath) continue;
            if (member.hasCome) fallen += health;
            member = {Send(), true};
        }
    }

    // The health that the wave has lost.
    float Damage() const {
        float damage = fallen;
        for (const Member &member : monsters) damage += health - member.block->hp;
        return damage;
    }

private:
    struct Member {
        Ref<BaseHeroBlock> block;
        bool hasCome = false;
    };

    // A monster from a random side, which leaves no orb.
    Ref<BaseHeroBlock> Send() const {
        const Ref<Object> body = MonsterResController::GetMonster(HeroBlockSubType::Soldier1, true);
        body->SetPosition(Volleys::Towards(PlayerController::Position(), Random::Range(0.f, 360.f), EntryDistance));
        const Ref<BaseHeroBlock> block = body->Get<BaseHeroBlock>();
        block->Display({.monster_spd = MonsterSpeed, .monster_atk = 1, .monster_hp = health});
        MonstersHelper::SetMainParent(body);
        return block;
    }

    float health, fallen = 0;
    std::vector<Member> monsters;
};

// The damage of one weapon in one fight.
float Fight(HeroWeaponType type, int level) {
    constexpr float StepSeconds = 0.5f;
    constexpr int StepsForSide = 4;
    constexpr const char *Keys[] = {"right", "up", "left", "down"};
    RunToEnd(ScriptLine("hero enter 1"));
    RunSeconds(StepSeconds);
    RunToEnd(ScriptLine(Format("arms only {0} {1}", std::string(EnumName(type)), level)));
    Wave wave(Health[level - 1]);
    for (int step = 0; step < int(Seconds / StepSeconds); ++step) {
        wave.Refill();
        HeroUser::UpdateCurrentHp(HeroUserHelper::GetHp());
        // He stands for half of the time, so that the wave reaches him.
        if (step % 2 == 0) RunToEnd(ScriptLine(Format("key {0} {1}", Keys[step / StepsForSide % 4], StepSeconds)));
        else RunSeconds(StepSeconds);
    }
    wave.Refill();
    return wave.Damage();
}

// Prints a level's line; false when a weapon is too strong.
bool Compare(int level, int seeds) {
    std::vector<float> damages;
    std::printf("level %d:", level);
    for (int type = 1; type <= Weapons; ++type) {
        float sum = 0;
        for (int seed = 1; seed <= seeds; ++seed) {
            Random::Seed(uint64_t(seed));
            sum += Fight(HeroWeaponType(type), level);
        }
        damages.push_back(sum / float(seeds));
        std::printf(" %s %.0f", std::string(EnumName(HeroWeaponType(type))).c_str(), damages.back());
    }
    std::ranges::sort(damages);
    const float median = (damages[Weapons / 2 - 1] + damages[Weapons / 2]) / 2;
    std::printf("\n    median %.0f, least %.2f and most %.2f times that\n", median, damages.front() / median,
                damages.back() / median);
    return damages.back() <= MostOverMedian * median;
}

}  // namespace

int main(int count, char **words) {
    const Arguments arguments(count, words, "hero_weapons [LEVEL, or 0 for all [SEEDS]]");
    const int only = arguments.Number(0, 0, 0, Levels);
    const int seeds = arguments.Number(1, 2);
    DataFolder::UseTemporary();
    MonsterHooks::init.Clear();
    bool isBalanced = true;
    for (int level = 1; level <= Levels; ++level)
        if (only == 0 || only == level) isBalanced &= Compare(level, seeds);
    return isBalanced && !Log::Errors() ? 0 : 1;
}
