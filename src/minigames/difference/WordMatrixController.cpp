/*
 * Lays out a grid of cells with one odd text among equal ones and fits it to the screen. Deal
 * clears the old cells, adds new ones, disguises them and then scales the whole. The stored rows
 * and columns must match the cells, because the fitting works from them and not from the children.
 */
#include "minigames/difference/WordMatrixController.h"

#include "engine/time.h"
#include "foundation/util/Utils.h"
#include "minigames/difference/GameController.h"
#include "minigames/difference/wordPrefab.h"

namespace Orvane::Game::Lumbrell::Difference {

COMPONENT_NAMED(WordMatrixController, "Difference.WordMatrixController");

void WordMatrixController::Deal(const DifferenceLevel &level) {
    rows = level.rows;
    cols = level.cols;
    Utils::DestoryChilds(deckTrans);
    CreatCardGo(cols, rows, level.word1, level.word2);
    for (Object *cell : deckTrans->object->Children()) cell->Get<wordPrefab>()->Disguise(level.action_type);
    Fit();
}

void WordMatrixController::CreatCardGo(int column, int row, const std::string &word1, const std::string &word2) {
    // Drawn once before the loops, so that no more than one cell can match both numbers.
    const int oddRow = Random::Range(0, row);
    const int oddColumn = Random::Range(0, column);
    for (int i = 0; i < row; ++i)
        for (int j = 0; j < column; ++j) {
            const Ref<Object> cell = Instantiate(cardGo, deckTrans->object);
            const bool isOdd = i == oddRow && j == oddColumn;
            cell->SetActive(true);
            // With cells of 100 the pitch is 110, so row 2, column 3 lies 330 to the right and 220
            // down.
            cell->GetRect()->at = deckTrans->at + Vec2(float(j) * Pitch().x, -float(i) * Pitch().y);
            cell->Get<wordPrefab>()->ShowWord(isOdd ? word2 : word1, isOdd);
        }
}

void WordMatrixController::LateFrame() {
    constexpr float Dimmed = 0.35f;
    // Set anew from the status every frame, so the grid brightens by itself once the failure is
    // over.
    deckTrans->alpha = GameController::Status() == GameStatus::GameoverFailed ? Dimmed : 1;
}

Vec2 WordMatrixController::Pitch() const {
    constexpr float Gap = 10;
    return {cardGoWidth + Gap, cardGoHeight + Gap};
}

void WordMatrixController::Fit() {
    constexpr Vec2 Room{970, 1130}, Margin{84, 92};
    constexpr float LargestScale = 2;
    const Vec2 grid{float(cols) * Pitch().x, float(rows) * Pitch().y};
    // Rows and columns must be above 0, as both sizes are divisors. With cells of 100, a 3 by 3
    // grid measures 330 and stops at the cap of 2, while 7 columns by 9 rows measure 770 by 990
    // and get about 1.14 from the height.
    const float scale = std::min({LargestScale, Room.x / grid.x, Room.y / grid.y});
    // Cells are placed by their middles, hence one pitch less: 3 by 3 at scale 2 gives 220 each
    // way.
    const Vec2 firstToMiddle = (grid - Pitch()) * scale / 2;
    centerDeckTrans->object->SetLocalScale({scale, scale, 1});
    centerDeckTrans->at = {-firstToMiddle.x, firstToMiddle.y};
    panel->size = grid * scale + Margin;
}

}  // namespace Orvane::Game::Lumbrell::Difference
