#include "hero/data/HeroUserEquipmentHelper.h"

#include "engine/format.h"
#include "hero/data/EquipmentSlot.h"
#include "hero/data/HeroDevelopmentMaster.h"

namespace Orvane::Game::Lumbrell::Hero::HeroUserEquipmentHelper {

namespace {

// Places in EquipmentSlots.
enum Place : size_t { Weapon, Armour, Helmet, Cloak, Fist, Shoe };
enum class Group { Attack, Health };

constexpr float BareHandedAttack = 10, TalentRate = 0.05f;

// What was found under an id. A slot is read again as soon as the hero's column holds another.
struct Kept {
    int id = 0;
    std::optional<HeroEquipment> piece;
};
std::array<Kept, EquipmentSlots.size()> kept;

// The piece in a slot.
std::optional<HeroEquipment> &Worn(size_t place) {
    const int id = HeroUser::Data().*EquipmentSlots[place].wornId;
    if (kept[place].id != id) kept[place] = {id, id >= 1 ? HeroEquipment::GetHeroEquipmentById(id) : std::nullopt};
    return kept[place].piece;
}

// Whether a slot's pieces count for a group.
bool IsIn(const EquipmentSlot &slot, Group group) { return slot.isAttack == (group == Group::Attack); }

// Calls back with each worn piece of a group and its slot.
template <class Visit> void ForEachWorn(Group group, Visit visit) {
    for (size_t place = 0; place < EquipmentSlots.size(); ++place)
        if (IsIn(EquipmentSlots[place], group) && Worn(place)) visit(*Worn(place), EquipmentSlots[place]);
}

// The slot in which a code can be worn; null for the blades of later kinds and for what is no piece.
const EquipmentSlot *SlotFor(BlockPropType type) {
    const EquipmentGeneralType general = BaseBlockPropTypeHelper::GetEquipmentGeneralTypeByPropType(type);
    for (const EquipmentSlot &slot : EquipmentSlots)
        if (slot.general == general) return &slot;
    return nullptr;
}

// The quality bonuses of a group's worn pieces.
float QualityRate(Group group) {
    float rate = 0;
    ForEachWorn(group, [&](const HeroEquipment &piece, const EquipmentSlot &slot) {
        if (slot.general == EquipmentGeneralType::Weapon && SlotFor(piece.type) != &slot) return;
        if (piece.quality_type >= slot.firstQuality) rate += slot.firstRate;
        if (piece.quality_type >= slot.secondQuality) rate += slot.secondRate;
    });
    return rate;
}

// A column of a group's worn pieces, added to a start value and raised by talent and quality.
float Sum(Group group, float HeroEquipment::*column, float start) {
    float sum = start;
    ForEachWorn(group, [&](const HeroEquipment &piece, const EquipmentSlot &) { sum += piece.*column; });
    if (HeroDevelopmentMaster::IsEquipmentUp()) sum += sum * TalentRate;
    return sum * (1 + QualityRate(group));
}

// A line for each worn piece of a group.
std::string Info(Group group) {
    using namespace BaseBlockPropTypeHelper;
    std::string lines;
    ForEachWorn(group, [&](const HeroEquipment &piece, const EquipmentSlot &) {
        lines += Format("{0}-{1}\n", GetQualityName(piece.type), GetEquipmentName(piece.type));
    });
    return lines;
}

// Saves an id in the slot of a code; false when there is no such slot.
bool Wear(BlockPropType type, int id) {
    const EquipmentSlot *slot = SlotFor(type);
    if (!slot || type == slot->end) return false;
    HeroUser::Data().*slot->wornId = id;
    HeroUser::Update();
    return true;
}

// Puts an id into the slot of a code if that belongs to the group, without saving.
void TryOn(Group group, BlockPropType type, int id) {
    const EquipmentSlot *slot = SlotFor(type);
    if (id != 0 && slot && IsIn(*slot, group)) HeroUser::Data().*slot->wornId = id;
}

}  // namespace

float EquipmentAtk() { return Sum(Group::Attack, &HeroEquipment::atk, Worn(Weapon) ? 0 : BareHandedAttack); }
float EquipmentHp() { return Sum(Group::Health, &HeroEquipment::hp, 0); }
float EquipmentAtkUp() { return QualityRate(Group::Attack); }
float EquipmentHpUp() { return QualityRate(Group::Health); }
std::string EquipmentAtkInfo() { return Info(Group::Attack); }
std::string EquipmentHpInfo() { return Info(Group::Health); }

bool OnEquipmentUse(HeroEquipment &piece) {
    if (piece.id < 1) return false;
    const bool fits = Wear(piece.type, piece.id);
    HeroEquipment::OnUse(piece);
    return fits;
}

bool OnEquipmentUnUse(HeroEquipment &piece) {
    const bool fits = Wear(piece.type, -1);
    HeroEquipment::OnUnUse(piece);
    return fits;
}

float ChangeEquipmentAtk(BlockPropType type, int id) {
    TryOn(Group::Attack, type, id);
    return EquipmentAtk();
}

float ChangeEquipmentHp(BlockPropType type, int id) {
    TryOn(Group::Health, type, id);
    return EquipmentHp();
}

void CleanEquipped() { kept.fill({}); }

const std::optional<HeroEquipment> &EquipmentWeaponOrDefault() {
    std::optional<HeroEquipment> &weapon = Worn(Weapon);
    if (!weapon) weapon = HeroEquipment::GetDefaultEquipment();
    return weapon;
}

const std::optional<HeroEquipment> &EquipmentArmourOrDefault() { return Worn(Armour); }
const std::optional<HeroEquipment> &EquipmentHelmetOrDefault() { return Worn(Helmet); }
const std::optional<HeroEquipment> &EquipmentFistOrDefault() { return Worn(Fist); }
const std::optional<HeroEquipment> &EquipmentCloakOrDefault() { return Worn(Cloak); }
const std::optional<HeroEquipment> &EquipmentShoeOrDefault() { return Worn(Shoe); }

}  // namespace Orvane::Game::Lumbrell::Hero::HeroUserEquipmentHelper
