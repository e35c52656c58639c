/*
 * Turns a row of the task board into the card that a cell shows. Of finds the route for the row's
 * type, lets its function describe the row, and then adds type and picture. Plain and Standard
 * give a common start, whose texts the describing functions overwrite as they need. Several
 * functions read a record of their own instead of the row, and can give nothing when it is
 * missing, so that the row gets no card. Taps run long after the card is built, so those that need
 * data carry copies of it.
 */
#include "court/ui/tasks/TaskCard.h"

#include <algorithm>
#include <cmath>
#include <string_view>
#include <utility>

#include "app/menus/MainButton.h"
#include "app/menus/Menus.h"
#include "court/events/Answering.h"
#include "court/ui/desk/EmperorServiceController.h"
#include "court/ui/desk/TaxController.h"
#include "court/ui/kit/Stats.h"
#include "court/ui/officers/OfficerInfoController.h"
#include "court/ui/policy/PolicyRuleController.h"
#include "court/ui/policy/PopularFeelingController.h"
#include "court/ui/tasks/FoundArmyController.h"
#include "court/ui/war/DefenseInfoController.h"
#include "data/BaseSqliteHelper.h"
#include "data/purse/EmpResourceHelper.h"
#include "defence/challenge/ChallengeLevel.h"
#include "empire/CourtHooks.h"
#include "empire/army/DefenceGate.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/army/Workshop.h"
#include "empire/records/BaseTask.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallDisaster.h"
#include "empire/records/HallPlace.h"
#include "empire/records/HallTaskMiner.h"
#include "empire/records/HallTaskOfficerAppoint.h"
#include "empire/records/HallTaskPolicy.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/OfficerOrder.h"
#include "empire/records/PlainNumber.h"
#include "empire/records/TaskHelper.h"
#include "empire/records/TaskInfoHelper.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/TaskPolicyHelper.h"
#include "engine/format.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using Card = std::optional<TaskCard>;

// The characters of a description that fit a cell.
constexpr int InfoLength = 22;

// A tap that opens a dialog by its name.
std::function<void()> Opens(const std::string &action) {
    // The name is captured by value, since the reference would be dead by the time of the tap.
    return [action] { Menus::Do(action); };
}

// Shows the board as it stands now.
void ShowBoard(bool) { MenuActions::OnTaskInfo(); }

// The lamp and texts that most cards have.
TaskCard Plain(const BaseTask &task) {
    TaskCard card;
    // A level above 1 lights the lamp even before work starts: level 3 with a status below
    // UnderWay is lit, level 1 with the same status is dark.
    card.isOn = task.lv > 1 || task.status >= BaseTask::UnderWay;
    card.name = task.name;
    card.info = task.info.empty() ? task.note : task.info;
    card.time = TimeHelper::ToDateTime(task.created_at);
    return card;
}

// A plain card with the reward, or the bar while it is under way, and a tap.
TaskCard Standard(const BaseTask &task, std::function<void()> tap) {
    TaskCard card = Plain(task);
    card.isRunning = task.status == BaseTask::UnderWay;
    // While the work runs the reward stays empty, because the cell shows the bar in that place.
    if (!card.isRunning) card.reward = BaseTask::GetRewardInfo(task);
    card.tap = std::move(tap);
    return card;
}

// What the month's balance lacks.
std::string Deficit() {
    const FinanceBalancePayment month = LogicFinanceController::FinanceBalance();
    // Each half appears only when its own result is negative. With food at -500 and gold at 20
    // only the food is named; with neither below zero the text is empty.
    return (month.food_result < 0 ? Format("粮食缺口{0}/月", PlainNumber(month.food_result)) : "") +
           (month.gold_result < 0 ? Format(" 黄金缺口{0}/月", PlainNumber(month.gold_result)) : "");
}

// Leads to where a task without a cell of its own is done.
void Pursue(TaskType type) {
    // Each type that is routed to Ordinary needs a case here, or its tap does nothing.
    switch (type) {
    case TaskType::FoundArmy:
    case TaskType::FoundGuarder: return FoundArmyController::Get()->Show(type);
    case TaskType::FarmerToSoldier:
        return PolicyRuleController::Get()->Show(OfficerTaskType::PolicyFarmerToSoldier, ShowBoard);
    case TaskType::FiscalDeficit: Menus::Do("EmpireFiscalDeficitController"); return;
    case TaskType::Tax: return TaxController::Get()->Show(TaxType::Once);
    default: return;
    }
}

// Any task without a cell of its own.
Card Ordinary(const HallTask &row) {
    // Only the type is captured, not the row, which need not outlive this call.
    TaskCard card = Standard(row, [type = row.task_type] { Pursue(type); });
    if (row.task_type == TaskType::FarmerToSoldier) card.detail = Format("最低招募士兵数量：{0}", row.num);
    if (row.task_type == TaskType::FiscalDeficit) card.detail = Deficit();
    return card;
}

// The oldest request for relief.
Card Relief(const HallTask &row) {
    // Time and detail come from the disaster, not from the row, so without a disaster there is
    // nothing to show.
    const std::optional<HallDisaster> disaster = HallDisaster::GetDisaster();
    if (!disaster) return {};
    TaskCard card = Plain(row);
    card.time = TimeHelper::ToDateTime(disaster->created_at);
    card.detail = Stats::Shortened(disaster->note, InfoLength);
    card.hasArrow = true;
    card.tap = [] { EmperorServiceController::Get()->OnTab(EmperorServiceController::Relief); };
    return card;
}

// The next officer who waits for his reward.
Card Reward(const HallTask &) {
    // The row only says that rewards are due; officer, time and lamp come from the order found
    // here.
    const auto order = HallTaskOfficerReward::GetTask();
    if (!order) return {};
    TaskCard card = Plain(*order);
    card.name = Format("封赏大臣【{0}】", OfficerHelper::GetOfficerFullName(order->officer_type));
    // Replaces the order's own text with the general one for this type of task.
    card.info = TaskInfoHelper::GetTaskTypeName(TaskType::OfficerReward).info;
    card.detail = Format("有{0}官员任务等待封赏", HallTaskOfficerReward::GetInfo().count);
    // `beckons` makes ItemViewTask play the arrow clip, which it does only for a card that is not
    // running; Plain leaves that flag false.
    card.hasArrow = card.beckons = true;
    // The order of the steps matters: the reward is given, the officer's order is marked as
    // finished, and only then are the reward tasks checked, so that the check counts this one as
    // done.
    card.tap = [office = order->officer_type] {
        TaskPolicyHelper::OfficerReward(office);
        HallTaskOfficerReward::UpdateTaskOfficerRewardFinished(office);
        TaskHelper::CheckOfficerRewardTasks();
        ShowNarration();
    };
    return card;
}

// The next officer who stands accused.
Card Impeachment(const HallTask &) {
    const auto order = HallTaskOfficerImpeach::GetTask();
    if (!order) return {};
    const std::string title = OfficerHelper::GetOfficerFullName(order->officer_type);
    // Lamp and time are kept from the order; name and info are overwritten below with the
    // officer's title.
    TaskCard card = Plain(*order);
    card.name = Format("检举【{0}】", title);
    card.info = Format("检举揭发{0}{1}", title, OfficerHelper::GetImpeachInfo(order->impeach_type));
    card.detail = Format("有{0}官员被检举揭发", HallTaskOfficerImpeach::GetInfo().count);
    card.hasArrow = card.beckons = true;
    card.tap = [office = order->officer_type] { OfficerInfoController::Get()->ShowImpeachView(office); };
    return card;
}

// The next level of the idiom challenge.
Card ItemViewTaskChallenge(const HallTask &) {
    const auto level = Challenge::ChallengeLevel::CurrentLevel();
    if (!level) return {};
    // Starts from an empty card, as a level is not a BaseTask; the time therefore stays empty.
    TaskCard card;
    card.isOn = level->lv > 1;
    card.name = Format("成语接龙挑战【{0}】", level->lv);
    card.info = "成语接龙挑战";
    // Sets the levels passed against the one at hand: at level 5 it reads 4/5.
    card.detail = Format("目标：{0}/{1} ", level->lv - 1, level->lv);
    // A temporary task carries the prize, so that GetRewardInfo words it like that of any other
    // task.
    BaseTask prize;
    prize.gold = level->reward_gold;
    prize.food = level->reward_food;
    card.reward = BaseTask::GetRewardInfo(prize);
    card.tap = MenuActions::OnGameChallenge;
    return card;
}

// Debts that have come due.
Card ItemViewTaskDebit(const HallTask &row) {
    // Built on Plain, so it has neither reward nor bar. With a tap but no `hasArrow`, the cell
    // shows the quiet link arrow.
    TaskCard card = Plain(row);
    card.tap = Opens("DueDebitInfosController");
    return card;
}

// The city that is to be won back.
Card ItemViewTaskDefece(const HallTask &row) {
    const std::optional<EmpCity> city = EmpCity::GetTask();
    if (!city) return {};
    const BaseSqliteHelper lost = EmpCity::GetDefeceInfo();
    TaskCard card = Plain(row);
    // Overrides the lamp from Plain: here the city's status decides, not the row's level or
    // status.
    card.isOn = city->status >= EmpCity::Attacked;
    // The sum may be negative, and the text wants a size: -1200 is passed on as 1200.
    card.detail = Format("被占城市：{0}座/被占领土{1} ", lost.count, PlainNumber(std::abs(lost.sum)));
    card.hasArrow = true;
    // The whole optional is copied into the tap. It can be dereferenced there because an empty one
    // has already returned above.
    card.tap = [city] { DefenseInfoController::Get()->Show(*city, DefenseType::Start); };
    return card;
}

// A court without chancellor or commandant.
Card ItemViewTaskEmpireSecurity(const HallTask &row) { return Standard(row, Opens("EmpireSecurityController")); }

// A people that grows too little.
Card ItemViewTaskIncreaseFood(const HallTask &row) {
    TaskCard card = Standard(row, Opens("FoodIncreaseController"));
    card.detail =
        Format("粮食生产量：{0}/消耗量：{1}", PlainNumber(LogicAgroProductivityController::GetFoodProduction()),
               PlainNumber(LogicAgroProductivityController::GetFoodNeed()));
    // The hint to drop the food tax makes sense only while one is levied. A remark also makes the
    // cell move its bar down beside it.
    if (EmpResourceHelper::FoodTaxing() > 0) card.remark = "粮税减到零，百姓才有饭吃";
    return card;
}

// The open order to the miners, for ore or for herbs.
Card ItemViewTaskMiner(const HallTask &) {
    // Miner and Herbs rows both come here and get the same open order, so status and reward are
    // the order's, not the row's.
    const std::optional<HallTaskMiner> order = HallTaskMiner::GetTask();
    if (!order) return {};
    return Standard(*order, MenuActions::OnMine);
}

// The office that is to be filled next.
Card ItemViewTaskOfficer(const HallTask &) {
    // The total against which the filled offices are counted: with 5 officers the detail reads
    // 5/12.
    constexpr int Seats = 12;
    const auto order = HallTaskOfficerAppoint::GetTaskForLv();
    if (!order) return {};
    const OfficerInfo office = OfficerHelper::GetOfficerInfo(order->officer_type);
    // The seat is copied out of the order, which ends with this call.
    TaskCard card = Standard(*order, [seat = order->officer_type] { dialogHooks.showEnroll(seat); });
    card.name = Format("任命官员【{0}】", office.full_name);
    card.info = Stats::Shortened(office.info, InfoLength, "...");
    card.level = Format("{0}", order->lv);
    card.detail = Format("完成：{0}/{1} ", HallPlace::GetOfficerNum(), Seats);
    return card;
}

// A policy that is proposed; the callback runs once it is carried out.
Card Proposal(const HallTask &row, void (*executed)(bool)) {
    const OfficerTaskType kind = row.officer_task_type;
    const std::optional<HallTaskPolicy> policy = HallTaskPolicy::GetPolicy(kind);
    if (!policy) return {};
    // `executed` is a plain function pointer, so a lambda passed for it must not capture anything.
    TaskCard card = Standard(*policy, [kind, executed] { PolicyRuleController::Get()->Show(kind, executed); });
    // ItemViewTask::OnProgress hands this on to say which policy to advance.
    card.officerTaskType = kind;
    // Only the status counts here; unlike in Plain, a level above 1 does not light the lamp.
    card.isOn = policy->status >= BaseTask::UnderWay;
    // Set again after Standard, so a running policy has a reward text too. The cell hides the
    // reward while the bar is shown, but still keeps its lines narrow.
    card.reward = Trimmed(HallTaskPolicy::GetRewardInfo(*policy));
    return card;
}

// Any policy, or the worship.
Card ItemViewTaskPolicy(const HallTask &row) { return Proposal(row, ShowBoard); }

// A policy of population, which has a row of its own to close.
Card ItemViewTaskPopul(const HallTask &row) {
    // The population task is settled before the board is shown, so that the board is drawn from
    // the rows as they stand afterwards.
    return Proposal(row, [](bool done) {
        TaskHelper::OnPolulPolicyFinished();
        ShowBoard(done);
    });
}

// A people that has turned away.
Card ItemViewTaskPopularFeeling(const HallTask &row) {
    return Standard(row, [] { PopularFeelingController::Get()->Show(); });
}

// An empty treasury.
Card ItemViewTaskResource(const HallTask &row) { return Standard(row, Opens("EmpireResourceEmptyController")); }

// The drill, which always reads the same.
Card ItemViewTaskTrain(const HallTask &) {
    // Reads no record, so the row always gets a card, with a dark lamp and no time.
    TaskCard card;
    card.name = "操练士兵";
    card.info = "养兵千日，用兵一时";
    card.tap = MenuActions::OnGameTrain;
    return card;
}

// How far a workshop is with its order.
TaskCard WorkshopOrder(const Workshop &order, const TaskInfo &kind) {
    TaskCard card;
    // The same rule as in Plain, applied to the workshop's own fields.
    card.isOn = order.task_status >= BaseTask::UnderWay || order.lv > 1;
    card.isRunning = order.task_status == BaseTask::UnderWay;
    card.info = Stats::Shortened(kind.info, InfoLength, "...");
    // With 3 of 10 pieces finished by 4 workers it reads 目标：3/10 工匠数：4.
    card.detail = Format("目标：{0}/{1} 工匠数：{2}", order.task_finished, order.task_num, order.worker_num);
    return card;
}

// The open order of the towers' factory.
Card ItemViewTaskWeapons(const HallTask &row) {
    const std::optional<DefenceWeapon> weapon = DefenceWeapon::GetTask();
    // Without an open order the row still gets a card, from its own texts. Neither this card nor
    // that of an order has a tap, so a click on it does nothing.
    if (!weapon) return Plain(row);
    const TaskInfo kind = TaskInfoHelper::GetTaskTypeName(row.task_type);
    TaskCard card = WorkshopOrder(*weapon, kind);
    card.name = Format("{0}【{1}-{2}】", kind.name, weapon->name, weapon->lv);
    return card;
}

// The open order of the gates' workshop.
Card Gates(const HallTask &row) {
    const std::optional<DefenceGate> gate = DefenceGate::GetTask();
    if (!gate) return Plain(row);
    const TaskInfo kind = TaskInfoHelper::GetTaskTypeName(row.task_type);
    TaskCard card = WorkshopOrder(*gate, kind);
    card.name = Format("{0}【{1}】", kind.name, gate->name);
    // The gate's level goes into the field for levels, while a weapon's stands in its name.
    card.level = Format("{0}", gate->lv);
    return card;
}

// How a kind of task is drawn.
struct Route {
    // The key that Of searches for. The first match wins, so a second entry of the same type would
    // never be reached.
    TaskType type;
    Card (*describe)(const HallTask &);
    std::string_view picture;
};
// Types may share a function and differ only in picture, as Miner and Herbs do. A type without an
// entry falls back to OtherRoute.
constexpr Route Routes[] = {
    {TaskType::Officer, ItemViewTaskOfficer, "hat_chancellor_front"},
    {TaskType::Policy, ItemViewTaskPolicy, "hall_icon_policy"},
    {TaskType::IdiomChallenge, ItemViewTaskChallenge, "sp_Idiom"},
    {TaskType::Defence, ItemViewTaskDefece, "hall_icon_recapture"},
    {TaskType::Miner, ItemViewTaskMiner, "menu_mine"},
    {TaskType::Herbs, ItemViewTaskMiner, "goodsHerb"},
    {TaskType::DisasterRelief, Relief, "sp_hungryBasket"},
    {TaskType::OfficerReward, Reward, "hall_icon_prize"},
    {TaskType::WeaponsFactory, ItemViewTaskWeapons, "hall_icon_arms"},
    {TaskType::GatesFactory, Gates, "hall_icon_gates"},
    {TaskType::OfficerImpeach, Impeachment, "hall_icon_work"},
    {TaskType::IncreaseFoodProduction, ItemViewTaskIncreaseFood, "sp_food"},
    {TaskType::FoundArmy, Ordinary, "hall_icon_power"},
    {TaskType::FoundGuarder, Ordinary, "desk_shield"},
    {TaskType::DueDebt, ItemViewTaskDebit, "hall_icon_loan"},
    {TaskType::PopulPolicy, ItemViewTaskPopul, "sp_popul"},
    {TaskType::PopularFeelingLow, ItemViewTaskPopularFeeling, "desk_anger"},
    {TaskType::ResourceEmpty, ItemViewTaskResource, "hall_icon_reserves"},
    {TaskType::EmpireSecurity, ItemViewTaskEmpireSecurity, "hall_icon_nation"},
    {TaskType::FarmerToSoldier, Ordinary, "hall_icon_power"},
    {TaskType::FiscalDeficit, Ordinary, "hall_icon_ledger"},
    {TaskType::TrainSoldier, ItemViewTaskTrain, "menu_train"},
    {TaskType::Tax, Ordinary, "hall_icon_levy"},
    {TaskType::WorshipSystem, ItemViewTaskPolicy, "goodsBronzeWare"},
};
// Kept outside the table, since its type is never compared. Its tap ends in the default case of
// Pursue.
constexpr Route OtherRoute{TaskType::Empty, Ordinary, "hall_icon_tasks"};

}  // namespace

std::optional<TaskCard> TaskCard::Of(const HallTask &row) {
    const auto found = std::ranges::find(Routes, row.task_type, &Route::type);
    const Route &route = found == std::end(Routes) ? OtherRoute : *found;
    Card card = route.describe(row);
    if (!card) return {};
    // Taken from the row, even when the texts came from another record, because ItemViewTask names
    // its object and chooses its progress step by it.
    card->type = row.task_type;
    card->picture = route.picture;
    return card;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
