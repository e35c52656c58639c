// What it means when something touches the hero: pickups, treasure boxes, hits, and his death.
#pragma once

#include <vector>

#include "foundation/ui/SceneSingleton.h"
#include "hero/data/BlockTypes.h"

namespace Orvane::Game::Lumbrell::Hero {

class BaseHeroBlock;

class PlayerBeAttackedHelper : public SceneSingleton<PlayerBeAttackedHelper> {
public:
    // A new battle begins without the safety of a revive.
    void Created() override;
    // Opens waiting treasure boxes, and lets that safety run out.
    void Frame() override;

    // Does what the tag of a collider that touched the hero asks for.
    static void BeAttackedColliderProcess(Collider &other);
    // One attack of a monster or a shot on the hero.
    static void BeAttacked(BaseHeroBlock &enemy);
    // The shake, flash and splash of a hit.
    static void PlayBeAttackedEffect();

    // Pauses the battle and lets a treasure box wait for its turn; then its Display is called, once.
    static void OnColliderTreasureBox(Collider &other);
    // A box is done; the next one opens a second later.
    static void RemoveTreasureBox(const Ref<BaseHeroBlock> &box);

    // A revive sets it to false; it is true again after 2 seconds of game time, which pass behind a pause or an offer
    // too.
    static inline bool isReceiveHurt = true;

private:
    // Whether hits pass the hero by just now.
    static bool IsSafe();
    // Takes an attack through his defences; says whether they stopped all of it.
    static bool Suffer(float attack, HeroBlockType type, HeroBlockSubType subType);
    // A fence hurts whoever runs into it.
    static void TouchFence(const Collider &other);
    // The talent's rescue, the armour's revive, or the end.
    static void Die();
    // Opens the box that has waited longest.
    void OpenNextBox();

    std::vector<Ref<BaseHeroBlock>> treasureBoxes;
    Ref<BaseHeroBlock> openedBox;
    // Seconds since the boxes were looked at, and seconds of safety that have passed.
    float treasureBoxTime = 0, receive_num = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
