/*
 * Plays a reign by itself through script lines such as taps and waits, so that it passes through
 * the same dialogs as a player. The rule command picks a temper and runs a loop that makes one
 * move, pauses, and then takes two measurements: how long a due memorial stayed away, and how long
 * a famine lasted. Each move looks afresh at what is on the screen, so a move may leave a dialog
 * open for the next one to handle. The few things remembered between moves are mostly months,
 * which keep him from repeating a tax, march or task too soon.
 */
#include "court/script/ScriptedEmperor.h"

#include <algorithm>
#include <optional>
#include <stdexcept>

#include "court/hall/OfficersController.h"
#include "court/hall/OfficersReportController.h"
#include "court/ui/crisis/FoodIncreaseController.h"
#include "court/ui/desk/EmperorServiceController.h"
#include "court/ui/desk/TaxController.h"
#include "court/ui/loans/DebitInfosController.h"
#include "court/ui/loans/DueDebitInfosController.h"
#include "court/ui/memorial/OfficerNoteInfoController.h"
#include "court/ui/notices/WarningController.h"
#include "court/ui/officers/OfficerEnrollController.h"
#include "court/ui/officers/OfficerFinanceController.h"
#include "court/ui/policy/PolicyInfoController.h"
#include "court/ui/policy/PolicyRuleController.h"
#include "court/ui/tasks/TaskInfoController.h"
#include "court/ui/war/DefenseInfoController.h"
#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/Db.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallDebitHistory.h"
#include "empire/records/HallEventQueue.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallTask.h"
#include "empire/records/HallTaskPolicy.h"
#include "empire/sim/GameController.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicHonestController.h"
#include "empire/sim/LogicSalaryController.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/parse.h"
#include "engine/time.h"
#include "foundation/ui/ProcessRecordsController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using Words = std::vector<std::string>;

// The emperor keeps a reference to his entry, so the entries have to outlive every reign. The
// order of the answers is their rank. The closing number is the length of the reign for whoever
// measures it; Rule doesn't read it but takes its months as an argument.
const Temper tempers[] = {
    {"careful",
     {"练兵备战", "开仓放粮", "立即还钱", "先休养生息", "出兵收复！", "出兵迎战", "爱卿说的是", "同意"},
     Conduct::Minds},
    {"careless", {"练兵备战", "立即去办", "快速借贷", "准了", "朕知道了", "出兵迎战"}, Conduct::Borrows},
    {"trusting", {}, Conduct::Trusts},
    {"taxing", {}, Conduct::Taxes, 30},
    {"conqueror", {}, Conduct::Conquers, 160},
};

// These have to match the titles on offer letter for letter, since pick_thing compares the whole
// text and throws when no title fits.
const Words lands{"中原沃土", "江南水乡", "塞北草原"}, peoples{"书香门第", "百工云集", "万民来归"};
const Words gifts{"三年积粟", "内库充盈", "风调雨顺", "两袖清风", "羽林精锐"};
// The order matters when both seats are empty: VacantOffice returns the first one, so that is
// filled first.
constexpr BlockOfficerType reporters[] = {BlockOfficerType::QingZhiSuNeishi, BlockOfficerType::GongYuShiDafu};
constexpr float SecondsPerMove = 0.5f;

// Whether the reign has ended.
bool HasFallen() { return GameController::Status() == GameStatus::Gameover; }

// Whether the treasury lacks the army's pay for the next months, with all that will be embezzled of it.
bool IsShortOfPay() {
    constexpr float Months = 3, LeastStock = 100'000;
    // Corruption can raise the need but never lower it, as rates below 1 count as 1. At a rate of
    // 1.5 he wants 4.5 times the bill: for a bill of 40,000 gold that is 180,000, while a bill of
    // 10,000 gives 45,000 and the floor of 100,000 applies instead. Falling short in either gold
    // or grain is enough.
    const float times = Months * std::max(LogicHonestController::GetCorruptionRate(), 1.f);
    const Bill bill = LogicSalaryController::ArmyBill();
    return EmpResource::GoldRealValue() < std::max(bill.gold * times, LeastStock) ||
           EmpResource::FoodRealValue() < std::max(bill.food * times, LeastStock);
}

// One of the reporters' offices that nobody holds.
std::optional<BlockOfficerType> VacantOffice() {
    // An office counts as vacant only when neither the records nor the hall has somebody for it.
    for (const BlockOfficerType office : reporters)
        if (!HallOfficer::GetOfficer(office) && !OfficersController::GetOfficer(office)) return office;
    return {};
}

// Whether the holder of an office has yet to report this month.
bool OwesReport(BlockOfficerType office) {
    const OfficerRef officer = HallOfficer::GetOfficer(office);
    // A vacant office owes nothing, so an empty seat alone never makes a memorial due.
    return officer && officer->report_d < EmpUser::Month();
}

// Whether a minister owes his report, somebody waits to speak, or an event's time has come.
bool IsMemorialDue() {
    return std::ranges::any_of(reporters, OwesReport) || OfficersReportController::GetOfficerNum() > 0 ||
           !HallEventQueue::GetEmpEventQueuesLimit1(HallEventQueue::Ticks()).empty();
}

// Whether a button is the red one.
bool IsRed(const Ref<Object> &button) { return button->Get<Image>()->picture == "button_red"; }

// Taps the button of the open narration as soon as it shows.
Routine LeaveNarration() {
    const Ref<ProcessRecordsController> narration = ProcessRecordsController::Current();
    // Without a narration the wait ends at once and nothing is tapped, so callers needn't check
    // whether one has opened.
    co_await Until([narration] { return !narration || narration->btnCloseObj->IsActive(); });
    if (narration) co_await ScriptLine("tap text:" + narration->tx_execute->text);
}

// Decrees the rate that the open tax panel shows.
Routine Decree() {
    co_await ScriptLine("tap \"set rate\"");
    co_await ScriptLine("wait for \"set rate\" 3");
}

// Whether the list of policies has one that it offers only once.
bool IsOffered(OfficerTaskType policy) { return HallTaskPolicy::GetPolicy(policy)->lv == 0; }

// Taps something in the hall, unless a memorial or an alarm gets in the way.
Routine TapInHall(std::string target) {
    // The failure is swallowed only when a dialog or a warning explains it; otherwise the target
    // is really absent and the script fails. Callers therefore can't take a return as success and
    // have to check that their panel is open.
    try {
        co_await ScriptLine("tap " + target);
    } catch (const std::exception &) {
        if (!BaseDialogController::IsDialogShowed() && !WarningController::Current()) throw;
    }
}

// rule TEMPER MONTHS
Routine RuleCommand(Words words) {
    // The emperor lives only as long as this command, so a second rule line starts with no loan,
    // no tried cards and all measurements at zero.
    ScriptedEmperor emperor(Temper::Named(words.at(0)));
    co_await emperor.Rule(ParseNumber<int>(words.at(1)).value());
}

const ScriptRoutineEntry rule("rule", RuleCommand);

}  // namespace

const Temper &Temper::Named(std::string_view name) {
    const auto found = std::ranges::find(tempers, name, &Temper::name);
    if (found == std::end(tempers)) throw std::runtime_error("no emperor is " + std::string(name));
    return *found;
}

Routine ScriptedEmperor::Found() {
    // The three picks are drawn here, before the first tap. Nothing is caught, so a step that
    // fails ends the founding.
    const Words lines{"tap EmpireStartController/panel/picks",
                      "wait 0.4",
                      "pick_thing " + Random::Pick(lands),
                      "pick_thing " + Random::Pick(peoples),
                      "pick_thing " + Random::Pick(gifts),
                      "tap ChooseThingController/panel/start",
                      "tap commandant",
                      "tap censor",
                      "tap grain",
                      "tap ChooseOfficerController/panel/start",
                      "wait 0.6",
                      "tap EmpireStartController/panel/start"};
    for (const std::string &line : lines) co_await ScriptLine(line);
}

Routine ScriptedEmperor::Rule(int months) {
    // Starting in month 5 with 3 months, he is done once month 8 begins.
    const int end = EmpUser::Month() + months;
    silentSince = Time::Now();
    const auto isDone = [this, end] {
        return EmpUser::Month() >= end || (temper.conduct == Conduct::Conquers && !EmpCity::GetNotActivatedCity());
    };
    // An open dialog keeps the loop going past the end, so that he leaves the court with the
    // screen cleared.
    while (!HasFallen() && (!isDone() || BaseDialogController::IsDialogShowed())) {
        try {
            co_await Move();
        } catch (const std::exception &) {
            // The end covers whatever he was about to tap.
            if (!HasFallen()) throw;
        }
        co_await SecondsPerMove;
        Listen();
        CountFamine();
    }
}

Routine ScriptedEmperor::Move() {
    // The order is that of what covers the screen: narration, memorial, march panel, then any
    // other dialog, which is just closed. Only below these is the hall free to tap. A narration
    // whose button isn't active yet uses up the move without a tap, and the next move looks again.
    if (const Ref<ProcessRecordsController> narration = ProcessRecordsController::Current()) {
        if (narration->btnCloseObj->IsActive()) co_await ScriptLine("tap text:" + narration->tx_execute->text);
    } else if (OfficerNoteInfoController::Current()) {
        co_await Answer();
    } else if (DefenseInfoController::Current()) {
        co_await ScriptLine("tap text:回朝");
    } else if (BaseDialogController::IsDialogShowed()) {
        co_await ScriptLine("tap close");
    } else if (IsTimeToMarch()) {
        co_await March();
    } else if (IsTimeToTax()) {
        co_await Tax();
    } else if (IsTimeToCut()) {
        co_await CutTax();
    } else if (temper.conduct == Conduct::Minds && IsShortOfPay()) {
        co_await Levy();
    } else if ((temper.conduct == Conduct::Minds || temper.conduct == Conduct::Taxes) && VacantOffice()) {
        // Asking a second time is sound because nothing is awaited between the test and this call,
        // so the office is still vacant.
        co_await Appoint(*VacantOffice());
    } else if (temper.conduct == Conduct::Borrows && !hasBorrowed) {
        co_await Borrow();
    } else if (HallNote::GetUnreadNum() > 0) {
        co_await OpenSlip();
    } else if (IsTimeForTasks()) {
        co_await DoTask();
    }
}

Routine ScriptedEmperor::Answer() {
    const Ref<OfficerNoteInfoController> memorial = OfficerNoteInfoController::Current();
    std::string button = "close";
    // The end of the list ranks below every favourite, and unliked buttons compare equal to it. So
    // until a favourite turns up each active button replaces the one before, which leaves the
    // last; after that only a favourite of equal or better rank can. With buttons ranked 4, none,
    // 1 the choice goes 4, stays, then 1.
    auto best = temper.answers.end();
    for (size_t index = 0; index < memorial->btn_opts.size(); ++index) {
        const auto liked = std::ranges::find(temper.answers, memorial->tx_opts[index]->text);
        if (!memorial->btn_opts[index]->IsActive() || liked > best) continue;
        best = liked;
        button = memorial->btn_opts[index]->name;
        // Without favourites all buttons tie, so the search has to stop at the red one or a later
        // button would replace it.
        if (temper.answers.empty() && IsRed(memorial->btn_opts[index])) break;
    }
    co_await ScriptLine("tap " + button);
    ++answered;
}

bool ScriptedEmperor::IsTimeForTasks() const {
    if (temper.conduct == Conduct::Minds || temper.conduct == Conduct::Borrows) return false;
    // Once every card is tried, left equals the badge and he stays away from the board. If it then
    // goes from 3 to 4 he looks again, and a new month always lets him start over.
    return HallTask::UndoTaskNum() > 0 && (triedIn != EmpUser::Month() || left != HallTask::UndoTaskNum());
}

Ref<ItemViewTask> ScriptedEmperor::NextCard() {
    if (triedIn != EmpUser::Month()) {
        triedIn = EmpUser::Month();
        tried.clear();
        left = 0;
    }
    // Inserting the name both tests and marks the card, so it counts as tried even if the task
    // then comes to nothing.
    for (const Ref<Object> &card : TaskInfoController::Current()->contentMain->Cells())
        if (tried.insert(card->name).second) return card->Get<ItemViewTask>();
    left = HallTask::UndoTaskNum();
    return nullptr;
}

Routine ScriptedEmperor::DoTask() {
    co_await TapInHall("tasks");
    if (!TaskInfoController::Current()) co_return;
    const Ref<ItemViewTask> card = NextCard();
    // The board stays open here; the next move closes it like any other dialog.
    if (!card) co_return;
    if (card->tx_remark->text.starts_with("粮税减到零")) {
        co_await ScriptLine("tap \"to tax\"");
        co_await AbolishTax();
        co_return;
    }
    co_await ScriptLine("tap \"" + card->object->name + "\"");
    if (const Ref<TaxController> tax = TaxController::Current()) {
        // A levy button that isn't red is left alone, and the panel is closed by the next move.
        if (IsRed(tax->itemViewTax->btnTaxOnceObj)) co_await TakeLevy();
    } else if (Debits::DueDebitInfosController::Current()) {
        co_await Repay();
    } else if (FoodIncreaseController::Current()) {
        co_await ScriptLine("tap FoodIncreaseButton#1");
    }
}

Routine ScriptedEmperor::Repay() {
    const Ref<Debits::DueDebitInfosController> debts = Debits::DueDebitInfosController::Current();
    co_await ScriptLine("tap \"pay debt\"");
    // He goes on to the video only if the treasury was too empty to pay and the counter doesn't
    // read that 0 views are left.
    if (!debts->btnResourceEmpty->IsActive() || debts->tx_adNum->text == "还剩0次") co_return;
    // Noted before the video starts, because the wait below recognises success by this debt
    // leaving the list.
    const int largest = HallDebitHistory::GetDueDebits().front().debit_history_id;
    co_await ScriptLine("tap video");
    co_await Until([largest] {
        return std::ranges::none_of(HallDebitHistory::GetDueDebits(), [largest](const HallDebitHistory &debt) {
            return debt.debit_history_id == largest;
        });
    });
}

Routine ScriptedEmperor::AbolishTax() {
    // The text is read anew after every tap. The prefix includes the colon before the zero, so a
    // rate of 10% doesn't pass for 0%.
    const Ref<Text> rate = TaxController::Current()->itemViewTax->tx_info;
    while (!rate->text.starts_with("征收税率：0%")) co_await ScriptLine("tap less");
    co_await Decree();
    decreedIn = EmpUser::Month();
    // A tax lifted again during the same famine keeps the first month, so the famine isn't
    // measured too short.
    if (!liftedIn) liftedIn = decreedIn;
}

bool ScriptedEmperor::IsTimeToTax() const {
    constexpr int MonthsBetween = 6;
    // Month 0 stands for no decree so far, which lets him tax at once. After a decree in month 4
    // he waits until month 10, even if the tax ends sooner.
    return temper.conduct == Conduct::Taxes && EmpResourceHelper::FoodTaxing() <= 0 &&
           (decreedIn == 0 || EmpUser::Month() >= decreedIn + MonthsBetween);
}

Routine ScriptedEmperor::Tax() {
    co_await TapInHall("more");
    co_await TapInHall("tax");
    const Ref<TaxController> panel = TaxController::Current();
    if (!panel) co_return;
    // Set before the look at the people's stores, so that finding them empty also costs him the
    // six months instead of bringing him back every move. A panel that never opened leaves the
    // month alone, and he tries again.
    decreedIn = EmpUser::Month();
    if (panel->itemViewTax->tx_lasts->text.starts_with("民间已无存粮")) co_return;
    co_await Decree();
    hasCut = false;
    // With a new tax, a famine can no longer be put down to the lifted one.
    liftedIn.reset();
}

bool ScriptedEmperor::IsTimeToCut() const {
    return temper.conduct == Conduct::Taxes && EmpResourceHelper::FoodTaxing() > 0 && !hasCut &&
           EmpUser::Month() > decreedIn;
}

Routine ScriptedEmperor::CutTax() {
    // Set first, so each tax gets a single attempt at a cut, even if a memorial gets in the way or
    // the policy can't be paid.
    hasCut = true;
    if (IsOffered(OfficerTaskType::PolicyTaxReduceIncome) && Random::Range(0, 2) == 0) {
        co_await Reform("轻徭薄赋");
        if (IsOffered(OfficerTaskType::PolicyWaterSystem)) co_await Reform("兴修水利");
        co_return;
    }
    co_await TapInHall("more");
    co_await TapInHall("tax");
    if (!TaxController::Current()) co_return;
    co_await ScriptLine("tap less");
    co_await Decree();
}

Routine ScriptedEmperor::Reform(std::string policy) {
    co_await TapInHall("policies");
    if (!PolicyInfoController::Current()) co_return;
    co_await ScriptLine("scroll text:" + policy);
    co_await ScriptLine("tap text:" + policy);
    // Red means that the policy can be carried out now. Otherwise its panel is closed by its full
    // path, and either way the last tap closes the list.
    if (IsRed(PolicyRuleController::Current()->btn_execute)) {
        co_await ScriptLine("tap execute");
        co_await LeaveNarration();
    } else {
        co_await ScriptLine("tap PolicyRuleController/panel/close");
    }
    co_await ScriptLine("tap close");
}

bool ScriptedEmperor::IsTimeToMarch() const {
    constexpr int MonthsBetween = 2;
    // After a march in month 4 the next is due from month 6.
    return temper.conduct == Conduct::Conquers && EmpUser::Month() >= marchedIn + MonthsBetween;
}

Routine ScriptedEmperor::March() {
    co_await TapInHall("more");
    co_await TapInHall("recapture");
    const Ref<DefenseInfoController> march = DefenseInfoController::Current();
    if (!march) co_return;
    if (!IsRed(march->btn_play)) {
        co_await ScriptLine("tap text:回朝");
        // The month of the march isn't set on this path, so he tries again as soon as the levy is
        // dealt with.
        co_await Levy();
        co_return;
    }
    marchedIn = EmpUser::Month();
    co_await ScriptLine("tap text:奔赴战场");
    co_await LeaveNarration();
    const Words battle{"wait 1", "defend 2", "wait 2"};
    for (const std::string &line : battle) co_await ScriptLine(line);
    // The button for collecting the spoils shows only after a victory, so finding it decides which
    // way home he takes.
    const bool isWon = bool(Find("collect"));
    if (!isWon) ++defeats;
    // Who has lost is led to the next attempt, which he declines.
    const Words wayHome =
        isWon ? Words{"tap collect", "tap leave"} : Words{"tap accept", "tap retry", "wait 0.6", "tap back"};
    for (const std::string &line : wayHome) co_await ScriptLine(line);
    co_await ScriptLine("wait for memorials 5");
    // The battle kept memorials away, so its time must not count as silence.
    silentSince = Time::Now();
}

Routine ScriptedEmperor::OpenSlip() {
    co_await TapInHall("memorials");
    if (EmperorServiceController::Current()) co_await ScriptLine("tap ItemViewNote#1");
}

Routine ScriptedEmperor::Levy() {
    co_await TapInHall("more");
    co_await TapInHall("levy");
    if (TaxController::Current()) co_await TakeLevy();
}

Routine ScriptedEmperor::TakeLevy() {
    // Counted before the tap, for levies from the task board as well as his own. The narration
    // that follows is left to a later move.
    ++levies;
    co_await ScriptLine("tap \"take levy\"");
    co_await ScriptLine("wait for ProcessRecordsController 3");
}

Routine ScriptedEmperor::Appoint(BlockOfficerType office) {
    // The seats in the hall are named after the offices, as in block_place_QingZhiSuNeishi.
    co_await TapInHall("block_place_" + EnumName(office));
    if (OfficerEnrollController::Current()) co_await Hire();
}

Routine ScriptedEmperor::Hire() {
    constexpr float AppointmentSeconds = 2;
    co_await ScriptLine("tap offers/gold");
    co_await AppointmentSeconds;
    // Without grain for the salary he is led to the minister who borrows it.
    if (!OfficerFinanceController::Current()) co_return;
    co_await ScriptLine("tap OfficerFinanceController/panel/offers/gold");
    co_await AppointmentSeconds;
}

Routine ScriptedEmperor::Borrow() {
    co_await TapInHall("more");
    co_await TapInHall("loans");
    if (!Debits::DebitInfosController::Current()) co_return;
    co_await ScriptLine("tap borrow#1");
    // Reached only after the tap, so a panel that didn't open leaves the loan for a later move.
    hasBorrowed = true;
}

void ScriptedEmperor::CountFamine() {
    // The clock runs from the lifted tax: lifted in month 12 and still starving in month 17 gives
    // 5. It stops only when the famine is over and no tax is left.
    if (!liftedIn) return;
    // Relief only interrupts the famine of a people that is still taxed.
    if (!LogicAgroProductivityController::IsFamineOver())
        longestFamine = std::max(longestFamine, EmpUser::Month() - *liftedIn);
    else if (EmpResourceHelper::FoodTaxing() <= 0) liftedIn.reset();
}

void ScriptedEmperor::Listen() {
    const int stored = int(Db().Int("SELECT count(*) FROM HallNote"));
    // Any change in the number of stored memorials restarts the clock, and so does a moment when
    // none is due. With 7 stored and one due from second 10 to second 14, the silence is 4
    // seconds.
    if (stored != presented || !IsMemorialDue()) silentSince = Time::Now();
    presented = stored;
    longestSilence = std::max(longestSilence, Time::Now() - silentSince);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
