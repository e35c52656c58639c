// The first visit to the level map: the scout rides down with his news, and the map waits for him.
#pragma once

#include <vector>

#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Defence {

class MapGuiderinfoController : public SceneSingleton<MapGuiderinfoController> {
public:
    // True until the guide is over or skipped.
    static inline bool IsShow = true;

    // Sends the scout down, or for a returning player posts him at the next city.
    void FirstFrame() override;
    // Ends the guide: shows marks and buttons, and frees the map.
    void DisPlay();
    // Leaves the map.
    void OnHome();

    // The marks along which the scout rides, from the top down.
    std::vector<Ref<Object>> path;
    Ref<Object> bottomBarObj, challengeObj;

    FIELDS(path, bottomBarObj, challengeObj)
    METHODS(OnHome)

private:
    // Shows or hides all that waits for the guide's end.
    void ShowControls(bool shown);
};

}  // namespace Orvane::Game::Lumbrell::Defence
