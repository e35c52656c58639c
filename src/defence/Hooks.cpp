// What the folders below want of the defence and the challenge.
#include "app/GameMaster.h"
#include "app/menus/Menus.h"
#include "data/ModeServices.h"
#include "data/purse/UnclaimedReward.h"
#include "defence/board/BoardHud.h"
#include "defence/board/Spoils.h"
#include "defence/board/chain/IdiomsController.h"
#include "defence/board/land/LandsResourcesController.h"
#include "foundation/ModeHooks.h"
#include "foundation/ui/ToastEx.h"

namespace Orvane::Game::Lumbrell {

// PayAll finds a payer by the name saved in the row, so the name registered here must match the
// one used when the spoils are kept.
AT_START(UnclaimedReward::AddPayer(Defence::Spoils::Payer, Defence::Spoils::PayUnclaimed));

// ---- The board
FILL(ModeServices::showTips, BoardHud::ShowTips);
// The scene type is ignored: the board has one place for its counter.
FILL(ModeHooks::goldCounter, [](GameSceneType) { return BoardHud::GetGoldPos(false); });
FILL(ModeHooks::cropCounter, [](GameSceneType) { return BoardHud::CropPos(); });
// This hook and the next belong together: what one hands out, the other takes back.
FILL(ModeHooks::getCropObj, LandsResourcesController::GetBlockCropAnim);
FILL(ModeHooks::recycleCropObj, LandsResourcesController::RecycleCropObj);
// The menu refers to the action by this text. The message appears only when no hint was given.
MENU_ACTION("IdiomsController.SetHintsIndexWord", [] {
    if (!Defence::IdiomsController::SetHintsIndexWord()) ToastEx::Show("本条使用已达上限！", 2);
});
MENU_ACTION("OnGameChallenge", GameMaster::ToChallengeMain);

}  // namespace Orvane::Game::Lumbrell
