/*
 * Plays an empire by itself, second by second, and counts what became of it. The constructor wipes
 * the old empire, grants three picks, fills three offices and sets the first taxes; `Rule` then
 * repeats `Second` until enough months have turned. Each second acts on the plan first, then moves
 * the clock, ticks the game, polls for events, takes note of famine and commits. The helpers above
 * the class check the treasury before they spend, and report failure so that the same step is
 * tried again a second later.
 */
#include "empire/script/Regent.h"

#include <algorithm>
#include <cmath>

#include "data/modes/HallThingAble.h"
#include "data/player/EmpUser.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/Db.h"
#include "empire/records/FoundingPicks.h"
#include "empire/records/HallDebitHistory.h"
#include "empire/records/HallOfficerTask.h"
#include "empire/records/HallTaskPolicy.h"
#include "empire/records/LoginHelper.h"
#include "empire/sim/GameController.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicEventController.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicHonestController.h"
#include "empire/sim/LogicPopularFeelingController.h"
#include "empire/sim/TaskPolicyHelper.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "engine/time.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

// Keys of `HallThingAble`.
constexpr int FullGranary = 12, FullTreasury = 13, RichPeople = 20, GoodWeather = 21;
constexpr float Levy = 1'000'000;

// Grants the picks with these keys as the founding dialog does.
void Grant(const std::vector<int> &keys) {
    // Every row is read before the first is granted, so an unknown key throws at `value()` while
    // nothing has been granted yet. The powers are raised once, for all the picks together.
    std::vector<HallThingAble> things;
    for (const int key : keys)
        things.push_back(Db().First<HallThingAble>("SELECT * FROM HallThingAble WHERE thing_id = ?", key).value());
    for (const HallThingAble &thing : things) FoundingPicks::Grant(thing);
    FoundingPicks::RaisePowers(things);
}

// Whether the treasury holds a cost with all that will be embezzled of it.
bool Affords(float gold, float food) {
    // The floor of 1 keeps a low rate from making things cheaper than their price: a cost of 1000
    // needs 1500 at a rate of 1.5, but still 1000 at a rate of 0.2.
    const float rate = std::max(LogicHonestController::GetCorruptionRate(), 1.f);
    return EmpResource::GoldValue() >= gold * rate && EmpResourceHelper::FoodValue() >= food * rate;
}

// The arrears of the army.
float Arrears() { return EmpResource::Cached(BlockPropType::PeopleSoldier)->buff; }

// Whether the people will have eaten their store in a few seconds.
bool NeedsRelief() {
    // With 1000 people who eat 0.5 each, relief is due once the store is below 1500.
    constexpr float Seconds = 3;
    return LogicFinanceController::FoodStore() <
           EmpResourceHelper::PopulValue() * AppConfig::FoodConsumption() * Seconds;
}

// Gives the standard relief if the treasury holds it; false when it doesn't.
bool Relieve() {
    const float food = float(AppConstant::reliefFood);
    // Leaves before anything is booked, so a refusal changes neither the treasury nor the people's
    // store nor their mood.
    if (!Affords(0, food)) return false;
    LogicFinanceController::PayFood(FinanceType::DisasterRelief, BlockOfficerType::QingZhiSuNeishi, food);
    LogicFinanceController::AddFoodStore(food);
    LogicPopularFeelingController::PPF(TaskType::DisasterRelief);
    return true;
}

// Carries a policy out if the treasury can pay; false when it cannot yet.
bool TryPolicy(OfficerTaskType kind) {
    const HallTaskPolicy policy = HallTaskPolicy::GetPolicy(kind).value();
    if (!Affords(policy.gold, policy.food)) return false;
    TaskPolicyHelper::Execute(kind);
    return true;
}

// Founds the army if the treasury can pay; false when it cannot yet.
bool TryArmy() {
    const HallOfficerTask duty = HallOfficerTask::GetTask(OfficerTaskType::GongTaiweiTaskFoundArmy).value();
    // The first pay may be due in the next second.
    constexpr float Reserve = 1.2f;
    // The reserve comes on top of what `Affords` adds for corruption: a price of 1000 at a rate of
    // 1.5 needs 1000 * 1.2 * 1.5 = 1800.
    if (!Affords(duty.gold * Reserve, duty.food * Reserve)) return false;
    TaskPolicySoldierHelper::FoundArmy(true, true);
    return true;
}

// The policies that are neither a tax nor bring one.
std::vector<HallTaskPolicy> PoliciesWithoutIncome() {
    std::vector<HallTaskPolicy> policies = HallTaskPolicy::GetPolicys();
    // The second test relies on the order of `OfficerTaskType`: whatever stands before
    // `PolicyPopulIncrease` is dropped. A new policy has to be placed in the enum with that in
    // mind.
    std::erase_if(policies, [](const HallTaskPolicy &policy) {
        return policy.gold_grow > 0 || policy.officer_task_type < OfficerTaskType::PolicyPopulIncrease;
    });
    return policies;
}

}  // namespace

const std::vector<ReignPlan> &ReignPlan::All() {
    static const std::vector<ReignPlan> plans = {
        {.name = "levy", .pick = GoodWeather, .levies = true},
        {.name = "rich", .pick = RichPeople, .taxShare = 0.3f, .policies = {OfficerTaskType::PolicyTaxIronSalt}},
        {.name = "relief",
         .pick = FullTreasury,
         .taxShare = 0.6f,
         .policies = {OfficerTaskType::PolicyHonestReform},
         .relieves = true},
        {.name = "tax", .pick = FullTreasury, .taxShare = 0.3f},
        {.name = "spend", .pick = FullGranary, .spends = true},
    };
    return plans;
}

std::optional<ReignPlan> ReignPlan::Named(std::string_view name) {
    const auto found = std::ranges::find(All(), name, &ReignPlan::name);
    // Hands out a copy, which matters because a regent strikes policies off his plan as he carries
    // them out.
    return found == All().end() ? std::nullopt : std::optional(*found);
}

// From here on only `plan` may be read, since `chosen` has been moved from. The wipe has to come
// first, or it would take the picks and officers with it.
Regent::Regent(ReignPlan chosen, int landPick, int peoplePick) : plan(std::move(chosen)) {
    GameController::GameReset();
    Grant({landPick, peoplePick, plan.pick});
    LoginHelper::OfficerEnroll(
        {BlockOfficerType::GongChengXiang, BlockOfficerType::GongTaiWei, BlockOfficerType::GongYuShiDafu});
    EmpUser::SetIsStart();
    GameController::Init();
    // The share is applied to the growth just computed: a growth of 1000 with a share of 0.3 is
    // taxed at 300 from the start.
    LogicFinanceController::TaxFoodGrowReset(LogicAgroProductivityController::ResetFoodGrow() * plan.taxShare);
    if (plan.levies) LogicFinanceController::GetTax(Levy, true);
}

void Regent::Rule(int months) {
    // Counted from the current month, so calls add up: in month 3, `Rule(2)` stops when month 5
    // begins. Zero months let no second pass.
    const int end = EmpUser::Month() + months;
    while (EmpUser::Month() < end) Second();
}

void Regent::Second() {
    // Month and arrears are noted before anything happens, because the tick below may turn the
    // month and pay the army, and both are compared afterwards.
    const int month = EmpUser::Month();
    const float arrears = Arrears();
    Act();
    WallClock::Set(WallClock::Now() + 1);
    GameController::Tick();
    // Starts at 0, so the first second polls. After that each poll says how long to wait: an
    // answer of 5 brings the next one five seconds later.
    if (--secondsToPoll <= 0) secondsToPoll = LogicEventController::Poll();
    // Famine is booked under the month noted above, even when this very tick has turned it.
    if (LogicAgroProductivityController::GetHungerRate(false) > LogicAgroProductivityController::FamineRate) {
        lastFamine = month;
        if (firstFamine == 0) firstFamine = month;
    }
    if (EmpUser::Month() != month) CountMonth(arrears);
    Db().Commit();
}

void Regent::Act() {
    // At most one of these three steps is tried in a second. An unaffordable policy holds up those
    // behind it as well as relief and army, and in a plan with relief the army waits for the first
    // relief too.
    if (!plan.policies.empty()) {
        if (TryPolicy(plan.policies.front())) plan.policies.erase(plan.policies.begin());
    } else if (plan.relieves && (!hasRelieved || NeedsRelief())) {
        // `|=` still calls `Relieve`, and keeps an earlier success when a later attempt fails.
        hasRelieved |= Relieve();
    } else if (!hasArmy) {
        hasArmy = TryArmy();
    }
    // The progress is 0 only between the tick that turns a month and the next one, so this runs
    // once a month. The remainder walks through the policies in turn: with 5 of them, a count of 7
    // picks index 2.
    if (plan.spends && AppConfig::progressValue == 0) {
        const std::vector<HallTaskPolicy> policies = PoliciesWithoutIncome();
        TaskPolicyHelper::Execute(policies[spent++ % policies.size()].officer_task_type);
    }
}

void Regent::CountMonth(float arrearsBefore) {
    // Arrears that grew mean the pay fell short. Otherwise the month counts as paid only if there
    // is an army, so months before its founding count as neither.
    if (Arrears() > arrearsBefore) ++shortMonths;
    else if (EmpResourceHelper::ArmyTotalValue() >= 1) ++paidMonths;
    // The month has already turned, so the loan belongs to the one before.
    if (firstLoan == 0 && HallDebitHistory::GetDebitHelper(-1).golds > 0) firstLoan = EmpUser::Month() - 1;
    // Nobody reads the narration.
    ProcessRecorder::Clean();
}

bool Regent::IsSound() {
    const EmpUser &user = EmpUser::Data();
    std::vector<float> figures{user.civil,
                               user.pow,
                               user.hon,
                               user.st,
                               user.ap,
                               user.biz,
                               user.ppf,
                               user.lur,
                               user.pcal,
                               LogicAgroProductivityController::GetHungerRate(true),
                               LogicAgroProductivityController::GetFoodProduction()};
    // Adding the columns lets one query cover all five, as a sum with a single NULL in it is NULL.
    // The check in memory also catches infinities.
    for (const EmpResource &row : Db().All<EmpResource>())
        figures.insert(figures.end(), {row.num, row.grow, row.tax, row.buff, row.total});
    // The database stores what is no number as NULL, which reads back as 0.
    return std::ranges::all_of(figures, [](float figure) { return std::isfinite(figure); }) &&
           Db().Int("SELECT count(*) FROM EmpResource WHERE num + grow + tax + buff + total IS NULL") == 0;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
