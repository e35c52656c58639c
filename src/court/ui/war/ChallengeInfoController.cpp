/*
 * Introduces the next idiom challenge with a boast, its target and its prizes. Show fills these
 * from the current level, if there is one, and a waiting note in the court's state takes the place
 * of the target text. From here OnPlay starts the challenge, and OnClose2 leaves without a lasting
 * change to the game's status.
 */
#include "court/ui/war/ChallengeInfoController.h"

#include "app/GameMaster.h"
#include "data/purse/BlockPropType.h"
#include "defence/challenge/ChallengeLevel.h"
#include "empire/records/CourtState.h"
#include "empire/records/HallNote.h"
#include "engine/format.h"
#include "foundation/util/CourtStatus.h"
#include "foundation/util/GameEnums.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ChallengeInfoController, "ZurezaDeru.ChallengeInfoController");

void ChallengeInfoController::Show() {
    BaseDialogController::Show();
    speaker->Display({"小小成语岂能难住我！", "尽管放马过来吧,本才子一定对答如流！", "简单挑战，不足为惧！",
                      "想挑战我?尽管放马过来吧!", "反手给你来个成语词典!", "土地!粮食!金钱!要啥有啥 尽管出题吧!"});
    const auto &level = Challenge::ChallengeLevel::CurrentLevel();
    goldPrize->SetActive(level.has_value());
    foodPrize->SetActive(level.has_value());
    tx_targets->text = "";
    // Without a level the prizes are hidden and the text stays empty, even if a note is waiting.
    if (!level) return;
    goldPrize->LoadData(BlockPropType::MainGold, ToInt(level->reward_gold));
    foodPrize->LoadData(BlockPropType::MainFood, ToInt(level->reward_food));
    tx_targets->text = Format("第{0}关\n完成{1}组成语接龙，奖励黄金{2},粮食{3},圈地若干。", level->lv, level->idiom_num,
                              Utils::FamatNumber0(level->reward_gold), Utils::FamatNumber0(level->reward_food));
    // Only the full-width comma gets a line break, so the prizes, which are parted by plain
    // commas, stay together.
    tx_targets->text = Replace(tx_targets->text, "，", "，\n");
    // The note comes after the replacement, so it keeps its own line breaks; the prizes are still
    // those of the level.
    if (!Court().now_note.empty()) tx_targets->text = Court().now_note;
}

void ChallengeInfoController::OnPlay() { GameMaster::ToChallengeMain(); }

void ChallengeInfoController::OnClose2() {
    // Read before anything else, so that whatever the two calls below do to the status is undone
    // at the end.
    const GameStatus status = CourtStatus::Get();
    HallNote::Init();
    OnClose();
    CourtStatus::Set(status);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
