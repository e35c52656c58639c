// One cell of a reel: the symbol that it holds, what the passes have left on it, and what it does about that.
// BlockSymbol.cpp binds and shows symbols, BlockSymbolAction.cpp adds, changes and removes them, and
// BlockSymbolEarning.cpp works out the gold and plays the effects.
#pragma once

#include <limits>
#include <memory>
#include <string_view>
#include <vector>

#include "lucky/board/CellView.h"
#include "lucky/board/EffectRecords.h"
#include "lucky/board/ViewSlot.h"
#include "lucky/rules/LuckyPropSymbol.h"

namespace Orvane::Game::Lumbrell::Lucky {

class BlockSymbol : public Component {
public:
    using Symbol = std::shared_ptr<LuckyPropSymbol>;
    static constexpr int NoFloor = -std::numeric_limits<int>::max();
    // How long a removal and a change are shown before the cell shows what follows.
    static constexpr float RemoveSeconds = 1, ChangeSeconds = 1;

    // ---- Its symbol
    // Whether it holds a symbol.
    bool HasSymbol() const { return propType >= PropType::SymbolUnify; }
    // Whether it is the cell above the board, which only shows pictures.
    bool IsFiller() const { return index < 1; }
    // Takes a symbol, from the deal when none is given. A cell that has one keeps it, unless `isReset`.
    void SetData(Symbol symbol = nullptr, bool isReset = false);
    // Takes over the values of its symbol.
    void ResetData();
    // Takes a symbol from the deal if it has none, and shows it.
    void OnStart();
    // Forgets the last spin and becomes empty.
    void Reset();
    // Draws the picture; a die rolls a face for that.
    void Display();
    // Draws the badges.
    void DisplayFlag();
    // Draws both.
    void Refresh();
    // Fires a trigger of the view; after "remove" and "bacome" no other until the next reset.
    void PlayAnim(std::string_view trigger = "play", float speed = 1);
    // A tap: details of the symbol, or a step of the swap.
    void OnClick();

    // ---- What the passes leave on it
    // Prepares protection, arrows, dice and slips.
    void PreProccess();
    // Takes gold or a factor.
    void AddEnhanceData(const EnhanceData &data);
    // Whether it has gold from an order of this kind.
    bool GetEnhanceDataOrderType(PropSymbolOrderType orderType) const;
    // Queues an action.
    void AddExtraDatas(const ExtraData &extra);
    // Queues symbols for empty cells.
    void BeAdded(PropType type, int num = 1, const std::shared_ptr<PropInfo> &propInfo = nullptr);
    // Queues its change into another symbol, with num - 1 more of those for empty cells.
    void BecomeAnotherSymbol(PropType type, int num = 1);
    // Marks its symbol for removal; the main role is never marked.
    void AddRemoveOrder(const Cell &remover,
                        PropSymbolOrderType orderType = PropSymbolOrderType::SelfRemoveImmediately);
    // Removes its symbol from the owned ones, with all rewards, unless it is protected. The picture goes later.
    void ExecRemoveOrder(PropType fromType = PropType::Empty);
    // Whether nothing protects its symbol.
    bool IsCanBeRemoved() const;

    // ---- Gold and effects
    // Its gold of this spin; with `isEarningsGold` that counts for the symbol's total.
    EarningData CheckEarning(bool isEarningsGold = false);
    // Whether the passes have left anything on it.
    bool IsPlayEffects() const { return !enhanceDatas.empty() || !extraDatas.empty(); }
    // Whether new symbols in these cells have touched it.
    bool CheckIsEffects(const Cells &newCells);
    // Sends its gold off and carries out its actions. True when there is something to look at.
    bool PlayEffects(int gold);
    // Shows the removal, and empties the cell a second later.
    void Removing();
    // Puts a new symbol in the place of its own.
    void ChangeProp(PropType changePropType);
    // Puts a new symbol into the empty cell, and gives it.
    Symbol AddProp(PropType newPropType, const std::shared_ptr<PropInfo> &propInfo = nullptr);
    // What the birth of its symbol brings or costs; once for each symbol.
    int OnBorn();

    ViewSlot<CellView> view;
    // Its place in the reel, 0 for the filler, and on the board. The reel sets them.
    int index = 0, x = 0, y = 0;
    PropType propType = PropType::SymbolEmpty;
    // The face that a die shows.
    PropType subPropType = PropType::SymbolEmpty;
    PropQualityType qualityType{};
    // An empty cell holds an empty symbol.
    Symbol propSymbol;
    int gen = 0, spinGold = 0, earningsGold = 0, finalGold = 0;
    // It earns at least this.
    int resetEarningGold = NoFloor;
    Cell killer;
    // Its removal was tried in this spin, whether or not it took effect.
    bool isSignRemoved = false;
    // How often a removal was tried on the cell, for the log.
    int signRemovedNum = 0;
    bool isFinshedEarnings = false;
    std::vector<EnhanceData> enhanceDatas;
    std::vector<ExtraData> extraDatas;

    // Begins with an empty symbol.
    BlockSymbol();
    METHODS(OnClick)

private:
    // Whether an action of this kind is queued.
    bool HasExtra(PropSymbolOrderType orderType) const;
    // Protects its neighbours, if its symbol does that.
    void OnEnhanceNeighbours();
    // Lets protections and items have their say, then books the removal and its rewards. False when it is refused.
    bool BeRemoved();
    // Lets the items answer the removal; false when one forbids it.
    bool AskItems();
    // Counts the removal for the level, and takes the symbol from the owned ones.
    void OnRemove();
    // Takes gold or a factor for its own removal, also after its gold was counted.
    void AddRemovalGold(EnhanceType source, float value, bool isMulti = false);
    // Carries out one rule for the moment of removal.
    void RewardRemoval(const std::shared_ptr<PropData> &order);
    // Queues the symbols or items that a removed symbol leaves.
    void BeRemovedThenGetItemOrSymbol(const std::shared_ptr<PropData> &order);
    // Brings back something that was removed before.
    void BeRemovedThenGetRemovedSymbol();
    // Empties the cell when its removal has been shown.
    void OnPlayRemovingFinished();
    // Makes a new owned symbol the cell's own, and reports it for the new-symbol checks.
    void Adopt(const Symbol &symbol);
    // Shows where an enhancement came from; false when there is nothing to show.
    bool PlayEnhancement(const EnhanceData &data, int gold);
    // Carries out a queued action.
    void Execute(const ExtraData &extra);
    // Turns into the first reward of a removal, and places the others.
    void LeaveRewards(const ExtraData &extra);

    bool isPlayAnim = false;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
