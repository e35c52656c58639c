// Reads the files of the idiom-chain levels.
//
//     '马到成功',120,1,'马',1,prop=803&5=300
//
// is the idiom 120 at step 1. It begins with 马, to which it is linked, and brings an ability and 300 gold.
#pragma once

#include "data/idioms/DefenceLevelIdiom.h"
#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

class TextResourceHelper : public Component {
public:
    // The rows of a level in the order of its file; none when there is no file. A damaged line is an error.
    static std::vector<DefenceLevelIdiom> GetLevelTextDatas(int level_id);
    // The rows of a level from the text at a path.
    static std::vector<DefenceLevelIdiom> LoadTextData(int level, std::string_view text_fullname);
    // The path of one of the level's files, where they lie on disk as such.
    static std::optional<std::string> GetFiles(int levelid);
    // Alias of GetFiles.
    static std::optional<std::string> GetTextAssetFiles(int levelid) { return GetFiles(levelid); }
    // "_level/_group0/_level7/"
    static std::string Folder(int level_id);
};

}  // namespace Orvane::Game::Lumbrell
