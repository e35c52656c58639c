/*
 * Starts a life and builds its symbols. AddMoneyPropSymbol sends a type to the builder for the
 * mother, the father or any other symbol, and puts a copy of the result among the owned ones. The
 * builders share NewRecord, which copies the level's definition and attaches a catalogue entry.
 * Parents have to be owned before other symbols are built, since AddSymbol reads their quality
 * from the owned list. They also leave facts for the birth sentence in MoneyHelper, which
 * BeginLife clears, so it has to run before them.
 */
#include "lucky/money/MoneyController.h"

#include "engine/format.h"
#include "engine/time.h"
#include "lucky/board/SymbolController.h"
#include "lucky/effects/ItemHelper.h"
#include "lucky/effects/SymbolEffectController.h"
#include "lucky/money/MoneyHelper.h"
#include "lucky/money/MoneyLuckyLevelDataHelper.h"
#include "lucky/money/MoneySymbol.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/PropSymbolOrderParser.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Symbol = MoneyController::Symbol;
using Quality = PropQualityType;

// A quality, or in 4 cases of 10 the next better one.
Quality MaybeRaised(Quality quality) {
    constexpr int Raised = 4, Cases = 10;
    // Epic itself can still rise by one. Anything above it is returned as it is, without a random
    // number being drawn.
    return quality <= Quality::Epic && Random::Range(0, Cases) < Raised ? Quality(int(quality) + 1) : quality;
}

// An entry's text of a quality, else that of the quality below, with the quality that it has; or nothing.
const std::pair<const Quality, std::string> *TextOf(const PropInfo &entry, Quality quality) {
    // The lower quality is tried because MaybeRaised may have gone one step past the texts that
    // exist. The pointer returned leads into the entry's own map, so it is good only while the
    // entry lives.
    for (const Quality wanted : {quality, Quality(int(quality) - 1)})
        if (const auto found = entry.qualityInfos.find(wanted); found != entry.qualityInfos.end()) return &*found;
    return nullptr;
}

// The quality of the owned parent of a group; Normal without one.
Quality QualityOf(PropGroupType parent) {
    const auto &owned = SymbolController::originalSelectedProps;
    const auto found = std::ranges::find(owned, parent, &LuckyPropSymbol::group_type);
    return found == owned.end() ? Quality::Normal : (*found)->quality_type;
}

// A copy of the level's definition with its catalogue entry, or nothing.
Symbol NewRecord(PropType type) {
    const Symbol definition = LuckyLevelDataHelper::GetPropSymbol(type);
    const auto entry = MoneySymbol::GetSymbolPropInfo(type);
    if (!definition || !entry) {
        Log::Error(Format("propType={0}", EnumName(type)));
        return nullptr;
    }
    const auto record = std::make_shared<LuckyPropSymbol>(*definition);
    // The catalogue lookup makes a new entry on each call, so the builders may change this one
    // without touching other symbols.
    record->propInfo = entry;
    return record;
}

// Makes a parent of a drawn person, and notes that among the facts of the birth.
void TakeAfter(LuckyPropSymbol &parent, const LuckyPropSymbol &person, PropGroupType group) {
    parent.type = person.type;
    parent.quality_type = parent.propInfo->qualityType = person.quality_type;
    parent.group_type = group;
    MoneyHelper::Add(Format(group == PropGroupType::MaMa ? "<{0}>妈妈是{0}" : "<{0}>爸爸是{0}", person.name));
}

// Builds one record of any type.
Symbol Build(PropType type) {
    if (type == PropType::PeopleBaBa) return MoneyController::AddBaBa(type);
    return type == PropType::PeopleMaMa ? MoneyController::AddMaMa(type) : MoneyController::AddSymbol(type);
}

}  // namespace

void MoneyController::BeginLife() {
    MoneyHelper::ResetInit();
    MoneyHelper::Reset();
    LuckyLevelHelper::SpinCount = 0;
    SymbolController::Reset();
    // The row is read anew, with the attributes of a newborn.
    LuckyUser::Reset();
    LuckyUser::Data();
}

Symbol MoneyController::AddMoneyPropSymbol(PropType propType, int num) {
    Symbol last;
    for (; num > 0; --num) {
        const Symbol record = Build(propType);
        // A record that fails or has the quality Asset uses up its turn: if one of three is
        // skipped, two symbols are given.
        if (!record || record->quality_type == Quality::Asset) continue;
        last = record->Copy();
        // QualityOf finds the parents by their group, so the owned copy has to carry it.
        last->group_type = record->group_type;
        last->propInfo = MoneySymbol::GetSymbolPropInfo(propType);
        SymbolController::AddSelectedProp(last);
        ItemHelper::OnGetSymbol();
        last->isPlaying = SymbolEffectController::isPlaying;
    }
    return last;
}

Symbol MoneyController::AddMaMa(PropType propType) {
    const Symbol mother = NewRecord(propType);
    const Symbol woman = MoneyLuckyLevelDataHelper::GetRandomMaMa();
    if (!mother || !woman) return nullptr;
    TakeAfter(*mother, *woman, PropGroupType::MaMa);
    // The last part is the text for the woman's quality, taken from the entry of the requested
    // type and not from her own.
    mother->info = Format("(妈妈是{0})，{1}，{2}", woman->name, woman->parent_info,
                          GetQualityInfo(woman->quality_type, *mother->propInfo));
    PropSymbolOrderParserHelper::ParseSymbolData(*mother);
    return mother;
}

Symbol MoneyController::AddBaBa(PropType propType) {
    const Symbol father = NewRecord(propType);
    const Symbol man = MoneyLuckyLevelDataHelper::GetRandomBaBa();
    if (!father || !man) return nullptr;
    PropSymbolOrderParserHelper::ParseSymbolData(*father);
    TakeAfter(*father, *man, PropGroupType::BaBa);
    // The father's info stands on both sides: the text he has so far becomes the end of the new
    // one.
    father->info = Format("(爸爸是{0})，({1})，{2}", man->name, man->parent_info, father->info);
    return father;
}

Symbol MoneyController::AddSymbol(PropType propType) {
    // The better parent counts: a Normal mother and an Epic father give Epic, which chance may
    // then raise. With no parents it starts from Normal.
    const Quality quality = MaybeRaised(std::max(QualityOf(PropGroupType::MaMa), QualityOf(PropGroupType::BaBa)));
    const Symbol record = NewRecord(propType);
    if (!record) return nullptr;
    // Quality and text are set as a pair, so the record gets the quality whose text was found,
    // even if a higher one was wanted. If neither is found, it keeps those of the definition.
    if (const auto *text = TextOf(*record->propInfo, quality)) std::tie(record->quality_type, record->info) = *text;
    PropSymbolOrderParserHelper::ParseSymbolData(*record);
    return record;
}

std::string MoneyController::GetQualityInfo(Quality qualityType, PropInfo &propInfo) {
    // This changes the caller's entry, so a later lookup in it finds the same texts without coming
    // here again.
    if (propInfo.qualityInfos.empty() && !propInfo.upgradeInfos.empty())
        propInfo.qualityInfos = propInfo.upgradeInfos.front();
    const auto *text = TextOf(propInfo, MaybeRaised(qualityType));
    return text ? text->second : "";
}

}  // namespace Orvane::Game::Lumbrell::Lucky
