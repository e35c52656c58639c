// Runs the tests in a folder of their own, so that they neither meet each other nor touch a player's data.
#include <cstdlib>
#include <filesystem>

#include <gtest/gtest.h>

#include "engine/hook.h"
#include "engine/storage.h"

#include "support/errors.h"

namespace {

// Fails a test that leaves an error in the log, and takes out of the hooks what it has put in.
class Caretaker : public testing::EmptyTestEventListener {
    void OnTestEnd(const testing::TestInfo &) override {
        HookChanges::Undo();
        EXPECT_TRUE(NoUnexpectedErrors());
    }
};

}  // namespace

int main(int count, char **arguments) {
    testing::InitGoogleTest(&count, arguments);
    std::string folder = (std::filesystem::temp_directory_path() / "game-test-XXXXXX").string();
    if (!mkdtemp(folder.data())) return 1;
    setenv("TEST_TMPDIR", (folder + "/").c_str(), 1);
    DataFolder::SetPath(folder + "/player");
    testing::UnitTest::GetInstance()->listeners().Append(new Caretaker);
    const int result = RUN_ALL_TESTS();
    std::error_code ignored;
    std::filesystem::remove_all(folder, ignored);
    return result;
}
