// What the empire's books want of the court above them. The court fills these in its Hooks.cpp; until then they do
// nothing, and a reign runs without a window.
#pragma once

#include <memory>
#include <optional>
#include <string>

#include "data/modes/CourtTypes.h"
#include "empire/records/HallNote.h"
#include "empire/records/RecordTypes.h"
#include "engine/hook.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HallDebitHistory;
class HallOfficer;
class HallPlace;

// The hall and those who stand in it.
struct HallHooks {
    // Brings the stored officers to their seats when the scene of an existing empire starts.
    Hook<void()> seatOfficers;
    // Makes the actor of a new officer and lets him walk in; may set the seat's `prefab_id` and `place_index`.
    Hook<void(HallPlace &seat, const std::shared_ptr<HallOfficer> &officer)> seatOfficer;
    // Shows a line in the bubble of an office's actor.
    Hook<void(BlockOfficerType, const std::string &)> showTip;
    // Shows countdown, year and month, every tick. It only reads `AppConfig::progressValue`.
    Hook<void()> displayProgress;
    // Refreshes counters and badges at the end of every tick.
    Hook<void()> display;
    // Shows a warning about the state of the nation.
    Hook<void(const std::string &)> displayWarning;
    // Lets the emperor look hungry.
    Hook<void()> emperorHungry;
    // How many people have broken into the hall.
    Hook<int()> crowdInHall;
    // Sends in a crowd, and the guards that meet it.
    Hook<void(const std::string &reason, int hungry, int rioters, int guards)> sendCrowd;
};

// The builders of memorials, and the intelligence officer who brings them.
struct MemorialHooks {
    // Seeds the catalogues of events and of chat when the scene is made.
    Hook<void()> init;
    // Forgets the last empire: the table of events, duty lists, waiting memorials, crowds. Runs inside the wipe.
    Hook<void()> reset;
    // The memorial of a FoodCrisis, Plague, WarAggress, WarPlunderDefence, WarSiegeDefence, WarFallen or
    // WarForcedCedeTerritory; nothing where there is none to make.
    Hook<std::optional<HallNote>(EventType)> createNote;
    // The memorial in which a lender asks for his money.
    Hook<std::optional<HallNote>(const HallDebitHistory &)> createDebtNote;
    // Sends a new messenger with a memorial.
    Hook<void(const HallNote &)> report;
    // Hands the intelligence officer a random catalogue event of a kind, which he may report at once.
    Hook<void(EventType, bool reportNow)> addRandomEvent;
};

// The court's dialogs.
struct DialogHooks {
    // Opens the dialog that founds an empire; it calls `GameController::OnStart` in the end.
    Hook<void()> showEmpireStart;
    // Opens the dialog that ends a reign.
    Hook<void()> showGameOver;
    // Opens the warning of a crowd.
    Hook<void(const std::string &title, const std::string &text)> showWarning;
    // Opens the dialog that fills an office.
    Hook<void(BlockOfficerType)> showEnroll;
};

inline HallHooks hallHooks;
inline MemorialHooks memorialHooks;
inline DialogHooks dialogHooks;

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
