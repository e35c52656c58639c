// Number texts.
#pragma once

#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

// A value for Format: numbers take the pattern's form, texts are left as they are.
struct FormatValue {
    enum class Kind { Int, Double, Text } kind;
    int64_t whole = 0;
    double number = 0;
    // Single precision: its shortest text has fewer digits.
    bool single = false;
    std::string text;

    // These take a value of each kind; a flag becomes "True" or "False".
    FormatValue(bool value) : kind(Kind::Text), text(value ? "True" : "False") {}
    template <std::integral T> FormatValue(T value) : kind(Kind::Int), whole(int64_t(value)), number(double(value)) {}
    FormatValue(float value) : kind(Kind::Double), number(double(value)), single(true) {}
    FormatValue(double value) : kind(Kind::Double), number(value) {}
    FormatValue(std::string_view value) : kind(Kind::Text), text(value) {}
    FormatValue(const std::string &value) : kind(Kind::Text), text(value) {}
    FormatValue(const char *value) : kind(Kind::Text), text(value ? value : "") {}
    template <class T>
    requires std::is_enum_v<T> FormatValue(T value) : FormatValue(int64_t(value)) {}
};

// {0}, {0:N0}, {0:N1}, {0:N2} (groups of three, rounded half away from zero), {0:F1}, {0:D2} (leading zeros); {{ and }}
// stand for single ones.
std::string FormatList(std::string_view pattern, const std::vector<FormatValue> &values);
// Like FormatList, with the values one by one.
template <class... T> std::string Format(std::string_view pattern, const T &...values) {
    return FormatList(pattern, {FormatValue(values)...});
}
// The shortest text that reads back as the same number.
std::string NumberText(float value);
std::string NumberText(double value);

// ---- Texts are UTF-8; these count characters.
namespace Utf8 {
// How many characters a text has.
int Length(std::string_view text);
// From a character on, at most so many.
std::string Cut(std::string_view text, int from, int count = 1 << 30);
// Each character as a text of its own.
std::vector<std::string> Characters(std::string_view text);
// The place of the first match, or -1.
int Find(std::string_view text, std::string_view part, int from = 0);
// The code points of a text.
std::u32string ToPoints(std::string_view text);
// The text of some code points.
std::string FromPoints(std::u32string_view points);
}  // namespace Utf8

// Pieces between separators, empty ones too.
std::vector<std::string> Split(std::string_view text, std::string_view separator);
// The parts with a separator between them.
std::string Join(const std::vector<std::string> &parts, std::string_view separator);
// A text with every `what` in it replaced.
std::string Replace(std::string_view text, std::string_view what, std::string_view with);
// A text without the blanks around it.
std::string Trimmed(std::string_view text);
