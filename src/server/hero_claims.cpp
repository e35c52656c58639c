/*
 * Keeps a row for each claim under its user, kind, what and round, and looks for that row before
 * adding one, so that a repeat is refused.
 */
#include "server/hero_claims.h"

namespace Orvane::Game::Lumbrell {

namespace {

struct ServerClaim {
    int id = 0, user_id = 0;
    ClaimKind kind{};
    int what = 0, round = 0, amount = 0, created_at = 0;
    FIELDS(id, user_id, kind, what, round, amount, created_at)
    KEY(id)
    INDEXED(what)
};
RECORD(ServerClaim);

}  // namespace

// A new round reads as 0 again: gold videos pass the local day as round, so yesterday's do not
// count today.
int Claim::Amount(Call &call) const {
    return int(call.db.Int("SELECT amount FROM ServerClaim WHERE user_id = ? AND kind = ? AND what = ? AND round = ?",
                           call.user.id, kind, what, round));
}

void Claim::Take(Call &call, const std::string &again, int amount) const {
    // A row with amount 0 would still pass here, so amounts must be positive.
    Require(Amount(call) == 0, again);
    ServerClaim row{0, call.user.id, kind, what, round, amount, call.Now()};
    call.db.Insert(row);
}

int CountClaims(Call &call, ClaimKind kind) {
    return int(call.db.Int("SELECT count(*) FROM ServerClaim WHERE user_id = ? AND kind = ?", call.user.id, kind));
}

int LastClaimAt(Call &call, ClaimKind kind) {
    return int(
        call.db.Int("SELECT max(created_at) FROM ServerClaim WHERE user_id = ? AND kind = ?", call.user.id, kind));
}

}  // namespace Orvane::Game::Lumbrell
