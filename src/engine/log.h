// What the program has to say of itself, on standard error.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Log {
// Writes a plain line.
void Info(std::string_view text);
// Writes a warning.
void Warn(std::string_view text);
// Writes an error, which fails a test or play script that doesn't expect it.
void Error(std::string_view text);
// The same line is said once in a run, for what would repeat in every frame.
void WarnOnce(std::string_view text);
// How many errors were logged since the start: tests and play scripts look here.
int Errors();
// The text of the last error.
const std::string &LastError();
// The texts of the errors after the first so many; only the last hundred are kept.
std::vector<std::string> ErrorsSince(int count);
// Logs what is being caught under the given name; for catch blocks.
void Caught(std::string_view name);
// Runs game code and logs whatever it throws under the given name, so that the frame goes on. True when it ended well.
template <class Run> bool Guard(std::string_view name, Run &&run) {
    try {
        run();
        return true;
    } catch (...) {
        Caught(name);
        return false;
    }
}
}  // namespace Log
