// A region in the main screen's list: its picture, its levels with their keys, and its book.
#pragma once

#include <optional>
#include <vector>

#include "hero/campaign/ItemViewRegionProgress.h"
#include "hero/data/HeroRegion.h"

namespace Orvane::Game::Lumbrell::Hero {

class ItemViewRegion : public BaseItemView {
public:
    // Shows a region at its place in the list.
    void LoadData(const HeroRegion &row, int place);
    // Opens the region's map.
    void OnClick();
    // Offers the book, or says how it is earned.
    void OnClickBook();
    // For developers: unlocks every weapon that the levels up to this one bring.
    static void DebugInit(int levelId);

    std::optional<HeroRegion> region;
    Ref<Text> tx_name, tx_info;
    Ref<Button> im_book;
    Ref<Image> im_map;
    Ref<Object> lockedObj, enterObj, obj_tip1, obj_tip2;
    std::vector<Ref<ItemViewRegionProgress>> progresses;
    bool isbookLocked = true;

    MORE_FIELDS(BaseItemView, tx_name, tx_info, im_book, im_map, lockedObj, enterObj, obj_tip1, obj_tip2, progresses)
    METHODS(OnClick, OnClickBook)

private:
    // Shows the book as locked, waiting or taken.
    void DisplayBook();
    // Shows the hint before or after the level that it is about.
    void DisplayTips(bool isPassed);
};

}  // namespace Orvane::Game::Lumbrell::Hero
