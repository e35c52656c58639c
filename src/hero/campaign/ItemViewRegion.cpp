/*
 * Fills one region of the list and leads from it to the region's map or book. LoadData first gives
 * the book and the hints their locked look and stops there for a locked region; an open one goes
 * on to its book, its levels and the line that names the next level. The taps rely on the region
 * and isbookLocked as loading left them.
 */
#include "hero/campaign/ItemViewRegion.h"

#include "engine/format.h"
#include "foundation/ui/Loading.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/CallIfThere.h"
#include "hero/campaign/HeroLevelBookController.h"
#include "hero/campaign/HeroRegionController.h"
#include "hero/campaign/HeroRegionLevelController.h"
#include "hero/campaign/HeroRegionView.h"
#include "hero/data/HeroWeapon.h"
#include "hero/ui/GuideHandle.h"
#include "hero/ui/HeroGuiderController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(ItemViewRegion, "Hero.ItemViewRegion");

namespace {

constexpr int RegionWithTips = 1, FirstRegionLevels = 3, RegionLevels = 9;
constexpr Colour Greyed{0.5f, 0.5f, 0.5f, 0.5f};

}  // namespace

void ItemViewRegion::LoadData(const HeroRegion &row, int place) {
    region = row;
    index = place;
    object->name = Format("region{0}", index + 1);
    tx_name->text = row.name;
    tx_info->text = "";
    // The picture goes by the place in the list, not by the region's type, so sp_maps must keep
    // the list's order; at() throws for a place beyond its end.
    im_map->picture = HeroRegionController::Get()->sp_maps.at(size_t(index));
    im_map->SetNativeSize();
    im_book->colour = Greyed;
    if (index == RegionWithTips) DisplayTips(false);
    lockedObj->SetActive(row.status < 0);
    enterObj->SetActive(row.status >= 0);
    if (row.status < 0) return;

    DisplayBook();
    size_t slot = 0;
    // Levels fill the strips in the order they come in. There must be a strip for each level, or
    // at() throws.
    for (const HeroLevel &level : HeroLevel::GetHeroRegionLevels(row.region_type)) {
        progresses.at(slot++)->LoadData(level);
        if (index == RegionWithTips && level.lv == HeroRegionView::LevelWithTips) DisplayTips(level.status == 1);
    }
    const auto next = HeroLevel::GetUnlockedRegionLevel(row.region_type);
    if (next) tx_info->text = Format("第{0}章:{1}", next->lv, next->name);
}

void ItemViewRegion::DisplayTips(bool isPassed) {
    obj_tip1->SetActive(!isPassed);
    obj_tip2->SetActive(isPassed);
}

void ItemViewRegion::DisplayBook() {
    // The level that book_unlock_lv names must exist, since value() needs a result.
    const HeroLevel last = HeroLevel::GetLevel(region->book_unlock_lv).value();
    isbookLocked = last.status < 1;
    if (isbookLocked) return;
    im_book->colour = Palette::White;
    // With the level passed, a book below 1 still waits in full colour; from 1 on it shows as
    // taken and the button no longer reacts.
    if (last.book < 1) return;
    im_book->picture = ItemViewRegionProgress::TakenPicture;
    im_book->interactable = false;
}

void ItemViewRegion::OnClick() {
    if (!region || region->status < 0) return Toast::Show("还没有解锁！", 2);
    GuideHandle::SetDone(GuideHandle::isGuide1);
    CallIfThere(HeroGuiderController::Current(), &HeroGuiderController::Disableguiders);
    HeroRegionLevelController::Get()->Show(*region);
    Loading::Hide();
}

void ItemViewRegion::OnClickBook() {
    if (!isbookLocked) return HeroLevelBookController::Get()->Show(*region, {});
    // These numbers serve only the text; the lock itself depends on the level in book_unlock_lv.
    const int levels = region->region_type == RegionType::ShiWaiTaoYuan ? FirstRegionLevels : RegionLevels;
    Toast::Show(Format("完成{0}章{1}可获得秘籍+1", levels, region->name), 2);
}

void ItemViewRegion::DebugInit(int levelId) {
    for (HeroWeapon weapon : HeroWeapon::GetDebugUnlockedWeapons(levelId)) HeroWeapon::UnlockedWeapon(weapon);
}

}  // namespace Orvane::Game::Lumbrell::Hero
