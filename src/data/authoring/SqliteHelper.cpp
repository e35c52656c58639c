#include "data/authoring/SqliteHelper.h"

#include <algorithm>

#include "data/DBController.h"
#include "engine/format.h"
#include "engine/log.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(SqliteHelper);

std::function<void(const std::string &)> SqliteHelper::output = [](const std::string &text) { Log::Info(text); };

namespace {

using Rows = std::vector<DefenceLevelIdiom>;
constexpr int64_t OpeningFocus = 100'000'000;

// A row as a line of a level file.
std::string LevelLine(const DefenceLevelIdiom &row) {
    return Format("'{0}',{1},{2},'{3}',{4}\n ", row.word, row.idiom_id, row.group_id, row.dragon, row.type);
}

// A row as an SQL statement.
std::string LevelStatement(const DefenceLevelIdiom &row) {
    return Format(
        " INSERT INTO LevelIdiom ( level_id , word, idiom_id,group_id, dragon, type ) VALUES ({0},'{1}', {2},  {3}, "
        "'{4}', {5}); \n ",
        row.level_id, row.word, row.idiom_id, row.group_id, row.dragon, row.type);
}

// Puts the chain out in a form and forgets it.
void Finish(std::string (*form)(const DefenceLevelIdiom &)) {
    std::string text;
    for (const DefenceLevelIdiom &row : SqliteHelper::levelIdioms) text += form(row);
    SqliteHelper::levelIdioms.clear();
    SqliteHelper::levels.clear();
    if (!text.empty()) SqliteHelper::output(text);
}

// The row of an idiom that is linked by its first (1) or last (4) character.
DefenceLevelIdiom Row(int level_id, int group_id, const Idiom &idiom, int type) {
    DefenceLevelIdiom row;
    row.level_id = level_id;
    row.group_id = group_id;
    row.idiom_id = idiom.id;
    row.word = idiom.word;
    row.type = type;
    row.dragon = type == 1 ? idiom.w1 : idiom.w4;
    row.dragon_next = type == 1 ? idiom.w4 : idiom.w1;
    return row;
}

// The character that such an idiom hands on.
const std::string &OtherEnd(const Idiom &idiom, int type) { return type == 1 ? idiom.w4 : idiom.w1; }

// The idioms that begin (1) or end (4) with a character, the most popular first. They never change while the tool runs.
const std::vector<Idiom> &WithCharacter(int type, std::string_view word) {
    static std::map<std::pair<int, std::string>, std::vector<Idiom>> known;
    const auto [place, isNew] = known.try_emplace({type, std::string(word)});
    if (isNew)
        place->second = DBController::DB().List<Idiom>(
            "SELECT * FROM idioms WHERE " + std::string(type == 1 ? "w1" : "w4") + " = ? ORDER BY focus DESC", word);
    return place->second;
}

// Whether one character of a tray, in the one cell that hints leave open, makes another idiom of this one.
bool SpellsAnother(const Idiom &idiom, int type, const std::vector<std::string> &tray) {
    static std::map<std::pair<int, int>, std::set<std::string>> known;
    const auto [place, isNew] = known.try_emplace({type, idiom.id});
    std::set<std::string> &rivals = place->second;
    if (isNew)
        for (const Idiom &other : WithCharacter(type, type == 1 ? idiom.w1 : idiom.w4)) {
            std::vector<std::string> differing;
            for (int slot = 0; slot < 4; ++slot)
                if (other.Character(slot) != idiom.Character(slot)) differing.push_back(other.Character(slot));
            if (differing.size() == 1) rivals.insert(differing[0]);
        }
    return std::ranges::any_of(tray, [&](const std::string &character) { return rivals.contains(character); });
}

// One step of a level that is being made.
struct Maker {
    int level_id, group_id;

    bool Has(int group, std::string_view dragon) const {
        return std::any_of(
            SqliteHelper::levelIdioms.begin(), SqliteHelper::levelIdioms.end(), [&](const DefenceLevelIdiom &row) {
                return row.level_id == level_id && row.group_id == group && (dragon.empty() || row.dragon == dragon);
            });
    }

    // A step names each idiom once, and the opening never comes back.
    std::set<int> Taken() const {
        std::set<int> ids;
        for (const DefenceLevelIdiom &row : SqliteHelper::levelIdioms)
            if (row.level_id == level_id &&
                (SqliteHelper::plan.noneTwice || row.group_id == group_id || row.group_id == 0))
                ids.insert(row.idiom_id);
        return ids;
    }

    // What the step hands on so far.
    std::set<std::string> HandedOn() const {
        std::set<std::string> characters;
        for (const DefenceLevelIdiom &row : SqliteHelper::levelIdioms)
            if (row.level_id == level_id && row.group_id == group_id) characters.insert(row.dragon_next);
        return characters;
    }

    // The most popular idioms that have the character at an end, as far as the plan allows them.
    std::vector<Idiom> Candidates(int type, std::string_view word, int most, const std::set<int> &taken) const {
        const ChainPlan &plan = SqliteHelper::plan;
        std::vector<Idiom> list;
        for (const Idiom &idiom : WithCharacter(type, word)) {
            const bool allowed = idiom.focus >= plan.leastFocus && (!plan.explained || !idiom.explain.empty()) &&
                                 (plan.links.empty() || plan.links.count(OtherEnd(idiom, type)));
            if (allowed && !taken.count(idiom.id)) list.push_back(idiom);
            if (int(list.size()) == most) break;
        }
        std::vector<Idiom> fresh = list;
        std::erase_if(fresh, [&](const Idiom &idiom) { return plan.worn.count(idiom.id) > 0; });
        return fresh.empty() ? list : fresh;
    }

    // At random, only those whose other end the step hands on already, if there are any.
    void Narrow(std::vector<Idiom> &candidates, int type) const {
        if (Random::Value() >= SqliteHelper::plan.narrow) return;
        const std::set<std::string> handedOn = HandedOn();
        std::vector<Idiom> narrow = candidates;
        std::erase_if(narrow, [&](const Idiom &idiom) { return !handedOn.count(OtherEnd(idiom, type)); });
        if (!narrow.empty()) candidates = std::move(narrow);
    }

    void LayOpening(std::string_view word) const {
        const auto opening = DBController::DB().First<Idiom>(
            "SELECT * FROM idioms WHERE w4 = ? ORDER BY focus >= ? DESC, random() LIMIT 1", word, OpeningFocus);
        if (opening) SqliteHelper::levelIdioms.push_back(Row(level_id, 0, *opening, 1));
    }

    bool Extend(std::string_view word, int index, int most) const {
        if (group_id == 1 && !Has(0, "")) LayOpening(word);
        std::set<int> taken = Taken();
        std::optional<Idiom> starting;
        for (const int type : {1, 4}) {
            std::vector<Idiom> candidates = Candidates(type, word, most, taken);
            if (starting && SqliteHelper::plan.unambiguous)
                std::erase_if(candidates,
                              [&](const Idiom &ending) { return SqliteHelper::IsAmbiguous(*starting, ending); });
            if (candidates.empty()) return false;
            if (index <= 0) Narrow(candidates, type);
            const bool chosen = index > 0 && index < int(candidates.size());
            const Idiom &idiom = chosen ? candidates[size_t(index)] : Random::Pick(candidates);
            taken.insert(idiom.id);
            if (type == 1) starting = idiom;
            SqliteHelper::levelIdioms.push_back(Row(level_id, group_id, idiom, type));
        }
        SqliteHelper::levels.insert(SqliteHelper::levels.end(), SqliteHelper::levelIdioms.end() - 2,
                                    SqliteHelper::levelIdioms.end());
        return true;
    }
};

// Adds a step to the chain, or at a dead end puts it out.
void ExtendOrFinish(int level_id, int group_id, std::string_view word, int index, int most,
                    std::string (*form)(const DefenceLevelIdiom &)) {
    const Rows before = SqliteHelper::levelIdioms;
    if (Maker{level_id, group_id}.Extend(word, index, most)) return;
    // A character with only one of the two idioms adds neither.
    SqliteHelper::levelIdioms = before;
    Finish(form);
}

}  // namespace

void SqliteHelper::FirstFrame() { Run(CreateGameLevel()); }

Routine SqliteHelper::CreateGameLevel() {
    for (;;) {
        co_await 0.02f;
        Step();
    }
}

void SqliteHelper::Step() {
    if (levels.empty()) return;
    const DefenceLevelIdiom row = levels.front();
    levels.pop_front();
    const Maker next{row.level_id, row.group_id + 1};
    const bool beginsStep = !next.Has(next.group_id, "");
    if (beginsStep && (row.group_id >= plan.lastStep || levelIdioms.size() >= plan.rowLimit)) return Finish(LevelLine);
    // Two idioms that hand on the same character are continued by the same ones.
    if (!next.Has(next.group_id, row.dragon_next)) SelectsText(next.level_id, next.group_id, row.dragon_next, -1);
}

bool SqliteHelper::IsAmbiguous(const Idiom &starting, const Idiom &ending) {
    const std::vector<std::string> tray{starting.w2, starting.w3, starting.w4, ending.w1, ending.w2, ending.w3};
    return SpellsAnother(starting, 1, tray) || SpellsAnother(ending, 4, tray);
}

int SqliteHelper::Choices(int level_id, int group_id, std::string_view word) {
    const Maker maker{level_id, group_id};
    const std::set<int> taken = maker.Taken();
    return int(std::min(maker.Candidates(1, word, 30, taken).size(), maker.Candidates(4, word, 30, taken).size()));
}

void SqliteHelper::SelectsText(int level_id, int group_id, std::string_view word, int index) {
    ExtendOrFinish(level_id, group_id, word, index, 30, LevelLine);
}

void SqliteHelper::SelectsSql(int level_id, int group_id, std::string_view word, int index) {
    ExtendOrFinish(level_id, group_id, word, index, 10, LevelStatement);
}

// ---- Training chains

namespace {

// Where the statements of a training chain put it.
struct TrainLevelIdiom {
    int row_id = 0, lv = 0, idiom_id = 0;
    std::string word;
    int selected = 0, selected_dragon = 0, gp = 0;
    FIELDS(row_id, lv, idiom_id, word, selected, selected_dragon, gp)
    KEY(row_id)
};
RECORD(TrainLevelIdiom);

struct TrainChain {
    // The character that the next idiom has to have.
    std::string character;

    // The statement of the next idiom, or nothing when there is none.
    std::optional<std::string> Next(int lv, int group) {
        const int place = Random::Range(0, 4);
        std::optional<Idiom> idiom = group == 1 ? Idiom::GetRandomIdiom() : Idiom::GetRandomIdiom(place, character);
        if (!idiom) return {};
        idiom->selected = place;
        idiom->selected_dragon = Random::Range(0, 4);
        character = idiom->Character(idiom->selected_dragon);
        return Format(
            "INSERT INTO TrainLevelIdiom(lv, idiom_id, word, selected, selected_dragon, gp) VALUES({0}, {1}, '{2}', "
            "{3}, {4}, {5});",
            lv, idiom->id, idiom->word, idiom->selected, idiom->selected_dragon, group);
    }
};

}  // namespace

std::string SqliteHelper::CreateTrainLevel(int lv, int maxGP) {
    std::string text;
    Log::Guard("a training level", [&] {
        TrainChain a, b;
        for (int group = 1; group <= maxGP; ++group) {
            const auto lineA = a.Next(lv, group);
            const auto lineB = lineA ? b.Next(lv, group) : lineA;
            if (!lineB) return;
            text += "\n" + *lineA + "\n" + *lineB;
        }
    });
    output(text);
    return text;
}

// ---- The dictionary itself

std::string SqliteHelper::Select() {
    std::set<std::string> words;
    std::string ids;
    for (const BaseIdiom &idiom : DBController::DB().List<BaseIdiom>("SELECT id, word FROM idioms ORDER BY id ASC"))
        if (!words.insert(idiom.word).second) ids += std::to_string(idiom.id) + ",";
    output(ids);
    return ids;
}

void SqliteHelper::SelectsSql() {
    Database &db = DBController::DB();
    for (const IdiomTest &first : db.List<IdiomTest>("SELECT w1, count(*) AS w1_num FROM idioms GROUP BY w1")) {
        update_w1_num(first.w1, first.w1_num);
        update_w4_num_1(first.w1, first.w1_num);
    }
    for (const IdiomTest &last : db.List<IdiomTest>("SELECT w4, count(*) AS w4_num FROM idioms GROUP BY w4")) {
        update_w4_num(last.w4, last.w4_num);
        update_w1_num_4(last.w4, last.w4_num);
    }
}

namespace {

// Writes one count; an error is only logged.
void SetCount(const char *statement, std::string_view ch, int n) {
    Log::Guard("a statistic of the dictionary", [&] { DBController::DB().Execute(statement, n, ch); });
}

}  // namespace

void SqliteHelper::update_w1_num(std::string_view ch, int n) {
    SetCount("UPDATE idioms SET w1_num = ? WHERE w1 = ?", ch, n);
}
void SqliteHelper::update_w4_num(std::string_view ch, int n) {
    SetCount("UPDATE idioms SET w4_num = ? WHERE w4 = ?", ch, n);
}
void SqliteHelper::update_w4_num_1(std::string_view ch, int n) {
    SetCount("UPDATE idioms SET w4_num_1 = ? WHERE w4 = ?", ch, n);
}
void SqliteHelper::update_w1_num_4(std::string_view ch, int n) {
    SetCount("UPDATE idioms SET w1_num_4 = ? WHERE w1 = ?", ch, n);
}

std::optional<Idiom> SqliteHelper::SelectsIdiom(std::string_view id) {
    return DBController::DB().First<Idiom>("SELECT * FROM idioms WHERE id = ?", id);
}

}  // namespace Orvane::Game::Lumbrell
