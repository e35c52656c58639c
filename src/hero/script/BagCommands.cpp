// What play scripts arrange in the bag. Pieces count only while the server knows of none.
//
//     bag hold MainGold 5000      what the purse holds of a kind
//     bag piece 80032 3           a piece of a code at a level
#include <stdexcept>

#include "data/purse/EmpResourceAddHelper.h"
#include "engine/game.h"
#include "hero/bag/HeroEquipmentHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

// Stores a piece under the next id, with what its levels would have cost.
void AddPiece(BlockPropType type, int lv) {
    HeroEquipment piece = HeroEquipmentHelper::Sample(type, lv);
    piece.id = int(HeroEquipment::GetAllHeroEquipments().size()) + 1;
    for (int below = 1; below < lv; ++below) {
        piece.upg_gold += HeroEquipmentHelper::GeteGoldValue(below);
        piece.upg_dp += HeroEquipmentHelper::GeteDpValue(below);
    }
    HeroEquipment::AddEquipment(piece);
}

const ScriptCommandEntry command("bag", [](const std::vector<std::string> &words) {
    const BlockPropType type = EnumValue<BlockPropType>(words.at(1)).value();
    if (words[0] == "hold") EmpResourceAddHelper::UpdateItem(type, std::stof(words.at(2)), 0);
    else if (words[0] == "piece") AddPiece(type, std::stoi(words.at(2)));
    else throw std::runtime_error("bag hold or piece");
});

}  // namespace

}  // namespace Orvane::Game::Lumbrell::Hero
