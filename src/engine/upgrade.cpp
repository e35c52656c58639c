#include "engine/upgrade.h"

#include <algorithm>
#include <filesystem>
#include <stdexcept>
#include <strings.h>

#include "engine/format.h"
#include "engine/internal/shipped.h"
#include "engine/log.h"

using namespace ShippedNotes;

namespace {

using Names = std::vector<std::string>;

// While it lives, the shipped database is the schema "shipped" of another.
class Attached {
public:
    Attached(Database &database, const std::string &path) : database(database) {
        if (!std::filesystem::exists(path)) throw std::runtime_error(path + " is missing");
        // Nobody writes to the shipped file, and several games may read it at once.
        const std::string escaped = Replace(Replace(Replace(path, "%", "%25"), "?", "%3f"), "#", "%23");
        database.RunAlone("ATTACH ? AS shipped", {"file:" + escaped + "?mode=ro&immutable=1"});
    }
    // Detaches it.
    ~Attached() {
        Log::Guard("the shipped database", [&] { database.RunAlone("DETACH shipped"); });
    }
    Attached(const Attached &) = delete;

private:
    Database &database;
};

// A text as SQL writes it, for triggers and parts of statements.
std::string Literal(const std::string &text) { return "'" + Replace(text, "'", "''") + "'"; }

// Whether a name is in a list, in whatever case.
bool Holds(const Names &names, const std::string &name) {
    return std::ranges::any_of(names, [&](const std::string &one) { return !strcasecmp(one.c_str(), name.c_str()); });
}

// The names of a table's columns, quoted.
Names QuotedColumns(Database &database, const std::string &schema, const std::string &table) {
    Names columns = ColumnsOf(database, schema, table);
    for (std::string &column : columns) column = Database::Quoted(column);
    return columns;
}

// The columns that a table's .tsv names with this mark, quoted.
Names MarkedWith(Database &database, const std::string &table, const std::string &mark) {
    Names columns;
    for (const auto &row : database.Rows(
             "SELECT column_name FROM shipped.ShippedColumns WHERE table_name = ? AND mark = ?", {table, mark}))
        columns.push_back(Database::Quoted(row[0]));
    return columns;
}

// The columns that an upgrade sets to their shipped values: those that the .tsv names and play doesn't write.
Names FixedColumns(Database &database, const std::string &table) {
    Names columns = MarkedWith(database, table, "");
    for (const std::string &column : MarkedWith(database, table, {LookedUpBy})) columns.push_back(column);
    return columns;
}

// SQL: whether a key was in the shipped database that the save took last.
std::string KeyShipped(const std::string &table, const std::string &key) {
    return "coalesce((SELECT last_key FROM main.ShippedRows WHERE table_name = " + Literal(table) +
           " AND first_key <= " + key + " ORDER BY first_key DESC LIMIT 1) >= " + key + ", 0)";
}

// SQL: whether the save's row of this key is the one that shipped, and none that play put in its place.
std::string RowShipped(const std::string &table, const std::string &key) {
    return "(" + KeyShipped(table, key) +
           " AND NOT EXISTS (SELECT 1 FROM main.ShippedRefills WHERE table_name = " + Literal(table) +
           " AND row_key = +" + key + "))";
}

// Has the save note from now on every row that play inserts with a key that could ship.
void WatchInserts(Database &player, const std::string &table) {
    const std::string trigger = Database::Quoted("refill " + table);
    const std::string key = KeyOf(player, "shipped", table);
    player.Execute("DELETE FROM main.ShippedRefills WHERE table_name = ?", table);
    player.Execute("DROP TRIGGER IF EXISTS main." + trigger);
    if (key == "rowid" || !player.Int("SELECT count(*) FROM shipped.ShippedRows WHERE table_name = ?", table)) return;
    player.Execute("CREATE TRIGGER main." + trigger + " AFTER INSERT ON " + Database::Quoted(table) +
                   " WHEN typeof(new." + key + ") <> 'integer' OR new." + key + " <= " + std::to_string(LastKey) +
                   " BEGIN INSERT OR IGNORE INTO ShippedRefills VALUES (" + Literal(table) + ", new." + key + "); END");
}

// Brings what the player's old table holds into the new one, which has the shipped rows. In its statements "old" is a
// row of the first and "new" one of the second; "own" lists the old rows that play made, "pairs" which rows are one.
class Merge {
public:
    // Takes the names of the new table and of the old one.
    Merge(Database &player, const std::string &table, const std::string &oldTable)
        : player(player), table(table), oldTable(oldTable), now("main." + Database::Quoted(table)),
          before("main." + Database::Quoted(oldTable)), key(KeyOf(player, "shipped", table)),
          oldKey(KeyOf(player, "main", oldTable)), oldColumns(QuotedColumns(player, "main", oldTable)) {}

    // Does it all.
    void Run() {
        MoveLowKeys();
        player.Execute("INSERT INTO temp.own SELECT rowid FROM " + before + " AS old WHERE NOT " +
                       RowShipped(table, "old." + oldKey));
        if (key != "rowid") {
            PairRows();
            KeepPlayersValues();
            RemoveDeletedRows();
        }
        WatchInserts(player, table);
        CarryOwnRows();
        player.Execute("DELETE FROM temp.own");
        player.Execute("DELETE FROM temp.pairs");
    }

private:
    static inline const std::string isOwn = "old.rowid IN temp.own";

    // Early saves counted from 1 in tables that shipped no rows. All rows move, so their order stays.
    void MoveLowKeys() {
        const int64_t last = player.Int("SELECT seq FROM main.sqlite_sequence WHERE name = ?", oldTable);
        if (last > 0 && last < LastKey) player.Execute("UPDATE " + before + " SET rowid = rowid + ?", LastKey);
    }

    // Finds for each shipped row the player's one, if there is any.
    void PairRows() {
        const Names lookedUpBy = MarkedWith(player, table, {LookedUpBy});
        const std::string isNew = "NOT " + KeyShipped(table, "new." + key);
        const bool known = std::ranges::all_of(lookedUpBy, [&](const auto &name) { return Holds(oldColumns, name); });
        if (!lookedUpBy.empty() && known) {
            Names same;
            for (const std::string &column : lookedUpBy) same.push_back("old." + column + " = new." + column);
            Pair(Join(same, " AND ") + " AND (NOT " + isOwn + " OR " + isNew + ")");
        } else if (Count(now) == 1 && Count(before) == 1 && !ShippedRowsBefore() && IsWholeKey()) {
            Pair("1");
        } else {
            Pair("old." + (Holds(oldColumns, key) ? key : oldKey) + " = new." + key + " AND NOT " + isOwn);
        }
    }

    // Pairs each shipped row with the first old one that meets a condition.
    void Pair(const std::string &condition) {
        player.Execute("INSERT INTO temp.pairs SELECT new.rowid, min(old.rowid) FROM " + now + " AS new JOIN " +
                       before + " AS old ON " + condition + " GROUP BY new.rowid");
    }

    // Copies the columns that play writes, and those that the .tsv doesn't name.
    void KeepPlayersValues() {
        const Names fixed = FixedColumns(player, table);
        Names changes;
        for (const std::string &column : SharedColumns())
            if (!Holds(fixed, column)) changes.push_back(column + " = old." + column);
        if (changes.empty()) return;
        player.Execute("UPDATE " + now + " AS new SET " + Join(changes, ", ") + " FROM temp.pairs JOIN " + before +
                       " AS old ON old.rowid = old_row WHERE new.rowid = new_row");
    }

    // What shipped before and is gone was deleted by play.
    void RemoveDeletedRows() {
        if (oldKey == "rowid") return;
        player.Execute("DELETE FROM " + now + " AS new WHERE new.rowid NOT IN (SELECT new_row FROM temp.pairs) AND " +
                       KeyShipped(table, "new." + key) + " AND NOT EXISTS (SELECT 1 FROM " + before +
                       " AS old WHERE old." + oldKey + " = new." + key + " AND NOT " + isOwn + ")");
    }

    // Copies the rows that play made, whole and in their order.
    void CarryOwnRows() {
        Names columns = SharedColumns();
        Names values = columns;
        if (key != "rowid") {
            columns.push_back(key);
            values.push_back(KeyOfOwnRow());
        }
        if (columns.empty()) return;
        player.Execute("INSERT OR REPLACE INTO " + now + " (" + Join(columns, ", ") + ") SELECT " + Join(values, ", ") +
                       " FROM " + before + " AS old WHERE " + isOwn +
                       " AND old.rowid NOT IN (SELECT old_row FROM temp.pairs) ORDER BY old.rowid");
    }

    // SQL: the key that a row of play's gets. It keeps its own, unless the table's key has changed and that can't be.
    std::string KeyOfOwnRow() {
        const std::string fresh = IsWholeKey() ? "NULL" : "'row ' || old.rowid";
        if (!Holds(oldColumns, key) && oldKey == "rowid") return fresh;
        const std::string held = "old." + (Holds(oldColumns, key) ? key : oldKey);
        const std::string fits = IsWholeKey() ? "typeof(" + held + ") = 'integer'" : held + " IS NOT NULL";
        return "iif(" + fits + " AND count(*) OVER (PARTITION BY " + held + ") = 1, " + held + ", " + fresh + ")";
    }

    // The columns that both tables have, without the key.
    Names SharedColumns() {
        Names shared = QuotedColumns(player, "shipped", table);
        std::erase_if(shared, [&](const std::string &column) { return column == key || !Holds(oldColumns, column); });
        return shared;
    }

    // Whether the new table's key is a whole number.
    bool IsWholeKey() {
        return player.Text("SELECT type FROM pragma_table_info(?, 'shipped') WHERE pk = 1", table) == "INTEGER";
    }

    // Whether the table had rows in the shipped database that the save took last.
    bool ShippedRowsBefore() { return player.Int("SELECT count(*) FROM main.ShippedRows WHERE table_name = ?", table); }

    // The number of rows in a table.
    int64_t Count(const std::string &rows) { return player.Int("SELECT count(*) FROM " + rows); }

    Database &player;
    const std::string table, oldTable;
    // Quoted: the two tables, their keys, and the columns of the old one.
    const std::string now, before, key, oldKey;
    const Names oldColumns;
};

// Keys are never given out twice, also not those of rows that are gone.
void KeepLastKey(Database &player, const std::string &table, const std::string &oldTable) {
    const int64_t last = player.Int("SELECT max(seq) FROM (SELECT name, seq FROM main.sqlite_sequence UNION ALL "
                                    "SELECT name, seq FROM shipped.sqlite_sequence) WHERE name IN (?, ?)",
                                    table, oldTable);
    player.Execute("DELETE FROM main.sqlite_sequence WHERE name = ?", table);
    if (last > 0) player.Execute("INSERT INTO main.sqlite_sequence (name, seq) VALUES (?, ?)", table, last);
}

// Makes one table of the save anew, as it ships and with what the player has in it.
void TakeTable(Database &player, const std::string &table) {
    const std::string oldTable = "old " + table;
    const std::string quoted = Database::Quoted(table);
    const bool there = player.HasTable(table);
    if (there) player.Execute("ALTER TABLE main." + quoted + " RENAME TO " + Database::Quoted(oldTable));
    player.Execute(player.Text("SELECT sql FROM shipped.sqlite_schema WHERE type = 'table' AND name = ?", table));
    player.Execute("INSERT INTO main." + quoted + " SELECT * FROM shipped." + quoted);
    KeepLastKey(player, table, oldTable);
    if (there) {
        Merge(player, table, oldTable).Run();
        player.Execute("DROP TABLE main." + Database::Quoted(oldTable));
    } else {
        WatchInserts(player, table);
    }
    for (const auto &index : player.Rows(
             "SELECT sql FROM shipped.sqlite_schema WHERE type = 'index' AND sql <> '' AND tbl_name = ?", {table}))
        player.Execute(index[0]);
}

// Takes every table, and the notes on them.
void TakeAll(Database &player) {
    // Early saves have no edition in it.
    player.Execute("DROP TABLE IF EXISTS main.ShippedContent");
    ShippedNotes::Make(player);
    player.Execute("CREATE TEMP TABLE IF NOT EXISTS own (old_row INTEGER PRIMARY KEY)");
    player.Execute("CREATE TEMP TABLE IF NOT EXISTS pairs (new_row INTEGER PRIMARY KEY, old_row INTEGER)");
    for (const std::string &table : TablesOf(player, "shipped")) TakeTable(player, table);
    player.Execute("DELETE FROM main.ShippedRows WHERE table_name IN (SELECT name FROM shipped.sqlite_schema)");
    player.Execute("INSERT INTO main.ShippedRows SELECT * FROM shipped.ShippedRows");
    player.Execute("INSERT INTO main.ShippedContent SELECT * FROM shipped.ShippedContent");
}

// What a database says of its content; an early save has no edition, and an empty one nothing.
std::pair<std::string, int64_t> HashAndEdition(Database &player, const std::string &schema) {
    const Names columns = ColumnsOf(player, schema, "ShippedContent");
    const std::string from = " FROM " + schema + ".ShippedContent";
    return {Holds(columns, "hash") ? player.Text("SELECT hash" + from) : "",
            Holds(columns, "edition") ? player.Int("SELECT edition" + from) : 0};
}

// ---- What an upgrade would undo

// Whether the save's table holds other rows than the shipped one.
bool Differs(Database &save, const std::string &table) {
    const std::string own = "SELECT rowid, * FROM main." + Database::Quoted(table);
    const std::string shipped = "SELECT rowid, * FROM shipped." + Database::Quoted(table);
    return save.Int("SELECT EXISTS (" + own + " EXCEPT " + shipped + ") OR EXISTS (" + shipped + " EXCEPT " + own +
                    ")");
}

// Tells of the first shipped row in which play has changed this column; nothing when there is none.
std::string FirstChange(Database &save, const std::string &table, const std::string &column) {
    const std::string key = KeyOf(save, "shipped", table);
    // A record writes a null back as 0 or as an empty text.
    const std::string changed =
        Format("old.{0} IS NOT new.{0} AND (old.{0} NOTNULL OR new.{0} NOT IN (0, ''))", column);
    // With a plain AND the costly second test would run first, for every row of every column.
    return save.Text(Format("SELECT 'row ' || new.{0} || ' from ' || quote(old.{1}) || ' to ' || quote(new.{1}) "
                            "FROM main.{2} AS new JOIN shipped.{2} AS old USING ({0}) "
                            "WHERE CASE WHEN {3} THEN {4} END",
                            key, column, Database::Quoted(table), changed, RowShipped(table, "new." + key)));
}

}  // namespace

Upgrade TakeShipped(Database &player, const std::string &shippedPath, const std::function<void(int64_t)> &before) {
    const Attached attached(player, shippedPath);
    const auto [hash, edition] = HashAndEdition(player, "shipped");
    const auto [savedHash, savedEdition] = HashAndEdition(player, "main");
    if (hash.empty()) throw std::runtime_error(shippedPath + " is no shipped database");
    if (hash == savedHash) return Upgrade::NotNeeded;
    if (savedEdition > edition) return Upgrade::SaveIsNewer;
    if (before) before(edition);
    player.Together([&] { TakeAll(player); });
    player.Commit();
    return Upgrade::Done;
}

std::vector<std::string> ChangesAtRisk(Database &save, const std::string &shippedPath) {
    const Attached attached(save, shippedPath);
    std::vector<std::string> problems;
    for (const std::string &table : TablesOf(save, "shipped")) {
        if (KeyOf(save, "shipped", table) == "rowid") {
            if (Differs(save, table)) problems.push_back("play changes the table " + table + ": it needs a key");
            continue;
        }
        for (const std::string &column : FixedColumns(save, table))
            if (const std::string change = FirstChange(save, table, column); !change.empty())
                problems.push_back(Format("play changes {0} ({1}): mark it with * in {2}.tsv", column, change, table));
    }
    return problems;
}
