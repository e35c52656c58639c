/*
 * Builds the short lists of measures that the court proposes when money or food is scarce. Each
 * kind has a fixed table of options and a GetDefaultData that picks from it by the state of the
 * empire. Some options are taken by their position in the table, so reordering a table changes
 * what is proposed. The two officer lists are then filled up with food policies and reversed, so
 * what was added last is shown first.
 */
#include "data/modes/CourtOptions.h"

#include <algorithm>

#include "data/ModeServices.h"
#include "data/purse/EmpResourceHelper.h"

namespace Orvane::Game::Lumbrell {

using ZurezaDeru::BlockOfficerType;
using ZurezaDeru::OfficerTaskType;
using ZurezaDeru::TaskType;

namespace {

// An empire that takes more food a second than this can afford lower taxes.
constexpr float ComfortableIncome = 1000;

// Adds the options for the first three policies that bring food, until there are three in all.
template <class Option>
void AddPolicies(std::vector<Option> &picked, const std::vector<Option> &all, bool withTheirNames) {
    std::vector<ModeServices::Policy> policies = ModeServices::foodIncreasePolicies();
    // The list is cut before the unsuitable ones are dropped, so a policy skipped below is not
    // replaced by the fourth. Fewer than three options may come out.
    if (policies.size() > 3) policies.resize(3);
    for (const ModeServices::Policy &policy : policies) {
        const OfficerTaskType type = policy.officer_task_type;
        if (type == OfficerTaskType::PolicyPopulReduce) continue;
        // Lower taxes are proposed only above the limit; an income of exactly 1000 is not enough.
        if (type == OfficerTaskType::PolicyTaxReduceIncome && EmpResourceHelper::FoodTaxing() <= ComfortableIncome)
            continue;
        const auto option = std::find_if(all.begin(), all.end(), [&](const Option &one) { return one.type == type; });
        // The tables differ: one may lack a type that the other has, and such a policy is left
        // out.
        if (option == all.end()) continue;
        picked.push_back(*option);
        // Only the copy in `picked` is renamed; its description still comes from the table.
        if (withTheirNames) picked.back().name = policy.name;
        // Options picked before this call count as well: with two already there, one policy is
        // added and the loop ends.
        if (picked.size() > 2) return;
    }
}

}  // namespace

// GetDefaultData takes the first four entries by position, so new ones belong at the end.
std::vector<FiscalDeficitData> FiscalDeficitData::GetDatas() {
    return {
        {{TaskType::Tax, "增加税收", "增加财政收入"}},
        {{TaskType::Defence, "收复领土", "增加耕地税收"}},
        {{TaskType::Miner, "采矿", "获取大量资源"}},
        {{TaskType::IdiomChallenge, "成语挑战", "获取大量奖励"}},
        {{TaskType::WeaponsFactory, "兵器工厂", "发展制造业，赚取利润"}},
        {{TaskType::GatesFactory, "制造城门", "发展制造业，赚取利润"}},
    };
}

std::vector<FiscalDeficitData> FiscalDeficitData::GetDefaultData() {
    const std::vector<FiscalDeficitData> all = GetDatas();
    std::vector<FiscalDeficitData> picked;
    // Here an income of exactly 1000 already counts as enough, and the tax increase is not
    // proposed.
    if (EmpResourceHelper::FoodTaxing() < ComfortableIncome) picked.push_back(all[0]);
    if (ModeServices::hasCityToWin()) picked.push_back(all[1]);
    picked.push_back(all[2]);
    // Mining is always among the picks, and the idiom challenge joins unless both conditions above
    // held. The result therefore has two entries when neither held, and otherwise three.
    if (picked.size() <= 2) picked.push_back(all[3]);
    return picked;
}

// The first three entries are taken by position; the policies are found by type, so their order
// does not matter.
std::vector<TaskinfoData> TaskinfoData::GetDatas() {
    return {
        {{OfficerTaskType::QingZhiSuNeiShiTasksFoodTax, "税务制度", "国库空虚,保障财政开支(治粟内史负责)"}},
        {{OfficerTaskType::GongTaiweiTaskFoundArmy, "发展军事", "维护安全,防止侵略和掠夺(太尉负责)"}},
        {{OfficerTaskType::LangZhongLingTasksFoundGuarder, "建立侍卫", "保护皇家财产和国库安全(郎中令负责)"}},
        {{OfficerTaskType::PolicyWaterSystem, "发展农业", "兴修水利,提高粮食产量(丞相负责)"}},
        {{OfficerTaskType::PolicyLandIncrease, "发展农业", "扩建耕地，扩大耕地面积"}},
        {{OfficerTaskType::PolicyImprovedFarmTools, "发展农业", "农具改良，提高劳动效率"}},
        {{OfficerTaskType::PolicyResearchSeed, "发展农业", "研发种子，提高亩产量"}},
        {{OfficerTaskType::Debit, "借贷救急", "可解燃眉之急"}},
    };
}

std::vector<TaskinfoData> TaskinfoData::GetDefaultData() {
    const std::vector<TaskinfoData> all = GetDatas();
    std::vector<TaskinfoData> picked;
    const auto army = ModeServices::officerTask(BlockOfficerType::GongTaiWei, OfficerTaskType::GongTaiweiTaskFoundArmy);
    const auto guard =
        ModeServices::officerTask(BlockOfficerType::QingLangZhongLing, OfficerTaskType::LangZhongLingTasksFoundGuarder);
    const auto tax =
        ModeServices::officerTask(BlockOfficerType::QingZhiSuNeishi, OfficerTaskType::QingZhiSuNeiShiTasksFoodTax);
    // The guard is considered only when the army task is absent or has been finished at least
    // once. At most one of the two is picked, and with the tax that leaves room for at least one
    // policy.
    if (army && army->finish_num < 1) picked.push_back(all[1]);
    else if (guard && guard->status < 0) picked.push_back(all[2]);
    if (tax && tax->status < 0) picked.push_back(all[0]);
    AddPolicies(picked, all, false);
    // Army, tax and a policy, picked in this order, come out as policy, tax and army.
    std::reverse(picked.begin(), picked.end());
    return picked;
}

// PolicyPopulReduce stands here twice. A search by type would find only the first, but AddPolicies
// skips this type before it searches.
std::vector<FoodIncreaseData> FoodIncreaseData::GetFoodIncreaseDatas() {
    return {
        {{OfficerTaskType::GongTaiweiTaskFoundArmy, "收复失地", "夺取失去领土,恢复耕地面积"}},
        {{OfficerTaskType::LangZhongLingTasksFoundGuarder, "建立侍卫军", "武力保护资源安全"}},
        {{OfficerTaskType::PolicyWaterSystem, "兴修水利", "降低自然灾害影响,增加粮食产量"}},
        {{OfficerTaskType::PolicyLandIncrease, "扩建耕地", "增加耕地面积和粮食产量"}},
        {{OfficerTaskType::Debit, "借贷救急", "可解燃眉之急"}},
        {{OfficerTaskType::PolicyPopulReduce, "控制人口", "保持经济和资源平衡"}},
        {{OfficerTaskType::PolicyPopulReduce, "增加人口", "提升生产力,武力和经济"}},
        {{OfficerTaskType::PolicyImprovedFarmTools, "农具改良", "改善工具，提高生产效率"}},
        {{OfficerTaskType::PolicySoldierToFarmer, "减少兵力", "减少国家财政负担"}},
        {{OfficerTaskType::PolicyTaxReduceIncome, "减少税收", "【减少百姓压力,可持续发展】"}},
        {{OfficerTaskType::PolicyResearchSeed, "研发种子", "【提高粮食产量】"}},
    };
}

std::vector<FoodIncreaseData> FoodIncreaseData::GetDefaultData() {
    const std::vector<FoodIncreaseData> all = GetFoodIncreaseDatas();
    std::vector<FoodIncreaseData> picked;
    // Recovering land is proposed only while some is lost. It is picked first, so after the
    // reversal it comes last, and it leaves room for two policies.
    if (EmpResourceHelper::LoseCityValue() > 0) picked.push_back(all[0]);
    AddPolicies(picked, all, true);
    std::reverse(picked.begin(), picked.end());
    return picked;
}

}  // namespace Orvane::Game::Lumbrell
