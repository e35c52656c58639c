// What the loop and the database need of the player's save.
#pragma once

#include <string>

class Database;

namespace Saves {

// Plays in a data folder that goes with the run. After a restart it is the one that the earlier program made.
void UseTemporaryFolder(bool restarted);
// Removes that folder, if there is one.
void RemoveTemporaryFolder();
// The scene to begin with: the wanted one, unless there is a trouble to tell of.
std::string FirstScene(const std::string &wanted);
// Moves everything from the write-ahead log into the save itself, so that this one file can be copied.
void WriteBack();
// Frees the pages and statements that the save keeps in memory.
void ForgetPages();

// Forgets a database that closes. False when its open writes are not to be committed, because the game has stopped.
bool Release(const Database &database);
// Renames a damaged database together with its write-ahead log, and gives the new path. Throws when it can't.
std::string SetDatabaseAside(const std::string &path);
// Whether an errno says that the disk, a quota or the limit of a file's size is reached.
bool MeansNoRoom(int error);
// Whether the content of a write-ahead log has commits that SQLite can't reach. A torn end is no damage.
bool IsDamagedLog(const std::string &log);

}  // namespace Saves
