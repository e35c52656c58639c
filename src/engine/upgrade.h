// How a save takes a newer shipped database. The head of database.h says what becomes of each row.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/database.h"

enum class Upgrade { NotNeeded, Done, SaveIsNewer };

// Brings the shipped tables and rows into a player's database, all or nothing; one of a later edition is left alone.
// `before` runs first when there is something to do, and hears the edition that comes.
Upgrade TakeShipped(Database &player, const std::string &shippedPath,
                    const std::function<void(int64_t edition)> &before = {});

// What play has changed in a save of this shipped database that an upgrade would undo, a line each.
std::vector<std::string> ChangesAtRisk(Database &save, const std::string &shippedPath);
