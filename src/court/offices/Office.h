// One of the twelve offices: it chooses a duty, presents a memorial for it, and carries out the emperor's answer.
#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "court/events/Answering.h"
#include "court/offices/OfficeRules.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallOfficerTask.h"
#include "empire/records/OfficerTypes.h"
#include "empire/records/RecordTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// What a refused resignation does to the officer; some offices ignore resignations altogether.
enum class Resignation { Faints, Dies, Ignored };

struct OfficeSettings {
    BlockOfficerType type;
    // The list of its memorial templates.
    std::string_view catalogue;
    // What the emperor is busy with while it reports.
    EmperorStatus emperorStatus;
    // What its payments are booked as.
    FinanceType finance;
    // Whether `AllAgree` accepts a duty as `Agree` does.
    bool acceptsAllAgree;
    Resignation resignation;
    OfficeRules (*rules)();
};

class Office {
public:
    // Makes an office whose lists are still to be built.
    explicit Office(const OfficeSettings &settings) : settings(settings), rules(settings.rules()) {}

    // The twelve.
    static std::vector<Office> &All();
    // The office of a type; null for the emperor, the messengers and all others.
    static Office *Find(BlockOfficerType type);
    // True at random, 49 times in a hundred.
    static bool OnRandom() { return Chance(49); }

    // The memorial that it presents now, if it has any.
    std::optional<HallNote> Get();
    // The duty that is next: an urgent one, the first ordered one, or a random one.
    std::optional<HallOfficerTask> GetTask();
    // A random template of a duty, which carries the duty's key.
    std::optional<HallNote> GetNote(const HallOfficerTask &duty);
    // Carries out an answer. The callback is not called when the funds are short.
    void OnReply(OptionType optionType, HallNote &note, const Answered &callback);
    // Whether a button accepts a duty.
    bool Accepts(OptionType option) const;
    // Writes a line into the officer's log, which changes his mood.
    void OnOfficerAction(OfficerActionType actionType) const;

    // The templates. They are built at first need, and their random values stay for the whole run.
    std::vector<HallNote> &Notes();
    // Loads the open duties, unless they are loaded and no reload is asked for.
    void InitTask(bool isReload);
    // Forgets the loaded duties.
    void ForgetTasks();

    OfficeSettings settings;
    OfficeRules rules;
    // The open duties as they were last loaded: all, the ordered ones, and those that are drawn at random.
    std::vector<HallOfficerTask> tasks, seqTasks, rndTasks;

private:
    // Loads the open duties into empty lists.
    void LoadTasks();
    // Takes the duties out of a list that may not be drawn now.
    void DropUnoffered(std::vector<HallOfficerTask> &duties) const;
    // The steps that a button runs for a memorial.
    const Steps &StepsOf(const HallNote &note, OptionType option) const;
    // Lets the officer go, or keeps him against his will.
    void AnswerResignation(OptionType option) const;

    std::vector<HallNote> notes;
};

// A duty that has no row, so that its memorial counts no completion.
inline HallOfficerTask UnlistedDuty(OfficerTaskType kind) { return {.officer_task_type = kind}; }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
