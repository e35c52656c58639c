// A scripted emperor. He founds his empire, answers memorials and leaves narrations, all by real taps.
//
//     rule careful 3      in a script: rules for three months, or until he falls
//     rule careless 60
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "engine/routine.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// How an emperor decides.
struct Temper {
    // The one of this name; throws when there is none.
    static const Temper &Named(std::string_view name);

    std::string_view name;
    // The buttons that he likes, the best first. Where a memorial has none of them he takes its last.
    std::vector<std::string_view> answers;
    // Whether he levies before the army's pay runs out, and refills the seats of those who report. Else he borrows.
    bool minds;
};

class ScriptedEmperor {
public:
    explicit ScriptedEmperor(const Temper &temper) : temper(temper) {}

    // From the start dialog: makes random picks with land and people among them, and opens the court.
    Routine Found();
    // Rules for so many months, or until he falls.
    Routine Rule(int months);

    // The memorials that he has answered.
    int answered = 0;
    // The most game seconds for which a memorial was due and none was presented.
    double longestSilence = 0;

private:
    // Makes the one move that the screen calls for.
    Routine Move();
    // Presses his favourite button of the open memorial.
    Routine Answer();
    // Opens the oldest memorial on the desk.
    Routine OpenSlip();
    // Takes the one-off levy.
    Routine Levy();
    // Fills an office for gold.
    Routine Appoint(BlockOfficerType office);
    // Takes a loan that he will not think of again.
    Routine Borrow();
    // Measures the silence.
    void Listen();

    const Temper &temper;
    bool hasBorrowed = false;
    int presented = 0;
    double silentSince = 0;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
