/*
 * Works in two stages: some functions only file a HallDisaster that names the gold or grain
 * wanted, while others pay the standard relief at once. Both ways of paying go through HandOut and
 * then BeThanked, and differ mainly in the words told. The recorder is cleaned first and the
 * narration shown last, so the lines in between form one report.
 */
#include "court/events/DisasterHelper.h"

#include <vector>

#include "court/events/Answering.h"
#include "court/events/CourtTexts.h"
#include "data/modes/CourtTypes.h"
#include "data/player/ProcessRecorder.h"
#include "empire/records/HallDisaster.h"
#include "empire/records/Narration.h"
#include "empire/records/RecordTypes.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicPopularFeelingController.h"
#include "engine/format.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::DisasterHelper {

namespace {

// The gain in popular feeling that the narration names.
constexpr int ToldGain = 10;

// The grain of one relief.
float Relief() { return float(AppConstant::reliefFood); }

// A random good cause for a relief.
std::string Welfare() { return Replace(CourtTexts::Pick("welfares"), "$food", Utils::FamatNumber0(Relief())); }

// Moves the grain from the treasury to the people.
void HandOut() {
    LogicFinanceController::Pay(FinanceType::Disaster, BlockOfficerType::HuangDi, 0, Relief());
    LogicFinanceController::AddFoodStore(Relief());
}

// Lets the people thank the emperor.
void BeThanked() {
    // PPF settles the real gain; ToldGain feeds only the sentence below, so changing it alters the
    // words and not the feeling.
    LogicPopularFeelingController::PPF(TaskType::DisasterRelief);
    Narrate(Format("民心增加{0}%", ToldGain));
    Narrate("已完成任务！");
}

}  // namespace

void BattleDisaster(const std::string &countrys, int refugees) {
    constexpr float GrainForOne = 10;
    if (countrys.empty()) return;
    // One name is told as civil strife, two as a war between them; names after the second are left
    // out of the report.
    const std::vector<std::string> sides = Split(countrys, ",");
    HallDisaster report{.event_type = EventType::DisplacedWar};
    // For 200 refugees the report asks 2,000 grain, and 200 gold times a number drawn between 1
    // and 4.
    report.gold = float(refugees) * float(Between(1, 4));
    report.food = float(refugees) * GrainForOne;
    if (sides.size() == 1) {
        report.name = Format("{0}的内乱难民", countrys);
        report.note = Format("{0}发生内乱，涌入大批难民，增加了{1}人，需拨放粮食{2}，黄金{3}紧急救助", countrys,
                             refugees, report.food, report.gold);
    } else {
        report.name = Format("{0}和{1}战争难民", sides[0], sides[1]);
        report.note = Format("{0}和{1}发生战争，涌入大批难民，增加了{2}人，需拨放粮食{3}，黄金{4}紧急救助", sides[0],
                             sides[1], refugees, report.food, report.gold);
    }
    HallDisaster::Add(report);
}

void DisasterDisaster(const HallNote &note) {
    HallDisaster::Add({.event_type = EventType::NaturalSeaWave,
                       .gold = note.gold,
                       .food = note.food,
                       .name = note.name,
                       .note = note.note});
}

// Nothing is paid here. The cause is drawn again when the relief is performed, so the text told
// then can differ from the one proposed.
void OnReliefPeople() {
    HallDisaster::Add(
        {.event_type = EventType::AdvanceDisaster, .food = Relief(), .name = "心系天下", .note = Welfare()});
}

void OnReliefPeoplePerform() {
    ProcessRecorder::Clean();
    Narrate("皇恩浩荡,心系苍生");
    Narrate("开始开仓放粮");
    HandOut();
    const std::string welfare = Welfare();
    // Counts characters and not bytes, so no Chinese character is split: 50 characters give lines
    // of 21, 21 and 8.
    for (int from = 0; from < Utf8::Length(welfare); from += LineLength) Narrate(Utf8::Cut(welfare, from, LineLength));
    BeThanked();
    ShowNarration();
}

void OnRelief(const std::string &text) {
    ProcessRecorder::Clean();
    Narrate("皇恩浩荡,心系苍生");
    if (!text.empty()) Narrate(text);
    Narrate(Format("准备开始开仓放粮{0}", Utils::FamatNumber0(Relief())));
    HandOut();
    BeThanked();
    ShowNarrationFiltered();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::DisasterHelper
