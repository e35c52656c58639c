// The controller of the court's scene: it starts the empire, runs its clock and ends it.
#pragma once

#include <optional>
#include <string>

#include "data/idioms/DefenceLevelIdiom.h"
#include "data/modes/CourtTypes.h"
#include "engine/fields.h"
#include "foundation/ui/SceneSingleton.h"
#include "foundation/util/CourtStatus.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// What goes wrong with the nation.
ENUM(NationalStatus, Idle = 0, Peace = 1, Famine = 2, SevereFamine = 3, NaturalDrought = 4, NaturalEarthquake = 5,
     NaturalFloods = 6, NaturalSeaWave = 7, War = 8)

// What the emperor has just done.
ENUM(OnOperationType, Empty = 0, Day = 1, OnAd = 2, OfficerEnroll = 3, OfficerPromotion = 4, OfficerReport = 5,
     Battlefield = 6)

class GameController : public SceneSingleton<GameController> {
public:
    // Opens the court's tables.
    void Created() override;
    // Goes on with the stored empire, or asks for a new one.
    void FirstFrame() override;
    // Pauses the court while the application is in the background.
    void AppPaused(bool paused) override;

    // Starts the clock of an empire that exists; a second call doesn't start a second one.
    void OnStart();
    // Reads purse and land afresh.
    static void Init();
    // Frees the camera shortly.
    static void OnPlay();
    // One second of the empire; every 31st turns the month. It runs whatever the status.
    static void Tick();
    // The ticks from one month to the next.
    static int TicksInMonth();
    // Books what follows from an action of the emperor.
    static void OnOperation(OnOperationType operationType, BlockOfficerType blockOfficer = {});
    // Wipes the empire, all or nothing, before a new one is founded.
    static void GameReset();

    // The status that all modes share.
    static GameStatus Status() { return CourtStatus::Get(); }
    // Sets it. Gameover writes the verdicts and opens the last dialog, and only a new scene ends it.
    static void SetStatus(GameStatus status) { CourtStatus::Set(status); }
    // Shows the warning of a national status, which is not kept.
    static void SetEmpireStatus(NationalStatus status);
    // Why the reign ends.
    static const std::string &Reason();
    // Sets that.
    static void SetReason(const std::string &reason);
    // Writes the verdicts and opens the last dialog.
    static void OnGameover();
    // Writes the chronicle's verdict on corruption, unless there was hardly any.
    static void GetCorruptionInfo();
    // Writes the chronicle's verdict on taxes and hunger, unless both were low.
    static void GetTaxStatus();

    // ---- For an idiom board in the court's scene
    // Makes the status Idle, also after the end.
    static void Reset() { CourtStatus::Restart(GameStatus::Idle); }
    // Stops the clock and begins again at the same level.
    void Replay();
    // Ends the game as lost, a second from now.
    static void OnError();
    // Sounds a solved idiom and leaves fewer hints the more are solved.
    static void OnSuccess();
    // A random idiom to open a chain with.
    static std::optional<DefenceLevelIdiom> GetChallgeFirst() { return DefenceLevelIdiom::GetChallgeFirst(); }

private:
    Running clock;
    // What the status was before the application paused.
    std::optional<GameStatus> statusBeforePause;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
