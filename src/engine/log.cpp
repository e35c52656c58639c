/*
 * Errors are counted without limit while only the newest hundred texts are kept; the queries read
 * from both, and every line goes to standard error.
 */
#include "engine/log.h"

#include <algorithm>
#include <cstdio>
#include <deque>
#include <exception>
#include <set>

namespace {
int errors = 0;

// The last errors. Made on first use, since registries report before main begins.
std::deque<std::string> &Recent() {
    // Never deleted, so that errors can still be logged while static objects are destroyed at
    // exit.
    static auto *recent = new std::deque<std::string>;
    return *recent;
}

// Writes one line after its mark.
void Write(const char *mark, std::string_view text) {
    std::fprintf(stderr, "%s%.*s\n", mark, int(text.size()), text.data());
}
}  // namespace

namespace Log {

void Info(std::string_view text) { Write("", text); }
void Warn(std::string_view text) { Write("warning: ", text); }

void Error(std::string_view text) {
    ++errors;
    Recent().emplace_back(text);
    if (Recent().size() > 100) Recent().pop_front();
    Write("error: ", text);
}

void WarnOnce(std::string_view text) {
    static std::set<std::string, std::less<>> said;
    if (said.emplace(text).second) Warn(text);
}

int Errors() { return errors; }
const std::string &LastError() {
    static const std::string none;
    return Recent().empty() ? none : Recent().back();
}

std::vector<std::string> ErrorsSince(int count) {
    // With 250 errors logged, a count of 240 gives the last 10 texts; a count of 100 asks for 150
    // and gets the 100 kept.
    const int fresh = std::clamp(errors - count, 0, int(Recent().size()));
    return {Recent().end() - fresh, Recent().end()};
}

void Caught(std::string_view name) {
    try {
        // Throws the current exception again to learn its type; with none being handled, this
        // would end the program.
        throw;
    } catch (const std::exception &error) { Error(std::string(name) + ": " + error.what()); } catch (...) {
        Error(std::string(name) + ": unknown error");
    }
}

}  // namespace Log
