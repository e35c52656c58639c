// Does the loot pay for the campaign? Books each level's measured loot, spends it through the real server, and lets the
// scripted player fight each region's last level with what that bought, and without the equipment.
//
//     hero_levels 1-84 seeds=2 > loot.tsv
//     hero_economy loot.tsv [SEED [JOBS]]          with 0 jobs nobody fights
//
// A level is run again, five times at most, until the hero is as strong as the next is made for. A day has six runs and
// its three boxes by video; a level gives one key and a region one book. Sign-in, tasks, stars and multiplied rewards
// are left out. It ends with 1 when a last level is won in fewer than three of five seeds, or, from the third region
// on, in three without equipment.
#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <map>
#include <sstream>

#include "app/platform/LocalServer.h"
#include "data/DBController.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/log.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "hero/bag/HeroEquipmentHelper.h"
#include "hero/bag/HeroMysteryBox.h"
#include "hero/campaign/AskServer.h"
#include "hero/data/EquipmentSlot.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUserEquipmentHelper.h"
#include "hero/growth/HeroDevelopment.h"
#include "tools/common/Arguments.h"

using namespace Orvane::Game::Lumbrell;
using namespace Orvane::Game::Lumbrell::Hero;

namespace {

constexpr int MostRuns = 5, RunsPerDay = 6, Seeds = 5, EnoughWins = 3, FirstRegionThatNeedsEquipment = 2;
constexpr double Day = 24 * 3600;

// A line that hero_levels has printed, by the names of its columns.
using Line = std::map<std::string, float>;

// Reads what hero_levels has printed.
std::vector<Line> ReadTable(std::istream &&text) {
    std::string row;
    std::getline(text, row);
    const std::vector<std::string> names = Split(row, "\t");
    std::vector<Line> lines;
    while (std::getline(text, row)) {
        Line &line = lines.emplace_back();
        for (size_t column = 0; const std::string &cell : Split(row, "\t")) line[names.at(column++)] = std::stof(cell);
    }
    return lines;
}

// Lets the request that was just sent be answered.
void Await() { RunSeconds(0.05); }

// The whole amount held of a kind.
int Held(BlockPropType type) { return ToInt(EmpResource::GetResourceNum(type, 0)); }

// A column of a level, or of the last one beyond it.
float Column(const std::string &name, int lv) {
    return float(DBController::DB().Double("SELECT " + name + " FROM HeroLevel WHERE lv <= ? ORDER BY lv DESC", lv));
}

// The hero's attack or health, as a share of what a level is made for.
float Strength(bool isAttack, int lv) {
    return isAttack ? HeroUser::BaseAtkValue() / Column("made_for_atk", lv)
                    : HeroUser::BaseHpValue() / Column("made_for_hp", lv);
}

// A mean as a whole number, rounded up or down at random.
int Whole(float mean) { return ToInt(mean + Random::Value()); }

// Books one run: gold, papers of random kinds, and random normal pieces by way of the server.
void BookRun(const Line &loot) {
    Database &db = DBController::DB();
    EmpResourceAddHelper::AddItem(BlockPropType::MainGold, loot.at("gold"));
    for (int left = Whole(loot.at("papers")); left > 0; --left)
        HeroEquipment::Add(
            BlockPropType(db.Int("SELECT paper_type FROM HeroEquipmentData GROUP BY 1 ORDER BY RANDOM()")), 1);
    std::vector<std::string> drops;
    for (int left = Whole(loot.at("pieces")); left > 0; --left)
        drops.push_back(db.Text("SELECT json_object('prop_type', type, 'num', 1) FROM HeroEquipmentData WHERE "
                                "quality_type = 1 ORDER BY RANDOM()"));
    HttpFields report = Form({{"status", 1},
                              {"region_type", 0},
                              {"lv", ToInt(loot.at("level"))},
                              {"sub_lv", 1},
                              {"revive", 0},
                              {"ad", 0},
                              {"duration", ToInt(loot.at("seconds"))},
                              {"killed", 0},
                              {"land", 0},
                              {"popul", 0},
                              {"food", 0}});
    report.emplace_back("equipment", "[" + Join(drops, ",") + "]");
    AskServer<HeroEquipments>({.api = "hero_level/pass_level", .fields = report, .book = [](HeroEquipments &reply) {
                                   HeroEquipments::AddEquipmentData(reply.list);
                               }});
    Await();
}

// Opens so many boxes.
void OpenBoxes(OpenMysteryBoxType type, int count) {
    for (; count > 0; --count) {
        HeroHttpHelper::OpenMysteryBox(type, [](const HeroMysteryBox &) {});
        Await();
    }
}

// Combines three equal pieces; false when there are none.
bool Combine() {
    std::map<BlockPropType, std::vector<HeroEquipment>> equals;
    for (const HeroEquipment &piece : HeroEquipment::GetAllHeroEquipments()) {
        std::vector<HeroEquipment> &group = equals[piece.type];
        group.push_back(piece);
        if (group.size() < CombinedBackEquipment::Materials || piece.quality_type == EquipmentQualityType::Legendary)
            continue;
        bool isCombined = false;
        HeroEquipmentHelper::ComposeHeroEquipments(group, [&](const CombinedBackEquipment &) { isCombined = true; });
        Await();
        return isCombined;
    }
    return false;
}

// Wears the best quality in each slot, and takes back what the replaced piece has cost.
void Dress() {
    const std::vector<HeroEquipment> pieces = HeroEquipment::GetAllHeroEquipments();
    for (const EquipmentSlot &slot : EquipmentSlots) {
        const auto best =
            std::ranges::find_if(pieces, [&](const HeroEquipment &piece) { return slot.Holds(piece.type); });
        const auto worn = HeroUser::GetEquipment(slot.start);
        if (best == pieces.end() || (worn && worn->quality_type >= best->quality_type)) continue;
        HeroEquipmentHelper::EquipmentChange(HeroEquipmentHelper::Change::Wear, *best, [] {});
        Await();
        if (worn && worn->lv > 1) HeroEquipmentHelper::DemoteEquipments(*worn, [] {});
        Await();
    }
}

// The worn piece of attack or health that gives the most for its gold, among those that papers allow to raise.
std::optional<HeroEquipment> BestUpgrade(bool isAttack) {
    const auto gain = [](const HeroEquipment &piece) { return (piece.upg_atk + piece.upg_hp) / float(piece.lv); };
    std::optional<HeroEquipment> best;
    for (const EquipmentSlot &slot : EquipmentSlots) {
        const auto worn = HeroUser::GetEquipment(slot.start);
        if (slot.isAttack != isAttack || !worn || worn->lv >= worn->max_lv) continue;
        if (HeroEquipmentHelper::MeansFor(*worn).paper < HeroEquipmentValue::At(worn->lv).paper) continue;
        if (!best || gain(*worn) > gain(*best)) best = worn;
    }
    return best;
}

// Whether a price of the tree is worth paying now, when a piece's level costs so much.
bool IsWorth(DevelopmentUpgradeType kind, int price, int rivalPrice) {
    if (kind == DevelopmentUpgradeType::Book) return price <= Held(BlockPropType::MainBookWar);
    return kind == DevelopmentUpgradeType::Ad || price <= std::min(rivalPrice, Held(BlockPropType::MainGold));
}

// Buys the cheapest good thing: a talent, a step, or a level for the weaker of attack and health. False when he saves.
bool Buy(int lv) {
    const bool lacksAttack = Strength(true, lv) < Strength(false, lv);
    const auto piece = BestUpgrade(lacksAttack);
    const int price = piece ? HeroEquipmentValue::At(piece->lv).gold : std::numeric_limits<int>::max();
    const auto step = HeroDevelopment::GetUpableMain();
    const std::vector<HeroDevelopment> talents = HeroDevelopment::GetHeroMasterDevelopments();
    const auto talent = std::ranges::find_if(talents, &HeroDevelopment::IsNextMaster);
    bool isBought = false;
    const auto bought = [&] { isBought = true; };
    if (talent != talents.end() && IsWorth(talent->master_upgtype, talent->master_upgvalue, price))
        HeroDevelopment::EvolutionReport(HeroDevelopmentType::Master, *talent, bought);
    else if (step && IsWorth(step->main_upgtype, step->main_upgvalue, price))
        HeroDevelopment::EvolutionReport(HeroDevelopmentType::Main, *step, bought);
    else if (price <= Held(BlockPropType::MainGold)) HeroEquipmentHelper::EquipmentUpgrade(*piece, bought);
    Await();
    return isBought;
}

// Runs a level until the hero is ready for the next; `runs` counts those of the whole campaign.
void PlayLevel(const Line &loot, int &runs) {
    const int next = ToInt(loot.at("level")) + 1;
    // The table may leave levels out, and the server takes reports only of open ones.
    HeroLevel::UnlockNextLevel(ToInt(loot.at("level")) - 1);
    EmpResourceAddHelper::AddKey(1);
    for (int run = 0; run < MostRuns && (run == 0 || std::min(Strength(true, next), Strength(false, next)) < 1);
         ++run) {
        if (runs++ % RunsPerDay == 0) {
            WallClock::Set(WallClock::Now() + Day);
            OpenBoxes(OpenMysteryBoxType::Ad, HeroMysteryBox::VideosPerDay);
        }
        BookRun(loot);
        OpenBoxes(OpenMysteryBoxType::Key, Held(BlockPropType::MainGoldKey));
        while (Combine()) continue;
        Dress();
        while (Buy(next)) continue;
    }
}

// What a command prints. One that fails is logged as an error, since its figures are not to be trusted.
std::string OutputOf(const std::string &command) {
    FILE *output = popen(command.c_str(), "r");
    std::string text;
    for (int letter = 0; output && (letter = std::fgetc(output)) != EOF;) text += char(letter);
    if (!output || pclose(output) != 0) Log::Error("this has failed: " + command);
    return text;
}

// The scripted player's wins of a level with the tree as it is, and with the worn pieces if asked.
int Wins(const std::string &fighter, int lv, bool isDressed) {
    std::string command = Format("{0} {1} seeds={2} steps={3} talents={4}", fighter, lv, Seeds,
                                 HeroDevelopment::MainBestIndex, HeroDevelopment::MasterBestIndex);
    std::vector<std::string> codes;
    for (const EquipmentSlot &slot : EquipmentSlots)
        if (const auto worn = HeroUser::GetEquipment(slot.start)) codes.push_back(std::to_string(int(worn->type)));
    command += isDressed ? Format(" atk={0} hp={1} wear={2}", ToInt(HeroUser::BaseAtkValue()),
                                  ToInt(HeroUser::BaseHpValue()), Join(codes, ","))
                         : " atk=0 hp=0";
    return ToInt(ReadTable(std::istringstream(OutputOf(command))).at(0).at("wins"));
}

// Prints a region's line as the hero comes to its last level; false when a target is missed. An empty `fighter` fights
// nothing.
bool Report(int lv, int runs, const std::string &fighter) {
    const int region = ToInt(Column("region_type", lv));
    const int wins = fighter.empty() ? -1 : Wins(fighter, lv, true);
    const int bareWins = fighter.empty() ? -1 : Wins(fighter, lv, false);
    std::printf("%d\t%d\t%d\t%d\t%.0f\t%.0f\t%.0f\t%.0f\t%d\t%d\t%d\n", region, lv, runs,
                (runs + RunsPerDay - 1) / RunsPerDay, HeroUser::BaseAtkValue(), Column("made_for_atk", lv),
                HeroUser::BaseHpValue(), Column("made_for_hp", lv), HeroDevelopment::MainBestIndex, wins, bareWins);
    std::fflush(stdout);
    return fighter.empty() || (wins >= EnoughWins && (region < FirstRegionThatNeedsEquipment || bareWins < EnoughWins));
}

// Plays all levels; false when a target is missed.
bool PlayCampaign(const std::vector<Line> &loot, const std::string &fighter) {
    std::printf("region\tlevel\truns\tdays\tattack\tmade for\thealth\tmade for\tsteps\twins\twithout equipment\n");
    bool isCarried = true;
    int runs = 0;
    for (const Line &line : loot) {
        const int lv = ToInt(line.at("level"));
        if (DBController::DB().Int("SELECT 1 FROM HeroRegion WHERE book_unlock_lv = ?", lv)) {
            isCarried &= Report(lv, runs, fighter);
            EmpResourceAddHelper::AddItem(BlockPropType::MainBookWar, 1);
        }
        PlayLevel(line, runs);
    }
    return isCarried;
}

}  // namespace

int main(int count, char **words) {
    const Arguments arguments(count, words, "hero_economy LOOT.tsv [SEED [JOBS]]");
    const int seed = arguments.Number(1, 1, 0);
    const int jobs = arguments.Number(2, 3, 0);
    std::vector<Line> loot;
    Log::Guard("the loot", [&] { loot = ReadTable(std::ifstream(arguments.Word(0))); });
    if (loot.empty()) arguments.Refuse();
    // The shell gets the path through the environment, so that no letter in it means anything.
    setenv("HERO_LEVELS", std::filesystem::read_symlink("/proc/self/exe").replace_filename("hero_levels").c_str(), 1);
    DataFolder::UseTemporary();
    Random::Seed(uint64_t(seed));
    LocalServer::Start();
    for (const char *line : {"date 2030-01-01 09:00", "scene HeroDevelopment", "battle login", "wait 1"})
        RunToEnd(ScriptLine(line));
    const bool isCarried = PlayCampaign(loot, jobs > 0 ? Format("\"$HERO_LEVELS\" jobs={0}", jobs) : "");
    LocalServer::Stop();
    return isCarried && !Log::Errors() ? 0 : 1;
}
