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
struct NamedText {
    std::string name, text;
};
// All texts of a folder with their names, in the order of their names (numbers in them count as numbers).
std::vector<NamedText> Folder(std::string_view path);
// The cells of a row by the names in the first line of its file.
using Row = std::map<std::string, std::string, std::less<>>;
// The rows of a .tsv file of the project. Lines that begin with # are comments.
std::vector<Row> Table(std::string_view relative);

// The paths of all files of this name in and below a folder of the project, sorted: each mode has tables of its own.
std::vector<std::string> FilesNamed(std::string_view folder, std::string_view name);

// The whole path of a file of the project.
std::string ProjectPath(std::string_view relative);
// The whole path of a file of the build.
std::string BuildPath(std::string_view relative);
// The content of a file; nothing when there is none.
std::optional<std::string> ReadFile(const std::string &path);
// Writes a file, for developers' tools; players' files belong to the data folder.
bool WriteFile(const std::string &path, std::string_view content);

// Whether Instantiate takes this path.
bool TemplateExists(std::string_view path);
// The paths of all templates.
std::vector<std::string> Templates();
// Whether a scene of this name can be entered.
bool SceneExists(std::string_view name);
// The names of all scenes.
std::vector<std::string> Scenes();
// Builds every template and scene and says what is wrong with them, a line each with file, line and name.
std::vector<std::string> CheckAll();
// Reads templates from a text instead of the shipped files, for tests.
void AddTemplates(std::string_view fileName, std::string_view xml);
}  // namespace Resources

// Scenes, by the names of their files.
namespace Scenes {
// Enters a scene at the end of this frame. `between` runs when the old scene is gone, before the new one is built.
void Load(std::string_view name, std::function<void()> between = {});
// The name of the running scene.
const std::string &Current();
}  // namespace Scenes
