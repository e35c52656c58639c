#include "engine/pages.h"

#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>

#include "engine/input.h"
#include "engine/internal/events.h"
#include "engine/internal/world.h"

namespace {

// A process of the desktop's opener that has not ended yet.
struct Opening {
    pid_t process;
    std::string address;
};
std::vector<Opening> openings;
std::string openedPage;

// Whether it begins with http or https, and has no blanks or control characters.
bool IsWebAddress(std::string_view address) {
    const auto starts = [&](std::string_view scheme) {
        return address.size() > scheme.size() &&
               std::ranges::equal(address.substr(0, scheme.size()), scheme, {},
                                  [](char c) { return char(std::tolower(uint8_t(c))); });
    };
    const bool clean = std::ranges::none_of(address, [](char c) { return uint8_t(c) <= ' ' || c == 0x7f; });
    return clean && (starts("http://") || starts("https://"));
}

// Says in the log and to the game that a page stays closed.
void TellNotOpened(const std::string &address) {
    Log::Warn("no browser opens " + address);
    Log::Guard(address, [&] { onPageNotOpened(address); });
}

// Hands the address to the desktop's opener as an argument, without a shell. SDL_OpenURL would hide its failure.
void StartOpener(std::string address) {
    std::string program = "xdg-open";
    char *const arguments[] = {program.data(), address.data(), nullptr};
    pid_t process = 0;
    if (posix_spawnp(&process, program.c_str(), nullptr, nullptr, arguments, environ) != 0) TellNotOpened(address);
    else openings.push_back({process, address});
}

}  // namespace

void Input::OpenPage(std::string_view address) {
    if (!IsWebAddress(address)) return Log::Warn("refused to open " + std::string(address));
    openedPage = address;
    if (Window::IsOpen()) StartOpener(openedPage);
}

const std::string &Input::OpenedPage() { return openedPage; }

void Stages::Pages() {
    for (const Opening &opening : std::exchange(openings, {})) {
        int status = 0;
        if (waitpid(opening.process, &status, WNOHANG) == 0) openings.push_back(opening);
        else if (status != 0) TellNotOpened(opening.address);
    }
}
