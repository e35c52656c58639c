// The game's server for one machine.
#include <csignal>
#include <cstdio>
#include <string>

#include <sys/stat.h>

#include "engine/log.h"
#include "engine/parse.h"
#include "engine/storage.h"
#include "server/api.h"
#include "server/http.h"

using namespace Orvane::Game::Lumbrell;

namespace {

constexpr int HighestPort = 65535;

// A signal handler may do very little, so those set in main only write this flag, and the loop in
// Serve tests it between steps.
volatile std::sig_atomic_t stopped = 0;

struct ServerOptions {
    std::string data;
    int port = 0;
    bool withParent = false;
    std::vector<std::pair<std::string, Api::Order>> orders;
};

constexpr const char *Usage =
    "server --data DIR [--port N] [--with-parent] [--refuse ENDPOINT] [--nonsense ENDPOINT] [--fail ENDPOINT]\n";

// Reads the command line; false when it does not fit the usage.
bool ReadOptions(int count, char **arguments, ServerOptions &options) {
    for (int i = 1; i < count; ++i) {
        const std::string name = arguments[i];
        if (name == "--with-parent") {
            options.withParent = true;
            continue;
        }
        // Every option from here on needs a value, so a line that ends with the option's name is
        // refused.
        if (++i == count) return false;
        const std::string value = arguments[i];
        if (name == "--data") options.data = value;
        else if (name == "--refuse" || name == "--nonsense" || name == "--fail")
            options.orders.push_back({value, {name.substr(2), ""}});
        else if (name == "--port") options.port = ParseNumber<int>(value).value_or(-1);
        else return false;
    }
    // A port that is no number has become -1 and fails here, while the default 0 passes; the
    // folder has no default.
    return !options.data.empty() && options.port >= 0 && options.port <= HighestPort;
}

// Serves until a signal comes or the parent has gone.
void Serve(const ServerOptions &options) {
    // Sessions are the player's own, also in a folder that others may read.
    umask(0077);
    DataFolder::SetPath(options.data);
    // Makes the folder, for its owner only.
    DataFolder::Write("server.run", "");
    Api api(options.data);
    for (const auto &[endpoint, order] : options.orders) api.Give(endpoint, order);
    // The handler holds api by reference, so api is declared first and outlives the server.
    HttpServer server(options.port, [&](const HttpRequest &request) { return api.Answer(request); });
    // Asked of the server, since the option may be 0, which no client could call.
    const std::string port = std::to_string(server.Port());
    api.base = "http://127.0.0.1:" + port + "/";
    DataFolder::Write("server.run", "port " + port + "\ntoken " + api.Token() + "\n");
    std::printf("port %s\n", port.c_str());
    // Stdout into a pipe is buffered in blocks, so without this a reader would not see the port
    // while the loop runs.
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
    // Writing to a connection that the client has closed would otherwise end the process; now only
    // the write fails.
    std::signal(SIGPIPE, SIG_IGN);
    for (const int signal : {SIGTERM, SIGINT, SIGHUP}) std::signal(signal, [](int) { stopped = 1; });
    return Log::Guard("server", [&] { Serve(options); }) ? 0 : 1;
}
