/*
 * Checks after each spin that nothing booked was left undone and that the board agrees with the
 * owned symbols. During the spin NoteDeal remembers the dealt symbols and NoteRefusal records
 * refused removal gold. Close then adds what it finds in the queues and cells, hands over all
 * findings and clears both lists. NoteDeal has to run between the stop of the reels and Close, or
 * lost cells go unnoticed.
 */
#include "lucky/players/Audit.h"

#include "engine/format.h"
#include "lucky/board/GameController.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/SymbolController.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/effects/SymbolEffectController.h"
#include "lucky/records/Amounts.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Kind = PropSymbolOrderType;

// The actions that change what is owned, by their names in a finding.
const std::map<Kind, std::string> actions = {{Kind::MaybeBecomeAnotherSymbol, "change"},
                                             {Kind::ExecAddOrder, "addition"},
                                             {Kind::ExecBecomeOrder, "removal reward"},
                                             {Kind::ExecRemoveOrder, "removal"}};

// Whether a list has a record that is worth something.
bool HasGold(const std::vector<EnhanceData> &datas) {
    return std::ranges::any_of(datas, [](const EnhanceData &data) { return data.value != 0; });
}

}  // namespace

void Audit::NoteDeal() {
    // May be called on every frame: it waits for the reels, and once a deal is noted it leaves it
    // alone until Close. Later changes to the board therefore do not alter what was dealt.
    if (!dealt.empty() || SymbolEffectController::AreReelsRolling()) return;
    for (const Cell &cell : SymbolMapHelper::GetNotEmpty()) dealt.push_back(cell->propSymbol);
}

void Audit::NoteRefusal(const BlockSymbol &cell, const EnhanceData &data) {
    // Between spins only a token removes, and that brings no reward.
    if (!GameController::IsSpinning()) return;
    // A removed cell's own reward has no master.
    const bool isForOwnRemoval = cell.isSignRemoved && !data.master;
    // The gold for a victim names this cell as master and as the killer of the slave. The slave is
    // read last, after the type and the master have matched.
    const bool isForVictim = data.enhanceType == EnhanceType::FromSymbolToSymbol && data.master == &cell &&
                             data.slave->killer == data.master;
    if (isForOwnRemoval || isForVictim) findings.push_back(cell.propSymbol->name + " was refused a removal's gold");
}

Audit::Findings Audit::Close() {
    // Both checks append to the same list as the refusals, so Close reports them together.
    CheckQueues();
    CheckOwned();
    dealt.clear();
    return std::exchange(findings, {});
}

void Audit::CheckQueues() {
    // The name is read before any test, so every cell needs a propSymbol, even one with nothing to
    // report.
    for (const Cell &cell : SymbolMapHelper::Lists()) {
        const std::string &name = cell->propSymbol->name;
        for (const ExtraData &extra : cell->extraDatas)
            if (actions.contains(extra.orderType))
                findings.push_back(Format("{0} has a queued {1} left", name, actions.at(extra.orderType)));
        // Records of value zero may stay, as they would pay nothing.
        if (HasGold(cell->enhanceDatas)) findings.push_back(name + " has unpaid gold left");
    }
    for (const Ref<BlockItem> &item : ItemController::BlockItems())
        if (HasGold(item->enhanceDatas)) findings.push_back(item->propItem->name + " has unpaid gold left");
}

void Audit::CheckOwned() {
    const SymbolController::Symbols &owned = SymbolController::originalSelectedProps;
    for (const Cell &cell : SymbolMapHelper::GetNotEmpty()) {
        const BlockSymbol::Symbol &symbol = cell->propSymbol;
        if (!Holds(owned, symbol)) findings.push_back(symbol->name + " is on the board but not owned");
        // A lookup that leads to a different cell means that the symbol stands in both.
        if (SymbolMapHelper::CellOf(symbol) != cell) findings.push_back(symbol->name + " is in two cells");
    }
    // A dealt symbol that is no longer owned was removed and may be off the board. One that is
    // still owned must have a cell.
    for (const BlockSymbol::Symbol &symbol : dealt)
        if (Holds(owned, symbol) && !SymbolMapHelper::CellOf(symbol))
            findings.push_back(symbol->name + " is owned but has lost its cell");
}

}  // namespace Orvane::Game::Lumbrell::Lucky
