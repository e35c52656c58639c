// The main screen's list of regions.
#pragma once

#include <string>
#include <vector>

#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroRegionController : public SceneSingleton<HeroRegionController> {
public:
    // Builds the list around the region that is being fought for; a player without a session is signed in first.
    void FirstFrame() override;
    // Builds the list anew.
    void GetData();

    // The regions' pictures, by their place in the list.
    std::vector<std::string> sp_maps;
    std::string itemViewRegionPrefab = "ItemViewRegion";
    Ref<Rect> rt_content;

    FIELDS(sp_maps, itemViewRegionPrefab, rt_content)

private:
    // Scrolls until the region before the last open one is at the top.
    void ScrollToFront();
};

}  // namespace Orvane::Game::Lumbrell::Hero
