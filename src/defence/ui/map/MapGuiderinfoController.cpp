#include "defence/ui/map/MapGuiderinfoController.h"

#include "defence/CourtLink.h"
#include "defence/ui/map/LevelMapController.h"
#include "defence/units/BlockScouter.h"
#include "empire/army/DefenseLevel.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(MapGuiderinfoController, "Defence.MapGuiderinfoController");

void MapGuiderinfoController::FirstFrame() {
    constexpr Vec2 BesideCity{1.5f, -0.2f};
    const Ref<BlockScouter> scout = BlockScouter::Get();
    const int best = DefenseLevel::DefBestLevelId();
    scout->path = path;
    if (DefenseLevel::DefCurrentLevelId <= 1 && best <= 0) {
        ShowControls(false);
        return scout->RunDownStep();
    }
    DisPlay();
    scout->SetPosition(LevelMapController::Get()->PlaceOf(best + 1) + BesideCity);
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
