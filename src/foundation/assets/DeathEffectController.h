// Small bursts where somebody dies or is hit.
#pragma once

#include "engine/draw.h"
#include "foundation/assets/ObjectPool.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell {

// Controllers of effects are made at first need like dialogs, but stand in the world and are never shown as such.
class EffectController : public BaseDialogController {
public:
    void FirstFrame() override {}
    // Makes the controller at the scene's root.
    static Ref<BaseDialogController> InitBase(const Ref<BaseDialogController> &instance, std::string_view path) {
        return InitBaseToSence(instance, path);
    }
};

class DeathEffectController : public Dialog<DeathEffectController, EffectController> {
public:
    static constexpr std::string_view Template = "DeathEffectController";

    // A puff above somebody who dies.
    static void Display(const Ref<Object> &transform);
    // The burst of a knockout.
    static void DisplayKO(const Ref<Object> &transform);
    // A spark on a monster that is hit; in a storm of hits not on all.
    static void DisplayMonsterBeAttack(const Ref<Object> &transform, float scale = 1);
    // One on a boss, always.
    static void DisplayMonsterBossBeAttack(const Ref<Object> &transform, float scale = 1);

    // Template paths.
    std::string peopleDeathObj, koDeathObj, monsterBeAttackObj;

    MORE_FIELDS(EffectController, peopleDeathObj, koDeathObj, monsterBeAttackObj)

private:
    // An effect that waits, or a new one; it waits again after its time.
    Ref<Particles> Pooled(Parked<Object> &parked, const std::string &path, float seconds);
    // One that plays a single time.
    Ref<Object> Once(const std::string &path, Vec3 place, float seconds);

    Parked<Object> queDeathEffects, queBeAttack;
};

}  // namespace Orvane::Game::Lumbrell
