/*
 * Keeps the log of watched ads in the Ad table and the server's placements as JSON in the
 * preferences. Both Add overloads stamp their row through Insert, and the daily queries find it
 * again by play_d. CheckAd has AdHelper fetch and store the placements; GetAdCode copies them into
 * one map per network when a reason is not there yet.
 */
#include "app/ads/Ad.h"

#include "app/ads/AdHelper.h"
#include "app/start/StartSteps.h"
#include "data/DBController.h"
#include "data/player/EmpUser.h"
#include "engine/json.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/PlayerPrefsUtils.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell {

RECORD(Ad);

namespace {

// Where the server lists no placement for a reason.
constexpr std::string_view FirstNetwork = "945008000", FirstNetworkDebug = "945009000",
                           SecondNetwork = "1080600000008000";

// Stamps a row with today and stores it.
void Insert(Ad &ad) {
    // The row is changed in place, so the caller sees the stamps; AdHelper::AdsReport also reads
    // ad_id from it afterwards.
    ad.num = ad.num_d = 1;
    ad.play_d = TimeHelper::PlayDay();
    ad.month = EmpUser::Month();
    ad.created_at = TimeHelper::GetTimeStamp10();
    DBController::DB().Insert(ad);
}

}  // namespace

std::optional<Ad> Ad::Get(AdUserActionType actionType) {
    return DBController::DB().First<Ad>("SELECT * FROM Ad WHERE action_type = ?", actionType);
}

std::optional<Ad> Ad::GetDayAd(AdUserActionType type) {
    return DBController::DB().First<Ad>("SELECT * FROM Ad WHERE action_type = ? AND play_d = ?", type,
                                        TimeHelper::PlayDay());
}

std::vector<Ad> Ad::GetDayAdForPlayDay() {
    return DBController::DB().List<Ad>("SELECT * FROM Ad WHERE play_d = ?", TimeHelper::PlayDay());
}

BaseSqliteHelper Ad::GetCountByActionAndFlag(AdUserActionType actionType, int flag) {
    return DBController::DB()
        .First<BaseSqliteHelper>("SELECT count(*) AS count FROM Ad WHERE action_type = ? AND flag = ? AND play_d = ?",
                                 actionType, flag, TimeHelper::PlayDay())
        .value_or(BaseSqliteHelper());
}

void Ad::Add(Ad &ad) {
    ad.scene_type = AppConstant::gameType;
    Insert(ad);
}

// Unlike the overload that takes a row, this one leaves scene_type at its default.
void Ad::Add(AdUserActionType action_type, int flag) {
    Ad ad;
    ad.action_type = action_type;
    ad.flag = flag;
    Insert(ad);
}

void Ad::Update(const Ad &ad) { DBController::DB().Update(ad); }

void Ad::Delete(AdUserActionType action_type) {
    if (const std::optional<Ad> ad = Get(action_type)) DBController::DB().Delete(*ad);
}

std::vector<AdCode> AdCode::AdCodes() {
    std::vector<AdCode> codes;
    Json::Read(PlayerPrefsUtils::GetString("ad_helper_ads"), codes);
    return codes;
}

void AdCode::SetAdCodes(const std::vector<AdCode> &codes) {
    PlayerPrefsUtils::SetString("ad_helper_ads", Json::Write(codes));
}

void AdCode::CheckAd(std::function<void(bool)> answered) {
    AdHelper::AdCodeConfigsGetList([answered = std::move(answered)](bool arrived, const std::string &) {
        // The flag is set before the callback runs, so the callback already sees it.
        if (arrived) isCheckAd = true;
        if (answered) answered(arrived);
    });
}

void AdCode::InitData() {
    // Every source but CSJ lands in the second map, and a later entry for the same reason replaces
    // an earlier one.
    for (const AdCode &code : AdCodes()) (code.adn_type == AdSource::CSJ ? ad_dic_csj : ad_dic_gdt)[code.act] = code;
}

std::string AdCode::GetAdCode(AdUserActionType actionType, AdSource adSource, AdType) {
    const bool first = adSource == AdSource::CSJ;
    const std::string general(first ? AppConstant::IsDebug() ? FirstNetworkDebug : FirstNetwork : SecondNetwork);
    // An empty stored list wins over maps that were filled before.
    if (AdCodes().empty()) return general;
    std::map<AdUserActionType, AdCode> &codes = first ? ad_dic_csj : ad_dic_gdt;
    if (!codes.contains(actionType)) InitData();
    // Looked up with find, because operator[] would insert an empty entry and contains would then
    // keep InitData from running for this reason.
    const auto found = codes.find(actionType);
    return found == codes.end() ? general : found->second.code_id;
}

}  // namespace Orvane::Game::Lumbrell
