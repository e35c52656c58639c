// Lets the scripted player play the hero's levels, and prints a line for each: wins, time, level-ups and loot.
//
//     hero_levels 1 3 10-20 [NAME=VALUE …]
//
//     seeds=5 seed=1     so many runs of each level, from this seed on
//     atk=120 hp=900     attack and health with all that he wears; 0 leaves the hero's own, and without these he has
//                        what the level is made for
//     wear=80236,80326   pieces of equipment, for their abilities
//     steps=20 talents=7 so much of the development tree
//     hero=CaoCao        Guan Yu otherwise
//     arms=BPD,YTJ       weapons that he has from the start; BPD is the ice blade
//     still=1            he never walks
//     straight=1         he only walks straight on: along the road, or in one of eight directions
//     jobs=3             processes; all cores otherwise
//
// Figures are means of the runs; "early" is the seconds from level-up to level-up in the first minute. It ends with 1
// when BattleWatch sees a fault, an error is logged, or a run has not ended after five times its level's duration: a
// hero without equipment needs up to three times to wear a boss down. That of a straight walker is broken off after
// twice the duration. "bosses" counts the runs that reached the boss, and "outran" those in which the hero was too fast
// for the fence.
#include <algorithm>
#include <array>
#include <cstdio>
#include <map>
#include <span>

#include "data/DBController.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/log.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/DroppedController.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroLevelIdiom.h"
#include "hero/data/HeroUser.h"
#include "hero/growth/HeroDevelopment.h"
#include "hero/monsters/BattleWatch.h"
#include "hero/ui/ScriptedPlayer.h"
#include "tools/common/Arguments.h"
#include "tools/common/Processes.h"

using namespace Orvane::Game::Lumbrell;
using namespace Orvane::Game::Lumbrell::Hero;

namespace {

constexpr float EarlySeconds = 60, MostDurations = 5, StraightDurations = 2, LookSeconds = 5;

// What the command line asks for.
struct Wishes {
    const Arguments &arguments;
    std::vector<int> levels;
    std::map<std::string, std::string> values;

    // A value as it was given, or a plain one.
    std::string Text(const std::string &name, const std::string &otherwise) const {
        return values.contains(name) ? values.at(name) : otherwise;
    }
    // A value as a list of words.
    std::vector<std::string> List(const std::string &name) const {
        return values.contains(name) ? Split(values.at(name), ",") : std::vector<std::string>();
    }
    // A value as a number.
    int Number(const std::string &name, int otherwise, int least = 0) const {
        return values.contains(name) ? arguments.NumberOf(values.at(name), least) : otherwise;
    }
};

// The figures of one run, in the order of their names.
enum Column {
    Atk,
    Hp,
    Wins,
    Unended,
    Bosses,
    Outran,
    Faults,
    Seconds,
    Ups,
    Early,
    Kills,
    Health,
    Idioms,
    Gold,
    Papers,
    Pieces,
    Columns
};
using Result = std::array<float, Columns>;
constexpr const char *Names[Columns] = {"atk", "hp",    "wins",  "unended", "bosses", "outran", "faults", "seconds",
                                        "ups", "early", "kills", "health%", "idioms", "gold",   "papers", "pieces"};

// Reads levels, ranges of them and named values.
Wishes Read(const Arguments &arguments) {
    Wishes wishes{arguments};
    for (const std::string &word : arguments.words) {
        if (const size_t sign = word.find('='); sign != std::string::npos) {
            wishes.values[word.substr(0, sign)] = word.substr(sign + 1);
            continue;
        }
        const std::vector<std::string> range = Split(word, "-");
        const int last = arguments.NumberOf(range.back());
        for (int lv = arguments.NumberOf(range.front()); lv <= last; ++lv) wishes.levels.push_back(lv);
    }
    if (wishes.levels.empty()) arguments.Refuse();
    return wishes;
}

// The attack or health that a level is made for.
int MadeFor(const std::string &value, int lv) {
    return int(DBController::DB().Int("SELECT made_for_" + value + " FROM HeroLevel WHERE lv = ?", lv));
}

// Gives the hero the first steps and talents of the development tree.
void Grow(int steps, int talents) {
    for (const HeroDevelopment &step : HeroDevelopment::GetHeroDevelopments()) {
        if (step.main_index <= steps) HeroUser::Add(step.Column(), step.main_value);
        if (step.HasTalent() && step.master_index <= talents) HeroDevelopmentMaster::Activated(step.master_type);
    }
    // The talents of speed act through a sync.
    HeroDevelopmentMaster::SyncData(HeroDevelopmentMaster(HeroDevelopmentMaster::Data()));
}

// Selects and equips the hero, and sets his own values so that the sums are those asked for.
void Equip(int lv, const Wishes &wishes) {
    RunToEnd(ScriptLine("hero select " + wishes.Text("hero", "GuanYu")));
    Grow(wishes.Number("steps", 0), wishes.Number("talents", 0));
    for (const std::string &code : wishes.List("wear")) RunToEnd(ScriptLine("ability wear " + code));
    if (const int atk = wishes.Number("atk", MadeFor("atk", lv)); atk > 0)
        HeroUser::Add(&HeroUser::atk, float(atk) - HeroUser::BaseAtkValue());
    if (const int hp = wishes.Number("hp", MadeFor("hp", lv)); hp > 0)
        HeroUser::Add(&HeroUser::hp, float(hp) - HeroUser::BaseHpValue());
}

// How the command line wants him to walk.
ScriptedPlayer::Style StyleOf(const Wishes &wishes) {
    using enum ScriptedPlayer::Style;
    if (wishes.Number("still", 0)) return Standing;
    return wishes.Number("straight", 0) ? Straight : Walking;
}

// Where a straight walker goes: one of the directions that the map leaves open, in turn.
Vec2 Course(MapType map, int turn) {
    if (map == MapType::Free) return Turn({1, 0}, float(45 * turn));
    return Turn(map == MapType::UpDown ? Vec2{0, 1} : Vec2{1, 0}, float(180 * turn));
}

// Plays on until the run has lasted so long, or is over.
void PlayUntil(float seconds, ScriptedPlayer::Style style, Vec2 course) {
    while (!BattleStatus::IsOver() && HeroUser::Time() < seconds) {
        const float before = HeroUser::Time();
        RunToEnd(ScriptedPlayer::Fight(LookSeconds, style, course));
        if (HeroUser::Time() > before) continue;
        RunToEnd(ScriptedPlayer::Fight(EarlySeconds, style, course));
        if (HeroUser::Time() == before && !BattleStatus::IsOver()) throw std::runtime_error("the battle is stuck");
    }
}

// Plays one run in a data folder of its own.
void Play(int lv, int seed, const Wishes &wishes, Result &result) {
    DataFolder::UseTemporary();
    Random::Seed(uint64_t(seed * 1000 + lv));
    const HeroLevel level = HeroLevel::GetLevel(lv).value();
    Equip(lv, wishes);
    RunToEnd(ScriptLine("hero enter " + std::to_string(lv)));
    RunSeconds(1);
    for (const std::string &weapon : wishes.List("arms")) RunToEnd(ScriptLine("arms pick " + weapon + " 1"));
    const Ref<BattleWatch> watch = NewObject("watch")->Add<BattleWatch>();
    const ScriptedPlayer::Style style = StyleOf(wishes);
    const Vec2 course = Course(level.map_type, lv + seed);
    PlayUntil(EarlySeconds, style, course);
    result[Early] = HeroUser::Time() / std::max(HeroLevel::ExpLv(), 1.f);
    const bool isStraight = style == ScriptedPlayer::Style::Straight;
    PlayUntil((isStraight ? StraightDurations : MostDurations) * level.duration, style, course);
    result[Atk] = HeroUser::BaseAtkValue();
    result[Hp] = HeroUser::BaseHpValue();
    result[Wins] = BattleStatus::Get() == GameStatus::GameoverSuccessed;
    result[Unended] = !BattleStatus::IsOver();
    result[Bosses] = watch->hasSeenBoss;
    result[Outran] = watch->hasOutrun;
    result[Faults] = !watch->fault.empty();
    result[Seconds] = HeroUser::Time();
    result[Ups] = HeroLevel::ExpLv();
    result[Kills] = float(HeroUser::Killed());
    result[Health] = PlayerController::GetHpProgressValue() * 100;
    result[Idioms] =
        float(std::ranges::count_if(HeroLevelIdiom::Idioms(), [](const auto &idiom) { return idiom.status >= 0; }));
    result[Gold] = float(DroppedController::DroppedGoldNum());
    result[Papers] = float(DroppedController::DroppedDrawingPaperNum());
    result[Pieces] = float(DroppedController::DroppedEquipmentNum());
    if (result[Faults] > 0) throw std::runtime_error(watch->fault);
    if (result[Unended] > 0 && !isStraight) throw std::runtime_error("the run does not end");
}

// Prints a level's line.
void Print(int lv, std::span<const Result> runs) {
    Result sum{};
    for (const Result &run : runs)
        for (size_t figure = 0; figure < Columns; ++figure) sum[figure] += run[figure];
    std::printf("%d\t%zu", lv, runs.size());
    for (size_t figure = 0; figure < Columns; ++figure) {
        if (figure >= Wins && figure <= Faults) std::printf("\t%.0f", sum[figure]);
        else std::printf(figure == Idioms || figure >= Papers ? "\t%.1f" : "\t%.0f", sum[figure] / float(runs.size()));
    }
    std::printf("\n");
}

}  // namespace

int main(int count, char **words) {
    const Arguments arguments(count, words, "hero_levels LEVEL|FIRST-LAST … [NAME=VALUE …]");
    const Wishes wishes = Read(arguments);
    const size_t seeds = size_t(wishes.Number("seeds", 1, 1));
    const size_t jobs = size_t(wishes.Number("jobs", Processes::Cores(), 1));
    const int firstSeed = wishes.Number("seed", 1);
    const std::span<Result> results = Processes::Shared<Result>(seeds * wishes.levels.size());
    const int troubles = Processes::RunEach(results.size(), jobs, [&](size_t run) {
        const int lv = wishes.levels[run / seeds];
        const int seed = firstSeed + int(run % seeds);
        Log::Guard(Format("level {0}, seed {1}", lv, seed), [&] { Play(lv, seed, wishes, results[run]); });
    });
    std::printf("level\truns");
    for (const char *name : Names) std::printf("\t%s", name);
    std::printf("\n");
    for (size_t place = 0; place < wishes.levels.size(); ++place)
        Print(wishes.levels[place], results.subspan(place * seeds, seeds));
    return troubles ? 1 : 0;
}
