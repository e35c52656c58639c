// The way of the mode's records to the game's database. Only for .cpp files.
#pragma once

#include <memory>
#include <string_view>

#include "engine/database.h"
#include "lucky/rules/RuleHooks.h"

namespace Orvane::Game::Lumbrell::Lucky {

// The first row that a query finds, or nothing.
template <class Row, class... Values> std::shared_ptr<Row> FirstRow(std::string_view sql, const Values &...values) {
    Database &database = ruleHooks.GetDatabase();
    auto row = database.First<Row>(sql, values...);
    return row ? std::make_shared<Row>(std::move(*row)) : nullptr;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
