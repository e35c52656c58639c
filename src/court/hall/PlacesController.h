// The twelve seats: it calls their officers in, and knows which offices are vacant.
#pragma once

#include <vector>

#include "court/hall/BlockPlace.h"
#include "empire/records/HallOfficer.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class PlacesController : public SceneSingleton<PlacesController> {
public:
    // Calls the stored officers in.
    void FirstFrame() override { Run(OnEnter()); }
    // Shows every seat, when a reign begins or goes on.
    void OnStart();
    // The seat of an office; nothing without a hall.
    static Ref<BlockPlace> GetBlockPlace(BlockOfficerType office);
    // Lets a new officer walk in to his seat.
    static void SeatOfficer(HallPlace &seat, const OfficerRef &officer);

    // Lists the vacant offices that no unread recommendation names.
    static void CheckEmptyOfficer();
    // Lists them and draws one; `Empty` when there is none.
    static BlockOfficerType GetEmptyOfficer();
    // How many are left of the last list.
    static int GetEmptyOfficerNum() { return int(emptyBlockOfficers.size()); }

    // In the order in which their officers come in.
    std::vector<Ref<BlockPlace>> places;

    FIELDS(places)

private:
    // Has each seat make its officer, one shortly after the other.
    Routine OnEnter();

    static inline std::vector<BlockOfficerType> emptyBlockOfficers;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
