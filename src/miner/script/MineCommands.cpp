// What play scripts arrange in the mine, so that a situation need not be waited for:
//
//     mine give diamond_Blue 2        into the bag
//     mine put block_Red 0 -3         into the cell so many columns and rows from the miner; "empty" clears it
//     mine health 5
#include <stdexcept>

#include "engine/game.h"
#include "miner/core/DestoryManager.h"
#include "miner/core/GameLogicController.h"
#include "miner/core/MapsController.h"
#include "miner/player/Player.h"
#include "miner/player/PropsManager.h"

namespace Orvane::Game::Lumbrell::Miner {

namespace {

// The kind of a name; an unknown one fails the script.
BlockType Kind(const std::string &name) {
    const auto kind = EnumValue<BlockType>(name);
    if (!kind) throw std::runtime_error("no kind is called " + name);
    return *kind;
}

// Replaces what stands in a cell.
void Put(BlockType kind, Index cell) {
    if (cell.x < 0 || cell.x >= MapsController::W || cell.y < 0 || cell.y >= MapsController::H)
        throw std::runtime_error("the mine has no such cell");
    if (const Ref<Block> old = MapsController::At(cell.x, cell.y)) DestoryManager::Instance()->destroyObj(old->object);
    MapsController::DestroyDiamond(cell);
    if (kind != BlockType::empty) MapsController::Put(cell, GameLogicController::Get()->GetBlock(kind), 1);
}

const ScriptCommandEntry command("mine", [](const std::vector<std::string> &words) {
    const Ref<Player> player = Player::Instance();
    if (!player) throw std::runtime_error("there is no miner here");
    const std::string &what = words.at(0);
    if (what == "give")
        PropsManager::Instance()->Take(Kind(words.at(1)), std::stoi(words.at(2)), true,
                                       Kind(words[1]) > BlockType::Item);
    else if (what == "put")
        Put(Kind(words.at(1)), {player->X + std::stoi(words.at(2)), player->Y + std::stoi(words.at(3))});
    else if (what == "health") player->health = std::stof(words.at(1));
    else throw std::runtime_error("mine give, mine put or mine health");
});

}  // namespace

}  // namespace Orvane::Game::Lumbrell::Miner
