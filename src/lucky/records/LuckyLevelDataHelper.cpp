/*
 * Holds the symbol and item definitions of the level that is played and draws offers from them.
 * Level texts, built in or from the server, become stored rows line by line, and Define rebuilds
 * both caches from such rows. The draws read these caches; only GetPropSymbol can look beyond
 * them. Definitions are shared pointers, so a change to one is seen by whoever holds it. Levels
 * from the server are stored only while the theme is still the one they were requested for.
 */
#include "lucky/records/LuckyLevelDataHelper.h"

#include "engine/format.h"
#include "engine/log.h"
#include "engine/resources.h"
#include "engine/time.h"
#include "foundation/ui/Toast.h"
#include "lucky/board/GameController.h"
#include "lucky/board/Offer.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LevelText.h"
#include "lucky/records/LuckyServer.h"
#include "lucky/records/LuckyUserHelper.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/PropSymbolOrderParser.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Helper = LuckyLevelDataHelper;

// Limits on the draws for one offer. Without them the loop would never end in a level with fewer
// fitting definitions than were asked for.
constexpr int SymbolAttempts = 257, ItemAttempts = 129;
constexpr int MostPromised = 3, RarePercent = 71;
constexpr float FullHealth = 100;

// The definition of a type in a cache, or nothing.
template <class Prop> Prop Cached(const std::vector<Prop> &cache, PropType type) {
    const auto found = std::ranges::find_if(cache, [type](const Prop &prop) { return prop->type == type; });
    return found == cache.end() ? nullptr : *found;
}

// A random definition among those that pass a test, or nothing.
template <class Prop, class Test> Prop AnyOf(const std::vector<Prop> &cache, const Test &test) {
    std::vector<const Prop *> fitting;
    for (const Prop &prop : cache)
        if (test(*prop)) fitting.push_back(&prop);
    return fitting.empty() ? nullptr : *Random::Pick(fitting);
}

// A random definition of a quality, an ignored one only when there is no other.
template <class Prop>
Prop OfQuality(const std::vector<Prop> &cache, PropQualityType quality, const Helper::Types &ignores) {
    const auto fits = [quality](const BaseProp &prop) { return prop.quality_type == quality; };
    // The ignored types are left out at first. The second draw can return one of them, so a caller
    // that needs different types must check again, as Take does.
    const Prop fresh = AnyOf(cache, [&](const BaseProp &prop) { return fits(prop) && !Holds(ignores, prop.type); });
    return fresh ? fresh : AnyOf(cache, fits);
}

// Puts a drawn definition into an offer, unless it may not be offered or is there already.
template <class Prop> void Take(std::vector<Prop> &offer, Helper::Types &ignores, const Prop &drawn) {
    // OfQuality can return nothing or an ignored type, and both are refused here. Noting each
    // accepted type in ignores keeps repeats out of the offer.
    if (!drawn || drawn->quality_type == PropQualityType::No || Holds(ignores, drawn->type)) return;
    offer.push_back(drawn);
    ignores.push_back(drawn->type);
}

// A definition with what a level's row says, its group words replaced.
template <class Prop> std::shared_ptr<Prop> FromRow(const LuckyLevelData &row) {
    const auto prop = std::make_shared<Prop>();
    // Copies only the BaseProp part of the row. What LuckyLevelData adds, such as single, has to
    // be set by the caller.
    static_cast<BaseProp &>(*prop) = row;
    prop->info = BlockTypeHelper::Formatting(row.info);
    prop->tip = BlockTypeHelper::Formatting(row.tip);
    return prop;
}

}  // namespace

void Helper::GetLevels(std::function<void(const LuckyLevels &)> callback) {
    const ThemeType theme = AppConstant::LuckyThemeType();
    const auto store = [theme, callback](const ServerAnswer<LuckyLevels> &answer) {
        // An answer that comes late must not lock its levels by the other theme's progress.
        if (!answer.IsAccepted() || theme != AppConstant::LuckyThemeType()) return;
        LuckyLevel::Add(answer.reply.lists);
        if (callback) callback(answer.reply);
    };
    LuckyServer::Request<LuckyLevels>("lucky_levels/get_lucky_levels", {LuckyServer::Theme()}, store);
}

void Helper::GetLuckyLevelByLvs(int lv, std::function<void(const LuckyLevel &)> callback) {
    const HttpFields fields = {{"lv", std::to_string(lv)}, LuckyServer::Theme()};
    const ThemeType theme = AppConstant::LuckyThemeType();
    const auto store = [lv, theme, callback](const ServerAnswer<LuckyLevel> &answer) {
        // An answer that comes late must neither land in another theme nor take the targets from a run.
        if (answer.IsAccepted() && theme == AppConstant::LuckyThemeType()) {
            LuckyLevel::Add(answer.reply);
            LuckyLevelData::Add(lv, answer.reply.lucky_level_datas);
            if (!GameController::IsInLevel()) LuckyLevel::Reset();
        }
        // Reached also after a refusal or a change of theme, so the receiver must not assume that
        // anything was stored.
        if (callback) callback(answer.reply);
    };
    LuckyServer::Request<LuckyLevel>("lucky_levels/get_lucky_level_by_lv", fields, store);
}

void Helper::AddData(std::string_view name, std::function<void(const BaseModel &)> callback) {
    const HttpFields fields = {{"name", std::string(name)}, {"lv", "1"}, {"theme_code", "money"}};
    LuckyServer::Request<BaseModel>("lucky_levels/add_data", fields, [callback](const ServerAnswer<BaseModel> &answer) {
        if (answer.IsAccepted() && callback) callback(answer.reply);
    });
}

void Helper::InitLevelDatas(int lv) {
    // A level past the last built-in one and a missing resource both give an empty text. Nothing
    // is stored then, and the list of loaded types is left alone.
    const std::string text =
        lv <= LevelText::LastBuiltIn ? Resources::Text(LevelText::Path(LevelText::IdOf(lv))).value_or("") : "";
    if (text.empty()) return Toast::Show("关卡数据错误！", 2);
    InitLevelDatas(lv, text);
}

void Helper::InitLevelDatas(int lv, std::string_view text) {
    // Cleared once for the whole text and not for each line, since repeats among the lines could
    // not be found otherwise.
    LuckyLevelData::Clear();
    for (const std::string &line : LevelText::Lines(text)) InitLevelDatas(lv, lv, line);
}

void Helper::InitLevelDatas(int lv, int lv_ori, std::string_view line) {
    // Empty lines are counted here but not as failures: ten lines with two empty and one
    // unreadable raise num by 10 and count by 1.
    ++num;
    if (line.empty()) return;
    std::optional<LuckyLevelData> entry;
    Log::Guard(line, [&] { entry = LevelText::Read(line); });
    if (!entry) {
        ++count;
        return;
    }
    entry->lv = lv;
    entry->lv_ori = lv_ori;
    LuckyLevelData::Add(lv, *entry);
}

void Helper::Define(const std::vector<LuckyLevelData> &rows) {
    Reset();
    BlockTypeHelper::Clear();
    // The names of the whole level are collected before the second loop, because FromRow replaces
    // group words and a word may depend on rows further down.
    for (const LuckyLevelData &row : rows) BlockTypeHelper::Add(row);
    BlockTypeHelper::ResetData();
    for (const LuckyLevelData &row : rows) {
        if (IsExist(row.type)) continue;
        // Types below SymbolUnify are items, except the weapons, which go on to the symbols.
        if (row.type < PropType::SymbolUnify && !IsWeapon(row.type)) {
            itemsCache.push_back(FromRow<LuckyPropItem>(row));
            continue;
        }
        const Symbol symbol = FromRow<LuckyPropSymbol>(row);
        symbol->single = row.single;
        symbol->hp = FullHealth;
        symbolsCache.push_back(symbol);
    }
}

void Helper::Reset() {
    symbolsCache.clear();
    itemsCache.clear();
    PropSymbolOrderParserHelper::Reset();
}

bool Helper::IsExist(PropType propType) { return Cached(itemsCache, propType) || Cached(symbolsCache, propType); }

// Changes the shared definition and not the stored row, so the next Define brings the row's
// quality back.
void Helper::UpdateSymbolQualityType(PropType propType, PropQualityType targetQualityType) {
    if (const Symbol symbol = Cached(symbolsCache, propType)) symbol->quality_type = targetQualityType;
}

Helper::Symbol Helper::GetPropSymbol(PropType type) {
    if (symbolsCache.empty()) return nullptr;
    if (type == PropType::SymbolUnify) return GetRandomSymbol();
    if (const Symbol symbol = Cached(symbolsCache, type)) return symbol;
    // A missing type below PowerIQ simply gives nothing. From there on it is looked up outside the
    // cache with a warning, and the result can still be null.
    if (type < PropType::PowerIQ) return nullptr;
    const Symbol row = LuckyPropSymbol::GetProp(type);
    Log::Warn(Format("没有找到数据:type={0}！symbol={1}！", EnumName(type), row ? row->name : ""));
    return row;
}

Helper::Item Helper::GetPropItem(PropType type) {
    if (IsWithin(type, PropType::ItemNormal, PropType::ItemPerfect)) {
        // The distance from ItemNormal is carried over to the qualities: a type two places above
        // it asks for the quality two places above Normal. Both enums must therefore keep the same
        // order.
        const auto quality = PropQualityType(int(PropQualityType::Normal) + int(type) - int(PropType::ItemNormal));
        if (const Item item = GetRandomItemByQualityType(quality, {})) return item;
    }
    // Also reached when no item has the wanted quality. ItemNormal then takes a random item of
    // whatever quality, while the types above it need an entry of exactly their own type.
    return Cached(itemsCache, GetItemPropType(type));
}

PropType Helper::GetItemPropType(PropType type) {
    if (itemsCache.empty()) return PropType::Empty;
    // As an argument Empty asks for a random item; as a result it means that there is none.
    if (type == PropType::Empty || type == PropType::ItemUnify || type == PropType::ItemNormal)
        return Random::Pick(itemsCache)->type;
    return Cached(itemsCache, type) ? type : PropType::Empty;
}

std::vector<Helper::Symbol> Helper::GetAssignPropSymbols(const Types &propTypes) {
    std::vector<Symbol> symbols;
    for (const PropType type : propTypes)
        if (const Symbol symbol = Cached(symbolsCache, type)) symbols.push_back(symbol);
    return symbols;
}

Helper::Symbol Helper::GetRandomSymbol() {
    // Gives null when the level has nothing but weapons.
    return AnyOf(symbolsCache, [](const BaseProp &symbol) { return !IsWeapon(symbol.type); });
}

Helper::Symbol Helper::GetRandomSymbolByQualityType(PropQualityType qualityType, const Types &ignores) {
    return OfQuality(symbolsCache, qualityType, ignores);
}

Helper::Item Helper::GetRandomItemByQualityType(PropQualityType qualityType, const Types &ignores) {
    return OfQuality(itemsCache, qualityType, ignores);
}

std::vector<Helper::Symbol> Helper::GetRandomSymbols(int num, Types ignores, Qualities qualityTypes) {
    // The draw compares single types, so a filter on SymbolWeapon has to be spelled out as the
    // whole weapon list.
    if (LuckyLevel::FilterDatas().contains(PropType::SymbolWeapon))
        ignores.insert(ignores.end(), BlockTypeHelper::weaponLists.begin(), BlockTypeHelper::weaponLists.end());
    for (const auto &[type, name] : LuckyLevel::FilterDatas()) ignores.push_back(type);
    if (qualityTypes.empty()) qualityTypes = GetQueueQualityType();
    std::vector<Symbol> offer;
    // The attempt number also selects the quality: with two given, attempts 0 and 1 use them and
    // later ones draw their own. Attempts that add nothing count too, so a given quality is tried
    // once.
    for (size_t attempt = 0; attempt < SymbolAttempts && int(offer.size()) < std::min(num, MostAtOnce); ++attempt) {
        const auto quality =
            attempt < qualityTypes.size() ? qualityTypes[attempt] : LuckyUserHelper::GetPropQualityType();
        Take(offer, ignores, GetRandomSymbolByQualityType(quality, ignores));
    }
    return offer;
}

std::vector<Helper::Item> Helper::GetRandomItems(int num, Types ignores) {
    std::vector<Item> offer;
    if (itemsCache.empty()) return offer;
    for (int attempt = 0; attempt < ItemAttempts && int(offer.size()) < num; ++attempt) {
        const Item drawn = GetRandomItemByQualityType(LuckyUserHelper::GetPropQualityType(), ignores);
        // When nothing has the drawn quality, the whole cache is used, which the check above has
        // shown not to be empty. Take still refuses ignored types and repeats.
        Take(offer, ignores, drawn ? drawn : Random::Pick(itemsCache));
    }
    return offer;
}

Helper::Qualities Helper::GetQueueQualityType() {
    Qualities qualities;
    for (const auto &order : Offer::GetQualityData()) {
        // The clamp keeps the number between 1 and 3, whatever number the order holds.
        const size_t promised = size_t(std::clamp(Random::Range(order->num, MostPromised), 1, MostPromised));
        qualities.assign(promised, PropQualityType::Normal);
        if (order->orderType != PropSymbolOrderType::SelectSymbolBecomeRareorBetter) continue;
        // A roll of 70 gives Rare and a roll of 71 gives Perfect. Orders of another kind have left
        // the loop body above and keep Normal.
        for (PropQualityType &quality : qualities)
            quality = Random::Range(0, 100) < RarePercent ? PropQualityType::Rare : PropQualityType::Perfect;
    }
    return qualities;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
