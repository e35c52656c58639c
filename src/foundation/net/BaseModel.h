// The base of every record and of every server reply.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell {

// A request field's value may be absent: it is then signed but not sent.
using HttpFields = std::vector<std::pair<std::string, std::optional<std::string>>>;

class BaseModel {
public:
    int id = 0;
    // Below 0 the server refused the call and says why.
    int error_code = 0;
    std::string error_reason, error_url;
    int64_t now_at = 0;

    // What every request carries.
    static HttpFields GetCommonHttpFields();
    // The device number: a hash of this device that stays the same.
    static std::string Getdno();
    // "wifi", "g" on a carrier's network, empty without any.
    static std::string GetNetworkReachabilityType();

    FIELDS(id, error_code, error_reason, error_url, now_at)
    NOT_STORED(error_code, error_reason, error_url, now_at)
};

}  // namespace Orvane::Game::Lumbrell
