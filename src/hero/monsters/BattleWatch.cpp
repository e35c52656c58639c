/*
 * Follows a running battle step by step and keeps the first fault it finds as text. One check
 * times the boss's landing and how long the fence parts him from the hero; the other times each
 * monster left far behind. Both add up the physics steps in which the battle runs, and both end in
 * Report.
 */
#include "hero/monsters/BattleWatch.h"

#include "engine/format.h"
#include "engine/time.h"
#include "foundation/assets/BlockFormationFrame.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroUser.h"
#include "hero/monsters/BlockFormationMonster.h"
#include "hero/monsters/BlockMonsterBoss.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BattleWatch, "Hero.BattleWatch");

namespace {

constexpr float MostDropSeconds = 10, MostPartedSeconds = 5, MostBehindSeconds = 5, FarBehind = 40;
// By then the fence is solid, and has pushed whoever stood on it to one side.
constexpr float ClosingSeconds = 2.5f;

// Whether an unfrozen monster outside any formation is far behind the hero.
bool IsStraggler(const BaseHeroBlock &monster) {
    const Vec2 away = (monster.Position() - PlayerController::Position()).xy();
    // The two products add up to a dot product, which is negative behind the hero: 50 units to the
    // left of one who heads right gives -50.
    const Vec2 along = away * PlayerController::PlayerDirection();
    return away.Length() > FarBehind && along.x + along.y < 0 && !monster.isFrozen &&
           !monster.object->GetAbove<BlockFormationMonster>();
}

}  // namespace

void BattleWatch::PhysicsStep() {
    if (!BattleStatus::IsRunning()) return;
    WatchBoss();
    WatchStragglers();
}

void BattleWatch::WatchBoss() {
    const Ref<BlockMonsterBoss> boss = BlockMonsterBoss::Boss();
    if (!boss) return;
    // The fence is looked up once, in the first step that finds a boss, and has to be in the scene
    // by then.
    if (!std::exchange(hasSeenBoss, true)) fence = FindFirst<BlockFormationFrame>();
    bossSeconds += Time::Delta();
    const bool hasLanded = boss->bossStatus != MonsterBossStatus::OnEnter;
    if (!hasLanded && bossSeconds >= MostDropSeconds) Report("the boss has not landed");
    const bool isHeroInside = fence->Encloses(PlayerController::Position());
    const bool areParted = hasLanded && isHeroInside != fence->Encloses(boss->Position());
    // Until the fence has closed, hasOutrun is judged anew in each step, so a hero who is back
    // inside with the boss clears it. Afterwards the last verdict stands.
    if (bossSeconds < ClosingSeconds) {
        wasFaster = wasFaster || PlayerController::PlayerSpeed() > HeroUser::PlayerSpd();
        hasOutrun = wasFaster && (!isHeroInside || areParted);
    }
    if (hasOutrun) return;
    // Only an unbroken parting counts: 4 seconds apart and one step together start again from 0.
    partedSeconds = areParted ? partedSeconds + Time::Delta() : 0;
    if (partedSeconds >= MostPartedSeconds)
        Report(isHeroInside ? "the fence shuts the boss out" : "the fence shuts the hero out");
}

void BattleWatch::WatchStragglers() {
    // The map is built anew from the old one in each step. A monster that has caught up or is gone
    // drops out, so its time starts from 0 if it falls behind again. The keys are only compared,
    // never followed.
    const auto before = std::exchange(stragglers, {});
    for (const Ref<BaseHeroBlock> &monster : MonstersHelper::MonsterBlocks()) {
        if (!IsStraggler(*monster)) continue;
        const auto known = before.find(monster.target);
        const float seconds = Time::Delta() + (known == before.end() ? 0 : known->second);
        stragglers[monster.target] = seconds;
        if (seconds >= MostBehindSeconds) Report("a monster stays far behind: " + monster->Name());
    }
}

void BattleWatch::Report(const std::string &what) {
    if (fault.empty()) fault = Format("{0}, at {1:N0} s", what, HeroUser::Time());
}

}  // namespace Orvane::Game::Lumbrell::Hero
