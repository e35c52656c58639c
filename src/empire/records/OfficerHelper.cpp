/*
 * Supplies the words for officers and common people, and puts officers into office. The tables at
 * the top turn an office, an activity or a charge into text, and the word lists serve random
 * draws. AutoCreateOfficer offers a bounty and then goes through OnCreateOfficer, which takes the
 * seat, adds the officer, tells the hall and reports the result to the caller.
 */
#include "empire/records/OfficerHelper.h"

#include <algorithm>
#include <string_view>

#include "empire/CourtHooks.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallOfficerHistory.h"
#include "empire/records/HallPlace.h"
#include "empire/records/Labels.h"
#include "empire/records/Narration.h"
#include "empire/sim/GameController.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace OfficerHelper {

namespace {

using enum BlockOfficerType;

// Covers other offices than officeTexts: HuangDi and BingQingBao are only here, BingShouWei only
// there. GetOfficerFullName therefore gives its fallback for BingShouWei, although GetOfficerInfo
// knows a name.
constexpr Label<BlockOfficerType> titles[] = {
    {HuangDi, "皇帝"},
    {GongChengXiang, "丞相"},
    {GongTaiWei, "太尉"},
    {GongYuShiDafu, "御史大夫"},
    {QingFengChang, "奉常"},
    {QingLangZhongLing, "郎中令"},
    {QingTaiPu, "太仆"},
    {QingYanWei, "延尉"},
    {QingWeiWei, "卫尉"},
    {QingDianKe, "典客"},
    {QingZongZheng, "宗正"},
    {QingShaoFu, "少府"},
    {QingZhiSuNeishi, "治粟内史"},
    {BingQingBao, "探子"},
};

struct OfficeTexts {
    BlockOfficerType office;
    // All four are of the same type, so texts swapped in a row of the table would still compile.
    // Texts left out at the end of a row, as for BingShouWei, are empty.
    std::string_view full_name, info, note, modern_name;
};

constexpr OfficeTexts officeTexts[] = {
    {GongChengXiang, "丞相", "丞相位列三公，为最高行政长官，辅助皇帝处理政务，同时文武百官的管理。帝国总理。",
     "文武百官的管理", "帝国总理"},
    {GongTaiWei, "太尉", "掌管军事的最高官员，为全国最高军事长官。帝国军委主席。", "军委主席，国家战事战乱负责",
     "陆军部长，总司令"},
    {GongYuShiDafu, "御史大夫", "御史大夫负责监察百官。帝国纪委书记，检察长。", "负责监察百官减少贪腐", "检察长"},
    {QingFengChang, "奉常", "掌管宗庙祭祀，礼仪制定等。帝国文化部长。", "宗庙祭祀，礼仪制定", "文化部长"},
    {QingLangZhongLing, "郎中令", "宫廷侍卫的统领。安全部队领导，帝国国防部部长。", "宫廷侍卫管理，皇家安全责任",
     "国防部长"},
    {QingTaiPu, "太仆", "掌管宫廷御马和全国马政兼掌全国畜牧业。农业及后勤部部长。", "负责全国畜牧业", "后勤部长"},
    {QingYanWei, "廷尉", "负责全国的司法。帝国最高法院院长。", "负责全国的司法，依法治国", "最高法院院长"},
    {QingWeiWei, "卫尉", "掌管京城卫戍，保证京城安全。帝国京城警察局局长。", "保障京城安全", "京城安全部长"},
    {QingDianKe, "典客", "管诸侯与少数民族部族首领朝觐事务，负责国家的外交事务。帝国外交部长。",
     "外交部长，安抚小国预防叛乱", "外交部长"},
    {QingZongZheng, "宗正", "掌管的是皇室事务和宗室事务。", "负责皇室事务和宗室事务", "皇家管家"},
    {QingShaoFu, "少府", "负责宫廷的财政开销收支。", "负责宫廷的财政", "皇家财政"},
    {QingZhiSuNeishi, "治粟内史", "负责徭役赋税，掌管盐铁等国家资源。财政部长，财务主管。", "负责税收发展生产",
     "财政部长税务局长"},
    {BingShouWei, "侍卫"},
};

// Both kinds of fighting share one text, so the status cannot be told from the words. A status
// without a row is shown with the fallback in GetOfficerStatus.
constexpr Label<OfficerStatus> activities[] = {
    {OfficerStatus::Entry, "进入大殿"},         {OfficerStatus::Walking, "走路中"},
    {OfficerStatus::ReportPrepare, "准备汇报"}, {OfficerStatus::ReportQueue, "排队汇报"},
    {OfficerStatus::Reporting, "汇报中"},       {OfficerStatus::Talking, "谈话中"},
    {OfficerStatus::Quarrel, "争吵中"},         {OfficerStatus::Fighting, "打架中"},
    {OfficerStatus::GroupFighting, "打架中"},   {OfficerStatus::Home, "在家中"},
    {OfficerStatus::GoHome, "回家中"},
};

// Read without a fallback: a charge that has no row gives an empty string.
constexpr Label<ImpeachType> charges[] = {
    {ImpeachType::AroundInStreet, "上班摸鱼，滥竽充数"},
    {ImpeachType::Corruption, "贪污腐败"},
    {ImpeachType::BetrayalCountry, "通敌卖国"},
    {ImpeachType::UsurpEmperor, "篡权夺位"},
};

// The line that tells of an appointment for which the caller has none.
std::string AppointmentText(const HallPlace &seat) {
    // Any source other than Dog gets the wording for a worthy man.
    const bool isDog = seat.source_type == PlaceOfficerSourceType::Dog;
    return Format(isDog ? "任命狗蛋为{0}" : "任命贤人为{0}", GetOfficerInfo(seat.officer_type).full_name);
}

}  // namespace

const std::vector<std::string> populNames =
    Split("大壮 小壮 狗圣 狗蛋 二蛋 傻柱 二愣子 二狗 铁蛋 黑娃 狗剩 大毛 小毛", " ");
// The literals are joined before they are split, so each piece needs a space at its end; without
// it the last word of one line and the first of the next would become one.
const std::vector<std::string> abilitys = Split("才高八斗 出类拔萃 卓尔不群 博学多才 博学多识 有盖世之才 刚锋芒毕露 "
                                                "有满腹经纶 是词人才子 是当世才度 学富五车 怀珠宝玉",
                                                " ");
const std::vector<std::string> relative1 = Split(
    "大爷 伯伯 大娘 婶婶 大妈 堂哥 堂弟 堂姐 姑姑 姑父 堂舅 堂姨 堂姨妈 姑姥 姑外婆 表哥 表弟 表姐 太爷 老太 太公 姐夫 "
    "妹夫 姑妈 三爷 三奶 堂大爷 堂伯父 堂伯 堂叔 表伯 姑姥爷 姑外公 表舅 表叔 太姥爷 太外公 舅舅 舅爷 表大爷 表伯父 "
    "表伯 表叔 表哥 表弟 表姐 太姥 太外婆 姥爷 外公 表姨 表姨妈 舅姥爷 姥姥 外婆 外奶 姨奶 姨爷 姨姨 姨妈 妗奶 舅奶 "
    "妗子 弟媳 表姐 三姥爷 舅外公 舅姥 舅外婆 姨姥 表舅 三外公 大姥爷 大外公 太姥爷 太外公 太姥 隔壁老王",
    " ");
// A repeated word is drawn more often: 表哥 stands here three times among 20 words, so an even draw
// gives it in 3 of 20 cases.
const std::vector<std::string> relative2 = Split(
    "表哥 表弟 大爷 儿子 外甥 侄子 邻居 女儿的外甥 堂哥 堂弟 表哥 表弟 姐夫 妹夫 堂叔 表伯 表叔 表叔 表哥 表弟", " ");
const std::vector<std::string> officerPeopleNames =
    Split("饥民 灾民 饿民 饥民+ 灾民+ 饿民+ 饥民++ 灾民++ 饿民++ 饥民+++ 灾民+++ 饿民+++", " ");
const std::vector<std::string> officerPeopleRobberNames = Split("暴徒 强盗 匪民 杀人犯+ 野蛮人 抢劫犯 非人类", " ");

// Built by a function that is called on the spot, which keeps the names of BlockPropType inside
// it, while those of BlockOfficerType are open in the whole namespace.
const std::vector<BlockPropType> PropGifts = [] {
    using enum BlockPropType;
    return std::vector{MainFood,
                       MainGold,
                       MainBookWar,
                       AnimalHorse,
                       NormalCloth,
                       NormalBronzeWare,
                       WeaponArrow,
                       PlantHerb,
                       GeneralEgg,
                       GeneralWine,
                       GeneralSalt,
                       NormalCoal,
                       TreasureJadeRuyi,
                       NormalStone,
                       NormalWood,
                       NormalIronOre,
                       NormalGoldOre,
                       GeneralMeat,
                       NormalFossil,
                       PlantSeed,
                       NormalBag,
                       GeneralWine,
                       TreasureCrystalSulphur,
                       TreasureCrystalWhite,
                       TreasureCrystalGreen,
                       TreasureCrystalYellow,
                       TreasureCrystalPurple,
                       PlantFlower,
                       PlantLonicera,
                       PlantAdonis,
                       PlantGinseng,
                       PlantHerbVirus,
                       PlantHerbEnergy,
                       PlantHerbMoreChilds,
                       AnimalCow,
                       AnimalDog,
                       AnimalPig,
                       AnimalCat,
                       AnimalSheep,
                       AnimalChicken,
                       AnimalDuck,
                       AnimalCamel,
                       AnimalDeer,
                       AnimalDonkey};
}();

// Fills a seat if it exists and is free, and otherwise changes nothing. An empty note is replaced
// by a line built from the seat, and the callback may be empty.
void OnCreateOfficer(PlaceOfficerSourceType sourceType, BlockOfficerType officerType, float able, int flag,
                     BlockOfficerType parentOfficer, const std::string &note,
                     const std::function<void(bool)> &callback) {
    auto seat = HallPlace::GetPlace(officerType);
    const bool isFree = seat && seat->status < 1;
    if (isFree) {
        // Has to be set before the later steps: PlaceUpdate stores it, Add and the hook receive
        // the seat with it, and AppointmentText chooses its wording by it.
        seat->source_type = sourceType;
        HallPlace::PlaceUpdate(*seat);
        const OfficerRef officer = HallOfficer::Add(*seat, parentOfficer, able, flag);
        hallHooks.seatOfficer(*seat, officer);
        HallOfficerHistory::Add(true, officerType, OfficerActionType::NewJob);
        Narrate(note.empty() ? AppointmentText(*seat) : note);
        // The treasurer is hired to borrow; paying him could need another loan.
        if (officerType != QingZhiSuNeishi) HallOfficer::OfficerSalary(*officer);
        // Reported last, when the seat, the officer, the history and any salary have been dealt
        // with.
        GameController::OnOperation(OnOperationType::OfficerEnroll, officerType);
    }
    // Stands outside the condition so that the caller also hears of a refusal, as false.
    if (callback) callback(isFree);
}

void AutoCreateOfficer(BlockOfficerType officerType) {
    const auto seat = HallPlace::GetPlace(officerType);
    // Checked here as well as in OnCreateOfficer, because the bounty is paid before that call and
    // must not be spent on a seat that is held.
    if (!seat || seat->status > 0) return;
    const std::string title = GetOfficerFullName(officerType);
    // The treasurer is hired without a bounty, just as OnCreateOfficer pays him no salary on
    // entry.
    if (officerType != QingZhiSuNeishi) {
        // Formatted once, so the announcement and the entry for the payment show the same figure.
        const std::string bounty = Utils::FamatNumber0(seat->gold);
        Narrate(Format("悬赏黄金{0}招募天下贤才！", bounty));
        LogicFinanceController::PayGold(FinanceType::AppointOfficer, officerType, seat->gold,
                                        Format("支付招募[{0}]奖金{1}", title, bounty), false);
    }
    // The ability is drawn between 30 and 80, below the 60 to 90 of founding ministers. The note
    // is never empty, so OnCreateOfficer uses it instead of its own line.
    OnCreateOfficer(PlaceOfficerSourceType::Task, officerType, float(Random::Range(30, 80)), 0, HuangDi,
                    Format("已招聘到{0}", title));
}

std::string GetOfficerFullName(BlockOfficerType type) { return LabelOf(titles, type, "其他"); }

OfficerInfo GetOfficerInfo(BlockOfficerType type) {
    const auto found = std::ranges::find(officeTexts, type, &OfficeTexts::office);
    // Only the first field is filled; the full name and the other texts stay empty, as they do for
    // HuangDi.
    if (found == std::end(officeTexts)) return {"无"};
    // The first field sets the title upright, one character to a line: 丞相 becomes 丞 above 相. The
    // split goes by UTF-8 characters, since each of these takes several bytes and a cut between
    // bytes would spoil it.
    return {Join(Utf8::Characters(found->full_name), "\n"), std::string(found->full_name), std::string(found->info),
            std::string(found->note), std::string(found->modern_name)};
}

std::string GetOfficerStatus(OfficerStatus status) { return LabelOf(activities, status, "发呆中"); }

std::string GetImpeachInfo(ImpeachType impeachType) { return LabelOf(charges, impeachType); }

std::string GetOfficerNameForRandom() {
    const std::vector<OfficerRef> ministers = HallOfficer::GetMainOfficers();
    // An empty court has nobody to draw from, so it gives an empty name before Pick is reached.
    return ministers.empty() ? "" : GetOfficerFullName(Random::Pick(ministers)->officer_type);
}

std::string PopulName() { return Random::Pick(populNames); }
std::string PopulAbility() { return Random::Pick(abilitys); }
std::string Relative1() { return Random::Pick(relative1); }
std::string Relative2() { return Random::Pick(relative2); }

}  // namespace OfficerHelper

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
