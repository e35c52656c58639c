// What ships with the game: pictures, texts, templates and scenes, found by name.
#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Resources {
// A text by its path, like "Text/level_data": assets/texts/Text/level_data.txt.
std::optional<std::string> Text(std::string_view path);
// All texts of a folder with their names, in the order of their names (numbers in them count as numbers).
struct NamedText {
    std::string name, text;
};
std::vector<NamedText> Folder(std::string_view path);
// The rows of a .tsv file of the project, by the names in its first line. Lines that begin with # are comments.
using Row = std::map<std::string, std::string, std::less<>>;
std::vector<Row> Table(std::string_view relative);

// The paths of all files of this name in and below a folder of the project, sorted: each mode has tables of its own.
std::vector<std::string> FilesNamed(std::string_view folder, std::string_view name);

// Files of the project or of the build, by path; nothing when there is none.
std::string ProjectPath(std::string_view relative);
std::string BuildPath(std::string_view relative);
std::optional<std::string> ReadFile(const std::string &path);
// For developers' tools; players' files belong to the data folder.
bool WriteFile(const std::string &path, std::string_view content);

// The paths that Instantiate takes, and the scenes that can be entered.
bool TemplateExists(std::string_view path);
std::vector<std::string> Templates();
bool SceneExists(std::string_view name);
std::vector<std::string> Scenes();
// Builds every template and scene and says what is wrong with them, a line each with file, line and name.
std::vector<std::string> CheckAll();
// Reads templates from a text instead of the shipped files, for tests.
void AddTemplates(std::string_view fileName, std::string_view xml);
}  // namespace Resources

// Scenes, by the names of their files.
namespace Scenes {
// At the end of this frame. `between` runs when the old scene is gone, before the new one is built.
void Load(std::string_view name, std::function<void()> between = {});
const std::string &Current();
}  // namespace Scenes
