/*
 * Pins down the text helpers with fixed inputs and results: number formatting, UTF-8 handling,
 * splitting and trimming, and hashing. The functions are called directly and the tests share no
 * state, so they may run in any order. Much of the input is chosen for its edges, such as halves
 * that binary floats cannot hold, broken bytes and block boundaries.
 */
#include <gtest/gtest.h>

#include <limits>

#include "engine/format.h"
#include "engine/hash.h"

namespace {

TEST(Format, RoundsHalfAwayFromZeroOnTheDigitsThatPeopleSee) {
    const struct {
        const char *pattern;
        FormatValue value;
        const char *text;
    } cases[] = {
        {"{0:N0}", 0.5, "1"},
        {"{0:N0}", 2.5, "3"},
        {"{0:N0}", -2.5, "-3"},
        {"{0:N0}", -0.4, "0"},
        {"{0:N0}", 0.0, "0"},
        {"{0:N0}", 0.04, "0"},
        {"{0:N1}", 0.15, "0.2"},
        {"{0:N1}", 0.15f, "0.2"},
        {"{0:N1}", 0.05, "0.1"},
        {"{0:N1}", 0.04, "0.0"},
        {"{0:N2}", 1.005, "1.01"},
        {"{0:N2}", 0.001, "0.00"},
        {"{0:N1}万", 12.5, "12.5万"},
        {"{0:N1}", 99.95, "100.0"},
        {"{0:N0}", 999999.5, "1,000,000"},
        {"{0:N2}", 1234567, "1,234,567.00"},
        {"{0:N0}", -100, "-100"},
        {"{0:N0}", std::numeric_limits<int64_t>::min(), "-9,223,372,036,854,775,808"},
        {"{0:N0}", 1e20, "100,000,000,000,000,000,000"},
        {"{0:F1}", 1234.56, "1234.6"},
        {"{0:D2}", 7, "07"},
        {"{0:D2}", -7, "-07"},
        {"{0:D2}", 123, "123"},
        {"{0}", 0.1f, "0.1"},
        {"{0}", 1e10, "10000000000"},
        {"{0}", 3.0, "3"},
        {"{0:N0}", "三千", "三千"},
        {"{0}", true, "True"},
    };
    for (const auto &[pattern, value, text] : cases) EXPECT_EQ(FormatList(pattern, {value}), text) << pattern;
    EXPECT_EQ(Format("{0:N1}", std::numeric_limits<double>::quiet_NaN()), "nan");
}

TEST(Format, LeavesWhatNamesNoValueAsItStands) {
    EXPECT_EQ(Format("第{1}关：{0:N0}/{0}", 5, "三"), "第三关：5/5");
    EXPECT_EQ(Format("{{{0}}} {1} {", 5), "{5} {1} {");
    // The last index is too large for 64 bits, so reading it must fail without wrapping round to a
    // valid one.
    EXPECT_EQ(Format("{a} {} {0 } } {-1} {99999999999999999999}", 5), "{a} {} {0 } } {-1} {99999999999999999999}");
    EXPECT_EQ(Format("{0:", 5), "{0:");
}

TEST(Utf8, CountsCharactersAndSurvivesBrokenText) {
    EXPECT_EQ(Utf8::Length("画龙点睛a😀"), 6);
    EXPECT_EQ(Utf8::Cut("画龙点睛", 1, 2), "龙点");
    EXPECT_EQ(Utf8::Cut("画龙点睛", 3), "睛");
    EXPECT_EQ(Utf8::Cut("画龙", 5, 2), "");
    EXPECT_EQ(Utf8::Find("画龙点睛", "点"), 2);
    EXPECT_EQ(Utf8::Find("点画点", "点", 1), 2);
    EXPECT_EQ(Utf8::Find("画龙", "虎"), -1);
    EXPECT_EQ(Utf8::FromPoints(Utf8::ToPoints("é画a😀")), "é画a😀");
    // E7 94 begins a three-byte character that is never completed, and FF can begin none. Each
    // stray byte counts as one character, so with the whole one between them the length is 4.
    const std::string broken = "\xE7\x94画\xFF";
    EXPECT_EQ(Utf8::Length(broken), 4);
    EXPECT_EQ(Join(Utf8::Characters(broken), ""), broken);
    EXPECT_EQ(Utf8::ToPoints("\xFF"), U"\xFFFD");
}

TEST(Texts, SplitAndJoinKeepEmptyPieces) {
    EXPECT_EQ(Split("a,,b,", ","), (std::vector<std::string>{"a", "", "b", ""}));
    EXPECT_EQ(Split("", ","), std::vector<std::string>{""});
    EXPECT_EQ(Replace("一刀一剑", "一", "双"), "双刀双剑");
    EXPECT_EQ(Trimmed(" \t一 二\r\n"), "一 二");
    EXPECT_EQ(Trimmed("  "), "");
}

TEST(Hash, GivesTheKnownHashes) {
    EXPECT_EQ(Md5(""), "d41d8cd98f00b204e9800998ecf8427e");
    EXPECT_EQ(Md5("message digest"), "f96b697d7cb7938d525a2f31aaf161d0");
    EXPECT_EQ(Md5("12345678901234567890123456789012345678901234567890123456789012345678901234567890"),
              "57edf4a22be3c955ac49da2e2107b67a");
    EXPECT_EQ(Sha256("abc"), "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
    // These 56 characters, the byte with the padding bit and the 8-byte length make 65, one more
    // than a 64-byte block, so a second block is needed.
    EXPECT_EQ(Sha256("abcdbcdecdefdefgefghfghighijhijkijkljklmklmnlmnomnopnopq"),
              "248d6a61d20638b8e5c026930c3e6039a33ce45964ff2167f6ecedd419db06c1");
    EXPECT_EQ(SecretHex(20).size(), 40u);
    EXPECT_NE(SecretHex(20), SecretHex(20));
    EXPECT_TRUE(SameSecret("ab", "ab") && !SameSecret("ab", "ac") && !SameSecret("ab", "abc"));
}

}  // namespace
