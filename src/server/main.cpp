// The game's server for one machine.
#include <charconv>
#include <csignal>
#include <cstdio>
#include <string>

#include <sys/stat.h>

#include "engine/log.h"
#include "engine/storage.h"
#include "server/api.h"
#include "server/http.h"

using namespace Orvane::Game::Lumbrell;

namespace {

volatile std::sig_atomic_t stopped = 0;

struct ServerOptions {
    std::string data;
    int port = 0;
    bool withParent = false;
    std::vector<std::pair<std::string, Api::Order>> orders;
};

constexpr const char *Usage =
    "server --data DIR [--port N] [--with-parent] [--refuse ENDPOINT] [--nonsense ENDPOINT] [--fail ENDPOINT]\n";

bool ReadOptions(int count, char **arguments, ServerOptions &options) {
    for (int i = 1; i < count; ++i) {
        const std::string name = arguments[i];
        if (name == "--with-parent") {
            options.withParent = true;
            continue;
        }
        if (++i == count) return false;
        const std::string value = arguments[i];
        if (name == "--data") options.data = value;
        else if (name == "--refuse" || name == "--nonsense" || name == "--fail")
            options.orders.push_back({value, {name.substr(2), ""}});
        else if (name == "--port") {
            const auto [end, error] = std::from_chars(value.data(), value.data() + value.size(), options.port);
            if (error != std::errc{} || *end || options.port < 0 || options.port > 65535) return false;
        } else return false;
    }
    return !options.data.empty();
}

void Serve(const ServerOptions &options) {
    // Sessions are the player's own, also in a folder that others may read.
    umask(0077);
    DataFolder::SetPath(options.data);
    // Makes the folder, for its owner only.
    DataFolder::Write("server.run", "");
    Api api(options.data);
    for (const auto &[endpoint, order] : options.orders) api.Give(endpoint, order);
    HttpServer server(options.port, [&](const HttpRequest &request) { return api.Answer(request); });
    const std::string port = std::to_string(server.Port());
    api.base = "http://127.0.0.1:" + port + "/";
    DataFolder::Write("server.run", "port " + port + "\ntoken " + api.Token() + "\n");
    std::printf("port %s\n", port.c_str());
    std::fflush(stdout);
    while (!stopped && server.Step(std::chrono::seconds(1), options.withParent ? 0 : -1)) {}
    DataFolder::Remove("server.run");
}

}  // namespace

int main(int count, char **arguments) {
    ServerOptions options;
    if (!ReadOptions(count, arguments, options)) {
        std::fputs(Usage, stderr);
        return 2;
    }
    std::signal(SIGPIPE, SIG_IGN);
    for (const int signal : {SIGTERM, SIGINT, SIGHUP}) std::signal(signal, [](int) { stopped = 1; });
    return Log::Guard("server", [&] { Serve(options); }) ? 0 : 1;
}
