/*
 * Announces a rent period with its number, the spins left and the sum that is due. TaskText is
 * shared with the success view, which repeats the task while targets are missing.
 */
#include "lucky/ui/levels/LuckyStartController.h"

#include "data/player/EmpUser.h"
#include "engine/format.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/rules/ParseHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(LuckyStartController, "Lucky.LuckyStartController");

void LuckyStartController::Show() {
    LuckyDialog::Show();
    const int period = LuckyLevelHelper::CurrentPayIndex();
    tx_title->text = Format("第{0}关", LuckyLevel::CurrentLevelId());
    // The index counts from 0, so the first period is shown as 1.
    tx_subLevel->text = Format("第{0}节", period + 1);
    tx_note->text = LuckyLevel::Note();
    ParseHelper::Display(
        Format("需要在{0}回合后支付<{1}金币>", LuckyLevelHelper::SpinsLeft(), LuckyLevelHelper::CurrentPayMoney()),
        tf_content);
    // The task is written in the first period only, and only if the level has one.
    if (period == 0 && !LuckyLevel::Info().empty())
        ParseHelper::Display("关卡任务：" + TaskText(), tf_contentLevelTarget);
}

void LuckyStartController::OnStart() {
    EmpUser::SetIsStart();
    OnClose();
}

std::string LuckyStartController::TaskText() {
    const std::string targets = LuckyLevel::TargetInfo();
    // The brackets appear only around targets that exist; without any, the task stands alone.
    return LuckyLevel::FormattingInfo(LuckyLevel::Info()) + (targets.empty() ? "" : "\n【" + targets + "】");
}

}  // namespace Orvane::Game::Lumbrell::Lucky
