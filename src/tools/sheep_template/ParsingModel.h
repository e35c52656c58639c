// How alike two grids of pixels, or two texts, are.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "tools/sheep_template/Masks.h"

namespace Orvane::Game::Lumbrell::DidodIv::ParsingModel {

// In how many of the hundred positions two grids agree; -1 when one is missing.
int SimilarityParsing(const ColorGrid *colors, const ColorGrid *model);
// The cosine similarity of the character counts of two trimmed texts; 0 when one is blank.
double SimilarityCos(std::string_view str1, std::string_view str2);
// Each character of a text as a text of its own.
std::vector<std::string> SimpParticiple(std::string_view str);

}  // namespace Orvane::Game::Lumbrell::DidodIv::ParsingModel
