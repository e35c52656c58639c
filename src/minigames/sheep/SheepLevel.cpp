#include "minigames/sheep/SheepLevel.h"

namespace Orvane::Game::Lumbrell::DidodIv {

RECORD(SheepLevel);
RECORD(SheepUser);

void SheepLevel::TakeContent(const SheepLevel &other) {
    layer = other.layer;
    row = other.row;
    col = other.col;
    place_datas = other.place_datas;
    card_datas = other.card_datas;
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
