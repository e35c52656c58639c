/*
 * Sets a battle up in two steps and then guards its status. Creation clears the shared state and
 * leaves the status at Pause; the first frame checks the hero and the level, spends the energy,
 * prepares the monsters and only then asks for Playing. Later changes come in through SetStatus,
 * which lets Accepts weigh them against the present status and drops those it refuses. An accepted
 * status is written first, and its screens, sounds or boss follow.
 */
#include "hero/battle/GameController.h"

#include "app/menus/MainButton.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "engine/draw.h"
#include "engine/tween.h"
#include "foundation/ui/CameraController.h"
#include "foundation/ui/Timer.h"
#include "foundation/ui/Toast.h"
#include "hero/battle/BaseHeroDialogController.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/BlockCharacter.h"
#include "hero/battle/Layers.h"
#include "hero/battle/PlayerController.h"
#include "hero/battle/SoundController.h"
#include "hero/battle/WarningController.h"
#include "hero/data/BattleLog.h"
#include "hero/data/HeroDevelopmentMaster.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"
#include "hero/data/HeroUserHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(GameController, "Hero.GameController");

namespace {

constexpr float ReviveShare = 0.5f;
constexpr float StartOfferDelay = 0.25f, VictoryDelay = 1;

// Notes how far the view reaches from the hero, for all that enters from outside it.
void MeasureView() {
    // Half the width, half the height and half the diagonal: a view of 8 by 6 gives 4, 3 and 5.
    const Area view = Camera::Main()->View();
    AppConfig::screenX = view.Width() / 2;
    AppConfig::screenY = view.Height() / 2;
    AppConfig::screenDistince = Vec2{AppConfig::screenX, AppConfig::screenY}.Length();
}

// Gives a lucky hero his first pick for free.
void OfferToTheLucky() {
    // Asked when the timer fires, not when it is set, because the battle may have ended in
    // between.
    if (HeroDevelopmentMaster::IsLucky() && !BattleStatus::IsOver()) ScreenHooks::showStartOffer();
}

}  // namespace

void GameController::Created() {
    SceneSingleton::Created();
    BattleStatus::battle = Ref(this);
    BattleStatus::status = GameStatus::Pause;
    AppConstant::gameType = GameSceneType::Hero;
    Layer::SetCollisionTable();
    AddSortingLayer("Front");
    BlockCharacter::Clean();
    HeroUserHelper::Reset();
    HeroDevelopmentMaster::Reset();
    WeaponHooks::reset();
}

void GameController::FirstFrame() {
    // Static, so it would otherwise keep its value from one run to the next.
    isBoss = false;
    CameraController::SetCameraMoveing(false);
    MeasureView();
    // Comes before the energy is spent, so a run that cannot start costs nothing.
    if (!CanStart()) return MenuActions::OnGameHeroMain();
    HeroUser::Init();
    EmpResourceUseHelper::UseEnergy(EnergyPerRun);
    MonsterHooks::init();
    HeroLevel::Display();
    SetStatus(GameStatus::Playing);
    BattleLog::Info(" gamestart.Status = GameStatus.Playing");
    ScreenHooks::showNewWeapons([self = Ref(this)] { Timer::Schedule(self, StartOfferDelay, OfferToTheLucky); });
}

bool GameController::CanStart() {
    // Only a hero without health brings up the message; a missing level returns false silently.
    if (HeroUserHelper::GetHp() > 0) return HeroLevel::currentLv > 0 && HeroLevel::CurrentLevelData();
    Toast::Show("数据错误！", 2);
    return false;
}

bool GameController::Accepts(GameStatus value) {
    using enum GameStatus;
    switch (value) {
    case GameStatus::Revive: return true;
    // Compares by the order of the enum, so a new status must be declared on the proper side of
    // BossAppear. While BossAppear itself is the status, a second request is refused.
    case BossAppear: return Status() < BossAppear;
    case GameoverFailed:
    case GameoverSuccessed: return BattleStatus::IsRunning();
    case Playing: return !BattleStatus::IsOver() && !BaseHeroDialogController::IsAnyOpen();
    default: return !BattleStatus::IsOver();
    }
}

void GameController::SetStatus(GameStatus value) {
    if (!instance || !Accepts(value)) return;
    if (value == GameStatus::Revive) return instance->Revive();
    BattleStatus::status = value;
    if (value == GameStatus::BossAppear) {
        WarningController::Get()->Show();
        SoundController::PlayBossMusic();
        MonsterHooks::createBoss();
    } else if (value == GameStatus::GameoverSuccessed) {
        // The status has changed already; only the screen waits for the second.
        instance->After(VictoryDelay, [] { ScreenHooks::showGameOver(GameStatus::GameoverSuccessed); });
    } else if (value == GameStatus::GameoverExit || value == GameStatus::GameoverFailed) {
        ScreenHooks::showGameOver(value);
    }
}

void GameController::Revive() {
    Tweens::RestartAll();
    // Writes the status directly, because Accepts would refuse Playing after an end. A dialog that
    // is still open keeps the battle paused.
    BattleStatus::status = BaseHeroDialogController::IsAnyOpen() ? GameStatus::Pause : GameStatus::Playing;
    OnRevive();
}

void GameController::OnRevive() { PlayerController::OnRevive(ReviveShare); }

}  // namespace Orvane::Game::Lumbrell::Hero
