// The life of the player's save: claimed, opened, upgraded, committed each frame, written back.
#include "engine/saves.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <csignal>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <set>

#include "engine/database.h"
#include "engine/internal/saves.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/resources.h"
#include "engine/storage.h"
#include "engine/upgrade.h"

namespace fs = std::filesystem;
using Saves::Trouble;

namespace {

// Copies from before an upgrade are called like this, with the edition that came. The latest few are kept.
constexpr std::string_view CopyName = "game.db.before-";
constexpr size_t KeptCopies = 3;
// Hands the temporary data folder on to the program that a script's restart starts.
constexpr const char *TemporaryFolderVariable = "GAME_TEMPORARY_FOLDER";

Saves::Report report;
// The database that the frame loop commits.
Database *playing = nullptr;
std::string wantedScene, temporaryFolder;

// Stops the game and says why. The first reason is the one that the player hears.
void Stop(Trouble trouble, const std::string &why) {
    if (Saves::Stopped()) return;
    report = {trouble, DataFolder::Path()};
    Log::Error(why);
}

// Stops the game because of the disk.
void Stop(const DiskError &error) {
    const std::string why = error.full ? "there is no room to save in " : "cannot save in ";
    Stop(error.full ? Trouble::DiskFull : Trouble::NotWritable, why + DataFolder::Path() + ": " + error.what());
}

// The size of a file; 0 when it is not there.
uintmax_t SizeOf(const std::string &path) {
    std::error_code missing;
    const uintmax_t size = fs::file_size(path, missing);
    return missing ? 0 : size;
}

// Finds the damage that SQLite would pass over in silence: an emptied save, a log without its save, a damaged log.
void LookForLosses(const std::string &path) {
    const std::string log = path + "-wal";
    if (SizeOf(path) == 0) {
        if (fs::exists(path)) report = {Trouble::SetAside, Saves::SetDatabaseAside(path)};
        else if (SizeOf(log) > 0) report = {Trouble::SetAside, Saves::SetDatabaseAside(log)};
        return;
    }
    const std::string content = Resources::ReadFile(log).value_or("");
    if (!Saves::IsDamagedLog(content)) return;
    // A copy, because SQLite still takes what lies before the damage.
    const std::string aside = DataFolder::AsidePath(log);
    if (!DataFolder::Write(fs::path(aside).filename().string(), content))
        throw DiskError("cannot keep a copy of the damaged " + log, true);
    Log::Error(log + " is damaged and the latest progress is lost; it is kept as " + aside);
    report = {Trouble::LatestLost, aside};
}

// Removes all but the latest copies from before upgrades.
void RemoveOldCopies() {
    std::set<std::string> copies;
    for (const fs::directory_entry &entry : fs::directory_iterator(DataFolder::Path()))
        if (const std::string name = entry.path().filename(); name.starts_with(CopyName)) copies.insert(name);
    for (; copies.size() > KeptCopies; copies.erase(copies.begin())) DataFolder::Remove(*copies.begin());
}

// Copies the save as it is before it takes this edition.
void KeepCopy(Database &save, int64_t edition) {
    const std::string unfinished = "game.db.copying";
    const std::string folder = DataFolder::Path() + "/";
    // An empty file first, so that the copy is as private as the save.
    DataFolder::Write(unfinished, "");
    try {
        save.RunAlone("VACUUM main INTO ?", {folder + unfinished});
    } catch (...) {
        DataFolder::Remove(unfinished);
        throw;
    }
    fs::rename(folder + unfinished, folder + std::string(CopyName) + std::to_string(edition));
    RemoveOldCopies();
}

// Opens the save and brings it up to this build; nothing when it is a newer build's.
std::unique_ptr<Database> OpenAndUpgrade(const std::string &path) {
    auto save = std::make_unique<Database>(path);
    if (!save->SetAsideAs().empty()) report = {Trouble::SetAside, save->SetAsideAs()};
    const Upgrade upgrade = TakeShipped(*save, Resources::BuildPath("game.db"), [&](int64_t edition) {
        if (save->Int("SELECT count(*) FROM main.sqlite_schema") > 0) KeepCopy(*save, edition);
    });
    if (upgrade == Upgrade::SaveIsNewer) {
        Stop(Trouble::SaveIsNewer, path + " was saved by a newer build; this one leaves it alone");
        return nullptr;
    }
    // A save that can only be read opens too, so a write has to be tried.
    save->Execute("UPDATE ShippedContent SET hash = hash");
    // Tests have records that do not ship.
    for (const RecordClass *record : AllRecords()) save->MakeTable(*record);
    save->Commit();
    return save;
}

}  // namespace

std::unique_ptr<Database> Database::OpenGame() {
    const std::string path = DataFolder::Path() + "/game.db";
    std::unique_ptr<Database> save;
    try {
        LookForLosses(path);
        save = OpenAndUpgrade(path);
    } catch (const DiskError &error) { Stop(error); } catch (const std::exception &error) {
        Stop(Trouble::CannotUpgrade, "cannot bring " + path + " up to this build: " + error.what());
    }
    // What a first start made in vain must not pass for an emptied save at the next.
    if (!save && SizeOf(path) == 0 && SizeOf(path + "-wal") == 0) DataFolder::Remove("game.db");
    playing = save.get();
    Saves::WriteBack();
    return save;
}

void Stages::Commit() {
    if (playing && !Saves::Stopped()) {
        // After a write that failed, the rest of the frame would be half of what happened.
        if (!playing->DiskFailure()) Log::Guard("saving", [] { playing->Commit(); });
        if (playing->DiskFailure()) Stop(*playing->DiskFailure());
    }
    if (!Saves::Stopped()) Preferences::Save();
    else if (!Saves::troubleScene.empty() && Scenes::Current() != Saves::troubleScene)
        Scenes::Load(Saves::troubleScene);
}

namespace Saves {

const Report &Reported() { return report; }

bool Stopped() { return report.trouble >= Trouble::AlreadyRunning; }

std::string FirstScene(const std::string &wanted) {
    wantedScene = wanted;
    return report.trouble == Trouble::None || troubleScene.empty() ? wanted : troubleScene;
}

void GoOn() { Scenes::Load(wantedScene); }

bool ClaimFolder() {
    // A limit on the size of files then makes a write fail instead of killing the program.
    std::signal(SIGXFSZ, SIG_IGN);
    const std::string &path = DataFolder::Path();
    // The lock lies on the folder itself: it needs no room, and it ends with the program, however that ends.
    const int folder = open(path.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (folder < 0 || access(path.c_str(), W_OK) != 0) Stop(DiskError(std::strerror(errno), false));
    else if (flock(folder, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK)
        Stop(Trouble::AlreadyRunning, "the game is already running on " + path);
    return !Stopped();
}

void WriteBack() {
    if (!playing || Stopped()) return;
    try {
        playing->RunAlone("PRAGMA main.wal_checkpoint(TRUNCATE)");
    } catch (const DiskError &error) { Stop(error); }
}

void ForgetPages() {
    if (playing) playing->ReleaseMemory();
}

void UseTemporaryFolder(bool restarted) {
    const char *earlier = restarted ? std::getenv(TemporaryFolderVariable) : nullptr;
    std::string path = earlier ? earlier : (fs::temp_directory_path() / "headless-game-XXXXXX").string();
    if (earlier || mkdtemp(path.data())) temporaryFolder = path;
    setenv(TemporaryFolderVariable, path.c_str(), 1);
    DataFolder::SetPath(path);
}

void RemoveTemporaryFolder() {
    std::error_code ignored;
    if (!temporaryFolder.empty()) fs::remove_all(temporaryFolder, ignored);
}

bool Release(const Database &database) {
    if (playing != &database) return true;
    playing = nullptr;
    return !Stopped();
}

std::string SetDatabaseAside(const std::string &path) {
    const std::string aside = DataFolder::SetAside(path);
    if (aside.empty()) throw DiskError("cannot set the damaged " + path + " aside", false);
    std::rename((path + "-wal").c_str(), (aside + "-wal").c_str());
    std::remove((path + "-shm").c_str());
    return aside;
}

bool MeansNoRoom(int error) { return error == ENOSPC || error == EDQUOT || error == EFBIG; }

}  // namespace Saves

void DataFolder::UseTemporary() {
    Saves::UseTemporaryFolder(false);
    std::atexit(Saves::RemoveTemporaryFolder);
}
