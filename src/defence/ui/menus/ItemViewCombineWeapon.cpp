/*
 * Shows a weapon's recipe in a cell and produces the weapon on request. LoadData reads up to four
 * materials into dicMats, which IsMaterial then compares with the player's purse and OnProduction
 * hands on as the price. Producing changes that purse, so all cells of the list are loaded again.
 */
#include "defence/ui/menus/ItemViewCombineWeapon.h"

#include <algorithm>
#include <optional>

#include "data/purse/EmpResource.h"
#include "engine/format.h"
#include "foundation/assets/IconResController.h"
#include "foundation/ui/ToastEx.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewCombineWeapon, "Defence.ItemViewCombineWeapon");

namespace {

// Whether the player holds so many of a kind.
bool Holds(BlockPropType kind, int count) {
    const std::optional<EmpResource> held = EmpResource::Get(kind);
    return held && held->num >= float(count);
}

}  // namespace

void ItemViewCombineWeapon::LoadData(const DefenceWeapon &row) {
    weapon = row;
    ShowKind(weapon.type, weapon.name);
    info->text = weapon.note;
    num->text = Format("{0}", weapon.num);
    // Cells are loaded repeatedly, and materials of an earlier row must not count.
    dicMats.clear();
    size_t slot = 0;
    for (const std::string &material : {weapon.mat1, weapon.mat2, weapon.mat3, weapon.mat4})
        ShowMaterial(slot++, material);

    // Here 1 means that the weapon may be produced; any other value shows 已有工坊.
    isLevelPermissions = weapon.locked == 1;
    lockedObjs->SetActive(!isLevelPermissions || !IsMaterial());
    if (isLevelPermissions) tx_production->text = IsMaterial() ? "加工生产" : "原料不足";
    else tx_production->text = "已有工坊";
}

void ItemViewCombineWeapon::ShowMaterial(size_t slot, const std::string &text) {
    const std::vector<std::string> parts = Split(text, ",");
    // A text such as "12,3" asks for 3 of kind 12. Without a comma the count is -1, which hides
    // the slot.
    const int count = parts.size() < 2 ? -1 : Utils::ValueToInt(parts[1]);
    const Ref<Object> view = itemsObj.at(slot);
    // The first slot may show a count of 0, the others need at least 1. A hidden slot returns
    // before it reaches dicMats, so it never blocks production.
    view->SetActive(count >= (slot == 0 ? 0 : 1));
    if (!view->IsActiveSelf()) return;
    const auto kind = BlockPropType(Utils::ValueToInt(parts[0]));
    dicMats[kind] = count;
    view->GetBelow<Image>()->picture = IconResController::GetIcon(kind);
    view->GetBelow<Text>()->text = Format("X{0}", count);
    view->GetBelow<Text>()->colour = Holds(kind, count) ? Palette::Ink : Palette::Vermilion;
}

bool ItemViewCombineWeapon::IsMaterial() const {
    // True for a recipe without materials, as there is nothing to lack.
    return std::ranges::all_of(dicMats, [](const auto &material) { return Holds(material.first, material.second); });
}

void ItemViewCombineWeapon::OnProduction() {
    // Checked again on the tap, since the purse may have changed after the cell was drawn.
    if (!isLevelPermissions || !IsMaterial()) return ToastEx::Show("不满足合成条件！", 2);
    DefenceWeapon::OnProduction(subType, dicMats);
    // Fetches the row anew, because the loop below draws each cell, this one included, from its
    // stored row.
    weapon = DefenceWeapon::GetWeapon(subType).value();
    // The cells beside it need the same materials.
    for (const auto &cell : object->Parent()->GetAllBelow<ItemViewCombineWeapon>()) cell->LoadData(cell->weapon);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
