// Packs every picture of the game into one file: icons of the installed icon packages and our own SVG files.
//
// usage: pack_pictures ICONS_DIR PICTURES_DIR OUT
//
// Every pictures.tsv in and below PICTURES_DIR lists pictures; assets/pictures/README.md explains its columns. OUT gets
// a line for each: name, width, height, slice, and the SVG on one line, separated by tabs.
#include <algorithm>
#include <array>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <optional>
#include <set>
#include <sstream>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include <nlohmann/json.hpp>

namespace {

namespace fs = std::filesystem;
using nlohmann::json;
using Strings = std::vector<std::string>;

constexpr double kIconSize = 128;
constexpr std::string_view kInk = "#2B2320";

// A drawing without its <svg> element, and the box that it fills.
struct Drawing {
    double left = 0, top = 0, width = 0, height = 0;
    double shownWidth = 0, shownHeight = 0;
    std::string body;
};

// One source of a picture: where it comes from, and how large it is drawn inside the picture.
struct Layer {
    std::string kind, name;
    double scale = 1, right = 0, down = 0;
};

// The colours of a layer: one, or a second one at the bottom, and one for a thick line around it.
struct Tint {
    std::string top, bottom, outline;
};

// Cuts a text at every separator; an empty text gives one empty part.
Strings Split(std::string_view text, char separator) {
    Strings parts;
    for (size_t begin = 0;;) {
        const size_t end = text.find(separator, begin);
        parts.emplace_back(text.substr(begin, end - begin));
        if (end == std::string_view::npos) return parts;
        begin = end + 1;
    }
}

// Replaces every occurrence of one text by another.
std::string Replaced(std::string text, std::string_view from, std::string_view to) {
    for (size_t at = text.find(from); at != std::string::npos; at = text.find(from, at + to.size()))
        text.replace(at, from.size(), to);
    return text;
}

// Writes a number the short way, so that 32 stays "32".
std::string Number(double value) {
    std::ostringstream out;
    out << value;
    return out.str();
}

// Reads a whole text as one number.
double ParseNumber(const std::string &text) {
    size_t used = 0;
    double value = 0;
    try {
        value = std::stod(text, &used);
    } catch (const std::exception &) { used = 0; }
    if (used == 0 || used != text.size()) throw std::runtime_error("\"" + text + "\" is no number");
    return value;
}

// Reads a file whole.
std::string ReadFile(const fs::path &path) {
    std::ifstream in(path, std::ios::binary);
    if (!in) throw std::runtime_error("cannot read " + path.string());
    std::ostringstream text;
    text << in.rdbuf();
    return text.str();
}

// Removes what stands between two marks, marks included.
void Remove(std::string &text, std::string_view open, std::string_view close) {
    for (size_t begin; (begin = text.find(open)) != std::string::npos;) {
        const size_t end = text.find(close, begin);
        if (end == std::string::npos) throw std::runtime_error("\"" + std::string(open) + "\" has no end");
        text.erase(begin, end + close.size() - begin);
    }
}

// Puts a text on one line, with single spaces.
std::string OneLine(std::string_view text) {
    std::string line;
    for (const char c : text) {
        const bool space = c == ' ' || c == '\n' || c == '\r' || c == '\t';
        if (!space) line += c;
        else if (!line.empty() && line.back() != ' ' && line.back() != '>') line += ' ';
    }
    return line;
}

// The value of an attribute of an element's opening tag.
std::optional<std::string> Attribute(std::string_view tag, const std::string &name) {
    const std::string mark = " " + name + "=\"";
    const size_t begin = tag.find(mark);
    if (begin == std::string_view::npos) return std::nullopt;
    const size_t start = begin + mark.size();
    return std::string(tag.substr(start, tag.find('"', start) - start));
}

// Takes an SVG file apart into its box and its content.
Drawing ReadDrawing(const fs::path &path) {
    std::string text = ReadFile(path);
    Remove(text, "<?", "?>");
    Remove(text, "<!--", "-->");
    text = OneLine(text);
    const size_t begin = text.find("<svg "), open = text.find('>', begin), end = text.rfind("</svg>");
    if (begin == std::string::npos || end == std::string::npos || open > end)
        throw std::runtime_error(path.filename().string() + " is no SVG file");
    const std::string tag = text.substr(begin, open - begin);
    const auto width = Attribute(tag, "width"), height = Attribute(tag, "height");
    if (!width || !height) throw std::runtime_error(path.filename().string() + " has no width and height");
    Drawing drawing;
    drawing.shownWidth = drawing.width = ParseNumber(*width);
    drawing.shownHeight = drawing.height = ParseNumber(*height);
    if (const auto box = Attribute(tag, "viewBox")) {
        const Strings numbers = Split(*box, ' ');
        if (numbers.size() != 4) throw std::runtime_error(path.filename().string() + ": viewBox needs four numbers");
        drawing.left = ParseNumber(numbers[0]);
        drawing.top = ParseNumber(numbers[1]);
        drawing.width = ParseNumber(numbers[2]);
        drawing.height = ParseNumber(numbers[3]);
    }
    drawing.body = text.substr(open + 1, end - open - 1);
    return drawing;
}

// The icons of one package, with the package's own names for them.
class IconPackage {
public:
    // Opens the package when it is installed.
    explicit IconPackage(const fs::path &folder) {
        const fs::path file = folder / "icons.json";
        if (fs::exists(file)) icons = json::parse(ReadFile(file));
    }

    // Whether the package is there at all.
    bool Installed() const { return !icons.is_null(); }

    // One icon, also under the other names that it goes by.
    Drawing Find(const std::string &name) const {
        const json &all = icons.at("icons");
        if (!all.contains(name)) return FindAlias(name);
        const json &icon = all.at(name);
        Drawing drawing;
        drawing.left = icon.value("left", 0.0);
        drawing.top = icon.value("top", 0.0);
        drawing.width = icon.value("width", icons.value("width", 16.0));
        drawing.height = icon.value("height", icons.value("height", 16.0));
        drawing.shownWidth = kIconSize;
        drawing.shownHeight = kIconSize * drawing.height / drawing.width;
        drawing.body = OneLine(icon.at("body").get<std::string>());
        return drawing;
    }

private:
    // An icon that is another one, mirrored perhaps.
    Drawing FindAlias(const std::string &name) const {
        const json aliases = icons.value("aliases", json::object());
        if (!aliases.contains(name)) throw std::runtime_error("there is no icon \"" + name + "\"");
        const json &alias = aliases.at(name);
        Drawing drawing = Find(alias.at("parent").get<std::string>());
        if (alias.value("hFlip", false)) {
            const std::string shift = Number(2 * drawing.left + drawing.width);
            drawing.body = "<g transform=\"translate(" + shift + " 0) scale(-1 1)\">" + drawing.body + "</g>";
        }
        return drawing;
    }

    json icons;
};

// Reads "kind:name", with "*scale" or "*scale,right,down" behind it.
Layer ParseLayer(const std::string &text) {
    const size_t colon = text.find(':'), star = text.find('*');
    if (colon == std::string::npos) throw std::runtime_error("\"" + text + "\" needs emoji:, game: or file:");
    Layer layer{text.substr(0, colon), text.substr(colon + 1, star - colon - 1)};
    if (star == std::string::npos) return layer;
    const Strings numbers = Split(std::string_view(text).substr(star + 1), ',');
    if (numbers.size() != 1 && numbers.size() != 3) throw std::runtime_error("\"" + text + "\": one or three numbers");
    layer.scale = ParseNumber(numbers[0]);
    if (numbers.size() == 3) {
        layer.right = ParseNumber(numbers[1]);
        layer.down = ParseNumber(numbers[2]);
    }
    return layer;
}

// Accepts a colour written as #RRGGBB.
std::string ParseColour(const std::string &text) {
    const bool hex = text.find_first_not_of("0123456789abcdefABCDEF", 1) == std::string::npos;
    if (text.size() != 7 || text[0] != '#' || !hex) throw std::runtime_error("\"" + text + "\" is no colour");
    return text;
}

// Reads "top", "top-bottom", each with "/outline" behind it; nothing gives ink.
Tint ParseTint(const std::string &text) {
    if (text.empty()) return {std::string(kInk), "", ""};
    const Strings sides = Split(text, '/'), colours = Split(sides[0], '-');
    if (sides.size() > 2 || colours.size() > 2) throw std::runtime_error("\"" + text + "\" has too many colours");
    Tint tint{ParseColour(colours[0]), "", ""};
    if (colours.size() == 2) tint.bottom = ParseColour(colours[1]);
    if (sides.size() == 2) tint.outline = ParseColour(sides[1]);
    return tint;
}

// Refuses what the game's renderer leaves out without a word.
void CheckDrawable(const std::string &body) {
    for (const char *bad : {"<use", "<text", "<mask", "<filter", "<style", "<image", "clip-path=", "class="})
        if (body.find(bad) != std::string::npos)
            throw std::runtime_error("\"" + std::string(bad) + "\" cannot be drawn; choose another picture");
}

// Colours a drawing wherever it says currentColor.
std::string Coloured(const Drawing &drawing, const Tint &tint, size_t layer) {
    std::string paint = tint.top, body;
    if (!tint.bottom.empty()) {
        const std::string id = "tint" + std::to_string(layer);
        body = "<linearGradient id=\"" + id + "\" gradientUnits=\"userSpaceOnUse\" x1=\"0\" x2=\"0\" y1=\"" +
               Number(drawing.top) + "\" y2=\"" + Number(drawing.top + drawing.height) + "\"><stop offset=\"0\" " +
               "stop-color=\"" + tint.top + "\"/><stop offset=\"1\" stop-color=\"" + tint.bottom +
               "\"/></linearGradient>";
        paint = "url(#" + id + ")";
    }
    // The line lies below the drawing, so it also fills the narrow gaps inside it.
    if (!tint.outline.empty())
        body += "<g stroke=\"" + tint.outline + "\" stroke-linejoin=\"round\" stroke-width=\"" +
                Number(drawing.width / 12) + "\">" + Replaced(drawing.body, "currentColor", tint.outline) + "</g>";
    return body + Replaced(drawing.body, "currentColor", paint);
}

// Moves and shrinks a layer into the middle of the picture's box.
std::string Placed(const Drawing &picture, const Drawing &drawing, const Layer &layer, const std::string &body) {
    const double fit = std::min(picture.width / drawing.width, picture.height / drawing.height) * layer.scale;
    const double x = picture.left + picture.width * (0.5 + layer.right) - (drawing.left + drawing.width / 2) * fit;
    const double y = picture.top + picture.height * (0.5 + layer.down) - (drawing.top + drawing.height / 2) * fit;
    if (fit == 1 && x == 0 && y == 0) return body;
    return "<g transform=\"translate(" + Number(x) + " " + Number(y) + ") scale(" + Number(fit) + ")\">" + body +
           "</g>";
}

// Checks the four borders of a picture that is stretched.
void CheckSlice(const std::string &slice, const Drawing &picture) {
    if (slice.empty()) return;
    const Strings parts = Split(slice, ' ');
    if (parts.size() != 4) throw std::runtime_error("slice needs left, top, right and bottom");
    std::array<double, 4> border{};
    for (size_t i = 0; i < 4; ++i) border[i] = ParseNumber(parts[i]);
    if (border[0] + border[2] >= picture.shownWidth || border[1] + border[3] >= picture.shownHeight)
        throw std::runtime_error("slice leaves no middle");
}

// All places that drawings come from.
class Sources {
public:
    Sources(const fs::path &icons, fs::path pictures)
        : emoji(icons / "fluent-emoji-flat"), game(icons / "game-icons"), folder(std::move(pictures)) {}

    // The drawing that a layer names, or nothing when its package is not installed.
    std::optional<Drawing> Find(const Layer &layer) const {
        if (layer.kind == "file") return ReadDrawing(folder / (layer.name + ".svg"));
        if (layer.kind != "emoji" && layer.kind != "game")
            throw std::runtime_error("\"" + layer.kind + "\" is none of emoji, game and file");
        const IconPackage &package = layer.kind == "emoji" ? emoji : game;
        if (!package.Installed()) return std::nullopt;
        return package.Find(layer.name);
    }

private:
    IconPackage emoji, game;
    fs::path folder;
};

// Makes the packed line of one row of the table, or nothing when an icon package is missing.
std::optional<std::string> PackRow(const Strings &row, const Sources &sources) {
    const Strings layers = Split(row[1], '+'), tints = Split(row[2], '+');
    if (tints.size() > layers.size()) throw std::runtime_error("more tints than sources");
    Drawing picture;
    std::string body;
    for (size_t i = 0; i < layers.size(); ++i) {
        const Layer layer = ParseLayer(layers[i]);
        const auto drawing = sources.Find(layer);
        if (!drawing) return std::nullopt;
        CheckDrawable(drawing->body);
        if (i == 0) picture = *drawing;
        const Tint tint = ParseTint(i < tints.size() ? tints[i] : "");
        body += Placed(picture, *drawing, layer, Coloured(*drawing, tint, i));
    }
    CheckSlice(row[3], picture);
    const std::string width = Number(picture.shownWidth), height = Number(picture.shownHeight);
    return row[0] + "\t" + width + "\t" + height + "\t" + row[3] +
           "\t<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"" + width + "\" height=\"" + height + "\" viewBox=\"" +
           Number(picture.left) + " " + Number(picture.top) + " " + Number(picture.width) + " " +
           Number(picture.height) + "\">" + body + "</svg>\n";
}

// Packs the whole table; throws with the name and line of the first row that is wrong.
std::string PackTable(const fs::path &table, const Sources &sources, std::set<std::string> &names) {
    std::istringstream in(ReadFile(table));
    std::string line, packed;
    int number = 0, missing = 0;
    while (std::getline(in, line)) {
        if (++number == 1 || line.empty() || line[0] == '#') continue;
        Strings row = Split(line, '\t');
        const std::string place = table.string() + ":" + std::to_string(number) + ": " + row[0] + ": ";
        if (row.size() < 2 || row.size() > 4) throw std::runtime_error(place + "needs name, source, tint and slice");
        row.resize(4);
        if (!names.insert(row[0]).second) throw std::runtime_error(place + "is there twice");
        try {
            const auto picture = PackRow(row, sources);
            packed += picture.value_or("");
            missing += !picture;
        } catch (const std::exception &error) { throw std::runtime_error(place + error.what()); }
    }
    if (missing) std::cerr << missing << " pictures left out: the icon packages are not installed (npm ci)\n";
    return packed;
}

// Packs the shared table and those of the modes; a name may stand in one of them only.
std::string PackTables(const fs::path &folder, const Sources &sources) {
    std::set<fs::path> tables;
    for (const auto &entry : fs::recursive_directory_iterator(folder))
        if (entry.path().filename() == "pictures.tsv") tables.insert(entry.path());
    std::set<std::string> names;
    std::string packed;
    for (const fs::path &table : tables) packed += PackTable(table, sources, names);
    return packed;
}

}  // namespace

int main(int count, char **arguments) {
    if (count != 4) {
        std::cerr << "usage: pack_pictures ICONS_DIR PICTURES_DIR OUT\n";
        return 2;
    }
    try {
        const fs::path pictures = arguments[2];
        const std::string packed = PackTables(pictures, Sources(arguments[1], pictures));
        std::ofstream out(arguments[3], std::ios::binary);
        out << packed;
        out.close();
        if (!out) throw std::runtime_error(std::string("cannot write ") + arguments[3]);
    } catch (const std::exception &error) {
        std::cerr << error.what() << "\n";
        return 1;
    }
}
