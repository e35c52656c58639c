#include "hero/campaign/HeroHttpHelper.h"

#include <algorithm>

#include "data/purse/EmpResourceAddHelper.h"
#include "hero/campaign/AskServer.h"
#include "hero/data/DataHooks.h"
#include "hero/data/EquipmentSlot.h"
#include "hero/data/HeroData.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroRegion.h"

namespace Orvane::Game::Lumbrell::Hero::HeroHttpHelper {

namespace {

constexpr const char *KeyApi = "hero_level/get_key", *BookApi = "hero_level/get_book";

// Credits what a lost answer held, which must then not be fetched as well.
void Credit(const char *api, BlockPropType type, int amount) {
    EmpResourceAddHelper::AddItem(type, float(amount));
    ForgetUnanswered(api);
}

// Credits the keys and books that the server has given out, but whose answers never came. Of a book only the one is
// known that every claim brings. An answer that is still on its way will book its own.
void CreditUnheard(const HeroLevelDatas &reply) {
    if (IsAsking(KeyApi) || IsAsking(BookApi)) return;
    const std::vector<HeroRegion> regions = HeroRegion::GetRegions();
    for (const HeroLevelData &told : reply.lists) {
        const auto own = HeroLevel::GetLevel(told.lv);
        if (!own) continue;
        if (own->key < 1 && told.key > 0) Credit(KeyApi, BlockPropType::MainGoldKey, told.key);
        if (own->book < 1 && told.book > 0 && std::ranges::count(regions, told.lv, &HeroRegion::book_unlock_lv) > 0)
            Credit(BookApi, BlockPropType::MainBookWar, 1);
    }
}

// What a copy from the server would overwrite: the chosen hero's base values and what he wears.
std::vector<float> Outfit() {
    const HeroUser &hero = HeroUser::Data();
    std::vector<float> values{hero.hp, hero.atk, hero.def, hero.ck_up};
    for (const EquipmentSlot &slot : EquipmentSlots) values.push_back(float(hero.*slot.wornId));
    return values;
}

// Takes the server's hero and talents.
void Store(const HeroData &reply) {
    HeroData::HeroDataCache() = reply;
    DevelopmentHooks::syncIndexData(reply.hero_data.main_index, reply.hero_data.master_index);
    // A late answer may be about the hero who was chosen before.
    if (reply.hero_data.hero_type == HeroUser::GetData().hero_type) HeroUser::SyncHeroUser(reply.hero_data);
    HeroDevelopmentMaster::SyncData(reply.master_data);
    HeroUser::IsUpdated = true;
}

}  // namespace

void GetHeroUser(HttpResult callback) {
    const auto book = [callback, asked = Outfit()](HeroData &reply) {
        // A copy that a change has overtaken would take it back.
        if (Outfit() != asked) return GetHeroUser(callback);
        if (reply.hero_data.hp > 0) Store(reply);
        callback(true, "");
    };
    const auto failed = [callback](const std::string &reason) {
        callback(false, reason);
        BaseHttpHelper::error_reason = reason;
    };
    AskServer<HeroData>(
        {.api = "hero/get_hero_user", .fields = Form(), .mode = Asking::Quietly, .book = book, .failed = failed});
}

void GetHeroLevelLists(int lv, std::function<void(const HeroLevelDatas *)> callback) {
    const auto book = [callback](HeroLevelDatas &reply) {
        CreditUnheard(reply);
        HeroLevelDatas::Update(reply);
        callback(&reply);
    };
    const auto failed = [callback](const std::string &reason) {
        BaseHttpHelper::error_reason = reason;
        callback(nullptr);
    };
    AskServer<HeroLevelDatas>({.api = "hero_level/get_lists",
                               .fields = Form({{"lv", lv}}),
                               .mode = Asking::Quietly,
                               .book = book,
                               .failed = failed});
}

void GetLevelKey(int lv, int key, std::function<void(BaseModel &)> callback) {
    AskServer<BaseModel>(
        {.api = KeyApi, .fields = Form({{"lv", lv}, {"key_num", std::max(key, 1)}}), .book = std::move(callback)});
}

void GetBook(RegionType regionType, int ad, std::function<void(Book &)> callback) {
    AskServer<Book>({.api = BookApi,
                     .fields = Form({{"region_type", int(regionType)}, {"watch_ad", ad}}),
                     .book = std::move(callback)});
}

void HeroOpenTreasureBox(int lv, int gold, int dp_weapon, int dp_armour,
                         std::function<void(HeroLevelDatas &)> callback) {
    const auto book = [callback = std::move(callback)](HeroLevelDatas &reply) {
        CreditUnheard(reply);
        HeroLevelDatas::Update(reply);
        callback(reply);
    };
    AskServer<HeroLevelDatas>(
        {.api = "hero_level/open_treasure_box",
         .fields =
             Form({{"lv", lv}, {"gold", gold}, {"dp_weapon", dp_weapon}, {"dp_armour", dp_armour}, {"watch_ad", 0}}),
         .book = book});
}

}  // namespace Orvane::Game::Lumbrell::Hero::HeroHttpHelper
