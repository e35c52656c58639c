// What a row of the task board says and where a tap on it leads. TaskCard.cpp has a function for each kind of cell.
#pragma once

#include <functional>
#include <optional>
#include <string>

#include "data/modes/CourtTypes.h"
#include "empire/records/HallTask.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

struct TaskCard {
    // The card of a row; nothing while the record that it stands for is missing.
    static std::optional<TaskCard> Of(const HallTask &row);

    TaskType type{};
    // The policy that it proposes.
    OfficerTaskType officerTaskType = OfficerTaskType::Empty;
    std::string picture, name, info, time, level, detail, reward;
    // A remark below the other lines.
    std::string remark;
    // Whether the status lamp is lit, and whether the work is under way.
    bool isOn = false, isRunning = false;
    // Whether it has an arrow, and whether that moves.
    bool hasArrow = false, beckons = false;
    std::function<void()> tap;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
