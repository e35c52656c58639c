// Builds every template, scene and clip there is and prints what is wrong with them.
#include <cstdio>

#include "engine/resources.h"

int main() {
    const std::vector<std::string> problems = Resources::CheckAll();
    for (const std::string &problem : problems) std::puts(problem.c_str());
    std::printf("%zu templates, %zu scenes\n", Resources::Templates().size(), Resources::Scenes().size());
    return problems.empty() ? 0 : 1;
}
