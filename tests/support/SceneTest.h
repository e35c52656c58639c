// The fixture of every test that needs the game: a new player, a fixed clock and seed, and a scene if it names one.
//
//     class Mine : public SceneTest {
//         void SetUp() override { Enter("MinerMain"); }
//     };
#pragma once

#include <string>
#include <string_view>

#include <gtest/gtest.h>

#include "support/errors.h"

class SceneTest : public testing::Test {
protected:
    explicit SceneTest(uint64_t seed = 7);
    ~SceneTest() override;

    // Enters a scene and runs its first frame.
    static void Enter(std::string_view scene);
    // Runs so many game frames; RunSeconds of engine/game.h counts in seconds.
    static void RunFrames(int count);

    // The player's data folder.
    const std::string folder;
};
