// The way of the mode's records to the game's database. Only for .cpp files.
#pragma once

#include <memory>
#include <stdexcept>
#include <string_view>
#include <vector>

#include "engine/database.h"
#include "lucky/rules/RuleHooks.h"

namespace Orvane::Game::Lumbrell::Lucky {

inline Database &RuleDatabase() {
    if (Database *database = ruleHooks.GetDatabase()) return *database;
    throw std::runtime_error("the game's database is not open");
}

// The first row that a query finds, or nothing; also nothing without a database.
template <class Row, class... Values> std::shared_ptr<Row> FirstRow(std::string_view sql, const Values &...values) {
    Database *database = ruleHooks.GetDatabase();
    auto row = database ? database->First<Row>(sql, values...) : std::nullopt;
    return row ? std::make_shared<Row>(std::move(*row)) : nullptr;
}

template <class Row> std::vector<Row> AllRows(std::string_view sql) {
    Database *database = ruleHooks.GetDatabase();
    return database ? database->List<Row>(sql) : std::vector<Row>();
}

} // namespace Orvane::Game::Lumbrell::Lucky
