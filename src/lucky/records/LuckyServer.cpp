#include "lucky/records/LuckyServer.h"

#include "engine/log.h"
#include "foundation/net/BaseHttpHelper.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::Lucky {

void LuckyServer::Request(const std::string &api, const HttpFields &fields, const Answer &answer,
                          std::string_view errorName) {
    Log::Guard(errorName.empty() ? api : errorName, [&] { post(api, fields, answer); });
}

void LuckyServer::Send(const std::string &api, HttpFields fields, Answer answer) {
    for (const auto &field : BaseHttpHelper::DebugFields()) fields.push_back(field);
    BaseHttpHelper::HttpMethod(api, fields, std::move(answer));
}

HttpFields::value_type LuckyServer::Theme() { return {"theme_code", AppConstant::LuckyThemeCode()}; }

}  // namespace Orvane::Game::Lumbrell::Lucky
