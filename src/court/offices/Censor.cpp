#include "court/offices/Censor.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "court/SceneHooks.h"
#include "court/events/Answering.h"
#include "court/events/CourtTexts.h"
#include "court/offices/DutySteps.h"
#include "court/offices/OfficeRules.h"
#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "empire/Db.h"
#include "empire/records/HallFinance.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallOfficerBag.h"
#include "empire/records/Narration.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/OfficerTypes.h"
#include "empire/records/RecordTypes.h"
#include "empire/sim/LogicHonestController.h"
#include "engine/format.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using enum OfficerTaskType;

// With fewer ministers than this he accuses nobody by name.
constexpr size_t FewestMinisters = 3;
// What a search finds where nobody's books are looked at.
constexpr float UsualHoard = 200'000;

// Puts a random minister into an accusation, or a region where that would be the censor himself.
void Accuse(HallNote &note) {
    if (note.type != NoteType::OfficerImpeach) return;
    const std::vector<OfficerRef> ministers = HallOfficer::GetMainOfficers();
    std::string accused = "$area官员";
    if (ministers.size() >= FewestMinisters) {
        const BlockOfficerType drawn = Random::Pick(ministers)->officer_type;
        if (drawn != BlockOfficerType::GongYuShiDafu && drawn != BlockOfficerType::BingQingBao) {
            note.officer_target = drawn;
            accused = OfficerHelper::GetOfficerFullName(drawn);
        } else if (note.officer_task_type == GongYuShiTaskOfficerImpeach1) {
            accused = "$area";
        }
    }
    note.note = Format(note.note, accused);
}

// Adds to the treasury and tells of it, unless there is nothing.
void Seize(BlockPropType kind, float amount, std::string_view words) {
    if (amount <= 0) return;
    EmpResourceAddHelper::AddItem(kind, amount);
    Narrate(Format("{0}{1}", words, amount));
}

// Seizes the hoard of culprits who have no name.
void SeizeUsualHoard() {
    Seize(BlockPropType::MainGold, UsualHoard, "黄金+");
    Seize(BlockPropType::MainFood, UsualHoard, "粮食+");
}

// Takes all of a kind out of an officer's bag and gives how much it was.
float TakeFromBag(BlockOfficerType officer, BlockPropType kind) {
    float sum = 0;
    for (const HallOfficerBag &entry : HallOfficerBag::GetBags(officer)) {
        if (entry.sub_type != kind) continue;
        sum += entry.num;
        Db().Delete(entry);
    }
    return sum;
}

// The office of a random row of the ledger that nobody has looked at.
std::optional<BlockOfficerType> DrawSpender() {
    const std::vector<HallFinance> rows = HallFinance::GetFinanceForStatus();
    if (rows.empty()) return {};
    return Random::Pick(rows).officer;
}

// Whether the censor would rather not find anything in an office.
bool IsUntouchable(BlockOfficerType office) {
    return office == BlockOfficerType::HuangDi || office == BlockOfficerType::GongYuShiDafu;
}

// Tells who was found out, and that his house is searched.
void Arrest(std::string_view finding, BlockOfficerType culprit) {
    const std::string title = OfficerHelper::GetOfficerFullName(culprit);
    Narrate(Format("{0}{1}", finding, title));
    Narrate("前往捉拿归案");
    Narrate(Format("开始抄家,{0}的家产全部充公", title));
}

// Puts a culprit to death and closes his books.
void Execute(BlockOfficerType culprit) {
    actorHooks.setStatus(culprit, OfficerStatus::Die);
    HallFinance::UpdateFinanceForOfficer(culprit);
}

// Takes the goods and the life of an accused minister; any gold of his leads to a whole hoard.
void Punish(BlockOfficerType accused) {
    Seize(BlockPropType::MainFood, TakeFromBag(accused, BlockPropType::MainFood), "粮食+");
    if (TakeFromBag(accused, BlockPropType::MainGold) > 0) Seize(BlockPropType::MainGold, UsualHoard, "黄金+");
    Execute(accused);
}

// Raises the integrity for a finished investigation.
void RaiseIntegrity() { LogicHonestController::Honest(TaskType::Empty, GongYuShiTaskCorruption); }

// Raises it for the new censorate.
void OpenCensorate() { LogicHonestController::Honest(TaskType::Empty, GongYuShiDafuTaskCensorate); }

// Ends an investigation with nothing but gossip.
void Gossip() { Narrate(Replace(CourtTexts::Pick("censor.infoL"), "xxx", OfficerHelper::GetOfficerNameForRandom())); }

// Ends an investigation for which the ledger has no row.
void AdmitFalseReport() {
    Narrate("查了半天,发现是谎报的事情,御史大夫表示愿意接收惩罚");
    Narrate("事件处理完成,任务完成");
    RaiseIntegrity();
}

// Looks for a corrupt officer among all who have spent the treasury's money.
void InvestigateCorruption(Reply &) {
    const auto spender = DrawSpender();
    if (!spender) {
        Narrate("御史大夫查出贪官污吏");
        Narrate("前往捉拿归案");
        Narrate("开始抄家,贪官家产全部充公");
        SeizeUsualHoard();
        Narrate("贪官处理完成,任务完成");
        return RaiseIntegrity();
    }
    if (IsUntouchable(*spender)) return Gossip();
    Arrest("御史大夫查出贪官污吏是", *spender);
    if (HallOfficer::GetOfficer(*spender)) {
        Seize(BlockPropType::MainFood, TakeFromBag(*spender, BlockPropType::MainFood), "查获粮食+");
        Seize(BlockPropType::MainGold, TakeFromBag(*spender, BlockPropType::MainGold), "查获黄金+");
        Execute(*spender);
        Narrate("贪官处理完成,任务完成");
    }
    RaiseIntegrity();
}

// Looks into the enclosure of land. Where the accused holds no office, a random spender is named instead.
void InvestigateEnclosure(Reply &reply) {
    const auto spender = DrawSpender();
    if (!spender) return AdmitFalseReport();
    const BlockOfficerType accused = reply.note.officer_target;
    const bool isInOffice = HallOfficer::GetOfficer(accused) != nullptr;
    Arrest("御史大夫查出圈地是", isInOffice ? accused : *spender);
    if (isInOffice) {
        Punish(accused);
        Narrate("贪官处理完成,任务完成");
    } else if (IsUntouchable(*spender)) {
        return Gossip();
    }
    RaiseIntegrity();
}

// Looks into bribery in the same way. A row that he would rather not find ends it, whoever is accused.
void InvestigateBribery(Reply &reply) {
    const auto spender = DrawSpender();
    if (!spender) return AdmitFalseReport();
    if (IsUntouchable(*spender)) return Gossip();
    const BlockOfficerType accused = reply.note.officer_target;
    const bool isInOffice = HallOfficer::GetOfficer(accused) != nullptr;
    Arrest("御史大夫查出贪官污吏是", isInOffice ? accused : *spender);
    if (isInOffice) Punish(accused);
    Narrate("处理完成,任务完成");
    RaiseIntegrity();
}

}  // namespace

void OffierYuShiDaFuTasksHelper::OnoptTo(int index, const HallNote &note) {
    if (OptionOf(note, index) == OptionType::Kill) actorHooks.dragAway(note.officer_type);
}

OfficeRules CensorRules() {
    OfficeRules rules{.unknown = {{LogRefused}}, .complete = Accuse};
    rules.duties[GongYuShiDafuTaskCensorate].accepted = {Clean,
                                                         Tell("为惩治贪官御史大夫下令建造御史台"),
                                                         Tell("正在执行任务"),
                                                         Pay,
                                                         Tell("花费黄金$gold,花费粮食$food"),
                                                         Tell("御史台建造完成,任务完成"),
                                                         Do(OpenCensorate)};
    rules.duties[GongYuShiTaskCorruption].accepted = {Clean, InvestigateCorruption};
    rules.duties[GongYuShiTaskOfficerImpeach1].accepted = {Clean, InvestigateEnclosure};
    rules.duties[GongYuShiTaskOfficerImpeach2].accepted = {Clean, InvestigateBribery};
    rules.duties[GongYuShiTaskOfficerImpeach3].accepted = {Clean,
                                                           Tell("御史大夫查出结党营私之徒"),
                                                           Tell("前往捉拿归案"),
                                                           Tell("开始抄家,试图反叛者格杀勿论"),
                                                           Do(SeizeUsualHoard),
                                                           Tell("处理完成,任务完成"),
                                                           Do(RaiseIntegrity)};
    for (auto &[kind, duty] : rules.duties)
        duty.accepted.insert(duty.accepted.end(), {Open, Complete, Reload, LogAgreed});
    return rules;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
