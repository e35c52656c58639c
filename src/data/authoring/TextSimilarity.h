// The steps by which developers prepare the tables of alike characters and of the two-part sayings. Each runs on its
// own; files are read from the project's folder of working texts.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Orvane::Game::Lumbrell::Xiehouyu {

// An idiom that is near an answer.
struct XiehouyuRecord {
    std::string answer;
    double similarity = 0;
};

namespace TextSimilarity {

// ---- Files into tables: sayings, characters, strokes, structures.
void Read();
void ReadWord();
void ReadWordNlp();
void ReadWordNlpStructure();

// ---- From one table into another
void UpdateWordData();
void UpdateStrokes();
void UpdateStructure();
void UpdateNewData();
void UpdateNewSimilarData();
void UpdateNewSimilarData2();
void AddWordDataSimilar();
void UpdateNewSimilarStrokes();

// Finds the presentable idioms near every saying's answer.
void LoadIdioms();
// Logs an example.
void Main();

// From 0 to 1, by how many characters would have to change.
double FindSimilarity(std::string_view x, std::string_view y);
// The fewest insertions, deletions and changes that turn one text into the other.
int GetEditDistance(std::string_view x, std::string_view y);
// Up to eight words; of many the least similar ones.
std::string Join(std::vector<XiehouyuRecord> kept);

}  // namespace TextSimilarity

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
