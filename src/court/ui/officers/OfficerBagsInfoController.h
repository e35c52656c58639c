// Gifts for an officer, and what he owns.
#pragma once

#include <string>
#include <vector>

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/kit/ListView.h"
#include "data/modes/CourtTypes.h"
#include "data/purse/EmpResource.h"
#include "engine/ui.h"
#include "foundation/ui/ItemViewBag.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class OfficerBagsInfoController : public CourtDialog<OfficerBagsInfoController> {
public:
    static constexpr std::string_view Template = "OfficerBagsInfoController";

    // The categories.
    static constexpr int Gifts = 0, Property = 1;

    // Opens it on the gifts, or on his property alone.
    void Show(BlockOfficerType office, bool isShowOfficerBag);
    // Lists a category.
    void OnSelectCategory(int type);
    // Proposes an amount of what a cell shows.
    void OnShowRewardGifts(const Ref<ItemViewBag> &cell);
    // Writes the amount that the slider stands for.
    void OnGiftValueChanged(float value);
    // Gives that amount.
    void OnReward();
    // Gives nothing.
    void OnCannel() { panelGifts->SetActive(false); }
    // Closes it; the officer's card below shows what the gifts have done.
    void OnClose() override;

    // Whether the dialog is open.
    static bool IsShowed() { return instance && instance->object->IsActive(); }
    // Counts an officer as rewarded on the task board.
    static void FinishRewardTask(BlockOfficerType office);

    std::vector<Ref<Image>> btnImages;
    Ref<Text> tx_title, tip, tx_giftNum, tx_giftInfo;
    Ref<ListView> gifts, property;
    Ref<Object> panelGifts;
    Ref<Image> im_giftIcon;
    Ref<Slider> gift_progress;

    MORE_FIELDS(BaseDialogController, btnImages, tx_title, tip, tx_giftNum, tx_giftInfo, gifts, property, panelGifts,
                im_giftIcon, gift_progress)
    METHODS(OnClose, OnSelectCategory, OnGiftValueChanged, OnReward, OnCannel)

private:
    using BaseDialogController::Show;

    BlockOfficerType officerType{};
    // What is being given, and its name.
    EmpResource empResource;
    std::string giftName;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
