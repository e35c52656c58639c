/*
 * Plays spins on a bare board with known rules and sums up the outcome as a short text that a test
 * can compare. Begin has to come first: it creates the onlooker, starts the level, defines the
 * rows and empties the board. Put and Lay then place symbols, and Spin plays a round to its end
 * with the symbols kept in their cells. The onlooker answers the dialogs meanwhile and notes them,
 * and Survivors reads those notes together with the state of the game.
 */
#include "lucky/BoardTest.h"

#include "engine/format.h"
#include "engine/game.h"
#include "engine/time.h"
#include "lucky/board/DisplayController.h"
#include "lucky/board/GameController.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/Offer.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/effects/ItemHelper.h"
#include "lucky/players/ScriptedPlayer.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/Catalogue.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(Onlooker, "Lucky.Onlooker");

namespace {

const std::map<char, PropType> letters = {{'S', PropType::PeopleNeighbor}, {'l', PropType::PlantLeaf_SN},
                                          {'p', PropType::PlantPeach_SG},  {'a', PropType::PlantApple_SR},
                                          {'d', PropType::DiceThreeSided}, {'r', PropType::ArrowCopper_SG}};

// The letter of a type, or its name.
std::string LetterOf(PropType type) {
    for (const auto &[letter, lettered] : letters)
        if (lettered == type) return {letter};
    // The brackets keep a full name apart from the single letters when Survivors joins them.
    return "(" + EnumName(type) + ")";
}

}  // namespace

void Onlooker::Created() {
    boardView.Attach(this);
    for (const EnumMember &member : EnumMembers<PopDialogType>())
        dialogs[PopDialogType(member.value)] = [this](const PopDialogTypeEx &request) {
            // Noted before the game goes on, so that a dialog opened from within that call comes
            // after this one in the list.
            asked.push_back(request.popDialogType);
            GameController::OnSpinForPrepare();
            return Ref<Object>();
        };
}

void Onlooker::DebugInfo(const std::string &line) {
    // Begin sets the chance to 2, so any other total means luck. The space after the 2 keeps a
    // total such as 25 from passing for 2, and lines of another kind leave the flag as it was.
    if (line.starts_with("总倍数=")) isLucky = !line.starts_with("总倍数=2 ");
}

void Onlooker::ShowPending(PropType type, int amount) {
    if (type == PropType::MoneyCoin) pendingGold = amount;
}

BoardTest::BoardTest() { ScriptedPlayer::PrepareLevel(1); }

void BoardTest::Begin(const Texts &texts, bool isPlain) {
    Enter("LuckyBareBoard");
    onlooker = NewObject("onlooker")->Add<Onlooker>();
    GameController::Get()->StartGame(1);
    // Above 1, so that what lowers the chances shows too.
    LuckyLevel::CurrentLevel()->high_multi = 2;
    std::vector<LuckyLevelData> rows;
    const auto add = [&](const BaseProp &row) {
        // Assigns only the BaseProp part of the new row; what LuckyLevelData adds keeps its
        // defaults.
        static_cast<BaseProp &>(rows.emplace_back()) = row;
        if (texts.contains(row.type)) rows.back().info = texts.at(row.type);
        else if (isPlain) rows.back().info.clear();
    };
    std::ranges::for_each(Catalogue().symbols, add);
    std::ranges::for_each(Catalogue().items, add);
    LuckyLevelDataHelper::Define(rows);
    SymbolController::originalSelectedProps.clear();
    for (const Cell &cell : SymbolMapHelper::Lists()) cell->SetData(SymbolController::GetEmptyProp(), true);
    Offer::Close();
    Offer::queueSkips = 0;
    Settle();
    // Cleared after Settle, so that dialogs from the start of the level do not count as offers.
    // The seed comes last for the same reason: the start may use up random numbers.
    onlooker->asked.clear();
    Random::Seed(7);
}

SymbolController::Symbol BoardTest::Put(PropType type, int x, int y) {
    const SymbolController::Symbol symbol = SymbolController::AddSymbol(type, 1);
    SymbolMapHelper::Get(x, y)->SetData(symbol, true);
    return symbol;
}

// Rows are parted by a slash and a dot leaves a cell empty: "S.l/.p" puts S at 0,0, l at 2,0 and p
// at 1,1. An unknown letter makes the map throw.
void BoardTest::Lay(std::string_view picture) {
    int y = 0;
    for (const std::string &row : Split(picture, "/")) {
        for (size_t x = 0; x < row.size(); ++x)
            if (row[x] != '.') Put(letters.at(row[x]), int(x), y);
        ++y;
    }
}

void BoardTest::StartSpin() {
    std::vector<std::pair<Cell, SymbolController::Symbol>> places;
    for (const Cell &cell : SymbolMapHelper::GetNotEmpty()) places.emplace_back(cell, cell->propSymbol);
    LuckyLevelHelper::SpinCount = 0;
    GameController::OnSpin();
    // Draws until nothing comes any more, so that the remembered symbols can go back to their own
    // cells instead of random ones.
    while (SymbolController::GetRandomSymbol()) {}
    for (const auto &[cell, symbol] : places)
        if (!symbol->isDeleted) cell->SetData(symbol);
}

void BoardTest::Spin() {
    StartSpin();
    Settle();
}

void BoardTest::Settle() {
    constexpr int MostSteps = 1000;
    // Gives up after 1000 steps of 0.2 seconds, 200 seconds of play. The failed ASSERT leaves only
    // this method, so the caller runs on.
    for (int step = 0; !GameController::CanSpin() || DisplayController::IsPaying(); ++step) {
        ASSERT_LT(step, MostSteps) << "the spin does not end";
        RunSeconds(0.2);
    }
}

void BoardTest::PlayEvents() {
    ItemHelper::OnRespin();
    ItemHelper::OnSkip();
    ItemHelper::OnRemove();
    ItemHelper::OnPay();
    SymbolController::AddSymbol(Leaf, 1);
    Settle();
}

std::string BoardTest::Survivors(int spins) const {
    std::vector<std::string> owned;
    for (const auto &symbol : SymbolController::originalSelectedProps) owned.push_back(LetterOf(symbol->type));
    std::ranges::sort(owned);
    const int choices = ItemHelper::SelectSymbolsNum() + ItemHelper::IsSelectManySymbols();
    // One dialog is expected for each spin: three after two spins read "offers=1", and too few
    // give a negative number.
    const int offers = int(onlooker->asked.size()) - spins;
    const std::pair<bool, std::string> marks[] = {
        {Offer::queueSkips > 0, "voided"},
        {Offer::isHideSkip, "unskippable"},
        {!Offer::GetQualityData().empty(), "promise"},
        {onlooker->isLucky, "luck"},
        {bool(ItemHelper::IsCanAddSpin()), "respin"},
        {ItemHelper::IsCanSwapTwoSymbols(), "swap"},
        {choices != 3, Format("choices={0}", choices)},
        {offers != 0, Format("offers={0}", offers)},
        {LuckyUser::Remove() + LuckyUser::ReSelect() > 0,
         Format("tokens={0}", LuckyUser::Remove() + LuckyUser::ReSelect())},
    };
    std::string text = Join(owned, "");
    // Only what differs from an ordinary spin is added, in the fixed order of the table, so a
    // plain result is just the sorted letters, such as "Slp".
    for (const auto &[isSet, mark] : marks)
        if (isSet) text += " " + mark;
    return text;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
