// All that the rules want of the screen around the cells. The HUD is one such view, a scripted player another.
// Nothing here may change the game or make it wait, except by holding a dialog open.
#pragma once

#include <functional>
#include <map>
#include <string>

#include "lucky/board/PopDialogType.h"
#include "lucky/board/ViewSlot.h"

namespace Orvane::Game::Lumbrell::Lucky {

class BlockItem;
class BlockSymbol;
struct EnhanceData;

class BoardView {
public:
    virtual ~BoardView() = default;

    // ---- Dialogs
    // Opens the dialog of a request and gives its object, or nothing when there was nothing to show.
    using Opener = std::function<Ref<Object>(const PopDialogTypeEx &)>;
    // The table of the pop-up queue. A request without a row is dropped.
    std::map<PopDialogType, Opener> dialogs;
    // How many dialogs are open; the queue waits for 0.
    virtual int PopsCount() const { return 0; }
    // Opens the swap dialog and gives its object; the spin waits until that is destroyed.
    virtual Ref<Object> ShowExchange() { return {}; }
    // Two cells have swapped their symbols: the dialog is to close.
    virtual void Exchanged(BlockSymbol & /*first*/, BlockSymbol & /*second*/) {}
    // A cell with a symbol was tapped outside a swap.
    virtual void ShowSymbolInfo(BlockSymbol &) {}
    // An item cell was tapped: an item, the cell for "more", or the remove token.
    virtual void ShowItemInfo(BlockItem &) {}

    // ---- The HUD. Purse, spins, tokens and GameController::CanSpin are read, not reported.
    // The level or its target counts have changed.
    virtual void LevelInfo() {}
    // A spin begins.
    virtual void SpinStarted() {}
    // What the assets yield in a spin; below 1 their panel is hidden.
    virtual void ShowAssetGold(int /*gold*/) {}
    // A line for the debug log.
    virtual void DebugInfo(const std::string &) {}
    // A cell has refused gold that came after its own was counted.
    virtual void GoldRefused(const BlockSymbol &, const EnhanceData &) {}

    // ---- Flights, timed by DisplayController
    // Coins (MoneyCoin) or tokens leave a place of the world: the first piece shows the amount and waits there for
    // DisplayController::LabelSeconds, then `pieces` of them fly to their counter, PieceSeconds apart.
    virtual void Fly(PropType, Vec3 /*from*/, int /*amount*/, int /*pieces*/) {}
    // The panel with the gold or the tokens that have just arrived.
    virtual void ShowPending(PropType, int /*amount*/) {}
    // Hides that panel.
    virtual void HidePending(PropType) {}
    // The spin's gold has gone into the purse.
    virtual void Banked() {}

    // ---- Items
    // A new item cell with its view, or nothing for a cell without one.
    virtual Ref<BlockItem> MakeItemCell(PropType) { return {}; }
};

// The view of the scene: boardView.Attach(this) in its Created.
inline ViewSlot<BoardView> boardView;

}  // namespace Orvane::Game::Lumbrell::Lucky
