#include "minigames/sheep/SheepLevelHelper.h"

namespace Orvane::Game::Lumbrell::DidodIv {

using namespace Puzzles;

void SheepLevelHelper::GetLevels(int page, int per_page, Answered<SheepLevelHelper> callback) {
    Ask<SheepLevelHelper>(SheepLevelsApi, PageFields(page, per_page), [callback](const SheepLevelHelper *reply) {
        const bool accepted = reply && reply->error_code >= 0;
        if (accepted) SheepLevel::Add(reply->levels);
        if (callback) callback(accepted ? reply : nullptr);
    });
}

void SheepLevelHelper::SubmitSheepEditorData(const std::string &deckData, int lv, Accepted<SheepLevel> callback) {
    Call(SheepUploadApi, {{"lv", std::to_string(lv)}, {"place_datas", deckData}}, std::move(callback));
}

void DeckData::GetSheepLevelData(int page, int per_page, Accepted<DeckModel> callback) {
    Call(SheepLevelsApi, PageFields(page, per_page), std::move(callback));
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
