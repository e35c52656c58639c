// The tile boards on the server.
#pragma once

#include "minigames/frame/PuzzleCalls.h"
#include "minigames/sheep/SheepLevel.h"

namespace Orvane::Game::Lumbrell::DidodIv {

// A page of the server's list.
class SheepLevelHelper : public BaseModel {
public:
    std::vector<SheepLevel> levels;

    MORE_FIELDS(BaseModel, levels)

    // Downloads a page and merges it into the table. After a refusal the callback gets nothing.
    static void GetLevels(int page, int per_page, Puzzles::Answered<SheepLevelHelper> callback = {});
    // Uploads a layout text as the board of a level.
    static void SubmitSheepEditorData(const std::string &deckData, int lv, Puzzles::Accepted<SheepLevel> callback = {});
};

// The same page as the deck variant reads it.
class DeckModel : public SheepLevelHelper {};

struct DeckData {
    // Downloads a page without storing it.
    static void GetSheepLevelData(int page, int per_page, Puzzles::Accepted<DeckModel> callback = {});
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
