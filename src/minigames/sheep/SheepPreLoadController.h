// The loading dialog before the tiles.
#pragma once

#include "minigames/frame/LevelPreLoader.h"
#include "minigames/sheep/SheepLevelHelper.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class SheepPreLoadController : public Puzzles::LevelPreLoader<SheepPreLoadController, SheepLevelHelper> {
public:
    static constexpr std::string_view Template = "SheepPreLoadController";
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
