/*
 * Draws the level's task and then a cell for each priced target. The refresh can run again after a
 * purchase, because Fill empties the list before it makes new cells.
 */
#include "lucky/ui/offers/BuyPropView.h"

#include "lucky/records/LuckyLevel.h"
#include "lucky/rules/ParseHelper.h"
#include "lucky/ui/offers/ItemViewPropInfo.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(BuyPropView, "Lucky.BuyPropView");

void BuyPropView::Show() {
    SetActive(true);
    ParseHelper::Display(LuckyLevel::Info(), tf_contentLevelTarget);
    OnRefreshPropTypeInfos();
}

void BuyPropView::OnRefreshPropTypeInfos() { ItemViewPropInfo::Fill(tf_contentProps, false); }

}  // namespace Orvane::Game::Lumbrell::Lucky
