// The things on the level map that take taps: a level's city, and thin types for the challenge and for land.
#pragma once

#include <string>

#include "engine/draw.h"
#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Defence {

class LevelItemView : public Component {
public:
    // Shows a level; it is unlocked when it is at most one beyond the best.
    void BindData(int best_lv, int level, bool isLocked, const std::string &title);
    // Flies the flag of a city that is held, and lights the one that is to be won next.
    void ShowMarks(bool isHeld, bool isNext);
    // Enters its level, if that is unlocked.
    virtual void OnGame();
    // Calls OnGame.
    void Tapped(Vec2) override { OnGame(); }

    int lid = 0;
    bool locked = true;
    Ref<Label> caption, num;
    Ref<Sprite> icon;
    // The marks of a city that is held, and of the next one.
    Ref<Object> wonObj, nextObj;

    FIELDS(caption, num, icon, wonObj, nextObj)
};

// The way into the challenge, which is never locked.
class MapItemView : public LevelItemView {
public:
    // Enters the challenge.
    void OnGame() override;
};

// A piece of land with games on it.
class LevelGameItemView : public LevelItemView {
public:
    // Opens the panel of land games.
    void OnGame() override;
};

// A piece of land that a king may own.
class LevelItemKingView : public LevelGameItemView {
public:
    // Says that nobody owns it.
    void Reset() { caption->text = "无主之地"; }
};

}  // namespace Orvane::Game::Lumbrell::Defence
