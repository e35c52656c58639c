#include "court/ui/tasks/ItemViewTask.h"

#include <string>

#include "court/ui/policy/ItemViewPolicy.h"
#include "data/modes/CourtTypes.h"
#include "data/player/ProcessRecorder.h"
#include "foundation/assets/ResourcesController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewTask, "ZurezaDeru.ItemViewTask");

namespace {

// The width of a line without, and beside, the reward or the bar.
constexpr float WideLine = 626, NarrowLine = 450;
// How far below the middle the bar stands beside a remark.
constexpr float RemarkDepth = 68;

}  // namespace

void ItemViewTask::LoadData(const TaskCard &shown) {
    card = shown;
    object->name = "task " + std::string(EnumName(card.type));
    const Ref<ResourcesController> registry = ResourcesController::Get();
    icon->picture = card.isOn ? registry->sp_statusOn : registry->sp_statusOff;
    im_kind->picture = card.picture;
    tx_name->text = card.name;
    tx_time->text = card.time;
    tx_info->text = card.info;
    tx_lv->text = card.level;
    tx_detail->text = card.detail;
    tx_remark->text = card.remark;
    tx_rewardInfo->text = card.reward;
    rewardObj->SetActive(!card.reward.empty() && !card.isRunning);
    arrowObj->SetActive(card.hasArrow);
    linkObj->SetActive(!card.hasArrow && card.tap);
    progress->SetActive(card.isRunning);
    // A remark is short, so the bar stands beside it and leaves the lines above their width.
    const bool hasRemark = !card.remark.empty();
    const bool isNarrow = !card.reward.empty() || (card.isRunning && !hasRemark);
    progress->at.y = hasRemark ? -RemarkDepth : 0;
    for (const Ref<Text> &line : {tx_info, tx_detail, tx_remark}) {
        line->SetActive(!line->text.empty());
        line->SetWidth(isNarrow ? NarrowLine : WideLine);
        line->SetHeight(line->PreferredHeight());
    }
    if (card.isRunning) PlayAnimator("play", 1);
    else if (card.beckons) PlayAnimator("arrow", 1);
}

void ItemViewTask::OnClick() {
    if (!card.tap) return;
    ProcessRecorder::Clean();
    card.tap();
}

void ItemViewTask::OnProgress() {
    if (card.type == TaskType::Policy) ItemViewPolicy::Advance(card.officerTaskType, progress, tx_progressValue);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
