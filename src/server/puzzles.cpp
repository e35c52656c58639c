// The puzzles: the lists of tile boards and sentences, boards from the editor, and how far a player has come.
#include "minigames/sentence/SentenceLevelHelper.h"
#include "minigames/sheep/SheepLevelHelper.h"
#include "server/endpoint.h"

namespace Orvane::Game::Lumbrell {

namespace {

using DidodIv::SheepLevel;
using Sentence::SentenceLevel;
using Sentence::SentenceUser;

constexpr int MostLevels = 9999, LargestPage = 1000;

// A board from the editor, which takes the place of the shipped one.
struct ServerSheepLevel {
    int lv = 0;
    std::string place_datas;
    FIELDS(lv, place_datas)
    GIVEN_KEY(lv)
};
RECORD(ServerSheepLevel);

// How a player's try at a sentence has ended.
struct ServerSentenceReport {
    int id = 0, user_id = 0, lv = 0, is_pass = 0, ads = 0, created_at = 0;
    FIELDS(id, user_id, lv, is_pass, ads, created_at)
    KEY(id)
};
RECORD(ServerSentenceReport);

// The page of a list that a call asks for, counted from 1.
template <class Level> std::vector<Level> PageOf(const Call &call, const std::vector<Level> &levels) {
    const int size = call.Int("per_page", 1, LargestPage), count = int(levels.size());
    const int first = std::min((call.Int("page", 1, MostLevels) - 1) * size, count);
    return {levels.begin() + first, levels.begin() + std::min(first + size, count)};
}

// The shipped boards and those of the editor, by their numbers.
std::map<int, SheepLevel> SheepLevels(Call &call) {
    std::map<int, SheepLevel> levels;
    for (const SheepLevel &level : call.Shipped().List<SheepLevel>("SELECT * FROM SheepLevel"))
        levels[level.lv] = level;
    for (const ServerSheepLevel &upload : call.db.All<ServerSheepLevel>()) {
        levels[upload.lv].lv = upload.lv;
        levels[upload.lv].place_datas = upload.place_datas;
    }
    return levels;
}

// A page of the tile boards.
DidodIv::SheepLevelHelper ListSheepLevels(Call &call) {
    std::vector<SheepLevel> levels;
    for (const auto &[lv, level] : SheepLevels(call)) levels.push_back(level);
    DidodIv::SheepLevelHelper reply;
    reply.levels = PageOf(call, levels);
    return reply;
}
const AddEndpoint listSheepLevels(Puzzles::SheepLevelsApi, "page per_page", ListSheepLevels);

// Keeps a board of the editor, and answers with the level that it has become.
SheepLevel TakeSheepLevel(Call &call) {
    ServerSheepLevel upload{call.Int("lv", 1, MostLevels), call.Text("place_datas")};
    if (upload.place_datas.empty()) RefuseField("place_datas");
    if (!call.db.Update(upload)) call.db.Insert(upload);
    return SheepLevels(call).at(upload.lv);
}
const AddEndpoint takeSheepLevel(Puzzles::SheepUploadApi, "lv place_datas", TakeSheepLevel);

// A page of the sentences.
Sentence::SentenceLevelHelper ListSentences(Call &call) {
    Sentence::SentenceLevelHelper reply;
    reply.lists = PageOf(call, call.Shipped().List<SentenceLevel>("SELECT * FROM SentenceLevel ORDER BY lv"));
    return reply;
}
const AddEndpoint listSentences(Puzzles::SentenceLevelsApi, "page per_page", ListSentences);

// Notes how a level has ended, and answers with the player's counts for it.
SentenceLevel TakeSentenceReport(Call &call) {
    const int lv = call.Int("lv", 1, MostLevels);
    ServerSentenceReport report{0, call.user.id, lv, call.Int("is_pass", 0, 1), call.Int("ads", 0), call.Now()};
    call.db.Insert(report);
    return *call.db.First<SentenceLevel>(
        "SELECT lv, count(*) AS play, sum(is_pass) AS successed, "
        "sum(1 - is_pass) AS failed FROM ServerSentenceReport WHERE user_id = ? AND lv = ?",
        call.user.id, lv);
}
const AddEndpoint takeSentenceReport(Puzzles::SentenceReportApi, "is_pass lv ads", TakeSentenceReport);

// The player as the reports show him: on the level after the highest that he has passed.
SentenceUser GetSentenceUser(Call &call) {
    SentenceUser user;
    user.id = call.user.id;
    user.play = int(call.db.Int("SELECT count(*) FROM ServerSentenceReport WHERE user_id = ?", user.id));
    user.lv = int(call.db.Int("SELECT max(lv) FROM ServerSentenceReport WHERE user_id = ? AND is_pass", user.id)) + 1;
    user.best_lv = user.lv;
    return user;
}
const AddEndpoint getSentenceUser(Puzzles::SentenceUserApi, "", GetSentenceUser);

}  // namespace

}  // namespace Orvane::Game::Lumbrell
