// The sentences on the server.
#pragma once

#include "minigames/frame/PuzzleCalls.h"
#include "minigames/sentence/SentenceLevel.h"

namespace Orvane::Game::Lumbrell::Sentence {

// A page of the server's list.
class SentenceLevelHelper : public BaseModel {
public:
    std::vector<SentenceLevel> lists;

    MORE_FIELDS(BaseModel, lists)

    // Downloads a page and merges it into the table. After a refusal the callback gets the reply with its error.
    static void GetLevels(int page, int per_page, Puzzles::Answered<SentenceLevelHelper> callback = {});
    // Tells the server how a level ended.
    static void SentenceUsersLevelsReport(int is_pass, int lv, int ads, Puzzles::Accepted<SentenceLevel> callback = {});
};

}  // namespace Orvane::Game::Lumbrell::Sentence
