// Events that send the emperor to another mode: to the idiom challenge or into the mine.
#include <string>

#include "court/events/Answering.h"
#include "court/events/EventHandlers.h"
#include "court/events/EventKind.h"
#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "empire/records/CourtState.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallTaskChallenge.h"
#include "empire/records/HallTaskMiner.h"
#include "empire/records/RecordTypes.h"
#include "empire/records/TaskHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::EventHandlers {

namespace {

// Makes a memorial the order for a task.
HallNote &AsOrder(HallNote &note, TaskType task, const std::string &name) {
    // The memorial is changed in place, since Answer carries it by reference. Handing back the
    // same object lets the caller pass it straight on to the task it starts.
    note.task_type = task;
    note.name = name;
    return note;
}

// Orders the materials of a herb.
Outcome GatherHerb(HallNote &note, BlockPropType herb) {
    TaskHelper::MinerHerbsStart(AsOrder(note, TaskType::Miner, "采集药材"), herb);
    return Outcome::Done;
}

// Ends a memorial with a toast when it was put aside; other buttons leave it open.
Outcome Decline(const Answer &answer, const std::string &toast) {
    // The callers have already dealt with Agree, so what arrives here is a refusal or some other
    // button. Open keeps the callback in OnoptTo from being called.
    if (answer.option != OptionType::Empty) return Outcome::Open;
    Announce(toast);
    return Outcome::Done;
}

}  // namespace

Outcome AnswerChallenge(const Answer &answer) {
    if (answer.option != OptionType::Agree) return Decline(answer, "放弃成语挑战");
    // Only the text goes into now_note; the task type and the name stay on the memorial itself.
    Court().now_note = AsOrder(answer.note, TaskType::IdiomChallenge, "成语挑战").note;
    Announce("任务已添加");
    TaskHelper::ChallengeTaskStart();
    HallTaskChallenge::Add();
    return Outcome::Done;
}

Outcome AnswerMining(const Answer &answer) {
    if (answer.option != OptionType::Agree) return Decline(answer, "放弃采矿");
    TaskHelper::MinerTaskStart(AsOrder(answer.note, TaskType::Miner, "采矿"));
    return Outcome::Done;
}

Outcome AnswerHerbs(const Answer &answer) {
    // There is no putting aside here: Empty leaves the dialog open too, unlike in AnswerMining.
    if (answer.option != OptionType::Agree) return Outcome::Open;
    switch (answer.note.event_type) {
    case EventType::MinerEnergy: return GatherHerb(answer.note, BlockPropType::PlantHerbEnergy);
    case EventType::MinerBirth: return GatherHerb(answer.note, BlockPropType::PlantHerbMoreChilds);
    case EventType::MinerLongevity:
        Announce("任务已添加");
        return GatherHerb(answer.note, BlockPropType::PlantHerbLongevity);
    default: return Outcome::Open;
    }
}

Outcome AnswerPlagueCure(const Answer &answer) {
    // Position and type must both fit, so an Agree button at index 1 leaves the dialog open.
    if (answer.index != 0 || answer.option != OptionType::Agree) return Outcome::Open;
    Announce("任务已添加");
    return GatherHerb(answer.note, BlockPropType::PlantHerbVirus);
}

Outcome AnswerPlague(const Answer &answer) {
    // Agree adds the cure's task first, while Empty adds nothing. Both then return Resumed, so the
    // callback hears false, and a kind that is read After stays unmarked because that needs Done.
    if (answer.option == OptionType::Agree) HallTaskMiner::AddHerbVirusTask();
    else if (answer.option != OptionType::Empty) return Outcome::Open;
    return Outcome::Resumed;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::EventHandlers
