/*
 * Makes a small cell for each choice of the offer and returns the height that the filled list
 * takes up.
 */
#include "lucky/ui/offers/SelectManySymbolView.h"

#include "lucky/ui/ResController.h"
#include "lucky/ui/cells/ItemViewSymbolSmall.h"
#include "lucky/ui/offers/SelectItemSymbolController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(SelectManySymbolView, "Lucky.SelectManySymbolView");

float SelectManySymbolView::ShowChoices() {
    for (const auto &choice : offer.choices) {
        const auto cell = Make<ItemViewSymbolSmall>("LuckySmallCard", tf_content);
        // SelectSymbolView gives its cards the same name; keep the two alike.
        cell->object->name = "card";
        cell->Display(ResController::InfoOf(*choice));
    }
    // The layout has to run now, or the height read next would not yet count the new cells.
    ArrangeNow(tf_content->GetRect());
    return tf_content->GetRect()->Height();
}

void SelectManySymbolView::OnSkip() { SelectItemSymbolController::Close(); }

}  // namespace Orvane::Game::Lumbrell::Lucky
