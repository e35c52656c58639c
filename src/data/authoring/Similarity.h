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

    // The point in a column and a row.
    const Colour &At(int x, int y) const { return pixels[size_t(y * width + x)]; }
    // A picture that ships, by its name.
    static Texture Named(std::string_view picture);
};

// Square.
using Numbers = std::vector<std::vector<float>>;

namespace Matrix {
// Rows as columns.
Numbers Transpose(const Numbers &a);
// The matrix product.
Numbers Multiply(const Numbers &a, const Numbers &b);
}  // namespace Matrix

// The discrete cosine transform, and hashes of "1" and "0" made of it.
namespace DCT {
constexpr int size = 64;
// The transform's matrix of a size.
Numbers creatDCTMatrix(int size);
// That of the usual size.
inline Numbers DCTMatrix() { return creatDCTMatrix(size); }
// Its transpose.
inline Numbers DCTMatrixT() { return Matrix::Transpose(DCTMatrix()); }
// The factor that normalises a row.
float cfunc(int n, int size);
// The red of a square picture, by column and row.
Numbers image2F(const Texture &texture);
// The mean of a matrix.
float averageDCT(const Numbers &m);
// A "1" for each entry that reaches the mean.
std::string getHash(const Numbers &m, float average);
// The share of places at which two hashes agree.
float computeDistance(std::string_view h1, std::string_view h2);
}  // namespace DCT

namespace pHash {
// Every so manieth point, for a small square picture.
Texture ReduceSize(const Texture &texture, int size);
// The picture in shades of grey.
Texture Tex2Gray(const Texture &texture);
// From 0 to 1; 0 when one of them is missing.
float PicSimilarity(const Texture &a, const Texture &b);
}  // namespace pHash

namespace TextsSimilarity {
// The characters of a text.
std::vector<std::string> SimpParticiple(std::string_view text);
// From 0 to 1, by how often each character occurs in both.
double SimilarityCos(std::string_view a, std::string_view b);
}  // namespace TextsSimilarity

}  // namespace Orvane::Game::Lumbrell::Util
