// The game server for one machine, which begins and ends with the game. Play scripts order it:
//
//     server refuse users/login 请稍后再试     the endpoint, or * for all, refuses with this reason
//     server nonsense users/login [TEXT]      answers this, or half a page
//     server fail users/login                 answers with an error
//     server lose hero/claim [3]              does the work but loses the answer, once or so many times
//     server answer users/login               as usual again
//     server silent [users/login]             nothing arrives there, and requests end by their time-out
//     server slow 3                           answers come so many game seconds late
//     server prompt                           neither silent nor slow
//     server off / on                         ends and starts the program
//     server crash                            it dies, and nobody tells the game
//     server forget                           its file is lost
//     server offer ver=2.0 ver_code=300000000 title=新版本 …    a newer version; a mere "server offer" ends it
#pragma once

#include <string>

namespace Orvane::Game::Lumbrell::LocalServer {

// Does nothing when the settings name other servers. Without the program there is a warning, and every request fails.
void Start();
// Ends the server and waits for that.
void Stop();
// Starts the server again if it has died; one that was stopped stays off.
void Revive();
// Whether it was started and not stopped.
bool IsRunning();
// From now on the server takes requests that are signed with this channel key.
void Accept(const std::string &channelKey);

}  // namespace Orvane::Game::Lumbrell::LocalServer
