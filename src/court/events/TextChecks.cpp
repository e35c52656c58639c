// What must hold for the court's texts. The build fails with each line that comes out here.
#include <set>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "court/events/CourtTexts.h"
#include "court/events/DisasterHelper.h"
#include "empire/records/HallNote.h"
#include "engine/database.h"
#include "engine/format.h"
#include "engine/resources.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using Problems = std::vector<std::string>;

// The placeholders that the texts of a list hold between them, in the order of their names.
std::string PlaceholdersOf(const std::vector<std::string> &texts) {
    constexpr std::string_view Letters = "abcdefghijklmnopqrstuvwxyz12";
    std::set<std::string> found;
    for (const std::string &text : texts)
        for (size_t at = text.find('$'); at != std::string::npos; at = text.find('$', at + 1))
            found.insert(text.substr(at, text.find_first_not_of(Letters, at + 1) - at));
    return Join({found.begin(), found.end()}, " ");
}

// Holds a list against its row of the table of lists.
void CheckList(const Resources::Row &row, Problems &problems) {
    const std::string list = row.at("list"), placeholders = CourtTexts::Cell(row, "placeholders");
    const std::vector<std::string> texts = CourtTexts::Texts(list);
    if (std::to_string(texts.size()) != row.at("count"))
        problems.push_back(Format("{0} has {1} texts instead of {2}", list, texts.size(), row.at("count")));
    if (PlaceholdersOf(texts) != placeholders)
        problems.push_back(Format("{0} holds \"{1}\" instead of \"{2}\"", list, PlaceholdersOf(texts), placeholders));
    for (const HallNote &note : CourtTexts::Notes(list))
        if (note.note.empty() || note.note == "*") problems.push_back(list + " has a row without a text");
}

// The narration cuts a good cause after each full line, even within a word. Only the first is longer than a line.
void CheckWelfares(Problems &problems) {
    const std::vector<std::string> welfares = CourtTexts::Texts("welfares");
    for (size_t index = 1; index < welfares.size(); ++index)
        if (Utf8::Length(welfares[index]) > DisasterHelper::LineLength)
            problems.push_back(Format("the narration would cut \"{0}\"", welfares[index]));
}

// Every list is in the table of lists, is as that says, and can be built.
Problems CheckTexts(Database &) {
    Problems problems;
    std::vector<std::string> unlisted = CourtTexts::Lists();
    for (const Resources::Row &row : Resources::Table("assets/texts/court/lists.tsv")) {
        std::erase(unlisted, row.at("list"));
        try {
            CheckList(row, problems);
        } catch (const std::exception &error) { problems.push_back(Format("{0}: {1}", row.at("list"), error.what())); }
    }
    CheckWelfares(problems);
    for (const std::string &list : unlisted) problems.push_back(list + " is missing in lists.tsv");
    return problems;
}

const AddRowCheck texts(CheckTexts);

}  // namespace

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
