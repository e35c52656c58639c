/*
 * Resolves names to types and types to entries, and expands group words in rule texts. For each
 * level the order is Clear, then Add for every row, then ResetData; Formatting uses the joined
 * names from then on. Play fills the database tables with entries that have no row yet. The name
 * lists and joined names are static, so the whole program shares one current level.
 */
#include "lucky/rules/BlockTypeHelper.h"

#include <algorithm>
#include <stdexcept>
#include <unordered_set>

#include "engine/database.h"
#include "engine/format.h"
#include "engine/log.h"
#include "foundation/util/Logs.h"
#include "lucky/rules/Catalogue.h"
#include "lucky/rules/RuleHooks.h"
#include "lucky/rules/RuleText.h"
#include "lucky/rules/Theme.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// The names are held by reference, so Formatting sees whatever ResetData last wrote without this
// table being rebuilt.
struct GroupWord {
    std::string_view word;
    const std::string &names;
};

// In the order in which they are replaced.
const GroupWord groupWords[] = {
    {"<cloths>", BlockTypeHelper::cloths},       {"<peoples>", BlockTypeHelper::peoples},
    {"<animals>", BlockTypeHelper::animals},     {"<birds>", BlockTypeHelper::birds},
    {"<fishs>", BlockTypeHelper::fishs},         {"<farms>", BlockTypeHelper::farms},
    {"<bags>", BlockTypeHelper::bags},           {"<signs>", BlockTypeHelper::signs},
    {"<treasures>", BlockTypeHelper::treasures}, {"<wines>", BlockTypeHelper::wines},
    {"<foods>", BlockTypeHelper::foods},         {"<foodSpices>", BlockTypeHelper::foodSpices},
    {"<grains>", BlockTypeHelper::foodGrains},   {"<fruits>", BlockTypeHelper::fruits},
    {"<flowers>", BlockTypeHelper::flowers},     {"<gems>", BlockTypeHelper::gems},
};

// Pairs the list that Add fills with the text that ResetData makes from it. Groups with fixed
// names are left out here, so a level cannot overwrite them.
struct LevelGroup {
    std::vector<std::string> &list;
    std::string &names;
};
const LevelGroup levelGroups[] = {
    {BlockTypeHelper::peopleLists, BlockTypeHelper::peoples},
    {BlockTypeHelper::animalLists, BlockTypeHelper::animals},
    {BlockTypeHelper::fishLists, BlockTypeHelper::fishs},
    {BlockTypeHelper::farmLists, BlockTypeHelper::farms},
    {BlockTypeHelper::foodLists, BlockTypeHelper::foods},
    {BlockTypeHelper::birdLists, BlockTypeHelper::birds},
    {BlockTypeHelper::foodSpiceLists, BlockTypeHelper::foodSpices},
    {BlockTypeHelper::foodGrainLists, BlockTypeHelper::foodGrains},
    {BlockTypeHelper::fruitLists, BlockTypeHelper::fruits},
    {BlockTypeHelper::flowerLists, BlockTypeHelper::flowers},
    {BlockTypeHelper::gemLists, BlockTypeHelper::gems},
};

// The list of a group that a level's row belongs to; spices and grains are known by their type.
std::vector<std::string> *ListOf(const BaseProp &data) {
    switch (data.group_type) {
    case PropGroupType::SymbolPeople: return &BlockTypeHelper::peopleLists;
    case PropGroupType::SymbolAnimal: return &BlockTypeHelper::animalLists;
    case PropGroupType::SymbolAnimalFish: return &BlockTypeHelper::fishLists;
    case PropGroupType::SymbolAnimalBird: return &BlockTypeHelper::birdLists;
    case PropGroupType::SymbolAnimalFarm: return &BlockTypeHelper::farmLists;
    case PropGroupType::SymbolPlantFruit: return &BlockTypeHelper::fruitLists;
    case PropGroupType::SymbolPlantFlower: return &BlockTypeHelper::flowerLists;
    case PropGroupType::SymbolFoodMain: return &BlockTypeHelper::foodLists;
    default: break;
    }
    // Reached only when the group has no list of its own. A row with neither a listed group nor a
    // type in these ranges gives null, which Add skips.
    if (IsWithin(data.type, PropType::FoodSpiceCu, PropType::FoodSpiceZiRan)) return &BlockTypeHelper::foodSpiceLists;
    if (IsWithin(data.type, PropType::FoodGrainXiaoMai, PropType::FoodGrainDaDou))
        return &BlockTypeHelper::foodGrainLists;
    return nullptr;
}

// Adds a name to a list that does not have it.
void AddOnce(std::vector<std::string> &list, const std::string &name) {
    // A level may hold several rows of the same name, yet the joined text should name it once.
    if (std::find(list.begin(), list.end(), name) == list.end()) list.push_back(name);
}

// What all rows of the catalogue take from an entry.
template <class Row> Row MakeRow(PropType type, const PropInfo &entry) {
    Row row;
    row.type = type;
    row.name = entry.name;
    row.info = entry.info;
    row.tip = entry.tip;
    row.quality_type = entry.qualityType;
    row.tag = EnumName(type);
    row.group_type = PropGroup::GetPropGroupType(type);
    return row;
}

// Writes the entry of a type into its table. Keys are those under which the rows ship.
void Seed(Database &database, PropType type, const PropInfo &entry) {
    // The order of the tests matters: assets lie above AsssetStart, items below SymbolUnify, and
    // what remains is a symbol. Asset keys count from AsssetStart, so AsssetStart + 5 gets key 5,
    // while items and symbols use the type number itself. Item rows take no gold from the entry.
    if (type > PropType::AsssetStart) {
        auto row = MakeRow<LuckyAsset>(type, entry);
        row.lk_asset_id = int(type) - int(PropType::AsssetStart);
        row.each_spin_gold = entry.earn;
        database.Insert(row);
    } else if (type < PropType::SymbolUnify) {
        auto row = MakeRow<LuckyPropItem>(type, entry);
        row.lk_prop_item_id = int(type);
        database.Insert(row);
    } else {
        auto row = MakeRow<LuckyPropSymbol>(type, entry);
        row.lk_prop_symbol_id = int(type);
        row.each_spin_gold = entry.earn;
        row.parent_info = entry.GetRoleInfo(RoleType::Parent);
        row.single = entry.max;
        database.Insert(row);
    }
}

// Whether a type is a face of one of the two dice.
bool IsDieFace(PropType type) {
    // The catalogue answers a face with the entry of its die. Without this test, Play would write
    // extra rows that carry the die's name under the types of its faces.
    return IsWithin(type, PropType::DiceThreeSidedNum1, PropType::DiceThreeSidedNum3) ||
           IsWithin(type, PropType::DiceFiveSidedNum1, PropType::DiceFiveSidedNum5);
}

}  // namespace

PropType BlockTypeHelper::GetPropType(std::string_view name) {
    if (name.empty()) return PropType::Empty;
    std::string cleaned;
    // The view is pointed at the cleaned copy, which is declared outside the condition so that it
    // outlives the lookups. Names without these characters are not copied.
    if (name.find_first_of(",()") != std::string_view::npos) name = cleaned = RuleText::Without(name, {",", "(", ")"});
    name = RuleText::Trim(name);
    PropType type = BlockTypeItemInfos::GetItemPropType(name);
    // Each table is asked only if the ones before it gave Empty. In the money theme its own names
    // therefore win over ordinary symbols of the same name, but not over items.
    if (type == PropType::Empty && IsMoneyTheme()) type = ruleHooks.GetMoneyPropType(name);
    if (type == PropType::Empty) type = BlockTypeSymbolInfos::GetPropType(name);
    if (type == PropType::Empty) type = BlockTypeAsssetInfos::GetAsssetType(name);
    return type;
}

std::shared_ptr<PropInfo> BlockTypeHelper::GetPropInfo(PropType propType) {
    if (propType == PropType::Empty || propType == PropType::SymbolEmpty) return nullptr;
    // The ranges are tested from low to high, with assets taken out before the hook is asked. What
    // reaches the hook lies from SymbolEnd up to, but not including, PowerEnd.
    if (propType < PropType::ItemEnd) return BlockTypeItem::GetItemPropInfo(propType);
    if (propType < PropType::SymbolEnd) return BlockTypeSymbol::GetSymbolPropInfo(propType);
    if (propType >= PropType::PowerEnd) return BlockTypeAssset::GetAsssetPropInfo(propType);
    auto entry = ruleHooks.GetMoneyPropInfo(propType);
    // Only types below MoneyThemeEnd are logged when they have no entry; later ones return null
    // quietly.
    if (!entry && propType < PropType::MoneyThemeEnd)
        Logs::Error(Format(" --------------------》》》》GetPropInfo propType={0}没找到信息", EnumName(propType)));
    return entry;
}

PropQualityType BlockTypeHelper::GetQualityType(std::string_view description) {
    static constexpr std::pair<std::string_view, PropQualityType> descriptions[] = {
        {"", PropQualityType::No},         {"资产", PropQualityType::Asset},
        {"主角", PropQualityType::Main},   {"空", PropQualityType::Empty},
        {"普通", PropQualityType::Normal}, {"非凡", PropQualityType::Good},
        {"稀有", PropQualityType::Rare},   {"悱瑺浠洧", PropQualityType::Perfect},
        {"史诗", PropQualityType::Epic},   {"传奇", PropQualityType::Legendary},
    };
    // The match is exact, with no trimming. An empty description is valid and means No, so only an
    // unlisted word throws.
    for (const auto &[text, quality] : descriptions)
        if (text == description) return quality;
    throw std::invalid_argument("Not found. (description: " + std::string(description) + ")");
}

PropType BlockTypeHelper::GetEnemyType(std::string_view name) {
    // Cleaned in the same way as in GetPropType, so "(a)," gives EnemyA. Any other text gives
    // Empty.
    const std::string cleaned = RuleText::Without(name, {",", "(", ")"});
    const std::string_view letter = RuleText::Trim(cleaned);
    if (letter == "a" || letter == "A") return PropType::EnemyA;
    if (letter == "b" || letter == "B") return PropType::EnemyB;
    if (letter == "c" || letter == "C") return PropType::EnemyC;
    return PropType::Empty;
}

std::string BlockTypeHelper::Formatting(std::string_view info) {
    std::string text(info);
    // The brackets are part of the word and vanish with it: "<wines>" becomes "葡萄酒,玫瑰酒,酒,米酒".
    // Brackets that hold anything else stay for the caller to read, and a group with no names
    // leaves nothing behind.
    for (const GroupWord &group : groupWords) RuleText::Replace(text, group.word, group.names);
    return text;
}

void BlockTypeHelper::Clear() {
    for (const LevelGroup &group : levelGroups) group.list.clear();
    weaponLists.clear();
}

void BlockTypeHelper::Add(const BaseProp &data) {
    // The three tests are independent, so one row can enter more than one list. Gems are known by
    // their range of types, and weapons are kept as types with duplicates, one for each row.
    if (std::vector<std::string> *list = ListOf(data)) AddOnce(*list, data.name);
    if (IsWeapon(data.type)) weaponLists.push_back(data.type);
    if (IsWithin(data.type, PropType::GemBlueGem_SG, PropType::GemPearl)) AddOnce(gemLists, data.name);
}

void BlockTypeHelper::ResetData() {
    // A group without rows in this level gets an empty text, which also replaces the names that
    // the header starts it with.
    for (const LevelGroup &group : levelGroups) group.names = Join(group.list, ",");
}

void BlockTypeHelper::Play() {
    Database &database = ruleHooks.GetDatabase();
    // Types found in any of the three tables count as present, which lets a later start skip what
    // an earlier one added.
    std::unordered_set<int> present;
    for (const char *table : {"LuckyPropSymbol", "LuckyPropItem", "LuckyAsset"})
        for (const auto &row : database.Rows("SELECT type FROM " + Database::Quoted(table)))
            present.insert(std::stoi(row.front()));
    PropInfo::isReplace = false;
    database.Together([&] {
        for (const EnumMember &member : EnumMembers<PropType>()) {
            const auto type = PropType(member.value);
            if (present.contains(int(member.value)) || IsDieFace(type)) continue;
            // The catalogue is itself read from these tables, unless UseCatalogue supplied other
            // rows, so a type without a row mostly has no entry there either. The entries written
            // here then come from the money theme's hook.
            if (const auto entry = GetPropInfo(type)) Seed(database, type, *entry);
        }
    });
}

void BlockTypeHelper::_Play() {
    for (const EnumMember &member : EnumMembers<PropType>()) Log::Info(Format("{0}:{1}", member.name, member.value));
}

}  // namespace Orvane::Game::Lumbrell::Lucky
