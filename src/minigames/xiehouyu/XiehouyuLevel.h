// A two-part saying, with the characters that are offered for its answer.
#pragma once

#include "minigames/frame/LevelRecord.h"
#include "minigames/xiehouyu/XiehouyuUser.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

ENUM(XiehouyuType, Empty = 0, Crossword = 1, Option = 2)

// Its `status` is 1 once it was solved.
class XiehouyuLevel : public Puzzles::LevelRecord<XiehouyuLevel, XiehouyuUser> {
public:
    static constexpr std::string_view Table = "XiehouyuLevel";
    // How many characters are offered, and so the longest answer.
    static constexpr int OptionCount = 10;

    int xiehouyu_level_id = 0;
    XiehouyuType type{};
    std::string riddle, answer;
    // The characters from which the wrong options are drawn.
    std::string idiom_refers;
    // Other wordings that people give, between commas. They are not accepted, so the options must not spell them.
    std::string answers;
    std::string ci_refers, info;
    // The offered characters; no column.
    std::vector<std::string> refers;

    MORE_FIELDS(LevelRecord, xiehouyu_level_id, type, riddle, answer, idiom_refers, answers, ci_refers, info)
    KEY(xiehouyu_level_id)

    // Draws the offered characters, once: those of the answer in their order, and wrong ones before random ones of
    // them.
    void Prepare();
    // Whether there is something to ask and something to find.
    bool IsPlayable() const { return !riddle.empty() && !answer.empty(); }

    // ---- The server knows these levels as sentences; nothing of its replies is stored
    using LevelRecord::GetLevels;
    static void GetLevels(int page, int per_page, Puzzles::Accepted<XiehouyuUser> callback = {}) {
        Puzzles::Call(Puzzles::SentenceLevelsApi, Puzzles::PageFields(page, per_page), std::move(callback));
    }
    static void Report(int is_pass, int lv, int ads, Puzzles::Accepted<XiehouyuLevel> callback = {}) {
        Puzzles::Call(Puzzles::SentenceReportApi, Puzzles::ReportFields(is_pass, lv, ads), std::move(callback));
    }
};

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
