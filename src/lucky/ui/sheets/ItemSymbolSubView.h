// The details of what a picture in a rule text or a list stands for.
#pragma once

#include "lucky/ui/cells/ItemViewSymbol.h"
#include "lucky/ui/sheets/StackedSheet.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ItemSymbolSubView : public StackedSheet<ItemSymbolSubView> {
public:
    static constexpr std::string_view Template = "ItemSymbolSubView";

    // Shows the level's record of a type, or an asset. Without one the sheet goes at once.
    void Show(PropType propType);

    Ref<ItemViewSymbol> symbol;

    MORE_FIELDS(StackedSheet, symbol)

private:
    using StackedSheet::Show;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
