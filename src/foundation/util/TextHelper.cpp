/*
 * Filters and extends word lists in the working folder, and draws a random cloud of small
 * diamonds. The list tools read a whole file, work on its lines and write the result in one go;
 * when the source can't be read they write nothing. LoadQuestions takes its picture names from
 * GetFiles.
 */
#include "foundation/util/TextHelper.h"

#include <algorithm>
#include <filesystem>

#include "engine/format.h"
#include "engine/resources.h"
#include "engine/time.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(TextHelper);
COMPONENT(Run);

void TextHelper::FirstFrame() {
    const std::string file = Utils::WorkingFile("txt_path1.txt");
    const auto text = Resources::ReadFile(file);
    if (!text) return;
    const std::vector<std::string> lines = Utils::SeparateLines(*text);
    std::string idioms;
    // The first two lines are never taken as words.
    for (size_t i = 2; i < lines.size(); ++i) {
        // Both marks become "#", so one split gives what stands before whichever comes first.
        const std::string parts = Replace(Replace(lines[i], "拼音", "#"), "释义", "#");
        const std::string word = Trimmed(Split(parts, "#")[0]);
        // Counts characters, not bytes: four Chinese characters take twelve bytes in UTF-8.
        if (Utf8::Length(word) == 4) idioms += word + "\n";
    }
    Resources::WriteFile(file, idioms);
}

std::vector<std::string> TextHelper::GetFiles() {
    std::vector<std::string> names;
    const std::filesystem::path folder = Utils::WorkingFile("questions");
    if (!std::filesystem::is_directory(folder)) return names;
    for (const auto &entry : std::filesystem::directory_iterator(folder))
        names.push_back(entry.path().filename().string());
    // A folder is listed in no fixed order; sorting gives each question the same picture on every
    // run.
    std::sort(names.begin(), names.end());
    return names;
}

void TextHelper::LoadQuestions() {
    const auto text = Resources::ReadFile(Utils::WorkingFile("questions.txt"));
    if (!text) return;
    const std::vector<std::string> files = GetFiles();
    std::vector<std::string> lines = Utils::SeparateLines(*text);
    size_t next = 0;
    // Names are handed out in order; once they run out, further lines stay as they are.
    for (std::string &line : lines)
        if (Trimmed(Split(line, ",")[0]) == "3" && next < files.size()) line += "," + files[next++];
    Resources::WriteFile(Utils::WorkingFile("txt_questions33.txt"), Join(lines, "\n"));
}

void Run::FirstFrame() {
    constexpr float Spread = 2, Size = 0.02f;
    const Ref<Mesh> mesh = object->Add<Mesh>();
    for (int i = 0; i < 20; ++i) {
        // The root spreads the points evenly over the disc. Without it they would crowd in the
        // middle: a value of 0.25 gives radius 1 of 2, which encloses a quarter of the area.
        const Vec2 place = Turn({std::sqrt(Random::Value()) * Spread, 0}, Random::Range(0.f, 360.f));
        mesh->AddTriangle(place + Vec2{-Size, 0}, place + Vec2{Size, 0}, place + Vec2{0, Size}, Palette::Ink);
        mesh->AddTriangle(place + Vec2{Size, 0}, place + Vec2{-Size, 0}, place + Vec2{0, -Size}, Palette::Ink);
    }
}

std::string Run::GetTimeStamp() { return std::to_string(int64_t(WallClock::Now() * 1000)); }

}  // namespace Orvane::Game::Lumbrell
