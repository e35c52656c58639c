// Tables that developers fill to find characters that look alike. No mode reads them.
#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell {

// A character: how many strokes it has, how it is built, how it is read.
struct WordRow {
    int word_id = 0;
    std::string word, oldword;
    int strokes = 0, structure = 0;
    std::string pinyin, radicals;
    FIELDS(word_id, word, oldword, strokes, structure, pinyin, radicals)
    KEY(word_id)
};

struct WordData : WordRow {
    // By strokes; remembers the strokes of each character.
    static std::vector<WordData> GetWordDatas();
    // 0 for characters that are not remembered.
    static int GetStrokes(std::string_view word);
    // Stores a row.
    static void Insert(WordData row);
    // Finds or makes a character's row; numbers that are not above 0 leave theirs alone.
    static std::optional<WordData> UpdateData(std::string_view word, int strokes, int structure);
    // Sets a character's strokes.
    static void UpdateStrokes(std::string_view word, int strokes);
    // Sets its structure.
    static void UpdateStructure(std::string_view word, int structure);

    static inline std::map<std::string, int, std::less<>> dicWords;
};

// Like WordData, with each character once.
struct WordData2 : WordRow {
    // Stores a character unless this run has stored it.
    static void Insert(const WordData &row);
    static inline std::map<std::string, int> dicWords;
};

namespace Xiehouyu {

// Characters with their strokes, and with their structure.
struct bi {
    int row_id = 0;
    std::string c0;
    int c1 = 0;
    FIELDS(row_id, c0, c1)
    KEY(row_id)
    // Every row.
    static std::vector<bi> Getbis();
};
struct big {
    int row_id = 0;
    std::string c0;
    int c1 = 0;
    FIELDS(row_id, c0, c1)
    KEY(row_id)
    // Every row.
    static std::vector<big> Getbigs();
};

// Two characters that look alike, with their strokes and how alike they are.
struct WordPair {
    std::string word, word2, pinyin, radicals;
    int strokes1 = 0, strokes2 = 0;
    float rate1 = 0, rate2 = 0;
    // Both characters, by which a pair is known.
    std::string Key() const { return word + word2; }
    FIELDS(word, word2, pinyin, radicals, strokes1, strokes2, rate1, rate2)
};

struct WordSimilar2 : WordPair {
    int row_id = 0;
    MORE_FIELDS(WordPair, row_id)
    KEY(row_id)

    // Every row.
    static std::vector<WordSimilar2> GetDatas();
    // Stores a row.
    static void Insert(WordSimilar2 row);
};

struct b2 : WordPair {
    int row_id = 0;
    MORE_FIELDS(WordPair, row_id)
    KEY(row_id)

    // Every row.
    static std::vector<b2> GetDatas();
    // Stores a character among the characters.
    static void Insert(const WordData &row) { WordData::Insert(row); }
};

struct WordDataSimilar : WordPair {
    int word_similar_id = 0;
    MORE_FIELDS(WordPair, word_similar_id)
    KEY(word_similar_id)

    // From the table "WordSimilar".
    static std::vector<WordDataSimilar> GetDatas();
    // Each pair once; missing strokes come from the characters' own.
    static void Insert(const WordSimilar2 &pair);
    // Stores a row as it is.
    static void Insert(WordDataSimilar row);

    // The pairs of this run, and how many were offered.
    static inline std::map<std::string, int> dicWords;
    static inline int num = 0;
};

struct WordSimilarData {
    int word_similar_id = 0;
    std::string word, two_word, pinyin, radicals;
    float similar1 = 0, similar2 = 0;
    int strokes = 0;
    FIELDS(word_similar_id, word, two_word, pinyin, radicals, similar1, similar2, strokes)
    KEY(word_similar_id)

    // Every row, by strokes.
    static std::vector<WordSimilarData> GetDatas();
    // Stores a character among the characters.
    static void Insert(const WordData &row) { WordData::Insert(row); }
};

// All pairs together.
struct WordSimilarDataNew : WordPair {
    int word_similar_id = 0;
    int strokes = 0;
    MORE_FIELDS(WordPair, word_similar_id, strokes)
    KEY(word_similar_id)

    // Remembers the pairs that are there.
    static std::vector<WordSimilarDataNew> GetDatas();
    // Each of these two stores a pair that is not there yet.
    static void Insert(const WordSimilarData &pair);
    static void Insert(const b2 &pair);
    // Sets the strokes of all pairs that begin with a character.
    static void UpdateStrokes(std::string_view word, int strokes);

    // The pairs that are there, and how many were left out for it.
    static inline std::map<std::string, int> dicWords;
    static inline int num = 0;
};

}  // namespace Xiehouyu

}  // namespace Orvane::Game::Lumbrell
