#include "server/hero_pieces.h"

#include <algorithm>

namespace Orvane::Game::Lumbrell {

RECORD(ServerPiece);

Hero::HeroEquipment GivePiece(Call &call, BlockPropType type, Hero::HeroEquipmentSourceType source) {
    auto piece = call.Shipped().First<ServerPiece>("SELECT * FROM HeroEquipmentData WHERE type = ?", type);
    Require(piece.has_value(), "没有这件装备！");
    // The player may hold pieces from before the server's file was lost, and their ids must not come again.
    piece->id = 1 + int(std::max(call.db.Int("SELECT max(id) FROM ServerPiece"),
                                 call.Player().Int("SELECT max(id) FROM HeroEquipment")));
    piece->user_id = call.user.id;
    piece->source_type = source;
    piece->lv = 1;
    piece->created_at = piece->updated_at = call.Now();
    const Hero::HeroEquipment given = *piece;
    call.db.Insert(*piece);
    return given;
}

}  // namespace Orvane::Game::Lumbrell
