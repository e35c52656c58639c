// Rows of tabs, made of the template "Tab".
#pragma once

#include <vector>

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell {

// Gives the tab of this number the selected look and all others the normal one.
void SelectTab(const std::vector<Ref<Image>> &tabs, int selected);

}  // namespace Orvane::Game::Lumbrell
