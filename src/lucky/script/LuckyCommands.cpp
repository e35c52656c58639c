// Commands for play scripts.
//
//     lucky_play NAME       plays by real taps until NAME is there: closes, spins, takes the first card, pays. It
//                           fails when the level is lost before
//     lucky_think NAME      the same, but takes the card that fits the owned symbols best
//     lucky_tap 猫          taps a symbol on the board, or an owned item
//     lucky_give 猫 3       gives symbols, an item or tokens of the level
//     lucky_all             gives one of every symbol and item of the level
//     lucky_gold 500        fills the purse to this amount
//     lucky_last            makes the next spin the last one before the level's last rent, or before an endless one
//     lucky_reach 11        counts the levels before this one as passed

#include <stdexcept>

#include "engine/game.h"
#include "engine/hand.h"
#include "engine/parse.h"
#include "engine/time.h"
#include "lucky/board/GameController.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/SymbolController.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/players/Appraisal.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/ui/cells/PropCard.h"
#include "lucky/ui/levels/GameOverController.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Words = std::vector<std::string>;
using Chooser = std::string (*)();

// The number among a command's words.
int Number(const Words &words, size_t place) { return ParseNumber<int>(words.at(place)).value(); }

// The card that a player in a hurry takes.
std::string FirstCard() { return "card/face"; }

// The card that a thoughtful player takes. It gets a name of its own, to be tapped by.
std::string BestCard() {
    const auto worth = [](const Object *card) { return Appraisal::OfChoice(card->Get<PropCard>()->propType); };
    std::ranges::max(Find("card")->Parent()->Children(), {}, worth)->name = "best";
    return "best/face";
}

// What a player taps next, or nothing.
std::string NextTap(Chooser choose) {
    if (Find("close")) return "close";
    if (Find("card")) return choose();
    for (const char *button : {"skip", "begin", "take", "done", "pay", "keep", "continue"})
        if (Find(button)) return button;
    if (Find("stores")) return "stores/LuckyImageToken";
    return GameController::CanSpin() ? "spin" : "";
}

// Whether the panel of a defeat stands.
bool IsLost() {
    const auto end = GameOverController::Current();
    return end && end->failedView->object->IsActiveSelf();
}

// Plays on until an object is there, with no list or sheet above it.
Routine PlayUntil(Words words, Chooser choose) {
    constexpr float LongestPlay = 900, ReadingSeconds = 0.3f;
    const double end = Time::Now() + LongestPlay;
    for (;;) {
        co_await ReadingSeconds;
        if (Find(words.at(0)) && !Find("close")) break;
        if (IsLost()) throw std::runtime_error("the level was lost before " + words.at(0) + " came");
        if (Time::Now() > end) throw std::runtime_error(words.at(0) + " has not come");
        const std::string button = NextTap(choose);
        if (!button.empty()) co_await ScriptLine("tap " + button);
    }
    co_await ReadingSeconds;
}

// Taps the cell of a symbol or of an item.
Routine TapCell(Words words) {
    const PropType type = BlockTypeHelper::GetPropType(words.at(0));
    Ref<Component> cell = SymbolMapHelper::GetBlockSymbol(type);
    if (!cell) cell = ItemController::QueryItem(type);
    if (!cell || !Hand::Reaches(cell->Position())) throw std::runtime_error(words.at(0) + " is out of reach");
    co_await Hand::TapWorld(cell->Position());
}

// Gives the player something of the level.
void Give(const Words &words) {
    SymbolController::AddPropSymbolInEmptyPlace(BlockTypeHelper::GetPropType(words.at(0)),
                                                words.size() > 1 ? Number(words, 1) : 1);
}

// Gives the player all that the level has.
void GiveAll(const Words &) {
    for (const auto &symbol : LuckyLevelDataHelper::SymbolsCache())
        SymbolController::AddPropSymbolInEmptyPlace(symbol->type, 1);
    for (const auto &item : LuckyLevelDataHelper::ItemsCache()) ItemController::AddItem(item->type, 1);
}

// Sets the purse.
void SetGold(const Words &words) { LuckyUser::UseMoney(LuckyUser::Money() - Number(words, 0)); }

// Jumps to the end of the level.
void GoToLastSpin(const Words &) {
    if (!LuckyLevelHelper::IsFinshedLevel()) LuckyLevelHelper::SetCurrentPayIndex(LuckyLevelHelper::PayNum() - 1);
    LuckyLevelHelper::SpinCount = LuckyLevelHelper::CurrentSpinNum() - 1;
}

// Passes the levels before one.
void Reach(const Words &words) {
    for (LuckyLevel &level : LuckyLevel::GetLevels()) {
        if (level.lv >= Number(words, 0)) continue;
        level.status = LuckyLevel::Passed;
        LuckyLevel::Update(level);
        LuckyUser::RaiseBestLevel(level.lv);
    }
    LuckyUser::Update();
}

const ScriptRoutineEntry play("lucky_play", [](Words words) { return PlayUntil(words, FirstCard); }),
    think("lucky_think", [](Words words) { return PlayUntil(words, BestCard); }), tap("lucky_tap", TapCell);
const ScriptCommandEntry give("lucky_give", Give), gold("lucky_gold", SetGold), reach("lucky_reach", Reach),
    last("lucky_last", GoToLastSpin), all("lucky_all", GiveAll);

}  // namespace

}  // namespace Orvane::Game::Lumbrell::Lucky
