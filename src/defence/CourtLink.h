// What the defence and the challenge want of the court, and the way back to it.
#pragma once

#include "empire/records/EmpCity.h"
#include "engine/hook.h"
#include "engine/maths.h"

namespace Orvane::Game::Lumbrell::Defence {

// Why the dialog before a city's battle opens.
enum class RecaptureReason { Next, Failed };

// The court fills these in its Hooks.cpp.
struct CourtLink {
    // Opens the dialog before a city's battle. While this is not filled, the battle's scene is loaded at once.
    Hook<void(const ZurezaDeru::EmpCity &city, RecaptureReason reason)> showRecapture;
    // Tells the war screen what share of its fighters each of the two sides has left.
    Hook<void(float first, float second)> onUpdateCntry;
    // The place of the court's gold counter on its canvas.
    Hook<Vec3()> goldAnchor;
};
inline CourtLink courtLink;

// The one way into a battle: chooses a level and loads its scene, or says what is wrong with it and gives false.
bool EnterLevel(int level);
// The city for which a level is fought: the first one that is not held, if that is its level.
std::optional<ZurezaDeru::EmpCity> CityAtStake(int level);
// Leaves for the court, or for the start screen when the player has no empire.
void GoHome();

}  // namespace Orvane::Game::Lumbrell::Defence
