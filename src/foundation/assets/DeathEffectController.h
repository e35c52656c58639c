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
    static Ref<BaseDialogController> InitBase(const Ref<BaseDialogController> &instance, std::string_view path) {
        return InitBaseToSence(instance, path);
    }
};

class DeathEffectController : public Dialog<DeathEffectController, EffectController> {
public:
    static constexpr std::string_view Template = "DeathEffectController";

    static void Display(const Ref<Object> &transform);
    static void DisplayKO(const Ref<Object> &transform);
    static void DisplayMonsterBeAttack(const Ref<Object> &transform, float scale = 1);
    static void DisplayMonsterBossBeAttack(const Ref<Object> &transform, float scale = 1);

    // Template paths.
    std::string peopleDeathObj, koDeathObj, monsterBeAttackObj;

    MORE_FIELDS(EffectController, peopleDeathObj, koDeathObj, monsterBeAttackObj)

private:
    Ref<Particles> Pooled(Parked<Object> &parked, const std::string &path, float seconds);
    Ref<Object> Once(const std::string &path, Vec3 place, float seconds);

    Parked<Object> queDeathEffects, queBeAttack;
};

}  // namespace Orvane::Game::Lumbrell
