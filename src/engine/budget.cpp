// How much of a frame may go into drawing pictures and characters for the first time.
#include <chrono>

#include "engine/internal/renderer.h"

namespace Budget {

namespace {

using Clock = std::chrono::steady_clock;
constexpr std::chrono::milliseconds PerFrame{5};
// Frames for which a size has to be asked for.
constexpr int Patience = 6;

int frame = 0;
bool isExact = true;
Clock::duration spent{};
Clock::time_point since;

}  // namespace

void BeginFrame(bool exact) {
    ++frame;
    isExact = exact;
    spent = {};
}

int Frame() { return frame; }
bool HasTime() { return isExact || spent < PerFrame; }

Spending::Spending() { since = Clock::now(); }
Spending::~Spending() { spent += Clock::now() - since; }

bool Wish::HasLasted() {
    if (last < frame - 1) first = frame;
    last = frame;
    return isExact || frame - first >= Patience;
}

}  // namespace Budget
