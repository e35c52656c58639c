// The shipped database: made from records and .tsv files by the build.
#include <algorithm>
#include <charconv>
#include <cstdio>
#include <filesystem>
#include <map>
#include <optional>
#include <set>
#include <stdexcept>

#include "engine/database.h"
#include "engine/format.h"
#include "engine/internal/shipped.h"
#include "engine/json.h"
#include "engine/resources.h"

using Kind = FieldType::Kind;
using namespace ShippedNotes;

namespace {

// All checks of the rows.
std::vector<RowCheck> &RowChecks() {
    // Being local to the function, the list exists from the first call on, so an AddRowCheck that
    // is built before main, in whatever file, finds it ready.
    static std::vector<RowCheck> checks;
    return checks;
}

// A name in lower case.
std::string Lower(std::string_view text) {
    std::string lower(text);
    // tolower takes no negative values but the end mark, and a char above 127 may be negative;
    // hence the cast.
    for (char &c : lower) c = char(std::tolower(uint8_t(c)));
    return lower;
}

// ---- One .tsv file

struct TsvColumn {
    std::string name;
    // What stands after the name in the first line, if anything.
    std::string mark;
    // Whether the first line says that no record has it.
    bool isExtra = false;
    // The record's column of this name, and the sample that its cells are tried on.
    const RecordColumn *field = nullptr;
    // Shared by all columns matched to the same record. ValueOf overwrites it with cell after
    // cell, so it holds only what was read last.
    std::shared_ptr<void> sample;
    // What the cells hold when there is none.
    SqlValue::Kind content = SqlValue::Kind::Int;
};

// Turns one file into rows of the table it is named after. The constructor only splits the text;
// Load then settles the columns, makes what the table lacks and inserts. A wrong first line ends
// the file's loading, while a wrong row is noted and the others still go in. Errors of the table's
// own statements are thrown to the caller.
class TsvFile {
public:
    // Reads a file into lines and cells.
    TsvFile(const std::string &path, Database &database, std::vector<std::string> &problems)
        : shown(path.starts_with(Resources::ProjectPath("")) ? path.substr(Resources::ProjectPath("").size()) : path),
          table(std::filesystem::path(path).stem().string()), database(database), problems(problems) {
        const std::string text = Resources::ReadFile(path).value_or("");
        std::string_view content = text;
        // The byte order mark would otherwise become part of the first column's name, and that
        // name would match nothing.
        if (content.starts_with("\xEF\xBB\xBF")) content.remove_prefix(3);
        for (const std::string &line : Split(content, "\n")) {
            const std::string_view whole = line;
            // Lines that end in "\r\n" lose the "\r" here, or it would stick to the last cell of
            // each row.
            lines.push_back(Split(whole.ends_with('\r') ? whole.substr(0, whole.size() - 1) : whole, "\t"));
        }
    }

    // Makes what the table lacks and puts the rows in.
    void Load() {
        if (!ReadHeader()) return;
        JoinTable();
        std::set<std::string> keys;
        // The index starts at 0 and shown lines at 1, hence the added 1. Blank lines are skipped
        // but still counted, so a message names the line that an editor shows.
        for (size_t i = 1; i < lines.size(); ++i)
            if (!IsBlank(lines[i])) LoadRow(int(i) + 1, lines[i], keys);
    }

private:
    // Notes a problem with its file and line.
    void Problem(int line, const std::string &what) {
        problems.push_back(shown + ":" + std::to_string(line) + ": " + what);
    }

    // Reads the columns and finds the key; false when the first line is wrong.
    bool ReadHeader() {
        std::set<std::string> names;
        // Each name is a copy, because its signs are cut off: first the one in front, then at most
        // one at the end. A name made of signs alone ends up empty and is reported below.
        for (std::string name : lines[0]) {
            TsvColumn &column = columns.emplace_back();
            column.isExtra = name.starts_with(Extra);
            if (column.isExtra) name.erase(0, 1);
            if (name.ends_with(WrittenByPlay) || name.ends_with(LookedUpBy)) {
                column.mark = name.back();
                name.pop_back();
            }
            column.name = name;
            // Compared in lower case, since SQLite takes "Name" and "name" for the same column.
            if (name.empty() || !names.insert(Lower(name)).second) {
                Problem(1, name.empty() ? "a column without a name" : "the column " + name + " stands twice");
                return false;
            }
        }
        bool hasRecord = false;
        // Several records may share a table, so the search goes on after a match. The first one
        // with a key decides the key, and a column keeps the first field found for it.
        for (const RecordClass *record : AllRecords()) {
            if (Lower(record->table) != Lower(table)) continue;
            hasRecord = true;
            if (key.empty()) key = record->key;
            const std::shared_ptr<void> sample = record->make();
            for (TsvColumn &column : columns)
                for (const RecordColumn &field : record->columns())
                    if (!column.field && Lower(field.name) == Lower(column.name)) {
                        column.field = &field;
                        column.sample = sample;
                    }
        }
        if (!CheckNames(hasRecord)) return false;
        for (size_t i = 0; i < columns.size(); ++i)
            if (!columns[i].field) columns[i].content = ContentOf(i);
        // Record tables exist by now, so this concerns a table that JoinTable has yet to create.
        // If the first column is no key, the key stays empty and SQLite's rowid serves instead.
        if (!database.HasTable(table) && LooksLikeKey(columns[0].name)) key = columns[0].name;
        const bool marked =
            std::any_of(columns.begin(), columns.end(), [](const TsvColumn &column) { return !column.mark.empty(); });
        // Fine without marks; with one, the key must be among the file's own columns. The set
        // holds lower-case names, so the key is lowered too.
        if (!marked || (!key.empty() && names.count(Lower(key)))) return true;
        Problem(1, "a column that play writes needs the key beside it");
        return false;
    }

    // Notes each name that no record knows, unless the first line says so itself; false when there is one.
    bool CheckNames(bool hasRecord) {
        // The list also carries problems of earlier files, so only its growth tells whether this
        // one has any.
        const size_t count = problems.size();
        if (!hasRecord && !columns[0].isExtra)
            Problem(1,
                    Format("no record is called {0}; {1}{2} makes a table without one", table, Extra, columns[0].name));
        for (const TsvColumn &column : columns) {
            if (hasRecord && !column.field && !column.isExtra)
                Problem(1, Format("no record has the column {0}; {1}{0} makes one all the same", column.name, Extra));
            if (column.field && column.isExtra)
                Problem(1, Format("a record has the column {0}, so it is not {1}{0}", column.name, Extra));
        }
        return problems.size() == count;
    }

    // Rows of a plain table that number their parent's rows ("level_id" many times) have no key of their own.
    bool LooksLikeKey(const std::string &name) const {
        // With "level_id" and the cells 1, 1, 2 the second 1 is already in the set, so the column
        // is no key. An empty cell rules it out too, and a file without rows passes.
        if (Lower(name) != "id" && !Lower(name).ends_with("_id")) return false;
        std::set<std::string> keys;
        for (size_t i = 1; i < lines.size(); ++i)
            if (!IsBlank(lines[i]) && (lines[i][0].empty() || !keys.insert(lines[i][0]).second)) return false;
        return true;
    }

    // Whether a line is empty.
    static bool IsBlank(const std::vector<std::string> &cells) { return cells.size() == 1 && cells[0].empty(); }

    // The narrowest type that all cells of a column have.
    SqlValue::Kind ContentOf(size_t index) const {
        // Starts narrow and only widens: 3 keeps Int, 2.5 makes it Double, and the first cell that
        // is neither ends the search with Text. A column without any values stays Int.
        SqlValue::Kind content = SqlValue::Kind::Int;
        for (size_t i = 1; i < lines.size(); ++i) {
            // A row that is too short is passed over here; LoadRow reports it. Empty cells and
            // NULL fit every type.
            if (index >= lines[i].size() || lines[i][index].empty() || lines[i][index] == "NULL") continue;
            const std::string &cell = lines[i][index];
            int64_t whole = 0;
            // "007" reads as 7, which is written "7" and not "007", so it falls through; the
            // leading zero without "0." then makes the column Text.
            double number = 0;
            // "007" is no number but a name made of digits.
            if (TypeOf<int64_t>().read(&whole, cell) && std::to_string(whole) == cell) continue;
            if (!TypeOf<double>().read(&number, cell) || (cell[0] == '0' && !cell.starts_with("0.")))
                return SqlValue::Kind::Text;
            content = SqlValue::Kind::Double;
        }
        return content;
    }

    // Columns that only this file names join the table; without a record it is made of them alone.
    void JoinTable() {
        std::string definitions;
        // True when a record has made the table; then columns are added one by one. Otherwise all
        // definitions are gathered for a single CREATE TABLE.
        const bool there = database.HasTable(table);
        for (const TsvColumn &column : columns) {
            if (column.field) continue;
            const std::string type = column.content == SqlValue::Kind::Int      ? " INTEGER DEFAULT 0"
                                     : column.content == SqlValue::Kind::Double ? " REAL DEFAULT 0"
                                                                                : " TEXT DEFAULT ''";
            std::string definition = Database::Quoted(column.name) + type;
            // Only a new table can get its key here, as SQLite can't add a primary key column to
            // an existing one. ReserveKeys searches for the words PRIMARY KEY AUTOINCREMENT, so
            // their spelling must stay the same in both places.
            if (!there && column.name == key)
                definition = Database::Quoted(key) + (column.content == SqlValue::Kind::Int
                                                          ? " INTEGER PRIMARY KEY AUTOINCREMENT"
                                                          : " TEXT PRIMARY KEY NOT NULL");
            if (!there) definitions += (definitions.empty() ? "" : ", ") + definition;
            else if (!database.Int("SELECT count(*) FROM pragma_table_info(?) WHERE name = ? COLLATE NOCASE", table,
                                   column.name))
                database.Execute("ALTER TABLE " + Database::Quoted(table) + " ADD COLUMN " + definition);
        }
        if (!there) database.Execute("CREATE TABLE " + Database::Quoted(table) + " (" + definitions + ")");
    }

    // Inserts one line, or notes what is wrong with it.
    void LoadRow(int line, const std::vector<std::string> &cells, std::set<std::string> &keys) {
        if (cells.size() != columns.size())
            return Problem(line,
                           std::to_string(cells.size()) + " cells for " + std::to_string(columns.size()) + " columns");
        std::string names, marks;
        SqlValues values;
        for (size_t i = 0; i < cells.size(); ++i) {
            // An empty cell leaves its column out of the INSERT, so the table's default applies.
            // For id, name, hp with 4, nothing, 10 only id and hp are named, with two question
            // marks.
            if (cells[i].empty()) continue;
            const auto value = ValueOf(columns[i], cells[i]);
            if (!value) return Problem(line, "\"" + cells[i] + "\" does not fit the column " + columns[i].name);
            // Integer keys are compared by their number and others by their text. Without a key
            // neither this test nor the next one applies, because no column name is empty.
            if (Lower(columns[i].name) == Lower(key) &&
                !keys.insert(value->kind == SqlValue::Kind::Int ? std::to_string(value->whole) : value->text).second)
                return Problem(line, "the key " + cells[i] + " stands twice");
            // LastKey itself may still ship; ReserveKeys makes play begin at the one after it.
            if (Lower(columns[i].name) == Lower(key) && value->whole > LastKey)
                return Problem(line, "the key " + cells[i] + " is one of those that play gives out");
            names += (names.empty() ? "" : ", ") + Database::Quoted(columns[i].name);
            marks += marks.empty() ? "?" : ", ?";
            values.push_back(*value);
        }
        try {
            // When all cells are empty there is nothing to list, and SQLite accepts no empty pair
            // of brackets, only DEFAULT VALUES.
            const std::string rest = names.empty() ? " DEFAULT VALUES" : " (" + names + ") VALUES (" + marks + ")";
            // What the table itself refuses, such as a broken constraint, becomes a problem of
            // this line, and the next rows are still tried.
            database.Run("INSERT INTO " + Database::Quoted(table) + rest, values);
        } catch (const std::exception &error) { Problem(line, error.what()); }
    }

    // A cell as its column stores it; nothing when it does not fit.
    static std::optional<SqlValue> ValueOf(const TsvColumn &column, const std::string &cell) {
        // Stands before the type checks, so a column of any type takes it; whether the table
        // allows NULL shows at the INSERT.
        if (cell == "NULL") return SqlValue();
        if (!column.field) {
            // ContentOf has picked Int only after each filled cell survived the way to a number
            // and back, so stoll meets no other text.
            if (column.content == SqlValue::Kind::Int) return SqlValue(std::stoll(cell));
            return column.content == SqlValue::Kind::Double ? SqlValue(std::stod(cell)) : SqlValue(cell);
        }
        const FieldType &type = *column.field->type;
        // The cell is read into the sample as a trial; a failed read means that it does not fit.
        void *place = column.field->In(column.sample.get());
        // Nested values are stored as the JSON text of the cell, unchanged, once it has proved
        // readable.
        if (type.kind == Kind::List || type.kind == Kind::Map || type.kind == Kind::Record)
            return Json::ReadField(cell, {{}, place, &type}) ? std::optional<SqlValue>(cell) : std::nullopt;
        if (!type.read(place, cell)) return {};
        // A cell can't hold a line break, so the two characters \n stand for one.
        if (type.kind == Kind::Text) return SqlValue(Replace(cell, "\\n", "\n"));
        if (type.kind == Kind::Value) return SqlValue(cell);
        // Taken from the float and not from the text, so the table gets the value rounded to a
        // float's precision.
        if (type.kind == Kind::Float) return SqlValue(*static_cast<float *>(place));
        return type.kind == Kind::Double ? SqlValue(type.getDouble(place)) : SqlValue(type.getInt(place));
    }

public:
    // The path as messages show it, without the project's folder, and the file name without its
    // extension: levels.tsv fills the table levels.
    const std::string shown, table;
    std::vector<TsvColumn> columns;

private:
    Database &database;
    std::vector<std::string> &problems;
    std::vector<std::vector<std::string>> lines;
    // Empty while no key is known, and for good in a table that has none.
    std::string key;
};

// ---- What a shipped database says of itself

// Notes the columns that a file names, with their marks.
void NoteColumns(Database &database, const TsvFile &file) {
    // The names are stored without their signs; the mark has a column of its own and is empty for
    // most plain uses.
    for (const TsvColumn &column : file.columns)
        database.Execute("INSERT INTO ShippedColumns (table_name, column_name, mark) VALUES (?, ?, ?)", file.table,
                         column.name, column.mark);
}

// Lets the keys of play begin above the shipped ones in every table, also in those that ship no row yet.
void ReserveKeys(Database &database) {
    // Inserting rows has already left entries here, and this table has no unique names, so the old
    // ones must go before the new ones come. AUTOINCREMENT continues after the noted number, so
    // the next key is LastKey + 1.
    database.Execute("DELETE FROM sqlite_sequence");
    database.Execute("INSERT INTO sqlite_sequence SELECT name, ? FROM sqlite_schema "
                     "WHERE type = 'table' AND sql LIKE '%PRIMARY KEY AUTOINCREMENT%'",
                     LastKey);
}

// Notes which keys ship, as ranges.
void NoteRows(Database &database) {
    // Neighbouring integers share the difference between key and row number. Keys 1, 2, 3, 7, 8
    // give 0, 0, 0, 3, 3 and thus the ranges 1 to 3 and 7 to 8. Any other key is a range by
    // itself, and an empty table adds nothing.
    for (const std::string &table : TablesOf(database, "main"))
        database.Execute(
            "INSERT INTO ShippedRows SELECT ?, min(k), max(k) FROM (SELECT k, CASE WHEN typeof(k) = 'integer' "
            "THEN k - row_number() OVER (ORDER BY k) ELSE k END AS run FROM (SELECT " +
                KeyOf(database, "main", table) + " AS k FROM " + Database::Quoted(table) + ")) GROUP BY run",
            table);
}

// A hash of all tables, marks and rows.
std::string HashOf(Database &database) {
    // 64-bit FNV-1a: each byte is mixed in by xor, then multiplied, and overflow simply wraps. The
    // order of the bytes counts, so the queries below sort tables and columns.
    uint64_t hash = 0xcbf29ce484222325;
    const auto add = [&](const std::vector<std::vector<std::string>> &rows) {
        for (const auto &row : rows)
            for (const std::string &text : row)
                for (const char c : text) hash = (hash ^ uint8_t(c)) * 0x100000001b3;
    };
    add(database.Rows("SELECT sql FROM sqlite_schema ORDER BY name"));
    add(database.Rows("SELECT table_name || '.' || column_name || mark FROM ShippedColumns ORDER BY 1"));
    for (const std::string &table : TablesOf(database, "main")) {
        std::string values;
        // quote() keeps NULL apart from the text 'NULL' and 1 from '1'. Each row becomes one
        // string of its quoted values with commas between.
        for (const std::string &column : ColumnsOf(database, "main", table))
            values += (values.empty() ? "quote(" : " || ',' || quote(") + Database::Quoted(column) + ")";
        add(database.Rows("SELECT " + values + " FROM " + Database::Quoted(table)));
    }
    return std::to_string(hash);
}

}  // namespace

namespace ShippedNotes {

void Make(Database &database) {
    // The growing key makes SQLite keep its table of last keys, also when no other table has one.
    database.Execute("CREATE TABLE IF NOT EXISTS main.ShippedColumns (note_id INTEGER PRIMARY KEY AUTOINCREMENT, "
                     "table_name TEXT COLLATE NOCASE, column_name TEXT COLLATE NOCASE, mark TEXT)");
    // The keys have no declared type, so SQLite keeps integers as integers and text as text.
    database.Execute("CREATE TABLE IF NOT EXISTS main.ShippedRows (table_name TEXT COLLATE NOCASE, first_key, "
                     "last_key, PRIMARY KEY (table_name, first_key)) WITHOUT ROWID");
    database.Execute("CREATE TABLE IF NOT EXISTS main.ShippedRefills (table_name TEXT COLLATE NOCASE, row_key, "
                     "PRIMARY KEY (table_name, row_key)) WITHOUT ROWID");
    database.Execute("CREATE TABLE IF NOT EXISTS main.ShippedContent (hash TEXT, edition INTEGER)");
}

// The schema is pasted into the statement, so it must be a plain schema name. LIKE ignores case: a
// game table whose name begins with "shipped" in any spelling is left out, and with it its ranges
// and its part of the hash.
std::vector<std::string> TablesOf(Database &database, const std::string &schema) {
    std::vector<std::string> tables;
    for (const auto &row : database.Rows("SELECT name FROM " + schema +
                                         ".sqlite_schema WHERE type = 'table' AND name NOT LIKE "
                                         "'sqlite_%' AND name NOT LIKE 'Shipped%' ORDER BY name"))
        tables.push_back(row[0]);
    return tables;
}

std::vector<std::string> ColumnsOf(Database &database, const std::string &schema, const std::string &table) {
    std::vector<std::string> columns;
    for (const auto &row : database.Rows("SELECT name FROM pragma_table_info(?, ?)", {table, schema}))
        columns.push_back(row[0]);
    return columns;
}

// Returns a piece of SQL, already quoted, that must not be quoted again. Of a key made of several
// columns it gives the first.
std::string KeyOf(Database &database, const std::string &schema, const std::string &table) {
    const std::string key = database.Text("SELECT name FROM pragma_table_info(?, ?) WHERE pk = 1", table, schema);
    return key.empty() ? "rowid" : Database::Quoted(key);
}

}  // namespace ShippedNotes

AddRowCheck::AddRowCheck(RowCheck check) { RowChecks().push_back(check); }

// Returns the problems; an empty list means that the file at path has been replaced. All is built
// in memory, and record tables come first, because the .tsv files look for them.
std::vector<std::string> MakeShippedDatabase(const std::string &path, const std::vector<std::string> &tsvFiles,
                                             int64_t edition) {
    std::vector<std::string> problems;
    // An exception becomes one entry in the list and the next step still runs, so a single build
    // shows as many problems as it can.
    const auto guard = [&](const std::string &where, const std::function<void()> &run) {
        try {
            run();
        } catch (const std::exception &error) { problems.push_back(where + ": " + error.what()); }
    };
    Database database(":memory:");
    ShippedNotes::Make(database);
    for (const RecordClass *record : AllRecords()) guard(record->table, [&] { database.MakeTable(*record); });
    for (const std::string &name : tsvFiles) {
        TsvFile file(name, database, problems);
        guard(file.shown, [&] { file.Load(); });
        NoteColumns(database, file);
    }
    // The checks also run after earlier problems, so they may meet tables whose rows are
    // incomplete.
    for (const RowCheck check : RowChecks())
        guard("a check of the rows", [&] {
            for (std::string &problem : check(database)) problems.push_back(std::move(problem));
        });
    if (!problems.empty()) return problems;

    guard(path, [&] {
        NoteRows(database);
        ReserveKeys(database);
        database.Execute("INSERT INTO ShippedContent VALUES (?, ?)", HashOf(database), edition);
        const std::string fresh = path + ".new";
        // VACUUM INTO refuses a file that already has content, such as one left by a build that
        // broke off.
        std::remove(fresh.c_str());
        // SQLite allows no VACUUM inside a transaction. It copies the database as it stands, so
        // notes, keys and hash must be in before it.
        database.RunAlone("VACUUM INTO ?", {fresh});
        // The new file lies beside the old one, so the rename stays within one file system and the
        // old database remains until then.
        std::filesystem::rename(fresh, path);
    });
    return problems;
}
