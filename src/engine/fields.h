// One line in a class names its fields; templates, JSON, the database, saved files and tools all read it.
//
//     FIELDS(tx_messages, background, animator)        its own fields
//     MORE_FIELDS(BaseModel, user_id, lv)              those of the base first
//     METHODS(OnClose) / MORE_METHODS(Base, OnPick)    what buttons and clips may call by name
//     ENUM(Suit, Sun = 1, Moon, Star = Moon)           defines the enum and lists its members
//     KEY(user_id)  NOT_STORED(error_code)             marks of a record
#pragma once

// The formatter tears concepts and macros apart.
// clang-format off

#include <array>
#include <charconv>
#include <concepts>
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/maths.h"
#include "engine/ref.h"

class Object;
class Component;
struct FieldType;

// One field of one instance: its name, where it lies and what it is.
struct Field {
    std::string_view name;
    void *at = nullptr;
    const FieldType *type = nullptr;
};

// The fields of one instance in the order of their declaration.
class FieldList : public std::vector<Field> {
public:
    // Takes the text between the brackets of FIELDS and the places that belong to it.
    template <size_t N> void Add(std::string_view names, const std::array<Field, N> &fields) {
        Add(names, fields.data(), N);
    }
    // Takes the text of FIELDS and places that lie in a row.
    void Add(std::string_view names, const Field *fields, size_t count);
    // The field of a name, or nothing.
    const Field *Find(std::string_view name) const;
};

// A field's kind and the few things that can be done with it without knowing the C++ type.
struct FieldType {
    enum class Kind { Bool, Int, Long, Float, Double, Text, Enum, Value, Handle, List, Map, Record };
    Kind kind;
    // Reads the text of a template, a table cell or a setting; false when it does not fit. None for some kinds.
    bool (*read)(void *field, std::string_view text) = nullptr;
    std::string (*write)(const void *field) = nullptr;
    void (*copy)(void *to, const void *from) = nullptr;
    // Handles and lists of handles: take the object, or the component of it that fits. A list appends.
    bool (*bind)(void *field, Object &object) = nullptr;
    // Calls back with each handle in the field, so that a copy can point into itself.
    using Remap = std::function<Entity *(Entity *)>;
    void (*remap)(void *field, const Remap &remap) = nullptr;
    // Numbers and enums as the widest type, for JSON and SQL.
    int64_t (*getInt)(const void *field) = nullptr;
    void (*setInt)(void *field, int64_t value) = nullptr;
    double (*getDouble)(const void *field) = nullptr;
    void (*setDouble)(void *field, double value) = nullptr;
    // Lists and maps: what they hold. Lists append a default element; maps find or make the value of a key text.
    const FieldType *element = nullptr;
    void (*clear)(void *field) = nullptr;
    void *(*append)(void *field) = nullptr;
    void *(*at)(void *field, std::string_view key) = nullptr;
    void (*each)(void *field, const std::function<void(const std::string &key, void *element)> &visit) = nullptr;
    // Records (and pointers to records, made on demand): the fields inside.
    FieldList (*fields)(void *field) = nullptr;
    // For pointers to records: whether there is none yet.
    bool (*empty)(const void *field) = nullptr;
};

// ---- Enums

struct EnumMember {
    std::string_view name;
    int64_t value;
};
// Splits the text between the brackets of ENUM.
std::vector<EnumMember> ParseEnum(std::string_view source);

template <class T>
concept NamedEnum = std::is_enum_v<T> && requires(T value) { EnumSource(value); };

// The members of an enum in their order.
template <NamedEnum T>
const std::vector<EnumMember> &EnumMembers() {
    static const std::vector<EnumMember> members = ParseEnum(EnumSource(T{}));
    return members;
}
// The first name that a value has, or its number.
template <NamedEnum T>
std::string EnumName(T value) {
    for (const EnumMember &member : EnumMembers<T>())
        if (member.value == int64_t(value)) return std::string(member.name);
    return std::to_string(int64_t(value));
}
// From a member's name or number.
template <NamedEnum T>
std::optional<T> EnumValue(std::string_view text) {
    for (const EnumMember &member : EnumMembers<T>())
        if (member.name == text) return T(member.value);
    int64_t number = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error == std::errc{} && end == text.data() + text.size()) return T(number);
    return {};
}

#define ENUM(Type, ...)                  \
    enum class Type : int { __VA_ARGS__ }; \
    [[maybe_unused]] constexpr std::string_view EnumSource(Type) { return #__VA_ARGS__; }
// The same inside a class.
#define ENUM_IN_CLASS(Type, ...)         \
    enum class Type : int { __VA_ARGS__ }; \
    friend constexpr std::string_view EnumSource(Type) { return #__VA_ARGS__; }

// ---- What a type can do. Each distinct field type makes one table, however many classes use it.

// The table of what can be done with a field of this type.
template <class T> const FieldType &TypeOf();

namespace fields_detail {

template <class T> constexpr bool isRef = false;
template <class T> constexpr bool isRef<Ref<T>> = true;
template <class T> constexpr bool isVector = false;
template <class T> constexpr bool isVector<std::vector<T>> = true;
template <class T> constexpr bool isPointer = false;
template <class T> constexpr bool isPointer<std::shared_ptr<T>> = true;
template <class T>
concept MapLike = requires { typename T::mapped_type; typename T::key_type; };
template <class T>
concept RecordLike = requires(T value, FieldList list) { value.CollectFields(list); };

// These read a value from the text of a template or table; false when it does not fit.
bool ReadValue(std::string_view text, bool &value);
bool ReadValue(std::string_view text, int32_t &value);
bool ReadValue(std::string_view text, int64_t &value);
bool ReadValue(std::string_view text, float &value);
bool ReadValue(std::string_view text, double &value);
bool ReadValue(std::string_view text, std::string &value);
bool ReadValue(std::string_view text, Vec2 &value);
bool ReadValue(std::string_view text, Vec3 &value);
bool ReadValue(std::string_view text, Colour &value);
bool ReadValue(std::string_view text, Anchors &value);
// These write a value as a text that reads back.
std::string WriteValue(bool value);
std::string WriteValue(int32_t value);
std::string WriteValue(int64_t value);
std::string WriteValue(float value);
std::string WriteValue(double value);
std::string WriteValue(const std::string &value);
std::string WriteValue(Vec2 value);
std::string WriteValue(Vec3 value);
std::string WriteValue(Colour value);
std::string WriteValue(const Anchors &value);

template <class T>
concept Readable = requires(std::string_view text, T &value) {
    { ReadValue(text, value) } -> std::same_as<bool>;
} && !std::is_enum_v<T>;

// Finds the object itself or the component of it that a handle can hold. Defined with the objects.
template <class T> T *Fitting(Object &object);

// A map's key as a text.
template <class Key> std::string KeyText(const Key &key) {
    if constexpr (std::is_enum_v<Key>) return std::to_string(int64_t(key));
    else if constexpr (std::is_arithmetic_v<Key>) return std::to_string(key);
    else return std::string(key);
}
// Reads a map's key or an enum; false when the text does not fit.
template <class Key> bool ReadKey(std::string_view text, Key &key) {
    if constexpr (NamedEnum<Key>) {
        const auto value = EnumValue<Key>(text);
        if (value) key = *value;
        return bool(value);
    } else if constexpr (std::is_enum_v<Key>) {
        int64_t number = 0;
        if (!ReadValue(text, number)) return false;
        key = Key(number);
        return true;
    } else return ReadValue(text, key);
}

// A field as the type that it has.
template <class T> T &As(void *field) { return *static_cast<T *>(field); }
template <class T> const T &As(const void *field) { return *static_cast<const T *>(field); }

// Fills the table of a type.
template <class T> FieldType MakeType() {
    using Kind = FieldType::Kind;
    FieldType type{};
    if constexpr (std::is_copy_assignable_v<T>)
        type.copy = [](void *to, const void *from) { As<T>(to) = As<T>(from); };

    if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T>) {
        type.getInt = [](const void *field) {
            return std::is_floating_point_v<T> ? ToInt<int64_t>(double(As<T>(field))) : int64_t(As<T>(field));
        };
        type.setInt = [](void *field, int64_t value) { As<T>(field) = T(value); };
        type.getDouble = [](const void *field) { return double(As<T>(field)); };
        type.setDouble = [](void *field, double value) {
            if constexpr (std::is_floating_point_v<T>) As<T>(field) = T(value);
            else As<T>(field) = T(ToInt<int64_t>(value));
        };
    }

    if constexpr (std::is_enum_v<T>) {
        type.kind = Kind::Enum;
        type.read = [](void *field, std::string_view text) { return ReadKey(text, As<T>(field)); };
        type.write = [](const void *field) {
            if constexpr (NamedEnum<T>) return EnumName(As<T>(field));
            else return std::to_string(int64_t(As<T>(field)));
        };
    } else if constexpr (Readable<T>) {
        type.kind = std::is_same_v<T, bool>          ? Kind::Bool
                    : std::is_same_v<T, int32_t>     ? Kind::Int
                    : std::is_same_v<T, int64_t>     ? Kind::Long
                    : std::is_same_v<T, float>       ? Kind::Float
                    : std::is_same_v<T, double>      ? Kind::Double
                    : std::is_same_v<T, std::string> ? Kind::Text
                                                     : Kind::Value;
        type.read = [](void *field, std::string_view text) { return ReadValue(text, As<T>(field)); };
        type.write = [](const void *field) { return WriteValue(As<T>(field)); };
        if constexpr (requires(T value, FieldType::Remap remap) { value.Remap(remap); })
            type.remap = [](void *field, const FieldType::Remap &remap) { As<T>(field).Remap(remap); };
    } else if constexpr (isRef<T>) {
        type.kind = Kind::Handle;
        type.bind = [](void *field, Object &object) {
            As<T>(field) = T(Fitting<typename T::Target>(object));
            return bool(As<T>(field).target);
        };
        type.remap = [](void *field, const FieldType::Remap &remap) {
            T &ref = As<T>(field);
            if (ref.target)
                if (Entity *twin = remap(ref.target)) ref = T(static_cast<typename T::Target *>(twin));
        };
    } else if constexpr (isVector<T>) {
        using E = typename T::value_type;
        type.kind = Kind::List;
        type.element = &TypeOf<E>();
        type.clear = [](void *field) { As<T>(field).clear(); };
        type.append = [](void *field) -> void * {
            if constexpr (std::is_same_v<E, bool>) return nullptr;
            else return &As<T>(field).emplace_back();
        };
        type.each = [](void *field, const std::function<void(const std::string &, void *)> &visit) {
            if constexpr (!std::is_same_v<E, bool>) {
                size_t index = 0;
                for (E &element : As<T>(field)) visit(std::to_string(index++), &element);
            }
        };
        if (type.element->bind)
            type.bind = [](void *field, Object &object) {
                T &list = As<T>(field);
                if (TypeOf<E>().bind(&list.emplace_back(), object)) return true;
                list.pop_back();
                return false;
            };
        if (type.element->remap)
            type.remap = [](void *field, const FieldType::Remap &remap) {
                for (E &element : As<T>(field)) TypeOf<E>().remap(&element, remap);
            };
        // Numbers and texts separated by blanks.
        if (type.element->read)
            type.read = [](void *field, std::string_view text) {
                T &list = As<T>(field);
                list.clear();
                while (!text.empty()) {
                    const size_t end = std::min(text.find(' '), text.size());
                    if (end && !TypeOf<E>().read(&list.emplace_back(), text.substr(0, end))) return false;
                    text.remove_prefix(std::min(end + 1, text.size()));
                }
                return true;
            };
    } else if constexpr (MapLike<T>) {
        using V = typename T::mapped_type;
        type.kind = Kind::Map;
        type.element = &TypeOf<V>();
        type.clear = [](void *field) { As<T>(field).clear(); };
        type.at = [](void *field, std::string_view text) -> void * {
            typename T::key_type key{};
            return ReadKey(text, key) ? &As<T>(field)[key] : nullptr;
        };
        type.each = [](void *field, const std::function<void(const std::string &, void *)> &visit) {
            for (auto &[key, value] : As<T>(field)) visit(KeyText(key), &value);
        };
    } else if constexpr (isPointer<T>) {
        type.kind = Kind::Record;
        type.empty = [](const void *field) { return !As<T>(field); };
        type.fields = [](void *field) {
            T &pointer = As<T>(field);
            if (!pointer) pointer = std::make_shared<typename T::element_type>();
            FieldList list;
            pointer->CollectFields(list);
            return list;
        };
    } else {
        static_assert(RecordLike<T>, "a field of this type cannot be named in FIELDS");
        type.kind = Kind::Record;
        type.fields = [](void *field) {
            FieldList list;
            As<T>(field).CollectFields(list);
            return list;
        };
    }
    return type;
}

// The field of one value, without a name.
template <class T> Field Place(T &value) { return {{}, &value, &TypeOf<T>()}; }
// The places of several fields, in order.
template <class... T> std::array<Field, sizeof...(T)> Places(T &...values) { return {Place(values)...}; }

}  // namespace fields_detail

template <class T> const FieldType &TypeOf() {
    static const FieldType type = fields_detail::MakeType<T>();
    return type;
}

// ---- Macros

// A few repeated expansions, enough for some 80 names in one list.
#define ENGINE_EXPAND(...) ENGINE_EXPAND3(ENGINE_EXPAND3(ENGINE_EXPAND3(ENGINE_EXPAND3(__VA_ARGS__))))
#define ENGINE_EXPAND3(...) ENGINE_EXPAND2(ENGINE_EXPAND2(ENGINE_EXPAND2(ENGINE_EXPAND2(__VA_ARGS__))))
#define ENGINE_EXPAND2(...) ENGINE_EXPAND1(ENGINE_EXPAND1(ENGINE_EXPAND1(ENGINE_EXPAND1(__VA_ARGS__))))
#define ENGINE_EXPAND1(...) __VA_ARGS__
#define ENGINE_PARENS ()
#define ENGINE_JOIN2(a, b) a##b
#define ENGINE_JOIN(a, b) ENGINE_JOIN2(a, b)
#define ENGINE_EACH(what, ...) __VA_OPT__(ENGINE_EXPAND(ENGINE_EACH_STEP(what, __VA_ARGS__)))
#define ENGINE_EACH_STEP(what, first, ...) what(first) __VA_OPT__(ENGINE_EACH_AGAIN ENGINE_PARENS(what, __VA_ARGS__))
#define ENGINE_EACH_AGAIN() ENGINE_EACH_STEP

// These are templates so that only the file that registers a class pays for them, and headers may leave the
// targets of handles undeclared.
// Their parameter has a name that no field has.
#define FIELDS(...)                                                        \
    template <class List> void CollectFields(List &namedFields) {          \
        namedFields.Add(#__VA_ARGS__, fields_detail::Places(__VA_ARGS__)); \
    }
#define MORE_FIELDS(Base, ...)                                             \
    template <class List> void CollectFields(List &namedFields) {          \
        Base::CollectFields(namedFields);                                  \
        namedFields.Add(#__VA_ARGS__, fields_detail::Places(__VA_ARGS__)); \
    }

// The key column of a record, and fields that are no columns. MORE_NOT_STORED adds to those of the base.
// A whole number as KEY is chosen by the database at every insert; a GIVEN_KEY is the record's own.
// Rows are found fast by the columns that INDEXED names.
#define KEY(name) \
    static constexpr std::string_view KeyField() { return #name; } \
    static constexpr bool KeyIsGiven() { return false; }
#define GIVEN_KEY(name) \
    static constexpr std::string_view KeyField() { return #name; } \
    static constexpr bool KeyIsGiven() { return true; }
#define INDEXED(...) \
    static constexpr std::string_view IndexedFields() { return #__VA_ARGS__; }
#define NOT_STORED(...) \
    static std::string NotStored() { return #__VA_ARGS__; }
#define MORE_NOT_STORED(Base, ...) \
    static std::string NotStored() { return Base::NotStored() + ", " #__VA_ARGS__; }

// ---- Methods by name

// What a button, slider or clip hands to the method it calls: nothing, a number or a text.
struct Argument {
    enum class Kind { None, Number, Text } kind = Kind::None;
    double number = 0;
    std::string text;

    Argument() = default;
    // Holds a number.
    Argument(double number) : kind(Kind::Number), number(number) {}
    // Holds a text; one that is a number, "true" or "false" counts as a number.
    Argument(std::string_view text);
};

// Looks for a method while METHODS walks its names.
struct MethodCall {
    std::string_view name;
    // Only asks whether the method is there.
    const Argument *argument = nullptr;
    bool found = false;

    // Calls a method if it has the wanted name, with the argument if it takes one.
    template <class Method> void Try(std::string_view candidate, Method &&method) {
        if (found || candidate != name) return;
        found = true;
        if (!argument) return;
        if constexpr (std::is_invocable_v<Method, double>) {
            if (argument->kind != Argument::Kind::None || !std::is_invocable_v<Method>)
                return void(method(argument->number));
        } else if constexpr (std::is_invocable_v<Method, std::string>) {
            if (argument->kind != Argument::Kind::None || !std::is_invocable_v<Method>)
                return void(method(argument->text));
        }
        if constexpr (std::is_invocable_v<Method>) method();
    }
};

#define ENGINE_METHOD(name) \
    call.Try(#name, [this](auto... values) -> decltype(void(this->name(values...))) { this->name(values...); });
#define METHODS(...) \
    template <class Call> void CollectMethods(Call &call) { ENGINE_EACH(ENGINE_METHOD, __VA_ARGS__) }
#define MORE_METHODS(Base, ...)                                 \
    template <class Call> void CollectMethods(Call &call) {     \
        ENGINE_EACH(ENGINE_METHOD, __VA_ARGS__)   \
        Base::CollectMethods(call);               \
    }
