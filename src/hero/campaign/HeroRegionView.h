// A region's painted map: its cities, and the dotted paths between them. The ten maps are in RegionMaps.xml.
#pragma once

#include <vector>

#include "hero/campaign/ItemViewRegionCity.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroRegionView : public Component {
public:
    // Before this level is passed the first hint shows, after it the second.
    static constexpr int LevelWithTips = 5;

    // Shows the levels in the cities, in their order.
    void Display(const std::vector<HeroLevel> &levels);
    // Lays dots along a curve from `end` to `start`; with `isSuccessed` they light up one after the other.
    void DrawPaths(Vec2 start, Vec2 end, bool isSuccessed);
    // Shows the help.
    void OnShowQuestionTip() { obj_questionTip->SetActive(true); }
    // Hides the help.
    void OnCloseQuestionTip() { obj_questionTip->SetActive(false); }

    Ref<Object> tf_root, obj_tip1, obj_tip2, obj_questionTip;
    std::vector<Ref<ItemViewRegionCity>> regionCities;

    FIELDS(tf_root, obj_tip1, obj_tip2, obj_questionTip, regionCities)
    METHODS(OnShowQuestionTip, OnCloseQuestionTip)

private:
    // The dots laid so far.
    int index = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
