/*
 * Routes a policy to its executor, and through a parallel switch to its price, and carries out
 * some orders that are not policies. Special cases go to the worship and soldier helpers; the rest
 * falls to the table of PolicyCourse, which calls back here to staff weapon factories and gate
 * workshops. That staffing runs through one template, Staff, priced by CrewFee, the same figure
 * that the quotes use. Orders report through Narrate, and some clear ProcessRecorder first.
 */
#include "empire/sim/TaskPolicyHelper.h"

#include <algorithm>
#include <cmath>
#include <string>
#include <vector>

#include "data/player/ProcessRecorder.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "empire/army/DefenceGate.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/army/Workshop.h"
#include "empire/records/HallDebit.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallOfficerBag.h"
#include "empire/records/Narration.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicLandController.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "empire/sim/TaskPolicyWorshipHelper.h"
#include "engine/format.h"
#include "engine/maths.h"
#include "engine/time.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace TaskPolicyHelper {

namespace {

// The craftsmen whom a workshop lacks.
int Vacancies(const Workshop &shop) { return std::max(Workshop::FullCrew - shop.worker_num, 0); }

// Fills and pays a workshop's crew and gives the number hired; -1, after a line, when that cannot be paid.
template <class Shop> int Staff(Shop &shop, bool isDebit, FinanceType financeType, const std::string &failure) {
    // Both figures depend on the vacancies, so they are taken before Hire changes the crew.
    const int hired = Vacancies(shop);
    const float cost = CrewFee(shop);
    if (EmpResource::GoldRealValue() < cost) {
        Narrate(isDebit ? "发现国库黄金库存不足,启动借贷流程" : failure);
        // Returns before the shop or the treasury is touched.
        if (!isDebit) return -1;
        HallDebit::OnRandomDebit(0, cost);
    }
    Shop::OnUpdateWorking(shop);
    shop.Hire();
    Shop::OnUpdate(shop);
    NarrateOrder(Format("花费{0}金币,招募了{1}个工匠！", Utils::FamatNumber0(cost), hired));
    LogicFinanceController::PayGold(financeType, BlockOfficerType::HuangDi, cost);
    return hired;
}

// Gives an officer a random share of a stock, or with a chance in 99 all of it.
void GiveShare(BlockOfficerType officer, EmpResource &stock, int chanceOfAll) {
    if (stock.num <= 1) return;
    // Fractions stay behind: a gift of all of 57.8 hands over 57 and leaves 0.8, too little for
    // another gift.
    const float amount = std::trunc(Random::Range(0, 99) < chanceOfAll ? stock.num : Random::Range(1.f, stock.num));
    Narrate(Format("赏赐了{0}个{1}", ToInt<int64_t>(amount), stock.name));
    HallOfficerBag::Add(officer, stock.prop_type, amount);
    // The stock is a reference into the caller's list, so a later gift of the same kind draws on
    // what is left.
    stock.num -= amount;
    EmpResource::Update(stock);
}

}  // namespace

void Execute(OfficerTaskType kind) {
    switch (kind) {
    case OfficerTaskType::PolicyWorshipSystem: TaskPolicyWorshipHelper::WorshipSystem(); break;
    // The table of PolicyCourse has this policy too, but from here the soldier helper runs it;
    // PriceOf must make the same choice, or the quote would not match the order.
    case OfficerTaskType::PolicySoldierToFarmer: TaskPolicySoldierHelper::PolicySoldierToFarmer(); break;
    case OfficerTaskType::PolicyFarmerToSoldier:
    case OfficerTaskType::PolicyScienceTechnology: TaskPolicySoldierHelper::PolicyFarmerToSoldier(); break;
    default: PolicyCourse::CarryOut(kind);
    }
}

Price PriceOf(OfficerTaskType kind) {
    switch (kind) {
    case OfficerTaskType::PolicyWorshipSystem: return TaskPolicyWorshipHelper::PriceOfWorship();
    case OfficerTaskType::PolicySoldierToFarmer: return TaskPolicySoldierHelper::PriceOfDischarge();
    case OfficerTaskType::PolicyFarmerToSoldier:
    case OfficerTaskType::PolicyScienceTechnology: return TaskPolicySoldierHelper::PriceOfRecruits();
    default: return PolicyCourse::PriceOf(kind);
    }
}

// Rounds the total down, not the single wage: 3 vacancies at 12.5 give 37, and a full crew costs
// 0.
float CrewFee(const Workshop &shop) { return std::trunc(shop.woker_salary * float(Vacancies(shop))); }

int EmployWorker(DefenceWeapon &weapon, bool isDebit) {
    return Staff(weapon, isDebit, FinanceType::OfficerTask, "发现国库黄金库存不足,招聘失败");
}

void BuyGateWork(DefenceGate &gate, bool isDebit) {
    Staff(gate, isDebit, FinanceType::WorkerSalary, "发现国库黄金库存不足,购买失败");
}

void OfficerReward(BlockOfficerType officerType) {
    // An emperor who has wine at hand is more generous.
    constexpr int SoberChance = 3, DrunkChance = 10;
    std::vector<EmpResource> stocks = EmpResource::GetResources(-1);
    // Looked up once, before the gifts, so giving the wine away does not lower the chance midway.
    const bool hasWine = std::ranges::count(stocks, BlockPropType::GeneralWine, &EmpResource::prop_type) > 0;
    // With fewer than two stocks there are no gifts.
    const int offered = int(stocks.size()) - 1;
    for (int gifts = offered > 0 ? Random::Range(1, offered) : 0; gifts > 0; --gifts)
        GiveShare(officerType, stocks[size_t(Random::Range(0, offered))], hasWine ? DrunkChance : SoberChance);
    LogicLandController::Init(false);
    Narrate("赏赐完成!");
}

void SellLand(float gold, float food) {
    constexpr float Haste = 1.2f;
    ProcessRecorder::Clean();
    Narrate("余额不足,开始出售领土获取金钱!");
    const float price = float(Random::Range(1000, 3000));
    // Whole multiples of the price count first, then a fifth more is sold: 10,000 at 2,000 gives
    // 5, then 6.
    const float area = gold + food < 1 ? 0 : std::trunc((gold + food) / price) * Haste;
    // Leaves before land or gold changes; selling exactly all the land is allowed.
    if (area > EmpResourceHelper::LandValue()) return Narrate("领土不足!");
    EmpResourceUseHelper::UseLand(area);
    LogicFinanceController::EarnGold(FinanceType::SellLand, gold);
    Narrate(Format("领土单价{0}金币一平方公里", price));
    Narrate(Format("出售{0}平方公里领土!", ToInt(area)));
    Narrate(Format("收到{0}金钱", Utils::FamatNumber0(area * price)));
}

void PolicyDieCountry() {
    ProcessRecorder::Clean();
    for (const HallHistory &line : HallHistory::GetHistorys()) Narrate(line.note);
}

}  // namespace TaskPolicyHelper

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
