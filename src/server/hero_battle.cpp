// The hero's battle: the copy of a level that a run begins with, and the report that it ends with.
#include "engine/json.h"
#include "hero/campaign/Energy.h"
#include "hero/data/HeroLevel.h"
#include "server/endpoint.h"
#include "server/hero_campaign.h"
#include "server/hero_deeds.h"
#include "server/hero_pieces.h"

namespace Orvane::Game::Lumbrell {

namespace {

constexpr int MostPieces = 200;
constexpr double LongestRun = 1e7;

// A run as it was reported; its status is 0 when lost, 1 when won and 2 when left.
struct ServerHeroRun {
    int id = 0, user_id = 0, lv = 0, status = 0, duration = 0, killed = 0;
    int land = 0, popul = 0, food = 0, gold = 0, play_d = 0, created_at = 0;
    FIELDS(id, user_id, lv, status, duration, killed, land, popul, food, gold, play_d, created_at)
    KEY(id)
};
RECORD(ServerHeroRun);

// An entry of a report's list of dropped pieces.
struct DroppedPieces {
    BlockPropType prop_type{};
    int num = 0;
    FIELDS(prop_type, num)
};

// The shipped row of the level that a call names.
Hero::HeroLevel LevelOf(Call &call) {
    const auto level = call.Shipped().First<Hero::HeroLevel>("SELECT * FROM HeroLevel WHERE lv = ?", call.Int("lv", 1));
    Require(level.has_value(), "没有这一关！");
    return *level;
}

// The moment from which energy grows back: the stored one, or now while it is full.
int EnergyTime(Call &call) {
    const int stored = int(call.Player().Int("SELECT updated_at FROM EmpResource WHERE prop_type = ? AND num < ?",
                                             BlockPropType::MainEnergy, Hero::Energy::Full));
    return stored > 0 ? stored : call.Now();
}

// A level with its waves.
Hero::HeroLevel GetLevel(Call &call) {
    Hero::HeroLevel level = LevelOf(call);
    level.hero_level_enemies = call.Shipped().List<Hero::HeroLevelEnemy>(
        "SELECT * FROM HeroLevelEnemy WHERE lv = ? ORDER BY time_st, hero_level_enemy_id", level.lv);
    level.created_at = EnergyTime(call);
    return level;
}
const AddEndpoint getLevel("hero_level/get", "lv", GetLevel);

// Gives out the pieces that a report lists; only those of normal quality drop.
std::vector<Hero::HeroEquipment> GiveDroppedPieces(Call &call) {
    std::vector<DroppedPieces> drops;
    if (call.Has("equipment") && !Json::Read(call.Text("equipment"), drops)) RefuseField("equipment");
    std::vector<Hero::HeroEquipment> pieces;
    for (const DroppedPieces &drop : drops) {
        if (drop.num < 1 || drop.num > MostPieces - int(pieces.size())) RefuseField("equipment");
        for (int left = drop.num; left > 0; --left)
            pieces.push_back(GivePiece(call, drop.prop_type, Hero::HeroEquipmentSourceType::RegionLevelreward));
        if (pieces.back().quality_type != EquipmentQualityType::Normal) RefuseField("equipment");
    }
    return pieces;
}

// Whether the caller may enter a level. The device counts too, since the report of an earlier win may be lost or late.
bool IsOpen(Call &call, int lv) {
    return call.Player().Int("SELECT 1 FROM HeroLevel WHERE lv = ? AND locked < 1", lv) ||
           lv <= BestHeroLevel(call) + 1;
}

// Notes a run, and answers with its pieces. All other loot is booked by the device.
Hero::HeroEquipments PassLevel(Call &call) {
    ServerHeroRun run{.user_id = call.user.id,
                      .lv = LevelOf(call).lv,
                      .status = call.Int("status", 0, 2),
                      .duration = int(call.Number("duration", 0, LongestRun)),
                      .killed = call.Int("killed", 0),
                      .land = call.Int("land", 0),
                      .popul = call.Int("popul", 0),
                      .food = call.Int("food", 0),
                      .gold = call.Has("gold") ? call.Int("gold", 0) : 0,
                      .play_d = call.PlayDay(),
                      .created_at = call.Now()};
    Require(IsOpen(call, run.lv), "未解锁关卡！");
    call.db.Insert(run);
    CountDeed(call, Deed::PlayLevel);
    CountDeed(call, Deed::Kill, run.killed);
    Hero::HeroEquipments reply;
    reply.list = GiveDroppedPieces(call);
    return reply;
}
const AddEndpoint passLevel("hero_level/pass_level",
                            "status region_type lv sub_lv revive ad duration killed land popul food", PassLevel);

}  // namespace

}  // namespace Orvane::Game::Lumbrell
