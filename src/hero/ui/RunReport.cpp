#include "hero/ui/RunReport.h"

#include <map>
#include <memory>
#include <stdexcept>
#include <string>
#include <utility>

#include "app/menus/MainButton.h"
#include "data/player/EmpUser.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "data/purse/UnclaimedReward.h"
#include "engine/format.h"
#include "engine/json.h"
#include "foundation/net/BaseHttpHelper.h"
#include "foundation/ui/Loading.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/TimeHelper.h"
#include "hero/battle/GameController.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"
#include "hero/ui/HeroOpenReport.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

// Seconds for which an answer is waited for, as long as the loading overlay lasts, and for which a reason is shown.
constexpr float Patience = 6, ReasonSeconds = 2;

constexpr std::pair<BlockPropType, const char *> FieldNames[] = {
    {BlockPropType::MainLand, "land"},      {BlockPropType::MainPopul, "popul"},
    {BlockPropType::MainFood, "food"},      {BlockPropType::MainGold, "gold"},
    {BlockPropType::DPWeapon, "dp_weapon"}, {BlockPropType::DPArmour, "dp_armour"},
    {BlockPropType::DPFist, "dp_fist"},     {BlockPropType::DPShoe, "dp_shoe"},
    {BlockPropType::DPHelmet, "dp_helmet"}, {BlockPropType::DPCloak, "dp_cloak"},
};

// Loot as it is saved: the amount for each type's number.
using Amounts = std::map<int, int>;

// The id under which the last result's loot was saved.
int64_t keptLoot = 0;
// The last result's report, and the battle that it is about.
HeroOpenReport keptReport;
Ref<GameController> keptBy;

// Whether a drop goes into the purse.
bool IsForPurse(const DroppedValue &drop) { return drop.value > 0 && drop.type < BlockPropType::EquipmentStart; }

// Saves the purse's share of the loot, in the place of what was saved before.
void KeepLoot(const RunReport::Loot &loot) {
    UnclaimedReward::Take(keptLoot);
    Amounts amounts;
    for (const DroppedValue &drop : loot)
        if (IsForPurse(drop)) amounts[int(drop.type)] += drop.value;
    if (!amounts.empty()) keptLoot = UnclaimedReward::Keep(RunReport::Payer, Json::Write(amounts));
}

// Adds the run to the totals of its level and of the hero.
void SaveTotals(GameStatus status) {
    if (HeroLevel *level = HeroLevel::CurrentLevelData()) {
        level->kill_total += HeroUser::Killed();
        level->time_total += HeroUser::Time();
        if (status == GameStatus::GameoverSuccessed) {
            level->status = 1;
            level->play_d = TimeHelper::PlayDay();
        }
        HeroLevel::Update();
    }
    HeroUser::AddTimeTotal(HeroUser::Time());
    HeroUser::AddKilledTotal(HeroUser::Killed());
}

// Goes back to the map, after showing why the report failed if it did.
void Leave(const Ref<GameController> &battle, const std::string &reason) {
    Loading::Hide();
    if (reason.empty()) return MenuActions::OnGameHeroMain();
    Toast::Show(reason, 2);
    battle->After(ReasonSeconds, MenuActions::OnGameHeroMain);
}

}  // namespace

void RunReport::GameOverPassLevel(GameStatus status, const Loot &prarms) {
    KeepResult(status, prarms);
    const Ref<GameController> battle = GameController::Get();
    const auto settle = [battle, prarms, isSettled = std::make_shared<bool>()](const std::string &reason) {
        if (!battle || std::exchange(*isSettled, true)) return;
        if (UnclaimedReward::Take(keptLoot)) OnUpdateData(prarms);
        Leave(battle, reason);
    };
    Loading::Show();
    battle->After(Patience, [settle] { settle(std::string(BaseHttpHelper::Broken)); });
    keptReport.Send(settle);
}

void RunReport::KeepResult(GameStatus status, const Loot &loot) {
    KeepLoot(loot);
    // The report of an earlier run stays until it is answered.
    if (keptBy) keptReport.Drop();
    else SaveTotals(status);
    keptBy = GameController::Get();
    keptReport = HeroOpenReport::Keep(Form(status, loot));
}

void RunReport::PayUnclaimed(const std::string &saved) {
    Amounts amounts;
    if (!Json::Read(saved, amounts)) throw std::runtime_error("the loot cannot be read: " + saved);
    for (const auto &[type, amount] : amounts) OnUpdateData({{BlockPropType(type), amount}});
}

HttpFields RunReport::Form(GameStatus status, const Loot &prarms) {
    HttpFields form{
        {"status", status == GameStatus::GameoverExit        ? "2"
                   : status == GameStatus::GameoverSuccessed ? "1"
                                                             : "0"},
        {"region_type", Format("{0}", HeroLevel::RegionType())},
        {"lv", Format("{0}", HeroLevel::currentLv)},
        {"sub_lv", Format("{0}", HeroLevel::CurrentSubLv())},
        {"revive", "0"},
        {"ad", "0"},
        {"duration", Format("{0:N0}", HeroUser::Time())},
        {"killed", Format("{0}", HeroUser::Killed())},
    };
    std::vector<std::string> pieces;
    for (const DroppedValue &drop : prarms) {
        for (const auto &[type, name] : FieldNames)
            if (type == drop.type) form.emplace_back(name, std::to_string(drop.value));
        if (DroppedValue::IsNormalEquipment(drop.type))
            pieces.push_back(Format(" {{ \"prop_type\":{0},\"num\":{1} }}", drop.type, drop.value));
    }
    if (!pieces.empty()) form.emplace_back("equipment", "[" + Join(pieces, ",") + "]");
    for (const auto &field : BaseHttpHelper::DebugFields()) form.push_back(field);
    return form;
}

void RunReport::OnUpdateData(const Loot &prarms) {
    for (const auto &[type, amount] : prarms) {
        if (!IsForPurse({type, amount})) continue;
        if (type == BlockPropType::MainLand)
            EmpResourceAddHelper::AddLand(float(amount), ZurezaDeru::FinanceType::Army);
        else EmpResourceAddHelper::AddItem(type, float(amount));
    }
}

}  // namespace Orvane::Game::Lumbrell::Hero
