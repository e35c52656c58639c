// An asset in the list of assets.
#pragma once

#include "lucky/rules/LuckyAsset.h"
#include "lucky/ui/cells/PropCell.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ItemViewAsset : public PropCell {
public:
    // Shows an asset with its number and yield; one that is not owned is dimmed.
    void Display(const LuckyAsset &asset);
    // Opens its details.
    void OnClick() const;

    Ref<Text> tx_name, tx_flagValue, tx_progressInfo;
    Ref<Object> flagObj, maskObj;

    MORE_FIELDS(PropCell, tx_name, tx_flagValue, tx_progressInfo, flagObj, maskObj)
    METHODS(OnClick)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
