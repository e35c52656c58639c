// Makes the shipped database from all records and from the .tsv files beside them.
//
//     make_database FILE EDITION
//
// Prints what is wrong, a line each, and ends with 1; an earlier file then stays as it is.
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>

#include "engine/database.h"
#include "engine/resources.h"

int main(int count, char **arguments) {
    if (count != 3) {
        std::fprintf(stderr, "usage: make_database FILE EDITION\n");
        return 2;
    }
    std::vector<std::string> files;
    for (const auto &entry : std::filesystem::recursive_directory_iterator(Resources::ProjectPath("src")))
        if (entry.path().extension() == ".tsv") files.push_back(entry.path().string());
    std::sort(files.begin(), files.end());
    const std::vector<std::string> problems = MakeShippedDatabase(arguments[1], files, std::atoll(arguments[2]));
    for (const std::string &problem : problems) std::fprintf(stderr, "%s\n", problem.c_str());
    return problems.empty() ? 0 : 1;
}
