/*
 * Scores likeness in two ways: grids by counting equal pixels, texts by the angle between their
 * character counts, for which a text is trimmed and split into UTF-8 characters.
 */
#include "tools/sheep_template/ParsingModel.h"

#include "engine/bitmap.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::DidodIv::ParsingModel {

namespace {

using Counts = std::map<std::string, double>;

// How often each character stands in a trimmed text.
Counts CountCharacters(std::string_view text) {
    Counts counts;
    for (const std::string &character : SimpParticiple(Trimmed(text))) ++counts[character];
    return counts;
}

// The dot product of two such counts.
double Dot(const Counts &a, const Counts &b) {
    double sum = 0;
    for (const auto &[character, count] : a)
        if (b.contains(character)) sum += count * b.at(character);
    return sum;
}

}  // namespace

int SimilarityParsing(const ColorGrid *colors, const ColorGrid *model) {
    // Real scores run from 0 to 100, so -1 cannot be mistaken for one.
    if (!colors || !model) return -1;
    int score = 0;
    for (size_t row = 0; row < CellPixels; ++row)
        for (size_t column = 0; column < CellPixels; ++column)
            score += SameColour((*colors)[row][column], (*model)[row][column]);
    return score;
}

double SimilarityCos(std::string_view str1, std::string_view str2) {
    const Counts a = CountCharacters(str1), b = CountCharacters(str2);
    // A blank text has no counts; its length of 0 would make the division below 0 by 0.
    if (a.empty() || b.empty()) return 0;
    // For "aab" and "ab" this is 3 / (sqrt(5) * sqrt(2)), about 0.95.
    return Dot(a, b) / (std::sqrt(Dot(a, a)) * std::sqrt(Dot(b, b)));
}

std::vector<std::string> SimpParticiple(std::string_view str) { return Utf8::Characters(str); }

}  // namespace Orvane::Game::Lumbrell::DidodIv::ParsingModel
