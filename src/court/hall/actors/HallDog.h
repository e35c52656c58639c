// The palace dogs: a plain one, and one that holds an office.
#pragma once

#include "court/hall/actors/BaseOfficerAction.h"
#include "defence/board/BaseBlock.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// What both have: a run into the hall, and a bite.
class HallDog : public BaseOfficerAction {
public:
    enum class Weapon { Sword, Arrow };

    // Runs in on a cloud of dust and begins to search, once the defence has soldiers.
    void OnEnter(float end_x, float end_y);
    // What it does after that.
    virtual Routine SearchRobber() { co_return; }
    // Its bite lands.
    void SwordPlay() { SwordRobber(); }
    // Turns to its enemy and bites.
    void SwordRobber();
    // Touches its enemy, which does no harm.
    void Attack(Weapon weaponType);

    Ref<Sprite> clouds;
    Ref<BaseBlock> shootingObj;

    MORE_FIELDS(BaseOfficerAction, clouds)
    METHODS(SwordPlay)
};

class BlockOfficerDog : public HallDog {
public:
    // Trots on the spot.
    void FirstFrame() override;
    // Snaps at the nearest enemy, for ever.
    Routine SearchRobber() override;
};

class BlockOfficerDoger : public HallDog {
public:
    // Shows its title and joins the reporters.
    void FirstFrame() override;
    // Walks to the middle of the hall and on to the door.
    void __Report();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
