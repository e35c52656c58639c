// What a shipped database notes about itself, and a save about the one that it came from.
//
//     ShippedColumns   the columns that a .tsv names, each with its mark
//     ShippedRows      the keys that shipped, as ranges
//     ShippedRefills   in a save: the keys of the shipped range that play has given to rows of its own
//     ShippedContent   a hash of everything, and the edition
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/database.h"

namespace ShippedNotes {

// Keys that the database chooses in play begin above this one, so that they never meet those that ship.
constexpr int LastKey = 1'000'000;
// The marks in the first line of a .tsv: two after a column's name, and one before it.
constexpr char WrittenByPlay = '*', LookedUpBy = '!';
constexpr std::string_view Extra = "+";

// Makes the tables of notes that are missing.
void Make(Database &database);
// The tables of a schema ("main", "shipped") without the notes.
std::vector<std::string> TablesOf(Database &database, const std::string &schema);
// The columns of a table.
std::vector<std::string> ColumnsOf(Database &database, const std::string &schema, const std::string &table);
// The quoted key column of a table; "rowid" where it has none.
std::string KeyOf(Database &database, const std::string &schema, const std::string &table);

}  // namespace ShippedNotes
