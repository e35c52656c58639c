// A row of a level's idiom chain: an idiom that can follow at a step, and what it brings.
#pragma once

#include <map>
#include <optional>
#include <vector>

#include "data/idioms/Idiom.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

class DefenceLevelIdiom : public BaseModel {
public:
    int level_id = 0;
    std::string name;
    // The step: 0 is the opening idiom.
    int group_id = 0;
    int idiom_id = 0;
    std::string word, available;
    // The character that the row attaches to, and the one at the idiom's other end, to which the next step attaches.
    std::string dragon, dragon_next;
    BlockPropType prop_type{};
    std::string prop_text;
    // 1 when the idiom begins with `dragon`, 4 when it ends with it.
    int type = 0;
    std::map<BlockPropType, int> items;
    int status = 0;

    MORE_FIELDS(BaseModel, level_id, name, group_id, idiom_id, word, available, dragon, dragon_next, prop_type,
                prop_text, type, items, status)
    MORE_NOT_STORED(BaseModel, items)

    // The opening row of a level, and the idioms that can follow at a step after a character.
    static std::optional<DefenceLevelIdiom> GetLevelFirst(int level);
    static std::vector<Idiom> SelectIdioms(int level_id, int group_id, std::string_view dragon);
    // The opening idiom of the endless challenge: any that is known.
    static std::optional<DefenceLevelIdiom> GetChallgeFirst();
    // Of any level, from the table.
    static std::vector<Idiom> GetIdioms(int index, std::string_view dragon);
    // Shows developers the words of a step on the board.
    static std::vector<Idiom> SelectsSql(int index, std::string_view word = "", bool refresh = false);

    // Rows come from the level files; otherwise from the table "LevelIdiom".
    static inline bool isTextData = true;
    // The rows of the level that was read last.
    static inline std::vector<DefenceLevelIdiom> _pre_levelIdioms;
};

}  // namespace Orvane::Game::Lumbrell
