// The six gates, each with its workshop.
#pragma once

#include <map>
#include <optional>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "empire/army/Workshop.h"

namespace Orvane::Game::Lumbrell {

class DefenceGate : public Workshop {
public:
    int gate_id = 0;
    // Above 0 while it stands in the defence.
    int def_status = -1;
    int updated_at = 0, created_at = 0;

    MORE_FIELDS(Workshop, gate_id, def_status, updated_at, created_at)
    KEY(gate_id)

    // Every gate, the weakest first.
    static std::vector<DefenceGate> GetGates();
    // The gates whose workshop has craftsmen.
    static std::vector<DefenceGate> GetMfgGates();
    // Every gate by its kind.
    static std::map<BlockPropType, DefenceGate> Gates();
    // The lowest gate whose order is open.
    static std::optional<DefenceGate> GetTask();
    // The strongest gate that stands in the defence.
    static std::optional<DefenceGate> GetGate();
    // The gate of a kind.
    static std::optional<DefenceGate> GetGate(BlockPropType type);

    // Takes one from the stock and writes the row.
    static void UpdateGate(DefenceGate &gate);
    // Writes the row.
    static void OnUpdate(const DefenceGate &gate);
    // Notes that the workshops' wages are paid.
    static void OnUpdate(std::vector<DefenceGate> &gates);
    // Books what the unpaid craftsmen have made, and lets them leave.
    static void OnWorkerRunAway(std::vector<DefenceGate> &gates);
    // Books the work since the last booking.
    static void OnUpdateWorking(DefenceGate &gate);
    // Books the work of every workshop, so that the stock is what it should be by now.
    static void BookWorkshops();
    // Opens a gate's workshop and lets it stand in the defence; nothing for other kinds.
    static void Activation(BlockPropType type);
    // Takes every gate and its craftsmen away; only the first can be built.
    static void GameOverReset();
};

}  // namespace Orvane::Game::Lumbrell
