/*
 * Routes the requests through the replaceable `post` hook, whose default adds the debug fields and
 * hands over to the HTTP helper.
 */
#include "lucky/records/LuckyServer.h"

#include "engine/log.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::Lucky {

Carrier LuckyServer::Guarded(std::string errorName) {
    // `post` is read when the request goes out, so a carrier built earlier still uses a hook that
    // was replaced since.
    return [errorName](const std::string &api, const HttpFields &fields, const Callback &answer) {
        Log::Guard(errorName, [&] { post(api, fields, answer); });
    };
}

void LuckyServer::Tell(const std::string &api, const HttpFields &fields) {
    Request<BaseModel>(api, fields, [](const auto &) {});
}

void LuckyServer::Send(const std::string &api, HttpFields fields, Callback answer) {
    for (const auto &field : BaseHttpHelper::DebugFields()) fields.push_back(field);
    BaseHttpHelper::HttpMethod(api, fields, std::move(answer));
}

HttpFields::value_type LuckyServer::Theme() { return {"theme_code", AppConstant::LuckyThemeCode()}; }

}  // namespace Orvane::Game::Lumbrell::Lucky
