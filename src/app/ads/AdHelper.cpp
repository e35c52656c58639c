/*
 * Connects the game's requests for rewarded videos with RewardAdManager and the server. OnAd shows
 * a video and hands on whether it was earned, and OnAdReward builds on it. AdsReport first logs a
 * watched video, then sends it and marks the row once the server accepts. AdCodeConfigsGetList
 * stores the placements that AdCode reads later.
 */
#include "app/ads/AdHelper.h"

#include "app/ads/RewardAdManager.h"
#include "data/DBController.h"
#include "engine/format.h"
#include "engine/log.h"
#include "engine/time.h"
#include "foundation/net/CallServer.h"
#include "foundation/ui/Loading.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/PlayerPrefsUtils.h"

namespace Orvane::Game::Lumbrell {

namespace {

constexpr double SecondsBetweenReports = 30;

}  // namespace

void AdHelper::OnAd(AdUserActionType actionType, Callback callback) {
    if (AppConfig::IsDebug()) {
        if (callback) callback(true);
        return;
    }
    try {
        RewardAdManager::ShowAndroidRewardAd(actionType, [callback = std::move(callback)](bool earned) {
            // Runs for either outcome, so the loading display also goes when nothing was earned.
            Loading::Hide();
            if (!earned) Toast::Show("广告播放失败！", 2);
            if (callback) callback(earned);
        });
    } catch (const std::exception &error) {
        Log::Error(Format(" AdHelper {0} , ex ={1} ", EnumName(actionType), error.what()));
    }
}

void AdHelper::OnAdReward(AdUserActionType actionType, const Ref<Entity> &view, std::function<void()> book,
                          std::function<void()> show) {
    OnAd(actionType, [view, book = std::move(book), show = std::move(show)](bool earned) {
        if (!earned) return;
        if (book) book();
        if (view && show) show();
    });
}

void AdHelper::AdsReport(Ad ad) {
    // After a report at 100, one at 129 is dropped whole, without even a row in the log, and one
    // at 130 goes through. The very low starting value lets the first report pass.
    const double now = WallClock::Now();
    // A last report that lies in the future means that the clock was set back.
    if (now >= adReportTimeAt && now - adReportTimeAt < SecondsBetweenReports) return;
    // Set before the server answers, so a refused report uses up the 30 seconds too.
    adReportTimeAt = now;
    Ad::Add(ad);
    // Add comes first because the answer needs the stored row's ad_id. The id is captured by
    // value, as the parameter is gone when the answer arrives.
    AdsReport(ad, [ad_id = ad.ad_id](AdSource network) {
        RewardAdManager::adSource = network;
        // Only this column: whoever counts in the row may have written it meanwhile.
        DBController::DB().Execute("UPDATE Ad SET reported = 1 WHERE ad_id = ?", ad_id);
    });
}

void AdHelper::AdsReport(const Ad &ad, std::function<void(AdSource)> callback) {
    HttpFields fields = BaseHttpHelper::DebugFields();
    // Casts enums and numbers alike to int and sends them as decimal text.
    const auto add = [&](const char *name, auto number) { fields.emplace_back(name, std::to_string(int(number))); };
    add("adn_type", ad.adn_type);
    add("ad_type", ad.ad_type);
    fields.emplace_back("code_id", ad.slot_id);
    fields.emplace_back("ecpm", ad.ecpm);
    add("is_click", ad.clicked);
    add("status", 1);
    add("act", ad.action_type);
    // Takes the mode that runs now, not ad.scene_type; after Ad::Add(ad) the two are equal.
    add("scene_type", AppConstant::gameType);
    CallServer<AdResultModel>("ads/report", fields, [callback = std::move(callback)](const auto &answer) {
        if (answer.IsAccepted() && callback) callback(answer.reply.adn_type);
    });
}

void AdHelper::AdCodeConfigsGetList(std::function<void(bool, const std::string &)> callback) {
    BaseHttpHelper::Call<ADModel>(
        "ad_code_configs/get_list", BaseHttpHelper::DebugFields(),
        [callback](ADModel &reply, const std::string &text) {
            // Both values are stored before the callback, so it can already use the new
            // placements.
            Setbegin_adn_type(reply.begin_adn_type);
            AdCode::SetAdCodes(reply.ad_code_configs);
            if (callback) callback(true, text);
        },
        [callback](const std::string &) {
            if (callback) callback(false, "");
        });
}

// Gives 1 until a value has been stored.
int AdHelper::begin_adn_type() { return PlayerPrefsUtils::GetInt("begin_adn_type", 1); }
void AdHelper::Setbegin_adn_type(int network) { PlayerPrefsUtils::SetInt("begin_adn_type", network); }

}  // namespace Orvane::Game::Lumbrell
