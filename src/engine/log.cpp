#include "engine/log.h"

#include <algorithm>
#include <cstdio>
#include <deque>
#include <exception>
#include <set>

namespace {
int errors = 0;
std::string lastError;
std::deque<std::string> recent;

void Write(const char *mark, std::string_view text) {
    std::fprintf(stderr, "%s%.*s\n", mark, int(text.size()), text.data());
}
}  // namespace

namespace Log {

void Info(std::string_view text) { Write("", text); }
void Warn(std::string_view text) { Write("warning: ", text); }

void Error(std::string_view text) {
    ++errors;
    lastError = text;
    recent.emplace_back(text);
    if (recent.size() > 100) recent.pop_front();
    Write("error: ", text);
}

void WarnOnce(std::string_view text) {
    static std::set<std::string, std::less<>> said;
    if (said.find(text) == said.end()) said.emplace(text), Warn(text);
}

int Errors() { return errors; }
const std::string &LastError() { return lastError; }

std::vector<std::string> ErrorsSince(int count) {
    const int fresh = std::clamp(errors - count, 0, int(recent.size()));
    return {recent.end() - fresh, recent.end()};
}

void Caught(std::string_view name) {
    try {
        throw;
    } catch (const std::exception &error) { Error(std::string(name) + ": " + error.what()); } catch (...) {
        Error(std::string(name) + ": unknown error");
    }
}

}  // namespace Log
