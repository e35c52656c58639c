// The engine catches what game code throws and logs it, so an error in the log fails the test that did not expect it.
#pragma once

#include <string_view>

#include <gtest/gtest.h>

// Claims the logged errors that contain the text; fails when there is none: EXPECT_TRUE(Logged("no scene")).
testing::AssertionResult Logged(std::string_view text);
// Fails with the errors that no call of Logged has claimed. It is asked after every test.
testing::AssertionResult NoUnexpectedErrors();
