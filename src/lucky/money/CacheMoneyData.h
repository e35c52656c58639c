// Keeps a life in a file of the data folder while the player is in the mine. A file that cannot be trusted counts as
// none, and is set aside.
#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "lucky/board/ItemRecord.h"
#include "lucky/rules/LuckyPropSymbol.h"

namespace Orvane::Game::Lumbrell::Lucky {

class CacheMoneyData {
public:
    using Symbols = std::vector<std::shared_ptr<LuckyPropSymbol>>;
    using Items = std::vector<ItemRecord>;

    struct MoneyData {
        Symbols originalSelectedProps;
        Items blockItems;
        std::vector<std::string> infos;
        int moneyTempValue = 0, money = 0, moneyTotal = 0;
        // For each cell of the board, the place of its symbol among the owned ones; any other number for none.
        std::vector<int> board;

        FIELDS(originalSelectedProps, blockItems, infos, moneyTempValue, money, moneyTotal, board)
    };

    // Writes the run and then empties its purse. When the file cannot be written, the run stays as it is.
    static bool SaveCache();
    // Brings the run of the file back into a scene that stands; false when there is none.
    static bool LoadCache();

    // The three files. Writing gives false when it has failed.
    static bool SaveDatas(const MoneyData &data);
    static std::optional<MoneyData> LoadDatas();
    static bool SaveSymbols(const Symbols &symbols);
    static std::optional<Symbols> LoadSymbols();
    static bool SaveItems(const Items &items);
    static std::optional<Items> LoadItems();

    // Whether no symbol of a list that was read, and none of their rules, is missing.
    static bool IsWhole(const Symbols &symbols);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
