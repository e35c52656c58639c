/*
 * Scores likeness in two independent ways. Pictures are shrunk to 64 by 64 points, turned grey and
 * put through a cosine transform; each coefficient then becomes one sign of a hash by comparison
 * with their mean, and the score is the share of equal signs. Texts are counted character by
 * character, and the score is the cosine of the angle between the two lists of counts.
 */
#include "data/authoring/Similarity.h"

#include <cmath>
#include <map>

#include "engine/draw.h"
#include "engine/format.h"
#include "engine/log.h"

namespace Orvane::Game::Lumbrell::Util {

Texture Texture::Named(std::string_view picture) {
    // An unknown name gives a picture without points, which PicSimilarity scores as 0.
    if (!Pictures::Exists(picture)) return {};
    const Vec2 size = Pictures::Size(picture);
    const int width = int(size.x), height = int(size.y);
    return {width, height, Pictures::Pixels(picture, width, height)};
}

namespace {

// A square matrix of zeros.
Numbers Square(size_t size) { return Numbers(size, std::vector<float>(size)); }

}  // namespace

Numbers Matrix::Transpose(const Numbers &a) {
    Numbers result = Square(a.size());
    for (size_t i = 0; i < a.size(); ++i)
        for (size_t j = 0; j < a.size(); ++j) result[j][i] = a[i][j];
    return result;
}

// Both matrices must be square and of the same size, since a's size bounds every loop.
Numbers Matrix::Multiply(const Numbers &a, const Numbers &b) {
    Numbers result = Square(a.size());
    for (size_t i = 0; i < a.size(); ++i)
        for (size_t j = 0; j < a.size(); ++j)
            for (size_t k = 0; k < a.size(); ++k) result[i][j] += a[i][k] * b[k][j];
    return result;
}

Numbers DCT::creatDCTMatrix(int size) {
    Numbers matrix = Square(size_t(size));
    // The row i is the frequency and the column j the sample, taken at its middle, hence the 0.5.
    // Row 0 is constant.
    for (int i = 0; i < size; ++i)
        for (int j = 0; j < size; ++j)
            matrix[size_t(i)][size_t(j)] = cfunc(i, size) * std::cos((float(j) + 0.5f) * Pi * float(i) / float(size));
    return matrix;
}

float DCT::cfunc(int n, int size) { return std::sqrt((n == 0 ? 1.f : 2.f) / float(size)); }

Numbers DCT::image2F(const Texture &texture) {
    // Width serves for both directions, so the picture must be at least as high as it is wide.
    Numbers matrix = Square(size_t(texture.width));
    for (int x = 0; x < texture.width; ++x)
        for (int y = 0; y < texture.width; ++y) matrix[size_t(x)][size_t(y)] = texture.At(x, y).r;
    return matrix;
}

float DCT::averageDCT(const Numbers &m) {
    float sum = 0;
    for (const auto &row : m)
        for (const float value : row) sum += value;
    return sum / float(m.size() * m.size());
}

// Reads 64 by 64 entries whatever the size of m, so a smaller matrix won't do. The hash has 4096
// signs, row by row.
std::string DCT::getHash(const Numbers &m, float average) {
    std::string hash;
    for (size_t i = 0; i < size; ++i)
        for (size_t j = 0; j < size; ++j) hash += m[i][j] >= average ? '1' : '0';
    return hash;
}

// Despite the name, higher means more alike: 3072 equal signs of 4096 give 0.75. A shorter h2
// makes at() throw.
float DCT::computeDistance(std::string_view h1, std::string_view h2) {
    int same = 0;
    for (size_t i = 0; i < h1.size(); ++i) same += h1[i] == h2.at(i);
    return float(same) / float(h1.size());
}

Texture pHash::ReduceSize(const Texture &texture, int size) {
    if (texture.pixels.empty() || size < 1) {
        Log::Error("图片或缩放比例错误");
        return {};
    }
    Texture small{size, size, {}};
    // A smaller picture repeats its first point.
    const int stepX = texture.width / size, stepY = texture.height / size;
    for (int i = 0; i < size; ++i)
        for (int j = 0; j < size; ++j) small.pixels.push_back(texture.At(j * stepX, i * stepY));
    return small;
}

Texture pHash::Tex2Gray(const Texture &texture) {
    Log::Info(Format(" tex.height ={0},tex.width={1}", texture.height, texture.width));
    Texture grey = texture;
    for (Colour &pixel : grey.pixels) {
        // The weights add up to 100, so white stays 1. All three channels get the result, which
        // lets image2F read red alone.
        const float light = (29.9f * pixel.r + 58.7f * pixel.g + 11.4f * pixel.b) / 100;
        pixel = {light, light, light, 1};
    }
    return grey;
}

namespace {

// The perceptual hash of a picture.
std::string HashOf(const Texture &texture) {
    const Numbers picture = DCT::image2F(pHash::Tex2Gray(pHash::ReduceSize(texture, DCT::size)));
    // The left factor transforms along the first index, the transposed right one along the second.
    const Numbers waves = Matrix::Multiply(Matrix::Multiply(DCT::DCTMatrix(), picture), DCT::DCTMatrixT());
    return DCT::getHash(waves, DCT::averageDCT(waves));
}

}  // namespace

float pHash::PicSimilarity(const Texture &a, const Texture &b) {
    if (a.pixels.empty() || b.pixels.empty()) return 0;
    const float similarity = DCT::computeDistance(HashOf(a), HashOf(b));
    Log::Info(NumberText(similarity));
    return similarity;
}

std::vector<std::string> TextsSimilarity::SimpParticiple(std::string_view text) { return Utf8::Characters(text); }

// Order of characters plays no part. For "aab" and "ab" the products add up to 3 and the squares
// to 5 and 2, which gives 3 / sqrt(10), about 0.95.
double TextsSimilarity::SimilarityCos(std::string_view a, std::string_view b) {
    std::map<std::string, std::pair<double, double>> counts;
    for (const std::string &character : SimpParticiple(Trimmed(a))) ++counts[character].first;
    for (const std::string &character : SimpParticiple(Trimmed(b))) ++counts[character].second;
    double both = 0, onlyA = 0, onlyB = 0;
    for (const auto &[character, count] : counts) {
        both += count.first * count.second;
        onlyA += count.first * count.first;
        onlyB += count.second * count.second;
    }
    // A text that is empty after trimming has no squares to divide by, so it scores 0.
    return onlyA == 0 || onlyB == 0 ? 0 : both / (std::sqrt(onlyA) * std::sqrt(onlyB));
}

}  // namespace Orvane::Game::Lumbrell::Util
