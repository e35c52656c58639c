/*
 * Turns numbers into text fields and sends requests with the fields of development mode ahead of
 * the caller's own.
 */
#include "minigames/frame/PuzzleCalls.h"

namespace Orvane::Game::Lumbrell::Puzzles {

HttpFields PageFields(int page, int per_page) {
    return {{"page", std::to_string(page)}, {"per_page", std::to_string(per_page)}};
}

HttpFields ReportFields(int is_pass, int lv, int ads) {
    return {{"is_pass", std::to_string(is_pass)}, {"lv", std::to_string(lv)}, {"ads", std::to_string(ads)}};
}

void Post(const std::string &api, const HttpFields &own, BaseHttpHelper::Callback callback) {
    HttpFields fields = BaseHttpHelper::DebugFields();
    // Appending keeps the caller's fields in their order and leaves `own` untouched.
    fields.insert(fields.end(), own.begin(), own.end());
    BaseHttpHelper::HttpMethod(api, fields, std::move(callback));
}

}  // namespace Orvane::Game::Lumbrell::Puzzles
