// Who is signed in. A device's recent sessions all stay valid, since the answers to its logins may come late.
#pragma once

#include <string>

#include "server/call.h"

namespace Orvane::Game::Lumbrell {

// So many sessions of a guest are kept: more than the logins that a game sends within its time-out.
constexpr int KeptSessions = 100;

// Signs a guest in and gives the session id, of which only the hash is kept. A re-send gets the same one.
std::string OpenSession(Call &call, const ServerUser &user);
// The guest whose device and session the call names; refuses when there is none.
ServerUser SignedInUser(Call &call);

}  // namespace Orvane::Game::Lumbrell
