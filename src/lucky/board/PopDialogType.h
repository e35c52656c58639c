// The dialogs that the game asks for, and one request in the queue.
#pragma once

#include <vector>

#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

ENUM(PopDialogType, LevelInfo = 0, SelectLevel = 1, LevelStart = 2, SelectItem = 3, SelectSymbol = 4, SpinInfos = 5,
     SpinInfosExtra = 6, ImmediateSelectSymbol = 7, LoadLevel = 8, AssignSymbol = 9, PayInfo = 10, GameoverFailed = 11,
     GameoverSuccessed = 12)

struct PopDialogTypeEx {
    PopDialogType popDialogType{};
    // For SelectSymbol: the quality of the offer; Empty is the usual one.
    PropQualityType qualityType{};
    // For AssignSymbol: the symbols to choose from.
    std::vector<PropType> assignPropTypes;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
