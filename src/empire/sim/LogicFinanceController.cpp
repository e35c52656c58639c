/*
 * Moves gold and grain between the treasury, the people's stores and the ledger. A payment first
 * seeks a loan if the stock is short, then ChargeOf fixes what is taken, and the stock is reduced
 * last. Income goes through Earn, single levies through Levy, which takes from the people and
 * gives to the treasury, and standing taxes through ChangeTax. FinanceBalance only reckons a month
 * ahead and moves nothing.
 */
#include "empire/sim/LogicFinanceController.h"

#include <algorithm>
#include <optional>
#include <string_view>
#include <vector>

#include "data/player/ProcessRecorder.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "data/purse/EmpResourceHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "empire/records/HallDebit.h"
#include "empire/records/HallFinance.h"
#include "empire/records/Narration.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/GameController.h"
#include "empire/sim/LogicHonestController.h"
#include "empire/sim/LogicLandController.h"
#include "empire/sim/LogicOfficerController.h"
#include "empire/sim/LogicPopularFeelingController.h"
#include "empire/sim/LogicSalaryController.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace LogicFinanceController {

namespace {

// Embezzled sums are booked under this office, and it is the one called on to borrow.
constexpr BlockOfficerType Treasurer = BlockOfficerType::QingZhiSuNeishi;

// What the lines call the treasurer.
std::string Title() { return OfficerHelper::GetOfficerFullName(Treasurer); }

// What a payment really takes of one stock, and how much of that is beyond its face amount.
struct Charge {
    // The embezzled part is already contained in what is taken, so the two must not be added up.
    float taken = 0, embezzled = 0;
};

// Inflates an amount, unless the payment is honest, and limits it to the stock.
Charge ChargeOf(float amount, float stock, bool isHonest) {
    // Written as a negation so that NaN is turned away together with 0 and negative amounts.
    if (!(amount > 0)) return {};
    // The floor of 1 keeps a low corruption rate from making a payment cheaper.
    const float rate = isHonest ? 1 : std::max(LogicHonestController::GetCorruptionRate(), 1.f);
    // For 100 at a rate of 1.25, a stock of 1000 gives 125 taken and 25 embezzled, a stock of 110
    // gives 110 and 10, and a stock of 60 gives 60 and 0. The unpaid 40 is not recorded here. A
    // negative stock gives 0.
    const float taken = std::max(std::min(amount * rate, stock), 0.f);
    return {taken, std::max(taken - amount, 0.f)};
}

// Books a payment, after what was embezzled of it.
void Book(FinanceType type, BlockOfficerType officer, Charge gold, Charge food) {
    if (gold.embezzled > 0 || food.embezzled > 0)
        HallFinance::CorrRecord(FinanceType::Corruption, Treasurer, gold.embezzled, food.embezzled);
    // The payment's entry carries the full sum taken, with the embezzled part beside it, although
    // that part has just had an entry of its own.
    HallFinance::PayRecord(type, officer, gold.taken, food.taken, gold.embezzled, food.embezzled);
}

// Narrates an entry of the treasurer and gives its line.
std::string Tell(ProcessType kind, std::string_view pattern, const std::string &note, Charge charge) {
    // The amount told is what really left the stock, markup included, not the face amount.
    const std::string line = Format(pattern, note, Title(), Utils::FamatNumber(charge.taken));
    ProcessRecorder(kind, line);
    return line;
}

// The steps of a levy, each of which is told in one of four lines.
enum TaxStep { Force, Uproar, Paid, Squeezed, Refused };

// Indexed by TaxStep, so the rows must stay in the order of the enum, and a new step needs a row
// here or the lookup runs past the end.
const std::vector<std::string> taxTips[] = {
    {"{0}派人带领两批人威风凛凛去征税", "{0}让一群地痞流氓前去暴力征税", "{0}派一群魁梧的士兵前去征税",
     "{0}让当地官员暴力去征税"},
    {"民间顿时乱作一团", "百姓纷纷叫苦，没钱交税", "百姓们都喊着没钱，能不能不交", "很多人觉得征税费用太高，连夜跑路"},
    {"还算顺利完整征收任务", "征税任务已成功完成！", "每个百姓都已交税完毕！",
     "老百姓们虽然叫苦，可还是乖乖交了钱粮。"},
    {"很多人卖儿卖女卖房凑齐了赋税", "很多百姓砸锅卖铁终于凑齐了赋税", "贫穷的百姓借了高利贷交税，生活更加艰苦",
     "凑齐赋税的百姓，对高额税收表示强烈不满"},
    {"老百姓缺衣少粮匮乏，拿不出多余的钱粮！", "百姓交不出这么多钱粮，纷纷连夜扛着马车跑路！",
     "百姓生活困苦，都说交不出钱粮，大不了一死！", "遇到了很多刁民死皮赖脸地就是不肯交钱粮。"},
};

// Narrates a step of a levy.
void TellTaxTip(TaxStep step) { Narrate(Format(Random::Pick(taxTips[step]), Title())); }

// Moves gold and grain from the people to the treasury; a refusal may still anger them as an action does.
bool Levy(float gold, float food, bool isEnough, bool isForce, std::optional<TaskType> refusal) {
    // A refusal returns before any store, stock or ledger is touched.
    if (!isForce && !isEnough) {
        TellTaxTip(Refused);
        if (refusal) LogicPopularFeelingController::PPF(*refusal);
        return false;
    }
    if (isForce) {
        TellTaxTip(Force);
        TellTaxTip(Uproar);
    }
    TellTaxTip(isEnough ? Paid : Squeezed);
    // The mood depends on whether the people could pay, not on force: a forced levy that they can
    // afford counts as an ordinary tax.
    LogicPopularFeelingController::PPF(isEnough ? TaskType::Tax : TaskType::TaxForce);
    // A forced levy is not cut down to the store: 1000000 asked of 300000 passes on -700000 as the
    // new store, while the treasury earns the full amount.
    AddFoodStore(-food);
    AddGoldStore(-gold);
    Earn(FinanceType::Tax, gold, food);
    return true;
}

// Adds to a tax, or sets it, and looks at the deficit.
void ChangeTax(BlockPropType kind, float amount, bool isAdded) {
    if (auto row = EmpResource::Get(kind)) {
        // Both fields change alike: 50 on top of 200 gives 250 when added and 50 when set. If the
        // row is missing nothing is written, but the deficit is still checked.
        row->grow = amount + (isAdded ? row->grow : 0);
        row->tax = amount + (isAdded ? row->tax : 0);
        EmpResource::Update(*row);
    }
    TaskHelper::FiscalDeficitTask();
}

}  // namespace

std::string Pay(FinanceType financeType, BlockOfficerType officerType, float gold, float food,
                const std::string &goldNote, const std::string &foodNote, bool isProcessRecorder) {
    // Only the face amounts are compared, so a markup alone starts no loan; ChargeOf caps it at
    // the stock. The stocks are read again below, so that a loan that has come in by then counts.
    if (gold > EmpResource::GoldRealValue() || food > EmpResource::FoodRealValue()) OnDebit(gold, food);
    const bool repays = financeType == FinanceType::DebitRepayment;
    const Charge goldCharge = ChargeOf(gold, EmpResource::GoldRealValue(), repays);
    const Charge foodCharge = ChargeOf(food, EmpResource::FoodRealValue(), repays);
    std::string told;
    // A repayment is told even when the caller did not ask for it, and under another kind of
    // entry.
    if (repays || isProcessRecorder) {
        const ProcessType kind = repays ? ProcessType::AssignedTasks : ProcessType::RecordBook;
        if (gold > 0)
            told +=
                Tell(kind, repays ? "{0}{1}记账【黄金】为{2}" : "{0}{1}记账【支出黄金】为{2}", goldNote, goldCharge);
        if (food > 0)
            told +=
                Tell(kind, repays ? "{0}{1}记账【粮食】为{2}" : "{0}{1}记账【支出粮食】为{2}", foodNote, foodCharge);
    }
    // Here a repayment is booked too, unlike in PayGold and PayFood, which leave direct payments
    // out of the ledger.
    Book(financeType, officerType, goldCharge, foodCharge);
    EmpResourceUseHelper::UseGold(goldCharge.taken);
    EmpResourceUseHelper::UseFood(foodCharge.taken);
    return told;
}

void PayGold(FinanceType financeType, BlockOfficerType officerType, float gold, const std::string &note,
             bool isProcessRecorder) {
    if (gold > EmpResource::GoldRealValue()) OnDebit(gold, 0);
    // Indemnities and repayments are taken at face value, always told and not booked; other
    // payments may be inflated and are booked.
    const bool isDirect =
        financeType == FinanceType::CedeTerritoryPayIndemnities || financeType == FinanceType::DebitRepayment;
    const Charge charge = ChargeOf(gold, EmpResource::GoldRealValue(), isDirect);
    if (isDirect || isProcessRecorder) Tell(ProcessType::AssignedTasks, "{0}{1}记账为支出黄金{2}", note, charge);
    if (!isDirect) Book(financeType, officerType, charge, {});
    EmpResourceUseHelper::UseGold(charge.taken);
}

bool PayFood(FinanceType financeType, BlockOfficerType officerType, float food, const std::string &note, bool isDebit,
             bool isCorruption) {
    if (food > EmpResource::FoodRealValue()) {
        // This is the only way to get false, and it comes before anything is taken. With borrowing
        // allowed the result is true even if the stock still covers only a part.
        if (!isDebit) {
            Toast::Show("国库粮食库存不足！", 2);
            return false;
        }
        OnDebit(0, food);
    }
    // Waiving corruption also keeps the payment out of the ledger.
    const bool isDirect = financeType == FinanceType::DebitRepayment || !isCorruption;
    const Charge charge = ChargeOf(food, EmpResource::FoodRealValue(), isDirect);
    Tell(ProcessType::AssignedTasks, "{0}{1}记账为支出粮食{2}", note, charge);
    if (!isDirect) Book(financeType, officerType, {}, charge);
    EmpResourceUseHelper::UseFood(charge.taken);
    return true;
}

void OnDebit(float gold, float food) {
    std::string_view line = "启动借贷流程【{0}】";
    if (gold > 0 && food > 0) line = "粮食和黄金库存不足,启动借贷流程【{0}】";
    else if (gold > 0) line = "黄金库存不足,启动借贷流程【{0}】";
    else if (food > 0) line = "粮食库存不足,启动借贷流程【{0}】";
    Narrate(Format(line, Title()));
    LogicOfficerController::UseingOfficer(Treasurer);
    // Grain goes first here, the reverse of this function's own order. The amounts are whole
    // payments, not shortfalls: 500 due with 400 in stock passes 500.
    HallDebit::OnRandomDebit(food, gold);
}

void Earn(FinanceType financeType, float gold, float food, BlockOfficerType officerType) {
    // A negative amount is entered in the ledger as 0.
    HallFinance::EarnRecord(financeType, officerType, std::max(gold, 0.f), std::max(food, 0.f));
    EmpResourceAddHelper::AddItem(BlockPropType::MainGold, gold, financeType);
    EmpResourceAddHelper::AddItem(BlockPropType::MainFood, food, financeType);
}

void EarnGold(FinanceType financeType, float amount, BlockOfficerType officerType) {
    Earn(financeType, amount, 0, officerType);
}

void EarnFood(FinanceType financeType, float amount, BlockOfficerType officerType) {
    // The running grain tax goes straight to the stock without a ledger entry, while the gold tax
    // is booked through Earn.
    if (financeType != FinanceType::TaxFood) return Earn(financeType, 0, amount, officerType);
    EmpResourceAddHelper::AddItem(BlockPropType::MainFood, amount, financeType);
}

void EarnLand(FinanceType financeType, float amount, BlockOfficerType) {
    if (amount > 0) EmpResourceAddHelper::AddLand(amount, financeType);
    // Comes after the land is added, so that it starts from the new area, and runs even when there
    // was nothing to add.
    LogicLandController::Init(false);
}

void EarnPopul(FinanceType financeType, int amount, BlockOfficerType) {
    EmpResourceAddHelper::AddItem(BlockPropType::MainPopul, float(amount), financeType);
}

float FoodStore() { return EmpResourceHelper::PeopleStoreFood(); }
float GoldStore() { return EmpResourceHelper::PeopleStoreGold(); }
// Negative amounts draw on the store, and no lower limit is set here.
void AddFoodStore(float amount) { EmpResourceHelper::SetPeopleStoreFood(FoodStore() + amount); }
void AddGoldStore(float amount) { EmpResourceHelper::SetPeopleStoreGold(GoldStore() + amount); }

bool GetFoodTax(float amount, bool isForce, BlockOfficerType) {
    return Levy(0, amount, amount < FoodStore(), isForce, TaskType::Tax);
}

bool GetGoldTax(float amount, bool isForce, BlockOfficerType) {
    return Levy(amount, 0, amount <= GoldStore(), isForce, TaskType::TaxForce);
}

bool GetTax(float amount, bool isForce, BlockOfficerType) {
    // Both stores must cover the amount: with 2000000 grain and 900000 gold a levy of 1000000 is
    // refused unless forced. That refusal leaves the mood alone.
    return Levy(amount, amount, amount <= FoodStore() && amount <= GoldStore(), isForce, std::nullopt);
}

void TaxGoldGrow(int num) { ChangeTax(BlockPropType::MainGold, float(num), true); }
void TaxFoodGrow(int num) { ChangeTax(BlockPropType::MainFood, float(num), true); }
// Takes a float, since GrainTax::Cut passes a share of the production that need not be whole.
void TaxFoodGrowReset(float num) { ChangeTax(BlockPropType::MainFood, num, false); }

FinanceBalancePayment FinanceBalance() {
    const Bill army = LogicSalaryController::ArmyBill();
    const float ticks = float(GameController::TicksInMonth());
    FinanceBalancePayment balance;
    // The gold tax comes in only as far as the people make gold.
    balance.gold_income = std::min(EmpResourceHelper::GoldTaxing(), LogicLandController::GetGoldProduction()) * ticks;
    // Not capped like the gold, because CollectFood brings in the full grain tax whatever the land
    // bears.
    balance.food_income = EmpResourceHelper::FoodTaxing() * ticks;
    // Weapons and the gate cost gold only. Corruption's markup is not foreseen, so real payments
    // can exceed this.
    balance.gold_pay =
        army.gold + LogicSalaryController::WeaponMonthSalary() + LogicSalaryController::GateMonthSalary();
    balance.food_pay = army.food;
    balance.gold_result = balance.gold_income - balance.gold_pay;
    balance.food_result = balance.food_income - balance.food_pay;
    return balance;
}

}  // namespace LogicFinanceController

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
