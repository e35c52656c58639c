/*
 * Keeps typed values in the preferences: booleans and ints as integers, longer and fractional
 * numbers as text that is parsed when read. A missing key gives the caller's default, but a stored
 * text that is no number throws. Some named user entries, random names and codes, and a Base64
 * coder for text complete it. The setters don't call Save themselves.
 */
#include "foundation/util/PlayerPrefsUtils.h"

#include <array>
#include <stdexcept>

#include "engine/format.h"
#include "engine/storage.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell {

namespace {

// A stored text that is no number is an error of whoever wrote it.
template <class Number> Number Parse(std::string_view key, const std::string &text) {
    Number value{};
    if (!fields_detail::ReadValue(text, value))
        throw std::runtime_error(std::string(key) + " holds no number: " + text);
    return value;
}

// The number under a key, or another where there is none.
template <class Number> Number Stored(std::string_view key, Number otherwise) {
    // The key is checked first, so a missing one never reaches the parser and its error.
    return Preferences::Has(key) ? Parse<Number>(key, Preferences::Text(key)) : otherwise;
}

}  // namespace

namespace PlayerPrefsUtils {

bool GetBool(std::string_view key, bool otherwise) {
    // Only a stored 1 is true; any other number is false, whatever the default.
    return Preferences::Has(key) ? Preferences::Int(key) == 1 : otherwise;
}
void SetBool(std::string_view key, bool value) { Preferences::SetInt(key, value ? 1 : 0); }
int GetInt(std::string_view key, int otherwise) { return Preferences::Int(key, otherwise); }
void SetInt(std::string_view key, int value) { Preferences::SetInt(key, value); }
int64_t GetLong(std::string_view key, int64_t otherwise) { return Stored(key, otherwise); }
void SetLong(std::string_view key, int64_t value) { Preferences::SetText(key, std::to_string(value)); }
float GetFloat(std::string_view key, float otherwise) { return Stored(key, otherwise); }
void SetFloat(std::string_view key, float value) { Preferences::SetText(key, NumberText(value)); }
double GetDouble(std::string_view key, double otherwise) {
    return Preferences::Has(key) ? StringToDouble(Preferences::Text(key)) : otherwise;
}
void SetDouble(std::string_view key, double value) { Preferences::SetText(key, DoubleToString(value)); }
std::string DoubleToString(double value) { return NumberText(value); }
// Empty text is 0 and no error, so a key that holds an empty text reads as 0 and not as the
// default.
double StringToDouble(std::string_view text) { return text.empty() ? 0 : Parse<double>("text", std::string(text)); }
std::string GetString(std::string_view key, std::string_view otherwise) { return Preferences::Text(key, otherwise); }
void SetString(std::string_view key, std::string_view value) { Preferences::SetText(key, value); }
bool HasKey(std::string_view key) { return Preferences::Has(key); }
void DeleteKey(std::string_view key) { Preferences::Delete(key); }
void DeleteAll() { Preferences::DeleteAll(); }
void Save() { Preferences::Save(); }

}  // namespace PlayerPrefsUtils

namespace EmpUserHelper {

bool IsSelect() { return PlayerPrefsUtils::GetBool("login_isSelect", true); }
void SetIsSelect(bool value) { PlayerPrefsUtils::SetBool("login_isSelect", value); }
int CUSTS_PACKAGE() { return PlayerPrefsUtils::GetInt("_temp_custs_package"); }
void SetCUSTS_PACKAGE(int value) { PlayerPrefsUtils::SetInt("_temp_custs_package", value); }
std::string AdActions() { return PlayerPrefsUtils::GetString("AdActions"); }
void AddAdActions(std::string_view action) {
    // Each action goes behind a line break, the first one too.
    PlayerPrefsUtils::SetString("AdActions", AdActions() + "\n" + std::string(action));
}

std::string CreateName() {
    // Years count from 2019, so 2024 gives 5; the day follows without a separator, and then seven
    // random digits.
    std::string name = Format("游客,{0}{1}", WallClock::Local(WallClock::Now()).year - 2019, TimeHelper::TMDAY());
    for (int i = 0; i < 7; ++i) name += char('0' + Random::Range(0, 10));
    return name;
}

std::string CreatePromo() {
    constexpr std::string_view letters = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXY";
    std::string promo;
    // The 35 signs end at Y. The upper bound must be exclusive, as the last index is 34. Nothing
    // here checks whether a promo was drawn before.
    for (int i = 0; i < 6; ++i) promo += letters[size_t(Random::Range(0, int(letters.size())))];
    return promo;
}

}  // namespace EmpUserHelper

namespace Base64Helper {

namespace {
constexpr std::string_view alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
}

std::string Base64Encode(std::string_view text) {
    std::string coded;
    for (size_t i = 0; i < text.size(); i += 3) {
        uint32_t group = 0;
        // Three bytes make 24 bits, and missing ones at the end count as 0. The cast to unsigned
        // matters: a negative char would fill the higher bits and spoil the bytes before it.
        for (size_t k = 0; k < 3; ++k) group = group << 8 | (i + k < text.size() ? uint8_t(text[i + k]) : 0);
        // The comparison includes the size because n leftover bytes need n + 1 digits: "Ma" gives
        // the three digits "TWE" and one "=", "M" gives "TQ==".
        for (size_t k = 0; k < 4; ++k) coded += i + k <= text.size() ? alphabet[group >> (18 - 6 * k) & 63] : '=';
    }
    return coded;
}

std::string Base64Decode(std::string_view text) {
    std::string compact;
    for (const char c : text)
        if (c != ' ' && c != '\n' && c != '\r' && c != '\t') compact += c;
    // Checked without the white space, so wrapped lines are accepted. An empty text passes and
    // decodes to an empty one.
    if (compact.size() % 4 != 0) throw std::invalid_argument("no Base64: its length is no multiple of four");
    std::string decoded;
    for (size_t i = 0; i < compact.size(); i += 4) {
        uint32_t group = 0;
        int padding = 0;
        for (size_t k = 0; k < 4; ++k) {
            const char c = compact[i + k];
            // The sign "=" is not in the alphabet, so one in a wrong place ends in the error
            // below, as does a digit after padding, such as in "TQ=E".
            const size_t digit = alphabet.find(c);
            // Only the very end may be padded, with at most two signs.
            if (c == '=' && i + 4 == compact.size() && k >= 2) ++padding;
            else if (digit == std::string_view::npos || padding > 0) throw std::invalid_argument("no Base64");
            group = group << 6 | (c == '=' ? 0 : uint32_t(digit));
        }
        // Each padding sign takes one byte away: "TWE=" yields two bytes, "TQ==" one.
        for (int k = 0; k < 3 - padding; ++k) decoded += char(group >> (16 - 8 * k) & 255);
    }
    // Bytes that change on the way through code points and back are no text; the caller then gets
    // the input back as it came, white space included.
    const bool isText = Utf8::FromPoints(Utf8::ToPoints(decoded)) == decoded;
    return isText ? decoded : std::string(text);
}

bool IsBase64(std::string_view text) {
    if (text.empty()) return false;
    try {
        Base64Decode(text);
        // Decoding skips white space, but here it makes the answer false. Only the form is judged:
        // the plain word "Game" passes, and so does coded data that is no text.
        return text.find_first_of(" \n\r\t") == std::string_view::npos;
    } catch (const std::invalid_argument &) { return false; }
}

}  // namespace Base64Helper

}  // namespace Orvane::Game::Lumbrell
