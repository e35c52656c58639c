#include "hero/campaign/HeroHttpHelper.h"

#include <algorithm>

#include "data/purse/EmpResourceAddHelper.h"
#include "hero/campaign/BagHooks.h"
#include "hero/campaign/Book.h"
#include "hero/campaign/Deal.h"
#include "hero/campaign/Holding.h"
#include "hero/data/DataHooks.h"
#include "hero/data/EquipmentSlot.h"
#include "hero/data/HeroData.h"
#include "hero/data/HeroLevel.h"

namespace Orvane::Game::Lumbrell::Hero::HeroHttpHelper {

namespace {

// So many keys of a level.
struct KeyTerms {
    int lv = 0, key = 0;
    FIELDS(lv, key)
};

// Books keys in the purse, and as taken in their level.
void BookKeys(const KeyTerms &terms, const BaseModel &) {
    EmpResourceAddHelper::AddItem(BlockPropType::MainGoldKey, float(terms.key));
    HeroLevel level = HeroLevel::GetLevel(terms.lv).value();
    level.key += terms.key;
    HeroLevel::Update(level);
}
const Deal<KeyTerms, BaseModel> keyDeal("key", "hero_level/get_key", BookKeys);

// The book of a region, and the books held before it.
struct BookTerms {
    RegionType region{};
    bool isAd = false;
    Holding books;
    FIELDS(region, isAd, books)

    // How many of the books that a reply counts are new.
    int Gain(const Book &reply) const {
        constexpr int MostByVideo = 4;
        return isAd ? std::clamp(reply.book - ToInt(books.Before()), 1, MostByVideo) : 1;
    }
};

// Takes the server's count of books, and marks the region's as taken.
void BookBooks(const BookTerms &terms, const Book &reply) {
    HeroLevel::UpdateBook(reply.book, terms.region);
    terms.books.Settle(float(reply.book), float(terms.Gain(reply)));
}
const Deal<BookTerms, Book> bookDeal("book", "hero_level/get_book", BookBooks);

// What a copy from the server would overwrite: the chosen hero's base values, totals and talents, and what he wears.
std::vector<float> Outfit() {
    const HeroUser &hero = HeroUser::Data();
    std::vector<float> values{hero.hp, hero.atk, hero.def, hero.ck_up, hero.time_total, float(hero.kill_total)};
    values.push_back(float(BagHooks::highestStep().master_index));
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
    // Until it has succeeded, the next entry into the mode asks again.
    HeroUser::IsUpdated = false;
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
    AskServer<HeroData>({.api = "hero/get_hero_user", .mode = Asking::Quietly, .book = book, .failed = failed});
}

void GetHeroLevelLists(int lv, std::function<void(const HeroLevelDatas *)> callback) {
    const auto book = [lv, callback, asked = HeroLevel::BestLevelId()](HeroLevelDatas &reply) {
        // A list that a win has overtaken would take it back.
        if (HeroLevel::BestLevelId() != asked) return GetHeroLevelLists(lv, callback);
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

void GetLevelKey(int lv, int key, std::function<void()> callback) {
    const KeyTerms terms{lv, std::max(key, 1)};
    keyDeal.Ask({.terms = terms,
                 .fields = Form({{"lv", lv}, {"key_num", terms.key}}),
                 .done = [callback](const BaseModel &) { callback(); },
                 // Only a video brings more than one.
                 .isEarned = terms.key > 1});
}

void GetBook(RegionType regionType, int ad, std::function<void(int)> callback) {
    const BookTerms terms{regionType, ad > 0, Holding(BlockPropType::MainBookWar)};
    bookDeal.Ask({.terms = terms,
                  .fields = Form({{"region_type", int(regionType)}, {"watch_ad", ad}}),
                  .done = [terms, callback](const Book &reply) { callback(terms.Gain(reply)); },
                  .isEarned = terms.isAd});
}

void HeroOpenTreasureBox(int lv, int gold, int dp_weapon, int dp_armour,
                         std::function<void(HeroLevelDatas &)> callback) {
    const auto book = [callback = std::move(callback)](HeroLevelDatas &reply) {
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
