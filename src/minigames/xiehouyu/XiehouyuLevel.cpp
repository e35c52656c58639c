/*
 * Builds the offered characters from the answer and random picks, up to OptionCount in all: an
 * answer of 4 gets at most 6 wrong ones.
 */
#include "minigames/xiehouyu/XiehouyuLevel.h"

#include "engine/format.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

RECORD(XiehouyuLevel);

void XiehouyuLevel::Prepare() {
    constexpr int MostDraws = 130;
    if (!refers.empty()) return;
    refers = Utf8::Characters(answer);
    std::vector<std::string> pool = Utf8::Characters(idiom_refers);
    for (const char *separator : {",", "，", "；", ";"}) std::erase(pool, separator);
    if (pool.empty()) return;
    // The limit on draws ends the loop when the pool has too few different characters to fill the
    // options.
    for (int draws = 0; draws < MostDraws && std::ssize(refers) < OptionCount; ++draws) {
        const std::string &pick = Random::Pick(pool);
        if (std::ranges::count(refers, pick) > 0) continue;
        refers.insert(refers.begin() + Random::Range(0, int(refers.size())), pick);
    }
}

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
