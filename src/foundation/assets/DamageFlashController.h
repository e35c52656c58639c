// Who shows floating numbers, and when.
#pragma once

#include <deque>

#include "foundation/assets/DamageText.h"

namespace Orvane::Game::Lumbrell {

// The damage that the hero takes waits in a line, so that a burst of hits can be read.
class DamageFlashController : public Dialog<DamageFlashController, EffectController> {
public:
    static constexpr std::string_view Template = "DamageFlashController";
    // Starts the work on the line.
    void FirstFrame() override;
    // Numbers that still wait don't follow the hero into the next scene.
    void Destroyed() override { queueDamageDatas.clear(); }

    // Queues damage that the hero took; a long line sums it up.
    static void PushDamage(Vec3 point, float number, Colour color = Palette::White);
    // Shows healing that moves with its parent.
    static void PushHeroHp(const Ref<Object> &parent, Vec3 point, float number);
    // A hit on a monster. In a storm of hits only so many get a number as can be read.
    static void HeroPush(Vec3 point, float value, HurtType hurtType);

private:
    struct DamageData {
        Vec3 point;
        float number = 0;
        Colour color;
    };
    // Shows the waiting numbers, a few a second.
    Routine CheckQueueDamageDatas();

    static inline std::deque<DamageData> queueDamageDatas;
};

// The same numbers at once.
struct FlashsController {
    // A hit on a monster.
    static void HeroPush(Vec3 point, float value, HurtType hurtType) {
        DamageFlashController::HeroPush(point, value, hurtType);
    }
    // Damage that the hero took.
    static void PushHeroDamage(Vec3 point, float number, Colour color = Palette::White);
    // His healing.
    static void PushHeroHp(Vec3 point, float number);
    // A gain or a loss, at a size.
    static void PushScreen(float x, float y, int number, float scale);
};

}  // namespace Orvane::Game::Lumbrell
