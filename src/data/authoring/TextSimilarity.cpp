/*
 * Fills the tables of characters and alike pairs from files or from one another, and finds for
 * sayings the idioms whose wording is near the answer. The table steps loop over one source and
 * hand each row to the inserts and updates of WordTables, which decide what is stored. Some of
 * those rely on maps in memory that a reading call has to fill first. LoadIdioms scores through
 * FindSimilarity, which rests on GetEditDistance, and saves the list that Join shortens.
 */
#include "data/authoring/TextSimilarity.h"

#include <algorithm>
#include <numeric>
#include <stdexcept>

#include "data/DBController.h"
#include "data/authoring/WordTables.h"
#include "data/idioms/Idiom.h"
#include "data/idioms/XiehouyuData.h"
#include "engine/format.h"
#include "engine/json.h"
#include "engine/log.h"
#include "engine/parse.h"
#include "engine/resources.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::Xiehouyu::TextSimilarity {

// ---- Files

namespace {

// The rows of a JSON file among the working texts.
template <class Row> std::vector<Row> ReadRows(std::string_view file) {
    std::vector<Row> rows;
    const auto text = Resources::ReadFile(Utils::WorkingFile(file));
    // Parsing ends before a caller's loop inserts its first row, so a missing or malformed file
    // throws with nothing stored.
    if (!text || !Json::Read(*text, rows)) throw std::runtime_error(std::string(file) + " is missing or no JSON");
    return rows;
}

// Calls with the character and the number of each line; a number that is none ends the file with an error.
template <class Call> void ReadNumbers(std::string_view file, Call call) {
    const auto text = Resources::ReadFile(Utils::WorkingFile(file));
    if (!text) throw std::runtime_error(std::string(file) + " is missing");
    for (const std::string &line : Utils::SeparateLines(*text)) {
        const std::vector<std::string> parts = Split(line, " ");
        if (parts.size() < 2) continue;
        const auto number = ParseNumber<int>(parts[1]);
        // The lines above a bad one have already gone to the call by now.
        if (!number) throw std::runtime_error("no number in \"" + line + "\"");
        call(parts[0], *number, line);
    }
}

}  // namespace

void Read() {
    for (const XiehouyuData &row : ReadRows<XiehouyuData>("xiehouyu.json")) XiehouyuData::Insert(row);
}

void ReadWord() {
    for (const WordData &row : ReadRows<WordData>("word.json")) WordData::Insert(row);
}

void ReadWordNlp() {
    Log::Guard("the strokes of characters", [] {
        ReadNumbers("nlp/bihuashu_2w.txt", [](const std::string &word, int strokes, const std::string &line) {
            WordData::UpdateData(word, strokes, -1);
            Log::Info(line);
        });
    });
}

void ReadWordNlpStructure() {
    try {
        ReadNumbers("nlp/hanzijiegou_2w.txt", [](const std::string &word, int structure, const std::string &) {
            WordData::UpdateData(word, -1, structure);
        });
    } catch (const std::exception &error) { Log::Info(Format("  ex.Message : {0} ", error.what())); }
}

// ---- Tables

void UpdateWordData() {
    // Unlike UpdateStrokes, this also makes rows for characters that WordData lacks.
    for (const bi &row : bi::Getbis()) WordData::UpdateData(row.c0, row.c1, -1);
}
void UpdateStrokes() {
    for (const bi &row : bi::Getbis()) WordData::UpdateStrokes(row.c0, row.c1);
}
void UpdateStructure() {
    for (const big &row : big::Getbigs()) WordData::UpdateStructure(row.c0, row.c1);
}
void UpdateNewData() {
    for (const WordData &row : WordData::GetWordDatas()) WordData2::Insert(row);
}
void UpdateNewSimilarData() {
    for (const WordSimilarData &row : WordSimilarData::GetDatas()) WordSimilarDataNew::Insert(row);
}
void UpdateNewSimilarData2() {
    // Called for its side effect: it remembers the stored pairs, so that Insert leaves out those
    // of b2 that are already there.
    WordSimilarDataNew::GetDatas();
    for (const b2 &row : b2::GetDatas()) WordSimilarDataNew::Insert(row);
}
void AddWordDataSimilar() {
    // Fills the strokes that WordDataSimilar::Insert looks up for pairs without their own.
    WordData::GetWordDatas();
    for (const WordSimilar2 &row : WordSimilar2::GetDatas()) WordDataSimilar::Insert(row);
}
void UpdateNewSimilarStrokes() {
    for (const WordData &row : WordData::GetWordDatas()) WordSimilarDataNew::UpdateStrokes(row.word, row.strokes);
}

// ---- Sayings and idioms

void LoadIdioms() {
    // An eight-character answer that shares one character, in the same place, with a
    // four-character idiom scores 1 / 8 = 0.125 and is kept; a nine-character one scores about
    // 0.111 and is not.
    constexpr double Near = 0.12f;
    const std::vector<BaseIdiom> idioms = DBController::DB().List<BaseIdiom>(
        "SELECT id, word FROM idioms WHERE focus >= ? ORDER BY id", Idiom::Presentable);
    for (XiehouyuData &saying : XiehouyuData::GetXiehouyuDatas()) {
        std::vector<XiehouyuRecord> kept;
        for (const BaseIdiom &idiom : idioms) {
            if (idiom.word == saying.answer) continue;
            const double similarity = FindSimilarity(saying.answer, idiom.word);
            if (similarity > Near) kept.push_back({idiom.word, similarity});
        }
        // A saying without near idioms is not written, so its earlier idiom_refers stays.
        if (kept.empty()) continue;
        saying.idiom_refers = Join(std::move(kept));
        XiehouyuData::Update(saying);
    }
}

void Main() {
    constexpr std::string_view idiom = "高谈阔论", four = "高谈阔论高谈阔论高谈阔论高谈阔论";
    // Four characters need twelve insertions to become sixteen, so the similarity is (16 - 12) /
    // 16 = 0.25.
    Log::Info(NumberText(FindSimilarity(idiom, four)));
}

double FindSimilarity(std::string_view x, std::string_view y) {
    // A default string_view has no data pointer and throws. Two empty texts that have one count as
    // equal, which also avoids dividing by 0.
    if (!x.data() || !y.data()) throw std::invalid_argument("Strings must not be null");
    const int length = std::max(Utf8::Length(x), Utf8::Length(y));
    return length == 0 ? 1 : double(length - GetEditDistance(x, y)) / length;
}

int GetEditDistance(std::string_view x, std::string_view y) {
    const std::u32string a = Utf8::ToPoints(x), b = Utf8::ToPoints(y);
    // The distances from the beginning of a, as long as it is by now, to every beginning of b.
    std::vector<int> distances(b.size() + 1);
    std::iota(distances.begin(), distances.end(), 0);
    for (size_t i = 0; i < a.size(); ++i) {
        // One row is enough, because diagonal keeps the previous round's value from one place to
        // the left before it is overwritten. For "ab" against "b" the row goes from 0 1 to 1 1 and
        // then to 2 1, so the distance is 1.
        int diagonal = std::exchange(distances[0], int(i) + 1);
        for (size_t k = 0; k < b.size(); ++k) {
            const int changed = diagonal + (a[i] != b[k]);
            diagonal = distances[k + 1];
            // The cheapest of keeping or changing a[i], deleting it, and inserting b[k]; diagonal
            // already holds the old value of this place.
            distances[k + 1] = std::min({changed, diagonal + 1, distances[k] + 1});
        }
    }
    return distances.back();
}

std::string Join(std::vector<XiehouyuRecord> kept) {
    if (kept.size() > 10)
        std::stable_sort(kept.begin(), kept.end(),
                         [](const XiehouyuRecord &a, const XiehouyuRecord &b) { return a.similarity < b.similarity; });
    std::vector<std::string> words;
    for (size_t i = 0; i < std::min<size_t>(kept.size(), 8); ++i) words.push_back(kept[i].answer);
    return ::Join(words, ",");
}

}  // namespace Orvane::Game::Lumbrell::Xiehouyu::TextSimilarity
