/*
 * Holds the ancestor ceremony and estimates its cost. `WorshipSystem` activates the policy, pays
 * for the preparations, draws how many bronzes are needed, buys more if the stock is short, and
 * then celebrates, which uses them up. The narration is gathered along the way and shown at the
 * end. `PriceOfWorship` can't know the draws, so it reckons with the worst of them.
 */
#include "empire/sim/TaskPolicyWorshipHelper.h"

#include <algorithm>
#include <string>

#include "data/modes/CourtTypes.h"
#include "data/player/EmpUser.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "empire/records/BaseTask.h"
#include "empire/records/HallTaskPolicy.h"
#include "empire/records/Narration.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicHonestController.h"
#include "empire/sim/LogicOfficerController.h"
#include "empire/sim/LogicPopularFeelingController.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/ui/ProcessRecordsController.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::TaskPolicyWorshipHelper {

namespace {

constexpr BlockOfficerType Rites = BlockOfficerType::QingFengChang;
constexpr BlockPropType Bronze = BlockPropType::NormalBronzeWare;
// The most pieces that a ceremony uses, for how many ceremonies they are bought, and the range of a piece's price.
constexpr int MostBronze = 2, CeremoniesBoughtFor = 3, CheapestBronze = 3000, DearestBronze = 4999;

// What the black market multiplies a price by: the more corrupt the court, the dearer.
float Markup() { return std::max(LogicHonestController::GetCorruptionRate() / 2, 1.f); }

// Buys bronze ware on the black market.
void BuyBronze(int pieces) {
    const std::string buyer = OfficerHelper::PopulName();
    // The + 1 lets the dearest price itself be drawn. One price holds for the whole purchase: a
    // draw of 4000 at a corruption rate of 3 gives 4000 * 1.5 = 6000 for each piece.
    const float price = float(Random::Range(CheapestBronze, DearestBronze + 1)) * Markup();
    const float cost = price * float(pieces);
    Narrate("奉常发现缺少祭祀必需品:青铜器");
    Narrate(Format("奉常派心腹{0}去黑市购买青铜器", buyer));
    Narrate(Format("{0}以每个{1}购买了{2}个青铜器", buyer, Utils::FamatNumber(price), pieces));
    Narrate(Format("预算费用超支,还需要{0}黄金购买青铜器", Utils::FamatNumber0(cost)));
    LogicFinanceController::PayGold(FinanceType::OfficerTask, Rites, cost);
    EmpResourceAddHelper::AddItem(Bronze, float(pieces));
}

// Holds the ceremony itself.
void Celebrate(const HallTaskPolicy &policy, int bronze) {
    EmpUser::PowerUpdate(policy);
    Narrate("开始祭祀大典,皇室全部到齐,开始祭祀先祖");
    Narrate(Format("使用青铜器（青铜器-{0}）", bronze));
    EmpResourceUseHelper::UseItem(Bronze, float(bronze));
    Narrate("国内民众强势围观,现场人山人海");
    Narrate(
        Format("民众深刻感受到皇室的礼仪,文明+{0},民心+{1}", Shown(policy.civil * 100.0), Shown(policy.ppf * 100.0)));
    // The feeling takes the plain fraction; just the narration multiplies by 100, so 0.02 reads as
    // 2.
    LogicPopularFeelingController::PPF(TaskType::Empty, policy.ppf);
}

}  // namespace

int WorshipSystem() {
    const auto row = HallTaskPolicy::Activation(OfficerTaskType::PolicyWorshipSystem);
    if (!row) return 1;
    const HallTaskPolicy policy = HallTaskPolicy::RealTaskPolicy(*row, false);
    // Cleared only after the activation has succeeded, so a refused ceremony leaves the earlier
    // records in place.
    ProcessRecorder::Clean();
    Narrate("开始祭祀仪式流程");
    Narrate("由奉常大人前来主持祭祀大典");
    LogicOfficerController::UseingOfficer(Rites);
    Narrate(Format("奉常申请{0}黄金准备祭祀！", Utils::FamatNumber0(policy.gold)));
    LogicFinanceController::PayGold(FinanceType::OfficerTask, BlockOfficerType::GongChengXiang, policy.gold);
    const int bronze = Random::Range(1, MostBronze + 1);
    // Must come before `Celebrate`, which takes the pieces from the stock. With 1 piece in stock
    // and 2 needed, 6 are bought, 2 are used and 5 remain for later ceremonies.
    if (EmpResource::GetResourceNum(Bronze, 0) < float(bronze)) BuyBronze(CeremoniesBoughtFor * bronze);
    Celebrate(policy, bronze);
    ProcessRecordsController::Get()->Show();
    TaskHelper::OnWorshipSystemFinished();
    return 1;
}

Price PriceOfWorship() {
    const auto row = HallTaskPolicy::GetPolicyPolicyWorshipSystem();
    if (!row) return {};
    Price price = Price().Hire(Rites).Pay(HallTaskPolicy::RealTaskPolicy(*row, true).gold, 0);
    if (EmpResource::GetResourceNum(Bronze, 0) >= MostBronze) return price;
    // Below 2 pieces a purchase may be needed, so the largest one is added: 3 * 2 = 6 pieces at
    // 4999, or 29994 gold before the markup. The true cost may be lower, even nothing beyond the
    // policy's gold.
    return price.Pay(Markup() * DearestBronze * CeremoniesBoughtFor * MostBronze, 0).AtMost();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::TaskPolicyWorshipHelper
