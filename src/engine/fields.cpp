/*
 * Turns short texts into typed values and back, and cuts names out of lists of fields and of enum
 * members. The readers share a few helpers: Take splits, Trim drops blanks, and ReadNumber insists
 * on using up its whole piece. Cut pieces are views and not copies, so their source must stay
 * alive as long as they are in use. A ReadValue that returns false has left its target untouched,
 * so a default set beforehand survives. WriteValue produces a form that the ReadValue of the same
 * type takes.
 */
#include "engine/fields.h"

#include <cstdlib>
#include <cstring>

namespace {

// A text without the blanks around it.
std::string_view Trim(std::string_view text) {
    while (!text.empty() && std::isspace(uint8_t(text.front()))) text.remove_prefix(1);
    while (!text.empty() && std::isspace(uint8_t(text.back()))) text.remove_suffix(1);
    return text;
}

// Takes the next piece up to the separator off the front.
std::string_view Take(std::string_view &text, char separator) {
    // Without a separator, find gives npos, which the minimum turns into the length: the whole
    // text is then the piece.
    const size_t end = std::min(text.find(separator), text.size());
    const std::string_view piece = text.substr(0, end);
    // The separator goes too, but belongs to neither part: "a,b" yields "a" and leaves "b", while
    // "ab" leaves nothing.
    text.remove_prefix(std::min(end + 1, text.size()));
    return piece;
}

// Reads a text that is one number; false leaves the value as it is.
template <class Number> bool ReadNumber(std::string_view text, Number &value) {
    text = Trim(text);
    // from_chars accepts a minus but no plus, so the plus has to go first.
    if (!text.empty() && text.front() == '+') text.remove_prefix(1);
    Number read{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), read);
    // Stopping early counts as failure, so "12px" is no number; neither is one too large for its
    // type.
    if (error != std::errc{} || end != text.data() + text.size()) return false;
    value = read;
    return true;
}

// Reads up to `most` numbers separated by blanks; the count, or -1 when one is no number.
int ReadNumbers(std::string_view text, float *values, int most) {
    int count = 0;
    for (text = Trim(text); !text.empty(); text = Trim(text)) {
        // The count is tested first, since one number too many would otherwise be written past the
        // end of the array. Numbers read before a failure do stay in the array, so callers look at
        // the count before using it.
        if (count == most || !ReadNumber(Take(text, ' '), values[count])) return -1;
        ++count;
    }
    return count;
}

// The shortest text that reads back as the same number.
template <class Number> std::string ShortestText(Number value) {
    char buffer[64];
    const auto [end, error] = std::to_chars(buffer, buffer + sizeof buffer, value);
    // to_chars writes no closing zero, so the length must come from its end pointer.
    return error == std::errc{} ? std::string(buffer, end) : std::string();
}

struct NamedColour {
    std::string_view name;
    Colour colour;
};
// Names are compared exactly, capitals included, which is why both spellings of grey have an
// entry.
constexpr NamedColour namedColours[] = {
    {"paper", Palette::Paper},
    {"light-paper", Palette::LightPaper},
    {"ink", Palette::Ink},
    {"vermilion", Palette::Vermilion},
    {"gold", Palette::Gold},
    {"jade", Palette::Jade},
    {"faded-ink", Palette::FadedInk},
    {"soft-ink", Palette::SoftInk},
    {"night", Palette::Night},
    {"white", Palette::White},
    {"clear", Palette::Clear},
    {"black", {0, 0, 0, 1}},
    {"red", {1, 0, 0, 1}},
    {"green", {0, 0.5f, 0, 1}},
    {"blue", {0, 0, 1, 1}},
    {"yellow", {1, 0.92f, 0.016f, 1}},
    {"grey", {0.5f, 0.5f, 0.5f, 1}},
    {"gray", {0.5f, 0.5f, 0.5f, 1}},
    {"orange", {1, 0.65f, 0, 1}},
};

}  // namespace

// The names in the brackets of one FIELDS, which come again with every instance and are cut apart only once.
static const std::vector<std::string_view> &CutNames(std::string_view source, size_t count) {
    // The key is the address of the text and not its content, so a source must be a text that
    // stays in place unchanged for the whole run, such as a literal.
    static auto *known = new std::unordered_map<const char *, std::vector<std::string_view>>;
    std::vector<std::string_view> &names = (*known)[source.data()];
    if (names.empty())
        for (size_t i = 0; i < count; ++i) names.push_back(Trim(Take(source, ',')));
    return names;
}

// Fields and names are matched by position: the source must name at least `count` fields, in the
// order of the array.
void FieldList::Add(std::string_view source, const Field *fields, size_t count) {
    const std::vector<std::string_view> &names = CutNames(source, count);
    reserve(size() + count);
    for (size_t i = 0; i < count; ++i) {
        push_back(fields[i]);
        back().name = names[i];
    }
}

// The pointer leads into the list itself, so adding fields afterwards may leave it dangling.
const Field *FieldList::Find(std::string_view name) const {
    // The class nearest to the instance wins when a base has a field of the same name.
    for (size_t i = size(); i > 0; --i)
        if ((*this)[i - 1].name == name) return &(*this)[i - 1];
    return nullptr;
}

std::vector<EnumMember> ParseEnum(std::string_view source) {
    std::vector<EnumMember> members;
    int64_t next = 0;
    while (!Trim(source).empty()) {
        std::string_view member = Take(source, ',');
        const std::string_view name = Trim(Take(member, '='));
        // A value may be a number or the name of an earlier member. "A, B = 5, C, D = A" gives 0,
        // 5, 6 and 0, because `next` goes on from the last value.
        if (const std::string_view value = Trim(member); !value.empty() && !ReadNumber(value, next))
            for (const EnumMember &earlier : members)
                if (earlier.name == value) next = earlier.value;
        members.push_back({name, next++});
    }
    return members;
}

// Words such as "true" become the number 1 or 0, yet `text` keeps what was written. An empty value
// leaves `kind` as it was initialised.
Argument::Argument(std::string_view value) : text(value) {
    if (value.empty()) return;
    kind = Kind::Text;
    if (value == "true" || value == "false") {
        kind = Kind::Number;
        number = value == "true";
    } else if (ReadNumber(value, number)) kind = Kind::Number;
}

namespace fields_detail {

bool ReadValue(std::string_view text, bool &value) {
    text = Trim(text);
    if (text == "true" || text == "1") {
        value = true;
        return true;
    }
    if (text == "false" || text == "0" || text.empty()) {
        value = false;
        return true;
    }
    return false;
}
// Whole numbers refuse a fraction: reading "2.5" stops at the point and fails.
bool ReadValue(std::string_view text, int32_t &value) { return ReadNumber(text, value); }
bool ReadValue(std::string_view text, int64_t &value) { return ReadNumber(text, value); }
bool ReadValue(std::string_view text, float &value) { return ReadNumber(text, value); }
bool ReadValue(std::string_view text, double &value) { return ReadNumber(text, value); }
bool ReadValue(std::string_view text, std::string &value) {
    value = text;
    return true;
}

// One number stands for both axes.
bool ReadValue(std::string_view text, Vec2 &value) {
    float read[2];
    const int count = ReadNumbers(text, read, 2);
    if (count < 1) return false;
    // With a single number read[1] was never set, so it must not be touched: "2" becomes (2, 2).
    value = {read[0], count == 2 ? read[1] : read[0]};
    return true;
}

bool ReadValue(std::string_view text, Vec3 &value) {
    // The zeros matter, as two numbers are enough and z then stays 0.
    float read[3] = {0, 0, 0};
    const int count = ReadNumbers(text, read, 3);
    if (count < 2) return false;
    value = {read[0], read[1], read[2]};
    return true;
}

// A house colour ("ink", "gold/0.5" with opacity) or "#RRGGBB", "#RRGGBBAA".
bool ReadValue(std::string_view text, Colour &value) {
    text = Trim(text);
    std::string_view opacity = text;
    // Take shortens `opacity` to what follows the slash: "gold/0.5" leaves "0.5", and "gold"
    // leaves nothing.
    const std::string_view name = Take(opacity, '/');
    float alpha = 1;
    if (!opacity.empty() && !ReadNumber(opacity, alpha)) return false;
    if (name.starts_with('#') && (name.size() == 7 || name.size() == 9)) {
        uint32_t number = 0;
        const char *end = name.data() + name.size();
        if (std::from_chars(name.data() + 1, end, number, 16).ptr != end) return false;
        // Of nine characters the last two digits are the opacity: "#FF000080" splits into FF0000
        // and 128 / 255, about 0.5. An opacity after a slash counts only for the short form.
        value = name.size() == 9 ? Colour::Hex(number >> 8, float(number & 255) / 255) : Colour::Hex(number, alpha);
        return true;
    }
    for (const NamedColour &named : namedColours)
        if (named.name == name) {
            // Without a given opacity the colour keeps its own from the table, which need not be
            // 1.
            value = opacity.empty() ? named.colour : named.colour.WithAlpha(alpha);
            return true;
        }
    return false;
}

// Two numbers for a point, four for an area, or a word: "top", "bottom left", "stretch", "top stretch" …
bool ReadValue(std::string_view text, Anchors &value) {
    float read[4];
    // Words give -1 here and an empty text 0; both go on to the words below, where an empty text
    // leaves the default anchors.
    const int count = ReadNumbers(text, read, 4);
    if (count == 2) {
        value = {{read[0], read[1]}, {read[0], read[1]}};
        return true;
    }
    if (count == 4) {
        value = {{read[0], read[1]}, {read[2], read[3]}};
        return true;
    }
    Anchors result;
    bool across = false, upright = false;
    for (text = Trim(text); !text.empty(); text = Trim(text)) {
        const std::string_view word = Take(text, ' ');
        if (word == "left") {
            result.min.x = result.max.x = 0;
            across = true;
        } else if (word == "right") {
            result.min.x = result.max.x = 1;
            across = true;
        } else if (word == "bottom") {
            result.min.y = result.max.y = 0;
            upright = true;
        } else if (word == "top") {
            result.min.y = result.max.y = 1;
            upright = true;
        } else if (word == "stretch") {
            // Along whatever the other word leaves free.
            if (!across) {
                result.min.x = 0;
                result.max.x = 1;
            }
            // Order does not matter: "top stretch" skips this axis, while "stretch top" fills it
            // and "top" then overwrites it.
            if (!upright) {
                result.min.y = 0;
                result.max.y = 1;
            }
        } else if (word != "centre") return false;
    }
    value = result;
    return true;
}

std::string WriteValue(bool value) { return value ? "1" : "0"; }
std::string WriteValue(int32_t value) { return std::to_string(value); }
std::string WriteValue(int64_t value) { return std::to_string(value); }
std::string WriteValue(float value) { return ShortestText(value); }
std::string WriteValue(double value) { return ShortestText(value); }
std::string WriteValue(const std::string &value) { return value; }
std::string WriteValue(Vec2 value) { return WriteValue(value.x) + " " + WriteValue(value.y); }
std::string WriteValue(Vec3 value) { return WriteValue(Vec2(value.x, value.y)) + " " + WriteValue(value.z); }
std::string WriteValue(const Anchors &value) { return WriteValue(value.min) + " " + WriteValue(value.max); }
std::string WriteValue(Colour value) {
    char text[10];
    // Clamping keeps each part within two digits, so the text fits its ten characters with the
    // closing zero. Adding 0.5 rounds: 0.5 becomes 128, written as 80.
    const auto byte = [](float part) { return unsigned(Clamp01(part) * 255 + 0.5f); };
    std::snprintf(text, sizeof text, "#%02X%02X%02X%02X", byte(value.r), byte(value.g), byte(value.b), byte(value.a));
    return text;
}

}  // namespace fields_detail
