/*
 * Shows drops as cells that pop up one after the other. Show stores the list and plays the sound,
 * Display also fits the grid, and Fill does the building, for other screens too. Each filling
 * clears its parent first, so lists replace one another.
 */
#include "hero/ui/RewardView.h"

#include <algorithm>

#include "app/ads/AdHelper.h"
#include "app/ads/AdTypes.h"
#include "engine/format.h"
#include "engine/time.h"
#include "engine/ui.h"
#include "foundation/ui/AudioController.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(RewardView, "Hero.RewardView");

namespace {

constexpr int RowsInFrame = 2;

}  // namespace

void RewardView::Show(const std::vector<DroppedValue> &drops) {
    // Kept for OnAdGet, which fills the list again after its video.
    droppedValues = drops;
    Display(drops);
    AudioController::PlayWin();
}

void RewardView::Display(const std::vector<DroppedValue> &dpValues) {
    SetActive(true);
    Fill(tf_content, dpValues, QuickGap, QuickGap);
    // A list that fits its frame stands in the middle of it; a longer one grows, and scrolls.
    const Ref<Grid> grid = tf_content->Get<Grid>();
    // With four columns, 8 drops still fit the two rows of the frame, and a ninth lets the grid
    // grow.
    grid->fitHeight = std::ssize(dpValues) > RowsInFrame * grid->columns;
}

void RewardView::OnAdGet() {
    AdHelper::OnAdReward(AdUserActionType::HeroReward, this, {},
                         [this] { Fill(tf_content, droppedValues, SlowGap, SlowGap); });
}

Ref<ItemViewReward> RewardView::MakeCell(BlockPropType type, int num, const Ref<Object> &parent) {
    const Ref<ItemViewReward> cell = Make<ItemViewReward>("ItemViewReward", parent);
    // The cell is loaded with at least 1, and its text is then replaced by the true number: 0
    // reads "0" and 5 reads "+5".
    cell->LoadData(type, std::max(num, 1));
    // The cell itself would round 1,686 up to two thousand.
    cell->tx_value->text = Format(num < 1 ? "{0}" : "+{0}", num);
    // Only fills a gap: a background that LoadData has set is kept.
    if (cell->im_background->picture.empty()) cell->im_background->picture = "tile_paper";
    return cell;
}

void RewardView::Fill(const Ref<Object> &parent, const std::vector<DroppedValue> &drops, float delay, float gap) {
    Utils::DestoryChilds(parent);
    for (const DroppedValue &drop : drops) {
        const Ref<ItemViewReward> cell = MakeCell(drop.type, drop.value, parent);
        cell->object->SetLocalScale({});
        cell->Display(delay);
        delay += gap;
    }
}

int RewardView::VideoFactor() {
    constexpr int Least = 2, Most = 4;
    // The upper bound is exclusive, hence the added 1: the results are 2, 3 and 4.
    return Random::Range(Least, Most + 1);
}

}  // namespace Orvane::Game::Lumbrell::Hero
