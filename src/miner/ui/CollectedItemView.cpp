/*
 * Shows treasures as cells of picture and number. Fill rebuilds a container from nothing, making
 * one copy of the prefab for each treasure and letting LoadData fill it.
 */
#include "miner/ui/CollectedItemView.h"

#include "engine/format.h"
#include "miner/player/ItemsController.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(CollectedItemView, "Miner.CollectedItemView");

void CollectedItemView::LoadData(const MinerBag &bag) {
    blockType = bag.type;
    if (icon) icon->picture = ItemsController::GetIcon(bag.type);
    if (tx_num) tx_num->text = Format("{0}", bag.num);
}

void CollectedItemView::Fill(const Ref<Object> &container, const Ref<CollectedItemView> &prefab,
                             const std::vector<MinerBag> &treasures, const Ref<Object> &comfort) {
    if (comfort) comfort->SetActive(treasures.empty());
    BaseDialogController::DestoryChilds(container);
    for (const MinerBag &treasure : treasures) {
        const Ref<CollectedItemView> row = Instantiate(prefab, container);
        // If one copy fails the filling ends, and cells already made stay.
        if (!row) return;
        row->object->SetLocalPosition({});
        row->object->SetLocalScale({1, 1, 1});
        // A copy of an inactive prefab would start out inactive.
        row->SetActive(true);
        row->LoadData(treasure);
    }
}

}  // namespace Orvane::Game::Lumbrell::Miner
