// The emperor on his throne: he grumbles, drinks, and defends himself. His death ends the reign.
#pragma once

#include <map>

#include "court/hall/actors/BaseOfficerBlock.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class BlockOfficerEmperor : public SceneSingleton<BlockOfficerEmperor, BaseOfficerBlock> {
public:
    // Lets him say what belongs to a status, but each only three times while the program runs.
    static void SetEmperorStatus(EmperorStatus status);

    // Registers him.
    void Created() override;
    // Drinks if there is wine, and calls for ministers if he has hardly any.
    void FirstFrame() override;
    // Says what he means to do with his reign.
    void PlayIdleDown();

    // ---- Wine
    // Praises it.
    void OnDrinkStart();
    // Counts the cup, and wants another soon.
    void OnDrinkFinished();
    // Drinks again, or falls over after the fourth cup.
    void WantToDrink();

    // ---- The fight
    // Draws his sword.
    void OnStartFightting();
    // Raises it, and looks for whom to hit.
    void SwordPlay();
    // Turns to his opponent and hits him.
    void SwordRobber();
    // Hits his opponent.
    void Attack();
    // Aims at the nearest intruder, for ever.
    Routine SearchRobber();
    bool GetHurt(const Actor &attacker, float value) override;
    void Clean() override;

    Ref<Object> wineObj;
    Actor shootingObj;

    MORE_FIELDS(BaseOfficerBlock, wineObj)
    METHODS(OnDrinkStart, OnDrinkFinished, SwordPlay, SwordRobber)

private:
    // How often each status was set.
    static inline std::map<EmperorStatus, int> record_dic;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
