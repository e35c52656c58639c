#include "engine/resources.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <map>
#include <sstream>

#include "engine/format.h"
#include "engine/internal/markup.h"
#include "engine/log.h"

namespace fs = std::filesystem;

namespace {

// Numbers inside names count as numbers, so that "10" comes after "9".
bool NaturalLess(const std::string &a, const std::string &b) {
    size_t i = 0, j = 0;
    while (i < a.size() && j < b.size()) {
        if (std::isdigit(uint8_t(a[i])) && std::isdigit(uint8_t(b[j]))) {
            size_t endA = i, endB = j;
            while (endA < a.size() && std::isdigit(uint8_t(a[endA]))) ++endA;
            while (endB < b.size() && std::isdigit(uint8_t(b[endB]))) ++endB;
            const long numberA = std::stol(a.substr(i, std::min<size_t>(endA - i, 18)));
            const long numberB = std::stol(b.substr(j, std::min<size_t>(endB - j, 18)));
            if (numberA != numberB) return numberA < numberB;
            i = endA;
            j = endB;
        } else {
            if (a[i] != b[j]) return a[i] < b[j];
            ++i;
            ++j;
        }
    }
    return a.size() - i < b.size() - j;
}

}  // namespace

namespace Resources {

std::string ProjectPath(std::string_view relative) { return std::string(GAME_ROOT "/") += relative; }
std::string BuildPath(std::string_view relative) { return std::string(GAME_BUILD "/") += relative; }

std::optional<std::string> ReadFile(const std::string &path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) return {};
    std::ostringstream content;
    content << file.rdbuf();
    return content.str();
}

bool WriteFile(const std::string &path, std::string_view content) {
    std::error_code error;
    fs::create_directories(fs::path(path).parent_path(), error);
    return bool(std::ofstream(path, std::ios::binary) << content << std::flush);
}

std::optional<std::string> Text(std::string_view path) {
    return ReadFile(ProjectPath("assets/texts/" + std::string(path) + ".txt"));
}

std::vector<NamedText> Folder(std::string_view path) {
    std::vector<NamedText> texts;
    std::error_code missing;
    for (const auto &entry : fs::directory_iterator(ProjectPath("assets/texts/" + std::string(path)), missing))
        if (entry.path().extension() == ".txt")
            texts.push_back({entry.path().stem().string(), ReadFile(entry.path().string()).value_or("")});
    std::sort(texts.begin(), texts.end(), [](const auto &a, const auto &b) { return NaturalLess(a.name, b.name); });
    return texts;
}

std::vector<std::string> FilesNamed(std::string_view folder, std::string_view name) {
    std::vector<std::string> paths;
    std::error_code missing;
    for (const auto &entry : fs::recursive_directory_iterator(ProjectPath(folder), missing))
        if (entry.path().filename() == name) paths.push_back(entry.path().string().substr(ProjectPath("").size()));
    std::sort(paths.begin(), paths.end());
    return paths;
}

std::vector<Row> Table(std::string_view relative) {
    std::vector<Row> rows;
    std::vector<std::string> names;
    for (const std::string &line : Split(ReadFile(ProjectPath(relative)).value_or(""), "\n")) {
        if (Trimmed(line).empty() || line[0] == '#') continue;
        const std::vector<std::string> cells = Split(line, "\t");
        if (names.empty()) {
            for (const std::string &cell : cells) names.push_back(Trimmed(cell));
            continue;
        }
        Row &row = rows.emplace_back();
        for (size_t i = 0; i < names.size() && i < cells.size(); ++i) row[names[i]] = Trimmed(cells[i]);
    }
    if (rows.empty()) Log::Error("nothing to read in " + std::string(relative));
    return rows;
}

}  // namespace Resources

// ---- The markup files, by name

namespace {

struct Shelf {
    std::vector<std::unique_ptr<MarkupFile>> files;
    // Templates, scenes and clips by name.
    std::map<std::string, MarkupNode, std::less<>> templates, scenes, clips;
};

// Registers an element under a name; a name that is taken is an error.
void Enter(std::map<std::string, MarkupNode, std::less<>> &table, std::string name, const MarkupNode &node) {
    if (!table.emplace(name, node).second) Log::Error(Where(node) + ": the name " + name + " is taken");
}

// The line in which an offset lies.
int LineAt(std::string_view text, size_t offset) {
    return 1 + int(std::count(text.begin(), text.begin() + ptrdiff_t(std::min(offset, text.size())), '\n'));
}

// One element can stand for several names: template="Toast|_Prefabs/Toast".
void EnterTemplate(Shelf &shelf, const MarkupNode &node, const std::string &otherwise) {
    std::stringstream names(node.element.attribute("template").as_string(otherwise.c_str()));
    for (std::string name; std::getline(names, name, '|');) Enter(shelf.templates, name, node);
}

// Parses a markup file and enters what it holds.
void AddFile(Shelf &shelf, const std::string &path, const std::string &text) {
    auto file = std::make_unique<MarkupFile>();
    file->path = path;
    file->text = text;
    const pugi::xml_parse_result read = file->document.load_string(text.c_str());
    if (!read) {
        Log::Error(path + ":" + std::to_string(LineAt(text, size_t(read.offset))) + ": " + read.description());
        return;
    }
    const std::string stem = fs::path(path).stem().string();
    const pugi::xml_node root = file->document.document_element();
    const std::string_view kind = root.name();
    if (kind == "Scene") Enter(shelf.scenes, stem, {root, file.get()});
    else if (kind == "Animator") Enter(shelf.clips, stem, {root, file.get()});
    else if (kind == "Animators")
        for (const pugi::xml_node clip : root.children())
            Enter(shelf.clips, clip.attribute("name").value(), {clip, file.get()});
    else if (kind == "Templates")
        for (const pugi::xml_node child : root.children()) EnterTemplate(shelf, {child, file.get()}, "");
    else EnterTemplate(shelf, {root, file.get()}, stem);
    shelf.files.push_back(std::move(file));
}

// Reads every markup file of the project once.
Shelf &Files() {
    static auto *shelf = [] {
        auto *made = new Shelf;
        std::vector<std::string> paths;
        std::error_code missing;
        for (const char *folder : {"src", "assets", "tests"})
            for (const auto &entry : fs::recursive_directory_iterator(Resources::ProjectPath(folder), missing))
                if (entry.path().extension() == ".xml") paths.push_back(entry.path().string());
        std::sort(paths.begin(), paths.end());
        for (const std::string &path : paths) {
            const std::string shown = path.substr(Resources::ProjectPath("").size());
            AddFile(*made, shown, Resources::ReadFile(path).value_or(""));
        }
        return made;
    }();
    return *shelf;
}

// The element of a name, or an empty one.
MarkupNode LookUp(const std::map<std::string, MarkupNode, std::less<>> &table, std::string_view name) {
    const auto found = table.find(name);
    return found == table.end() ? MarkupNode{} : found->second;
}

// The names of a table in order.
std::vector<std::string> Names(const std::map<std::string, MarkupNode, std::less<>> &table) {
    std::vector<std::string> names;
    for (const auto &[name, node] : table) names.push_back(name);
    return names;
}

}  // namespace

std::string Where(const MarkupNode &node) {
    if (!node.file) return "unknown place";
    const ptrdiff_t offset = node.element.offset_debug();
    const std::string line = offset < 0 ? "" : ":" + std::to_string(LineAt(node.file->text, size_t(offset)));
    return node.file->path + line;
}

MarkupNode FindTemplateMarkup(std::string_view path) { return LookUp(Files().templates, path); }
MarkupNode FindSceneMarkup(std::string_view name) { return LookUp(Files().scenes, name); }
MarkupNode FindClipsMarkup(std::string_view name) { return LookUp(Files().clips, name); }
std::vector<std::string> ClipNames() { return Names(Files().clips); }

namespace Resources {
bool TemplateExists(std::string_view path) { return bool(FindTemplateMarkup(path).element); }
std::vector<std::string> Templates() { return Names(Files().templates); }
bool SceneExists(std::string_view name) { return bool(FindSceneMarkup(name).element); }
std::vector<std::string> Scenes() { return Names(Files().scenes); }
void AddTemplates(std::string_view fileName, std::string_view xml) {
    AddFile(Files(), std::string(fileName), std::string(xml));
}
}  // namespace Resources
