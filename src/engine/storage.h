// Small stored values and files in the player's data folder.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// The folder belongs to its owner only. Names may have folders in them but never lead out of it.
namespace DataFolder {
// The folder; the usual one unless another was chosen.
const std::string &Path();
// Chooses the folder, and makes it if it is missing.
void SetPath(const std::string &path);
// Chooses a new, empty folder that is removed when the program ends; for tools.
void UseTemporary();
// Whether a folder was chosen or used yet.
bool HasPath();
// The content of a file; nothing when there is none.
std::optional<std::string> Read(std::string_view name);
// The file is whole or as it was before, whatever happens meanwhile. False when it could not be written.
bool Write(std::string_view name, std::string_view content);
// Whether there is a file of this name.
bool Exists(std::string_view name);
// Removes a file if it is there.
void Remove(std::string_view name);
// A free name beside a damaged file, given by its path.
std::string AsidePath(const std::string &path);
// Renames a damaged file, given by its path, so that nothing overwrites it, and reports it. The new path, or nothing.
std::string SetAside(const std::string &path);
}  // namespace DataFolder

// Kept in one file, written at the end of the frame in which something changed. A damaged file is set aside.
namespace Preferences {
// These give the value of a key, or `otherwise` when it has none of that kind.
int Int(std::string_view key, int otherwise = 0);
float Float(std::string_view key, float otherwise = 0);
std::string Text(std::string_view key, std::string_view otherwise = "");
// These store a value under a key.
void SetInt(std::string_view key, int value);
void SetFloat(std::string_view key, float value);
void SetText(std::string_view key, std::string_view value);
// Whether a key has a value.
bool Has(std::string_view key);
// Forgets a key.
void Delete(std::string_view key);
// Forgets all keys.
void DeleteAll();
// Writes now what has changed.
void Save();
}  // namespace Preferences
