/*
 * Creates rule text tokens and lightning arcs from named templates, and picks the types that
 * filler cells show. It keeps no state besides a constant table, so the calls need no order.
 */
#include "lucky/ui/board/SymbolResController.h"

#include "engine/time.h"
#include "lucky/ui/cells/ItemViewImage.h"
#include "lucky/ui/cells/ItemViewText.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// The numbers are cast to PropType unchecked, so each has to be a value of that enum. A type that
// is not listed here can't appear on a filler cell.
const std::vector<int> PropTypes = {0,    1001, 2001, 2002, 2003, 2004, 2005, 2006, 2023, 2007, 2008, 2020, 2009, 2024,
                                    2021, 2022, 2025, 2019, 2010, 2011, 2012, 2013, 2026, 2014, 2015, 2018, 2029, 2030,
                                    2031, 2032, 2033, 2048, 3121, 3122, 3127, 3123, 3124, 3125, 3126, 3001, 3002, 3003,
                                    3004, 3005, 3006, 3007, 3008, 3009, 4023, 4024, 4025, 4026, 4027, 4028, 4029, 4030,
                                    4031, 4032, 4022, 4014, 5010, 5011, 5012, 5013, 5017, 5014, 5015, 6005, 6007, 6008,
                                    6104, 6114, 6116, 6115, 6103, 6101, 6102, 6109, 6110, 6517, 6516, 6518, 6515};

}  // namespace

Ref<ItemViewText> SymbolResController::GetItemViewText(const Ref<Object> &row) {
    return Make<ItemViewText>("LuckyTextToken", row);
}

// Differs from GetItemViewText only in its template; both return the same class, so callers can
// fill either in the same way.
Ref<ItemViewText> SymbolResController::GetItemViewText2(const Ref<Object> &row) {
    return Make<ItemViewText>("LuckyCompactTextToken", row);
}

Ref<ItemViewImage> SymbolResController::GetItemViewImage(const Ref<Object> &row) {
    return Make<ItemViewImage>("LuckyImageToken", row);
}

// Made without a parent; the caller starts it between two objects, as SymbolCellView::ArcTo does.
Ref<LightningArc> SymbolResController::GetLightningArc() { return Make<LightningArc>("LuckyArc"); }

Ref<LightningArc> SymbolResController::GetLightningArcRemove() { return Make<LightningArc>("LuckyRemoveArc"); }

PropType SymbolResController::GetRandomPropType() { return PropType(Random::Pick(PropTypes)); }

}  // namespace Orvane::Game::Lumbrell::Lucky
