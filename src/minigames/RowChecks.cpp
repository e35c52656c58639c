// What must hold for the levels of the word puzzles. The build fails with each line that comes out here.
#include <set>

#include "engine/format.h"
#include "minigames/difference/DifferenceLevel.h"
#include "minigames/sentence/SentenceLevel.h"
#include "minigames/xiehouyu/XiehouyuLevel.h"

namespace Orvane::Game::Lumbrell {

namespace {

// Each of these says what is wrong with a level, or nothing.

std::string FaultOf(const Sentence::SentenceLevel &level) {
    constexpr int FewestPhrases = 3, LongestPhrase = 6;
    const std::vector<std::string> phrases = level.Phrases();
    if (Join(phrases, " ") != level.question) return "blanks that part nothing";
    if (Join(phrases, "") != level.answer) return "the phrases don't make the answer";
    if (std::ssize(phrases) < FewestPhrases) return "too few phrases to be shuffled";
    for (const std::string &phrase : phrases)
        if (Utf8::Length(phrase) > LongestPhrase) return "a phrase is too wide: " + phrase;
    return {};
}

std::string FaultOf(const Xiehouyu::XiehouyuLevel &level) {
    constexpr int Options = Xiehouyu::XiehouyuLevel::OptionCount;
    if (!level.IsPlayable()) return "no riddle or no answer";
    if (Utf8::Length(level.answer) > Options) return "the answer has more characters than there are blanks";
    const std::vector<std::string> pool = Utf8::Characters(Replace(level.idiom_refers, ",", ""));
    if (std::ssize(std::set(pool.begin(), pool.end())) < Options) return "too few characters to draw the options from";
    return {};
}

std::string FaultOf(const Difference::DifferenceLevel &level) {
    constexpr int MostColumns = 9;
    if (level.rows < 2 || level.cols < 2 || level.cols > MostColumns) return "the grid has no fitting size";
    if (Utf8::Length(level.word1) != 1 || Utf8::Length(level.word2) != 1) return "a cell holds one character";
    if (level.word1 == level.word2) return "no cell is odd";
    if (Utf8::Find(level.word3, level.word2) < 0) return "the solution does not name the odd character";
    return {};
}

// The levels of a table are numbered from 1 without gaps, and none has a fault.
template <class Level> std::vector<std::string> CheckLevels(Database &db) {
    std::vector<std::string> problems;
    int expected = 0;
    for (const Level &level : db.List<Level>("SELECT * FROM " + Database::Quoted(Level::Table) + " ORDER BY lv")) {
        const std::string fault = level.lv == ++expected ? FaultOf(level) : "its number is out of turn";
        if (!fault.empty()) problems.push_back(Format("{0} {1}: {2}", Level::Table, level.lv, fault));
    }
    return problems;
}

const AddRowCheck sentences(CheckLevels<Sentence::SentenceLevel>), sayings(CheckLevels<Xiehouyu::XiehouyuLevel>),
    differences(CheckLevels<Difference::DifferenceLevel>);

}  // namespace

}  // namespace Orvane::Game::Lumbrell
