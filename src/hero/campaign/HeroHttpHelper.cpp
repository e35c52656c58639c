#include "hero/campaign/HeroHttpHelper.h"

#include <algorithm>

#include "hero/campaign/AskServer.h"
#include "hero/data/DataHooks.h"
#include "hero/data/HeroData.h"

namespace Orvane::Game::Lumbrell::Hero::HeroHttpHelper {

namespace {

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
    const auto book = [callback](HeroData &reply) {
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
    AskServer<BaseModel>({.api = "hero_level/get_key",
                          .fields = Form({{"lv", lv}, {"key_num", std::max(key, 1)}}),
                          .book = std::move(callback)});
}

void GetBook(RegionType regionType, int ad, std::function<void(Book &)> callback) {
    AskServer<Book>({.api = "hero_level/get_book",
                     .fields = Form({{"region_type", int(regionType)}, {"watch_ad", ad}}),
                     .book = std::move(callback)});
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
