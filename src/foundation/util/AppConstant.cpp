/*
 * Answers from the settings and chooses the server. The addresses are read once and kept in a
 * table with failure counts for the whole run; asking for one picks the lowest count and charging
 * one raises it, so later requests move to another server.
 */
#include "foundation/util/AppConstant.h"

#include <algorithm>

#include "engine/game.h"
#include "foundation/util/Settings.h"

namespace Orvane::Game::Lumbrell {

bool AppConstant::IsDebug() { return GameOptions().developer; }
bool AppConfig::IsDebug() { return GameOptions().developer; }

std::string AppConstant::AppVersion() { return Settings::Text("app_version"); }
std::string AppConstant::Fr() { return Settings::Text("channel_tag"); }
std::string AppConstant::Code() { return Settings::Text("product_code"); }
std::string AppConstant::UserAgreement() { return Settings::Text("user_agreement"); }
std::string AppConstant::PrivacyPolicy() { return Settings::Text("privacy_policy"); }

std::string AppConstant::LuckyThemeCode() {
    if (luckyThemeCode.empty()) SetLuckyThemeCode("wudalang");
    return luckyThemeCode;
}

void AppConstant::SetLuckyThemeCode(std::string_view code) {
    luckyThemeCode = code;
    // Every code but "money" gets this type, unknown ones too, while the code itself is kept as
    // given.
    luckyThemeType = code == "money" ? ThemeType::Money : ThemeType::WuDaLang;
}

std::vector<std::string> AppConstant::GetAllUrl() {
    if (IsDebug()) return {Settings::Text("server_development")};
    return {Settings::Text("server_first"), Settings::Text("server_second")};
}

const std::vector<std::string> &AppConstant::IP_LIST() {
    static const std::vector<std::string> list = GetAllUrl();
    return list;
}

std::vector<IPConfig> &AppConstant::IPS() {
    static std::vector<IPConfig> table;
    return table;
}

std::string AppConstant::IP() {
    std::vector<IPConfig> &table = IPS();
    // The list holds at least one entry in either mode, so the table is filled after this and the
    // minimum below exists.
    if (table.empty())
        for (const std::string &address : IP_LIST()) {
            const auto same = [&](const IPConfig &entry) { return entry.ip == address; };
            // Two settings with the same address share one entry, and so one failure count.
            if (std::none_of(table.begin(), table.end(), same)) table.push_back({address, "", 0});
        }
    const auto fewest = [](const IPConfig &a, const IPConfig &b) { return a.error_count < b.error_count; };
    // Among equals the first wins, which keeps the order of preference: counts 1 and 1 give the
    // first server, 1 and 0 the second.
    return std::min_element(table.begin(), table.end(), fewest)->ip;
}

void AppConstant::ChargeIP(std::string_view address) {
    for (IPConfig &entry : IPS())
        if (entry.ip == address) ++entry.error_count;
}

}  // namespace Orvane::Game::Lumbrell
