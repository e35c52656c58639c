// What the player has just gained, as tips that rise before the camera.
#pragma once

#include <deque>
#include <string>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "engine/draw.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

// The parts of one tip.
class PopItem : public Component {
public:
    Ref<Sprite> icon;
    Ref<Label> info;
    // Where it is and where it moves to, before the camera.
    Vec3 posCurrent, posEnd;

    FIELDS(icon, info, posCurrent, posEnd)
};

// A new tip comes in every second, pushes the older ones up and fades after a while.
class PopsController : public SceneSingleton<PopsController> {
public:
    // Starts to bring tips in.
    void FirstFrame() override;
    // Without a message the kind has its own text.
    static void Pop(BlockPropType type, int num, const std::string &msg = "");
    // A tip that has faded no longer moves.
    static void AnimationEnd(const Ref<Object> &pop);
    // Shrinks a tip away.
    static void PopFade(const Ref<Object> &pop);

private:
    // Brings one waiting tip in every second.
    Routine Release();
    // Raises a tip, pushes the older ones up, and lets it fade.
    void BringIn(const Ref<Object> &pop);

    std::vector<Ref<Object>> _listPop;
    std::deque<Ref<Object>> _queue;
};

}  // namespace Orvane::Game::Lumbrell
