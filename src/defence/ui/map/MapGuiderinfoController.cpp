/*
 * Chooses how the level map opens. A new player sees the scout ride down while marks and buttons
 * stay hidden and the map is held; anyone else gets the map at once. Both ways end in DisPlay,
 * which clears the IsShow that LevelMapController checks in every frame.
 */
#include "defence/ui/map/MapGuiderinfoController.h"

#include "defence/CourtLink.h"
#include "defence/ui/map/LevelMapController.h"
#include "defence/units/BlockScouter.h"
#include "empire/army/DefenseLevel.h"
#include "empire/records/EmpCity.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(MapGuiderinfoController, "Defence.MapGuiderinfoController");

void MapGuiderinfoController::FirstFrame() {
    constexpr Vec2 BesideCity{1.5f, -0.2f};
    const Ref<BlockScouter> scout = BlockScouter::Get();
    const int held = ZurezaDeru::EmpCity::GetControlCity().count;
    // The scout needs the marks before any of his rides begins.
    scout->path = path;
    if (DefenseLevel::DefCurrentLevelId <= 1 && DefenseLevel::DefBestLevelId() <= 0) {
        ShowControls(false);
        return scout->RunDownStep();
    }
    // DisPlay may shift the map, so the city's place must be read after it, or the scout would
    // stand beside the wrong spot.
    DisPlay();
    scout->SetPosition(LevelMapController::Get()->PlaceOf(held + 1) + BesideCity);
    scout->RunUpTask();
}

void MapGuiderinfoController::DisPlay() {
    ShowControls(true);
    IsShow = false;
    LevelMapController::Get()->DisplayTargetPosition();
}

void MapGuiderinfoController::OnHome() { GoHome(); }

void MapGuiderinfoController::ShowControls(bool shown) {
    for (const Ref<Object> &mark : path) mark->SetActive(shown);
    bottomBarObj->SetActive(shown);
    challengeObj->SetActive(shown);
}

}  // namespace Orvane::Game::Lumbrell::Defence
