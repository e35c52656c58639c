/*
 * Cuts a picture into cells, matches each against the masks and joins the codes found into the
 * text of one layer.
 */
#include "tools/sheep_template/ParsingPicture.h"

#include "tools/sheep_template/BlockPixel.h"
#include "tools/sheep_template/BlockPixelConstant.h"

namespace Orvane::Game::Lumbrell::DidodIv {

std::string ParsingPicture::OnPictureParsing(const Bitmap &picture) {
    BlockPixelConstant::Init();
    // Integer division drops a cut-off cell: 105 pixels give 10 columns.
    LayerCodes layer{picture.height / CellPixels, picture.width / CellPixels};
    for (int y = 0; y < layer.rows; ++y)
        for (int x = 0; x < layer.cols; ++x) {
            BlockPixel cell(picture, x, y);
            cell.GetCardInfo();
            layer.codes.push_back(cell.placeValues);
        }
    return layer.Text();
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
