// A new player's game in a folder of its own, with everything that ships.
#pragma once

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

#include "data/DBController.h"
#include "engine/storage.h"
#include "engine/time.h"

class DataGame : public testing::Test {
protected:
    DataGame() {
        std::string name = (std::filesystem::temp_directory_path() / "data-game-XXXXXX").string();
        folder = mkdtemp(name.data());
        DataFolder::SetPath(folder);
        WallClock::Set(WallClock::FromUtc({2026, 3, 1, 15, 0, 0}));
        Random::Seed(7);
    }
    ~DataGame() override { std::filesystem::remove_all(folder); }

    static Database &DB() { return Orvane::Game::Lumbrell::DBController::DB(); }

    std::string folder;
};
