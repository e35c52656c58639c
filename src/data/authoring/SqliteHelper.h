// Grows idiom-chain levels out of the dictionary, for developers; it never runs while somebody plays.
//
// Every idiom of a chain hands its other end on to the next step, where one idiom begins with that character and
// another ends with it. The text that comes out has the form of the level files.
#pragma once

#include <deque>
#include <functional>
#include <set>
#include <string>
#include <vector>

#include "data/idioms/DefenceLevelIdiom.h"
#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

// How the idioms of an end of the dictionary's words hang together.
struct IdiomTest {
    int w1_num = 0, w1_num_4 = 0;
    std::string w1;
    int w4_num = 0, w4_num_1 = 0;
    std::string w4;
    FIELDS(w1_num, w1_num_4, w1, w4_num, w4_num_1, w4)
};
using IdiomLevel = IdiomTest;

// What a chain is to be like.
struct ChainPlan {
    // It ends with this step, or with the first one that is whole once there are so many rows.
    int lastStep = 8;
    size_t rowLimit = 500;
    // Only idioms that are at least this popular, that have an explanation, that the level does not have yet.
    int64_t leastFocus = 0;
    bool explained = false, noneTwice = false;
    // Only steps whose tray cannot turn one of their idioms into another of the dictionary, which would count as wrong.
    bool unambiguous = false;
    // How often an idiom is preferred that hands on what its step hands on already, so that chains stay narrow.
    float narrow = 0;
    // The only characters that idioms may hand on; none for all.
    std::set<std::string> links;
    // Idioms that other chains have used enough: taken only where nothing else fits.
    std::set<int> worn;
};

class SqliteHelper : public Component {
public:
    static inline ChainPlan plan;
    // Where finished texts go.
    static std::function<void(const std::string &)> output;

    // Starts the work.
    void FirstFrame() override;
    // Works on rows that wait, one at a time, for as long as the component lives.
    Routine CreateGameLevel();
    // Continues the oldest row, or ends the chain.
    static void Step();
    // Whether the tray of a step's two idioms turns one of them into another idiom of the dictionary.
    static bool IsAmbiguous(const Idiom &starting, const Idiom &ending);
    // How many idioms of the plan could still follow a character, on the side with fewer.
    static int Choices(int level_id, int group_id, std::string_view word);

    // One step after a character: an idiom that begins with it and one that ends with it. An index above 0 takes that
    // candidate, any other picks at random. The first step also lays the opening idiom. At a dead end the chain goes
    // out.
    static void SelectsText(int level_id, int group_id, std::string_view word, int index);
    // Like SelectsText, from fewer candidates, as statements for the table "LevelIdiom".
    static void SelectsSql(int level_id, int group_id, std::string_view word, int index);

    // Two chains of random idioms side by side, as statements.
    static std::string CreateTrainLevel(int lv, int maxGP);
    // The ids of idioms that stand twice in the dictionary.
    static std::string Select();
    // Counts for every idiom how many can follow it and go before it.
    static void SelectsSql();
    // Each of these writes one count for all idioms with a character at that end.
    static void update_w1_num(std::string_view ch, int n);
    static void update_w4_num(std::string_view ch, int n);
    static void update_w4_num_1(std::string_view ch, int n);
    static void update_w1_num_4(std::string_view ch, int n);
    // The idiom with a number.
    static std::optional<Idiom> SelectsIdiom(std::string_view id);

    // Rows that wait to be continued, and all rows of the chain so far.
    static inline std::deque<DefenceLevelIdiom> levels;
    static inline std::vector<DefenceLevelIdiom> levelIdioms;
};

}  // namespace Orvane::Game::Lumbrell
