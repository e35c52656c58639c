// A list of what a run has brought, in rows of four.
#pragma once

#include <vector>

#include "data/purse/BlockPropType.h"
#include "foundation/ui/BaseDialogController.h"
#include "foundation/ui/ItemViewReward.h"
#include "hero/battle/DroppedValue.h"

namespace Orvane::Game::Lumbrell::Hero {

class RewardView : public BaseController {
public:
    // Seconds between two cells that pop up.
    static constexpr float QuickGap = 0.1f, SlowGap = 0.25f;
    using BaseController::Show;

    // Shows a list, with a fanfare.
    void Show(const std::vector<DroppedValue> &drops);
    // Shows a list in the place of the last one.
    void Display(const std::vector<DroppedValue> &dpValues);
    // Asks for a video, after which the list pops up again.
    void OnAdGet();
    // Hides it.
    void Hide() { OnClose(); }

    // A cell for so many of a thing; 0 is shown too.
    static Ref<ItemViewReward> MakeCell(BlockPropType type, int num, const Ref<Object> &parent);
    // Fills an element with cells that pop up after a delay, one after the other.
    static void Fill(const Ref<Object> &parent, const std::vector<DroppedValue> &drops, float delay, float gap);
    // The random factor by which a video multiplies gold and papers.
    static int VideoFactor();

    // Its grid lays the cells out.
    Ref<Object> tf_content;
    std::vector<DroppedValue> droppedValues;

    FIELDS(tf_content)
    METHODS(OnAdGet, OnClose)
};

}  // namespace Orvane::Game::Lumbrell::Hero
