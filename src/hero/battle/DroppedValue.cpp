/*
 * Draws random drops from fixed tables. The four single draws hand one table each to Random::Pick,
 * while the draw of several papers works on a shuffled copy, so nothing is remembered between
 * calls. The check for equipment reads the same two tables as the equipment draws, so a piece
 * added to either is both drawn and recognised.
 */
#include "hero/battle/DroppedValue.h"

#include <algorithm>

#include "engine/time.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

using enum BlockPropType;
using Table = std::vector<BlockPropType>;

const Table DrawingPapers{DPWeapon, DPArmour, DPCloak, DPFist, DPHelmet, DPShoe};
const Table HpDrawingPapers{DPWeapon, DPFist, DPShoe};
const Table AtkDrawingPapers{DPWeapon, DPCloak, DPHelmet};
const Table EquipmentAtks{WeaponQLYYDNormal, HelmetQSNormal, HelmetJZNormal, HelmetXYNormal,
                          HelmetXMNormal,    HelmetSJNormal, CloakLPNormal,  CloakSPNormal,
                          CloakTBNormal,     CloakZLNormal,  CloakJSNormal};
const Table EquipmentHps{ArmourQRJNormal, ArmourTZJNormal, ArmourJXJNormal, ArmourMGJNormal, ArmourLBJNormal,
                         FistZHNormal,    FistJENormal,    FistQJNormal,    FistHXNormal,    FistYHNormal,
                         ShoeGHNormal,    ShoeYFNormal,    ShoeHHNormal,    ShoeBBNormal,    ShoeXHNormal};

}  // namespace

BlockPropType DroppedValue::GetDrawingPaperAtk() { return Random::Pick(AtkDrawingPapers); }
BlockPropType DroppedValue::GetDrawingPaperHp() { return Random::Pick(HpDrawingPapers); }
BlockPropType DroppedValue::GetEquipmentAtk() { return Random::Pick(EquipmentAtks); }
BlockPropType DroppedValue::GetEquipmentHp() { return Random::Pick(EquipmentHps); }

std::vector<DroppedValue> DroppedValue::GetRandomDroppedValue(int num) {
    // A copy, since the shuffle reorders it. Taking from its front gives no paper twice: 2 asks
    // for two different ones, 9 still brings only six, and 0 or less brings none.
    Table papers = DrawingPapers;
    Random::Shuffle(papers);
    std::vector<DroppedValue> drawn;
    for (const BlockPropType paper : papers)
        if (std::ssize(drawn) < num) drawn.push_back({paper, 1});
    return drawn;
}

bool DroppedValue::IsNormalEquipment(BlockPropType type) {
    return std::ranges::count(EquipmentAtks, type) + std::ranges::count(EquipmentHps, type) > 0;
}

}  // namespace Orvane::Game::Lumbrell::Hero
