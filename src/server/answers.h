// The answers that a guest's requests have had, so that nothing is done twice and a lost answer can be recalled.
#pragma once

#include <functional>
#include <string>

#include "server/call.h"

namespace Orvane::Game::Lumbrell {

// So many answers are kept for each guest and endpoint. An open deal is always among the last of its endpoint.
constexpr int KeptAnswers = 20;

// A hash that is the same for a request of the caller's device and its re-sends.
std::string RequestIdentity(const Call &call, const std::string &path, const std::string &number);
// The answer that a request has had; without one, what `work` gives becomes it.
std::string AnswerOnce(Call &call, const std::string &path, const std::string &number,
                       const std::function<std::string()> &work);
// The reply that tells of a refusal, at the caller's time as its field gives it.
std::string Refused(RefusalCode code, const std::string &reason, std::string_view time = "");

}  // namespace Orvane::Game::Lumbrell
