// Records in SQLite. A record class names its columns with FIELDS and stands once in a .cpp as RECORD(EmpUser).
//
//     auto user = db.First<EmpUser>("SELECT * FROM EmpUser WHERE lv > ?", 3);
//     user->lv = 4;
//     db.Update(*user);
#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <typeinfo>
#include <utility>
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
    template <std::floating_point T> SqlValue(T value) : kind(Kind::Double), number(double(value)) {}
    template <class T> requires std::is_enum_v<T> SqlValue(T value) : kind(Kind::Int), whole(int64_t(value)) {}
    SqlValue(std::string_view value) : kind(Kind::Text), text(value) {}
    SqlValue(const std::string &value) : kind(Kind::Text), text(value) {}
    SqlValue(const char *value) : kind(Kind::Text), text(value) {}
};
using SqlValues = std::vector<SqlValue>;

// A record class and its table.
struct RecordClass {
    std::string table;
    std::string key;
    // Fields that are no columns.
    std::vector<std::string> notStored;
    std::shared_ptr<void> (*make)() = nullptr;
    FieldList (*fields)(void *record) = nullptr;
    const std::type_info *type = nullptr;
};

namespace database_detail {
template <class T> RecordClass MakeRecord(std::string_view table) {
    RecordClass record;
    record.table = table;
    if constexpr (requires { T::KeyField(); }) record.key = T::KeyField();
    if constexpr (requires { T::NotStored(); }) {
        std::string names = T::NotStored(), name;
        for (const char c : names + ",")
            if (c == ',') record.notStored.push_back(std::exchange(name, {}));
            else if (c != ' ') name += c;
    }
    record.make = []() -> std::shared_ptr<void> { return std::make_shared<T>(); };
    record.fields = [](void *value) {
        FieldList list;
        static_cast<T *>(value)->CollectFields(list);
        return list;
    };
    record.type = &typeid(T);
    return record;
}
const RecordClass *RegisterRecord(RecordClass record);
const RecordClass &RecordOfType(const std::type_info &type);
}  // namespace database_detail

std::vector<const RecordClass *> AllRecords();

#define RECORD_NAMED(Type, table)                                                    \
    [[maybe_unused]] static const RecordClass *const ENGINE_JOIN(recordClass, __COUNTER__) = \
        database_detail::RegisterRecord(database_detail::MakeRecord<Type>(table))
// The table is called like the class.
#define RECORD(Type) RECORD_NAMED(Type, #Type)

class Database {
public:
    // Opens or makes a file. A damaged one is set aside under another name and reported. In memory with ":memory:".
    explicit Database(const std::string &path);
    ~Database();
    Database(const Database &) = delete;

    // The player's database: a copy of the shipped one in the data folder, brought up to date when a newer one ships.
    static std::unique_ptr<Database> OpenGame();

    // ---- Records. Queries fill fields by column name; NULL leaves numbers 0 and texts empty.
    template <class T, class... V> std::optional<T> First(std::string_view sql, const V &...values) {
        T record{};
        return Query(sql, {SqlValue(values)...}, Once(record)) > 0 ? std::optional<T>(std::move(record)) : std::nullopt;
    }
    template <class T, class... V> std::vector<T> List(std::string_view sql, const V &...values) {
        std::vector<T> list;
        Query(sql, {SqlValue(values)...}, [&] {
            FieldList fields;
            list.emplace_back().CollectFields(fields);
            return std::optional(fields);
        });
        return list;
    }
    template <class T> std::vector<T> All() { return List<T>("SELECT * FROM " + Quoted(ClassOf<T>().table)); }
    // The new key is written back when the record's key is 0.
    template <class T> void Insert(T &record) { InsertFields(ClassOf<T>(), &record); }
    // By key; false when there is no such row.
    template <class T> bool Update(const T &record) { return UpdateFields(ClassOf<T>(), const_cast<T *>(&record)); }
    template <class T> bool Delete(const T &record) { return DeleteRecord(ClassOf<T>(), const_cast<T *>(&record)); }

    // ---- Statements. Every value goes in as "?". The number of rows that were changed.
    template <class... V> int Execute(std::string_view sql, const V &...values) { return Run(sql, {SqlValue(values)...}); }
    // The first column of the first row; 0 or nothing where there is none.
    template <class... V> int64_t Int(std::string_view sql, const V &...values) { return Scalar(sql, {SqlValue(values)...}).whole; }
    template <class... V> double Double(std::string_view sql, const V &...values) { return Scalar(sql, {SqlValue(values)...}).number; }
    template <class... V> std::string Text(std::string_view sql, const V &...values) { return Scalar(sql, {SqlValue(values)...}).text; }

    // Several changes as one: an error that leaves the call undoes all of them and goes on outwards.
    void Together(const std::function<void()> &changes);
    // All writes since the last call become lasting; the frame loop does this once a frame.
    void Commit();
    // Makes the table of a record if it is missing, and adds the columns that it lacks.
    void MakeTable(const RecordClass &record);
    bool HasTable(std::string_view table);

    int Run(std::string_view sql, const SqlValues &values);
    SqlValue Scalar(std::string_view sql, const SqlValues &values);
    // Each row as texts, for tools and tests.
    std::vector<std::vector<std::string>> Rows(std::string_view sql, const SqlValues &values = {});
    static std::string Quoted(std::string_view name);

private:
    // Gives the fields for the next row, or nothing to stop.
    using NextRow = std::function<std::optional<FieldList>()>;
    template <class T> static NextRow Once(T &record) {
        return [&record, given = false]() mutable -> std::optional<FieldList> {
            if (std::exchange(given, true)) return {};
            FieldList fields;
            record.CollectFields(fields);
            return fields;
        };
    }
    template <class T> static const RecordClass &ClassOf() { return database_detail::RecordOfType(typeid(T)); }
    int Query(std::string_view sql, const SqlValues &values, const NextRow &next);
    void InsertFields(const RecordClass &type, void *record);
    bool UpdateFields(const RecordClass &type, void *record);
    bool DeleteRecord(const RecordClass &type, void *record);

    struct State;
    std::unique_ptr<State> state;
};

// ---- The shipped database

// A rule for the rows that ship: the build fails with each line that it returns.
using RowCheck = std::vector<std::string> (*)(Database &shipped);
struct AddRowCheck {
    explicit AddRowCheck(RowCheck check);
};
// Makes a database from all records and the .tsv files below a folder; what is wrong comes back, a line each.
std::vector<std::string> MakeShippedDatabase(const std::string &path, const std::vector<std::string> &tsvFiles);
