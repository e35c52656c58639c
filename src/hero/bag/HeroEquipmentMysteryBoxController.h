// Opens mystery boxes for a video or a key, and shows what they held.
#pragma once

#include "hero/bag/BlockMysteryBox.h"
#include "hero/bag/EquipmentItemView.h"
#include "hero/campaign/Sheet.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroEquipmentMysteryBoxController : public Sheet<HeroEquipmentMysteryBoxController> {
public:
    static constexpr std::string_view Template = "HeroEquipmentMysteryBoxController";

    // Opens on the first page, and asks the server for the counts.
    void Show() override;
    // Comes back with the piece that a box held.
    void ShowOpen(const HeroMysteryBox &box);
    // Closes with its chest, and brings the bag back.
    void OnClose() override;

    // Opens a box for a video, while the day has one left.
    void OnAdOpenMysteryBox();
    // Opens a box for a key.
    void OnKeyOpenMysteryBox() { OnOpenFinished(OpenMysteryBoxType::Key); }
    // Opens the catalogue.
    void OnShowPreView();

    Ref<Object> introObj, openObj;
    Ref<EquipmentItemView> equipmentItemView;
    Ref<Text> tx_tp1, tx_tp2, tx_tp3, tx_adTip, tx_keys, tx_piece;
    Ref<BlockMysteryBox> mysteryBox;

    MORE_FIELDS(BaseDialogController, introObj, openObj, equipmentItemView, tx_tp1, tx_tp2, tx_tp3, tx_adTip, tx_keys,
                tx_piece)
    METHODS(OnClose, OnAdOpenMysteryBox, OnKeyOpenMysteryBox, OnShowPreView)

private:
    // Shows the counts.
    void Display();
    // Asks the server for a box that is paid this way.
    static void OnOpenFinished(OpenMysteryBoxType type);
    // Hides behind a new chest, which opens.
    void PlayChest(const HeroMysteryBox &box);
};

}  // namespace Orvane::Game::Lumbrell::Hero
