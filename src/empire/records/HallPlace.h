// The twelve seats of the hall: what each office pays and costs, and whether it is held.
#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "empire/records/OfficerTypes.h"
#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HallPlace {
public:
    int64_t id = 0;
    int place_id = 0;
    BlockOfficerType officer_type{};
    PlaceOfficerSourceType source_type = PlaceOfficerSourceType::Empty;
    // How often the seat was filled, and the actor that is shown in it.
    int gen = 0, prefab_id = 0;
    std::string name, info, note;
    // The yearly salary in 石, and the price of hiring.
    float food = 0, gold = 0;
    // 1 while it is held; since when, in seconds and as a month; and the spot in the hall. All -1 while it is empty.
    int status = -1, job_at = -1, job_d = -1, place_index = -1;
    // 1 while it is held or a candidate is on his way.
    int prepare = -1;

    FIELDS(id, place_id, officer_type, source_type, gen, prefab_id, name, info, note, food, gold, status, job_at, job_d,
           place_index, prepare)
    KEY(place_id)

    // Every seat.
    static std::vector<HallPlace> GetPlaces();
    // The seats for which someone may be recommended.
    static std::vector<HallPlace> GetEmptyPlaces();
    // Counts the seats that are held.
    static int GetOfficerNum();
    // Counts the seats that were given to a dog this month.
    static int GetDogPlaces();
    // The seat of an office.
    static std::optional<HallPlace> GetPlace(BlockOfficerType officer_type);
    // The seat with a key.
    static std::optional<HallPlace> GetPlace(int place_id);

    // Fills a seat with the founder's pick and gives it.
    static std::optional<HallPlace> PlaceChoseUpdate(BlockOfficerType officer_type);
    // Fills a seat; the caller has set `source_type`.
    static void PlaceUpdate(HallPlace &place);
    // Reserves a seat for a candidate.
    static void PlaceUpdatePrepare(BlockOfficerType officer_type);
    // Empties a seat and leaves `prepare` as it is.
    static void PlaceClean(HallPlace &place);
    // Alias of PlaceClean.
    static void Reset(HallPlace &place) { PlaceClean(place); }
    // Empties an office's seat and frees it for recruiting.
    static void Reset(BlockOfficerType officer_type);
    // Empties every seat and leaves `prepare` and `gen` as they are.
    static void Reset();
    // Writes the row.
    static void Update(const HallPlace &place);
    // Clears the seats' prices and earnings.
    static void Restart();
    // Whether the gates, weapons and gold that are asked for are in stock.
    static bool StartCheck(const std::map<BlockPropType, int> &items);
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
