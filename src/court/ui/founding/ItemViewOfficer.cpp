/*
 * Draws the card of one office and lets the founder pick or unpick it. The picks live in the
 * static list of ChooseOfficerController, and ShowMark reads them back after each change, so a
 * pick refused for want of room leaves the card unmarked.
 */
#include "court/ui/founding/ItemViewOfficer.h"

#include <string>

#include "court/ui/founding/ChooseOfficerController.h"
#include "court/ui/founding/ChooseThingController.h"
#include "empire/records/Labels.h"
#include "empire/records/OfficerHelper.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Choose {

COMPONENT_NAMED(ItemViewOfficer, "Choose.ItemViewOfficer");

namespace {

using enum BlockOfficerType;

constexpr Label<BlockOfficerType> duties[] = {
    {GongChengXiang, "辅助皇帝,总理。"},
    {GongTaiWei, "执掌军政，军委主席。"},
    {GongYuShiDafu, "责监察百官,纪委书记"},
    {QingFengChang, "祭祀礼仪,文化部长。"},
    {QingLangZhongLing, "侍卫统领，国防部长。"},
    {QingTaiPu, "畜牧业,农业部长"},
    {QingYanWei, "负责司法,最高法院院长。"},
    {QingWeiWei, "掌管京城卫戍"},
    {QingDianKe, "外交事务,外交部长。"},
    {QingZongZheng, "皇室事务和宗室事务"},
    {QingShaoFu, "宫廷开销收支"},
    {QingZhiSuNeishi, "税收,财政部长。"},
};

}  // namespace

void ItemViewOfficer::LoadData() {
    ShowMark();
    const std::string duty = LabelOf(duties, subType);
    // An office without words in duties keeps the title, text and portrait it had, though its mark
    // is already shown.
    if (duty.empty()) return;
    tx_title->text = OfficerHelper::GetOfficerInfo(subType).full_name;
    tx_info->text = Replace(Replace(duty, ",", ",\n"), "，", "，\n");
    portrait->Show(subType);
}

void ItemViewOfficer::OnSelected() {
    if (ChooseOfficerController::IsPicked(subType)) ChooseOfficerController::RemoveThing(subType);
    else ChooseOfficerController::AddThing(subType);
    ShowMark();
}

void ItemViewOfficer::ShowMark() {
    const bool isPreset = subType == GongChengXiang && ChooseThingController::isOfficer;
    // Puts the preset chancellor among the picks, where he fills one of the four places; AddThing
    // ignores a repeat. If OnSelected takes him out, this call adds him again straight away, so he
    // can't be unpicked.
    if (isPreset) ChooseOfficerController::AddThing(subType);
    const bool isSelected = ChooseOfficerController::IsPicked(subType);
    selectedObj->SetActive(isSelected);
    const Ref<ChooseOfficerController> dialog = ChooseOfficerController::Current();
    const Ref<Image> background = Get<Image>();
    background->picture = isSelected ? "row_selected" : "row";
    if (isPreset) background->colour = dialog->disable_color;
    else background->colour = isSelected ? dialog->selected_color : dialog->default_color;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Choose
