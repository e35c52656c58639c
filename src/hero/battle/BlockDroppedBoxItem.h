// What comes out of a box or a lucky kill: it flies to the hero when he picks it up, and takes effect.
#pragma once

#include "hero/battle/BaseHeroBlock.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockDroppedBoxItem : public BaseHeroBlock {
public:
    // Joins the other drops, unless it is on its way already.
    void FirstFrame() override;

    // Appears as the content of a box.
    void DroppedBoxDisplay(const DroppedBox &row);
    // Appears as a talent's drop; papers and equipment fly to the hero at once.
    void MonsterDroppedDisplay(HeroBlockSubType kind);
    // Is picked up, once.
    void Collected();
    // A hit picks it up too; that is no kill.
    bool GetHurt(float value, float hitTime, HurtType hurtType) override;
    void Clean(bool, HurtType) override { Collected(); }

    Ref<Sprite> sr_icon;
    // Its `mbv` is the gold of a bag, the damage of a bomb or the seconds of a freeze.
    DroppedBox droppedBox;

    MORE_FIELDS(BaseHeroBlock, sr_icon)

private:
    // Shows the picture of a kind, growing.
    void Open(HeroBlockSubType kind);
    // Flies in an arc over the hero's head.
    void FlyToHero();
    // Does what its kind does, and is gone.
    void TakeEffect();
    // Books a money bag.
    void PayGold();

    bool isCollected = false;
};

}  // namespace Orvane::Game::Lumbrell::Hero
