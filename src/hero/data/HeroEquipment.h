// The pieces of equipment that the player owns. The server is their master, and knows each by its `id`.
#pragma once

#include "hero/data/HeroEquipmentData.h"
#include "hero/data/HeroUpgradeType.h"

namespace Orvane::Game::Lumbrell::Hero {

ENUM(HeroEquipmentSourceType, Empty = 0, RegionLevelreward, MysteryBox, DailySign, SevenDayChallenge, AdVideoPiggyBank,
     DailyTask, Combine, System)

class HeroEquipment : public EquipmentValues {
public:
    int hero_equipment_id = 0;
    EquipmentType equipment_type{};
    HeroEquipmentSourceType source_type{};
    // The slot's group in the bag, 0 to 5.
    int gps = 0;
    // play_d is the play day of the last upgrade.
    int lv_d = 0, play_d = 0, created_at = 0, updated_at = 0;

    MORE_FIELDS(EquipmentValues, hero_equipment_id, equipment_type, source_type, gps, lv_d, play_d, created_at,
                updated_at)
    KEY(hero_equipment_id)

    // ---- Queries
    // The pieces by slot or by quality; without `isEquipment` the rows that are no pieces.
    static std::vector<HeroEquipment> GetHeroEquipments(bool isEquipment, bool isEquipmentGroup);
    // The pieces by quality, those of one code side by side.
    static std::vector<HeroEquipment> GetAllHeroEquipments();
    // The piece that the server knows by this id.
    static std::optional<HeroEquipment> GetHeroEquipmentById(int id);
    // The drawing papers held, as pieces that have only a type and a number.
    static std::vector<HeroEquipment> GetHeroEquipmentPapers();
    // A piece for the slot of a code that is better than the worn one.
    static std::optional<HeroEquipment> GetBetterEquipment(BlockPropType type,
                                                           const std::optional<HeroEquipment> &worn);
    // Whether it has a higher quality than the worn piece of its slot, or the same and a higher level.
    bool IsBetterThan(const std::optional<HeroEquipment> &worn) const;
    // Whether a piece has a next level, and this gold and the papers held cover the prices of the one after it. An
    // upgrade itself costs the prices of the piece's own level.
    static bool IsUpable(const HeroEquipment &equipment, int gold);
    // The red point of the equipment button: Equippable for a piece that is better than a worn one, else Upable for any
    // that can be raised, worn or not, or Empty.
    static HeroUpgradeType CheckEquipmentsStatus();
    // The plain blade of a hero who wears no weapon; it is not stored.
    static HeroEquipment GetDefaultEquipment();
    // A piece that was upgraded today.
    static std::optional<HeroEquipment> GetEquipmentForPlayDay();

    // ---- Changes
    // Stores a piece from the server: 1 when it is new, 0 when it only renews the values of a known one.
    static int AddEquipment(HeroEquipment equipment);
    // Books what was won: papers go into the purse, any other code becomes one new piece.
    static void Add(BlockPropType type, int num);
    // Stores a piece at a level, with the catalogue's values.
    static void Add(HeroEquipment equipment, int lv);
    // Saves a piece that has just been upgraded.
    static void OnUpgrade(HeroEquipment &equipment);
    // Saves a piece.
    static void Update(const HeroEquipment &equipment);
    // Takes a piece away.
    static void Delete(const HeroEquipment &equipment);
    // Takes away a piece that combining has used up.
    static void Combine_subtract(const HeroEquipment &equipment) { Delete(equipment); }
    // Marks a piece as worn and the others of its slot as not.
    static void OnUse(HeroEquipment &equipment);
    // Marks a piece as not worn.
    static void OnUnUse(HeroEquipment &equipment);
};

// An answer of the server with pieces.
class HeroEquipments : public BaseModel {
public:
    // All that the player owns, and what a level has brought.
    std::vector<HeroEquipment> lists, list;

    MORE_FIELDS(BaseModel, lists, list)

    // Puts `lists` in the place of all stored pieces, wholly or not at all; an empty one changes nothing.
    static void Update(const HeroEquipments &equipments);
    // Stores the pieces that a level has brought, at level 1.
    static void AddEquipmentData(const std::vector<HeroEquipment> &datas);
};

}  // namespace Orvane::Game::Lumbrell::Hero
