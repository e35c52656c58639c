/*
 * Tells from the layout text whether a level has any cards, and copies the board's content from
 * another row.
 */
#include "minigames/sheep/SheepLevel.h"

#include "minigames/sheep/LayoutText.h"

namespace Orvane::Game::Lumbrell::DidodIv {

RECORD(SheepLevel);
RECORD(SheepUser);

bool SheepLevel::IsPlayable() const { return !CardsOf(place_datas).empty(); }

// This row keeps its own sheep_level_id and info.
void SheepLevel::TakeContent(const SheepLevel &other) {
    layer = other.layer;
    row = other.row;
    col = other.col;
    place_datas = other.place_datas;
    card_datas = other.card_datas;
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
