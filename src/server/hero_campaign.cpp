// The hero's campaign: the hero himself, the progress on the levels, their keys and books, and energy.
#include "server/hero_campaign.h"

#include <algorithm>

#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "engine/time.h"
#include "hero/campaign/Book.h"
#include "hero/campaign/Energy.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroLevelData.h"
#include "hero/data/HeroRegion.h"
#include "server/endpoint.h"
#include "server/hero_claims.h"
#include "server/hero_deeds.h"
#include "server/hero_held.h"
#include "server/hero_tree.h"

namespace Orvane::Game::Lumbrell {

namespace {

constexpr int LeastFactor = 2, MostFactor = 4;

// A guest who is new to this server keeps the tasks that the player has unlocked.
void AdoptStamps(Call &call, const EmpUser &player) {
    if (!call.user.active_seven_task_at) call.user.active_seven_task_at = std::max(player.hero_seven_at, 0);
    if (!call.user.active_today_task_at) call.user.active_today_task_at = std::max(player.hero_task_at, 0);
    call.db.Update(call.user);
}

// The chosen hero: slots and totals as the player has them, base values as they ship, and the tree on top.
Hero::HeroData GetHeroUser(Call &call) {
    const auto stored =
        call.Player().First<Hero::HeroUser>("SELECT * FROM HeroUser ORDER BY played > 0 DESC, hero_user_id");
    Require(stored.has_value(), "用户数据错误！");
    const auto shipped =
        call.Shipped().First<Hero::HeroUser>("SELECT * FROM HeroUser WHERE hero_type = ?", stored->hero_type);
    Require(shipped.has_value(), "没有这位英雄！");
    AdoptStamps(call, call.Player().First<EmpUser>("SELECT * FROM EmpUser").value_or(EmpUser()));

    Hero::HeroData reply;
    Hero::HeroUser &hero = reply.hero_data = *stored;
    using Hero::HeroUser;
    for (const auto column : {&HeroUser::hp, &HeroUser::atk, &HeroUser::def, &HeroUser::ck_up, &HeroUser::player_spd})
        hero.*column = (*shipped).*column;
    hero.pus = 0;
    hero.active_seven_task_at = call.user.active_seven_task_at;
    hero.active_today_task_at = call.user.active_today_task_at;
    hero.daily_sign_at = LastClaimAt(call, ClaimKind::SignDay);
    AddTree(call, reply);
    return reply;
}
const AddEndpoint getHeroUser("hero/get_hero_user", "", GetHeroUser);

// The caller's reported runs of a level that were won, or not.
int Runs(Call &call, int lv, bool isWon) {
    return int(call.db.Int("SELECT count(*) FROM ServerHeroRun WHERE user_id = ? AND lv = ? AND (status = 1) = ?",
                           call.user.id, lv, isWon));
}

// The progress on a level: whatever the player's row or this server knows of, so that nothing is taken back.
Hero::HeroLevelData ProgressOn(Call &call, const Hero::HeroLevel &level) {
    const Hero::LevelProgress own = call.Player()
                                        .First<Hero::LevelProgress>("SELECT * FROM HeroLevel WHERE lv = ?", level.lv)
                                        .value_or(Hero::LevelProgress());
    Hero::HeroLevelData data;
    data.id = data.hero_level_id = level.hero_level_id;
    data.region_type = level.region_type;
    data.lv = level.lv;
    data.sub_lv = level.sub_lv;
    data.name = level.name;
    data.duration = level.duration;
    data.play_successed = std::max(own.play_successed, Runs(call, level.lv, true));
    data.play_failed = std::max(own.play_failed, Runs(call, level.lv, false));
    data.status = own.status > 0 || data.play_successed > 0;
    data.key = std::max(own.key, Claim{ClaimKind::LevelKey, level.lv}.Amount(call));
    data.book = std::max(own.book, Claim{ClaimKind::RegionBook, int(level.region_type)}.Amount(call));
    data.treasure_box = std::max(own.treasure_box, Claim{ClaimKind::TreasureBox, level.lv}.Amount(call));
    if (data.status < 1) return data;
    data.land = level.land;
    data.popul = level.popul;
    data.food = level.food;
    data.gold = level.gold;
    return data;
}

// The progress on one level, or with 0 on all.
Hero::HeroLevelDatas ListOf(Call &call, int lv) {
    Hero::HeroLevelDatas reply;
    for (const auto &level :
         call.Shipped().List<Hero::HeroLevel>("SELECT * FROM HeroLevel WHERE ? IN (0, lv) ORDER BY lv", lv))
        reply.lists.push_back(ProgressOn(call, level));
    Require(!reply.lists.empty(), "没有这一关！");
    return reply;
}

// The progress on a level that has to be passed.
Hero::HeroLevelData Passed(Call &call, int lv) {
    const Hero::HeroLevelData level = ListOf(call, lv).lists.front();
    Require(level.status > 0, "未解锁关卡！");
    return level;
}

// The progress that a start-up asks for.
Hero::HeroLevelDatas GetLists(Call &call) { return ListOf(call, call.Int("lv", 0)); }
const AddEndpoint getLists("hero_level/get_lists", "lv", GetLists);

// A passed level's keys, once; the device adds them.
BaseModel GetKey(Call &call) {
    const Hero::HeroLevelData level = Passed(call, call.Int("lv", 1));
    Require(level.key < 1, "已领取！");
    const int keys = call.Int("key_num", 1, MostFactor);
    Claim{ClaimKind::LevelKey, level.lv}.Take(call, "已领取！", keys);
    // Only a video brings more than one.
    if (keys > 1) CountDeed(call, Deed::ClaimByVideo);
    return {};
}
const AddEndpoint getKey("hero_level/get_key", "lv key_num", GetKey);

// A finished region's book, once; the answer is what the player holds with it.
Hero::Book GetBook(Call &call) {
    const int type = call.Int("region_type");
    const auto region = call.Shipped().First<Hero::HeroRegion>("SELECT * FROM HeroRegion WHERE region_type = ?", type);
    Require(region.has_value(), "没有这处州郡！");
    Require(Passed(call, region->book_unlock_lv).book < 1, "已领取！");
    Hero::Book reply;
    reply.book = AmountHeld(call, BlockPropType::MainBookWar) + VideoFactor(call);
    Claim{ClaimKind::RegionBook, type}.Take(call, "已领取！", reply.book);
    return reply;
}
const AddEndpoint getBook("hero_level/get_book", "region_type watch_ad", GetBook);

// Notes a passed level's treasure box, once; the device books what it held.
Hero::HeroLevelDatas OpenTreasureBox(Call &call) {
    const Hero::HeroLevelData level = Passed(call, call.Int("lv", 1));
    for (const char *amount : {"gold", "dp_weapon", "dp_armour"}) call.Int(amount, 0);
    Require(level.treasure_box < 1, "已领取！");
    Claim{ClaimKind::TreasureBox, level.lv}.Take(call);
    return ListOf(call, level.lv);
}
const AddEndpoint openTreasureBox("hero_level/open_treasure_box", "lv gold dp_weapon dp_armour watch_ad",
                                  OpenTreasureBox);

// The energy held with so many points more. It grows to the full amount, and what rewards put above that stays.
EmpResource AddEnergy(Call &call) {
    const int held = AmountHeld(call, BlockPropType::MainEnergy);
    EmpResource reply;
    reply.prop_type = BlockPropType::MainEnergy;
    reply.num = float(std::max(held, std::min(held + call.Int("num", 1, Hero::Energy::Full), Hero::Energy::Full)));
    return reply;
}
const AddEndpoint addEnergy("activity/add_energy", "num", AddEnergy);

}  // namespace

int BestHeroLevel(Call &call) {
    return int(
        std::max(call.Player().Int("SELECT max(lv) FROM HeroLevel WHERE status > 0"),
                 call.db.Int("SELECT max(lv) FROM ServerHeroRun WHERE user_id = ? AND status = 1", call.user.id)));
}

int VideoFactor(Call &call) {
    if (!call.Has("watch_ad") || !call.Int("watch_ad", 0, 1)) return 1;
    CountDeed(call, Deed::ClaimByVideo);
    return Random::Range(LeastFactor, MostFactor + 1);
}

}  // namespace Orvane::Game::Lumbrell
