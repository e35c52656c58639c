#include "court/events/CourtTexts.h"

#include <filesystem>
#include <stdexcept>

#include "court/events/Answering.h"
#include "empire/records/RecordTypes.h"
#include "empire/records/ZurezaDeruHelper.h"
#include "engine/fields.h"
#include "engine/format.h"
#include "engine/parse.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::CourtTexts {

namespace {

// The rows of a list, and the one that says what they all share.
struct List {
    Resources::Row shared;
    std::vector<Resources::Row> rows;
};
using Shelf = std::map<std::string, List, std::less<>>;

// Adds the lists of a file. A row without a list's name belongs to the list above it.
void ReadFile(const std::string &path, Shelf &shelf) {
    std::string name;
    for (const Resources::Row &row : Resources::Table(path)) {
        if (!Cell(row, "list").empty()) name = Cell(row, "list");
        if (Cell(row, "note") == "*") shelf[name].shared = row;
        else shelf[name].rows.push_back(row);
    }
}

// Reads every file of texts.
Shelf ReadShelf() {
    Shelf shelf;
    for (const std::string part : {"events", "offices", "chat"}) {
        const std::string folder = "assets/texts/court/" + part + "/";
        for (const auto &file : std::filesystem::directory_iterator(Resources::ProjectPath(folder)))
            if (file.path().extension() == ".tsv") ReadFile(folder + file.path().filename().string(), shelf);
    }
    return shelf;
}

// All lists, read at first need.
const Shelf &AllLists() {
    static const Shelf shelf = ReadShelf();
    return shelf;
}

// The list of a name.
const List &ListOf(std::string_view name) {
    const auto found = AllLists().find(name);
    if (found == AllLists().end()) throw std::runtime_error(Format("the court has no texts called {0}", name));
    return found->second;
}

// A value as it stands, or a random one for "low~high", which is whole when both ends are.
std::string Drawn(const std::string &value) {
    const std::vector<std::string> ends = Split(value, "~");
    if (ends.size() != 2) return value;
    const auto low = ParseNumber<int>(ends[0]), high = ParseNumber<int>(ends[1]);
    if (low && high) return std::to_string(Between(*low, *high));
    return NumberText(Random::Range(ParseNumber<float>(ends[0]).value(), ParseNumber<float>(ends[1]).value()));
}

// The fields of a memorial, with the one that is no column.
FieldList FieldsOf(HallNote &note) {
    FieldList fields;
    note.CollectFields(fields);
    fields.push_back({"show_type", &note.show_type, &TypeOf<NoteShowType>()});
    return fields;
}

// Sets one field from a text.
void SetField(const FieldList &fields, std::string_view name, std::string_view value) {
    const Field *field = fields.Find(name);
    if (!field || !field->type->read(field->at, value))
        throw std::runtime_error(Format("the field {0} cannot be set to {1}", name, value));
}

// Writes the cells of a row that are not empty into a memorial.
void Apply(HallNote &note, const Resources::Row &row) {
    for (const auto &[column, cell] : row) {
        if (cell.empty() || column == "list") continue;
        if (column == "sets") Assign(note, cell);
        else if (column == "buttons") SetButtons(note, cell);
        else if (column == "duty") SetField(FieldsOf(note), "officer_task_type", cell);
        else SetField(FieldsOf(note), column, cell.starts_with('@') ? Pick(cell.substr(1)) : cell);
    }
}

}  // namespace

std::vector<std::string> Lists() {
    std::vector<std::string> names;
    for (const auto &[name, list] : AllLists()) names.push_back(name);
    return names;
}

std::vector<std::string> Texts(std::string_view list) {
    std::vector<std::string> texts;
    for (const Resources::Row &row : ListOf(list).rows) texts.push_back(Replace(Cell(row, "note"), "\\n", "\n"));
    return texts;
}

std::string Pick(std::string_view list) { return Random::Pick(Texts(list)); }

std::vector<HallNote> Notes(std::string_view list, BlockOfficerType office) {
    std::vector<HallNote> notes;
    for (const Resources::Row &row : ListOf(list).rows) {
        HallNote &note = notes.emplace_back(office);
        Apply(note, ListOf(list).shared);
        Apply(note, row);
    }
    return notes;
}

void Assign(const FieldList &fields, std::string_view sets) {
    if (sets.empty()) return;
    for (const std::string &set : Split(sets, " ")) {
        const std::vector<std::string> sides = Split(set, "=");
        SetField(fields, sides.at(0), Drawn(sides.at(1)));
    }
}

void Assign(HallNote &note, std::string_view sets) { Assign(FieldsOf(note), sets); }

void SetButtons(HallNote &note, std::string_view buttons) {
    if (buttons.empty()) return;
    std::vector<std::string> each = Split(buttons, "|");
    each.resize(OptionCount);
    for (int index = 0; index < OptionCount; ++index) {
        const std::vector<std::string> sides = Split(each[index].empty() ? "=Empty" : each[index], "=");
        SetOption(note, index, sides.at(0), EnumValue<OptionType>(sides.at(1)).value());
    }
}

std::string Cell(const Resources::Row &row, std::string_view column) {
    const auto found = row.find(column);
    return found == row.end() ? "" : found->second;
}

Names RandomNames() {
    using namespace ZurezaDeruHelper;
    return {{"$area", Random::Pick(ListRegions)},           {"$city", Random::Pick(ListCitys)},
            {"$country", Random::Pick(ListCountrys)},       {"$country1", Random::Pick(ListCountrys)},
            {"$country2", Random::Pick(ListCountrys)},      {"$animal", Random::Pick(ListAnimals)},
            {"$river", Random::Pick(ListRivers)},           {"$sea", Random::Pick(ListSeas)},
            {"$disaster", Random::Pick(ListDisasterEvents)}};
}

std::string Fill(std::string text, const Names &names) {
    // Backwards, so that "$country1" goes before "$country".
    for (auto name = names.rbegin(); name != names.rend(); ++name) text = Replace(text, name->first, name->second);
    return text;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::CourtTexts
