// Who shows floating numbers, and when.
#pragma once

#include <deque>

#include "foundation/assets/DamageText.h"

namespace Orvane::Game::Lumbrell {

// The damage that the hero takes waits in a line, so that a burst of hits can be read.
class DamageFlashController : public Dialog<DamageFlashController, EffectController> {
public:
    static constexpr std::string_view Template = "DamageFlashController";
    void FirstFrame() override;
    // Numbers that still wait don't follow the hero into the next scene.
    void Destroyed() override { queueDamageDatas.clear(); }

    static void PushDamage(Vec3 point, float number, Colour color = Palette::White);
    static void PushHeroHp(const Ref<Object> &parent, Vec3 point, float number);
    // A hit on a monster. In a storm of hits only so many get a number as can be read.
    static void HeroPush(Vec3 point, float value, HurtType hurtType);

private:
    struct DamageData {
        Vec3 point;
        float number = 0;
        Colour color;
    };
    Routine CheckQueueDamageDatas();

    static inline std::deque<DamageData> queueDamageDatas;
};

// The same numbers at once.
struct FlashsController {
    static void HeroPush(Vec3 point, float value, HurtType hurtType) {
        DamageFlashController::HeroPush(point, value, hurtType);
    }
    static void PushHeroDamage(Vec3 point, float number, Colour color = Palette::White);
    static void PushHeroHp(Vec3 point, float number);
    static void PushScreen(float x, float y, int number, float scale);
};

}  // namespace Orvane::Game::Lumbrell
