// The details of an asset.
#pragma once

#include "lucky/ui/cells/ItemViewSymbol.h"
#include "lucky/ui/sheets/StackedSheet.h"

namespace Orvane::Game::Lumbrell::Lucky {

class AssetInfoView : public StackedSheet<AssetInfoView> {
public:
    static constexpr std::string_view Template = "AssetInfoView";

    // Shows the stored asset of a type. Without one the sheet goes at once.
    void Show(PropType propType);

    Ref<ItemViewSymbol> assetInfo;

    MORE_FIELDS(StackedSheet, assetInfo)

private:
    using StackedSheet::Show;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
