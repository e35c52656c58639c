// The level's boss: drops in from above, chases the hero and throws axes. His death wins the level.
#pragma once

#include "hero/monsters/BaseMonster.h"

namespace Orvane::Game::Lumbrell {
class BlockFormationFrame;
}

namespace Orvane::Game::Lumbrell::Hero {

class HeroLevel;

ENUM(MonsterBossStatus, Idle = 0, OnEnter, OnFightting, OnDeath, Onrush)

class BlockMonsterBoss : public BaseMonster {
public:
    // The present boss, or nothing.
    static Ref<BlockMonsterBoss> Boss() { return boss; }

    // Becomes the present boss.
    void Enabled() override { boss = this; }
    // Clears the field of all other enemies.
    void FirstFrame() override;
    // Drops in, or fights; a freeze holds him only in the fight.
    void PhysicsStep() override;
    // Steps back from the hero whom he has touched.
    void ContactEnter(const Contact &contact) override;
    // Also shows the kind's name.
    void Become(const MonsterKind &kind, const std::string &picture) override;

    // Takes the level's numbers, and begins to drop from above the hero.
    void OnEnter(const HeroLevel &level);
    // Lands, and the battle goes on.
    void OnFightting();
    // His clip lets the axes go.
    void OnShooting();
    // Takes a hit while the battle runs; the last one wins the level.
    bool GetHurt(float value, float hitTime, HurtType hurtType) override;
    // Is gone, as one kill.
    void Clean(bool isExp, HurtType hurtType) override;

    MonsterBossStatus bossStatus = MonsterBossStatus::Idle;
    // An axe's speed and attack, the seconds between throws, and the distance within which he throws none.
    float boss_wpn_spd = 0, boss_wpn_atk = 0, boss_wpn_cd = 0, boss_wpn_dis = 0;
    // What shows while he fights, and while he drops.
    Ref<Object> mainObjs, effectObjs, tf_weaponPos;
    // The dust of his landing.
    Ref<Particles> particle;
    Ref<Label> tx_name;

    MORE_FIELDS(BaseHeroBlock, bossStatus, mainObjs, effectObjs, tf_weaponPos, particle, tx_name, progressBar)
    METHODS(OnShooting)

private:
    // One step down. He lands above the hero, or wherever he is when he cannot catch up.
    void Drop();
    // One step of the fight.
    void Fight();
    // Whether his fence holds both him and the hero.
    bool IsFencedIn() const;
    // The pace at which he may back away: none at his fence, which does not stop him while he is a trigger.
    float BackingPace(float pace) const;
    // Throws again and again.
    Routine Attack();
    // Shows his health as a number.
    void ShowHp();

    Ref<BlockFormationFrame> fence;
    float dropSeconds = 0;

    static inline Ref<BlockMonsterBoss> boss;
};

}  // namespace Orvane::Game::Lumbrell::Hero
