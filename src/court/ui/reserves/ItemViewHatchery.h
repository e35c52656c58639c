// A nest of the hatchery: empty, with an egg to set, breeding, or ripe.
#pragma once

#include <optional>
#include <vector>

#include "data/modes/EmpHatchery.h"
#include "data/purse/BlockPropType.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewHatchery : public BaseItemView {
public:
    // The animals that an egg can hatch into.
    static const std::vector<BlockPropType> PropTypes;

    // Shows a nest; an empty one takes an egg while the hatchery has any left.
    void LoadData(int place, std::optional<EmpHatchery> hatchery);
    // Sets its egg to hatch.
    void OnEgg();
    // Collects its gold.
    void OnGold();
    // Pays the nest's price from the purse of the defence.
    void OnUpgrade();

    float price = 0;
    Ref<Text> tx_title, tx_num, tx_progress;
    Ref<Image> im_animal;
    Ref<Slider> progress;
    Ref<Object> eggObj, goldObj;

    MORE_FIELDS(BaseItemView, price, tx_title, tx_num, tx_progress, im_animal, progress, eggObj, goldObj)
    METHODS(OnEgg, OnGold, OnUpgrade)

private:
    // Shows the animal and how far it is, or the gold. Each drawing draws the hatching time anew.
    void ShowBreeding(const EmpHatchery &hatchery);
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
