// How alike two pictures or two texts are, for developers: pictures by a perceptual hash of their coarse shapes, texts
// by their characters.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/maths.h"

namespace Orvane::Game::Lumbrell::Util {

// A picture's points, row by row. One without points counts as missing.
struct Texture {
    int width = 0, height = 0;
    std::vector<Colour> pixels;

    const Colour &At(int x, int y) const { return pixels[size_t(y * width + x)]; }
    // A picture that ships, by its name.
    static Texture Named(std::string_view picture);
};

// Square.
using Numbers = std::vector<std::vector<float>>;

namespace Matrix {
Numbers Transpose(const Numbers &a);
Numbers Multiply(const Numbers &a, const Numbers &b);
}  // namespace Matrix

// The discrete cosine transform, and hashes of "1" and "0" made of it.
namespace DCT {
constexpr int size = 64;
Numbers creatDCTMatrix(int size);
inline Numbers DCTMatrix() { return creatDCTMatrix(size); }
inline Numbers DCTMatrixT() { return Matrix::Transpose(DCTMatrix()); }
float cfunc(int n, int size);
// The red of a square picture, by column and row.
Numbers image2F(const Texture &texture);
float averageDCT(const Numbers &m);
std::string getHash(const Numbers &m, float average);
// The share of places at which two hashes agree.
float computeDistance(std::string_view h1, std::string_view h2);
}  // namespace DCT

namespace pHash {
// Every so manieth point, for a small square picture.
Texture ReduceSize(const Texture &texture, int size);
Texture Tex2Gray(const Texture &texture);
// From 0 to 1; 0 when one of them is missing.
float PicSimilarity(const Texture &a, const Texture &b);
}  // namespace pHash

namespace TextsSimilarity {
std::vector<std::string> SimpParticiple(std::string_view text);
// From 0 to 1, by how often each character occurs in both.
double SimilarityCos(std::string_view a, std::string_view b);
}  // namespace TextsSimilarity

}  // namespace Orvane::Game::Lumbrell::Util
