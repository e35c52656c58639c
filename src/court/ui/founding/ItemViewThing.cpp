/*
 * Shows one thing on a card and passes picks on to ChooseThingController, whose list is the only
 * record of them. The card keeps a copy of its row to ask about, and reads the mark back after
 * each change, since a full list refuses a pick.
 */
#include "court/ui/founding/ItemViewThing.h"

#include "court/ui/founding/ChooseThingController.h"
#include "data/purse/BlockPropType.h"
#include "foundation/assets/IconResController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Choose {

COMPONENT_NAMED(ItemViewThing, "Choose.ItemViewThing");

void ItemViewThing::LoadData(const HallThingAble &row) {
    thing = row;
    const bool isUpright = thing.sub_type == BlockPropType::ExtraHonestUpright;
    tx_title->text = thing.name;
    tx_info->text = thing.info;
    // ExtraHonestUpright shows this character and no picture; other kinds clear the character and
    // ask for an icon.
    tx_name->text = isUpright ? "廉" : "";
    im_icon->picture = isUpright ? "" : IconResController::GetIcon(thing.sub_type);
    ShowMark();
}

void ItemViewThing::OnSelected() {
    if (ChooseThingController::IsPicked(thing)) ChooseThingController::RemoveThing(thing);
    else ChooseThingController::AddThing(thing);
    ShowMark();
}

void ItemViewThing::ShowMark() {
    const bool isSelected = ChooseThingController::IsPicked(thing);
    selectedObj->SetActive(isSelected);
    const Ref<Image> background = Get<Image>();
    const Ref<ChooseThingController> dialog = ChooseThingController::Current();
    background->picture = isSelected ? "row_selected" : "row";
    // Without a dialog there is no colour to take, so even a picked card stays white.
    background->colour = isSelected && dialog ? dialog->background_color : Palette::White;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Choose
