// Records in SQLite. A record class names its columns with FIELDS and stands once in a .cpp as RECORD(EmpUser).
//
//     auto user = db.First<EmpUser>("SELECT * FROM EmpUser WHERE lv > ?", 3);
//     user->lv = 4;
//     db.Update(*user);
//
// A save lives through upgrades. What that asks of a record and its .tsv:
//
// - Every table that play changes has a key. The build refuses a record that has neither a key nor rows.
// - Keys that the database chooses begin at 1,000,001 in every table, grow with each insert and are never used twice,
//   not even after a wipe. Keys that ship are at most 1,000,000 and never change. A key that means something (a level,
//   a place, the server's id) is a GIVEN_KEY.
// - In the first line of a .tsv, "num*" marks a column that play writes: it keeps the player's value, as do columns
//   that the file doesn't name. All others get the shipped value anew, so ./check fails when a play script changes one.
// - "type!" marks the columns that the game looks rows up by. A row that play made before its like shipped then becomes
//   that row, instead of standing beside it. The only row of a table needs no mark for that.
// - "+start" marks a column that no record has, and before the first one a table without a record. Any other name that
//   the records don't know is a misspelled one, which the build refuses.
// - Columns keep their names, misspelled ones too, and so do the fields of records that are stored as JSON: under a new
//   name, every save begins empty. tests/app/saved_columns.txt lists the columns, and ./check compares.
// - Rows that play deleted stay away. Rows that play inserted stay whole, also under a key that ships.
#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "engine/fields.h"

// A value bound to a "?".
struct SqlValue {
    enum class Kind { Null, Int, Double, Text } kind = Kind::Null;
    int64_t whole = 0;
    double number = 0;
    std::string text;

    SqlValue() = default;
    SqlValue(std::nullptr_t) {}
    template <std::integral T> SqlValue(T value) : kind(Kind::Int), whole(int64_t(value)) {}
    SqlValue(double value) : kind(Kind::Double), number(value) {}
    // As its shortest decimal text reads, so that 0.7f equals a 0.7 in a statement or in a shipped row.
    SqlValue(float value);
    template <class T>
    requires std::is_enum_v<T> SqlValue(T value) : kind(Kind::Int), whole(int64_t(value)) {}
    SqlValue(std::string_view value) : kind(Kind::Text), text(value) {}
    SqlValue(const std::string &value) : kind(Kind::Text), text(value) {}
    SqlValue(const char *value) : kind(Kind::Text), text(value) {}
};
using SqlValues = std::vector<SqlValue>;

// A column of a record and where it lies in every instance.
struct RecordColumn {
    std::string_view name;
    ptrdiff_t offset;
    const FieldType *type;

    // The column's field in a record.
    void *In(void *record) const { return static_cast<char *>(record) + offset; }
};
using RecordColumns = std::vector<RecordColumn>;

// A record class and its table.
struct RecordClass {
    std::string table, key;
    // Columns by which rows are found fast, separated by commas.
    std::string indexed;
    bool keyIsGiven = false;
    std::shared_ptr<void> (*make)() = nullptr;
    const RecordColumns &(*columns)() = nullptr;
    const std::type_info *type = nullptr;
};

namespace database_detail {
// The fields that are stored, from those of a sample.
RecordColumns Columns(const FieldList &fields, const void *sample, std::string_view notStored);

// The stored fields of a record class, found once.
template <class T> const RecordColumns &ColumnsOf() {
    static const RecordColumns columns = [] {
        auto sample = std::make_unique<T>();
        FieldList fields;
        sample->CollectFields(fields);
        if constexpr (requires { T::NotStored(); }) return Columns(fields, sample.get(), T::NotStored());
        else return Columns(fields, sample.get(), "");
    }();
    return columns;
}

// Describes a record class and its table.
template <class T> RecordClass MakeRecord(std::string_view table) {
    RecordClass record;
    record.table = table.substr(table.rfind(':') + 1);
    if constexpr (requires { T::KeyField(); }) {
        record.key = T::KeyField();
        record.keyIsGiven = T::KeyIsGiven();
    }
    if constexpr (requires { T::IndexedFields(); }) record.indexed = T::IndexedFields();
    record.make = []() -> std::shared_ptr<void> { return std::make_shared<T>(); };
    record.columns = &ColumnsOf<T>;
    record.type = &typeid(T);
    return record;
}
// Registers a record class in the list of all.
const RecordClass *RegisterRecord(RecordClass record, bool sharesTable);
// The registered class of a type; throws when there is none.
const RecordClass &RecordOfType(const std::type_info &type);
}  // namespace database_detail

// Sorted by table; several classes can share one, those that know its key come first.
std::vector<const RecordClass *> AllRecords();

#define RECORD_IN_TABLE(Type, table, shares)                                                                           \
    [[maybe_unused]] static const RecordClass *const ENGINE_JOIN(recordClass, __COUNTER__) =                           \
        database_detail::RegisterRecord(database_detail::MakeRecord<Type>(table), shares)
// Stands once in the .cpp of a record. Two records of one table are an error, unless the others say that they share it.
#define RECORD_NAMED(Type, table) RECORD_IN_TABLE(Type, table, false)
#define RECORD_SHARING(Type, table) RECORD_IN_TABLE(Type, table, true)
// The table is called like the class.
#define RECORD(Type) RECORD_NAMED(Type, #Type)

// What Database throws when the disk, not the statement, is at fault.
struct DiskError : std::runtime_error {
    // Takes the message, and whether the disk is full.
    DiskError(const std::string &what, bool full) : std::runtime_error(what), full(full) {}
    // There is no room; otherwise the file can't be opened or written.
    bool full;
};

class Database {
public:
    // Opens or makes a file. A damaged one is set aside under another name and reported. In memory with ":memory:".
    explicit Database(const std::string &path);
    // Commits and closes.
    ~Database();
    Database(const Database &) = delete;

    // The player's database in the data folder, with the rows of the shipped one, also when a newer one ships.
    // Its writes are committed at the end of every frame. Nothing when it can't be played on: saves.h says why.
    static std::unique_ptr<Database> OpenGame();

    // ---- Records. Queries fill fields by column name; NULL leaves numbers 0 and texts empty.
    // The first row of a query, or nothing.
    template <class T, class... V> std::optional<T> First(std::string_view sql, const V &...values) {
        std::optional<T> record;
        Query(sql, {SqlValue(values)...}, database_detail::ColumnsOf<T>(),
              [&]() -> void * { return record ? nullptr : &record.emplace(); });
        return record;
    }
    // All rows of a query.
    template <class T, class... V> std::vector<T> List(std::string_view sql, const V &...values) {
        std::vector<T> list;
        Query(sql, {SqlValue(values)...}, database_detail::ColumnsOf<T>(), [&] {
            // Growing in larger steps than usual: moving records is what costs most in a big table.
            if (list.size() == list.capacity()) list.reserve(4 * list.size() + 4);
            return &list.emplace_back();
        });
        return list;
    }
    // All rows of a record's table.
    template <class T> std::vector<T> All() { return List<T>("SELECT * FROM " + Quoted(ClassOf<T>().table)); }
    // The database chooses the key, whatever the record held, and writes it back; a GIVEN_KEY only when it is 0.
    template <class T> void Insert(T &record) { InsertFields(ClassOf<T>(), &record); }
    // By key; false when there is no such row.
    template <class T> bool Update(const T &record) { return UpdateFields(ClassOf<T>(), const_cast<T *>(&record)); }
    // Deletes by key; false when there is no such row.
    template <class T> bool Delete(const T &record) { return DeleteRecord(ClassOf<T>(), const_cast<T *>(&record)); }

    // ---- Statements. Every value goes in as "?".
    // Runs a statement, and says how many rows it changed.
    template <class... V> int Execute(std::string_view sql, const V &...values) {
        return Run(sql, {SqlValue(values)...});
    }
    // The first column of the first row; 0 or nothing where there is none.
    template <class... V> int64_t Int(std::string_view sql, const V &...values) {
        return Scalar(sql, {SqlValue(values)...}).whole;
    }
    // The first column of the first row, as a number with fractions.
    template <class... V> double Double(std::string_view sql, const V &...values) {
        return Scalar(sql, {SqlValue(values)...}).number;
    }
    // The first column of the first row, as a text.
    template <class... V> std::string Text(std::string_view sql, const V &...values) {
        return Scalar(sql, {SqlValue(values)...}).text;
    }

    // Several changes as one: an error that leaves the call undoes all of them and goes on outwards.
    void Together(const std::function<void()> &changes);
    // All writes since the last call become lasting; the frame loop does this once a frame.
    void Commit();
    // Frees the prepared statements and the pages that were only read.
    void ReleaseMemory();
    // Makes the table of a record if it is missing, and adds the columns and indices that it lacks.
    void MakeTable(const RecordClass &record);
    // Whether a table of this name exists.
    bool HasTable(std::string_view table);
    // The first failure of the disk, if there was one: the writes of that commit may be lost.
    const std::optional<DiskError> &DiskFailure() const;
    // Where the damaged file was set aside when this one was opened; empty when it was sound.
    const std::string &SetAsideAs() const;

    // Like Execute, with the values in a list.
    int Run(std::string_view sql, const SqlValues &values);
    // For what cannot be part of a commit, like ATTACH; commits first.
    void RunAlone(std::string_view sql, const SqlValues &values = {});
    // The first column of the first row, in all its forms.
    SqlValue Scalar(std::string_view sql, const SqlValues &values);
    // Each row as texts, for tools and tests.
    std::vector<std::vector<std::string>> Rows(std::string_view sql, const SqlValues &values = {});
    // The name of a table or column as SQL writes it.
    static std::string Quoted(std::string_view name);

private:
    // Gives the record for the next row, or nothing to stop.
    using NextRecord = std::function<void *()>;
    // The registered class of a record.
    template <class T> static const RecordClass &ClassOf() { return database_detail::RecordOfType(typeid(T)); }
    // Reads the rows of a query into the records that `next` gives.
    void Query(std::string_view sql, const SqlValues &values, const RecordColumns &columns, const NextRecord &next);
    // Makes a record's table, or adds the columns that it lacks.
    void MakeColumns(const RecordClass &record);
    // Insert for a record of any class.
    void InsertFields(const RecordClass &type, void *record);
    // Update for a record of any class.
    bool UpdateFields(const RecordClass &type, void *record);
    // Delete for a record of any class.
    bool DeleteRecord(const RecordClass &type, void *record);

    struct State;
    std::unique_ptr<State> state;
};

// ---- The shipped database

// A rule for the rows that ship: the build fails with each line that it returns.
using RowCheck = std::vector<std::string> (*)(Database &shipped);
struct AddRowCheck {
    // Registers a check; one such object stands beside each.
    explicit AddRowCheck(RowCheck check);
};
// Makes a database from all records and some .tsv files; what is wrong comes back, a line each, and then there is no
// new database. A table is called like its file; the first line names the columns, with the marks told of above. An
// empty cell is the column's default, NULL a null; lists, maps and records are JSON. Without a record the first column
// is the key when it is called like one ("id", "level_id"). A later build has a higher edition.
std::vector<std::string> MakeShippedDatabase(const std::string &path, const std::vector<std::string> &tsvFiles,
                                             int64_t edition = 0);
