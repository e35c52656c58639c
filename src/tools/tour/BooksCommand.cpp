// The books of a play script: the gold that the screens have promised, held against the purse. They lie in the data
// folder, so they outlast a restart.
//
//     books open                   notes the purse
//     books earn 过关奖励：{}        adds the number that a text on the screen has in the place of {}; the rest is a
//     regex books earn cells             adds the gold of the reward cells on the screen books spend 赔款{} books empty
//     the screen has said that all is lost books check                  fails unless the purse holds what the books say
#include <cmath>
#include <regex>
#include <stdexcept>

#include "data/purse/EmpResource.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/resources.h"
#include "engine/storage.h"
#include "foundation/ui/ItemViewReward.h"

namespace Orvane::Game::Lumbrell {

namespace {

// The file that holds the balance.
std::string BooksFile() { return DataFolder::Path() + "/books.txt"; }

// What the purse should hold.
double Balance() { return std::stod(Resources::ReadFile(BooksFile()).value()); }

// Notes what the purse should hold from now on.
void SetBalance(double gold) { Resources::WriteFile(BooksFile(), std::to_string(gold)); }

// The components of a class that are on the screen.
template <class T> std::vector<Ref<T>> Shown() { return Canvas::Main()->object->GetAllBelow<T>(false); }

// The gold of all reward cells.
double GoldInCells() {
    double gold = 0;
    for (const Ref<ItemViewReward> &cell : Shown<ItemViewReward>())
        if (cell->propType == BlockPropType::MainGold) gold += std::stod(cell->tx_value->text);
    if (gold == 0) throw std::runtime_error("no cell shows gold");
    return gold;
}

// The number in the first text that fits a pattern, without its markup and commas.
double GoldInText(std::string pattern) {
    constexpr double TenThousand = 1e4;
    const std::regex wanted(pattern.replace(pattern.find("{}"), 2, "([0-9.]+)(万)?")), decoration("<[^>]*>|,");
    for (const Ref<Text> &label : Shown<Text>()) {
        const std::string text = std::regex_replace(label->text, decoration, "");
        if (std::smatch found; std::regex_search(text, found, wanted))
            return std::stod(found[1]) * (found[2].matched ? TenThousand : 1);
    }
    throw std::runtime_error("no text fits " + pattern);
}

// Fails unless the purse is right to the coin.
void Check() {
    const double held = EmpResource::GoldValue();
    if (std::abs(held - Balance()) >= 1)
        throw std::runtime_error(Format("the screens said {0:N0}, the purse holds {1:N0}", Balance(), held));
}

// Carries out a line of "books".
void Books(const std::vector<std::string> &words) {
    const std::string &what = words.at(0);
    if (what == "open") SetBalance(EmpResource::GoldValue());
    else if (what == "empty") SetBalance(0);
    else if (what == "check") Check();
    else if (what == "earn") SetBalance(Balance() + (words.at(1) == "cells" ? GoldInCells() : GoldInText(words[1])));
    else if (what == "spend") SetBalance(Balance() - GoldInText(words.at(1)));
    else throw std::runtime_error("books open, earn, spend, empty or check");
}

const ScriptCommandEntry command("books", Books);

}  // namespace

}  // namespace Orvane::Game::Lumbrell
