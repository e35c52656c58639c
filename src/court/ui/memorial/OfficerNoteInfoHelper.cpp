/*
 * Words what a memorial costs or brings, and carries out the answers that no office handles.
 * Stakes joins lines that end in a line break, or are empty where there is nothing to tell, so the
 * caller can append text directly. Amounts are printed without their sign; the verb tells the
 * direction. The answering functions look up the option behind the button's index and do nothing
 * for options they don't react to.
 */
#include "court/ui/memorial/OfficerNoteInfoHelper.h"

#include <cmath>
#include <string_view>

#include "app/menus/Menus.h"
#include "court/SceneHooks.h"
#include "court/events/Answering.h"
#include "data/modes/CourtTypes.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/RecordTypes.h"
#include "empire/records/ZurezaDeruHelper.h"
#include "engine/format.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

// The lines about land and people.
std::string Territory(const HallNote &note) {
    const float land = std::abs(note.land);
    const int people = std::abs(note.popul);
    std::string lines;
    // This policy brings land and people in, so it returns before the wording for losses below.
    // Land that ToInt turns into 0 gets no line.
    if (note.officer_task_type == OfficerTaskType::PolicyLandIncrease) {
        if (ToInt(land) >= 1) lines += Format("收归土地{0}平方公里\n", ToInt(land));
        if (people != 0) lines += Format("增加人口{0}人\n", people);
        return lines;
    }
    // Land is told just for an invasion, whereas lost people are told for any event that reaches
    // this point.
    if (land > 0 && note.event_type == EventType::InvadeDefence)
        lines += Format("{0}土地{1}平方公里\n", "被侵占", land);
    if (people != 0) lines += Format("{0}人口{1}人\n", "损失", people);
    return lines;
}

// The line about grain and gold. An amount that is no number counts as none.
std::string Treasury(const HallNote &note, const std::string &verb) {
    if (note.event_type == EventType::DebitPayBack) return "";
    const float food = std::abs(note.food), gold = std::abs(note.gold);
    // Grain and gold share a line when both are there. With food at -500 and gold at 0 the grain
    // line alone follows, showing 500.
    if (food > 0 && gold > 0)
        return Format("{0}粮食{1}，黄金{2}\n", verb, Utils::FamatNumber0(food), Utils::FamatNumber0(gold));
    if (food > 0) return Format("{0}粮食{1}\n", verb, Utils::FamatNumber0(food));
    if (gold > 0) return Format("{0}黄金{1}\n", verb, Utils::FamatNumber0(gold));
    return "";
}

// A line about something that is counted, unless there is none of it.
std::string Counted(std::string_view pattern, std::string_view verb, int number) {
    return number == 0 ? "" : Format(pattern, verb, std::abs(number)) + "\n";
}

}  // namespace

std::string OfficerNoteInfoHelper::Stakes(const HallNote &note) {
    // The verb follows the memorial's income and serves for goods and treasury; soldiers and
    // guards have a fixed verb, since they are sent out.
    const std::string verb = ZurezaDeruHelper::GetIncomeInfo(note.income);
    return Territory(note) + Treasury(note, verb) + Counted("{0}典籍{1}", verb, note.book) +
           Counted("{0}弓箭{1}", verb, note.arrow) + Counted("{0}财宝{1}件", verb, note.treasure) +
           Counted("{0}美女{1}人", verb, note.girl) + Counted("{0}{1}士兵", "派遣", note.soldier) +
           Counted("{0}{1}侍卫", "派遣", note.guarder);
}

void OfficerNoteInfoHelper::OnoptPalaceSecurity(int index, const HallNote &note) {
    // One shortage is enough, and an exact match is none: 500 grain asked with 500 in store can be
    // paid.
    const bool isShort =
        std::abs(note.food) > EmpResourceHelper::FoodValue() || EmpResource::GoldValue() < std::abs(note.gold);
    if (OptionOf(note, index) == OptionType::Agree && isShort) Menus::Do("DebitInfosController");
}

void OfficerNoteInfoHelper::OnoptToImpeach(int index, const HallNote &note) {
    if (OptionOf(note, index) == OptionType::Kill) actorHooks.dragAway(note.officer_type);
}

void SystemMessageInfoHelper::OnoptPalaceSecurity(int index, const HallNote &note) {
    if (OptionOf(note, index) == OptionType::Disagree) actorHooks.dragAway(note.officer_type);
    // Reacts to agreement alone, so after a refusal this call does nothing.
    OfficerNoteInfoHelper::OnoptPalaceSecurity(index, note);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
