// The idioms that can continue a chain, and the characters that are given away as hints.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/idioms/Idiom.h"

namespace Orvane::Game::Lumbrell::Defence::IdiomsController {

using Directions = std::vector<DirectionType>;

// An idiom's `type`: where it has the link character.
constexpr int StartsWithLink = 1, EndsWithLink = 4;
// The hint budget with which every game begins: one character of each idiom is left to place.
constexpr int FullHints = 4;

// The candidate that is laid to the right or below, and the one that is laid to the left or above.
inline std::optional<Idiom> idiom_w1, idiom_w4;
// The one of the two that fits a direction.
const std::optional<Idiom> &CandidateFor(DirectionType direction);

// ---- The candidates of a step, after the link character `word`
// Those of the defence: from the level's text, or from the dictionary in a free level.
std::vector<Idiom> SelectLevelDatas(int level_id, int group_id, const std::string &word,
                                    const std::vector<int> &ids_used);
// Those of the challenge.
std::vector<Idiom> SelectIdiomDatas(const std::string &word, const std::vector<int> &ids_used);
// One of the two best known for each end, or with `refresh` of the twenty.
std::vector<Idiom> SelectFromDatabase(const std::string &word, const std::vector<int> &ids_used, bool refresh, int max);
// All that a level's text has at a step.
std::vector<Idiom> SelectFromTexts(int level_id, int group_id, const std::string &word);

// ---- Hints. The first two drop the directions that have no candidate, and say whether any is left.
// Gives fixed hints, for a first level.
bool SetHintsGuideWord(Directions &directions);
// Gives random hints, as many as the budget allows.
bool SetHintsRandomWord(Directions &directions);
// The hint of an explorer cell, if it has one.
std::optional<std::string> GetHintsWord(DirectionType direction, int slot);
// Gives one more hint on each candidate; false from the third request of a step on.
bool SetHintsIndexWord();

// ---- The dictionary
// The idiom of a number.
std::optional<Idiom> SelectsIdiom(int id);
// Any two idioms.
std::vector<Idiom> SelectRandomWords();
// Counts a use of an idiom.
void UpdateIdiomUsed(int id);
// Forgets all uses.
void Reset();

}  // namespace Orvane::Game::Lumbrell::Defence::IdiomsController
