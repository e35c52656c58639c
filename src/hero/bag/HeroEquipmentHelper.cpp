#include "hero/bag/HeroEquipmentHelper.h"

#include <algorithm>

#include "data/DBController.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "engine/format.h"
#include "foundation/util/AppConstant.h"
#include "hero/bag/HeroEquipmentController.h"
#include "hero/campaign/AskServer.h"
#include "hero/campaign/Holding.h"
#include "hero/data/EquipmentSlot.h"
#include "hero/data/HeroUserEquipmentHelper.h"

namespace Orvane::Game::Lumbrell::Hero::HeroEquipmentHelper {

namespace {

using BaseBlockPropTypeHelper::GetPaperType;

constexpr const char *UpgradeFailed = "升级失败！！！";
constexpr int NoPiece = -1;

// The endpoint and the form of the last change.
std::string lastChange;
HttpFields lastForm;

// Notes a change that leaves. After another one, a lost answer would tell of pieces as they no longer are.
void NoteChange(const std::string &api, const HttpFields &form) {
    if (api != lastChange || form != lastForm) ForgetUnanswered("hero_equipments/");
    lastChange = api;
    lastForm = form;
}

// Sends a change, unless another still waits: its answer would be about other levels and another purse.
template <class Reply> void AskChange(const Question<Reply> &question) {
    if (lastChange != question.api && IsAsking(lastChange))
        return TellFailure(Asking::Change, "正在等待回应，请稍候！");
    if (!IsAsking(question.api)) NoteChange(question.api, question.fields);
    AskServer(question);
}

// After a refusal the server may know a piece differently, and would refuse it for good. Without an answer the piece
// stays as it is, so that the next tap asks the same again and pays.
void CatchUp(const std::string &reason) {
    if (reason == BaseHttpHelper::Broken) return;
    GetHeroEquipments([](bool) { HeroEquipmentController::ReDisplayEquipmentItemViews(); });
}

// A form with the hero's health and attack at its end.
HttpFields WithTotals(HttpFields fields, float hp, float atk) {
    fields.emplace_back("equipment_hp", NumberText(hp));
    fields.emplace_back("equipment_atk", NumberText(atk));
    return fields;
}

// The stored row of a piece, which a fetch may have replaced since the request left.
HeroEquipment Stored(const HeroEquipment &piece) {
    return HeroEquipment::GetHeroEquipmentById(piece.id).value_or(piece);
}

// The gold and a piece's papers, as they are held when a request leaves.
struct Means {
    Holding gold, papers;

    explicit Means(const HeroEquipment &piece) : gold(BlockPropType::MainGold), papers(GetPaperType(piece.type)) {}

    // Holds what the server has worked out for taking a piece from one level to another.
    void Settle(HeroEquipmentValue held, const HeroEquipment &from, const HeroEquipment &to, int stamp) const {
        papers.Settle(float(held.paper), float(from.upg_dp - to.upg_dp), stamp);
        gold.Settle(float(held.gold), float(from.upg_gold - to.upg_gold), stamp);
    }
};

// The ids and levels of all stored pieces.
std::string Inventory() {
    return DBController::DB().Text(
        "SELECT group_concat(id || ':' || lv) FROM (SELECT * FROM HeroEquipment ORDER BY id)");
}

// Stores a piece's next level, and pays for it.
void BookUpgrade(const HeroEquipment &before, const EquipmentValues &raised) {
    const HeroEquipmentValue price = GeteQuipmentValue(before.lv);
    HeroEquipment piece = Stored(before);
    piece.lv = raised.lv;
    piece.hp = raised.hp;
    piece.atk = raised.atk;
    piece.upg_gold = before.upg_gold + price.gold;
    piece.upg_dp = before.upg_dp + price.paper;
    HeroEquipment::OnUpgrade(piece);
    EmpResourceUseHelper::UseGold(float(price.gold));
    EmpResourceUseHelper::UseItem(GetPaperType(piece.type), float(price.paper));
}

// The form of a change of clothes, with the totals that it would bring; the hero keeps what he wears.
HttpFields ChangeForm(Change type, const HeroEquipment &piece) {
    const HeroUser before = HeroUser::Data();
    const int id = type == Change::Wear ? piece.id : NoPiece;
    const float hp = HeroUserEquipmentHelper::ChangeEquipmentHp(piece.type, id);
    const float atk = HeroUserEquipmentHelper::ChangeEquipmentAtk(piece.type, id);
    HeroUser::Data() = before;
    return WithTotals(Form({{"id", piece.id}, {"type", int(type)}}), hp, atk);
}

// Lets every hero who wore a material wear what it has become.
void PassOnSlots(const HeroEquipment &material, int newId) {
    HeroUser::Update();
    for (HeroUser &hero : HeroUser::GetHeroUsers()) {
        for (const EquipmentSlot &slot : EquipmentSlots)
            if (hero.*slot.wornId == material.id) hero.*slot.wornId = newId;
        HeroUser::Update(hero);
    }
    HeroUser::GetData();
}

// Puts the new piece in the place of its materials, and credits what comes back.
void BookCombine(const std::vector<HeroEquipment> &materials, const CombinedBackEquipment &reply) {
    for (const HeroEquipment &material : materials) {
        PassOnSlots(material, reply.equipment.id);
        HeroEquipment::Combine_subtract(Stored(material));
    }
    HeroEquipment::AddEquipment(reply.equipment);
    for (const std::vector<Rewardlist> &refund : reply.resources)
        for (const Rewardlist &part : refund) EmpResourceAddHelper::AddItem(part.prop_type, float(part.num));
}

}  // namespace

void GetHeroEquipments(std::function<void(bool)> callback) {
    HeroUser::IsUpdatedEquipments = false;
    const auto book = [callback, asked = Inventory()](HeroEquipments &reply) {
        // A list that a change has overtaken would take it back.
        if (Inventory() != asked) return GetHeroEquipments(callback);
        HeroUser::IsUpdatedEquipments = true;
        HeroEquipments::Update(reply);
        callback(true);
    };
    const auto failed = [callback](const std::string &reason) {
        BaseHttpHelper::error_reason = reason;
        callback(false);
    };
    AskServer<HeroEquipments>(
        {.api = "hero_equipments/get_list", .fields = Form(), .mode = Asking::Quietly, .book = book, .failed = failed});
}

void EquipmentUpgrade(const HeroEquipment &piece, Done callback) {
    if (AppConfig::IsLocal) {
        BookUpgrade(piece, Sample(piece.type, piece.lv + 1));
        return callback();
    }
    const auto book = [piece, callback](HeroEquipmentData &reply) {
        if (reply.lv <= piece.lv) return TellFailure(Asking::Change, UpgradeFailed);
        BookUpgrade(piece, reply);
        callback();
    };
    const HttpFields form =
        Form({{"id", piece.id}, {"upg_gold_num", GeteGoldValue(piece.lv)}, {"upg_dp_num", GeteDpValue(piece.lv)}});
    AskChange<HeroEquipmentData>({.api = "hero_equipments/upgrade",
                                  .fields = WithTotals(form, HeroUser::BaseHpValue(), HeroUser::BaseAtkValue()),
                                  .book = book,
                                  .failed = CatchUp,
                                  .broken = UpgradeFailed});
}

void EquipmentUpgradeQuick(const HeroEquipment &piece, Done callback) {
    if (AppConfig::IsLocal) return;
    const auto book = [piece, callback, means = Means(piece)](HeroEquipmentUpgradeQuick &reply) {
        if (reply.lv <= piece.lv) return TellFailure(Asking::Change, "升级数据错误！");
        HeroEquipment raised = Stored(piece);
        raised.lv = reply.lv;
        raised.upg_dp = reply.upg_dp;
        raised.upg_gold = reply.upg_gold;
        raised.hp = float(reply.hp);
        raised.atk = float(reply.atk);
        HeroEquipment::OnUpgrade(raised);
        means.Settle({reply.gold, reply.dp}, piece, raised, int(reply.now_at));
        callback();
    };
    AskChange<HeroEquipmentUpgradeQuick>(
        {.api = "hero_equipments/one_key_upgrade",
         .fields = WithTotals(Form({{"id", piece.id}}), HeroUser::BaseHpValue(), HeroUser::BaseAtkValue()),
         .book = book,
         .failed = CatchUp,
         .broken = UpgradeFailed});
}

void EquipmentChange(Change type, const HeroEquipment &piece, Done callback) {
    const auto change = [type, piece, callback] {
        HeroEquipment stored = Stored(piece);
        if (type == Change::Wear) HeroUserEquipmentHelper::OnEquipmentUse(stored);
        else HeroUserEquipmentHelper::OnEquipmentUnUse(stored);
        callback();
    };
    if (AppConfig::IsLocal) return change();
    AskChange<BaseModel>({.api = "hero_equipments/change_equipment",
                          .fields = ChangeForm(type, piece),
                          .book = [change](BaseModel &) { change(); },
                          .broken = type == Change::Wear ? "装备失败！！！" : "卸下失败！！！"});
}

void ComposeHeroEquipments(const std::vector<HeroEquipment> &models,
                           std::function<void(const CombinedBackEquipment &)> callback) {
    std::vector<std::string> ids;
    for (const HeroEquipment &model : models) ids.push_back(std::to_string(model.id));
    HttpFields fields = Form();
    fields.emplace_back("ids", Join(ids, ","));
    const auto book = [models, callback](CombinedBackEquipment &reply) {
        if (reply.equipment.id < 1) return TellFailure(Asking::Change, std::string(BaseHttpHelper::Broken));
        BookCombine(models, reply);
        callback(reply);
    };
    AskChange<CombinedBackEquipment>({.api = "hero_equipments/compose", .fields = fields, .book = book});
}

void DemoteEquipments(const HeroEquipment &model, Done callback) {
    const auto book = [model, callback, means = Means(model)](DemoteEquipment &reply) {
        if (reply.gold < 0) return TellFailure(Asking::Change, std::string(BaseHttpHelper::Broken));
        const HeroEquipment plain = Sample(model.type);
        HeroEquipment piece = Stored(model);
        piece.lv = 1;
        piece.upg_dp = piece.upg_gold = 0;
        piece.hp = plain.hp;
        piece.atk = plain.atk;
        HeroEquipment::Update(piece);
        means.Settle({reply.gold, reply.dp}, model, piece, 0);
        callback();
    };
    AskChange<DemoteEquipment>({.api = "hero_equipments/demote", .fields = Form({{"id", model.id}}), .book = book});
}

HeroEquipment Sample(BlockPropType type, int lv) {
    HeroEquipment piece;
    if (const auto row = HeroEquipmentData::GetHeroEquipmentLVData(type, lv))
        static_cast<EquipmentValues &>(piece) = *row;
    piece.id = 0;
    piece.type = type;
    piece.lv = lv;
    piece.equipment_type = BaseBlockPropTypeHelper::GetEquipmentTypeByPropType(type);
    piece.quality_type = BaseBlockPropTypeHelper::GetQualityType(type);
    return piece;
}

HeroEquipment Amount(BlockPropType type, int num) {
    HeroEquipment amount;
    amount.type = type;
    amount.num = num;
    return amount;
}

}  // namespace Orvane::Game::Lumbrell::Hero::HeroEquipmentHelper
