// The rows of tabs in the defence's menus and pop-ups.
// Shows one tab as chosen and all others as not. Each is a copy of the template "DefenceTab".
#pragma once

#include <vector>

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Defence {

void ShowTab(const std::vector<Ref<Image>> &tabs, int chosen);

}  // namespace Orvane::Game::Lumbrell::Defence
