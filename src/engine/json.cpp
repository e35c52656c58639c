#include "engine/json.h"

#include <algorithm>

#include <nlohmann/json.hpp>

#include "engine/format.h"

using Kind = FieldType::Kind;
using Value = nlohmann::json;

namespace {

// Records can hold records of their own kind; no sound text nests deeper than this.
constexpr int mostLevels = 100;

bool ReadInto(const Value &value, void *field, const FieldType &type, int level);

// A single value as text; lists and records have none.
std::optional<std::string> TextOf(const Value &value) {
    if (value.is_structured()) return {};
    if (value.is_string()) return value.get_ref<const std::string &>();
    return value.is_number_float() ? NumberText(value.get<double>()) : value.dump();
}

// Reads a single value into a field that takes a text.
bool ReadText(const Value &value, void *field, const FieldType &type) {
    const auto text = TextOf(value);
    return text && type.read(field, *text);
}

// Reads a number, a flag or a text into a number, flag or enum; what is too large saturates.
bool ReadNumber(const Value &value, void *field, const FieldType &type) {
    const bool narrow = type.kind == Kind::Int || type.kind == Kind::Enum;
    if (value.is_boolean()) {
        type.setInt(field, value.get<bool>());
        return true;
    }
    if (value.is_number_integer() && type.kind != Kind::Float && type.kind != Kind::Double) {
        // Beyond 64 bits only unsigned numbers reach.
        int64_t whole = value.is_number_unsigned() ? int64_t(std::min<uint64_t>(value.get<uint64_t>(), INT64_MAX))
                                                   : value.get<int64_t>();
        if (narrow) whole = std::clamp<int64_t>(whole, INT32_MIN, INT32_MAX);
        if (type.kind == Kind::Bool) whole = whole != 0;
        type.setInt(field, whole);
        return true;
    }
    if (value.is_number()) {
        const double number = value.get<double>();
        if (type.kind == Kind::Bool) {
            type.setInt(field, number != 0);
            return true;
        }
        type.setDouble(field, narrow ? std::clamp(number, double(INT32_MIN), double(INT32_MAX)) : number);
        return true;
    }
    if (!value.is_string()) return false;
    const std::string &text = value.get_ref<const std::string &>();
    if (type.read(field, text)) return true;
    // "12.5" for a whole number.
    double number = 0;
    return TypeOf<double>().read(&number, text) && ReadNumber(number, field, type);
}

// Replaces a list's elements.
bool ReadList(const Value &value, void *field, const FieldType &type, int level) {
    if (!value.is_array()) return false;
    type.clear(field);
    for (const Value &element : value)
        if (void *place = type.append(field)) ReadInto(element, place, *type.element, level);
    return true;
}

// Replaces a map's entries; keys that don't fit are left out.
bool ReadMap(const Value &value, void *field, const FieldType &type, int level) {
    if (!value.is_object()) return false;
    type.clear(field);
    for (const auto &[key, element] : value.items())
        if (void *place = type.at(field, key)) ReadInto(element, place, *type.element, level);
    return true;
}

// Reads the fields that the value names.
bool ReadRecord(const Value &value, const FieldList &fields, int level) {
    if (!value.is_object()) return false;
    for (const Field &field : fields)
        if (const auto found = value.find(field.name); found != value.end())
            ReadInto(*found, field.at, *field.type, level);
    return true;
}

// False when the value is of another kind; the field then keeps what it has.
bool ReadInto(const Value &value, void *field, const FieldType &type, int level) {
    if (value.is_null() || ++level > mostLevels) return false;
    switch (type.kind) {
    case Kind::Handle: return false;
    case Kind::Text:
    case Kind::Value: return ReadText(value, field, type);
    case Kind::List: return ReadList(value, field, type, level);
    case Kind::Map: return ReadMap(value, field, type, level);
    case Kind::Record: return value.is_object() && ReadRecord(value, type.fields(field), level);
    default: return ReadNumber(value, field, type);
    }
}

// ---- Writing, straight into the text, so that fields keep their order

// Appends a text in quotes.
void WriteText(std::string &out, std::string_view text) {
    out += Value(text).dump(-1, ' ', false, Value::error_handler_t::replace);
}

// Appends a field of any kind; a number that is not finite becomes null.
void WriteInto(std::string &out, void *field, const FieldType &type, int level);

// Appends a record without its handles.
void WriteRecord(std::string &out, const FieldList &fields, int level) {
    out += '{';
    bool first = true;
    for (const Field &field : fields) {
        if (field.type->kind == Kind::Handle || fields.Find(field.name) != &field) continue;
        if (!std::exchange(first, false)) out += ',';
        WriteText(out, field.name);
        out += ':';
        WriteInto(out, field.at, *field.type, level);
    }
    out += '}';
}

void WriteInto(std::string &out, void *field, const FieldType &type, int level) {
    if (++level > mostLevels || (type.empty && type.empty(field))) {
        out += "null";
        return;
    }
    bool first = true;
    switch (type.kind) {
    case Kind::Bool: out += type.getInt(field) ? "true" : "false"; break;
    case Kind::Int:
    case Kind::Long:
    case Kind::Enum: out += std::to_string(type.getInt(field)); break;
    case Kind::Float:
    case Kind::Double: {
        const double number = type.getDouble(field);
        out += number - number == 0 ? type.write(field) : "null";
        break;
    }
    case Kind::Text:
    case Kind::Value: WriteText(out, type.write(field)); break;
    case Kind::List:
        out += '[';
        type.each(field, [&](const std::string &, void *element) {
            if (!std::exchange(first, false)) out += ',';
            WriteInto(out, element, *type.element, level);
        });
        out += ']';
        break;
    case Kind::Map:
        out += '{';
        type.each(field, [&](const std::string &key, void *element) {
            if (!std::exchange(first, false)) out += ',';
            WriteText(out, key);
            out += ':';
            WriteInto(out, element, *type.element, level);
        });
        out += '}';
        break;
    case Kind::Record: WriteRecord(out, type.fields(field), level); break;
    case Kind::Handle: out += "null"; break;
    }
}

// The text as it is, or indented.
std::string Laid(std::string text, bool pretty) { return pretty ? nlohmann::ordered_json::parse(text).dump(4) : text; }

}  // namespace

namespace Json {

bool ReadField(std::string_view text, const Field &field) {
    const Value value = Value::parse(text, nullptr, false);
    return !value.is_discarded() && ReadInto(value, field.at, *field.type, 0);
}

std::string WriteField(const Field &field, bool pretty) {
    std::string out;
    WriteInto(out, field.at, *field.type, 0);
    return Laid(std::move(out), pretty);
}

}  // namespace Json
