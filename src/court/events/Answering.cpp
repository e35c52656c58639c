/*
 * Gives the answers to memorials their common tools: access to a button's label and type by index,
 * the narration and toasts, and random draws. Buttons are reached through two tables of member
 * pointers, and an index outside them is harmless: reading gives an empty value and writing does
 * nothing.
 */
#include "court/events/Answering.h"

#include <cmath>

#include "data/modes/CourtTypes.h"
#include "empire/sim/LogicPopularFeelingController.h"
#include "engine/maths.h"
#include "engine/time.h"
#include "foundation/ui/ProcessRecordsController.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

// Index 2 stands for opt3 here and for opt3_type below; both tables must keep the same order, or a
// label would get another button's action.
constexpr std::string HallNote::*labels[OptionCount] = {&HallNote::opt1, &HallNote::opt2, &HallNote::opt3,
                                                        &HallNote::opt4};
constexpr OptionType HallNote::*types[OptionCount] = {&HallNote::opt1_type, &HallNote::opt2_type, &HallNote::opt3_type,
                                                      &HallNote::opt4_type};

// Whether a memorial can have a button of this index.
bool IsOption(int index) { return index >= 0 && index < OptionCount; }

}  // namespace

OptionType OptionOf(const HallNote &note, int index) {
    return IsOption(index) ? note.*types[index] : OptionType::Empty;
}

std::string OptionLabel(const HallNote &note, int index) { return IsOption(index) ? note.*labels[index] : ""; }

void SetOption(HallNote &note, int index, const std::string &label, OptionType type) {
    if (!IsOption(index)) return;
    note.*labels[index] = label;
    note.*types[index] = type;
}

void ShowNarration() { ProcessRecordsController::Get()->Show(); }

void ShowNarrationFiltered() {
    // Showing forgets earlier filters.
    ShowNarration();
    ProcessRecordsController::AddFilter(ProcessType::ChargeOff);
}

void Announce(const std::string &text) { Toast::Show(text, 2); }

void ChangeFeeling(float change) { LogicPopularFeelingController::PPF(TaskType::Empty, change); }

// The upper end of Range is excluded for whole numbers, hence the 1: Between(1, 3) draws from 1, 2
// and 3.
int Between(int low, int high) { return Random::Range(low, high + 1); }

// The draw is 0 to 99, so 30 wins on 0 to 29, 0 never wins and 100 always does.
bool Chance(int percent) { return Random::Range(0, 100) < percent; }

// 0.125 gives 12.5 and so 12, while 0.375 gives 37.5 and so 38.
int Percent(float fraction) { return ToInt(std::nearbyint(fraction * 100)); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
