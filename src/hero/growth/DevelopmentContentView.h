// The tall content of the tree's list: two tracks with their bars, and a pool of rows for the part that is in view.
#pragma once

#include <map>
#include <vector>

#include "foundation/ui/SceneSingleton.h"
#include "hero/growth/DevelopmentItemView.h"

namespace Orvane::Game::Lumbrell::Hero {

class DevelopmentContentView : public SceneSingleton<DevelopmentContentView, BaseItemView> {
public:
    // Pixels from row to row, and below the first.
    static constexpr float Step = 300, Margin = 500;

    // Sizes itself, the tracks and the bars.
    void Init();
    // Makes sure of the rows from `start` up to, but without, `end`.
    void Display(int start, int end);
    // Puts a row into the pool.
    static void Push(const Ref<DevelopmentItemView> &itemView);
    // Shows a step that was just bought, and lets the bar grow up to it.
    void ResetMainForegroundHeight();
    // Shows a talent that was just bought.
    void ResetMasterForegroundHeight();

    Ref<Rect> rt_mainTrack, rt_contentBaseMainView, rt_flagMasterBackground, rt_contentBaseMasterView;
    Ref<Object> tf_parent;

    MORE_FIELDS(BaseItemView, rt_mainTrack, rt_contentBaseMainView, rt_flagMasterBackground, rt_contentBaseMasterView,
                tf_parent)

private:
    // Shows every row as it is now.
    void DisplayRows();
    // Lets the main bar grow, and then the next row jump.
    Routine ResetMainForegroundHeightProgress();

    std::map<int, Ref<DevelopmentItemView>> viewLists;
    std::vector<Ref<DevelopmentItemView>> queueCache;
};

}  // namespace Orvane::Game::Lumbrell::Hero
