// The small things that every answer to a memorial needs: its buttons, the narration, and dice.
#pragma once

#include <functional>
#include <string>

#include "empire/records/HallNote.h"
#include "empire/records/RecordTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// Ends the memorial's dialog; an answer that never calls it leaves the dialog open. It may be empty.
using Answered = std::function<void(bool)>;

// The most buttons that a memorial has.
constexpr int OptionCount = 4;

// What a button does; `Empty` for an index that no button has.
OptionType OptionOf(const HallNote &note, int index);
// What a button says; without a label it is not offered.
std::string OptionLabel(const HallNote &note, int index);
// Sets a button.
void SetOption(HallNote &note, int index, const std::string &label, OptionType type);

// Opens the dialog that tells the queued lines.
void ShowNarration();
// Opens the narration without the lines of the bookkeeping.
void ShowNarrationFiltered();
// Shows a short toast.
void Announce(const std::string &text);
// Changes the popular feeling and tells of it.
void ChangeFeeling(float change);

// A random whole number, both ends included.
int Between(int low, int high);
// True at random, so many times in a hundred.
bool Chance(int percent);
// A fraction in whole per cent; halves go to the even number.
int Percent(float fraction);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
