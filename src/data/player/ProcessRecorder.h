// The lines that tell the player, one after another, what an action of the emperor does.
#pragma once

#include <cstdint>
#include <optional>
#include <string>

#include "data/modes/CourtTypes.h"

namespace Orvane::Game::Lumbrell {

class ProcessRecorder {
public:
    ProcessRecorder() = default;
    // Joins the queue at once.
    ProcessRecorder(ZurezaDeru::ProcessType process_type, const std::string &info);

    // Lines of the bookkeeping are dropped.
    static void Add(const ProcessRecorder &record);
    // "需要招聘" and the office's title when an officer is to be appointed.
    static void Add(ZurezaDeru::ProcessType processType, ZurezaDeru::BlockOfficerType officer_type);
    // Takes the first line out.
    static std::optional<ProcessRecorder> Get();
    // How many lines wait.
    static int Count();
    // Empties the queue.
    static void Clean();

    int64_t id = 0;
    int process_id = 0;
    ZurezaDeru::BlockOfficerType officer_type{};
    ZurezaDeru::ProcessType process_type{};
    std::string name, info, note;
};

}  // namespace Orvane::Game::Lumbrell
