// The button of a defence level, for a scene of the court. It locks and enters as those of the level map do.
#pragma once

#include "defence/ui/map/LevelItemView.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class UIItemView : public Defence::LevelItemView {};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
