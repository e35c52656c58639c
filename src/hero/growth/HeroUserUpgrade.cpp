/*
 * Works out whether a star row is open and buys its stars. Rows come from GetHeroUserUpgrades
 * without a valid lock state, so CheckLock has to run on each before `locked` is read. AddStar
 * changes the hero's row and the star's own row together, and the two maps decide which hero
 * column a stat raises and how IncreaseText writes it.
 */
#include "hero/growth/HeroUserUpgrade.h"

#include <map>

#include "data/DBController.h"
#include "data/player/EmpUpgrade.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "foundation/util/Utils.h"
#include "hero/data/HeroLevel.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroUserUpgrade);

namespace {

using enum HeroUpgradeType;

constexpr int Minute = 60, PerCent = 100;

// The hero's columns that stars raise: shares, and whole numbers.
const std::map<HeroUpgradeType, float HeroUser::*> Shares{
    {CRIT, &HeroUser::crit}, {TD, &HeroUser::td},   {RE, &HeroUser::re},   {AR, &HeroUser::ar},
    {CDR, &HeroUser::cdr},   {PUS, &HeroUser::pus}, {EXP, &HeroUser::exp}, {GDC, &HeroUser::gdc}};
const std::map<HeroUpgradeType, int HeroUser::*> Counts{{BN, &HeroUser::bn}, {BP, &HeroUser::bp}};

// How far the player is from a row's last unmet condition; empty when all are met.
std::string Missing(const HeroUserUpgrade &row) {
    // The conditions are tried in the order gold, kills, time, level, and the first one not met
    // gives the text; the later ones stay unmentioned until it is met.
    if (const float gold = EmpResource::GoldRealValue(); gold < float(row.unlock_gold))
        return Format("当前进度:{0}/{1}", Utils::FamatNumber0(gold), Utils::FamatNumber0(float(row.unlock_gold)));
    if (HeroUser::Killed() < row.unlock_killed)
        return Format("当前进度:{0}/{1}", HeroUser::Killed(), row.unlock_killed);
    // Times are compared in seconds but shown in whole minutes, so 150 of 300 seconds reads 2/5.
    if (HeroUser::Time() < float(row.unlock_time))
        return Format("当前进度:{0}/{1} 分钟", ToInt(HeroUser::Time()) / Minute, row.unlock_time / Minute);
    if (const int best = HeroLevel::BestLevelId(); row.unlock_lv >= 1 && best < row.unlock_lv)
        return Format("当前进度:{0}/{1} 关", best, row.unlock_lv);
    return "";
}

}  // namespace

void HeroUserUpgrade::CheckLock() {
    unlock_progress = Missing(*this);
    // Full wins over Locked: a row with all its stars stays Full even if a condition is no longer
    // met, for instance after gold was spent.
    if (lv >= max_lv) locked = Full;
    else locked = unlock_progress.empty() ? Open : Locked;
}

bool HeroUserUpgrade::IsPaidByVideo() const {
    return EmpUpgrade::GetUpgradeByHeroTypeAndFlag(hero_type, int(upgrade_type)).gold_num > 0;
}

bool HeroUserUpgrade::AddStar(bool isAd) {
    // A video may end long after this copy was read.
    *this = DBController::DB()
                .First<HeroUserUpgrade>("SELECT * FROM HeroUserUpgrade WHERE hero_user_upgrade_id = ?",
                                        hero_user_upgrade_id)
                .value();
    // This is tested on the row just read, so a star bought in the meantime counts, and nothing
    // has been paid yet when it returns false.
    if (lv >= max_lv) return false;
    if (!isAd) EmpResourceUseHelper::UseGold(gold);
    EmpUpgrade::AddHeroPlayerUpgrade(hero_type, int(upgrade_type), isAd, isAd ? 0 : gold);
    HeroUser::Update();
    HeroUser hero = HeroUser::GetHeroUser(hero_type).value();
    // A type in neither map, such as SPD, leaves these columns as they are, though its star is
    // still recorded and counted.
    if (Shares.contains(upgrade_type)) hero.*Shares.at(upgrade_type) += upg_value;
    if (Counts.contains(upgrade_type)) hero.*Counts.at(upgrade_type) += ToInt(upg_value);
    HeroUser::Update(hero);
    HeroUser::GetData();
    ++lv;
    // The price doubles after a video star too: 10000, 20000, 40000. It has to come after UseGold
    // and the record, which need the old price.
    gold *= 2;
    Update(*this);
    return true;
}

std::string HeroUserUpgrade::IncreaseText() const {
    if (Counts.contains(upgrade_type)) return Format("{0}", ToInt(upg_value));
    // Shares are fractions, so 0.05 shows as 5%. SPD is scaled by its base as well: a base of 4
    // and a value of 0.05 show as 20%.
    if (Shares.contains(upgrade_type)) return Format("{0:N0}%", upg_value * PerCent);
    return upgrade_type == SPD ? Format("{0:N0}%", base_value * upg_value * PerCent) : "";
}

void HeroUserUpgrade::MendOldPrice() {
    // Only rows without a star are touched, and a second run finds none left at 12000.
    DBController::DB().Execute("UPDATE HeroUserUpgrade SET gold = 10000 WHERE lv = 0 AND gold = 12000");
}

std::vector<HeroUserUpgrade> HeroUserUpgrade::GetHeroUserUpgrades(HeroPlayerType type) {
    return DBController::DB().List<HeroUserUpgrade>(
        "SELECT * FROM HeroUserUpgrade WHERE hero_type = ? ORDER BY hero_user_upgrade_id", type);
}

std::optional<HeroUser> HeroUserUpgrade::GetData() {
    // The comparison yields 1 or 0, so a hero with played above 0 sorts first, and the lowest id
    // decides among equals.
    return DBController::DB().First<HeroUser>("SELECT * FROM HeroUser ORDER BY played > 0 DESC, hero_user_id");
}

void HeroUserUpgrade::Update(const HeroUserUpgrade &row) { DBController::DB().Update(row); }

}  // namespace Orvane::Game::Lumbrell::Hero
