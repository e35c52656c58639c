/*
 * Reads and writes the authoring tables, and keeps doubles out by maps in memory instead of asking
 * the database. Reading WordData or WordSimilarDataNew fills their maps, which inserts then
 * consult, so the reading has to come first where an insert depends on stored rows. The maps are
 * static and last as long as the program; nothing here empties them.
 */
#include "data/authoring/WordTables.h"

#include "data/DBController.h"
#include "engine/log.h"

namespace Orvane::Game::Lumbrell {

RECORD(WordData);
RECORD(WordData2);

namespace {

// The game's database.
Database &DB() { return DBController::DB(); }

}  // namespace

std::vector<WordData> WordData::GetWordDatas() {
    std::vector<WordData> rows = DB().List<WordData>("SELECT * FROM WordData ORDER BY strokes ASC");
    // emplace keeps the first entry, so of a character with rows of 5 and 7 strokes the 5 is
    // remembered. A later call does not refresh it either.
    for (const WordData &row : rows) dicWords.emplace(row.word, row.strokes);
    return rows;
}

int WordData::GetStrokes(std::string_view word) {
    const auto found = dicWords.find(word);
    return found == dicWords.end() ? 0 : found->second;
}

void WordData::Insert(WordData row) { DB().Insert(row); }

std::optional<WordData> WordData::UpdateData(std::string_view word, int strokes, int structure) {
    std::optional<WordData> row;
    Log::Guard("a character's row", [&] {
        row = DB().First<WordData>("SELECT * FROM WordData WHERE word = ?", word);
        const bool isNew = !row;
        // A new row starts from the defaults: UpdateData(word, 12, -1) for an unknown character
        // inserts strokes 12 and structure 0.
        if (isNew) row.emplace().word = word;
        if (strokes > 0) row->strokes = strokes;
        if (structure > 0) row->structure = structure;
        if (isNew) DB().Insert(*row);
        else DB().Update(*row);
    });
    return row;
}

void WordData::UpdateStrokes(std::string_view word, int strokes) {
    // Changes existing rows only; a character that the table lacks is not added.
    Log::Guard("a character's strokes",
               [&] { DB().Execute("UPDATE WordData SET strokes = ? WHERE word = ?", strokes, word); });
}

void WordData::UpdateStructure(std::string_view word, int structure) {
    Log::Guard("a character's structure",
               [&] { DB().Execute("UPDATE WordData SET structure = ? WHERE word = ?", structure, word); });
}

void WordData2::Insert(const WordData &row) {
    if (!dicWords.emplace(row.word, row.strokes).second) return;
    // Takes over the WordRow part, word_id included.
    WordData2 copy{row};
    DB().Insert(copy);
}

namespace Xiehouyu {

// Its rows come from elsewhere; WordDataSimilar reads them.
struct WordSimilar : WordDataSimilar {};

RECORD(bi);
RECORD(big);
RECORD(WordSimilar2);
RECORD(b2);
RECORD(WordDataSimilar);
RECORD(WordSimilar);
RECORD(WordSimilarData);
RECORD(WordSimilarDataNew);

std::vector<bi> bi::Getbis() { return DB().All<bi>(); }
std::vector<big> big::Getbigs() { return DB().All<big>(); }
std::vector<b2> b2::GetDatas() { return DB().All<b2>(); }

std::vector<WordSimilar2> WordSimilar2::GetDatas() { return DB().All<WordSimilar2>(); }
void WordSimilar2::Insert(WordSimilar2 row) { DB().Insert(row); }

std::vector<WordDataSimilar> WordDataSimilar::GetDatas() {
    return DB().List<WordDataSimilar>("SELECT * FROM WordSimilar");
}

void WordDataSimilar::Insert(const WordSimilar2 &pair) {
    ++num;
    // The order within a pair counts, so AB and BA are two pairs. Offering AB twice brings num to
    // 2 but stores one row.
    if (!dicWords.emplace(pair.Key(), num).second) return;
    WordDataSimilar row;
    row.word = pair.word;
    row.word2 = pair.word2;
    // A number below 1 counts as missing. GetStrokes knows only what GetWordDatas has remembered
    // and otherwise gives 0.
    row.strokes1 = pair.strokes1 < 1 ? WordData::GetStrokes(pair.word) : pair.strokes1;
    row.strokes2 = pair.strokes2 < 1 ? WordData::GetStrokes(pair.word2) : pair.strokes2;
    row.rate1 = pair.rate1;
    row.rate2 = pair.rate2;
    Insert(row);
}

void WordDataSimilar::Insert(WordDataSimilar row) { DB().Insert(row); }

std::vector<WordSimilarData> WordSimilarData::GetDatas() {
    return DB().List<WordSimilarData>("SELECT * FROM WordSimilarData ORDER BY strokes");
}

std::vector<WordSimilarDataNew> WordSimilarDataNew::GetDatas() {
    std::vector<WordSimilarDataNew> rows = DB().All<WordSimilarDataNew>();
    for (const WordSimilarDataNew &row : rows) dicWords.emplace(row.Key(), row.word_similar_id);
    return rows;
}

namespace {

// Stores a pair that is not there yet, and counts one that is.
void InsertOnce(WordSimilarDataNew row) {
    // Only the key is tested, so 0 serves where GetDatas would enter the row's id.
    if (WordSimilarDataNew::dicWords.emplace(row.Key(), 0).second) DB().Insert(row);
    else ++WordSimilarDataNew::num;
}

}  // namespace

void WordSimilarDataNew::Insert(const WordSimilarData &pair) {
    WordSimilarDataNew row;
    row.word = pair.word;
    row.word2 = pair.two_word;
    row.rate1 = pair.similar1;
    row.rate2 = pair.similar2;
    InsertOnce(row);
}

void WordSimilarDataNew::Insert(const b2 &pair) {
    WordSimilarDataNew row;
    // Copies just the columns that both types share, so row_id stays behind and word_similar_id
    // keeps its 0.
    static_cast<WordPair &>(row) = pair;
    // Pairs from WordSimilarData come without these two as well.
    row.pinyin = row.radicals = "";
    InsertOnce(row);
}

void WordSimilarDataNew::UpdateStrokes(std::string_view word, int strokes) {
    // Sets the row's own strokes column; strokes1 and strokes2 stay as they are.
    Log::Guard("a pair's strokes",
               [&] { DB().Execute("UPDATE WordSimilarDataNew SET strokes = ? WHERE word = ?", strokes, word); });
}

}  // namespace Xiehouyu

}  // namespace Orvane::Game::Lumbrell
