// An event of the level: its message, and then its rewards, which a video multiplies.
#pragma once

#include <optional>

#include "lucky/board/EventReward.h"
#include "lucky/ui/BaseLuckyDialogController.h"

namespace Orvane::Game::Lumbrell::Lucky {

class SpinInfosController : public LuckyDialog<SpinInfosController> {
public:
    static constexpr std::string_view Template = "SpinInfosController";

    // Show the event of this period, or an extra one. Without one the dialog goes at once.
    void Show() override { ShowEvent(PopDialogType::SpinInfos); }
    void ShowExtra() { ShowEvent(PopDialogType::SpinInfosExtra); }
    // Opens the dialog as it stands, without reading an event.
    void ShowInfos() { LuckyDialog::Show(); }
    // Gives the rewards as they are.
    void OnGetReward() { Give(false); }
    // Plays a video, after which they are multiplied.
    void OnAd();

    Ref<Text> tx_title, tx_otherRewards;
    Ref<Object> tf_content, mainObj, getRewardObj, tf_rewardContent, OnAdObj;

    MORE_FIELDS(BaseLuckyDialogController, tx_title, tx_otherRewards, tf_content, mainObj, getRewardObj,
                tf_rewardContent, OnAdObj)
    METHODS(OnClose, OnGetReward, OnAd)

private:
    // Shows the event that a request means.
    void ShowEvent(PopDialogType dialogType);
    // Gives the rewards and shows them, only once.
    void Give(bool isAfterVideo);
    // Shows tokens in a cell.
    void ShowTokens(PropType type, int num) const;
    // Adds a reward that has no cell to the line that names these.
    void NameReward(PropType type, int num) const;

    std::optional<EventReward> reward;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
