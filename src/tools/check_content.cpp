// Builds every template, scene and clip there is, reads the tables of sounds and outfits, and prints what is wrong.
// Registries report a name that is taken to the log, also before main begins, so any logged error fails this too.
#include <cstdio>

#include "engine/figure.h"
#include "engine/log.h"
#include "engine/resources.h"
#include "engine/sound.h"

int main() {
    const std::vector<std::string> problems = Resources::CheckAll();
    for (const std::string &problem : problems) std::puts(problem.c_str());
    const bool tablesAreRead = Figure::HasOutfit("villager") && Sound::Exists("button_clip");
    std::printf("%zu templates, %zu scenes\n", Resources::Templates().size(), Resources::Scenes().size());
    return problems.empty() && tablesAreRead && Log::Errors() == 0 ? 0 : 1;
}
