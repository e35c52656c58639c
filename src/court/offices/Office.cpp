/*
 * Takes a memorial through its life for each office in the table: choose a duty, show a template
 * for it, carry out the answer. Get hands the duty from GetTask to GetNote; OnReply picks a list
 * of steps and runs them on one shared Reply, which a step may stop. Each office keeps its loaded
 * duties between calls, so once a duty's row has changed they must be reloaded with InitTask(true)
 * or forgotten.
 */
#include "court/offices/Office.h"

#include <string>

#include "court/SceneHooks.h"
#include "court/events/CourtTexts.h"
#include "empire/records/HallOfficerHistory.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using Who = BlockOfficerType;
using Busy = EmperorStatus;
using Booked = FinanceType;
using enum Resignation;

// clang-format off
constexpr OfficeSettings offices[] = {
    {Who::GongChengXiang,    "chancellor", Busy::ChengXiangReport,    Booked::GongChengXiangTasks,  true,  Faints,  ChancellorRules},
    {Who::GongTaiWei,        "commandant", Busy::TaiWeiReport,        Booked::GongTaiWeiTasks,      true,  Faints,  CommandantRules},
    {Who::GongYuShiDafu,     "censor",     Busy::YuShiDaFuReport,     Booked::GongYuShiTasks,       false, Dies,    CensorRules},
    {Who::QingFengChang,     "rites",      Busy::FengChangReport,     Booked::OfficerTask,          false, Faints,  RitesRules},
    {Who::QingLangZhongLing, "guardChief", Busy::LangZhongLingReport, Booked::LangZhongLingTasks,   false, Ignored, GuardChiefRules},
    {Who::QingTaiPu,         "stables",    Busy::TaiPuReport,         Booked::OfficerTask,          false, Faints,  StablesRules},
    {Who::QingYanWei,        "justice",    Busy::TingWeiReport,       Booked::QingTinWeiTasks,      false, Faints,  JusticeRules},
    {Who::QingWeiWei,        "guard",      Busy::WeiWeiReport,        Booked::QingWeiWeiTasks,      false, Dies,    GuardRules},
    {Who::QingDianKe,        "guests",     Busy::DianKeReport,        Booked::QingDiankeTasks,      true,  Faints,  GuestsRules},
    {Who::QingZongZheng,     "clan",       Busy::ZongZhengReport,     Booked::QingZongZhengTasks,   false, Ignored, ClanRules},
    {Who::QingShaoFu,        "privyPurse", Busy::ShaoFuReport,        Booked::QingShaoFuTasks,      false, Faints,  PrivyPurseRules},
    {Who::QingZhiSuNeishi,   "grain",      Busy::ZhiSuNeiShiReport,   Booked::QingZhiSuNeiShiTasks, false, Faints,  GrainRules},
};
// clang-format on

// Runs steps until one of them stops the answer.
void RunSteps(const Steps &steps, Reply &reply) {
    // The flag lives in the Reply, so a stop in the office's first steps skips those of the duty
    // as well.
    for (const Step &step : steps)
        if (!reply.isStopped) step(reply);
}

// Lets a memorial show what its duty's row brings, but for the civilisation.
void CopyGains(const HallOfficerTask &duty, HallNote &note) {
    note.ap = duty.ap;
    note.pow = duty.pow;
    note.biz = duty.biz;
    note.hon = duty.hon;
    note.st = duty.st;
}

}  // namespace

std::vector<Office> &Office::All() {
    // Built on the first call, which runs each office's rules function once. The vector must not
    // change its size later, as Find hands out pointers into it.
    static std::vector<Office> all(std::begin(offices), std::end(offices));
    return all;
}

Office *Office::Find(BlockOfficerType type) {
    for (Office &office : All())
        if (office.settings.type == type) return &office;
    return nullptr;
}

std::optional<HallNote> Office::Get() {
    if (rules.present) return rules.present(*this);
    const auto duty = GetTask();
    return duty ? GetNote(*duty) : std::nullopt;
}

std::optional<HallOfficerTask> Office::GetTask() {
    // Asked anew at each call and ahead of both lists: once the grain tax is at 1000 or less, the
    // grain minister's food tax duty precedes even his ordered ones.
    if (rules.urgentDuty)
        if (const auto urgent = rules.urgentDuty(*this)) return urgent;
    if (tasks.empty()) LoadTasks();
    if (!seqTasks.empty()) return seqTasks.front();
    // Filters a copy, because a duty that may not be drawn now can be allowed at a later call.
    std::vector<HallOfficerTask> offered = rndTasks;
    DropUnoffered(offered);
    if (offered.empty()) return {};
    return Random::Pick(offered);
}

std::optional<HallNote> Office::GetNote(const HallOfficerTask &duty) {
    std::vector<HallNote> matching;
    for (const HallNote &note : Notes())
        if (note.officer_task_type == duty.officer_task_type) matching.push_back(note);
    if (matching.empty()) return {};
    // A copy, so the key and the gains set below do not reach the stored template.
    HallNote note = Random::Pick(matching);
    note.keys = std::to_string(duty.officer_task_id);
    if (rules.showsDutyGains) CopyGains(duty, note);
    return note;
}

void Office::OnReply(OptionType optionType, HallNote &note, const Answered &callback) {
    Reply reply{*this, note, optionType, callback};
    RunSteps(rules.first, reply);
    // Without readsLast the memorial counts as read even if a step then finds the funds short.
    // With it, marking waits until the check for a stop has passed.
    if (!rules.readsLast) HallNote::Readed(note);
    if (note.officer_task_type == OfficerTaskType::QuitOffice) AnswerResignation(optionType);
    else RunSteps(StepsOf(note, optionType), reply);
    if (reply.isStopped) return;
    if (rules.readsLast) HallNote::Readed(note);
    reply.Close();
}

bool Office::Accepts(OptionType option) const {
    // Where the settings do not allow AllAgree, it runs the refusal, unless the duty lists it
    // among its choices.
    return option == OptionType::Agree || (option == OptionType::AllAgree && settings.acceptsAllAgree);
}

void Office::OnOfficerAction(OfficerActionType actionType) const {
    HallOfficerHistory::Add(true, settings.type, actionType);
}

std::vector<HallNote> &Office::Notes() {
    if (!notes.empty()) return notes;
    notes = CourtTexts::Notes(settings.catalogue, settings.type);
    for (HallNote &note : notes) {
        note.income = IncomeType::WaitAppropriation;
        note.show_type = NoteShowType::Immediately;
        // Runs before the names are filled in, so it works on the raw template, into which
        // PromiseTax formats its number.
        if (rules.complete) rules.complete(note);
        note.note = CourtTexts::Fill(note.note, CourtTexts::RandomNames());
    }
    return notes;
}

void Office::InitTask(bool isReload) {
    if (isReload) ForgetTasks();
    // `tasks` keeps the duties that are dropped from the other two lists, so an office left with
    // none to offer is not loaded again each time.
    if (!tasks.empty()) return;
    LoadTasks();
    DropUnoffered(seqTasks);
    DropUnoffered(rndTasks);
}

void Office::ForgetTasks() {
    // All three must be emptied together: LoadTasks appends to the last two, and leftovers would
    // appear twice.
    tasks.clear();
    seqTasks.clear();
    rndTasks.clear();
}

void Office::LoadTasks() {
    tasks = HallOfficerTask::GetTasks(settings.type);
    // A seq of 1 puts a duty among the ordered ones, 0 among the random ones. Nothing is sorted
    // here; the ordered list keeps the order in which GetTasks returns them.
    for (const HallOfficerTask &task : tasks) (task.seq >= 1 ? seqTasks : rndTasks).push_back(task);
}

void Office::DropUnoffered(std::vector<HallOfficerTask> &duties) const {
    if (rules.isOffered) std::erase_if(duties, std::not_fn(rules.isOffered));
}

const Steps &Office::StepsOf(const HallNote &note, OptionType option) const {
    const auto known = rules.duties.find(note.officer_task_type);
    const Duty &duty = known == rules.duties.end() ? rules.unknown : known->second;
    // Choices win over accepting and refusing. In a shortage of grain Opt2 finds the steps of the
    // loan here; without that entry it would run the refusal.
    if (duty.choices.contains(option)) return duty.choices.at(option);
    return Accepts(option) ? duty.accepted : duty.refused;
}

void Office::AnswerResignation(OptionType option) const {
    // The officer's status stays as it is and nothing is announced, but OnReply still goes on to
    // close the dialog.
    if (settings.resignation == Ignored) return;
    if (option == OptionType::Agree || option == OptionType::AllAgree) {
        actorHooks.setStatus(settings.type, OfficerStatus::Die);
        return Announce("已同意辞职！");
    }
    actorHooks.setStatus(settings.type, OfficerStatus::Gameover);
    // An officer who dies of the refusal gets no announcement; the one who faints is told to wait.
    if (settings.resignation == Dies) return actorHooks.faintToDie(settings.type);
    actorHooks.faint(settings.type);
    Announce("现在事务繁忙，稍后再议！");
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
