/*
 * Runs one battle: it clears what the battle before left behind, picks and loads a level, lays out
 * the field, and then polls once a second for the next wave or the victory. The wave status is a
 * handshake: StartWave sets WAITTING_ENEMY_KILLED, and EnemysController sets it back to
 * CREATE_ENEMY when the wave is gone. Both statuses live outside the component and survive a
 * change of scene, so Reset has to come first in a new battle. A victory passes through
 * PlayGameOver, which sets the final status once KungfuController calls back.
 */
#include "defence/battle/GameController.h"

#include "data/idioms/DefenceLevelIdiom.h"
#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "defence/battle/CampMapsController.h"
#include "defence/battle/CharactersController.h"
#include "defence/battle/EnemysController.h"
#include "defence/battle/KingController.h"
#include "defence/battle/KungfuController.h"
#include "defence/battle/ScreenHooks.h"
#include "defence/board/AreasController.h"
#include "defence/board/BoardHud.h"
#include "defence/board/guides/GuiderCharacterStartController.h"
#include "defence/board/land/ItemsController.h"
#include "defence/units/SoliderController.h"
#include "empire/army/DefencePeople.h"
#include "empire/army/DefencePropAbility.h"
#include "empire/army/DefenceSoldier.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/army/DefenseLevel.h"
#include "empire/records/EmpCity.h"
#include "foundation/ui/CameraController.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(GameController, "Defence.GameController");

using ZurezaDeru::EmpCity;

namespace {

constexpr int IdiomsOfLongLevel = 4, CampHealthPerLevel = 10;
constexpr float SecondsUntilGuide = 2, SecondsUntilVictory = 2, SecondsUntilVictoryWithoutWaves = 3;

// All that outlives the scene of a battle.
struct Battle {
    GameStatus _status = GameStatus::Idle;
    // Zero is none of the named states, so no wave is due before OnPlay sets CREATE_ENEMY.
    WaveStatus _waveStatus{};
} battle;

// The first long level clears it for as long as the program runs.
bool isMoveBattlefield = true;

// Says that the level cannot be played.
void ReportBadLevel() { Toast::Show("关卡数据错误！", 2); }

// Gives a save of an earlier version what that version withheld from it.
void MendOlderSave() {
    using enum BlockPropType;
    // Builders used to die of their own barriers. One who was granted then is not counted in `total`.
    if (DefencePropAbility::Row builder = DefencePropAbility::GetData(PeopleBuilder);
        builder->status > 0 && builder->total == 0) {
        builder->num = builder->total = 1;
        DefencePropAbility::OnUpdate(*builder);
    }
    // Treasure land used to come late, and now comes one idiom before the soldiers.
    if (DefencePropAbility::Row treasure = DefencePropAbility::GetData(Treasure);
        treasure->status < 0 && DefencePropAbility::GetData(PeopleSoldier)->status > 0) {
        // With status at 1 the condition no longer holds, so the land is granted once.
        treasure->num = treasure->status = 1;
        DefencePropAbility::OnUpdate(*treasure);
    }
}

}  // namespace

// ---- The start

void GameController::Created() {
    SceneSingleton::Created();
    AppConstant::gameType = GameSceneType::Defence;
    AddSortingLayer("Arrow");
    AddSortingLayer("Weapon");
}

void GameController::FirstFrame() {
    Reset();
    if (DefenseLevel::DefCurrentLevelId < 1) ChooseCityLevel();
    else if (!EmpCity::CurrentCity()) EmpCity::SetCurrentCity(EmpCity::Activation(""));
    if (Init()) OnPlay();
    // Set even if the level could not be laid out; the check loop has not been started then.
    SetStatus(GameStatus::Playing);
}

bool GameController::ChooseCityLevel() {
    std::optional<EmpCity> city = EmpCity::GetAttackingCity();
    if (!city) city = EmpCity::Activation("");
    EmpCity::SetCurrentCity(city);
    DefenseLevel::DefCurrentLevelId = city ? city->lv : DefenseLevel::GetLevels().back().level_id;
    return DefenseLevel::CurrentLevelData().has_value();
}

void GameController::Reset() {
    // An ended status refuses later changes in SetStatus, so without this a second battle could
    // not become Playing.
    battle = {};
    DefenseLevel::WaveId = 0;
    DefenseLevel::Reset();
    CampMapsController::Reset();
    CallIfThere(IdiomBoard::Get(), &IdiomBoard::Reset);
    AreasController::Reset();
    KingController::Reset();
    ItemsController::Reset();
    KungfuController::Reset();
    SoliderController::Reset();
}

bool GameController::Init() {
    EmpUser::Init();
    if (!DefenseLevel::CurrentLevel()) {
        ReportBadLevel();
        return false;
    }
    if (DefenseLevel::IdiomNum() >= IdiomsOfLongLevel) isMoveBattlefield = false;
    EmpResource::Init();
    MendOlderSave();
    DefenceWeapon::BookFactories();
    DefenceSoldier::Init();
    DefenceFarmer::Init();
    DefenceArtisan::Init();
    DefenceBuilder::Init();
    DefenseLevel::Init();
    CampMapsController::Get()->TakePlace();
    UpdateKingLevel();
    After(1, KungfuController::Init);
    // With the road known at once, the first enemy leaves about 4.2 s after the start: 0.2 until
    // the loop runs, 1 until its first check and 3 in Release. The guide comes up at 2 s, before
    // that, and holds the enemies back while it is shown.
    if (DefenseLevel::DefCurrentLevelId == 1)
        After(SecondsUntilGuide, [] { GuiderCharacterStartController::Get()->Show(); });
    return true;
}

void GameController::OnPlay() {
    const std::optional<DefenceLevelIdiom> first = DefenceLevelIdiom::GetLevelFirst(DefenseLevel::DefCurrentLevelId);
    if (!first) return ReportBadLevel();
    const DefenseLevel level = *DefenseLevel::CurrentLevelData();
    // A camp_hp below 2 counts as not given: level 7 then gets 7 * 10 = 70.
    const int campHealth = level.camp_hp >= 2 ? level.camp_hp : level.level_id * CampHealthPerLevel;
    CampMapsController::Init(float(campHealth), level.shooter, level.shield_shooter);
    KingController::CreateGuarder();
    CharactersController::Get()->IdiomsStart(level, *first);
    // Reads the board that IdiomsStart has just filled, so it can't come earlier.
    KingController::Get()->KeepClearOf(IdiomBoard::Get()->Dragon()->Cell());
    BoardHud::Progress();
    SetWaves(WaveStatus::CREATE_ENEMY);
    After(0.2f, [this] {
        Run(CheckGameStatus());
        CameraController::OnDragEnd(0.25f);
    });
}

// The static state stays as it is here; FirstFrame of the reloaded scene resets it.
void GameController::Replay() { CallIfThere(instance, &GameController::StopAll); }

void GameController::UpdateKingLevel() { CallIfThere(KingController::Get(), &KingController::SetLv); }

// ---- Waves and the end

Routine GameController::CheckGameStatus() {
    while (Status() < GameStatus::Reporting) {
        co_await 1;
        if (Guide::IsAnyShown()) continue;
        if (DefenseLevel::WavesTotal() == 0) {
            if (!DefenseLevel::IsFinishedIdiom() || EnemysController::IsEnemys()) continue;
            co_await SecondsUntilVictoryWithoutWaves;
        } else {
            if (Waves() != WaveStatus::CREATE_ENEMY) continue;
            // With 3 waves, WaveId 0 to 2 start waves 1 to 3, and at 3 only the victory is left to
            // check.
            if (DefenseLevel::WaveId < DefenseLevel::WavesTotal()) {
                StartWave();
                continue;
            }
            // Read before the pause: a chain that is finished within these 2 s waits for the next
            // round, while the enemies are looked for after it.
            const bool isChainDone = DefenseLevel::IsFinishedIdiom();
            co_await SecondsUntilVictory;
            if (!isChainDone || EnemysController::IsEnemys()) continue;
        }
        PlayGameOver(GameStatus::GameoverSuccessed);
        co_return;
    }
}

void GameController::StartWave() {
    const int wave = DefenseLevel::WaveId + 1;
    // WaveId stays put until the last enemy has left the camp, so with the old status the next
    // check would start the same wave again.
    SetWaves(WaveStatus::WAITTING_ENEMY_KILLED);
    EnemysController::CreateEnemy(DefenseLevelData::GetLevelData(wave));
    screenHooks.wavesNum(wave, DefenseLevel::WavesTotal());
}

void GameController::PlayGameOver(GameStatus gameStatus) {
    // The king's health is read at the time of the call, but the status changes only in the
    // callback; until then the battle still counts as running.
    if (KingController::Get()->hp <= 0) gameStatus = GameStatus::GameoverFailed;
    KungfuController::PlayCharacterBombGameOver([gameStatus](bool) { SetStatus(gameStatus); });
}

GameStatus GameController::Status() { return battle._status; }

void GameController::SetStatus(GameStatus status) {
    // The first end stands: a success that arrives after a defeat is dropped, and showResult runs
    // once per battle.
    if (battle._status >= GameStatus::Gameover) return;
    battle._status = status;
    if (status == GameStatus::GameoverFailed || status == GameStatus::GameoverSuccessed)
        screenHooks.showResult(status == GameStatus::GameoverSuccessed);
}

bool GameController::IsVictoryDue() {
    // WaveId reaches the total when the last enemy leaves the camp, not when it falls, so the
    // empty field is asked for separately. Without waves 0 >= 0 holds from the start.
    return Status() == GameStatus::Playing && DefenseLevel::WaveId >= DefenseLevel::WavesTotal() &&
           DefenseLevel::IsFinishedIdiom() && !EnemysController::IsEnemys();
}

WaveStatus GameController::Waves() { return battle._waveStatus; }
void GameController::SetWaves(WaveStatus status) { battle._waveStatus = status; }
bool GameController::IsMoveBattlefield() { return isMoveBattlefield; }

}  // namespace Orvane::Game::Lumbrell::Defence
