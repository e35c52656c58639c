// What becomes of a page that Input::OpenPage has handed to the system's browser.
#pragma once

#include <string>

#include "engine/hook.h"

// Called with the address when no browser has opened it, so that the game can show it to the player.
inline Hook<void(const std::string &)> onPageNotOpened;
