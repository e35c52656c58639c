// The caller's pieces of equipment: their list, their levels, and three that become one.
#include <algorithm>

#include "hero/bag/EquipmentReplies.h"
#include "server/endpoint.h"
#include "server/hero_deeds.h"
#include "server/hero_held.h"
#include "server/hero_pieces.h"

namespace Orvane::Game::Lumbrell {

namespace {

using Hero::HeroEquipment;
using Hero::HeroEquipmentValue;

// A guest whose pieces have been taken over from the device.
struct ServerBag {
    int user_id = 0;
    FIELDS(user_id)
    GIVEN_KEY(user_id)
};
RECORD(ServerBag);

// The catalogue's row of a code.
std::optional<Hero::EquipmentValues> Catalogue(Call &call, BlockPropType type) {
    return call.Shipped().First<Hero::EquipmentValues>("SELECT * FROM HeroEquipmentData WHERE type = ?", type);
}

// Puts a piece at a level, with the catalogue's values and all that the levels below cost.
void SetLevel(Call &call, HeroEquipment &piece, int lv) {
    const int id = piece.id;
    static_cast<Hero::EquipmentValues &>(piece) = Catalogue(call, piece.type).value();
    piece.id = id;
    piece.lv = std::clamp(lv, 1, piece.max_lv);
    for (int below = 1; below < piece.lv; ++below) {
        piece.hp += piece.upg_hp;
        piece.atk += piece.upg_atk;
        piece.upg_gold += HeroEquipmentValue::At(below).gold;
        piece.upg_dp += HeroEquipmentValue::At(below).paper;
    }
}

// The caller's piece of an id.
std::optional<ServerPiece> FindPiece(Call &call, int id) {
    return call.db.First<ServerPiece>("SELECT * FROM ServerPiece WHERE user_id = ? AND id = ?", call.user.id, id);
}

// Lets a new guest begin with the pieces that the device holds. He counts as new while he owns none.
void TakeOver(Call &call) {
    if (call.db.Int("SELECT 1 FROM ServerBag WHERE user_id = ?", call.user.id)) return;
    for (ServerPiece &piece : call.Player().List<ServerPiece>("SELECT * FROM HeroEquipment")) {
        if (!Catalogue(call, piece.type) || FindPiece(call, piece.id)) continue;
        piece.user_id = call.user.id;
        if (piece.id >= 1) call.db.Insert(piece);
        else GivePiece(call, piece.type, Hero::HeroEquipmentSourceType::System);
    }
    ServerBag bag{call.user.id};
    if (call.db.Int("SELECT 1 FROM ServerPiece WHERE user_id = ?", call.user.id)) call.db.Insert(bag);
}

// The caller's piece of an id, with its values; any other refuses the call.
ServerPiece OwnPiece(Call &call, int id) {
    TakeOver(call);
    auto piece = FindPiece(call, id);
    Require(piece.has_value(), "你没有这件装备！");
    SetLevel(call, *piece, piece->lv);
    return *piece;
}

// Stores a piece at another level.
void ChangeLevel(Call &call, ServerPiece &piece, int lv) {
    SetLevel(call, piece, lv);
    piece.updated_at = call.Now();
    call.db.Update(piece);
}

// All that the caller owns.
Hero::HeroEquipments GetList(Call &call) {
    TakeOver(call);
    Hero::HeroEquipments reply;
    reply.lists = call.db.List<HeroEquipment>("SELECT * FROM ServerPiece WHERE user_id = ? ORDER BY id", call.user.id);
    for (HeroEquipment &piece : reply.lists) SetLevel(call, piece, piece.lv);
    return reply;
}
const AddEndpoint getList("hero_equipments/get_list", "", GetList);

// The gold and the papers of a piece's kind that the caller holds.
HeroEquipmentValue Means(Call &call, const HeroEquipment &piece) {
    return {AmountHeld(call, BlockPropType::MainGold), AmountHeld(call, piece.paper_type)};
}

// Why a piece cannot have its next level for these means; empty when it can.
std::string Obstacle(const HeroEquipment &piece, HeroEquipmentValue means) {
    const HeroEquipmentValue price = HeroEquipmentValue::At(piece.lv);
    if (piece.lv >= piece.max_lv) return "已达最高级！";
    if (means.gold < price.gold) return "金币不足！";
    return means.paper < price.paper ? "图纸不足！" : "";
}

// Raises a piece by as many levels as the means pay, at least one and at most so many; answers what is left.
HeroEquipmentValue Raise(Call &call, ServerPiece &piece, int mostLevels) {
    HeroEquipmentValue means = Means(call, piece);
    const std::string obstacle = Obstacle(piece, means);
    Require(obstacle.empty(), obstacle);
    const int from = piece.lv;
    for (; piece.lv - from < mostLevels && Obstacle(piece, means).empty(); ++piece.lv) {
        means.gold -= HeroEquipmentValue::At(piece.lv).gold;
        means.paper -= HeroEquipmentValue::At(piece.lv).paper;
    }
    piece.play_d = call.PlayDay();
    ChangeLevel(call, piece, piece.lv);
    CountDeed(call, Deed::UpgradePiece, piece.lv - from);
    return means;
}

// One level, for the price that the caller names.
Hero::EquipmentValues Upgrade(Call &call) {
    ServerPiece piece = OwnPiece(call, call.Int("id", 1));
    const HeroEquipmentValue price = HeroEquipmentValue::At(piece.lv);
    Require(call.Int("upg_gold_num") == price.gold && call.Int("upg_dp_num") == price.paper, "价格与装备等级不符！");
    Raise(call, piece, 1);
    return piece;
}
const AddEndpoint upgrade("hero_equipments/upgrade", "id upg_gold_num upg_dp_num equipment_hp equipment_atk", Upgrade);

// All levels that the purse pays.
Hero::HeroEquipmentUpgradeQuick UpgradeQuick(Call &call) {
    ServerPiece piece = OwnPiece(call, call.Int("id", 1));
    const HeroEquipmentValue left = Raise(call, piece, piece.max_lv);
    return {{},
            left.gold,
            piece.lv,
            left.paper,
            piece.upg_dp,
            piece.upg_gold,
            ToInt(piece.hp),
            ToInt(piece.atk),
            piece.paper_type};
}
const AddEndpoint upgradeQuick("hero_equipments/one_key_upgrade", "id equipment_hp equipment_atk", UpgradeQuick);

// Agrees that a piece is put on (1) or taken off (2); the device keeps the slots.
BaseModel ChangeEquipment(Call &call) {
    call.Int("type", 1, 2);
    OwnPiece(call, call.Int("id", 1));
    return {};
}
const AddEndpoint changeEquipment("hero_equipments/change_equipment", "id type equipment_hp equipment_atk",
                                  ChangeEquipment);

// The three equal pieces that a call names, the highest level first.
std::vector<ServerPiece> Materials(Call &call) {
    std::vector<ServerPiece> pieces;
    for (const int id : call.Ids("ids", Hero::CombinedBackEquipment::Materials)) pieces.push_back(OwnPiece(call, id));
    const auto equal = std::ranges::count(pieces, pieces.front().type, &ServerPiece::type);
    Require(size_t(equal) == Hero::CombinedBackEquipment::Materials, "需要三件相同的装备！");
    Require(pieces.front().quality_type != EquipmentQualityType::Legendary, "已是最高品质！");
    std::ranges::stable_sort(pieces, std::greater(), &ServerPiece::lv);
    return pieces;
}

// Makes a piece of the next quality at the highest level of the three, and refunds the levels of the other two.
Hero::CombinedBackEquipment Combine(Call &call) {
    const std::vector<ServerPiece> materials = Materials(call);
    // It is made before the materials go, so that it gets none of their ids.
    const int id =
        GivePiece(call, BlockPropType(int(materials.front().type) + 1), Hero::HeroEquipmentSourceType::Combine).id;
    ServerPiece made = OwnPiece(call, id);
    ChangeLevel(call, made, materials.front().lv);
    Hero::CombinedBackEquipment reply;
    reply.equipment = made;
    for (const ServerPiece &material : materials) {
        call.db.Delete(material);
        if (material.id == materials.front().id || material.lv == 1) continue;
        reply.resources.push_back(
            {{BlockPropType::MainGold, material.upg_gold}, {material.paper_type, material.upg_dp}});
    }
    return reply;
}
const AddEndpoint compose("hero_equipments/compose", "ids", Combine);

// Takes a piece back to level 1, and answers what is held with the refund.
Hero::DemoteEquipment Demote(Call &call) {
    ServerPiece piece = OwnPiece(call, call.Int("id", 1));
    Require(piece.lv > 1, "当前为最低级别！");
    const HeroEquipmentValue means = Means(call, piece);
    const Hero::DemoteEquipment reply{
        {}, ToInt(double(means.gold) + piece.upg_gold), ToInt(double(means.paper) + piece.upg_dp)};
    ChangeLevel(call, piece, 1);
    return reply;
}
const AddEndpoint demote("hero_equipments/demote", "id", Demote);

}  // namespace

}  // namespace Orvane::Game::Lumbrell
