// The player of the robber's board, and what the purse holds of its props.
#pragma once

#include "data/purse/BlockPropType.h"
#include "minigames/frame/UserRecord.h"

namespace Orvane::Game::Lumbrell::Catcher {

class CatcherUser : public Puzzles::UserRecord<CatcherUser> {
public:
    static constexpr std::string_view Table = "CatcherUser", LevelTable = "CatcherLevel";

    int catcher_user_id = 0, ads = 0;

    MORE_FIELDS(UserRecord, catcher_user_id, ads)
    KEY(catcher_user_id)

    // The row as the table has it, past the cache.
    static std::optional<CatcherUser> GetCatcherUser() { return FirstRow(); }

    // ---- Amounts as they were last read; 0 without a row in the purse
    static float SoldierValue() { return Amount(BlockPropType::PeopleSoldier); }
    static float BombValue() { return Amount(BlockPropType::WeaponBomb); }
    static float LightningValue() { return Amount(BlockPropType::NaturePowerLightning); }
    static float FireValue() { return Amount(BlockPropType::NaturePowerFire); }
    static float SnowValue() { return Amount(BlockPropType::NaturePowerSnow); }
    // Reads all five anew.
    static void LoadData();

private:
    // The cached amount of a kind.
    static float Amount(BlockPropType type);
};

}  // namespace Orvane::Game::Lumbrell::Catcher
