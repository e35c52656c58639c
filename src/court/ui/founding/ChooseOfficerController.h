// The second step of a new empire: its founding ministers. The old one is gone by now, so there is no way back.
#pragma once

#include <vector>

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/kit/ListView.h"
#include "data/modes/CourtTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Choose {

class ChooseOfficerController : public CourtDialog<ChooseOfficerController> {
public:
    static constexpr std::string_view Template = "ChooseOfficerController";

    // Opens it with nobody picked.
    void Show() override;
    // Seats the picks and enters the hall, when there are enough.
    void OnStartGame();
    // Lists the starting resources in place of the offices.
    void OnSelectCategory(int type);

    // Picks an office, unless enough are picked.
    static void AddThing(BlockOfficerType type);
    // Takes a pick back.
    static void RemoveThing(BlockOfficerType type) { std::erase(officerTypes, type); }
    // Whether an office is among the picks.
    static bool IsPicked(BlockOfficerType type);
    // How many are picked.
    static int ThinsNum() { return int(officerTypes.size()); }

    static inline std::vector<BlockOfficerType> officerTypes;

    Ref<Object> offices;
    Ref<ListView> list;
    // The colours of a card that is picked, that is not, and that came as a resource.
    Colour selected_color, default_color, disable_color;

    MORE_FIELDS(BaseDialogController, offices, list, selected_color, default_color, disable_color)
    METHODS(OnClose, OnStartGame, OnSelectCategory)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Choose
