/*
 * Tests a level's text and settings against the rules of the game and gathers what breaks them as
 * readable sentences. CheckLevel turns the lines into rows and loads these through Level::Define;
 * the checks after that ask the shared definitions, so they mean nothing before that call.
 * CheckShippedLevels runs this over the rows of LuckyLevelPlan with the rules' database swapped
 * for the one it is given. The checks add to one list and do not stop at the first problem, so one
 * run shows them together.
 */
#include "lucky/records/LevelChecks.h"

#include "engine/format.h"
#include "engine/parse.h"
#include "engine/resources.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/EnemyData.h"
#include "lucky/records/LevelText.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/RandomData.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/Catalogue.h"
#include "lucky/rules/ParseHelper.h"
#include "lucky/rules/PropItemOrderParser.h"
#include "lucky/rules/PropSymbolOrderParser.h"
#include "lucky/rules/RuleReport.h"
#include "lucky/rules/RuleTables.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Problems = std::vector<std::string>;
using Level = LuckyLevelDataHelper;
using Kind = PropSymbolOrderType;
using ItemKind = PropItemOrderType;
using enum PropType;

// CheckQualities compares with "less than", so three symbols of a quality pass and two do not.
constexpr int LeastOfAQuality = 3;

// Their texts in the catalogue promise what no order does: a level has to give them another, or leave them out.
const std::vector<PropType> untrue = {PeopleChengGuan,        PeopleQiGai,     PeopleHuaTuo, PlantPeachFlower,
                                      MineralFrozenFossil_SR, FoodMifan,       ChongDui,     ItemGoodAltar_IG,
                                      ItemDevilBargain_IR,    PeopleCobbler_SN};

// The orders that bring forth their rewards.
const std::vector<Kind> producing = {Kind::BeRemovedThenGetItemOrSymbol,
                                     Kind::EachSpinSelfMaybeGetSymbol,
                                     Kind::EachSpinSelfGetSymbol,
                                     Kind::EachSpinProductionOutput,
                                     Kind::MultiSpinSelfBecomeAnotherSymbol,
                                     Kind::MultiSpinSelfGetSymbol,
                                     Kind::MaybeBecomeAnotherSymbol,
                                     Kind::MatchedNeighborSymbolBecomeAnotherSymbol,
                                     Kind::MatchedNeighborSymbolSelfBecomeAnotherSymbol,
                                     Kind::MatchedNeighborBecomeAnotherSymbolThenSelfRemove,
                                     Kind::MatchedNeighborMaybeGetSymbol,
                                     Kind::MakeMatchedNeighborSymbolProductionSymbol};
// CanRemoveThisItemThenGetSymbols is not in this list because CheckProducts treats it apart: its
// product comes from GetPropType() and not from the reward fields.
const std::vector<ItemKind> producingItems = {ItemKind::MakeSymbolChangeSymbol,
                                              ItemKind::RemovedMatchedSymbolThenSymbolGetSymbol,
                                              ItemKind::WhenMatchedSymbolBeRemovedThenSymbolGetSymbol,
                                              ItemKind::SymbolBeRemovedGetSymbol,
                                              ItemKind::MaybeMakeMatchedSymbolGetSymbol,
                                              ItemKind::RemovedSymbolSelfGetSymbol,
                                              ItemKind::ItemBeRemovedThenItemGetSymbol,
                                              ItemKind::CanRemoveThisItemThenGetAssignSymbols,
                                              ItemKind::MakeMatchedGroupSymbolProductionHerb,
                                              ItemKind::MultiSpinItemGetItemOrSymbol,
                                              ItemKind::MatchedSymbolInSameRowThenBecomeAnotherSymbol};

// The keys of a line, and of an event. The game passes over any other without a word.
using Keys = std::vector<std::string>;
// These have to stay in step with LevelText::Read. A key that is added there but not here would be
// reported as unknown in each line that uses it.
const Keys lineKeys = {"name", "info", "gold", "qt", "quality", "sin", "single", "price", "hp"};
const Keys eventKeys = {"id", "type", "title", "info", "gold"};

// Notes the unknown keys of a text like "name=猫#gold=2".
void CheckKeys(Problems &problems, const std::string &text, const Keys &known) {
    // A "#" inside a value also starts a new piece, so the words after it are judged as a key.
    for (const std::string &piece : Split(text, "#")) {
        // Without a "=" the whole piece is the key, as find then gives npos: "gld 2" is reported
        // as the unknown key "gld 2".
        const std::string key = Trimmed(piece.substr(0, piece.find('=')));
        if (!Holds(known, key)) problems.push_back(Format("an unknown key \"{0}\": {1}", key, text));
    }
}

// The unknown keys in the text of a level.
Problems CheckLines(std::string_view text) {
    // A text of blanks alone counts as missing too. CheckShippedLevels passes an empty text when
    // the resource is not found, so that case ends here.
    if (Trimmed(text).empty()) return {"its text is missing"};
    Problems problems;
    for (const std::string &line : LevelText::Lines(text)) CheckKeys(problems, line, lineKeys);
    return problems;
}

// Notes a type that the level needs and lacks; it would silently not be added.
void NeedLine(Problems &problems, PropType type, const std::string &user) {
    // IsExist asks the definitions loaded last, so Level::Define must have run for the level in
    // question.
    if (!Level::IsExist(type)) problems.push_back(Format("{0} needs a line for {1}", user, EnumName(type)));
}

// Notes the symbols among an order's rewards that the level lacks.
template <class Order> void NeedProducts(Problems &problems, const Order &order, const std::string &user) {
    // The single rewardType counts only when the list is empty. Types up to SymbolUnify, and those
    // from SymbolNormal to SymbolPerfect, need no line of their own.
    for (const PropType type : order.rewardTypes.empty() ? std::vector{order.rewardType} : order.rewardTypes)
        if (type > SymbolUnify && !IsWithin(type, SymbolNormal, SymbolPerfect)) NeedLine(problems, type, user);
}

// Every product of a rule has a line.
void CheckProducts(Problems &problems) {
    for (const auto &symbol : Level::SymbolsCache()) {
        // The parsing comes first because the loops below read the order lists of this same
        // symbol.
        PropSymbolOrderParserHelper::ParseSymbolData(*symbol);
        for (const auto *orders : {&symbol->spinDatas, &symbol->becomeDatas, &symbol->beRemovedDatas})
            for (const auto &order : *orders)
                if (Holds(producing, order->orderType)) NeedProducts(problems, *order, symbol->name);
    }
    for (const auto &definition : Level::ItemsCache()) {
        // An item's orders are read from the parsed object, not from its definition. The variable
        // keeps that object alive while the loop holds pointers to its lists.
        const auto item = PropItemOrderParserHelper::ParsePropItemData(definition->type);
        for (const auto *orders : {&item->spinDatas, &item->oneTimeDatas, &item->becomeDatas, &item->enhanceSymbolDatas,
                                   &item->beRemovedDatas})
            for (const auto &order : *orders) {
                if (Holds(producingItems, order->orderType)) NeedProducts(problems, *order, item->name);
                // This order names its product through GetPropType(), so it goes straight to
                // NeedLine without the exceptions of NeedProducts.
                if (order->orderType == ItemKind::CanRemoveThisItemThenGetSymbols)
                    NeedLine(problems, order->GetPropType(), item->name);
            }
    }
}

// Each group word of a line's text stands for something that the level has.
void CheckGroupWords(Problems &problems, const LuckyLevelData &row) {
    // Cutting at "<" turns "a<b>c" into "a" and "b>c", which become the words "<a>" and "<b>". The
    // text before the first bracket is thus tried as well, and passes if Formatting leaves it as
    // it is.
    for (const std::string &piece : Split(row.info, "<")) {
        const std::string word = "<" + piece.substr(0, piece.find('>')) + ">";
        const std::string members = BlockTypeHelper::Formatting(word);
        // A word that Formatting changes is a group word. One member with a line is enough; a
        // group that yields no types at all is reported too.
        if (members != word && std::ranges::none_of(ParseHelper::GetAngleBracketsPropsTool(members), Level::IsExist))
            problems.push_back(Format("{0} speaks of {1}, which has no members", row.name, word));
    }
}

// A line promises only what the game does.
void CheckText(Problems &problems, const LuckyLevelData &row) {
    // Needs a type for which GetPropInfo has an entry. A line without its own info has taken over
    // the catalogue's text and so compares equal.
    const bool isOwnText = row.info != BlockTypeHelper::GetPropInfo(row.type)->info;
    const bool isItem = row.type < ItemEnd;
    // A text written for the level is searched for parts that the rules do not know. The
    // catalogue's own text is only looked up in the list of untrue ones.
    if (isOwnText ? !RuleReport::FindUnknown(row, isItem).empty() : Holds(untrue, row.type))
        problems.push_back(row.name + " has a text that the game does not carry out");
    if (isItem && row.info.empty()) problems.push_back(row.name + " has no effect");
    // The value may also come from the catalogue, since LevelText::Read starts from the symbol's
    // row there and "sin" merely replaces it.
    if (row.type == YuXi_SP && row.single < 1) problems.push_back(row.name + " needs sin=1");
}

// Every quality can fill an offer, whatever the player owns.
void CheckQualities(Problems &problems) {
    // Walks the numeric values of the enumeration with both ends included, so the qualities
    // between Normal and Perfect must have consecutive values.
    for (int quality = int(PropQualityType::Normal); quality <= int(PropQualityType::Perfect); ++quality) {
        const auto counts = [quality](const auto &symbol) {
            // Symbols with a single of 1 or more and weapons do not count. Of five symbols with
            // two such singles and one weapon, two remain, which is too few.
            return int(symbol->quality_type) == quality && symbol->single < 1 && !IsWeapon(symbol->type);
        };
        if (std::ranges::count_if(Level::SymbolsCache(), counts) < LeastOfAQuality)
            problems.push_back(Format("too few symbols of quality {0}", quality));
    }
}

// The level's own settings can be read, and name only what it has.
void CheckSettings(Problems &problems, const LuckyLevel &level) {
    // Joining both lists with a comma lets one loop test them: "5,6" and "25,50" become
    // "5,6,25,50".
    for (const std::string &piece : Split(level.spin_nums + "," + level.spin_golds, ","))
        if (!ParseNumber<int>(piece)) problems.push_back("spins and rents have a piece that is no number: " + piece);
    // Repeated names stay in the list, because the test of the targets below counts how often each
    // symbol occurs.
    std::vector<PropType> starters;
    for (const std::string &name : Split(level.inits, ",")) starters.push_back(BlockTypeHelper::GetPropType(name));
    if (!Holds(starters, PeopleWudalang)) problems.push_back("武大郎 is not among the starting symbols");
    for (const PropType type : starters) NeedLine(problems, type, "the start");
    // Where the level asks for removals, owning a symbol at the start does not meet a target, so
    // the count is skipped.
    const bool isCollecting = !TargetData::AsksForRemovals(level.info);
    for (const PropTypeInfo &target : TargetData(level.target_info).propTypes) {
        if (target.propType != Help) NeedLine(problems, target.propType, "a target");
        // Three equal starting symbols meet a target of 3 before the first spin; two leave
        // something to do.
        if (isCollecting && std::ranges::count(starters, target.propType) >= target.targetNum)
            problems.push_back("the starting symbols meet a target already");
    }
    if (BlockTypeHelper::GetPropType(level.topics) == Empty)
        problems.push_back("nobody knows the topic " + level.topics);
    // Empty pieces are passed over, so a level without events raises nothing here.
    for (const std::string &event : Split(level.spin_infos, "&"))
        if (!event.empty()) CheckKeys(problems, event, eventKeys);
    for (const RandomData &event : RandomData::ReadEvents(level.lv, level.spin_infos))
        for (const auto &reward : event.propDatas) {
            // Weapons are refused even in an event that is not shown. Other rewards need a line
            // only if the event is shown and they are no tokens.
            if (IsWeapon(reward->propType)) problems.push_back("an event gives a weapon");
            else if (event.IsShown() && !IsToken(reward->propType)) NeedLine(problems, reward->propType, "an event");
        }
}

// Enemies are of a kind that exists and come in a spin that is played; weapons exist and have somebody to fight.
void CheckFight(Problems &problems, const LuckyLevel &level) {
    // The largest number in spin_nums. A piece that cannot be read counts as 0 here, since
    // CheckSettings has reported it already.
    int longestPeriod = 0;
    for (const std::string &piece : Split(level.spin_nums, ","))
        longestPeriod = std::max(longestPeriod, ParseNumber<int>(piece).value_or(0));
    const std::vector<EnemyData> schedule = EnemyData::ReadSchedule(level.spin_enemys);
    for (const EnemyData &entry : schedule) {
        // The ends of a range do not belong to it: 2 and 5 give 3 as the first spin. Between 2 and
        // 3 there is nothing, so index decides, which is 0 unless it was set.
        const int first = entry.maxIndex > entry.minIndex + 1 ? entry.minIndex + 1 : entry.index;
        // The first spin must lie below the longest period: with spin_nums "5,6" an entry may
        // start at spin 5 but not at 6.
        if (entry.propType == Empty || entry.num < 1 || first < 1 || first >= longestPeriod)
            problems.push_back("an entry of spin_enemys brings nobody");
    }
    // Reports the case where exactly one of the two is empty; a level with neither enemies nor
    // weapons passes.
    if (schedule.empty() != BlockTypeHelper::weaponLists.empty())
        problems.push_back("enemies and weapons do not come together");
    if (Level::IsExist(WeaponPLH) || Level::IsExist(WeaponKMD)) problems.push_back("a weapon that cannot fire");
}

// Checks every level that ships; of the money theme's only the keys of its lines.
Problems CheckShippedLevels(Database &shipped) {
    // The hook holds a reference to the caller's database, so it is cleared again before the
    // function returns.
    ruleHooks.GetDatabase.Replace([&shipped] { return std::ref(shipped); });
    Problems problems;
    for (const LuckyLevel &level : shipped.List<LuckyLevel>("SELECT * FROM LuckyLevelPlan")) {
        // A resource that is not there becomes an empty text, which CheckLines reports as missing.
        const std::string text = Resources::Text(LevelText::Path(level.lk_level_id)).value_or("");
        const bool isClassical = level.theme_type == ThemeType::WuDaLang;
        for (const std::string &problem : isClassical ? CheckLevel(level, text) : CheckLines(text))
            problems.push_back(Format("slot machine, level_{0}: {1}", level.lk_level_id, problem));
    }
    ruleHooks.GetDatabase.Clear();
    return problems;
}
// Constructing this constant hands the check over while the program's static objects are set up;
// no other code here calls it.
const AddRowCheck check(CheckShippedLevels);

}  // namespace

// The unknown keys are noted on the raw lines first, so a line that yields no row still has its
// keys examined.
Problems CheckLevel(const LuckyLevel &level, std::string_view text) {
    Problems problems = CheckLines(text);
    std::vector<LuckyLevelData> rows;
    for (const std::string &line : LevelText::Lines(text)) {
        // The name has to lead. Read applies the keys in their order, and the name fills the entry
        // from the catalogue, which would overwrite an info or gold given before it. A malformed
        // number throws out of this function.
        const auto row = line.starts_with("name=") ? LevelText::Read(line) : std::nullopt;
        // For a type that occurs twice the first line stands, and the later one is reported and
        // left out of the rows.
        if (!row) problems.push_back("a line that names nothing: " + line);
        else if (std::ranges::count(rows, row->type, &LuckyLevelData::type))
            problems.push_back("a second line: " + line);
        else rows.push_back(*row);
    }
    // Must come before the checks below, which look at the level through IsExist, SymbolsCache and
    // ItemsCache.
    Level::Define(rows);
    for (const LuckyLevelData &row : rows) {
        CheckGroupWords(problems, row);
        CheckText(problems, row);
    }
    CheckQualities(problems);
    CheckProducts(problems);
    CheckSettings(problems, level);
    CheckFight(problems, level);
    return problems;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
