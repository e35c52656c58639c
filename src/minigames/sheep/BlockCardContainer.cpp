/*
 * Builds one layer of the played board from its piece of a layout text. Display reads the codes
 * and sets the size first, because OnCreateCard walks that grid and makes a cell for each code.
 */
#include "minigames/sheep/BlockCardContainer.h"

#include "engine/format.h"
#include "engine/log.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/Utils.h"
#include "minigames/sheep/MapController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(BlockCardContainer, "DidodIv.BlockCardContainer");

void BlockCardContainer::Display(int number, const std::string &datas) {
    cardPlaceValues = LayerCodes::Read(datas);
    SetUp(number, cardPlaceValues.rows, cardPlaceValues.cols);
    // Empty data ends here, before any cell is made.
    if (datas.empty()) return Toast::Show("数据错误！", 2);
    if (cardPlaceValues.ignored > 0)
        Log::Warn(Format("layer {0}: {1} cells lie beyond its first line's width", number, cardPlaceValues.ignored));
    object->SetLocalPosition({});
    OnCreateCard();
}

void BlockCardContainer::OnCreateCard() {
    Utils::DestoryChilds(tf_root);
    for (int y = 0; y < row; ++y)
        for (int x = 0; x < col; ++x) {
            const Ref<BlockCard> cell = MakeCell(x, y, CellMiddle(x, y, col, row), GetPlaceValues(x, y));
            cell->OnPlayMode();
            // Empty cells are hidden by OnPlayMode but still join the map.
            MapController::Add(cell);
        }
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
