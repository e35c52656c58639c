// The numbers of one weapon at one level.
#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/fields.h"
#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

ENUM(LuckyWeaponLevelType, LevelNormal = 0, Level1, Level2, Level3, Level4, Level5, LevelSuper)

class LuckyWeapon {
public:
    using Row = std::shared_ptr<const LuckyWeapon>;

    // The row of a kind at a level, or nothing.
    static Row GetWeapon(PropType type, LuckyWeaponLevelType weaponLevelType);
    // Stores a new row.
    static void Insert(LuckyWeapon &row);
    // Stores a changed row.
    static void Update(const LuckyWeapon &row);
    // What is wrong with a whole table, a line each.
    static std::vector<std::string> Check(const std::vector<LuckyWeapon> &rows);

    // Whether this is the level above those that picks reach.
    bool IsSuper() const { return level_type >= LuckyWeaponLevelType::LevelSuper; }

    int64_t id = 0;
    int lucky_weapon_id = 0;
    LuckyWeaponLevelType level_type{};
    PropType type{}, buff_type{};
    // The damage of one hit.
    float atk = 0;
    // The shots of a volley, and the hits of a shot (0: no limit).
    int bn = 0, bp = 0;
    // Units a second. The shields turn by so many degrees a second, the ring of swords 64 times as fast.
    float spd = 0;
    float vue = 0;
    // The seconds that a shot lives.
    float td = 0;
    // The rule text on the weapon's card.
    std::string note;
    std::string name, describe;
    int lv = 0, status = 0;

    FIELDS(id, lucky_weapon_id, level_type, type, buff_type, atk, bn, bp, spd, vue, td, note, name, describe, lv,
           status)
    KEY(id)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
