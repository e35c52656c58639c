#include "engine/storage.h"

#include <cerrno>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <fcntl.h>
#include <filesystem>
#include <sys/stat.h>
#include <unistd.h>

#include <nlohmann/json.hpp>

#include "engine/log.h"
#include "engine/resources.h"
#include "engine/time.h"

namespace fs = std::filesystem;

namespace {

// Every folder that is missing is made for its owner only; those that are there stay as they are.
void MakeFolder(const fs::path &folder) {
    std::error_code unreadable;
    if (folder.empty() || fs::exists(folder, unreadable)) return;
    MakeFolder(folder.parent_path());
    if (mkdir(folder.c_str(), 0700) != 0 && errno != EEXIST)
        Log::Error("cannot make the folder " + folder.string() + ": " + std::strerror(errno));
}

// The data folder of a player who names none.
std::string UsualPath() {
    const char *data = std::getenv("XDG_DATA_HOME"), *home = std::getenv("HOME");
    // A relative path there is to be ignored.
    if (data && *data == '/') return std::string(data) + "/idiom-games";
    return std::string(home && *home ? home : "/tmp") + "/.local/share/idiom-games";
}

// The chosen data folder; empty until there is one.
std::string &Folder() {
    static std::string folder;
    return folder;
}

// The path of a file in the data folder; empty for a name that leads out of it.
std::string Inside(std::string_view name) {
    const fs::path path(name);
    bool inside = path.has_filename() && path.is_relative() && name.find('\0') == std::string_view::npos;
    for (const fs::path &part : path) inside = inside && part != "..";
    if (!inside) Log::Error("no name for a file in the data folder: " + std::string(name));
    return inside ? DataFolder::Path() + "/" + std::string(name) : std::string();
}

// Writes all of a text to an open file; false when that fails.
bool WriteAll(int file, std::string_view content) {
    while (!content.empty()) {
        const ssize_t written = write(file, content.data(), content.size());
        if (written < 0 && errno == EINTR) continue;
        if (written <= 0) return false;
        content.remove_prefix(size_t(written));
    }
    return true;
}

// Puts a new file in the place of an old one. One that lasts is on the disk when this returns, which can take longer
// than a frame; the other only survives the end of the program, however that comes.
bool Replace(const std::string &path, std::string_view content, bool lasts) {
    const std::string fresh = path + ".new" + std::to_string(getpid());
    const int file = open(fresh.c_str(), O_CREAT | O_TRUNC | O_WRONLY | O_CLOEXEC, 0600);
    if (file < 0) return false;
    const bool written = WriteAll(file, content) && (!lasts || fsync(file) == 0);
    if (close(file) == 0 && written && std::rename(fresh.c_str(), path.c_str()) == 0) return true;
    std::remove(fresh.c_str());
    return false;
}

}  // namespace

namespace DataFolder {

const std::string &Path() {
    if (Folder().empty()) SetPath(UsualPath());
    return Folder();
}

void SetPath(const std::string &path) {
    // What was set so far belongs to the old folder.
    if (!Folder().empty()) Preferences::Save();
    Folder() = fs::absolute(path).lexically_normal();
    if (Folder().size() > 1 && Folder().back() == '/') Folder().pop_back();
    MakeFolder(Folder());
}

bool HasPath() { return !Folder().empty(); }

std::optional<std::string> Read(std::string_view name) {
    const std::string path = Inside(name);
    std::error_code missing;
    return path.empty() || !fs::is_regular_file(path, missing) ? std::nullopt : Resources::ReadFile(path);
}

bool Write(std::string_view name, std::string_view content) {
    const std::string path = Inside(name);
    if (path.empty()) return false;
    MakeFolder(fs::path(path).parent_path());
    return Replace(path, content, true);
}

bool Exists(std::string_view name) {
    const std::string path = Inside(name);
    std::error_code missing;
    return !path.empty() && fs::exists(path, missing);
}

void Remove(std::string_view name) {
    const std::string path = Inside(name);
    if (!path.empty()) std::remove(path.c_str());
}

std::string AsidePath(const std::string &path) {
    const WallClock::Date now = WallClock::Local(WallClock::Now());
    char date[40];
    std::snprintf(date, sizeof date, "%04d%02d%02d-%02d%02d%02d", now.year, now.month, now.day, now.hour, now.minute,
                  now.second);
    const std::string wanted = path + ".damaged-" + date;
    std::string aside = wanted;
    for (int i = 2; fs::exists(aside); ++i) aside = wanted + "-" + std::to_string(i);
    return aside;
}

std::string SetAside(const std::string &path) {
    const std::string aside = AsidePath(path);
    if (std::rename(path.c_str(), aside.c_str()) != 0) {
        Log::Error(path + " is damaged and cannot be set aside: " + std::strerror(errno));
        return {};
    }
    Log::Error(path + " is damaged; it is kept as " + aside);
    return aside;
}

}  // namespace DataFolder

namespace Preferences {
namespace {

constexpr std::string_view fileName = "preferences.json";

struct Store {
    nlohmann::json values = nlohmann::json::object();
    // The data folder that they come from.
    std::string folder;
    bool changed = false;
};

Store store;

// What is stored in the current data folder, read when it is first asked for.
Store &Values() {
    const std::string &folder = DataFolder::Path();
    if (store.folder == folder) return store;
    store = {};
    store.folder = folder;
    const auto text = DataFolder::Read(fileName);
    if (!text) return store;
    nlohmann::json read = nlohmann::json::parse(*text, nullptr, false);
    if (read.is_object()) store.values = std::move(read);
    else DataFolder::SetAside(folder + "/" + std::string(fileName));
    return store;
}

// The value of a key, or nothing.
const nlohmann::json *Find(std::string_view key) {
    const nlohmann::json &values = Values().values;
    const auto found = values.find(key);
    return found == values.end() ? nullptr : &*found;
}

// Stores a value, and notes whether that changed anything.
void Set(std::string_view key, nlohmann::json value) {
    nlohmann::json &place = Values().values[std::string(key)];
    if (place == value && place.is_number_float() == value.is_number_float()) return;
    place = std::move(value);
    Values().changed = true;
}

// The number of a key, or another when it has none.
template <class Number> Number NumberAt(std::string_view key, Number otherwise) {
    const nlohmann::json *value = Find(key);
    return value && value->is_number() ? value->get<Number>() : otherwise;
}

}  // namespace

int Int(std::string_view key, int otherwise) { return NumberAt(key, otherwise); }
float Float(std::string_view key, float otherwise) { return NumberAt(key, otherwise); }
std::string Text(std::string_view key, std::string_view otherwise) {
    const nlohmann::json *value = Find(key);
    return value && value->is_string() ? value->get<std::string>() : std::string(otherwise);
}
void SetInt(std::string_view key, int value) { Set(key, value); }
void SetFloat(std::string_view key, float value) { Set(key, value); }
void SetText(std::string_view key, std::string_view value) { Set(key, value); }
bool Has(std::string_view key) { return Find(key) != nullptr; }
void Delete(std::string_view key) {
    if (Values().values.erase(std::string(key))) Values().changed = true;
}
void DeleteAll() {
    if (Values().values.empty()) return;
    Values().values.clear();
    Values().changed = true;
}

void Save() {
    if (!store.changed) return;
    const std::string text = store.values.dump(1, ' ', false, nlohmann::json::error_handler_t::replace);
    // It stays marked as changed, so that the next frame tries again.
    if (Replace(store.folder + "/" + std::string(fileName), text, false)) store.changed = false;
    else Log::WarnOnce("the preferences cannot be written to " + store.folder);
}

}  // namespace Preferences
