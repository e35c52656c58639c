/*
 * Draws one policy as a row of a list and decides what a click on it opens. The row holds a copy
 * of the record and reads it again by its kind at each drawing, so the rule dialog's callback only
 * has to call Display. Advance is static and takes its bar and figure as arguments, so it needs no
 * row to work on.
 */
#include "court/ui/policy/ItemViewPolicy.h"

#include <optional>
#include <string_view>
#include <vector>

#include "court/ui/desk/TaxController.h"
#include "court/ui/kit/Stats.h"
#include "court/ui/policy/PolicyRuleController.h"
#include "empire/army/DefenceGate.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/records/BaseTask.h"
#include "empire/records/OfficerHelper.h"
#include "engine/format.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/CallIfThere.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewPolicy, "ZurezaDeru.ItemViewPolicy");

namespace {

// Why a policy cannot be carried out once more; empty when it can.
std::string Refusal(const HallTaskPolicy &policy) {
    const auto level = size_t(policy.lv);
    if (policy.officer_task_type == OfficerTaskType::PolicyPowerGate)
        return level >= DefenceGate::GetGates().size() ? "当前已满级" : "";
    if (policy.officer_task_type != OfficerTaskType::PolicyPowerWeapon) return "";
    const std::vector<DefenceWeapon> weapons = DefenceWeapon::GetWeapons();
    // The level is also the index of the next weapon, so this check must come before the access
    // below. With five weapons, level 2 looks at weapons[2], the third one, and level 5 is full.
    if (level >= weapons.size()) return "当前已满级";
    // Zero counts as locked here; only a negative value lets the upgrade through.
    return weapons[level].locked >= 0 ? "等级不足,请提升等级后再去升级武器" : "";
}

}  // namespace

std::string PictureOfPolicy(OfficerTaskType kind) {
    // The hundreds of a policy's number tell its field.
    constexpr std::string_view Pictures[] = {"hall_icon_policy", "hall_icon_tax", "sp_popul",         "sp_map",
                                             "sp_food",          "desk_shield",   "hall_icon_ledger", "hall_icon_arms",
                                             "sp_bookArt",       "hall_icon_loan"};
    // Whole division: 305 gives 3 and so "sp_map". Numbers from 1000 up fall back to the first
    // picture.
    const auto field = size_t(kind) / 100;
    return std::string(Pictures[field < std::size(Pictures) ? field : 0]);
}

void ItemViewPolicy::Advance(OfficerTaskType kind, const Ref<Slider> &bar, const Ref<Text> &figure) {
    std::optional<HallTaskPolicy> row = HallTaskPolicy::GetPolicy(kind);
    // A policy without a record, or one past UnderWay, is not advanced.
    if (!row || row->status > BaseTask::UnderWay) return bar->SetActive(false);
    HallTaskPolicy::OnProgress(*row);
    Stats::ShowBar(bar, figure, row->prog_value, "{0:N2}%");
}

void ItemViewPolicy::LoadData(const HallTaskPolicy &row) {
    policy = row;
    Display();
}

void ItemViewPolicy::Display() {
    // If the record cannot be found, the row goes on with the copy it has.
    policy = HallTaskPolicy::GetPolicy(policy.officer_task_type).value_or(policy);
    const Ref<ResourcesController> registry = ResourcesController::Get();
    icon->picture = policy.status >= BaseTask::UnderWay ? registry->sp_statusOn : registry->sp_statusOff;
    im_field->picture = PictureOfPolicy(policy.officer_task_type);
    tx_name->text = policy.name;
    tx_info->text = policy.note;
    tx_personCharge->text = Format("责任人：{0}/{1}", OfficerHelper::GetOfficerFullName(policy.officer_type_req),
                                   OfficerHelper::GetOfficerFullName(policy.officer_type_opt));
    tx_time->text = TimeHelper::ToDateTime(policy.created_at);
    tx_lv->text = policy.lv > 0 ? Format("级别:{0}", policy.lv) : "";
    lockedObj->SetActive(policy.locked == 1);
    // A locked row starts no clip, so its run is not advanced from here.
    if (policy.locked == 1) return;
    progress->SetActive(policy.status == BaseTask::UnderWay);
    if (policy.status == BaseTask::UnderWay) PlayAnimator("play", 1);
}

void ItemViewPolicy::OnClick() {
    if (policy.locked == 1) return;
    // Asked before any dialog opens, so a full level or a locked weapon ends in a message.
    if (const std::string refusal = Refusal(policy); !refusal.empty()) return Toast::Show(refusal, 2);
    if (policy.officer_task_type == OfficerTaskType::PolicyTaxIncreaseIncome) return TaxController::Get()->Show();
    // The row may be gone when the dialog answers, hence the guarded call. The answer's value is
    // not used.
    PolicyRuleController::Get()->Show(policy.officer_task_type,
                                      [self = Ref(this)](bool) { CallIfThere(self, &ItemViewPolicy::Display); });
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
