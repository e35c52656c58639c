/*
 * Logs each upgrade as a row of its own and answers questions by summing ads and gold over the
 * rows. Both sides use the running game type, so what was paid in one mode does not count in
 * another. Hero and weapon rows share the table, each leaving the other's type at 0.
 */
#include "data/player/EmpUpgrade.h"

#include "data/DBController.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell {

RECORD(EmpUpgrade);

namespace {

// A row of today and of the running game type.
EmpUpgrade NewRow(UpgradeRoleType role, int ad, int gold) {
    EmpUpgrade row;
    row.role_type = role;
    row.sence_type = AppConstant::gameType;
    row.ad = ad;
    row.gold = gold;
    row.play_d = TimeHelper::PlayDay();
    return row;
}

// The videos and the gold of the running game type's rows that meet a condition.
template <class... Values> BaseSqliteHelper Sums(const std::string &where, const Values &...values) {
    // Without GROUP BY the query gives one row even when nothing matches, with NULL for both sums.
    // The game type fills the first placeholder, so the values must come in the order of the
    // condition's own.
    return DBController::DB()
        .First<BaseSqliteHelper>(
            "SELECT sum(ad) AS ad_num, sum(gold) AS gold_num FROM EmpUpgrade WHERE sence_type = ? AND " + where,
            AppConstant::gameType, values...)
        .value_or(BaseSqliteHelper());
}

}  // namespace

void EmpUpgrade::AddHeroPlayerUpgrade(Hero::HeroPlayerType playerType, int flag, int isAd, float gold) {
    EmpUpgrade row = NewRow(UpgradeRoleType::Hero, isAd, ToInt(gold));
    row.hero_type = playerType;
    row.flag = flag;
    DBController::DB().Insert(row);
}

void EmpUpgrade::AddHeroWeaponUpgrade(Hero::HeroWeaponType weapon_type, bool isAd) {
    // One of the two is 1 and the other 0, so sums over weapon rows count upgrades: two by ad and
    // three for gold give 2 and 3.
    EmpUpgrade row = NewRow(UpgradeRoleType::Weapon, isAd ? 1 : 0, isAd ? 0 : 1);
    row.weapon_type = weapon_type;
    DBController::DB().Insert(row);
}

BaseSqliteHelper EmpUpgrade::GetUpgradeByHeroTypeAndFlag(Hero::HeroPlayerType hero_type, int flag) {
    // No named hero has the number 0, which keeps weapon rows out without a test of role_type.
    return Sums("hero_type = ? AND flag = ?", hero_type, flag);
}

BaseSqliteHelper EmpUpgrade::GetUpgradeByWeaponType(Hero::HeroWeaponType weapon_type) {
    return Sums("weapon_type = ?", weapon_type);
}

BaseSqliteHelper EmpUpgrade::GetUpgradeInfo(UpgradeRoleType role_type, Hero::HeroPlayerType hero_type) {
    return Sums("role_type = ? AND hero_type = ? AND play_d = ?", role_type, hero_type, TimeHelper::PlayDay());
}

void EmpUpgrade::Reset() { DBController::DB().Execute("DELETE FROM EmpUpgrade"); }

}  // namespace Orvane::Game::Lumbrell
