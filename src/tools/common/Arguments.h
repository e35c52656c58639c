// The command line of a tool. One that makes no sense ends the program with its usage and exit code 2.
#pragma once

#include <limits>
#include <string>
#include <string_view>
#include <vector>

class Arguments {
public:
    static constexpr int Any = std::numeric_limits<int>::max();

    // Takes what `main` was given, and the line that tells how to call the tool.
    Arguments(int count, char **arguments, std::string_view usage);

    // The word at a place, counted from 0; `otherwise` when the line is shorter.
    std::string Word(size_t place, std::string_view otherwise = "") const;
    // The whole number at a place, which has to lie between `least` and `most`.
    int Number(size_t place, int otherwise, int least = 1, int most = Any) const;
    // A text of the line as such a number.
    int NumberOf(std::string_view text, int least = 1, int most = Any) const;
    // Takes an option like "--free" out of the line, and says whether it was there.
    bool TakeOption(std::string_view option);
    // Prints the usage and ends the program.
    [[noreturn]] void Refuse() const;

    // Without the program's name.
    std::vector<std::string> words;

private:
    std::string usage;
};
