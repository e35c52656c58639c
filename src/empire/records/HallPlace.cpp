/*
 * Keeps the seats through two marks: `status` says that a seat is held, `prepare` that it is
 * closed to recommendations. Reserving sets `prepare` alone, filling sets both, and emptying
 * clears `status`, with `prepare` too only when the office is named.
 */
#include "empire/records/HallPlace.h"

#include <algorithm>

#include "empire/Db.h"
#include "empire/army/DefenseLevel.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallPlace);

std::vector<HallPlace> HallPlace::GetPlaces() {
    return Db().List<HallPlace>("SELECT * FROM HallPlace ORDER BY place_id");
}

std::vector<HallPlace> HallPlace::GetEmptyPlaces() {
    // A seat that PlaceClean emptied is missing here while its `prepare` is still 1.
    return Db().List<HallPlace>("SELECT * FROM HallPlace WHERE prepare < 0");
}

int HallPlace::GetOfficerNum() { return int(Db().Int("SELECT count(*) FROM HallPlace WHERE status = 1")); }

int HallPlace::GetDogPlaces() {
    // PlaceClean sets the source to Empty, so a dog that lost its seat this month is not counted.
    return int(Db().Int("SELECT count(*) FROM HallPlace WHERE source_type = ? AND job_d = ?",
                        PlaceOfficerSourceType::Dog, TimeHelper::PlayMonth()));
}

std::optional<HallPlace> HallPlace::GetPlace(BlockOfficerType officer_type) {
    return Db().First<HallPlace>("SELECT * FROM HallPlace WHERE officer_type = ?", officer_type);
}

std::optional<HallPlace> HallPlace::GetPlace(int place_id) {
    return Db().First<HallPlace>("SELECT * FROM HallPlace WHERE place_id = ?", place_id);
}

std::optional<HallPlace> HallPlace::PlaceChoseUpdate(BlockOfficerType officer_type) {
    auto place = GetPlace(officer_type);
    if (!place) return {};
    place->source_type = PlaceOfficerSourceType::Chose;
    PlaceUpdate(*place);
    return place;
}

void HallPlace::PlaceUpdate(HallPlace &place) {
    // A count below 0 is taken as 0, so -1 and 0 both become 1, and 3 becomes 4.
    place.gen = std::max(place.gen, 0) + 1;
    place.job_at = TimeHelper::GetTimeStamp10();
    place.job_d = TimeHelper::PlayMonth();
    place.status = place.prepare = 1;
    Update(place);
}

void HallPlace::PlaceUpdatePrepare(BlockOfficerType officer_type) {
    Db().Execute("UPDATE HallPlace SET prepare = 1 WHERE officer_type = ?", officer_type);
}

void HallPlace::PlaceClean(HallPlace &place) {
    place.source_type = PlaceOfficerSourceType::Empty;
    place.status = place.job_at = place.job_d = place.place_index = -1;
    Update(place);
}

void HallPlace::Reset(BlockOfficerType officer_type) {
    auto place = GetPlace(officer_type);
    if (!place) return;
    // Must come before PlaceClean, because that call writes the row.
    place->prepare = -1;
    PlaceClean(*place);
}

void HallPlace::Reset() {
    // Picks the overload that takes a seat, so this is PlaceClean and reserved seats stay
    // reserved.
    for (HallPlace &place : GetPlaces()) Reset(place);
}

void HallPlace::Update(const HallPlace &place) { Db().Update(place); }

void HallPlace::Restart() { Db().Execute("UPDATE HallPlace SET gold = 0, earn_area = 0, earn_gold = 0"); }

bool HallPlace::StartCheck(const std::map<BlockPropType, int> &items) { return DefenseLevel::StartCheck(items); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
