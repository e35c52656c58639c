// The level map: an endless road of cities that the player drags up and down.
#pragma once

#include <optional>

#include "defence/ui/map/LevelItemViewGroup.h"
#include "engine/input.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Defence {

class LevelMapController : public SceneSingleton<LevelMapController>, public PointerListener {
public:
    // Rests where the scene has put it.
    void Created() override;
    // Follows its target, and the wheel.
    void Frame() override;
    // Whether the armoury or the guide holds it still.
    static bool IsDialogShowed();
    // Jumps so that the next level to win is in view.
    void DisplayTargetPosition();
    // Where in the world a level's city lies.
    Vec2 PlaceOf(int level) const;

    // ---- Dragging
    // Takes hold of the map.
    void DragBegan(const Pointer &pointer) override;
    // Pulls it along, but not beyond the first city.
    void Dragged(const Pointer &pointer) override;
    // Lets go; a quick drag flings it.
    void DragEnded(const Pointer &pointer) override;

    // The height to which the map is heading.
    float targetPosition = 0;
    float smoothTime = 0.3f;
    Ref<LevelItemViewGroup> group0, group1;

    FIELDS(smoothTime, group0, group1)

private:
    // Lets a stretch that has got far out of view leap over the other.
    void SetPos();

    float velocity = 0;
    // From the map to the finger that holds it, and the map's height when that took hold.
    float deltaPosition = 0, start = 0;
    std::optional<int> fingerIndex;
};

}  // namespace Orvane::Game::Lumbrell::Defence
