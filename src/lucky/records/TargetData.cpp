/*
 * Parses a level's target list into propTypes and keeps the progress of each target. The
 * constructor strips the brackets and reads one target per comma. Later, Add and Remove both go
 * through Count, which ignores the kind of event that targetType does not name.
 */
#include "lucky/records/TargetData.h"

#include "lucky/board/BoardView.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/rules/ParseHelper.h"
#include "lucky/rules/RuleText.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// One piece of a target list.
PropTypeInfo ReadTarget(std::string_view piece) {
    PropTypeInfo target;
    // A help target has no amount or prop name; the text left after "help=" goes into info.
    if (piece.starts_with("help")) {
        target.propType = PropType::Help;
        target.info = RuleText::Without(piece, {"help", "="});
        return target;
    }
    const auto token = ParseHelper::GetRewardGold(piece);
    target.propType = token->propType;
    target.name = token->name;
    target.targetNum = token->num;
    if (const auto symbol = LuckyLevelDataHelper::GetPropSymbol(target.propType))
        target.spinGold = std::max(1, symbol->each_spin_gold);
    return target;
}

}  // namespace

TargetData::TargetData(std::string_view targetInfo) {
    const std::string list = RuleText::Without(targetInfo, {"<", ">"});
    for (const std::string_view piece : RuleText::Split(list, ','))
        if (!piece.empty()) propTypes.push_back(ReadTarget(RuleText::Trim(piece)));
}

bool TargetData::AsksForRemovals(std::string_view task) {
    for (const std::string_view word : {"消除", "清除", "消灭", "杀死"})
        if (task.find(word) != std::string_view::npos) return true;
    return false;
}

void TargetData::Count(TargetType event, PropType propType) {
    if (event != targetType) return;
    for (PropTypeInfo &target : propTypes)
        if (target.propType == propType) ++target.finishedNum;
    // The board is told even when no target matched, so boardView must be set before events
    // arrive.
    boardView->LevelInfo();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
