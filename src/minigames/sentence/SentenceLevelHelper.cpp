#include "minigames/sentence/SentenceLevelHelper.h"

namespace Orvane::Game::Lumbrell::Sentence {

using namespace Puzzles;

void SentenceLevelHelper::GetLevels(int page, int per_page, Answered<SentenceLevelHelper> callback) {
    Ask<SentenceLevelHelper>(SentenceLevelsApi, PageFields(page, per_page),
                             [callback](const SentenceLevelHelper *reply) {
                                 if (reply && reply->error_code >= 0) SentenceLevel::Add(reply->lists);
                                 if (callback) callback(reply);
                             });
}

void SentenceLevelHelper::SentenceUsersLevelsReport(int is_pass, int lv, int ads, Accepted<SentenceLevel> callback) {
    Call(SentenceReportApi, ReportFields(is_pass, lv, ads), std::move(callback));
}

}  // namespace Orvane::Game::Lumbrell::Sentence
