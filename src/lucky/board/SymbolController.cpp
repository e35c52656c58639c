/*
 * Keeps the symbols that the player owns and deals them out for each spin. originalSelectedProps
 * is the lasting collection; allSymbolCache is the deal of one spin, filled from it by
 * ResetSymbolData and emptied one by one through GetRandomSymbol. AddSymbol sends a type to the
 * part of the game that owns it, and plain symbols reach the collection through Gain and
 * AddSelectedProp. Symbols meant for the board go through AddInEmptyPlace, which waits for the
 * reels before it picks cells.
 */
#include "lucky/board/SymbolController.h"

#include "engine/format.h"
#include "engine/time.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/board/ThemeHooks.h"
#include "lucky/effects/ItemHelper.h"
#include "lucky/effects/SymbolEffectController.h"
#include "lucky/effects/SymbolEffectExeraController.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyPropDeleted.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/ParseHelper.h"
#include "lucky/rules/PropSymbolOrderParser.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(SymbolController, "Lucky.SymbolController");

namespace {

using Symbol = SymbolController::Symbol;

constexpr float PlacingSeconds = 0.2f;

// Takes a random entry out of a list that is not empty.
template <class T> T TakeAny(std::vector<T> &list) {
    // The entry is moved out before its place is erased, and can then not be drawn again.
    const auto place = list.begin() + Random::Range(0, int(list.size()));
    T taken = std::move(*place);
    list.erase(place);
    return taken;
}

// Makes one owned symbol of a type and books the gain; nothing when the level has no such symbol.
Symbol Gain(PropType type) {
    const Symbol definition = PropSymbolOrderParserHelper::ParseSymbolData(type, nullptr, false);
    if (definition->type == PropType::SymbolEmpty || definition->quality_type == PropQualityType::Asset) return nullptr;
    // Each owned symbol is a copy, so that its counters, key and flags are its own and the
    // definition stays unchanged.
    const Symbol symbol = definition->Copy();
    SymbolController::AddSelectedProp(symbol);
    LuckyLevel::GetProp(type);
    ItemHelper::OnGetSymbol();
    symbol->isPlaying = SymbolEffectController::isPlaying;
    return symbol;
}

}  // namespace

bool SymbolController::Init() {
    // This clears the level data as well, so it has to come before the rows are loaded.
    Reset();
    const std::vector<LuckyLevelData> rows = LuckyLevelData::InitLevelsData(LuckyUser::CurrentLvId());
    if (rows.empty() || !LuckyLevel::CurrentLevel()) return false;
    const std::string inits = LuckyLevelHelper::Inits();
    ParseHelper::PrintMissingStrings(rows);
    ParseHelper::FindMissingItems(rows);
    // Both kinds of comma separate names, and empty parts are passed over: "a，b,,c" gives a, b and
    // c.
    for (const std::string &name : Split(Replace(inits, "，", ","), ","))
        if (!name.empty()) AddSymbol(name, 1);
    for (const Symbol &drawn : LuckyLevelDataHelper::GetRandomSymbols(LuckyLevelHelper::InitTypeNum()))
        AddSymbol(drawn->type, 1);
    return true;
}

void SymbolController::Reset() {
    allSymbolCache.clear();
    originalSelectedProps.clear();
    BlockTypeHelper::Clear();
    LuckyLevelData::Clear();
}

void SymbolController::OnSpinStart() {
    for (const Symbol &symbol : originalSelectedProps) symbol->Reset();
}

void SymbolController::ResetSymbolData() {
    allSymbolCache.clear();
    Symbols candidates;
    for (const Symbol &symbol : originalSelectedProps) {
        symbol->ResetSelfRemoveDatas();
        // A symbol marked as deleted is still in the collection, but is not dealt.
        if (!symbol->isDeleted) candidates.push_back(symbol);
    }
    // The deal always has Size entries. Spare candidates sit this spin out, and missing ones are
    // made up with blanks: 3 symbols for 20 places would bring 17 blanks.
    while (allSymbolCache.size() < SymbolMapHelper::Size) {
        allSymbolCache.push_back(candidates.empty() ? GetEmptyProp() : TakeAny(candidates));
        // As long as SpinCount is 0, a deal does not count as a spin for its symbols.
        if (LuckyLevelHelper::SpinCount > 0) ++allSymbolCache.back()->spinCount;
    }
}

Symbol SymbolController::GetRandomSymbol() { return allSymbolCache.empty() ? nullptr : TakeAny(allSymbolCache); }

Symbol SymbolController::GetEmptyProp() {
    // Each blank is an object of its own, so cells never share its state.
    const auto symbol = std::make_shared<LuckyPropSymbol>();
    symbol->type = PropType::SymbolEmpty;
    return symbol;
}

void SymbolController::MarkRemovedPropSymbols(const Symbols &symbols) {
    // This only marks them. They stay owned until Remove takes them out, so loops over the
    // collection still meet them.
    for (const Symbol &symbol : symbols) symbol->isDeleted = true;
}

Symbol SymbolController::AddSymbol(PropType propType, int num, const std::shared_ptr<PropInfo> &propInfo) {
    if (propType > PropType::MoneyThemeStart)
        return MoneyHooks::addSymbol(propType, std::min(num, MostAtOnce), propInfo);
    // Tokens come in the full number, while a weapon or an item is given once whatever num says.
    // None of the types below SymbolStart yields a symbol to return.
    if (IsWeapon(propType)) FightHooks::addWeapon(propType, 1);
    else if (IsToken(propType)) LuckyUser::AddTokens(propType, num);
    else if (propType < PropType::SymbolStart) ItemController::AddItem(propType, 1);
    if (propType < PropType::SymbolStart) return nullptr;

    // The type is settled once before the loop, so all copies of one call are alike.
    if (propType == PropType::SymbolUnify)
        propType = PropSymbolOrderParserHelper::ParseSymbolData(propType, nullptr, false)->type;
    Symbol last;
    // With num below 1 nothing is gained and the result is null. It is also null when the level
    // has no such symbol.
    for (int left = std::min(num, MostAtOnce); left > 0; --left) last = Gain(propType);
    return last;
}

void SymbolController::AddSymbol(std::string_view name, int num) {
    const PropType type = BlockTypeHelper::GetPropType(name);
    if (LuckyLevelDataHelper::IsExist(type)) AddSymbol(type, num);
    else Log::Warn(Format("没有配置的道具:{0}", name));
}

void SymbolController::AddSelectedProp(const Symbol &symbol) {
    if (!symbol) return;
    // A newcomer takes over continue_gold from its kin; with several, the last in the list
    // decides. This runs before it joins the list, so it does not read itself.
    if (symbol->type == PropType::AnimalStrangeAnimal)
        for (const Symbol &kin : GetAllPropSymbol({symbol->type})) symbol->continue_gold = kin->continue_gold;
    // The fresh key lets Remove find this one symbol among others of its type.
    symbol->NewKey();
    originalSelectedProps.push_back(symbol);
}

void SymbolController::AddPropSymbolInEmptyPlace(PropType propType, int num) {
    if (IsWithin(propType, PropType::ItemEnd, PropType::SymbolStart)) return;
    if (propType > PropType::SymbolStart) SymbolEffectExeraController::AddValue(num);
    AddPropSymbolInEmptyPlace(nullptr, propType, num, nullptr);
}

void SymbolController::AddPropSymbolInEmptyPlace(const Symbol &parent, PropType propType, int num,
                                                 const std::shared_ptr<PropInfo> &propInfo) {
    // Types below ItemEnd are given at once. Symbols are placed by a routine that needs the
    // controller; without one, nothing is added.
    if (num < 1) return;
    if (propType < PropType::ItemEnd) AddSymbol(propType, num);
    else if (Get()) Get()->Run(Get()->AddInEmptyPlace(parent, propType, std::min(num, MostAtOnce), propInfo));
}

// The parent and the info are passed by value because the routine outlives the call; references
// could dangle after the first wait.
Routine SymbolController::AddInEmptyPlace(Symbol parent, PropType propType, int num,
                                          std::shared_ptr<PropInfo> propInfo) {
    // The count stays raised through both waits, so it is above zero while a placing has yet to
    // choose its cells.
    ++placings;
    co_await PlacingSeconds;
    // Cells that roll look empty, though they are about to take their symbols.
    while (SymbolEffectController::AreReelsRolling()) co_await NextFrame{};
    --placings;
    // The empty cells are gathered only after the waits, as the board may have changed meanwhile.
    Cells empties = SymbolMapHelper::ByRows();
    std::erase_if(empties, [](const Cell &cell) { return cell->HasSymbol(); });
    for (; num > 0; --num) {
        // When the cells run out, the rest join the collection without a place: three symbols and
        // one empty cell put one on the board and two in the collection only.
        if (empties.empty()) AddSymbol(propType, 1);
        else if (const Symbol placed = TakeAny(empties)->AddProp(propType, propInfo)) placed->parent = parent;
    }
}

// The argument may refer to an entry of this very list, which erasing shifts about, so a copy is
// compared instead.
void SymbolController::Remove(const Symbol &symbol) { std::erase(originalSelectedProps, Symbol(symbol)); }

void SymbolController::Remove(std::string_view newKey) {
    const auto found = std::ranges::find(originalSelectedProps, newKey, &LuckyPropSymbol::newGuid);
    if (found == originalSelectedProps.end()) return;
    LuckyPropDeleted::Insert((*found)->type, 0, PropType::User);
    // It leaves the current deal too, or it could still land on the board. The collection comes
    // last, because the iterator is needed until then.
    std::erase(allSymbolCache, *found);
    originalSelectedProps.erase(found);
}

SymbolController::Symbols SymbolController::GetAllPropSymbol(const std::vector<PropType> &types) {
    Symbols symbols;
    for (const Symbol &symbol : originalSelectedProps)
        if (Holds(types, symbol->type)) symbols.push_back(symbol);
    return symbols;
}

std::vector<PropType> SymbolController::GetIgnores() {
    std::vector<PropType> ignores;
    for (const Symbol &symbol : originalSelectedProps)
        if (symbol->single > 0) ignores.push_back(symbol->type);
    // The filtered types are held back only until the level is finished.
    if (!LuckyLevelHelper::IsFinshedLevel())
        for (const auto &[type, name] : LuckyLevel::FilterDatas()) ignores.push_back(type);
    return ignores;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
