// What menus can open, by name. A mode adds its own in its Hooks.cpp; to ask for what is missing is an error.
//
//     MENU_ACTION("WeaponListController", [] { WeaponListController::Get()->Show(); });
//     MENU_PRELOADER("SheepPreLoadController", [](auto done) { SheepPreLoadController::Get()->Show(done); });
#pragma once

#include <functional>
#include <string_view>

#include "app/start/StartSteps.h"
#include "engine/hook.h"

namespace Orvane::Game::Lumbrell::Menus {

using Action = std::function<void()>;
// Two of one name are an error, here and below.
void Add(std::string_view name, Action action);
// False when nobody has added it.
bool Do(std::string_view name);
// Whether somebody has added it.
bool Has(std::string_view name);
// Logs that nothing has this name, and lifts the loading overlay.
void SayMissing(std::string_view name);

// A mode's loading dialog, which calls back when the mode can begin.
using PreLoader = std::function<void(std::function<void(PreLoadStatusType)> done)>;
// Registers a pre-loader under a name.
void AddPreLoader(std::string_view name, PreLoader preLoader);
// Runs it; false when nobody has added it.
bool RunPreLoader(std::string_view name, std::function<void(PreLoadStatusType)> done);

// A weather or kungfu prop of the defence: how many there are, taking one, and its effect.
struct Prop {
    std::function<int()> stock;
    Action use, effect;
};
// Registers a prop under a name.
void AddProp(std::string_view name, Prop prop);
// Refuses with a toast when there is none left.
bool UseProp(std::string_view name);

// Whether the box on the start screen is ticked; says so when it is not.
bool ConsentTicked();

}  // namespace Orvane::Game::Lumbrell::Menus

// One line for each, outside any function.
#define MENU_ACTION(name, ...) AT_START(::Orvane::Game::Lumbrell::Menus::Add(name, __VA_ARGS__))
#define MENU_PRELOADER(name, ...) AT_START(::Orvane::Game::Lumbrell::Menus::AddPreLoader(name, __VA_ARGS__))
#define MENU_PROP(name, ...) AT_START(::Orvane::Game::Lumbrell::Menus::AddProp(name, __VA_ARGS__))
