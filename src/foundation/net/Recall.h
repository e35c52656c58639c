// The server's reply to the question what it has answered to an earlier request, named by `api` and `number`.
#pragma once

#include <string>

#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

class Recall : public BaseModel {
public:
    static constexpr const char *Api = "requests/recall";

    // That answer. For a request that has not arrived it is a refusal, which the request gets too if it still does.
    std::string answer;

    MORE_FIELDS(BaseModel, answer)
};

}  // namespace Orvane::Game::Lumbrell
