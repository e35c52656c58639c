// The answers to the five natural disasters, which differ only in their words and in how the people take them.
#include <algorithm>
#include <string>
#include <string_view>

#include "court/SceneHooks.h"
#include "court/events/Answering.h"
#include "court/events/EventHandlers.h"
#include "court/events/EventKind.h"
#include "data/modes/CourtTypes.h"
#include "data/player/ProcessRecorder.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallNote.h"
#include "empire/records/Narration.h"
#include "empire/records/RecordTypes.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicMobController.h"
#include "engine/format.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::EventHandlers {

namespace {

// From where to where a change of the popular feeling is drawn.
struct Span {
    float low, high;
};

struct Disaster {
    EventType type;
    // What the narration calls it, and what chronicle and toast call it.
    std::string_view told, recorded;
    Span gratitude, anger;
    // Whether `Disagree` refuses the relief too.
    bool knowsDisagree;
    std::string_view paid;
    // The warning's tip and the toast after a refusal; either may be empty.
    std::string_view tip, toast;
};

constexpr Disaster disasters[] = {
    {EventType::NaturalDrought,
     "旱灾",
     "旱灾",
     {0.1f, 0.12f},
     {0.01f, 0.08f},
     true,
     "赈灾成功花费黄金",
     "发生旱灾放弃救灾",
     ""},
    {EventType::NaturalFloods,
     "洪涝",
     "涝灾",
     {0.02f, 0.08f},
     {0.04f, 0.1f},
     true,
     "赈灾成功,花费黄金",
     "发生洪涝放弃救灾的难民",
     "发生涝灾,放弃救援,难民增加"},
    {EventType::NaturalEarthquake,
     "地震",
     "地震",
     {0.1f, 0.12f},
     {0.02f, 0.08f},
     false,
     "赈灾成功花费黄金",
     "",
     "发生地震,放弃救援,难民增加"},
    {EventType::NaturalSeaWave,
     "海啸",
     "海啸",
     {0.02f, 0.08f},
     {0.04f, 0.1f},
     false,
     "赈灾成功花费黄金",
     "发生海啸放弃救灾",
     "发生海啸,放弃救援,难民增加"},
    {EventType::LocustPlague,
     "蝗灾",
     "蝗灾",
     {0.05f, 0.1f},
     {0.05f, 0.1f},
     true,
     "赈灾成功花费黄金",
     "发生蝗灾放弃救灾",
     "发生蝗灾,放弃救援,难民增加"},
};

// Pays what the memorial asks for.
void Relieve(const Disaster &disaster, const HallNote &note) {
    ProcessRecorder::Clean();
    Narrate(Format("发生{0},开始救援", disaster.told));
    LogicFinanceController::Pay(FinanceType::DisasterRelief, note.officer_type, note.gold, note.food);
    Narrate(Format("{0}{1} , 粮食:{2}", disaster.paid, note.gold, note.food));
    ChangeFeeling(Random::Range(disaster.gratitude.low, disaster.gratitude.high));
    ShowNarration();
    Announce("赈灾成功");
    HallHistory::Add(HistoryType::Disaster,
                     Format("发生{2},救援成功! 花费{0}黄金,消耗{1}食物", note.gold, note.food, disaster.recorded));
}

// Leaves the victims to themselves.
void Refuse(const Disaster &disaster, const HallNote &note) {
    ProcessRecorder::Clean();
    Narrate(Format("发生{0},经研究决定拒绝救援", disaster.told));
    const int refugees = Between(1, 99);
    LogicMobController::AddMob(refugees, Format("发生{0}放弃救灾的难民", disaster.told), UrgentTaskType::MobHunger);
    Narrate(Format("难民增加{0}个", refugees));
    Narrate("民众绝望的想要推翻你的独裁统治");
    ChangeFeeling(-Random::Range(disaster.anger.low, disaster.anger.high));
    ShowNarration();
    if (!disaster.tip.empty()) screenHooks.setWarningTips(std::string(disaster.tip));
    if (!disaster.toast.empty()) Announce(Format("{0}{1}", disaster.toast, refugees));
    HallHistory::Add(HistoryType::Disaster,
                     Format("发生{2},放弃救援{0}， 难民增加{1}", note.place, refugees, disaster.recorded));
}

}  // namespace

Outcome AnswerDisaster(const Answer &answer) {
    const Disaster *disaster = std::ranges::find(disasters, answer.note.event_type, &Disaster::type);
    if (disaster == std::end(disasters)) return Outcome::Open;
    const bool isRefusal =
        answer.option == OptionType::Empty || (answer.option == OptionType::Disagree && disaster->knowsDisagree);
    if (answer.option == OptionType::Agree) Relieve(*disaster, answer.note);
    else if (isRefusal) Refuse(*disaster, answer.note);
    else return Outcome::Open;
    return Outcome::Done;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::EventHandlers
