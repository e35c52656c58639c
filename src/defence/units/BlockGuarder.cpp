/*
 * Walks a guard out along a road and home again, and lets him fight what comes near. Walking is a
 * chain of one-second moves, each starting the next when it ends; fighting is one routine, Search.
 * They share fightingObj: while it is set, DisplayGoal takes no step and Search looks for nobody
 * else.
 */
#include "defence/units/BlockGuarder.h"

#include "data/player/EmpUser.h"
#include "defence/battle/EnemysController.h"
#include "defence/battle/KingController.h"
#include "defence/board/AreasController.h"
#include "defence/board/Layers.h"
#include "defence/board/guides/Guide.h"
#include "defence/units/Arena.h"
#include "defence/units/WeaponsController.h"
#include "empire/army/EmpGuarder.h"
#include "engine/figure.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/assets/DeathEffectController.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/ProgressBar.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(BlockGuarder, "Defence.BlockGuarder");

namespace {
constexpr float CloseEnough = 0.4f, FightingGap = 0.2f, FightingDepth = -2, SecondsBetweenBlows = 0.7f;
}

void BlockGuarder::FirstFrame() {
    if (Arena::Current().isDefence) scale = 0.5f;
    ScaleRoot();
    BaseBlock::FirstFrame();
    PlayWalk(DirectionType::Top);
}

void BlockGuarder::InitData() {
    BaseBlock::InitData(EmpGuarder::Def(), EmpGuarder::Atk());
    object->GetBelow<Figure>()->Hold("tool", WeaponsController::GetSwordLight(std::max(EmpGuarder::SwordGrade(), 0)));
}

bool BlockGuarder::GetHurt(float value, BlockPropType) {
    if (IsDestroyed()) return true;
    total_guarder_hp += value * EmpUser::speedX;
    if (!DiesOf(value)) return false;
    DeathEffectController::Display(object);
    KingController::GuarderDeath(this);
    return true;
}

// ---- Out and home

void BlockGuarder::DisplayGoal(const std::vector<Path> &paths, std::optional<Path>) {
    if (fightingObj) return;
    if (!paths.empty()) {
        taskFinished = false;
        // Turns the road round and drops its first cell: A, B, C, D becomes D, C, B. The range is
        // valid only because the road is not empty.
        paths_goal.assign(paths.rbegin(), paths.rend() - 1);
        paths_home.clear();
    }
    if (paths_goal.empty()) return;
    const Path node = paths_goal.front();
    paths_goal.pop_front();
    paths_home.push_back(node);
    const Ref<BaseBlock> block = AreasController::At(node.Cell());
    // A tile or a gate ends the walk, since without a move nothing calls DisplayGoal again.
    if (!block || (block->type != BlockType::CHARACTER && block->type != BlockType::Gate)) PlayMoving(node);
}

void BlockGuarder::PlayMoving(const Path &node) {
    Vec3 end = node.Cell().Place();
    if (paths_goal.empty()) end += {Random::Range(-0.3f, 0.3f), Random::Range(-0.3f, 0.3f)};
    // The directions on the road point against his way out, so they are reversed here and used as
    // they are in ReturnHome.
    PlayWalk(Facing::Opposite(node.direction));
    Tweens::Kill(Ref(object));
    Tweens::Move(object, end, 1).Ease(Ease::Linear).Done([this] {
        object->SetLocalScale({1, 1, 1});
        DisplayGoal({}, {});
    });
}

void BlockGuarder::ReturnHome() {
    if (paths_home.empty()) return;
    const Path node = paths_home.back();
    paths_home.pop_back();
    PlayWalk(node.direction);
    Tweens::Kill(Ref(object));
    Tweens::Move(object, node.Cell().Place(), 1).Ease(Ease::Linear).Done([this] {
        // Whoever is home has gone into the palace, so that the king can be seen.
        object->SetLocalScale(paths_home.empty() ? Vec3{} : Vec3{1, 1, 1});
        ReturnHome();
    });
}

void BlockGuarder::PlayWalk(DirectionType towards) { PlayAnimatorTrigger(TakePose(Facing::Action::Walk, towards), 1); }

void BlockGuarder::PlayCheer() {
    PlayAnimatorTrigger("cheer", 1);
    taskFinished = true;
    if (progress) progress->Hide();
}

// ---- Fighting

void BlockGuarder::StartToFightting() {
    // Each start renews his health and attack, and the old search is stopped so that two never run
    // side by side.
    InitData();
    isSearching = true;
    searching.Stop();
    searching = Run(Search());
}

// The enemy is tested again after the short wait, as it may be gone by then. Clearing isSearching
// does not break off a fight; it is read only between two of them.
Routine BlockGuarder::Search() {
    co_await 1;
    while (isSearching) {
        co_await 1;
        if (!fightingObj) fightingObj = LookAround();
        if (!fightingObj) continue;
        Engage();
        co_await Random::Range(0.1f, 0.2f);
        while (fightingObj) {
            co_await Random::Range(0.1f, 0.2f);
            if (!fightingObj || Guide::IsAnyShown()) continue;
            TradeBlows();
            co_await SecondsBetweenBlows;
        }
    }
}

// The first way that shows an attacker wins, even if another has a nearer one. A tile ends the
// look along its way, while other blocks are looked past.
Ref<BaseBlock> BlockGuarder::LookAround() const {
    constexpr uint32_t Seen = BoardLayer::BlockMask | BoardLayer::AttackerMask;
    for (const Vec2 way : AppConstant::Vector2Directions)
        for (const Hit &hit : Physics::RayAll(Position(), way, WeaponDistince, Seen)) {
            const Ref<BaseBlock> block = hit.collider->object->GetAbove<BaseBlock>();
            if (block->type == BlockType::Attacker) return block;
            if (block->type == BlockType::CHARACTER) break;
        }
    return {};
}

// Gives up the rest of the way out but keeps paths_home, so he can still return. The distance
// serves as the seconds of the approach, about one unit a second.
void BlockGuarder::Engage() {
    paths_goal.clear();
    ++fightingNum;
    fightingObj->SetGuarder(this);
    const float way = Distance(Position(), fightingObj->Position());
    if (way > CloseEnough && !taskFinished) ToFightWay(way);
    PlayFighting();
}

// He stops on his own side of the enemy: if it is to his right, direction becomes Left and the
// goal lies 0.2 of a cell to its left. The scale is restored because ReturnHome shrinks whoever is
// home to nothing.
void BlockGuarder::ToFightWay(float seconds) {
    direction = Facing::Opposite(DirectionTo(fightingObj));
    const Vec2 goal = fightingObj->Position() + BoardCell().Towards(direction).Place() * FightingGap;
    Tweens::Kill(Ref(object));
    object->SetLocalScale({1, 1, 1});
    Tweens::Move(object, {goal, FightingDepth}, seconds);
}

void BlockGuarder::PlayFighting() {
    if (Arena::Current().isDefence) KingController::PlayBattlefield();
    if (Random::Range(0, 5) == 0) KickUpDust();
    PlayAnimatorTrigger(TakePose(Facing::Action::Sword, DirectionTo(fightingObj)), Random::Range(1.f, 2.f));
}

// Attack and kind are read first, because the blow may destroy the enemy. Its answer lands even
// when it has just died.
void BlockGuarder::TradeBlows() {
    PlayFighting();
    const float answer = fightingObj->atk;
    const BlockPropType kind = fightingObj->sub_type;
    if (fightingObj->GetHurt(atk, BlockPropType::PeopleGuarder)) fightingObj = {};
    GetHurt(answer, kind);
}

// What is found here is taken over by Search. With nobody in reach and none left in the wave, the
// search is told to end.
void BlockGuarder::ReSearchingEnemy() {
    if (fightingObj) return;
    fightingObj = EnemysController::GetEnemy(Position(), WeaponDistince, fightingNum);
    if (fightingObj) PlayFighting();
    else if (!EnemysController::GetEffectiveWaveEnemys(wave_id)) isSearching = false;
}

void BlockGuarder::SwordPlay() {
    if (Random::Range(0, 10) == 0) AudioController::PlaySwords(1);
}

}  // namespace Orvane::Game::Lumbrell::Defence
