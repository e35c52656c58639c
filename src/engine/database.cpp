/*
 * Maps record classes to SQLite tables and runs the statements of one connection. Classes register
 * themselves during static initialization, and their columns are offsets into an instance, so the
 * same untyped functions bind and read records of any class. A call usually takes one path:
 * Prepare finds or compiles the statement, Use holds it and frees it at the end, Begin opens a
 * transaction before the first write, and Step or Finish runs it. Writes stay in that transaction
 * until Commit, which does nothing while a Together is running. A failed step ends in Fail, which
 * remembers the first error that the disk caused.
 */
#include "engine/database.h"

#include <sqlite3.h>

#include <algorithm>
#include <cerrno>
#include <charconv>
#include <cmath>
#include <cstdio>
#include <fcntl.h>
#include <stdexcept>
#include <sys/stat.h>
#include <typeindex>
#include <unistd.h>
#include <unordered_map>

#include "engine/format.h"
#include "engine/internal/saves.h"
#include "engine/json.h"
#include "engine/log.h"
#include "engine/time.h"

using Kind = FieldType::Kind;

// ---- Record classes

namespace {

// All registered record classes.
std::vector<std::unique_ptr<RecordClass>> &Records() {
    // Made on first use, because the RECORD lines of other .cpp files may run before this file's
    // own statics exist. The unique_ptr keeps each class at its address while the vector grows, so
    // the pointers handed out stay valid.
    static std::vector<std::unique_ptr<RecordClass>> records;
    return records;
}

// Whether a field holds a whole number.
bool IsWhole(const FieldType &type) { return type.kind == Kind::Int || type.kind == Kind::Long; }

// Whether two names are the same in whatever case, as in SQL.
bool SameName(std::string_view a, std::string_view b) {
    return a.size() == b.size() && sqlite3_strnicmp(a.data(), b.data(), int(a.size())) == 0;
}

// The column of a name, or nothing.
const RecordColumn *FindColumn(const RecordColumns &columns, std::string_view name) {
    // The result points into the given vector and is valid only as long as that vector is neither
    // changed nor destroyed.
    for (const RecordColumn &column : columns)
        if (SameName(column.name, name)) return &column;
    return nullptr;
}

}  // namespace

namespace database_detail {

// Turns the fields of a sample into offsets from its start, which then fit every instance of the
// class. Handles are left out, and so is a field whose name Find resolves to another one, so that
// no name gives two columns.
RecordColumns Columns(const FieldList &fields, const void *sample, std::string_view notStored) {
    // Commas on both sides make only whole names match: "lv, name" becomes ",lv,name,", in which
    // ",lv," is found but ",l," is not.
    std::string left = ",";
    for (const char c : notStored)
        if (c != ' ') left += c;
    left += ",";
    RecordColumns columns;
    for (const Field &field : fields) {
        const bool stored = left.find("," + std::string(field.name) + ",") == std::string::npos;
        if (!stored || field.type->kind == Kind::Handle || fields.Find(field.name) != &field) continue;
        columns.push_back({field.name, static_cast<char *>(field.at) - static_cast<const char *>(sample), field.type});
    }
    return columns;
}

const RecordClass *RegisterRecord(RecordClass record, bool sharesTable) {
    static std::map<std::string, std::type_index> owners;
    // emplace keeps the first owner of a table, so a second type under that name compares unequal.
    // That is only logged; the class is registered all the same. Classes that share a table never
    // become owners.
    if (!sharesTable && owners.emplace(record.table, *record.type).first->second != *record.type)
        Log::Error("two records use the table " + record.table + "; RECORD_SHARING says that it is meant");
    return Records().emplace_back(std::make_unique<RecordClass>(std::move(record))).get();
}

// Looks a type up in the list once and remembers it. A type that isn't found leaves a null entry,
// so the next call searches again and can still find a class registered in the meantime.
const RecordClass &RecordOfType(const std::type_info &type) {
    static std::unordered_map<std::type_index, const RecordClass *> found;
    const RecordClass *&record = found[type];
    if (!record)
        for (const auto &candidate : Records())
            if (*candidate->type == type) record = candidate.get();
    if (!record) throw std::logic_error(std::string("no RECORD(…) for ") + type.name());
    return *record;
}

}  // namespace database_detail

std::vector<const RecordClass *> AllRecords() {
    std::vector<const RecordClass *> all;
    for (const auto &record : Records()) all.push_back(record.get());
    // Registration follows the order in which statics are initialized, which differs between
    // builds, so the list is sorted anew: by table in whatever case, then classes with a key, then
    // by type to settle what is left.
    std::sort(all.begin(), all.end(), [](const RecordClass *a, const RecordClass *b) {
        const int order = sqlite3_stricmp(a->table.c_str(), b->table.c_str());
        if (order) return order < 0;
        if (a->key.empty() != b->key.empty()) return b->key.empty();
        return a->type->before(*b->type);
    });
    return all;
}

// ---- Values on their way in and out

namespace {

// The double whose shortest text is that of the float.
double Plain(float value) {
    // Whole numbers convert exactly, and infinities and NaN have no digits to shorten. Others take
    // the way through text: 0.7f widened directly is 0.699999988…, but its shortest text is "0.7",
    // which reads back as the double 0.7.
    if (value == std::floor(value) || !std::isfinite(value)) return double(value);
    char text[32];
    const char *end = std::to_chars(text, text + sizeof text, value).ptr;
    double plain = double(value);
    std::from_chars(text, end, plain);
    return plain;
}

// Binds a text; one that lasts until the statement is reset needs no copy.
void BindText(sqlite3_stmt *statement, int index, std::string_view text, bool lasting) {
    // SQLite binds a null pointer as NULL, and an empty view may have one, so "" stands in to keep
    // an empty text a text. With `lasting`, the caller's characters must stay in place until the
    // statement is reset.
    sqlite3_bind_text64(statement, index, text.data() ? text.data() : "", text.size(),
                        lasting ? SQLITE_STATIC : SQLITE_TRANSIENT, SQLITE_UTF8);
}

// Binds a value of any kind.
void BindValue(sqlite3_stmt *statement, int index, const SqlValue &value) {
    // Texts are bound without a copy, so the SqlValues must outlive the Use that binds them.
    switch (value.kind) {
    case SqlValue::Kind::Null: sqlite3_bind_null(statement, index); break;
    case SqlValue::Kind::Int: sqlite3_bind_int64(statement, index, value.whole); break;
    case SqlValue::Kind::Double: sqlite3_bind_double(statement, index, value.number); break;
    case SqlValue::Kind::Text: BindText(statement, index, value.text, true); break;
    }
}

// Binds a field; lists, maps and records go in as JSON.
void BindField(sqlite3_stmt *statement, int index, void *field, const FieldType &type) {
    switch (type.kind) {
    case Kind::Bool:
    case Kind::Int:
    case Kind::Long:
    case Kind::Enum: sqlite3_bind_int64(statement, index, type.getInt(field)); break;
    case Kind::Float: sqlite3_bind_double(statement, index, Plain(*static_cast<float *>(field))); break;
    case Kind::Double: sqlite3_bind_double(statement, index, *static_cast<double *>(field)); break;
    case Kind::Text: BindText(statement, index, *static_cast<std::string *>(field), true); break;
    // What write returns is gone at the end of this line, so SQLite has to copy it; the JSON below
    // is a temporary too.
    case Kind::Value: BindText(statement, index, type.write(field), false); break;
    default: BindText(statement, index, Json::WriteField({{}, field, &type}), false);
    }
}

// A result's text; numbers with fractions as short as they can be.
std::string ColumnText(sqlite3_stmt *statement, int column) {
    // SQLite's own conversion would write 2.0 and may round long fractions; to_chars gives "2",
    // and otherwise the fewest digits that read back as the same double.
    if (sqlite3_column_type(statement, column) == SQLITE_FLOAT) {
        char text[40];
        return {text, std::to_chars(text, text + sizeof text, sqlite3_column_double(statement, column)).ptr};
    }
    // The text is fetched before its length, since fetching it may convert the value and change
    // the number of bytes. NULL gives a null pointer and becomes an empty text.
    const auto *text = reinterpret_cast<const char *>(sqlite3_column_text(statement, column));
    return text ? std::string(text, size_t(sqlite3_column_bytes(statement, column))) : std::string();
}

// Reads a result column into a field.
void ReadColumn(sqlite3_stmt *statement, int column, void *field, const FieldType &type) {
    switch (type.kind) {
    case Kind::Bool: type.setInt(field, sqlite3_column_int64(statement, column) != 0); break;
    case Kind::Long: type.setInt(field, sqlite3_column_int64(statement, column)); break;
    case Kind::Int:
    case Kind::Enum:
        // A number too large for 32 bits stops at the limit instead of wrapping: 3000000000 is
        // read as 2147483647.
        type.setInt(field, std::clamp<int64_t>(sqlite3_column_int64(statement, column), INT32_MIN, INT32_MAX));
        break;
    case Kind::Float:
    case Kind::Double: type.setDouble(field, sqlite3_column_double(statement, column)); break;
    case Kind::Text: *static_cast<std::string *>(field) = ColumnText(statement, column); break;
    case Kind::Value: type.read(field, ColumnText(statement, column)); break;
    default: Json::ReadField(ColumnText(statement, column), {{}, field, &type});
    }
}

// A text as SQL writes it.
std::string Literal(std::string_view text) { return "'" + Replace(text, "'", "''") + "'"; }

// Name, type and default of a column; the default is what a new record holds.
std::string ColumnDefinition(const RecordColumn &column, void *sample) {
    // The default is written into the text, because SQLite takes no bound values in a table
    // definition. Fractions are sorted out first, then everything that has getInt, and the rest
    // becomes TEXT, as JSON unless it is a text or a Value.
    const std::string name = Database::Quoted(column.name);
    const Kind kind = column.type->kind;
    void *field = column.In(sample);
    if (kind == Kind::Float || kind == Kind::Double) return name + " REAL DEFAULT " + column.type->write(field);
    if (column.type->getInt) return name + " INTEGER DEFAULT " + std::to_string(column.type->getInt(field));
    const bool text = kind == Kind::Text || kind == Kind::Value;
    return name + " TEXT DEFAULT " +
           Literal(text ? column.type->write(field) : Json::WriteField({{}, field, column.type}));
}

}  // namespace

SqlValue::SqlValue(float value) : kind(Kind::Double), number(Plain(value)) {}

// ---- The connection

namespace {

// Owns a prepared statement and finalizes it. It also keeps the match between result columns and
// fields, so that Query compares names once and not for every row.
struct Statement {
    explicit Statement(sqlite3_stmt *handle) : handle(handle) {}
    ~Statement() { sqlite3_finalize(handle); }
    Statement(const Statement &) = delete;

    sqlite3_stmt *handle;
    // Where each result column goes, for the record class that read last.
    const RecordColumns *columns = nullptr;
    std::vector<const RecordColumn *> targets;
    int preparations = 0;
};

// Lets the statement cache be searched with a string_view, without building a std::string for each
// lookup.
struct TextHash {
    using is_transparent = void;
    size_t operator()(std::string_view text) const { return std::hash<std::string_view>{}(text); }
};

// A record's own statements, and the columns in the order of their placeholders.
struct RecordSql {
    std::string insert, update, remove;
    std::vector<const RecordColumn *> inserted, updated;
    // Null when the class has no key. `chosen` means that the database picks the key, which is
    // then missing from `inserted`. These pointers lead into the class's own columns, so that
    // vector must never change.
    const RecordColumn *key = nullptr;
    bool chosen = false;
};

// Writes the statements that insert, update and delete a record.
RecordSql MakeSql(const RecordClass &type) {
    // For a table T with the chosen key id and a field lv this gives INSERT INTO "T" ("lv") VALUES
    // (?), UPDATE "T" SET "lv" = ? WHERE "id" = ? and DELETE FROM "T" WHERE "id" = ?. The lists of
    // columns grow in step with the question marks, since binding goes by position.
    RecordSql sql;
    const RecordColumns &columns = type.columns();
    if (!type.key.empty() && !(sql.key = FindColumn(columns, type.key)))
        throw std::logic_error(type.table + ": the key " + type.key + " is no stored field");
    // Only whole keys can be chosen by SQLite; a text key always comes from the record.
    sql.chosen = sql.key && !type.keyIsGiven && IsWhole(*sql.key->type);
    std::string names, marks, changes;
    for (const RecordColumn &column : columns) {
        const std::string name = Database::Quoted(column.name);
        if (&column != sql.key) {
            changes += (changes.empty() ? "" : ", ") + name + " = ?";
            sql.updated.push_back(&column);
        }
        if (&column == sql.key && sql.chosen) continue;
        names += (names.empty() ? "" : ", ") + name;
        marks += marks.empty() ? "?" : ", ?";
        sql.inserted.push_back(&column);
    }
    const std::string table = Database::Quoted(type.table);
    sql.insert =
        "INSERT INTO " + table + (names.empty() ? " DEFAULT VALUES" : " (" + names + ") VALUES (" + marks + ")");
    // Without a key, update and remove stay empty, so whoever uses them has to check `key` first.
    if (!sql.key) return sql;
    const std::string where = " WHERE " + Database::Quoted(type.key) + " = ?";
    // A record that is nothing but its key has nothing to change.
    if (changes.empty()) changes = Database::Quoted(type.key) + " = " + Database::Quoted(type.key);
    sql.update = "UPDATE " + table + " SET " + changes + where;
    sql.remove = "DELETE FROM " + table + where;
    return sql;
}

// RANDOM() draws from the game's own random numbers.
void DrawRandom(sqlite3_context *context, int, sqlite3_value **) {
    const auto number = int64_t(Random::Bits());
    // Never the one number whose absolute value does not exist.
    sqlite3_result_int64(context, number == INT64_MIN ? 0 : number);
}

}  // namespace

struct Database::State {
    sqlite3 *handle = nullptr;
    std::unordered_map<std::string, std::unique_ptr<Statement>, TextHash, std::equal_to<>> statements;
    std::unordered_map<const RecordClass *, RecordSql> records;
    // How many calls of Together are running, one inside the other; Commit does nothing until this
    // is back at 0.
    int together = 0;

    mutable std::optional<DiskError> diskFailure;
    std::string setAsideAs;

    // Throws SQLite's last error, as a DiskError where the disk is at fault.
    [[noreturn]] void Fail(std::string_view sql) const {
        // Both codes are read before anything else runs, because later calls may overwrite them.
        const int code = sqlite3_errcode(handle);
        const int cause = errno;
        const std::string what = std::string("database: ") + sqlite3_errmsg(handle) + " in " + std::string(sql);
        if (code != SQLITE_FULL && code != SQLITE_IOERR && code != SQLITE_CANTOPEN && code != SQLITE_READONLY)
            throw std::runtime_error(what);
        // An I/O error or a file that can't be opened counts as a full disk only if errno says so.
        // A read-only file never does.
        const DiskError error(what, code == SQLITE_FULL || (code != SQLITE_READONLY && Saves::MeansNoRoom(cause)));
        if (!diskFailure) diskFailure = error;
        throw error;
    }

    // Runs statements that have no values and no result.
    void Simple(const char *sql) const {
        if (sqlite3_exec(handle, sql, nullptr, nullptr, nullptr) != SQLITE_OK) Fail(sql);
    }

    // The statements of a record class, written once.
    const RecordSql &SqlOf(const RecordClass &type) {
        // References into an unordered_map survive its growth, so callers may keep the result
        // while other classes are added.
        const auto found = records.find(&type);
        return found != records.end() ? found->second : records.emplace(&type, MakeSql(type)).first->second;
    }

    // The prepared statement of a text; throws unless the text is exactly one.
    Statement &Prepare(std::string_view sql) {
        if (const auto found = statements.find(sql); found != statements.end()) return *found->second;
        // Texts with numbers in them are endless; starting over now and then is cheaper than keeping count.
        constexpr size_t most = 400;
        // This finalizes every cached statement, so a Statement from an earlier call must not be
        // in use any more when Prepare is called again.
        if (statements.size() >= most) statements.clear();
        sqlite3_stmt *handleOfStatement = nullptr;
        const char *rest = nullptr;
        if (sqlite3_prepare_v3(handle, sql.data(), int(sql.size()), SQLITE_PREPARE_PERSISTENT, &handleOfStatement,
                               &rest))
            Fail(sql);
        // Takes ownership before the check below, so that the handle is finalized when that
        // throws.
        auto statement = std::make_unique<Statement>(handleOfStatement);
        // `rest` points behind the first statement. "SELECT 1; " passes, as only blanks and
        // semicolons follow; "SELECT 1; SELECT 2" throws, and so does an empty text, which yields
        // no handle.
        const std::string_view left = sql.substr(size_t(rest - sql.data()));
        if (!handleOfStatement || left.find_first_not_of(" \t\r\n;") != std::string_view::npos)
            throw std::runtime_error("database: not one statement: " + std::string(sql));
        return *statements.emplace(sql, std::move(statement)).first->second;
    }

    // The first write of a frame opens the commit that its end closes. Taking the lock at once spares two running
    // games from each holding what the other needs.
    void Begin(const Statement &statement) const {
        // Autocommit is on exactly while no transaction is open. Asking SQLite instead of keeping
        // a flag stays right even after SQLite has rolled back by itself.
        if (!sqlite3_stmt_readonly(statement.handle) && sqlite3_get_autocommit(handle)) Simple("BEGIN IMMEDIATE");
    }

    // Goes to the next row; false when there is none.
    bool Step(const Statement &statement) const {
        const int result = sqlite3_step(statement.handle);
        if (result != SQLITE_ROW && result != SQLITE_DONE) Fail(sqlite3_sql(statement.handle));
        return result == SQLITE_ROW;
    }

    // Runs a statement to its end, and says how many rows it changed.
    int Finish(const Statement &statement) const {
        // sqlite3_changes keeps the count of the last INSERT, UPDATE or DELETE, so after a CREATE
        // it would still report that older one. A total that hasn't moved shows that this
        // statement changed no row.
        const int before = sqlite3_total_changes(handle);
        while (Step(statement)) {}
        // The total also counts what triggers write.
        return sqlite3_total_changes(handle) == before ? 0 : sqlite3_changes(handle);
    }

    // Opens the file; false when what it holds is no sound database.
    bool Open(const std::string &path) {
        // NOMUTEX leaves out SQLite's lock around the connection, so two threads must not use it
        // at the same time.
        const int flags = SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE | SQLITE_OPEN_NOMUTEX | SQLITE_OPEN_URI;
        if (sqlite3_open_v2(path.c_str(), &handle, flags, nullptr) != SQLITE_OK) Fail(path);
        // Waits up to two seconds for another connection's lock before a statement fails as busy.
        sqlite3_busy_timeout(handle, 2000);
        bool sound = true;
        const auto readAnswer = [](void *answer, int, char **texts, char **) {
            *static_cast<bool *>(answer) = texts[0] && std::string_view(texts[0]) == "ok";
            return 0;
        };
        // Stops at the first problem; a sound file answers with the single row "ok". Where false
        // is returned, the handle is still open and the caller has to close it.
        const int result = sqlite3_exec(handle, "PRAGMA quick_check(1)", readAnswer, &sound, nullptr);
        if (result == SQLITE_NOTADB || result == SQLITE_CORRUPT) return false;
        if (result != SQLITE_OK) Fail(path);
        return sound;
    }

    // Closes the file.
    void Close() {
        // SQLite refuses to close a connection that still has prepared statements, so they go
        // first. The exchange leaves a null handle, which makes a second Close harmless and lets
        // Open be called again.
        statements.clear();
        sqlite3_close(std::exchange(handle, nullptr));
    }

    ~State() { Close(); }
};

namespace {

// A statement in use: values go in, and whatever happens it is free again afterwards.
class Use {
public:
    explicit Use(Statement &statement) : handle(statement.handle) {}
    // Since the other constructor has finished by then, the destructor runs even when this body
    // throws, and the statement is freed. The count is checked because SQLite would silently take
    // a missing value as NULL.
    Use(Statement &statement, const SqlValues &values) : Use(statement) {
        if (sqlite3_bind_parameter_count(handle) != int(values.size()))
            throw std::runtime_error("database: " + std::to_string(values.size()) + " values for " +
                                     sqlite3_sql(handle));
        for (size_t i = 0; i < values.size(); ++i) BindValue(handle, int(i) + 1, values[i]);
    }
    // Frees the statement for its next use.
    ~Use() {
        // The reset also ends a query that was left before its last row. Clearing the bindings
        // drops the pointers to texts that were bound without a copy.
        sqlite3_reset(handle);
        sqlite3_clear_bindings(handle);
    }
    Use(const Use &) = delete;

private:
    sqlite3_stmt *handle;
};

// Makes the file before SQLite does, so that nobody else can ever read it.
void KeepPrivate(const std::string &path) {
    // O_EXCL fails if the file exists, and then only its permissions are set. SQLite takes the
    // empty file made here for a new database.
    const int file = open(path.c_str(), O_CREAT | O_EXCL | O_WRONLY | O_CLOEXEC, 0600);
    if (file >= 0) close(file);
    else chmod(path.c_str(), 0600);
}

}  // namespace

Database::Database(const std::string &path) : state(std::make_unique<State>()) {
    const bool inMemory = path == ":memory:";
    if (!inMemory) KeepPrivate(path);
    if (!state->Open(path)) {
        // The damaged file is closed before it is set aside; after that the path is free for a new
        // one, which again has to be made private first.
        state->Close();
        state->setAsideAs = Saves::SetDatabaseAside(path);
        KeepPrivate(path);
        if (!state->Open(path)) throw std::runtime_error("cannot make a database at " + path);
    }
    // With WAL and NORMAL, a crash of the game loses no commit; a power cut may lose the latest
    // ones but doesn't damage the file.
    if (!inMemory) state->Simple("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL");
    state->Simple("PRAGMA temp_store = MEMORY");
    // Replaces the built-in function on this connection only. It isn't marked as deterministic, so
    // SQLite calls it anew for each row.
    sqlite3_create_function(state->handle, "random", 0, SQLITE_UTF8, nullptr, DrawRandom, nullptr, nullptr);
}

Database::~Database() {
    // When Release returns false nothing is committed, and closing the connection rolls back what
    // is still open.
    if (!Saves::Release(*this)) return;
    // Otherwise Commit would do nothing if the database is destroyed while a Together is running.
    state->together = 0;
    Log::Guard("closing the database", [this] { Commit(); });
}

// Doubles the quotes inside a name, so that a"b becomes "a""b" and can't end the name early.
std::string Database::Quoted(std::string_view name) {
    std::string quoted = "\"";
    for (const char c : name) quoted.append(c == '"' ? 2 : 1, c);
    return quoted + "\"";
}

int Database::Run(std::string_view sql, const SqlValues &values) {
    Statement &statement = state->Prepare(sql);
    const Use use(statement, values);
    state->Begin(statement);
    return state->Finish(statement);
}

void Database::RunAlone(std::string_view sql, const SqlValues &values) {
    // Begin is left out on purpose, so the statement runs outside any transaction. Don't call this
    // within Together, where Commit does nothing and the transaction stays open.
    Commit();
    Statement &statement = state->Prepare(sql);
    const Use use(statement, values);
    state->Finish(statement);
}

SqlValue Database::Scalar(std::string_view sql, const SqlValues &values) {
    Statement &statement = state->Prepare(sql);
    const Use use(statement, values);
    state->Begin(statement);
    SqlValue value;
    // Without a row the value stays Null, with 0 and an empty text, which is what Int, Double and
    // Text then return.
    if (!state->Step(statement)) return value;
    // The type is asked for before the value is read in other forms, since SQLite leaves it
    // undefined after a conversion.
    const int type = sqlite3_column_type(statement.handle, 0);
    value.kind = type == SQLITE_NULL      ? SqlValue::Kind::Null
                 : type == SQLITE_INTEGER ? SqlValue::Kind::Int
                 : type == SQLITE_FLOAT   ? SqlValue::Kind::Double
                                          : SqlValue::Kind::Text;
    value.whole = sqlite3_column_int64(statement.handle, 0);
    value.number = sqlite3_column_double(statement.handle, 0);
    value.text = ColumnText(statement.handle, 0);
    return value;
}

std::vector<std::vector<std::string>> Database::Rows(std::string_view sql, const SqlValues &values) {
    Statement &statement = state->Prepare(sql);
    const Use use(statement, values);
    state->Begin(statement);
    std::vector<std::vector<std::string>> rows;
    while (state->Step(statement)) {
        std::vector<std::string> &row = rows.emplace_back();
        for (int i = 0; i < sqlite3_column_count(statement.handle); ++i) row.push_back(ColumnText(statement.handle, i));
    }
    return rows;
}

void Database::Query(std::string_view sql, const SqlValues &values, const RecordColumns &columns,
                     const NextRecord &next) {
    Statement &statement = state->Prepare(sql);
    const Use use(statement, values);
    state->Begin(statement);
    while (state->Step(statement)) {
        // SQLite prepares anew by itself when a table has changed, and then "*" may stand for other columns.
        const int preparations = sqlite3_stmt_status(statement.handle, SQLITE_STMTSTATUS_REPREPARE, 0);
        // The columns are compared by address, which works because ColumnsOf keeps one lasting
        // vector per class.
        if (statement.columns != &columns || statement.preparations != preparations) {
            statement.columns = &columns;
            statement.preparations = preparations;
            statement.targets.clear();
            for (int i = 0; i < sqlite3_column_count(statement.handle); ++i)
                statement.targets.push_back(FindColumn(columns, sqlite3_column_name(statement.handle, i)));
        }
        // Asked for only once a row is there. First gives a record for the first row and null for
        // the second, so it steps at most twice. Result columns without a field are skipped, and
        // fields without a result column keep what the new record holds.
        void *record = next();
        if (!record) return;
        for (size_t i = 0; i < statement.targets.size(); ++i)
            if (const RecordColumn *column = statement.targets[i])
                ReadColumn(statement.handle, int(i), column->In(record), *column->type);
    }
}

// ---- Records

void Database::InsertFields(const RecordClass &type, void *record) {
    const RecordSql &sql = state->SqlOf(type);
    Statement &statement = state->Prepare(sql.insert);
    const Use use(statement);
    int index = 0;
    for (const RecordColumn *column : sql.inserted)
        BindField(statement.handle, ++index, column->In(record), *column->type);
    bool chosen = sql.chosen;
    // A given whole key of 0 asks for a new one: NULL is bound over the 0, and SQLite then picks
    // the number. `place` counts from 0 and placeholders from 1, so a key in third place has place
    // 2 and placeholder 3.
    if (sql.key && !chosen && IsWhole(*sql.key->type) && sql.key->type->getInt(sql.key->In(record)) == 0) {
        const auto place = std::find(sql.inserted.begin(), sql.inserted.end(), sql.key) - sql.inserted.begin();
        sqlite3_bind_null(statement.handle, int(place) + 1);
        chosen = true;
    }
    state->Begin(statement);
    state->Finish(statement);
    // A whole key is the table's INTEGER PRIMARY KEY and thus the row's id, so the last id is the
    // new key. It must be read before another insert.
    if (chosen) sql.key->type->setInt(sql.key->In(record), sqlite3_last_insert_rowid(state->handle));
}

bool Database::UpdateFields(const RecordClass &type, void *record) {
    const RecordSql &sql = state->SqlOf(type);
    if (!sql.key) throw std::logic_error(type.table + " has no key to update by");
    Statement &statement = state->Prepare(sql.update);
    const Use use(statement);
    int index = 0;
    for (const RecordColumn *column : sql.updated)
        BindField(statement.handle, ++index, column->In(record), *column->type);
    // The key is bound last, as its "?" stands in the WHERE behind all changes.
    BindField(statement.handle, ++index, sql.key->In(record), *sql.key->type);
    state->Begin(statement);
    // Counts the rows that were found, even if their values were the same already, so false means
    // that no row has this key.
    return state->Finish(statement) > 0;
}

bool Database::DeleteRecord(const RecordClass &type, void *record) {
    const RecordSql &sql = state->SqlOf(type);
    if (!sql.key) throw std::logic_error(type.table + " has no key to delete by");
    Statement &statement = state->Prepare(sql.remove);
    const Use use(statement);
    BindField(statement.handle, 1, sql.key->In(record), *sql.key->type);
    state->Begin(statement);
    return state->Finish(statement) > 0;
}

bool Database::HasTable(std::string_view table) {
    // Names of tables ignore case in SQLite, but a comparison of texts doesn't, hence NOCASE.
    return Int("SELECT count(*) FROM sqlite_schema WHERE type = 'table' AND name = ? COLLATE NOCASE", table) > 0;
}

void Database::MakeTable(const RecordClass &record) {
    MakeColumns(record);
    // Each name gets an index of its own: "lv, name" on EmpUser gives "EmpUser lv" and "EmpUser
    // name". Existing ones are skipped, so this can run at every start.
    for (const std::string &name : Split(record.indexed, ","))
        if (const std::string column = Trimmed(name); !column.empty())
            Execute("CREATE INDEX IF NOT EXISTS " + Quoted(record.table + " " + column) + " ON " +
                    Quoted(record.table) + " (" + Quoted(column) + ")");
}

void Database::MakeColumns(const RecordClass &record) {
    const std::shared_ptr<void> sample = record.make();
    // Also checks the key, so a class whose key isn't stored throws here, before any table is
    // touched.
    const RecordSql &sql = state->SqlOf(record);
    const std::string table = Quoted(record.table);
    // An existing table only gains columns, and its rows get the sample's value in them. Nothing
    // is dropped, renamed or given another type.
    if (HasTable(record.table)) {
        const auto there = Rows("SELECT name FROM pragma_table_info(?)", {record.table});
        for (const RecordColumn &column : record.columns())
            if (std::none_of(there.begin(), there.end(),
                             [&](const auto &row) { return SameName(row[0], column.name); }))
                Execute("ALTER TABLE " + table + " ADD COLUMN " + ColumnDefinition(column, sample.get()));
        return;
    }
    std::string definitions;
    for (const RecordColumn &column : record.columns()) {
        definitions += definitions.empty() ? "" : ", ";
        // The key is recognized by its address, so columns() has to return the same vector that
        // MakeSql saw.
        if (&column != sql.key) definitions += ColumnDefinition(column, sample.get());
        else if (!IsWhole(*column.type)) definitions += Quoted(column.name) + " TEXT PRIMARY KEY NOT NULL";
        else definitions += Quoted(column.name) + " INTEGER PRIMARY KEY AUTOINCREMENT";
    }
    Execute("CREATE TABLE " + table + " (" + definitions + ")");
}

// ---- Commits

void Database::Together(const std::function<void()> &changes) {
    // Without an open transaction the savepoint would start one itself, and its RELEASE would
    // commit. This way the changes wait for the next Commit like other writes.
    if (sqlite3_get_autocommit(state->handle)) state->Simple("BEGIN IMMEDIATE");
    // Calls can nest although the name is the same, since SQLite rolls back and releases the
    // latest savepoint of a name.
    state->Simple("SAVEPOINT together");
    ++state->together;
    try {
        changes();
    } catch (...) {
        --state->together;
        // A full disk may have undone everything already.
        if (!sqlite3_get_autocommit(state->handle)) state->Simple("ROLLBACK TO together; RELEASE together");
        throw;
    }
    --state->together;
    state->Simple("RELEASE together");
}

void Database::Commit() {
    // Can be called at any time: without an open transaction there is nothing to do.
    if (state->together == 0 && !sqlite3_get_autocommit(state->handle)) state->Simple("COMMIT");
}

void Database::ReleaseMemory() {
    // No statement may be in use here. The next call prepares its text again, while the SQL of the
    // record classes is kept.
    state->statements.clear();
    sqlite3_db_release_memory(state->handle);
}

// Set by the first failure and never cleared, so it still tells of it after later commits succeed.
const std::optional<DiskError> &Database::DiskFailure() const { return state->diskFailure; }

const std::string &Database::SetAsideAs() const { return state->setAsideAs; }
