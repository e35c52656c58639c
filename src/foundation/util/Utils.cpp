/*
 * Holds small helpers for number texts, angles and places, children of objects, checks on texts,
 * keys and screenshots. The formatters for 万 and 千 pass their patterns to WithUnit, those with
 * letters pass their units to WithLetters, and FamatNumber has its own steps. The functions that
 * read files split them with SeparateLines and find them through WorkingFile. State is kept in
 * three places: GetKey's counter and GetSDKLevel's remembered answer last for the run, while the
 * init_game mark is in the stored values.
 */
#include "foundation/util/Utils.h"

#include <algorithm>
#include <cmath>
#include <regex>
#include <set>

#include "engine/game.h"
#include "engine/hash.h"
#include "engine/log.h"
#include "engine/parse.h"
#include "engine/resources.h"
#include "engine/time.h"
#include "foundation/util/PlayerPrefsUtils.h"

namespace Orvane::Game::Lumbrell::Utils {

namespace {

// A number text with the unit that fits; an empty pattern leaves a step out.
std::string WithUnit(float value, std::string_view tenThousands, std::string_view thousands,
                     std::string_view below = "{0:N0}") {
    // The size without its sign picks the unit: with one decimal, 12345 becomes 1.2万 and 1234
    // becomes 1.2千. With an empty pattern the number falls through to the next step.
    if (std::abs(value) >= 10000 && !tenThousands.empty()) return Format(tenThousands, value / 10000);
    if (std::abs(value) >= 1000 && !thousands.empty()) return Format(thousands, value / 1000);
    return Format(below, value);
}

// Like WithUnit, but a negative number has no unit.
std::string PositiveWithUnit(float value, std::string_view tenThousands, std::string_view thousands) {
    return value < 0 ? Format("{0:N0}", value) : WithUnit(value, tenThousands, thousands);
}

}  // namespace

// 9499 gives 9千 and 10000 gives 1万; 9500 would round to 10千, so it is written out.
std::string FamatNumber0(float value) {
    // Nobody says ten thousands: what would be rounded up to that is written out.
    if (value >= 9500 && value < 10000) return Format("{0:N0}", value);
    return PositiveWithUnit(value, "{0:N0}万", "{0:N0}千");
}
std::string FamatNumber1(float value) { return PositiveWithUnit(value, "{0:N1}万", "{0:N1}千"); }
std::string FamatNumber2(float value) { return WithUnit(value, "{0:N2}万", "{0:N2}千"); }
std::string FamatPopul(float value) { return PositiveWithUnit(value, "{0:N2}万", "{0:N2}千"); }
std::string FamatDebit(float value) { return PositiveWithUnit(value, "{0:N0}万", "{0:N0}千"); }
std::string FamatSalary(float value) { return PositiveWithUnit(value, "{0:N2}万", "{0:N1}千"); }
// Areas have no step for thousands, and a negative one gets no 万 either; 25000 gives 2.50万km².
std::string FamatArea(float value) { return WithUnit(value, value < 0 ? "" : "{0:N2}万km²", "", "{0:N0}km²"); }

std::string FamatNumber(float value) {
    // Negative numbers of any size leave here without a unit. Above a million the decimal goes:
    // 1000000 gives 100.0万, 1234567 gives 123万.
    if (value < 10000) return Format("{0:N0}", value);
    return Format(value <= 1000000 ? "{0:N1}万" : "{0:N0}万", value / 10000);
}

namespace {

// One decimal and the largest unit that the number reaches, each a thousand times the one before.
std::string WithLetters(double number, std::initializer_list<std::string_view> units) {
    if (number < 1000) return Format("{0:N0}", number);
    auto unit = units.begin();
    // The first division belongs to the first unit, each further one moves a unit on: 1500000
    // becomes 1500, then 1.5 with M. The last unit takes whatever is left, so with T as the last,
    // 5e15 reads 5000.0T.
    for (number /= 1000; number >= 1000 && unit + 1 != units.end(); ++unit) number /= 1000;
    return Format("{0:F1}", number) + std::string(*unit);
}

}  // namespace

std::string FamatNumberSmall(double number) { return WithLetters(number, {"K", "M", "B", "T"}); }
std::string FamatNumberHuge(double number) {
    return WithLetters(number, {"K", "M", "B", "T", "AA", "BB", "CC", "DD", "EE", "FF", "GG", "HH", "II"});
}

// ---- Geometry

float GetAngle(Vec2 from, Vec2 to) {
    const Vec2 way = to - from;
    if (way == Vec2{}) return 0;
    // Rounding can push the quotient just past 1, where acos has no answer, hence the clamp. acos
    // covers only 0 to 180, so a way that points down is mirrored: straight down gives 90, then
    // 270.
    const float angle = Degrees(std::acos(Clamp(way.x / way.Length(), -1, 1)));
    return way.y < 0 ? 360 - angle : angle;
}

float GetAngle(const Ref<Object> &from, const Ref<Object> &to) {
    return GetAngle(from->Position().xy(), to->Position().xy());
}

float GetAngle(float px1, float py1, float px2, float py2) {
    return px1 == px2 || py1 == py2 ? 0 : GetAngle(Vec2{px1, py1}, Vec2{px2, py2});
}

Vec3 GetEndPointByTrigonometric(float angle, Vec3 start, float distance) {
    const float a = Radians(angle);
    return {start.x + std::cos(a) * distance, start.y + std::sin(a) * distance, 0};
}

Vec3 GetEndPointByCircle(float angle, Vec3 start, float distance) {
    const float a = Radians(angle) / 2;
    return {std::nearbyint(start.x + std::cos(a) * distance), std::nearbyint(start.y + std::sin(a) * distance),
            std::nearbyint(start.z)};
}

Vec3 UIScreenToWorldPoint(Vec3 point) { return Camera::ScreenToWorld(point.xy()); }

Vec3 GetLocalPos(const Ref<Rect> &canvas, Vec2 screenPos) {
    const Vec2 size = canvas->Size();
    // Scales from screen to canvas and moves the origin to the middle. On a screen 2000 wide and a
    // canvas 1000 wide, x 1500 becomes 750, then 250.
    return {screenPos.x / Canvas::Screen.x * size.x - size.x / 2, screenPos.y / Canvas::Screen.y * size.y - size.y / 2,
            0};
}

bool EqualVector3(Vec3 a, Vec3 b) {
    const Vec3 way = a - b;
    // Compares the squared distance, so points up to about 0.0003 apart count as equal.
    return way.x * way.x + way.y * way.y + way.z * way.z <= 1e-7f;
}

// The cross product tells the side: 1 when c lies left of the way from a to b or on its line, -1
// when right, with y pointing up.
int GetSign(Vec2 a, Vec2 b, Vec2 c) { return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x) >= 0 ? 1 : -1; }

Vec3 RotatePointAroundPivot(Vec3 point, Vec3 pivot, Vec3 angles) {
    const Vec3 way = point - pivot;
    // Turns about z, then x, then y. The order matters, as turns about different axes can't be
    // swapped. The pairs run x-y, y-z, z-x, which is why the last line picks its parts crosswise.
    const Vec2 z = Turn({way.x, way.y}, angles.z);
    const Vec2 x = Turn({z.y, way.z}, angles.x);
    const Vec2 y = Turn({x.y, z.x}, angles.y);
    return pivot + Vec3{y.y, x.x, y.x};
}

// ---- Children

void DestoryChilds(const Ref<Object> &content) {
    constexpr int Most = 1026;
    Log::Guard("emptying an element", [&] {
        // Takes the first child each round, since the list shrinks as children go. The limit ends
        // the loop even if the count never reaches 0.
        for (int i = 0; i < Most && content && content->ChildCount() > 0; ++i) Destroy(content->Child(0));
    });
}

void DisableChilds(const Ref<Object> &content) {
    for (const Ref<Object> &child : GetChildren(content)) child->SetActive(false);
}

std::vector<Ref<Object>> GetChildren(const Ref<Object> &parent) {
    // Gives a copy of the list, so a caller may change the parent while walking it; no parent
    // gives an empty list.
    std::vector<Ref<Object>> children;
    if (parent) children.assign(parent->Children().begin(), parent->Children().end());
    return children;
}

std::vector<Ref<Object>> GetActiveChildren(const Ref<Object> &parent) {
    std::vector<Ref<Object>> children = GetChildren(parent);
    std::erase_if(children, [](const Ref<Object> &child) { return !child->IsActiveSelf(); });
    return children;
}

// ---- Texts and keys

int ValueToInt(std::string_view text) { return ParseNumber<int>(text).value_or(0); }

std::string FormattedWord(std::string_view word) { return Replace(Replace(Trimmed(word), "'", ""), ",", ""); }

namespace {

// Takes the digits off the front of a text.
void SkipDigits(std::string_view &text) {
    // When only digits are left the search finds nothing and returns a huge number; the minimum
    // turns that into the whole length.
    text.remove_prefix(std::min(text.find_first_not_of("0123456789"), text.size()));
}
// Takes one of some signs off its front.
void SkipOne(std::string_view &text, std::string_view of) {
    if (!text.empty() && of.find(text[0]) != std::string_view::npos) text.remove_prefix(1);
}

}  // namespace

// Each part may be missing, so "5.", ".5" and the empty text all pass.
bool IsUnsign(std::string_view text) {
    SkipDigits(text);
    SkipOne(text, ".");
    SkipDigits(text);
    return text.empty();
}
bool IsNumeric(std::string_view text) {
    SkipOne(text, "+-");
    return IsUnsign(text);
}
bool IsInt(std::string_view text) {
    SkipOne(text, "+-");
    SkipDigits(text);
    return text.empty();
}

bool isTel(const std::string &text) {
    static const std::regex number("\\d{3}-\\d{8}|\\d{4}-\\d{7}");
    // A match anywhere is enough, so a number inside a longer text counts too.
    return std::regex_search(text, number);
}

std::string GetMD5(std::string_view text) { return Md5(text); }

std::string GetKey() {
    // Tells apart keys made within the same millisecond; it starts again with each run.
    static int KeyIndex = 0;
    ++KeyIndex;
    const double now = WallClock::Now();
    const WallClock::Date date = WallClock::Local(now);
    int digits = 0;
    // Adds up the digits of the year: 2024 gives 8. The first key at 14:07:09.250 on 5 March 2024
    // is 803051407092501.
    for (int year = date.year; year > 0; year /= 10) digits += year % 10;
    return Format("{0}{1:D2}{2:D2}{3:D2}{4:D2}{5:D2}{6:D3}{7}", digits, date.month, date.day, date.hour, date.minute,
                  date.second, int((now - std::floor(now)) * 1000), KeyIndex);
}

std::string SubstringSingle(std::string_view source, std::string_view start, std::string_view end) {
    size_t from = source.find(start);
    if (from == std::string_view::npos) return "";
    from += start.size();
    // The search starts behind the first mark, so both marks may be the same: "a|b|c" between "|"
    // and "|" gives "b".
    const size_t to = source.find(end, from);
    return to == std::string_view::npos ? "" : std::string(source.substr(from, to - from));
}

std::vector<std::string> SeparateLines(std::string_view text) {
    // The pair goes first; the other way round, each "\r\n" would become two line ends and add an
    // empty line.
    return Split(Replace(Replace(text, "\r\n", "\n"), "\r", "\n"), "\n");
}

// ---- The rest

Colour GetColor() {
    static const std::vector<Colour> colorList{Colour::Hex(0xfdb1ca), Colour::Hex(0xf8c471)};
    return Random::Pick(colorList);
}

int GetSDKLevel() {
    static int sdkLevel = 0;
    // 0 stands for not asked yet, so an answer of 0 is asked for again next time.
    if (sdkLevel == 0) sdkLevel = sdkLevelSource();
    return sdkLevel;
}

void SetInitGame() { PlayerPrefsUtils::SetBool("init_game", true); }
bool IsGameInitialzied() { return PlayerPrefsUtils::GetBool("init_game", false); }

std::string GetSprite(std::string_view, std::string_view name) {
    return Pictures::Exists(name) ? std::string(name) : "";
}

bool IsObjectSeenByCamera(const Ref<Camera> &camera, const Ref<Object> &object, float delta) {
    const Area view = camera->View();
    // The margin is a share of the view on each side: 0.1 of a view 20 wide adds 2 left and right.
    // Only the object's position is tested, not its extent.
    const Vec2 margin{view.Width() * delta, view.Height() * delta};
    return Area{view.left - margin.x, view.bottom - margin.y, view.right + margin.x, view.top + margin.y}.Contains(
        object->Position().xy());
}

std::string GetAnimationClip(const Ref<Animator> &animator, std::string_view name) {
    return animator && animator->HasState(name) ? std::string(name) : "";
}

std::string CaptureCamera(Vec2 area) { return Base64Helper::Base64Encode(JpegOfScreen(area)); }

Routine OnScreenShot(std::function<void(const std::string &)> callback, Vec2 area) {
    // Lets a frame pass before the capture. The callback is taken by value, so it outlives the
    // wait.
    co_await NextFrame{};
    callback(CaptureCamera(area));
}

// ---- For developers

std::string WorkingFile(std::string_view name) {
    return (workingFolder.empty() ? Resources::ProjectPath("assets/working") : workingFolder) + "/" + std::string(name);
}

void GetWords() {
    const auto text = Resources::ReadFile(WorkingFile("idiom_lists.txt"));
    if (!text) return;
    std::vector<std::string> lines = SeparateLines(*text), words;
    // The minimum keeps the erase within the list when there are fewer than two lines.
    lines.erase(lines.begin(), lines.begin() + std::min<ptrdiff_t>(2, std::ssize(lines)));
    std::set<std::string> known;
    // The set only detects repeats; the words keep the order in which they first appear.
    for (const std::string &line : lines)
        if (const std::string word = Trimmed(line); !word.empty() && known.insert(word).second) words.push_back(word);
    Resources::WriteFile(WorkingFile("idiom_lists_0001.txt"), Join(words, "\n"));
}

}  // namespace Orvane::Game::Lumbrell::Utils
