// Records of mobs, in the table "Mob".
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "engine/fields.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

ENUM(MobType, Hunger = 1, Murder = 2)

class HallMob : public BaseModel {
public:
    int mob_id = 0;
    MobType type{};
    BlockPropType sub_type{};
    int num = 0, play_at = 0, sec = 0, till_at = 0, day = 0, month = 0, play_m = 0;
    std::string reason, info;
    // Live while it is above -1.
    int status = 0;

    MORE_FIELDS(BaseModel, mob_id, type, sub_type, num, play_at, sec, till_at, day, month, play_m, reason, info, status)
    KEY(mob_id)

    // Records a mob that is due after a delay.
    static void Add(MobType mobType, int num, const std::string &reason, int delay_sec);
    // The live mobs.
    static std::vector<HallMob> GetMobs();
    // The first mob about a resource.
    static std::optional<HallMob> Get(BlockPropType type);
    // Deletes the mobs of a kind, if the famine is over.
    static void DeleteProcressed(MobType type);
    // Writes the row.
    static void Update(const HallMob &mob);
    // Deletes the row.
    static void Delete(const HallMob &mob);
    // Deletes every row.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
