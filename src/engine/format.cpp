/*
 * Turns numbers and patterns into text, and counts, cuts and joins UTF-8 text. A pattern is
 * scanned once from left to right; each place that names a value goes through the helpers above
 * it, which round on decimal digits held as text instead of on the binary number. The UTF-8
 * functions share one rule for how many bytes a character takes, so lengths, cuts and found places
 * agree even on broken bytes. Nothing here keeps state between calls.
 */
#include "engine/format.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "engine/maths.h"

// ---- Numbers

namespace {

// A number as the digits that people see: 0.digits times ten to the power of `point`.
struct Decimal {
    bool negative = false;
    std::string digits;
    int point = 0;
};

// The shortest digits of a number decide how it is rounded, so that 0.15 with one decimal is 0.2.
template <class T> Decimal ToDecimal(T value) {
    char buffer[64];
    // Without a precision, to_chars writes the fewest digits that read back as the same T: 0.15
    // becomes 1.5e-01.
    const char *end = std::to_chars(buffer, buffer + sizeof buffer, std::abs(value), std::chars_format::scientific).ptr;
    Decimal decimal{std::signbit(value), {}, 0};
    const char *at = buffer;
    for (; at != end && *at != 'e'; ++at)
        if (*at != '.') decimal.digits += *at;
    // from_chars accepts a minus but no plus, so the plus has to be stepped over.
    if (at != end && *++at == '+') ++at;
    std::from_chars(at, end, decimal.point);
    // Scientific form has one digit before its point, 0.digits has none: 1.5e-01 ends as digits 15
    // with point 0.
    ++decimal.point;
    return decimal;
}

// The digits of a whole or broken number.
Decimal ToDecimal(const FormatValue &value) {
    // Narrowing back to float matters: as a double, 0.1f would show the digits 0.10000000149.
    if (value.kind == FormatValue::Kind::Double)
        return value.single ? ToDecimal(float(value.number)) : ToDecimal(value.number);
    // The sign is cut from the text because the lowest int64_t has no positive counterpart.
    std::string digits = std::to_string(value.whole);
    const bool negative = digits[0] == '-';
    if (negative) digits.erase(0, 1);
    return {negative, digits, int(digits.size())};
}

// So many decimals, rounded half away from zero; groups of three when asked.
std::string Fixed(Decimal value, int decimals, bool grouped) {
    // How many leading digits survive. 0.15 with one decimal keeps 0 + 1, the digit 1; the 5 after
    // it rounds up, and the padded 01 becomes 02, read as 0.2.
    const int kept = value.point + decimals;
    std::string digits = kept <= 0 ? "" : value.digits.substr(0, size_t(kept));
    if (kept > 0) digits.resize(size_t(kept), '0');
    // With kept at 0 the first digit still decides, so 0.5 without decimals gives 1. Below 0 the
    // value is less than a tenth of the last place and cannot round up.
    const bool up = kept >= 0 && kept < int(value.digits.size()) && value.digits[size_t(kept)] >= '5';
    if (int(digits.size()) < decimals + 1) digits.insert(0, size_t(decimals + 1) - digits.size(), '0');
    if (up) {
        auto digit = digits.rbegin();
        while (digit != digits.rend() && *digit == '9') *digit++ = '0';
        // The carry ran through every digit: 9.99 with one decimal goes from 99 to 00, then 100,
        // read as 10.0.
        if (digit == digits.rend()) digits.insert(0, 1, '1');
        else ++*digit;
    }
    std::string whole = digits.substr(0, digits.size() - size_t(decimals));
    if (grouped)
        for (int at = int(whole.size()) - 3; at > 0; at -= 3) whole.insert(size_t(at), 1, ',');
    // Decided after rounding, so -0.04 with one decimal is 0.0 and not -0.0.
    const bool minus = value.negative && digits.find_first_not_of('0') != std::string::npos;
    return (minus ? "-" : "") + whole + (decimals ? "." + digits.substr(digits.size() - size_t(decimals)) : "");
}

// The shortest text of a number, with an exponent only where it is very large or small.
template <class T> std::string Shortest(T value) {
    // Also takes negative zero, which to_chars would write with its sign.
    if (value == 0) return "0";
    // Very large and very small numbers would be rows of zeros.
    const bool plain = std::abs(value) < T(1e16) && std::abs(value) >= T(1e-6);
    char buffer[64];
    const auto form = plain ? std::chars_format::fixed : std::chars_format::general;
    return {buffer, std::to_chars(buffer, buffer + sizeof buffer, value, form).ptr};
}

// A value without any form.
std::string Plain(const FormatValue &value) {
    if (value.kind == FormatValue::Kind::Text) return value.text;
    if (value.kind == FormatValue::Kind::Int) return std::to_string(value.whole);
    return value.single ? NumberText(float(value.number)) : NumberText(value.number);
}

// One value in the form that stands behind its colon, like N1 or D2.
std::string Formatted(const FormatValue &value, std::string_view form) {
    // Infinity and NaN have no digits for ToDecimal to read.
    if (form.empty() || value.kind == FormatValue::Kind::Text || !std::isfinite(value.number)) return Plain(value);
    // The count that holds when no number follows the letter, since from_chars then leaves it
    // alone.
    int count = form[0] == 'D' ? 1 : 2;
    std::from_chars(form.data() + 1, form.data() + form.size(), count);
    count = std::clamp(count, 0, 40);
    if (form[0] == 'N') return Fixed(ToDecimal(value), count, true);
    if (form[0] == 'F') return Fixed(ToDecimal(value), count, false);
    if (form[0] != 'D') return Plain(value);
    std::string digits = Fixed(ToDecimal(value), 0, false);
    // Used as an offset, 0 or 1, so that zeros go behind the minus: -7 with D3 is -007.
    const size_t sign = digits[0] == '-';
    if (digits.size() - sign < size_t(count)) digits.insert(sign, size_t(count) - (digits.size() - sign), '0');
    return digits;
}

}  // namespace

std::string NumberText(float value) { return Shortest(value); }
std::string NumberText(double value) { return Shortest(value); }

std::string FormatList(std::string_view pattern, const std::vector<FormatValue> &values) {
    std::string text;
    for (size_t i = 0; i < pattern.size(); ++i) {
        const char c = pattern[i];
        if ((c == '{' || c == '}') && i + 1 < pattern.size() && pattern[i + 1] == c) {
            text += pattern[i++];
            continue;
        }
        const size_t end = c == '{' ? pattern.find('}', i) : std::string_view::npos;
        size_t index = 0;
        // Without a closing brace this is the opening brace itself; the max below then makes an
        // empty range, which from_chars reports as an error.
        const char *const last = pattern.data() + (end == std::string_view::npos ? i : end);
        const auto [rest, error] =
            std::from_chars(pattern.data() + i + 1, std::max(last, pattern.data() + i + 1), index);
        const bool known = c == '{' && error == std::errc{} && index < values.size() && (rest == last || *rest == ':');
        // What names no value stays as it stands: texts from outside may hold anything.
        if (!known) {
            // Only the brace is copied and the scan goes on right behind it, so {a{0}} still gets
            // its value inside.
            text += c;
            continue;
        }
        // Goes straight to the result and is not scanned again: braces inside a value stay as they
        // are.
        text += Formatted(values[index], rest == last ? "" : std::string_view(rest + 1, size_t(last - rest - 1)));
        i = end;
    }
    return text;
}

// ---- Characters

namespace {

// The length in bytes of the character that begins here; a byte that is no proper UTF-8 stands for itself.
size_t CharacterSize(std::string_view text, size_t at) {
    const auto lead = uint8_t(text[at]);
    const size_t size = lead >= 0xF0 && lead < 0xF5   ? 4
                        : lead >= 0xE0 && lead < 0xF0 ? 3
                        : lead >= 0xC2 && lead < 0xE0 ? 2
                                                      : 1;
    // A character cut off by the end of the text counts byte by byte.
    if (at + size > text.size()) return 1;
    for (size_t i = 1; i < size; ++i)
        if ((uint8_t(text[at + i]) & 0xC0) != 0x80) return 1;
    return size;
}

// The byte at which a character begins, or the end of the text.
size_t OffsetOf(std::string_view text, int character, size_t from = 0) {
    // A count of zero or less moves nothing; one too large stops at the end, so Cut gives an empty
    // text there.
    for (; character > 0 && from < text.size(); --character) from += CharacterSize(text, from);
    return from;
}

}  // namespace

namespace Utf8 {

int Length(std::string_view text) {
    int count = 0;
    for (size_t at = 0; at < text.size(); at += CharacterSize(text, at)) ++count;
    return count;
}

std::string Cut(std::string_view text, int from, int count) {
    const size_t begin = OffsetOf(text, from), end = OffsetOf(text, count, begin);
    return std::string(text.substr(begin, end - begin));
}

std::vector<std::string> Characters(std::string_view text) {
    std::vector<std::string> characters;
    for (size_t at = 0, size = 0; at < text.size(); at += size) {
        size = CharacterSize(text, at);
        characters.emplace_back(text.substr(at, size));
    }
    return characters;
}

int Find(std::string_view text, std::string_view part, int from) {
    const size_t found = text.find(part, OffsetOf(text, from));
    // The search works in bytes; measuring the text before the match turns the place into
    // characters.
    return found == std::string_view::npos ? -1 : Length(text.substr(0, found));
}

std::u32string ToPoints(std::string_view text) {
    std::u32string points;
    for (size_t at = 0, size = 0; at < text.size(); at += size) {
        size = CharacterSize(text, at);
        const auto lead = uint8_t(text[at]);
        // A stray byte becomes U+FFFD. Otherwise the mask strips the length bits from the lead:
        // for three bytes 0x7F >> 3 leaves the low four.
        char32_t point = size == 1 ? (lead < 0x80 ? lead : 0xFFFD) : lead & (0x7F >> size);
        for (size_t i = 1; i < size; ++i) point = point << 6 | (uint8_t(text[at + i]) & 0x3F);
        points += point;
    }
    return points;
}

std::string FromPoints(std::u32string_view points) {
    std::string text;
    for (const char32_t point : points) {
        if (point < 0x80) {
            text += char(point);
            continue;
        }
        const int more = point < 0x800 ? 1 : point < 0x10000 ? 2 : 3;
        // The lead byte has one high bit more than there are following bytes: U+51C6 has two, so
        // 0xE0 | 5 is E5, then 87 and 86 follow.
        text += char((0xFF << (7 - more) & 0xFF) | int(point >> 6 * more));
        for (int i = more - 1; i >= 0; --i) text += char(0x80 | (point >> 6 * i & 0x3F));
    }
    return text;
}

}  // namespace Utf8

// ---- Pieces

std::vector<std::string> Split(std::string_view text, std::string_view separator) {
    std::vector<std::string> parts;
    // An empty separator would match at 0 forever, so it leaves the text as one piece.
    for (size_t found; !separator.empty() && (found = text.find(separator)) != std::string_view::npos;) {
        parts.emplace_back(text.substr(0, found));
        text.remove_prefix(found + separator.size());
    }
    parts.emplace_back(text);
    return parts;
}

std::string Join(const std::vector<std::string> &parts, std::string_view separator) {
    std::string text;
    for (size_t i = 0; i < parts.size(); ++i) (text += i ? separator : "") += parts[i];
    return text;
}

std::string Replace(std::string_view text, std::string_view what, std::string_view with) {
    // What was put in is not searched again, and an empty `what` changes nothing.
    return Join(Split(text, what), with);
}

std::string Trimmed(std::string_view text) {
    const size_t begin = text.find_first_not_of(" \t\r\n");
    // A text of blanks alone stops here, as substr would throw on npos.
    if (begin == std::string_view::npos) return "";
    return std::string(text.substr(begin, text.find_last_not_of(" \t\r\n") - begin + 1));
}
