/*
 * Copies one square cell out of a picture, then matches it against the colour models to get its
 * place info.
 */
#include "tools/sheep_template/BlockPixel.h"

#include "tools/sheep_template/BlockPixelConstant.h"
#include "tools/sheep_template/ParsingModel.h"

namespace Orvane::Game::Lumbrell::DidodIv {

BlockPixel::BlockPixel(const Bitmap &picture, int x, int y) : x(x), y(y) {
    // Rows are stored in reverse: dy 0 goes to the last row of colors.
    for (int dy = 0; dy < CellPixels; ++dy)
        for (int dx = 0; dx < CellPixels; ++dx)
            colors[size_t(CellPixels - 1 - dy)][size_t(dx)] = picture.At(x * CellPixels + dx, y * CellPixels + dy);
}

void BlockPixel::GetCardInfo() {
    constexpr int GoodEnough = 99;
    int best = 0;
    for (size_t i = 0; i < BlockPixelConstant::colorModels.size() && best < GoodEnough; ++i) {
        const int score = ParsingModel::SimilarityParsing(&colors, BlockPixelConstant::colorModels[i]);
        // A tie keeps the earlier model; if no score exceeds 0, placeValues stays as it was.
        if (score <= best) continue;
        best = score;
        placeValues = BlockPixelConstant::PlaceInfo(i);
    }
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
