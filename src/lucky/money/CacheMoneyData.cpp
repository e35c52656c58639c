/*
 * Writes a run to a JSON file and rebuilds it from there, with two smaller files for the owned
 * symbols and the owned items alone. Write and Read serve all three: Read hands out content only
 * after the heading, the JSON and the caller's test have passed. SaveCache gathers state that
 * several controllers hold, and LoadCache gives it back to them. Cells are stored as places in the
 * owned list, not as symbols of their own, so board and list must come from the same file.
 */
#include "lucky/money/CacheMoneyData.h"

#include "engine/json.h"
#include "engine/storage.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/SymbolController.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/money/CacheFile.h"
#include "lucky/money/MoneyLogsController.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyUser.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Cache = CacheMoneyData;

struct File {
    std::string_view name, kind;
};
constexpr File RunFile{"LuckyMoneyDataInfo.dat", "run"}, SymbolsFile{"PropSymbolsInfo.dat", "symbols"},
    ItemsFile{"PropItemsInfo.dat", "items"};

// Replaces a file, wholly or not at all.
template <class Content> bool Write(const File &file, const Content &content) {
    return DataFolder::Write(file.name, CacheFile::Pack(file.kind, Json::Write(content)));
}

// The content of a file, if it is there and passes a test.
template <class Content, class Test> std::optional<Content> Read(const File &file, const Test &isSound) {
    const std::optional<std::string> bytes = DataFolder::Read(file.name);
    if (!bytes) return {};
    Content content;
    // The text is a view into the bytes read above, which therefore have to stay alive until the
    // JSON is parsed.
    const auto text = CacheFile::Unpack(file.kind, *bytes);
    if (text && Json::Read(*text, content) && isSound(content)) return content;
    // A missing file has already returned, so this is reached only when a file is there but its
    // heading, its JSON or the test has failed.
    DataFolder::SetAside(DataFolder::Path() + "/" + std::string(file.name));
    return {};
}

// Which of the owned symbols stands in each cell.
std::vector<int> ReadBoard(const Cache::Symbols &owned) {
    std::vector<int> board;
    // A symbol that is not in the list gives the list's size: with 12 owned symbols the places are
    // 0 to 11, and 12 stands for none.
    for (const Cell &cell : SymbolMapHelper::Lists())
        board.push_back(int(std::ranges::find(owned, cell->propSymbol) - owned.begin()));
    return board;
}

// Puts the symbols back into their cells. This is no deal, so none of them grows older.
void LayBoard(const std::vector<int> &board, const Cache::Symbols &owned) {
    const Cells &cells = SymbolMapHelper::Lists();
    // The shorter length rules. If the board has more cells than were stored, the rest are not
    // touched.
    for (size_t i = 0; i < std::min(cells.size(), board.size()); ++i) {
        // The cast turns a negative number into a huge one, so the single test against the size
        // below sends it to the empty symbol too.
        const size_t place = size_t(board[i]);
        cells[i]->SetData(place < owned.size() ? owned[place] : SymbolController::GetEmptyProp(), true);
        cells[i]->Display();
    }
}

}  // namespace

bool Cache::SaveCache() {
    const Symbols &owned = SymbolController::originalSelectedProps;
    const MoneyData data{.originalSelectedProps = owned,
                         .blockItems = ItemController::Records(),
                         .infos = MoneyLogsController::Infos(),
                         .money = LuckyUser::Money(),
                         .moneyTotal = LuckyUser::MoneyTotal,
                         .board = ReadBoard(owned)};
    // The purse is emptied only once the file is written. Done earlier, a failed write would lose
    // the money, which by then is held only in this local record.
    if (!SaveDatas(data)) return false;
    LuckyUser::CleanMoney();
    return true;
}

bool Cache::LoadCache() {
    const std::optional<MoneyData> data = LoadDatas();
    if (!data) return false;
    SymbolController::originalSelectedProps = data->originalSelectedProps;
    ItemController::Restore(data->blockItems);
    // The places mean something only against the list they were saved with, so the board is laid
    // from the loaded data.
    LayBoard(data->board, data->originalSelectedProps);
    MoneyLogsController::SetInfos(data->infos);
    LuckyUser::RestoreMoney(data->money, data->moneyTotal);
    return true;
}

bool Cache::SaveDatas(const MoneyData &data) { return Write(RunFile, data); }

std::optional<Cache::MoneyData> Cache::LoadDatas() {
    return Read<MoneyData>(RunFile, [](const MoneyData &data) { return IsWhole(data.originalSelectedProps); });
}

bool Cache::SaveSymbols(const Symbols &symbols) { return Write(SymbolsFile, symbols); }

std::optional<Cache::Symbols> Cache::LoadSymbols() { return Read<Symbols>(SymbolsFile, IsWhole); }

bool Cache::SaveItems(const Items &items) { return Write(ItemsFile, items); }

std::optional<Cache::Items> Cache::LoadItems() {
    return Read<Items>(ItemsFile, [](const Items &) { return true; });
}

// An empty list is whole. One missing symbol or rule is enough to reject the list, which spares
// later code from meeting a null pointer in it.
bool Cache::IsWhole(const Symbols &symbols) {
    for (const auto &symbol : symbols) {
        if (!symbol) return false;
        for (const auto *orders :
             {&symbol->oneTimeDatas, &symbol->spinDatas, &symbol->becomeDatas, &symbol->enhanceNeighbourDatas,
              &symbol->neighbourEnhanceDatas, &symbol->beRemovedDatas, &symbol->removeNeighbourDatas,
              &symbol->selfRemoveDatas, &symbol->finalDatas})
            if (Holds(*orders, std::shared_ptr<PropData>())) return false;
    }
    return true;
}

void SymbolController::Save() {
    if (!Cache::SaveSymbols(originalSelectedProps)) Log::Error("the owned symbols could not be saved");
}

void SymbolController::Load() {
    const auto symbols = Cache::LoadSymbols();
    // An empty list counts like no file here, and the present symbols stay. Items differ: without
    // a file they are restored to an empty list.
    if (symbols && !symbols->empty()) originalSelectedProps = *symbols;
}

void ItemController::Save() {
    if (!Cache::SaveItems(Records())) Log::Error("the owned items could not be saved");
}

void ItemController::Load() { Restore(Cache::LoadItems().value_or(Cache::Items())); }

}  // namespace Orvane::Game::Lumbrell::Lucky
