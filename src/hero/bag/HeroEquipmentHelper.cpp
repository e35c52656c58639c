#include "hero/bag/HeroEquipmentHelper.h"

#include "data/DBController.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "engine/format.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Utils.h"
#include "hero/bag/HeroEquipmentController.h"
#include "hero/campaign/Deal.h"
#include "hero/campaign/Holding.h"
#include "hero/data/EquipmentSlot.h"
#include "hero/data/HeroUserEquipmentHelper.h"

namespace Orvane::Game::Lumbrell::Hero::HeroEquipmentHelper {

namespace {

using BaseBlockPropTypeHelper::GetPaperType;

constexpr const char *UpgradeFailed = "升级失败！！！";
constexpr int NoPiece = -1;

// After a refusal the server may know a piece differently, and would refuse it for good.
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

// The ids and levels of all stored pieces.
std::string Inventory() {
    return DBController::DB().Text(
        "SELECT group_concat(id || ':' || lv) FROM (SELECT * FROM HeroEquipment ORDER BY id)");
}

// Stores a piece's next level, and pays for it.
void BookUpgrade(const HeroEquipment &before, const HeroEquipmentData &raised) {
    if (raised.lv <= before.lv) throw BadReply(UpgradeFailed);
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
const Deal<HeroEquipment, HeroEquipmentData> upgradeDeal("upgrade", "hero_equipments/upgrade", BookUpgrade);

// A piece with the gold and the papers that are held, for a reply that names what is held afterwards.
struct PurseTerms {
    HeroEquipment piece;
    Holding gold, papers;
    FIELDS(piece, gold, papers)

    // A piece and the purse as they are now.
    static PurseTerms Of(const HeroEquipment &piece) {
        return {piece, Holding(BlockPropType::MainGold), Holding(GetPaperType(piece.type))};
    }
    // Holds what the server has worked out for taking the piece to another level.
    void Settle(HeroEquipmentValue held, const HeroEquipment &changed, int stamp) const {
        papers.Settle(float(held.paper), float(piece.upg_dp - changed.upg_dp), stamp);
        gold.Settle(float(held.gold), float(piece.upg_gold - changed.upg_gold), stamp);
    }
};

// Stores the level that the purse has paid for, and what is left.
void BookQuickUpgrade(const PurseTerms &terms, const HeroEquipmentUpgradeQuick &reply) {
    if (reply.lv <= terms.piece.lv) throw BadReply("升级数据错误！");
    HeroEquipment raised = Stored(terms.piece);
    raised.lv = reply.lv;
    raised.upg_dp = reply.upg_dp;
    raised.upg_gold = reply.upg_gold;
    raised.hp = float(reply.hp);
    raised.atk = float(reply.atk);
    HeroEquipment::OnUpgrade(raised);
    terms.Settle({reply.gold, reply.dp}, raised, int(reply.now_at));
}
const Deal<PurseTerms, HeroEquipmentUpgradeQuick> quickDeal("quick upgrade", "hero_equipments/one_key_upgrade",
                                                            BookQuickUpgrade);

// Stores a piece at level 1, and the purse with its refund.
void BookDowngrade(const PurseTerms &terms, const DemoteEquipment &reply) {
    if (reply.gold < 0) throw BadReply(BaseHttpHelper::Broken);
    const HeroEquipment plain = Sample(terms.piece.type);
    HeroEquipment piece = Stored(terms.piece);
    piece.lv = 1;
    piece.upg_dp = piece.upg_gold = 0;
    piece.hp = plain.hp;
    piece.atk = plain.atk;
    HeroEquipment::Update(piece);
    terms.Settle({reply.gold, reply.dp}, piece, 0);
}
const Deal<PurseTerms, DemoteEquipment> downgradeDeal("downgrade", "hero_equipments/demote", BookDowngrade);

// A piece that a hero puts on or takes off. A deal of an older save names no hero, and is the chosen one's.
struct WearTerms {
    HeroEquipment piece;
    bool isWorn = false;
    HeroPlayerType hero = HeroUser::HeroPlayerType();
    FIELDS(piece, isWorn, hero)
};

// Changes the slot of a hero who is no longer the chosen one.
void DressOther(const WearTerms &terms) {
    HeroUser hero = HeroUser::GetHeroUser(terms.hero).value();
    for (const EquipmentSlot &slot : EquipmentSlots)
        if (slot.Holds(terms.piece.type)) hero.*slot.wornId = terms.isWorn ? terms.piece.id : NoPiece;
    HeroUser::Update(hero);
}

// Puts a piece into the slot of the hero who asked, or takes it out.
void BookWear(const WearTerms &terms, const BaseModel &) {
    if (terms.hero != HeroUser::HeroPlayerType()) return DressOther(terms);
    HeroEquipment stored = Stored(terms.piece);
    if (terms.isWorn) HeroUserEquipmentHelper::OnEquipmentUse(stored);
    else HeroUserEquipmentHelper::OnEquipmentUnUse(stored);
}
const Deal<WearTerms, BaseModel> wearDeal("wear", "hero_equipments/change_equipment", BookWear);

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
    if (reply.equipment.id < 1) throw BadReply(BaseHttpHelper::Broken);
    for (const HeroEquipment &material : materials) {
        PassOnSlots(material, reply.equipment.id);
        HeroEquipment::Combine_subtract(Stored(material));
    }
    HeroEquipment::AddEquipment(reply.equipment);
    for (const std::vector<Rewardlist> &refund : reply.resources)
        for (const Rewardlist &part : refund) EmpResourceAddHelper::AddItem(part.prop_type, float(part.num));
}
const Deal<std::vector<HeroEquipment>, CombinedBackEquipment> combineDeal("combine", "hero_equipments/compose",
                                                                          BookCombine);

// Asks for a change, unless another still waits: its answer would be about other levels and another purse.
template <class Kind> void AskChange(const Kind &deal, const typename Kind::Request &request) {
    const bool isChanging = upgradeDeal.IsWaiting() || quickDeal.IsWaiting() || downgradeDeal.IsWaiting() ||
                            wearDeal.IsWaiting() || combineDeal.IsWaiting();
    if (isChanging) Deals::TellToWait();
    else deal.Ask(request);
}

}  // namespace

void GetHeroEquipments(std::function<void(bool)> callback) {
    HeroUser::IsUpdatedEquipments = false;
    const auto book = [callback, asked = Inventory()](HeroEquipments &reply) {
        // A list that a change has overtaken would take it back.
        if (Inventory() != asked) return GetHeroEquipments(callback);
        HeroUser::IsUpdatedEquipments = true;
        HeroEquipments::Update(reply);
        HeroEquipmentController::OnPiecesArrived();
        callback(true);
    };
    const auto failed = [callback](const std::string &reason) {
        BaseHttpHelper::error_reason = reason;
        callback(false);
    };
    AskServer<HeroEquipments>(
        {.api = "hero_equipments/get_list", .mode = Asking::Quietly, .book = book, .failed = failed});
}

void EquipmentUpgrade(const HeroEquipment &piece, Done callback) {
    if (AppConfig::IsLocal) {
        BookUpgrade(piece, HeroEquipmentData::GetHeroEquipmentLVData(piece.type, piece.lv + 1).value());
        return callback();
    }
    const HttpFields form =
        Form({{"id", piece.id}, {"upg_gold_num", GeteGoldValue(piece.lv)}, {"upg_dp_num", GeteDpValue(piece.lv)}});
    AskChange(upgradeDeal, {.terms = piece,
                            .fields = WithTotals(form, HeroUser::BaseHpValue(), HeroUser::BaseAtkValue()),
                            .done = [callback](const HeroEquipmentData &) { callback(); },
                            .failed = CatchUp,
                            .broken = UpgradeFailed,
                            .costsGold = true});
}

void EquipmentUpgradeQuick(const HeroEquipment &piece, Done callback) {
    if (AppConfig::IsLocal) return;
    const HttpFields form = Form({{"id", piece.id}});
    AskChange(quickDeal, {.terms = PurseTerms::Of(piece),
                          .fields = WithTotals(form, HeroUser::BaseHpValue(), HeroUser::BaseAtkValue()),
                          .done = [callback](const HeroEquipmentUpgradeQuick &) { callback(); },
                          .failed = CatchUp,
                          .broken = UpgradeFailed,
                          .costsGold = true});
}

void EquipmentChange(Change type, const HeroEquipment &piece, Done callback) {
    const WearTerms terms{piece, type == Change::Wear, HeroUser::HeroPlayerType()};
    if (AppConfig::IsLocal) {
        BookWear(terms, {});
        return callback();
    }
    AskChange(wearDeal, {.terms = terms,
                         .fields = ChangeForm(type, piece),
                         .done = [callback](const BaseModel &) { callback(); },
                         .broken = terms.isWorn ? "装备失败！！！" : "卸下失败！！！"});
}

void ComposeHeroEquipments(const std::vector<HeroEquipment> &models,
                           std::function<void(const CombinedBackEquipment &)> callback) {
    HttpFields fields = Form();
    fields.emplace_back("ids", JoinedIds(models));
    AskChange(combineDeal, {.terms = models, .fields = fields, .done = std::move(callback)});
}

void DemoteEquipments(const HeroEquipment &model, Done callback) {
    AskChange(downgradeDeal, {.terms = PurseTerms::Of(model),
                              .fields = Form({{"id", model.id}}),
                              .done = [callback](const DemoteEquipment &) { callback(); }});
}

HeroEquipmentValue MeansFor(const HeroEquipment &piece) {
    return {ToInt(EmpResource::GoldRealValue()), ToInt(EmpResource::GetResourceNum(GetPaperType(piece.type), 0))};
}

std::string GoldText(const HeroEquipment &piece) {
    return Format("{0}/{1}", Utils::FamatNumber0(EmpResource::GoldRealValue()),
                  Utils::FamatNumber0(float(GeteGoldValue(piece.lv))));
}

std::string PaperText(const HeroEquipment &piece) {
    return Format("{0}/{1}", MeansFor(piece).paper, GeteDpValue(piece.lv));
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
