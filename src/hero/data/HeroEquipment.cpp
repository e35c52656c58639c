/*
 * Stores the player's pieces in one table, finds better or upgradable ones among them, and marks
 * which are worn. Pieces won in play and pieces from the server both end in AddEquipment, which
 * sorts them into their slot and then either inserts them or renews a known row. Papers take
 * another way: they are counted in the purse, and appear as pieces only in the list built for
 * display. Inserts, updates and deletes of a single piece are followed by
 * HeroUserEquipmentHelper::CleanEquipped, which a new way of writing must call as well.
 */
#include "hero/data/HeroEquipment.h"

#include "data/DBController.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "engine/format.h"
#include "engine/log.h"
#include "foundation/util/Logs.h"
#include "foundation/util/TimeHelper.h"
#include "hero/data/EquipmentSlot.h"
#include "hero/data/HeroUserEquipmentHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroEquipment);

namespace {

using namespace BaseBlockPropTypeHelper;

// A third value, 0, comes from Classify for a piece that the hero does not wear.
constexpr int Worn = 1, TakenOff = -1;

// The codes between which those of a slot lie.
struct Limits {
    BlockPropType start, end;
};

// The limits of the slot of a code or slot key; weapons and armour together for any other.
Limits LimitsOf(BlockPropType type) {
    // Holds leaves out both ends, so the slot's key, its start code, needs the test of its own.
    // CheckEquipmentsStatus passes just that key.
    for (const EquipmentSlot &slot : EquipmentSlots)
        if (type == slot.start || slot.Holds(type)) return {slot.start, slot.end};
    return {BlockPropType::EquipmentWeaponStart, BlockPropType::EquipmentArmourEnd};
}

// All pieces in an order.
std::vector<HeroEquipment> Pieces(const std::string &order) {
    // A bound value cannot stand for a list of columns, so the order is joined into the text. Pass
    // only fixed texts, as the callers here do.
    return DBController::DB().List<HeroEquipment>("SELECT * FROM HeroEquipment WHERE type > ? ORDER BY " + order,
                                                  BlockPropType::PaperEnd);
}

// Copies what a piece is worth and how it grows.
void CopyValues(const EquipmentValues &from, HeroEquipment &to) {
    for (const auto column : {&EquipmentValues::hp, &EquipmentValues::def, &EquipmentValues::atk,
                              &EquipmentValues::upg_hp, &EquipmentValues::upg_def, &EquipmentValues::upg_atk})
        to.*column = from.*column;
    to.max_lv = from.max_lv;
    // A source without a paper kind, that is below 1, gets the one that follows from the target's
    // code, so `to.type` must be set before the call.
    to.paper_type = int(from.paper_type) < 1 ? GetPaperType(to.type) : from.paper_type;
}

// A piece of a code at level 1, still without values.
HeroEquipment NewPiece(BlockPropType type) {
    HeroEquipment piece;
    piece.type = type;
    piece.lv = 1;
    piece.equipment_type = GetEquipmentTypeByPropType(type);
    piece.quality_type = GetQualityType(type);
    return piece;
}

// Fills in what follows from a piece's code: its group, its paper, and whether the hero wears it.
void Classify(HeroEquipment &piece) {
    if (int(piece.equipment_type) < 1) piece.equipment_type = GetEquipmentTypeByPropType(piece.type);
    if (int(piece.paper_type) < 1) piece.paper_type = GetPaperType(piece.type);
    piece.gps = 0;
    for (size_t group = 0; group < EquipmentSlots.size(); ++group) {
        if (!EquipmentSlots[group].Holds(piece.type)) continue;
        piece.gps = int(group);
        // The test of the id keeps a piece without one from matching a hero column that is 0. A
        // piece that no slot holds keeps its status and stays in group 0.
        piece.status = piece.id >= 1 && HeroUser::Data().*EquipmentSlots[group].wornId == piece.id ? Worn : 0;
    }
}

// The whole papers held of a kind.
int PapersHeld(BlockPropType paper) { return ToInt(EmpResource::GetResourceNum(paper, 0)); }

}  // namespace

std::vector<HeroEquipment> HeroEquipment::GetHeroEquipments(bool isEquipment, bool isEquipmentGroup) {
    if (isEquipment)
        return Pieces(isEquipmentGroup ? "gps, quality_type DESC" : "quality_type DESC, equipment_type, lv DESC");
    // The group flag has no effect on this branch.
    return DBController::DB().List<HeroEquipment>(
        "SELECT * FROM HeroEquipment WHERE type < ? ORDER BY quality_type DESC, lv DESC", BlockPropType::PaperEnd);
}

std::vector<HeroEquipment> HeroEquipment::GetAllHeroEquipments() {
    return Pieces("quality_type DESC, type, equipment_type, lv DESC");
}

std::optional<HeroEquipment> HeroEquipment::GetHeroEquipmentById(int id) {
    return DBController::DB().First<HeroEquipment>("SELECT * FROM HeroEquipment WHERE id = ?", id);
}

std::vector<HeroEquipment> HeroEquipment::GetHeroEquipmentPapers() {
    using enum BlockPropType;
    std::vector<HeroEquipment> papers;
    for (const BlockPropType kind : {DPWeapon, DPArmour, DPCloak, DPFist, DPHelmet, DPShoe}) {
        HeroEquipment paper;
        paper.type = kind;
        // The number comes from the purse, not from the table, and kinds with none are left out.
        // These pieces have no id and are not meant for saving.
        paper.num = PapersHeld(kind);
        if (paper.num > 0) papers.push_back(paper);
    }
    return papers;
}

std::optional<HeroEquipment> HeroEquipment::GetBetterEquipment(BlockPropType type,
                                                               const std::optional<HeroEquipment> &worn) {
    const Limits slot = LimitsOf(type);
    // The rows come by their key, and the first better one is returned, which need not be the
    // best.
    for (const HeroEquipment &piece : Pieces("hero_equipment_id"))
        if (piece.type > slot.start && piece.type < slot.end && piece.IsBetterThan(worn)) return piece;
    return {};
}

bool HeroEquipment::IsBetterThan(const std::optional<HeroEquipment> &worn) const {
    // Pairs compare quality first and level only on a tie: quality 3 at level 1 beats quality 2 at
    // level 9. With nothing worn, any piece is better.
    return !worn || std::pair(quality_type, lv) > std::pair(worn->quality_type, worn->lv);
}

bool HeroEquipment::IsUpable(const HeroEquipment &equipment, int gold) {
    // A piece at level 4 is measured against the prices of level 5. The row is fetched before the
    // top level is tested, so At is also asked for max_lv + 1.
    const HeroEquipmentValue price = HeroEquipmentValue::At(equipment.lv + 1);
    return equipment.lv < equipment.max_lv && gold >= price.gold &&
           PapersHeld(GetPaperType(equipment.type)) >= price.paper;
}

HeroUpgradeType HeroEquipment::CheckEquipmentsStatus() {
    // A better piece wins over an upgrade, so gold and prices are looked at only when no slot has
    // one.
    for (const EquipmentSlot &slot : EquipmentSlots)
        if (GetBetterEquipment(slot.start, HeroUser::GetEquipment(slot.start))) return HeroUpgradeType::Equippable;
    const int gold = ToInt(EmpResource::GoldRealValue());
    for (const HeroEquipment &piece : GetAllHeroEquipments())
        if (IsUpable(piece, gold)) return HeroUpgradeType::Upable;
    return HeroUpgradeType::Empty;
}

HeroEquipment HeroEquipment::GetDefaultEquipment() {
    HeroEquipment blade = NewPiece(BlockPropType::WeaponQLYYDNormal);
    // value() throws when the catalogue has no row for the blade, so that row must exist.
    const HeroEquipmentData row = HeroEquipmentData::GetHeroEquipmentData(blade.type).value();
    CopyValues(row, blade);
    // With level 1 and a top level of 0, IsUpable is false for the blade. This must follow
    // CopyValues, which sets max_lv from the catalogue.
    blade.max_lv = 0;
    blade.status = Worn;
    blade.name = row.name;
    blade.note = row.note;
    blade.describe = row.describe;
    return blade;
}

std::optional<HeroEquipment> HeroEquipment::GetEquipmentForPlayDay() {
    return DBController::DB().First<HeroEquipment>("SELECT * FROM HeroEquipment WHERE play_d = ?",
                                                   TimeHelper::PlayDay());
}

int HeroEquipment::AddEquipment(HeroEquipment equipment) {
    Classify(equipment);
    // Pieces without an id are not known to the server, so none of them stands for another.
    if (auto known = equipment.id >= 1 ? GetHeroEquipmentById(equipment.id) : std::nullopt) {
        // Only the values go over to the stored row; its level, status and play day stay as they
        // were.
        CopyValues(equipment, *known);
        Update(*known);
        return 0;
    }
    DBController::DB().Insert(equipment);
    HeroUserEquipmentHelper::CleanEquipped();
    return 1;
}

void HeroEquipment::Add(BlockPropType type, int num) {
    // PaperEnd itself still counts as a paper here, which fits the queries above that take pieces
    // from beyond it.
    if (type > BlockPropType::PaperStart && type <= BlockPropType::PaperEnd)
        EmpResourceAddHelper::AddItem(type, float(num));
    else Add(NewPiece(type), 1);
}

void HeroEquipment::Add(HeroEquipment equipment, int lv) {
    equipment.lv = lv;
    // Without a catalogue row the piece is stored with the values and name it came with.
    if (const auto row = HeroEquipmentData::GetHeroEquipmentData(equipment.type)) {
        CopyValues(*row, equipment);
        equipment.name = GetEquipmentName(equipment.type);
    }
    AddEquipment(std::move(equipment));
}

void HeroEquipment::OnUpgrade(HeroEquipment &equipment) {
    equipment.play_d = TimeHelper::PlayDay();
    Update(equipment);
}

void HeroEquipment::Update(const HeroEquipment &equipment) {
    DBController::DB().Update(equipment);
    HeroUserEquipmentHelper::CleanEquipped();
}

void HeroEquipment::Delete(const HeroEquipment &equipment) {
    DBController::DB().Delete(equipment);
    HeroUserEquipmentHelper::CleanEquipped();
}

void HeroEquipment::OnUse(HeroEquipment &equipment) {
    const Limits slot = LimitsOf(equipment.type);
    // The whole slot is cleared first and the piece marked afterwards; the other way round it
    // would lose its own mark. The hero's column with the worn id is not written here, yet
    // Classify goes by that column.
    DBController::DB().Execute("UPDATE HeroEquipment SET status = ? WHERE type > ? AND type < ?", TakenOff, slot.start,
                               slot.end);
    equipment.status = Worn;
    Update(equipment);
}

void HeroEquipment::OnUnUse(HeroEquipment &equipment) {
    equipment.status = TakenOff;
    Update(equipment);
}

void HeroEquipments::Update(const HeroEquipments &equipments) {
    if (equipments.lists.empty()) return;
    // The table is empty when the inserts begin, so AddEquipment finds a known piece only if an id
    // comes twice in the list. The second then just renews the first, and the logged count of
    // inserts is lower than that of pieces.
    const auto refill = [&] {
        DBController::DB().Execute("DELETE FROM HeroEquipment");
        int inserted = 0;
        for (const HeroEquipment &piece : equipments.lists) inserted += HeroEquipment::AddEquipment(piece);
        Logs::Log(Format("装备数量:{0},插入数量：{1}", equipments.lists.size(), inserted));
    };
    Log::Guard("HeroEquipments Update", [&] { DBController::DB().Together(refill); });
}

void HeroEquipments::AddEquipmentData(const std::vector<HeroEquipment> &datas) {
    // Each piece is stored on its own, so those before a failing one remain.
    for (const HeroEquipment &piece : datas) HeroEquipment::Add(piece, 1);
}

}  // namespace Orvane::Game::Lumbrell::Hero
