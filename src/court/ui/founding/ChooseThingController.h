// The first step of a new empire: the founder picks what it starts with, and the old one is wiped.
#pragma once

#include <vector>

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/kit/ListView.h"
#include "data/modes/HallThingAble.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Choose {

class ChooseThingController : public CourtDialog<ChooseThingController> {
public:
    static constexpr std::string_view Template = "ChooseThingController";

    // Puts the month's progress back to its start.
    void Created() override;
    // Offers everything in a new order, with nothing picked.
    void Show() override;
    // Applies the picks and goes on to the ministers.
    void OnStartGame();
    // Applies the picks and goes on to the overview.
    void OnEmpireInfo();
    // Allows five picks for a video.
    void OnAd();
    // Wipes the empire and grants the picks; false, with nothing changed, while there are too few.
    bool OnSelected();

    // Picks a row, unless enough are picked.
    static void AddThing(const HallThingAble &thing);
    // Takes a pick back.
    static void RemoveThing(const HallThingAble &thing);
    // Whether a row is among the picks.
    static bool IsPicked(const HallThingAble &thing);
    // How many are picked.
    static int ThinsNum() { return int(things.size()); }
    // Whether the dialog is open.
    static bool IsShowed() { return instance && instance->object->IsActive(); }

    // The picks in their order, and how many there have to be.
    static inline std::vector<HallThingAble> things;
    static inline int ThingsNum = 3;
    // A chancellor was among the picks that were last applied.
    static inline bool isOfficer = false;

    Ref<ListView> list;
    Ref<Text> tip, tx_area, tx_popul, tx_picked;
    Ref<Object> btnAdObj;
    // The colour of a picked cell.
    Colour background_color;

    MORE_FIELDS(BaseDialogController, list, tip, tx_area, tx_popul, tx_picked, btnAdObj, background_color)
    METHODS(OnClose, OnStartGame, OnEmpireInfo, OnAd)

private:
    // Shows the prompt, the picks, and the land and people that they bring.
    void Display();

    bool isAd = false;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Choose
