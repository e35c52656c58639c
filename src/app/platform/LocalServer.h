// The game server for one machine, which begins and ends with the game. Play scripts order it:
//
//     server refuse users/login 请稍后再试     the endpoint, or * for all, refuses with this reason
//     server nonsense users/login [TEXT]      answers this, or half a page
//     server fail users/login                 answers with an error
//     server answer users/login               as usual again
//     server silent / slow 3 / prompt         no answers; so many seconds late; at once
//     server off / on                         ends and starts the program
//     server forget                           its file is lost
//     server offer ver=2.0 ver_code=300000000 title=新版本 …    a newer version; a mere "server offer" ends it
#pragma once

#include <string>

namespace Orvane::Game::Lumbrell::LocalServer {

// Does nothing when the settings name other servers. Without the program there is a warning, and every request fails.
void Start();
void Stop();
bool IsRunning();
// From now on the server takes requests that are signed with this channel key.
void Accept(const std::string &channelKey);

}  // namespace Orvane::Game::Lumbrell::LocalServer
