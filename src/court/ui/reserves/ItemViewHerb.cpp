/*
 * Draws a medicine with its recipe and makes one on request. Display rebuilds dicMats through
 * ShowMaterial, and OnProduction uses that same map for the check and for the payment, so the cell
 * must have been drawn before its button works.
 */
#include "court/ui/reserves/ItemViewHerb.h"

#include <algorithm>
#include <utility>

#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "engine/format.h"
#include "foundation/assets/IconResController.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewHerb, "ZurezaDeru.ItemViewHerb");

namespace {

// Whether the empire holds too little of a material.
bool IsShort(const std::pair<const BlockPropType, int> &material) {
    // Holding exactly the needed count is enough.
    return EmpResource::GetResourceNum(material.first, 0) < float(material.second);
}

}  // namespace

void ItemViewHerb::LoadData(const EmpHerb &row) {
    herb = row;
    Display(false);
}

void ItemViewHerb::Display(bool isRefresh) {
    if (isRefresh) herb = EmpHerb::GetHerb(herb.type).value();
    icon->picture = IconResController::GetIcon(herb.type);
    tx_title->text = herb.name;
    // The first two characters of the name stand one above the other.
    tx_shortName->text = Utf8::Cut(herb.name, 0, 1) + "\n" + Utf8::Cut(herb.name, 1, 1);
    tx_note->text = Format("({0})", herb.note);
    tx_num->text = Format("{0}", herb.num);
    // Materials left from an earlier row would otherwise still be demanded by OnProduction.
    dicMats.clear();
    size_t slot = 0;
    for (const std::string &text : {herb.mat1, herb.mat2, herb.mat3, herb.mat4, herb.mat5}) ShowMaterial(slot++, text);
}

void ItemViewHerb::ShowMaterial(size_t slot, const std::string &text) {
    const std::vector<int> numbers = Utils::BuildListFromString<int>(text, ",");
    // "6,0" shows in the first slot but not in the others, and a text with fewer than two numbers
    // shows in none. A hidden slot adds nothing to dicMats, so it is neither checked nor charged.
    const bool isShown = numbers.size() >= 2 && numbers[1] >= (slot == 0 ? 0 : 1);
    const Ref<Object> &view = slots.at(slot);
    view->SetActive(isShown);
    if (!isShown) return;
    const auto &material = *dicMats.insert_or_assign(BlockPropType(numbers[0]), numbers[1]).first;
    view->Child("icon")->Get<Image>()->picture = IconResController::GetIcon(material.first);
    view->Child("count")->Get<Text>()->text = Format("X{0}", material.second);
    view->Child("lack")->SetActive(IsShort(material));
}

void ItemViewHerb::OnProduction() {
    // One short material stops the whole production before anything is spent.
    if (std::ranges::any_of(dicMats, IsShort)) return Toast::Show("材料不足，先去采矿场采集材料！", 2);
    EmpHerb::OnProduction(herb.type, dicMats);
    EmpResourceAddHelper::AddItem(herb.type, 1);
    EmpResourceAddHelper::CheckTask();
    // The recipes share materials.
    for (const Ref<ItemViewHerb> &cell : object->Parent()->GetAllBelow<ItemViewHerb>()) cell->Display(true);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
