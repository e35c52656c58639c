// Holds the hall's task board against the books, with queries of its own.
//
//     audit_tasks      in a script: fails on any finding
#pragma once

#include <string>
#include <vector>

namespace Orvane::Game::Lumbrell::ZurezaDeru::TaskBoardAudit {

// A line for each waiting task without a cell, for a wrong badge, and for each task that has outlived its cause.
// It needs the hall, and the state just after a tick.
std::vector<std::string> Findings();
// From now on logs the findings as errors whenever a month turns, in every reign of this process.
void RunEachMonth();

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::TaskBoardAudit
