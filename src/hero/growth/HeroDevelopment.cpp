/*
 * Keeps the tree in the table, in two lists read from it and in the two best indexes, which have
 * to agree. A fetched tree enters through Store and a purchase through ReportMain or ReportMaster;
 * both ways lead to SyncIndexData, which marks rows as bought, reads the best indexes back and
 * refills the lists. With a server, a purchase is paid in the booking function given to its Deal;
 * with AppConfig::IsLocal it is paid at once. Count and the lookups by place read the lists, so a
 * change to the table stays unseen there until ReloadData runs.
 */
#include "hero/growth/HeroDevelopment.h"

#include <utility>

#include "data/DBController.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/TimeHelper.h"
#include "hero/campaign/Deal.h"
#include "hero/campaign/HeroHttpHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroDevelopment);

namespace {

constexpr const char *ReportApi = "hero/report_evolution";

std::vector<HeroDevelopment> developments, masterDevelopments;

// Puts the server's tree in the place of the stored one, wholly or not at all.
void Store(const HeroDevelopments &reply) {
    DBController::DB().Together([&] {
        HeroDevelopment::DeleteAll();
        HeroDevelopment::Insert(reply.lists);
    });
    if (reply.master_data) HeroDevelopmentMaster::SyncData(*reply.master_data);
    // This comes after the insert because it marks rows by the places that Insert has just given
    // them, and it refills the lists from the new table.
    HeroDevelopment::SyncIndexData(reply.main_index, reply.master_index);
}

// Marks a step as bought, and pays its gold, which it costs after a video too.
void PayMain(const HeroDevelopment &step) {
    HeroDevelopment::SyncIndexData(step.main_index, 0);
    EmpResourceUseHelper::UseGold(float(step.main_upgvalue));
}

// Marks a talent as bought, and pays its gold or books; videos have been watched already.
void PayMaster(const HeroDevelopment &step) {
    HeroDevelopment::SyncIndexData(0, step.master_index);
    HeroDevelopmentMaster::Activated(step.master_type);
    const float price = float(step.master_upgvalue);
    // A talent of kind Ad matches neither test, so nothing is taken for it here.
    if (step.master_upgtype == DevelopmentUpgradeType::Gold) EmpResourceUseHelper::UseGold(price);
    if (step.master_upgtype == DevelopmentUpgradeType::Book)
        EmpResourceUseHelper::Use(BlockPropType::MainBookWar, price);
}

// A step, and the hero whose values the reply will hold.
struct StepTerms {
    HeroDevelopment step;
    HeroPlayerType hero{};
    FIELDS(step, hero)
};

// Pays for the step, and takes the hero's new values. Another hero may have been chosen by now, or a later step booked.
// The line of talents stays where it is: the answer may know of one that is not paid yet.
void BookStep(const StepTerms &terms, const HeroDevelopmentData &reply) {
    PayMain(terms.step);
    HeroDevelopmentData grown = reply;
    grown.master_index = 0;
    // PayMain has already raised MainBestIndex to this step or beyond. If step 8 was booked before
    // the answer for step 7 arrives, 7 >= 8 fails and the older values are not taken. Those values
    // are also passed over when another hero is chosen or when hp is 0; the hero is then fetched
    // anew.
    const bool isNewest = reply.main_index >= HeroDevelopment::MainBestIndex;
    if (isNewest && terms.hero == HeroUser::HeroPlayerType() && reply.hp > 0) HeroUser::SyncData(grown);
    else HeroHttpHelper::GetHeroUser([](bool, const std::string &) {});
}
const Deal<StepTerms, HeroDevelopmentData> stepDeal("step", ReportApi, BookStep);

// Pays for the talent, and takes them all, unless a later one is booked. The line of steps stays, for the same reason.
void BookTalent(const HeroDevelopment &step, const HeroDevelopmentMaster &reply) {
    PayMaster(step);
    HeroDevelopmentMaster talents = reply;
    talents.main_index = 0;
    // PayMaster has raised MasterBestIndex by now, so an answer for talent 3 that arrives after
    // talent 4 is booked fails 3 >= 4. The talent is still paid; only its older set of values is
    // dropped.
    if (reply.master_index >= HeroDevelopment::MasterBestIndex) HeroDevelopmentMaster::SyncData(talents);
}
const Deal<HeroDevelopment, HeroDevelopmentMaster> talentDeal("talent", ReportApi, BookTalent);

// Buys a step of the main line.
void ReportMain(const HeroDevelopment &step, const std::function<void()> &callback) {
    if (AppConfig::IsLocal) {
        // No reply brings new hero values here, so the column that the step's main_type selects is
        // raised by main_value directly.
        HeroUser::Add(step.Column(), step.main_value);
        PayMain(step);
        return callback();
    }
    // costsGold is set for a video step as well, since PayMain takes the gold in both cases. The
    // chosen hero is noted now, so that BookStep can tell whether the choice has changed when the
    // answer comes.
    stepDeal.Ask({.terms = {step, HeroUser::HeroPlayerType()},
                  .fields = Form({{"id", step.id}, {"main_index", step.main_index}}),
                  .done = [callback](const HeroDevelopmentData &) { callback(); },
                  .broken = "更新失败！",
                  .costsGold = true,
                  .isEarned = step.main_upgtype != DevelopmentUpgradeType::Gold});
}

// Buys a talent.
void ReportMaster(const HeroDevelopment &step, const std::function<void()> &callback) {
    if (AppConfig::IsLocal) {
        PayMaster(step);
        return callback();
    }
    HttpFields fields = Form({{"id", step.id}, {"master_index", step.master_index}});
    fields.emplace_back("field", HeroDevelopmentMaster::GetName(step.master_type));
    // Both flags are false for a talent that costs books.
    talentDeal.Ask({.terms = step,
                    .fields = fields,
                    .done = [callback](const HeroDevelopmentMaster &) { callback(); },
                    .broken = "升级失败！",
                    .costsGold = step.master_upgtype == DevelopmentUpgradeType::Gold,
                    .isEarned = step.master_upgtype == DevelopmentUpgradeType::Ad});
}

}  // namespace

// The lists are filled from the table first, so the stored tree can be used while the request runs
// and after it fails. Without isReload the callback gets false, which then means that nothing was
// fetched and not that something failed; error_reason is left alone in that case.
void HeroDevelopment::GetHeroDevelopment(bool isReload, std::function<void(bool)> callback) {
    ReloadData();
    if (!isReload) return callback(false);
    const auto failed = [callback](const std::string &reason) {
        BaseHttpHelper::error_reason = reason;
        callback(false);
    };
    // The best indexes are noted when the request is made. If they were (5, 2) then and step 6 is
    // booked before the reply comes, they are (6, 2), the reply is dropped and the tree is asked
    // for again. An empty list counts as a failure before that, so it cannot wipe the stored tree.
    const auto book = [callback, failed, asked = std::pair(MainBestIndex, MasterBestIndex)](HeroDevelopments &reply) {
        if (reply.lists.empty()) return failed(std::string(BaseHttpHelper::Broken));
        // A tree that a purchase has overtaken would take it back.
        if (std::pair(MainBestIndex, MasterBestIndex) != asked) return GetHeroDevelopment(true, callback);
        Store(reply);
        callback(true);
    };
    AskServer<HeroDevelopments>({.api = "hero_evolutions/get",
                                 .fields = Form({{"hero_type", 1}}),
                                 .mode = Asking::Quietly,
                                 .book = book,
                                 .failed = failed});
}

void HeroDevelopment::EvolutionReport(HeroDevelopmentType type, const HeroDevelopment &development,
                                      std::function<void()> callback) {
    if (type == HeroDevelopmentType::Master) ReportMaster(development, callback);
    else ReportMain(development, callback);
}

// The best index is read back from the marked rows and not taken from the argument. With 8 steps
// bought, a call with 5 marks rows 1 to 5 once more and the maximum stays 8; a call with 50 on a
// tree of 40 steps gives 40. Marks are only ever set here, never cleared.
void HeroDevelopment::SyncIndexData(int mainIndex, int masterIndex) {
    Database &db = DBController::DB();
    if (mainIndex > 0) {
        db.Execute("UPDATE HeroDevelopment SET main_status = 1 WHERE main_index <= ?", mainIndex);
        MainBestIndex = int(db.Int("SELECT max(main_index) FROM HeroDevelopment WHERE main_status > 0"));
    }
    if (masterIndex > 0) {
        // Reading through GetHeroMasterDevelopments numbers the talents first, so the comparison
        // uses current places. It also leaves out steps without a talent, whose master_index of 0
        // would pass the test.
        for (const HeroDevelopment &step : GetHeroMasterDevelopments())
            if (step.master_index <= masterIndex)
                db.Execute("UPDATE HeroDevelopment SET master_status = 1 WHERE hero_development_id = ?",
                           step.hero_development_id);
        MasterBestIndex = int(db.Int("SELECT max(master_index) FROM HeroDevelopment WHERE master_status > 0"));
    }
    ReloadData();
}

// The talents are read first because that read may save new master_index values; the full list
// read after it then holds the same numbers.
void HeroDevelopment::ReloadData() {
    masterDevelopments = GetHeroMasterDevelopments();
    developments = GetHeroDevelopments();
}

int HeroDevelopment::Count() { return int(developments.size()); }

// Places count from 0 and main_index from 1, so index 0 gives the step whose main_index is 1.
// Anything outside the list gives an empty result.
std::optional<HeroDevelopment> HeroDevelopment::GetHeroDevelopment(int index) {
    if (index < 0 || index >= Count()) return {};
    return developments[size_t(index)];
}

int HeroDevelopment::GetFirstMasterMainIndex() {
    return masterDevelopments.empty() ? -1 : masterDevelopments.front().main_index;
}

// The steps are in order, so the last match that overwrites the variable is the furthest one.
int HeroDevelopment::GetLastMasterMainIndex() {
    int last = -1;
    for (const HeroDevelopment &step : masterDevelopments)
        if (step.master_status > 0) last = step.main_index;
    return last;
}

std::vector<HeroDevelopment> HeroDevelopment::GetHeroDevelopments() {
    return DBController::DB().List<HeroDevelopment>("SELECT * FROM HeroDevelopment ORDER BY hero_development_id");
}

std::vector<HeroDevelopment> HeroDevelopment::GetHeroDevelopmentsByMainIndex(int mainIndex) {
    return DBController::DB().List<HeroDevelopment>(
        "SELECT * FROM HeroDevelopment WHERE main_index <= ? ORDER BY hero_development_id", mainIndex);
}

std::vector<HeroDevelopment> HeroDevelopment::GetHeroMasterDevelopments() {
    auto steps = DBController::DB().List<HeroDevelopment>(
        "SELECT * FROM HeroDevelopment WHERE master_type > 0 ORDER BY hero_development_id");
    // The counter rises in the test itself, so it moves on for rows that are skipped too. Talents
    // with indexes 0, 0 and 3 become 1, 2 and 3, and only the first two are saved. A read can
    // therefore write to the table, but a second read finds nothing left to change.
    for (int place = 0; HeroDevelopment & step : steps) {
        if (step.master_index == ++place) continue;
        step.master_index = place;
        Update(step);
    }
    return steps;
}

std::optional<HeroDevelopment> HeroDevelopment::GetHighestMain() {
    return DBController::DB().First<HeroDevelopment>(
        "SELECT * FROM HeroDevelopment WHERE main_status = 1 ORDER BY id DESC");
}

std::optional<HeroDevelopment> HeroDevelopment::GetUpableMain() {
    return DBController::DB().First<HeroDevelopment>("SELECT * FROM HeroDevelopment WHERE main_status < 1 ORDER BY id");
}

// Empty is also the answer when every step is bought. A gold step needs its full price, so 999
// held against 1000 gives Empty, while a video step gives Upable without a look at the gold.
HeroUpgradeType HeroDevelopment::CheckEquipmentsStatus() {
    const auto next = GetUpableMain();
    if (!next) return HeroUpgradeType::Empty;
    const bool hasGold = next->main_upgtype == DevelopmentUpgradeType::Gold &&
                         ToInt(EmpResource::GoldRealValue()) >= next->main_upgvalue;
    return hasGold || next->main_upgtype == DevelopmentUpgradeType::Ad ? HeroUpgradeType::Upable
                                                                       : HeroUpgradeType::Empty;
}

void HeroDevelopment::DeleteAll() { DBController::DB().Execute("DELETE FROM HeroDevelopment"); }

void HeroDevelopment::Insert(const std::vector<HeroDevelopment> &steps) {
    // The key and main_index are both set from the position in the list, over whatever the reply
    // held, so sorting by hero_development_id follows the main line. Each step is a copy, as the
    // list is const. Talents get their numbers later, in GetHeroMasterDevelopments.
    for (int place = 0; HeroDevelopment step : steps) {
        step.hero_development_id = step.main_index = ++place;
        step.updated_at = TimeHelper::GetTimeStamp10();
        DBController::DB().Insert(step);
    }
}

void HeroDevelopment::Update(const HeroDevelopment &development) { DBController::DB().Update(development); }

}  // namespace Orvane::Game::Lumbrell::Hero
