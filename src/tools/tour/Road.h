// The roads between the start screen and every scene, as lines of a play script. Tests and benchmarks walk them.
#pragma once

#include <string>
#include <vector>

namespace Orvane::Game::Lumbrell {

struct Road {
    // A line that begins with "maybe" taps what follows only if it comes: some dialogs show once a day.
    using Lines = std::vector<std::string>;

    // One for every scene in which a player can stay.
    static const std::vector<Road> &All();
    // Starts the server and takes a new player past the consent to the start screen.
    static void Begin();
    // Plays the lines; throws when one of them fails.
    static void Walk(const Lines &lines);

    // From the start screen into the scene.
    void Enter() const;
    // From the scene to the start screen, through the hall if the way leads there.
    void Leave() const;

    std::string scene;
    Lines in, out;
    // What changes the state that the modes share.
    Lines stir;
};

}  // namespace Orvane::Game::Lumbrell
