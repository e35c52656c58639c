// What play scripts arrange for the abilities.
//
//     ability wear 80236 80326      the hero wears these pieces in the next battle
//     ability kills 200             so many kills are counted
//     ability carrier               as if a treasure carrier had died
//     ability ring / ability glow   the two armour blocks that no ability starts
#include <string>
#include <vector>

#include "data/modes/HeroTypes.h"
#include "data/purse/BlockPropType.h"
#include "engine/game.h"
#include "hero/battle/BattleHooks.h"
#include "hero/data/HeroEquipment.h"
#include "hero/data/HeroUser.h"
#include "hero/data/HeroUserEquipmentHelper.h"
#include "hero/data/HeroWeapon.h"
#include "hero/equipment/BlockEquipmentArmourJXJ.h"
#include "hero/equipment/BlockEquipmentArmourQRJ.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

// Gives the hero a new piece, and puts it on.
void Wear(int code) {
    HeroEquipment piece;
    piece.id = code;
    piece.type = BlockPropType(code);
    HeroEquipment::Add(piece, 1);
    piece = HeroEquipment::GetHeroEquipmentById(code).value();
    HeroUserEquipmentHelper::OnEquipmentUse(piece);
}

// Starts the ring of wind, with the blade's attack.
void PlayRing() {
    const auto ring = Make<BlockEquipmentArmourQRJ>("BlockEquipmentArmourQRJ");
    ring->weapon = HeroWeapon::GetHeroWeapon(HeroWeaponType::YYD, HeroWeaponLevelType::Level1);
    ring->Play();
}

const ScriptCommandEntry command("ability", [](const std::vector<std::string> &words) {
    const std::string &what = words.at(0);
    if (what == "wear") {
        for (size_t word = 1; word < words.size(); ++word) Wear(std::stoi(words[word]));
    } else if (what == "kills") HeroUser::AddKilled(std::stoi(words.at(1)));
    else if (what == "carrier") AbilityHooks::carrierKilled();
    else if (what == "ring") PlayRing();
    else if (what == "glow")
        Make<BlockEquipmentArmourJXJ>("BlockEquipmentArmourJXJ")->Play(BlockPropType::ArmourJXJEpic);
    else throw std::runtime_error("ability wear, kills, carrier, ring or glow");
});

}  // namespace

}  // namespace Orvane::Game::Lumbrell::Hero
