/*
 * Logs what a user did as rows with a local day and a number of times, and sums them from a given
 * day on.
 */
#include "server/hero_deeds.h"

#include <algorithm>

namespace Orvane::Game::Lumbrell {

namespace {

struct ServerDeed {
    int id = 0, user_id = 0;
    Deed deed{};
    int day = 0, times = 0;
    FIELDS(id, user_id, deed, day, times)
    KEY(id)
};
RECORD(ServerDeed);

}  // namespace

void CountDeed(Call &call, Deed deed, int times) {
    ServerDeed row{0, call.user.id, deed, call.LocalDay(), times};
    if (times > 0) call.db.Insert(row);
}

int DeedsSince(Call &call, Deed deed, int day) {
    const int64_t sum = call.db.Int("SELECT sum(times) FROM ServerDeed WHERE user_id = ? AND deed = ? AND day >= ?",
                                    call.user.id, deed, day);
    // Capped while still 64 bits wide, so that a huge sum is not cut by the cast.
    return int(std::min<int64_t>(sum, Call::Most));
}

int VideosSince(Call &call, int day) {
    // The larger, not the sum: 3 watched and 5 claimed give 5.
    return std::max(DeedsSince(call, Deed::WatchVideo, day), DeedsSince(call, Deed::ClaimByVideo, day));
}

}  // namespace Orvane::Game::Lumbrell
