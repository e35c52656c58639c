/*
 * Runs the court's scene: it loads the books, starts or resumes the empire, and drives it with a
 * tick each second. `Created` reads the tables before `FirstFrame` decides between asking for a
 * new empire and starting the clock. Each tick advances the month's progress, turns the month when
 * it is full, and then lets the other controllers work before the hall is redrawn. Progress and
 * status are shared outside this class, so the static methods also work without a scene. The end
 * of a reign is judged from the finance books and the hunger rate.
 */
#include "empire/sim/GameController.h"

#include <algorithm>
#include <cmath>
#include <string_view>
#include <utility>

#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/CourtHooks.h"
#include "empire/army/DefenseLevel.h"
#include "empire/records/CourtState.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallDisaster.h"
#include "empire/records/HallFinance.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallMessage.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallTask.h"
#include "empire/records/HallTaskMiner.h"
#include "empire/records/HallTaskOfficerAppoint.h"
#include "empire/records/HallTaskPolicy.h"
#include "empire/records/Labels.h"
#include "empire/records/TaskHelper.h"
#include "empire/records/ZurezaDeruRecord.h"
#include "empire/sim/GrainTax.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicController.h"
#include "empire/sim/LogicDebitController.h"
#include "empire/sim/LogicEventController.h"
#include "empire/sim/LogicLandController.h"
#include "empire/sim/LogicMobController.h"
#include "empire/sim/LogicSalaryController.h"
#include "empire/sim/LogicUrgentTaskController.h"
#include "empire/sim/OfficerActionController.h"
#include "engine/draw.h"
#include "engine/format.h"
#include "engine/maths.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/CameraController.h"
#include "foundation/ui/Timer.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(GameController, "ZurezaDeru.GameController");

namespace {

constexpr float TickSeconds = 1, CameraDelay = 0.25f;
// A tick moves the month's progress by this much, so a month of 60 takes 31 ticks.
constexpr float ProgressPerTick = 2;

// Idle and Peace have no row, which is how `SetEmpireStatus` knows to show nothing for them.
constexpr Label<NationalStatus> warnings[] = {
    {NationalStatus::Famine, "粮食产量不足！"},
    {NationalStatus::SevereFamine, "粮食产量严重不足！"},
    {NationalStatus::NaturalDrought, "旱灾导致粮食减产！"},
    {NationalStatus::NaturalEarthquake, "地震导致粮食减产！"},
    {NationalStatus::NaturalFloods, "洪涝导致粮食减产！"},
    {NationalStatus::NaturalSeaWave, "海啸导致粮食减产！"},
    {NationalStatus::War, "战乱导致饥民爆发！"},
};

// Begins a new month: pay, policies, land, debts and the balance.
void TurnMonth() {
    // Without this the progress would stay full and every later tick would turn the month again.
    // The month is raised before the salaries and debts below, so whatever reads it there gets the
    // new one.
    AppConfig::progressValue = 0;
    EmpUser::SetMonth(EmpUser::Month() + 1);
    EmpUser::Update();
    LogicSalaryController::SoldierSalary();
    LogicSalaryController::WeaponWorkerSalary();
    LogicSalaryController::GateWorkerSalary();
    HallTaskPolicy::UpdateSuccessRate();
    LogicLandController::Init(true);
    LogicDebitController::DueDebit();
    TaskHelper::FiscalDeficitTask();
}

// A hall in which a new empire is being picked must not run that empire's first months.
void TickUnlessWiped() {
    // A negative `start_at` marks an empire that is still to be founded. The clock itself keeps
    // running, so play goes on by itself once the founding is done.
    if (EmpUser::Data().start_at >= 0) GameController::Tick();
}

// Puts the first city that is not held under siege, with its memorial and its task.
void BeginSiege() {
    const std::string reason = "已被侵占";
    // When no city could be put under siege, there must be no memorial or task about one.
    if (!EmpCity::Activation(reason)) return;
    LogicEventController::InitEvent();
    TaskHelper::DefenceTaskStart(reason);
}

// Asks for a new empire, whose first city is under siege. The wipe leaves an older version's rows on the board.
void AskForEmpire() {
    dialogHooks.showEmpireStart();
    BeginSiege();
    TaskHelper::Repair();
}

// Brings siege, task board and desk in line with the books, which other modes and older versions have written.
void CatchUp() {
    // Only when no city is under attack already; otherwise each opening of the hall would add
    // another siege.
    if (!EmpCity::GetAttackingCity()) BeginSiege();
    EmpResourceHelper::CityInfo();
    TaskHelper::Repair();
    HallNote::WithdrawResignations();
}

}  // namespace

void GameController::Created() {
    SceneSingleton::Created();
    // An ended game would otherwise carry its final status into the new scene.
    if (Status() >= GameStatus::Gameover) Reset();
    // A new hall goes on with a fallen reign, but the time for verdicts is over: its chronicle stays closed.
    Court().hasFallen = false;
    AppConstant::gameType = GameSceneType::Zurezaderu;
    EmpResource::Init();
    ZurezaDeruRecord::Init();
    HallNote::Init();
    HallMessage::Init();
    HallTask::Init();
    HallTaskMiner::GetUndoNum();
    HallDisaster::GetUnreadNum();
    EmpCity::GetDefeceInfo();
    memorialHooks.init();
}

void GameController::FirstFrame() {
    // Dragging and pinching are off while the hall opens. A scene without a camera, or with one
    // that has no touch control, is left alone.
    if (const Ref<Camera> camera = Camera::Main())
        if (const Ref<TouchCamera> touch = camera->Get<TouchCamera>()) touch->drags = touch->pinches = false;
    if (EmpUser::Data().start_at < 0) {
        AskForEmpire();
    } else {
        // Purse and land are read afresh in `OnStart` before `CatchUp` compares siege and tasks
        // with them.
        OnStart();
        CatchUp();
        hallHooks.seatOfficers();
    }
    CameraController::OnDragEnd(CameraDelay);
}

void GameController::AppPaused(bool paused) {
    if (paused) {
        // If a second pause arrives before the first has ended, the remembered status stays; it
        // would otherwise become Pause, and the court could never leave it.
        if (!statusBeforePause) statusBeforePause = Status();
        return SetStatus(GameStatus::Pause);
    }
    // A video that ended meanwhile has set a status of its own.
    if (statusBeforePause && Status() == GameStatus::Pause) SetStatus(*statusBeforePause);
    // Forgotten even when it wasn't restored, so the next pause notes the status of its own time.
    statusBeforePause.reset();
}

void GameController::OnStart() {
    Init();
    OnPlay();
    SetStatus(GameStatus::Playing);
    // The clock calls the guarded tick. Callers that use `Tick` directly, as `Regent` does, go
    // without the check for a founded empire.
    if (!clock) clock = Every(TickSeconds, TickSeconds, TickUnlessWiped);
    CameraController::SetCameraMoveing(true);
}

void GameController::Init() {
    EmpResource::Init();
    LogicLandController::Init(false);
    GrainTax::Repair();
}

void GameController::OnPlay() {
    Timer::Schedule(0.2f, [] { CameraController::OnDragEnd(CameraDelay); });
}

void GameController::Tick() {
    // Read before the progress moves, so a full month is seen one tick late. With 60 to fill, tick
    // 30 goes from 58 to 60 and tick 31 finds 60 and turns the month.
    const bool isMonthOver = AppConfig::progressValue >= float(AppConstant::daySecond);
    // The step is split around the display, which therefore shows the middle of the tick: the
    // first one goes from 0 to 1, is shown, and goes on to 2.
    AppConfig::progressValue += ProgressPerTick / 2;
    hallHooks.displayProgress();
    AppConfig::progressValue += ProgressPerTick / 2;
    if (isMonthOver) TurnMonth();
    // Also runs in the tick that turned the month, and so works on the state after salaries and
    // debts. The hall is drawn last, to show the outcome of all of it.
    LogicController::Process(TickSeconds);
    LogicUrgentTaskController::Process();
    OfficerActionController::CheckUnusual();
    LogicMobController::Process();
    TaskHelper::CloseSettled();
    hallHooks.display();
}

// The extra one is the tick that finds the month full: 60 gives 30 + 1 = 31, and 61 gives 31 + 1 =
// 32.
int GameController::TicksInMonth() { return ToInt(std::ceil(float(AppConstant::daySecond) / ProgressPerTick)) + 1; }

void GameController::OnOperation(OnOperationType operationType, BlockOfficerType blockOfficer) {
    // The appointment is closed first, so the success rates, which are renewed after every kind of
    // operation, are worked out with it done.
    if (operationType == OnOperationType::OfficerEnroll)
        HallTaskOfficerAppoint::UpdateOfficerEnrollFinished(blockOfficer);
    HallTaskPolicy::UpdateSuccessRate();
}

void GameController::SetEmpireStatus(NationalStatus status) {
    if (const std::string warning = LabelOf(warnings, status); !warning.empty()) hallHooks.displayWarning(warning);
    // Both famines have a warning as well, so they show the text and the hungry emperor together.
    if (status == NationalStatus::Famine || status == NationalStatus::SevereFamine) hallHooks.emperorHungry();
}

const std::string &GameController::Reason() { return Court().reason; }

void GameController::SetReason(const std::string &reason) { Court().reason = reason; }

void GameController::OnGameover() {
    // The dialog is opened last, when the verdicts have been written.
    HallHistory::Close();
    GetCorruptionInfo();
    GetTaxStatus();
    dialogHooks.showGameOver();
}

void GameController::GetCorruptionInfo() {
    // Each verdict holds from so many per cent of embezzled grain, measured against the grain that arrived.
    constexpr std::pair<int, std::string_view> verdicts[] = {
        {200, "国家腐败不堪,拨款基本都被贪污了"},
        {100, "人人都见钱眼开,不论是非只看钱财,支出大部分都被贪污"},
        {50, "国家经常出现腐败现象,拨款被贪污了:{0}%"},
        {30, "国家出现腐败现象,拨款被贪污了:{0}%"},
        {6, "国家还算清廉{0}%"},
    };
    const double embezzled = HallFinance::GetFinanceHelper(true, true).foods;
    // The books' total includes the embezzled part, which is taken off here. Of 150 spent with 50
    // embezzled, 100 arrived, which makes 50 per cent and the third verdict. If nothing arrived,
    // the division is by 1 instead of 0.
    const double arrived = HallFinance::GetFinanceHelper(false, true).foods - embezzled;
    if (embezzled <= 0) return;
    const int percent = ToInt(std::nearbyint(100 * embezzled / std::max(arrived, 1.0)));
    // The table must fall from high to low, since the first limit reached ends the search. Below 6
    // per cent nothing is written.
    for (const auto &[from, text] : verdicts)
        if (percent >= from) return HallHistory::Add(HistoryType::FinalJudgement, Format(text, percent));
}

void GameController::GetTaxStatus() {
    constexpr float HeavyTax = 100, SomeHunger = 0.2f;
    const bool isHungry = LogicAgroProductivityController::GetHungerRate(true) > SomeHunger;
    // At most one line is written: heavy tax with hunger, heavy tax alone, or hunger alone.
    if (EmpResourceHelper::FoodTaxed() >= HeavyTax)
        HallHistory::Add(HistoryType::FinalJudgement,
                         isHungry ? "国家税收过重,生产力低下,导致农民饥饿率太高" : "国家税收过重，生产力低下");
    else if (isHungry) HallHistory::Add(HistoryType::FinalJudgement, "国家的生产力过低,导致农民饥饿率太高");
}

void GameController::Replay() {
    StopAll();
    Reset();
    OnPlay();
}

void GameController::OnError() {
    Timer::Schedule(1, [] { SetStatus(GameStatus::GameoverFailed); });
}

void GameController::OnSuccess() {
    AudioController::PlaySuccessIdiom();
    const int solved = DefenseLevel::IdiomFinishedNum;
    // The borders belong to the lower step: 16 solved leave 4 hints, 17 to 32 leave 3, 33 to 64
    // leave 2, and from 65 on there are none.
    if (solved > 64) AppConstant::hint = 0;
    else if (solved > 32) AppConstant::hint = 2;
    else AppConstant::hint = solved > 16 ? 3 : 4;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
