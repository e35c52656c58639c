// The log of ads that were watched, and the placements under which the networks know them.
#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "app/ads/AdTypes.h"
#include "data/BaseSqliteHelper.h"
#include "data/modes/HeroTypes.h"
#include "foundation/net/BaseModel.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell {

// One ad that was watched. Screens with a daily limit count these rows and add their own.
class Ad : public BaseModel {
public:
    int ad_id = 0;
    int num = 0;
    // The court's month counter.
    int month = 0;
    GameSceneType scene_type{};
    AdUserActionType action_type{};
    AdEvent ad_event{};
    AdType ad_type{};
    AdSource adn_type{};
    Hero::HeroPlayerType hero_type{};
    std::string rit_id, ecpm, slot_id;
    int clicked = 0;
    // 1 once the server has accepted the report.
    int reported = 0;
    std::string name;
    // A mark of whoever counts.
    int flag = 0;
    int lv = 0, play_d = 0, num_d = 0, created_at = 0, updated_at = 0;

    MORE_FIELDS(BaseModel, ad_id, num, month, scene_type, action_type, ad_event, ad_type, adn_type, hero_type, rit_id,
                ecpm, slot_id, clicked, reported, name, flag, lv, play_d, num_d, created_at, updated_at)
    KEY(ad_id)

    // The first row of any day, and of today.
    static std::optional<Ad> Get(AdUserActionType actionType);
    static std::optional<Ad> GetDayAd(AdUserActionType type);
    // Everything that was watched today.
    static std::vector<Ad> GetDayAdForPlayDay();
    // In `count`: today's rows with this mark.
    static BaseSqliteHelper GetCountByActionAndFlag(AdUserActionType actionType, int flag);
    // Stamps a row with today and the running mode, and stores it.
    static void Add(Ad &ad);
    // Stores a row that only counts, under a mark.
    static void Add(AdUserActionType action_type, int flag);
    // Writes the row.
    static void Update(const Ad &ad);
    // Alias of Update.
    static void Update2(const Ad &ad) { Update(ad); }
    // Deletes the first row of a reason.
    static void Delete(AdUserActionType action_type);
};

// The number under which a network knows the place of an ad in the game.
class AdCode {
public:
    int id = 0;
    AdSource adn_type{};
    AdType ad_type{};
    AdUserActionType act{};
    std::string code_id;

    FIELDS(id, adn_type, ad_type, act, code_id)

    // The stored list; empty when there is none.
    static std::vector<AdCode> AdCodes();
    // Stores the list.
    static void SetAdCodes(const std::vector<AdCode> &codes);
    // Fetches the list for the start-up queue, which polls isCheckAd.
    static void CheckAd(std::function<void(bool)> answered = {});
    // The placement for a reason, or the network's general one.
    static std::string GetAdCode(AdUserActionType actionType, AdSource adSource, AdType adType = AdType::RewardAd);
    // Takes the stored list over. A reason that a newer list leaves out keeps its placement.
    static void InitData();

    static inline bool isCheckAd = false;
    static inline std::map<AdUserActionType, AdCode> ad_dic_csj, ad_dic_gdt;
};

// The reply to a report.
class AdResultModel : public BaseModel {
public:
    AdSource adn_type{};
    MORE_FIELDS(BaseModel, adn_type)
};

// The server's list of placements.
class ADModel : public BaseModel {
public:
    int begin_adn_type = 0;
    std::vector<AdCode> ad_code_configs;
    MORE_FIELDS(BaseModel, begin_adn_type, ad_code_configs)
};

}  // namespace Orvane::Game::Lumbrell
