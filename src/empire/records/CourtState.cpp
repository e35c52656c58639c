/*
 * Holds the court's state in one static object; RenewCourt detaches the officers first, while
 * their list still exists, then empties it in place.
 */
#include "empire/records/CourtState.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

CourtState &Court() {
    static CourtState state;
    return state;
}

void RenewCourt() {
    if (Court().officers)
        for (const OfficerRef &officer : *Court().officers) officer->Detach();
    Court() = {};
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
