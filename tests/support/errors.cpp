/*
 * Both checks work on one static list, which Unclaimed first fills with the errors logged since
 * its last call. Logged takes the matching errors out, so NoUnexpectedErrors, asked after it,
 * reports only the rest.
 */
#include "support/errors.h"

#include <string>
#include <vector>

#include "engine/log.h"

namespace {

// The errors that nobody has claimed so far.
std::vector<std::string> &Unclaimed() {
    static std::vector<std::string> unclaimed;
    // How many errors have been fetched, so that a claimed error does not come back.
    static int seen = 0;
    for (const std::string &error : Log::ErrorsSince(seen)) unclaimed.push_back(error);
    seen = Log::Errors();
    return unclaimed;
}

}  // namespace

testing::AssertionResult Logged(std::string_view text) {
    const auto contains = [text](const std::string &error) { return error.find(text) != std::string::npos; };
    if (std::erase_if(Unclaimed(), contains) > 0) return testing::AssertionSuccess();
    return testing::AssertionFailure() << "no error in the log says: " << text;
}

testing::AssertionResult NoUnexpectedErrors() {
    if (Unclaimed().empty()) return testing::AssertionSuccess();
    testing::AssertionResult result = testing::AssertionFailure();
    // The exchange empties the list, so the next test does not fail for these errors again.
    for (const std::string &error : std::exchange(Unclaimed(), {})) result << "\nunexpected error: " << error;
    return result;
}
