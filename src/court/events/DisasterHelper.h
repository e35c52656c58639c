// Files reports of refugees, and opens the granaries.
#pragma once

#include <string>

#include "empire/records/HallNote.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::DisasterHelper {

// The characters that fit a line of the narration.
constexpr int LineLength = 21;

// Files the refugees of a won battle; the countries are separated by commas.
void BattleDisaster(const std::string &countrys, int refugees);
// Files a memorial as a disaster.
void DisasterDisaster(const HallNote &note);
// Files the proposal of a relief.
void OnReliefPeople();
// Hands out the standard relief for a random good cause, and tells of it.
void OnReliefPeoplePerform();
// Hands it out for a reason, which may be empty.
void OnRelief(const std::string &text);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::DisasterHelper
