/*
 * Reads a tool's words by place, with a default where the line is too short, and ends the program
 * on a number that does not fit.
 */
#include "tools/common/Arguments.h"

#include <cstdio>
#include <cstdlib>

#include "engine/parse.h"

Arguments::Arguments(int count, char **arguments, std::string_view usage)
    : words(arguments + 1, arguments + count), usage(usage) {}

std::string Arguments::Word(size_t place, std::string_view otherwise) const {
    return place < words.size() ? words[place] : std::string(otherwise);
}

// The default is returned unchecked; only a given word must fit the range.
int Arguments::Number(size_t place, int otherwise, int least, int most) const {
    return place < words.size() ? NumberOf(words[place], least, most) : otherwise;
}

int Arguments::NumberOf(std::string_view text, int least, int most) const {
    const std::optional<int> number = ParseNumber<int>(text);
    if (!number || *number < least || *number > most) Refuse();
    return *number;
}

// Removes every occurrence and moves later words up, so take options before reading words by
// place.
bool Arguments::TakeOption(std::string_view option) { return std::erase(words, option) > 0; }

void Arguments::Refuse() const {
    constexpr int WrongCall = 2;
    std::fprintf(stderr, "usage: %s\n", usage.c_str());
    std::exit(WrongCall);
}
