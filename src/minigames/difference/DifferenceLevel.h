// A grid of one character, among which one that looks like it hides.
#pragma once

#include "minigames/difference/DifferenceUser.h"
#include "minigames/frame/LevelRecord.h"

namespace Orvane::Game::Lumbrell::Difference {

ENUM(DifferenceType, Empty = 0, Normal = 1, TwoSame = 1)
// The characters stand upright, are tilted, or keep turning.
ENUM(DifferenceActionType, Empty = 0, Normal = 1, RotationOffset = 2, Rotate = 3)

class DifferenceLevel : public Puzzles::LevelRecord<DifferenceLevel, DifferenceUser> {
public:
    static constexpr std::string_view Table = "DifferenceLevel";

    int difference_level_id = 0;
    DifferenceType type{};
    DifferenceActionType action_type{};
    int rows = 0, cols = 0;
    // The common text, the odd one, and the solution as the result dialog shows it.
    std::string word1, word2, word3;
    std::string hint;

    MORE_FIELDS(LevelRecord, difference_level_id, type, action_type, rows, cols, word1, word2, word3, hint)
    KEY(difference_level_id)

    // ---- The server knows these levels as sentences; nothing of its replies is stored
    using LevelRecord::GetLevels;
    static void GetLevels(int page, int per_page, Puzzles::Accepted<DifferenceUser> callback = {}) {
        Puzzles::Call(Puzzles::SentenceLevelsApi, Puzzles::PageFields(page, per_page), std::move(callback));
    }
    static void LevelsReport(int is_pass, int lv, int ads, Puzzles::Accepted<DifferenceLevel> callback = {}) {
        Puzzles::Call(Puzzles::SentenceReportApi, Puzzles::ReportFields(is_pass, lv, ads), std::move(callback));
    }
};

}  // namespace Orvane::Game::Lumbrell::Difference
