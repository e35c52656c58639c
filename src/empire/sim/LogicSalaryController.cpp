#include "empire/sim/LogicSalaryController.h"

#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "empire/army/DefenceGate.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallMessage.h"
#include "empire/records/HallUrgentTask.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicMobController.h"
#include "engine/format.h"
#include "engine/maths.h"
#include "engine/time.h"
#include "foundation/util/CourtStatus.h"
#include "foundation/util/GameEnums.h"
#include "foundation/util/TimeHelper.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

constexpr BlockOfficerType Emperor = BlockOfficerType::HuangDi;

// A kind of armed men, with the rows that hold their pay.
struct Troop {
    BlockPropType kind, goldRate, foodRate;
    std::string_view revolt;
};

constexpr Troop Soldiers{BlockPropType::PeopleSoldier, BlockPropType::ExtraSoldierGoldSalary,
                         BlockPropType::ExtraSoldierFoodSalary, "长期欠士兵工资和粮草，已起义造反！"};
constexpr Troop Guards{BlockPropType::PeopleGuarder, BlockPropType::ExtraGuarderGoldSalary,
                       BlockPropType::ExtraGuarderFoodSalary, "长期欠侍卫工资和粮草，已起义造反！"};

// What so many men cost at a troop's rates.
Bill BillOf(const Troop &troop, float count) {
    const int men = ToInt(count);
    return {men, EmpResource::GetResourceNum(troop.goldRate, 0) * float(men),
            EmpResource::GetResourceNum(troop.foodRate, 0) * float(men)};
}

// Whether the treasury holds the face amounts of a bill.
bool CanPay(const Bill &bill) {
    return EmpResource::FoodRealValue() >= bill.food && EmpResource::GoldRealValue() >= bill.gold;
}

// Adds to a troop's arrears, which no pay ever lowers, and gives them.
float AddArrears(const Troop &troop, float amount) {
    auto row = EmpResource::Get(troop.kind);
    if (!row) return 0;
    row->buff += amount;
    EmpResource::Update(*row);
    return row->buff;
}

// How many unpaid men run away: all of a small troop, a share of a large one.
int Deserters(int men) {
    constexpr int SmallTroop = 1000;
    return men > SmallTroop ? ToInt(float(men) * Random::Range(0.05f, 0.2f)) : men;
}

// Lets an army that cannot be paid desert or revolt.
void PayShort(const Bill &bill) {
    constexpr float Patience = 0.5f;
    if (AddArrears(Soldiers, Random::Range(0.1f, 0.3f)) > Patience) {
        const std::string revolt(Guards.revolt);
        HallMessage::Add(revolt);
        HallHistory::Add(HistoryType::Salary, Emperor, revolt);
        // A crowd's reason names the killers in the sentence of the emperor's death.
        return LogicMobController::AddMob(bill.men, "欠饷哗变的士兵", UrgentTaskType::MobMurder);
    }
    const int deserters = Deserters(bill.men);
    EmpResourceUseHelper::ReduceSoldier(float(deserters));
    const std::string told = LogicFinanceController::Pay(FinanceType::SoldierSalary, Emperor,
                                                         std::min(EmpResource::GoldRealValue(), bill.gold),
                                                         std::min(EmpResource::FoodRealValue(), bill.food));
    HallMessage::Add(Format("欠士兵工资和粮草，{0}个士兵逃跑！{1}", deserters, told));
}

// A month's wages of some workshops.
template <class Shop> float MonthlyWages(const std::vector<Shop> &shops) {
    float wages = 0;
    for (const Shop &shop : shops) wages += shop.MonthlyWages();
    return wages;
}

// Pays the wages of some workshops; false when they take all the gold and their craftsmen leave.
template <class Shop>
bool PayWages(std::vector<Shop> &shops, float wages, std::string_view product, std::string_view paidLine) {
    if (wages <= 0) return true;
    const float gold = EmpResource::GoldRealValue();
    const bool isShort = wages >= gold;
    if (isShort) Shop::OnWorkerRunAway(shops);
    else Shop::OnUpdate(shops);
    LogicFinanceController::PayGold(FinanceType::WorkerSalary, Emperor, std::min(wages, gold));
    HallMessage::Add(isShort ? Format("{0}制造厂没钱支付工资,工人跑光啦!", product)
                             : Format(paidLine, Utils::FamatNumber0(wages)));
    return !isShort;
}

// Pays one troop by the harsher rule; false when it could not be paid.
bool PayTroop(const Troop &troop, const Bill &bill) {
    constexpr float Patience = 0.6f;
    if (bill.men < 1) return true;
    if (CanPay(bill)) {
        LogicFinanceController::Pay(FinanceType::SoldierSalary, BlockOfficerType::QingFengChang, bill.gold, bill.food);
        return true;
    }
    if (AddArrears(troop, Random::Range(0.01f, 0.3f)) > Patience) {
        HallHistory::Add(HistoryType::Salary, Emperor, std::string(troop.revolt));
        CourtStatus::Set(GameStatus::Gameover);
        return false;
    }
    const int deserters = Deserters(bill.men);
    EmpResourceUseHelper::Use(troop.kind, float(deserters));
    HallHistory::Add(HistoryType::Salary, Emperor, Format("欠士兵工资和粮草，{0}个士兵逃跑！", deserters));
    return false;
}

}  // namespace

Bill LogicSalaryController::ArmyBill() { return BillOf(Soldiers, EmpResourceHelper::ArmyTotalValue()); }

float LogicSalaryController::GetSoldierSalary(Payments paymentsType) {
    if (paymentsType == Payments::SoldierSalary_gold) return ArmyBill().gold;
    return paymentsType == Payments::SoldierSalary_food ? ArmyBill().food : 0;
}

void LogicSalaryController::SoldierSalary() {
    const Bill bill = ArmyBill();
    if (bill.men < 1) return;
    if (!CanPay(bill)) return PayShort(bill);
    if (bill.gold <= 0 || bill.food <= 0) return;
    const std::string told = LogicFinanceController::Pay(FinanceType::SoldierSalary, Emperor, bill.gold, bill.food);
    HallMessage::Add(
        Format("支出士兵军粮{0}，军饷{1}。{2}", Utils::FamatNumber1(bill.food), Utils::FamatNumber1(bill.gold), told));
}

float LogicSalaryController::WeaponWorkerSalary() {
    std::vector<DefenceWeapon> factories = DefenceWeapon::GetMfgWeapons();
    float wages = 0;
    for (const DefenceWeapon &factory : factories) {
        // A crew whose hiring was not dated is owed this month only.
        const int months = factory.payed_m < 0 ? 1 : std::max(TimeHelper::PlayMonth() - factory.payed_m, 0);
        wages += factory.MonthlyWages() * float(months);
    }
    return PayWages(factories, wages, "兵器", "支付武器工厂工匠工资:{0}") ? wages : 0;
}

float LogicSalaryController::GateWorkerSalary() {
    std::vector<DefenceGate> workshops = DefenceGate::GetMfgGates();
    const float wages = MonthlyWages(workshops);
    PayWages(workshops, wages, "城门", "支付城门工厂工匠工资:{0}");
    return wages;
}

float LogicSalaryController::WeaponMonthSalary() { return MonthlyWages(DefenceWeapon::GetMfgWeapons()); }

float LogicSalaryController::GateMonthSalary() { return MonthlyWages(DefenceGate::GetMfgGates()); }

void LogicNoticeController::SoldierSalary() {
    const Bill soldiers = BillOf(Soldiers, EmpResourceHelper::SoldierValue());
    const Bill guards = BillOf(Guards, EmpResourceHelper::GuarderValue());
    const bool soldiersPaid = PayTroop(Soldiers, soldiers);
    const bool guardsPaid = PayTroop(Guards, guards);
    const float food = soldiers.food + guards.food;
    const float gold = soldiers.gold + guards.gold;
    if (!soldiersPaid || !guardsPaid || food <= 0 || gold <= 0) return;
    HallHistory::Add(HistoryType::Salary, Emperor,
                     Format("士兵侍卫粮草开支:{0},黄金:{1}", Utils::FamatNumber0(food), Utils::FamatSalary(gold)));
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
