/*
 * Reads what a piece of equipment is from the number of its kind. One table gives the exact piece
 * and its name, a second the wider slot with its paper, and the last digit gives the grade.
 * Lookups take the first row whose range holds the number and fall back to a default when none
 * does. Nothing is kept between calls, so the answer depends on the number alone.
 */
#include "data/purse/BaseBlockPropTypeHelper.h"

namespace Orvane::Game::Lumbrell::BaseBlockPropTypeHelper {

namespace {

// A piece: the kinds that count as it, and those that carry its name.
struct Piece {
    // The type and the name have ranges of their own because a name may reach further than the
    // piece. 80023 is called 偃月刀, yet its type is Empty, since the type range starts at 80031.
    int first, last;
    EquipmentType type;
    int nameFirst, nameLast;
    const char *name;
};

// The base kind of helmets, cloaks, bracers and boots is no piece yet, and all old blades are called alike.
constexpr Piece pieces[] = {
    {80031, 80037, EquipmentType::WeaponYYD, 80023, 80067, "偃月刀"},
    {80151, 80157, EquipmentType::ArmourQRJ, 80152, 80157, "秦人甲"},
    {80161, 80167, EquipmentType::ArmourTZJ, 80162, 80167, "铁札甲"},
    {80171, 80177, EquipmentType::ArmourJXJ, 80172, 80177, "筒袖铠"},
    {80181, 80187, EquipmentType::ArmourMGJ, 80182, 80187, "明光甲"},
    {80191, 80197, EquipmentType::ArmourLBJ, 80192, 80197, "链板甲"},
    {80212, 80217, EquipmentType::HelmetQS, 80212, 80217, "青霜头盔"},
    {80222, 80227, EquipmentType::HelmetJZ, 80222, 80227, "君主头盔"},
    {80232, 80237, EquipmentType::HelmetXY, 80232, 80237, "轩辕头盔"},
    {80242, 80247, EquipmentType::HelmetXM, 80242, 80247, "血魔之盔"},
    {80252, 80257, EquipmentType::HelmetSJ, 80252, 80257, "圣洁头盔"},
    {80312, 80317, EquipmentType::CloakLP, 80312, 80317, "莲蓬衣"},
    {80322, 80327, EquipmentType::CloakSP, 80322, 80327, "兽皮斗篷"},
    {80332, 80337, EquipmentType::CloakTB, 80332, 80337, "袒臂战袍"},
    {80342, 80347, EquipmentType::CloakZL, 80342, 80347, "真理圣袍"},
    {80352, 80357, EquipmentType::CloakJS, 80352, 80357, "祭祀血袍"},
    {80412, 80417, EquipmentType::FistZH, 80412, 80417, "炽火护腕"},
    {80422, 80427, EquipmentType::FistJE, 80422, 80427, "巨鳄护腕"},
    {80432, 80437, EquipmentType::FistQJ, 80432, 80437, "奇迹护腕"},
    {80442, 80447, EquipmentType::FistHX, 80442, 80447, "和谐护腕"},
    {80452, 80457, EquipmentType::FistYH, 80452, 80457, "永恒护腕"},
    {80512, 80517, EquipmentType::ShoeGH, 80512, 80517, "光辉战靴"},
    {80522, 80527, EquipmentType::ShoeYF, 80522, 80527, "御风战靴"},
    {80532, 80537, EquipmentType::ShoeHH, 80532, 80537, "辉煌圣靴"},
    {80542, 80547, EquipmentType::ShoeBB, 80542, 80547, "碧波战靴"},
    {80552, 80557, EquipmentType::ShoeXH, 80552, 80557, "虚幻战靴"},
};

// Slot ranges are wider than the pieces in them: 80211 belongs to the helmet slot although no
// piece claims it. The ranges do not overlap, so the order of the rows does not matter; a new row
// must keep it so.
struct Slot {
    int first, last;
    EquipmentGeneralType type;
    BlockPropType paper;
};

constexpr Slot slots[] = {
    {80031, 80037, EquipmentGeneralType::Weapon, BlockPropType::DPWeapon},
    {80151, 80199, EquipmentGeneralType::Armour, BlockPropType::DPArmour},
    {80211, 80258, EquipmentGeneralType::Helmet, BlockPropType::DPHelmet},
    {80259, 80358, EquipmentGeneralType::Cloak, BlockPropType::DPCloak},
    {80411, 80458, EquipmentGeneralType::Fist, BlockPropType::DPFist},
    {80511, 80558, EquipmentGeneralType::Shoe, BlockPropType::DPShoe},
};

// Whether a kind lies in a range, both ends included.
bool Within(int kind, int first, int last) { return kind >= first && kind <= last; }

// The slot in which a kind is worn, or nothing.
const Slot *SlotOf(BlockPropType type) {
    for (const Slot &slot : slots)
        if (Within(int(type), slot.first, slot.last)) return &slot;
    // Null is a normal answer for a number outside the slots, so callers test it before they read
    // the row.
    return nullptr;
}

}  // namespace

EquipmentType GetEquipmentTypeByPropType(BlockPropType type) {
    for (const Piece &piece : pieces)
        if (Within(int(type), piece.first, piece.last)) return piece.type;
    return EquipmentType::Empty;
}

EquipmentGeneralType GetEquipmentGeneralTypeByPropType(BlockPropType type) {
    const Slot *slot = SlotOf(type);
    return slot ? slot->type : EquipmentGeneralType::Empty;
}

EquipmentQualityType GetQualityType(BlockPropType type) {
    // This test comes first because the last digit means a grade only inside a piece's range;
    // 80038 stops here as Normal.
    if (GetEquipmentTypeByPropType(type) == EquipmentType::Empty) return EquipmentQualityType::Normal;
    const int digit = int(type) % 10;
    // Digits 1 and 2 share the lowest grade, and above them the grade is the digit less one: 80033
    // gives 2, Good, and 80037 gives 6, Legendary. The type ranges end at digit 7, which keeps the
    // cast within the enum; a range that ran on to 8 would break that.
    return digit <= 2 ? EquipmentQualityType::Normal : EquipmentQualityType(digit - 1);
}

BlockPropType GetPaperType(BlockPropType type) {
    const Slot *slot = SlotOf(type);
    // DPWeapon is also the answer for a number without a slot, so the result alone does not prove
    // that the kind is a weapon.
    return slot ? slot->paper : BlockPropType::DPWeapon;
}

bool IsAtk(BlockPropType type) {
    const int kind = int(type);
    return Within(kind, 80023, 80068) || Within(kind, 80212, 80258) || Within(kind, 80260, 80358);
}

std::string GetQualityName(BlockPropType type) { return GetQualityName(GetQualityType(type)); }

std::string GetQualityName(EquipmentQualityType quality) {
    switch (quality) {
    case EquipmentQualityType::Good: return "精良";
    case EquipmentQualityType::Rare: return "稀有";
    case EquipmentQualityType::Perfect: return "完美";
    case EquipmentQualityType::Epic: return "史诗";
    case EquipmentQualityType::Legendary: return "传奇";
    // Normal and Empty both end here.
    default: return "普通";
    }
}

std::string GetEquipmentName(BlockPropType type) {
    for (const Piece &piece : pieces)
        if (Within(int(type), piece.nameFirst, piece.nameLast)) return piece.name;
    return "";
}

std::string GetEquipmentName(BlockPropType type, EquipmentQualityType quality) {
    // A kind without a name yields the grade's word alone.
    return GetEquipmentName(type) + GetQualityName(quality);
}

}  // namespace Orvane::Game::Lumbrell::BaseBlockPropTypeHelper
