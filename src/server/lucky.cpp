// The slot machine: the player's row, the levels with their lines, finished runs, and assets.
#include "engine/format.h"
#include "engine/resources.h"
#include "lucky/records/LevelText.h"
#include "lucky/records/LuckyAssetHelper.h"
#include "lucky/records/LuckyLevel.h"
#include "lucky/records/LuckyUser.h"
#include "server/endpoint.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

constexpr int LastLevel = 9999, LongestName = 40;

// One finished run.
struct ServerLuckyRun {
    int id = 0, user_id = 0;
    ThemeType theme_type{};
    int lv = 0, best_spin = 0, copper = 0, status = 0;
    FIELDS(id, user_id, theme_type, lv, best_spin, copper, status)
    KEY(id)
};
RECORD(ServerLuckyRun);

// How far an asset of a player has grown.
struct ServerLuckyAsset {
    int id = 0, user_id = 0, lk_asset_id = 0, num = 0, mat_num = 0;
    FIELDS(id, user_id, lk_asset_id, num, mat_num)
    KEY(id)
};
RECORD(ServerLuckyAsset);

// A name that a developer has entered for the money theme.
struct ServerLuckyName {
    int id = 0;
    std::string name;
    FIELDS(id, name)
    KEY(id)
};
RECORD(ServerLuckyName);

// The theme of a call; "modern" is another name of the classical one.
ThemeType ThemeOf(const Call &call) {
    const std::string code = call.Text("theme_code");
    if (code != "wudalang" && code != "modern" && code != "money") RefuseField("theme_code");
    return code == "money" ? ThemeType::Money : ThemeType::WuDaLang;
}

// A beginner's row with the totals of the runs that were reported. The device knows best how far the player has come.
LuckyUser GetUser(Call &call) {
    LuckyUser user = LuckyUser::Beginner();
    user.id = call.user.id;
    user.theme_type = ThemeOf(call);
    user.created_at = call.user.created_at;
    const std::string runs = " FROM ServerLuckyRun WHERE user_id = ? AND theme_type = ?";
    user.play = int(call.db.Int("SELECT count(*)" + runs, user.id, user.theme_type));
    user.copper = ToInt(call.db.Double("SELECT total(copper)" + runs, user.id, user.theme_type));
    return user;
}
const AddEndpoint getUser("lucky_levels/get_lucky_user", "theme_code", GetUser);

// The levels of a theme, without their lines.
LuckyLevels GetLevels(Call &call) {
    LuckyLevels levels;
    levels.lists = call.Shipped().List<LuckyLevel>(
        "SELECT *, lk_level_id AS id FROM LuckyLevelPlan WHERE theme_type = ? ORDER BY lv", ThemeOf(call));
    return levels;
}
const AddEndpoint getLevels("lucky_levels/get_lucky_levels", "theme_code", GetLevels);

// A line of a level as an entry: its name, and all its other settings as the tail of its text.
LuckyLevelData EntryOf(int lv, const std::string &line) {
    const size_t start = line.find('=') + 1;
    const size_t tail = std::min(line.find('#'), line.size());
    LuckyLevelData entry;
    entry.lv = lv;
    entry.name = line.substr(start, tail - start);
    if (tail < line.size()) entry.info = "#info=" + line.substr(tail);
    return entry;
}

// One level with its lines.
LuckyLevel GetLevel(Call &call) {
    const int lv = call.Int("lv", 1, LastLevel);
    std::vector<LuckyLevel> levels = GetLevels(call).lists;
    const auto level = std::ranges::find(levels, lv, &LuckyLevel::lv);
    Require(level != levels.end(), "没有这个关卡！");
    for (const std::string &line : Split(Resources::Text(LevelText::Path(level->lk_level_id)).value_or(""), "\n"))
        if (!line.empty()) level->lucky_level_datas.push_back(EntryOf(lv, line));
    return *level;
}
const AddEndpoint getLevel("lucky_levels/get_lucky_level_by_lv", "lv theme_code", GetLevel);

// Keeps a finished run.
BaseModel RecordRun(Call &call) {
    ServerLuckyRun run{0,
                       call.user.id,
                       ThemeOf(call),
                       call.Int("lv", 1, LastLevel),
                       call.Int("best_spin", 0),
                       call.Int("copper"),
                       call.Int("status", LuckyLevel::Locked, LuckyLevel::PassedWithTargets)};
    call.db.Insert(run);
    return {};
}
const AddEndpoint recordRun("lucky_levels/record_lucky_user_levels", "lv best_spin copper status theme_code",
                            RecordRun);

// Keeps a name, once.
BaseModel AddName(Call &call) {
    ServerLuckyName row{0, call.Text("name")};
    if (row.name.empty() || Utf8::Length(row.name) > LongestName) RefuseField("name");
    if (!call.db.Int("SELECT 1 FROM ServerLuckyName WHERE name = ?", row.name)) call.db.Insert(row);
    return {};
}
const AddEndpoint addName("lucky_levels/add_data", "name lv theme_code", AddName);

// What the server knows of one of the caller's assets.
ServerLuckyAsset StoredAsset(Call &call, int assetId) {
    return call.db
        .First<ServerLuckyAsset>("SELECT * FROM ServerLuckyAsset WHERE user_id = ? AND lk_asset_id = ?", call.user.id,
                                 assetId)
        .value_or(ServerLuckyAsset{0, call.user.id, assetId});
}

// All assets, as far as their growth was reported.
LuckyAssetHelper GetAssets(Call &call) {
    LuckyAssetHelper reply;
    reply.lists = call.Shipped().List<LuckyAsset>("SELECT * FROM LuckyAsset ORDER BY lk_asset_id");
    for (LuckyAsset &asset : reply.lists) {
        const ServerLuckyAsset stored = StoredAsset(call, asset.lk_asset_id);
        asset.num = stored.num;
        asset.mat_num = stored.mat_num;
    }
    return reply;
}
const AddEndpoint getAssets("lucky_assets/get", "theme_code", GetAssets);

// Keeps an asset's growth; reports may overtake each other, so the larger counts stay.
BaseModel StoreAsset(Call &call) {
    const int assetId = int(call.Shipped().Int("SELECT lk_asset_id FROM LuckyAsset WHERE type = ?", call.Int("type")));
    if (assetId == 0) RefuseField("type");
    ServerLuckyAsset stored = StoredAsset(call, assetId);
    stored.num = std::max(stored.num, call.Int("num", 0));
    stored.mat_num = std::max(stored.mat_num, call.Int("mat_num", 0));
    if (!call.db.Update(stored)) call.db.Insert(stored);
    return {};
}
const AddEndpoint storeAsset("lucky_assets/store", "type name num mat_num", StoreAsset);

}  // namespace

}  // namespace Orvane::Game::Lumbrell::Lucky
