#include "empire/sim/PolicyCourse.h"

#include <algorithm>
#include <cmath>
#include <string>
#include <string_view>
#include <vector>

#include "data/player/EmpUser.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "empire/army/DefenceGate.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/records/HallTaskPolicy.h"
#include "empire/records/Narration.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/GrainTax.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicLandController.h"
#include "empire/sim/LogicOfficerController.h"
#include "empire/sim/LogicPopularFeelingController.h"
#include "empire/sim/TaskPolicyHelper.h"
#include "engine/format.h"
#include "engine/maths.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::PolicyCourse {

namespace {

using enum OfficerTaskType;
using Policy = HallTaskPolicy;

struct Course;

// One execution: the policy's figures this time, and the number that its last line shows.
struct Execution {
    const Course &course;
    Policy policy;
    float shown = 0;
};

using Step = void (*)(Execution &);

// The figure that a policy's last line shows.
struct Figure {
    float Policy::*column = nullptr;
    float factor = 1;
};

// Where a policy leaves the usual way.
enum Habit { KeepsNarration = 1, Unscaled = 2, PaidAsDuty = 4 };

struct Course {
    OfficerTaskType kind;
    // The office that is given the task, and the one in whose name it is paid.
    BlockOfficerType office, payer;
    std::vector<Step> steps;
    std::string_view start, result;
    Figure figure;
    int habits = 0;
};

constexpr BlockOfficerType Nobody = BlockOfficerType::Empty, Chancellor = BlockOfficerType::GongChengXiang,
                           Commandant = BlockOfficerType::GongTaiWei, Rites = BlockOfficerType::QingFengChang,
                           Treasurer = BlockOfficerType::QingZhiSuNeishi;

// A fraction that is shown in per cent.
constexpr Figure Percent(float Policy::*column) { return {column, 100}; }

// ---- The steps of all policies

// Asks for the policy's gold and grain in a line.
void Ask(const Execution &run, std::string_view line) {
    NarrateOrder(Format(line, Utils::FamatNumber0(run.policy.gold), Utils::FamatNumber0(run.policy.food)));
}

// Asks for the cost of governing.
void Cost(Execution &run) { Ask(run, "申请执政费用黄金{0},粮食{1}！"); }

// Asks for the cost of a project.
void Grant(Execution &run) { Ask(run, "申请专项费用黄金{0},粮食{1}！"); }

// Pays the cost.
void Pay(Execution &run) {
    const FinanceType type = run.course.habits & PaidAsDuty ? FinanceType::OfficerTask : FinanceType::PolicyTask;
    LogicFinanceController::Pay(type, run.course.payer, run.policy.gold, run.policy.food);
}

// Adds the effects to the nation's figures.
void Effects(Execution &run) { EmpUser::PowerUpdate(run.policy); }

// Tells that the work begins.
void Start(Execution &run) { NarrateOrder(std::string(run.course.start)); }

// ---- The steps of some

// Works out the land anew.
void Land(Execution &) { LogicLandController::Init(false); }

// Looks whether the food crisis is over.
void Crisis(Execution &) { TaskHelper::OnFoodCrisisCheck(); }

// Pleases the people.
void Feeling(Execution &run) { LogicPopularFeelingController::PPF(TaskType::Empty, run.policy.ppf); }

// Raises the gold tax.
void GoldTax(Execution &run) { LogicFinanceController::TaxGoldGrow(ToInt(run.policy.gold_grow)); }

// Changes how fast the people grow; the line says in words which way.
void Births(Execution &run) {
    AddGrowth(BlockPropType::MainPopul, run.policy.popul_grow);
    run.shown = std::abs(run.policy.popul_grow);
}

// Raises the grain tax.
void RaiseTax(Execution &run) { run.shown = GrainTax::Raise(); }

// Lowers the grain tax.
void LowerTax(Execution &run) { run.shown = GrainTax::Cut(); }

// Sends soldiers home to the fields, as many as there are.
void Discharge(Execution &run) {
    const int men = std::min(std::abs(run.policy.soldier_num), ToInt(EmpResourceHelper::SoldierRealValue()));
    EmpResourceUseHelper::ReduceSoldier(float(men));
    LogicFinanceController::EarnPopul(FinanceType::PopulSoldierToFarmer, men);
    run.shown = float(men);
}

// Staffs the next weapon factory.
void StaffFactory(Execution &run) {
    std::vector<DefenceWeapon> weapons = DefenceWeapon::GetWeapons();
    if (const size_t next = size_t(run.policy.lv - 1); next < weapons.size())
        TaskPolicyHelper::EmployWorker(weapons[next], true);
}

// Opens the next gate and staffs the workshop of the one before.
void OpenGate(Execution &run) {
    std::vector<DefenceGate> gates = DefenceGate::GetGates();
    const size_t next = size_t(run.policy.lv);
    if (next < gates.size()) {
        gates[next].status = 1;
        DefenceGate::UpdateGate(gates[next]);
    }
    if (next - 1 < gates.size()) TaskPolicyHelper::BuyGateWork(gates[next - 1], true);
}

// What filling the crew of the workshop at a place of a list costs; nothing beyond its end.
template <class Shop> float CrewFee(const std::vector<Shop> &shops, int place) {
    return size_t(place) < shops.size() ? TaskPolicyHelper::CrewFee(shops[size_t(place)]) : 0;
}

// Fills an empty seat, after a line that says so.
void Recruit(BlockOfficerType office, const std::string &line) {
    if (LogicOfficerController::IsOfficer(office)) return;
    Narrate(line);
    OfficerHelper::AutoCreateOfficer(office);
}

// Makes sure that there is a minister of rites.
void FindRites(Execution &) { Recruit(Rites, "发现奉常一职为空，启动招募流程！"); }

// Lets the treasurer take part in the work on seeds.
void FindTreasurer(Execution &) {
    Narrate("开始进行种子改良政策");
    Narrate("由治粟内史大人前来参与");
    Recruit(Treasurer, "发现治粟内史一职为空，启动招募流程！");
}

const std::vector<Step> Plain{Cost, Pay, Effects, Start};

const Course courses[] = {
    {PolicyPopulIncrease,
     Chancellor,
     Chancellor,
     {Start, Cost, Pay, Effects, Births},
     "开始施行人口政策！",
     "完成人口政策,提高人口增长{0:N0}/秒"},
    {PolicyPopulReduce,
     Chancellor,
     Chancellor,
     {Start, Cost, Pay, Effects, Births},
     "开始施行人口政策！",
     "完成人口政策,人口大幅减少{0:N0}/秒"},
    {PolicyCivilMakeGame,
     Rites,
     Rites,
     {Cost, Pay, Effects, Feeling},
     "",
     "国家民心上涨{0:N0}%",
     Percent(&Policy::ppf),
     Unscaled},
    {PolicyHonestReform, Chancellor, Rites, Plain, "开始改革新政！", "完成改革新政,提高廉洁度,廉洁度增加{0:N0}%",
     Percent(&Policy::hon)},
    {PolicyHonestAccount, Chancellor, Rites, Plain, "开始编制户口！", "完成编制户口,提高科技,科技增加{0:N0}%",
     Percent(&Policy::st)},
    {PolicyHonestLaw, Chancellor, Rites, Plain, "开始统一法律！", "完成统一法律,提高廉洁度,廉洁增加{0:N0}%",
     Percent(&Policy::hon)},
    {PolicyPowerWeapon,
     Commandant,
     Chancellor,
     {Cost, Pay, Effects, StaffFactory, Start},
     "开始建造武器！",
     "完成建造武器,提高武力值,武力值增加{0:N0}%",
     Percent(&Policy::pow)},
    {PolicyPowerGate,
     Commandant,
     Chancellor,
     {Cost, Pay, Effects, OpenGate, Start},
     "开始建造城门！",
     "完成建造城门,提高武力值,武力值增加{0:N0}%",
     Percent(&Policy::pow)},
    {PolicyPowerGreatWall, Commandant, Chancellor, Plain, "开始建造长城！", "完成建造长城,提高武力值,武力值增加{0:N0}%",
     Percent(&Policy::pow)},
    {PolicyCivilWordFormation,
     Rites,
     Chancellor,
     {Effects, Start, Pay},
     "开始执行统一文字！",
     "完成统一文字,提高文明,文明值增加{0:N0}%",
     Percent(&Policy::civil)},
    {PolicyCivilSchool, Rites, Chancellor, Plain, "开始兴办学校！", "完成兴办学校,提高文明度,文明增加{0:N0}%",
     Percent(&Policy::civil)},
    {PolicyCivilUnifiedThought, Rites, Chancellor, Plain, "开始发布统一思想的政令！",
     "完成统一思想,提高文明度,文明增加{0:N0}%", Percent(&Policy::civil)},
    {PolicyCivilCulture,
     Nobody,
     Chancellor,
     {FindRites, Cost, Pay, Effects, Start},
     "开始发展文化娱乐行业！",
     "完成文化娱乐发展,提高清廉度,清廉增加{0:N0}%",
     Percent(&Policy::hon)},
    {PolicySoldierToFarmer,
     Commandant,
     Chancellor,
     {Cost, Pay, Discharge, Effects, Start},
     "减少士兵！",
     "士兵减少{0},农民增加{0}",
     {},
     KeepsNarration},
    {PolicyLandIncrease,
     Chancellor,
     Treasurer,
     {Grant, Pay, Effects, Start, Land},
     "开始施行扩建耕地政策！",
     "完成扩建耕地政策,增加耕地{0:N0}%",
     Percent(&Policy::lur)},
    {PolicyWaterSystem,
     Chancellor,
     Rites,
     {Effects, Crisis, Start, Grant, Pay, Land},
     "开始水利工程！",
     "完成水利工程,粮食生产大幅提高{0:N0}%",
     Percent(&Policy::ap)},
    {PolicyImprovedFarmTools,
     Nobody,
     Rites,
     {Effects, Start, Grant, Pay, Land},
     "开始研发工具！",
     "完成改善工具,提高生产效率,粮食产量增加{0:N0}%",
     Percent(&Policy::ap)},
    {PolicyResearchSeed,
     Nobody,
     Chancellor,
     {FindTreasurer, Grant, Pay, Effects, Land},
     "",
     "种子改良完成，粮食产量增加{0:N0}%",
     Percent(&Policy::ap)},
    {PolicyBizSilkRoads,
     Chancellor,
     Rites,
     {Pay, Effects, Start, GoldTax},
     "开始施行丝绸之路政策！",
     "丝绸之路政策实施,经济增长{0:N0}%",
     {&Policy::gold_grow},
     PaidAsDuty},
    {PolicyBizCanal,
     Chancellor,
     Rites,
     {Pay, Effects, Start},
     "开始开凿运河政策",
     "运河开凿成功",
     {},
     PaidAsDuty | Unscaled},
    {PolicyBizUniformMarket,
     Chancellor,
     Rites,
     {Pay, Effects, Start},
     "国家统一了度量衡",
     "国家科技水平进步{0:N0}%",
     Percent(&Policy::st),
     PaidAsDuty | Unscaled},
    {PolicyTaxIronSalt,
     Treasurer,
     Rites,
     {GoldTax, Pay, Effects, Start},
     "征收了盐铁税",
     "国家财政收入大幅提高,每秒税收+{0}",
     {&Policy::gold_grow},
     PaidAsDuty | KeepsNarration},
    {PolicyTaxAddIncome,
     Treasurer,
     Chancellor,
     {RaiseTax, Cost, Pay, Effects, Start},
     "增加粮食税收",
     "粮食税收提高+{0:N0}/秒",
     {},
     PaidAsDuty | KeepsNarration},
    {PolicyTaxReduceIncome,
     Treasurer,
     Treasurer,
     {LowerTax, Cost, Pay, Effects, Start},
     "减少粮食税收！",
     "减少税收，当前粮食税收为{0:N0}/秒",
     {},
     PaidAsDuty | KeepsNarration},
};

}  // namespace

int CarryOut(OfficerTaskType kind) {
    const auto course = std::ranges::find(courses, kind, &Course::kind);
    if (course == std::end(courses)) return 1;
    const auto row = Policy::Activation(kind);
    if (!row) return 1;
    if (!(course->habits & KeepsNarration)) ProcessRecorder::Clean();
    Execution run{*course, course->habits & Unscaled ? *row : Policy::RealTaskPolicy(*row, false)};
    if (course->figure.column) run.shown = run.policy.*course->figure.column * course->figure.factor;
    if (course->office != Nobody) LogicOfficerController::UseingOfficer(course->office);
    for (const Step step : course->steps) step(run);
    Narrate(Format(course->result, run.shown));
    return 1;
}

Price PriceOf(OfficerTaskType kind) {
    const auto course = std::ranges::find(courses, kind, &Course::kind);
    const auto row = Policy::GetPolicy(kind);
    if (course == std::end(courses) || !row) return {};
    const auto has = [&course](Step step) { return std::ranges::count(course->steps, step) > 0; };
    const Policy next = course->habits & Unscaled ? *row : Policy::RealTaskPolicy(*row, true);
    Price price;
    price.Hire(has(FindRites) ? Rites : course->office).Pay(next.gold, next.food);
    if (has(StaffFactory)) price.Pay(CrewFee(DefenceWeapon::GetWeapons(), row->lv), 0);
    if (has(OpenGate)) price.Pay(CrewFee(DefenceGate::GetGates(), row->lv), 0);
    return price;
}

void AddGrowth(BlockPropType kind, float perSecond) {
    auto row = EmpResource::Get(kind);
    if (!row) return;
    row->grow += perSecond;
    EmpResource::Update(*row);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::PolicyCourse
