/*
 * Maps the kinds of heroes, upgrades and drops to the names of their pictures and templates, and
 * makes new objects from those templates. The lookups are tables written into the functions, so
 * nothing is stored between calls, and a kind that is not listed gives an empty name or, for
 * heroes, the default look. One path has chance in it: a drop is made only after the talent of its
 * kind has been asked.
 */
#include "hero/battle/HeroResController.h"

#include <map>

#include "foundation/assets/BlockFormationFrame.h"
#include "hero/battle/BasePlayer.h"
#include "hero/battle/BlockDroppedBox.h"
#include "hero/battle/BlockDroppedBoxItem.h"
#include "hero/data/HeroDevelopmentMaster.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

// A hero's template and portrait.
struct Look {
    std::string figure, portrait;
};

// Looks a hero up.
Look LookOf(HeroPlayerType type) {
    // Figure and portrait are chosen together here, so a new hero needs one line for the
    // battlefield, the other screens and the portrait alike.
    if (type == HeroPlayerType::LvBu) return {"PlayerLvbu", "sp_heroLB"};
    if (type == HeroPlayerType::CaoCao) return {"PlayerCaocao", "sp_heroCC"};
    return {"PlayerGuanyu", "sp_heroGY"};
}

// The picture that a table has for a kind, or none.
template <class Kind> std::string PictureOf(Kind kind, const std::map<Kind, const char *> &pictures) {
    // The kind's type is deduced from the first argument alone, which lets callers write the table
    // as a bare braced list. The test comes first because at() throws for a kind that is not
    // there.
    return pictures.contains(kind) ? pictures.at(kind) : "";
}

// Rolls the drop talent of a kind.
bool IsDropped(HeroBlockSubType kind) {
    // Equipment and papers are rolled under their general kinds, not under the Atk and Hp kinds
    // that have pictures. Any kind not listed, such as DroppedMagnet, counts as not dropped.
    switch (kind) {
    case HeroBlockSubType::DroppedChicken: return HeroDevelopmentMaster::IsDropChicken();
    case HeroBlockSubType::DroppedGold: return HeroDevelopmentMaster::IsDropGold();
    case HeroBlockSubType::DroppedEquipment: return HeroDevelopmentMaster::IsDropEquipment();
    case HeroBlockSubType::DroppedDrawingPaper: return HeroDevelopmentMaster::IsDropDp();
    default: return false;
    }
}

}  // namespace

Ref<BasePlayer> HeroResController::GetHero(HeroPlayerType type, const Ref<Object> &parent) {
    return Make<BasePlayer>(LookOf(type).figure, parent);
}

Ref<Object> HeroResController::GetHeroExtra(HeroPlayerType type, const Ref<Object> &parent) {
    // The second template is found by its suffix: "PlayerLvbu" becomes "PlayerLvbuExtra", so both
    // must be renamed together.
    return Instantiate(LookOf(type).figure + "Extra", parent);
}

std::string HeroResController::GetHeroSprite(HeroPlayerType type) { return LookOf(type).portrait; }

std::string HeroResController::GetUpgradeSprite(HeroUpgradeType type) {
    using enum HeroUpgradeType;
    return PictureOf(type, {{HP, "sp_hp"},
                            {DEF, "sp_def"},
                            {ATK, "sp_atk"},
                            {RCVR, "sp_rcvr"},
                            {SPD, "sp_spd"},
                            {CRIT, "sp_crit"},
                            {BN, "sp_bn"},
                            {BP, "sp_bp"},
                            {BS, "sp_bs"},
                            {TD, "sp_td"},
                            {RE, "sp_re"},
                            {AR, "sp_ar"},
                            {CDR, "sp_cdr"},
                            {PUS, "sp_pus"},
                            {EXP, "sp_exp"},
                            {GDC, "sp_gdc"}});
}

std::string HeroResController::GetDevelopmentSprite(HeroUpgradeType type, int enable) {
    using enum HeroUpgradeType;
    // These pictures come in pairs, and each name here needs a second picture with "Disable" at
    // its end.
    const std::string step = PictureOf(type, {{Empty, "sp_devItemBg"},
                                              {ItemBg, "sp_devItemBg"},
                                              {LvBg, "devLvBg"},
                                              {HP, "sp_devHp"},
                                              {DEF, "sp_devDef"},
                                              {ATK, "sp_devAtk"},
                                              {RCVR, "sp_devRec"}});
    // For HP, an `enable` of 0 gives "sp_devHpDisable" and 1 gives "sp_devHp".
    if (!step.empty()) return enable < 1 ? step + "Disable" : step;
    // The signs have no grey form, so `enable` plays no part from here on.
    return PictureOf(
        type,
        {{Upable, "sp_statusUpAble"}, {Equippable, "sp_statusEquippable"}, {CombineAble, "sp_statusCombineAble"}});
}

std::string HeroResController::GetDroppedSprite(HeroBlockSubType kind) {
    using enum HeroBlockSubType;
    // Both ice kinds share one picture, so the picture does not tell them apart.
    return PictureOf(kind, {{DroppedChicken, "sp_droppedChicken"},
                            {DroppedGold, "sp_droppedGold"},
                            {DroppedMagnet, "sp_droppedScroll"},
                            {DroppedBomb, "sp_droppedBomb"},
                            {DroppedIceFrozenCircle, "sp_droppedIceFrozen"},
                            {DroppedIceFrozen, "sp_droppedIceFrozen"},
                            {DroppedEquipmentAtk, "sp_droppedEquipmentAtk"},
                            {DroppedEquipmentHp, "sp_droppedEquipmentHp"},
                            {DroppedDrawingPaperAtk, "sp_droppedDrawingPaperAtk"},
                            {DroppedDrawingPaperHp, "sp_droppedDrawingPaperHp"}});
}

Ref<BlockDroppedBoxItem> HeroResController::CleanCheckDropped(HeroBlockSubType kind) {
    // Null when the roll is lost, so callers must test the result. The kind serves only for the
    // roll and is not passed to the new item.
    return IsDropped(kind) ? GetBlockDroppedBoxItem() : nullptr;
}

Ref<BlockDroppedBoxItem> HeroResController::GetBlockDroppedBoxItem() {
    return Make<BlockDroppedBoxItem>("HeroDroppedBoxItem");
}

Ref<BlockDroppedBox> HeroResController::GetBlockMagicBox() { return Make<BlockDroppedBox>("HeroDroppedBox"); }

Ref<BlockFrame> HeroResController::GetFrameMat(BlockFormationMaterialType materialType) {
    return BlockFormationFrame::GetFrameMat(materialType);
}

Ref<BlockFormationFrame> HeroResController::GetFrame() { return Make<BlockFormationFrame>("BlockFormationFrame"); }

}  // namespace Orvane::Game::Lumbrell::Hero
