// What must hold for the levels of the word puzzles. The build fails with each line that comes out here.
#include <algorithm>
#include <set>

#include "data/idioms/Idiom.h"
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

// ---- A saying takes only its own answer, so no other good one may be on offer

using Characters = std::vector<std::string>;

// The characters of a word that are left when each of the answer's has been used once.
Characters Beyond(Characters word, const Characters &answer) {
    for (const std::string &character : answer)
        if (const auto found = std::ranges::find(word, character); found != word.end()) word.erase(found);
    return word;
}

// Whether some draw of the options can fill the blanks with a word. A wrong option comes once and is not in the answer.
bool CanSpell(const Xiehouyu::XiehouyuLevel &level, const std::string &word) {
    const int blanks = Utf8::Length(level.answer);
    const Characters wrong = Beyond(Utf8::Characters(word), Utf8::Characters(level.answer));
    if (Utf8::Length(word) != blanks || blanks + std::ssize(wrong) > Xiehouyu::XiehouyuLevel::OptionCount) return false;
    return std::ranges::all_of(wrong, [&](const std::string &character) {
        return Utf8::Find(level.idiom_refers, character) >= 0 && Utf8::Find(level.answer, character) < 0 &&
               std::ranges::count(wrong, character) == 1;
    });
}

// The idioms that differ from an answer in one character, and the well-known ones that differ only in their order.
std::vector<std::string> IdiomsLike(Database &db, const std::string &answer) {
    const std::string sql = "SELECT word, focus FROM idioms WHERE word <> ?1 AND (instr(?1, w1) > 0) + "
                            "(instr(?1, w2) > 0) + (instr(?1, w3) > 0) + (instr(?1, w4) > 0) >= 3";
    std::vector<std::string> words;
    for (const Idiom &idiom : db.List<Idiom>(sql, answer)) {
        const size_t others = Beyond(Utf8::Characters(idiom.word), Utf8::Characters(answer)).size();
        if (others == 1 || (others == 0 && idiom.focus >= Idiom::Presentable)) words.push_back(idiom.word);
    }
    return words;
}

// No level offers another wording that its row lists, or an idiom that is nearly its answer.
std::vector<std::string> CheckSecondAnswers(Database &db) {
    std::vector<std::string> problems;
    for (const auto &level : db.All<Xiehouyu::XiehouyuLevel>())
        for (const auto &words : {Split(level.answers, ","), IdiomsLike(db, level.answer)})
            for (const std::string &word : words)
                if (CanSpell(level, word))
                    problems.push_back(Format("XiehouyuLevel {0}: the options also spell {1}", level.lv, word));
    return problems;
}

const AddRowCheck sentences(CheckLevels<Sentence::SentenceLevel>), sayings(CheckLevels<Xiehouyu::XiehouyuLevel>),
    differences(CheckLevels<Difference::DifferenceLevel>), secondAnswers(CheckSecondAnswers);

}  // namespace

}  // namespace Orvane::Game::Lumbrell
