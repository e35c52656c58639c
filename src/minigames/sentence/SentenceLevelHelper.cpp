/*
 * Fetches pages of sentences into the local table and reports to the server how levels ended.
 */
#include "minigames/sentence/SentenceLevelHelper.h"

namespace Orvane::Game::Lumbrell::Sentence {

using namespace Puzzles;

void SentenceLevelHelper::GetLevels(int page, int per_page, Answered<SentenceLevelHelper> callback) {
    const auto store = [callback](const ServerAnswer<SentenceLevelHelper> &answer) {
        // Merging comes before the callback, so the callback finds accepted rows in the table.
        if (answer.IsAccepted()) SentenceLevel::Add(answer.reply.lists);
        // An unreadable answer arrives as null, so a callback must test its pointer.
        if (callback) callback(answer.isReadable ? &answer.reply : nullptr);
    };
    CallServer<SentenceLevelHelper>(SentenceLevelsApi, PageFields(page, per_page), store, Post);
}

void SentenceLevelHelper::SentenceUsersLevelsReport(int is_pass, int lv, int ads, Accepted<SentenceLevel> callback) {
    Call(SentenceReportApi, ReportFields(is_pass, lv, ads), std::move(callback));
}

}  // namespace Orvane::Game::Lumbrell::Sentence
