// What officers own: one row for each office and kind.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HallOfficerBag : public BaseModel {
public:
    int officer_bag_id = 0, gp = 0;
    BlockPropType sub_type{};
    BlockOfficerType officer{};
    int gen = 0;
    float num = 0, total = 0;
    std::string name, info;
    int status = 0;

    MORE_FIELDS(BaseModel, officer_bag_id, gp, sub_type, officer, gen, num, total, name, info, status)
    KEY(officer_bag_id)
    INDEXED(officer)

    // Adds to what an officer owns of a kind.
    static void Add(BlockOfficerType officer, BlockPropType sub_type, float num);
    // Gives an officer a random gift and tells of it.
    static std::string GiveGifts(BlockOfficerType officer);
    // What an officer owns of a kind.
    static std::optional<HallOfficerBag> Get(BlockOfficerType officer, BlockPropType type);
    // All that an officer owns, the largest first.
    static std::vector<HallOfficerBag> GetBags(BlockOfficerType officer);
    // All that any officer owns, but for land and cities.
    static std::vector<HallOfficerBag> GetAssets();
    // Writes the row.
    static void Update(const HallOfficerBag &bag);
    // Takes one piece from an officer.
    static void Delete(BlockOfficerType officer, BlockPropType propType);
    // Takes everything from an officer.
    static void Delete(BlockOfficerType officer);
    // Deletes every row.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
