// The items that the player owns, one cell for each type, in a row above the board and two lines below it.
#pragma once

#include <vector>

#include "foundation/ui/SceneSingleton.h"
#include "lucky/board/BlockItem.h"
#include "lucky/board/ItemRecord.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ItemController : public SceneSingleton<ItemController> {
public:
    using Items = std::vector<Ref<BlockItem>>;

    // The owned items, in the order in which they came.
    static const Items &BlockItems();
    // Gives the player an item or tokens. A second item of a type is dropped, unless it is of the two that stack.
    static void AddItem(PropType propType, int num);
    // The owned item of a type, or nothing.
    static Ref<BlockItem> QueryItem(PropType propType);
    static Ref<BlockItem> GetStoreItem(PropType propType) { return QueryItem(propType); }
    // The owned items whose stored gold can be cashed in.
    static Items GetStoreItems();
    // The owned types, which are not offered again.
    static std::vector<PropType> GetIgnores();
    // Takes an item away.
    static void Remove(PropType propType);
    // Takes all items away.
    static void Reset();
    // Lays out both rows.
    static void Display();

    // ---- Keeping them
    // The owned items as plain records.
    static std::vector<ItemRecord> Records();
    // Puts the items of these records in the place of the owned ones. Nothing counts as gained.
    static void Restore(const std::vector<ItemRecord> &records);
    // Writes the owned items to the money theme's file. Defined in money/CacheMoneyData.cpp, like Load.
    static void Save();
    // Restores the owned items from that file.
    static void Load();

    // ---- The steps of a spin, in their order
    // Counts the spin, and puts symbols away that sit it out.
    static void OnSpinStart();
    // Lets the items act on the board.
    static void OnCheckEffect();
    // Lets the items earn.
    static void OnCheckEarning();
    // Pays the items that reward a high sum of factors.
    static void OnGoldEarning(float totalMultiple);
    // Pays what removals in the checks of new symbols have brought the items.
    static void PayLateBonuses();

    Ref<Object> tf_contentTop, tf_contentBottom;
    // The distance between two cells, in the rows' own space.
    float pitch = 1;

    FIELDS(tf_contentTop, tf_contentBottom, pitch)

private:
    // Gives the player an item that is no token.
    void AddPropItem(PropType propType, int num);
    // Gives an item its cell, in the row whose turn it is; nothing when the level lacks it or the player has it.
    Ref<BlockItem> Own(PropType propType);
    // A new cell in one of the rows.
    Ref<BlockItem> MakeCell(PropType propType, bool isTopRow) const;
    // Places the cells of a row; those beyond its room are hidden behind the cell for "more", which then stays.
    void LayOut(bool isTopRow, int room, Ref<BlockItem> &more);
    // Puts a cell in a place of its row.
    void Place(BlockItem &cell, int index) const;

    Items blockItems;
    // The row that the next item goes to.
    bool isTop = true;
    Ref<BlockItem> itemMoreTop, itemMoreBottom;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
