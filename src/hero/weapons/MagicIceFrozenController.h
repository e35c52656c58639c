// The ice pickup: freezes the field, or a circle around the hero, and for its time whatever comes close to him.
#pragma once

#include <optional>

#include "hero/data/BlockTypes.h"
#include "hero/weapons/BaseHeroWeaponController.h"

namespace Orvane::Game::Lumbrell::Hero {

class MagicIceFrozenController : public BaseHeroWeaponController {
public:
    using BaseHeroWeaponController::Show;
    using Component::Get;
    // The one whose effect lasts, or nothing.
    static Ref<MagicIceFrozenController> Instance();
    // That one, or a new one.
    static Ref<MagicIceFrozenController> Get();
    // Whether the whole field is frozen, so that newcomers freeze too.
    static bool IsFrozen();
    // The seconds of all pickups that are in force; -1 without one.
    static float FrozenDuration() { return Instance() ? Instance()->frozenDuration : -1; }

    // Freezes for so many seconds, added to those of a freeze that still lasts.
    void Show(HeroBlockSubType kind, float seconds);
    // Freezes what touches the frost around the hero.
    void ContactEnter(const Contact &contact) override;
    // A second of its clip is over: it plays again, or the effect ends.
    void OnPlayFinished();

    // The effects of the full freeze and of the circle.
    Ref<Object> particle, particleCircle;

    MORE_FIELDS(BaseHeroWeaponController, particle, particleCircle)
    METHODS(OnPlayFinished)

private:
    // Seconds since the first pickup.
    float Age() const;
    // Whether the last pickup was the one that freezes a circle only.
    bool IsCircle() const { return magicBoxType == HeroBlockSubType::DroppedIceFrozenCircle; }

    HeroBlockSubType magicBoxType{};
    float frozenDuration = 0;
    // Game time of the first pickup.
    std::optional<double> begunAt;
    int playNum = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
