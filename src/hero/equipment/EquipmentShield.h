// The three shields, which are one state machine: a shield waits for a contact or holds for a time, and then closes.
#pragma once

#include <string>

#include "foundation/ui/SceneSingleton.h"
#include "hero/equipment/BaseHeroEquipmentController.h"

namespace Orvane::Game::Lumbrell::Hero {

ENUM(ShieldType, Empty = 0, NormalShield, LongDefenseShield, ShockShield, ShockShielding, InvincibleShield)

class BaseEquipmentShield : public BaseHeroEquipmentController {
public:
    // Counts the time of the states that hold.
    void Frame() override;
    // Blows shots up; a monster or shot also breaks a normal shield and sets off a shock shield.
    void ContactEnter(const Contact &contact) override;
    // Is gone, unless another shield is queued; either way the extra reward ends.
    void OnClose() override;

    ShieldType shieldType = ShieldType::Empty;
    float lifeTime = 0, superManLifeTime = 0;
    // Seconds for which it holds after its shock wave.
    float holdSeconds = 1;
    // Its shock wave may begin the super-man state.
    bool isEternal = false;
    // What the battle's log says when it is raised, when its wave goes off, and when its time is up.
    std::string raisedNote, waveNote, closedNote;
    // With this note a contact ends it once its time is up.
    std::string brokenNote;

    MORE_FIELDS(BaseHeroEquipmentController, holdSeconds, isEternal, raisedNote, waveNote, closedNote, brokenNote)

protected:
    // Takes a state. During the super-man state one shield is queued instead.
    void ShowNormalShield(ShieldType type, float seconds);

private:
    // Plays the shock wave, and holds from now on.
    void Shock();
    // Writes a note with the time, and closes.
    void End(const std::string &note);

    bool isQueued = false;
};

// The mad warrior's shield: nothing hurts him while it stands.
class EquipmentShield : public LazySingleton<EquipmentShield, BaseEquipmentShield> {
public:
    static constexpr std::string_view Template = "EquipmentShield";
    // Raises it.
    static void Play(ShieldType type, float seconds) { Get()->ShowNormalShield(type, seconds); }
    // Whether it holds.
    static bool IsInvincible() { return Current() && Current()->lifeTime > 0; }
};

// The crocodile bracer's shield: nothing hurts him after its shock wave.
class EquipmentShieldFistJE : public LazySingleton<EquipmentShieldFistJE, BaseEquipmentShield> {
public:
    static constexpr std::string_view Template = "EquipmentShieldFistJE";
    // Raises it.
    static void Play(ShieldType type, float seconds) { Get()->ShowNormalShield(type, seconds); }
    // Whether it holds.
    static bool IsLongDefenseShield() { return Current() && Current()->shieldType == ShieldType::LongDefenseShield; }
};

// The eternal bracer's shield, which stops no blow.
class EquipmentShieldFistYH : public LazySingleton<EquipmentShieldFistYH, BaseEquipmentShield> {
public:
    static constexpr std::string_view Template = "EquipmentShieldFistYH";
    // Raises it.
    static void Play(ShieldType type, float seconds) { Get()->ShowNormalShield(type, seconds); }
    // Whether the super-man state lasts.
    static bool SuperManAbility() { return Current() && Current()->superManLifeTime > 0; }
};

}  // namespace Orvane::Game::Lumbrell::Hero
