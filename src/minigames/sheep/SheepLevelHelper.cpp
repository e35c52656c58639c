/*
 * Fetches pages of boards from the server and uploads single ones. GetLevels stores what it
 * receives in the level table, while the deck variant asks for the same page and passes the reply
 * on.
 */
#include "minigames/sheep/SheepLevelHelper.h"

namespace Orvane::Game::Lumbrell::DidodIv {

using namespace Puzzles;

void SheepLevelHelper::GetLevels(int page, int per_page, Answered<SheepLevelHelper> callback) {
    // Holds its own copy of the callback, which may be empty.
    const auto store = [callback](const ServerAnswer<SheepLevelHelper> &answer) {
        // Merged first, so that the callback already finds the new levels in the table.
        if (answer.IsAccepted()) SheepLevel::Add(answer.reply.levels);
        // The pointer leads into the answer; copy what is needed later.
        if (callback) callback(answer.IsAccepted() ? &answer.reply : nullptr);
    };
    CallServer<SheepLevelHelper>(SheepLevelsApi, PageFields(page, per_page), store, Post);
}

void SheepLevelHelper::SubmitSheepEditorData(const std::string &deckData, int lv, Accepted<SheepLevel> callback) {
    Call(SheepUploadApi, {{"lv", std::to_string(lv)}, {"place_datas", deckData}}, std::move(callback));
}

void DeckData::GetSheepLevelData(int page, int per_page, Accepted<DeckModel> callback) {
    Call(SheepLevelsApi, PageFields(page, per_page), std::move(callback));
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
