// What the build demands of every record.
#include <gtest/gtest.h>

#include "engine/database.h"
#include "engine/storage.h"

// Builds a shipped database without any rows and checks the reported problems: LevelIdiom is asked
// for a key exactly once, EmpUser not at all.
TEST(ShippedKeys, ATableThatOnlyPlayCanFillNeedsAKey) {
    const auto problems = MakeShippedDatabase(DataFolder::Path() + "/shipped.db", {});
    const auto asks = [&](const std::string &table) {
        return std::ranges::count(problems, table + " ships no rows, so play fills it: it needs a KEY or a GIVEN_KEY");
    };
    EXPECT_EQ(asks("LevelIdiom"), 1) << "it has no key, and here no rows";
    EXPECT_EQ(asks("EmpUser"), 0);
}
