/*
 * Tests the static helpers for number and date texts, stored preferences, Base64, geometry, text
 * clean-up, object lists, rectangles, settings and game status against literal expected results.
 * The helpers read shared state: the process time zone, the wall clock, the preferences and the
 * data folder. A test therefore first puts that state in place, then calls the helper and
 * compares. Where many inputs share one rule, they sit in a local table that a loop walks through.
 * The calls inside one test often build on each other, so their order matters.
 */
#include <gtest/gtest.h>

#include <ctime>
#include <set>

#include "data/player/EmpUser.h"
#include "engine/format.h"
#include "engine/internal/world.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "engine/ui.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/CourtStatus.h"
#include "foundation/util/PlayerPrefsUtils.h"
#include "foundation/util/RectTransformExtension.h"
#include "foundation/util/Settings.h"
#include "foundation/util/TextHelper.h"
#include "foundation/util/TimeHelper.h"
#include "foundation/util/Utils.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;

namespace {

class Util : public SceneTest {
protected:
    // The zone belongs to the whole process, not to one test, and this class does not put the old
    // one back. A test that expects local times has to choose its zone before it converts
    // anything. tzset makes the C library take up the changed variable.
    static void LiveIn(const char *zone) {
        setenv("TZ", zone, 1);
        tzset();
    }
    // A moment in UTC.
    static int64_t At(int year, int month, int day, int hour = 0, int minute = 0, int second = 0) {
        return int64_t(WallClock::FromUtc({year, month, day, hour, minute, second}));
    }
};

TEST_F(Util, TheWordListToolsRewriteTheirWorkingFiles) {
    // This has to be set before the component runs, because the helper works on files in that
    // folder.
    Utils::workingFolder = folder;
    // Being four characters long is not enough to be kept: the title 成语词典 has four as well but
    // carries no 拼音 or 释义 and is dropped. 莫须有 has a reading but only three characters, so it goes
    // too. What remains is the bare word of each kept line.
    DataFolder::Write("txt_path1.txt",
                      "成语词典\n第一卷\n一马当先 拼音 yī mǎ 释义 领先\n莫须有 拼音 mò\n万众一心 释义 团结");
    NewObject("tool")->Add<TextHelper>();
    RunFrames(1);
    EXPECT_EQ(DataFolder::Read("txt_path1.txt"), "一马当先\n万众一心\n");

    DataFolder::Write("questions.txt", "3,马\n1,牛\n3,羊\n3,鸡");
    // The pictures are created with b before a, yet the first question gets a.png, so they are
    // dealt out in name order. Only lines starting with 3 receive one. With three such lines and
    // two pictures, the last line stays as it was.
    for (const char *picture : {"questions/b.png", "questions/a.png"}) DataFolder::Write(picture, "");
    TextHelper::LoadQuestions();
    EXPECT_EQ(DataFolder::Read("txt_questions33.txt"), "3,马,a.png\n1,牛\n3,羊,b.png\n3,鸡");
}

}  // namespace

TEST_F(Util, NumbersReadInChinese) {
    using Form = std::string (*)(float);
    // Each row pins a rounding or a limit. 1250 is 1.25 thousands and gives 1.3, so a half goes up
    // rather than to the even digit. 9999 would round to ten thousands and is written in full
    // instead. Negative numbers get a unit from FamatNumber2 but stay plain in FamatNumber0,
    // FamatNumber, FamatPopul and FamatArea. FamatNumber loses its decimal just above a million:
    // 1000000 gives 100.0万, 1000001 gives 100万.
    const struct {
        Form form;
        float value;
        std::string text;
    } cases[] = {{Utils::FamatNumber0, 999, "999"},        {Utils::FamatNumber0, 1500, "2千"},
                 {Utils::FamatNumber0, 9499, "9千"},       {Utils::FamatNumber0, 9999, "9,999"},
                 {Utils::FamatNumber0, 10000, "1万"},      {Utils::FamatNumber0, 15000, "2万"},
                 {Utils::FamatNumber0, -25000, "-25,000"}, {Utils::FamatNumber0, 123456789.f, "12,346万"},
                 {Utils::FamatNumber1, 1250, "1.3千"},     {Utils::FamatNumber1, 12500, "1.3万"},
                 {Utils::FamatNumber2, -25000, "-2.50万"}, {Utils::FamatNumber2, -1500, "-1.50千"},
                 {Utils::FamatNumber2, 999.4f, "999"},     {Utils::FamatPopul, 31415, "3.14万"},
                 {Utils::FamatPopul, -31415, "-31,415"},   {Utils::FamatDebit, 26000, "3万"},
                 {Utils::FamatSalary, 1234, "1.2千"},      {Utils::FamatSalary, 12345, "1.23万"},
                 {Utils::FamatArea, 9999, "9,999km²"},     {Utils::FamatArea, 12000, "1.20万km²"},
                 {Utils::FamatArea, -12000, "-12,000km²"}, {Utils::FamatNumber, 9999, "9,999"},
                 {Utils::FamatNumber, 1000000, "100.0万"}, {Utils::FamatNumber, 1000001, "100万"},
                 {Utils::FamatNumber, -20000, "-20,000"}};
    for (const auto &[form, value, text] : cases) EXPECT_EQ(form(value), text);

    // Both forms agree up to T. Beyond that the small one keeps counting in T, so 4e15 becomes
    // 4000.0T, while the huge one goes on with double letters.
    const struct {
        double value;
        std::string small, huge;
    } letters[] = {{999, "999", "999"},
                   {1500, "1.5K", "1.5K"},
                   {2.5e6, "2.5M", "2.5M"},
                   {3e12, "3.0T", "3.0T"},
                   {4e15, "4000.0T", "4.0AA"}};
    for (const auto &[value, small, huge] : letters) {
        EXPECT_EQ(Utils::FamatNumberSmall(value), small);
        EXPECT_EQ(Utils::FamatNumberHuge(value), huge);
    }
    // The double letters step by a factor of 1000 from AA at 1e15, so the ninth pair, II, stands
    // for 1e39.
    EXPECT_EQ(Utils::FamatNumberHuge(5e39), "5.0II");
}

TEST_F(Util, ThePlayDayChangesAtNoonInUtc) {
    LiveIn("Asia/Shanghai");
    // The day number is the time in days rounded to the nearest whole, and never below 1. An exact
    // half goes to the even number: 1.5 and 2.5 both give 2, and one second past 2.5 gives 3.
    const struct {
        double now;
        int day;
    } cases[] = {{1.5 * 86400, 2}, {2.5 * 86400, 2}, {2.5 * 86400 + 1, 3}, {0, 1}, {-5, 1}};
    for (const auto &[now, day] : cases) {
        WallClock::Set(now);
        EXPECT_EQ(TimeHelper::PlayDay(), day) << now;
    }
    // One second on either side of noon keeps clear of the exact half, whose result depends on
    // whether the day number is even. Shanghai is eight hours ahead, so a change at local noon
    // would fail here.
    WallClock::Set(double(At(2026, 7, 1, 11, 59, 59)));
    const int before = TimeHelper::PlayDay();
    WallClock::Set(double(At(2026, 7, 1, 12, 0, 1)));
    EXPECT_EQ(TimeHelper::PlayDay(), before + 1);

    // At 18:00 in Shanghai.
    WallClock::Set(double(At(2026, 7, 2, 10)));
    // These lie 9, 21 and 30 hours back. Days counts full spans of 24 hours, giving 0, 0 and 1.
    // PlayDayForDay counts changes of date, so the evening 21 hours ago is already one day away.
    const int64_t morning = At(2026, 7, 2, 1), lastEvening = At(2026, 7, 1, 13), lastNoon = At(2026, 7, 1, 4);
    EXPECT_EQ(TimeHelper::Days(morning), 0);
    EXPECT_EQ(TimeHelper::Days(lastEvening), 0);
    EXPECT_EQ(TimeHelper::Days(lastNoon), 1);
    EXPECT_EQ(TimeHelper::Day(lastNoon * 1000), 1) << "milliseconds";
    EXPECT_EQ(TimeHelper::PlayDayForDay(morning), 0);
    EXPECT_EQ(TimeHelper::PlayDayForDay(lastEvening), 1);

    // 17 is no calendar month, which shows that the stored number is handed back and not worked
    // out from the clock.
    EmpUser::SetMonth(17);
    EXPECT_EQ(TimeHelper::PlayMonth(), 17);
}

TEST_F(Util, StampsDontCareForSummerTime) {
    LiveIn("Europe/Berlin");
    // Berlin moves from UTC+1 to UTC+2 at 01:00 UTC on 29 March 2026. The last two moments are one
    // minute apart in UTC but read 01:59 and 03:00 locally, so a fixed offset would fail on one
    // side.
    for (const int64_t now :
         {At(2026, 1, 15, 8, 30), At(2026, 7, 15, 8, 30), At(2026, 3, 29, 0, 59), At(2026, 3, 29, 1, 0)}) {
        // The extra 0.9 must be cut off, not rounded, or the stamp would be one second late.
        WallClock::Set(double(now) + 0.9);
        EXPECT_EQ(TimeHelper::GetTimeStamp10(), now);
        EXPECT_EQ(TimeHelper::ConvertDateTimeToInt(), now);
        EXPECT_EQ(TimeHelper::GetTimeStamp10(WallClock::Local(double(now))), now) << "there and back";
    }
    // The clock still stands at the last moment of the loop, 1774746000, and the argument asks for
    // its first four digits.
    EXPECT_EQ(TimeHelper::GetTimeStamp(4), "1774");

    // 08:30:05 in UTC is 10:30:05 in Berlin in July, and all the texts below are local time. The
    // same moment is passed in seconds, in milliseconds and in ticks, of which there are ten
    // million to a second.
    const int64_t stamp = At(2026, 7, 15, 8, 30, 5);
    const std::string text = "2026-07-15 10:30:05";
    EXPECT_EQ(TimeHelper::ToDateTime(stamp), text);
    EXPECT_EQ(TimeHelper::ToDateTime(stamp * 1000), text);
    // The flag makes 5000 count as milliseconds, so this is five seconds after the start of 1970,
    // when Berlin was one hour ahead.
    EXPECT_EQ(TimeHelper::ToDateTime(5000, true), "1970-01-01 01:00:05");
    // Zero, a negative stamp and one far out of range give an empty text, not an exception.
    for (const int64_t none : {int64_t(0), int64_t(-1), INT64_MAX}) EXPECT_EQ(TimeHelper::ToDateTime(none), "");
    EXPECT_EQ(TimeHelper::FormatTime(TimeHelper::ConvertStringToDateTime(std::to_string(stamp))), text);
    EXPECT_EQ(TimeHelper::FormatTime(TimeHelper::GetDateTimeFrom1970Ticks(stamp * 10000000)), text);
    EXPECT_EQ(TimeHelper::FormatTimeStampShort2(stamp * 10000000), text);
    EXPECT_EQ(TimeHelper::FormatTimeStampShort3(stamp * 10000000), "开始:2026/07/15 10");
    EXPECT_EQ(TimeHelper::FormatTimeStampShort(stamp * 1000), "2026-07-15");
    EXPECT_THROW(TimeHelper::ConvertStringToDateTime("soon"), std::invalid_argument);
}

TEST_F(Util, SpansCountInTicks) {
    LiveIn("Asia/Shanghai");
    const int64_t now = At(2026, 7, 2, 10), second = TimeHelper::TicksPerSecond;
    WallClock::Set(double(now));
    // The sign tells the direction: a stamp in the past gives a positive span here, and a future
    // one a negative span. GetDateDiffSpanToNowFromTimeStamp has it the other way round.
    EXPECT_EQ(TimeHelper::GetDateDiffSpanFromTimeStamp(now - 90), 90 * second);
    EXPECT_EQ(TimeHelper::GetDateDiffSpanFromTimeStamp((now + 90) * 1000), -90 * second);
    EXPECT_EQ(TimeHelper::GetDateDiffSpanToNowFromTimeStamp(now + 90), 90 * second);
    EXPECT_EQ(TimeHelper::GetDateDiffSpanFromDateTime({2026, 7, 2}, {2026, 7, 1, 23}), 3600 * second);
    EXPECT_EQ(TimeHelper::Countdown(now + 5), 5 * second);
    // From 18:00 to the midnight after tomorrow.
    EXPECT_EQ(TimeHelper::Countdown(now, 2), 30 * 3600 * second);
    // 5400 seconds are an hour and a half, and the result is 2, so the fraction is not simply cut
    // off.
    EXPECT_EQ(TimeHelper::GetDateDiffHours((now - 5400) * second), 2);
    // The second argument is a tolerance in minutes. It works in both directions and includes its
    // edge: 300 seconds ahead passes, 301 seconds back does not.
    EXPECT_TRUE(TimeHelper::IsTime(now + 300, 5));
    EXPECT_FALSE(TimeHelper::IsTime(now - 301, 5));
    EXPECT_TRUE(TimeHelper::IsTime(std::to_string(now).substr(0, 8)));
    // 130000 seconds are a little over 36 hours, or about 1.505 days. PlayDayOne makes 2 of that
    // and DateDiffDay makes 1, so the two cannot replace each other.
    EXPECT_EQ(TimeHelper::PlayDayOne(now - 130000), 2);
    EXPECT_EQ(TimeHelper::DateDiffDay(now - 130000), 1);
    // 2 July is day 183 of the year: 181 days up to the end of June, plus two.
    EXPECT_EQ(TimeHelper::TMDAY(), 183);

    // The last argument is the answer for an action not seen before: false here, true for "other"
    // below. Once the action is known it has no effect, as the refusal after 59 seconds shows.
    EXPECT_FALSE(TimeHelper::IsActionAvailable("praise", 60, false)) << "the first time only starts the clock";
    WallClock::Set(double(now + 59));
    EXPECT_FALSE(TimeHelper::IsActionAvailable("praise", 60, true));
    WallClock::Set(double(now + 60));
    EXPECT_TRUE(TimeHelper::IsActionAvailable("praise", 60, true));
    // The value is 60, so neither the refused call at 59 nor the granted one at 60 has set it
    // back.
    EXPECT_EQ(TimeHelper::GetActionDeltaTime("praise"), 60);
    EXPECT_TRUE(TimeHelper::IsActionAvailable("other", 60, true));
    EXPECT_EQ(TimeHelper::GetActionDeltaTime("other"), 0);
}

TEST_F(Util, SmallValuesAreStoredPlain) {
    using namespace PlayerPrefsUtils;
    EXPECT_TRUE(EmpUserHelper::IsSelect());
    EmpUserHelper::SetIsSelect(false);
    EXPECT_FALSE(EmpUserHelper::IsSelect());
    // A stored value wins over the default, and 2 does not count as true.
    SetInt("flag", 2);
    EXPECT_FALSE(GetBool("flag", true));
    EXPECT_EQ(GetLong("missing", 5), 5);
    EXPECT_EQ(GetDouble("missing", 0.5), 0.5);
    // The number is kept as decimal text, and the smallest 64-bit value is the hardest one to
    // carry through both ways.
    SetLong("long", INT64_MIN);
    EXPECT_EQ(Preferences::Text("long"), "-9223372036854775808");
    EXPECT_EQ(GetLong("long"), INT64_MIN);
    // These are compared exactly, not nearly, so the stored text must hold enough digits to give
    // back the same bits, even for 0.1 and a third, which have no finite binary form.
    for (const double value : {0.1, 1.0 / 3, -1e30, 12345678.9}) {
        SetDouble("double", value);
        EXPECT_EQ(GetDouble("double"), value);
        SetFloat("float", float(value));
        EXPECT_EQ(GetFloat("float"), float(value));
    }
    // An empty text counts as present: it reads as the number 0 and as an empty string, and the
    // defaults are not used.
    SetString("text", "");
    EXPECT_EQ(GetDouble("text", 7), 0);
    EXPECT_EQ(GetString("text", "otherwise"), "");
    // A number followed by other text is an error, not 12.
    SetString("text", "12 apples");
    EXPECT_THROW(GetLong("text"), std::runtime_error);
    EXPECT_THROW(GetFloat("text"), std::runtime_error);
    DeleteKey("text");
    EXPECT_FALSE(HasKey("text"));
    EmpUserHelper::AddAdActions("one");
    EmpUserHelper::AddAdActions("two");
    // Each entry is preceded by a line break, so the list begins with one.
    EXPECT_EQ(EmpUserHelper::AdActions(), "\none\ntwo");
    DeleteAll();
    EXPECT_TRUE(EmpUserHelper::IsSelect());

    LiveIn("UTC");
    WallClock::Set(double(At(2026, 2, 1)));
    const std::string name = EmpUserHelper::CreateName();
    EXPECT_TRUE(name.starts_with("游客,732")) << name;
    // The length is counted in characters, while 游客 alone takes six bytes in UTF-8. Only the start
    // of the name and its length are checked.
    EXPECT_EQ(Utf8::Length(name), 3 + 1 + 2 + 7);
    EXPECT_EQ(EmpUserHelper::CreatePromo().size(), 6u);
}

TEST_F(Util, Base64HoldsTexts) {
    // One, two and three bytes cover the three cases of padding. The empty text converts both
    // ways, yet IsBase64 refuses it.
    const std::pair<std::string, std::string> cases[] = {
        {"", ""}, {"f", "Zg=="}, {"fo", "Zm8="}, {"foo", "Zm9v"}, {"一马当先", "5LiA6ams5b2T5YWI"}};
    for (const auto &[text, coded] : cases) {
        EXPECT_EQ(Base64Helper::Base64Encode(text), coded);
        EXPECT_EQ(Base64Helper::Base64Decode(coded), text);
        EXPECT_EQ(Base64Helper::IsBase64(coded), !coded.empty());
    }
    // This decodes to two bytes of 0xFF, which are not valid UTF-8, so the input comes back
    // unchanged.
    EXPECT_EQ(Base64Helper::Base64Decode("//8="), "//8=") << "its bytes are no text";
    // The first two are not a multiple of four long, the third has too much padding, the fourth
    // has padding in the middle, and the fifth has a foreign character. The Chinese word is twelve
    // bytes long, so its length alone would not give it away.
    for (const char *wrong : {"Zg=", "Zg", "Z===", "Zg==Zg==", "Zm9?", "一马当先"}) {
        EXPECT_THROW(Base64Helper::Base64Decode(wrong), std::invalid_argument) << wrong;
        EXPECT_FALSE(Base64Helper::IsBase64(wrong)) << wrong;
    }
}

TEST_F(Util, AnglesGoRoundFromTheRight) {
    // Angles run counterclockwise from the right, from 0 up to 360. The form taking four
    // coordinates gives 0 whenever the two points share an x or a y, and agrees with the vector
    // form on the diagonals.
    const struct {
        Vec2 way;
        float angle, byCoordinates;
    } cases[] = {{{1, 0}, 0, 0},      {{0, 1}, 90, 0},     {{-1, 0}, 180, 0}, {{0, -1}, 270, 0},
                 {{1, -1}, 315, 315}, {{-1, 1}, 135, 135}, {{}, 0, 0}};
    for (const auto &[way, angle, byCoordinates] : cases) {
        EXPECT_NEAR(Utils::GetAngle(Vec2{2, 3}, Vec2{2, 3} + way), angle, 1e-3);
        EXPECT_NEAR(Utils::GetAngle(2, 3, 2 + way.x, 3 + way.y), byCoordinates, 1e-3);
    }
    // From (1, 1), 90 degrees and a distance of 2 lead straight up to (1, 3), and z is dropped.
    // GetEndPointByCircle reaches the same point with 180 degrees and keeps z.
    EXPECT_TRUE(Utils::EqualVector3(Utils::GetEndPointByTrigonometric(90, {1, 1, 5}, 2), {1, 3, 0}));
    EXPECT_EQ(Utils::GetEndPointByCircle(180, {1, 1, 5}, 2), Vec3(1, 3, 5));
    EXPECT_TRUE(Utils::EqualVector3(Utils::RotatePointAroundPivot({2, 1, 0}, {1, 1, 0}, {0, 0, 90}), {1, 2, 0}));
    // The sign tells on which side of the line from the first point to the second the third one
    // lies: 1 for the left, -1 for the right.
    EXPECT_EQ(Utils::GetSign({0, 0}, {1, 0}, {0, 1}), 1);
    EXPECT_EQ(Utils::GetSign({0, 0}, {1, 0}, {0, -1}), -1);
}

TEST_F(Util, TextsAreReadAndCleaned) {
    // The checks look only at the form, so passing IsInt does not promise a usable number:
    // 3000000000 passes but exceeds 32 bits and is read as 0. In turn " -7 " is read as -7
    // although its spaces fail both checks. The empty text passes both.
    const struct {
        std::string text;
        int number;
        bool isInt, isNumeric;
    } cases[] = {{"12", 12, true, true},  {" -7 ", -7, false, false}, {"+5", 5, true, true},
                 {"1.5", 0, false, true}, {"12a", 0, false, false},   {"3000000000", 0, true, true},
                 {"", 0, true, true},     {"-.", 0, false, true}};
    for (const auto &[text, number, isInt, isNumeric] : cases) {
        EXPECT_EQ(Utils::ValueToInt(text), number) << text;
        EXPECT_EQ(Utils::IsInt(text), isInt) << text;
        EXPECT_EQ(Utils::IsNumeric(text), isNumeric) << text;
    }
    EXPECT_EQ(Utils::FormattedWord(" 一马',当先\n"), "一马当先");
    // The number may stand anywhere in the text.
    EXPECT_TRUE(Utils::isTel("电话 010-12345678"));
    EXPECT_FALSE(Utils::isTel("010-1234"));
    EXPECT_EQ(Utils::SubstringSingle("a<b>c<d>", "<", ">"), "b");
    // A carriage return followed by a line feed ends one line, not two.
    EXPECT_EQ(Utils::SeparateLines("a\r\nb\rc\nd"), (std::vector<std::string>{"a", "b", "c", "d"}));
    EXPECT_EQ(Utils::BuildListFromString<int>("3,,5", ","), (std::vector<int>{3, 5}));
    EXPECT_FALSE(Utils::IsOdd(-3));
    EXPECT_TRUE(Utils::IsEvenNumber(-2));

    LiveIn("UTC");
    WallClock::Set(double(At(2026, 7, 2, 10, 5, 9)) + 0.25);
    // After the leading 10 come month and day 0702, the time 100509, the hundredths 25 and a
    // running count. The count keeps two keys made at the same instant apart.
    EXPECT_EQ(Utils::GetKey(), "1007021005092501");
    EXPECT_EQ(Utils::GetKey(), "1007021005092502");
}

TEST_F(Util, ListsAreEmptiedUpToTheirBound) {
    const Ref<Object> list = NewObject("list");
    // One call removes at most 1026 children, starting from the front. Of 1030, those named 0 to
    // 1025 go and four stay, the first of them named 1026.
    for (int i = 0; i < 1030; ++i) NewObject(std::to_string(i), list);
    Utils::DestoryChilds(list);
    ASSERT_EQ(list->ChildCount(), 4);
    EXPECT_EQ(list->Child(0)->name, "1026");
    Utils::DisableChilds(list);
    list->Child(1)->SetActive(true);
    EXPECT_EQ(Utils::GetChildren(list).size(), 4u);
    EXPECT_EQ(Utils::GetActiveChildren(list), std::vector<Ref<Object>>{list->Child(1)});
    // A null list is accepted by both calls.
    Utils::DestoryChilds(Ref<Object>());
    Utils::DisableChilds(Ref<Object>());
}

TEST_F(Util, RectanglesAreSizedAroundTheirPivotAndPlacedByTheirCorners) {
    // The scene has to be entered first, as it supplies the Canvas that the new objects hang from.
    World::Get().Enter("BaseScene");
    const Ref<Rect> rect = NewObject("rect", Find("Canvas"))->Add<Rect>();
    // The pivot is the top left corner, and the anchors span the whole parent. The size still
    // comes out as exactly the one asked for, and the pivot stays at (10, 20) while the size
    // changes.
    rect->pivot = {0, 1};
    rect->anchor = {{0, 0}, {1, 1}};
    RectTransformExtension::SetLocalPosition(rect, {10, 20});
    RectTransformExtension::SetSizeDelta(rect, {200, 100});
    RectTransformExtension::SetHeight(rect, 50);
    EXPECT_EQ(rect->Size(), Vec2(200, 50));
    EXPECT_EQ(rect->object->LocalPosition().xy(), Vec2(10, 20));
    // Each call puts one corner at the origin, and the pivot follows from the size of 200 by 50.
    // With the bottom right corner there, the top left one lies 200 to the left and 50 up, at
    // (-200, 50).
    const struct {
        void (*place)(const Ref<Rect> &, Vec2);
        Vec2 pivotAt;
    } cases[] = {{RectTransformExtension::SetLeftBottomPosition, {0, 50}},
                 {RectTransformExtension::SetLeftTopPosition, {0, 0}},
                 {RectTransformExtension::SetRightBottomPosition, {-200, 50}},
                 {RectTransformExtension::SetRightTopPosition, {-200, 0}}};
    for (const auto &[place, pivotAt] : cases) {
        place(rect, {});
        EXPECT_EQ(rect->object->LocalPosition().xy(), pivotAt);
    }

    const Ref<Text> text = NewObject("text", Find("Canvas"))->Add<Text>();
    text->font = 40;
    text->text = "一马当先万马奔腾";
    // Widths are measured rather than written down, so the test does not depend on the font's
    // metrics. Twice the width of four characters holds all eight, and nothing is cut. The second
    // limit has room for four characters and the dots, with 1 to spare.
    const float four = ExtendText::GetTextLeng(text, "一马当先"), dots = ExtendText::GetTextLeng(text, "...");
    ExtendText::StringEllipsis(text, four * 2);
    EXPECT_EQ(text->text, "一马当先万马奔腾");
    ExtendText::StringEllipsis(text, four + dots + 1);
    EXPECT_EQ(text->text, "一马当先...");
}

TEST_F(Util, SettingsComeFromTheDataFolder) {
    // A line is split at its first equals sign, so the address keeps its second one. A name the
    // program does not know throws on reading even though the file sets it, and one the file
    // leaves out has a default.
    DataFolder::Write("settings", "# ours\nchannel_tag=market_00\nuser_agreement=http://x/?a=b\nunknown=1\n");
    EXPECT_EQ(AppConstant::Fr(), "market_00");
    EXPECT_EQ(AppConstant::UserAgreement(), "http://x/?a=b");
    EXPECT_EQ(AppConstant::Code(), "lumbrell");
    EXPECT_THROW(Settings::Text("unknown"), std::logic_error);
    EXPECT_EQ(AppConstant::GetAllUrl().size(), 2u);
    // The file does not set this key, yet it has a value of 40 lower-case hexadecimal digits.
    // Reading it again through EmpUser must give the same one.
    const std::string key = Settings::Text("channel_key");
    EXPECT_EQ(key.size(), 40u);
    EXPECT_EQ(key.find_first_not_of("0123456789abcdef"), std::string::npos);
    EXPECT_EQ(EmpUser::CKEY(), key);
}

TEST_F(Util, ThemesOfTheSlotMachineHaveTheirKind) {
    EXPECT_EQ(AppConstant::LuckyThemeCode(), "wudalang");
    // The code and its kind are separate: "modern" is kept as the code but shares its kind with
    // "wudalang".
    const std::pair<std::string, ThemeType> cases[] = {
        {"money", ThemeType::Money}, {"modern", ThemeType::WuDaLang}, {"wudalang", ThemeType::WuDaLang}};
    for (const auto &[code, kind] : cases) {
        AppConstant::SetLuckyThemeCode(code);
        EXPECT_EQ(AppConstant::LuckyThemeCode(), code);
        EXPECT_EQ(AppConstant::LuckyThemeType(), kind);
    }
    // Another theme is chosen first, so that the return to the default on an empty code can be
    // seen.
    AppConstant::SetLuckyThemeCode("money");
    AppConstant::SetLuckyThemeCode("");
    EXPECT_EQ(AppConstant::LuckyThemeCode(), "wudalang");
    EXPECT_EQ(AppConstant::LuckyThemeType(), ThemeType::WuDaLang);
}

TEST_F(Util, AGameIsOverOnce) {
    int ends = 0;
    CourtStatus::onGameover.Replace([&] { ++ends; });
    // The first end sticks. A second Gameover does not call the handler again, and neither a
    // failed end nor Playing replaces the status. Only Restart leads out of it.
    CourtStatus::Set(GameStatus::Gameover);
    CourtStatus::Set(GameStatus::Gameover);
    CourtStatus::Set(GameStatus::GameoverFailed);
    CourtStatus::Set(GameStatus::Gameover);
    CourtStatus::Set(GameStatus::Playing);
    EXPECT_EQ(CourtStatus::Get(), GameStatus::Gameover);
    EXPECT_EQ(ends, 1);
    CourtStatus::Restart(GameStatus::Playing);
    EXPECT_EQ(CourtStatus::Get(), GameStatus::Playing);
}
