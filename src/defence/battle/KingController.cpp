/*
 * Keeps the king's health and leads his guards through one duty after another. A hit goes from
 * GetHurt through Damage, and health that is used up sets the failed status. CreateGuarder fills
 * the list of guards, the first EnemyNotify of a wave runs SendGuards, and
 * OnGuarderTaskCompletedJudge runs CallGuardsHome. The two flags that SendGuards clears let the
 * noise and the call home happen once until the next sending.
 */
#include "defence/battle/KingController.h"

#include <algorithm>

#include "defence/battle/GameController.h"
#include "defence/battle/ScreenHooks.h"
#include "defence/board/AreasController.h"
#include "defence/board/people/PeoplesController.h"
#include "defence/units/BlockGuarder.h"
#include "defence/units/SoliderController.h"
#include "empire/army/DefenseLevel.h"
#include "empire/army/EmpGuarder.h"
#include "engine/figure.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/ProgressBar.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(KingController, "Defence.KingController");

// ---- The king

void KingController::Created() {
    SceneSingleton::Created();
    TakeCellFromPosition();
    InitHp(FullHealth);
    progress->Hide();
}

void KingController::FirstFrame() { AreasController::Push(this, true); }

void KingController::OnPicked() { screenHooks.showKing(); }

bool KingController::GetHurt(float value, BlockPropType) {
    if (Damage(value) > 0) return false;
    GameController::SetStatus(GameStatus::GameoverFailed);
    return true;
}

float KingController::Damage(float value) {
    if (IsDestroyed()) return 0;
    // Read before the subtraction, so that the fall is fired by the one hit that crosses zero and
    // later hits fire nothing. With hp_original 10, a hit of 1.5 on 4 leaves 2.5 and the bar gets
    // 25; below zero the bar gets 0.
    const bool wasAlive = hp > 0;
    hp -= value;
    progress->DisplayKing(std::max(hp, 0.f) / hp_original * 100);
    if (wasAlive) animator->Fire(hp > 0 ? "hurt" : "fall");
    return hp;
}

void KingController::SetFlagInfo(const std::string &text) {
    flagObj->SetActive(!text.empty());
    tm_info->text = text;
}

void KingController::SetLv() { lv->text = Format("{0}级", DefenseLevel::DefCurrentLevelId); }

void KingController::KeepClearOf(BoardCell link) {
    constexpr int CellsBetweenLines = 3;
    // The scene places them towards the right and the top, for a chain that passes on the left and below.
    const Vec2 mirror{(x + 1 - link.x) % CellsBetweenLines == 0 ? -1.f : 1.f,
                      (y + 1 - link.y) % CellsBetweenLines == 0 ? -1.f : 1.f};
    for (const Ref<Object> &part : {palaceObj, flagObj, Ref(lv->object), Ref(progress->object)}) {
        const Vec3 place = part->LocalPosition();
        part->SetLocalPosition({place.x * mirror.x, place.y * mirror.y, place.z});
    }
}

// ---- His guards

void KingController::Reset() {
    if (!instance) return;
    instance->StopAll();
    instance->guarders.clear();
    instance->notifys.clear();
}

void KingController::CreateGuarder() {
    const std::optional<DefenseLevel> &level = DefenseLevel::CurrentLevel();
    if (!instance || !level) return;
    instance->SetFlagInfo(level->info);
    const DefencePropAbility::Row ability = DefencePropAbility::PropAbilityGuarder();
    instance->tm_soldierNum->text.clear();
    if (!ability || ability->status < 0) return;
    // The exchange empties the list before the first OnDeath runs, so none of the old guards can
    // be found in it while they die.
    for (const Ref<BlockGuarder> &guard : std::exchange(instance->guarders, {})) guard->OnDeath();
    EmpGuarder::GetData();
    for (int i = 0; i < level->guarder_num; ++i) {
        const Ref<BlockGuarder> guard = PeoplesController::GetGuarder()->Get<BlockGuarder>();
        guard->InitData();
        guard->object->name += std::to_string(i);
        guard->index = i;
        guard->SetPosition(Pos().xy());
        // Scale zero keeps a new guard invisible at the king's place.
        guard->object->SetLocalScale({});
        instance->guarders.push_back(guard);
    }
    instance->tm_soldierNum->text = std::to_string(GetGuarderNum());
}

Ref<BaseBlock> KingController::GetGuarder(Vec2 pos, float distance) {
    if (!instance) return {};
    for (const Ref<BlockGuarder> &guard : instance->guarders)
        if (Distance(pos, guard->Position()) < distance) return guard;
    return {};
}

void KingController::GuarderDeath(const Ref<BlockGuarder> &guard) {
    if (instance) {
        // Struck off before the label is written, because GetGuarderNum counts this list.
        std::erase(instance->guarders, guard);
        instance->tm_soldierNum->text = std::to_string(GetGuarderNum());
    }
    guard->OnDeath();
}

void KingController::EnemyNotify(int wave_id, int /*path_id*/, const std::vector<Path> &road) {
    // The insertion succeeds just once for each wave id, so repeated warnings of a wave start
    // nothing until Reset clears the set.
    if (instance && instance->notifys.insert(wave_id).second)
        instance->Run(instance->SendGuards(wave_id, road.empty() ? instance->_pathsData : road));
}

// The road is taken by value because the routine still needs it after its first wait, when the
// caller's vector may be gone.
Routine KingController::SendGuards(int wave, std::vector<Path> road) {
    isPlayBattlefield = false;
    isTaskCompleted = false;
    EmpGuarder::GetData();
    // The test for an empty road must come first, as front needs an element. A king in row 2 and a
    // road that begins in row 5 give true.
    const bool goUp = !road.empty() && y < road.front().y;
    // A copy, since GuarderDeath can erase from the list during the waits below and would upset a
    // loop over it.
    const std::vector<Ref<BlockGuarder>> ranks = guarders;
    for (const Ref<BlockGuarder> &guard : ranks) {
        if (!guard) continue;
        const int depth = goUp ? SoliderController::SortingZClose() : SoliderController::SortingZRemote();
        guard->root->SetLocalPosition({0, 0, float(depth)});
        guard->wave_id = wave;
        guard->DisplayGoal(road, {});
        guard->StartToFightting();
        co_await Random::Range(0.1f, 0.3f);
    }
}

void KingController::PlayBattlefield() {
    // The exchange sets the flag and gives its old value, so only the first call after SendGuards
    // gets through.
    if (instance && !std::exchange(instance->isPlayBattlefield, true))
        AudioController::PlayBattlefield(GetGuarderNum());
}

void KingController::OnGuarderTaskCompletedJudge(int /*group_id*/) {
    if (instance && !std::exchange(instance->isTaskCompleted, true)) instance->Run(instance->CallGuardsHome());
}

Routine KingController::CallGuardsHome() {
    if (guarders.empty()) co_return;
    // The first guard decides for all of them on which side of the king they are.
    const bool areBelow = guarders.front()->Position().y < Position().y;
    std::vector<Ref<BlockGuarder>> ranks = guarders;
    // Sorted from the top down, which is nearest first for guards below the king. Above him,
    // places 1, 3 and 2 become 3, 2, 1, and the reversal after the cheer makes them 1, 2, 3.
    std::ranges::stable_sort(ranks, std::greater(), [](const Ref<BlockGuarder> &guard) { return guard->Position().y; });
    for (const Ref<BlockGuarder> &guard : ranks) {
        guard->PlayCheer();
        guard->root->SetLocalPosition({0, 0, float(SoliderController::SortingZClose())});
    }
    co_await 0.5f;
    if (!areBelow) std::ranges::reverse(ranks);
    for (const Ref<BlockGuarder> &guard : ranks) {
        // Tested here because time has passed since the copy was made. Three guards leave 0.5, 0.8
        // and 1.1 seconds after the cheer.
        if (guard) guard->ReturnHome();
        co_await 0.3f;
    }
}

}  // namespace Orvane::Game::Lumbrell::Defence
