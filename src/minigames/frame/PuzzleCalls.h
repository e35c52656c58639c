// How the puzzles ask the server. Errors are neither shown nor kept: every puzzle also plays with the rows it has.
#pragma once

#include <functional>
#include <string>

#include "foundation/net/CallServer.h"

namespace Orvane::Game::Lumbrell::Puzzles {

// ---- The endpoints
constexpr const char *SheepLevelsApi = "sheep_levels/get_levels", *SheepUploadApi = "sheep_levels/client_config_levels",
                     *SentenceLevelsApi = "sentence_user_levels/get_levels",
                     *SentenceReportApi = "sentence_user_levels/report", *SentenceUserApi = "sentence_users/get";

// The page of a level list that the loading dialogs fetch.
constexpr int FirstPage = 1, LevelsPerPage = 100;

// The fields that ask for a page of a list.
HttpFields PageFields(int page, int per_page);
// The fields that report a level.
HttpFields ReportFields(int is_pass, int lv, int ads);
// The puzzles' carrier: posts these fields after the one of development mode. A request that is given up calls nobody.
void Post(const std::string &api, const HttpFields &own, BaseHttpHelper::Callback callback);

// Hears of a reply that the server has accepted.
template <class Reply> using Accepted = std::function<void(const Reply &)>;
// Hears of every reply; one that cannot be read is nothing.
template <class Reply> using Answered = std::function<void(const Reply *)>;

// Sends a request whose callback, if there is one, only hears of success.
template <class Reply> void Call(const std::string &api, const HttpFields &own, Accepted<Reply> callback) {
    const auto answered = [callback = std::move(callback)](const ServerAnswer<Reply> &answer) {
        if (answer.IsAccepted() && callback) callback(answer.reply);
    };
    CallServer<Reply>(api, own, answered, Post);
}

}  // namespace Orvane::Game::Lumbrell::Puzzles
