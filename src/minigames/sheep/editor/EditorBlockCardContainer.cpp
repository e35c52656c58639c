/*
 * Builds one layer of the sheep board for editing and gives it back as layout text. Display sets
 * number and size first, then place, tab and cells. Each cell goes both into this layer's own list
 * and into the list of the whole map in EditorMapController. The codes in kept run row by row like
 * the cells; GetCardsData brings them up to date before it returns their text.
 */
#include "minigames/sheep/editor/EditorBlockCardContainer.h"

#include "engine/format.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/Utils.h"
#include "minigames/frame/PieceLook.h"
#include "minigames/sheep/GameController.h"
#include "minigames/sheep/editor/EditorMapController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(EditorBlockCardContainer, "DidodIv.EditorBlockCardContainer");

// Once the cells outgrow the window, each side gets half a cell beyond them: with a usual half of
// 4, 8 columns keep 4 and 9 get 5.
Area EditorBlockCardContainer::RoomFor(int rows, int cols) {
    const auto half = [](int cells, float usual) { return float(cells) > 2 * usual ? float(cells + 1) / 2 : usual; };
    const Vec2 corner{half(cols, BoardWindow.right), half(rows, BoardWindow.top)};
    return {-corner.x, -corner.y, corner.x, corner.y};
}

void EditorBlockCardContainer::LateFrame() { tf_nav->SetActive(GameController::Status() == GameStatus::EditMode); }

void EditorBlockCardContainer::Display(int number, int rows, int cols, bool isCreateEmptyCard) {
    // Place, tab and cells all depend on the number and size given here, and layerInfo must be
    // written before ShowTabAndBoard copies it to the label.
    SetUp(number, rows, cols);
    Position();
    layerInfo = Format("第{0}层", number);
    ShowTabAndBoard();
    OnCreateCard(isCreateEmptyCard);
}

void EditorBlockCardContainer::Display(int delay) { Puzzles::PopIn(object, delay); }

void EditorBlockCardContainer::ShowTabAndBoard() {
    constexpr Vec2 TabFromTop{-3, 0.5f}, TabStep{0.5f, 0}, Margin{0.4f, 0.4f};
    // The tab moves half a unit right per layerIndex, 1 to x -2.5 and 2 to -2, so folded layers
    // keep their tabs apart. The box gets the same offset to stay on the tab.
    const Vec2 tab = Vec2{0, RoomFor(row, col).top} + TabFromTop + TabStep * float(layerIndex);
    tf_nav->SetLocalPosition(tab);
    box2d->SetOffset(tab);
    tm_layerInfo->text = layerInfo;
    const Ref<Sprite> border = borderObj->Get<Sprite>();
    sr_background->size = Vec2{float(col), float(row)} + Margin;
    border->size = sr_background->size;
    sr_background->order = -1;
    tm_layerInfo->order = 1;
    for (const Ref<Sprite> &sprite : {sr_background, border, sr_nav}) sprite->sorting = layerName;
    tm_layerInfo->sorting = layerName;
}

void EditorBlockCardContainer::OnCreateCard(bool isCreateEmptyCard) {
    Utils::DestoryChilds(tf_root);
    const std::string code(isCreateEmptyCard ? EmptyCode : CardCode);
    kept = {row, col, std::vector<std::string>(size_t(row * col), code)};
    blockCards.clear();
    for (int y = 0; y < row; ++y)
        for (int x = 0; x < col; ++x) {
            // The row is mirrored to put y 0 at the top: of 3 rows, y 0 asks for the middle of row
            // 2.
            const Ref<BlockCard> cell = MakeCell(x, y, CellMiddle(x, row - 1 - y, col, row), code);
            // Unlike the board's, an empty cell is seen and tapped here.
            if (isCreateEmptyCard) cell->object->SetLocalScale({1, 1, 1});
            blockCards.push_back(cell);
            EditorMapController::Add(cell);
        }
}

void EditorBlockCardContainer::Reset() { EditorMapController::CheckCardMasked(); }

void EditorBlockCardContainer::OnClick() { Toast::Show("编辑模式" + Name(), 2); }

void EditorBlockCardContainer::KeepCode(const Ref<BlockCard> &cell) {
    // The index must lie within row * col, or at throws.
    kept.codes.at(size_t(cell->index)) = cell->CardPlaceValues();
}

std::string EditorBlockCardContainer::GetCardsData() {
    // A cell that is gone is skipped, so the code noted last for it stays in the text.
    for (const Ref<BlockCard> &cell : blockCards)
        if (cell) KeepCode(cell);
    return kept.Text();
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
