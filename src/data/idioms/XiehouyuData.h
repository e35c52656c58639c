// The two-part sayings: a riddle, and the answer that everybody knows.
#pragma once

#include <vector>

#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

class XiehouyuData : public BaseModel {
public:
    int xiehouyu_data_id = 0;
    // The answer that is asked for; `answers` has all that are accepted, when there are several.
    std::string answer, riddle, answers;
    // Idioms and words near the answer, from whose characters the wrong options come.
    std::string idiom_refers, ci_refers;

    MORE_FIELDS(BaseModel, xiehouyu_data_id, answer, riddle, answers, idiom_refers, ci_refers)
    KEY(xiehouyu_data_id)

    // Of several answers, separated by "；", the first one is asked for.
    static void Insert(XiehouyuData row);
    // Every saying, by key.
    static std::vector<XiehouyuData> GetXiehouyuDatas();
    // Writes the row.
    static void Update(const XiehouyuData &row);
    static void Init() {}
    static bool IsFinished() { return false; }
    // Empties the purses of all levels.
    static void Restart();
    // Saves the level that is being played.
    static void UpdateStatus(bool isSuccess, int item_num);
};

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
