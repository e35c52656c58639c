// Starts the run of the current level, and turns changes of the battle's status into what they mean.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "hero/battle/BattleStatus.h"

namespace Orvane::Game::Lumbrell::Hero {

class GameController : public SceneSingleton<GameController> {
public:
    // The hero is refilled before the avatar and the HUD look at him.
    static constexpr int FirstFrameOrder = -1;
    static constexpr float EnergyPerRun = 5;

    // Clears what the last run has left.
    void Created() override;
    // Starts the run, or goes back to the map when it cannot be played.
    void FirstFrame() override;

    // The battle's status.
    static GameStatus Status() { return BattleStatus::Get(); }
    // Asks for a status. An end gives way only to Revive; Playing waits for the last open dialog; only a running
    // battle can be won, lost or call its boss. Outside the battle scene nothing happens.
    static void SetStatus(GameStatus value);
    // Brings the hero back with half his health.
    void OnRevive();

    // The boss has come in this run.
    static inline bool isBoss = false;

    METHODS(OnRevive)

private:
    // Whether the hero and the level are fit for a run.
    static bool CanStart();
    // Whether the present status gives way to this one.
    static bool Accepts(GameStatus value);
    // Lets the battle go on after a death.
    void Revive();
};

}  // namespace Orvane::Game::Lumbrell::Hero
