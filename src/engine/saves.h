// What can go wrong with the player's save. Each trouble is a line on standard error and a scene that tells the player.
#pragma once

#include <string>

namespace Saves {

enum class Trouble {
    None,
    // The game can go on: from the beginning, or without the latest writes. The damaged file is kept.
    SetAside,
    LatestLost,
    // The game stops, writes no more, and ends with an exit code that is not 0.
    AlreadyRunning,
    NotWritable,
    DiskFull,
    SaveIsNewer,
    CannotUpgrade,
};

struct Report {
    Trouble trouble = Trouble::None;
    // The file that was kept, or else the data folder.
    std::string path;
};

// What has gone wrong in this run.
const Report &Reported();
// Whether the game can't go on.
bool Stopped();
// The scene that tells of a trouble, at the start or as soon as it comes; set before RunGame.
inline std::string troubleScene;
// Leaves that scene for the one that the game would have begun with.
void GoOn();

// Makes the data folder this program's alone until it ends. False, and the game is stopped, when it can't be.
bool ClaimFolder();

}  // namespace Saves
