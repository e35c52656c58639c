/*
 * Fills the main screen with one row for each region and scrolls to where the player is.
 * FirstFrame builds the rows before it scrolls, because ScrollToFront reads the content height
 * that GetData sets. GetData can be called again after a claim, and leaves the scroll position
 * alone.
 */
#include "hero/campaign/HeroRegionController.h"

#include <algorithm>

#include "app/GameMaster.h"
#include "data/player/EmpUser.h"
#include "foundation/util/Utils.h"
#include "hero/campaign/HeroPreLoadController.h"
#include "hero/campaign/ItemViewRegion.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroRegionController, "Hero.HeroRegionController");

namespace {
constexpr float RowHeight = 330, Margins = 32;
}

void HeroRegionController::FirstFrame() {
    GetData();
    ScrollToFront();
    if (!EmpUser::IsRegistered())
        HeroPreLoadController::Get()->Show([](PreLoadStatusType) { GameMaster::ToHeroMain(); });
}

void HeroRegionController::GetData() {
    Utils::DestoryChilds(rt_content);
    const std::vector<HeroRegion> regions = HeroRegion::GetRegions();
    int index = 0;
    for (const HeroRegion &region : regions)
        Make<ItemViewRegion>(itemViewRegionPrefab, rt_content->object)->LoadData(region, index++);
    rt_content->SetHeight(float(regions.size()) * RowHeight + Margins);
}

void HeroRegionController::ScrollToFront() {
    const auto open =
        std::ranges::count_if(HeroRegion::GetRegions(), [](const HeroRegion &row) { return row.status >= 0; });
    // With 5 regions open this gives 3 * 330 = 990, which puts the fourth at the top; with one
    // open, -330 becomes 0. It counts on the open regions standing first in the list, and on
    // content at least as tall as the view, since clamp needs ordered bounds.
    rt_content->at.y = std::clamp(float(open - 2) * RowHeight, 0.f, rt_content->Height() - GetRect()->Height());
}

}  // namespace Orvane::Game::Lumbrell::Hero
