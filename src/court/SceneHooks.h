// What events and offices want of the hall and of the screens. Those fill them; until then every answer runs without.
#pragma once

#include <optional>
#include <string>

#include "data/modes/CourtTypes.h"
#include "empire/records/HallNote.h"
#include "empire/records/OfficerTypes.h"
#include "empire/records/RecordTypes.h"
#include "engine/hook.h"
#include "engine/ref.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class BaseOfficerBlock;

// The actors, by their office. Each does nothing for an office that has no actor in the hall.
struct ActorHooks {
    // Sets an actor's status; `Die` removes him.
    Hook<void(BlockOfficerType, OfficerStatus)> setStatus;
    // Lets him faint.
    Hook<void(BlockOfficerType)> faint;
    // Lets him die at his work.
    Hook<void(BlockOfficerType)> faintToDie;
    // Has two guards drag him out.
    Hook<void(BlockOfficerType)> dragAway;
    // Lets him walk up and present this memorial instead of one of his own.
    Hook<void(BlockOfficerType, const HallNote &)> sendOfficer;
    // Tells the emperor's actor who is reporting.
    Hook<void(EmperorStatus)> setEmperorStatus;
    // Sends a new messenger; without a memorial he takes the oldest pending one.
    Hook<void(const std::optional<HallNote> &)> sendMessenger;
    // Whether a messenger has yet to present a memorial of this kind.
    Hook<bool(EventType)> isMessengerWaiting;
    // Draws a vacant office that no unread recommendation names, or `Empty`.
    Hook<BlockOfficerType()> drawVacantOffice;
    // Forgets the crowds that were on their way, for a new empire.
    Hook<void()> forgetCrowds;
};

// The dialogs that take arguments. All others are opened by name, through `Menus`.
struct ScreenHooks {
    // Opens a stored memorial.
    Hook<void(const HallNote &)> showNote;
    // Opens the card of an officer, and that of a dog in office.
    Hook<void(const Ref<BaseOfficerBlock> &)> showOfficer, showDoger;
    // Opens the battle against the side that a foreign war's button names.
    Hook<void(int index, const HallNote &)> showBattlefield;
    // Sets the tip of the warning dialog.
    Hook<void(const std::string &)> setWarningTips;
};

inline ActorHooks actorHooks;
inline ScreenHooks screenHooks;

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
