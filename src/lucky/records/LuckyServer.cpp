#include "lucky/records/LuckyServer.h"

#include "foundation/net/BaseHttpHelper.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::Lucky {

void LuckyServer::Send(const std::string &api, HttpFields fields, Answer answer) {
    for (const auto &field : BaseHttpHelper::DebugFields()) fields.push_back(field);
    BaseHttpHelper::HttpMethod(api, fields, std::move(answer));
}

HttpFields::value_type LuckyServer::Theme() { return {"theme_code", AppConstant::LuckyThemeCode()}; }

}  // namespace Orvane::Game::Lumbrell::Lucky
