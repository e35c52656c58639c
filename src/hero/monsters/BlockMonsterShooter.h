// A soldier who throws or shoots: alone, or carried by a grid that tells him when.
#pragma once

#include <optional>

#include "hero/monsters/BaseMonster.h"
#include "hero/monsters/FormationMonster.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockMonsterShooter : public BaseMonster {
public:
    // Recoils, walks, or begins a volley.
    void PhysicsStep() override;
    // Also takes the kind's weapon in hand.
    void Become(const MonsterKind &kind, const std::string &picture) override;
    using BaseMonster::Display;
    // Appears with the numbers of an enemy row.
    void Display(const HeroLevelEnemy &enemy) override;
    // Appears with the numbers of a formation, and fills in those that the formation lacks.
    void Display(FormationMonster &record);
    // Recoils from a hit, or dies at once.
    bool GetHurt(float value, float hitTime, HurtType hurtType) override;

    // Shows or hides the weapon in his hand.
    void DisplayMachete(bool isActive) { sr_weapon->SetActive(isActive); }
    // Shows the weapon that his formation's type calls for.
    void DisplayWeapon();
    // His clip lets a volley go.
    void OnShooting();
    // An archer's clip lets one lobbed arrow go.
    void OnArcherShooting();

    Ref<Sprite> sr_weapon;
    BlockFormationType formation_type{};
    // Seconds between volleys; a shot's life, speed and attack; the distance within which he stops firing.
    float wpn_cd = 6, wpn_td = 5, wpn_spd = 0, wpn_atk = 0, wpn_da = 3;
    // Seconds until he may fire again.
    float shootingTime = 0;
    std::optional<FormationMonster> formation;

    MORE_FIELDS(BaseHeroBlock, sr_weapon, wpn_da)
    METHODS(OnShooting, OnArcherShooting)

private:
    // Archers have clips of their own.
    std::string_view OwnTrigger(PeopleStatus peopleStatus) const override;
    // Fires from beyond his distance, hurries into view, and closes in otherwise.
    void WalkOrShoot();
    // The numbers of his volleys; one who came without a formation makes them of his own.
    const FormationMonster &Volley();
};

}  // namespace Orvane::Game::Lumbrell::Hero
