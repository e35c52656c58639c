/*
 * Pauses the mine for as long as the dialog is open and lets the player switch music and sound.
 * Show sets the pause and Disabled lifts it, so the closing methods need not do so themselves.
 * Each switch changes the stored setting, hands the new value to the audio manager and has display
 * mark it again.
 */
#include "miner/ui/PauseController.h"

#include "app/GameMaster.h"
#include "app/menus/MainButton.h"
#include "data/player/EmpUser.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/CallIfThere.h"
#include "miner/core/GameController.h"
#include "miner/player/MinerUser.h"
#include "miner/ui/AudioManager.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(PauseController, "Miner.PauseController");

void PauseController::Show() {
    BaseDialogController::Show();
    GameController::SetPaused(true);
    display();
}

void PauseController::Disabled() { GameController::SetPaused(false); }

// A mark is active for every value other than 1. Without player data the marks stay as they were.
void PauseController::display() {
    if (!MinerUser::HasData()) return;
    if (musicClose) musicClose->SetActive(MinerUser::Data().music != 1);
    if (soundClose) soundClose->SetActive(MinerUser::Data().sound != 1);
}

void PauseController::onClickMusic() {
    if (!MinerUser::HasData()) return;
    // The toggle has to come first, since the next two steps read the setting that it leaves
    // behind.
    MinerUser::ToggleMusic();
    AudioManager::Instance()->setBackgroundMusic(MinerUser::Data().music);
    display();
}

void PauseController::onClickSound() {
    if (!MinerUser::HasData()) return;
    MinerUser::ToggleSound();
    AudioManager::Instance()->setSound(MinerUser::Data().sound);
    display();
}

void PauseController::onClickExit() { CallIfThere(GameController::Instance(), &GameController::UserExit, true); }

// The running task decides before the user's state does: with a task it is the lucky money menu,
// otherwise the scene before or the login.
void PauseController::OnBack() {
    if (AppConstant::gameSceneStatus == GameSceneStatus::ExecuteTask) MenuActions::OnGameLuckyMoney();
    else if (EmpUser::IsStart()) GameMaster::ToSceneBefore();
    else MenuActions::OnLogin();
}

}  // namespace Orvane::Game::Lumbrell::Miner
