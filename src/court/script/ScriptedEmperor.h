// A scripted emperor. He founds his empire, answers memorials and leaves narrations, all by real taps.
//
//     rule careful 3      in a script: rules for three months, or until he falls
//     rule careless 60
//
// The careful and the careless one have favourite answers. The trusting one taps what is red and does what the task
// board lists. So does the conqueror, who also marches, and fights his battles as the defence's scripted player; and so
// does the taxing one, who believes what the tax panel says. The careful and the taxing one refill the seats of those
// who report.
#pragma once

#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "court/ui/tasks/ItemViewTask.h"
#include "data/modes/CourtTypes.h"
#include "engine/routine.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// What an emperor does between memorials.
enum class Conduct {
    // He levies before the army's pay runs out.
    Minds,
    // He takes one loan and no care.
    Borrows,
    // He does the tasks of the board, but declines battles.
    Trusts,
    // He does them, taxes as the panel proposes, and cuts that a month later.
    Taxes,
    // He does them, marches every second month, and levies first where a march would need a loan.
    Conquers,
};

// How an emperor decides.
struct Temper {
    // The one of this name; throws when there is none.
    static const Temper &Named(std::string_view name);

    std::string_view name;
    // The buttons that he likes, the best first; without any he likes the red one. Where a memorial has none that he
    // likes he takes its last.
    std::vector<std::string_view> answers;
    Conduct conduct;
    // The months that his reign is measured over.
    int months = 60;
};

class ScriptedEmperor {
public:
    explicit ScriptedEmperor(const Temper &temper) : temper(temper) {}

    // From the start dialog: makes random picks with land and people among them, and opens the court.
    Routine Found();
    // Rules for so many months, or until he falls or has conquered every city.
    Routine Rule(int months);

    // The memorials that he has answered.
    int answered = 0;
    // The single levies that he has taken, and the battles that he has lost.
    int levies = 0, defeats = 0;
    // The most game seconds for which a memorial was due and none was presented.
    double longestSilence = 0;
    // The most months for which a famine went on after he had lifted the tax.
    int longestFamine = 0;

private:
    // Makes the one move that the screen calls for.
    Routine Move();
    // Presses his favourite button of the open memorial.
    Routine Answer();
    // Whether he does tasks, and the badge of the board counts some that he has yet to try this month.
    bool IsTimeForTasks() const;
    // The first card of the open board that he has not tried this month.
    Ref<ItemViewTask> NextCard();
    // Opens the board and does one of its tasks.
    Routine DoTask();
    // Pays the largest due debt; where the treasury can't, he watches the lender's video.
    Routine Repay();
    // Lowers the rate of the open tax panel until it reads 0 %, and decrees that.
    Routine AbolishTax();
    // Whether he taxes, and half a year has passed without a tax.
    bool IsTimeToTax() const;
    // Decrees what the tax panel proposes, unless it says that the people have no store.
    Routine Tax();
    // Whether he has yet to cut the tax of an earlier month.
    bool IsTimeToCut() const;
    // Cuts it on the panel, or by a policy, with another that lets the land bear more.
    Routine CutTax();
    // Carries out a policy that the treasury can pay.
    Routine Reform(std::string policy);
    // Sets out for the next city, fights for it, and comes home; where that would need a loan he levies instead.
    Routine March();
    // Whether he is a conqueror whose month for a march has come.
    bool IsTimeToMarch() const;
    // Opens the oldest memorial on the desk.
    Routine OpenSlip();
    // Opens the one-off levy and takes it.
    Routine Levy();
    // Takes it in the open panel.
    Routine TakeLevy();
    // Fills an office for gold.
    Routine Appoint(BlockOfficerType office);
    // Pays for the candidate of the open dialog.
    Routine Hire();
    // Takes a loan that he will not think of again.
    Routine Borrow();
    // Measures the silence.
    void Listen();
    // Measures the famines.
    void CountFamine();

    const Temper &temper;
    bool hasBorrowed = false;
    int presented = 0, marchedIn = 0;
    // The month in which he last taxed or lifted a tax, and whether he has cut the last one.
    int decreedIn = 0;
    bool hasCut = false;
    // The month in which he lifted the tax that the present famine is due to.
    std::optional<int> liftedIn;
    // The cards that he has tried in a month, and what the board's badge counted once he had tried them all.
    std::set<std::string> tried;
    int triedIn = 0, left = 0;
    double silentSince = 0;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
