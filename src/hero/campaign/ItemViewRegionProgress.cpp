/*
 * Shows one level as a piece of its region's bar and offers its key. LoadData reduces status and
 * lock to one of three values, by which SetValue sizes and paints the piece. A tap goes by the
 * same stored level.
 */
#include "hero/campaign/ItemViewRegionProgress.h"

#include "foundation/ui/Toast.h"
#include "foundation/util/CallIfThere.h"
#include "hero/campaign/HeroLevelKeyController.h"
#include "hero/campaign/HeroRegionController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(ItemViewRegionProgress, "Hero.ItemViewRegionProgress");

namespace {

// Pixels beside the bar, on both sides together.
constexpr float Margins = 4;

}  // namespace

void ItemViewRegionProgress::LoadData(const HeroLevel &row) {
    level = row;
    object->name = "key" + std::to_string(row.lv);
    SetActive(true);
    if (row.status < 1) {
        im_key->picture = DisabledPicture;
        // A level with status 0 is the one to play if locked is 0, and shows as Locked if locked
        // is 1.
        return SetValue(row.locked > 0 ? Locked : ToPlay);
    }
    im_key->picture = row.key < 1 ? KeyPicture : TakenPicture;
    SetValue(Passed);
}

void ItemViewRegionProgress::SetValue(Value value) {
    // The piece takes its width from the picture that will be seen: 60 pixels of picture make it
    // 64 wide.
    GetRect()->SetWidth((value == ToPlay ? im_progressStatus : im_progress)->Width() + Margins);
    im_progress->picture = value == Passed ? sp_progress : sp_progressDisable;
    tx_lvStatus->text = value == ToPlay ? level->name : "";
    im_progressStatus->SetActive(value == ToPlay);
}

void ItemViewRegionProgress::OnClickKey() {
    if (!level || level->status < 1) return Toast::Show("未解锁关卡！", 2);
    if (level->key > 0) return Toast::Show("已领取！", 2);
    // A late answer may find another list than this one.
    HeroLevelKeyController::Get()->Show(
        *level, [](bool) { CallIfThere(HeroRegionController::Get(), &HeroRegionController::GetData); });
}

}  // namespace Orvane::Game::Lumbrell::Hero
