// The books of a play script: what the screens have promised, held against the purse, kind by kind. They lie in the
// data folder, so they outlast a restart. In a pattern {} stands for the number, and the rest is a regex. KIND is gold
// unless it is named.
//
//     books open                   notes the purse as it is
//     books earn PATTERN [KIND]    adds the number of the first text on the screen that fits
//     books earn cells             adds what the reward cells on the screen show
//     books spend PATTERN [KIND]   takes such a number away
//     books empty [KIND]           the screen has said that all of it is lost
//     books check [KIND]           fails unless the purse holds what the books say, of all goods or of one
//     books shown COUNTER [KIND]   fails unless a counter on the screen shows what the purse holds
#include <cmath>
#include <map>
#include <regex>
#include <sstream>
#include <stdexcept>

#include "data/DBController.h"
#include "data/purse/EmpResource.h"
#include "engine/database.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/resources.h"
#include "engine/storage.h"
#include "foundation/ui/ItemViewReward.h"

namespace Orvane::Game::Lumbrell {

namespace {

using Words = std::vector<std::string>;
using Amounts = std::map<BlockPropType, double>;

// The file that holds the books.
std::string BooksFile() { return DataFolder::Path() + "/books.txt"; }

// What the purse should hold.
Amounts ReadBooks() {
    Amounts books;
    std::istringstream lines(Resources::ReadFile(BooksFile()).value());
    for (int kind = 0; lines >> kind;) lines >> books[BlockPropType(kind)];
    return books;
}

// Notes what the purse should hold from now on.
void WriteBooks(const Amounts &books) {
    std::string lines;
    for (const auto &[kind, amount] : books) lines += std::to_string(int(kind)) + " " + std::to_string(amount) + "\n";
    Resources::WriteFile(BooksFile(), lines);
}

// Whether a kind is something to own, not a row of bookkeeping or a tally of cities and idioms.
bool IsGood(BlockPropType kind) {
    return int(kind) > 0 && kind != BlockPropType::MainCity && kind != BlockPropType::MainIdiom;
}

// What the save holds of each good.
Amounts Purse() {
    Amounts purse;
    for (const EmpResource &row : DBController::DB().List<EmpResource>("SELECT * FROM EmpResource"))
        if (IsGood(row.prop_type)) purse[row.prop_type] = row.num;
    return purse;
}

// The components of a class that are on the screen.
template <class T> std::vector<Ref<T>> Shown() { return Canvas::Main()->object->GetAllBelow<T>(false); }

// A number as a screen writes it, and the worth of its last digit.
struct Figure {
    double amount, step;
};

// The number that a text has in the place of a pattern's {}, read without markup and commas.
std::optional<Figure> FigureIn(const std::string &marked, std::string pattern) {
    constexpr double TenThousand = 1e4;
    const std::regex wanted(pattern.replace(pattern.find("{}"), 2, R"(([0-9]+(?:\.([0-9]+))?)(万)?)"));
    const std::string text = std::regex_replace(marked, std::regex("<[^>]*>|,"), "");
    std::smatch found;
    if (!std::regex_search(text, found, wanted)) return {};
    const double unit = found[3].matched ? TenThousand : 1;
    return Figure{std::stod(found[1]) * unit, unit / std::pow(10, found[2].length())};
}

// The number in the first text on the screen that fits a pattern.
double AmountSaid(const std::string &pattern) {
    for (const Ref<Text> &label : Shown<Text>())
        if (const std::optional<Figure> figure = FigureIn(label->text, pattern)) return figure->amount;
    throw std::runtime_error("no text fits " + pattern);
}

// Adds what all reward cells show.
void EarnCells(Amounts &books) {
    const std::vector<Ref<ItemViewReward>> cells = Shown<ItemViewReward>();
    if (cells.empty()) throw std::runtime_error("no reward cell is shown");
    for (const Ref<ItemViewReward> &cell : cells)
        books[cell->propType] += FigureIn(cell->tx_value->text, "{}").value().amount;
}

// Fails unless the purse is right to the piece, in one kind or in all.
void Check(std::optional<BlockPropType> only) {
    Amounts books = ReadBooks();
    std::string wrong;
    for (const auto &[kind, held] : Purse())
        if (only.value_or(kind) == kind && std::abs(held - books[kind]) >= 1)
            wrong +=
                Format("{0}: the screens said {1:N0}, the purse holds {2:N0}. ", EnumName(kind), books[kind], held);
    if (!wrong.empty()) throw std::runtime_error(wrong);
}

// The text in the counter of this name.
std::string TextIn(const std::string &counter) {
    for (const Ref<Text> &label : Shown<Text>())
        if (label->object->Parent()->name == counter) return label->text;
    throw std::runtime_error("no counter is called " + counter);
}

// Fails unless a counter is right to its last digit.
void CheckCounter(const std::string &counter, BlockPropType kind) {
    const std::string text = TextIn(counter);
    const Figure shown = FigureIn(text, "{}").value();
    const double held = Purse().at(kind);
    if (std::abs(held - shown.amount) >= shown.step)
        throw std::runtime_error(Format("{0} shows {1}, the purse holds {2:N0}", counter, text, held));
}

// The kind that a line names at a place, if it is that long.
std::optional<BlockPropType> KindAt(const Words &words, size_t place) {
    if (place >= words.size()) return {};
    return EnumValue<BlockPropType>(words[place]).value();
}

// Carries out a line that writes into the books.
void Enter(const Words &words, BlockPropType kind) {
    Amounts books = ReadBooks();
    if (words[0] == "empty") books[kind] = 0;
    else if (words[0] == "earn" && words.at(1) == "cells") EarnCells(books);
    else if (words[0] == "earn") books[kind] += AmountSaid(words[1]);
    else if (words[0] == "spend") books[kind] -= AmountSaid(words.at(1));
    else throw std::runtime_error("books open, earn, spend, empty, check or shown");
    WriteBooks(books);
}

// Carries out a line of "books".
void Books(const Words &words) {
    const std::string &what = words.at(0);
    const BlockPropType kind = KindAt(words, what == "empty" ? 1 : 2).value_or(BlockPropType::MainGold);
    if (what == "open") WriteBooks(Purse());
    else if (what == "check") Check(KindAt(words, 1));
    else if (what == "shown") CheckCounter(words.at(1), kind);
    else Enter(words, kind);
}

const ScriptCommandEntry command("books", Books);

}  // namespace

}  // namespace Orvane::Game::Lumbrell
