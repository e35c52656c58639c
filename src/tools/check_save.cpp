// Says what play has changed in a save that the next upgrade would undo, a line each, and then ends with 1.
//
//     check_save SAVE SHIPPED
#include <cstdio>
#include <filesystem>

#include "engine/upgrade.h"

int main(int count, char **arguments) {
    if (count != 3 || !std::filesystem::exists(arguments[1]) || !std::filesystem::exists(arguments[2])) {
        std::fprintf(stderr, "usage: check_save SAVE SHIPPED, two databases that exist\n");
        return 2;
    }
    Database save(arguments[1]);
    const std::vector<std::string> problems = ChangesAtRisk(save, arguments[2]);
    for (const std::string &problem : problems) std::fprintf(stderr, "error: %s\n", problem.c_str());
    return problems.empty() ? 0 : 1;
}
