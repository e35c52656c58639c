// Numbers from texts, whatever the locale and without exceptions.
#pragma once

#include <charconv>
#include <cmath>
#include <optional>
#include <string_view>

// The number that the whole text is, blanks around it aside: ParseNumber<int>("12").value_or(0). Nothing for any other
// text, for a number that the type cannot hold, and for "nan" and "inf".
template <class Number> std::optional<Number> ParseNumber(std::string_view text) {
    constexpr std::string_view Blanks = " \t\r\n";
    const size_t first = text.find_first_not_of(Blanks);
    if (first == std::string_view::npos) return {};
    text = text.substr(first, text.find_last_not_of(Blanks) + 1 - first);
    if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
    Number number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc{} || end != text.data() + text.size() || !std::isfinite(number)) return {};
    return number;
}
