// The screen around the board, and the root that the layers stand under.
#pragma once

#include "minigames/frame/PuzzleScreen.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class SheepLevel;

class UIController : public Puzzles::PuzzleScreen<UIController, GameSceneType::DidodIv> {
public:
    // Writes a level's number and the name of its shape, where the screen has a line for them.
    static void ShowLevel(const SheepLevel &level);
    // Says how to go on after a lost game.
    static void ShowLost();
    // Where the marker stands in the world; the origin without one.
    Vec3 Position() const { return tf_selected ? tf_selected->Position() : Vec3{}; }

    Ref<Object> tf_selected;
    std::string lostInfo;

    MORE_FIELDS(PuzzleScreen, tf_selected, lostInfo)
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
