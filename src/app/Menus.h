// What menus can open, by name. Modes add their own at start; what is missing says so in a toast.
//
//     Menus::Add("WeaponListController", [] { WeaponListController::Get()->Show(); });
//     Menus::AddPreLoader("SheepPreLoadController", [](auto done) { SheepPreLoadController::Get()->Show(done); });
#pragma once

#include <functional>
#include <string_view>

#include "app/StartSteps.h"

namespace Orvane::Game::Lumbrell::Menus {

using Action = std::function<void()>;
void Add(std::string_view name, Action action);
// False when nobody has added it.
bool Do(std::string_view name);
bool Has(std::string_view name);
void SayMissing(std::string_view name);

// A mode's loading dialog, which calls back when the mode can begin.
using PreLoader = std::function<void(std::function<void(PreLoadStatusType)> done)>;
void AddPreLoader(std::string_view name, PreLoader preLoader);
bool RunPreLoader(std::string_view name, std::function<void(PreLoadStatusType)> done);

// A weather or kungfu prop of the defence: how many there are, taking one, and its effect.
struct Prop {
    std::function<int()> stock;
    Action use, effect;
};
void AddProp(std::string_view name, Prop prop);
// Refuses with a toast when there is none left.
bool UseProp(std::string_view name);

// Whether the box on the start screen is ticked; says so when it is not.
bool ConsentTicked();

}  // namespace Orvane::Game::Lumbrell::Menus
