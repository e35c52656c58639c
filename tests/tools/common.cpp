// What the command-line tools share: their arguments, and their processes.
#include <csignal>
#include <stdexcept>

#include <gtest/gtest.h>

#include "tools/common/Arguments.h"
#include "tools/common/Processes.h"

namespace {

// The arguments of a tool that was called with these words.
Arguments CalledWith(std::vector<const char *> words) {
    // Stands where a real command line has the program's name.
    words.insert(words.begin(), "tool");
    return {int(words.size()), const_cast<char **>(words.data()), "tool [LEVEL]"};
}

}  // namespace

TEST(ToolArguments, ANumberIsTakenOrRefusedButNeverGuessed) {
    Arguments arguments = CalledWith({"--free", "6"});
    EXPECT_TRUE(arguments.TakeOption("--free"));
    EXPECT_EQ(arguments.Number(0, 1, 1, 6), 6);
    // Once the option is taken, "6" is word 0 and there is no word 1, so the given 20 is the
    // result.
    EXPECT_EQ(arguments.Number(1, 20), 20);
    // Each word ends the tool with code 2 and its usage. EXPECT_EXIT runs this in a process of its
    // own, so the test itself goes on.
    for (const char *word : {"0", "7", "3x", "--help", ""})
        EXPECT_EXIT(CalledWith({word}).Number(0, 1, 1, 6), testing::ExitedWithCode(2), "usage: tool") << word;
}

TEST(ToolProcesses, EveryTaskRunsOnceAndFailuresAreCounted) {
    for (const size_t atOnce : {1, 2, 9}) {
        // The tasks run in processes of their own, so only shared memory brings their counts back
        // here.
        const std::span<int> runs = Processes::Shared<int>(5);
        const int failures = Processes::RunEach(runs.size(), atOnce, [&](size_t number) {
            ++runs[number];
            if (number == 0) throw std::runtime_error("a task that throws");
            if (number == 4) std::raise(SIGKILL);
        });
        // One task throws and one is killed. Both count themselves first, so all five counts are
        // 1.
        EXPECT_EQ(failures, 2);
        EXPECT_EQ(std::vector(runs.begin(), runs.end()), std::vector(5, 1));
    }
}
